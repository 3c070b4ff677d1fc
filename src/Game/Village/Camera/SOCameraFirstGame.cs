namespace Brindlemoor.Game;

/// <summary>A step of the camera's way into the village. It says when it is over.</summary>
public interface ICameraFirstGameMotion
{
    void Motion(Action success);
}

/// <summary>What the steps tell each other.</summary>
public sealed class SOCameraFirstGameData : Asset
{
    /// <summary>The view with which the player begins.</summary>
    public float Zoom;
    /// <summary>Seconds of the way there.</summary>
    public float TimeMotion;
    /// <summary>Where the player looked, and how closely, before he was away for a little while.</summary>
    public (Vector3 Place, float Zoom)? Back;
}

/// <summary>
/// Shows the whole village first and then brings the player to its heart. Start-up popups wait until it is over, and nothing
/// can be tapped before.
/// </summary>
public sealed class SOCameraFirstGame : SOManager
{
    static readonly RunStatic<SOCameraFirstGame?> Current = new();

    readonly InvokeKey _key = new();
    SOCameraFirstGameData _soCameraFirstGameData = null!;
    SOCamera _soCamera = null!;
    Event _evtCompleteEnterCamera = null!;
    List<ICameraFirstGameMotion> _motions = [];
    int _count;
    float _delayTime;
    PriorityAction? _priorityAction;

    public static SOCameraFirstGame? Instance => Current.Value;

    /// <summary>On its way, or still to begin.</summary>
    public bool IsMotion { get; private set; } = true;
    /// <summary>Seconds from the call to the end of the way.</summary>
    public float TimeMotion => _soCameraFirstGameData.TimeMotion + _delayTime;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        IsMotion = true;
        _motions = GetTypes<ICameraFirstGameMotion>();
    }

    public override void Exit()
    {
        base.Exit();
        _key.UnRegister();
        _soCameraFirstGameData.Back = DataManager.Live.Local.IsComingBack ? (_soCamera.Position, _soCamera.Zoom) : null;
        Current.Value = null;
        IsMotion = true;
    }

    /// <summary>Takes its turn before all popups. Whoever knows the view isn't kept waiting.</summary>
    public void RegisterPlay() => _priorityAction = GameScene.Instance?.AddAction(() =>
    {
        if (_soCameraFirstGameData.Back is null) Play(0.4f, 2.5f);
        else Play(0, 0);
    }, Priority.Camera);

    public void Play(float delayTime, float timeDuration)
    {
        _soCameraFirstGameData.TimeMotion = timeDuration;
        _delayTime = delayTime;
        GameScene.Instance?.Show<UILock>();
        _key.Register(Begin, delayTime);
    }

    void Begin()
    {
        _count = -1;
        Next();
    }

    void Next()
    {
        _count++;
        if (_count < _motions.Count) _motions[_count].Motion(Next);
        else Finish();
    }

    void Finish()
    {
        GameScene.Instance?.Hide<UILock>();
        (IsMotion, _soCameraFirstGameData.Back, DataManager.Live.Local.IsComingBack) = (false, null, false);
        _evtCompleteEnterCamera.Raise();
        _priorityAction?.Done();
    }
}

/// <summary>Begins over the heart of the village, as far away as one can be.</summary>
public sealed class SOCameraFirstGameDragMotion : SOEntity
{
    const int Quarrel = 2, Warmwater = 3;

    /// <summary>
    /// The first houses behind the furnace stand below the counters then, and below what is told there. In a wide window so does Warmwater's spring,
    /// and in an upright one there is room to see its joiners at the lower edge, and Quarrel's children above the task.
    /// </summary>
    static Vector3 Higher => new(0, (DataManager.Base.Map.Data.MapId, WidePage.IsWide) switch { (Warmwater, true) => 3.1f, (Warmwater, _) => 1.6f, (Quarrel, false) => -0.4f, _ => 2.3f }, 0);

    /// <summary>From far away all of the land is seen, and nothing beyond it: only on the way there is room to look as high up as that.</summary>
    internal static bool Rises => DataManager.Base.Map.Data.MapId == Warmwater && WidePage.IsWide;

    /// <summary>From there the houses next to the fire stand between the buttons at both sides of the window.</summary>
    internal const float BetweenButtons = 13.5f;

    internal static Vector3 Before(BaseConstruction main) => main.GetFocusPosition + Higher;

    SOCameraFirstGameData _soCameraFirstGameData = null!;
    SOConstruction _soConstruction = null!;
    SOCameraFingerDrag _soCameraFingerDrag = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;

