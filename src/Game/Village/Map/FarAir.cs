namespace Brindlemoor.Game;

/// <summary>Haze over all that stands far in the north: the thicker the farther it is, and as wide as anybody looks.</summary>
/// <param name="edge">Where the village's own land ends, in world units; there it is as thick as it gets.</param>
sealed class FarAir(float edge) : WorldGraphic
{
    /// <summary>The share of the way to the edge at which it begins.</summary>
    const float Clear = 0.3f;
    const float Wide = 1e5f;

    /// <summary>Before everything.</summary>
    public override float Depth => float.MinValue;
    protected override Rect Reach => new(-Wide, Clear * edge * Sprite.PixelsPerUnit, 2 * Wide, Wide);

    protected override void Draw(Painter painter)
    {
        var (from, to) = (Reach.Y, edge * Sprite.PixelsPerUnit);
        var spot = Engine.Glow.Shared.Spot;
        // From the rim of a soft spot to its middle, drawn out to both sides.
        var (middle, rim) = ((spot.Uv.X + spot.Uv.Z) / 2, spot.Uv.Y);
        var heart = (spot.Uv.Y + spot.Uv.W) / 2;
        painter.Quad(spot.Texture, new(-Wide, from, 2 * Wide, to - from), new(middle, heart, middle, rim), Color.White);
        painter.Quad(spot.Texture, new(-Wide, to, 2 * Wide, Wide), new(middle, heart, middle, heart), Color.White);
    }
}
