/*
 * Draws goods and emblems as vector pictures, built from paths, rods and tones on a Pic. A figure
 * starts from a new Pic, so a caller may go on drawing on what it gets, and no state is kept
 * between calls. Coordinates grow downward, so what stands above the foot has negative y, and what
 * is laid on later covers what came before: the order of calls is the layering. Outline usually
 * closes a figure, or closes single parts before Add joins them, where a line must show between
 * them. Turned leans finished figures, while Wine and Meal are put together from other methods
 * here.
 */
namespace Brindlemoor.Art;

/// <summary>
/// What a workshop makes, larger than life: it stands on the roof and tells one house from the next at any size. (0, 0) is
/// where it is fastened, in the middle of its foot.
/// </summary>
public static class Wares
{
    /// <summary>
    /// Strength handed to Outline for whole wares and for parts that are outlined separately. The
    /// rivet of the scissors is so small that it gets 2.5 instead.
    /// </summary>
    const double Line = 4;

    /// <summary>Laid on its side or leaned: everything turns around its foot.</summary>
    static Pic Turned(Pic p, double turn, double x = 0, double y = 0) => new Pic().Add(p, x, y, turn);

    /// <summary>
    /// The shaft is drawn from 46 below (0, 0) to 58 above it, so the arrow turns about a point
    /// within its shaft and not about its lower end. The lift of 34 in Turned then makes up for
    /// much of what hangs below.
    /// </summary>
    public static Pic Arrow()
    {
        var p = new Pic().Rod(new(0, 46), new(0, -58), 10, Pal.Wood);
        foreach (int side in new[] { -1, 1 })
            p.Two(G.Round(0.4, new(side * 3, 22), new(side * 21, 36), new(side * 21, 66), new(side * 3, 52)), side < 0 ? Pal.Red : Pal.White, 4);
        p.Fill(G.Rect(-7, -50, 14, 12, 3), Pal.Red.Base);
        // Two halves share the edge from the tip to (0, -61), one light and one dark, which makes
        // a ridge. Both must keep these two points, or a gap opens between them.
        p.Fill(G.Poly(new(0, -92), new(-21, -54), new(0, -61)), Pal.Steel.Light).Fill(G.Poly(new(0, -92), new(21, -54), new(0, -61)), Pal.Steel.Shade);
        return Turned(p.Outline(Line), -38, 0, -34);
    }

    public static Pic StoneAxe()
    {
        var p = new Pic().Rod(new(0, 0), new(0, -112), 12, Pal.Wood);
        p.Two(G.Round(0.6, new(-6, -112), new(16, -112), new(44, -116), new(54, -92), new(46, -66), new(16, -74), new(-6, -76)), Pal.Stone, 8);
        p.Line(G.Line(new(40, -104), new(46, -90), new(42, -76)), Pal.Stone.Light, 5);
        // Three lashings cross the head where it sits on the handle, each falling by 6 from left
        // to right. They lie between its upper edge at -112 and its lower one at about -76, and
        // have to come after the head to bind it.
        foreach (double y in new[] { -104.0, -94, -84 }) p.Line(G.Line(new(-9, y - 3), new(11, y + 3)), Pal.Hide.Light, 6);
        return Turned(p.Outline(Line), -24, 10, 4);
    }

    /// <summary>
    /// Everything is laid out around y = -58: the string runs from -118 to 2, the grip from -72 to
    /// -44, and the arrow lies on that height. Whoever moves one of them has to move the others.
    /// </summary>
    public static Pic Bow()
    {
        // The string comes first, so that the tips of the wood, which reach 4 beyond it at both
        // ends, cover where it is tied.
        var p = new Pic().Line(G.Line(new(24, -118), new(24, 2)), "#FFFFFF", 3.4);
        p.Two(G.Round(0.9, new(28, -122), new(4, -104), new(-22, -78), new(-24, -58), new(-22, -38), new(4, -12), new(28, 6), new(14, -18), new(-8, -40), new(-10, -58),
            new(-8, -76), new(14, -98)),
            Pal.Wood, 5);
        p.Two(G.Rect(-26, -72, 18, 28, 6), Pal.Red, 4);
        p.Rod(new(-52, -58), new(44, -58), 6, Pal.Hide).Fill(G.Poly(new(-70, -58), new(-46, -70), new(-50, -58), new(-46, -46)), Pal.Steel.Base);
        return p.Fill(G.Poly(new(34, -58), new(44, -70), new(60, -70), new(50, -58), new(60, -46), new(44, -46)), Pal.Green.Base).Outline(Line);
    }

