namespace Brindlemoor.Art;

/// <summary>Between igloo and snowman Kindle's youngest have piled up a hill of their own: it is high enough for them.</summary>
public static partial class Land
{
    /// <summary>From the middle of the igloo to the snowman, who stands on it.</summary>
    static readonly P Summit = new(288, -66);

    /// <summary>It lies in the ground, and is lit as the snow around it is.</summary>
    static Pic PlayHill()
    {
        P top = new(300, -108), foot = new(300, 84);
        P[] west = [new(96, 44), new(150, 8), new(204, -50), new(256, -96), top], ridge = [top, new(334, -62), new(318, -14), new(352, 34), new(340, 80)],
            east = [top, new(352, -92), new(404, -40), new(462, 14), new(520, 46)];
        string Fading(string colour, double strength) => Defs.Along(top, foot, (0, colour, strength), (0.6, colour, 0.9 * strength), (1, colour, 0));
        var p = new Pic().Fill(G.Ellipse(430, 40, 170, 42), Defs.Radial((0, "#7C9CE2", 0.6), (0.6, "#7C9CE2", 0.34), (1, "#7C9CE2", 0)), solid: false);
        p.Fill(G.Blob([.. east, new(430, 74), .. ridge.Reverse().SkipLast(1)]), Fading("#88A6E6", 0.85), solid: false);
        string sunny = G.Blob([.. west, .. ridge.Skip(1), new(220, 88), new(140, 72)]);
        p.Fill(sunny, Fading("#FFFFFF", 1), solid: false);
        // worn as smooth as glass, and beside it the steps of those who go up again
        P[] run = [new(270, -92), new(240, -44), new(198, -2), new(150, 40), new(96, 66)];
        string Band(double half) =>
            G.Blob([.. run.Select((q, i) => q - new P(half * (0.6 + 0.14 * i), 0)), .. run.Reverse().Select((q, i) => q + new P(half * (1.16 - 0.14 * i), 0))]);
        p.Fill(Band(17), "#9CBAEC", 0.9, solid: false).Fill(Band(11), "#E6F0FF", solid: false);
        for (int i = 0; i < 8; i++) p.Fill(G.Ellipse(214 + 11 * i, 52 - 17 * i + 4 * (i % 2), 6, 3.6), "#A9C0EA", 0.9, solid: false);
        return new Pic().Add(p, -Summit.X, -Summit.Y);
    }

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
