namespace Brindlemoor.Art;

/// <summary>Warmwater's clock: it is right every quarter of an hour. What it throws up runs down from pool to pool, and on to the spring around the fire.</summary>
public static partial class Land
{
    static (string Name, Func<Pic> Make)[] Fountain =>
    [
        ("Geyser", Geyser), ("Column", Column),
        // white water before dark needles, from which its steam has melted the snow
        ("Windbreak", () => Group([(-8, -24, 336), (-72, -12, 262), (56, -12, 284), (-112, 8, 176), (26, 12, 164)], false, static (high, shade, i) => Spire(high, high * 0.2 + 13, Pal.Mix(Spruce, Gloom, 0.2 + shade * 0.5))).Bare()),
    ];

    /// <summary>What hot water has built: ochre where it is young, and rose farther down. Only its rims are white, else it would be lost in the snow.</summary>
    static readonly Tone Sinter = new("#FFF6E6", "#F2C48E", "#C98478", "#94586C"), Rose = new("#FFF1E8", "#EDB09C", "#BC7280", "#865070");
    static readonly Tone Spray = new("#FFFFFC", "#F2FDFE", "#8CDCEC", "#1F86AC");

    /// <summary>As they stand in the village, these are half as large again.</summary>
    const double GeyserSize = 0.7;

    /// <summary>Where its water comes out.</summary>
    static readonly P Vent = new(40, -186);

    /// <summary>Pools from the highest to the lowest, each with its half width and how far its wall reaches down.</summary>
    static readonly (P At, double Rx, double High)[] Terraces =
    [
        (Vent, 70, 88),
        (new(138, -122), 50, 66), (new(-46, -112), 104, 58),
        (new(96, -82), 62, 74), (new(196, -62), 74, 70), (new(-146, -56), 60, 78),
        (new(28, -22), 134, 70), (new(186, 8), 58, 58),
        (new(-146, 34), 92, 40), (new(112, 56), 82, 40), (new(-6, 72), 56, 34),
    ];

    /// <summary>The way of most of the water: from which pool into which, where it runs over, as a turn from the right by way of the front, and how wide. The last one leaves the rock.</summary>
    static readonly (int From, int Into, double Turn, double Half)[] Falls = [(0, 2, 2.0, 19), (2, 6, 1.2, 30), (2, 5, 2.5, 12), (5, 8, 1.7, 21), (6, 9, 1.02, 15), (8, 10, 1.5, 20)];

    /// <summary>How flat a round pool looks.</summary>
    const double Tilt = 0.37;

    static Pic Geyser()
    {
        var p = new Pic();
        // nothing lies on warm ground
        foreach (var (k, colour) in new[] { (1.0, "#F0E2D4"), (0.93, "#E4C9AE") })
            p.Fill(G.Blob([.. new P[] { new(-262, 40), new(-216, -40), new(0, -60), new(250, -20), new(284, 50), new(214, 108), new(90, 124), new(-40, 134), new(-180, 104) }.Select(q => new P(q.X * k, 36 + (q.Y - 36) * k))]), colour, solid: false);
        foreach (var (i, (at, rx, high)) in Terraces.Index())
        {
            Terrace(p, at, rx, high, i);
            foreach (var (from, _, turn, half) in Falls.Where(fall => fall.Into == i))
            {
                var (above, wide, deep) = Terraces[from];
                P lip = above + new P(Math.Cos(turn) * wide, Math.Sin(turn) * wide * Tilt);
                Veil(p, lip, i == Terraces.Length - 1 ? deep : Math.Max(24, at.Y - rx * Tilt * 0.5 - lip.Y), half);
            }
        }
        return Shining(Sized(Still(p), GeyserSize), new P(0, -60) * GeyserSize, ("Column", Vent * GeyserSize), ("Mist", (Vent - new P(-14, 78)) * GeyserSize));
    }

