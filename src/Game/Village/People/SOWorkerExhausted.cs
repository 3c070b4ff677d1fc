namespace Brindlemoor.Game;

/// <summary>Chooses who collapses when the village is too cold for too long.</summary>
public sealed class SOWorkerExhausted : SOEntity
{
    /// <summary>Up to so many of those who still stand. Their own day notices it and does the rest.</summary>
    public List<WorkerSave> Exhausted(int count)
    {
        var save = DataManager.Save.Worker;
        var chosen = save.Alive.Where(worker => worker.ExhaustedProcess.Time <= 0 && !save.Exhausted.Contains(worker.Id)).ToList();
        if (count < chosen.Count)
        {
            chosen.Shuffle();
            chosen.RemoveRange(count, chosen.Count - count);
        }
        foreach (var worker in chosen) save.AddExhaustedTemperature(worker.Id);
        return chosen;
    }
}
