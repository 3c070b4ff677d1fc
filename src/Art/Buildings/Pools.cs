namespace Brindlemoor.Art;

/// <summary>Warm water comes up wherever it likes: where no house stands, small pools lie in the snow.</summary>
public static partial class Land
{
    /// <summary>Each with its half width, and the flat stones that lead there. Water and banks are part of the ground.</summary>
    internal static readonly (string Name, (P At, double Rx)[] Pools, P[] Stones)[] Ponds =
    [
        ("Pools1", [(new(-14, 8), 104), (new(96, -30), 42)], [new(-76, 86), new(-110, 104)]),
    ];

    /// <summary>What stands around them, and their steam.</summary>
    static Pic Ponded((P At, double Rx)[] pools, P[] stones)
    {
        var p = new Pic();
        foreach (P at in stones)
            p.Fill(G.Ellipse(at.X + 2, at.Y + 5, 18, 9), "#8FA6D4", 0.7, solid: false).Fill(G.Ellipse(at.X, at.Y, 17, 9), Pal.Stone.Shade, solid: false)
                .Fill(G.Ellipse(at.X - 1, at.Y - 3, 16, 7.6), Pal.Stone.Light, solid: false);
        var (large, small) = (pools[0], pools[1]);
        p.Add(Boulders((small.At.X + small.Rx * 0.8, small.At.Y - small.Rx * 0.5, 0.5), (small.At.X + small.Rx * 0.8 + 26, small.At.Y - small.Rx * 0.36, 0.34)).Outline(2.6, SoftInk), 0, 0);
        foreach (var (at, x, y, size) in new[] { (small, -0.9, -0.66, 0.7), (large, -1.2, 0.3, 0.8), (large, 1.2, 0.4, 0.74) }) p.Add(Tuft(Pal.Green),
            at.At.X + x * at.Rx, at.At.Y + y * at.Rx, scale: size);
        p.Points["Room"] = new(pools.Max(static pool => Math.Abs(pool.At.X) + pool.Rx), 66);
        return Steaming(p, large.At - new P(0, 10));
    }

    /// <summary>Somebody is about to bathe: a towel lies over a stool, and two clogs stand in the snow.</summary>
    static Pic Undressed()
    {
        var things = new Pic().Rod(new(-15, 0), new(-15, -20), 6, Pal.DarkWood).Rod(new(15, 0), new(15, -20), 6, Pal.DarkWood).Two(G.Rect(-24, -28, 48, 11, 4), Pal.Wood, 3)
            .Two(G.Round(0.3, new(-14, -31), new(11, -31), new(13, -6), new(-12, -6)), Pal.White, 4).Fill(G.Rect(-12, -15, 24, 5), Pal.Red.Base);
        foreach (double x in new[] { 34.0, 50 }) things.Two(G.Ellipse(x, 2 - 0.12 * x, 6, 9), Pal.Orange, 3);
        return Still(things);
    }
}
