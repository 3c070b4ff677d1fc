namespace Brindlemoor.Game;

/// <summary>The villagers who are in the village now, in the order in which they came.</summary>
public sealed class SOWorker : Asset
{
    readonly List<WorkerActor> _data = [];

    public IReadOnlyList<WorkerActor> All => _data;

    public bool IsAnybodyFree => _data.Exists(static worker => worker.Save.Free);

    /// <summary>Whoever got up for a meal lies there no longer, though he hasn't rested to the end.</summary>
    public bool HasAnybodyFainted => _data.Exists(static worker => worker.State.Type == StateType.Exhausted);

    public void Add(WorkerActor worker) => _data.Add(worker);

    public void Remove(WorkerActor worker)
    {
        _data.Remove(worker);
    }

    public void Clear()
    {
        _data.Clear();
    }

    /// <summary>How content they are on average; no number where nobody lives.</summary>
    public double StatPercent(StatType stat)
    {
        var alive = _data.FindAll(static worker => worker.Save.Alive);
        return alive.Sum(worker => worker.Save.GetStat(stat)) / alive.Count;
    }

    /// <summary>Whom to send to work next: of those who have none whoever is best fed, then best rested. Somebody who has fainted comes last.</summary>
    public WorkerActor? GetFree() => _data.Where(static worker => worker.Save.Free)
        .OrderBy(static worker => worker.Save.ExhaustedProcess.Time > 0)
        .ThenByDescending(static worker => worker.Save.GetStat(StatType.Hungry)).ThenByDescending(static worker => worker.Save.GetStat(StatType.Physical)).FirstOrDefault();
}

/// <summary>Everything about the villagers of a scene, in its order.</summary>
public sealed class SOWorkerManager : SOManager;