    public static Pic Rope()
    {
        var p = new Pic();
        // Coils are stacked from below, 17 apart but 22 high, so each new one covers 5 of the one
        // beneath and no gap shows. Their half width shrinks from 48 to 42.
        for (int i = 0; i < 4; i++)
        {
            double y = -14 - i * 17, w = 48 - i * 2;
            p.Two(G.Rect(-w, y - 11, 2 * w, 22, 11), Pal.Straw, 5);
            // The strokes reach from x = -41 to 42, which just fits the narrowest coil with its
            // half width of 42. More strokes or a wider step would run out over its edge.
            for (int j = -2; j <= 2; j++) p.Line(G.Line(new(j * 18 - 5, y + 6), new(j * 18 + 6, y - 7)), Pal.Straw.Shade, 3.4);
        }
        // The top coil has its middle at -65 and is 22 high, so its upper edge is at -76, and
        // there the opening is laid. It has to follow the loop if the number of coils or their
        // distance changes.
        p.Fill(G.Ellipse(0, -76, 41, 13), Pal.Straw.Light).Fill(G.Ellipse(0, -76, 20, 6), Pal.Straw.Deep);
        return p.Two(G.Blob(new(40, -22), new(56, -16), new(62, 4), new(52, 14), new(46, 2), new(36, -8)), Pal.Straw, 4).Outline(Line);
    }

    public static Pic Honey()
    {
        var p = new Pic().Two(G.Blob(new(-30, -74), new(30, -74), new(48, -40), new(34, 0), new(-34, 0), new(-48, -40)), Pal.Orange, 9);
        // The honey starts at -80, behind the lid that is drawn next and reaches down to -77, so
        // it seems to well out from under it.
        p.Fill(G.Blob(new(-34, -80), new(34, -80), new(40, -62), new(30, -42), new(20, -58), new(8, -56), new(0, -28), new(-12, -56), new(-26, -52), new(-40, -62)), Pal.Yellow.Base);
        p.Two(G.Rect(-36, -94, 72, 17, 8), Pal.Wood, 4);
        p.Line(G.Curve(new(-35, -38), new(-33, -22), new(-26, -12)), Pal.Yellow.Light, 7);
        return p.Rod(new(14, -94), new(36, -124), 8, Pal.Wood).Two(G.Ellipse(38, -128, 12, 11), Pal.Wood, 3).Outline(Line);
    }

    /// <summary>A skep of straw rings, as the whole roof of the hive maker or small on a table.</summary>
    public static Pic Hive(double s = 1)
    {
        var p = new Pic();
        // Half the width of each ring from the ground up. The loop takes its count from here, so
        // another entry adds a ring 19 higher.
        double[] half = [50, 50, 45, 36, 22];
        // A ring is 23 high and the next begins 19 further up, so they overlap by 4. At s = 1 the
        // lowest reaches from -22 to 1, and the fifth begins at -98; at s = 0.5 that is -49.
        for (int i = 0; i < half.Length; i++) p.Two(G.Rect(-half[i] * s, (-22 - i * 19) * s, 2 * half[i] * s, 23 * s, 11 * s), Pal.Straw, 6 * s);
        // The line is not multiplied by s, so a small hive keeps an edge as strong as that of a
        // large one.
        return p.Fill(G.Ellipse(0, -8 * s, 12 * s, 10 * s), Pal.Straw.Deep).Outline(Line);
    }

    public static Pic Chisel()
    {
        var p = new Pic().Fill(G.Poly(new(-13, -54), new(13, -54), new(17, 0), new(-17, 0)), Pal.Steel.Base)
            .Fill(G.Poly(new(3, -54), new(13, -54), new(17, 0), new(5, 0)), Pal.Steel.Shade)
            .Fill(G.Poly(new(-17, -12), new(17, -12), new(17, 0), new(-17, 0)), Pal.Steel.Light);
        p.Two(G.Rect(-12, -66, 24, 15, 4), Pal.Yellow, 3);
        p.Two(G.Round(0.8, new(-12, -66), new(12, -66), new(18, -96), new(14, -120), new(-14, -120), new(-18, -96)), Pal.Red, 6);
        return Turned(p.Two(G.Rect(-15, -126, 30, 12, 5), Pal.Iron, 3).Outline(Line), 16, -4, 4);
    }

    public static Pic Needle()
    {
        // The eye is no hole but a spot of ink, and the thread starts at (0, -112) within it.
        string eye = G.Ellipse(0, -110, 4.4, 12);
        var p = new Pic().Two(G.Round(0.7, new(0, 6), new(-8, -90), new(-11, -112), new(0, -130), new(11, -112), new(8, -90)), Pal.Steel, 5).Fill(eye, Pal.Ink);
        // The same curve is drawn twice: ink of 13 under red of 6.5 leaves an edge of 3.25 on
        // either side. Both lists of points must stay alike, or the edge becomes uneven.
        var thread = new Pic().Line(G.Curve(new(0, -112), new(26, -128), new(48, -104), new(30, -82), new(44, -58), new(66, -62)), Pal.Ink, 13)
            .Line(G.Curve(new(0, -112), new(26, -128), new(48, -104), new(30, -82), new(44, -58), new(66, -62)), Pal.Red.Base, 6.5);
        // The thread is added after Outline, with the edge it has brought along, and is turned
        // together with the needle.
        return Turned(p.Outline(Line).Add(thread, 0, 0), -20, 8, 4);
    }

