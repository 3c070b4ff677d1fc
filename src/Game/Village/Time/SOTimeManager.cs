namespace Brindlemoor.Game;

/// <summary>The village's clock. It stands still while nobody is in the village; nothing is caught up.</summary>
public sealed class SOTimeManager : SOManager
{
    /// <summary>So many times as fast a night passes that nobody has to watch.</summary>
    const int Haste = 8;
    /// <summary>The evening's meals begin later than this hour, and the night ends before noon.</summary>
    const int Evening = 18, Noon = 12;
    /// <summary>After so long nobody wants to find the night that he left.</summary>
    static readonly TimeSpan LongAway = TimeSpan.FromHours(2);

    readonly TickData _tick = new();
    bool _isHurried;
    /// <summary>It is still the night before which the player went away, or its eve.</summary>
    bool _wasLeft;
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
    /// <summary>The player left in it or on its eve, and comes back after hours: it passes at once, whoever works or looks on.</summary>
    public bool IsOldNight => _wasLeft && _save.Model!.State == StateType.Sleep;
    /// <summary>So many times as fast as usual the night passes.</summary>
    public int Pace => _isHurried ? Haste : 1;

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
        _wasLeft = _save.Model!.State != StateType.Work && _save.Model.Hour is < Noon or >= Evening && DataManager.Save.Tutorial.Has(Lesson.FirstOvertime) && DataManager.Save.Offline.TimeOffline >= LongAway;
        HurryThroughNight(IsOldNight);
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    /// <summary>Until people get up, or somebody wants time for the night again. Who is still on his way to bed would lose hours of his sleep.</summary>
    public void HurryThroughNight(bool isQuiet)
    {
        isQuiet |= IsOldNight && DataManager.Save.Tutorial.CurTut == 0;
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
        _tick.Delay = DataManager.Live.Config.Time_SecondsGameMinutesInGame / Pace;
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
        if (_save.Model.State == StateType.Sleep) return;
        _wasLeft &= _save.Model.State != StateType.Work;
        HurryThroughNight(false);
    }

    void NextDay()
    {
        _save.NextDay();
        DataManager.Save.NextInGameDay();
        _evtDayChange.Raise();
    }
}

/// <summary>Lets the village turn to what the hour asks for.</summary>
public sealed class SOTimeState : SOEntity, ITick
{
    SOTimeModel _soTimeModel = null!;
    SOTimeManager _clock = null!;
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
        if (save.Model.State == StateType.Sleep) GetUp(DataManager.Save);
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

    /// <summary>Half a night in bed is enough, whichever half it was, and so are hours in which the player was away.</summary>
    void GetUp(DatasaveManager save) => save.OT.EndNight(
        save.Worker.Alive.Where(one => !_clock.IsOldNight && 2 * one.NightWork > _soTimeModel.Night && !save.Generator.WakeUps.Contains(one.Id)).Select(static one => one.Id), _soTimeModel.Next(StateType.Eat) - save.TimeModel.Model!.TotalMinutes);

    static void GoToBed(DatasaveManager save)
    {
        foreach (var one in save.Worker.Dictionary.Values) one.NightWork = 0;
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
