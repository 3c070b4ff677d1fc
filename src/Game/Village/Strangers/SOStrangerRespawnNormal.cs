namespace Brindlemoor.Game;

/// <summary>
/// Decides when the next stranger comes: some time after the last one, and so many a day. In the first village they come when the player has
/// just seen that he lacks something.
/// </summary>
public sealed class SOStrangerRespawnNormal : SOEntity
{
    enum StrangerSpawnState { None, Request, Doing, CoolDown }

    Event<int> evtMissionReceived = null!, evtNotEnoughMaterialItem = null!, evtNotEnoughMaterialTier = null!, evtNotEnoughMaterialBuild = null!;
    Event _evtNextDay = null!;
    Event<UIView> _evtHideView = null!;
    Event<StrangerActor> _evtStrangerLeft = null!;
    readonly InvokeKey _key = new(), _coolDown = new();
    Calendar.Appointment? _next;
    StrangerSpawnState _state;
    StrangerActor? _stranger;

    static StrangerNormalSave Save => DataManager.Save.StrangerNormal;
    static bool IsFirstMap => DataManager.Save.Map.Id == 0;
    static bool IsOpen => DataManager.Save.Mission.IsOpen(DataManager.Base.Map.Data.Stranger);
    static bool IsEnoughForToday => Save.Receive >= DataManager.Base.StrangerDaily.DictionaryConfig[GameMode.Normal].Count;

    public override void Enter()
    {
        base.Enter();
        (_state, _stranger) = (StrangerSpawnState.None, null);
        Hear(_evtStrangerLeft, OnLeft);
        if (IsFirstMap)
        {
            Hear(evtNotEnoughMaterialItem, OnNotEnoughMaterial);
            Hear(evtNotEnoughMaterialTier, OnNotEnoughMaterial);
            Hear(evtNotEnoughMaterialBuild, OnNotEnoughMaterial);
            Hear(_evtHideView, OnHideView);
            return;
        }
        Hear(evtMissionReceived, OnReceivedMission);
        Hear(_evtNextDay, Plan);
        Plan();
    }

    public override void Exit()
    {
        base.Exit();
        _next?.Cancel();
        _key.UnRegister();
        _coolDown.UnRegister();
    }

    /// <summary>One who was due while nobody played comes a moment after the player.</summary>
    void Plan()
    {
        if (!IsOpen || _stranger != null || IsEnoughForToday) return;
        _next?.Cancel();
        _next = Calendar.AtMoment(DateTimeManager.NowUtc.AddSeconds(Math.Max(1, Save.TimeRespawn.TotalSeconds)), Spawn);
    }

    void Spawn()
    {
        _stranger = Pool.Shared.Spawn(StrangerActor.Template).Get<StrangerActor>()!;
        _stranger!.Arrive();
    }

    void OnLeft(StrangerActor stranger)
    {
        _stranger = null;
        Save.SetLastTimeRespawn(SOStrangerRewardNormal.AdsConfig.Cooldown);
        if (!IsFirstMap)
        {
            Plan();
            return;
        }
        _state = StrangerSpawnState.CoolDown;
        _coolDown.Register(() => _state = StrangerSpawnState.None, DataManager.Live.Config.Stranger_CDTimeSecondsMap0);
    }

    void OnReceivedMission(int index) => Plan();

    void OnNotEnoughMaterial(int construction)
    {
        if (_state == StrangerSpawnState.None && DataManager.Save.Tutorial.Has(Lesson.MoreBeds)) _state = StrangerSpawnState.Request;
    }

    void OnHideView(UIView view)
    {
        if (_state != StrangerSpawnState.Request || view is not IConstructionScreen || IsEnoughForToday) return;
        _state = StrangerSpawnState.Doing;
        _key.Register(Spawn, 0.1f, Segment.RealtimeUpdate);
    }
}

/// <summary>
/// Nobody waits for ever. While he is talked to he stays, and for the same time after that. He doesn't go behind the player's back: who comes out of
/// a window has a moment left for him.
/// </summary>
public sealed class SOStrangerAutoLeave : SOEntity
{
    /// <summary>Seconds.</summary>
    const double Goodbye = 30;

    Event<StrangerActor> _evtFreeStranger = null!, _evtNotFreeStranger = null!;
    Event<UIView> _evtHideView = null!;
    readonly TickData _tick = new(Segment.Update, 0.5f);
    StrangerActor? _waiting;
    double _until;

    /// <summary>So long he still waits; nothing while he comes, talks or goes.</summary>
    public TimeSpan Left => _waiting == null || IsTalking ? TimeSpan.Zero : TimeSpan.FromSeconds(Math.Max(0, _until - Time.Now));

    static bool IsTalking => GameScene.Instance?.IsShow<UIStranger>() == true;

    public override void Enter()
    {
        base.Enter();
        _tick.Action = Look;
        Hear(_evtFreeStranger, stranger =>
        {
            _waiting = stranger;
            Wait(SOStrangerRewardNormal.AdsConfig.Duration);
            _tick.Register();
        });
        Hear(_evtNotFreeStranger, _ => Forget());
        Hear(_evtHideView, view =>
        {
            if (view is UIStranger) Wait(SOStrangerRewardNormal.AdsConfig.Duration);
        });
    }

    public override void Exit()
    {
        base.Exit();
        Forget();
    }

    void Wait(double seconds) => _until = Time.Now + seconds;

    void Forget()
    {
        _tick.UnRegister();
        _waiting = null;
    }

    void Look()
    {
        if (GameScene.Instance is { CountPopup: > 0 }) _until = Math.Max(_until, Time.Now + Goodbye);
        else if (Time.Now >= _until) _waiting!.Leave();
    }
}