    public static Pic Scissors()
    {
        var p = new Pic();
        // The second half lies over the first. Both are drawn with the pivot at (0, 0), turned by
        // 24 to opposite sides and set at (0, -46), and each has its outline before that, so the
        // line also shows where they cross.
        foreach (int side in new[] { 1, -1 })
        {
            var half = new Pic().Fill(G.Poly(new(-8, 4), new(8, 4), new(3, -78), new(-8, -66)), side > 0 ? Pal.Steel.Shade : Pal.Steel.Light);
            // The ring is two circles in one path. Replace turns the sweep flag in the arcs of the
            // inner one, so it runs the other way round and stays open when filled, leaving a band
            // of 21 - 11 = 10. This relies on how G.Circle writes its arcs: if that text changes,
            // Replace finds nothing, raises no error, and the ring becomes a disc.
            half.Two(G.Circle(side * -14, 28, 21) + G.Circle(side * -14, 28, 11).Replace(" 0 1 1 ", " 0 1 0 "), Pal.Red, 5);
            p.Add(half.Outline(Line), 0, -46, side * 24);
        }
        return p.Add(new Pic().Fill(G.Circle(0, 0, 6), Pal.Yellow.Base).Outline(2.5), 0, -46);
    }

    public static Pic Coat()
    {
        var p = new Pic().Two(G.Round(0.7, new(-26, -92), new(26, -92), new(58, -42), new(46, -28), new(30, -48), new(36, 0), new(-36, 0), new(-30, -48), new(-46, -28), new(-58, -42)), Pal.Red, 8);
        p.Two(G.Rect(-38, -9, 76, 15, 7), Folk.Fur, 4).Two(G.Blob(new(-26, -98), new(0, -88), new(26, -98), new(22, -78), new(0, -70), new(-22, -78)), Folk.Fur, 4);
        p.Line(G.Line(new(0, -70), new(0, -8)), Pal.Red.Deep, 4);
        // The buttons sit at x = 8, beside the seam at x = 0, as on a coat whose one side closes
        // over the other.
        foreach (double y in new[] { -56.0, -36, -18 }) p.Fill(G.Circle(8, y, 4.4), Pal.Yellow.Light);
        return p.Outline(Line);
    }

    public static Pic Plank()
    {
        var p = new Pic();
        // The planks fan out from a common foot, the middle one the longest. Each gets its outline
        // before it is added, so it stays apart from the one it partly covers.
        foreach (var (turn, h) in new[] { (34.0, 92.0), (17, 104), (0, 110), (-17, 104), (-34, 92) })
            p.Add(new Pic().Two(G.Rect(-12, -h, 24, h + 4, 3), Pal.Wood, 5).Line(G.Line(new(-3, -h + 14), new(-3, -34)), Pal.Wood.Shade, 3).Outline(Line), 0, 0, turn);
        // The band comes last and hides where the planks run into each other. The grain ends at
        // -34, above the band's upper edge at -22.
        return p.Add(new Pic().Two(G.Rect(-24, -22, 48, 16, 5), Pal.Green, 4).Outline(Line), 0, 0);
    }

    /// <summary>
    /// Land lays food into this after shrinking it to 0.86, but at places that are not shrunk. The
    /// rim at -45 then lies at -38.7, and an apple at -49 with a radius of 11 reaches down to -38,
    /// so it rests on the rim. A change of height here has to be carried over there.
    /// </summary>
    public static Pic Trough()
    {
        var p = new Pic().Two(G.Blob(new(-50, -36), new(-34, -60), new(-8, -54), new(12, -66), new(36, -54), new(52, -36)), Pal.Straw, 6);
        for (int i = -2; i <= 2; i++) p.Line(G.Line(new(i * 17 - 4, -38), new(i * 19, -58)), Pal.Straw.Shade, 3.4);
        p.Two(G.Round(0.25, new(-62, -40), new(62, -40), new(46, 0), new(-46, 0)), Pal.Wood, 8).Line(G.Line(new(-50, -20), new(50, -20)), Pal.Wood.Deep, 3.4);
        return p.Two(G.Rect(-66, -45, 132, 12, 5), Pal.DarkWood, 4).Outline(Line);
    }

