/*
 * Draws a stag with a fawn, a fox, and two hares, each group looked up by name in a table of
 * drawing methods. Each method builds bare bodies with the ground near y = 0 and up as negative,
 * shrinks them, and hands the whole group to Moonlit for shadow, outline and a rim of light.
 * Within a body later shapes cover earlier ones, so the order of calls decides what seems near.
 */
namespace Brindlemoor.Art;

/// <summary>What is found between Kindle's last houses and its woods.</summary>
public static partial class Land
{
    static readonly Tone Deerskin = new("#DDAE80", "#B58056", "#875639", "#54352C");

    static (string Name, Func<Pic> Make)[] Woodland => [("Deer", Deer), ("Fox", Fox), ("Hares", Hares)];

    /// <summary>They have come as far as the last trees, to see who makes all that light.</summary>
    static Pic Deer() => Moonlit(new Pic().Add(Stag(), -26, 0, scale: 0.82).Add(Fawn(), 84, 18, scale: 0.82), 0.7);

    /// <summary>
    /// Comes back without shadow or outline, since Deer first joins it to the fawn and lets Moonlit
    /// treat both as one.
    /// </summary>
    static Pic Stag()
    {
        Tone horn = new(Pal.Hide.Light, Pal.Hide.Base, Pal.Hide.Shade, Pal.Hide.Deep);
        var p = new Pic();
        // Antlers come first, so that the head drawn later hides their roots. The first pair
        // spells out P, from which the compiler types the bare new(...) of the others.
        foreach (var (from, to) in new[] { (new P(-50, -146), new P(-38, -176)), (new(-38, -176), new(-52, -204)), (new(-42, -166), new(-16, -182)),
            (new(-16, -182), new(-12, -206)), (new(-66, -144), new(-78, -172)), (new(-78, -172), new(-74, -202)),
            (new(-76, -166), new(-98, -180)) }) p.Rod(from, to, 8, horn);
        // The far legs, darkened halfway to wood, go down before the body, which covers their
        // tops; the near pair follows it and reaches 2 lower.
        foreach (double x in new[] { -22.0, 40 }) p.Rod(new(x, -54), new(x - 4, 0), 11, Pal.Mix(Deerskin, Pal.DarkWood, 0.5));
        p.Two(G.Blob(new(48, -92), new(66, -100), new(70, -84), new(58, -74)), Pal.White, 3);
        p.Two(G.Round(0.9, new(-52, -64), new(-68, -118), new(-58, -140), new(-38, -130), new(-24, -94), new(14, -90), new(50, -94), new(62, -72), new(54, -46),
            new(14, -40), new(-34, -40)),
            Deerskin, 9);
        foreach (double x in new[] { -38.0, 50 }) p.Rod(new(x, -56), new(x, 2), 12, Deerskin);
        p.Two(G.Blob(new(-38, -138), new(-24, -156), new(-14, -150), new(-26, -134)), Deerskin, 3);
        p.Two(G.Round(0.8, new(-44, -146), new(-70, -150), new(-100, -128), new(-102, -114), new(-82, -110), new(-50, -116)), Deerskin, 6);
        return p.Fill(G.Ellipse(-99, -121, 6, 5), Pal.Ink).Fill(G.Circle(-72, -132, 4.4), Pal.Ink)
            .Two(G.Blob(new(-62, -108), new(-46, -100), new(-42, -70), new(-52, -60), new(-60, -84)), Pal.White, 4);
    }

    /// <summary>
    /// Built in the stag's order, except that its spots must follow the body or vanish beneath it.
    /// Deer adds it last and 18 lower, so it stands in front.
    /// </summary>
    static Pic Fawn()
    {
        var p = new Pic();
        foreach (double x in new[] { -14.0, 22 }) p.Rod(new(x, -32), new(x - 2, 0), 8, Pal.Mix(Deerskin, Pal.DarkWood, 0.5));
        p.Two(G.Round(0.9, new(-30, -38), new(-40, -70), new(-28, -78), new(-12, -56), new(24, -56), new(38, -42), new(30, -26), new(-20, -24)), Deerskin, 6);
        foreach (double x in new[] { -22.0, 28 }) p.Rod(new(x, -32), new(x, 2), 8, Deerskin);
        foreach (var (x, y) in new[] { (-6.0, -47.0), (6, -42), (14, -49), (25, -44) }) p.Fill(G.Circle(x, y, 3), Pal.White.Base);
        p.Two(G.Blob(new(-22, -80), new(-10, -96), new(-4, -88), new(-14, -76)), Deerskin, 2).Two(G.Blob(new(-36, -84), new(-34, -102), new(-24, -98), new(-26, -82)), Deerskin, 2);
        return p.Two(G.Round(0.8, new(-20, -84), new(-40, -88), new(-62, -74), new(-60, -64), new(-40, -60), new(-20, -66)), Deerskin, 5)
            .Fill(G.Ellipse(-60, -70, 4.6, 4), Pal.Ink).Fill(G.Circle(-42, -76, 3.8), Pal.Ink);
    }

