/// <summary>Missions of a contest, one record a row of its table, and milestones for the points they bring.</summary>
public abstract class MissionContestSave<T> : BaseDataSave, IChangeMap, IGoalList where T : MissionModel<MissionEntity>, new()
{
    public List<T> List = [];
    /// <summary>Milestones claimed, from the first on.</summary>
    public int ClaimedProgress;

    public abstract IReadOnlyList<MissionEntity> Table { get; }

    /// <summary>The contest runs and was announced.</summary>
    public abstract bool IsTracking { get; }

    /// <summary>Told to views when missions were counted.</summary>
    protected abstract EventID Updated { get; }

    public override void Fix()
    {
        base.Fix();
        List ??= [];
        if (!IsTracking) return;
        Repair();
        Open();
    }

    public override void Clear()
    {
        base.Clear();
        foreach (var mission in List) mission.Clear();
        ClaimedProgress = 0;
    }

    public void AddMission()
    {
        if (List.FillTo(Table.Count)) Dirty();
    }

    /// <summary>Looks at every mission anew without counting anything.</summary>
    public void UpdateProcess()
    {
        for (var i = 0; i < List.Count; i++)
        {
            List[i].Index = i;
            List[i].UpdateProcess(0);
            Dirty();
        }
    }

    public void ChangeMap(int from, int to)
    {
        if (IsTracking) UpdateProcess();
    }

    public void Received(int index) => List[index].Received();

    public void MilestoneRequestReceived()
    {
        ClaimedProgress++;
        Dirty();
    }

    public virtual void Count(RequireType type, object? what, double value)
    {
        if (!IsTracking) return;
        var isMeant = false;
        for (var i = 0; i < Table.Count; i++)
        {
            if (!GoalReports.IsMeant(Table[i].Mission, type, what)) continue;
            List[Table[i].Index].UpdateProcess(value);
            isMeant = true;
        }
        if (isMeant) this.PostEvent(Updated, type);
    }

    protected virtual void Repair() { }

    protected void Open()
    {
        AddMission();
        UpdateProcess();
    }
}
