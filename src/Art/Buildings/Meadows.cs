namespace Brindlemoor.Art;

/// <summary>Hay land in the middle of the village: a mown field with large rolls of hay on it.</summary>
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

    /// <summary>How far a place lies within what was cut; less than nothing outside.</summary>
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

    /// <summary>Empty, and wide enough for all fields.</summary>
    Pic Farmland() => new(_w - 2 * Margin + 1000, _h - 2 * Margin + 800);

    /// <summary>All fields of a land, apart from its ground: they keep their colour by night.</summary>
    public static Pic Fields(int map)
    {
        var ground = Of(map);
        var p = ground.Farmland();
        P mid = new(p.W / 2, p.H / 2);
        ground.Soil(p, mid);
        return p;
    }

    /// <summary>What the evening lays on the stubble, to be tinted by the hour: firelight ends soon after the square.</summary>
    public static Pic Dusk(int map)
    {
        var ground = Of(map);
        var p = ground.Farmland();
        ground.Soil(p, new(p.W / 2, p.H / 2), isDusk: true);
        return p;
    }

    /// <summary>Stubble where the snow has melted, in rows that run as the land falls.</summary>
    void Soil(Pic p, P mid, bool isDusk = false)
    {
        const double row = 46;
        // full gold is for what stands and what lies on it
        string green = "#AECB76", light = "#D2E292";
        foreach (var meadow in Meadows)
        {
            P at = meadow.At + mid;
            var far = Open(meadow);
            string Edge(double more, double lobes = 1) => Outline(at, turn => Along(meadow, turn, far(turn)), more, lobes);
            if (isDusk)
            {
                // the square keeps its own colour; beyond it begins softly: an edge would be seen from afar
                const int coats = 7;
                p.Inside(Edge(0), G.Ellipse(mid.X, mid.Y + 40, 820, 580), Defs.Radial((0.38, "#FFFFFF", 0), (0.42, "#F4FEFF", 0.88), (0.75, "#D8F2FF", 0.7), (1, "#CCE6FF", 0.5)));
                for (int i = 0; i < coats; i++)
                    p.Inside(Edge(-24 * i), G.Ellipse(mid.X, mid.Y + 40, 960, 680), Defs.Radial((0, "#2E7A6E", 0), (0.32, "#2E7A6E", 0), (0.5, "#2E7A6E", 0.04), (0.8, "#2C6A84", 0.07), (1, "#2C6A84", 0.07)));
                continue;
            }
            var stubble = new Pic().Fill(Edge(0), green);
            for (int i = (int)(-meadow.Ry * 1.6 / row); i * row < meadow.Ry * 1.6; i++)
            {
                P on = at + new P(0, i * row);
                // cut in broad lands, each the other way
                if ((i + 60) % 6 < 3) stubble.Fill(Swath(on + new P(0, row / 2), meadow.Rx * 1.2, row / 2 + 1), "#7DA850", 0.3);
                stubble.Fill(Swath(on, meadow.Rx * 1.2, 14), light, 0.6);
            }
            Wheels(stubble, mid);
            Left(stubble, meadow, mid);
            // the ground isn't even, and neither is the light on it
            for (int i = 0; i < 16; i++)
            {
                double wide = 120 + 130 * Chance(i + 2900);
                P q = at + Along(meadow, i * 2.4, 0.95 * Math.Sqrt((i + 0.5) / 16));
                stubble.Fill(G.Ellipse(q.X, q.Y, wide, wide * 0.42), i % 2 == 0 ? Defs.Radial((0, "#FFF6CC", 0.8), (0.5, "#FFF6CC", 0.5), (1, "#FFF6CC", 0)) : Defs.Radial((0, "#A48A6C", 0.36), (0.5, "#A48A6C", 0.2), (1, "#A48A6C", 0)), solid: false);
            }
            // warm around the fire alone
            stubble.Fill(Edge(0), Defs.Radial((0, "#FFE2A0", 0.5), (0.5, "#FFE2A0", 0.12), (0.62, "#FFE2A0", 0)), solid: false);
            Melted(p, Edge, stubble);
            Unmown(p, turn => at + Along(meadow, turn, far(turn)), at);
        }
    }

    /// <summary>How far a meadow is open in each direction: calmer than what lies around it.</summary>
    Func<double, double> Open(Meadow meadow)
    {
        const int turns = 120;
        IEnumerable<int> Near(int i) => Enumerable.Range(i - 3 + turns, 7).Select(static k => k % turns);
        double[] free = [.. Enumerable.Range(0, turns).Select(i => Reach(meadow, Math.Tau * i / turns))], calm = [.. free.Select((_, i) => Near(i).Min(k => free[k]))], reach = [.. free.Select((_, i) => Near(i).Average(k => calm[k]) - 0.03)];
        return turn =>
        {
            double at = turn / Math.Tau * turns, from = Math.Floor(at);
            return double.Lerp(reach[(int)from % turns], reach[((int)from + 1) % turns], at - from);
        };
    }

    /// <summary>Its outline, so many pixels farther out: snow hangs into it in round lobes, each as wide as it likes.</summary>
    /// <param name="lobes">How much of them is seen.</param>
    string Outline(P at, Func<double, P> edge, double more, double lobes)
    {
        const int turns = 360, step = 5, calm = 5;
        P[] rough = [.. Enumerable.Range(0, turns).Select(i => edge(Math.Tau * i / turns))];
        P[] rim = [.. Enumerable.Range(0, turns).Select(i => Enumerable.Range(i - calm + turns, 2 * calm + 1).Aggregate(default(P), (sum, k) => sum + rough[k % turns]) * (1 / (2.0 * calm + 1)))];
        List<P> found = [];
        double far = 0, from = 0, wide = 90;
        int lobe = 0;
        foreach (var (i, q) in rim.Index())
        {
            P d = rim[(i + 1) % turns] - q, n = new P(d.Y, -d.X) * (1 / Math.Max(d.Length, 0.01));
            for (double on = 0; on < d.Length; on += step, far += step)
            {
                if (far - from > wide) (from, wide, lobe) = (from + wide, 84 + 66 * Chance(lobe + 2300), lobe + 1);
                double across = 2 * (far - from) / wide - 1;
                found.Add(at + q + d * (on / d.Length) + n * (more - lobes * (0.27 * wide * (0.86 - Math.Min(0.86, across * across)) - 6)));
            }
        }
        return G.Poly([.. found]);
    }

    /// <summary>Haymoor's stubble lies open all winter: while the fire burns it is golden.</summary>
    Pic Gilded()
    {
        const double rx = 900, ry = 700;
        var p = new Pic(2 * rx, 2 * ry);
        P mid = new(rx, ry);
        foreach (var meadow in Meadows)
        {
            var far = Open(meadow);
            p.Inside(Outline(meadow.At + mid, turn => Along(meadow, turn, far(turn)), -5, 1), G.Ellipse(rx, ry, rx, ry), Defs.Radial((0, "#B9C44C", 0.36), (0.4, "#A6C458", 0.3), (0.7, "#A6C458", 0.16), (1, "#A6C458", 0.06)));
        }
        return p;
    }

    static P Along(Meadow meadow, double turn, double far) => new(Math.Cos(turn) * meadow.Rx * 1.12 * far, Math.Sin(turn) * meadow.Ry * 1.12 * far);

    /// <summary>How far it is mown in that direction, as a share of its size.</summary>
    double Reach(Meadow meadow, double turn)
    {
        double far = 1;
        while (far > 0.2 && Cut(meadow, meadow.At + Along(meadow, turn, far)) < 0) far -= 0.012;
        return far;
    }

    /// <summary>Hay went home on carts: past the mill to the barn, and out by the upper gate.</summary>
    void Wheels(Pic p, P mid)
    {
        foreach (P[] way in new P[][] { [new(150, 190), new(300, 250), new(470, 260), new(590, 360), new(560, 470), new(470, 560)], [new(-150, 190), new(-330, 190), new(-450, 60), new(-430, -120), new(-330, -300)], [new(590, 360), new(700, 200), new(760, 40)] })
            foreach (double side in new[] { -17.0, 17 })
                p.Line(G.Curve([.. way.Select(q => q + mid + new P(side, side * 0.5))]), "#A98C66", 15, 0.5).Line(G.Curve([.. way.Select(q => q + mid + new P(side, side * 0.5 + 4))]), "#F6ECD6", 5, 0.7);
    }

    /// <summary>Snow that still lies between the rows, the more of it the farther from the fire.</summary>
    void Left(Pic p, Meadow meadow, P mid)
    {
        for (int i = 0; i < 90; i++)
        {
            P q = meadow.At + new P((Halton(i + 9, 2) - 0.5) * 2.2 * meadow.Rx, (Halton(i + 9, 3) - 0.5) * 2.2 * meadow.Ry);
            double edge = Cut(meadow, q);
            if (edge < 0 || Chance(i + 2700) * 230 < edge) continue;
            double half = 20 + 60 * Chance(i + 2720) * Chance(i + 2740), high = 5 + half * 0.1;
            // along the rows
            string Streak(double down) => G.Blob(new P[] { new(-half, half * 0.16), new(-half * 0.3, -high), new(half * 0.5, -high * 0.8 - half * 0.08), new(half, -half * 0.16), new(half * 0.4, high * 0.8 - half * 0.06), new(-half * 0.5, high + half * 0.08) }.Select(d => q + mid + d + new P(0, down)).ToArray());
            p.Fill(Streak(5), "#A98B86", 0.55).Fill(Streak(0), "#FFFFFF", 0.94);
        }
    }

    /// <summary>Where the scythe doesn't reach the grass stands high, and poppies and cornflowers in it.</summary>
    void Unmown(Pic p, Func<double, P> edge, P mid)
    {
        string[] petals = ["#F0533F", "#F0533F", "#FFFFFF", "#5F7FE8"];
        const int tufts = 90;
        for (int i = 0; i < tufts; i++)
        {
            double turn = Math.Tau * (i + 0.7 * Chance(i + 2300)) / tufts;
            if (Wave(turn * 2.2, 4) < 0.1) continue;
            P at = P.Mix(mid, edge(turn), 0.97 - 0.05 * Chance(i + 2350)) + new P(0, turn > Math.PI ? 34 : -2);
            Tuft(p, at, 0.9 + 0.6 * Chance(i + 2400), i % 3 == 0 ? "#8FA84A" : "#6F9A48");
            if (i % 2 == 0) p.Fill(G.Circle(at.X + 3, at.Y - 24, 7.5), petals[(int)(turn * 3) % 4]).Fill(G.Circle(at.X + 3, at.Y - 24, 2.6), "#3B3560");
        }
    }

    /// <summary>One cut of the scythe, so many pixels to each side.</summary>
    static string Swath(P at, double wide, double half) => G.Blob([.. Row(at, wide).Select(q => q - new P(0, half)), .. Row(at, wide).Reverse().Select(q => q + new P(0, half))]);

    /// <summary>All of Haymoor is mown the same way, as the land falls.</summary>
    static IEnumerable<P> Row(P at, double wide) => Enumerable.Range(-6, 13).Select(i => at + new P(i * wide / 6, -0.16 * i * wide / 6 + 20 * Math.Sin(i * 0.62)));

    /// <summary>What the game stands on the fields: a fence towards the road, and the hay.</summary>
    public static IEnumerable<(string Name, Func<Pic> Make)> Farm()
    {
        var ground = Of(1);
        return [.. ground.Fences.Select((posts, i) => ($"Paling{i}", (Func<Pic>)(() => Paling(posts)))), ("HayRoll", () => HayRoll(true)), ("HayRoll1", () => HayRoll(false)), .. ground.Halves.Select(row => (row.Name, (Func<Pic>)(() => Corn(row.Rows.Select(line => line.Select(q => q - row.At).ToArray()), row.At.Length < 500 ? Ripe : Frosted))))];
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
        .. Acres.Take(Uncut).Skip(1).Select(acre => ("Wheat2", acre.At, Furrows[^1])), .. Acres.Take(1).Select(acre => ("Wheat3", acre.At, Furrows[0].Select(row => row.Where(q => !IsCut(q)).ToArray()).Where(static row => row.Length > 4).ToArray())),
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
