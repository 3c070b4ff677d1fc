using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>How a picture fills a size that isn't its own.</summary>
public enum SpriteFill { Stretched, Sliced, Tiled }

/// <summary>Shows a sprite in the world, its pivot at the object's place.</summary>
public sealed class SpriteRenderer : WorldGraphic
{
    public Sprite? Sprite { get; set; }
    /// <summary>Lies over the sprite, this strongly: what comes or goes softly, as snow does.</summary>
    public (Sprite? Sprite, float Strength) Cover { get; set; }
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }
    public SpriteFill Fill { get; set; }

    /// <summary>Size in world units; none: the sprite's own.</summary>
    public Vector2? Size { get; set; }

    /// <summary>How far its top leans to the right, for each unit of its height.</summary>
    public float Lean { get; set; }

    /// <summary>The object's height above the land, in world units: 0 for what stands on it. None: it throws no shadow.</summary>
    public float? Height { get; set; }

    /// <summary>How high it counts for its shadow, whatever stands on its roof. None: as high as it is drawn.</summary>
    public float? Eaves { get; set; }

    /// <summary>So far before the middle of a house, at its nearest corner, its shadow begins.</summary>
    const float Corner = 0.45f;

    static readonly RunStatic<List<SpriteRenderer>> Standing = new(() => []);

    /// <summary>All that throw a shadow now.</summary>
    internal static List<SpriteRenderer> Tall => Standing.Value;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (Height != null) Standing.Value.Add(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Standing.Value.Remove(this);
    }

    /// <summary>Lays its shape on the ground in one colour, its top where it is told, for each unit of its height.</summary>
    internal void Cast(Painter painter, Matrix3x2 world, Vector2 up, Color shade)
    {
        if ((Sprite ?? Cover.Sprite) is not { } sprite || Color.A <= 0) return;
        var foot = Transform.Position.XY() - new Vector2(0, Height ?? 0);
        var drawn = Unit * Transform.Matrix;
        if (Eaves is { } eaves)
        {
            foot.Y -= Corner;
            up *= eaves / (Vector2.Transform(sprite.Rect.Max, drawn).Y - foot.Y);
        }
        painter.Transform = drawn * Matrix3x2.CreateTranslation(-foot) * new Matrix3x2(1, 0, up.X, up.Y, foot.X, foot.Y) * world;
        if (!painter.Sees(sprite.Rect)) return;
        painter.Effect = Effect.None with { Flash = shade.WithAlpha(1), FlashAmount = 1 };
        painter.Draw(sprite, Color.White.WithAlpha(shade.A * Color.A));
        painter.Effect = Effect.None;
    }

    protected override Rect Reach
    {
        get
        {
            if ((Cover.Sprite ?? Sprite) is not { } sprite) return default;
            var size = Size * Sprite.PixelsPerUnit ?? sprite.Size;
            var pivot = new Vector2(FlipX ? 1 - sprite.Pivot.X : sprite.Pivot.X, FlipY ? 1 - sprite.Pivot.Y : sprite.Pivot.Y);
            return new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    protected override void Draw(Painter painter)
    {
        if (FlipX || FlipY) painter.Transform = Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * painter.Transform;
        if (Lean != 0) painter.Transform = new Matrix3x2(1, 0, Lean, 1, 0, 0) * painter.Transform;
        if (Sprite is { } sprite) Draw(painter, sprite, Color.White);
        if (Cover.Sprite is { } cover) Draw(painter, cover, Color.White.WithAlpha(Cover.Strength));
    }

    void Draw(Painter painter, Sprite sprite, Color color)
    {
        var size = Size * Sprite.PixelsPerUnit ?? sprite.Size;
        var area = new Rect(-sprite.Pivot.X * size.X, -sprite.Pivot.Y * size.Y, size.X, size.Y);
        switch (Fill)
        {
            case SpriteFill.Sliced: painter.DrawSliced(sprite, area, color); break;
            case SpriteFill.Tiled: painter.DrawTiled(sprite, area, color); break;
            default: painter.Quad(sprite.Texture, area, sprite.Uv, color); break;
        }
    }
}
