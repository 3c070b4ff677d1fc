/*
 * Lets lights pass without effect and only counts quads; the count grows until a caller sets it
 * back.
 */
namespace Brindlemoor.Game;

/// <summary>Takes everything and draws nothing.</summary>
sealed class BlindPainter : Painter
{
    public int Quads { get; set; }

    public override void BeginLights(Color ambient) { }
    public override void EndLights() { }
    protected override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine) => Quads++;
}
