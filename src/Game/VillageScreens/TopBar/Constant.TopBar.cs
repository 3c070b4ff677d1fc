/*
 * Picks the top bar entry for a gain by its loot type, and for material loot hands the choice on
 * to MatToFix. Material loot that carries no MaterialData goes to the Material entry instead of
 * failing. Both switches end there too, so a new type needs an arm only if it should fly
 * elsewhere.
 */
namespace Brindlemoor.Game;

// Where gains fly to.
static partial class Constant
{
    /// <summary>The place in the top bar to which a gain flies.</summary>
    public static FixType LootDataToFix(LootData data) => data.Type switch
    {
        LootType.Material => data.Data is MaterialData material ? MatToFix(material.Type) : FixType.Material,
        LootType.Stat => FixType.Worker,
        LootType.HeroFragment or LootType.AutoHeroFragment => FixType.Hero,
        LootType.TimeMachine or LootType.TimeTicket or LootType.BattlePassPoint => FixType.Gem,
        LootType.SkillFragment => FixType.Skill,
        LootType.ArenaEnergy => FixType.ArenaEnergy,
        LootType.MoonPriestess => FixType.MoonPriestess,
        LootType.MiningTool => FixType.Mining,
        LootType.FrameAvatar => FixType.Setting,
        LootType.ConstructionFragment => FixType.Renovate,
        _ => FixType.Material,
    };

    /// <summary>
    /// A material without an arm, such as Wood, lands on the Material entry.
    /// </summary>
    public static FixType MatToFix(MaterialType type) => type switch
    {
        MaterialType.Gem => FixType.Gem,
        MaterialType.MagicOrb => FixType.MagicOrb,
        MaterialType.Reset => FixType.Reset,
        MaterialType.Crystal => FixType.Crystal,
        MaterialType.OrangeElixir => FixType.OrangeElixir,
        MaterialType.GearCoin => FixType.GearCoin,
        _ => FixType.Material,
    };
}