    /// <summary>A pool with a scalloped rim. What ran over it has turned to stone, fold beside fold.</summary>
    static void Terrace(Pic p, P at, double rx, double high, int order)
    {
        double ry = rx * Tilt, cool = (double)order / (Terraces.Length - 1);
        Tone stone = Pal.Mix(Sinter, Rose, cool);
        P On(double turn, double k, double down = 0) => at + new P(Math.Cos(turn) * rx * k, Math.Sin(turn) * ry * k + down);
        double Scallop(double turn) => 0.97 + 0.07 * Math.Abs(Math.Cos(3.5 * turn + order * 1.7)) + 0.04 * Math.Sin(2 * turn + order);
        double[] front = [.. Enumerable.Range(0, 37).Select(i => Math.PI * i / 36)];
        string wall = G.Blob([.. front.Select(a => On(a, Scallop(a))), .. front.Reverse().Select(a => On(a, 0.94 * Scallop(a), high * (0.9 + 0.1 * Math.Sin(9 * a + order))))]);
        p.Fill(wall, stone.Base).Inside(wall, G.Poly(On(1.2, 1.1, -8), On(1.1, 1, high + 30), On(0, 1.2, high + 30), On(0, 1.2, -20)), stone.Shade);
        const int folds = 11;
        for (int i = 0; i < folds; i++)
        {
            double a = Math.PI * (i + 0.5) / folds, wide = rx * 0.13 * (0.35 + 0.65 * Math.Sin(a)), far = high * (0.5 + 0.36 * Math.Abs(Math.Sin(i * 1.9 + order)));
            P top = On(a, Scallop(a)), foot = On(a, 0.97 * Scallop(a), far);
            p.Inside(wall, G.Round(0.8, top - new P(wide, 4), top + new P(wide, -4), foot + new P(wide * 0.8, -far * 0.3), foot, foot - new P(wide * 0.8, far * 0.3)), a < 1.2 ? Pal.Mix(stone.Base, stone.Shade, 0.6) : Pal.Mix(stone.Base, stone.Light, 0.45));
        }
        string Rim(double k, double down = 0) => G.Blob([.. Enumerable.Range(0, 70).Select(i => Math.Tau * i / 70).Select(a => On(a, k * Scallop(a), down))]);
        // by night the water shines on the stone below its rim
        p.Add(new Pic { IsGlow = true }.Inside(wall, Rim(1.1, 14), "#1E9CB4", 0.5).Inside(wall, Rim(1.1, 30), "#1E9CB4", 0.3), 0, 0);
        p.Line(Rim(1, 3), stone.Deep, 3, 0.55).Fill(Rim(1), stone.Light);
        // hot and deep above, and milky where it has cooled
        string deep = Pal.Mix("#0FA2D4", "#6CFBF6", cool), clear = Pal.Mix("#2CCBE8", "#A2FFF8", cool), shoal = Pal.Mix("#7CF0F4", "#DEFFFB", cool);
        string basin = Rim(0.88, 1);
        P sunk = new(rx * 0.06 + 3, 6);
        string Water(double k, double across = 0) => G.Blob([.. Enumerable.Range(0, 70).Select(i => Math.Tau * i / 70).Select(a => On(a, k * Scallop(a)) + sunk + new P(across, 0))]);
        // the sun doesn't reach the wall on its own side
        p.Fill(basin, Pal.Mix(stone.Shade, "#A88CC0", 0.5));
        var water = new Pic { Shines = true }.Inside(basin, Water(0.88), Pal.Mix(deep, "#0F6F9C", 0.3)).Inside(Water(0.88), Water(0.86, rx * 0.08), shoal).Inside(basin, Water(0.76, rx * 0.03), clear).Inside(basin, Water(0.56, -rx * 0.02), deep);
        water.Line(G.Curve(On(0.5, 0.6), On(0.9, 0.64), On(1.3, 0.62)), "#FFFFFF", 3.6, 0.8);
        p.Add(water, 0, 0);
    }

