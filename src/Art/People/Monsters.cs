/*
 * Draws a yeti as a single picture, posed by three angles. Yeti builds the body, the icicles and
 * the head itself, takes limbs from Arm and Foot, and stacks everything from back to front. Furry
 * gives the furred parts their tufted outline. The only shared state is two fixed tones, so no
 * call depends on an earlier one.
 */
namespace Brindlemoor.Art;

/// <summary>Monsters are cut-outs like the villagers, looking left, (0, 0) between the feet; outline 4, one size larger.</summary>
public static class Monsters
{
    static readonly Tone Fur = new("#FFFFFF", "#DCEBFB", "#9DBEE6", "#5B7FBE");
    static readonly Tone Hide = new("#7FA6E8", "#4D70C4", "#34509A", "#22346B");

    /// <summary>A furry edge: the points of an outline with a tuft between each two.</summary>
    static string Furry(double depth, params P[] p)
    {
        List<P> q = [];
        P mid = new(p.Average(a => a.X), p.Average(a => a.Y));
        for (int i = 0; i < p.Length; i++)
        {
            P a = p[i], b = p[(i + 1) % p.Length];
            // One tuft for each full 20 units of edge, and at least one on a shorter edge: a
            // length of 36 gives 1, 58 gives 2.
            int n = Math.Max(1, (int)((b - a).Length / 20));
            for (int j = 0; j < n; j++)
            {
                // The cast matters: whole-number division would put every start of a tuft on the
                // first corner.
                P at = P.Mix(a, b, (double)j / n), tip = P.Mix(a, b, (j + 0.72) / n), o = tip - mid;
                // The tip moves away from the mean of the corners, then sinks by half the depth,
                // so fur hangs: at depth 7 a tip straight above rises 3.5, one straight below
                // drops 10.5. The floor of 1 prevents division by zero at the middle.
                q.Add(at); q.Add(tip + o * (depth / Math.Max(1, o.Length)) + new P(0, depth * 0.5));
            }
        }
        return G.Round(0.55, [.. q]);
    }

    /// <summary>
    /// Drawn around the shoulder at (0, 0), so that an angle swings the whole arm from there.
    /// </summary>
    static Pic Arm() => new Pic().Two(Furry(7, new(-18, -14), new(18, -14), new(26, 34), new(22, 66), new(-22, 66), new(-24, 30)), Fur, 7)
        .Two(G.Blob(new(-20, 62), new(20, 62), new(25, 82), new(4, 94), new(-22, 86)), Hide, 6)
        .Fill(G.Poly(new(-20, 82), new(-12, 88), new(-20, 100)), Pal.White.Light).Fill(G.Poly(new(-7, 88), new(3, 90), new(-4, 104)), Pal.White.Light).Fill(G.Poly(new(9, 88), new(19, 84), new(13, 101)), Pal.White.Light).Outline(4);
    static Pic Foot() => new Pic().Two(Furry(5, new(-20, -18), new(20, -18), new(22, 12), new(-22, 12)), Fur, 5).Two(G.Blob(new(-30, 12), new(-16, 2), new(16, 4), new(24, 20), new(-28, 22)), Hide, 4).Outline(4);

    public static Pic Yeti(double near = 14, double far = -16, double head = 0)
    {
        var body = new Pic().Two(Furry(9, new(-44, -150), new(0, -168), new(50, -150), new(74, -96), new(70, -38), new(40, -14), new(-40, -14), new(-66, -40), new(-68, -98)), Fur, 11);
        body.Two(G.Blob(new(-34, -94), new(0, -102), new(26, -88), new(30, -50), new(0, -30), new(-36, -44)), Hide, 6).Outline(4);
        var ice = new Pic();
        // Each spike points up from its own base and is then turned; the body, laid on later,
        // covers the bases.
        foreach (var (x, y, r, l) in new[] { (44.0, -150.0, 28.0, 44.0), (66.0, -118.0, 50.0, 40.0), (74, -80, 74, 30) })
            ice.Add(new Pic().Fill(G.Poly(new(-11, 0), new(0, -l), new(11, 0)), Pal.Ice.Base).Fill(G.Poly(new(0, 0), new(0, -l), new(11, 0)), Pal.Ice.Shade).Outline(4), x, y, r);
        var h = new Pic();
        // The horns come before the skull, which hides their roots.
        h.Two(G.Blob(new(-42, -58), new(-64, -76), new(-66, -106), new(-50, -90), new(-26, -76)), Pal.Ice, 5).Two(G.Blob(new(36, -60), new(62, -74), new(68, -104), new(50, -92), new(22, -78)), Pal.Ice, 5);
        h.Two(Furry(8, new(-40, -72), new(0, -84), new(40, -70), new(54, -34), new(38, 2), new(0, 12), new(-42, 2), new(-54, -34)), Fur, 8);
        h.Two(G.Blob(new(-44, -40), new(-20, -54), new(-6, -46), new(12, -54), new(34, -38), new(30, -10), new(-4, 2), new(-40, -8)), Hide, 6);
        h.Fill(G.Ellipse(-24, -32, 9, 8), Pal.FireYellow).Fill(G.Ellipse(12, -32, 9.5, 8), Pal.FireYellow).Fill(G.Circle(-26, -31, 3.6), Pal.Ink).Fill(G.Circle(10, -31, 3.8), Pal.Ink);
        h.Line(G.Line(new(-37, -45), new(-14, -38)), Hide.Deep, 7).Line(G.Line(new(26, -45), new(2, -38)), Hide.Deep, 7);
        h.Fill(G.Round(0.8, new(-28, -16), new(-6, -12), new(20, -16), new(12, -2), new(-6, 2), new(-22, -3)), "#2A1440").Fill(G.Poly(new(-21, 0), new(-12, 0), new(-18, -16)), "#FFFFFF").Fill(G.Poly(new(2, 1), new(11, -1), new(9, -17)), "#FFFFFF").Outline(4);
        // The order decides what covers what: the far arm goes under the body, the near arm over
        // it, and the head over both.
        return new Pic().Fill(G.Ellipse(8, 2, 78, 22), "#5B7FC0", 0.38).Add(Foot(), 30, -20).Add(Foot(), -28, -18).Add(ice, 0, 0)
            .Add(Arm(), 58, -124, far).Add(body, 0, 0).Add(Arm(), -56, -120, near).Add(h, -10, -134, head);
    }
}
