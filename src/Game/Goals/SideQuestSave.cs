/// <summary>Side quests: chains of which one after another is open. They count on the second map, once they were announced.</summary>
public sealed class SideQuestSave : BaseDataSave, IChangeMap, IGoalList
{
    const int OnlyMap = 1;
    /// <summary>The name under which rewards are booked.</summary>
    public const string Source = "SideQuestMission";

    public List<SideQuestMissionSave> List = [];

    Dictionary<int, int>? _index;

    public SideQuestMap? Table => DataManager.Base.Map.Data.SideQuest;
    public bool IsTracking => DataManager.Save.Map.Id == OnlyMap && DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.SideQuest2);

    /// <summary>How far each chain is.</summary>
    public Dictionary<int, int> Index => _index ?? Open();

    /// <summary>One that is done waits for its reward.</summary>
    public bool HasReward => Count(static state => state == MissionState.Complete) > 0;

    /// <summary>Those on show whose state is asked for.</summary>
    public int Count(Predicate<MissionState> isMeant)
    {
        var count = 0;
        if (!IsTracking || Table is not { } table) return count;
        foreach (var (pool, place) in Index)
            if (place < table.Pool[pool].Count && isMeant(List[table.Pool[pool][place]].State)) count++;
        return count;
    }

    public override void ForceFix()
    {
        base.ForceFix();
        _index = null;
    }

    public override void Fix()
    {
        base.Fix();
        List ??= [];
        ForceFix();
        if (Table is { } table && List.FillTo(table.Data.Count)) Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        _index = null;
        List.Clear();
    }

    public void ChangeMap(int from, int to)
    {
        PutBy(from);
        Clear();
        Fix();
    }

    /// <summary>What was earned there and not yet taken comes along.</summary>
    void PutBy(int village)
    {
        if (DataManager.Base.Map.NormalMaps.GetValueOrDefault(village)?.SideQuest is not { } table) return;
        var earned = table.Data.Where(quest => quest.Index < List.Count && List[quest.Index].State == MissionState.Complete).SelectMany(static quest => quest.Reward).Clone();
        if (earned.Count == 0) return;
        var waiting = DataManager.Save.Loot;
        (waiting.Location, waiting.Source) = (Location.Reward, Source);
        waiting.Cache(earned);
    }

    public void Received(int index, int pool)
    {
        List[index].Received();
        Index[pool]++;
        Look(pool);
        Dirty();
    }

    public void Count(RequireType type, object? what, double value)
    {
        if (!IsTracking || Table is not { } table) return;
        for (var chain = 0; chain < table.Pool.Count; chain++)
        {
            var (pool, rows) = table.Pool.GetAt(chain);
            var place = Index[pool];
            // While one waits for its reward, what is done counts for the next: nobody should lose what he did before he looked.
            if (place < rows.Count && List[rows[place]].State == MissionState.Complete) place++;
            if (place >= rows.Count) continue;
            var row = table.Data[rows[place]];
            if (!GoalReports.IsMeant(row.Mission, type, what)) continue;
            List[row.Index].Index = row.Index;
            List[row.Index].UpdateProcess(value);
        }
    }

    Dictionary<int, int> Open()
    {
        _index = [];
        if (Table is not { } table) return _index;
        foreach (var (pool, rows) in table.Pool)
        {
            var place = rows.FindIndex(row => List[row].State != MissionState.Received);
            _index[pool] = place == -1 ? rows.Count : place;
            Look(pool);
        }
        return _index;
    }

    void Look(int pool)
    {
        var rows = Table!.Pool[pool];
        if (Index[pool] >= rows.Count) return;
        var row = rows[Index[pool]];
        List[row].Index = row;
        List[row].UpdateProcess(0);
    }
}

/// <summary>One side quest.</summary>
public sealed class SideQuestMissionSave : MissionModel<MissionEntity>
{
    public override IReadOnlyList<MissionEntity> Data => DataManager.Base.Map.Data.SideQuest!.Data;
    public override BaseDataSave Save => DataManager.Save.SideQuest;

    protected override void OnComplete() => this.PostEvent(EventID.SideQuestMissionComplete, Index);
}