    public static Pic Roller()
    {
        var p = new Pic().Rod(new(30, -40), new(78, -92), 9, Pal.Wood).Rod(new(64, -98), new(90, -82), 9, Pal.Red);
        // The face of the roll sits on its right edge, -54 + 92 = 38, and is as high as the roll:
        // its middle is at -33 and its radius 31, half of 62.
        p.Two(G.Rect(-54, -64, 92, 62, 8), Pal.Stone, 10).Fill(G.Ellipse(38, -33, 15, 31), Pal.Stone.Light).Fill(G.Ellipse(38, -33, 6, 12), Pal.DarkWood.Base);
        return p.Line(G.Line(new(-30, -62), new(-30, -4)), Pal.Stone.Deep, 3.4).Line(G.Line(new(2, -62), new(2, -4)), Pal.Stone.Deep, 3.4).Outline(Line);
    }

    public static Pic Leather()
    {
        var p = new Pic().Rod(new(-44, 6), new(-34, -112), 10, Pal.Wood).Rod(new(44, 6), new(34, -112), 10, Pal.Wood).Rod(new(-50, -100), new(50, -100), 10, Pal.Wood);
        p.Two(G.Round(0.9, new(-32, -94), new(-10, -84), new(10, -84), new(32, -94), new(22, -60), new(30, -20), new(12, -28), new(0, -12), new(-12, -28), new(-30, -20), new(-22, -60)), Pal.Clay, 7);
        return p.Fill(G.Ellipse(-6, -58, 8, 11), Pal.Clay.Shade).Fill(G.Ellipse(10, -42, 5, 7), Pal.Clay.Shade).Outline(Line);
    }

    public static Pic Pot(Tone? tone = null)
    {
        // Without a tone the pot is of clay; another tone colours body, stripes, rim and opening
        // alike.
        var t = tone ?? Pal.Clay;
        var p = new Pic().Two(G.Round(0.9, new(-18, -80), new(18, -80), new(46, -50), new(40, -14), new(20, 0), new(-20, 0), new(-40, -14), new(-46, -50)), t, 9);
        p.Line(G.Curve(new(-44, -44), new(0, -34), new(44, -44)), t.Light, 6).Line("M-34 -26L-22 -18L-10 -25L2 -17L14 -25L26 -18L36 -26", t.Deep, 4.4);
        return p.Two(G.Rect(-26, -92, 52, 15, 7), t, 4).Fill(G.Ellipse(0, -91, 20, 5), t.Deep).Outline(Line);
    }

    public static Pic Medicine()
    {
        string glass = G.Round(0.7, new(-14, -84), new(14, -84), new(18, -62), new(42, -44), new(42, -6), new(30, 2), new(-30, 2), new(-42, -6), new(-42, -44), new(-18, -62));
        var p = new Pic().Two(glass, Pal.Green, 8).Two(G.Rect(-17, -104, 34, 24, 6), Pal.Wood, 4);
        p.Fill(G.Rect(-28, -42, 56, 36, 7), "#FFFFFF").Add(Mark.Heart(), 0, -23, scale: 0.86);
        return p.Line(G.Line(new(-33, -36), new(-33, -16)), Pal.Green.Light, 6).Outline(Line);
    }

    public static Pic Barrel()
    {
        var p = new Pic().Two(G.Round(0.9, new(-32, -88), new(32, -88), new(46, -46), new(32, 0), new(-32, 0), new(-46, -46)), Pal.Wood, 9);
        // Outer staves swell with the barrel: at half height x grows by half, so 16 becomes 24,
        // while the middle one stays straight.
        foreach (double x in new[] { -16.0, 0, 16 }) p.Line(G.Curve(new(x, -84), new(x * 1.5, -44), new(x, -4)), Pal.Wood.Shade, 3.4);
        foreach (double y in new[] { -70.0, -20 }) p.Line(G.Curve(new(-40, y), new(0, y + 8), new(40, y)), Pal.Iron.Base, 9);
        return p.Fill(G.Ellipse(0, -88, 31, 9), Pal.Hide.Light).Outline(Line);
    }

    public static Pic Wine()
    {
        var p = Barrel();
        // Barrel and grapes both come with their outlines, so none is drawn around the whole; the
        // grapes' own line sets them off from the wood.
        return new Pic().Add(p, 0, 0).Add(Grape(), 30, -4, scale: 0.62);
    }

