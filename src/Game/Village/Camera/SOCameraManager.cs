namespace Brindlemoor.Game;

/// <summary>Does something each time its manager ticks.</summary>
public interface ITick
{
    void Tick();
}

/// <summary>Leads the parts of the camera and lets them look at it after each frame.</summary>
public sealed class SOCameraManager : SOManager
{
    readonly TickData _tick = new(Segment.LateUpdate);
    List<ITick> _ticks = [];

    public override void Init()
    {
        base.Init();
        _ticks = GetTypes<ITick>();
    }

    public override void Enter()
    {
        base.Enter();
        _tick.Action = Tick;
        _tick.Register();
    }

    public override void Exit()
    {
        base.Exit();
        _tick.UnRegister();
    }

    void Tick()
    {
        foreach (var tick in _ticks) tick.Tick();
    }
}

/// <summary>Brings the camera into the scene. It comes first: the others look for it.</summary>
public sealed class SOCameraSpawn : SOEntity
{
    SOCamera _data = null!;

    public override void Init()
    {
        base.Init();
        _data.Clear();
        _data.Camera = Templates.Find<MainCamera>("Camera/Main")?.Spawn();
    }
}

/// <summary>Tells when the camera has moved.</summary>
public sealed class SOCameraMove : SOEntity, ITick
{
    const float Stillness = 1e-10f;

    SOCamera _soCamera = null!;
    Event _evtChangeMoveCamera = null!;

    public override void Init()
    {
        base.Init();
        if (_soCamera.Camera != null) _soCamera.Position = _soCamera.Camera!.Transform.Position;
    }

    public void Tick()
    {
        if (_soCamera.Camera == null) return;
        var position = _soCamera.Camera!.Transform.Position;
        if (Vector3.DistanceSquared(position, _soCamera.Position) < Stillness) return;
        _soCamera.Position = position;
        _evtChangeMoveCamera.Raise();
    }
}

/// <summary>Tells when more or less of the village is seen than before, whoever changed it.</summary>
public sealed class SOCameraZoom : SOEntity, ITick
{
    SOCamera _soCamera = null!;

    public override void Init()
    {
        base.Init();
        if (_soCamera.Camera != null) _soCamera.Zoom = _soCamera.Camera!.Camera.Size;
    }

    public void Tick()
    {
        if (_soCamera.Camera == null) return;
        var size = _soCamera.Camera!.Camera.Size;
        if (size != _soCamera.Zoom) _soCamera.SetZoom(size);
    }
}

/// <summary>Decides what is close and what is far.</summary>
public sealed class SOCameraState : SOEntity
{
    SOCamera _soCamera = null!;
    Event _evtChangeZoomCamera = null!;

    public override void Init()
    {
        base.Init();
        OnChangeZoomCamera();
        Hear(_evtChangeZoomCamera, OnChangeZoomCamera);
    }

    void OnChangeZoomCamera()
    {
        var state = _soCamera.Zoom >= DataManager.Live.Config.Camera_ZoomMilestone ? ZoomState.Out : ZoomState.In;
        if (state != _soCamera.State) _soCamera.SetState(state);
    }
}

/// <summary>Keeps the signs above buildings readable from afar.</summary>
public sealed class SOCameraZoomUIConstruction : SOEntity
{
    /// <summary>Up to this zoom signs keep their size; beyond it they grow with the view.</summary>
    internal float _ratio = MainCamera.StartSize;
    SOCamera _soCamera = null!;
    SOUIConstructionToggleByZoomState _soUiConstructionToggleByZoomState = null!;
    Event _evtChangeZoomCamera = null!;

    public override void Init()
    {
        base.Init();
        Hear(_evtChangeZoomCamera, OnChangeZoomCamera);
    }

    void OnChangeZoomCamera()
    {
        var scale = MathF.Max(_soCamera.Zoom / _ratio, 1);
        foreach (var sign in _soUiConstructionToggleByZoomState.All) sign.ChangeZoom(scale, scale, 1);
    }
}
