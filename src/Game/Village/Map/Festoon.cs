namespace Brindlemoor.Game;

/// <summary>A string of coloured lamps between two places.</summary>
static class Festoon
{
    /// <summary>Units of the world from one end of its drawing to the other.</summary>
    const float Drawn = 5;

    /// <summary>The top of the western mast on Kindle's square. The other one stands as far in the east.</summary>
    internal static readonly Vector2 Mast = new(-4.97f, 2.97f);
    /// <summary>The nearest corner of the baker's roof.</summary>
    internal static readonly Vector2 Market = new(8.97f, 1.28f);

    /// <param name="from">The western end: lamps hang down from it.</param>
    internal static SceneObject Between(Vector2 from, Vector2 to, int order)
    {
        var (rope, way) = (LandPiece.Build("Festoon", null, from), to - from);
        rope.Transform.LocalScale = new(new Vector2(way.Length() / Drawn), 1);
        rope.Transform.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        rope.Get<SortingGroup>()!.Order = order;
        return rope;
    }
}
