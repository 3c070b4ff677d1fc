/*
 * Draws a large and a small monkey soaking in water as one picture. Monkeys first tints the water
 * through Submerged, then calls Monkey anew for each animal, cuts it off at the waterline and lays
 * ripples over the cut. Monkey draws around its own origin with y growing downward, so whatever
 * reaches below 0 is what the water hides.
 */
namespace Brindlemoor.Art;

/// <summary>Who found the small baths first.</summary>
public static partial class Land
{
    static readonly Tone Pelt = new("#B08A70", "#86624F", "#5E4340", "#38272F"), Flushed = new("#FFF0E2", "#FFD0B8", "#EC9C88", "#8A3E48");

    /// <summary>A mother and her child, up to the shoulders in hot water, with snow on their heads.</summary>
    static Pic Monkeys()
    {
        var water = new Pic();
        Submerged(water, Pelt.Base, -20, 54);
        // The child comes second because it sits nearer, at y 8, and must overlap its mother.
        foreach (var (x, y, s) in new[] { (-26.0, 0.0, 1.24), (42, 8, 0.84) })
        {
            // Scaling also thickens the outline, so it is divided by s first: 3.2 / 1.24 is about
            // 2.6, which ends up 3.2 again. The clip's lower edge wavers between -1 and 2, and
            // cuts off the body that Monkey draws down to 12.
            water.Add(new Pic().Clipped(Monkey().Outline(3.2 / s), 0, 0, G.Poly(new(-70, -130), new(70, -130), new(70, -1), new(20, 2), new(-20, 0), new(-70, 1))), x, y, scale: s);
            foreach (var (down, w) in new[] { (4.0, 40.0), (12, 24) }) water.Line(G.Curve(new(x - w * s, y + down * s), new(x, y + (down - 3) * s), new(x + w * s, y + down * s)), "#E8FFFA", 4);
        }
        return water;
    }

    static Pic Monkey()
    {
        var p = new Pic().Two(G.Round(0.9, new(-36, 12), new(-32, -10), new(0, -22), new(32, -10), new(36, 12)), Pelt, 7);
        // Ears go in before the ruff, which then covers their inner edges.
        foreach (int side in new[] { -1, 1 }) p.Two(G.Circle(side * 35, -46, 10), Flushed, 3);
        // a ruff that stands off in tufts all around
        p.Two(G.Round(0.5, [.. Enumerable.Range(0, 18).Select(static i => (Turn: Math.Tau * (i + 0.5) / 18, Far: i % 2 == 0 ? 1.0 : 0.86))
            .Select(static q => new P(35 * q.Far * Math.Cos(q.Turn), -45 + 33 * q.Far * Math.Sin(q.Turn)))]),
            Pelt, 6);
        p.Fill(G.Round(0.9, new(0, -58), new(12, -64), new(24, -54), new(23, -38), new(15, -24), new(0, -18), new(-15, -24), new(-23, -38), new(-24, -54), new(-12, -64)),
            Flushed.Base).Fill(G.Ellipse(0, -30, 13, 9.5), Flushed.Light);
        foreach (int side in new[] { -1, 1 }) p.Line(G.Curve(new(side * 17, -47), new(side * 11, -42), new(side * 5, -47)), Pal.Ink, 5).Fill(G.Circle(side * 3.4, -35, 2), Flushed.Deep, solid: false);
        p.Line(G.Curve(new(-7, -28), new(0, -24), new(7, -28)), Pal.Ink, 3);
        // Snow goes on last, to lie over the top of the ruff.
        return p.Fill(G.Blob(new(-15, -71), new(-8, -83), new(4, -86), new(14, -80), new(17, -70), new(6, -74), new(-4, -70)), Pal.Snow.Light);
    }
}
