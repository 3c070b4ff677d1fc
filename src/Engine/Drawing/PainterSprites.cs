using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Sprites drawn into sizes that are not their own.</summary>
public static class PainterSprites
{
    /// <summary>
    /// Stretches the middle and keeps the edges as they are. Edges that don't fit side by side shrink together. Without a
    /// centre only the frame is drawn.
    /// </summary>
    public static void DrawSliced(this Painter painter, Sprite sprite, Rect area, Color color, bool centre = true)
    {
        var border = sprite.Border;
        if (border == Vector4.Zero)
        {
            painter.Quad(sprite.Texture, area, sprite.Uv, color);
            return;
        }
        var fit = MathF.Min(1, MathF.Min(area.Width / MathF.Max(border.X + border.Z, 0.001f), area.Height / MathF.Max(border.Y + border.W, 0.001f)));
        var (uv, size) = (sprite.Uv, sprite.Size);
        var (du, dv) = ((uv.Z - uv.X) / size.X, (uv.W - uv.Y) / size.Y);
        Span<float> x = [area.X, area.X + border.X * fit, area.Right - border.Z * fit, area.Right];
        Span<float> y = [area.Top, area.Top - border.Y * fit, area.Y + border.W * fit, area.Y];
        Span<float> u = [uv.X, uv.X + border.X * du, uv.Z - border.Z * du, uv.Z];
        Span<float> v = [uv.Y, uv.Y + border.Y * dv, uv.W - border.W * dv, uv.W];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                if (!centre && row == 1 && column == 1) continue;
                var (width, height) = (x[column + 1] - x[column], y[row] - y[row + 1]);
                if (width <= 0 || height <= 0) continue;
                painter.Quad(sprite.Texture, new Rect(x[column], y[row + 1], width, height), new Vector4(u[column], v[row], u[column + 1], v[row + 1]), color);
            }
    }

    /// <summary>
    /// Repeats the picture in its own size from the lower left corner on; at the other edges it is cut. Offset moves the
    /// pattern, as a share of one picture.
    /// </summary>
    public static void DrawTiled(this Painter painter, Sprite sprite, Rect area, Color color, Vector2 offset = default)
    {
        var size = sprite.Size;
        if (size.X <= 0 || size.Y <= 0) return;
        var start = area.Min - new Vector2(Share(offset.X), Share(offset.Y)) * size;
        for (var bottom = start.Y; bottom < area.Top; bottom += size.Y)
            for (var left = start.X; left < area.Right; left += size.X)
            {
                var tile = new Rect(left, bottom, size.X, size.Y);
                var seen = tile.Overlap(area);
                if (seen.Width <= 0 || seen.Height <= 0) continue;
                painter.Quad(sprite.Texture, seen, Part(sprite.Uv, tile, seen), color);
            }
    }

    /// <summary>Where in the texture a part of a rectangle lies that shows the whole of uv.</summary>
    static Vector4 Part(Vector4 uv, Rect whole, Rect part)
    {
        var (width, height) = (uv.Z - uv.X, uv.W - uv.Y);
        return new Vector4(
            uv.X + width * (part.X - whole.X) / whole.Width, uv.Y + height * (whole.Top - part.Top) / whole.Height,
            uv.X + width * (part.Right - whole.X) / whole.Width, uv.Y + height * (whole.Top - part.Y) / whole.Height);
    }

    static float Share(float x) => x - MathF.Floor(x);
}
