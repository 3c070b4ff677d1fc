/// <summary>Tasks of the season.</summary>
public sealed partial class BattlePassTaskSave : BaseDataSave, IBattlePass, INextDay, IUniverse
{
    public BattlePassTaskDailySave Daily = new();
    public BattlePassTaskWeeklySave Weekly = new();

    /// <summary>
    /// The default value lets a call name just the type; such a call can only mean this overload,
    /// as the others require a second argument.
    /// </summary>
    public void Tracking(RequireType type, double value = 0) { }
    public void Tracking(RequireType type, LootData tracking) { }
    public void Tracking(RequireType type, MissionEventRankData rank) { }
    public void Tracking(RequireType type, GameModeRequireData tracking) { }
    public void BattlePassInit() { }
    public void BattlePassClear() { }
    public void NextDay() { }
    public void UniverseClear() { }
}

/// <summary>One list of tasks.</summary>
public abstract partial class BattlePassTaskModelSave
{
    /// <summary>
    /// Reads Event, the member with value 0, until it is set, so a daily or weekly list needs its
    /// type given explicitly.
    /// </summary>
    public BattlePassTaskType Type;
    public List<BattlePassTaskMissionSave> List = [];
}

/// <summary>Tasks of the day.</summary>
public sealed partial class BattlePassTaskDailySave : BattlePassTaskModelSave;

/// <summary>Tasks of the weeks.</summary>
public sealed partial class BattlePassTaskWeeklySave : BattlePassTaskModelSave;

/// <summary>One task of the season.</summary>
public sealed partial class BattlePassTaskMissionSave : MissionModel
{
    public BattlePassTaskType Type;
}

/// <summary>Lists of tasks.</summary>
public enum BattlePassTaskType
{
    /// <summary>
    /// The explicit numbers keep Event at 0, the value of an unset Type, whatever the order of the
    /// members.
    /// </summary>
    Event = 0, Daily = 1, Weekly = 2,
}
