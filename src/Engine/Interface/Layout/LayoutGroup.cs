namespace Brindlemoor.Engine;

/// <summary>Distances from the four edges. Less than 0 reaches beyond them.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }
    public Edges(float sides, float ends) : this(sides, ends, sides, ends) { }

    public float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;
    public float Both(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;

    public static implicit operator Edges(float all) => new(all);
}

/// <summary>Where things stand in a space that is larger than they are.</summary>
public enum Align { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

/// <summary>
/// Places the children of its rectangle. Children that are switched off, ignored or collapsed to nothing take no room, nor a
/// gap.
/// </summary>
public abstract class LayoutGroup : LayoutController, ILayoutElement
{
    Edges _padding;
    Align _align;

    public Edges Padding { get => _padding; set => Set(ref _padding, value); }
    public Align Align { get => _align; set => Set(ref _align, value); }

    internal sealed override bool FromInside => false;

    /// <summary>The children that take part, in order. A list as such, as going through it makes no garbage.</summary>
    protected List<RectTransform> Items { get; } = [];

    /// <summary>What the children need together.</summary>
    protected abstract LayoutSize MeasureItems(Axis axis);
    protected abstract void PlaceItems(Axis axis);

    public LayoutSize Measure(Axis axis)
    {
        Collect();
        return MeasureItems(axis);
    }

    protected internal sealed override void Place(Axis axis)
    {
        Collect();
        PlaceItems(axis);
    }

    /// <summary>0 at the left or top, 1 at the right or bottom.</summary>
    protected float AlignAlong(Axis axis) => (axis == Axis.Horizontal ? (int)_align % 3 : (int)_align / 3) / 2f;

    /// <summary>Gives a child a size and a distance from the left or top edge.</summary>
    protected static void Put(RectTransform child, Axis axis, float start, float size) => child.Put(axis, start, size);

    protected static float Along(System.Numerics.Vector2 v, Axis axis) => axis == Axis.Horizontal ? v.X : v.Y;

    protected internal override void OnEnabled()
    {
        Rect.Group = this;
        SettingsChanged();
    }

    protected internal override void OnDisabled()
    {
        if (ReferenceEquals(Rect.Group, this)) Rect.Group = null;
        Rect.LayoutChanged();
    }

    void Collect()
    {
        Items.Clear();
        foreach (var child in Object.Children)
            if (child.Active && child.Transform is RectTransform rect && !IsCollapsed(rect) && child.Get<LayoutElement>() is not { Enabled: true, Ignored: true })
                Items.Add(rect);
    }

    static bool IsCollapsed(RectTransform rect) =>
        rect.Size == System.Numerics.Vector2.Zero && rect.LocalScale is { X: 0, Y: 0 };
}

/// <summary>
/// Children one after another. By default they get the size that they ask for; what is left over goes to those that are
/// flexible, or to all along an axis that is expanded.
/// </summary>
public abstract class LineLayout(Axis line) : LayoutGroup
{
    float _spacing;
    bool _reversed, _setsWidth = true, _setsHeight = true, _expandsWidth, _expandsHeight;

    public float Spacing { get => _spacing; set => Set(ref _spacing, value); }
    /// <summary>The last child comes first.</summary>
    public bool Reversed { get => _reversed; set => Set(ref _reversed, value); }
    /// <summary>Children get the width that they ask for; otherwise they keep theirs.</summary>
    public bool SetsWidth { get => _setsWidth; set => Set(ref _setsWidth, value); }
    public bool SetsHeight { get => _setsHeight; set => Set(ref _setsHeight, value); }
    /// <summary>Children share the whole width.</summary>
    public bool ExpandsWidth { get => _expandsWidth; set => Set(ref _expandsWidth, value); }
    public bool ExpandsHeight { get => _expandsHeight; set => Set(ref _expandsHeight, value); }

    protected override LayoutSize MeasureItems(Axis axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var wish = WishOf(item, axis);
            if (axis == line)
            {
                min += wish.Min + _spacing;
                preferred += wish.Preferred + _spacing;
                flexible += wish.Flexible;
            }
            else
            {
                min = Math.Max(min, wish.Min);
                preferred = Math.Max(preferred, wish.Preferred);
                flexible = Math.Max(flexible, wish.Flexible);
            }
        }
        var edges = Padding.Both(axis) - (axis == line && Items.Count > 0 ? _spacing : 0);
        return new LayoutSize(Math.Max(0, min + edges), Math.Max(0, preferred + edges), flexible);
    }

    protected override void PlaceItems(Axis axis)
    {
        var room = Along(Rect.Size, axis) - Padding.Both(axis);
        if (axis == line) PlaceLine(axis, room);
        else
            foreach (var item in Items) PlaceAcross(item, axis, room);
    }

    void PlaceAcross(RectTransform item, Axis axis, float room)
    {
        var wish = WishOf(item, axis);
        var size = !Sets(axis) ? wish.Preferred : wish.Flexible > 0 ? Math.Max(wish.Min, room) : Math.Clamp(room, wish.Min, Math.Max(wish.Min, wish.Preferred));
        Put(item, axis, Padding.Before(axis) + (room - size) * AlignAlong(axis), size);
    }

    void PlaceLine(Axis axis, float room)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var wish = WishOf(item, axis);
            min += wish.Min;
            preferred += wish.Preferred;
            flexible += wish.Flexible;
        }
        var gaps = _spacing * Math.Max(0, Items.Count - 1);
        var free = room - gaps - preferred;
        // Between the least and the preferred sizes all children shrink by the same part.
        var shrink = free < 0 && preferred > min ? Math.Clamp((room - gaps - min) / (preferred - min), 0, 1) : 1;
        var share = free > 0 && flexible > 0 ? free / flexible : 0;
        var at = Padding.Before(axis) + (share > 0 ? 0 : Math.Max(0, free) * AlignAlong(axis));
        for (var i = 0; i < Items.Count; i++)
        {
            var item = Items[_reversed ? Items.Count - 1 - i : i];
            var wish = WishOf(item, axis);
            var cell = wish.Min + (wish.Preferred - wish.Min) * shrink + wish.Flexible * share;
            var size = Sets(axis) ? cell : wish.Preferred;
            Put(item, axis, at + (cell - size) * AlignAlong(axis), size);
            at += cell + _spacing;
        }
    }

    bool Sets(Axis axis) => axis == Axis.Horizontal ? _setsWidth : _setsHeight;

    LayoutSize WishOf(RectTransform item, Axis axis)
    {
        var expands = axis == Axis.Horizontal ? _expandsWidth : _expandsHeight;
        var wish = Sets(axis) ? item.Wish(axis) : LayoutSize.None;
        if (wish == LayoutSize.None)
        {
            // What has no opinion keeps its size, unless this group itself decides about it.
            var size = Sets(axis) && expands ? 0 : Along(item.Size, axis);
            wish = new LayoutSize(size, size, 0);
        }
        return expands ? wish with { Flexible = Math.Max(1, wish.Flexible) } : wish;
    }
}

/// <summary>Children side by side.</summary>
public sealed class RowLayout() : LineLayout(Axis.Horizontal);

/// <summary>Children one below the other.</summary>
public sealed class ColumnLayout() : LineLayout(Axis.Vertical);
