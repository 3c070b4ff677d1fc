namespace Brindlemoor.Art;

/// <summary>Warmwater's clock: it is right every quarter of an hour. What it throws up runs down from pool to pool, and on to the spring around the fire.</summary>
public static partial class Land
{
    static (string Name, Func<Pic> Make)[] Fountain =>
    [
        ("Geyser", Geyser), ("Column", Column),
        // white water before dark needles
        ("Windbreak", () => Group([(-8, -24, 336), (-72, -12, 262), (56, -12, 284), (-112, 8, 176), (26, 12, 164)], false, static (high, shade, i) => Spire(high, high * 0.2 + 13, Pal.Mix(Spruce, Gloom, shade * 0.5)))),
    ];

    /// <summary>What hot water has built, in the sun and in the shade.</summary>
    static readonly Tone Sinter = new("#FFFBF2", "#F6E2D2", "#DCBCB2", "#A98494");
    static readonly Tone Spray = new("#FFFFFC", "#F2FDFE", "#8CDCEC", "#1F86AC");

    /// <summary>As they stand in the village, these are half as large again.</summary>
    const double GeyserSize = 0.7;

    /// <summary>Where its water comes out.</summary>
    static readonly P Vent = new(40, -186);

    /// <summary>Pools from the highest to the lowest, each with its half width and how far its wall reaches down.</summary>
    static readonly (P At, double Rx, double High)[] Terraces =
    [
        (Vent, 78, 74),
        (new(142, -118), 72, 70), (new(-50, -126), 84, 66),
        (new(70, -82), 92, 66), (new(196, -50), 66, 66), (new(-124, -62), 84, 66),
        (new(-16, -22), 108, 66), (new(140, -2), 92, 62),
        (new(-146, 34), 86, 40), (new(38, 48), 112, 46),
    ];

    /// <summary>The way of most of the water: from which pool into which, and where it runs over, as a turn from the right by way of the front. The last one leaves the rock.</summary>
    static readonly (int From, int Into, double Turn)[] Falls = [(0, 2, 2.1), (2, 5, 2.3), (5, 8, 1.95), (3, 6, 2.2), (8, 9, 1.5)];

    /// <summary>How flat a round pool looks.</summary>
    const double Tilt = 0.37;

    static Pic Geyser()
    {
        var p = new Pic();
        foreach (var (i, (at, rx, high)) in Terraces.Index())
        {
            Terrace(p, at, rx, high, i);
            foreach (var (from, _, turn) in Falls.Where(fall => fall.Into == i))
            {
                var (above, wide, deep) = Terraces[from];
                P lip = above + new P(Math.Cos(turn) * wide, Math.Sin(turn) * wide * Tilt);
                Veil(p, lip, from == Terraces.Length - 2 ? deep : Math.Max(24, at.Y - rx * Tilt * 0.5 - lip.Y), wide * 0.22);
            }
        }
        return Shining(Sized(Still(p), GeyserSize), new P(0, -60) * GeyserSize, ("Column", Vent * GeyserSize), ("Mist", (Vent - new P(-14, 78)) * GeyserSize));
    }

