namespace Brindlemoor.Game;

/// <summary>Grains of snow that catch the light, one here and then one there.</summary>
/// <param name="places">In the units of sprites.</param>
sealed class Glitter(Vector2[] places) : WorldGraphic
{
    /// <summary>Seconds from one flash of a grain to its next, and of the flash.</summary>
    const float Rest = 11, Flash = 1.1f;
    const float Small = 11, Large = 21;
    static readonly Color Halo = Color.Hex("#6FA4FF90");

    readonly Sprite _star = Sprites.Find("Effect/Spark")!;

    protected override Rect Reach => new(-1e6f, -1e6f, 2e6f, 2e6f);

    protected override void Draw(Painter painter)
    {
        for (var i = 0; i < places.Length; i++)
        {
            const double golden = 0.618;
            var since = (float)((Time.Now + i * golden * Rest) % Rest);
            if (since > Flash) continue;
            var half = MathF.Sin(since / Flash * MathF.PI) * (i % 3 == 0 ? Large : Small);
            Show(painter, Engine.Glow.Shared.Spot, places[i], 1.5f * half, Halo);
            Show(painter, _star, places[i], half, Color.White);
        }
    }

    static void Show(Painter painter, Sprite picture, Vector2 at, float half, Color color)
    {
        var area = new Rect(at.X - half, at.Y - half, 2 * half, 2 * half);
        if (painter.Sees(area)) painter.Quad(picture.Texture, area, picture.Uv, color);
    }
}
