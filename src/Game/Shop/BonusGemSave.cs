/// <summary>Weekends on which packs of gems bring more, once each.</summary>
public sealed class BonusGemSave : BaseDataSave
{
    public Dictionary<int, BonusGemItem> Items = [];
    public BonusGemStatus Status = BonusGemStatus.Finish;
    /// <summary>The last second of the weekend.</summary>
    [Calendar] public DateTime Milestone;

    public bool HaveBonus => Status == BonusGemStatus.Go && Items.Values.Any(i => i.Bonus);
    public TimeSpan Time => Milestone - DateTimeManager.NowUtc;

    public override void Fix()
    {
        base.Fix();
        Items ??= [];
        foreach (var id in DataManager.Base.GemPack.Dictionary.Keys)
            if (Items.TryAdd(id, new BonusGemItem())) Dirty();
    }

    public void SetBonus(bool value)
    {
        foreach (var item in Items.Values) item.SetBonus(value);
    }
}

/// <summary>One pack of gems.</summary>
public sealed class BonusGemItem
{
    /// <summary>More is still to be had.</summary>
    public bool Bonus;

    public void SetBonus(bool value)
    {
        if (Bonus == value) return;
        Bonus = value;
        DataManager.Save.BonusGem.Dirty();
    }
}

/// <summary>Whether it is such a weekend.</summary>
public enum BonusGemStatus
{
    Go = 0, Finish = 1,
}