    /// <summary>A pool with a scalloped rim. What ran over it has turned to stone, fold beside fold.</summary>
    static void Terrace(Pic p, P at, double rx, double high, int seed)
    {
        double ry = rx * Tilt;
        P On(double turn, double k, double down = 0) => at + new P(Math.Cos(turn) * rx * k, Math.Sin(turn) * ry * k + down);
        double Scallop(double turn) => 0.97 + 0.07 * Math.Abs(Math.Cos(3.5 * turn + seed * 1.7)) + 0.04 * Math.Sin(2 * turn + seed);
        double[] front = [.. Enumerable.Range(0, 37).Select(i => Math.PI * i / 36)];
        string wall = G.Blob([.. front.Select(a => On(a, Scallop(a))), .. front.Reverse().Select(a => On(a, 0.94 * Scallop(a), high * (0.9 + 0.1 * Math.Sin(9 * a + seed))))]);
        p.Fill(wall, Sinter.Base).Inside(wall, G.Poly(On(1.1, 1.1, -8), On(0.9, 1, high + 30), On(0, 1.2, high + 30), On(0, 1.2, -20)), Sinter.Shade);
        const int folds = 11;
        for (int i = 0; i < folds; i++)
        {
            double a = Math.PI * (i + 0.5) / folds, wide = rx * 0.13 * (0.35 + 0.65 * Math.Sin(a)), far = high * (0.5 + 0.36 * Math.Abs(Math.Sin(i * 1.9 + seed)));
            P top = On(a, Scallop(a)), foot = On(a, 0.97 * Scallop(a), far);
            p.Inside(wall, G.Round(0.8, top - new P(wide, 4), top + new P(wide, -4), foot + new P(wide * 0.8, -far * 0.3), foot, foot - new P(wide * 0.8, far * 0.3)), a < 1 ? Pal.Mix(Sinter.Base, Sinter.Shade, 0.35) : Sinter.Light);
        }
        string Rim(double k, double down = 0) => G.Blob([.. Enumerable.Range(0, 70).Select(i => Math.Tau * i / 70).Select(a => On(a, k * Scallop(a), down))]);
        // by night the water shines on the stone below its rim
        p.Add(new Pic { IsGlow = true }.Inside(wall, Rim(1.1, 14), "#1E9CB4", 0.5).Inside(wall, Rim(1.1, 30), "#1E9CB4", 0.3), 0, 0);
        p.Line(Rim(1, 3), Sinter.Deep, 3, 0.55).Fill(Rim(1), Sinter.Light);
        var water = new Pic { Shines = true }.Fill(Rim(0.87, 1), Ground.Depths[1], solid: false).Fill(Rim(0.78, 2.4), Ground.Depths[2], solid: false).Fill(Rim(0.64, 4), Ground.Depths[3], solid: false);
        water.Line(G.Curve(On(3.5, 0.6), On(3.9, 0.62), On(4.3, 0.6)), "#FFFFFF", 4, 0.9);
        p.Add(water, 0, 0);
    }

    /// <summary>A veil over the rim of a pool, and the foam below it.</summary>
    static void Veil(Pic p, P from, double high, double half)
    {
        P Q(double x, double y) => from + new P(x * half, y);
        var water = new Pic { Shines = true }.Fill(G.Round(0.7, Q(-1.3, -7), Q(0, -9), Q(1.3, -7), Q(1, 6), Q(1.1, high), Q(-1.1, high), Q(-1, 6)), Ground.Depths[1], solid: false);
        foreach (var (x, top, foot) in new[] { (-0.66, 0.0, 0.8), (-0.2, 0.24, 1.0), (0.26, 0.02, 0.9), (0.7, 0.3, 1.0) }) water.Line(G.Line(Q(x, top * high), Q(x, foot * high)), "#FFFFFF", 4.4);
        foreach (var (x, size) in new[] { (-1.1, 0.62), (1.1, 0.56), (0.0, 0.86) }) water.Fill(G.Ellipse(from.X + x * half, from.Y + high + 1, half * size, half * size * 0.5), "#FFFFFF", solid: false);
        p.Add(water, 0, 0);
    }

    /// <summary>The water itself, which is never still: jets that lean apart, the highest in the middle. It stands on (0, 0).</summary>
    static Pic Column()
    {
        Pic water = new() { Shines = true }, drops = new() { Shines = true };
        string Jet(double x, double high, double wide) => G.Round(0.9, new(-10, 4), new(x * 0.2 - wide * 0.4, -high * 0.4), new(x * 0.62 - wide * 0.6, -high * 0.74), new(x - wide * 0.34, -high * 0.96), new(x + wide * 0.2, -high), new(x * 0.84 + wide * 0.56, -high * 0.76), new(x * 0.3 + wide * 0.42, -high * 0.4), new(10, 4));
        foreach (var (x, high, wide) in new[] { (-104.0, 168.0, 36.0), (104, 176, 36), (-68, 236, 42), (72, 242, 42), (-32, 286, 44), (36, 292, 44), (2, 328, 46) })
            water.Line(Jet(x, high, wide), Spray.Shade, 7).Two(Jet(x, high, wide), Spray, 11);
        foreach (var (x, y, r) in new[] { (-130.0, -136.0, 9.0), (-140, -102, 6), (128, -142, 9), (138, -108, 6), (-94, -236, 8), (98, -240, 8), (-44, -300, 8), (50, -306, 8) })
            drops.Two(G.Blob(new(x, y - r * 1.6), new(x + r, y), new(x, y + r), new(x - r, y)), Spray, 3);
        return Sized(new Pic().Add(water.Outline(5.5, Spray.Deep), 0, 0).Add(drops.Outline(2.6, Spray.Deep), 0, 0).Add(new Pic { Shines = true }.Fill(G.Ellipse(0, 5, 46, 14), "#FFFFFF"), 0, 0), GeyserSize * 0.78);
    }
}
