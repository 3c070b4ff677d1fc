namespace Brindlemoor.Game;

/// <summary>What gear does for the village.</summary>
public static class HeroGearExtension
{
    /// <summary>The sum of what a hero's gear adds to a stat; none when it adds nothing.</summary>
    public static StatData? GetBonusProduct(this HeroGearCollectionSave save, int heroId, StatType type)
    {
        if (!save.HeroGear.TryGetValue(heroId, out var slots)) return null;
        StatData? sum = null;
        foreach (var slot in slots.Values)
        {
            if (slot.GetGear() is not { } gear) continue;
            foreach (var buff in DataManager.Base.Gear.GetGear(gear.Id).GetBuffGear(gear.Rarity))
            {
                if (buff.BonusProduct?.Type != type) continue;
                if (sum is null) sum = buff.BonusProduct.Clone();
                else sum.Value += buff.BonusProduct.Value;
            }
        }
        return sum;
    }
}
