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
