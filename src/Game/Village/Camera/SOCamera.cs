namespace Brindlemoor.Game;

/// <summary>Whether the player looks at the village closely or from afar.</summary>
[Flags]
public enum ZoomState
{
    None = 0, In = 1, Out = 2,
}

/// <summary>What everybody may know about the camera of the running scene.</summary>
public sealed class SOCamera : Asset
{
    Event _evtChangeZoomCamera = null!, _evtChangeStateCamera = null!;

    public MainCamera? Camera { get; internal set; }
    /// <summary>Half the height of the view: the larger, the more is seen.</summary>
    public float Zoom { get; internal set; }
    public ZoomState State { get; private set; }
    /// <summary>The player has come closer than usual, to look at somebody.</summary>
    public bool IsNear => Zoom < MainCamera.StartSize * 0.9f;
    public Vector3 Position { get; internal set; }
    /// <summary>How far the camera may go from the middle, both ways.</summary>
    public Vector2 Clamp { get; internal set; }
    /// <summary>The same on an axis where the zoom doesn't matter.</summary>
    public Vector2 FixedClamp { get; internal set; }

    public void Clear()
    {
        Camera = null;
        Zoom = 0;
        State = ZoomState.None;
        Position = default;
        Clamp = default;
    }

    public void SetZoom(float zoom)
    {
        Zoom = zoom;
        _evtChangeZoomCamera.Raise();
    }

    public void SetState(ZoomState state)
    {
        State = state;
        _evtChangeStateCamera.Raise();
    }
}

/// <summary>The camera over a village, which the player drags and brings closer.</summary>
public sealed class MainCamera : MonoEntity
{
    /// <summary>The usual view of a village.</summary>
    public const float StartSize = 12;

    public Camera Camera { get; private set; } = null!;
    public DragCamera Drag { get; private set; } = null!;
    public PinchCamera Pinch { get; private set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        (Camera, Drag, Pinch) = (Get<Camera>()!, Get<DragCamera>()!, Get<PinchCamera>()!);
    }

    [Template("Camera/Main")]
    static SceneObject Build() => new("MainCamera") { Components = { new Camera { Size = StartSize, FillsWindow = true }, new DragCamera(), new PinchCamera(), new MainCamera() } };
}