    public static Pic Grape()
    {
        var p = new Pic().Two(G.Blob(new(0, -92), new(26, -104), new(46, -88), new(28, -74), new(4, -80)), Pal.Green, 5).Rod(new(-2, -80), new(-8, -104), 7, Pal.Wood);
        foreach (var (x, y) in new[] { (-28.0, -66.0), (0, -70), (28, -66), (-16, -44), (14, -44), (0, -20), (-30, -46), (30, -44) }) p.Two(G.Circle(x, y, 17), Pal.Purple, 5);
        // Each gleam lies 5 to the left of and 6 above the middle of one of the first six grapes,
        // as (-28, -66) gives (-33, -72). A loop of its own puts them over all grapes, since the
        // last two cover part of their neighbours.
        foreach (var (x, y) in new[] { (-33.0, -72.0), (-5, -76), (23, -72), (-21, -50), (9, -50), (-5, -26) }) p.Fill(G.Circle(x, y, 3.6), "#FFFFFF", 0.9);
        return p.Outline(Line);
    }

    public static Pic Potato()
    {
        Tone t = new("#F6D08C", "#DDA85C", "#AD7638", "#6E4526");
        var p = new Pic().Two(G.Blob(new(8, -44), new(42, -54), new(56, -28), new(40, -2), new(10, -6)), t, 7)
            .Two(G.Blob(new(-54, -34), new(-30, -66), new(6, -60), new(22, -30), new(6, -2), new(-36, 0)), t, 8);
        // dimples, and no two beside each other: they would be a face
        foreach (var (x, y, r) in new[] { (-41.0, -27.0, 3.0), (-22, -50, 3.6), (-19, -24, 2.4), (2, -36, 3), (-12, -10, 2.6), (32, -43, 2.4), (45, -30, 3.2),
            (31, -15, 2.6) }) p.Fill(G.Ellipse(x, y, r * 1.2, r * 0.8), t.Deep);
        return p.Two(G.Blob(new(-22, -62), new(-40, -82), new(-20, -90), new(-8, -74), new(8, -90), new(18, -74), new(-4, -60)), Pal.Green, 5).Outline(Line);
    }

    public static Pic Herb()
    {
        var p = new Pic().Line(G.Line(new(0, 0), new(0, -70)), Pal.Green.Deep, 7);
        // One leaf, drawn around its own middle, is turned and then set in place: two mirrored
        // pairs, the upper one steeper, and a single leaf on top. That one reaches down to -86 +
        // 22 = -64 and so covers the end of the stem at -70.
        foreach (var (x, y, r) in new[] { (-24.0, -26.0, -58.0), (24, -26, 58), (-22, -58, -40), (22, -58, 40), (0, -86, 0) })
            p.Add(new Pic().Two(G.Blob(new(0, -30), new(16, -4), new(9, 22), new(-9, 22), new(-16, -4)), Pal.Green, 5).Line(G.Line(new(0, -16), new(0, 16)), Pal.Green.Deep, 3), x, y, r);
        return p.Outline(Line);
    }

    public static Pic Wool()
    {
        Tone t = new("#FFFFFF", "#F6EBDD", "#D8C3AE", "#8F776C");
        var p = new Pic().Two(G.Blob(new(-50, -34), new(-40, -66), new(-14, -72), new(8, -86), new(34, -72), new(54, -46), new(46, -14), new(20, -2), new(-14, 2), new(-42, -8)), t, 8);
        foreach (var (x, y) in new[] { (18.0, -52.0), (30, -26), (2, -22) }) p.Line(G.Curve(new(x - 9, y + 5), new(x - 4, y - 8), new(x + 9, y - 4), new(x + 6, y + 6), new(x, y + 2)), t.Shade, 4.4);
        p.Two(G.Blob(new(-62, -48), new(-46, -58), new(-26, -48), new(-26, -18), new(-44, -6), new(-60, -18)), Folk.Black, 5);
        return p.Two(G.Blob(new(-28, -50), new(-8, -58), new(-10, -44), new(-26, -40)), Folk.Black, 3).Fill(G.Circle(-50, -36, 4.6), "#FFFFFF").Fill(G.Circle(-51, -35, 2.4), Pal.Ink).Outline(Line);
    }

    public static Pic Cloth()
    {
        var p = new Pic();
        // Rolls lie 30 apart and are 34 high, so each covers 4 of the one below. The round end
        // sits on the right edge, -56 + 104 = 48, with half the height as its radius.
        foreach (var (y, t) in new[] { (-20.0, Pal.Teal), (-50, Pal.Orange), (-80, Pal.Pink) })
        {
            p.Two(G.Rect(-56, y - 17, 104, 34, 15), t, 7).Fill(G.Ellipse(48, y, 11, 17), t.Light).Line(G.Ellipse(48, y, 4.5, 8), t.Deep, 3);
            p.Line(G.Line(new(-34, y - 13), new(-34, y + 13)), "#FFFFFF", 6);
        }
        // The loose end has the tone of the lowest roll, from which it seems to come, and hangs as
        // far as 28 below the foot.
        return p.Two(G.Round(0.5, new(-20, -8), new(24, -8), new(28, 26), new(4, 18), new(-16, 28)), Pal.Teal, 5).Outline(Line);
    }

