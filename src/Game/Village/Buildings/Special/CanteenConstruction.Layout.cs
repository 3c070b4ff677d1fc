namespace Brindlemoor.Game;

/// <summary>The line before the canteen's counter, and where people eat: around a fire, and at tables when there are more of them.</summary>
static class CanteenLayout
{
    const int TablesAtFirst = 3;

    static readonly Vector2 Counter = new(-0.75f, -1.8f);
    /// <summary>Where people queue in each village, from the counter on: one behind the other, though nobody stands in a row, and nobody hides another's face. The next one stands close to the counter, which waits for him at each meal as often as there are people.</summary>
    static readonly Vector2[][] Lines =
    [
        [new(-1.05f, -0.3f), new(-2.2f, -0.8f), new(-3.95f, 0.15f), new(-4.95f, -0.75f), new(-6, -0.2f), new(-7, -1)],
        [new(2.4f, -0.8f), new(3.65f, -1.05f), new(4.6f, -0.5f), new(6.15f, -1), new(7.1f, -0.5f), new(8.3f, -1.02f)],
        // along the street to the way from the stairs, which stays free, and back: on the other side the smiths work
        [new(-1.25f, 0.5f), new(-2.4f, 0.1f), new(-3.35f, 0.65f), new(-4.8f, 0.2f), new(-4.2f, 1.75f), new(-2.95f, 1.8f)],
        [new(3.1f, 0.3f), new(4.2f, 0.7f), new(5.3f, 0.15f), new(6.75f, 0.75f), new(7.65f, 0.2f), new(8.55f, 0.65f)],
    ];
    /// <summary>Right of the fire; each has another one across it.</summary>
    static readonly Vector2[] Seats = [new(1.42f, -0.04f), new(0.7f, 1.25f), new(0.95f, -1.65f), new(2.5f, -1.45f)];
    static readonly Vector2[] Tables = [new(-2.95f, 0.35f), new(-2.95f, -0.75f), new(-2.95f, 1.45f)];
    /// <summary>Where the fire is on the other side, the tables stand farther to the right: the way from the bridge leads between them and the house. In Quarrel people queue there.</summary>
    static readonly Vector2 Across = new(7.05f, 0.1f);

    public static SceneObject[] Furnish(CanteenConstruction canteen)
    {
        var home = DataManager.Base.Map.Data.GetConstructions(ConstructionType.Canteen).FirstOrDefault()?.Build.Position.XY() ?? Vector2.Zero;
        var line = new WaitLine { _waitPoint = [.. Queue.Select((at, i) => Marker($"Line {i}", at))] };
        var known = Campfire;
        var fire = FireOf(home);
        canteen.waitLine = line;
        var aside = fire.X > 0 || DataManager.Base.Map.Data.MapId == 2 ? Vector2.Zero : Across;
        canteen.tables = [.. Seats.Select((seat, i) => AtFire(fire, seat, i)), .. Tables.Select((at, i) => Table(at + aside, Seats.Length + i))];
        var fireside = Company.Build("Fireside", fire, Seats.Take(TablesAtFirst).SelectMany(seat => new[] { fire + seat, fire + seat with { X = -seat.X } }));
        canteen.fireside = fireside.Get<Company>()!;
        return [fireside, new SceneObject("Line").With(line).With([.. line._waitPoint.Select(point => point.Object)]), .. known is null ? MapLayout.Fireside(fire) : [],
            // the kitchen's windows and its stove shine on those who wait
            SpotLight2D.Build(0.6f, fire), SpotLight2D.Build(1, (line.Point(1) + line.Point(2)) / 2), .. canteen.tables.Select(table => table.Object)];
    }

    static IEnumerable<Vector2> Queue => Lines[DataManager.Base.Map.Data.MapId % Lines.Length].Select(static at => Counter + at);

    /// <summary>Where people queue and sit around the fire, from the house.</summary>
    internal static IEnumerable<Vector2> Guests(Vector2 home)
    {
        var fire = FireOf(home);
        return [.. Queue, .. Seats.SelectMany(seat => new[] { fire + seat, fire + seat with { X = -seat.X } })];
    }

    static Vector2 FireOf(Vector2 home) => (Campfire ?? Clearing(home)) - home;

    static Vector2? Campfire =>
        Sprites.Find($"Ground/{DataManager.Base.Map.Data.MapId}")?.Points.Where(static piece => piece.Key.StartsWith("Campfire", StringComparison.Ordinal))
            .Select(static piece => (Vector2?)(piece.Value / Sprite.PixelsPerUnit)).FirstOrDefault();

    /// <summary>Room for a fire to the east of the house, off the roads.</summary>
    static Vector2 Clearing(Vector2 home)
    {
        Vector2[] trodden = [home, .. SOPathGrid.Lines("Way").SelectMany(static way => way)];
        return Enumerable.Range(0, 9).Select(i => home + new Vector2(4.2f + i * 0.2f, 0.1f)).MaxBy(at => MathF.Min(1.5f, trodden.Min(way => Vector2.Distance(way, at))));
    }

    /// <summary>Two seats face each other across the fire. The first ones belong to it.</summary>
    static TableCanteen AtFire(Vector2 fire, Vector2 seat, int number)
    {
        var table = new TableCanteen { eatSeats = [Seat(seat with { X = -seat.X }, Direction.Right, number > 0), Seat(seat, Direction.Left, number > 0)] };
        new SceneObject($"Table {number}") { Active = number < TablesAtFirst, Transform = { LocalPosition = fire.At(0) } }.With(table).With([.. table.eatSeats.Select(seat => seat.Object)]);
        return table;
    }

    static TableCanteen Table(Vector2 at, int number)
    {
        var table = new TableCanteen { eatSeats = [Seat(new(0.62f, -0.12f), Direction.Left), Seat(new(-0.62f, 0.12f), Direction.Right)] };
        new SceneObject($"Table {number}") { Active = false, Transform = { LocalPosition = at.At(0) } }
            .With(table, new SpriteRenderer { Sprite = Sprites.Find("Canteen/Table") }).With([.. table.eatSeats.Select(seat => seat.Object)]);
        return table;
    }

    static ChairCanteen Seat(Vector2 at, Direction direction, bool hasStool = true)
    {
        var seat = new ChairCanteen { Direction = direction };
        var place = new SceneObject("Seat") { Transform = { LocalPosition = at.At(0) } }.With(seat);
        // a little behind the sitter, or it would lie on his lap
        if (hasStool)
        {
            var map = DataManager.Base.Map.Data.MapId;
            var sprite = map switch
            {
                1 => "Yard/Seat1",
                2 => at.X < 0 ? "Yard/SeatWest" : "Yard/SeatEast",
                3 => at.X < 0 == at.Y > 0 ? "Yard/Cushion0" : "Yard/Cushion1",
                _ => "Canteen/Stool",
            };
            var stool = new SceneObject("Stool") { Transform = { LocalPosition = new(0, 0.06f, 0) }, Components = { new SpriteRenderer { Sprite = Sprites.Find(sprite) } } };
            place.With(map == 1 ? LandKind.KeepGolden(stool) : stool);
        }
        return seat;
    }

    static Transform Marker(string name, Vector2 at) => new SceneObject(name) { Transform = { LocalPosition = at.At(0) } }.Transform;
}
