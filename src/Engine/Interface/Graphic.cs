using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Something seen in a rectangle of the interface: a picture, a text, a figure. The nearest canvas above draws it, in the
/// order of the hierarchy.
/// </summary>
public abstract class Graphic : Component, IColored
{
    Rect _reach;
    int _version = -1;
    Effect _effect = Effect.None;

    /// <summary>Multiplied into everything it draws.</summary>
    public Color Color { get; set; } = Color.White;
    /// <summary>Greyed, flashed or run over by a shine.</summary>
    public Effect Effect
    {
        get => _effect;
        set => (_effect, HasEffect) = (value, !value.IsNone);
    }

    public bool IsGrey
    {
        get => _effect.Grey > 0;
        set => Effect = _effect with { Grey = value ? 1 : 0 };
    }

    /// <summary>Where a band of light is on its way across, 0 to 1; -1: there is none.</summary>
    public float Shine
    {
        get => _effect.Shine;
        set => Effect = _effect with { Shine = value };
    }

    /// <summary>Taps end here, and a button above in the hierarchy gets them. Without it they go through to what lies behind.</summary>
    public bool TakesTaps { get; set; } = true;

    public RectTransform Rect => Object.Rect;
    protected internal sealed override bool NeedsRect => true;

    /// <summary>Draws in the space of the rectangle, whose origin is its pivot. Tint, transform and effect are set already.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>All that the drawing can touch, in the space of the rectangle; what lies outside the picture is skipped.</summary>
    protected virtual Rect Reach => Rect.Rect;

    /// <summary>To be called when <see cref="Reach"/> changes though the rectangle stays.</summary>
    protected void ReachChanged() => _version = -1;

    /// <summary>Whether a tap at this point of its space hits it.</summary>
    protected internal virtual bool Covers(Vector2 point) => Rect.Rect.Contains(point);

    internal bool HasEffect { get; private set; }

    /// <summary><see cref="Reach"/> in the space of the canvas.</summary>
    internal Rect WorldReach
    {
        get
        {
            var matrix = Transform.Matrix;
            if (_version == Transform.Version) return _reach;
            _version = Transform.Version;
            return _reach = Reach.Through(matrix);
        }
    }

    protected internal override void OnEnabled()
    {
        Rect.LayoutChanged();
        Canvas.ContentChanged(Rect);
    }

    protected internal override void OnDisabled()
    {
        Rect.LayoutChanged();
        Canvas.ContentChanged(Rect);
    }
}