    public static Pic Pillow()
    {
        var p = new Pic();
        // The corners come before the pillow, which covers their inner sides.
        foreach (var (x, y) in new[] { (-58.0, -66.0), (58, -66), (-58, -4), (58, -4) }) p.Two(G.Circle(x, y, 10), Pal.Yellow, 3);
        p.Two(G.Round(0.8, new(-58, -70), new(0, -60), new(58, -70), new(50, -35), new(58, 0), new(0, -8), new(-58, 0), new(-50, -35)), Pal.Pink, 9);
        return p.Line(G.Curve(new(-40, -50), new(-34, -36), new(-38, -22)), Pal.Pink.Light, 7).Fill(G.Circle(0, -35, 6), Pal.Pink.Deep)
            .Line("M-14 -41L0 -35L12 -43M0 -35L2 -22", Pal.Pink.Shade, 4).Outline(Line);
    }

    public static Pic Glue()
    {
        var p = new Pic().Rod(new(12, -72), new(44, -126), 10, Pal.Wood);
        p.Two(G.Round(0.5, new(-42, -72), new(42, -72), new(36, 0), new(-36, 0)), Pal.Iron, 9);
        p.Fill(G.Blob(new(-46, -80), new(0, -88), new(46, -80), new(44, -56), new(32, -64), new(24, -30), new(12, -60), new(-6, -62), new(-16, -44), new(-28, -62),
            new(-42, -58)),
            Pal.Orange.Base).Fill(G.Ellipse(-6, -78, 30, 6), Pal.Yellow.Light);
        return p.Outline(Line);
    }

    public static Pic Resin()
    {
        string drop = G.Blob(new(0, -96), new(16, -62), new(36, -34), new(22, -4), new(-22, -4), new(-36, -34), new(-16, -62));
        return new Pic().Two(drop, Pal.Orange, 9).Line(G.Curve(new(-22, -38), new(-20, -22), new(-10, -14)), Pal.Yellow.Light, 7).Fill(G.Ellipse(10, -34, 6, 4), Pal.Orange.Deep).Outline(Line);
    }

    public static Pic Firewood()
    {
        var p = new Pic().Two(G.Round(0.2, new(-50, -48), new(50, -48), new(44, 0), new(-44, 0)), Pal.DarkWood, 8).Fill(G.Ellipse(0, -48, 50, 16), Pal.Hide.Light)
            .Line(G.Ellipse(0, -48, 28, 8), Pal.Wood.Base, 4);
        // The axe has its (0, 0) at the head instead of the end of its handle. So it turns where
        // it strikes, and (6, -52) sets that point on top of the block, whose upper face is at
        // -48.
        var axe = new Pic().Rod(new(0, 0), new(0, -86), 11, Pal.Wood).Two(G.Round(0.5, new(-12, 8), new(-30, -4), new(-32, -26), new(12, -22), new(12, 4)), Pal.Steel, 6).Outline(Line);
        return p.Outline(Line).Add(axe, 6, -52, 38);
    }

    public static Pic Stone()
    {
        var p = new Pic().Fill(G.Poly(new(-52, -4), new(-46, -44), new(-14, -76), new(24, -70), new(52, -34), new(46, 0), new(0, 8)), Pal.Stone.Base);
        // The light and the dark face share the edge from (24, -70) to (20, -32). What neither
        // covers, at the lower left, keeps the base tone as a third face.
        p.Fill(G.Poly(new(-46, -44), new(-14, -76), new(24, -70), new(20, -32), new(-8, -36)), Pal.Stone.Light)
            .Fill(G.Poly(new(24, -70), new(52, -34), new(46, 0), new(0, 8), new(20, -32)), Pal.Stone.Shade);
        return p.Line(G.Line(new(-34, -22), new(-22, -14)), Pal.Stone.Deep, 4).Outline(Line);
    }

    public static Pic Egg()
    {
        var p = new Pic().Two(G.Blob(new(0, -84), new(26, -58), new(34, -28), new(18, -2), new(-18, -2), new(-34, -28), new(-26, -58)), Folk.Fur, 8);
        foreach (var (x, y, r) in new[] { (-10.0, -52.0, 6.0), (12, -34, 7), (-14, -22, 5), (10, -62, 4) }) p.Fill(G.Circle(x, y, r), Pal.Teal.Base);
        return p.Outline(Line);
    }

