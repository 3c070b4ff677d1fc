namespace Brindlemoor.Art;

/// <summary>Where Kindle's boars are fed: they have turned the snow to mud around their trough, and a fence keeps them off the market.</summary>
public static partial class Land
{
    /// <summary>Three sides are open, and none of them has ever left.</summary>
    static Pic Trough()
    {
        P[] posts = [.. Enumerable.Range(0, 9).Select(i => Math.PI * (1.1 + 0.1 * i)).Select(a => new P(252 * Math.Cos(a), 84 + 112 * Math.Sin(a)))];
        return new Pic().Add(Paling(posts, Pal.Wood, Pal.DarkWood), 0, 0).Add(Still(new Pic().Add(Wares.Trough(), 0, 0, scale: 0.86)), -16, 26);
    }

    /// <summary>It lies in the ground, and is lit as the snow around it is.</summary>
    static Pic Wallow()
    {
        const string trodden = "#CFCBDA", mud = "#B89C88", wet = "#9C7E70";
        static string Blot(double x, double y, double rx, double ry, double seed) =>
            G.Blob([.. Enumerable.Range(0, 26).Select(i => Math.Tau * i / 26).Select(a => new P(x + Math.Cos(a) * rx * (1 + 0.08 * Math.Sin(3 * a + seed) + 0.05 * Math.Sin(7 * a + 2 * seed)), y + Math.Sin(a) * ry * (1 + 0.07 * Math.Sin(4 * a + seed))))]);
        var p = new Pic().Fill(Blot(0, 66, 262, 118, 4), trodden, 0.9, solid: false).Fill(Blot(4, 62, 210, 88, 6), Pal.Mix(trodden, mud, 0.6), solid: false).Fill(Blot(6, 56, 150, 58, 2), mud, solid: false);
        // a puddle that somebody has just left
        p.Fill(Blot(70, 82, 46, 15, 5), wet, solid: false).Fill(Blot(68, 85, 38, 10, 5), "#C9D8EE", solid: false);
        for (int i = 0; i < 34; i++)
        {
            double turn = i * 2.4, far = Math.Sqrt((i + 0.5) / 34);
            foreach (int hoof in new[] { -4, 4 }) p.Fill(G.Ellipse(Math.Cos(turn) * 236 * far + hoof, 64 + Math.Sin(turn) * 102 * far, 3.4, 4.4), far > 0.8 ? "#A9B4D4" : wet, 0.8, solid: false);
        }
        return p;
    }
}
