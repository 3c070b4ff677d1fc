namespace Brindlemoor.Art;

/// <summary>Farmland below the village: standing rows with snow between them, a fence towards the road, and a lane through the gate.</summary>
public sealed partial class Ground
{
    /// <param name="Lane">Where the lane runs through it, from the left.</param>
    /// <param name="Rows">What grows there, from the road on.</param>
    sealed record Meadow(P At, double Rx, double Ry, double Lane, params Crop[] Crops);

    enum Crop { Wheat, Sheaves, Cabbages, Pumpkins }

    /// <summary>From one row to the next.</summary>
    const double Furrow = 96;

    /// <summary>Half of what a cart needs.</summary>
    const double LaneHalf = 30;

    /// <summary>One on each side of the open snow before the fire: together they frame the village from below.</summary>
    Meadow[] Meadows => _map == 1 ?
    [
        new(new(-1170, 840), 560, 220, -1240, Crop.Cabbages, Crop.Wheat, Crop.Pumpkins, Crop.Wheat),
        new(new(1190, 830), 600, 250, 1010, Crop.Sheaves, Crop.Cabbages, Crop.Wheat, Crop.Pumpkins),
    ] : [];

    bool OnField(P q, double room) => Meadows.Any(meadow => Cut(meadow, q) > -room);

