namespace Brindlemoor.Game;

/// <summary>The village's clock. It stands still while nobody is in the village; nothing is caught up.</summary>
public sealed class SOTimeManager : SOManager
{
    /// <summary>So many times as fast a night passes that nobody has to watch.</summary>
    const int Haste = 8;

    readonly TickData _tick = new();
    bool _isHurried;
    /// <summary>What the clock showed before its last minute.</summary>
    long _shown;
    Event _evtTimeChange = null!, _evtDayChange = null!;
    SOTimeModel _soTimeModel = null!;
    TimeModelSave _save = null!;
    List<ITick> _ticks = [];

    /// <summary>Somebody sets the clock back each minute, for what the player has yet to do. Meanwhile neither fuel, storm nor need may take from him.</summary>
    public bool IsHeld { get; private set; }
    /// <summary>A lesson turns the hands to the hour that it needs.</summary>
    public bool IsLed { get; set; }
    /// <summary>The hands turn faster than usual.</summary>
    public bool IsHurried => _isHurried || IsLed;

    public override void Init()
    {
        base.Init();
        (IsHeld, IsLed, _shown) = (false, false, -1);
        _ticks = GetTypes<ITick>();
        _save = DataManager.Save.TimeModel;
        _tick.Action = Tick;
    }

    public override void Enter()
    {
        base.Enter();
        Tick();
        SetPace(false);
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    /// <summary>Until people get up, or somebody wants time for the night again. Who is still on his way to bed would lose hours of his sleep.</summary>
    public void HurryThroughNight(bool isQuiet)
    {
        isQuiet &= !IsHeld && _soTimeModel.IsUnderWay(_save.Model!.TotalMinutes);
        if (isQuiet == _isHurried) return;
        // What is registered runs at once, but a change of pace is no minute.
        _tick.Action = static () => { };
        SetPace(isQuiet);
        _tick.Action = Tick;
    }

    void SetPace(bool isHurried)
    {
        _isHurried = isHurried;
        _tick.UnRegister();
        _tick.Delay = DataManager.Live.Config.Time_SecondsGameMinutesInGame / (isHurried ? Haste : 1);
        _tick.Register();
    }

    /// <summary>A minute passes.</summary>
    void Tick()
    {
        IsHeld = _save.Model!.TotalMinutes == _shown;
        _shown = _save.Model.TotalMinutes;
        _save.AddMinutes(1);
        // Asked before anybody sets the clock back.
        var isMidnight = _save.Model.TotalMinutes == 0;
        foreach (var tick in _ticks) tick.Tick();
        _evtTimeChange.Raise();
        if (isMidnight) NextDay();
        if (_save.Model.State != StateType.Sleep) HurryThroughNight(false);
    }

    void NextDay()
    {
        _save.NextDay();
        DataManager.Save.NextInGameDay();
        _evtDayChange.Raise();
    }
}

/// <summary>What villagers do at which hour. Heroes of the garden shorten the night.</summary>
public sealed class SOTimeModel : SOEntity
{
    internal List<TimeModel> _config =
    [
        new() { Hour = 0, State = StateType.Sleep }, new() { Hour = 6, State = StateType.Work }, new() { Hour = 12, State = StateType.Eat },
        new() { Hour = 15, State = StateType.Work }, new() { Hour = 21, State = StateType.Eat },
    ];

    /// <summary>Minutes that people take from bed or table to their work, and back.</summary>
    const int Way = 30;

    readonly List<TimeModel> _model = [];
    SOGardenStat _soGardenStat = null!;
    Event<StatData> _evtChangeStatGarden = null!;

    /// <summary>The day as it is now, each part from its beginning to the next one's.</summary>
    public IReadOnlyList<TimeModel> Model => _model;

    public override void Init()
    {
        base.Init();
        foreach (var part in _config) part.Convert();
        Calculator();
        Hear(_evtChangeStatGarden, OnChangeStatGarden);
    }

    public override void Enter()
    {
        base.Enter();
        Calculator();
    }

    /// <summary>What the village does at that time of day. Side villages always work.</summary>
    /// <param name="minutes">Since midnight.</param>
    public StateType GetActivity(long minutes)
    {
        if (DataManager.Live.Local.Mode == GameMode.Universe) return StateType.Work;
        var activity = _model[0].State;
        foreach (var part in _model)
            if (part.TotalMinutes <= minutes) activity = part.State;
        return activity;
    }

