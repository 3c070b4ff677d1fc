/*
 * Sizes a rectangle to what Rect.Wish reports, one axis at a time. Enabling it or changing a
 * setting asks for both axes, and the layout queue then calls Place, deeper objects first.
 */
namespace Brindlemoor.Engine;

/// <summary>How a size fitter treats one axis.</summary>
public enum Fit { Free, Min, Preferred }

/// <summary>Makes its rectangle as large as its components and children ask for.</summary>
public sealed class SizeFitter : LayoutController
{
    Fit _width, _height;

    public Fit Width { get => _width; set => Set(ref _width, value); }
    public Fit Height { get => _height; set => Set(ref _height, value); }

    internal override bool FromInside => true;

    protected internal override void OnEnabled()
    {
        Rect.Fitter = this;
        SettingsChanged();
    }

    protected internal override void OnDisabled()
    {
        // Leaves the slot alone once another fitter has taken it.
        if (ReferenceEquals(Rect.Fitter, this)) Rect.Fitter = null;
    }

    protected internal override void Place(Axis axis)
    {
        var fit = axis == Axis.Horizontal ? _width : _height;
        if (fit == Fit.Free) return;
        var wish = Rect.Wish(axis);
        // Without an opinion the wish is -1, which must not become a length.
        if (wish == LayoutSize.None) return;
        var length = fit == Fit.Min ? wish.Min : wish.Preferred;
        Rect.Size = axis == Axis.Horizontal ? Rect.Size with { X = length } : Rect.Size with { Y = length };
    }
}
