/// <summary>Tools for the mine.</summary>
public sealed class MiningCollectSave : BaseDataSave, INextDay
{
    public Dictionary<MiningToolType, MiningToolItemSave> Collection = [];

    /// <summary>
    /// Gives every tool of the table that the save lacks its starting entry. TryAdd leaves the
    /// others as they are, so the save gets dirty only when one was added.
    /// </summary>
    public override void Fix()
    {
        base.Fix();
        Collection ??= [];
        foreach (var row in DataManager.Base.Mining.Tool.Values)
        {
            var start = new MiningToolData { Type = row.Type, Value = row.Start };
            // A negative count in the table becomes 0 here, and NextDay passes over such rows.
            if (Collection.TryAdd(row.Type, new MiningToolItemSave { Item = start, AdsCount = Math.Max(0, row.AdsCount) })) Dirty();
        }
        foreach (var tool in Collection.Values) tool.Item ??= new MiningToolData();
    }

    public void NextDay()
    {
        foreach (var row in DataManager.Base.Mining.Tool.Values.Where(row => row.AdsCount >= 1))
        {
            // Compared first, so that an unchanged count doesn't dirty the save. The lookup needs
            // the entry that Fix adds for each row.
            if (Collection[row.Type].AdsCount == row.AdsCount) continue;
            Collection[row.Type].AdsCount = row.AdsCount;
            Dirty();
        }
    }

    public void Increase(MiningToolData value)
    {
        Collection[value.Type].Item.Increase(value.Value, true);
        Dirty();
        this.PostEvent(EventID.IncreaseMining, value.Type);
    }

    /// <summary>
    /// The tool must be in Collection, or the lookup throws before goals and listeners hear of it.
    /// </summary>
    public void Subtract(MiningToolData value)
    {
        Collection[value.Type].Item.Subtract(value.Value, true);
        Dirty();
        Goals.Done(RequireType.Consume, value, value.Value);
        this.PostEvent(EventID.SubtractMining, value.Type);
    }
}

/// <summary>One kind of tool.</summary>
public sealed class MiningToolItemSave
{
    public MiningToolData Item = new();
    /// <summary>Advertisements left today.</summary>
    public double AdsCount;
    /// <summary>When the next one comes back, by the local clock.</summary>
    public DateTime LastTime;

    /// <summary>The same wait when the local clock leaps to summer time.</summary>
    public TimeSpan Cooldown => LastTime.ToUniversalTime() - DateTimeManager.NowUtc;

    public void SetCooldown(int second)
    {
        // Kept as local time, which Cooldown turns back to UTC: after SetCooldown(90) it reads 90
        // seconds, and falls below zero once they have passed.
        LastTime = DateTimeManager.NowUtc.AddSeconds(second).ToLocalTime();
        DataManager.Save.MiningCollect.Dirty();
    }

    public void AdsReward()
    {
        AdsCount--;
        DataManager.Save.MiningCollect.Dirty();
    }
}
