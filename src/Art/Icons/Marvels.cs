/*
 * Builds each picture by chaining shapes onto a fresh Pic, where later shapes lie over earlier
 * ones, so the order of calls decides what hides what. Parts that go behind, such as poles, thorns
 * and flames, come first, and their raw ends vanish under what follows. A path that is both
 * painted and used as a clip is kept in one string, so the two stay the same. OneNail and Stalk
 * return parts without an outline, and the public methods close with Done, which draws one contour
 * around the whole.
 */
namespace Brindlemoor.Art;

/// <summary>What the side villages make: sea, sky, wood, meadow and dragons. Drawn like Icons: within 52 to each side.</summary>
public static class Marvels
{
    public static Pic FishingBuoy()
    {
        // Painted as the body and reused as the clip: the white half is a plain rectangle down to
        // y 56, while the ball ends at 50, so the clip is what makes it round.
        string ball = G.Circle(0, 14, 36);
        return new Pic().Rod(new(0, -18), new(0, -52), 9, Pal.Wood).Two(G.Circle(0, -50, 7), Pal.Yellow, 2).Two(ball, Pal.Red, 7)
            .Inside(ball, G.Rect(-40, 16, 80, 40), Pal.White.Base).Inside(ball, G.Blob(new(4, 60), new(40, 44), new(44, 10), new(30, 26)), Pal.White.Shade)
            .Line(G.Line(new(-35, 16), new(35, 16)), Pal.Ink, 4).Shine(new(-24, 4), new(-19, -7), new(-9, -13)).Done();
    }
    public static Pic FishingNet()
    {
        string bag = G.Round(0.9, new(-42, -20), new(42, -20), new(32, 24), new(0, 50), new(-32, 24));
        var mesh = new Pic();
        // Two sets of slanting strings, 45 degrees each way, which cross y 0 at x = 17 * i. The
        // bag's upper corners need strings as far out as 62, and i up to 5 gives 85, so no corner
        // stays bare. The clip below cuts off the rest.
        for (int i = -5; i <= 5; i++) mesh.Line(G.Line(new(i * 17 - 40, -40), new(i * 17 + 60, 60)), Pal.Blue.Base, 4).Line(G.Line(new(i * 17 + 40, -40), new(i * 17 - 60, 60)), Pal.Blue.Base, 4);
        // The rim goes on after the bag to cover its upper edge. Turned has angle 0 here and only
        // shrinks and shifts: the pole's tip at (54, -56) comes to about (49, -53).
        return new Pic().Rod(new(34, -22), new(54, -56), 10, Pal.Wood).Fill(bag, "#DDF3FF").Clipped(mesh, 0, 0, bag).Two(G.Ellipse(0, -20, 45, 14), Pal.Wood, 4)
            .Fill(G.Ellipse(0, -20, 35, 7), Pal.Blue.Deep).Turned(0, 0.98, -4, 2).Done();
    }
    /// <summary>
    /// The pale strip shares the left edge and the point with the shank beneath it, so a change to
    /// one polygon needs the same change in the other.
    /// </summary>
    static Pic OneNail() => new Pic().Fill(G.Poly(new(-7, -36), new(7, -36), new(6, 32), new(0, 50), new(-6, 32)), Pal.Iron.Base)
        .Fill(G.Poly(new(-7, -36), new(-1, -36), new(0, 50), new(-6, 32)), Pal.White.Shade).Two(G.Rect(-16, -48, 32, 13, 5), Pal.Stone, 3);
    /// <summary>
    /// The two slanted nails go in first, so the upright one stands in front where they cross.
    /// </summary>
    public static Pic Nail() => new Pic().Add(OneNail(), -8, 2, -40).Add(OneNail(), 8, 2, 40).Add(OneNail(), 0, 4).Done();
    /// <summary>
    /// Eight spokes, 45 degrees apart, run from the middle out to 54. The hub hides them up to 13,
    /// they show through the open ring up to 25, and beyond the rim at 37 they stick out as
    /// handles.
    /// </summary>
    public static Pic SailWheel() => new Pic().Around(8, G.Round(0.8, new(-6, -54), new(6, -54), new(4, -36), new(5, 0), new(-5, 0), new(-4, -36)), Pal.Orange.Shade)
        .Fill(Shapes.Ring(0, 0, 37, 25), Pal.Orange.Base).Line(G.Curve(new(-30, -8), new(-20, -24), new(-4, -31)), Pal.Orange.Light, 5)
        .Two(G.Circle(0, 0, 13), Pal.Yellow, 4).Done();
    public static Pic Plastic() => new Pic().Two(G.Round(0.8, new(-44, 8), new(-34, -26), new(-2, -42), new(34, -30), new(48, 4), new(34, 34), new(0, 42), new(-32, 34)),
        Pal.Yellow, 9).Inside(G.Circle(4, 4, 30), G.Circle(4, 4, 30), Pal.Orange.Light).Fill(Icons.StarPath(4, 6, 24, 0.42), Pal.Orange.Shade, solid: false)
        .Shine(new(-32, -6), new(-26, -20), new(-12, -30)).Done();
    public static Pic Sails()
    {
        // Also the clip for both stripes, which run on to x 60 and get their slanted ends from the
        // sail's edge.
        string big = G.Round(0.5, new(-8, -48), new(26, -14), new(48, 30), new(-8, 30));
        return new Pic().Rod(new(-14, -54), new(-14, 50), 9, Pal.DarkWood).Fill(big, "#FFFFFF")
            .Inside(big, G.Poly(new(-10, -22), new(60, -22), new(60, -6), new(-10, -6)), Pal.Blue.Base)
            .Inside(big, G.Poly(new(-10, 10), new(60, 10), new(60, 26), new(-10, 26)), Pal.Blue.Base)
            .Two(G.Round(0.5, new(-20, -38), new(-20, 28), new(-50, 28)), Pal.Red, 5).Rod(new(-50, 38), new(50, 38), 9, Pal.Wood).Done();
    }
    /// <summary>
    /// The crystals come before the bowl, whose rim at y -4 hides their lower ends. The darker
    /// facet shares the edge from (14, -54) to (24, -8) with the crystal under it.
    /// </summary>
    public static Pic Nitre() => new Pic().Fill(G.Poly(new(-30, 0), new(-24, -30), new(-8, -38), new(2, -6)), "#FFFFFF")
        .Fill(G.Poly(new(-8, 0), new(-2, -50), new(14, -54), new(24, -8)), Pal.Ice.Light).Fill(G.Poly(new(4, -2), new(8, -52), new(14, -54), new(24, -8)), Pal.Ice.Base)
        .Fill(G.Poly(new(12, 0), new(26, -28), new(38, -22), new(34, 4)), "#FFFFFF").Two("M-48 -4H48C48 26 30 46 0 46C-30 46 -48 26 -48 -4Z", Pal.Wood, 8)
        .Line(G.Curve(new(-36, 14), new(-26, 28), new(-12, 35)), Pal.Wood.Light, 5).Done();
    /// <summary>
    /// Both stars share a centre and the ratio 0.42, so the smaller one lies evenly inside the
    /// larger.
    /// </summary>
    public static Pic Pyroxylin() => new Pic().Two(G.Blob(new(-34, 6), new(-38, -18), new(-18, -34), new(6, -34), new(26, -20), new(30, 4), new(14, 20), new(-16, 22)),
        Pal.White, 7).Two(G.Round(0.8, new(-28, 14), new(-10, 22), new(0, 12), new(14, 22), new(28, 10), new(14, 42), new(-10, 44)), Pal.DarkWood, 5)
        .Fill(Icons.StarPath(28, -26, 27, 0.42), Pal.FireOrange).Fill(Icons.StarPath(28, -26, 16, 0.42), Pal.FireWhite).Done();
    /// <summary>
    /// Drawn upright, then tilted as a whole: the stick's end at (-6, 62) comes to about (-36, 47).
    /// The star is added after the turn, so its position is already the final one.
    /// </summary>
    public static Pic Firework() => new Pic().Rod(new(-6, 10), new(-6, 62), 7, Pal.Wood).Two(G.Rect(-19, -22, 38, 52, 6), Pal.Purple, 6)
        .Fill(G.Rect(-19, -8, 38, 11), Pal.Yellow.Base).Fill(G.Rect(-19, 12, 38, 9), Pal.Yellow.Base).Two(G.Poly(new(-27, -20), new(27, -20), new(0, -56)), Pal.Red, 6)
        .Turned(28, 0.94, -4, -2).Fill(Icons.StarPath(-34, -28, 15, 0.45), Pal.Yellow.Light).Done();

