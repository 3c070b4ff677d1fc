/// <summary>Boxes of gear that can still be opened today.</summary>
public sealed class GearBoxesSave : BaseDataSave, INextDay
{
    public Dictionary<GearBoxRarity, int> Box = [];

    public void OpenBox(GearBoxRarity rarity)
    {
        // A limit of -2 ends here too, so that count stays -2.
        if (Box.GetValueOrDefault(rarity) <= 0) return;
        Box[rarity]--;
        Dirty();
    }

    /// <summary>
    /// TryAdd keeps counts already saved; only rarities without an entry start at their limit.
    /// </summary>
    public override void Fix()
    {
        base.Fix();
        Box ??= [];
        foreach (var row in DataManager.Base.Gear.Box.Values)
            if (Box.TryAdd(row.Rarity, row.Limit)) Dirty();
    }

    public void NextDay()
    {
        // Sets rather than adds, so boxes left over don't pile up.
        foreach (var row in DataManager.Base.Gear.Box.Values.Where(row => row.Limit >= 1)) Box[row.Rarity] = row.Limit;
        Dirty();
    }
}
