namespace Brindlemoor.Art;

/// <summary>Kindle's children go sledging until somebody calls them, and that is late: coloured lanterns hang along the hill.</summary>
public static partial class Land
{
    /// <summary>Where the snow has buried the rock: it comes down from the edge, widens and runs out into the hollow. It lies in the ground, and is lit as the snow around it is.</summary>
    static Pic SledgeHill()
    {
        P[] west = [new(-196, -232), new(-204, -176), new(-232, -104), new(-248, -30), new(-246, 34)], east = [new(-4, -248), new(26, -186), new(84, -112), new(172, -40), new(276, 26)];
        string hill = G.Blob([.. west, new(-120, 94), new(40, 104), new(210, 84), .. east.Reverse(), new(-100, -252)]);
        string Fading(string colour, double strength, double from = 0.3) => Defs.Along(new(-60, -250), new(10, 100), (0, colour, strength), (from, colour, strength), (1, colour, 0));
        // the sun doesn't reach the rock and the snow behind it
        var p = new Pic().Fill(G.Blob([.. east.Select(static q => q + new P(-30, 0)), new(330, 40), .. east.Reverse().Select(static q => q + new P(44, 8))]), Fading("#7C9CE2", 0.5), solid: false);
        p.Fill(hill, Fading("#FDFEFF", 1, 0.68), solid: false);
        // its flank turns away from the light, the more the steeper it is
        foreach (double deep in new[] { 92.0, 64, 38 })
            p.Inside(hill,
                G.Blob([.. east.Select((q, i) => q - new P(deep * (0.5 + 0.22 * i), 0)), new(330, 60), .. east.Reverse().Select(static q => q + new P(60, 0))]),
                Fading("#8CACEA", 0.3));
        p.Inside(hill, G.Blob([.. east.Select(static (q, i) => q - new P(22 + 20 * i, 0)), new(330, 60), .. east.Reverse().Select(static q => q + new P(60, 0))]), Fading("#7094E2", 0.5));
        // two runs as smooth as glass, and steps that lead up beside them
        foreach (double aside in new[] { 0.0, 50 })
        {
            P[] run = [new(-112 + aside * 0.5, -236), new(-96 + aside * 0.7, -170), new(-52 + aside, -92), new(20 + aside * 1.1, -22), new(112 + aside * 1.2, 38)];
            string Band(double half) => G.Blob([.. run.Select((q, i) => q - new P(half * (0.6 + 0.14 * i), 0)), .. run.Reverse().Select((q, i) => q + new P(half * (1.16 - 0.14 * i), 0))]);
            p.Inside(hill, Band(16), Fading("#9CBAEC", 0.85)).Inside(hill, Band(11), Fading("#E6F0FF", 1));
        }
        for (int i = 0; i < 14; i++) p.Fill(G.Ellipse(-214 + 5.4 * i + 5 * (i % 2), 26 - 18 * i, 8 - i * 0.3, 4.4 - i * 0.12), "#A9C0EA", 0.9, solid: false);
        return p;
    }

    static Pic SledgeRun() => SledgeRun(new Pic().Add(Sliding(Pal.Blue, Chatting, 70), -66, -92).Add(Sliding(Pal.Red, Grandchild, 130), 52, -2).Add(Climbing(), -196, -40));

    /// <summary>At night all of them sleep, and their sledges wait at the foot of the hill.</summary>
    static Pic EmptyRun() => SledgeRun(new Pic().Add(Toboggan(Pal.Yellow), -206, -18, scale: 0.9).Add(Toboggan(Pal.Blue), -150, 0).Add(Toboggan(Pal.Red), 52, -2));

    static Pic SledgeRun(Pic children)
    {
        P[] posts = [new(-6, -206), new(46, -142), new(106, -86), new(176, -38), new(254, 6)];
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
        var whole = new Pic().Add(rope.Add(lit, 0, 0).Outline(2.6, SoftInk), 0, 0).Add(children, 0, 0);
        foreach (var (name, at) in lights) whole.Points[name] = at;
        whole.Points["Room"] = new(190, 50);
        return whole;
    }

    static Pic Toboggan(Tone paint) =>
        Proud(new Pic().Line(G.Curve(new(34, -24), new(42, -8), new(28, 2), new(-34, -18)), paint.Base, 8).Rod(new(30, -8), new(-32, -28), 9, Pal.Wood));

    /// <summary>Arms in the air, or it doesn't count.</summary>
    static Pic Sliding(Tone paint, Person who, double arms, Tone? hat = null) =>
        new Pic().Add(Toboggan(paint), 0, 0)
        .Add(Human.Still(who with { Hat = Hats.Beanie, HatTone = hat ?? paint }, new() { LegNear = 74, LegFar = 64, Near = arms, Far = -arms, Body = 6 }), 0, -12, scale: 0.66, flip: true);

    /// <summary>Up again, with the sledge on its rope.</summary>
    static Pic Climbing()
    {
        P sledge = new(-66, 22), hand = new(-15, -25);
        var child = Human.Still(Grandchild with { Hat = Hats.Beanie, HatTone = Pal.Green, Scarf = Pal.Yellow },
            new() { LegNear = 30, LegFar = -28, Near = 44, Far = -36, Body = -8 });
        return new Pic().Add(Toboggan(Pal.Yellow), sledge.X, sledge.Y, scale: 0.9)
            .Line(G.Curve(sledge + new P(30, -16), P.Mix(sledge, hand, 0.66) + new P(6, 4), hand), Pal.DarkWood.Deep, 3).Add(child, 0, 0, scale: 0.66, flip: true);
    }
}