    /// <summary>He would like to know what smells so good, and comes no nearer.</summary>
    static Pic Fox()
    {
        Tone fur = new("#FFB878", "#EE7F3C", "#B9502F", "#6B2C2C");
        var p = new Pic();
        p.Two(G.Blob(new(20, -4), new(44, -30), new(86, -50), new(112, -34), new(96, -8), new(56, 6)), fur, 7)
            .Two(G.Blob(new(92, -44), new(116, -44), new(122, -28), new(104, -16), new(94, -26)), Pal.White, 4);
        p.Two(G.Round(0.9, new(-24, 2), new(-34, -46), new(-16, -76), new(18, -66), new(40, -34), new(44, 0), new(8, 6)), fur, 8)
            .Two(G.Blob(new(-30, -56), new(-14, -60), new(-8, -30), new(-18, -14), new(-32, -30)), Pal.White, 4);
        foreach (double x in new[] { -24.0, -4 }) p.Rod(new(x, -30), new(x - 2, 2), 11, Pal.Mix(fur, Pal.DarkWood, 0.6));
        // The ears mirror around x = -30, with tips at -59 and -1. The right one is shaded on a
        // copy, so the head still gets the plain fur.
        foreach (int side in new[] { -1, 1 }) p.Two(G.Round(0.4, new(-30 + side * 26, -94), new(-30 + side * 29, -128), new(-30 + side * 6, -106)), side < 0 ? fur : fur with { Base = fur.Shade }, 3);
        p.Two(G.Round(0.8, new(-62, -92), new(-46, -112), new(-14, -112), new(2, -92), new(-8, -72), new(-30, -56), new(-52, -72)), fur, 6)
            .Fill(G.Blob(new(-62, -88), new(-44, -82), new(-30, -74), new(-14, -82), new(0, -88), new(-10, -68), new(-30, -56), new(-50, -68)), Pal.White.Light);
        // Sized comes before Moonlit, so the outline and the rim keep their width instead of
        // shrinking to 0.66 with the fox.
        return Moonlit(Sized(p.Fill(G.Ellipse(-30, -62, 6, 4.6), Pal.Ink).Fill(G.Circle(-44, -90, 4.4), Pal.Ink).Fill(G.Circle(-16, -90, 4.4), Pal.Ink), 0.66), 0.7);
    }

    /// <summary>One eats, and one looks out.</summary>
    static Pic Hares()
    {
        Tone fur = new("#FFFFFF", "#F2EEF6", "#BCB8DC", "#7C76A8");
        Pic Hare(bool isUp)
        {
            // Head, ears, eye and nose are reckoned from these two: the ears root at -58 - 16 =
            // -74 upright, and at -50 crouching. The body's points are fixed numbers, so a change
            // here needs new ones there.
            double high = isUp ? 58 : 34, x = isUp ? -4 : -26;
            var p = new Pic().Fill(G.Circle(32, -14, 10), fur.Light);
            p.Two(isUp ? G.Round(0.9, new(-20, 2), new(-22, -44), new(-4, -64), new(16, -48), new(30, -18), new(26, 3)) : G.Round(0.9, new(-38, 2), new(-34, -26), new(-4, -42), new(26, -34), new(36, -10), new(28, 4)), fur, 6);
            foreach (var (aside, turn) in new[] { (6.0, 12.0), (-4, -4) })
                p.Add(new Pic().Two(G.Ellipse(0, -22, 6.6, 23), fur, 3).Fill(G.Ellipse(-1, -20, 2.6, 14), Pal.Pink.Light), x + aside, -high - 16, turn);
            p.Two(G.Blob(new(x - 22, -high), new(x - 10, -high - 20), new(x + 10, -high - 20), new(x + 18, -high - 2), new(x + 6, -high + 14), new(x - 14, -high + 12)), fur, 5);
            return p.Fill(G.Circle(x - 7, -high - 5, 3.8), Pal.Ink).Fill(G.Ellipse(x - 21, -high, 3.4, 2.8), Pal.Pink.Base);
        }
        return Moonlit(new Pic().Add(Hare(true), 30, -10, scale: 0.72).Add(Hare(false), -26, 8, scale: 0.72), 0.7);
    }

    /// <summary>In the line of houses and people. The village's lamps don't reach it: by night the moon draws its back.</summary>
    static Pic Moonlit(Pic body, double edged = 1)
    {
        const string moon = "#A8C8FF";
        // The whole shape in moonlight, then the same in black, moved right and down. Black hides
        // light and gives none, so a thin rim at the upper left is left shining. With edged at 0.7
        // the shift is 1.68 across and 2.1 down; a larger value widens the rim.
        var edge = new Pic { IsGlow = true }.Add(body.Flat(moon, moon), 0, 0).Add(body.Flat("#000000", "#000000"), 2.4 * edged, 3 * edged);
        return new Pic().Cast(body).Add(body.Outline(3.2), 0, 0).Add(edge, 0, 0);
    }
}
