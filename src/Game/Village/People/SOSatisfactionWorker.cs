namespace Brindlemoor.Game;

/// <summary>A need of the villagers that can be worth a warning.</summary>
public interface ISOSatisfactionWorker { bool CheckWarning(); }

/// <summary>Something about the villagers that can be worth a warning.</summary>
public interface ISOAttributesWorker { bool CheckWarning(); }

/// <summary>Something that can be worth a red dot.</summary>
public interface INotifyCondition { bool CheckNoti(); }

/// <summary>How the villagers stand with food or rest, summed up for the player.</summary>
public abstract class SOSatisfactionWorkerNeed : SOEntity, ISOSatisfactionWorker, INotifyCondition
{
    /// <summary>Below it the village lacks something, even when nobody complains yet.</summary>
    internal const float Content = 75;
    protected const string Good = "<color=#8E5F3D> ", Bad = "<color=#F3261C> ";

    float _exhausted, _emoji;

    protected abstract StatType Stat { get; }
    protected abstract string TextNeedy { get; }
    protected abstract string TextLack { get; }

    static IReadOnlyList<WorkerSave> Workers => DataManager.Save.Worker.Exist;

    /// <summary>He complains of it.</summary>
    bool Lacks(WorkerSave worker) => worker.GetStat(Stat) <= _emoji;

    public override void Init()
    {
        base.Init();
        var row = DataManager.Base.Stat.Entities[Stat];
        (_exhausted, _emoji) = (row.Exhausted, row.Emoji);
    }

    /// <summary>In percent. Where nobody lives there is no number.</summary>
    public float GetCurrent()
    {
        var workers = Workers;
        return (float)workers.Sum(worker => worker.GetStat(Stat)) * 100 / workers.Count;
    }

    public float GetMax() => 100;
    public float GetMin() => 0;

    public void GetVillagerStatus(out int needy, out int exhausted)
    {
        needy = exhausted = 0;
        foreach (var worker in Workers)
        {
            var value = worker.GetStat(Stat);
            if (value < _exhausted) exhausted++;
            else if (value > _exhausted && Lacks(worker)) needy++;
        }
    }

    /// <summary>The worst that there is to say, in one line.</summary>
    public void GetStatus(out string status) => status = (Worst is { } worst ? Bad + worst : Good + Localisation.Get("All Good"));

    /// <summary>The same without its colour; nothing where all is good.</summary>
    public string? Worst
    {
        get
        {
            GetVillagerStatus(out var needy, out var exhausted);
            return exhausted > 0 ? Localisation.Get("Fainted Villagers x", exhausted)
                : needy > 0 ? Localisation.Get(TextNeedy, needy)
                : GetCurrent() >= Content ? null
                : Localisation.Get(TextLack);
        }
    }

    public bool CheckWarning() => CheckNoti() || GetCurrent() < Content;
    public bool CheckNoti() => DataManager.Save.Worker.IsAnybodyLow(Stat, _emoji);
}

/// <summary>Food.</summary>
public sealed class SOSatisfactionWorkerFoods : SOSatisfactionWorkerNeed
{
    protected override StatType Stat => StatType.Hungry;
    protected override string TextNeedy => "Hungry Villagers x";
    protected override string TextLack => "Lack Meals";
}

/// <summary>Rest.</summary>
public sealed class SOSatisfactionWorkerPhysics : SOSatisfactionWorkerNeed
{
    protected override StatType Stat => StatType.Physical;
    protected override string TextNeedy => "Exhausted Villagers x";
    protected override string TextLack => "Lack Rest";
}

/// <summary>Warmth.</summary>
public sealed class SOSatisfactionWorkerTemperature : SOEntity, ISOSatisfactionWorker, INotifyCondition
{
    SOTemperatureProfit temperatureProfit = null!;

    static bool IsOff => DataManager.Save.Furnace.State == FurnaceType.Off;

    /// <summary>From 0 to 1.</summary>
    public float GetCurrent() => IsOff ? 0 : temperatureProfit.Profit.Type switch
    {
        TemperatureType.VeryCold => 0.25f,
        TemperatureType.Cold => 0.5f,
        TemperatureType.Normal => 0.75f,
        _ => 1,
    };

    public void GetStatus(out string status, out float profits)
    {
        profits = temperatureProfit.Profit.Profit;
        status = IsOff
            ? $"<color=#F3261C>{Localisation.Get("No Fire")}</color>"
            : $"<color=#8E5F3D> {Localisation.Get(temperatureProfit.Profit.Type.ToString())}</color>";
    }

    public int GetNumberVillager() => DataManager.Save.Worker.Alive.Count;

    public bool CheckWarning() =>
        IsOff || temperatureProfit.Profit.Type is TemperatureType.VeryCold or TemperatureType.Cold && DataManager.Save.Tutorial.Has(Lesson.HotterFire);

    public bool CheckNoti() => IsOff || DataManager.Save.Worker.IsAnybodyLow(StatType.Temperature, DataManager.Base.Stat.Entities[StatType.Temperature].Emoji);
}

/// <summary>All needs.</summary>
public sealed class SOSatisfactionWorkerManager : SOManager, ISOAttributesWorker, INotifyCondition
{
    public bool CheckWarning() => Entities.OfType<ISOSatisfactionWorker>().Any(need => need.CheckWarning());
    public bool CheckNoti() => Entities.Exists(static need => need is INotifyCondition condition && condition.CheckNoti());
}
