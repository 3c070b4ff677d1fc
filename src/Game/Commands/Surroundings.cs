namespace Brindlemoor.Game;

/// <summary>What a window has beside or above the play area where the land doesn't go on: the same forest at night, too quiet to look at.</summary>
static class Surroundings
{
    static readonly Color Night = Color.Hex("#1D2042"), Glimmer = Color.Hex("#3A4178");
    static readonly (Color Color, float Height, float Ground)[] Rows = [(Color.Hex("#2A2F5C"), 560, 300), (Color.Hex("#23274F"), 680, 130), (Color.Hex("#181A38"), 820, -170)];

    public static void Draw(Painter painter)
    {
        var window = painter.Window;
        var (middle, reach) = (window.Center, window.Size * 0.8f);
        painter.Fill(window, Night);
        painter.Quad(Glow.Shared.Texture, Rect.Between(middle - reach, middle + reach), Glow.Shared.Spot.Uv, Glimmer);
        if (Sprites.Find("Land/Pine0") is not { } pine) return;
        var place = painter.Transform;
        for (var row = 0; row < Rows.Length; row++)
        {
            var (color, height, above) = Rows[row];
            var ground = window.Y + above;
            painter.Effect = Effect.None with { Flash = color, FlashAmount = 1 };
            painter.Fill(window with { Height = above + 20 }, color);
            // Trees are counted from the middle, so that they stand still while the window is resized.
            var step = height * 0.42f;
            var count = (int)(window.Width / 2 / step) + 2;
            for (var i = -count; i <= count; i++)
            {
                var chance = MathF.Abs(MathF.Sin(i * 12.9898f + row * 78.233f));
                var scale = height * (0.75f + 0.35f * chance) / pine.Size.Y;
                painter.Transform = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(middle.X + (i + 0.5f * chance) * step, ground + pine.Size.Y * scale * pine.Pivot.Y) * place;
                painter.Draw(pine, Color.White);
            }
        }
        (painter.Transform, painter.Effect) = (place, Effect.None);
    }
}
