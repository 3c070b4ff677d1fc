namespace Brindlemoor.Game;

/// <summary>The warm ground beside the glasshouse: a stand for each friend, and the friends asleep on them.</summary>
static class GardenLayout
{
    const string Lawn = "Ground/Garden";

    /// <summary>Ice over whatever they wear; their shape stays their own.</summary>
    static readonly Effect Ice = Effect.None with { Grey = 0.45f, Flash = Color.Hex("#8FD0FF"), FlashAmount = 0.4f };

    /// <summary>To the middle of the ground, as high as the list leaves it to be seen.</summary>
    static readonly Vector3 View = new(3.5f, -3.5f, 0);

    public static SceneObject[] Furnish(GardenConstruction garden, HeroConstruction heroes)
    {
        var lawn = Sprites.Find(Lawn)!;
        var house = lawn.Points["House"];
        var stands = Enumerable.Range(0, lawn.Points.Count - 1).Select(i => Stand(i, (lawn.Points[$"Stand {i}"] - house) / Sprite.PixelsPerUnit)).ToArray();
        (garden._hero, garden._offsetPosition) = (heroes, View);
        garden._sleepers = [.. stands.Select(stand => stand.Children[0])];
        heroes._positions = [.. stands.Select((stand, i) => (stand.Transform, GardenConstruction.First + i))];
        return [new SceneObject("Lawn") { Transform = { LocalPosition = (-house / Sprite.PixelsPerUnit).At(0) }, Components = { new SpriteRenderer { Sprite = lawn, Order = -198 } } }, .. stands];
    }

    static SceneObject Stand(int number, Vector2 at)
    {
        var sleeper = new Figure($"Hero/Skin/{GardenConstruction.First + number}") { Animation = "Idle", Effect = Ice, Skin = "Asleep" };
        sleeper.Skeleton.TimeScale = 0;
        return new SceneObject($"Stand {number}") { Transform = { LocalPosition = at.At(0) } }.With(new SceneObject("Asleep").With(new SortingGroup()).With(
            new SceneObject("Figure").With(sleeper), new SceneObject("Snow") { Transform = { LocalPosition = new(0, -0.12f, 0), LocalScale = new(0.5f, 0.42f, 1) } }.With(new SpriteRenderer { Sprite = Sprites.Find("Land/Mound1"), Order = 1 }),
            new SceneObject("Snores") { Transform = { LocalPosition = new(0.35f, 1.5f, 0) } }.With(new Particles { Emitter = Crafts.Snores with { Rate = 0.18f + 0.04f * (number % 4) }, Order = 2 })));
    }
}
