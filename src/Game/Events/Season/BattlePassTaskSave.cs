/// <summary>Tasks of the season: some for each day, some that come week by week.</summary>
public sealed class BattlePassTaskSave : BaseDataSave, IBattlePass, INextDay, IUniverse, IGoalList
{
    public BattlePassTaskDailySave Daily = new();
    public BattlePassTaskWeeklySave Weekly = new();

    /// <summary>
    /// Rests on the stored status, not on the clock, so RemoteBattlePass.CheckStatus has to run
    /// before a start or an end is noticed here.
    /// </summary>
    public bool IsEnable => DataManager.Save.RemoteBattlePass.Data.Status == RemoteBattlePassEventStatus.Go;

    public override void Fix()
    {
        base.Fix();
        Daily ??= new BattlePassTaskDailySave();
        Weekly ??= new BattlePassTaskWeeklySave();
        Daily.Fix();
        Weekly.Fix();
    }

    public override void Clear()
    {
        base.Clear();
        Daily.Clear();
        Weekly.Clear();
    }

    public void BattlePassInit()
    {
        // The types come before Fix, because each list finds its table by Type, and an unset Type
        // would be Event.
        Daily.Type = BattlePassTaskType.Daily;
        Weekly.Type = BattlePassTaskType.Weekly;
        Daily.Fix();
        Weekly.Fix();
    }

    public void BattlePassClear() => Clear();

    public void NextDay()
    {
        // Only the daily list starts over; weekly tasks keep their progress through the season.
        Daily.NextDay();
        Dirty();
    }

    public void UniverseClear()
    {
        Daily.UniverseClear();
        Weekly.UniverseClear();
        Dirty();
    }

    /// <summary>
    /// Anything but Daily leads to the weekly list, Event included.
    /// </summary>
    public BattlePassTaskModelSave GetModel(BattlePassTaskType type) => type == BattlePassTaskType.Daily ? Daily : Weekly;

    public void Count(RequireType type, object? what, double value)
    {
        Daily.Count(type, what, value);
        Weekly.Count(type, what, value);
    }
}

/// <summary>One list of tasks. It follows the season's table; records stay from season to season.</summary>
public abstract class BattlePassTaskModelSave
{
    public BattlePassTaskType Type;
    public List<BattlePassTaskMissionSave> List = [];

    /// <summary>
    /// Places that are valid both in Table.Data and in List, since the two run in parallel.
    /// Activate works them out from the table and, for weekly tasks, from the week, so it must run
    /// again whenever either changes.
    /// </summary>
    List<int> _active = [];

    public bool IsEnable => Owner.IsEnable;
    public BattlePassTaskEntity Table => DataManager.Base.BattlePass.Active.Task[Type];
    /// <summary>Tasks that count now.</summary>
    public IReadOnlyList<int> Active => _active;

    protected static BattlePassTaskSave Owner => DataManager.Save.BattlePassModel;

    public bool IsUnlocked() => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.HeroGarden);

    public virtual void Fix()
    {
        // Outside a running season the records stay untouched. Within one, List must have a record
        // for each row of the table before UpdateProcess reaches into it by place.
        if (!IsEnable) return;
        List ??= [];
        if (List.FillTo(Table.Data.Count, i => new BattlePassTaskMissionSave { Type = Type, Index = i })) Dirty();
        Activate();
        UpdateProcess();
    }

    public virtual void Clear()
    {
        foreach (var task in List) task.Clear();
        Dirty();
    }

    /// <summary>Looks at every task anew without counting anything.</summary>
    public void UpdateProcess()
    {
        if (!IsEnable || !IsUnlocked()) return;
        foreach (var place in _active)
        {
            // OnComplete finds the task's row through Index, so it is set to the place again
            // before the task is looked at.
            List[place].Index = place;
            List[place].UpdateProcess(0);
            Dirty();
        }
    }

    public void UpdateProcess(int index, double value) => List[index].UpdateProcess(value);

    public void Count(RequireType type, object? what, double value)
    {
        // Reports are dropped, not kept for later, while the season is off or the feature is
        // locked. Otherwise each active task whose mission matches the report gets the value.
        if (!IsEnable || !IsUnlocked()) return;
        foreach (var place in _active)
            if (GoalReports.IsMeant(Table.Data[place].Mission, type, what)) UpdateProcess(place, value);
    }

    public void Received(int index, int pool) => List[index].Received();

    /// <summary>Milestones can be reached again in the next side village.</summary>
    public void UniverseClear()
    {
        if (!IsEnable) return;
        // Only active milestone tasks that have left Process are reset; those still under way keep
        // their progress. The update afterwards looks at the cleared ones afresh.
        foreach (var place in _active)
            if (List[place].State != MissionState.Process && Table.Data[place].Mission.Type == RequireType.MilestoneEvent) List[place].Clear();
        UpdateProcess();
    }

    public void Dirty() => Owner.Dirty();
    public void Save() => Owner.Save();

    protected void Activate() => _active = [.. FindActive()];

    /// <summary>
    /// A task's index is the number of rows added before it, so it equals its place in Data. Here
    /// all tasks are active; the weekly list narrows this down.
    /// </summary>
    protected virtual IEnumerable<int> FindActive() => Table.Data.Select(task => task.Index);
}

