using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>A rectangle by its left lower corner and size, in units, y up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public static Rect Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    public bool Contains(Vector2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;
    public bool Overlaps(Rect other) => X < other.Right && other.X < Right && Y < other.Top && other.Y < Top;
    public Rect Overlap(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        return Between(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    /// <summary>The upright rectangle around what a transform makes of this one.</summary>
    public Rect Through(Matrix3x2 t)
    {
        var center = Vector2.Transform(Center, t);
        var half = new Vector2(MathF.Abs(t.M11) * Width + MathF.Abs(t.M21) * Height, MathF.Abs(t.M12) * Width + MathF.Abs(t.M22) * Height) / 2;
        return Between(center - half, center + half);
    }
}

/// <summary>
/// A rectangle of the interface. It hangs on two anchors, shares of the parent's rectangle; its own space has the pivot as
/// origin. Where both anchors agree the size is fixed, else it follows the parent.
/// </summary>
public sealed class RectTransform : Transform
{
    static readonly Vector2 Half = new(0.5f, 0.5f);
    Vector2 _anchorMin = Half, _anchorMax = Half, _pivot = Half, _anchored, _sizeDelta = new(100, 100), _size = new(100, 100);
    LayoutSize _wideWish, _highWish;
    bool _knowsWide, _knowsHigh;

    internal RectTransform(SceneObject owner, Transform? former = null) : base(owner)
    {
        if (former is null) return;
        LocalPosition = former.LocalPosition;
        (LocalEuler, LocalScale) = (former.LocalEuler, former.LocalScale);
    }

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// <summary>Where the pivot lies, from the point between the anchors that corresponds to it.</summary>
    public Vector2 AnchoredPosition { get => _anchored; set => Set(ref _anchored, value); }

    /// <summary>How much larger the rectangle is than the span of its anchors.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    /// <summary>Sets both anchors to one point, as most fixed widgets need.</summary>
    public Vector2 Anchor { set { AnchorMin = value; AnchorMax = value; } }

    /// <summary>The rectangle in its own space, whose origin is the pivot.</summary>
    public Rect Rect => new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y);

    /// <summary>The whole size. Setting it keeps the anchors and changes <see cref="SizeDelta"/>.</summary>
    public Vector2 Size
    {
        get => _size;
        set => SizeDelta = value - ParentRect.Size * (_anchorMax - _anchorMin);
    }

    /// <summary>Distance of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchored - _sizeDelta * _pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - _pivot);
        }
    }

    /// <summary>Distance of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchored + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * _pivot;
        }
    }

    /// <summary>Follows the parent on all sides, the given distance inside it.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
    }

    public override Vector3 LocalPosition
    {
        get => Origin.At(base.LocalPosition.Z);
        set
        {
            base.LocalPosition = new Vector3(0, 0, value.Z);
            AnchoredPosition = value.XY() - AnchorPoint;
        }
    }

    /// <summary>
    /// What the object asks for along an axis: the wishes of its components, the highest priority first. Kept until
    /// <see cref="LayoutChanged()"/> says that they are others.
    /// </summary>
    public LayoutSize Wish(Axis axis)
    {
        ref var wish = ref axis == Axis.Horizontal ? ref _wideWish : ref _highWish;
        ref var known = ref axis == Axis.Horizontal ? ref _knowsWide : ref _knowsHigh;
        if (known) return wish;
        known = true;
        return wish = LayoutSize.Of(Object, axis);
    }

    /// <summary>Tells the layout that a component asks for another size now, as a label does when its text changes.</summary>
    public void LayoutChanged()
    {
        LayoutChanged(Axis.Horizontal);
        LayoutChanged(Axis.Vertical);
    }

    /// <summary>
    /// Settles all layout that is due, so that sizes can be read now. Nobody needs it for the picture: that is always laid out.
    /// </summary>
    public void LayOut() => LayoutQueue.Shared.Run();

    /// <summary>The enabled layout components of the object, kept here so that every change finds them at once.</summary>
    internal LayoutGroup? Group;
    internal SizeFitter? Fitter;
    internal Canvas? Canvas;
    internal CanvasGroup? Opacity;
    internal WholeWindow? Whole;
    internal Curtain? Curtain;

    internal void LayoutChanged(Axis axis)
    {
        for (var at = this; ;)
        {
            if (axis == Axis.Horizontal) at._knowsWide = false;
            else at._knowsHigh = false;
            at.Fitter?.Ask(axis);
            if (at.Parent is not RectTransform { Group: { } group } parent) return;
            group.Ask(axis);
            at = parent;
        }
    }

    /// <summary>Gives the rectangle a size and a distance from the parent's left or upper edge.</summary>
    internal void Put(Axis axis, float start, float size)
    {
        var (min, max, delta, anchored) = (_anchorMin, _anchorMax, _sizeDelta, _anchored);
        if (axis == Axis.Horizontal) (min.X, max.X, delta.X, anchored.X) = (0, 0, size, start + size * _pivot.X);
        else (min.Y, max.Y, delta.Y, anchored.Y) = (1, 1, size, -start - size * (1 - _pivot.Y));
        if (min == _anchorMin && max == _anchorMax && delta == _sizeDelta && anchored == _anchored) return;
        (_anchorMin, _anchorMax, _sizeDelta, _anchored) = (min, max, delta, anchored);
        Resize();
        Touch();
    }

    protected override Vector2 Origin => AnchorPoint + _anchored;

    protected internal override void ParentChanged()
    {
        Resize();
        Touch();
        if (Object.IsBorn) Canvas.EnterAnew(Object);
    }

    protected internal override void ChildrenChanged()
    {
        if (!Object.IsBorn) return;
        if (Group is { } group)
        {
            group.Ask(Axis.Horizontal);
            group.Ask(Axis.Vertical);
            LayoutChanged();
        }
        Canvas.ContentChanged(this);
    }

    Rect ParentRect => Parent is RectTransform parent ? parent.Rect : default;

    Vector2 AnchorPoint
    {
        get
        {
            var parent = ParentRect;
            return parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        }
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Resize();
        Touch();
    }

    /// <summary>Works the size out anew; children that hang on two different anchors follow at once.</summary>
    void Resize()
    {
        var former = _size;
        _size = ParentRect.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        if (_size == former) return;
        if (Object.IsBorn)
        {
            if (_size.X != former.X) Resized(Axis.Horizontal);
            if (_size.Y != former.Y) Resized(Axis.Vertical);
        }
        for (var i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i].KnownTransform is RectTransform child && child._anchorMin != child._anchorMax) child.Resize();
    }

    void Resized(Axis axis)
    {
        Group?.Ask(axis);
        // What wraps gets higher when it gets narrower.
        if (axis == Axis.Horizontal) LayoutChanged(Axis.Vertical);
        if (Parent is not RectTransform { Group: { IsPlacing: false } group } parent) return;
        group.Ask(axis);
        parent.LayoutChanged(axis);
    }
}
