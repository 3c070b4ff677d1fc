namespace Brindlemoor.Game;

/// <summary>Tables beside the canteen, and the line before its counter.</summary>
static class CanteenLayout
{
    const int TablesAtFirst = 2, MostInLine = 32, Row = 5, AtCounter = Row, AtFire = 10;

    static readonly Vector2[] Tables = [new(2.9f, 0.35f), new(-2.95f, 0.35f), new(2.9f, -0.75f), new(-2.95f, -0.75f), new(2.9f, 1.45f), new(-2.95f, 1.45f)];
    static readonly Vector2 Counter = new(-0.75f, -1.8f), Step = new(1.2f, 1.1f);

    public static SceneObject[] Furnish(CanteenConstruction canteen)
    {
        // Everybody lives around the furnace, which stands in the middle of the land.
        var fire = -(DataManager.Base.Map.Data.GetConstructions(ConstructionType.Canteen).FirstOrDefault()?.Build.Position.XY() ?? Vector2.Zero);
        var line = new WaitLine { _waitPoint = [.. Enumerable.Range(0, MostInLine).Select(i => Marker($"Line {i}", Waiting(i, fire) + Shuffle(i)))] };
        canteen.waitLine = line;
        canteen.tables = [.. Tables.Select(Table)];
        return [new SceneObject("Line").With(line).With([.. line._waitPoint.Select(point => point.Object)]), .. canteen.tables.Select(table => table.Object)];
    }

    /// <summary>A short line along the street. Who comes later warms himself at the fire until it is his turn; a second and a third line are for crowds.</summary>
    static Vector2 Waiting(int i, Vector2 fire)
    {
        if (fire != Vector2.Zero && i >= AtCounter && i < AtCounter + AtFire)
        {
            var seat = i - AtCounter;
            if (Campfire is not { } campfire) return fire + AroundFire(seat);
            return fire + (seat < Seats.Length ? campfire + Seats[seat] : AroundFire(seat - Seats.Length));
        }
        return Counter - Winding(i < AtCounter || fire == Vector2.Zero ? i : i - AtFire) * Step;
    }

    static Vector2? Campfire => Sprites.Find($"Ground/{DataManager.Base.Map.Data.MapId}")?.Points.Where(static piece => piece.Key.StartsWith("Campfire", StringComparison.Ordinal)).Select(static piece => (Vector2?)(piece.Value / Sprite.PixelsPerUnit)).FirstOrDefault();

    /// <summary>Around the small fire near the canteen, where there is one, from its middle.</summary>
    static readonly Vector2[] Seats = [new(-1.2f, -0.2f), new(1.2f, -0.2f), new(-0.55f, -0.95f), new(0.75f, -1)];

    /// <summary>To both sides of its mouth, then on along the left: at the right stands what each village is known for.</summary>
    static Vector2 AroundFire(int i)
    {
        // where warm water lies around the fire, they stand along its rim, on both sides of the brook
        if (Sprites.Has($"Ground/{DataManager.Base.Map.Data.MapId}/Shine"))
        {
            var along = float.DegreesToRadians((i < 3 ? 112 : 136) + i * 12);
            return new(MathF.Cos(along) * 5.5f, MathF.Sin(along) * 4 - 0.3f);
        }
        var (side, place) = i < 8 ? (i % 2 == 0 ? -1 : 1, i / 2) : (-1, i - 4);
        var angle = float.DegreesToRadians(270 + side * (24 + place * 22));
        return new(MathF.Cos(angle) * 3.3f, MathF.Sin(angle) * 2.2f - 0.35f);
    }

    /// <summary>The next one stands close by, so that nobody waits for him. Of the others, every second has stepped out of the line to see how long it takes.</summary>
    static Vector2 Shuffle(int i) => i < 2 ? new(0.3f * i, 0) : new(0.14f * MathF.Sin(i * 2.4f), (i + 1) % 2 * -0.34f);

    /// <summary>Along the street to the left, back to the right, and so on.</summary>
    static Vector2 Winding(int i) => new(i / Row % 2 == 0 ? i % Row : Row - 0.5f - i % Row, i / Row);

    static TableCanteen Table(Vector2 at, int number)
    {
        var table = new TableCanteen { eatSeats = [Seat(new(0.62f, -0.12f), Direction.Left), Seat(new(-0.62f, 0.12f), Direction.Right)] };
        new SceneObject($"Table {number}") { Active = number < TablesAtFirst, Transform = { LocalPosition = at.At(0) } }
            .With(table, new SpriteRenderer { Sprite = Sprites.Find("Canteen/Table1") }).With([.. table.eatSeats.Select(seat => seat.Object)]);
        return table;
    }

    static ChairCanteen Seat(Vector2 at, Direction direction)
    {
        var seat = new ChairCanteen { Direction = direction };
        new SceneObject("Seat") { Transform = { LocalPosition = at.At(0) } }.With(seat, new SpriteRenderer { Sprite = Sprites.Find("Canteen/Stool1") });
        return seat;
    }

    static Transform Marker(string name, Vector2 at) => new SceneObject(name) { Transform = { LocalPosition = at.At(0) } }.Transform;
}
