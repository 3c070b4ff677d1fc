/// <summary>The race through the city that is running, and those that are over.</summary>
public sealed class CityRaceSave : BaseDataSave
{
    public CityRaceStatus Status = CityRaceStatus.Finish;
    public CityRaceEventType EventType = CityRaceEventType.None;
    public List<int> CityRaceEventCompleteIndex = [];
    public DateTime RemainTime;
    /// <summary>Milestones claimed, and so the next one.</summary>
    public int CurrentMilestone;
    /// <summary>The points that the player last saw.</summary>
    public int LastScore;
    public bool IsShowFirstTime;

    /// <summary>
    /// Goes below zero once the end has passed; nothing here holds it at 0.
    /// </summary>
    public TimeSpan Time => RemainTime - DateTimeManager.NowUtc;

    /// <summary>
    /// Counts against the list of the current EventType, so that type must have milestones in the
    /// table.
    /// </summary>
    public bool GetFullMilestone => CurrentMilestone >= DataManager.Base.CityRaceTable.CurrentMilestones.Count;

    public override void Fix()
    {
        base.Fix();
        // A loaded save may hold null here, and the methods below use the list without asking.
        CityRaceEventCompleteIndex ??= [];
    }

    /// <summary>
    /// Leaves CityRaceEventCompleteIndex alone, so the record of finished races outlives the race.
    /// </summary>
    public override void Clear()
    {
        base.Clear();
        RemainTime = default;
        CurrentMilestone = LastScore = 0;
        IsShowFirstTime = false;
        Status = CityRaceStatus.Finish;
        EventType = CityRaceEventType.None;
    }

    public void StartRemain(CityRaceEventType type)
    {
        // Stores the end and not the length: started at 10:00 UTC with 24 hours, it ends at 10:00
        // UTC the next day.
        RemainTime = DateTimeManager.NowUtc.AddHours(DataManager.Base.CityRaceTable.GetRaceCityConfigEntity(type).RemainTime);
        Status = CityRaceStatus.Doing;
        EventType = type;
        Dirty();
    }

    public void EndCityRace()
    {
        // The type is recorded and the race reported before Clear, which sets EventType back to
        // None.
        CityRaceEventCompleteIndex.Add((int)EventType);
        SOFirebaseTracking.TellRace();
        Clear();
    }

    public void AddCityRaceEventCompleted(CityRaceEventType type)
    {
        // A type that is already listed is neither added twice nor marked for saving.
        if (ConditionCityRaceEventCompleted(type)) return;
        CityRaceEventCompleteIndex.Add((int)type);
        Dirty();
    }

    public bool ConditionCityRaceEventCompleted(CityRaceEventType type) => CityRaceEventCompleteIndex.Contains((int)type);
    public bool IsRemainingEvent() => Status == CityRaceStatus.Doing;

    public void ClaimMilestone()
    {
        CurrentMilestone++;
        Dirty();
    }

    public void SetLastScore(int score)
    {
        LastScore = score;
        Dirty();
    }

    public void ShowFirstTime()
    {
        // Only the first call marks the save as changed.
        if (IsShowFirstTime) return;
        IsShowFirstTime = true;
        Dirty();
    }
}

/// <summary>Whether a race through the city is going on.</summary>
public enum CityRaceStatus
{
    Doing = 0, Finish = 1,
}

/// <summary>The races through the city.</summary>
public enum CityRaceEventType
{
    None = -1, Piggy = 0, Fruit = 1, Beer = 2,
}
