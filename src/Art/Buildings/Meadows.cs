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

    /// <summary>In the evening firelight ends soon after the square: the stubble stays green, or it would be one with the hay and the boards.</summary>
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
        string green = "#AECB76", light = "#D2E292", furrow = "#7FA257";
        foreach (var meadow in Meadows)
        {
            P at = meadow.At + mid;
            var far = Open(meadow);
            string Edge(double more, double lobes = 1) => Outline(meadow, at, far, more, lobes);
            if (isDusk)
            {
                // it begins softly: an edge would be seen from afar
                const int coats = 7;
                p.Inside(Edge(0), G.Ellipse(mid.X, mid.Y + 40, 820, 580), Defs.Radial((0, "#B4F08C", 0.9), (0.45, "#A4EC8C", 0.86), (0.75, "#98E492", 0.7), (1, "#90D8A0", 0.5)));
                for (int i = 0; i < coats; i++)
                    p.Inside(Edge(-24 * i), G.Ellipse(mid.X, mid.Y + 40, 960, 680), Defs.Radial((0, "#2E7A6E", 0), (0.32, "#2E7A6E", 0), (0.5, "#2E7A6E", 0.04), (0.8, "#2C6A84", 0.07), (1, "#2C6A84", 0.07)));
                continue;
            }
            var stubble = new Pic().Fill(Edge(0), green);
            for (int i = (int)(-meadow.Ry * 1.6 / row); i * row < meadow.Ry * 1.6; i++)
            {
                P on = at + new P(0, i * row);
                // cut in broad lands, each the other way
                if ((i + 60) % 6 < 3) stubble.Fill(Swath(on + new P(0, row / 2), meadow.Rx * 1.2, row / 2 + 1), "#7DA850", 0.5);
                stubble.Fill(Swath(on, meadow.Rx * 1.2, 14), light, 0.9);
                // snow stays in the furrows, the longer the farther away from the fire
                foreach (var (k, q) in Ground.Along([.. Row(on + new P(0, 19), meadow.Rx * 1.2)], 8).Index())
                    if (Chance(k * 5 + i * 37 + 2500) < 0.1 + (q - mid).Length / 1100) stubble.Line(G.Line(q - new P(11, -2), q + new P(11 + 12 * Chance(k + i * 9), -3)), "#F8FAFF", 7 + 4 * Chance(k + i * 3));
                foreach (var (k, q) in Ground.Along([.. Row(on + new P(0, row / 2 + 2), meadow.Rx * 1.2)], 14).Index())
                    if (Wave(q.X / 210, i) > 0.1 && Chance(k * 7 + i * 46 + 2000) < 0.8) stubble.Line(G.Line(q, q + new P(5 * Chance(k + 2100) - 1, -9 - 6 * Chance(k + 2200))), furrow, 4.5);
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
            // grass shines through the thin snow around it, ever less
            foreach (var (more, strong) in new[] { (84.0, 0.12), (62, 0.16), (42, 0.22), (24, 0.32), (10, 0.5) }) p.Fill(Edge(more, 0.5), "#CFE0A8", strong);
            p.Clipped(stubble, 0, 0, Edge(0));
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

    string Outline(Meadow meadow, P at, Func<double, double> far, double more, double lobes) =>
        G.Blob([.. Enumerable.Range(0, 360).Select(static i => Math.Tau * i / 360).Select(turn => at + Along(meadow, turn, far(turn) + lobes * Lobes(turn)) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * more)]);

    /// <summary>Haymoor's stubble lies open all winter: while the fire burns it is golden.</summary>
    Pic Gilded()
    {
        const double rx = 900, ry = 700;
        var p = new Pic(2 * rx, 2 * ry);
        P mid = new(rx, ry);
        foreach (var meadow in Meadows)
            p.Inside(Outline(meadow, meadow.At + mid, Open(meadow), -3, 1), G.Ellipse(rx, ry, rx, ry), Defs.Radial((0, "#B9C44C", 0.36), (0.4, "#A6C458", 0.3), (0.7, "#A6C458", 0.16), (1, "#A6C458", 0.06)));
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
        for (int i = 0; i < 260; i++)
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
        const int tufts = 190;
        for (int i = 0; i < tufts; i++)
        {
            double turn = Math.Tau * (i + 0.7 * Chance(i + 2300)) / tufts;
            if (Wave(turn * 2.2, 4) < -0.12) continue;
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
        return [.. ground.Fences.Select((posts, i) => ($"Paling{i}", (Func<Pic>)(() => Paling(posts)))), ("HayRoll", HayRoll), .. ground.Crops.Select((crop, i) => ($"Wheat{i}", (Func<Pic>)(() => ground.Wheat(crop.Back, crop.Near))))];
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

    /// <summary>What nobody has cut yet, in whole fields: their far and their near edge, from the left to the right.</summary>
    (P At, P[] Back, P[] Near)[] Crops => _crops ??= [.. Meadows.SelectMany(meadow => new[] { Crop(meadow, -340, -84, 0), Crop(meadow, 176, 390, 0) })];
    (P At, P[] Back, P[] Near)[]? _crops;

    /// <summary>So far apart its edges are measured.</summary>
    const int Drill = 15;

    /// <summary>Along the upper edge of the meadow, and on its right side down to the bales.</summary>
    (P At, P[] Back, P[] Near) Crop(Meadow meadow, double from, double to, double down)
    {
        const double strip = 66, besideMill = 474, room = 34;
        List<P> back = [], near = [];
        for (double x = from; x < to; x += Drill)
        {
            double top = meadow.At.Y - meadow.Ry;
            while (top < meadow.At.Y && Cut(meadow, new(x, top)) < room) top += 5;
            double foot = top, most = top + strip + Math.Max(0, down - top - strip) * Ease((x - besideMill) / 36);
            while (foot < most && Cut(meadow, new(x, foot)) >= room) foot += 5;
            if (foot - top < 40) continue;
            back.Add(new(x, top));
            near.Add(new(x, foot));
        }
        // its ends are round
        for (int i = 0; i < 3; i++)
            foreach (int k in new[] { i, back.Count - 1 - i }) (back[k], near[k]) = (back[k] + new P(0, 26 - 10 * i - 3 * i * i), near[k] - new P(0, 17 - 7 * i - i * i));
        // whoever stands before its upper part is seen
        P at = new((back[0].X + back[^1].X) / 2, Math.Max(back.Min(static q => q.Y) + strip, near.Max(static q => q.Y) - 290));
        return (at, [.. back.Select(q => q - at)], [.. near.Select(q => q - at)]);
    }

    /// <summary>One field with one outline, sown in rows: behind each row of ears one sees the next, and the wind has laid them all to the right.</summary>
    Pic Wheat(P[] back, P[] near)
    {
        const double row = 27, ear = 13;
        Tone wheat = new("#FFE294", "#F3C558", "#CF943C", "#8A6238");
        double High(double x) => 34 + 6 * Wave(x / 90, 3);
        var p = new Pic();
        int rows = (int)Math.Ceiling(back.Zip(near).Max(static q => q.Second.Y - q.First.Y) / row);
        for (int i = 0; i <= rows; i++)
        {
            // the last one runs along the near edge
            P[] foot = [.. back.Zip(near).Where(q => q.First.Y + (i - 1) * row < q.Second.Y).Select(q => q.First with { Y = Math.Min(q.First.Y + i * row, q.Second.Y) })];
            if (foot.Length < 3) continue;
            p.Fill(G.Round(0.4, [.. foot.Select(q => q - new P(0, High(q.X) - 12)), .. foot.Reverse()]), wheat.Shade);
            for (double x = foot[0].X + 4 + i % 2 * ear / 2; x < foot[^1].X; x += ear)
            {
                P at = new(x, foot[Math.Clamp((int)((x - foot[0].X) / Drill), 0, foot.Length - 1)].Y);
                double high = High(x) + 5 * Chance((int)x + i * 71 + 6000);
                p.Line(G.Line(at - new P(0, 3), at - new P(-2, high - 14)), wheat.Deep, 3, 0.55);
                // gusts run over the field
                Ear(at - new P(-3, high), Wave(at.X / 120 + at.Y / 60, 2) > 0.1 ? wheat.Light : wheat.Base);
            }
        }
        return new Pic().Add(p.Outline(3, Art.Land.SoftInk), 0, 0);

        void Ear(P at, string colour) => p.Fill(G.Round(0.8, at + new P(-5, 19), at + new P(-4, 4), at + new P(5, -9), at + new P(7, 5), at + new P(2, 20)), colour);
    }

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
        // whoever rolled it left a lantern at its foot
        p.Two(G.Rect(-86, -10, 20, 28, 5), Pal.Iron, 3).Fill(G.Rect(-82, -6, 12, 19, 4), Pal.FireYellow);
        var whole = new Pic().Add(new Pic().Cast(p).Add(p.Outline(5, Art.Land.SoftInk), 0, 0), 0, 0, scale: Bale);
        whole.Points["Lantern"] = new P(-76, 4) * Bale;
        whole.Points["Glow"] = new P(-40, 24) * Bale;
        return whole;
    }

    /// <summary>As high as whoever rolled it.</summary>
    const double Bale = 0.54;

    /// <summary>By night the fire lies on the end that it sees.</summary>
    internal static Pic FirelitHay() => HayRoll().Dark().Add(new Pic().Fill(G.Ellipse(-30, -50, 47, 55), "#8A5420"), 0, 0, scale: Bale);

    IEnumerable<(string Kind, P At)> OnFields() =>
        [.. Fences.Select((posts, i) => ($"Paling{i}", posts[0])), .. Crops.Select(static (crop, i) => ($"Wheat{i}", crop.At)), .. Meadows.SelectMany(meadow => meadow.Rolls.Select(roll => ("HayRoll", meadow.At + new P(roll.U * meadow.Rx, roll.V * meadow.Ry))))];
}
