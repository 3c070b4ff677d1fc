namespace Brindlemoor.Game;

/// <summary>The beds beside the glasshouse: a stand for each friend, and snow over whoever still sleeps.</summary>
static class GardenLayout
{
    /// <summary>To the middle of the ground, as high as the list leaves it to be seen.</summary>
    static readonly Vector3 View = new(3.5f, -3.5f, 0);

    static readonly string[] Lights = ["Lamp", "FieldLamp", "PaperLight", "CarvedPumpkin0", "CarvedPumpkin1", "CarvedPumpkin2"];

    /// <summary>It is as green as the village around it.</summary>
    public static Sprite? Lawn => Sprites.Find($"Ground/{DataManager.Base.Map.Data.MapId}/Garden");

    public static SceneObject[] Furnish(GardenConstruction garden, HeroConstruction heroes)
    {
        var lawn = Lawn!;
        var house = lawn.Points["House"];
        Vector2[] Places(string kind) => [.. Enumerable.Range(0, lawn.Points.Count).Select(i => $"{kind} {i}").TakeWhile(lawn.Points.ContainsKey)
            .Select(name => (lawn.Points[name] - house) / Sprite.PixelsPerUnit)];
        var stands = Places("Stand").Select((at, i) => Stand(i, at)).ToArray();
        (garden._hero, garden._offsetPosition) = (heroes, View);
        garden._sleepers = [.. stands.Select(stand => stand.Children[0])];
        heroes._positions = [.. stands.Select((stand, i) => (stand.Transform, GardenConstruction.First + i))];
        var lying = new SceneObject("Lawn") { Transform = { LocalPosition = (-house / Sprite.PixelsPerUnit).At(0) } }
            .With(new SpriteRenderer { Sprite = lawn, Order = Beds });
        if ($"Ground/{DataManager.Base.Map.Data.MapId}/Garden/Shine" is var name && Sprites.Has(name) && Sprites.Find(name)! is var fruits)
            lying.With(new SceneObject("Shine") { Transform = { LocalPosition = ((house - fruits.Points["House"]) / Sprite.PixelsPerUnit).At(0) } }
                .With(new SpriteRenderer { Sprite = fruits, Order = -1, IsBright = true }, Ripe));
        return [lying, .. stands, .. from kind in Lights from at in Places(kind) select LandPiece.Build(kind, null, at)];
    }

    /// <summary>It lies in the same light as those that grow around it.</summary>
    static SceneObject Shrub(string picture) =>
        new SceneObject("Snow").With(new SpriteRenderer { Sprite = Sprites.Find(picture), Order = Beds + 1 })
            .With(new SceneObject("Shine").With(new SpriteRenderer { Sprite = Sprites.Find($"{picture}/Shine"), Order = -1, IsBright = true }, Ripe));

    /// <summary>Fruits that one still sees by night, though no lamp stands beside them.</summary>
    static Lamplight Ripe => new() { _color = Color.Hex("#7C88BC").WithAlpha(0.95f) };

    /// <summary>On the ground.</summary>
    const int Beds = -198;

    static SceneObject Stand(int number, Vector2 at)
    {
        var sleeper = $"Land/Asleep{DataManager.Base.Map.Data.MapId}";
        if (DataManager.Base.Map.Data.MapId == 3) return new SceneObject($"Stand {number}") { Transform = { LocalPosition = at.At(0) } }.With(Shrub(sleeper));
        var snow = new SceneObject("Snow").With(new SpriteRenderer { Sprite = Sprites.Find(sleeper) });
        // candles light him where pumpkins have some
        if (Sprites.Has($"{sleeper}/Shine"))
            snow.With(new SortingGroup()).With(new SceneObject("Shine").With(new SpriteRenderer { Sprite = Sprites.Find($"{sleeper}/Shine"), Order = 1, IsBright = true },
                new Lamplight { _color = Color.White.WithAlpha(0.6f) }));
        return new SceneObject($"Stand {number}") { Transform = { LocalPosition = at.At(0) } }.With(snow);
    }
}
