namespace Brindlemoor.Art;

/// <summary>Warm water comes up wherever it likes: where no house stands, small pools lie in the snow.</summary>
public static partial class Land
{
    /// <summary>Each with its half width, those behind first, and the flat stones that lead there.</summary>
    static readonly (string Name, (P At, double Rx)[] Pools, P[] Stones)[] Ponds =
    [
        ("Pools0", [(new(64, -44), 62), (new(-52, 4), 92)], [new(66, 34), new(104, 52), new(146, 58), new(184, 74)]),
        ("Pools1", [(new(-74, -30), 56), (new(30, 8), 84), (new(-74, 40), 40)], [new(-136, 46), new(-170, 64), new(-212, 66)]),
        ("Pools2", [(new(0, 0), 78), (new(86, 30), 42)], [new(-96, 26), new(-134, 40)]),
    ];

    static Pic Ponded((P At, double Rx)[] pools, P[] stones)
    {
        static string Shore((P At, double Rx) pool, double more, double ragged = 0.05, double down = 0) => G.Blob([.. Enumerable.Range(0, 22).Select(static i => Math.Tau * i / 22).Select(a => pool.At + new P(0, down)
            + new P(Math.Cos(a) * (pool.Rx + more), Math.Sin(a) * (pool.Rx * 0.5 + more * 0.7)) * (1 + ragged * Math.Sin(3 * a + pool.At.X) + ragged * 0.8 * Math.Sin(7 * a + pool.Rx + more * 0.06)))]);
        var p = new Pic();
        // the snow thaws from the water outwards, and nowhere ends at once
        foreach (var (more, colour, strength) in new[] { (54.0, "#FFFFFF", 0.7), (39, "#C4E6D0", 1), (29, "#78CA84", 1) })
            foreach (var pool in pools) p.Fill(Shore(pool, more, 0.07), colour, strength, solid: false);
        foreach (P at in stones) p.Fill(G.Ellipse(at.X + 2, at.Y + 5, 18, 9), "#8FA6D4", 0.7, solid: false).Fill(G.Ellipse(at.X, at.Y, 17, 9), Pal.Stone.Shade, solid: false).Fill(G.Ellipse(at.X - 1, at.Y - 3, 16, 7.6), Pal.Stone.Light, solid: false);
        foreach (var pool in pools) p.Fill(Shore(pool, 9, down: 5), Sinter.Deep, solid: false).Fill(Shore(pool, 8), Sinter.Light, solid: false);
        foreach (var pool in pools)
        {
            P back = pool.At - new P(0, pool.Rx * 0.5), front = pool.At + new P(0, pool.Rx * 0.5);
            var water = new Pic { Shines = true }.Fill(Shore(pool, 0), Defs.Along(back, front, (0, "#1CA8CC", 1), (0.25, Ground.Depths[3], 1), (0.7, Ground.Depths[2], 1), (1, Ground.Depths[0], 1)), solid: false);
            foreach (var (x, y) in new[] { (-0.3, 0.14), (0.36, -0.06) }) water.Line(G.Curve(pool.At + new P(x - 0.2, y) * pool.Rx, pool.At + new P(x, y - 0.04) * pool.Rx, pool.At + new P(x + 0.2, y) * pool.Rx), "#FFFFFF", 2.6, 0.9);
            p.Add(water, 0, 0);
        }
        var (first, last) = (pools[0], pools[^1]);
        p.Add(Boulders((first.At.X + first.Rx * 0.7, first.At.Y - first.Rx * 0.44, 0.5), (first.At.X + first.Rx * 0.7 + 26, first.At.Y - first.Rx * 0.3, 0.34)).Outline(2.6, SoftInk), 0, 0);
        foreach (var (at, x, y, size) in new[] { (first, -1.12, -0.3, 0.7), (last, -1.1, 0.36, 0.8), (last, 0.2, 0.76, 0.62), (last, 1.16, 0.2, 0.74) }) p.Add(Tuft(Pal.Green), at.At.X + x * at.Rx, at.At.Y + y * at.Rx, scale: size);
        p.Points["Room"] = new(pools.Max(static pool => Math.Abs(pool.At.X) + pool.Rx), 66);
        return Steaming(p, pools.MaxBy(static pool => pool.Rx).At - new P(0, 30));
    }
}
