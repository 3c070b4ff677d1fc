namespace Brindlemoor.Art;

/// <summary>Farm land in the middle of the village: green rows of winter rye, and large rolls of hay.</summary>
public sealed partial class Ground
{
    /// <param name="Rolls">Where hay lies, from -1 to 1 across and down.</param>
    sealed record Meadow(P At, double Rx, double Ry, params (double U, double V)[] Rolls);

    /// <summary>All that lies within the ring road.</summary>
    Meadow[] Meadows => _map == 1 ?
    [
        new(new(120, 120), 700, 510, (0.56, 0.5), (0.7, 0.4)),
    ] : [];

    bool OnField(P q, double room) => Meadows.Any(meadow => Cut(meadow, q) > -room);

    /// <summary>How far a place lies within what was sown; less than nothing outside.</summary>
    double Cut(Meadow meadow, P q)
    {
        double x = Math.Abs(q.X - meadow.At.X) / meadow.Rx, y = Math.Abs(q.Y - meadow.At.Y) / meadow.Ry;
        // its corners are round
        double far = Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0);
        return far > 1.6 ? -meadow.Ry : Math.Min((1 - far) * meadow.Ry, Room(q));
    }

    /// <summary>How much land there is around a place before a way or a yard begins.</summary>
    double Room(P q)
    {
        // the cart road to the fire leads over the field, and hay is kept where it grew
        P fire = new(-24, Front);
        double room = _streets.Index().Where(s => s.Item[0] != fire && s.Item[^1] != fire).Min(s => Distance(q, s.Item) - Wide(s.Index) - 36);
        foreach (P h in _houses.Where(h => h.Length > 10 && !_barns.Contains(h)))
        {
            bool home = _homes.Contains(h);
            P d = q - h - new P(0, 26);
            double x = Math.Abs(d.X) / (home ? 305 : 205), y = Math.Abs(d.Y) / (home ? 140 : 122);
            room = Math.Min(room, (Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0) - 1) * 170);
        }
        foreach (P g in _gardens) room = Math.Min(room, (new P((q - g).X / (FriendsGarden.HalfWidth + 60), (q - g).Y / (FriendsGarden.HalfDepth + 60)).Length - 1) * 200);
        return room;
    }

    /// <summary>Winter rye, in rows that run as the land falls: tufts in the shade of the next ones, thick in one place and thin in another.</summary>
    void Rye(Pic p, Func<double, double, P> at)
    {
        const double wide = 820, high = 640, apart = 54, plant = 25;
        var (shade, dark, green, tips) = ("", "", "", "");
        for (int row = (int)(-high / apart); row * apart < high; row++)
            for (int i = (int)(-wide / plant); i * plant < wide; i++)
            {
                P q = at(0, 0) + Fall(i * plant + 9 * Wave(i * 2.9, row), row * apart + 5 * Wave(i * 3.7, row + 2));
                double grown = 0.95 + 0.3 * Wave(i * 0.21 + row * 0.6, 2) + 0.12 * Wave(i * 5.3, row);
                if (Wave(i * 0.16 + row * 1.9, row) > 0.62) continue;
                P Q(double x, double y) => q + new P(x, y) * grown;
                shade += G.Ellipse(q.X + 5, q.Y + 2, 19 * grown, 8 * grown);
                dark += G.Curve(Q(-3, 1), Q(-10, -9), Q(-17, -14)) + G.Curve(Q(4, 1), Q(12, -8), Q(19, -12));
                green += G.Curve(Q(-1, 1), Q(-5, -14), Q(-9, -25)) + G.Curve(Q(2, 1), Q(7, -13), Q(11, -22));
                tips += G.Curve(Q(0, 0), Q(1, -15), Q(3, -30));
            }
        p.Fill(shade, "#6FA04E", 0.55).Line(dark, "#5E9A4C", 6.5).Line(green, "#79B153", 6.5).Line(tips, "#A9D06A", 6);
        // between the rows the last snow lies longest
        for (int i = 0; i < 17; i++) Streak(p, at(i * 2.4, 0.6 + 0.016 * i), 26 + 40 * Chance(i + 5300));
    }

    /// <summary>Thin snow along a row.</summary>
    void Streak(Pic p, P at, double half)
    {
        string Snow(double high, double down) => G.Blob([.. new[] { (-1.0, 0.2), (-0.5, -0.7), (0.1, -1), (0.6, -0.6), (1, 0.1), (0.5, 0.8), (-0.1, 0.6), (-0.6, 1) }.Select(q => at + Fall(q.Item1 * half, q.Item2 * high + down))]);
        p.Fill(Snow(13, 5), "#4E8A58", 0.5).Fill(Snow(13, 1), Pal.Mix(_land.Clear, Shaded, 0.7)).Fill(Snow(10, -2), "#FFFFFF");
    }

    /// <summary>What the game stands on the fields: a fence towards the road, and the hay.</summary>
    public static IEnumerable<(string Name, Func<Pic> Make)> Farm()
    {
        var ground = Of(1);
        return [.. ground.Fences.Select((posts, i) => ($"Paling{i}", (Func<Pic>)(() => Paling(posts)))), ("HayRoll", () => HayRoll(true)), ("HayRoll1", () => HayRoll(false)), .. ground.Halves.Select(row => (row.Name, (Func<Pic>)(() => Corn([.. row.Rows.Select(line => line.Select(q => q - row.At).ToArray())], row.At.Length > 500))))];
    }

    /// <summary>Posts along the road, a few to each piece.</summary>
    P[][] Fences => _fences ??= [.. Meadows.Select(meadow => Posts(meadow).ToArray()).SelectMany(posts => Enumerable.Range(0, (posts.Length + 2) / 4).Select(i => posts.Skip(4 * i).Take(5).ToArray()))];
    P[][]? _fences;

    IEnumerable<P> Posts(Meadow meadow)
    {
        const double apart = 74;
        for (double x = meadow.At.X - meadow.Rx * 0.64; x < meadow.At.X + meadow.Rx * 0.48; x += apart)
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

    /// <summary>Nobody is ever between its rows, so each half of the bow is one piece, and all of it is behind the fire; so is the field that is still to be cut.</summary>
    IEnumerable<(string Name, P At, P[][] Rows)> Halves =>
    [
        .. from half in Bow.SelectMany(static row => new[] { -1, 1 }.Select(side => (Side: side, Row: row.Where(q => q.X * side >= -6).ToArray()))).Where(static half => half.Row.Length > 3).GroupBy(static half => half.Side)
        select ($"Wheat{(half.Key + 1) / 2}", new P(half.Key > 0 ? 330 : -200, Math.Min(-14, half.Max(static one => one.Row.Min(static q => q.Y)))), half.Select(static one => one.Row).ToArray()),
        .. Acres.Take(Uncut).Select(acre => ("Wheat2", acre.At, Furrows[0].Select(row => row.Where(q => !IsCut(q)).ToArray()).Where(static row => row.Length > 4).ToArray())),
    ];

    /// <summary>Rolled up where it was mown.</summary>
    static Pic HayRoll()
    {
        const double rx = 52, ry = 60;
        P near = new(-30, -ry + 10), far = new(44, -ry - 14);
        P Rim(P mid, double turn, double k = 1) => mid + new P(Math.Cos(turn * Math.Tau) * rx * k, Math.Sin(turn * Math.Tau) * ry * k);
        P[] Arc(P mid, double from, double to, double k = 1) => [.. Enumerable.Range(0, 13).Select(i => Rim(mid, from + (to - from) * i / 12, k))];
        // seen from its end, with its length going away to the right
        var p = new Pic().Two(G.Poly([.. Arc(near, 0.2, 0.7), .. Arc(far, 0.7, 1.2)]), Pal.Straw, 12);
        foreach (double along in new[] { 0.36, 0.7 }) p.Line(G.Curve(Arc(P.Mix(near, far, along), 0.76, 1.18)), Pal.Straw.Deep, 4);
        p.Fill(G.Poly([.. Arc(near, 0, 1)]), Pal.Straw.Shade).Fill(G.Poly([.. Arc(near, 0, 1, 0.92)]), Pal.Straw.Light);
        p.Line(G.Curve([.. Enumerable.Range(0, 34).Select(i => Rim(near, i / 12.0, 0.08 + 0.021 * i))]), Pal.Straw.Shade, 6);
        p.Fill(G.Round(0.8, [.. Arc(near, 0.66, 0.86).Select(q => q + new P(0, -3)), Rim(P.Mix(near, far, 0.4), 0.86) + new P(4, 6), Rim(P.Mix(near, far, 0.7), 0.88), .. Arc(far, 0.89, 0.7).Select(q => q + new P(0, -4))]), Pal.Snow.Light);
        return p;
    }

    /// <summary>Whoever rolled it left a lantern there, on a crook before it.</summary>
    static Pic HayRoll(bool isLit)
    {
        var p = HayRoll();
        if (isLit) p.Add(Crook(), -108, 34, scale: 1.25);
        var whole = new Pic().Add(new Pic().Cast(p).Add(p.Outline(5, Art.Land.SoftInk), 0, 0), 0, 0, scale: Bale);
        if (!isLit) return whole;
        whole.Points["Lantern"] = new P(-140, -66) * Bale;
        whole.Points["Glow"] = new P(-138, 34) * Bale;
        return whole;
    }

    static Pic Crook()
    {
        var p = new Pic().Rod(new(0, 4), new(0, -118), 11, Pal.DarkWood).Rod(new(4, -116), new(-32, -122), 10, Pal.DarkWood).Rod(new(-26, -118), new(-26, -106), 4, Pal.Iron);
        return p.Two(G.Rect(-44, -106, 36, 46, 8), Pal.Iron, 4).Fill(G.Rect(-38, -97, 24, 30, 6), Pal.FireOrange).Fill(G.Ellipse(-26, -80, 9, 12), Pal.FireYellow);
    }

    /// <summary>As high as whoever rolled it.</summary>
    const double Bale = 0.54;

    IEnumerable<(string Kind, P At)> OnFields() =>
        [.. Fences.Select((posts, i) => ($"Paling{i}", posts[0])), .. Halves.Select(static row => (row.Name, row.At)), .. Meadows.SelectMany(meadow => meadow.Rolls.Select((roll, i) => (i == 0 ? "HayRoll" : "HayRoll1", meadow.At + new P(roll.U * meadow.Rx, roll.V * meadow.Ry))))];
}
