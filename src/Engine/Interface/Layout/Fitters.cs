/*
 * Lets a rectangle set its own size, from what its content wishes or from a fixed proportion.
 * Enabling a fitter, or changing a setting while it is live, asks for both axes, and the layout
 * queue later calls Place for each, widths first. Rect.Fitter is a single slot that the fitter
 * enabled last takes.
 */
using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Decides about the size of its own rectangle.</summary>
public abstract class Fitter : LayoutController
{
    /// <summary>Something else has resized the rectangle.</summary>
    internal virtual void OwnerResized() { }

    protected internal override void OnEnabled()
    {
        Rect.Fitter = this;
        SettingsChanged();
    }

    protected internal override void OnDisabled()
    {
        // A fitter enabled later may have taken the slot, and must keep it.
        if (ReferenceEquals(Rect.Fitter, this)) Rect.Fitter = null;
    }
}

/// <summary>How a size fitter treats one axis.</summary>
public enum Fit { Free, Min, Preferred }

/// <summary>Makes its rectangle as large as its components and children ask for.</summary>
public sealed class SizeFitter : Fitter
{
    Fit _width, _height;

    public Fit Width { get => _width; set => Set(ref _width, value); }
    public Fit Height { get => _height; set => Set(ref _height, value); }

    /// <summary>
    /// The queue negates the depth: -3 runs before -1, so inner sizes are settled before an outer
    /// fitter measures them.
    /// </summary>
    internal override bool FromInside => true;

    protected internal override void Place(Axis axis)
    {
        var fit = axis == Axis.Horizontal ? _width : _height;
        if (fit == Fit.Free) return;
        var wish = Rect.Wish(axis);
        if (wish == LayoutSize.None) return;
        var length = fit == Fit.Min ? wish.Min : wish.Preferred;
        Rect.Size = axis == Axis.Horizontal ? Rect.Size with { X = length } : Rect.Size with { Y = length };
    }
}

/// <summary>What a fixed proportion changes.</summary>
public enum Aspect { WidthGivesHeight, HeightGivesWidth, FitInside, Cover }

/// <summary>Keeps its rectangle in one proportion of width to height.</summary>
public sealed class AspectFitter : Fitter
{
    Aspect _mode;
    /// <summary>
    /// The setter keeps this at 0.001 or more, so that Place never divides by zero.
    /// </summary>
    float _ratio = 1;

    public Aspect Mode { get => _mode; set => Set(ref _mode, value); }
    /// <summary>Width divided by height.</summary>
    public float Ratio { get => _ratio; set => Set(ref _ratio, Math.Max(0.001f, value)); }

    internal override bool FromInside => false;

    protected internal override void Place(Axis axis)
    {
        var size = Rect.Size;
        switch (_mode)
        {
            case Aspect.WidthGivesHeight when axis == Axis.Vertical:
                Rect.Size = size with { Y = size.X / _ratio };
                break;
            case Aspect.HeightGivesWidth when axis == Axis.Horizontal:
                Rect.Size = size with { X = size.Y * _ratio };
                break;
            case Aspect.FitInside or Aspect.Cover when Rect.Parent is RectTransform parent:
                Rect.Fill();
                var room = parent.Size;
                var isWider = room.X > room.Y * _ratio;
                // In a parent of 200 by 100 with ratio 1, FitInside takes the height and gives 100
                // by 100, Cover the width and gives 200 by 200.
                Rect.Size = isWider == (_mode == Aspect.FitInside) ? new Vector2(room.Y * _ratio, room.Y) : new Vector2(room.X, room.X / _ratio);
                break;
        }
    }

    internal override void OwnerResized()
    {
        // Place changes the size itself, and without this check would queue itself again.
        if (IsPlacing) return;
        Ask(Axis.Horizontal);
        Ask(Axis.Vertical);
    }
}
