using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Brings fingers, wheel and keys to the widgets, and fingers to things of the world that have a collider and a component
/// which listens. Only the topmost thing under a finger is hit; what lies behind it hears nothing.
/// </summary>
public sealed class Taps : IInputReceiver
{
    /// <summary>A finger that moves further drags; one that moves less clicks.</summary>
    public const float DragDistance = 12;
    const double HoldSeconds = 0.5;

    static readonly RunStatic<Taps> Instance = new(() => new Taps());
    readonly List<Pointer> _pointers = [];
    readonly HashSet<(Type, Type)> _reported = [];
    readonly Collider[] _colliders = new Collider[16];
    SceneObject? _hovered;
    IFocusable? _focus;
    double _deafUntil;
    Rect? _deafWhere;

    public static Taps Shared => Instance.Value;

    /// <summary>When off, widgets hear nothing; they still keep taps from the world.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>For so many seconds a finger that comes down was meant for something that is no longer there: everywhere, or where that was.</summary>
    public void Ignore(double seconds, Rect? where = null) => (_deafUntil, _deafWhere) = (Time.RealNow + seconds, where);

    /// <summary>The finger has just ended something, and was meant for nothing else: it clicks nothing, but may still drag.</summary>
    public void Spend(Finger finger)
    {
        if (Find(finger) is { } pointer) (pointer.Clicked, pointer.Held) = (null, null);
    }

    /// <summary>When a finger came down last, in real time.</summary>
    public double TouchedAt { get; private set; } = double.NegativeInfinity;

    /// <summary>Lets a second finger press while a first one does.</summary>
    public bool AllowsSeveral { get; set; }

    /// <summary>Layers of the world whose colliders are hit.</summary>
    public int WorldLayers { get; set; } = Layers.All;

    /// <summary>Things of the world that are drawn above the interface and so are hit before it, with all below them.</summary>
    public List<SceneObject> Lifted { get; } = [];

    /// <summary>Who gets keys and text.</summary>
    public IFocusable? Focus
    {
        get => _focus.Exists() ? _focus : null;
        set
        {
            var former = Focus;
            if (ReferenceEquals(former, value)) return;
            _focus = value;
            former?.OnFocusChanged(false);
            value?.OnFocusChanged(true);
        }
    }

    /// <summary>The topmost thing of the interface that takes taps at this point of the play area.</summary>
    public static SceneObject? At(Vector2 point) => At(point, null);

    /// <summary>The same, as if one thing and all that belongs to it were not there.</summary>
    public static SceneObject? At(Vector2 point, SceneObject? without)
    {
        var canvases = Canvases.Shared.InOrder();
        for (var i = canvases.Count - 1; i >= 0; i--)
            if ((without is null || !IsPart(canvases[i].Object, without)) && canvases[i].Hit(point) is { } hit) return hit.Object;
        return null;
    }

    static bool IsPart(SceneObject? o, SceneObject whole)
    {
        while (o is not null && !ReferenceEquals(o, whole)) o = o.Parent;
        return o is not null;
    }

    /// <summary>The same, or the thing of the world that is there: the smallest depth first.</summary>
    SceneObject? Hit(Vector2 point)
    {
        if (Lifted.Count > 0 && WorldAt(point) is { } above && IsLifted(above)) return above;
        return At(point) ?? WorldAt(point);
    }

    /// <summary>What listens there in the world, whatever lies above it: of things at the same depth the one that stands in front.</summary>
    public SceneObject? WorldAt(Vector2 point)
    {
        if (Camera.Main is not { } camera || !Screen.World.Contains(point)) return null;
        SceneObject? nearest = null;
        foreach (var collider in _colliders.AsSpan(0, Physics.FindAt(camera.ScreenToWorld(point), _colliders, WorldLayers)))
            if (Listens(collider.Object) && (nearest is null || IsNearer(collider.Transform.Position, nearest.Transform.Position))) nearest = collider.Object;
        return nearest;
    }

    static bool IsNearer(Vector3 one, Vector3 other) => one.Z < other.Z || one.Z == other.Z && one.Y < other.Y;

    bool IsLifted(SceneObject? o)
    {
        for (; o is not null; o = o.Parent)
            if (Lifted.Contains(o)) return true;
        return false;
    }

