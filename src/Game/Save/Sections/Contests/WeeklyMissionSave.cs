/// <summary>Missions of the weekly contest.</summary>
public sealed partial class WeeklyMissionSave : BaseDataSave, IWeekly, IChangeMap
{
    /// <summary>
    /// Entries take state, progress and target from MissionModel, whose max starts at -1, so a new
    /// entry must not be read as one whose target is zero and already reached.
    /// </summary>
    public List<WeeklyMissionItemSave> List = [];
    public int ClaimedProgress;

    public void Tracking(RequireType type, double value) { }
    public void Tracking(RequireType type, LootData tracking) { }
    public void Tracking(RequireType type, MissionEventRankData rank) { }
    public void WeeklyOpen() { }
    public void WeeklyClear() { }
    public void ChangeMap(int from, int to) { }
}

/// <summary>One mission of the weekly contest.</summary>
public sealed partial class WeeklyMissionItemSave : MissionModel;