    public static Pic Rooster()
    {
        var p = new Pic().Two(G.Blob(new(26, -30), new(48, -60), new(64, -52), new(60, -24), new(40, -6)), Pal.Teal, 6)
            .Two(G.Blob(new(30, -34), new(44, -80), new(66, -84), new(52, -44), new(36, -16)), Pal.Green, 5);
        p.Two(G.Round(0.9, new(-34, -76), new(-12, -84), new(4, -60), new(24, -44), new(44, -32), new(28, -2), new(-10, 0), new(-34, -22), new(-38, -50)), Pal.Orange, 8);
        p.Two(G.Blob(new(-32, -80), new(-38, -98), new(-26, -92), new(-20, -104), new(-12, -92), new(-2, -98), new(-6, -78)), Pal.Red, 4)
            .Two(G.Blob(new(-36, -62), new(-28, -60), new(-30, -42), new(-38, -42)), Pal.Red, 3);
        p.Fill(G.Poly(new(-36, -74), new(-58, -64), new(-36, -58)), Pal.Yellow.Base).Fill(G.Circle(-22, -70, 5), Pal.Ink).Fill(G.Circle(-23.5, -71.5, 1.8), "#FFFFFF");
        return p.Two(G.Blob(new(-6, -44), new(20, -40), new(30, -24), new(6, -12), new(-10, -24)), Pal.Red, 5).Outline(Line);
    }

    public static Pic Hay()
    {
        // The stalks are drawn before the heap, which hides their lower ends.
        var p = new Pic();
        // loose stalks stand out of its top
        foreach (var (x, y, turn) in new[] { (-9.0, -86.0, -24.0), (1, -90, 4), (10, -86, 30) }) p.Add(
            new Pic().Fill(G.Poly(new(-4, 8), new(-1.6, -15), new(1.6, -15), new(4, 8)), Pal.Straw.Base), x, y, turn);
        p.Two(G.Round(0.7, new(-56, 2), new(-50, -40), new(-28, -76), new(0, -90), new(28, -76), new(50, -40), new(56, 2), new(44, -5), new(36, 5), new(24, -4),
            new(13, 6), new(1, -4), new(-11, 6), new(-22, -4), new(-34, 5), new(-44, -5)),
            Pal.Straw, 9);
        // combed downward from its top
        foreach (var (from, to, bend) in new[] { (-0.5, -0.88, 0.0), (-0.3, -0.55, 0.2), (-0.1, -0.2, 0.0), (0.12, 0.14, 0.25), (0.32, 0.5, 0.05), (0.52, 0.84, 0.2) })
            p.Line(G.Curve(new(from * 44, -66 + 40 * Math.Abs(from) + bend * 40), new((from + to) * 24, -42 + bend * 30), new(to * 50, -14)), Pal.Straw.Shade, 3.2);
        return p.Line(G.Curve(new(-26, -60), new(-12, -74), new(4, -78)), Pal.Straw.Light, 5).Outline(Line);
    }

    /// <summary>
    /// A bowl that steams: the canteen. Kindle eats stew, Haymoor pumpkin soup and bread from wood, Quarrel out of one bowl with two spoons,
    /// and Warmwater noodles with an egg.
    /// </summary>
    public static Pic Meal(int village = 0)
    {
        // Steam, food and bowl are laid on in this order, so the bowl hides the lower ends of all
        // that stands in it.
        var p = new Pic();
        foreach (var (x, y) in new[] { (-18.0, -78.0), (6, -86), (28, -76) }) p.Add(
            new Pic().Line(G.Curve(new(x, y + 14), new(x - 6, y), new(x + 4, y - 14), new(x - 2, y - 28)), Pal.Ink, 15)
                .Line(G.Curve(new(x, y + 14), new(x - 6, y), new(x + 4, y - 14), new(x - 2, y - 28)), "#FFFFFF", 7.5),
            0, 0);
        Served(p, village);
        string bowl = G.Round(0.7, new(-64, -54), new(0, -46), new(64, -54), new(46, -12), new(22, 0), new(-22, 0), new(-46, -12));
        // Served chooses by the same number. A further village needs a case in both places, or it
        // gets its own bowl with the stew of the default, or the other way round; 0 and unknown
        // numbers take the default in both.
        var (clay, stripe) = village switch
        {
            1 => (Pal.Wood, Pal.Hide.Light),
            2 => (Pal.Clay, Pal.Hide.Light),
            3 => (Pal.Teal, Pal.White.Base),
            _ => (Pal.White, Pal.Red.Base),
        };
        p.Two(bowl, clay, 9);
        return p.Line(G.Curve(new(-54, -36), new(0, -26), new(54, -36)), stripe, 7).Outline(Line);
    }

