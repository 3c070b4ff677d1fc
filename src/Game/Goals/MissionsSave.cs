/// <summary>The missions of the map, one record a row. From each chain one is open at a time.</summary>
public abstract class MissionsSave : BaseDataSave
{
    public List<MissionSave> List = [];

    List<int>? _top;
    int _process;

    /// <summary>The open missions.</summary>
    public List<int> Top => _top ?? Open();

    /// <summary>How many were received.</summary>
    public int Process => _process;
    public MissionMap? Table => DataManager.Base.Map.Data.Mission;
    public int FirstComplete => List.FindIndex(m => m.State == MissionState.Complete);
    public bool IsFinishAllMissions => _process >= List.Count;
    public bool IsOpen(int index) => List[index].State == MissionState.Received || Top.Contains(index);

    public override void ForceFix()
    {
        base.ForceFix();
        _top = null;
    }

    public override void Fix()
    {
        base.Fix();
        List ??= [];
        ForceFix();
        var count = Table?.Data.Count ?? 0;
        if (List.FillTo(count)) Dirty();
        if (List.Count > count)
        {
            List.RemoveRange(count, List.Count - count);
            Dirty();
        }
        InitProcess();
    }

    public override void Clear()
    {
        base.Clear();
        ForceFix();
        List.Clear();
        _process = 0;
    }

    public virtual void InitProcess() => _process = List.Count(m => m.State == MissionState.Received);

    /// <summary>The player has claimed a mission; the next of its chain takes its place, else one of another chain.</summary>
    public virtual void Received(int index)
    {
        List[index].Received();
        Top.Remove(index);
        if (Table is { } table && Top.Count == table.Size - 1) OpenNext(table, table.Data[index].Pool);
        _process++;
        Dirty();
    }

    public void Tracking(RequireType type, double value) => Track(type, _ => true, value);

    public void Tracking(RequireType type, LootData tracking)
    {
        if (type is RequireType.Loot or RequireType.Consume or RequireType.Accumulate) Track(type, goal => IsAsked(goal, tracking), tracking.Value);
    }

    public void Tracking(RequireType type, GameModeRequireData tracking) =>
        Track(type, goal => goal is GameModeRequireData asked && (asked.Mode == tracking.Mode || asked.Mode == GameMode.None), tracking.Value);

    void Track(RequireType type, Func<object?, bool> isAsked, double value)
    {
        if (Table is not { } table) return;
        foreach (var index in Top.ToArray())
            if (table.Data[index].Mission is { } mission && mission.Type == type && isAsked(mission.Data)) List[index].UpdateProcess(value);
    }

    static bool IsAsked(object? goal, LootData tracking) => (goal as LootData)?.Data switch
    {
        MaterialData asked => tracking.Data is MaterialData done && done.Type == asked.Type,
        MaterialMinuteData asked => tracking.Data is MaterialData done && done.Type == asked.Type,
        AutoHeroFragmentData => tracking.Data is AutoHeroFragmentData,
        _ => false,
    };

    List<int> Open()
    {
        _top = [];
        if (Table is { } table)
            foreach (var pool in table.Pool.Keys) OpenNext(table, pool);
        InitProcess();
        return _top;
    }

    void OpenNext(MissionMap table, int pool)
    {
        var next = table.FindNextMission(pool);
        if (next == -1) return;
        List[next].Index = next;
        List[next].UpdateProcess(0);
        Top.Add(next);
    }
}

/// <summary>Missions of the main village, with milestones for how many were done.</summary>
public sealed class MissionsNormalSave : MissionsSave, IChangeMap
{
    /// <summary>A milestone was reached whose reward comes by itself.</summary>
    public bool IsHaveAutoClaimReward;

    int _currentMilestone;

    /// <summary>The place of the milestone that comes next; the last one stays.</summary>
    public int CurrentMilestone => _currentMilestone;

    static List<MilestoneEntity> Milestones => DataManager.Base.Map.Data.MissionMilestone;

    public override void Fix()
    {
        base.Fix();
        // What the missions ask for has changed once.
        FixVersion(5, () =>
        {
            foreach (var mission in List.Where(m => m.State != MissionState.Received)) (mission.State, mission.max) = (MissionState.Process, -1);
        });
    }

    /// <summary>What a milestone pays is put by with the task that reaches it. Whatever becomes of the screen, it comes.</summary>
    public override void Received(int index)
    {
        base.Received(index);
        var next = CurrentMilestone;
        CheckCurrentMilestone();
        if (CurrentMilestone == next) return;
        IsHaveAutoClaimReward = true;
        var waiting = DataManager.Save.Loot;
        (waiting.Location, waiting.Source) = (Location.Map, "Reward");
        waiting.Cache(Milestones[next].Reward.Clone());
    }

    public override void Clear()
    {
        base.Clear();
        IsHaveAutoClaimReward = false;
        _currentMilestone = 0;
    }

    public override void InitProcess()
    {
        base.InitProcess();
        InitCurrentMilestone();
    }

    public void InitCurrentMilestone()
    {
        var next = Milestones.FindIndex(m => m.Milestone > Process);
        _currentMilestone = next == -1 ? Milestones.Count - 1 : next;
    }

    /// <summary>Goes on by one at most.</summary>
    public void CheckCurrentMilestone()
    {
        if (_currentMilestone < Milestones.Count - 1 && Process >= Milestones[_currentMilestone].Milestone) _currentMilestone++;
    }

    public void ChangeMap(int from, int to)
    {
        Clear();
        Fix();
    }
}

/// <summary>Missions of the side village.</summary>
public sealed class MissionsUniverseSave : MissionsSave, IUniverse, IFixUniverse
{
    public void UniverseClear() => Clear();
}

/// <summary>One mission.</summary>
public sealed class MissionSave : MissionModel<MissionEntity>
{
    public override IReadOnlyList<MissionEntity> Data => DataManager.Base.Map.Data.Mission!.Data;
    public override BaseDataSave Save => DataManager.Save.Mission;

    protected override void OnComplete()
    {
        this.PostEvent(EventID.MissionComplete, Index);
        DataManager.Save.Cloud.Trigger();
        var report = new GameModeRequireData { Mode = DataManager.Live.Local.Mode, Value = 1 };
        DataManager.Save.WeeklyMission.Tracking(RequireType.CompleteMission, report);
        DataManager.Save.BattlePassModel.Tracking(RequireType.CompleteMission, report);
    }
}
