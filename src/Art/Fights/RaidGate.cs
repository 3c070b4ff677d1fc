/*
 * Draws the gate of ice from its parts and sets it into two framed pictures. Posts, Lintel and
 * Bars share the measures below, so they fit when laid over one another; Whole joins the first two
 * and leaves the way open. Banner and Card both go through Seen, which puts the gate into the
 * first land's field and cuts everything to the frame. Banner adds a figure in front, while Card
 * darkens the scene and lights it anew.
 */
namespace Brindlemoor.Art;

/// <summary>The Court's gate, out of which the waves of a raid come. (0, 0) is the middle of its threshold.</summary>
static class RaidGate
{
    /// <summary>
    /// Half is half the opening, but Post is the full width of a tower. A tower's middle is thus at
    /// 118 + 39 = 157, and its shaft covers 118 to 196.
    /// </summary>
    const double Half = 118, High = 262, Post = 78;

    /// <summary>
    /// Holds makers, not pictures, so nothing is drawn until one is called.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] Parts = [("Gate", Posts), ("Lintel", Lintel), ("Bars", Bars)];

    /// <summary>The first raid's boss before his gate, for whoever hasn't been there yet.</summary>
    public static Pic Banner()
    {
        // Throws if the Court has nobody with this number.
        var ulm = Court.All.First(static one => one.Id == 4101);
        return Seen(760, 430, 290, 260, 0.68, new Pic().Add(Human.Still(ulm.Look, new Pose { Near = 70, Far = -120 }, ulm.Weapon), 440, 404, scale: 2.35));
    }

    /// <summary>The gate alone, on a card, in a night that glows out of it. The boss of the day stands before it.</summary>
    public static Pic Card()
    {
        const double wide = 480, high = 330, middle = wide / 2;
        var all = new Pic().Add(Seen(wide, high, middle, 268, 0.8, new Pic()), 0, 0)
            .Fill(G.Rect(0, 0, wide, high), Defs.Down((0, "#1A0B3A", 0.86), (0.6, "#4A1650", 0.62), (1, "#2A1048", 0.7)), solid: false);
        // Painted after the dark, which would otherwise dim it. It reaches from -40 to 340, past
        // both edges, so the card is clipped once more at the end.
        all.Fill(G.Ellipse(middle, 150, 230, 190), Defs.Radial((0, "#FF6A3A", 0.95), (0.45, "#E8305A", 0.55), (1, "#B01E5A", 0)), solid: false);
        foreach (var (i, x) in new[] { 22.0, 66, 108, 372, 418, 462 }.Index()) all.Fill(G.Poly(new(x - 15, 0), new(x + 15, 0), new(x, 62 + 34 * (i % 3))), "#A9C8FF", 0.75);
        // No Chance here: the fractions of i * 0.618 and i * 0.7548 scatter the sparks alike each
        // time. For i = 2, x is 0.236 * 480 = 113.3.
        for (int i = 0; i < 22; i++) all.Fill(G.Circle(wide * (i * 0.618 % 1), high * (i * 0.7548 % 1), 2 + i % 3), "#FFD9C0", 0.8);
        return new Pic(wide, high).Clipped(all, 0, 0, G.Rect(0, 0, wide, high));
    }

    static Pic Seen(double width, double height, double x, double ground, double size, Pic before)
    {
        const double wall = 830;
        // Centres the field across the frame and lifts it until its height 830 lies at ground. For
        // the card that is 268 - 830 * 0.8 = -396.
        var all = new Pic().Add(BattleLand.All[0].Field(), (width - BattleLand.Width * size) / 2, ground - wall * size, scale: size)
            .Add(Whole(), x, ground + 10, scale: size).Add(before, 0, 0);
        return new Pic(width, height).Clipped(all, 0, 0, G.Rect(0, 0, width, height));
    }

    /// <summary>Open, and with nobody before it.</summary>
    public static Pic Whole() => new Pic().Add(Posts(), 0, 0).Add(Lintel(), 0, 0);

