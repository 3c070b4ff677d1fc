namespace Brindlemoor.Art;

/// <summary>Between Kindle's houses a few firs were left standing, wherever neighbours meet. By night the village is known by the coloured lamps in them.</summary>
public static partial class Land
{
    /// <summary>Where they stand and how high they are, from the back.</summary>
    static readonly (double X, double Y, double High)[][] Spared =
    [
        [(-66, -34, 178), (54, -44, 236), (-8, -8, 150), (112, -4, 128), (44, 16, 78)],
        [(-34, -14, 138), (26, -18, 186), (62, 8, 92)],
        [(34, -16, 128), (-20, -6, 168), (-66, 8, 84)],
    ];

    /// <summary>Only the tallest are hung: between their lamps the eye needs something dark.</summary>
    static Pic Neighbourly((double X, double Y, double High)[] firs)
    {
        const double hung = 160;
        var (cones, roots, standing) = (new Pic(), new Pic(), new Pic());
        foreach (var (i, (x, y, high)) in firs.Index())
        {
            cones.Add(new Pic().Fill(Cone(high * 0.26, high), Pal.Ink), x - y * Iso.Away.X / Iso.Away.Y, -y / Iso.Away.Y);
            roots.Fill(G.Ellipse(x + 3, y + 2, high * 0.2, high * 0.055), Iso.ContactTone, Iso.Contact);
            standing.Add(Lampfir(high, high > hung, i).Outline(2.6, SoftInk), x, y);
        }
        return new Pic().Lay(cones).Add(roots, 0, 0).Add(standing, 0, 0);
    }

    static Pic Lampfir(double high, bool isHung, int first)
    {
        var p = new Pic().Two(G.Rect(-8, -18, 16, 22, 3), Pal.DarkWood, 4);
        int rows = high > 160 ? 4 : 3;
        double step = 0.88 / rows, half = 0.4 * high;
        Pic glow = new() { IsGlow = true };
        for (int row = 0, n = first; row < rows; row++)
        {
            double y = -high * (0.075 + step * row), wide = half * (1 - 0.78 * row / rows);
            Skirt(p, y, wide, high * step * (1.76 - 0.56 * row / (rows - 1)), row + 1);
            if (!isHung || row == rows - 1) continue;
            var lit = new Pic { Shines = true };
            foreach (double t in row % 2 == 0 ? new[] { -0.66, 0.02, 0.66 } : [-0.4, 0.42])
            {
                P at = new(t * wide, y - 1 - 8 * t * t);
                Tone glass = Glasses[n++ % Glasses.Length];
                Ball(lit, at, 8.4, glass);
                glow.Fill(G.Circle(at.X, at.Y, 30), Defs.Radial((0, glass.Base, 0.7), (0.4, glass.Base, 0.28), (1, glass.Base, 0)), solid: false);
            }
            p.Add(lit, 0, 0);
        }
        return p.Add(glow, 0, 0);
    }

    static readonly Tone[] Glasses = [Pal.Yellow, Pal.Red, Pal.Yellow, Pal.Blue];
}
