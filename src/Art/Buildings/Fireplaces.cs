namespace Brindlemoor.Art;

/// <summary>Who keeps the little fires company while all others are at work, and what lies there when they have gone home.</summary>
public static partial class Land
{
    static (string Name, Func<Pic> Make)[] Company =>
    [
        ("Kindling", () => Kindling(Human.Still(Grandchild with { HatTone = Pal.Red, Cloth = Pal.Green, Scarf = Pal.White },
            new() { Near = 74, Far = 62, Body = 4 }, mood: "Glad"))),
        ("KindlingAtNight", () => Kindling(null)), ("Weeding", () => Weeding(Weeder)), ("WeedingAtNight", () => Weeding(null)),
        ("Playmate", () => Wool(Lounging(Grandchild with { Hat = Hats.Straw, HatTone = Pal.Straw, Cloth = Pal.Blue, Scarf = Pal.Red }))),
        ("PlaymateAtNight", () => Wool(null)),
    ];

    /// <summary>Kindle's fire has its own wood. Whoever can carry a log is old enough to help.</summary>
    static Pic Kindling(Pic? helper)
    {
        var pile = new Pic().LogPile(-34, -22, 74);
        // it has snowed since they were stacked
        pile.Line(G.Line(Iso.At(-32, 0, 60), Iso.At(30, 0, 60)), "#FFFFFF", 12);
        var p = new Pic().Add(Still(pile), 0, 0).Add(Still(new Pic().Add(Wares.Firewood(), 0, 0, scale: 0.5)), 88, 10);
        if (helper != null)
        {
            // what the axe has left
            foreach (var (x, y, turn) in new[] { (66.0, 24.0, 0.4), (92, 30, 2.2), (112, 18, 1), (48, 34, 2.8), (124, 4, 0.1) })
                if (new P(7 * Math.Cos(turn), 4 * Math.Sin(turn)) is var half) p.Line(G.Line(new P(x, y) - half, new P(x, y) + half), Pal.Hide.Base, 5);
            p.Fill(G.Ellipse(-34, 53, 26, 8), Iso.ShadowTone, 0.4, solid: false).Add(helper, -38, 52, scale: 0.68)
                .Add(new Pic().Rod(new(-20, 5), new(20, -5), 13, Pal.Wood).Fill(G.Ellipse(-20, 5, 5, 6.5), Pal.Hide.Light).Outline(2.6), -56, 12);
        }
        p.Points["Room"] = new(116, 34);
        return p;
    }

    /// <summary>Rye and thistles look alike when they are small. She knows all of them.</summary>
    static readonly Person Weeder = new()
    {
        Skin = Folk.Tan, Hair = Folk.Grey, Cut = Hair.Parted, Lashes = true, Hat = Hats.Straw, HatTone = Pal.Straw,
        Cloth = Pal.Purple, Scarf = Pal.White, Hands = Pal.Yellow,
    };

    static Pic Weeding(Person? who)
    {
        var basket = new Pic().Two(G.Round(0.5, new(-22, -20), new(22, -20), new(17, 4), new(-17, 4)), Pal.Straw, 5)
            .Line(G.Curve(new(-19, -20), new(0, -42), new(19, -20)), Pal.Wood.Shade, 5)
            .Two(G.Blob(new(-18, -20), new(-12, -31), new(0, -28), new(11, -33), new(18, -20)), Pal.Green, 4);
        var p = new Pic().Add(Still(basket), 48, 14);
        if (who != null)
            p.Fill(G.Ellipse(4, 1, 34, 10), Iso.ShadowTone, 0.4, solid: false)
                .Add(Human.Still(who, new() { Near = 44, Far = 30, Body = -12, Head = 6 }, "Hoe"), 0, 0, scale: 0.9);
        p.Points["Room"] = new(70, 24);
        return Buried(p, -3);
    }

    /// <summary>The cat has won the wool, and somebody would like to have it back.</summary>
    static Pic Wool(Pic? friend)
    {
        var p = new Pic();
        if (friend != null) p.Add(friend, 0, 0, scale: 0.7, flip: true).Line(G.Curve(new(26, 12), new(10, 20), new(-6, 12), new(-24, 20)), Pal.Red.Base, 3);
        // in the evening it lies right before the cat, between those who sit there: beside her it would be on somebody's hat
        P ball = friend == null ? new(60, 24) : new(30, 12);
        p.Add(new Pic().Two(G.Circle(0, 0, 9), Pal.Red, 3).Line(G.Curve(new(-7, -2), new(0, -5), new(7, -1)), Pal.Red.Light, 2.4).Outline(2.6, SoftInk), ball.X, ball.Y);
        return Buried(p);
    }
}