    /// <summary>Two towers of ice, and the dark between them.</summary>
    static Pic Posts()
    {
        var all = new Pic().Fill(G.Ellipse(16, 6, Half + Post + 40, 24), "#5B7FC0", 0.36);
        // Reaches 8 behind each tower, so no gap shows beside the opening.
        all.Fill(G.Rect(-Half - 8, -High - 40, 2 * Half + 16, High + 40), "#1B1D42");
        all.Fill(G.Ellipse(0, 0, Half, 26), "#2B3168");
        // Collected apart so that the outline goes round the towers, not round the dark and the
        // shadow.
        var towers = new Pic();
        foreach (double side in new[] { -1.0, 1 })
        {
            double x = side * (Half + Post / 2);
            towers.Two(G.Round(0.2, new(x - Post / 2 - 8, 8), new(x - Post / 2, -High - 66), new(x + Post / 2, -High - 66), new(x + Post / 2 + 8, 8)), Pal.Ice, 12);
            towers.Line($"M{G.N(x - 30)} -70h34M{G.N(x - 6)} -138h34M{G.N(x - 30)} -206h30M{G.N(x + 2)} -270h28", Pal.Ice.Shade, 6);
            towers.Two(G.Round(0.8, new(x - Post / 2 - 16, -High - 54), new(x - Post / 2 - 8, -High - 100), new(x, -High - 116), new(x + Post / 2 + 8, -High - 100),
                new(x + Post / 2 + 16, -High - 54), new(x + 20, -High - 64), new(x - 8, -High - 46)),
                Pal.Snow, 8);
        }
        all.Add(towers.Outline(5), 0, 0);
        foreach (double side in new[] { -1.0, 1 }) all.Add(Lamp(), side * (Half + Post / 2), -168);
        return all;
    }

    static Pic Lamp() => new Pic().Fill(G.Circle(0, 0, 74), Pal.Halo, 0.8, solid: false)
        .Add(new Pic().Two(G.Round(0.4, new(-16, 18), new(-18, -14), new(0, -28), new(18, -14), new(16, 18)), Pal.Iron, 4).Fill(G.Rect(-10, -12, 20, 25, 4), Pal.Window).Outline(4), 0, 0);

    /// <summary>The beam over the way, with the Court's seal on a bill and icicles below.</summary>
    static Pic Lintel()
    {
        var p = new Pic();
        for (int i = 0; i < 8; i++)
        {
            // Eight icicles from -104 to 104. Their roots at -274 are covered by the beam, which
            // is painted later and reaches down to -266.
            double x = -Half + 14 + i * (2 * Half - 28) / 7;
            p.Two(G.Poly(new(x - 13, -High - 12), new(x + 13, -High - 12), new(x + 1, -High + 26 + 20 * (i % 3))), Pal.Ice, 4);
        }
        p.Two(G.Rect(-Half - 26, -High - 60, 2 * Half + 52, 56, 10), Pal.Blue, 9);
        p.Two(G.Round(0.8, new(-Half - 34, -High - 52), new(-Half - 20, -High - 84), new(-40, -High - 76), new(40, -High - 92), new(Half + 24, -High - 80),
            new(Half + 34, -High - 50), new(70, -High - 62), new(10, -High - 50), new(-60, -High - 64)),
            Pal.Snow, 8);
        p.Two(G.Poly(new(-44, -High - 46), new(44, -High - 46), new(40, -High + 30), new(-40, -High + 30)), Pal.White, 5)
            .Line($"M-26 {G.N(-High - 26)}h52M-26 {G.N(-High - 10)}h34", Pal.Iron.Base, 5).Two(G.Circle(14, -High + 10, 15), Pal.Red, 4);
        return new Pic().Add(p.Outline(5), 0, 0);
    }

    /// <summary>What shuts the way. Its upper edge hangs on the beam.</summary>
    static Pic Bars()
    {
        // Here y runs down from 0 at the upper edge, unlike in the other parts. Hung at -High, the
        // points at High + 2 end 2 below the threshold.
        var p = new Pic();
        for (int i = 0; i < 6; i++)
        {
            double x = -Half + 18 + i * (2 * Half - 36) / 5;
            p.Two(G.Poly(new(x - 11, 0), new(x + 11, 0), new(x + 11, High - 26), new(x, High + 2), new(x - 11, High - 26)), Pal.Iron, 6);
        }
        // Painted over the uprights, and 4 short of the opening at both ends.
        foreach (double y in new[] { 62.0, 142, 214 }) p.Two(G.Rect(-Half + 4, y, 2 * Half - 8, 17, 5), Pal.Iron, 5);
        return new Pic().Add(p.Outline(4), 0, 0);
    }
}