    /// <summary>How far a place lies within what was cut; less than nothing outside.</summary>
    double Cut(Meadow meadow, P q)
    {
        double x = Math.Abs(q.X - meadow.At.X) / meadow.Rx, y = Math.Abs(q.Y - meadow.At.Y) / meadow.Ry;
        // corners are round, and the snow has reached in here and there
        double far = Math.Pow(Math.Pow(x, 4) + Math.Pow(y, 4), 0.25) + 0.03 * Math.Sin(q.X / 90 + meadow.At.X) + 0.03 * Math.Sin(q.Y / 60);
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

    /// <summary>One row, or what the lane and the roads leave of it.</summary>
    sealed record Row(Crop Crop, P At, double Half, int Seed);

    /// <summary>Rows bend round the village, and nobody ploughs quite straight.</summary>
    static double Bend(double x) => 9 * Math.Sin(x / 130) - 0.13 * (Math.Abs(x) - 1190);

    Row[]? _rows;
    Row[] Rows => _rows ??= [.. Planted()];

    IEnumerable<Row> Planted()
    {
        const double step = 10, shortest = 110;
        int n = 0;
        foreach (var meadow in Meadows)
            foreach (var (row, crop) in meadow.Crops.Index())
            {
                double y = meadow.At.Y - meadow.Ry + 86 + row * Furrow;
                double? from = null;
                for (double x = meadow.At.X - meadow.Rx; x <= meadow.At.X + meadow.Rx; x += step)
                {
                    P q = new(x, y + Bend(x));
                    if (Cut(meadow, q) > 22 && Math.Abs(x - meadow.Lane) > LaneHalf + 34 && Seen(q)) from ??= x;
                    else if (from is { } start)
                    {
                        if (x - start > 2 * shortest) yield return new(crop, new((start + x) / 2, y + Bend((start + x) / 2)), (x - start) / 2, n++);
                        from = null;
                    }
                }
            }
    }

    /// <summary>Earth shows along the rows alone, so that no field ends at a line.</summary>
    void Soil(Pic p, P mid)
    {
        foreach (var row in Rows)
        {
            string earth = row.Crop is Crop.Wheat or Crop.Sheaves ? "#E9BE70" : "#B98D6A";
            string Bed(double more, double high, double down) => G.Blob([.. Enumerable.Range(0, 32).Select(i =>
            {
                double turn = Math.Tau * i / 32, x = row.At.X + Math.Cos(turn) * (row.Half + more);
                return new P(x, row.At.Y + Bend(x) - Bend(row.At.X) + down + Math.Sign(Math.Sin(turn)) * Math.Pow(Math.Abs(Math.Sin(turn)), 0.4) * high * (1 + 0.2 * Wave(x / 50, row.Seed + Math.Sign(Math.Sin(turn))))) + mid;
            })]);
            p.Fill(Bed(30, 36, 4), "#FFFFFF", 0.8).Fill(Bed(18, 25, 2), Pal.Mix(earth, Side, 0.5)).Fill(Bed(16, 21, 6), earth);
        }
        foreach (var meadow in Meadows)
        {
            P[] lane = [.. LaneOf(meadow).Select(q => q + mid)];
            p.Fill(Strip(lane, LaneHalf + 8, 0.12, 3), Pal.Mix(_land.Path, _land.Clear, 0.5)).Fill(Strip(lane, LaneHalf - 6, 0.16, 5), _land.Path);
        }
    }

    /// <summary>From the nearest road through the gate to the last row.</summary>
    P[] LaneOf(Meadow meadow)
    {
        P gate = Gate(meadow), road = _streets.SelectMany(s => Along(s)).MinBy(q => (q - gate).Length + (q.Y > gate.Y ? 900 : 0));
        return [road, P.Mix(road, gate, 0.55) + new P((gate.X - road.X) * 0.2, 0), gate, gate + new P(6, 110), new(meadow.Lane - 6, meadow.At.Y + meadow.Ry * 0.75)];
    }

    P Gate(Meadow meadow) => Upper(meadow, meadow.Lane);

    /// <summary>Where a field begins below the road.</summary>
    P Upper(Meadow meadow, double x)
    {
        double y = meadow.At.Y - meadow.Ry;
        while (y < meadow.At.Y && Cut(meadow, new(x, y)) < 8) y += 6;
        return new(x, y);
    }

    /// <summary>What the game stands on the fields: a fence for each, and its rows.</summary>
    public static IEnumerable<(string Name, Func<Pic> Make)> Farm()
    {
        var ground = Of(1);
        return [("Gate", OpenGate), .. ground.Fences.Select((posts, i) => ($"Paling{i}", (Func<Pic>)(() => Paling(posts)))), .. ground.Rows.Select((row, i) => ($"Row{i}", (Func<Pic>)(() => Grown(row))))];
    }

    /// <summary>Posts along the road, a few to each piece; the first of a field stand beside its gate.</summary>
    P[][] Fences => _fences ??= [.. Meadows.SelectMany(meadow => new[] { -1, 1 }.SelectMany(side => Posts(meadow, side).ToArray() is var posts ? Enumerable.Range(0, (posts.Length + 2) / 4).Select(i => posts.Skip(4 * i).Take(5).ToArray()) : []))];
    P[][]? _fences;

    IEnumerable<P> Posts(Meadow meadow, int side)
    {
        const double apart = 74;
        P last = Gate(meadow);
        for (double x = last.X + side * (LaneHalf + 24); Math.Abs(x - meadow.At.X) < meadow.Rx * 0.95; x += side * apart)
        {
            P q = Upper(meadow, x);
            if (Math.Abs(q.Y - last.Y) > apart) yield break;
            yield return last = q;
        }
    }

    static Pic Paling(P[] posts)
    {
        var p = new Pic();
        P[] at = [.. posts.Select(q => q - posts[0])];
        foreach (var (from, to) in at.Zip(at.Skip(1)))
            foreach (double high in new[] { 17.0, 37 }) p.Rod(from - new P(0, high), to - new P(0, high), 9, Pal.Wood);
        foreach (P q in at) p.Rod(q, q - new P(0, 52), 12, Pal.DarkWood).Fill(G.Ellipse(q.X, q.Y - 54, 10, 7), Pal.Snow.Light);
        // a lantern hangs on every other post
        P[] lit = [.. at.Where((_, i) => i % 2 == 1).Select(q => q + new P(0, -34))];
        foreach (P q in lit) p.Two(G.Rect(q.X - 9, q.Y - 12, 18, 24, 5), Pal.Iron, 3).Fill(G.Rect(q.X - 6, q.Y - 8, 12, 16, 4), Pal.FireYellow);
        var whole = new Pic().Cast(p).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
        foreach (var (i, q) in lit.Index()) whole.Points[$"Lantern{i}"] = q;
        return whole;
    }

    /// <summary>It stands open, towards the field.</summary>
    static Pic OpenGate()
    {
        var p = new Pic();
        P hinge = new(-LaneHalf - 24, 0), end = hinge + new P(24, 46);
        foreach (double high in new[] { 14.0, 32, 50 }) p.Rod(hinge - new P(0, high), end - new P(0, high), 8, Pal.Wood);
        p.Rod(end, end - new P(0, 56), 9, Pal.Wood).Rod(hinge - new P(0, 14), end - new P(0, 50), 7, Pal.Wood);
        foreach (double x in new[] { hinge.X, -hinge.X }) p.Rod(new(x, 1), new(x, -76), 16, Pal.DarkWood).Fill(G.Ellipse(x, -78, 13, 8), Pal.Snow.Light);
        return new Pic().Cast(p).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
    }

    static Pic Grown(Row row)
    {
        var p = new Pic();
        double apart = row.Crop switch { Crop.Wheat => 40, Crop.Sheaves => 112, Crop.Cabbages => 70, _ => 92 };
        int count = Math.Max(1, (int)(2 * row.Half / apart));
        foreach (int i in Enumerable.Range(0, count))
        {
            double x = (i + 0.5 - count / 2.0) * apart, size = 0.94 + 0.12 * (i * 7 % 5) / 4;
            P at = new(x, Bend(row.At.X + x) - Bend(row.At.X));
            if (row.Crop == Crop.Wheat) Wheat(p, at, size, i + row.Seed);
            else p.Add(row.Crop switch { Crop.Sheaves => Art.Land.Sheaf(1.1), Crop.Cabbages => Cabbage(), _ => Pumpkin() }, at.X, at.Y, scale: size);
        }
        return row.Crop == Crop.Sheaves ? p : new Pic().Cast(p).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
    }

    static readonly Tone Gold = new("#FFE68C", "#FFC945", "#E29A30", "#8E5A28");

    /// <summary>A handful that still stands: heavy ears on thin straw, no two of them leaning alike. Here and there snow lies on them.</summary>
    static void Wheat(Pic p, P at, double size, int n)
    {
        double lean = 5 * Math.Sin(n * 2.3);
        p.Fill(G.Rect(at.X - 21, at.Y - 34, 42, 38, 6), Gold.Shade);
        foreach (var (x, high) in new[] { (-13.0, 34.0), (13, 38), (0, 47) })
        {
            P foot = at + new P(x * 0.6, 4), ear = at + new P(x * 1.25 + lean, -high * size - 5 * Math.Sin(n * 1.7 + x));
            p.Rod(foot, ear, 10, Gold).Two(G.Round(0.7, ear + new P(-10, 2), ear + new P(-9, -15), ear + new P(lean * 0.4, -29), ear + new P(9, -15), ear + new P(10, 2), ear + new P(0, 11)), Gold, 4);
        }
        if (n % 9 < 2) p.Fill(G.Blob(at + new P(-22, -50 * size), at + new P(-6, -74 * size), at + new P(14, -72 * size), at + new P(26, -50 * size), at + new P(3, -55 * size)), Pal.Snow.Light);
    }

    static Pic Cabbage() => new Pic().Two(G.Round(0.7, new(-32, -10), new(-24, -32), new(0, -40), new(25, -32), new(32, -10), new(18, 5), new(-18, 5)), Pal.Green, 8)
        .Two(G.Ellipse(-1, -22, 18, 17), new("#D8F3A0", "#A6DE62", "#5FB548", "#36854A"), 5).Fill(G.Blob(new(-19, -32), new(-8, -45), new(12, -43), new(20, -30), new(2, -33)), Pal.Snow.Light);

    static Pic Pumpkin() => new Pic().Two(G.Round(0.6, new(12, 2), new(26, -16), new(50, -10), new(40, 5)), Pal.Green, 4).Two(G.Ellipse(0, -22, 36, 27), Pal.Orange, 8)
        .Line(G.Curve(new(-12, -44), new(-19, -22), new(-12, 0)), Pal.Orange.Shade, 4.5).Line(G.Curve(new(12, -44), new(19, -22), new(12, 0)), Pal.Orange.Shade, 4.5)
        .Rod(new(0, -46), new(6, -60), 9, Pal.Green).Fill(G.Blob(new(-27, -36), new(-12, -52), new(10, -50), new(20, -42), new(0, -40)), Pal.Snow.Light);

    /// <summary>Whole, neither behind a roof nor before people.</summary>
    bool Seen(P q) => !Hides(q, 80) && !_houses.Any(h => Math.Abs(q.X - h.X) < 190 && q.Y - h.Y is > -250 and < 0);

    /// <summary>Fences, rows, and a lamp at each gate.</summary>
    IEnumerable<(string Kind, P At)> OnFields()
    {
        foreach (var meadow in Meadows)
        {
            yield return ("Gate", Gate(meadow) + new P(0, 1));
            yield return ("Lamp", Gate(meadow) + new P(LaneHalf + 50, 6));
        }
        foreach (var (i, posts) in Fences.Index()) yield return ($"Paling{i}", posts[0]);
        foreach (var (i, row) in Rows.Index()) yield return ($"Row{i}", row.At);
    }
}
