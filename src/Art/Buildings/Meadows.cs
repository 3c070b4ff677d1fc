namespace Brindlemoor.Art;

/// <summary>Farmland below the village: two fields of wheat that nobody has cut yet, each with its whole edge in view.</summary>
public sealed partial class Ground
{
    readonly record struct Meadow(P At, double Rx, double Ry);

    /// <summary>From one row to the next: they stand so close that a field is one golden shape.</summary>
    const double Furrow = 44;

    /// <summary>One on each side of the open snow before the fire: together they frame the village from below.</summary>
    Meadow[] Meadows => _map == 1 ? [new(new(-1190, 838), 430, 104), new(new(1165, 775), 430, 160)] : [];

    bool OnField(P q, double room) => Meadows.Any(meadow => Cut(meadow, q) > -room);

    /// <summary>How far a place lies within what was cut; less than nothing outside.</summary>
    double Cut(Meadow meadow, P q)
    {
        double x = Math.Abs(q.X - meadow.At.X) / meadow.Rx, y = Math.Abs(q.Y - meadow.At.Y) / meadow.Ry;
        // its corners are round
        double far = Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0);
        return far > 1.6 ? -meadow.Ry : Math.Min((1 - far) * meadow.Ry, Room(q));
    }

    /// <summary>How much land there is around a place before a way, a yard or the square begins.</summary>
    double Room(P q)
    {
        double room = _streets.Index().Min(s => Distance(q, s.Item) - Wide(s.Index) - 36);
        foreach (P h in _houses)
        {
            bool home = _homes.Contains(h);
            P d = q - h - new P(0, 26);
            double x = Math.Abs(d.X) / (home ? 305 : 205), y = Math.Abs(d.Y) / (home ? 140 : 122);
            room = Math.Min(room, (Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0) - 1) * 170);
        }
        foreach (P g in _gardens) room = Math.Min(room, (new P((q - g).X / (FriendsGarden.HalfWidth + 60), (q - g).Y / (FriendsGarden.HalfDepth + 60)).Length - 1) * 200);
        return Math.Min(room, (new P(q.X / 560, (q.Y - 20) / 380).Length - 1) * 300);
    }

    /// <summary>Empty, and wide enough for all fields.</summary>
    Pic Farmland() => new(_w - 2 * Margin + 1000, _h - 2 * Margin + 800);

    /// <summary>All fields of a land, apart from its ground: the night covers them with rime.</summary>
    public static Pic Fields(int map)
    {
        var ground = Of(map);
        var p = ground.Farmland();
        P mid = new(p.W / 2, p.H / 2);
        ground.Soil(p, mid);
        return p;
    }

    /// <param name="Number">Counted from the road.</param>
    readonly record struct Row(double From, double To, double Y, int Number);

    /// <summary>Rows bend round the village.</summary>
    static double Bend(double x) => 9 * Math.Sin(x / 190) - 0.05 * (Math.Abs(x) - 1190);

    Row[][]? _rows;
    Row[][] Rows => _rows ??= [.. Meadows.Select(Planted)];

    Row[] Planted(Meadow meadow)
    {
        const int step = 10;
        return [.. from number in Enumerable.Range(0, (int)((2 * meadow.Ry - 30) / Furrow))
            let y = meadow.At.Y - meadow.Ry + 45 + number * Furrow
            let free = Enumerable.Range(0, (int)(2 * meadow.Rx / step)).Select(i => meadow.At.X - meadow.Rx + i * step).Where(x => Cut(meadow, new(x, y + Bend(x))) > 12).ToArray()
            where free.Length > 0
            select new Row(free[0], free[^1], y, number)];
    }

    /// <summary>Stubble shows around the rows, with a lip of snow.</summary>
    void Soil(Pic p, P mid)
    {
        foreach (var (more, down, colour) in new[] { (34.0, 2.0, "#FFFFFF"), (20, 0, Pal.Mix("#E9BE70", Side, 0.45)), (18, 5, "#E9BE70") })
            foreach (var row in Rows.SelectMany(field => field))
                p.Fill(G.Blob([.. Enumerable.Range(0, 32).Select(i =>
                {
                    double turn = Math.Tau * i / 32, x = (row.From + row.To + Math.Cos(turn) * (row.To - row.From + 2 * more)) / 2, up = Math.Sign(Math.Sin(turn)) * Math.Pow(Math.Abs(Math.Sin(turn)), 0.4);
                    return new P(x, row.Y + Bend(x) + down + up * (10 + more)) + mid;
                })]), colour);
    }

    /// <summary>What the game stands on the fields: a fence towards the road, and the wheat.</summary>
    public static IEnumerable<(string Name, Func<Pic> Make)> Farm()
    {
        var ground = Of(1);
        return [.. ground.Fences.Select((posts, i) => ($"Paling{i}", (Func<Pic>)(() => Paling(posts)))), .. ground.Rows.Select((rows, i) => ($"Wheat{i}", (Func<Pic>)(() => Wheat(rows))))];
    }

    /// <summary>Posts along the road, a few to each piece.</summary>
    P[][] Fences => _fences ??= [.. Meadows.Select(meadow => Posts(meadow).ToArray()).SelectMany(posts => Enumerable.Range(0, (posts.Length + 2) / 4).Select(i => posts.Skip(4 * i).Take(5).ToArray()))];
    P[][]? _fences;

    IEnumerable<P> Posts(Meadow meadow)
    {
        const double apart = 74;
        for (double x = meadow.At.X - meadow.Rx * 0.76; x < meadow.At.X + meadow.Rx * 0.76; x += apart)
        {
            double y = meadow.At.Y - meadow.Ry;
            while (y < meadow.At.Y && Cut(meadow, new(x, y)) < 4) y += 6;
            yield return new(x, y - 14);
        }
    }

    static Pic Paling(P[] posts)
    {
        var p = new Pic();
        P[] at = [.. posts.Select(q => q - posts[0])];
        foreach (var (from, to) in at.Zip(at.Skip(1)))
            foreach (double high in new[] { 17.0, 37 }) p.Rod(from - new P(0, high), to - new P(0, high), 9, Pal.Wood);
        foreach (P q in at) p.Rod(q, q - new P(0, 52), 12, Pal.DarkWood).Fill(G.Ellipse(q.X, q.Y - 54, 10, 7), Pal.Snow.Light);
        // each piece has one lantern
        P lit = at[at.Length / 2] - new P(0, 34);
        p.Two(G.Rect(lit.X - 9, lit.Y - 12, 18, 24, 5), Pal.Iron, 3).Fill(G.Rect(lit.X - 6, lit.Y - 8, 12, 16, 4), Pal.FireYellow);
        var whole = new Pic().Cast(p).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
        whole.Points["Lantern0"] = lit;
        return whole;
    }

    static readonly Tone Gold = new("#FFE070", "#FFCB45", "#EFA93A", "#8E5A28");

    /// <summary>Where a field stands: nobody walks in it, so all of it lies before its fence.</summary>
    static P Foot(Row[] rows) => new((rows.Min(row => row.From) + rows.Max(row => row.To)) / 2, rows[1].Y);

    /// <summary>Ear beside ear and row before row, as one shape.</summary>
    static Pic Wheat(Row[] rows)
    {
        const double apart = 22;
        var p = new Pic();
        foreach (var row in rows)
        {
            int count = (int)((row.To - row.From) / apart);
            P On(double x, double up) => new P(x, row.Y + Bend(x) - up) - Foot(rows);
            // the wind goes over it in waves
            P[] ears = [.. Enumerable.Range(0, count + 1).Select(i => (At: row.From + i * (row.To - row.From) / count, High: 42 + 6 * Math.Sin(i * 2.1 + row.Number * 2) + 7 * Math.Sin(i * 0.5 + row.Number))).Select(ear => On(ear.At, ear.High))];
            string Stand(double low) => G.Round(0.6, [.. ears, .. Enumerable.Range(0, 13).Select(i => On(row.To + (row.From - row.To) * i / 12, low))]);
            p.Fill(Stand(row == rows[^1] ? -4 : -30), Gold.Shade).Fill(Stand(10), Gold.Base);
            foreach (P ear in ears) p.Fill(G.Round(0.7, ear + new P(-7, 0), ear + new P(-3, -15), ear + new P(4, -21), ear + new P(8, -12), ear + new P(7, 2), ear + new P(0, 9)), Gold.Light);
        }
        return new Pic().Add(p.Outline(3, Gold.Deep), 0, 0);
    }

    IEnumerable<(string Kind, P At)> OnFields() =>
        [.. Fences.Select((posts, i) => ($"Paling{i}", posts[0])), .. Rows.Select((rows, i) => ($"Wheat{i}", Foot(rows)))];
}
