namespace Brindlemoor.Game;

/// <summary>The line before the canteen's counter, and where people eat: around a fire, and at tables when there are more of them.</summary>
static class CanteenLayout
{
    const int TablesAtFirst = 3, MostInLine = 32;
    /// <summary>So far apart people stand in line. Whoever is next stands close by, so that nobody waits for him.</summary>
    const float Step = 1.12f, FirstStep = 0.6f;

    static readonly Vector2 Counter = new(-0.75f, -1.8f);
    /// <summary>Where people wait in each village, from the counter on: nobody stands before a building there.</summary>
    static readonly Vector2[][] Lines =
    [
        // round the pit: up beside the kitchen, west along the road below the homes, and down again
        [new(0, 0), new(-1.3f, -0.2f), new(-2.6f, 0.1f), new(-3.5f, 1), new(-3.9f, 2.5f), new(-4, 3.8f), new(-4.7f, 4.4f), new(-6, 4.6f), new(-7.5f, 4.6f), new(-9, 4.5f), new(-10.1f, 3.9f), new(-10.5f, 2.9f), new(-10.4f, 1.3f)],
        // along the road below the green, with the fields behind their backs
        [new(0, 0), new(0.4f, -0.9f), new(1.6f, -1.25f), new(3.4f, -1.35f), new(5.4f, -1.2f), new(7.4f, -0.8f), new(9.4f, -0.5f), new(11.4f, -0.4f), new(15, 0), new(18, 0.6f)],
        // out to the pit and back below the frozen pond, with the steps free
        [new(0, 0), new(-1.2f, 0.1f), new(-4, 0.2f), new(-7.1f, 0.1f), new(-7.8f, 0.8f), new(-7.1f, 1.55f), new(-4.4f, 1.6f), new(-3.6f, 1.7f)],
        // up the road and round the warm water to the west, under its lanterns
        [new(2.05f, 0.3f), new(2.75f, 1.3f), new(3, 2.6f), new(3.15f, 4.1f), new(2.45f, 5.3f), new(1.25f, 5.8f), new(-0.05f, 6.5f), new(-1.05f, 7.5f), new(-1.75f, 8.7f), new(-2.05f, 10.2f), new(-1.65f, 11.8f), new(-0.8f, 13.2f)],
    ];
    /// <summary>Right of the fire; each has another one across it.</summary>
    static readonly Vector2[] Seats = [new(1.3f, -0.06f), new(0.58f, 1), new(0.9f, -1.35f), new(2.1f, -1.2f)];
    static readonly Vector2[] Tables = [new(-2.95f, 0.35f), new(-2.95f, -0.75f), new(-2.95f, 1.45f)];

    public static SceneObject[] Furnish(CanteenConstruction canteen)
    {
        var home = DataManager.Base.Map.Data.GetConstructions(ConstructionType.Canteen).FirstOrDefault()?.Build.Position.XY() ?? Vector2.Zero;
        var line = new WaitLine { _waitPoint = [.. Waiting(home).Select((at, i) => Marker($"Line {i}", at - home))] };
        var known = Campfire;
        var fire = (known ?? Clearing(home)) - home;
        canteen.waitLine = line;
        canteen.tables = [.. Seats.Select((seat, i) => AtFire(fire, seat, i)), .. Tables.Select((at, i) => Table(at, Seats.Length + i))];
        return [new SceneObject("Line").With(line).With([.. line._waitPoint.Select(point => point.Object)]), .. known is null ? MapLayout.Fireside(fire) : [], SpotLight2D.Build(0.6f, fire), .. canteen.tables.Select(table => table.Object)];
    }

    /// <summary>One behind the other; whoever finds no room in the line stands beside it.</summary>
    static IEnumerable<Vector2> Waiting(Vector2 home)
    {
        var line = Lines[DataManager.Base.Map.Data.MapId % Lines.Length];
        var row = 1 + (int)((Enumerable.Range(1, line.Length - 1).Sum(i => Apart(line[i - 1], line[i])) - FirstStep) / Step);
        for (var i = 0; i < MostInLine; i++)
        {
            var (turns, place) = (i / row, i % row);
            if (turns % 2 > 0) place = row - 1 - place;
            yield return home + Counter + Along(line, place == 0 ? 0 : FirstStep + (place - 1) * Step) + turns * new Vector2(-0.5f, -1.2f);
        }
    }

    /// <summary>Who stands behind another's back needs more room than who stands beside him, to be seen.</summary>
    static float Apart(Vector2 a, Vector2 b) => ((b - a) * new Vector2(1, 0.75f)).Length();

    static Vector2 Along(Vector2[] road, float distance)
    {
        for (var i = 1; i < road.Length; i++)
        {
            var piece = Apart(road[i - 1], road[i]);
            if (distance <= piece) return Vector2.Lerp(road[i - 1], road[i], distance / piece);
            distance -= piece;
        }
        return road[^1];
    }

    static Vector2? Campfire => Sprites.Find($"Ground/{DataManager.Base.Map.Data.MapId}")?.Points.Where(static piece => piece.Key.StartsWith("Campfire", StringComparison.Ordinal)).Select(static piece => (Vector2?)(piece.Value / Sprite.PixelsPerUnit)).FirstOrDefault();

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
            .With(table, new SpriteRenderer { Sprite = Sprites.Find("Canteen/Table1") }).With([.. table.eatSeats.Select(seat => seat.Object)]);
        return table;
    }

    static ChairCanteen Seat(Vector2 at, Direction direction, bool hasStool = true)
    {
        var seat = new ChairCanteen { Direction = direction };
        var place = new SceneObject("Seat") { Transform = { LocalPosition = at.At(0) } }.With(seat);
        if (hasStool) place.With(new SpriteRenderer { Sprite = Sprites.Find("Canteen/Stool1") });
        return seat;
    }

    static Transform Marker(string name, Vector2 at) => new SceneObject(name) { Transform = { LocalPosition = at.At(0) } }.Transform;
}
