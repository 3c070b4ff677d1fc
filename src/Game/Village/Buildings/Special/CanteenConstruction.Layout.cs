namespace Brindlemoor.Game;

/// <summary>The line before the canteen's counter, and where people eat: around a fire, and at tables when there are more of them.</summary>
static class CanteenLayout
{
    const int TablesAtFirst = 3, MostInLine = 32, Row = 14;
    /// <summary>So far apart people stand in line. Whoever is next stands close by, so that nobody waits for him.</summary>
    const float Step = 0.96f, FirstStep = 0.6f;
    /// <summary>From here on they would hide the furnace.</summary>
    const float Plaza = 3.4f;

    static readonly Vector2 Counter = new(-0.75f, -1.8f);
    /// <summary>Right of the fire; each has another one across it.</summary>
    static readonly Vector2[] Seats = [new(0.98f, -0.06f), new(0.66f, 1.1f), new(1.3f, -1.15f), new(0.68f, -2)];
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

    /// <summary>Along the road, and back beside it; where that soon climbs, in a wide bow over the snow.</summary>
    static IEnumerable<Vector2> Waiting(Vector2 home)
    {
        var road = Road(home);
        if (Enumerable.Range(1, 6).Any(far => Along(road, far).Y > road[0].Y + 2)) road = [.. new Vector2[] { new(0, 0), new(-2.4f, -0.75f), new(-5, -1), new(-8.4f, -0.7f) }.Select(at => road[0] + at)];
        var length = Enumerable.Range(1, road.Count - 1).Sum(i => Apart(road[i - 1], road[i]));
        var row = Math.Clamp((int)(length / Step), 1, Row);
        for (var i = 0; i < MostInLine; i++)
        {
            var (turns, place) = (i / row, i % row);
            if (turns % 2 > 0) place = row - 1 - place;
            yield return Along(road, place == 0 ? 0 : FirstStep + (place - 1) * Step) + turns * new Vector2(-0.5f, -1.2f);
        }
    }

    /// <summary>From the counter on, by whichever way leads farthest west.</summary>
    static List<Vector2> Road(Vector2 home)
    {
        List<Vector2> road = [home + Counter];
        Vector2[][] ways = [.. SOPathGrid.Lines("Way").SelectMany(static way => new Vector2[][] { way, [.. Enumerable.Reverse(way)] })];
        while (ways.Where(way => way[^1].X < road[^1].X - 1 && Fork(road, way).At >= 0).MinBy(static way => way[^1].X) is { } next)
        {
            var (at, from) = Fork(road, next);
            road.RemoveRange(at + 1, road.Count - at - 1);
            road.AddRange(next.Skip(from).Where(point => Vector2.Distance(point, road[0]) > 1));
        }
        if (road.FindIndex(static at => at.Length() < Plaza) is > 0 and var plaza) road.RemoveRange(plaza, road.Count - plaza);
        if (road.Count == 1) road.Add(road[0] - new Vector2(Row * Step, 0));
        return road;
    }

    /// <summary>Where a way leaves the road, and which of its own points that is; -1 if they don't meet.</summary>
    static (int At, int From) Fork(List<Vector2> road, Vector2[] way)
    {
        for (var i = 0; i < road.Count && road[i].Length() > Plaza; i++)
            if (Array.FindLastIndex(way, at => Vector2.Distance(at, road[i]) < 1) is >= 0 and var from) return (i, from);
        return (-1, 0);
    }

    /// <summary>Who stands behind another's back needs more room than who stands beside him, to be seen.</summary>
    static float Apart(Vector2 a, Vector2 b) => ((b - a) * new Vector2(1, 0.75f)).Length();

    static Vector2 Along(List<Vector2> road, float distance)
    {
        for (var i = 1; i < road.Count; i++)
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
        return Enumerable.Range(0, 9).Select(i => home + new Vector2(3.6f + i * 0.2f, -0.5f)).MaxBy(at => MathF.Min(1.5f, trodden.Min(way => Vector2.Distance(way, at))));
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
