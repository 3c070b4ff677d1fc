namespace Brindlemoor.Game;

/// <summary>Haze over all that stands far away: the thicker the farther it is, and as wide as anybody looks.</summary>
/// <param name="land">Half the size of the village's own land, in world units.</param>
/// <param name="clear">So much of it to the north lies before all haze.</param>
sealed class FarAir(Vector2 land, float clear) : WorldGraphic
{
    /// <summary>Where it begins and where it is as thick as it gets, as shares of the land: one looks to the north, and sees most of the air there.</summary>
    readonly (float From, float To) _behind = (clear, 1);
    static readonly (float From, float To) Around = (0.8f, 2.6f);
    const float Wide = 1e5f;

    /// <summary>Before everything.</summary>
    public override float Depth => float.MinValue;
    protected override Rect Reach => new(-Wide, -Wide, 2 * Wide, 2 * Wide);

    protected override void Draw(Painter painter)
    {
        var half = land * Sprite.PixelsPerUnit;
        Bank(painter, Vector2.UnitY, half.Y, _behind);
        Bank(painter, -Vector2.UnitY, half.Y, Around);
        Bank(painter, Vector2.UnitX, half.X, Around);
        Bank(painter, -Vector2.UnitX, half.X, Around);
    }

    /// <summary>On one side of the land: a soft spot from its rim to its middle, drawn out to both sides.</summary>
    static void Bank(Painter painter, Vector2 way, float half, (float From, float To) share)
    {
        var (spot, aside) = (Engine.Glow.Shared.Spot, new Vector2(-way.Y, way.X) * Wide);
        var (middle, heart) = ((spot.Uv.X + spot.Uv.Z) / 2, (spot.Uv.Y + spot.Uv.W) / 2);
        var (near, far) = (way * (half * share.From), way * (half * share.To));
        painter.Quad(spot.Texture, near - aside, near + aside, far + aside, far - aside, new(middle, heart, middle, spot.Uv.W), Color.White);
        painter.Quad(spot.Texture, far - aside, far + aside, way * Wide + aside, way * Wide - aside, new(middle, heart, middle, heart), Color.White);
    }
}