    /// <summary>A sheet of water over the rim of a pool, and the foam below it.</summary>
    static void Veil(Pic p, P from, double high, double half)
    {
        P Q(double x, double y) => from + new P(x * half, y);
        string sheet = G.Round(0.6, Q(-0.86, -9), Q(0.86, -9), Q(1, 4), Q(1.1, high), Q(0, high + 4), Q(-1.1, high), Q(-1, 4));
        var water = new Pic { Shines = true }.Fill(sheet, Defs.Down((0, "#7CE4EE", 1), (0.42, "#F6FFFF", 1), (1, "#FFFFFF", 1)), solid: false).Inside(sheet, G.Round(0.5, Q(0.5, 4), Q(1.4, 0), Q(1.4, high), Q(0.7, high)), "#B4EEF6");
        water.Line(G.Line(Q(-0.36, 7), Q(-0.4, high * 0.62)), "#C4F4F8", 3.4).Line(G.Line(Q(0.1, high * 0.36), Q(0.1, high * 0.84)), "#C4F4F8", 3.4);
        foreach (var (x, y, size) in new[] { (-1.2, 2.0, 0.5), (1.25, 1, 0.44), (-0.5, 4, 0.62), (0.5, 5, 0.7) }) water.Fill(G.Ellipse(from.X + x * half, from.Y + high + y, half * size, half * size * 0.46), "#FFFFFF", solid: false);
        p.Add(water, 0, 0);
    }

    /// <summary>The water itself, which is never still: one column that breaks into a cloud. It stands on (0, 0).</summary>
    static Pic Column()
    {
        Pic water = new() { Shines = true }, drops = new() { Shines = true };
        string column = G.Round(0.8, new(-33, 4), new(-29, -70), new(-31, -160), new(-46, -262), new(46, -262), new(31, -160), new(29, -70), new(33, 4));
        // what falls back does so in a bow, and the last of it as drops
        foreach (int side in new[] { -1, 1 })
        {
            water.Two(G.Round(0.9, [.. new P[] { new(20, -290), new(72, -300), new(104, -268), new(114, -208), new(94, -238), new(66, -246), new(20, -232) }.Select(q => q with { X = side * q.X })]), Spray, 7);
            foreach (var (x, y, r) in new[] { (118.0, -176.0, 8.0), (119, -146, 6), (80, -212, 7), (85, -180, 5.4) }) drops.Two(G.Blob(new(side * x, y - r * 1.8), new(side * x + r, y), new(side * x, y + r), new(side * x - r, y)), Spray, 3);
        }
        water.Fill(column, Spray.Base).Inside(column, G.Round(0.8, new(15, 10), new(12, -70), new(13, -160), new(24, -280), new(70, -280), new(60, 10)), Spray.Shade);
        foreach (var (x, from, to) in new[] { (-13.0, -30.0, -170.0), (0, -90, -240) }) water.Line(G.Line(new(x, from), new(x * 1.2, to)), Pal.Mix(Spray.Base, Spray.Shade, 0.5), 6);
        string cloud = string.Concat(new[] { (-62.0, -270.0, 25.0), (64, -272, 24), (-42, -302, 31), (46, -300, 30), (2, -322, 35), (-24, -262, 32), (26, -260, 31), (0, -290, 40) }.Select(static puff => G.Circle(puff.Item1, puff.Item2, puff.Item3)));
        water.Two(cloud, Spray with { Shade = Pal.Mix(Spray.Base, Spray.Shade, 0.6) }, 8);
        return Sized(new Pic().Add(water.Outline(5.5, Spray.Deep), 0, 0).Add(drops.Outline(2.6, Spray.Deep), 0, 0).Add(new Pic { Shines = true }.Fill(G.Ellipse(0, 5, 50, 14), "#FFFFFF"), 0, 0), GeyserSize * 0.78);
    }
}
