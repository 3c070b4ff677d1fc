namespace Brindlemoor.Engine;

/// <summary>
/// Can be carried off by a finger, above everything else. What lies under the finger when it is let go hears of it as an
/// <see cref="IDropTarget"/>; then the object glides home, unless somebody gave it another parent.
/// </summary>
public sealed class DragItem : Component, IDraggable
{
    /// <summary>Above popups, below messages.</summary>
    const int CarriedOrder = 850;
    const float HomeSeconds = 0.15f;

    Canvas? _canvas;
    CanvasGroup? _group;
    System.Numerics.Vector3 _home;
    System.Numerics.Vector2 _grip;
    SceneObject? _parent;

    public bool CanBeCarried { get; set; } = true;
    public Action? Taken { get; set; }
    /// <summary>Told what lay under the finger, or nothing.</summary>
    public Action<SceneObject?>? Dropped { get; set; }

    protected internal override bool NeedsRect => true;
    protected internal override void OnDisabled() => PutDown();

    bool IDraggable.WantsDrag(System.Numerics.Vector2 way) => CanBeCarried && _canvas == null;

    void IDraggable.OnDragStart(Pointer pointer)
    {
        (_home, _parent) = (Transform.LocalPosition, Object.Parent);
        _grip = Transform.Position.XY() - pointer.Finger.StartPosition;
        _canvas = new Canvas { OverridesOrder = true, Order = CarriedOrder };
        _group = new CanvasGroup { BlocksTaps = false };
        Object.Components.Add(_canvas);
        Object.Components.Add(_group);
        Taken?.Invoke();
        Follow(pointer);
    }

    void IDraggable.OnDrag(Pointer pointer) => Follow(pointer);

    void IDraggable.OnDragEnd(Pointer pointer)
    {
        PutDown();
        Dropped?.Invoke(pointer.Over);
        if (ReferenceEquals(Object.Parent, _parent)) Transform.TweenLocalPosition(_home, HomeSeconds).SetRealTime();
    }

    void Follow(Pointer pointer) => Transform.Position = (pointer.Position + _grip).At(Transform.Position.Z);

    void PutDown()
    {
        if (_canvas != null) _canvas.Destroy();
        if (_group != null) _group.Destroy();
        (_canvas, _group) = (null, null);
    }
}
