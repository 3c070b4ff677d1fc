namespace Brindlemoor.Game;

/// <summary>Where a furnace has laid the meadow bare they believe in summer: each goes its small rounds over the grass, and glows for a while.</summary>
/// <param name="beyond">How much farther out they fly: water lies around some fires.</param>
sealed class Fireflies(float beyond = 0) : WorldGraphic
{
    const int Many = 26;
    /// <summary>From the fire, in units of the world: nearer to it nobody would see them.</summary>
    const float Nearest = 4.6f, Farthest = 9;
    const float Body = 6, Halo = 32;
    static readonly Color Glowing = Color.Hex("#E8FF7890"), Bright = Color.Hex("#FFFFC8");

    protected override Rect Reach => new(-1e6f, -1e6f, 2e6f, 2e6f);

    protected override void Draw(Painter painter)
    {
        for (var i = 0; i < Many; i++)
        {
            const float golden = 2.4f;
            var far = beyond + float.Lerp(Nearest, Farthest, MathF.Sqrt((i + 0.5f) / Many));
            if (far > Thaw.Reach.Value) return;
            var (time, turn) = ((float)(Time.Now % 3600), i * golden);
            var at = new Vector2(far * MathF.Cos(turn) + 0.5f * MathF.Sin(0.31f * time + i), Thaw.Flat * far * MathF.Sin(turn) + 0.3f * MathF.Sin(0.43f * time + 2 * i)) * Sprite.PixelsPerUnit;
            var glow = Math.Clamp(0.65f + 0.7f * MathF.Sin(0.8f * time + 5 * i), 0, 1);
            Show(painter, at, Halo, Glowing, glow);
            Show(painter, at, Body, Bright, glow);
        }
    }

    static void Show(Painter painter, Vector2 at, float half, Color color, float strength)
    {
        var (area, spot) = (new Rect(at.X - half, at.Y - half, 2 * half, 2 * half), Engine.Glow.Shared.Spot);
        if (painter.Sees(area)) painter.Quad(spot.Texture, area, spot.Uv, color.WithAlpha(color.A * strength));
    }
}
