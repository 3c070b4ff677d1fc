namespace Brindlemoor.Game;

/// <summary>
/// The way through the lock: lifts a thing of the interface or of the world above it, with all that belongs to it, and puts
/// everything back in its place afterwards.
/// </summary>
public sealed class UIRaycastTutorial : TutorialPart
{
    const int AboveInterface = 320, AboveWorld = 301;

    /// <summary>What puts things back, the latest change first: a thing may have been lifted twice.</summary>
    readonly Stack<Action> _undo = [];
    readonly List<SceneObject> _lifted = [];

    /// <summary>The latest of the lifted things that are still to be seen.</summary>
    public SceneObject? Target
    {
        get
        {
            for (var i = _lifted.Count - 1; i >= 0; i--)
                if (_lifted[i] != null && _lifted[i].IsActive) return _lifted[i];
            return null;
        }
    }

    public void Set(SceneObject obj, int start, float zPosition, bool isRaycast)
    {
        _lifted.Add(obj);
        if (obj.IsRect && CanvasOf(obj) == null)
        {
            var added = new Canvas { TakesTaps = isRaycast };
            obj.Components.Add(added);
            _undo.Push(() => Remove(added));
        }
        else if (!obj.IsRect)
        {
            Taps.Shared.Lifted.Add(obj);
            _undo.Push(() => Taps.Shared.Lifted.Remove(obj));
        }
        Change(obj, start, zPosition);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    public override void Clear()
    {
        _lifted.Clear();
        while (_undo.TryPop(out var undo)) undo();
    }

    void Change(SceneObject o, int start, float zPosition)
    {
        if (o.IsRect)
        {
            if (CanvasOf(o) is { } canvas) Lift(canvas, start + AboveInterface);
        }
        else
        {
            if (o.Get<SortingGroup>() is { } group) Lift(group, start + AboveWorld);
            if (o.Layer == Layers.Press && zPosition != 0) Move(o, zPosition);
        }
        foreach (var child in o.Children) Change(child, start, zPosition);
    }

    /// <summary>One that was removed in this frame still hangs there.</summary>
    static Canvas? CanvasOf(SceneObject o)
    {
        foreach (var component in o.Components)
            if (component is Canvas { Enabled: true } canvas) return canvas;
        return null;
    }

    static void Remove(Canvas added)
    {
        if (added == null) return;
        added.Enabled = false;
        added.Destroy();
    }

    void Lift(Canvas canvas, int by)
    {
        var (overrides, order) = (canvas.OverridesOrder, canvas.Order);
        canvas.OverridesOrder = true;
        canvas.Order = Math.Max(0, order) + by;
        _undo.Push(() =>
        {
            if (canvas != null) (canvas.OverridesOrder, canvas.Order) = (overrides, order);
        });
    }

    void Lift(SortingGroup group, int by)
    {
        group.Order += by;
        _undo.Push(() =>
        {
            if (group != null) group.Order -= by;
        });
    }

    void Move(SceneObject o, float by)
    {
        o.Transform.Position += new Vector3(0, 0, by);
        _undo.Push(() =>
        {
            if (o != null) o.Transform.Position -= new Vector3(0, 0, by);
        });
    }
}
