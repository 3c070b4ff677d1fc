/// <summary>The villagers.</summary>
public abstract class WorkersSave : BaseDataSave
{
    public Dictionary<int, WorkerSave> Dictionary = [];

    /// <summary>Villagers whom the cold has felled, in this run.</summary>
    public List<int> Exhausted { get; } = [];

    public IReadOnlyList<WorkerSave> Exist => [.. Dictionary.Values.Where(w => w.Exist)];
    public IReadOnlyList<WorkerSave> Alive => [.. Dictionary.Values.Where(w => w.Alive)];
    public IReadOnlyList<WorkerSave> Old => [.. Dictionary.Values.Where(w => !w.New)];

    /// <summary>Somebody has no more of it than this. Red dots ask for it often.</summary>
    public bool IsAnybodyLow(StatType stat, double most)
    {
        foreach (var worker in Dictionary.Values)
            if (worker.Exist && worker.GetStat(stat) <= most) return true;
        return false;
    }

    /// <summary>The number of whoever comes next. Where somebody was lost, the count of people is a neighbour's.</summary>
    public int NextId
    {
        get
        {
            var id = Dictionary.Count;
            while (Dictionary.ContainsKey(id)) id++;
            return id;
        }
    }

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
        ForceFix();
    }

    public override void ForceFix()
    {
        base.ForceFix();
        Exhausted.Clear();
    }

    public override void Clear()
    {
        base.Clear();
        Dictionary.Clear();
        Exhausted.Clear();
    }

    public void Add(WorkerSave save)
    {
        if (Dictionary.TryAdd(save.Id, save)) Dirty();
    }

    public void AddExhaustedTemperature(int id)
    {
        if (Exhausted.Contains(id)) return;
        Exhausted.Add(id);
        this.PostEvent(EventID.WorkerChangeExhausted);
    }

    public void RemoveExhaustedTemperature(int id)
    {
        if (Exhausted.Remove(id)) this.PostEvent(EventID.WorkerChangeExhausted);
    }
}

/// <summary>Villagers of the main village; each map begins with new ones.</summary>
public sealed class WorkersNormalSave : WorkersSave, IChangeMap
{
    public void ChangeMap(int from, int to)
    {
        Clear();
        Fix();
    }
}

/// <summary>Villagers of the side village.</summary>
public sealed class WorkersUniverseSave : WorkersSave, IUniverse, IFixUniverse
{
    public void UniverseClear() => Clear();
}