    public static Pic ThornyVines()
    {
        var p = new Pic();
        // Each thorn is drawn pointing up around (0, 0), then turned and moved to its place: turn
        // -60 leans it left, 160 points it nearly down. The first entry is written with decimals
        // so that the array holds doubles.
        foreach (var (x, y, turn) in new[] { (-36.0, 8.0, -60.0), (-18, -42, -10), (24, -40, 30), (40, -8, 80), (-2, 26, 160),
            (-12, -6, 110) }) p.Laid(G.Poly(new(-8, 4), new(0, -16), new(8, 4)), Pal.Red, 3, turn, x, y);
        // The vine comes after the thorns and covers their feet. Its nine points give 81 samples,
        // and the width falls evenly from 16 to 9, so it is 12.5 at the middle sample.
        return p.Two(Shapes.Band(16, 9, new(-38, 50), new(-34, 10), new(-24, -30), new(10, -38), new(34, -14), new(22, 14), new(-4, 14), new(-8, -6), new(6, -12)),
            Pal.Green, 4).Two(G.Blob(new(-30, 28), new(-4, 26), new(12, 42), new(-12, 50)), Pal.Teal, 4).Done();
    }
    /// <summary>
    /// The band thickens from 8 at its lower end to 14 at the top, where the ellipse covers the
    /// blunt cut.
    /// </summary>
    public static Pic Venom() => new Pic().Two(G.Round(0.5, new(-12, -34), new(12, -34), new(12, -18), new(26, 0), new(26, 46), new(-26, 46), new(-26, 0), new(-12, -18)),
        Pal.Green, 7).Two(G.Rect(-15, -50, 30, 18, 5), Pal.Wood, 4)
        .Two(Shapes.Band(8, 14, new(20, 48), new(-34, 38), new(-30, 22), new(30, 16), new(32, 0), new(-6, -6), new(-26, -16)), Pal.Purple, 4)
        .Two(G.Ellipse(-30, -18, 14, 10), Pal.Purple, 3).Fill(G.Circle(-33, -21, 3), Pal.Yellow.Light).Done();
    /// <summary>
    /// Arms, body and head overlap in that order. The red band at y -15 to -7 then hides the neck,
    /// where the head ends at -11 and the body starts at -12.
    /// </summary>
    public static Pic StrawDoll() => new Pic().Two(G.Poly(new(-46, -8), new(46, -8), new(52, -16), new(54, 8), new(46, 4), new(-46, 4), new(-54, 8), new(-52, -16)),
        Pal.Yellow, 4).Two(G.Round(0.5, new(-13, -12), new(13, -12), new(28, 50), new(12, 46), new(0, 52), new(-12, 46), new(-28, 50)), Pal.Yellow, 6)
        .Two(G.Circle(0, -32, 21), Pal.Yellow, 5).Fill(G.Rect(-18, -15, 36, 8, 3), Pal.Red.Base).Fill(G.Rect(-20, 16, 40, 8, 3), Pal.Red.Base)
        .Fill(G.Rect(-40, -11, 7, 18, 3), Pal.Red.Base).Fill(G.Rect(33, -11, 7, 18, 3), Pal.Red.Base)
        .Fill(G.Circle(-8, -34, 4), Pal.Ink).Fill(G.Circle(8, -34, 4), Pal.Ink).Line(G.Curve(new(-7, -24), new(0, -21), new(7, -24)), Pal.Ink, 3).Done();