    static bool Listens(SceneObject? o)
    {
        for (; o is not null; o = o.Parent)
            foreach (var component in o.Components)
                if (component.IsLive && component is IClickable or IPressable or IDraggable or IHoldable or IDropTarget) return true;
        return false;
    }

    /// <summary>Whether a click at this point would do something.</summary>
    public bool Answers(Vector2 point)
    {
        if (!Enabled) return false;
        for (var o = Hit(point); o is not null; o = o.Parent)
            foreach (var component in o.Components)
                if (component.IsLive && component is IClickable clickable) return clickable.Answers;
        return false;
    }

    /// <summary>Beside a world that keeps to the play area there is nothing to take hold of.</summary>
    public bool Covers(Vector2 point) => At(point) is not null || !Screen.World.Contains(point);

    bool IInputReceiver.Take(in InputEvent input, Finger? finger)
    {
        switch (input.Kind)
        {
            case InputKind.Down: Down(finger!); return false;
            case InputKind.Move when finger is null: Hover(Enabled ? At(input.Position) : null); return false;
            case InputKind.Move: Move(finger); return false;
            case InputKind.Up: Up(finger!, input.IsTakenBack); return false;
            case InputKind.Wheel: return Scroll(input);
            default: return Enabled && (Focus?.OnInput(input) == true || input.Kind == InputKind.Key && input.Key == Key.Enter && Button.ClickDefault());
        }
    }

    /// <summary>Looks at the fingers that rest: once a frame, before new events.</summary>
    internal void RunFrame()
    {
        for (var i = 0; i < _pointers.Count; i++)
        {
            var pointer = _pointers[i];
            if (pointer.WasHeld || pointer.IsDragging || pointer.Held == null || Time.RealNow - pointer.Finger.StartedAt < HoldSeconds) continue;
            pointer.WasHeld = true;
            Tell<IHoldable>(pointer.Held, pointer, static (h, p) => h.OnHold(p));
        }
    }

    void Down(Finger finger)
    {
        TouchedAt = Time.RealNow;
        Hover(null);
        if (!Enabled || Time.RealNow < _deafUntil && _deafWhere?.Contains(finger.Position) != false) return;
        var over = Hit(finger.Position);
        Focus = over is null ? null : Nearest<IFocusable>(over)?.Get<IFocusable>();
        if (over is null || !AllowsSeveral && _pointers.Exists(static p => p.Pressed != null || p.IsDragging)) return;
        var pointer = new Pointer(finger) { Over = over, Start = over, Last = finger.Position, IsInside = true };
        _pointers.Add(pointer);
        if (Catches(over, pointer)) return;
        pointer.Pressed = Nearest<IPressable>(over);
        pointer.Clicked = Nearest<IClickable>(over);
        pointer.Held = Nearest<IHoldable>(over);
        if (pointer.Pressed != null) Tell<IPressable>(pointer.Pressed, pointer, static (t, p) => t.OnPress(p));
    }

    /// <summary>Whether a list that was still gliding only came to rest under the finger.</summary>
    static bool Catches(SceneObject over, Pointer pointer)
    {
        var caught = false;
        for (var o = over; o is not null; o = o.Parent)
            foreach (var component in o.Components)
                if (component.IsLive && component is IDraggable draggable) caught |= draggable.OnTouch(pointer);
        return caught;
    }

    void Move(Finger finger)
    {
        if (Find(finger) is not { } pointer) return;
        pointer.Delta = finger.Position - pointer.Last;
        pointer.Last = finger.Position;
        pointer.Over = Hit(finger.Position);
        if (pointer.IsDragging)
        {
            Tell<IDraggable>(pointer.Dragged!, pointer, static (d, p) => d.OnDrag(p));
            return;
        }
        if (Vector2.Distance(finger.Position, finger.StartPosition) > DragDistance)
        {
            if (StartDrag(pointer)) return;
            // The finger moves the map now.
            if (!finger.StartedOverInterface) pointer.Clicked = null;
            pointer.Held = null;
        }
        if (pointer.Pressed == null) return;
        var inside = ReferenceEquals(Nearest<IPressable>(pointer.Over), pointer.Pressed);
        if (inside == pointer.IsInside) return;
        pointer.IsInside = inside;
        Tell<IPressable>(pointer.Pressed, pointer, static (t, p) => t.OnCross(p, p.IsInside));
    }

