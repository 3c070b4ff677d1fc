namespace Brindlemoor.Art;

/// <summary>Hot springs and frozen lakes, and what leads across them.</summary>
public sealed partial class Ground
{
    /// <summary>What hot water leaves behind, and its own colours from the shallows to the deep.</summary>
    static readonly Tone Sinter = new("#FFF9EE", "#F0DFC8", "#CDB096", "#8C6F68");
    internal static readonly string[] Depths = ["#DCFFF2", "#A2F4E4", "#64E4DC", "#38D2D4", "#22B6C0"];
    /// <summary>In the shade of its bank.</summary>
    const string Below = "#1898AE";

    /// <summary>A warm spring around the plaza: one steps down into it over stones, and the furnace stands on an island.</summary>
    void Moat(Pic p, P mid)
    {
        string Basin(double k, double down = 0) => Rough(mid + new P(0, 32 + down), 452 * k, 308 * k, 3, 0.025);
        string Island(double more, double down = 0) => Rough(mid + new P(0, 34 + down), 346 + more, 222 + more * 0.8, _map, 0.02);
        string basin = Basin(1);
        Slabs(p, mid + new P(0, 32), 452, 308, 34);
        p.Line(basin, Art.Land.SoftInk, 7).Fill(basin, Sinter.Deep).Shifted(basin, 0, 10, Sinter.Shade).Shifted(basin, 0, 20, Sinter.Deep);
        var water = new Pic { Shines = true }.Shifted(basin, 0, 23, Below);
        string mouth = Rough(mid + new P(0, 32), 504, 344, 3, 0);
        water.Inside(basin, Basin(0.97, 17), Depths[1]).Inside(basin, Basin(0.955, 17), Depths[3]);
        // what comes in cuts through the shade
        foreach (var (more, colour, ragged) in Currents) water.Inside(mouth, Brook(Rill, mid, more, ragged), colour);
        // deepest in the middle
        water.Inside(basin, Basin(0.92, 16), Depths[_isByNight ? 4 : 3]);
        p.Add(water.Fill(Island(36, 15), Depths[3]).Fill(Island(22, 15), Depths[2]).Fill(Island(11, 16), Depths[0]), 0, 0);
        p.Line(Island(0, 12), Art.Land.SoftInk, 6).Fill(Island(0, 12), Sinter.Shade).Fill(Island(0), Sinter.Light);
        // light that plays on moving water
        var waves = new Pic { Shines = true };
        for (int i = 0; i < 16; i++)
        {
            double a = Math.Tau * (i + 0.7 * Chance(i)) / 16, far = 0.84 + 0.1 * Chance(i + 60), w = 9 + 17 * Chance(i + 30);
            P q = mid + new P(Math.Cos(a) * 452 * far, 46 + Math.Sin(a) * 308 * far * 0.98);
            waves.Line(G.Curve(q + new P(-w, 2), q + new P(-w * 0.3, -3), q + new P(w * 0.3, 2), q + new P(w, -2)), i % 3 == 0 ? "#FFFFFF" : Depths[0], i % 3 == 0 ? 4.6 : 3.4, 0.9);
        }
        p.Add(waves, 0, 0);
        foreach (P[] way in Runnels)
        {
            P[] steps = [.. Along(way, 12)];
            Weir(p, steps, Enumerable.Range(1, steps.Length - 2).MinBy(i => Math.Abs(new P(steps[i].X / 470, (steps[i].Y - 32) / 324).Length - 1)), mid);
        }
        foreach (var bridge in Spans().Where(static bridge => bridge.Along.X == 0))
            Threshold(p, mid + bridge.At + new P(0, 0.8 * bridge.Reach + 8), 2.05 * bridge.Half + 12);
    }

    /// <summary>Where a brook meets the ring: the rim ends in two large stones, and the water runs over a step of flat ones.</summary>
    static void Weir(Pic p, P[] way, int at, P mid)
    {
        P on = way[at] + mid, d = way[at + 1] - way[at - 1], n = new P(-d.Y, d.X);
        (d, n) = (d * (1 / d.Length), n * (1 / n.Length));
        void Stone(P q, double rx, double ry, double high, Tone t)
        {
            string Top(double down) =>
                G.Round(0.75, [.. Enumerable.Range(0, 8).Select(i => Math.Tau * (i + 0.2) / 8)
                    .Select(a => q + new P(Math.Cos(a) * rx * (1 + 0.08 * Math.Sin(3 * a + q.X)), Math.Sin(a) * ry + down))]);
            p.Line(Top(high), Art.Land.SoftInk, 6).Line(Top(0), Art.Land.SoftInk, 6).Fill(Top(high), t.Shade).Fill(Top(0), t.Base).Shifted(Top(0), -3, -4, t.Light);
        }
        var fall = new Pic { Shines = true }.Line(G.Curve(on - n * 34 + d * 15, on + d * 21, on + n * 34 + d * 15), Depths[1], 15)
            .Line(G.Curve(on - n * 32 + d * 18, on + d * 25, on + n * 32 + d * 18), "#FFFFFF", 6);
        foreach (double k in new[] { -0.7, -0.1, 0.5 }) fall.Line(G.Curve(on + n * (34 * k) + d * 34, on + n * (34 * k + 6) + d * 42, on + n * (34 * k + 3) + d * 52), "#FFFFFF", 4, 0.85);
        p.Add(fall, 0, 0);
        foreach (double k in new[] { -25.0, 0, 25 }.OrderBy(k => (n * k).Y)) Stone(on + n * k + d * 3, 13, 8.5, 5, Pal.Stone);
        foreach (double side in new[] { -50.0, 50 }.OrderBy(k => (n * k).Y)) Stone(on + n * side, 24, 17, 11, Sinter);
    }

