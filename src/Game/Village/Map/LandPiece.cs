namespace Brindlemoor.Game;

/// <summary>Builds a tree, a rock, a lamp: whatever grows and lies on the land. Its drawing names the points at which something moves, shines or steams.</summary>
static class LandPiece
{
    static readonly Color Water = Color.Hex("#8CF4F0");

    /// <summary>A thin column rises from warm water and leans with the wind. By night the water shines into it.</summary>
    static readonly Emitter Mist = new()
    {
        Pictures = ["Effect/Plume0", "Effect/Plume1"], LitFromBelow = Water, Rate = 1.5f, Life = new(4.2f, 4.8f), Area = new(30, 4), Direction = new(74, 88),
        Speed = new(22, 27), Pull = new(7, 1), Size = new(30, 38), Growth = 3,
        Colors = new((0, Color.Hex("#FFFFFF00")), (0.14f, Color.Hex("#FFFFFF88")), (0.45f, Color.Hex("#FFFFFF58")), (1, Color.Hex("#FFFFFF00"))), Most = 8,
    };

    /// <summary>Here and there one curls up from warm water, and is gone before it hides anything.</summary>
    static readonly Emitter Curls = new()
    {
        Pictures = ["Effect/Curl0", "Effect/Curl1"], LitFromBelow = Water, Burst = 1, Rate = 0.5f, Life = new(4.6f, 5.4f), Area = new(70, 10), Direction = new(80, 94), Speed = new(18, 24),
        Sway = 3, Size = new(54, 70), Growth = 1.7f,
        Colors = new((0, Color.Hex("#FFFFFF00")), (0.2f, Color.Hex("#FFFFFFD0")), (0.55f, Color.Hex("#FFFFFF90")), (1, Color.Hex("#FFFFFF00"))), Most = 4,
    };

    /// <summary>From the water to the middle of a puff.</summary>
    static readonly Vector2 Curling = new(0, 0.15f);

    /// <param name="theme">Side villages have it in their own colours.</param>
    public static SceneObject Build(string name, string? theme, Vector2 at)
    {
        var (kind, own) = (LandKind.Of(name), $"Theme/{theme}/Land/{name}");
        var sprite = theme is not null && Sprites.Has(own) ? Sprites.Find(own)! : Sprites.Find("Land", name)!;
        var picture = new SpriteRenderer { Sprite = sprite, Color = kind.Tone };
        // far woods lie in one shade: those of single trees would be seen through the next
        if (kind.IsFar) picture.Order = MapLayout.Woods;
        else if (IsTall(kind, sprite)) picture.Height = 0;
        var piece = new SceneObject(name) { Transform = { LocalPosition = at.At(0), LocalScale = new(new Vector2(kind.Size), 1) }, Components = { picture } };
        if (MapLayout.IsWood(name)) piece.Components.Add(new BowsToStorm());
        Thaw(piece, name, sprite);
        KeepFree(piece, kind, sprite);
        Shine(piece, name, kind, sprite);
        if (Sprites.Has($"Land/{name}{Bedtime.Night}")) piece.With(new Bedtime(name, kind.IsByDay));
        Turn(piece, theme, sprite);
        Hang(piece, kind, sprite);
        kind.Light?.Invoke(piece, sprite, at);
        if (kind.IsLamp) LandKind.BurnLow(piece, at);
        Steam(piece, sprite);
        return piece;
    }

    /// <summary>Water, fields and whole playgrounds lie flat, and have the little shadows that they were drawn with.</summary>
    static bool IsTall(LandKind kind, Sprite sprite) => !kind.IsFlat && sprite.Rect.Top > 0.4f * sprite.Size.X;

    static Vector2 Scaled(Vector2 point) => point / Sprite.PixelsPerUnit;

