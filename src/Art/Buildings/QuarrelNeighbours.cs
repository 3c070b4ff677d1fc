/*
 * Draws what the two quarrelling sides keep near the castle: a scarlet and an azure snowball
 * stall, open or shut, a shared washing line, and two houses behind. Neighbours pairs each name
 * with a function, so nothing is drawn until its Make is called. Snowballs joins a stall's cloth,
 * seller and buyer into one picture, while Washing hangs everything from one sagging line.
 */
namespace Brindlemoor.Art;

/// <summary>However they quarrel, they are neighbours. Below the stairs each side has opened a stall, and both sell the same: snow.</summary>
public static partial class Land
{
    static (string Name, Func<Pic> Make)[] Neighbours =>
    [
        ("StallRed", () => Snowballs(RedStall, Redhead, Grandchild, Ground.Azure)), ("StallBlue", () => Snowballs(BlueStall, Bearded, Freckled, Ground.Scarlet)),
        ("StallRed/Shut", () => Shut(RedStall)), ("StallBlue/Shut", () => Shut(BlueStall)), ("Washing", Washing),
        // behind the castle
        ("Farhouse0", () => new Pic().Add(Buildings.Towerhouse(1, Ground.Scarlet), 0, 0)),
        ("Farhouse1", () => new Pic().Add(Buildings.Cottage(2, Ground.EastRoof), 0, 0, scale: 0.9)),
    ];

    /// <summary>
    /// Next is where the string of lamps ends, measured from the stall itself; null leaves out the
    /// LanternHung points. With (-378, -105) the middle lamp, at t = 0.5, hangs at (-230.5, -98.5):
    /// halfway along, 20 lower for the sag and 7 more.
    /// </summary>
    static readonly (Tone Cloth, P? Next) RedStall = (Ground.Scarlet, null), BlueStall = (Ground.Azure, new(-378, -105));

    static Person Redhead => Chatting with { Hat = Hats.Beanie, HatTone = Ground.Scarlet, Cloth = Ground.Scarlet, Scarf = Pal.White, Hands = Pal.White };
    static Person Bearded => Grandfather with { HatTone = Ground.Azure, Cloth = Ground.Azure, Scarf = Pal.White, Hands = Pal.White };

    /// <summary>
    /// Hat and cloth colours are not set here, since Snowballs overwrites them with the buyer's
    /// coat.
    /// </summary>
    static Person Freckled => Grandchild with { Skin = Folk.Pale, Hair = Folk.Ginger, Behind = Hair.Bun, Cut = Hair.Crop, Lashes = false };

    /// <summary>Freshly rolled, and stacked as others stack oranges. The children of each side buy from the other one: there they are said to be cheaper.</summary>
    static Pic Snowballs((Tone Cloth, P? Next) kind, Person seller, Person child, Tone coat)
    {
        Tone snow = Pal.Snow with { Base = "#F4F8FF" };
        var wares = new Pic();
        // Each row has one ball fewer and is centred on x: three wide gives offsets -22, 0, 22,
        // then -11, 11, then 0, each row 18 higher. The second heap is a single row of two.
        foreach (var (x, wide, high) in new[] { (-36.0, 3, 3), (42, 2, 1) })
            for (int row = 0; row < high; row++)
                for (int i = 0; i < wide - row; i++)
                    if (Iso.At(x + 22 * (i - (wide - row - 1) / 2.0), -14, 47) is var at) wares.Two(G.Circle(at.X, at.Y - 9 - 18 * row, 12), snow, 6);
        var whole = Stall(kind, seller, wares);
        child = child with { HatTone = coat, Cloth = coat, Hands = Pal.White, Scarf = Pal.White };
        Pic buying = new Pic { Shines = true }.Add(Human.Still(child, new() { Near = 40, Far = 96, Body = 4 }, mood: "Glad").Outline(3.2), 0, 0);
        // the string of lamps to the next one lights the way between them
        if (kind.Next is { } next)
            foreach (var (i, t) in new[] { 0.2, 0.5, 0.8 }.Index()) whole.Points[$"LanternHung{i}"] = P.Mix(new(-83, -146), next, t) + new P(0, 80 * t * (1 - t) + 7);
        return whole.Add(buying, -66, 42, scale: 0.72, flip: true);
    }

    /// <summary>They share the line, and one pair of long johns.</summary>
    static Pic Washing()
    {
        P left = new(-104, -104), right = new(104, -116);
        // The sag is zero at both ends, so the line meets its poles, and deepest in the middle: 56
        // * 0.25 = 14, which puts On(0.5) at (0, -96).
        P On(double t) => P.Mix(left, right, t) + new P(0, 56 * t * (1 - t));
        var p = new Pic().Rod(new(-104, 4), left - new P(0, 6), 9, Ground.Scarlet).Rod(new(104, -8), right - new P(0, 6), 9, Ground.Azure)
            .Line(G.Curve([.. Enumerable.Range(0, 9).Select(i => On(i / 8.0))]), Pal.DarkWood.Deep, 4);
        void Sock(double t, Tone dye)
        {
            P top = On(t);
            p.Two(G.Round(0.6, top + new P(-7, 0), top + new P(7, 0), top + new P(7, 30), top + new P(-8, 38), top + new P(-17, 33), top + new P(-6, 24)), dye, 3)
                .Fill(G.Rect(top.X - 7, top.Y, 14, 6), dye.Light);
        }
        // Toes all point left, so spacing is tight: the sock at 0.92 reaches back to about x = 70,
        // just past the cuff at 0.8.
        Sock(0.1, Ground.Scarlet);
        Sock(0.22, Ground.Scarlet);
        Sock(0.8, Ground.Azure);
        Sock(0.92, Ground.Azure);
        P waist = On(0.5);
        foreach (var (side, dye) in new[] { (-1, Ground.Scarlet), (1, Ground.Azure) })
        {
            // Side mirrors x, so both legs meet in a seam at x = 0.
            P Q(double x, double y) => waist + new P(side * x, y);
            p.Two(G.Round(0.25, Q(0, 0), Q(28, 0), Q(33, 70), Q(12, 72), Q(0, 30)), dye, 5).Line(G.Line(Q(13, 67), Q(32, 65)), dye.Light, 6);
        }
        // Drawn after both legs, to cover the seam at the top.
        p.Line(G.Line(waist + new P(-28, 3), waist + new P(28, 3)), Pal.White.Base, 6);
        return Still(Sized(p, 0.86));
    }
}
