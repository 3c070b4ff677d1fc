namespace Brindlemoor.Art;

/// <summary>Who found the small baths first.</summary>
public static partial class Land
{
    static readonly Tone Pelt = new("#E6D6C4", "#BEA58E", "#8C7070", "#54404C"), Flushed = new("#FFC0AC", "#F08E80", "#C85F66", "#7A2E44");

    /// <summary>A mother and her child, up to the shoulders in hot water, with snow on their heads.</summary>
    static Pic Monkeys()
    {
        var water = new Pic();
        Submerged(water, Pelt.Base, -14, 44);
        foreach (var (x, y, s) in new[] { (-16.0, 0.0, 1.0), (38, 6, 0.66) })
        {
            water.Add(new Pic().Clipped(Monkey().Outline(3.2 / s), 0, 0, G.Poly(new(-70, -130), new(70, -130), new(70, -1), new(20, 2), new(-20, 0), new(-70, 1))), x, y, scale: s);
            foreach (var (down, w) in new[] { (4.0, 40.0), (12, 24) }) water.Line(G.Curve(new(x - w * s, y + down * s), new(x, y + (down - 3) * s), new(x + w * s, y + down * s)), "#E8FFFA", 4);
        }
        return water;
    }

    static Pic Monkey()
    {
        var p = new Pic().Two(G.Round(0.9, new(-36, 12), new(-30, -12), new(0, -24), new(30, -12), new(36, 12)), Pelt, 7);
        foreach (int side in new[] { -1, 1 }) p.Two(G.Circle(side * 28, -42, 8), Flushed, 3);
        p.Two(G.Round(0.95, new(-29, -40), new(-24, -64), new(0, -75), new(24, -64), new(29, -40), new(20, -19), new(0, -12), new(-20, -19)), Pelt, 7);
        // a heart around the eyes, and the muzzle below it
        p.Fill(G.Round(0.9, new(0, -55), new(11, -60), new(21, -50), new(19, -36), new(14, -24), new(0, -18), new(-14, -24), new(-19, -36), new(-21, -50), new(-11, -60)), Flushed.Base).Fill(G.Ellipse(0, -29, 11, 8), Flushed.Light);
        foreach (int side in new[] { -1, 1 }) p.Line(G.Curve(new(side * 14, -44), new(side * 9, -40), new(side * 4, -44)), Pal.Ink, 3.6).Fill(G.Circle(side * 3, -33, 1.6), Flushed.Deep, solid: false);
        p.Line(G.Curve(new(-5, -26), new(0, -24), new(5, -26)), Flushed.Deep, 2.8);
        return p.Fill(G.Blob(new(-21, -62), new(-12, -79), new(4, -83), new(18, -75), new(23, -61), new(12, -65), new(2, -60), new(-9, -66)), Pal.Snow.Light);
    }
}
