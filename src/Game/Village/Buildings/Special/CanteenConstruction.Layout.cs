namespace Brindlemoor.Game;

/// <summary>Tables beside the canteen, and the line before its counter.</summary>
static class CanteenLayout
{
    const int TablesAtFirst = 2, MostInLine = 32, Row = 10;

    static readonly Vector2[] Tables = [new(2.55f, 0.35f), new(-2.6f, 0.35f), new(2.55f, -0.75f), new(-2.6f, -0.75f), new(2.55f, 1.45f), new(-2.6f, 1.45f)];
    static readonly Vector2 Counter = new(-0.75f, -1.8f), Step = new(0.93f, 0.96f);

    public static SceneObject[] Furnish(CanteenConstruction canteen)
    {
        // Everybody lives around the furnace, which stands in the middle of the land.
        var fire = -(DataManager.Base.Map.Data.GetConstructions(ConstructionType.Canteen).FirstOrDefault()?.Build.Position.XY() ?? Vector2.Zero);
        var line = new WaitLine { _waitPoint = [.. Enumerable.Range(0, MostInLine).Select(i => Marker($"Line {i}", Waiting(i, fire) + Shuffle(i)))] };
        canteen.waitLine = line;
        canteen.tables = [.. Tables.Select(Table)];
        return [new SceneObject("Line").With(line).With([.. line._waitPoint.Select(point => point.Object)]), .. canteen.tables.Select(table => table.Object)];
    }

    /// <summary>Two rows along the street; who comes later warms himself at the fire, to both sides of its mouth, until it is his turn.</summary>
    static Vector2 Waiting(int i, Vector2 fire)
    {
        if (i < 2 * Row || fire == Vector2.Zero) return Counter - Winding(i) * Step;
        var place = i - 2 * Row;
        var angle = float.DegreesToRadians(270 + (place % 2 == 0 ? -1 : 1) * (24 + place / 2 * 15));
        return fire + new Vector2(MathF.Cos(angle) * 3.1f, MathF.Sin(angle) * 2 - 0.35f);
    }

    /// <summary>Nobody stands quite straight.</summary>
    static Vector2 Shuffle(int i) => new(0.1f * MathF.Sin(i * 2.4f), 0.13f * MathF.Sin(i * 1.7f));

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
