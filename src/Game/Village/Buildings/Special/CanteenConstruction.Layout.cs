namespace Brindlemoor.Game;

/// <summary>Tables beside the canteen, and the line before its counter.</summary>
static class CanteenLayout
{
    const int TablesAtFirst = 2, MostInLine = 32, Row = 7;

    static readonly Vector2[] Tables = [new(2.55f, 0.35f), new(-2.6f, 0.35f), new(2.55f, -0.75f), new(-2.6f, -0.75f), new(2.55f, 1.45f), new(-2.6f, 1.45f)];
    static readonly Vector2 Counter = new(-0.75f, -1.8f);

    public static SceneObject[] Furnish(CanteenConstruction canteen)
    {
        var line = new WaitLine { _waitPoint = [.. Enumerable.Range(0, MostInLine).Select(i => Marker($"Line {i}", Counter - Winding(i) * new Vector2(0.92f, 0.74f)))] };
        canteen.waitLine = line;
        canteen.tables = [.. Tables.Select(Table)];
        return [new SceneObject("Line").With(line).With([.. line._waitPoint.Select(point => point.Object)]), .. canteen.tables.Select(table => table.Object)];
    }

    /// <summary>To the left, back to the right, and so on.</summary>
    static Vector2 Winding(int i) => new(i / Row % 2 == 0 ? i % Row : Row - 1 - i % Row, i / Row);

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
