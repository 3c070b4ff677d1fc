namespace Brindlemoor.Engine;

/// <summary>Widths are laid out before heights, as a text gets higher when it gets narrower.</summary>
public enum Axis { Horizontal, Vertical }

/// <summary>
/// What something asks for along one axis: the least size, the one it would like, and its share of what is left over. Less
/// than 0: it has no opinion.
/// </summary>
public readonly record struct LayoutSize(float Min = -1, float Preferred = -1, float Flexible = -1)
{
    public static readonly LayoutSize None = new(-1, -1, -1);

    /// <summary>
    /// The wishes of all enabled components of an object. A higher priority wins, among equals the larger one. Where nobody
    /// has an opinion it is <see cref="None"/>, and the object keeps the size that it has.
    /// </summary>
    internal static LayoutSize Of(SceneObject o, Axis axis)
    {
        var sum = None;
        var (min, preferred, flexible) = (int.MinValue, int.MinValue, int.MinValue);
        var most = float.PositiveInfinity;
        foreach (var component in o.Components)
        {
            if (component is not ILayoutElement element || !component.Enabled) continue;
            var wish = element.Measure(axis);
            var priority = element.LayoutPriority;
            sum = new LayoutSize(
                Stronger(sum.Min, wish.Min, ref min, priority),
                Stronger(sum.Preferred, wish.Preferred, ref preferred, priority),
                Stronger(sum.Flexible, wish.Flexible, ref flexible, priority));
            if (component is LayoutElement limits) most = Math.Min(most, limits.Most(axis));
        }
        if (sum == None && float.IsInfinity(most)) return None;
        var least = Math.Max(0, sum.Min);
        return new LayoutSize(Math.Min(least, most), Math.Min(Math.Max(least, sum.Preferred), most), Math.Max(0, sum.Flexible));
    }

    static float Stronger(float known, float asked, ref int priority, int askedPriority)
    {
        if (asked < 0 || askedPriority < priority) return known;
        var wins = askedPriority > priority;
        priority = askedPriority;
        return wins ? asked : Math.Max(known, asked);
    }
}

/// <summary>
/// A component that tells layout groups and fitters how large its object should be. When its wish changes it calls
/// <see cref="RectTransform.LayoutChanged()"/>. Asked for a height it may rely on the rectangle's width.
/// </summary>
public interface ILayoutElement
{
    LayoutSize Measure(Axis axis);
    int LayoutPriority => 0;
}

/// <summary>States or overrides what an object asks for, keeps it out of the layout, or caps it.</summary>
public sealed class LayoutElement : Component, ILayoutElement
{
    float _minWidth = -1, _minHeight = -1, _preferredWidth = -1, _preferredHeight = -1, _flexibleWidth = -1, _flexibleHeight = -1;
    float _maxWidth = float.PositiveInfinity, _maxHeight = float.PositiveInfinity;
    bool _ignored;

    public float MinWidth { get => _minWidth; set => Set(ref _minWidth, value); }
    public float MinHeight { get => _minHeight; set => Set(ref _minHeight, value); }
    public float PreferredWidth { get => _preferredWidth; set => Set(ref _preferredWidth, value); }
    public float PreferredHeight { get => _preferredHeight; set => Set(ref _preferredHeight, value); }
    public float FlexibleWidth { get => _flexibleWidth; set => Set(ref _flexibleWidth, value); }
    public float FlexibleHeight { get => _flexibleHeight; set => Set(ref _flexibleHeight, value); }
    /// <summary>Whatever the object's components ask for, it is never laid out larger.</summary>
    public float MaxWidth { get => _maxWidth; set => Set(ref _maxWidth, value); }
    public float MaxHeight { get => _maxHeight; set => Set(ref _maxHeight, value); }

    /// <summary>The group above leaves this object where it is.</summary>
    public bool Ignored
    {
        get => _ignored;
        set
        {
            if (_ignored == value) return;
            _ignored = value;
            Changed();
        }
    }

    public int LayoutPriority { get; set; } = 1;

    public LayoutSize Measure(Axis axis) => axis == Axis.Horizontal
        ? new LayoutSize(_minWidth, _preferredWidth, _flexibleWidth)
        : new LayoutSize(_minHeight, _preferredHeight, _flexibleHeight);

    internal float Most(Axis axis) => axis == Axis.Horizontal ? _maxWidth : _maxHeight;

    protected internal override void OnEnabled() => Changed();
    protected internal override void OnDisabled() => Changed();

    void Set(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        Changed();
    }

    void Changed()
    {
        if (IsCreated && Transform is RectTransform rect) rect.LayoutChanged();
    }
}
