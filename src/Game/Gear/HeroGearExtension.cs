namespace Brindlemoor.Game;

/// <summary>What gear does for the village.</summary>
public static class HeroGearExtension
{
    /// <summary>What a hero's gear adds to a stat, in percent. Asked in every frame, so it allocates nothing.</summary>
    public static double GetBonusProduct(this HeroGearCollectionSave save, int heroId, StatType type)
    {
        var sum = 0.0;
        if (!save.HeroGear.TryGetValue(heroId, out var slots)) return sum;
        foreach (var slot in slots.Values)
        {
            if (slot.GetGear() is not { } gear) continue;
            var kind = DataManager.Base.Gear.GetGear(gear.Id);
            foreach (var buff in kind.BuffGear)
                if (buff.BonusProduct is { } bonus && bonus.Type == type && kind.Has(buff, gear.Rarity)) sum += Hero.SetStatValue(bonus);
        }
        return sum;
    }
}
