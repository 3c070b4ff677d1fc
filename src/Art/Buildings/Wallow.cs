namespace Brindlemoor.Art;

/// <summary>Where Kindle's boars are fed: they have turned the snow to mud around their trough, and a fence keeps them off the market.</summary>
public sealed partial class Ground
{
    static readonly P Sty = new(1166, 152);

    void Wallow(Pic p, P mid)
    {
        if (_map != 0) return;
        P at = Sty + mid;
        const string trodden = "#CFCBDA", mud = "#B89C88", wet = "#9C7E70";
        p.Fill(Rough(at + new P(0, 6), 262, 118, 4, 0.07), trodden, 0.9).Fill(Rough(at + new P(4, 2), 210, 88, 6, 0.09), Pal.Mix(trodden, mud, 0.6)).Fill(Rough(at + new P(6, -4), 150, 58, 2, 0.1), mud);
        // a puddle that somebody has just left
        p.Fill(Rough(at + new P(70, 22), 46, 15, 5, 0.08), wet).Fill(Rough(at + new P(68, 25), 38, 10, 5, 0.08), "#C9D8EE");
        for (int i = 0; i < 34; i++)
        {
            double turn = i * 2.4, far = Math.Sqrt((i + 0.5) / 34);
            P step = at + new P(Math.Cos(turn) * 236 * far, 4 + Math.Sin(turn) * 102 * far);
            foreach (int hoof in new[] { -1, 1 }) p.Fill(G.Ellipse(step.X + hoof * 4, step.Y, 3.4, 4.4), far > 0.8 ? "#A9B4D4" : wet, 0.8);
        }
    }
}

public static partial class Land
{
    /// <summary>Three sides are open, and none of them has ever left.</summary>
    static Pic Trough()
    {
        P[] posts = [.. Enumerable.Range(0, 9).Select(i => Math.PI * (1.1 + 0.1 * i)).Select(a => new P(252 * Math.Cos(a), 84 + 112 * Math.Sin(a)))];
        var fence = new Pic();
        foreach (var (from, to) in posts.Zip(posts.Skip(1)))
            foreach (double high in new[] { 15.0, 34 }) fence.Rod(from - new P(0, high), to - new P(0, high), 8, Pal.Wood);
        foreach (P post in posts) fence.Rod(post, post - new P(0, 46), 12, Pal.DarkWood).Fill(G.Ellipse(post.X, post.Y - 49, 11, 7), Pal.Snow.Light);
        return new Pic().Add(Still(fence), 0, 0).Add(Still(new Pic().Add(Wares.Trough(), 0, 0, scale: 0.86)), -16, 26);
    }
}