    bool StartDrag(Pointer pointer)
    {
        var way = pointer.Finger.Position - pointer.Finger.StartPosition;
        for (var o = pointer.Start; o is not null; o = o.Parent)
        {
            if (!Wants(o, way)) continue;
            // What is dragged isn't clicked; a slider, which is both pressed and dragged, stays pressed.
            if (!ReferenceEquals(pointer.Pressed, o)) EndPress(pointer);
            pointer.Clicked = null;
            pointer.Dragged = o;
            Tell<IDraggable>(o, pointer, static (d, p) => d.OnDragStart(p));
            return true;
        }
        return false;
    }

    static bool Wants(SceneObject o, Vector2 way)
    {
        foreach (var component in o.Components)
            if (component.IsLive && component is IDraggable draggable && draggable.WantsDrag(way)) return true;
        return false;
    }

    void Up(Finger finger, bool isTakenBack)
    {
        if (Find(finger) is not { } pointer) return;
        _pointers.Remove(pointer);
        pointer.Delta = finger.Position - pointer.Last;
        pointer.Over = Hit(finger.Position);
        if (pointer.Dragged != null)
        {
            if (!isTakenBack && Nearest<IDropTarget>(pointer.Over) is { } target) Tell<IDropTarget>(target, pointer, static (t, p) => t.OnDrop(p, p.Dragged!));
            Tell<IDraggable>(pointer.Dragged, pointer, static (d, p) => d.OnDragEnd(p));
        }
        var clicked = Enabled && !isTakenBack && !pointer.WasHeld && ReferenceEquals(Nearest<IClickable>(pointer.Over), pointer.Clicked) ? pointer.Clicked : null;
        EndPress(pointer);
        if (clicked is not null) Tell<IClickable>(clicked, pointer, static (c, p) => c.OnClick(p));
    }

    /// <summary>What lay above has gone: the click is meant for what is there now.</summary>
    public void PassOn(Pointer pointer)
    {
        if (Nearest<IClickable>(Hit(pointer.Position)) is { } there) Tell<IClickable>(there, pointer, static (c, p) => c.OnClick(p));
    }

    void EndPress(Pointer pointer)
    {
        var pressed = pointer.Pressed;
        pointer.Pressed = null;
        if (pressed != null) Tell<IPressable>(pressed, pointer, static (t, p) => t.OnRelease(p));
    }

    bool Scroll(in InputEvent input)
    {
        var over = At(input.Position);
        if (over is null) return false;
        for (var o = Enabled ? over : null; o is not null; o = o.Parent)
            foreach (var component in o.Components)
                if (component.IsLive && component is IScrollable scrollable && scrollable.OnScroll(input.Amount)) return true;
        return true;
    }

    void Hover(SceneObject? over)
    {
        var target = Nearest<IHoverable>(over);
        if (ReferenceEquals(target, _hovered)) return;
        var former = _hovered;
        _hovered = target;
        if (former is not null) Tell<IHoverable>(former, null!, static (h, _) => h.OnHover(false));
        if (target is not null) Tell<IHoverable>(target, null!, static (h, _) => h.OnHover(true));
    }

    Pointer? Find(Finger finger)
    {
        foreach (var pointer in _pointers)
            if (ReferenceEquals(pointer.Finger, finger)) return pointer;
        return null;
    }

    /// <summary>The nearest object upwards with a running T.</summary>
    static SceneObject? Nearest<T>(SceneObject? o) where T : class
    {
        for (; o is not null; o = o.Parent)
            foreach (var component in o.Components)
                if (component.IsLive && component is T) return o;
        return null;
    }

    /// <summary>Tells every T of an object; an error of one doesn't keep it from the others.</summary>
    void Tell<T>(SceneObject o, Pointer pointer, Action<T, Pointer> call) where T : class
    {
        foreach (var component in o.Components)
        {
            if (!component.IsLive || component is not T handler) continue;
            try
            {
                call(handler, pointer);
            }
            catch (Exception error)
            {
                if (_reported.Add((component.GetType(), error.GetType()))) Log.Exception(error, $"[{component.GetType().Name}] a touch of \"{o.Name}\"");
            }
        }
    }
}
