/// <summary>The meal that is going on: who ordered, who eats, who has eaten.</summary>
public abstract partial class CanteenSave : BaseDataSave
{
    /// <summary>Seconds of the meal that each villager has had.</summary>
    public Dictionary<int, double> Process = [];
    public List<int> Eated = [];
    public EatProcess EatProcess = new();
    public List<int> Ordered = [];

    public override void Fix()
    {
        base.Fix();
        Process ??= [];
        Eated ??= [];
        EatProcess ??= new EatProcess();
        Ordered ??= [];
        foreach (var id in Ordered.Where(id => !Eated.Contains(id)).ToArray()) FinishMeal(id);
    }

    public override void Clear()
    {
        base.Clear();
        EatProcess.Time = -1;
        Process.Clear();
        Eated.Clear();
        Ordered.Clear();
    }

    public void Order(int workerId)
    {
        if (!Ordered.Contains(workerId)) Ordered.Add(workerId);
        Dirty();
    }

    public void SetEatProcess(EatProcess value)
    {
        EatProcess = value;
        Dirty();
    }

    public void Eating(int id, double value)
    {
        Process[id] = value;
        Dirty();
    }

    public void Eat(int workerId)
    {
        if (Eated.Contains(workerId)) return;
        Eated.Add(workerId);
        Dirty();
    }

    /// <summary>The game was closed during a meal: whoever had ordered gets the rest of it.</summary>
    void FinishMeal(int id)
    {
        Eat(id);
        if (!DataManager.Save.Worker.Dictionary.TryGetValue(id, out var worker)) return;
        var step = DataManager.Live.Config.Time_SecondsGameMinutesInGame;
        for (var eaten = Process.GetValueOrDefault(id); eaten < EatProcess.Time; eaten += step)
        {
            if (EatProcess.Hungry > 0) worker.SetStat(StatType.Hungry, worker.GetStat(StatType.Hungry) + EatProcess.Hungry);
            if (EatProcess.Physical > 0) worker.SetStat(StatType.Physical, worker.GetStat(StatType.Physical) + EatProcess.Physical);
            if (worker.GetStat(StatType.Hungry) >= 1) break;
        }
        Eating(id, EatProcess.Time);
    }
}

/// <summary>The canteen. Its meal ends with the map.</summary>
public sealed class CanteenNormalSave : CanteenSave, IChangeMap
{
    public override void Fix()
    {
        base.Fix();
        CheckTutorial10();
    }

    /// <summary>The lesson on meals is over when everybody has eaten.</summary>
    public void CheckTutorial10()
    {
        var tutorial = DataManager.Save.Tutorial;
        if (tutorial.Has(Lesson.FirstMeal) || Eated.Count != DataManager.Save.Worker.Dictionary.Count) return;
        tutorial.Complete.Add(Lesson.FirstMeal);
        tutorial.Dirty();
    }

    public void ChangeMap(int from, int to)
    {
        Clear();
        Fix();
    }
}

/// <summary>What a meal gives.</summary>
public sealed class EatProcess
{
    /// <summary>Its length in seconds; -1 while there is none.</summary>
    public double Time = -1;
    /// <summary>Gains of each game minute.</summary>
    public double Physical;
    public double Hungry;
}
