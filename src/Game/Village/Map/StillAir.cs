namespace Brindlemoor.Game;

/// <summary>A breath of air over a whole village, with a clearing in its middle.</summary>
/// <param name="size">In world units, farther than anybody looks.</param>
sealed class StillAir(Sprite picture, Vector2 size) : WorldGraphic
{
    readonly Rect _area = Rect.Between(size * -Sprite.PixelsPerUnit / 2, size * Sprite.PixelsPerUnit / 2);

    /// <summary>Before everything.</summary>
    public override float Depth => float.MinValue;
    protected override Rect Reach => _area;

    protected override void Draw(Painter painter) => painter.Quad(picture.Texture, _area, picture.Uv, Color.White);
}
