using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>What gear adds in battle, and what its next tier costs.</summary>
static class Gears
{
    public const int Tiers = 3;
    /// <summary>
    /// What a piece is worth that was improved so often, the tiers of all rarities counted one after the other. Each merge adds as much as the
    /// one before: so three plain pieces are felt by heroes of fifty levels, and a lucky box makes nobody invincible.
    /// </summary>
    public static double Strength(int step) => 2 + step;

    public static void Write(Sheets sheets)
    {
        foreach (var rarity in Enum.GetValues<GearRarity>())
            for (var tier = 0; tier < Tiers; tier++)
                sheets.Add("GearUpgradeTier", rarity, "", $"Material;GearCoin;{Text.Nice(40 * Math.Pow(1.45, Step(rarity, tier)))}");

        // The designs stand in the order of their places, with one for each trade.
        foreach (var slot in Enum.GetValues<GearSlot>())
            foreach (var role in (HeroBattleRole[])[HeroBattleRole.Tank, HeroBattleRole.Damage, HeroBattleRole.Support])
                foreach (var rarity in Enum.GetValues<GearRarity>())
                    for (var tier = 0; tier < Tiers; tier++)
                        sheets.Add("GearTierStat", (int)slot * 3 + (int)role, rarity, Stats(slot, role, Strength(Step(rarity, tier))), tier);
    }

    static int Step(GearRarity rarity, int tier) => (int)rarity * Tiers + tier;

    /// <summary>Weapons are for the blow, armour is for health, the rest is a little of both.</summary>
    static string Stats(GearSlot slot, HeroBattleRole role, double strength)
    {
        var blow = slot switch { GearSlot.Weapon => 5, GearSlot.Armor => 0, _ => 2 } * (role == HeroBattleRole.Damage ? 1.3 : 1);
        var health = slot switch { GearSlot.Weapon => 0, GearSlot.Armor => 64, _ => 23 } * (role == HeroBattleRole.Tank ? 1.3 : 1);
        return $"Damage;{blow * strength:0.#}|MaxHp;{health * strength:0}";
    }
}
