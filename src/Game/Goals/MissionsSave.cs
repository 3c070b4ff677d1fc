/// <summary>The missions of the map, one record a row. From each chain one is open at a time.</summary>
public abstract class MissionsSave : BaseDataSave, IGoalList
{
    public List<MissionSave> List = [];

    List<int>? _top;
    int _process;
    bool _isPaying;
    /// <summary>Heroes' levels that no mission had asked for yet: whoever has just given them finds them counted in the next one that does.</summary>
    double _levels;

    /// <summary>The open missions.</summary>
    public List<int> Top => _top ?? Open();

    /// <summary>How many were received. Wherever tasks are counted for the player, these are meant.</summary>
    public int Process => _process;
    public MissionMap? Table => DataManager.Base.Map.Data.Mission;
    public int FirstComplete => List.FindIndex(m => m.State == MissionState.Complete);
    public bool IsFinishAllMissions => _process >= List.Count;

    /// <summary>One that is done waits for its reward.</summary>
    public bool HasReward
    {
        get
        {
            foreach (var index in Top)
                if (List[index].State == MissionState.Complete) return true;
            return false;
        }
    }

    /// <summary>The village is about to make some of it because a mission wants that: nobody should take the work off its hands.</summary>
    public bool IsAsked(MaterialType good) => Wants(RequireType.Loot, good);

    /// <summary>A mission wants it used up.</summary>
    public bool IsToSpend(MaterialType good) => Wants(RequireType.Consume, good);

    bool Wants(RequireType deed, MaterialType good)
    {
        foreach (var index in Top)
            if (List[index].State == MissionState.Process && Table!.Data[index].Mission is { Data: LootData { Data: MaterialData asked } } goal && goal.Type == deed && asked.Type == good)
                return true;
        return false;
    }

    /// <summary>A mission of that kind is open, or was.</summary>
    public bool HasAskedFor(RequireType type) => Table is { } table && Enumerable.Range(0, List.Count).Any(index => table.Data[index].Mission.Type == type && IsOpen(index));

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
        (_process, _levels) = (0, 0);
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

    /// <summary>The prize of one task isn't what another wants gathered: that would be done before anybody has read it.</summary>
    internal void Pay(Action pay)
    {
        _isPaying = true;
        try
        {
            pay();
        }
        finally
        {
            _isPaying = false;
        }
    }

    public void Count(RequireType type, object? what, double value)
    {
        if (_isPaying && type == RequireType.Loot) return;
        // The other village's missions wait.
        if (this != DataManager.Save.Mission || Table is not { } table) return;
        if (type == RequireType.LevelUpAnyHero)
        {
            // A village counts its own heroes, wherever it lies.
            what = null;
            if (!IsOpen(table, type)) _levels += value;
        }
        // Backwards: one that is done here can leave the list at once.
        for (var place = Top.Count - 1; place >= 0; place--)
            if (place < Top.Count && GoalReports.IsMeant(table.Data[Top[place]].Mission, type, what)) List[Top[place]].UpdateProcess(value);
    }

    /// <summary>Apart from the count, which must make nothing.</summary>
    bool IsOpen(MissionMap table, RequireType type) => Top.Exists(index => table.Data[index].Mission.Type == type);

    List<int> Open()
    {
        _top = [];
        if (Table is { } table)
            foreach (var pool in table.Pool.Keys.Order()) OpenNext(table, pool);
        InitProcess();
        return _top;
    }

    void OpenNext(MissionMap table, int pool)
    {
        var next = table.FindNextMission(pool);
        if (next == -1) return;
        var task = List[next];
        task.Index = next;
        var isForLevels = table.Data[next].Mission.Type == RequireType.LevelUpAnyHero;
        task.UpdateProcess(isForLevels ? _levels : 0);
        if (isForLevels) _levels = 0;
        Top.Add(next);
    }
}

/// <summary>Missions of the main village, with milestones for how many were done.</summary>
public sealed class MissionsNormalSave : MissionsSave, IChangeMap
{
    const int Few = 2, Several = 8;

    /// <summary>The road to the next village is about to open: what is built now will soon stay behind.</summary>
    public bool IsRoadNear => IsWithin(Few);
    /// <summary>In time for whoever still saves or builds to hear what doesn't come along.</summary>
    public bool IsRoadInSight => IsWithin(Several);

    /// <summary>One thing at a time calls the player: while he can take a reward, all that can wait does.</summary>
    public bool IsRewardCalling => HasReward && DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Save.Tutorial.Has(Lesson.FirstTask);

    bool IsWithin(int tasks) => List.Count - Process <= tasks && DataManager.Live.Local.Mode == GameMode.Normal && DataManager.Base.Map.NormalMaps.ContainsKey(DataManager.Save.MapNormal.Id + 1);

    /// <summary>A milestone was reached whose reward comes by itself.</summary>
    public bool IsHaveAutoClaimReward;
    /// <summary>The most that the minutes of work in the next milestone's reward were ever worth, and which milestone that is.</summary>
    public Dictionary<MaterialType, double> Promised = [];
    public int PromisedFor;

    int _currentMilestone;

    /// <summary>The place of the milestone that comes next; the last one stays.</summary>
    public int CurrentMilestone => _currentMilestone;

    static List<MilestoneEntity> Milestones => DataManager.Base.Map.Data.MissionMilestone;

    public override void Fix()
    {
        base.Fix();
        // What the missions ask for has changed since.
        FixVersion(15, () =>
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
        waiting.Cache(RewardOf(next));
    }

    /// <summary>Minutes of work as goods: what was promised once doesn't shrink when people change their places.</summary>
    public List<LootData> RewardOf(int milestone)
    {
        var reward = Milestones[milestone].Reward.InGoods();
        if (milestone < PromisedFor) return reward;
        if (milestone > PromisedFor) (Promised, PromisedFor) = ([], milestone);
        foreach (var loot in reward)
        {
            if (loot.Data is not MaterialData goods) continue;
            var most = Promised.GetValueOrDefault(goods.Type);
            if (goods.Value > most)
            {
                Promised[goods.Type] = goods.Value;
                Dirty();
            }
            else loot.SetValue(most);
        }
        return reward;
    }

    public override void Clear()
    {
        base.Clear();
        IsHaveAutoClaimReward = false;
        (Promised, PromisedFor) = ([], 0);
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
        Goals.Done(RequireType.CompleteMission, DataManager.Live.Local.Mode);
    }
}