    public override void Enter()
    {
        base.Enter();
        if (_soCameraFirstGameData.Back is { } back)
        {
            _soCameraFingerDrag.FixMove(back.Place);
            _soCameraFingerZoom.FixZoom(_soCameraFirstGameData.Zoom = back.Zoom);
            return;
        }
        if (_soConstruction.GetMainConstruction() is { } main) _soCameraFingerDrag.FixMove(Before(main));
        _soCameraFirstGameData.Zoom = BetweenButtons;
        _soCameraFingerZoom.FixZoom(DataManager.Live.Config.Camera_ZoomClamp.Y);
    }
}

/// <summary>Who is new here sees more of the village at first.</summary>
public sealed class SOCameraFirstGameTutorial : SOEntity
{
    SOCameraFirstGameData _soCameraFirstGameData = null!;

    public override void Enter()
    {
        base.Enter();
        if (_soCameraFirstGameData.Back is null && !DataManager.Save.Tutorial.Has(Lesson.ColdNight)) _soCameraFirstGameData.Zoom = DataManager.Live.Config.Tutorial_TemperatureZoom;
    }
}

/// <summary>Comes closer.</summary>
public sealed class SOCameraFirstGameZoomMotion : SOEntity, ICameraFirstGameMotion
{
    SOCameraFirstGameData _soCameraFirstGameData = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;
    SOCameraDoZoom _soCameraDoZoom = null!;
    SOCameraDoMove _soCameraDoMove = null!;
    SOCameraFingerDrag _soCameraFingerDrag = null!;
    SOConstruction _soConstruction = null!;

    public void Motion(Action success)
    {
        _soCameraFingerZoom.Lock(true);
        if (SOCameraFirstGameDragMotion.Rises && _soCameraFirstGameData.Back is null && _soConstruction.GetMainConstruction() is { } main)
            _soCameraDoMove.Move(SOCameraFirstGameDragMotion.Before(main), () => _soCameraFingerDrag.Lock(false), _soCameraFirstGameData.TimeMotion);
        _soCameraDoZoom.Zoom(_soCameraFirstGameData.Zoom, _soCameraFirstGameData.TimeMotion, () =>
        {
            _soCameraFingerZoom.Lock(false);
            success();
        }, Ease.InOutSine);
    }
}

/// <summary>
/// In the village of dragons the camera climbs: at first from the lower edge to the heart, later to where the player's work
/// has got to.
/// </summary>
public sealed class SOCameraFirstGameDragMotionDragon : SOEntity, ICameraFirstGameMotion
{
    SOCameraFingerDrag _soCameraFingerDrag = null!;
    SOCameraFingerZoom _soCameraFingerZoom = null!;
    SOCamera _soCamera = null!;
    SOCameraDoMove _soCameraDoMove = null!;
    SOConstruction _soConstruction = null!;
    bool _isCompleteTutorial;

    public override void Init()
    {
        base.Init();
        // The play area has one shape on every screen, so the farthest view is right for all.
        var zoom = DataManager.Live.Config.Camera_ZoomClamp.Y;
        _soCameraFingerZoom.FixZoom(zoom);
        _soCamera.SetZoom(zoom);
        _isCompleteTutorial = DataManager.Save.Tutorial.Has(Lesson.RaiseQuarry);
    }

    public override void Enter()
    {
        base.Enter();
        var start = new Vector3(_soCamera.FixedClamp.X, -_soCamera.Clamp.Y, 0);
        _soCameraFingerDrag.FixMove(_isCompleteTutorial ? FocusOf(_soConstruction.GetMainConstruction()) ?? start : start);
    }

    public void Motion(Action success)
    {
        _soCameraFingerDrag.Lock(true);
        void Arrive()
        {
            _soCameraFingerDrag.Lock(false);
            success();
        }
        var target = _isCompleteTutorial ? LatestWork() : _soConstruction.GetMainConstruction();
        if (FocusOf(target) is { } place) _soCameraDoMove.Move(place, Arrive);
        else Arrive();
    }

    BaseConstruction? LatestWork() =>
        _soConstruction.All.LastOrDefault(static c => !c.Save.Lock && c.Entity.Product is not null) ?? _soConstruction.All.FirstOrDefault(static c => c.Entity.Product is not null);

    static Vector3? FocusOf(BaseConstruction? construction) => construction != null ? construction!.GetFocusPosition : null;
}
