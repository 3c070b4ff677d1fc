namespace Brindlemoor.Game;

/// <summary>What a window shows beside a picture of the play area: the same sky and the same land, with more trees.</summary>
sealed class Beside : Graphic
{
    /// <summary>Where trees stand: how far up, how large, and how far from one to the next.</summary>
    static readonly (float Up, float Scale, float Step)[] Rows = [(800, 0.85f, 190), (590, 1.25f, 310), (470, 1.7f, 430)];

    /// <summary>The outermost points of the picture, left and right, which go on to the edge of the window.</summary>
    internal Sprite? Sides { get; init; }

    protected override void Draw(Painter painter)
    {
        if (Sides is not { } sides || Screen.Window == Painter.Area) return;
        var (place, origin) = (painter.Transform, Rect.Rect.Min);
        var (window, area) = (Screen.Window, new Rect(-Screen.Window.X, -Screen.Window.Y, Painter.Width, Painter.Height));
        var (uv, width) = (sides.Uv, sides.Uv.Z - sides.Uv.X);
        for (var side = 0; side < 2; side++)
        {
            // Above and below, the last of the sky and of the ground go on too.
            var column = uv with { X = uv.X + width * (side == 0 ? 0.2f : 0.7f), Z = uv.X + width * (side == 0 ? 0.3f : 0.8f) };
            var (left, right) = side == 0 ? (0, area.Center.X) : (area.Center.X, window.Width);
            var hair = (uv.W - uv.Y) * 0.002f;
            painter.Quad(sides.Texture, Between(left, area.Top, right, window.Height), column with { Y = uv.Y + hair, W = uv.Y + hair }, Color);
            painter.Quad(sides.Texture, Between(left, area.Y, right, area.Top), column, Color);
            painter.Quad(sides.Texture, Between(left, 0, right, area.Y), column with { Y = uv.W - hair, W = uv.W - hair }, Color);
        }
        if (Sprites.Find("Land/Pine0") is not { } pine) return;
        foreach (var (up, scale, step) in Rows)
            for (var i = 0; (i + 0.5f) * step < area.X + step; i++)
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    var chance = MathF.Abs(MathF.Sin((i * side + 0.5f) * 12.9898f + up));
                    var x = side < 0 ? area.X - (i + 0.3f + 0.6f * chance) * step : area.Right + (i + 0.3f + 0.6f * chance) * step;
                    painter.Transform = Matrix3x2.CreateScale(scale * (0.85f + 0.3f * chance)) * Matrix3x2.CreateTranslation(origin + new Vector2(x, area.Y + up + 40 * chance)) * place;
                    painter.Draw(pine, Color);
                }
        painter.Transform = place;

        Rect Between(float x, float y, float toX, float toY) => new(origin.X + x, origin.Y + y, toX - x, toY - y);
    }
}
