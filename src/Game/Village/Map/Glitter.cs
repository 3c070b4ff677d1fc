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

    /// <summary>How much of them is seen.</summary>
    public float Strength { get; set; } = 1;

    protected override Rect Reach => new(-1e6f, -1e6f, 2e6f, 2e6f);

    protected override void Draw(Painter painter)
    {
        for (var i = 0; i < places.Length; i++)
        {
            const double golden = 0.618;
            var since = (float)((Time.Now + i * golden * Rest) % Rest);
            if (since > Flash) continue;
            var half = MathF.Sin(since / Flash * MathF.PI) * (i % 3 == 0 ? Large : Small) * Strength;
            Show(painter, Engine.Glow.Shared.Spot, places[i], 1.5f * half, Halo.WithAlpha(Halo.A * Strength));
            Show(painter, _star, places[i], half, Color.White.WithAlpha(Strength));
        }
    }

    static void Show(Painter painter, Sprite picture, Vector2 at, float half, Color color)
    {
        var area = new Rect(at.X - half, at.Y - half, 2 * half, 2 * half);
        if (painter.Sees(area)) painter.Quad(picture.Texture, area, picture.Uv, color);
    }
}

/// <summary>By night grains are small and faint: as bright as by day they would be stars, and the snow a sky.</summary>
sealed class Twinkle : BaseLight
{
    SOLightFree manager = null!;

    protected override SOLightTime Manager => manager;

    public override void Set(float percent) => Get<Glitter>()!.Strength = 1 - 0.6f * percent;
}