    /// <summary>
    /// The stem starts at y -8, so a flower head set at (0, -12) covers its top. No Done here, or
    /// the stalk would get a contour of its own under the head.
    /// </summary>
    static Pic Stalk() => new Pic().Two(Shapes.Band(8, 8, new(0, -8), new(3, 22), new(-2, 52)), Pal.Green, 3).Two(G.Round(0.9, new(0, 44), new(14, 18), new(36, 10), new(28, 34)), Pal.Green, 4);
    /// <summary>
    /// Around turns petals about (0, 0), so the head is built there in its own Pic and only then
    /// moved up by 12. Petals added straight to the stalk would circle the wrong point.
    /// </summary>
    public static Pic Daffodils() => new Pic().Add(Stalk(), 0, 0)
        .Add(new Pic().Around(6, G.Round(0.7, new(0, 0), new(14, -18), new(0, -42), new(-14, -18)), Pal.Yellow.Light).Two(G.Circle(0, 0, 17), Pal.Orange, 4)
            .Fill(G.Circle(0, 0, 9), Pal.Red.Shade),
            0, -12).Done();
    /// <summary>
    /// Twelve petals stand 30 degrees apart; the inner ring starts at 15, half a step, so its
    /// petals fill the gaps of the outer one.
    /// </summary>
    public static Pic Chrysanthemum() => new Pic().Add(Stalk(), 0, 0)
        .Add(new Pic().Around(12, G.Round(0.8, new(0, 0), new(7, -24), new(0, -42), new(-7, -24)), Pal.Purple.Base)
            .Around(12, G.Round(0.8, new(0, 0), new(5, -18), new(0, -30), new(-5, -18)), Pal.Purple.Light, 15).Fill(G.Circle(0, 0, 12), Pal.Yellow.Base),
            0, -12).Done();
    public static Pic ButterflyFlower() => new Pic().Add(Stalk(), 0, 2).Add(Borrowed.Emoji("fluent/butterfly", 84, ("#FF6723", "#3F8BE8"), ("#FF822D", "#84C8FF")), 0, -18).Done();
    /// <summary>
    /// The stone hides the feet of both flames. Only their outer colour is passed in; the yellow
    /// core comes from Mark.Flame.
    /// </summary>
    public static Pic FireStone() => new Pic().Add(Mark.Flame(Pal.FireRed), -2, -16, scale: 2.6).Add(Mark.Flame(Pal.FireOrange), 26, -4, scale: 1.5)
        .Fill(G.Poly(new(-46, 24), new(-32, -2), new(0, -10), new(34, 0), new(48, 26), new(26, 50), new(-26, 50)), "#5A3A4E")
        .Fill(G.Poly(new(-32, -2), new(0, -10), new(34, 0), new(6, 12), new(-22, 12)), "#8A5A66")
        .Line(G.Line(new(-30, 28), new(-14, 20), new(-4, 36), new(14, 26), new(30, 34)), Pal.FireYellow, 7).Done();
    public static Pic DragonArmor()
    {
        string plate = G.Round(0.6, new(-26, -40), new(-10, -30), new(10, -30), new(26, -40), new(40, -8), new(32, 34), new(0, 52), new(-32, 34), new(-40, -8));
        var scales = new Pic();
        // Each arc starts at the given x, hangs down and ends 19 further right. Odd rows move by
        // half a scale: for i 0, row 0 spans -9.5 to 9.5 and row 1 spans 0 to 19. Seven per row
        // overshoot the plate, which clips them.
        for (int row = 0; row < 5; row++) for (int i = -3; i <= 3; i++) scales.Line($"M{G.N(i * 19 - 9.5 + row % 2 * 9.5)} {G.N(-24 + row * 16)}a9.5 11 0 0 0 19 0", Pal.Red.Deep, 4);
        return new Pic().Two(plate, Pal.Red, 8).Clipped(scales, 0, 0, plate).Two(G.Ellipse(-36, -32, 19, 15), Pal.Yellow, 4)
            .Two(G.Ellipse(36, -32, 19, 15), Pal.Yellow, 4).Two(G.Poly(new(0, -20), new(13, -4), new(0, 16), new(-13, -4)), Pal.Teal, 4).Done();
    }
    public static Pic TreeRoots()
    {
        var p = new Pic();
        // Each root starts inside the trunk at width 22 and thins to 5 at its tip. The trunk is
        // drawn afterwards and hides the thick ends.
        foreach (var (a, b, c) in new[] { (new P(-14, -10), new P(-34, 14), new P(-50, 40)), (new P(14, -10), new P(34, 10), new P(50, 34)),
            (new P(-6, 0), new P(-14, 26), new P(-10, 52)), (new P(8, 0), new P(18, 26), new P(22, 50)) }) p.Two(Shapes.Band(22, 5, a, b, c), Pal.DarkWood, 5);
        return p.Two(G.Poly(new(-26, -38), new(26, -38), new(22, 2), new(-22, 2)), Pal.DarkWood, 7).Fill(G.Ellipse(0, -38, 27, 12), Pal.Hide.Light)
            .Line(G.Ellipse(0, -38, 14, 6), Pal.Wood.Base, 4).Two(G.Blob(new(18, -22), new(36, -38), new(44, -20), new(30, -12)), Pal.Green, 4).Done();
    }
    public static Pic Carnivorous()
    {
        // The teeth start at y 2 and the lid, painted over them, reaches down to 4, so only their
        // points show.
        static Pic Jaw() =>
            new Pic().Fill(G.Poly(new(-38, 2), new(-32, 16), new(-26, 2), new(-18, 18), new(-10, 2), new(-2, 18), new(6, 2), new(14, 16), new(20, 2), new(30, 12),
                new(34, 2)),
                "#FFFFFF").Two("M-44 4C-44 -30 -18 -42 4 -38C26 -34 40 -16 40 4Z", Pal.Green, 6).Fill(G.Circle(-14, -18, 6), Pal.Red.Base).Fill(G.Circle(10, -22, 5), Pal.Red.Base);
        // Upper and lower jaw turn by 8 degrees in opposite directions, which opens the mouth to
        // the right: at x 38 each moves about 5 away from the other.
        return new Pic().Two(Shapes.Band(10, 10, new(20, 10), new(26, 34), new(6, 54)), Pal.Green, 3)
            .Two(G.Blob(new(4, 50), new(-14, 34), new(-38, 40), new(-20, 54)), Pal.Teal, 4).Fill(G.Ellipse(2, 0, 38, 17), Pal.Pink.Shade).Add(Jaw(), 0, -6, -8)
            .Add(new Pic().Two("M-42 0C-40 22 -20 32 4 30C26 28 38 14 38 0C20 12 -20 12 -42 0Z", Pal.Green, 5), 0, 4, 8).Done();
    }

