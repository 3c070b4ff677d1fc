/// <summary>Tools for the mine.</summary>
public sealed partial class MiningCollectSave : BaseDataSave, INextDay
{
    public Dictionary<MiningToolType, MiningToolItemSave> Collection = [];

    public void NextDay() { }

    public void Increase(MiningToolData value)
    {
        // The indexer throws if the tool has no record, so one must exist for each type that is
        // passed in.
        Collection[value.Type].Item.Increase(value.Value, true);
        Dirty();
        // Posted after the change, so listeners that read the collection find the new amount.
        this.PostEvent(EventID.IncreaseMining, value.Type);
    }

    public void Subtract(MiningToolData value)
    {
        Collection[value.Type].Item.Subtract(value.Value, true);
        Dirty();
        // Spending also counts towards the battle pass as consumption; Increase has no such step.
        DataManager.Save.BattlePassModel.Tracking(RequireType.Consume, value.ToLootData());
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

    /// <summary>
    /// Positive while waiting, zero or negative once the time has come. After SetCooldown(90), it
    /// reads 30 seconds a minute later.
    /// </summary>
    public TimeSpan Cooldown => LastTime - DateTimeManager.Now;

    public void SetCooldown(int second)
    {
        LastTime = DateTimeManager.Now.AddSeconds(second);
        DataManager.Save.MiningCollect.Dirty();
    }

    public void AdsReward()
    {
        AdsCount--;
        DataManager.Save.MiningCollect.Dirty();
    }
}
