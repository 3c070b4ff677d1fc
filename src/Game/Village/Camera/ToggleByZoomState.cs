namespace Brindlemoor.Game;

/// <summary>Shows something only from near, only from afar, or from both.</summary>
public abstract class BaseToggleByZoomState : MonoEntity
{
    protected SOCamera soCamera = null!;
    Event evtChangeStateCamera = null!;
    internal ZoomState state = ZoomState.In;
    /// <summary>Also while there is no camera to ask.</summary>
    internal bool _orNone = true;
    protected bool active = true;

    public bool Active => active;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Check();
        Hear(evtChangeStateCamera, Check);
    }

    public virtual void Change(bool value) => active = value;
    public virtual bool Condition(ZoomState now) => now == ZoomState.None ? _orNone : (state & now) != 0;

    void Check()
    {
        var value = Condition(soCamera.State);
        if (value != active) Change(value);
    }
}

/// <summary>Shows a part of the interface only at one state of the zoom.</summary>
public class UIToggleByZoomState : BaseToggleByZoomState
{
    [Authored] internal CanvasGroup _canvas = null!;

    public override void Change(bool value)
    {
        base.Change(value);
        _canvas.Alpha = value ? 1 : 0;
        _canvas.BlocksTaps = value;
    }
}

/// <summary>The sign of a building. While something is built there it stays in sight, however far away the camera is.</summary>
public sealed class UIConstructionToggleByZoomState : UIToggleByZoomState
{
    SOUIConstructionToggleByZoomState soData = null!;
    [Authored] internal BaseConstruction? construction;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        soData.All.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        soData.All.Remove(this);
    }

    public override bool Condition(ZoomState now) =>
        construction != null && construction!.Save is { } save && (save.IsInBuild || save.IsInUpgrade) || base.Condition(now);

    public void ChangeZoom(float x, float y, float z)
    {
        if (active) Transform.LocalScale = new(x, y, z);
    }
}

/// <summary>The signs of buildings that grow with the view.</summary>
public sealed class SOUIConstructionToggleByZoomState : Asset
{
    internal List<UIConstructionToggleByZoomState> All { get; } = [];
}