    /// <summary>What is seen of the water by night. Hot springs shine from below, brightest around the fire, whose light dances on them; a frozen brook keeps its blue.</summary>
    public static Pic Shine(int map)
    {
        var ground = Of(map);
        ground._isByNight = true;
        var p = ground.Draw().Dark();
        // the woods at the edge hide it
        if (!ground._land.Moat) return p.Fill(G.Rect(0, 0, p.W, p.H), Defs.Radial((0, "#000000", 0), (0.7, "#000000", 0), (0.84, "#000000", 1), (1, "#000000", 1)), solid: false);
        P mid = new(p.W / 2, p.H / 2);
        p.Fill(G.Rect(0, 0, p.W, p.H), Defs.Radial((0, "#000000", 0.4), (0.12, "#000000", 0.5), (0.2, "#000000", 0.64), (0.34, "#000000", 0.78), (1, "#000000", 0.82)), solid: false);
        // people bathe elsewhere: the ring is as dark as the sky but for the fire on it
        p.Fill(G.Ellipse(mid.X, mid.Y + 50, 480, 330), "#000000", 0.3);
        // thin strokes that taper, most of them before the fire
        for (int i = 0; i < 44; i++)
        {
            double turn = Math.PI * (0.5 + 0.42 * (2 * ground.Chance(i + 50) - 1) * (0.3 + 0.7 * ground.Chance(i + 51))), far = 0.8 + 0.15 * ground.Chance(i + 70), near = Math.Pow(Math.Sin(turn), 3), w = 12 + 34 * ground.Chance(i + 90) * near;
            P q = mid + new P(Math.Cos(turn) * 452 * far, 50 + Math.Sin(turn) * 308 * far);
            if (ground.Clear(q - mid, 62)) p.Fill(G.Blob(q - new P(w, 0), q - new P(0, 4.6), q + new P(w, 0), q + new P(0, 4.6)), i % 2 == 0 ? "#FFC058" : "#FF9A44", 0.14 + 0.34 * near);
        }
        // the land on the banks is turquoise too
        foreach (var (at, rx, strong) in ground.Corners.Where(static one => one.Kind.StartsWith("Baths", StringComparison.Ordinal))
            .Select(static one => (one.At, 130.0, 0.1)).Append((Lagoon.At, Lagoon.Rx + 170, 0.18)))
            p.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y, rx, rx * 0.6),
                Defs.Radial((0, "#2FB8D8", strong), (0.45, "#2FB8D8", strong * 0.87), (0.72, "#2FB8D8", strong / 3), (1, "#2FB8D8", 0)), solid: false);
        p.Add(ground.Lamplit(mid, 0.4), 0, 0);
        // the brooks are deep in their middle, and their banks stay dark
        foreach (P[] way in ground.Runnels)
            foreach (var (more, strength) in new[] { (-6.0, 0.45), (-15, 0.6) }) p.Fill(Brook(way, mid, more, 0), "#000000", strength);
        // around the square they shine, too, though less than the ring does
        foreach (P[] way in ground.Runnels) p.Fill(Brook(way, mid, 3, 0), "#2F88B8", 0.12);
        Shimmering(p, mid);
        MoonlitTea(p, mid);
        // so is the pool, which is as clear as glass along its stones
        p.Fill(ShoreOfBath(Lagoon.At + mid, 2), "#5CF6E4", 0.6);
        foreach (var (k, strength) in new[] { (0.86, 0.16), (0.68, 0.2), (0.46, 0.2) }) p.Fill(Rough(Lagoon.At + mid, Lagoon.Rx * k, Lagoon.Ry * k, 1, 0.08), "#000000", strength);
        // the pools in which all of it is born are dim
        var source = new Pic();
        ground.Cascade(source, mid);
        p.Add(source.Dark(), 0, 0, opacity: 0.06);
        // what stands in the water or over it is no glass
        var above = new Pic();
        foreach (var rock in ground.Brinks.Where(static brink => brink.IsSnowy)) ground.Terrace(above, rock, mid);
        ground.Dams(above, mid);
        p.Add(above.Dark(), 0, 0);
        return p;
    }

    /// <summary>By night the stones of the bath are warm on the side of the next candle. Around its middle.</summary>
    internal static Pic CandlelitRim()
    {
        var p = new Pic();
        foreach (var (stone, rx, _) in Of(3).Stones())
        {
            P at = stone - Lagoon.At, way = Art.Land.Wishes.MinBy(wish => (wish - at).Length) - at;
            if (1 - Ease((way.Length - 50) / 110) is > 0 and var near)
                p.Inside(G.Ellipse(at.X, at.Y, rx - 2, 0.66 * rx - 2), G.Ellipse(at.X + way.X * 0.5 * rx / way.Length, at.Y + way.Y * 0.4 * rx / way.Length, rx * 0.8, rx * 0.5),
                    "#FFA45C", 0.7 * near);
        }
        return p;
    }

    /// <summary>Late at night the sky lies on all land beyond the square: lamplight on trodden ways would be brown where it ends.</summary>
    public static Pic Night(int map)
    {
        var ground = Of(map);
        const string sky = "#2C50A4";
        var p = new Pic(ground._w, ground._h).Fill(G.Ellipse(ground._w / 2, ground._h / 2, 2000, 1200),
            Defs.Radial((0, sky, 0), (0.34, sky, 0), (0.52, sky, 0.3), (0.8, sky, 0.26), (1, sky, 0)));
        ground.MoonlitSnow(p, new(p.W / 2, p.H / 2));
        // the moon finds the backs of the dunes
        foreach (var (at, half, seed) in ground.Dunes)
        {
            double high = half * (0.24 + 0.08 * ground.Chance(seed + 31));
            P back = at + new P(p.W / 2, p.H / 2);
            p.Inside(Piled(back, half, high, seed).Beside(-high * 2.4, -40), G.Ellipse(back.X, back.Y - high * 0.9, half * 0.9, high * 1.7),
                Defs.Radial((0, "#6C8CE0", 0.4), (0.5, "#6C8CE0", 0.24), (1, "#90B0F8", 0)));
        }
        return p;
    }

    /// <summary>Flat stones around water, no two alike; snow stays on some of them.</summary>
    void Slabs(Pic p, P at, double rx, double ry, int count)
    {
        P On(double turn, double k) => at + new P(Math.Cos(turn) * (rx + k), Math.Sin(turn) * (ry + k * 0.8));
        for (int i = 0; i < count; i++)
        {
            double from = Math.Tau * (i + 0.05 + 0.2 * Chance(i + 400)) / count, to = Math.Tau * (i + 0.98 + 0.2 * Chance(i + 401)) / count, wide = 26 + 13 * Chance(i + 410);
            P on = On((from + to) / 2, 10) - at + new P(0, 26);
            // brooks lead through
            if (OnStream(on, 40)) continue;
            string Stone(double down, double inset) =>
                G.Round(0.35,
                    [.. new[] { On(from, -12), On((from + to) / 2, -12), On(to, -12), On(to, wide - inset), On((from + to) / 2, wide + 3 - inset),
                        On(from, wide - inset) }.Select(q => q + new P(0, down))]);
            p.Line(Stone(7, 0), Art.Land.SoftInk, 6).Line(Stone(0, 0), Art.Land.SoftInk, 6).Fill(Stone(7, 0), Sinter.Shade)
                .Fill(Stone(0, 0), i % 4 == 1 ? Pal.Mix(Sinter.Base, Sinter.Shade, 0.3) : Sinter.Base)
                .Shifted(Stone(0, 0), 4, 5, i % 4 == 1 ? Sinter.Base : Sinter.Light);
            if (i % 3 == 2) p.Line(G.Curve(On(from, wide - 4), On((from + to) / 2, wide - 1), On(to, wide - 4)), "#FFFFFF", 13);
        }
    }

    /// <summary>They stand above all light on the ground, and their foot lies behind them: whoever crosses walks on them.</summary>
    IEnumerable<(string Name, P Foot, Func<Pic> Make)> Bridges() =>
        from span in Spans().Index()
        let bridge = span.Item
        let foot = new P(0, -44 - 0.6 * bridge.Half - Math.Abs(bridge.Along.Y / bridge.Along.Length) * bridge.Reach)
        select ($"Bridge{_map}{span.Index}", bridge.At + foot, (Func<Pic>)(() =>
        {
            var whole = new Pic();
            if (_map == 2) whole.Add(Quarrelbridge(), -foot.X, -foot.Y);
            else Bridge(whole, new P(0, 0) - foot, bridge.Along, bridge.Half, bridge.Reach);
            return whole;
        }));

    /// <summary>A bridge wherever a way meets the water.</summary>
    List<(P At, P Along, double Half, double Reach)> Spans()
    {
        List<(P At, P Along, double Half, double Reach)> built = [];
        foreach (var (way, half, _) in Trails)
        {
            P[] q = [.. Along(way, 14)];
            for (int i = 1; i < q.Length - 1; i++)
            {
                double ring = Math.Sqrt(Math.Pow(q[i].X / 400, 2) + Math.Pow((q[i].Y - 38) / 264, 2));
                if (!(_land.Moat && Math.Abs(ring - 1) < 0.05) && !Brooks.Concat(Runnels).Any(way => Distance(q[i], way) < 9) || built.Any(b => (b.At - q[i]).Length < 90)) continue;
                // the one before the fire leads straight to it
                bool isInFront = _land.Moat && Math.Abs(q[i].X) < 120;
                built.Add((q[i], isInFront ? new(0, 1) : _land.Moat || _map == 2 ? Squared(q[i + 1] - q[i - 1]) : q[i + 1] - q[i - 1], Math.Max(half + 6, _map == 2 ? 42 : 34), _map == 2 ? 92 : ring < 1.4 ? 76 : 66));
            }
        }
        return built;
    }

    /// <summary>Warmwater's bridges lie as its houses stand. Those that lead away from us lean only a little with their ways: enough to show that they are arched.</summary>
    static P Squared(P along) => Math.Abs(along.Y) > 0.92 * along.Length ? new(along.X * along.Y > 1 ? 0.42 : -0.42, 0.91) : Math.Abs(along.Y) > 0.55 * along.Length
        ? Iso.At(0, 1, 0) : Iso.At(1, 0, 0);

    /// <summary>All bridges, and once more the near sides of those that lead across the picture: they stand before whoever is on them.</summary>
    internal static IEnumerable<(string Name, Func<Pic> Make)> Crossings() => Lands.Keys.Select(Of).SelectMany(static land => land.Bridges().Concat(land.NearRails()))
        .Select(static piece => (piece.Name, piece.Make));

    /// <summary>"Rail201" is the second third of the first one in the land 2: each third has a foot of its own, as bridges lie aslant.</summary>
    IEnumerable<(string Name, P Foot, Func<Pic> Make)> NearRails() =>
        from span in Spans().Index()
        let bridge = span.Item
        let along = bridge.Along * (1 / bridge.Along.Length)
        where Math.Abs(along.Y) < 0.6
        from third in Enumerable.Range(0, 3)
        // nobody walks in the water before it, but some at the very edge of the planks
        let foot = along * (bridge.Reach * 0.66 * (third - 1)) + new P(0, bridge.Half * 0.6 + 38)
        select ($"Rail{_map}{span.Index}{third}", bridge.At + foot, (Func<Pic>)(() =>
        {
            var whole = new Pic();
            Bridge(whole, new P(0, 0) - foot, bridge.Along, bridge.Half, bridge.Reach, isNearSide: true);
            double wide = Math.Abs(along.X) * bridge.Reach * 0.66, more = third == 1 ? 0 : 60;
            var part = new Pic().Clipped(whole, 0, 0, G.Rect(-wide / 2 - (foot.X < 0 ? more : 0), -200, wide + more, 400));
            foreach (var (name, lamp) in whole.Points.Where(point => third != 1 && point.Key.EndsWith(foot.X < 0 ? "West" : "East", StringComparison.Ordinal))) part.Points[name] = lamp;
            return part;
        }));

    /// <summary>A little arched, with a rail on both sides; whoever crosses walks on its planks, not through them.</summary>
    /// <param name="half">Half its width on the ground, where <paramref name="reach"/> is half its length on the picture.</param>
    internal static void Bridge(Pic p, P at, P along, double half, double reach, bool isNearSide = false)
    {
        const double flat = 0.62;
        P d = along * (1 / along.Length);
        P n = new(-d.Y / flat, d.X * flat);
        n *= half / new P(n.X, n.Y / flat).Length;
        // one that leads away from us is seen shorter, and broad: else it would be a ladder
        double away = d.Y * d.Y, high = 16 + 31 * away * away;
        // seen from its end it grows broader towards us, and its rails lean outwards
        bool isFrontOn = away > 0.99;
        double flare = isFrontOn ? 0.17 : 0;
        (n, reach) = (n * (isFrontOn ? 1.75 : 1 + 0.35 * away), reach * (1 - 0.2 * away));
        // below the planks one sees the beam that carries them
        double beam = 15 + 17 * away;
        // the first side is the one behind
        if (n.Y < 0 || n.Y == 0 && n.X < 0) n *= -1;
        P On(double t, double side, double up = 0) => at + d * (reach * t) + n * (side * (1 + flare * t)) + new P(2.4 * flare * side * Math.Max(0, up), 0) - new P(0, high * (1 - t * t) + up);
        P[] Edge(double side, double up = 0) => [.. Enumerable.Range(0, 13).Select(i => On(i / 6.0 - 1, side, up))];
        if (!isNearSide)
            p.Fill(G.Poly([.. new[] { (-1, -1), (1, -1), (1, 1),
                (-1, 1) }.Select(c => at + d * (reach * 0.9 * c.Item1) + n * c.Item2 + new P(12 + 14 * away, 18 + 8 * away))]),
                "#0E4C63", 0.42);
        string side = G.Poly([.. Edge(1, -3), .. Enumerable.Range(0, 13).Select(i => 1 - i / 6.0).Select(t => On(t, 1, -12 - (beam - 12) * (1 - t * t)))]);
        if (isNearSide)
        {
            p.Line(side, Pal.Ink, 8).Fill(side, Pal.Wood.Shade);
            Rail(1);
            // a lamp on the first and the last post
            foreach (double t in new[] { -0.94, 0.94 }) p.Points[$"Lantern{(On(t, 1).X < at.X ? "West" : "East")}"] = On(t, 1, 22);
            return;
        }
        if (isFrontOn) side = G.Poly(On(1, -1), On(1, 1), On(1, 1, -9), On(1, -1, -9));
        p.Line(side, Pal.Ink, 8).Line(G.Poly([.. Edge(-1), .. Edge(1).Reverse()]), Pal.Ink, 8).Fill(side, Pal.Wood.Shade);
        Rail(-1);
        int planks = away > 0.5 ? 7 : 11;
        for (int i = 0; i < planks; i++)
        {
            double from = i * 2.0 / planks - 1, to = (i + 1) * 2.0 / planks - 1;
            p.Fill(G.Poly(On(from, -1), On(to, -1), On(to, 1), On(from, 1)), i % 3 == 1 ? Pal.Wood.Base : Pal.Mix(Pal.Wood.Base, Pal.Wood.Light, i % 2 == 0 ? 0.7 : 0.35))
                .Line(G.Line(On(to, -1), On(to, 1)), Pal.Wood.Shade, 3);
            if (i % 4 != 1) p.Line(G.Line(On(from + 0.04, -0.86), On(to - 0.02, -0.86)), "#FFFFFF", 9);
        }
        Rail(1);

        void Rail(int s)
        {
            // the near one is low, so that one sees who crosses
            double rail = s > 0 && !isFrontOn ? 17 : 30;
            double[] posts = [-0.94, -0.48, 0, 0.48, 0.94];
            foreach (double t in posts) p.Line(G.Line(On(t, s, -2), On(t, s, rail)), Pal.Ink, 15).Line(G.Line(On(t, s, -2), On(t, s, rail)), Pal.DarkWood.Light, 8);
            string hand = G.Curve(Edge(s, rail - 6));
            p.Line(hand, Pal.Ink, 15).Line(hand, Pal.Wood.Base, 8);
            p.Line(G.Curve(Edge(s, rail - 1)[1..^2]), "#FFFFFF", 7);
            foreach (double t in posts) p.Line(G.Line(On(t, s, rail + 3), On(t, s, rail + 4)), Pal.Ink, 17).Line(G.Line(On(t, s, rail + 3), On(t, s, rail + 4)), "#FFFFFF", 11);
        }
    }

    /// <summary>Before the bridge to the fire lie three flat stones, trodden round.</summary>
    static void Threshold(Pic p, P at, double half)
    {
        string Stones(double more, double down) => G.Blob(at + new P(-half - more, -8), at + new P(-half - more, 10 + down), at + new P(-half * 0.6, 24 + more + down),
            at + new P(0, 29 + more + down), at + new P(half * 0.6, 24 + more + down), at + new P(half + more, 10 + down), at + new P(half + more, -8));
        p.Fill(Stones(5, 9), "#35805C", 0.5).Fill(Stones(3, 7), Art.Land.SoftInk).Fill(Stones(0, 6), Sinter.Shade).Fill(Stones(0, 0), Sinter.Light);
        foreach (int side in new[] { -1, 1 }) p.Line(G.Line(at + new P(side * half * 0.36, 0), at + new P(side * half * 0.4, 32)), Sinter.Deep, 3);
    }

    /// <summary>One pale sheet below a bank of snow, bluer towards the middle. The cold has cracked it.</summary>
    void Ice(Pic p, Glade g)
    {
        string Shore(double k, double down = 0) => ShoreOf(g.At + new P(0, down), k);
        string bank = Shore(1);
        p.Fill(Shore(1.15, 8), Shaded, 0.6).Fill(Shore(1.1), "#FFFFFF").Fill(bank, "#5C86D0").Shifted(bank, 2, 9, "#E6FAFF").Shifted(bank, 4, 14, "#C9EFFC");
        foreach (var (i, colour) in new[] { "#A9E0F8", "#7FC8F1", "#57ABE6", "#3F90D6" }.Index()) p.Inside(bank,
            Rough(g.At + new P(-10 * i, 16), g.Rx * (0.92 - 0.15 * i), g.Ry * (0.88 - 0.15 * i), 3 + i, 0.05), colour);
        foreach (var (u, v, turn, length) in new[] { (0.92, -0.1, 2.9, 150.0), (-0.86, -0.3, 0.1, 110), (0.42, 0.84, -0.6, 90) }) Crack(p, g.Point(u, v), turn, length, (int)(u * 90 + 100));
    }

    /// <summary>The edge of Kindle's lake around a middle.</summary>
    internal static string ShoreOf(P at, double k) => Rough(at, Lake.Rx * k, Lake.Ry * k, 3, 0.07);

    /// <summary>It came home too late, and is frozen in until spring: aslant, as the ice has lifted its bow.</summary>
    internal static Pic Boat()
    {
        var hull = new Pic().Two(G.Round(0.5, new(-78, -32), new(-50, -20), new(0, -15), new(48, -20), new(72, -34), new(58, 10), new(38, 26), new(-40, 26), new(-62, 8)), Pal.Red, 8);
        hull.Fill(G.Round(0.6, new(-72, -31), new(-30, -38), new(30, -39), new(68, -33), new(46, -21), new(0, -16), new(-48, -21)), Pal.DarkWood.Shade);
        hull.Rod(new(-26, -32), new(-20, -19), 9, Pal.Wood).Rod(new(26, -34), new(30, -21), 9, Pal.Wood);
        hull.Line(G.Curve(new(-71, -20), new(-48, -9), new(0, -4), new(46, -9), new(66, -20)), Pal.White.Light, 5);
        // snow has found the corner that the wind doesn't
        hull.Fill(G.Round(0.9, new(-74, -34), new(-50, -42), new(-24, -37), new(-14, -25), new(-34, -20), new(-52, -20)), Pal.Snow.Light);
        var aslant = new Pic().Add(hull, 0, 0, -9);
        const double left = -84, right = 82;
        string above = G.Poly(new(left - 20, -90), new(right + 30, -90), new(right + 30, -8), new(58, 4), new(30, 9), new(-10, 10), new(-50, 8), new(left - 20, 2));
        var p = new Pic().Fill(G.Ellipse(6, 10, 92, 17), "#2E78C4", 0.4, solid: false).Add(new Pic().Clipped(aslant.Outline(3, Art.Land.SoftInk), 0, 0, above), 0, 0);
        // the ice has broken and closed around it
        p.Line(G.Curve(new(left + 8, 4), new(-50, 10), new(-10, 12), new(30, 11), new(60, 6), new(76, -2)), "#FFFFFF", 5);
        return p.Fill(G.Blob(new(-92, 8), new(-76, -8), new(-56, -4), new(-36, 8), new(-60, 15)), "#FFFFFF", solid: false)
            .Fill(G.Blob(new(30, 12), new(48, 2), new(70, 4), new(88, 12), new(58, 17)), "#FFFFFF", solid: false);
    }

    /// <summary>It forks where the ice was weakest.</summary>
    void Crack(Pic p, P from, double turn, double length, int seed)
    {
        List<P> way = [from];
        for (int i = 0; i < 5; i++)
        {
            double a = turn + 1.1 * (Chance(seed + i * 3) - 0.5);
            way.Add(way[^1] + new P(Math.Cos(a), Math.Sin(a) * 0.6) * (length / 5));
            if (i is 1 or 3 && length > 60) Crack(p, way[^1], a + (i == 1 ? 0.9 : -0.9), length * 0.42, seed + 40 + i);
        }
        string line = G.Line([.. way]);
        p.Line(line, "#2F7FC0", length > 60 ? 6 : 4, 0.55).Line(G.Line([.. way.Select(q => q - new P(1.5, 2.5))]), "#FFFFFF", length > 60 ? 4 : 2.6);
    }

    /// <summary>Where Warmwater's water gathers, in the first view: whoever comes sees at once what people come for.</summary>
    static readonly Glade Lagoon = new(new(506, 606), 260, 146);

    /// <summary>One course leads through all of Warmwater: from the pools in which its water is born to the ring around the fire, and over a bank into the bath.</summary>
    static readonly P[] Rill = [new(-282, -606), new(-300, -540), new(-348, -470), new(-386, -396), new(-390, -324), new(-348, -260), new(-290, -204), new(-240, -140)],
        Outflow = [new(222, 196), new(268, 254), new(318, 316), new(352, 378), new(374, 440), new(412, 512), Lagoon.At];

    P[][] Runnels => _land.Moat ? [Rill, Outflow] : [];

    /// <summary>Walled in, and not for villagers.</summary>
    static readonly Glade[] SmallBaths = [new(new(-964, -146), 84, 50)];

    /// <summary>From its edge to its middle: how much wider than the brook, and how ragged.</summary>
    static readonly (double More, string Colour, double Ragged)[] Currents = [(-3, Depths[1], 0), (-8, Depths[2], 3), (-15, Depths[3], 5), (-24, Depths[4], 3)];

    static string Brook(P[] way, P mid, double more, double ragged) =>
        Strip([.. way.Select(q => q + mid)], (_, far) => Math.Max(2, HalfBrook * (1 + 0.2 * Wave(far / 80, 2)) + (more + ragged * Wave(far / 55, more)) * HalfBrook / 33),
            new(0, more < 0 ? 4 : 0));

    /// <summary>Half of what a brook measures from bank to bank.</summary>
    const double HalfBrook = 38;

    /// <summary>The grass of the basin alone, which stays green by night.</summary>
    public static Pic Green(int map)
    {
        var p = new Pic(3400, 2240);
        P mid = new(p.W / 2, p.H / 2);
        var ground = Of(map);
        p.Add(ground.Lawn(mid), 0, 0);
        ground.Tea(p, mid, isGreen: true);
        ground.Vineyard(p, mid, isGreen: true);
        return p;
    }

    /// <summary>The brooks, so much wider than their water.</summary>
    void Wet(Pic p, P mid, double more, string colour, double ragged)
    {
        foreach (P[] way in Runnels) p.Fill(Brook(way, mid, more, ragged), colour);
    }

    void Stream(Pic p, P mid)
    {
        Apron(p, mid);
        // moss grows along it, and what runs over leaves a little lime
        Wet(p, mid, 7, "#5E9C78", 6);
        Wet(p, mid, 1, Sinter.Base, 6);
        var water = new Pic { Shines = true };
        foreach (var (more, colour, ragged) in Currents) Wet(water, mid, more, colour, ragged);
        // nowhere is it as deep as where everybody bathes
        string bath = ShoreOfBath(Lagoon.At + mid, 2);
        water.Fill(bath, Depths[1]);
        foreach (var (k, colour) in new[] { (0.96, Depths[2]), (0.84, Depths[3]), (0.54, Depths[4]) }) water.Inside(bath,
            Rough(Lagoon.At + mid + new P(0, 6), Lagoon.Rx * k, Lagoon.Ry * k * 0.96, 1 + k, 0.05), colour);
        p.Add(water, 0, 0);
        foreach (var brink in Brinks) Terrace(p, brink, mid);
        Cascade(p, mid);
        Planted(p, mid);
        foreach (P[] way in Runnels) Bloom(p, [.. way.Select(q => q + mid)], mid);
        // light on moving water
        foreach (P[] way in Runnels)
        {
            P[] q = [.. Along([.. way.Select(q => q + mid)], 6)];
            for (int i = 2; i + 3 < q.Length; i += 4) p.Line(G.Curve(q[i] + new P(-9, 1), q[i] + new P(0, -3), q[i] + new P(9, 0)), "#D5FBF2", 3.4, 0.9);
        }
        Dams(p, mid);
    }

    /// <summary>Stones that lie in the water: here and there they break the bank.</summary>
    void Dams(Pic p, P mid)
    {
        foreach (P[] way in Runnels) Shoals(p, [.. way.Select(q => q + mid)], mid);
    }

    /// <summary>Round stones all around the bath, as the healers' have them; the brook comes and goes between two of them.</summary>
    void Rim(Pic p, P mid)
    {
        var rim = new Pic();
        foreach (var (at, rx, i) in Stones())
        {
            double ry = rx * 0.56;
            // pale and flat: all the eye sees there is water
            rim.Two(G.Ellipse(at.X + mid.X, at.Y + mid.Y, rx, ry), Sinter, 4);
            if (i % 2 == 0) rim.Fill(G.Ellipse(at.X + mid.X - 2, at.Y + mid.Y - ry * 0.5, rx * 0.72, ry * 0.5), Pal.Snow.Light);
        }
        p.Add(rim.Outline(3, Art.Land.SoftInk), 0, 0);
    }

    /// <summary>Where each lies, and half its width.</summary>
    IEnumerable<(P At, double Rx, int Number)> Stones()
    {
        const int stones = 44;
        for (int i = 0; i < stones; i++)
        {
            double a = Math.Tau * (i + 0.3 * Chance(i + 5800)) / stones, r = 1.02 + 0.02 * Math.Sin(3 * a);
            P at = Lagoon.At + new P(Math.Cos(a) * Lagoon.Rx * r, Math.Sin(a) * Lagoon.Ry * r + 4);
            if (Runnels.Any(way => Distance(at, way) < HalfBrook + 14)
                || Boulders.Select(static rock => rock.Foot).Concat(Grassy).Append(Overflow[0] - Lagoon.At)
                    .Any(gap => (gap + Lagoon.At - at).Length < 22)) continue;
            yield return (at, 0.96 * (20 + 7 * Chance(i + 5850)), i);
        }
    }

    /// <summary>Whether something small would lie there before people's feet.</summary>
    bool OnWay(P q) => Trails.Any(trail => Distance(q, trail.Way) < trail.Half + 22);

    /// <summary>Here and there stones break the bank.</summary>
    void Shoals(Pic p, P[] way, P mid)
    {
        P[] q = [.. Along(way, 12)];
        for (int i = 6; i + 1 < q.Length; i += 11 + (int)(13 * Chance(i + 5400)))
        {
            P d = q[i + 1] - q[i], n = new P(-d.Y, d.X * 0.8) * ((Chance(i + 5500) < 0.5 ? -1 : 1) / Math.Max(d.Length, 0.01));
            if (Lagoon.Holds(q[i] - mid, 30) || OnWay(q[i] + n * 46 - mid)) continue;
            foreach (var (x, y, wide) in new[] { (-16.0, 0.0, 15.0), (8, 5, 11), (24, -2, 8) }) Stone(p, q[i] + n * (HalfBrook + 5) + new P(x, y), wide);
        }
    }

    /// <summary>Grass and the first flowers stand in groups along warm water, here on the one side and there on the other.</summary>
    void Bloom(Pic p, P[] way, P mid)
    {
        string[] petals = ["#FFFFFF", "#FFD84A", "#F58BAE"];
        P[] q = [.. Along(way, 12)];
        for (int i = 4; i + 1 < q.Length; i += 16 + (int)(16 * Chance(i + 5100)))
        {
            P d = q[i + 1] - q[i], aside = new P(-d.Y, d.X * 0.8) * ((Chance(i + 5200) < 0.5 ? -56 : 56) / Math.Max(d.Length, 0.01));
            for (int k = 0; k < 3; k++)
            {
                P at = q[i] + aside + new P(26 * k - 24, 13 * Chance(i * 3 + k + 5300));
                if (Lagoon.Holds(at - mid, 66) || OnWay(at - mid) || ColdAt(at - mid) > 0) continue;
                if (k != 1) Tuft(p, at, 0.9, "#3F9A62");
                else foreach (var (x, y) in new[] { (-9.0, 2.0), (4, -5), (13, 4) }) p.Fill(G.Ellipse(at.X + x, at.Y + y, 6.4, 5.2), petals[i % 3]).Fill(G.Circle(at.X + x, at.Y + y, 2.2), "#D9822E");
            }
        }
    }

    /// <summary>Along the water, where nobody stands in it: on both sides of the ring around the square, down the brooks, and across what is broad.</summary>
    P[][] Waters() => _map == 2 ? [.. Brooks, [Pond - new P(96, 0), Pond + new P(96, 0)], [Headwater - new P(90, 0), Headwater + new P(90, 0)]]
        : _map == 0
            ? [.. new[] { -0.3, 0, 0.3, 0.6 }.Select(v => Lake.Rx * 0.8 * Math.Sqrt(1 - v * v) is var half
                ? new[] { Lake.At + new P(-half, Lake.Ry * v), Lake.At + new P(half, Lake.Ry * v) } : []),
                // whoever stood before it would hide the sleeper
                [Lake.At + new P(-330, 1.08 * Lake.Ry), Lake.At + new P(330, 1.08 * Lake.Ry)]]
        : _land.Moat
            ? [.. new[] { -24.0, 24 }.Select(static more => Enumerable.Range(0, 25).Select(i => Math.Tau * i / 24)
                .Select(a => new P(Math.Cos(a) * (400 + more), 42 + Math.Sin(a) * (264 + more))).ToArray()),
                // whoever stood there would hide who bathes with an orange on his head, or the candles in the bath
                [new(-344, 296), new(-270, 344), new(-190, 374)], [Lagoon.At + new P(-150, 180), Lagoon.At + new P(150, 180)],
                .. Runnels, .. Drops, .. new[] { -0.8, -0.4, 0, 0.4, 0.8, 1 }.Select(v => new P(Lagoon.Rx * 0.94 * Math.Sqrt(1.15 - v * v), Lagoon.Ry * v))
                    .Select(end => new[] { Lagoon.At + end with { X = -end.X }, Lagoon.At + end }),
                .. from bath in SmallBaths from down in new[] { -66.0, -20, 24 } select new[] { bath.At + new P(-bath.Rx, down), bath.At + new P(bath.Rx, down) }] : [];

    bool OnStream(P q, double room) => _land.Moat
        && (Runnels.Any(way => Distance(q, way) < room) || new P((q.X - Lagoon.At.X) / (Lagoon.Rx + room), (q.Y - Lagoon.At.Y) / (Lagoon.Ry + room)).Length < 1)
        || Brooks.Any(way => Distance(q, way) < room) || Brooks.Length > 0 && new P(q.X - Pond.X, 2 * (q.Y - Pond.Y)).Length < 110 + room;

    static void Stone(Pic p, P at, double size) => p.Fill(G.Ellipse(at.X, at.Y, size + 2.5, size * 0.62 + 2.5), Pal.Stone.Deep)
        .Fill(G.Ellipse(at.X, at.Y, size, size * 0.62), Pal.Stone.Base).Fill(G.Ellipse(at.X - 1, at.Y - size * 0.2, size * 0.7, size * 0.34), Pal.Snow.Light);
}
