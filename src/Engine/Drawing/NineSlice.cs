using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>Draws a sprite of any size whose borders keep theirs: corners stay, edges stretch along, the middle fills.</summary>
public static class NineSlice
{
    public static void Draw(Painter painter, Sprite sprite, Rect to, Color color)
    {
        var (border, size, uv) = (sprite.Border, sprite.Size, sprite.Uv);
        // Where the rectangle is smaller than its borders they shrink together.
        var shrinkX = Math.Min(1, to.Width / Math.Max(0.001f, border.X + border.Z));
        var shrinkY = Math.Min(1, to.Height / Math.Max(0.001f, border.Y + border.W));
        Span<float> x = [to.X, to.X + border.X * shrinkX, to.Right - border.Z * shrinkX, to.Right];
        Span<float> y = [to.Top, to.Top - border.Y * shrinkY, to.Y + border.W * shrinkY, to.Y];
        var (width, height) = (uv.Z - uv.X, uv.W - uv.Y);
        Span<float> u = [uv.X, uv.X + width * border.X / size.X, uv.Z - width * border.Z / size.X, uv.Z];
        Span<float> v = [uv.Y, uv.Y + height * border.Y / size.Y, uv.W - height * border.W / size.Y, uv.W];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var part = Rect.Between(new Vector2(x[column], y[row + 1]), new Vector2(x[column + 1], y[row]));
                if (part.Width <= 0 || part.Height <= 0) continue;
                painter.Quad(sprite.Texture, part, new Vector4(u[column], v[row], u[column + 1], v[row + 1]), color);
            }
    }
}