    /// <summary>Everybody has come to where he works, eats or sleeps at that time of day.</summary>
    public bool IsUnderWay(long minutes) => GetActivity(minutes) == GetActivity((minutes - Way + FurnaceConstruction.Day) % FurnaceConstruction.Day);

    /// <summary>Minutes after midnight at which that activity begins next.</summary>
    public long Next(StateType activity)
    {
        var (now, next) = (DataManager.Save.TimeModel.Model!.TotalMinutes, long.MaxValue);
        foreach (var part in _model)
            if (part.State == activity) next = Math.Min(next, part.TotalMinutes > now ? part.TotalMinutes : part.TotalMinutes + FurnaceConstruction.Day);
        return next % FurnaceConstruction.Day;
    }

    /// <summary>When so much of the night is over.</summary>
    public TimeModel InTheNight(double share)
    {
        var bedtime = _model.Find(static part => part.State == StateType.Sleep)!.TotalMinutes;
        return new((bedtime + (long)((Morning - bedtime + FurnaceConstruction.Day) % FurnaceConstruction.Day * share)) % FurnaceConstruction.Day);
    }

    /// <summary>The same for when people get up.</summary>
    public long Morning
    {
        get
        {
            var bedtime = _model.FindIndex(static part => part.State == StateType.Sleep);
            return _model[(bedtime + 1) % _model.Count].TotalMinutes;
        }
    }

    void OnChangeStatGarden(StatData stat)
    {
        if (stat.Type == StatType.TimeSleep) Calculator();
    }

    void Calculator()
    {
        var sleep = DataManager.Live.Local.Mode == GameMode.Normal ? Math.Clamp(_soGardenStat.GetStatValue(StatType.TimeSleep), 0, 1) : 1;
        _model.Clear();
        foreach (var part in _config) _model.Add(part.Clone());
        for (var i = 0; i < _model.Count - 1; i++)
        {
            if (_model[i].State != StateType.Sleep || sleep == 1) continue;
            var (from, next) = (_model[i].TotalMinutes, _model[i + 1]);
            next.TotalMinutes = from + (long)(sleep * (next.TotalMinutes - from));
            next.Calculator();
        }
    }
}

/// <summary>Lets the village turn to what the hour asks for.</summary>
public sealed class SOTimeState : SOEntity, ITick
{
    SOTimeModel _soTimeModel = null!;
    Event evtTimeState = null!;

    public override void Enter()
    {
        base.Enter();
        Tick();
    }

    public void Tick()
    {
        var save = DataManager.Save.TimeModel;
        var activity = _soTimeModel.GetActivity(save.Model!.TotalMinutes);
        if (activity == save.Model!.State) return;
        if (save.Model.State == StateType.Sleep) GetUp(DataManager.Save, _soTimeModel.Next(StateType.Eat) - save.Model.TotalMinutes);
        if (activity != StateType.Work) Begin(activity);
        save.SetState(activity);
        evtTimeState.Raise();
    }

    /// <summary>Meals and nights begin anew, and the hunt is over.</summary>
    static void Begin(StateType activity)
    {
        var save = DataManager.Save;
        if (activity == StateType.Eat) save.Canteen.Clear();
        if (activity == StateType.Sleep) GoToBed(save);
        save.Hunting.Clear();
    }

    static void GetUp(DatasaveManager save, long untilMeal) => save.OT.EndNight(save.Worker.Alive
        .Where(one => one.WorkConstruction >= 0 && save.OT.GetOT(one.WorkConstruction) && !save.Generator.WakeUps.Contains(one.Id)).Select(static one => one.Id), untilMeal);

    static void GoToBed(DatasaveManager save)
    {
        foreach (var house in DataManager.Base.Map.Data.GetConstructions(ConstructionType.Generator))
            if (save.Construction.Dictionary.TryGetValue(house.Id, out var built))
                foreach (var bed in built.Positions) bed.SetTimeWorking(0);
        save.Generator.WakeUp();
    }
}

/// <summary>Reports each sunrise to whoever counts them.</summary>
public sealed class SOTimeTracking : SOEntity, ITick
{
    public void Tick()
    {
        var save = DataManager.Save;
        if (save.TimeModel.Model is not { Hour: 6, Minute: 0 }) return;
        Goals.Done(RequireType.Sunrise, value: save.Worker.Alive.Count);
    }
}
