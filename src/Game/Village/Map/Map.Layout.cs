namespace Brindlemoor.Game;

/// <summary>Grounds come with the places of all that grows and lies on them. See "Ground" among the pictures.</summary>
static class MapLayout
{
    /// <summary>The land's border, which the camera never shows, in world units.</summary>
    const float Edge = 2.4f;
    /// <summary>Before the door of a building, on its street.</summary>
    static readonly Vector2 Street = new(-0.3f, -1.65f);

    [Template("Map/*")]
    static SceneObject? Build(string name)
    {
        var map = Find(name);
        var ground = map is null ? null : Sprites.Find($"Ground/{map.MapId}");
        if (map is null || ground is null) return null;
        var half = ground.Size / 2 / Sprite.PixelsPerUnit - new Vector2(Edge);
        var buildings = map.Construction.Values.Select(construction => construction.Build.Position.XY()).ToArray();
        var (west, east) = (buildings.MinBy(at => at.X), buildings.MaxBy(at => at.X));
        var layout = new Map
        {
            _tranConstruction = Marker("Constructions", Vector2.Zero),
            _tranStart = Marker("Start", new(west.X - 5, west.Y + Street.Y)), _tranEnd = Marker("End", new(east.X + 5, east.Y + Street.Y)),
            _tranBuyStart = Marker("BuyStart", new(east.X + 5, east.Y + Street.Y)), _tranBuyEnd = Marker("BuyEnd", new(west.X - 5, west.Y + Street.Y)),
            _bound = Marker("Bound", half), _orthographicSize = Marker("OrthographicSize", new(0, MathF.Min(half.Y, half.X / Camera.Aspect))),
            _fixClamp = Marker("FixClamp", half / 2),
            _randoms = [.. buildings.Select((at, i) => Marker($"Random {i}", at + Street))],
        };
        Transform[] markers = [layout.TranConstruction, layout.TranStart, layout.TranEnd, layout.TranBuyStart, layout.TranBuyEnd, layout.Bound, layout.OrthographicSize, layout.FixClamp, .. layout.Randoms];
        return new SceneObject($"Map {name}") { Components = { layout }, Children = { Plain(map), Ground(ground), Land(map, ground), Daylight(), markers.Select(marker => marker.Object) } };
    }

    static MapEntity? Find(string name)
    {
        var maps = DataManager.Base.Map.Dictionary;
        var id = Enum.TryParse<RemoteEventType>(name, out var theme) && !char.IsDigit(name[0]) ? (int)theme * 100 : int.TryParse(name, out var number) ? number : -1;
        return maps.GetValueOrDefault(id);
    }

    static Transform Marker(string name, Vector2 at) => new SceneObject(name) { Transform = { LocalPosition = at.At(0) } }.Transform;

    static SceneObject Ground(Sprite ground) => new("Ground") { Components = { new SpriteRenderer { Sprite = ground, Order = -200 } } };

    /// <summary>One colour below it all, as the ground fades out at its edges.</summary>
    static SceneObject Plain(MapEntity map) =>
        new("Plain") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Plain"), Size = new(400), Order = -201 } } };

    static SceneObject Land(MapEntity map, Sprite ground)
    {
        var theme = map.MapId < 100 ? null : ((RemoteEventType)(map.MapId / 100)).ToString();
        var land = new SceneObject("Land");
        foreach (var (name, at) in ground.Points) land.Children.Add(Piece(name.Split(' ')[0], theme, at / Sprite.PixelsPerUnit));
        return land;
    }

    /// <summary>A tree, a rock, a lamp; side villages have them in their own colours.</summary>
    static SceneObject Piece(string kind, string? theme, Vector2 at)
    {
        var own = $"Theme/{theme}/Land/{kind}";
        var sprite = theme is not null && Sprites.Has(own) ? Sprites.Find(own) : Sprites.Find("Land", kind);
        var piece = new SceneObject(kind) { Transform = { LocalPosition = at.At(0) }, Components = { new SpriteRenderer { Sprite = sprite } } };
        if (kind == "Lamp")
        {
            var shine = SpotLight2D.Build(0.42f, new(0, 0.85f));
            piece.With(new Fire { objs = [shine] }).With(shine);
        }
        if (kind == "Campfire") piece.Children.Add(FreeLight2D.Build(Color.Hex("#FFB86B"), 2.4f, new LightControl()));
        if (kind == "Lava") piece.Children.Add(FreeLight2D.Build(Color.Hex("#FF8A4A"), 2.8f, new WaveLight()));
        if (kind == "Spring") piece.Children.Add(FreeLight2D.Build(Color.Hex("#8FE6E0"), 2, new WaveLight()));
        if (sprite?.Points.TryGetValue("Smoke", out var steam) == true)
            piece.Children.Add(new SceneObject("Steam") { Transform = { LocalPosition = (steam / Sprite.PixelsPerUnit).At(0) }, Components = { new Particles { Emitter = Emitters.Smoke } } });
        return piece;
    }

    /// <summary>Midnight, dawn, day, dusk.</summary>
    static SceneObject Daylight() => new("Daylight")
    {
        Components =
        {
            new Light { IsGlobal = true },
            new GlobalLight2D
            {
                gradientLight = new((0, Color.Hex("#6878CE")), (0.19f, Color.Hex("#7482D2")), (0.235f, Color.Hex("#D0B4DC")), (0.28f, Color.Hex("#FFF1E6")), (0.33f, Color.White),
                    (0.66f, Color.White), (0.74f, Color.Hex("#F2CFC4")), (0.81f, Color.Hex("#A99ADA")), (0.9f, Color.Hex("#7482D2")), (1, Color.Hex("#6878CE"))),
            },
        },
    };
}
