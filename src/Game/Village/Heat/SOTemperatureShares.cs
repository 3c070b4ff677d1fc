namespace Brindlemoor.Game;

/// <summary>Something that warms or cools the village. It adds its own share and takes back just that.</summary>
public abstract class SOTemperatureShare : SOEntity
{
    protected SOTemperature _data = null!;
    double _value;

    /// <summary>The degrees, or whatever it changes, that are its own.</summary>
    public double Share => _value;

    protected static GameConfig Config => DataManager.Live.Config;

    public override void Init()
    {
        base.Init();
        _value = 0;
    }

    protected void Set(double value, StatType stat = StatType.Temperature)
    {
        var old = _value;
        _value = value;
        _data.Flat(stat, old, value);
    }

    protected void Add(double change) => Set(_value + change);
}

/// <summary>The cold of the land, and the furnace against it. It comes first: the temperature begins anew here.</summary>
public sealed class SOTemperatureFurnace : SOTemperatureShare
{
    ConstructionEntity? _furnace;
    Event<int> _evtUpgradeDoneConstruction = null!;

    public override void Init()
    {
        base.Init();
        var map = DataManager.Base.Map.Data;
        _furnace = map.GetConstructions(ConstructionType.Furnace).FirstOrDefault();
        _data.Clear();
        _data.Add(StatType.Temperature, map.Temperature + Config.Temperature);
    }

    public override void Enter()
    {
        base.Enter();
        Refresh();
        Hear(EventID.FurnaceChangeState, OnChangeState);
        Hear(_evtUpgradeDoneConstruction, OnUpgradeDone);
    }

    void OnChangeState() => Refresh();

    void OnUpgradeDone(int id)
    {
        if (id == _furnace?.Id) Refresh();
    }

    void Refresh()
    {
        Set(Config.GetFurnaceHeat(DataManager.Save.Furnace.State, _furnace is null ? 0 : DataManager.Save.Construction.Dictionary[_furnace.Id].Tier));
    }
}

/// <summary>Nights are colder.</summary>
public sealed class SOTemperatureTime : SOTemperatureShare
{
    /// <summary>Seconds in which everybody has noticed how cold it has become.</summary>
    const float Shiver = 8;
    /// <summary>Minutes of the village's day for which the evening's cold is seen coming.</summary>
    const int Dusk = 60;

    Event _evtTimeChange = null!;
    double _fellUntil;

    /// <summary>The cold of the evening has just come, or is about to.</summary>
    public bool IsFalling => Time.Now < _fellUntil || IsSpared && DataManager.Save.TimeModel.Model!.Hour >= 19;

    /// <summary>What the evening is about to take from the warmth; nothing while it is far, or once it has come.</summary>
    public double Coming => Share == 0 && DataManager.Save.TimeModel.Model is { } now ? At((now.TotalMinutes + Dusk) % SOTimeModel.MinutesOfDay) : 0;

    /// <summary>From half past seven in the evening until six in the morning.</summary>
    public static bool IsNight(long minute) => minute < 6 * 60 || minute > 19 * 60 + 30;

    /// <summary>What the hour does to the warmth.</summary>
    public static double At(long minute) => IsNight(minute) ? Config.Temperature_Night * Config.Temperature_Rate : 0;

    public override void Enter()
    {
        base.Enter();
        OnTimeChange();
        _fellUntil = 0;
        Hear(_evtTimeChange, OnTimeChange);
    }

    /// <summary>Nobody has told the player yet how to make the fire burn hotter: until then the evening is as mild as the day.</summary>
    internal static bool IsSpared => DataManager.Save is { Map.Id: 0, Tutorial: var had } && !had.Has(Lesson.HotterFire);

    void OnTimeChange()
    {
        var before = Share;
        Set(IsSpared ? 0 : At(DataManager.Save.TimeModel.Model!.TotalMinutes));
        if (Share < before) _fellUntil = Time.Now + Shiver;
    }
}

/// <summary>The more people share the fire, the less is left for each.</summary>
public sealed class SOTemperatureWorker : SOTemperatureShare
{
    /// <summary>What one more villager does to the warmth.</summary>
    public static double OfOne => Config.Temperature_Rate * Config.Temperature_Worker;

    public override void Enter()
    {
        base.Enter();
        // Those who were there from the start are part of the land's cold.
        var first = DataManager.Base.Map.Data.GetConstructions(ConstructionType.Generator).Where(house => house.Build.Time == TimeSpan.Zero).Sum(house => house.Build.StartSlot);
        Set(OfOne * (DataManager.Save.Worker.Alive.Count - first));
        Hear(EventID.WorkerSpawn, OnSpawn);
        Hear(EventID.WorkerDead, OnDead);
    }

    void OnSpawn() => Add(OfOne);
    void OnDead() => Add(-OfOne);
}

/// <summary>Cold hands work slowly.</summary>
public sealed class SOTemperatureProfit : SOTemperatureShare
{
    Event<StatData> evtChangeTemperature = null!;

    /// <summary>How the village feels now.</summary>
    public TemperatureToProfit Profit { get; private set; } = new();

    public override void Init()
    {
        base.Init();
        _data.Add(StatType.Profit, 1);
        Hear(evtChangeTemperature, OnChangeTemperature);
    }

    public override void Enter()
    {
        base.Enter();
        Refresh();
    }

    void OnChangeTemperature(StatData stat)
    {
        if (stat.Type == StatType.Temperature) Refresh();
    }

    void Refresh()
    {
        Profit = Config.GetTemperatureProfit(_data.GetStat(StatType.Temperature));
        Set(Profit.Profit, StatType.Profit);
    }
}

/// <summary>The village's temperature, made of all shares. Nothing of it is saved.</summary>
public sealed class SOTemperatureManager : SOManager
{
    SOTemperature data = null!;

    public override void Exit()
    {
        base.Exit();
        data.Clear();
    }
}
