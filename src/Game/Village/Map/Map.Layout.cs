namespace Brindlemoor.Game;

/// <summary>Grounds come with the places of all that grows and lies on them. See "Ground" among the pictures.</summary>
static class MapLayout
{
    /// <summary>The land's border, which the camera never shows, in world units.</summary>
    const float Edge = 2.4f;
    /// <summary>Before the door of a building, on its street; and so far before it that nobody hides the house.</summary>
    static readonly Vector2 Street = new(-0.3f, -1.65f), Outside = new(-0.3f, -2.5f);

    static readonly Color Foreground = Color.Hex("#7C8EBC");

    /// <summary>The order of all trees that stand far out: they are lit as the ground is.</summary>
    internal const int Woods = -2;
    /// <summary>That of the land itself, below all that is bare.</summary>
    internal const int Snow = -204;
    /// <summary>The share of a group of trees that nothing shines through, how far a house reaches to either side, and its doorstep.</summary>
    const float Dense = 0.7f, Beside = 1, Step = 0.4f;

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
        Vector2[] busy = [.. Busy(map)];
        var (land, clearings) = (Land(map, ground, busy), Clearings.Around(half));
        layout._campfire = land.Children.Where(static piece => piece.Name == "Campfire").MinBy(static fire => fire.Transform.LocalPosition.XY().Length())?.Transform;
        var room = new StandingRoom(land, buildings, busy, Doors(map));
        var beside = BesideTheFire * ConstructionLayout.Broader;
        layout._guest = room.Near(beside) ?? beside;
        var companies = Companies(map, land, buildings, room).Select(static (meeting, i) => Company.Build($"Company {i}", meeting.Middle, meeting.Places)).ToArray();
        layout._companies = [.. companies.Select(static company => company.Get<Company>()!)];
        layout._sights = Sights(land);
        layout._skies = OpenSkies(map, land, east);
        Transform[] markers = [layout.TranConstruction, layout.TranStart, layout.TranEnd, layout.TranBuyStart, layout.TranBuyEnd, layout.Bound, layout.OrthographicSize,
            layout.FixClamp, .. layout.Randoms];
        return new SceneObject($"Map {name}") { Components = { layout },
            Children = { Plain(map), Ground(ground), Green(map), Fields(map), Ways(map), Overgrown(map), Night(map), Heights(map), Waters(map), Glitter(map), Wilds(map, ground, half, clearings),
                Clearings.Build(clearings, Theme(map)), land, Skies.Daylight(map), Skies.Sunset(map), Skies.Tints(map), Skies.Distance(map, half), Skies.Calm(map),
                markers.Select(marker => marker.Object), companies } };
    }

    /// <summary>Who stands together does so in one of these ways; all see each other, and everybody sees them.</summary>
    static readonly Vector2[][] Circles = [[new(-0.85f, 0.1f), new(0.9f, -0.15f), new(0.15f, -1.3f)], [new(-0.75f, -0.2f), new(0.8f, 0.15f)], [new(-0.95f, -0.5f), new(0.1f, 0.25f), new(1, -0.7f)]];

    /// <summary>What people gather around, and where each of them stands.</summary>
    sealed record Meeting(Vector2 Middle, params Vector2[] Places);

    /// <summary>In each village, where there is light and something to see: clear of buildings, of the queue and of all tables at which people will eat.</summary>
    static readonly Meeting[][] Meetings =
    [
        [
            new(new(5.4f, 0.4f), new(4.9f, -0.5f), new(6, -0.9f), new(7, -0.5f), new(5.2f, 1), new(6.7f, 1.1f)),
            new(new(-9.5f, -2.4f), new(-10.3f, -2.5f), new(-9.1f, -2.1f)),
            new(new(-16.2f, 2.8f), new(-15, -2.7f), new(-16.1f, -3.1f), new(-17.2f, -2.7f)),
            new(new(13.5f, 4.1f), new(13, 5.1f), new(14, 4.7f), new(14, 3)),
            new(new(-4.3f, 3.9f), new(-4.9f, 4.1f), new(-3.8f, 3.8f)),
            new(new(11.5f, -8.2f), new(10.5f, -7.9f), new(12.6f, -8), new(11.9f, -9.3f)),
            new(new(15, -8), new(14.3f, -7.9f), new(15.7f, -8.15f)),
            new(new(21.9f, -0.2f), new(18.7f, -2.6f), new(18.2f, -3.9f)),
        ],
        [
            new(new(3.3f, 4.4f), new(2.7f, 4.6f), new(3.9f, 4.9f)),
            new(new(-8.4f, -2), new(-9.3f, -1.9f), new(-7.8f, -1.7f), new(-8.5f, -3)),
            new(new(-12.6f, 3), new(-13.5f, 3.4f), new(-11.7f, 3.1f)),
            new(new(-9, 4.8f), new(-10.1f, 4.9f), new(-8.1f, 4.6f)),
            new(new(12.6f, -1), new(9.7f, -0.7f), new(10.9f, -1), new(9.9f, -2)),
            new(new(11, -7.6f), new(10.1f, -7.5f), new(11.4f, -7.2f), new(12.5f, -7.9f)),
            new(new(-12.5f, -3), new(-12.9f, -1.5f), new(-11.7f, -1.8f)),
            new(new(-20.4f, -7.3f), new(-21, -7.2f), new(-19.8f, -7.5f)),
            new(new(-18.2f, 0.3f), new(-19.2f, 0.1f), new(-17.5f, -0.3f)),
            new(new(-1.1f, -4.9f), new(-1.7f, -4.5f), new(-0.7f, -5.2f)),
        ],
        [
            new(new(-13, -3.3f), new(-14.1f, -3.2f), new(-12, -3.4f)),
            new(new(-10.2f, -2.9f), new(-10.3f, -3), new(-9.3f, -3.2f)),
            new(new(5.8f, 1), new(4.3f, -0.3f), new(5.5f, -0.8f), new(7.3f, -0.2f)),
            new(new(13.3f, 3.3f), new(12.1f, 3.9f), new(14.7f, 3.6f), new(13.5f, 2.5f)),
            new(new(9.2f, -3.4f), new(8.7f, -3.3f), new(9.7f, -3.5f)),
            new(new(15.4f, -3.3f), new(14.8f, -3.1f), new(16.2f, -3.4f)),
            new(new(-18.7f, 3), new(-17.9f, 3.2f), new(-19.4f, 2.7f)),
            new(new(18.8f, 3.4f), new(18, 3.3f), new(19.8f, 3.2f)),
            new(new(19.3f, -9.3f), new(18.6f, -9.2f), new(20.2f, -9.4f)),
        ],
        [
            new(new(5.3f, 3.4f), new(4.5f, 3.7f), new(5.9f, 3.8f), new(5.4f, 2.5f)),
            new(new(-7.4f, -6.3f), new(-11.1f, -7.1f), new(-10.4f, -8.2f)),
            new(new(-7.3f, 2.2f), new(-6.4f, 2.3f), new(-6.1f, 1.2f)),
            new(new(-12, -9), new(-13.1f, -8.4f), new(-11.1f, -8.3f)),
            new(new(-6.8f, 5.8f), new(-7.3f, 5.9f), new(-6, 5.6f)),
            new(new(15.2f, 2.3f), new(14.6f, 2.6f), new(15.7f, 2.3f)),
            new(new(17.9f, -2.6f), new(17, -2.6f), new(18.9f, -2.7f), new(17.8f, -3.8f)),
            new(new(14.3f, -10.4f), new(14.8f, -10.2f), new(15.9f, -10.6f)),
        ],
    ];
    /// <summary>Where strangers wait; the others stand in half a circle, and nobody before the mouth: everybody wants to see it burn.</summary>
    static readonly Vector2 BesideTheFire = new(2.65f, -1.6f);
    static readonly Meeting Furnace = new(Vector2.Zero, new(-1.5f, -1.75f), new(1.5f, -1.75f), new(-3.45f, -0.45f), new(3.45f, -0.4f), new(-2.65f, -1.6f)),
        // Haymoor's is the lowest, and one sees all of it: two warm their hands beside its mouth, and strangers wait on the other side
        Churn = new(Vector2.Zero, new(-3.3f, -0.7f), new(-2, -2));
    /// <summary>Whoever is so near to the furnace stands in its circle.</summary>
    const float Around = 5;
    /// <summary>No other group stands where people queue and eat.</summary>
    static readonly Vector2 Supper = new(9, 4.6f);

    /// <summary>Where the light is best, and farther out around lamps that stand far enough from each other and before the doors.</summary>
    static IEnumerable<Meeting> Companies(MapEntity map, SceneObject land, Vector2[] buildings, StandingRoom room)
    {
        var supper = map.GetConstructions(ConstructionType.Canteen).FirstOrDefault()?.Build.Position.XY();
        var lights = land.Children.Where(static piece => piece.Name is "Torch2" or "Lamp" or "PaperLight").Select(static piece => piece.Transform.LocalPosition.XY());
        // sawyers and choppers need room for their wood, and animals for themselves
        var busy = map.GetConstructions(ConstructionType.WoodCutter).Concat(map.GetConstructions(ConstructionType.ChopWood))
            .Concat(map.GetConstructions(ConstructionType.HuntingGround)).Select(static place => place.Build.Position.XY() + Street).ToArray();
        var arrows = map.GetConstructions(ConstructionType.ArrowMaking).Select(static place => place.Build.Position.XY()).ToArray();
        var posts = land.Children.Where(static piece => piece.Name.Contains("Lamp", StringComparison.Ordinal) || piece.Name.StartsWith("Torch", StringComparison.Ordinal))
            .Select(static piece => piece.Transform.LocalPosition.XY()).ToArray();
        var atFire = map.MapId == 1 ? Churn : Furnace with { Places = [.. Furnace.Places.Select(static at => at * ConstructionLayout.Broader)] };
        Meeting[] known = [atFire, .. map.MapId < Meetings.Length ? Meetings[map.MapId] : []];
        var found = known.Select(static meeting => meeting.Middle).ToList();
        foreach (var at in lights.Concat(buildings.Where(static at => at != Vector2.Zero).Select(static at => at + Outside)).OrderBy(static at => at.Length()))
            if (at.Length() > Around && !IsInWoods(land, at) && !IsInView(land, at) && !IsBehindSigns(at) && !IsCutOff(map, at)
                && !IsBehindPost(posts, at) && !IsAimedAt(arrows, at)
                && found.Concat(busy).All(other => Vector2.Distance(other, at) > 3.4f)
                && (supper is not { } line || MathF.Abs(at.X - line.X) > Supper.X || MathF.Abs(at.Y - line.Y) > Supper.Y)) found.Add(at);
        return known.Concat(found.Skip(known.Length).Select(static (at, i) => new Meeting(at, [.. Circles[i % Circles.Length].Select(place => at + place)])))
            .Select(meeting => meeting with { Places = [.. meeting.Places.Select(room.Near).OfType<Vector2>()] });
    }

    /// <summary>Nobody stands about on the ice under which the whale sleeps, where children play in the snow,
    /// around the bath of the monkeys, among the reindeer or where snowballs fly: all want to see them.</summary>
    static bool IsInView(SceneObject land, Vector2 at) =>
        land.Children.Any(piece => (piece.Name, at - piece.Transform.LocalPosition.XY()) is ("Sleeper", { X: > -4 and < 5,
            Y: > -4 and < 1.6f }) or ("Igloo", { X: > -3 and < 6, Y: > -3 and < 2.4f })
            or ("Baths1", { X: > -3.2f and < 4, Y: > -2.4f and < 2.4f }) or ("RedFence", { X: > -4.4f and < 4.4f,
                Y: > -4.8f and < 2 }) or ("SnowWar", { X: > -5.6f and < 5.6f, Y: > -3 and < 5 }));

    /// <summary>In the first view of Warmwater one would see only their heads.</summary>
    static bool IsCutOff(MapEntity map, Vector2 at) => map.MapId == 3 && at.Y is > -14.5f and < -11.5f;

    /// <summary>Somebody would seem to stand on a lamp.</summary>
    static bool IsBehindPost(Vector2[] posts, Vector2 at) => Array.Exists(Circles[0], place => Array.Exists(posts, post => at + place - post is { X: > -0.5f and < 0.5f, Y: > 0.1f and < 1.7f }));

    /// <summary>The great arrow on the fletcher's roof would point right into somebody's face.</summary>
    static bool IsAimedAt(Vector2[] arrows, Vector2 at) => Array.Exists(arrows, arrow => at - arrow is { X: > -4 and < -1.4f, Y: > -0.5f and < 2.2f });

    /// <summary>The furnace's own sign would hang before their faces, and in the first view of the village the bar that tells of a storm and the card of tasks: in a wide window both lie on the left.</summary>
    static bool IsBehindSigns(Vector2 at) => MathF.Abs(at.X) < 2.6f && at.Y is > 3 and < 8.5f || MathF.Abs(at.X) < 10 && at.Y is > 8 and < 12.5f
        || at is { X: > -20 and < -11.5f, Y: > 8.4f and < 12 } or { X: > -24 and < -6.4f, Y: > -14 and < -9.8f };

    /// <summary>
    /// Places for the balloon, the best first: far from the furnace, towards the edge where it comes from, with neither crowns nor
    /// roofs behind it, nor on the way from one to the other, and nothing in its shadow.
    /// </summary>
    static Vector2[] OpenSkies(MapEntity map, SceneObject land, Vector2 east)
    {
        const int most = 5;
        const float apart = 3;
        // Warmwater is so full that one place is left: over the snow beside the clay
        if (map.MapId == 3) return [new(11.6f, 5.2f)];
        var (shadow, balloon) = (new Rect(-0.7f, -0.3f, 1.4f, 0.6f), new Rect(-1.1f, 1.5f, 2.2f, 3.8f));
        var (tall, low) = Obstacles(map, land);
        List<Vector2> found = [];
        foreach (var at in Heavens(east))
            if (found.TrueForAll(other => Vector2.Distance(other, at) > apart && IsOpen(other, at)) && !tall.Exists(balloon.MovedBy(at).Overlaps)
                && !tall.Exists(shadow.MovedBy(at).Overlaps) && !low.Exists(shadow.MovedBy(at).Overlaps))
            {
                found.Add(at);
                if (found.Count == most) break;
            }
        return found.Count > 0 ? [.. found] : [east + new Vector2(3, 0)];

        bool IsOpen(Vector2 from, Vector2 to) => Enumerable.Range(1, 9).All(step => !tall.Exists(balloon.MovedBy(Vector2.Lerp(from, to, step / 10f)).Overlaps));
    }

    /// <summary>From the furnace outwards, on each line from its middle to both sides. The camera sees less of the land behind.</summary>
    static IEnumerable<Vector2> Heavens(Vector2 east)
    {
        const float nearest = 13, beyond = 3, high = 11, step = 0.5f;
        for (var x = nearest; x < east.X + beyond; x += step)
            for (var y = 0f; y < high; y += step)
            {
                yield return new(x, -y);
                yield return new(x, y / 2);
            }
    }

    /// <summary>What a balloon can't hang before, and what only its shadow can't fall on.</summary>
    static (List<Rect> Tall, List<Rect> Low) Obstacles(MapEntity map, SceneObject land)
    {
        var (house, tower, garden) = (new Rect(-2.2f, -1, 4.4f, 4.6f), new Rect(-0.9f, -1, 1.8f, 5.6f), new Rect(-1, -3, 10, 6));
        List<Rect> tall = [.. map.Construction.Values.Select(place => (place.Type switch { ConstructionType.Tower => tower, ConstructionType.Garden => garden,
            _ => house }).MovedBy(place.Build.Position.XY()))], low = [];
        foreach (var piece in land.Children)
        {
            if (piece.Get<SpriteRenderer>()!.Sprite is not { } sprite) continue;
            // What lies below its foot is its shadow.
            var drawn = Rect.Between(sprite.Rect.Min with { Y = MathF.Max(0, sprite.Rect.Min.Y) } / Sprite.PixelsPerUnit, sprite.Rect.Max / Sprite.PixelsPerUnit);
            (sprite.Size.Y > Sprite.PixelsPerUnit ? tall : low).Add(drawn.MovedBy(piece.Transform.LocalPosition.XY()));
        }
        return (tall, low);
    }

    static Rect Sights(SceneObject land)
    {
        var (min, max) = (Vector2.Zero, Vector2.Zero);
        foreach (var piece in land.Children.Where(static piece => LandKind.Of(piece.Name).IsSight))
        {
            var (drawn, place) = (piece.Get<SpriteRenderer>()!.Sprite!.Rect, piece.Transform);
            var (at, size) = (place.LocalPosition.XY(), place.LocalScale.XY() / Sprite.PixelsPerUnit);
            (min, max) = (Vector2.Min(min, at + drawn.Min * size), Vector2.Max(max, at + drawn.Max * size));
        }
        return Rect.Between(min, max);
    }

    static Rect MovedBy(this Rect area, Vector2 way) => area with { X = area.X + way.X, Y = area.Y + way.Y };

    static MapEntity? Find(string name)
    {
        var maps = DataManager.Base.Map.Dictionary;
        var id = Enum.TryParse<RemoteEventType>(name, out var theme) && !char.IsDigit(name[0]) ? (int)theme * 100 : int.TryParse(name, out var number) ? number : -1;
        return maps.GetValueOrDefault(id);
    }

    static Transform Marker(string name, Vector2 at) => new SceneObject(name) { Transform = { LocalPosition = at.At(0) } }.Transform;

    static SceneObject Ground(Sprite ground) => new("Ground") { Components = { new SpriteRenderer { Sprite = ground, Order = Snow } } };

    /// <summary>Where Warmwater's ground is warm by itself: as long as there is a fire no snow lies before houses there, or at the edge of the grass.</summary>
    internal static bool IsInBasin(Vector2 at) => DataManager.Base.Map.Data.MapId == 3
        && (new Vector2(at.X / 12, (at.Y - 1.5f) / 8).Length() < 1 || at is { X: > -13 and < -2, Y: > -8.5f and < -4 });

    /// <summary>The paths lie above what the furnace lays bare.</summary>
    static SceneObject[] Ways(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Ways")
        ? [new("Ways") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Ways"), Order = -200 } } }] : [];

    /// <summary>Grass leans over them once the lawn reaches so far: before that it would grow out of snow.</summary>
    static SceneObject[] Overgrown(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Overgrown")
        ? [new("Overgrown") { Transform = { LocalPosition = new(0, -0.01f, 0) }, Components = { new SpriteRenderer { Order = -200 },
            new Thaw.Snowy(null, Sprites.Find($"Ground/{map.MapId}/Overgrown")) { Tall = 1600 } } }] : [];

    /// <summary>The grass of a basin, a little behind, so that what the fire does to it lies above.</summary>
    static SceneObject[] Green(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Green") ?
        [new("Green") { Transform = { LocalPosition = new(0, 0.02f, 0) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Green"), Order = -203 }, new Nightfall { _deep = FurnaceLayout.Green(map.MapId) } } }] : [];

    /// <summary>The last sun whitens snow, and nothing else.</summary>
    static SceneObject[] Fields(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Fields")
        ? [new("Fields") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Fields"), Order = Snow + 1 } } }] : [];

    /// <summary>Hot springs shine from below by night, and ice keeps the blue that firelight would take from it.</summary>
    static SceneObject[] Waters(MapEntity map)
    {
        if (!Sprites.Has($"Ground/{map.MapId}/Shine")) return [];
        var shine = new SceneObject("Waters")
        {
            Components =
            {
                new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Shine"), Order = -1, IsBright = true },
                new Lamplight { _color = Color.Hex(map.MapId == 2 ? "#E8ECFFFF" : "#F4F6FFE0") },
            },
        };
        return [map.MapId == 2 ? Last(shine) : shine];
    }

    /// <summary>Quarrel's red and blue lie above all that fires and lamps do to the snow: in one light both would be the same brown.</summary>
    static SceneObject Last(SceneObject ground)
    {
        const float front = -14;
        ground.Transform.LocalPosition = new(0, -front, 0);
        var stairs = new SceneObject("Stairs") { Transform = { LocalPosition = new(0, -front, 0) },
            Components = { new SpriteRenderer { Sprite = Sprites.Find("Ground/2/Stairs"), Order = -2, IsBright = true, Color = Color.Clear }, Skies.OnStairs } };
        return new SceneObject("Sides") { Transform = { LocalPosition = new(0, front, 0) }, Components = { new SortingGroup { Order = -1 } } }.With(stairs, ground);
    }

    /// <summary>The sky's own blue, and shadows in the moon, when the evening is over.</summary>
    static SceneObject[] Night(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Night") ?
        [new("Night") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Night"), Order = -1, IsBright = true }, new Lamplight { _from = 0.3f } } }] : [];

    /// <summary>Sun and moon find them first, and leave them last.</summary>
    static SceneObject[] Heights(MapEntity map) => Sprites.Has($"Ground/{map.MapId}/Heights") ?
        [new("Heights") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Heights"), Order = -1, IsBright = true }, Skies.OnHeights } }] : [];

    /// <summary>One colour below it all, as the ground fades out at its edges.</summary>
    static SceneObject Plain(MapEntity map) =>
        new("Plain") { Components = { new SpriteRenderer { Sprite = Sprites.Find($"Ground/{map.MapId}/Plain"), Size = new(400), Order = -205 } } };

    static SceneObject Glitter(MapEntity map) =>
        new("Glitter") { Components = { new Glitter([.. Sprites.Find($"Ground/{map.MapId}/Plain")!.Points.Where(static point => point.Key.StartsWith("Glint",
            StringComparison.Ordinal)).Select(static point => point.Value)]) { Order = -1, IsBright = true },
            new Twinkle() } };

    static SceneObject Wilds(MapEntity map, Sprite ground, Vector2 land, Vector2[] clearings) =>
        new("Wilds") { Components = { new Wilds([.. new[] { -1, 1 }.Select(side => WoodsAt(map, ground, side).Select(static kind => Sprites.Find("Land", kind)!).ToArray())], land, clearings,
            Skies.Shade(map.MapId)) { Order = Woods, IsBright = true, Stands = true },
            Skies.Woods(map.MapId) } };

    static IEnumerable<string> WoodsOf(Sprite ground) => Kinds(ground).Where(static kind => kind.StartsWith("Wood", StringComparison.Ordinal));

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
        string[] kinds = [.. WoodsAt(map, ground, at.X).Where(kind => kind.Length > 2 && kind[^2] == size && kind[^1] is 'a' or 'b').Order(StringComparer.Ordinal).DefaultIfEmpty(WoodsOf(ground).First())];
        return LandPiece.Build(kinds[plot % kinds.Length], Theme(map), Vector2.Zero);
    }

    /// <summary>In Quarrel woods take sides, too: those in the west are red.</summary>
    static IEnumerable<string> WoodsAt(MapEntity map, Sprite ground, float x) =>
        Kinds(ground).Where(IsWood).Where(kind => map.MapId != 2 || kind.StartsWith("Russets", StringComparison.Ordinal) == x < 0);

    internal static bool IsWood(string kind) => kind.StartsWith("Wood", StringComparison.Ordinal) || kind.Length > 2 && char.IsAsciiDigit(kind[^2]) && kind[^1] is 'a' or 'b';

    /// <summary>The oldest trees, which stand in the foreground.</summary>
    const string Elders = "Elders";

    /// <summary>What a group of trees hides of the land behind it; none for anything else.</summary>
    internal static Rect? CrownsOf(string kind, Vector2 foot)
    {
        if (!IsWood(kind) && !kind.StartsWith(Elders, StringComparison.Ordinal)) return null;
        var picture = Sprites.Find("Land", kind)!.Rect;
        var half = new Vector2(picture.Width * Dense / 2, 0);
        return Rect.Between(foot - half / Sprite.PixelsPerUnit, foot + (half + new Vector2(0, picture.Top)) / Sprite.PixelsPerUnit);
    }

    /// <summary>Among trees nobody stands: he would seem to walk on their crowns.</summary>
    static bool IsInWoods(SceneObject land, Vector2 at) => land.Children.Any(piece => CrownsOf(piece.Name, piece.Transform.LocalPosition.XY()) is { } crowns && crowns.Contains(at));

    /// <summary>Where people work, with their work beside them, and where they queue and eat.</summary>
    static IEnumerable<Vector2> Busy(MapEntity map) =>
        from place in map.Construction.Values
        let at = place.Build.Position.XY()
        from one in ConstructionLayout.Workers(place.Type, place.Build.Slot)
            .Concat(place.Type == ConstructionType.Canteen ? CanteenLayout.Guests(at) : [])
        select at + one;

    static IEnumerable<Vector2> Doors(MapEntity map) =>
        from place in map.Construction.Values
        where place.Type is ConstructionType.Generator or ConstructionType.Hospital or ConstructionType.Hunting
        select place.Build.Position.XY() + ConstructionLayout.Door(place.Type);

    /// <summary>Nobody has put up a lamp right before or behind somebody. It stands a little aside, on firm ground; where there is no room for one, there is none.</summary>
    static Vector2? Aside(Vector2 lamp, Vector2[] people, Vector2[] cliffs)
    {
        const float farthest = 2, verge = 1.2f;
        if (IsFree(lamp)) return lamp;
        foreach (var step in StandingRoom.Steps)
            if (lamp + farthest * step is var at && IsFree(at) && !Array.Exists(cliffs, edge => Vector2.Distance(edge, at) < verge)) return at;
        return null;

        bool IsFree(Vector2 at) => !Array.Exists(people, one => at - one is { X: > -0.6f and < 0.6f, Y: > -1.7f and < 1.8f });
    }

    static SceneObject Land(MapEntity map, Sprite ground, Vector2[] busy)
    {
        var theme = Theme(map);
        var land = new SceneObject("Land");
        var sites = map.Construction.Values.Select(static construction => construction.Build.Position.XY()).ToArray();
        Vector2[] cliffs = [.. SOPathGrid.Lines("Cliff").SelectMany(static edge => edge)];
        foreach (var (name, at) in ground.Points)
        {
            var (kind, wish) = (name.Split(' ')[0], at / Sprite.PixelsPerUnit);
            if (IsWood(kind) && CrownsOf(kind, wish) is { } crowns && Array.Exists(sites, site => crowns.Overlaps(new(site.X - Beside, site.Y - Step, 2 * Beside, Step)))) continue;
            if ((LandKind.Of(kind).IsLamp ? Aside(wish, busy, cliffs) : wish) is not { } place) continue;
            var piece = LandPiece.Build(kind, theme, place);
            if (!LandKind.Of(kind).IsNear)
                piece.Get<SpriteRenderer>()!.Color = Color.Lerp(Color.White, Skies.Shade(map.MapId),
                    (Vector2.Abs(at / ground.Size * 2) is var far ? MathF.Max(far.X, far.Y) : 0) * 2.5f - 1.3f);
            if (map.MapId < 2 && IsWood(kind)) ComeCloser(piece, at / ground.Size * 2);
            if ((map.MapId == 2 || map.MapId == 0 && place.Y < 0) && kind.StartsWith(Elders, StringComparison.Ordinal)) piece.Transform.LocalScale = new(new Vector2(1.3f), 1);
            // the last sun would draw the shadows of the western woods over rock and snow, as streaks of dirt
            if (map.MapId < 2 && place is { X: < -12, Y: > 2 } && (IsWood(kind) || kind.StartsWith(Elders, StringComparison.Ordinal)))
                piece.Get<SpriteRenderer>()!.Height = null;
            // in Warmwater the low sun would lay them across the ways, far from where they stand
            if (map.MapId == 3 && kind is ("Campfire" or "Benches3" or "Orchard" or "Blossoms" or "LawnTree" or "Hammock")) piece.Get<SpriteRenderer>()!.Height = null;
            if (map.MapId == 3 && IsWood(kind))
            {
                piece.Get<SpriteRenderer>()!.Color *= Color.Lerp(Color.White, Framing, Rim(place));
                if (place.Y < 0) piece.Transform.LocalScale = new(new Vector2(1 + 0.1f * Rim(place)), 1);
            }
            land.Children.Add(piece);
            // Nobody goes fishing, builds an igloo, hangs a fir or has wood to spare while all others freeze.
            if (piece.Name is "Anglers" or "YoungFir" or "Igloo" or "Firewood" or "Kindling") land.Components.Add(Household.Of(piece));
        }
        return land;
    }

    /// <summary>Warmwater's basin lies in the light, and the trees around it frame it: from 0 beside it to 1, sooner towards the front.</summary>
    static float Rim(Vector2 at) => Math.Clamp(new Vector2(at.X / 21, at.Y / (at.Y < 0 ? 12.5f : 20)).Length() * 4 - 3.4f, 0, 1);
    static readonly Color Framing = Color.Hex("#7C94D0");

    /// <summary>In the first two villages woods are taller towards the front, and dark where one looks past them at the village.</summary>
    /// <param name="at">From the middle of the land, with its borders at 1.</param>
    static void ComeCloser(SceneObject wood, Vector2 at)
    {
        wood.Transform.LocalScale = new(new Vector2(Math.Clamp(0.9f - 0.3f * at.Y, 0.76f, 1)), 1);
        wood.Get<SpriteRenderer>()!.Color *= Color.Lerp(Color.White, Foreground, Math.Clamp(-at.Y * 4 - 1.6f, 0, 1));
    }

    /// <summary>A fire to sit at, with its first two seats.</summary>
    internal static SceneObject[] Fireside(Vector2 at) =>
        [.. new[] { DataManager.Base.Map.Data.MapId == 2
            ? "Benches2" : "Benches",
            "Campfire" }.Select(kind => LandPiece.Build(kind, Theme(DataManager.Base.Map.Data), at))];
}
