/// <summary>What analytics counts or says only once.</summary>
public sealed class TrackingSave : BaseDataSave, INextDay
{
    public List<string> Unique = [];
    public List<string> UniqueInDay = [];
    public DateTime Now;
    public int AdRewardCount;
    /// <summary>
    /// The highest level seen so far; TrackingLevel only ever raises it.
    /// </summary>
    public int Level = 1;
    public int LteCount;
    public int LteMilestone;
    public int LteNumber;
    public int CacheMoreBuffAll;

    /// <summary>
    /// Lists that come out of a save as null are replaced, so the other methods can add to them
    /// without a check. Now is set only while it still has its default value, so later calls keep
    /// the first time.
    /// </summary>
    public override void Fix()
    {
        base.Fix();
        Unique ??= [];
        UniqueInDay ??= [];
        if (Now != default) return;
        Now = DateTimeManager.Now;
        Dirty();
    }

    public void NextDay()
    {
        UniqueInDay.Clear();
        Dirty();
    }

    public void Tracking(string id)
    {
        Unique.Add(id);
        Dirty();
    }

    public void TrackingInDay(string id)
    {
        UniqueInDay.Add(id);
        Dirty();
    }

    public void TrackingAdReward()
    {
        AdRewardCount++;
        Dirty();
    }

    public void TrackingLevel(int level)
    {
        if (level <= Level) return;
        Level = level;
        Dirty();
    }

    public void StartLte()
    {
        LteCount++;
        Dirty();
    }

    /// <summary>Counts the seasons of side villages, also those that were missed in between.</summary>
    public void CalculatorLteNumber()
    {
        var running = DataManager.Save.RemoteEvent.Data;
        if (running is null || running.Type == RemoteEventType.None) return;
        // The first season met counts as 1, whatever its number. After that the gap is added: with
        // LteNumber 3 and LteMilestone 5, season 8 gives 3 + (8 - 5) = 6. The same season again
        // changes nothing, so repeated calls are harmless.
        if (LteNumber == 0) LteNumber = 1;
        else if (running.Season == LteMilestone) return;
        else LteNumber += running.Season - LteMilestone;
        LteMilestone = running.Season;
        Dirty();
    }

    public void SetMoreBuffAll(int value)
    {
        // An unchanged value doesn't mark the save as dirty.
        if (CacheMoreBuffAll == value) return;
        CacheMoreBuffAll = value;
        Dirty();
    }
}