    /// <summary>What looks out of the bowl.</summary>
    static void Served(Pic p, int village)
    {
        // The heap is shared by all villages. Its lowest point at -38 lies behind the bowl, whose
        // rim dips to -46 in the middle. Bread, spoons and chopsticks are drawn before it and so
        // seem to stick in it.
        string heaped = G.Blob(new(-56, -52), new(-30, -72), new(-6, -66), new(20, -76), new(56, -52), new(0, -38));
        switch (village)
        {
            case 1:
                p.Two(G.Round(0.8, new(14, -50), new(20, -92), new(42, -102), new(60, -88), new(50, -50)), Pal.Hide, 6).Two(heaped, Pal.Orange, 6)
                    .Line(G.Curve(new(-34, -58), new(-18, -66), new(-2, -58), new(-16, -53)), Pal.Yellow.Light, 6);
                break;
            case 2:
                foreach (var (side, grip) in new[] { (-1, Pal.Red), (1, Pal.Blue) })
                    p.Rod(new(side * 20, -52), new(side * 62, -108), 11, grip).Two(G.Circle(side * 64, -111, 11), grip, 4);
                p.Two(heaped, Pal.Yellow, 6).Fill(G.Circle(-14, -60, 7), Pal.Orange.Base).Fill(G.Circle(16, -63, 7), Pal.Green.Base);
                break;
            case 3:
                foreach (double x in new[] { 30.0, 44 }) p.Rod(new(x - 24, -50), new(x + 24, -112), 7, Pal.Wood);
                p.Two(heaped, Pal.Yellow, 6).Line(G.Curve(new(-46, -54), new(-30, -64), new(-14, -56), new(0, -62)), Pal.Orange.Base, 4)
                    .Fill(G.Ellipse(-16, -66, 17, 12), "#FFFFFF").Fill(G.Circle(-15, -66, 7), Pal.Orange.Base).Fill(G.Circle(30, -58, 7), Pal.Green.Base);
                break;
            default:
                p.Two(heaped, Pal.Orange, 6).Fill(G.Circle(-24, -60, 8), Pal.Green.Base)
                    .Fill(G.Circle(20, -62, 9), Pal.Red.Base).Fill(G.Circle(0, -56, 7), Pal.Yellow.Light);
                break;
        }
    }

    public static Pic Heart() => new Pic().Two("M0 8C-66 -36 -52 -92 -24 -92C-8 -92 0 -80 0 -70C0 -80 8 -92 24 -92C52 -92 66 -36 0 8Z", Pal.Red, 8)
        .Line(G.Curve(new(-32, -58), new(-32, -72), new(-23, -80)), "#FFFFFF", 7, 0.9).Outline(Line);

    public static Pic Bed()
    {
        // The post at the head rises to -64 and the other to -40. Pillow, blanket and turned-down
        // sheet follow from below to above, so the blanket lies over the pillow's edge.
        var p = new Pic().Rod(new(-56, 4), new(-56, -64), 11, Pal.Wood).Rod(new(56, 4), new(56, -40), 11, Pal.Wood);
        p.Two(G.Rect(-56, -36, 112, 28, 8), Pal.Wood, 5).Two(G.Rect(-50, -54, 40, 24, 11), Pal.White, 4);
        return p.Two(G.Round(0.5, new(-18, -50), new(52, -50), new(56, -14), new(-22, -14)), Pal.Blue, 6).Two(G.Rect(-24, -52, 18, 40, 7), Pal.Ice, 3).Outline(Line);
    }

    public static Pic Apple()
    {
        var p = new Pic().Rod(new(0, -70), new(6, -98), 7, Pal.Wood).Two(G.Blob(new(8, -84), new(28, -102), new(46, -92), new(30, -78)), Pal.Green, 4);
        p.Two(G.Blob(new(0, -74), new(26, -84), new(48, -60), new(40, -20), new(14, 0), new(0, -5), new(-14, 0), new(-40, -20), new(-48, -60), new(-26, -84)), Pal.Red, 9);
        return p.Line(G.Curve(new(-34, -46), new(-32, -62), new(-20, -70)), "#FFFFFF", 7, 0.9).Outline(Line);
    }

    public static Pic Flag()
    {
        var p = new Pic().Rod(new(-24, 4), new(-24, -112), 9, Pal.Wood).Fill(G.Circle(-24, -116, 8), Pal.Yellow.Base);
        return p.Two(G.Round(0.4, new(-20, -106), new(54, -96), new(34, -76), new(54, -52), new(-20, -58)), Pal.Teal, 7).Outline(Line);
    }

    public static Pic Clod() => new Pic().Two(G.Blob(new(-48, -10), new(-38, -46), new(-4, -64), new(38, -46), new(50, -12), new(0, 4)), Pal.Clay, 9)
        .Line(G.Curve(new(-28, -34), new(-12, -42), new(4, -40)), Pal.Clay.Light, 6).Outline(Line);

    /// <summary>
    /// The figure is borrowed from Icons, so a change there shows here too. It is only made a
    /// little smaller and lifted by 44, and gets no further outline.
    /// </summary>
    public static Pic Meat() => new Pic().Add(Icons.Meat(), 0, -44, scale: 0.95);
}
