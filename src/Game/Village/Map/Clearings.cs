namespace Brindlemoor.Game;

/// <summary>Others live in the woods around each village. In a wide window one sees their huts, lamps and fires from afar.</summary>
static class Clearings
{
    /// <summary>Beyond the land's own edge.</summary>
    static readonly Vector2[] Places = [new(4.6f, 7.5f), new(5.4f, -9), new(-5, 2.5f), new(-4.4f, -12)];

    static readonly (bool HasHut, (string Kind, Vector2 Beside)[] Pieces)[] Camps =
    [
        (true, [("Snowman", new(2, -0.8f))]),
        (false, [("Pine2", new(-1.9f, 0.8f)), ("Sledge", new(-0.4f, 0.6f)), ("Campfire", new(1.6f, -0.6f)), ("Stump", new(0.4f, -1)), ("Stump", new(2.8f, -0.9f))]),
        (true, [("Well", new(-2.2f, -0.4f)), ("Lamp", new(1.9f, -0.9f))]),
        (true, [("Anglers", new(-0.4f, -1.6f))]),
    ];

    /// <param name="land">Half the size of the land.</param>
    internal static Vector2[] Around(Vector2 land) => [.. Places.Select(place => new Vector2(MathF.Sign(place.X) * land.X + place.X, place.Y))];

    internal static SceneObject Build(Vector2[] places, string? theme) => new SceneObject("Clearings").With([.. places.Select((place, i) => Camp(Camps[i], theme).At(place))]);

    static SceneObject Camp((bool HasHut, (string Kind, Vector2 Beside)[] Pieces) camp, string? theme) =>
        new SceneObject("Clearing").With(camp.HasHut ? [ConstructionLayout.Hut()] : []).With([.. camp.Pieces.Select(piece => LandPiece.Build(piece.Kind, theme, piece.Beside))]);

    static SceneObject At(this SceneObject camp, Vector2 place)
    {
        camp.Transform.LocalPosition = place.At(0);
        return camp;
    }
}