    public static Pic DragonScale()
    {
        static Pic One(Tone t) => new Pic().Two(G.Round(0.7, new(0, -34), new(24, -24), new(28, 4), new(0, 36), new(-28, 4), new(-24, -24)), t, 7).Line(G.Line(new(0, -24), new(0, 22)), t.Light, 5);
        // The green scale goes last to overlap the two tilted ones.
        return new Pic().Add(One(Pal.Teal), -24, -14, -16).Add(One(Pal.Teal), 24, -14, 16).Add(One(Pal.Green), 0, 14).Done();
    }
    /// <summary>
    /// Starting at 36, half of the 72-degree step, leaves a gap at the top and one petal pointing
    /// straight down, under the drop. Both rings use the same start, so pale petals lie on the
    /// darker ones. Turned lifts only the petals by 8, because the drop comes after it.
    /// </summary>
    public static Pic Nectar() => new Pic().Around(5, G.Round(0.9, new(0, -4), new(18, -26), new(0, -46), new(-18, -26)), Pal.Pink.Base, 36)
        .Around(5, G.Round(0.9, new(0, -4), new(9, -20), new(0, -34), new(-9, -20)), Pal.Pink.Light, 36).Turned(0, 1, 0, -8)
        .Two(G.Round(0.8, new(0, -22), new(18, 14), new(20, 32), new(0, 50), new(-20, 32), new(-18, 14)), Pal.Yellow, 7)
        .Shine(new(-10, 32), new(-9, 22), new(-4, 12)).Done();
    public static Pic FlyingPotion()
    {
        static Pic Wing() => new Pic().Two(G.Round(0.7, new(0, 6), new(-14, -24), new(-42, -36), new(-36, -22), new(-42, -16), new(-32, -6), new(-34, 4), new(-18, 10)), Pal.White, 5);
        // The wing is drawn for the left side and mirrored for the right, so the tips reach -56
        // and 56. The flask follows to hide both roots.
        return new Pic().Add(Wing(), -14, -2).Add(Wing(), 14, -2, flip: true).Add(Icons.Flask(Pal.Teal), 0, 6, scale: 0.82).Done();
    }
    public static Pic FloatingFabric() =>
        new Pic().Two(G.Round(0.9, new(-48, -8), new(-20, -30), new(8, -14), new(46, -34), new(50, -6), new(14, 14), new(-16, -2), new(-46, 20)), Pal.Teal, 7)
            .Line(G.Curve(new(-38, 0), new(-18, -14), new(10, 0), new(40, -18)), Pal.Teal.Light, 5)
            .Two(G.Blob(new(-28, 44), new(-34, 32), new(-18, 24), new(-4, 20), new(12, 26), new(30, 32), new(24, 46), new(-6, 48)), Pal.White, 5).Done();
    public static Pic MagicCarpet()
    {
        string rug = G.Round(0.9, new(-46, 6), new(-18, -18), new(10, 0), new(46, -22), new(50, 4), new(14, 28), new(-14, 10), new(-42, 34));
        // Both fringes go under the rug, which covers their straight inner edges and leaves the
        // zigzag showing.
        return new Pic().Fill(G.Poly(new(-44, 4), new(-56, 12), new(-48, 16), new(-56, 24), new(-46, 28), new(-50, 40), new(-38, 32)), Pal.Yellow.Base)
            .Fill(G.Poly(new(44, -22), new(57, -22), new(51, -12), new(59, -8), new(51, 0), new(57, 10), new(45, 8)), Pal.Yellow.Base)
            .Two(rug, Pal.Red, 7).Line(G.Curve(new(-36, 18), new(-16, -3), new(12, 14), new(42, -8)), Pal.Yellow.Base, 8)
            .Fill(Icons.StarPath(-30, -32, 11, 0.4), Pal.Yellow.Light).Fill(Icons.StarPath(16, 44, 9, 0.4), Pal.Yellow.Light).Done();
    }
    /// <summary>
    /// The collar covers the cloak's upper edge and ends at y -24, just above the folds, which
    /// start at -20. The clasp must stay last to sit on it.
    /// </summary>
    public static Pic LevitatingCloak() =>
        new Pic().Two(G.Round(0.7, new(-18, -36), new(18, -36), new(34, 10), new(50, 44), new(22, 38), new(0, 50), new(-22, 38), new(-50, 44), new(-34, 10)), Pal.Purple,
            8).Line(G.Curve(new(-8, -20), new(-14, 10), new(-18, 32)), Pal.Purple.Deep, 4.5).Line(G.Curve(new(8, -20), new(14, 10), new(18, 32)), Pal.Purple.Deep, 4.5)
            .Two(G.Round(0.8, new(-26, -32), new(-22, -50), new(0, -42), new(22, -50), new(26, -32), new(0, -24)), Pal.Purple, 4)
            .Two(G.Circle(0, -30, 9), Pal.Yellow, 3).Done();
}