    /// <summary>Snow goes and flowers come when the furnace is warm enough.</summary>
    static void Thaw(SceneObject piece, string name, Sprite sprite)
    {
        if (name.StartsWith("Mound", StringComparison.Ordinal)) piece.Components.Add(new Thaw.Snowy(sprite, null));
        if (Sprites.Has($"Land/{name}/Bare")) piece.Components.Add(new Thaw.Snowy(sprite, Sprites.Find($"Land/{name}/Bare")));
        if (sprite.Points.TryGetValue("Buried", out var late)) piece.Components.Add(new Thaw.Snowy(null, sprite) { Late = Scaled(late).Y });
    }

    /// <summary>People go round it.</summary>
    static void KeepFree(SceneObject piece, LandKind kind, Sprite sprite)
    {
        if (sprite.Points.TryGetValue("Room", out var room)) piece.With(Barrier(0.3f, Scaled(Vector2.Abs(room))));
        // Only landmarks shine by themselves.
        if (sprite.Points.TryGetValue("Light", out var light)) piece.With(Barrier(kind.Front, kind.Room * kind.Size)).With(SpotLight2D.Build(0.8f, Scaled(light)));
    }

    static LineModify Barrier(float up, Vector2 half) => new() { bounds = [new(0, up)], extents = half, size = half * 2 };

    static void Shine(SceneObject piece, string name, LandKind kind, Sprite sprite)
    {
        if (!Sprites.Has($"Land/{name}/Shine")) return;
        var bright = new SpriteRenderer { Sprite = Sprites.Find($"Land/{name}/Shine"), Order = 1, IsBright = true };
        var shine = new SceneObject("Shine") { Components = { bright, new Lamplight { _isLamp = kind.IsLamp, _from = kind.Late, _color = kind.Shine } } };
        if (sprite.Points.TryGetValue("Buried", out var late)) shine.Components.Add(new Thaw.Snowy(null, bright.Sprite) { Tall = sprite.Size.Y, Late = Scaled(late).Y });
        piece.With(new SortingGroup()).With(shine);
    }

    static void Turn(SceneObject piece, string? theme, Sprite sprite)
    {
        if (!sprite.Points.TryGetValue("Sails", out var hub)) return;
        var sails = Build("Sails", theme, Scaled(hub));
        // far from the mill their shadow would be a stain on the field
        (sails.Get<SortingGroup>()!.Order, sails.Get<SpriteRenderer>()!.Height) = (2, null);
        piece.With(new SortingGroup()).With(sails.With(new InTheWind()));
    }

    static void Hang(SceneObject piece, LandKind kind, Sprite sprite)
    {
        var lanterns = sprite.Points.Where(static point => point.Key.StartsWith("Lantern", StringComparison.Ordinal)).ToList();
        if (lanterns.Count > 0) piece.With(new SortingGroup());
        foreach (var (name, at) in lanterns) piece.Children.Add(kind.Lantern(name, Scaled(at)));
        if (sprite.Points.TryGetValue("Glow", out var pool)) piece.With(SpotLight2D.Build(0.8f, Scaled(pool), 0.9f));
    }

    static void Steam(SceneObject piece, Sprite sprite)
    {
        foreach (var (name, at) in sprite.Points)
            if (name.StartsWith("Smoke", StringComparison.Ordinal)) piece.Children.Add(Cloud("Steam", Scaled(at), new() { Emitter = Emitters.Smoke }));
            else if (name.StartsWith("Mist", StringComparison.Ordinal))
                piece.Children.Add(Cloud("Steam", Scaled(at) + Curling, new() { Emitter = Mist, Order = piece.Get<SortingGroup>() is null ? -1 : 1 }));
            else if (name.StartsWith("Curl", StringComparison.Ordinal))
            {
                // alone it would lie above the whole interface
                if (piece.Get<SortingGroup>() is null) piece.With(new SortingGroup());
                piece.Children.Add(Cloud("Steam", Scaled(at) + Curling, new() { Emitter = Curls, Order = 1 }));
            }
    }

    static SceneObject Cloud(string name, Vector2 at, Particles particles) => new(name) { Transform = { LocalPosition = at.At(0) }, Components = { particles } };
}
