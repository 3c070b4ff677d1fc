namespace Brindlemoor.Game;

/// <summary>The village's clock. It stands still while nobody is in the village; nothing is caught up.</summary>
public sealed class SOTimeManager : SOManager
{
    readonly TickData _tick = new();
    /// <summary>What the clock showed before its last minute.</summary>
    long _shown;
    Event _evtTimeChange = null!, _evtDayChange = null!;
    TimeModelSave _save = null!;
    List<ITick> _ticks = [];

    /// <summary>Somebody sets the clock back each minute, for what the player has yet to do. Meanwhile neither fuel, storm nor need may take from him.</summary>
    public bool IsHeld { get; private set; }
    /// <summary>A lesson turns the hands to the hour that it needs.</summary>
    public bool IsLed { get; set; }

    public override void Init()
    {
        base.Init();
        (IsHeld, IsLed, _shown) = (false, false, -1);
        _ticks = GetTypes<ITick>();
        _save = DataManager.Save.TimeModel;
        (_tick.Action, _tick.Delay) = (Tick, DataManager.Live.Config.Time_SecondsGameMinutesInGame);
    }

    public override void Enter()
    {
        base.Enter();
        Tick();
        _tick.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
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
