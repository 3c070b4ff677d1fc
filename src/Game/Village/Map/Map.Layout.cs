namespace Brindlemoor.Game;

/// <summary>Grounds come with the places of all that grows and lies on them. See "Ground" among the pictures.</summary>
static class MapLayout
{
    /// <summary>The land's border, which the camera never shows, in world units.</summary>
    const float Edge = 2.4f;
    /// <summary>Before the door of a building, on its street; and so far before it that nobody hides the house.</summary>
    static readonly Vector2 Street = new(-0.3f, -1.65f), Outside = new(-0.3f, -2.5f);

    /// <summary>The village lies in the sun, and the woods around it in the shade.</summary>
    internal static readonly Color Shade = Color.Hex("#A9BCEE");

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
        var land = Land(map, ground);
        layout._campfire = land.Children.Where(static piece => piece.Name == "Campfire").MinBy(static fire => fire.Transform.LocalPosition.XY().Length())?.Transform;
        layout._companies = [.. Companies(map, land, buildings).Select(Company)];
        layout._skies = OpenSkies(map, land, east);
        Transform[] markers = [layout.TranConstruction, layout.TranStart, layout.TranEnd, layout.TranBuyStart, layout.TranBuyEnd, layout.Bound, layout.OrthographicSize, layout.FixClamp, .. layout.Randoms, .. layout.Companies];
        return new SceneObject($"Map {name}") { Components = { layout }, Children = { Plain(map), Ground(ground), Fields(map), Ways(map), Waters(map), Glitter(map), Wilds(ground, half), land, Skies.Daylight(map), markers.Select(marker => marker.Object) } };
    }

    /// <summary>Three see each other there, and everybody sees them.</summary>
    static readonly Vector2[] Circle = [new(-0.85f, 0), new(0.85f, 0), new(0, -1.05f)];
    /// <summary>In each village, on the green and around the kitchen: clear of buildings, of the queue and of those who eat.</summary>
    static readonly Vector2[][] Greens =
    [
        [new(-4.8f, 2.7f), new(5.6f, -2.9f), new(5, -7), new(11.6f, -9.2f), new(-9.6f, 3.4f), new(-8.2f, -3)],
        [new(-3.9f, 2.3f), new(4.1f, -2.9f), new(6.8f, -1.5f), new(6.8f, 4.6f), new(8, -9.4f)],
        [new(-2.88f, -2.23f), new(7.2f, -0.2f), new(9.6f, -8.8f), new(-10.2f, -4)],
        [new(-7.4f, -3.9f), new(5.6f, 3.2f), new(9.2f, -0.7f)],
    ];
    /// <summary>No other group stands where people queue and eat.</summary>
    static readonly Vector2 Supper = new(9, 4.6f);

    /// <summary>On the green, and around lamps and pillars of fire that stand far enough from each other; where there are none, before the doors. The furnace stays free: everybody wants to see it burn.</summary>
    static List<Vector2> Companies(MapEntity map, SceneObject land, Vector2[] buildings)
    {
        var supper = map.GetConstructions(ConstructionType.Canteen).FirstOrDefault()?.Build.Position.XY();
        var lights = land.Children.Where(static piece => piece.Name is "Torch2" or "Lamp" or "PaperLight").Select(static piece => piece.Transform.LocalPosition.XY());
        // sawyers need room for their trunks, and animals for themselves
        var busy = map.GetConstructions(ConstructionType.WoodCutter).Concat(map.GetConstructions(ConstructionType.HuntingGround)).Select(static place => place.Build.Position.XY() + Street).ToArray();
        var found = map.MapId < Greens.Length ? Greens[map.MapId].ToList() : [];
        foreach (var at in lights.Concat(buildings.Where(static at => at != Vector2.Zero).Select(static at => at + Outside)).OrderBy(static at => at.Length()))
            if (found.Concat(busy).All(other => Vector2.Distance(other, at) > 3.4f) && (supper is not { } line || MathF.Abs(at.X - line.X) > Supper.X || MathF.Abs(at.Y - line.Y) > Supper.Y)) found.Add(at);
        return found;
    }

    /// <summary>Towards the edge where the balloon comes from, with neither crowns nor roofs behind it and nothing in its shadow, and so far from the furnace.</summary>
    static Vector2[] OpenSkies(MapEntity map, SceneObject land, Vector2 east)
    {
        const float far = 13, most = 5, apart = 3;
        var (shadow, balloon) = (new Rect(-0.7f, -0.3f, 1.4f, 0.6f), new Rect(-1.1f, 1.5f, 2.2f, 3.8f));
        List<Rect> things = [.. map.Construction.Values.Select(static place => place.Build.Position.XY()).Select(static at => new Rect(at.X - 2.2f, at.Y - 1, 4.4f, 4.6f))];
        List<Rect> low = [];
        foreach (var garden in map.GetConstructions(ConstructionType.Garden)) things.Add(new Rect(garden.Build.Position.X - 1, garden.Build.Position.Y - 3, 10, 6));
        // what lies below its foot is its shadow
        foreach (var piece in land.Children)
            if (piece.Get<SpriteRenderer>()!.Sprite is { } sprite) (sprite.Size.Y > Sprite.PixelsPerUnit ? things : low).Add(Moved(Rect.Between(Vector2.Max(sprite.Rect.Min, new(float.MinValue, 0)) / Sprite.PixelsPerUnit, sprite.Rect.Max / Sprite.PixelsPerUnit), piece.Transform.LocalPosition.XY()));
        List<Vector2> found = [];
        for (var x = far; x < east.X + 3; x += 0.5f)
            for (var y = 0f; y < 11; y += 0.5f)
                foreach (var at in new[] { new Vector2(x, -y), new Vector2(x, y / 2) })
                    if (found.Count < most && found.All(other => Vector2.Distance(other, at) > apart) && !things.Exists(Moved(balloon, at).Overlaps) && !things.Concat(low).Any(Moved(shadow, at).Overlaps)) found.Add(at);
        return found.Count > 0 ? [.. found] : [east + new Vector2(3, 0)];

        static Rect Moved(Rect area, Vector2 by) => area with { X = area.X + by.X, Y = area.Y + by.Y };
    }

    static Transform Company(Vector2 at, int number)
    {
        var company = Marker($"Company {number}", at);
        company.Object.With([.. Circle.Select((place, i) => Marker($"Place {i}", place).Object)]);
        return company;
    }

    static MapEntity? Find(string name)
    {
        var maps = DataManager.Base.Map.Dictionary;
        var id = Enum.TryParse<RemoteEventType>(name, out var theme) && !char.IsDigit(name[0]) ? (int)theme * 100 : int.TryParse(name, out var number) ? number : -1;
        return maps.GetValueOrDefault(id);
    }

    static Transform Marker(string name, Vector2 at) => new SceneObject(name) { Transform = { LocalPosition = at.At(0) } }.Transform;

    static SceneObject Ground(Sprite ground) => new("Ground") { Components = { new SpriteRenderer { Sprite = ground, Order = -203 } } };

    /// <summary>The paths lie above what the furnace lays bare.</summary>
    static SceneObject[] Ways(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Ways") ? [new("Ways") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Ways"), Order = -200 } } }] : [];

    /// <summary>Hot springs shine from below by night, and ice keeps the blue that firelight would take from it.</summary>
    static SceneObject[] Waters(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Shine") ? [new("Waters") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Shine"), Order = -1, IsBright = true }, new Lamplight { _color = Color.Hex(map.MapId == 2 ? "#D4E6FFFF" : "#F4F6FFE0") } } }] : [];

    /// <summary>What has been sown lies above the bare ground.</summary>
    static SceneObject[] Fields(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Fields") ?
    [
        new("Fields") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Fields"), Order = -202 } } },
        new("Dusk") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Dusk"), Order = -201 }, new Lamplight() } },
    ] : [];

    /// <summary>One colour below it all, as the ground fades out at its edges.</summary>
    static SceneObject Plain(MapEntity map) =>
        new("Plain") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Plain"), Size = new(400), Order = -204 } } };

    static SceneObject Glitter(MapEntity map) =>
        new("Glitter") { Components = { new Glitter([.. Sprites.Find($"Ground/{map.MapId}/Plain")!.Points.Where(static point => point.Key.StartsWith("Glint", StringComparison.Ordinal)).Select(static point => point.Value)]) { Order = -1, IsBright = true } } };

    static SceneObject Wilds(Sprite ground, Vector2 land) => new("Wilds") { Components = { new Wilds([.. Woods(ground).Select(kind => Sprites.Find("Land", kind)!)], land) { Order = -2 } } };

    static IEnumerable<string> Woods(Sprite ground) => Kinds(ground).Where(static kind => kind.StartsWith("Wood", StringComparison.Ordinal));

    static IEnumerable<string> Kinds(Sprite ground) => ground.Points.Keys.Select(static name => name.Split(' ')[0]).Distinct();

    static string? Theme(MapEntity map) => map.MapId < 100 ? null : ((RemoteEventType)(map.MapId / 100)).ToString();

    /// <summary>Where most trees have been felled for the first fires.</summary>
    const float Felled = 9.5f;

    /// <summary>A piece of the woods around this village, for a plot that nobody has cleared yet.</summary>
    internal static SceneObject Wilderness(int plot, Vector2 at)
    {
        var map = DataManager.Base.Map.Data;
        var ground = Sprites.Find($"Ground/{map.MapId}")!;
        // groups of middle size, as large as a plot, and small ones around the fire and here and there
        var size = at.Length() < Felled || plot % 3 == 0 ? '2' : '1';
        string[] kinds = [.. Kinds(ground).Where(kind => kind.Length > 2 && kind[^2] == size && kind[^1] is 'a' or 'b').Order(StringComparer.Ordinal).DefaultIfEmpty(Woods(ground).First())];
        return Piece(kinds[plot % kinds.Length], Theme(map), Vector2.Zero);
    }

    static SceneObject Land(MapEntity map, Sprite ground)
    {
        var theme = Theme(map);
        var land = new SceneObject("Land");
        foreach (var (name, at) in ground.Points)
        {
            var piece = Piece(name.Split(' ')[0], theme, at / Sprite.PixelsPerUnit);
            piece.Get<SpriteRenderer>()!.Color = Color.Lerp(Color.White, Shade, (Vector2.Abs(at / ground.Size * 2) is var far ? MathF.Max(far.X, far.Y) : 0) * 2.5f - 1.3f);
            // Kindle's woods come closer towards the front
            if (map.MapId == 0 && (name.StartsWith("Firs", StringComparison.Ordinal) || name.StartsWith("Wood", StringComparison.Ordinal))) piece.Transform.LocalScale = new(new Vector2(Math.Clamp(0.9f - 0.3f * at.Y / ground.Size.Y * 2, 0.76f, 1)), 1);
            land.Children.Add(piece);
        }
        return land;
    }

    /// <summary>A fire to sit at, with its first two seats.</summary>
    internal static SceneObject[] Fireside(Vector2 at) => [.. new[] { DataManager.Base.Map.Data.MapId == 2 ? "Benches2" : "Benches", "Campfire" }.Select(kind => Piece(kind, Theme(DataManager.Base.Map.Data), at))];

    /// <summary>Water, fields and whole playgrounds lie flat, and have the little shadows that they were drawn with.</summary>
    static bool IsTall(string kind, Sprite sprite) => kind is not ("Column" or "Icefall") && sprite.Rect.Top > 0.4f * sprite.Size.X;

    /// <summary>Whatever is nearer to the furnace belongs to its square.</summary>
    const float Square = 7;

    /// <summary>How much larger than drawn a village's landmark stands beside the furnace.</summary>
    static float Grown(string kind) => kind switch { "GreatFir" => 1.5f, "Quarrellers" => 1.12f, "Windmill" => 1.1f, "Geyser" => 1.4f, _ => 1 };

    /// <summary>A tree, a rock, a lamp; side villages have them in their own colours.</summary>
    static SceneObject Piece(string kind, string? theme, Vector2 at)
    {
        var own = $"Theme/{theme}/Land/{kind}";
        var sprite = theme is not null && Sprites.Has(own) ? Sprites.Find(own) : Sprites.Find("Land", kind);
        var piece = new SceneObject(kind) { Transform = { LocalPosition = at.At(0), LocalScale = new(new Vector2(Grown(kind)), 1) }, Components = { new SpriteRenderer { Sprite = sprite } } };
        if (IsTall(kind, sprite!)) piece.Get<SpriteRenderer>()!.Height = 0;
        // woods in the haze never hide those at the edge
        if (kind is "Wood30" or "Wood31" or "NorthernLight") piece.Get<SpriteRenderer>()!.Order = -1;
        if (kind.StartsWith("Mound", StringComparison.Ordinal)) piece.Components.Add(new Thaw.Snowy(sprite, null));
        if (Sprites.Has($"Land/{kind}/Bare")) piece.Components.Add(new Thaw.Snowy(sprite, Sprites.Find($"Land/{kind}/Bare")));
        if (sprite!.Points.ContainsKey("Buried")) piece.Components.Add(new Thaw.Snowy(null, sprite));
        if (sprite.Points.TryGetValue("Room", out var room))
            piece.With(new LineModify { bounds = [new(0, 0.3f)], extents = Vector2.Abs(room) / Sprite.PixelsPerUnit, size = Vector2.Abs(room) * 2 / Sprite.PixelsPerUnit });
        // only landmarks shine by themselves; people go round them
        if (sprite.Points.TryGetValue("Light", out var shine))
            {
            // nobody walks right before the founders' little fire
            var (front, half) = kind == "Quarrellers" ? (-0.4f, new Vector2(1.4f, 0.9f)) : (0, new Vector2(1.4f, 0.5f));
            piece.With(new LineModify { bounds = [new(0, front)], extents = half * Grown(kind), size = half * 2 * Grown(kind) }).With(SpotLight2D.Build(0.8f, shine / Sprite.PixelsPerUnit));
        }
        if (Sprites.Has($"Land/{kind}/Shine")) piece.With(new SortingGroup()).With(new SceneObject("Shine") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Land/{kind}/Shine"), Order = 1, IsBright = true }, new Lamplight { _isLamp = kind is "Lamp" or "StoneLight" or "PaperLight", _color = kind is "Lamp" or "StoneLight" or "PaperLight" or "Quarrellers" or "Windmill" or "HayRoll" ? Color.White : Color.Hex(kind switch { "Geyser" or "Column" => "#C8ECFF70", "Icefall" => "#E4DCFFA8", "Baths0" or "Baths1" => "#E8F0FFB0", _ => "#C8E0FF66" }) } } });
        if (sprite.Points.TryGetValue("Sails", out var hub))
        {
            var sails = Piece("Sails", theme, hub / Sprite.PixelsPerUnit);
            sails.Get<SortingGroup>()!.Order = 1;
            sails.Get<SpriteRenderer>()!.Height = hub.Y / Sprite.PixelsPerUnit;
            piece.With(new SortingGroup()).With(sails.With(new InTheWind()));
        }
        if (sprite.Points.Keys.Any(static name => name.StartsWith("Lantern", StringComparison.Ordinal))) piece.With(new SortingGroup());
        foreach (var (name, lantern) in sprite.Points)
            if (name.StartsWith("Lantern", StringComparison.Ordinal)) piece.Children.Add(kind == "Lagoon" ? Afloat(lantern / Sprite.PixelsPerUnit) : kind == "GreatFir" ? Bauble(name, lantern / Sprite.PixelsPerUnit) : SpotLight2D.Halo(kind switch { "Sails" => 0.5f, "Jetty" => 1.5f, _ => 0.7f }, lantern / Sprite.PixelsPerUnit));
        // a breath of gold on its boughs, and after the fire nothing is as bright as its star
        if (kind == "GreatFir") piece.With(SpotLight2D.Halo(5.4f, new(0, 1.9f), Color.Hex("#FFC46438")), SpotLight2D.Halo(3.8f, sprite.Points["LanternStar"] / Sprite.PixelsPerUnit, Color.Hex("#FFD078E0")));
        if (sprite.Points.TryGetValue("Glow", out var pool)) piece.With(SpotLight2D.Build(0.8f, pool / Sprite.PixelsPerUnit, 0.9f));
        // over the rows behind it
        if (kind.StartsWith("Paling", StringComparison.Ordinal)) piece.With(SpotLight2D.Build(0.75f, sprite.Points["Lantern0"] / Sprite.PixelsPerUnit - Vector2.UnitY, 1));
        if (kind == "NorthernLight")
        {
            piece.Get<SpriteRenderer>()!.IsBright = true;
            piece.With(new Lamplight { _color = Color.White.WithAlpha(0.7f) });
        }
        if (kind is "Lamp" or "PaperLight") piece.With(SpotLight2D.Lamp(0.6f, Vector2.Zero, 0.85f), SpotLight2D.Halo(1.25f, new(kind == "Lamp" ? 0 : 0.3f, 0.92f), isLamp: true));
        // its light falls on the steps beside it, brightest on those that lead to the fire
        if (kind == "StoneLight")
        {
            var isOnSquare = at.Length() < Square;
            piece.With(SpotLight2D.Lamp(isOnSquare ? 1.15f : 0.7f, new(isOnSquare ? -0.7f * MathF.Sign(at.X) : 0, isOnSquare ? 1 : 0.5f), isOnSquare ? 1 : 0.66f, Skies.Lamp(at)), SpotLight2D.Halo(isOnSquare ? 1.2f : 0.8f, new(0, 0.42f), Skies.Flame(at), isLamp: true));
        }
        if (kind.StartsWith("Torch", StringComparison.Ordinal)) Light(piece, sprite!.Points["Fire"] / Sprite.PixelsPerUnit);
        if (kind == "Campfire")
        {
            var flame = new SceneObject("Flame") { Transform = { LocalPosition = (sprite.Points["Fire"] / Sprite.PixelsPerUnit).At(0) }, Components = { new SpriteRenderer { Sprite = Sprites.Find("Work/Flame"), Order = 1, IsBright = true }, new Flickering() } };
            var light = FreeLight2D.Build(Color.Hex("#FFB86B"), 4.4f, new LightControl());
            // nobody walks through it
            piece.With(new SortingGroup(), new LineModify { bounds = [Vector2.Zero], extents = new(0.45f, 0.25f), size = new(0.9f, 0.5f) }, Household.Of(flame, light)).With(flame, light);
        }
        if (kind == "Lava") piece.Children.Add(FreeLight2D.Build(Color.Hex("#FF8A4A"), 2.8f, new WaveLight()));
        if (kind is "Geyser" or "Icefall") piece.Children.Add(FreeLight2D.Build(Color.Hex("#7FE4F0"), 3, new WaveLight()));
        if (kind == "Spring") piece.Children.Add(FreeLight2D.Build(Color.Hex("#8FE6E0"), 2, new WaveLight()));
        if (sprite.Points.TryGetValue("Column", out var vent))
        {
            var column = Piece("Column", theme, vent / Sprite.PixelsPerUnit);
            column.Get<SortingGroup>()!.Order = 2;
            piece.With(column.With(new Spouting())).With(new SceneObject("Drops") { Transform = { LocalPosition = (vent / Sprite.PixelsPerUnit + new Vector2(0, 1.6f)).At(0) }, Components = { new Particles { Emitter = Drops, Order = 3, IsBright = true } } });
        }
        foreach (var (name, steam) in sprite.Points)
            if (name.StartsWith("Smoke", StringComparison.Ordinal) || name.StartsWith("Mist", StringComparison.Ordinal))
                piece.Children.Add(new SceneObject("Steam") { Transform = { LocalPosition = (steam / Sprite.PixelsPerUnit).At(0) }, Components = { new Particles { Emitter = name[0] == 'M' ? Mist : Emitters.Smoke } } });
        return piece;
    }

    /// <summary>A ball of coloured glass with a candle in it.</summary>
    static SceneObject Bauble(string name, Vector2 at) => name switch
    {
        "LanternStar" => SpotLight2D.Halo(1.3f, at, Color.Hex("#FFF6D0F0")),
        _ when name.Contains("Red", StringComparison.Ordinal) => SpotLight2D.Halo(0.66f, at, Color.Hex("#FF5A3CC8")),
        _ when name.Contains("Blue", StringComparison.Ordinal) => SpotLight2D.Halo(0.66f, at, Color.Hex("#58B4FFC8")),
        _ => SpotLight2D.Halo(0.66f, at, Color.Hex("#FFD45CD0")),
    };

    /// <summary>A candle in paper, and its light on the water below.</summary>
    static SceneObject Afloat(Vector2 at)
    {
        var mirrored = SpotLight2D.Halo(1, new(0, -0.62f), Color.Hex("#FFD070D8"));
        mirrored.Get<SpriteRenderer>()!.Size = new(0.26f, 0.8f);
        return SpotLight2D.Halo(1.7f, at, Color.Hex("#FF9A4880")).With(mirrored, SpotLight2D.Halo(0.46f, Vector2.Zero, Color.Hex("#FFF3B4")));
    }

    /// <summary>Lies broad and low over warm water.</summary>
    static readonly Emitter Mist = Emitters.Smoke with { Rate = 1.7f, Life = new(3.8f, 5.2f), Area = new(120, 20), Speed = new(14, 26), Sway = 12, Size = new(72, 112), Growth = 2.1f,
        Colors = new((0, Color.Hex("#FFFFFF00")), (0.25f, Color.Hex("#FFFFFF88")), (0.6f, Color.Hex("#F8FDFF60")), (1, Color.Hex("#F2FBFF00"))), Most = 8 };

    /// <summary>They fly out of the top of the geyser and rain down around it.</summary>
    static readonly Emitter Drops = new()
    {
        Pictures = ["Effect/Drop"], Rate = 6, Life = new(0.7f, 0.95f), Area = new(66, 18), Direction = new(30, 150), Speed = new(80, 140), Pull = new(0, -460),
        Size = new(8, 13), Colors = new((0, Color.White), (0.85f, Color.White), (1, Color.Clear)), Most = 14,
    };

    /// <summary>Torches around the furnace are lit at its fire, and go out with it.</summary>
    static void Light(SceneObject torch, Vector2 at)
    {
        var flame = new SceneObject("Flame") { Transform = { LocalPosition = at.At(0) }, Components = { new SpriteRenderer { Sprite = Sprites.Find("Work/Flame"), Order = 1, IsBright = true }, new Flickering() } };
        var shine = SpotLight2D.Build(0.42f, Vector2.Zero, 0.9f);
        torch.With(new SortingGroup(), new Fire { objs = [flame, shine] }).With(flame, shine);
    }
}
