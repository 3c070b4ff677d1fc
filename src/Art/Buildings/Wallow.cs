namespace Brindlemoor.Art;

/// <summary>Where Kindle's boars are fed: they have turned the snow to mud around their trough, and a fence keeps them off the market.</summary>
public static partial class Land
{
    /// <summary>With the far side of their fence.</summary>
    static Pic Trough()
    {
        P[] posts = [.. Enumerable.Range(0, 9).Select(i => Math.PI * (1.1 + 0.1 * i)).Select(a => new P(252 * Math.Cos(a), 84 + 112 * Math.Sin(a)))];
        return new Pic().Add(Paling(posts, Pal.Wood, Pal.DarkWood), 0, 0).Add(Still(Filled(new Pic().Add(Wares.Trough(), 0, 0, scale: 0.86))), -16, 26);
    }

    /// <summary>Apples and turnips: nobody leaves this pen for acorns.</summary>
    static Pic Filled(Pic trough)
    {
        foreach (var (x, y, food) in new[] { (-30.0, -49.0, Pal.Red), (-8, -57, Pal.Purple), (14, -53, Pal.Red), (34, -49, Pal.Orange) })
            trough.Two(G.Circle(x, y, 11), food, 3);
        return trough;
    }

    /// <summary>How far before their trough the fence is closed.</summary>
    const double PenFront = 152;

    /// <summary>The near side of it is as low as a boar: one sees over it, and comes in by the gate.</summary>
    static Pic PenGate()
    {
        P At(double turn) => new(252 * Math.Cos(turn * Math.PI), 84 + 112 * Math.Sin(turn * Math.PI) - PenFront);
        P[] right = [.. Enumerable.Range(0, 6).Select(i => At(0.02 + 0.08 * i))], left = [.. Enumerable.Range(0, 6).Select(i => At(0.98 - 0.08 * i))];
        var p = new Pic();
        foreach (P[] side in new[] { left, right })
        {
            foreach (var (from, to) in side.Zip(side.Skip(1))) p.Rod(from - new P(0, 20), to - new P(0, 20), 8, Pal.Wood);
            foreach (P post in side) p.Rod(post, post - new P(0, 32), 11, Pal.DarkWood).Fill(G.Ellipse(post.X, post.Y - 34, 9, 6), Pal.Snow.Light);
        }
        var (west, east) = (left[^1], right[^1]);
        foreach (double high in new[] { 12.0, 34 }) p.Rod(west - new P(0, high), east - new P(0, high), 8, Pal.Wood);
        p.Rod(west - new P(0, 12), east - new P(0, 34), 6, Pal.Wood);
        foreach (P post in new[] { west, east }) p.Rod(post, post - new P(0, 54), 13, Pal.DarkWood).Fill(G.Ellipse(post.X, post.Y - 57, 12, 8), Pal.Snow.Light);
        // so thin a shadow would be a thread on the snow
        return p.Outline(2.6, SoftInk);
    }

    /// <summary>It lies in the ground, and is lit as the snow around it is.</summary>
    static Pic Wallow()
    {
        const string trodden = "#CFCBDA", mud = "#B89C88", wet = "#9C7E70";
        static string Blot(double x, double y, double rx, double ry, double seed) =>
            G.Blob([.. Enumerable.Range(0, 26).Select(i => Math.Tau * i / 26)
                .Select(a => new P(x + Math.Cos(a) * rx * (1 + 0.08 * Math.Sin(3 * a + seed) + 0.05 * Math.Sin(7 * a + 2 * seed)),
                    y + Math.Sin(a) * ry * (1 + 0.07 * Math.Sin(4 * a + seed))))]);
        var p = new Pic().Fill(Blot(0, 66, 262, 118, 4), trodden, 0.9, solid: false).Fill(Blot(4, 62, 210, 88, 6), Pal.Mix(trodden, mud, 0.6), solid: false)
            .Fill(Blot(6, 56, 150, 58, 2), mud, solid: false);
        // fresh straw, where they lie close together
        p.Fill(Blot(-52, 74, 132, 50, 7), "#E9C67E", solid: false).Fill(Blot(-58, 70, 108, 36, 3), "#F6DC9A", solid: false);
        for (int i = 0; i < 26; i++)
        {
            double turn = i * 2.4, far = Math.Sqrt((i + 0.5) / 26);
            P at = new(-54 + Math.Cos(turn) * 138 * far, 73 + Math.Sin(turn) * 50 * far);
            p.Line(G.Line(at - new P(11, 5 * Math.Sin(turn * 3)), at + new P(11, 5 * Math.Sin(turn * 3))), i % 3 == 0 ? "#C99A50" : "#FFEDB8", 3);
        }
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