/// <summary>Tasks that begin anew every day.</summary>
public sealed class BattlePassTaskDailySave : BattlePassTaskModelSave
{
    public void NextDay()
    {
        if (!IsEnable) return;
        Clear();
        UpdateProcess();
    }
}

/// <summary>Tasks of which more come with every week.</summary>
public sealed class BattlePassTaskWeeklySave : BattlePassTaskModelSave
{
    /// <summary>
    /// Counts from 0 and is compared with the pools of the table. It is worked out from the
    /// season's start in Fix and NextWeek.
    /// </summary>
    int _week;

    public int Week => _week;
    public bool IsLastWeek => _week >= Table.LastPool;
    /// <summary>Until the next week, or the end of the season.</summary>
    public TimeSpan Time => IsLastWeek ? Season.Time : Season.Start.AddDays((_week + 1) * 7) - DateTimeManager.NowUtc;
    /// <summary>Some tasks are for those who have a track of rewards.</summary>
    public bool IsBoughtPackage => DataManager.Save.BattlePassMilestone.RankPurchase.ContainsValue(true);

    static BattlePassEventData Season => DataManager.Save.RemoteBattlePass.Data;

    /// <summary>
    /// Only full days count: 13 days and 23 hours give 13 / 7 = 1, and 14 days give 2.
    /// </summary>
    public void CalculatorWeek() => _week = (DateTimeManager.NowUtc - Season.Start).Days / 7;

    public void NextWeek()
    {
        // The order matters: Activate reads the new week, and UpdateProcess goes through the
        // places that Activate has found.
        CalculatorWeek();
        Activate();
        UpdateProcess();
    }

    public override void Fix()
    {
        // The week must be known before the base method, which picks the active tasks by it.
        if (IsEnable) CalculatorWeek();
        base.Fix();
    }

    public override void Clear()
    {
        _week = 0;
        base.Clear();
    }

    /// <summary>
    /// Stops at the first task of a later week, so the rows must be sorted by pool. In week 1,
    /// pools 0, 0, 1, 2 give places 0, 1 and 2; earlier weeks stay open.
    /// </summary>
    protected override IEnumerable<int> FindActive() => Table.Data.TakeWhile(task => task.Pool <= _week).Select(task => task.Index);
}

/// <summary>One task of the season.</summary>
public sealed class BattlePassTaskMissionSave : MissionModel<BattlePassMissionEntity>
{
    public BattlePassTaskType Type;

    /// <summary>
    /// Follows the running season, so the same record stands for another task once the season's id
    /// changes.
    /// </summary>
    public override IReadOnlyList<BattlePassMissionEntity> Data => DataManager.Base.BattlePass.Active.Task[Type].Data;
    public override BaseDataSave Save => DataManager.Save.BattlePassModel;

    /// <summary>
    /// Setting State back to Process withholds the event. PurchaseBattlePass later calls
    /// Weekly.UpdateProcess, which looks at the task again with the track owned.
    /// </summary>
    protected override void OnComplete()
    {
        // It stays at its goal, and is complete as soon as a track is bought.
        if (Type == BattlePassTaskType.Weekly && Data[Index].Package && !DataManager.Save.BattlePassModel.Weekly.IsBoughtPackage) State = MissionState.Process;
        else this.PostEvent(EventID.BattlePassMissionComplete, new BattlePassMissionData(Index, Type));
    }
}

/// <summary>Lists of tasks.</summary>
public enum BattlePassTaskType
{
    Event = 0, Daily = 1, Weekly = 2,
}
