using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Something seen in the world: a picture, a figure, snow. Alone it has a place of its own among everything that is drawn;
/// below a <see cref="SortingGroup"/> it is a part of that.
/// </summary>
public abstract class WorldGraphic : Component, IDrawItem, IColored
{
    /// <summary>From the units of sprites into those of the world.</summary>
    private protected static readonly Matrix3x2 Unit = Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit);

    /// <summary>Higher lies above, in the whole picture or within the group.</summary>
    public int Order { get; set; }
    /// <summary>Multiplied into everything it draws.</summary>
    public Color Color { get; set; } = Color.White;
    public Effect Effect { get; set; } = Effect.None;

    /// <summary>Shines by itself: it is drawn after the light, above the world. Not within a group.</summary>
    public bool Glows { get; set; }

    /// <summary>Shines by itself where it is: night doesn't darken it, and what stands before it covers it.</summary>
    public bool IsBright { get; set; }

    /// <summary>Where it is bright: it is no light, but a thing that has its own colours at each hour.</summary>
    public bool Stands { get; set; }

    /// <summary>Lies in the common order even below a group, as the glow around a tree falls behind all that stand there.</summary>
    public bool IsApart { get; init; }

    /// <summary>People are on it: they stay bright by night.</summary>
    public virtual bool HasFace { get; set; }

    public DrawBand Band => Glows ? DrawBand.WorldLabels : DrawBand.World;
    public virtual float Depth => Transform.Position.Y;

    /// <summary>Whether it stands in the common order by itself.</summary>
    bool _isAlone;

    /// <summary>Draws around the object's place, in the units of sprites. Transform, tint and effect are set already.</summary>
    protected abstract void Draw(Painter painter);

    /// <summary>All that the drawing can touch, in the same space; what lies outside the picture is skipped.</summary>
    protected abstract Rect Reach { get; }

    /// <summary>Where it can be seen in the world.</summary>
    public Rect Bounds => Reach.Through(Unit * Transform.Matrix);

    protected internal override void OnEnabled() => FindPlace();

    protected internal override void OnDisabled()
    {
        if (_isAlone) DrawList.Shared.Remove(this);
        else SortingGroup.ContentChanged(Transform);
        _isAlone = false;
    }

    /// <summary>Joins the group above, or the common order when there is none.</summary>
    internal void FindPlace()
    {
        var alone = IsApart || SortingGroup.Around(Transform) is null;
        if (!alone) SortingGroup.ContentChanged(Transform);
        if (alone == _isAlone) return;
        _isAlone = alone;
        if (alone) DrawList.Shared.Add(this);
        else DrawList.Shared.Remove(this);
    }

    void IDrawItem.Draw(Painter painter)
    {
        if (Color.A <= 0) return;
        var (outer, tint, shade) = (painter.Transform, painter.Tint, painter.Shade);
        painter.Transform = Unit * Transform.Matrix * outer;
        if (painter.Sees(Reach))
        {
            painter.Tint = tint * Color;
            painter.Effect = Effect;
            if (IsBright) painter.Shade = Stands ? Shade.Own with { IsAlive = HasFace } : Shade.None;
            Draw(painter);
            painter.Effect = Effect.None;
            (painter.Tint, painter.Shade) = (tint, shade);
        }
        painter.Transform = outer;
    }
}
