namespace Brindlemoor.Art;

/// <summary>Kindle's children go sledging until somebody calls them, and that is late: coloured lanterns hang along the hill.</summary>
public static partial class Land
{
    /// <summary>It lies in the ground, and is lit as the snow around it is. Nobody sees where it begins.</summary>
    static Pic SledgeHill()
    {
        string hill = G.Blob(new(-250, 34), new(-210, -40), new(-150, -118), new(-66, -152), new(20, -128), new(106, -66), new(190, -14), new(262, 34), new(130, 62), new(-60, 68), new(-180, 58));
        // behind it the snow lies lower, and in its shade
        var p = new Pic().Fill(G.Ellipse(150, -30, 190, 74), Defs.Radial((0, "#7C9CE2", 0.6), (0.6, "#7C9CE2", 0.4), (1, "#7C9CE2", 0)), solid: false).Fill(G.Ellipse(-60, -112, 210, 78), Defs.Radial((0, "#6C90DE", 0.8), (0.6, "#7C9CE2", 0.55), (1, "#7C9CE2", 0)), solid: false);
        // and below it, where it ends steeply
        p.Fill(G.Ellipse(6, 62, 276, 52), Defs.Radial((0, "#6C90DE", 0.8), (0.6, "#7C9CE2", 0.5), (1, "#7C9CE2", 0)), solid: false);
        p.Fill(hill, Defs.Along(new(0, -152), new(0, 64), (0, "#FFFFFF", 1), (0.7, "#FBFDFF", 1), (0.9, "#E4EDFC", 0.9), (1, "#C4D6F6", 0.7)), solid: false);
        // its eastern flank lies in the shade, deepest below the crest
        p.Inside(hill, G.Ellipse(112, -22, 170, 80), Defs.Radial((0, "#5F88DC", 0.95), (0.5, "#7A9EE6", 0.8), (1, "#A8C2F0", 0)));
        p.Inside(hill, G.Ellipse(-120, -40, 120, 84), Defs.Radial((0, "#FFFCF2", 1), (0.5, "#FFFCF2", 0.8), (1, "#FFFCF2", 0)));
        p.Line(G.Curve(new(-190, -66), new(-150, -118), new(-66, -152), new(20, -128), new(106, -66), new(170, -24)), "#6C8CD0", 4, 0.9);
        p.Line(G.Curve(new(-184, -66), new(-146, -113), new(-65, -147), new(19, -123), new(104, -61), new(160, -23)), "#FFFFFF", 4.4, 0.95);
        // two runs as smooth as glass, and steps that lead up beside them
        foreach (var (aside, wide) in new[] { (0.0, 17.0), (52, 14) })
        {
            P[] run = [new(-78 + aside * 0.4, -112), new(-62 + aside, -84), new(-10 + aside, -36), new(52 + aside, 10), new(118 + aside, 44)];
            string Band(double half, double moved) => G.Blob([.. run.Select((q, i) => q + new P(-half * (0.5 + 0.14 * i), moved + half * 0.3)), .. run.Reverse().Select((q, i) => q + new P(half * (1.06 - 0.14 * i), moved - half * 0.3))]);
            p.Inside(hill, Band(wide, 0), "#A4C0EE", 0.8).Inside(hill, Band(wide - 4, 3), "#EAF3FF");
        }
        for (int i = 0; i < 7; i++) p.Fill(G.Ellipse(-188 + 14 * i + 5 * (i % 2), 8 - 15.5 * i, 8.4 - i * 0.4, 4.4), "#A9C0EA", 0.9);
        return p;
    }

    static Pic SledgeRun()
    {
        P[] posts = [new(-192, -34), new(-118, -104), new(-18, -110), new(94, -58), new(196, -8)];
        var rope = new Pic();
        foreach (P post in posts) rope.Rod(post, post - new P(0, 96), 7, Pal.DarkWood);
        List<(string, P)> lights = [];
        var lit = new Pic { Shines = true };
        (string Name, Tone Glass)[] kinds = [("Gold", Pal.Yellow), ("Red", Pal.Red), ("Blue", Pal.Blue)];
        foreach (var (from, to) in posts.Zip(posts.Skip(1)))
        {
            P On(double t) => P.Mix(from, to, t) - new P(0, 92 - 84 * t * (1 - t));
            rope.Line(G.Curve([.. Enumerable.Range(0, 9).Select(i => On(i / 8.0))]), Pal.DarkWood.Deep, 4);
            foreach (double t in new[] { 0.2, 0.5, 0.8 })
            {
                var (name, glass) = kinds[lights.Count % 3];
                lights.Add(($"Lantern{name}{lights.Count}", On(t) + new P(0, 9)));
                Ball(lit, On(t) + new P(0, 9), 9, glass);
            }
        }
        var whole = new Pic().Add(rope.Add(lit, 0, 0).Outline(2.6, SoftInk), 0, 0).Add(Sliding(Pal.Blue, Chatting, 70), -56, -64).Add(Sliding(Pal.Red, Grandchild, 130), 58, -2);
        foreach (var (name, at) in lights) whole.Points[name] = at;
        whole.Points["Room"] = new(190, 50);
        return whole;
    }

    /// <summary>Arms in the air, or it doesn't count.</summary>
    static Pic Sliding(Tone paint, Person who, double arms, Tone? hat = null) => new Pic().Add(Proud(new Pic().Line(G.Curve(new(34, -24), new(42, -8), new(28, 2), new(-34, -18)), paint.Base, 8).Rod(new(30, -8), new(-32, -28), 9, Pal.Wood)), 0, 0)
        .Add(Human.Still(who with { Hat = Hats.Beanie, HatTone = hat ?? paint }, new() { LegNear = 74, LegFar = 64, Near = arms, Far = -arms, Body = 6 }), 0, -12, scale: 0.66, flip: true);
}
