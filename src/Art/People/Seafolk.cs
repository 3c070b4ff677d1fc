/*
 * Draws the costume pieces of one group of heroes and lists the heroes who wear them in All. A
 * piece takes the picture p and the person k and adds its shapes to p in place, so it can sit as a
 * delegate in a slot of Person such as Hat, Glasses, Mark or Behind; building the table draws
 * nothing. Later shapes cover earlier ones, which makes the order of calls inside a piece part of
 * its design. Head pieces measure from a point in the face with y growing downwards, so a hat lies
 * at negative y.
 */
namespace Brindlemoor.Art;

/// <summary>Heroes of the Seafolk: blue, stripes, brass, and a certain air.</summary>
static class Seafolk
{
    /// <summary>
    /// The crown goes first because the turned-up band must hide its lower edge. At x = 4 the band
    /// runs from y -70 to -42, and the blue line passes at -56, midway between; move the band and
    /// the line has to move with it.
    /// </summary>
    public static void SailorHat(Pic p, Person k) => p
        .Two(G.Blob(new(-48, -46), new(-40, -78), new(4, -90), new(46, -78), new(56, -46)), Pal.White, 8)
        .Two(G.Round(0.8, new(-60, -58), new(4, -70), new(66, -56), new(60, -30), new(4, -42), new(-54, -32)), Pal.White, 6)
        .Line(G.Curve(new(-56, -44), new(4, -56), new(62, -42)), Pal.Blue.Base, 7);

    static void RoundGlasses(Pic p, Person k)
    {
        // Bridge and side piece are drawn before the lenses, so the rims cover their inner ends
        // and no joint shows.
        p.Line(G.Line(new(-8, 0), new(-2, 0)), Pal.Yellow.Shade, 7).Line(G.Line(new(38, -2), new(60, -6)), Pal.Yellow.Shade, 6);
        // The rim is a ring made of two circles in one path. Replace flips the sweep flag of the
        // inner circle's arcs, so it runs the other way round and leaves a hole, 6 narrower than
        // the outer radius. This leans on the exact text that G.Circle writes: if "0 1 1" no
        // longer occurs in it, Replace changes nothing, no error appears, and the lens is filled
        // with yellow.
        foreach (var (x, r) in new[] { (-32.0, 27.0), (20, 28) })
            p.Fill(G.Circle(x, 3, r) + G.Circle(x, 3, r - 6).Replace("0 1 1", "0 1 0"), Pal.Yellow.Base).Line(G.Circle(x, 3, r), Pal.Ink, 3.4)
                .Fill(G.Circle(x, 3, r - 6), "#FFFFFF", 0.22).Line(G.Curve(new(x - 16, -4), new(x - 10, -14), new(x - 2, -16)), "#FFFFFF", 4.5);
    }

    static void TowerKerchief(Pic p, Person k)
    {
        // The lower edge rises to y -32 in the middle and drops to about -14 at the right, which
        // keeps the face free. The folds and the knot are laid on top of this shape, so it has to
        // come first.
        p.Two(G.Round(0.9, new(-60, -20), new(-70, -66), new(-50, -104), new(-14, -124), new(30, -122), new(64, -98), new(78, -52), new(68, -14), new(4, -32)), Pal.Yellow, 11);
        p.Line(G.Curve(new(-58, -52), new(0, -74), new(66, -52)), Pal.Yellow.Deep, 5, 0.8)
            .Line(G.Curve(new(-52, -86), new(0, -100), new(58, -86)), Pal.Yellow.Deep, 5, 0.8)
            .Line(G.Curve(new(-38, -104), new(-18, -114), new(4, -116)), Pal.Yellow.Light, 6);
        // The two ends of the knot start at x 48 to 50, well inside the tower, and stick out past
        // it to x 96. Drawn before the tower they would lose their roots.
        p.Two(G.Blob(new(48, -100), new(80, -126), new(96, -104), new(66, -86)), Pal.Yellow, 5).Two(G.Blob(new(50, -92), new(92, -92), new(88, -68), new(62, -78)), Pal.Yellow, 5);
        p.Fill(G.Circle(62, 30, 8), Pal.Red.Base).Fill(G.Circle(-58, 30, 7), Pal.Red.Base);
    }

    static void Beret(Pic p, Person k)
    {
        // The stalk is one line drawn twice: ink 10 wide, then purple 5 wide on the same points,
        // which leaves an ink edge of 2.5 on either side. Change both calls together.
        p.Two(G.Blob(new(-60, -34), new(-88, -58), new(-60, -88), new(0, -94), new(56, -78), new(66, -34), new(4, -42)), Pal.Purple, 10)
            .Line(G.Line(new(-6, -92), new(-2, -106)), Pal.Ink, 10).Line(G.Line(new(-6, -92), new(-2, -106)), Pal.Purple.Base, 5);
        // A bunch of eight circles in rows of 2, 3, 2 and 1. Neighbours stand 12 apart with a
        // radius of 7, so they overlap by 2, and each row is shifted by 6, half a step, to sit in
        // the gaps of the row above.
        foreach (var (x, y) in new[] { (56.0, 32.0), (68, 32), (50, 43), (62, 43), (74, 43), (56, 54), (68, 54), (62, 65) }) p.Two(G.Circle(x, y, 7), Pal.Purple, 3);
        // The leaf comes last so that it covers the tops of the two upper circles, which begin at
        // y 25 while the leaf reaches down to 29.
        p.Fill(G.Ellipse(64, 24, 8, 5), Pal.Green.Base);
    }

    /// <summary>
    /// Discs with one centre, each smaller than the last: radii 27, 23, 18 and 12 leave rings 4, 5
    /// and 6 wide round the light middle. The pupil and the glint follow on top. The first disc is
    /// solid ink, so whatever p already holds there, an eye for example, is hidden.
    /// </summary>
    static void BottleMonocle(Pic p, Person k) => p
        .Fill(G.Circle(17, 4, 27), Pal.Ink).Fill(G.Circle(17, 4, 23), Pal.Green.Shade).Fill(G.Circle(17, 4, 18), Pal.Green.Base)
        .Fill(G.Circle(17, 4, 12), Pal.Green.Light).Fill(G.Ellipse(16, 5, 6, 8), Pal.Ink).Fill(G.Blob(new(2, -4), new(8, -13), new(12, -11), new(6, -1)), "#FFFFFF", 0.9);

    static void Ruff(Pic p, Person k)
    {
        // Sixteen circles stand on a flat ellipse round (0, 62), 22.5 degrees apart, and one more
        // ellipse closes the middle. For i = 0 the centre is (88, 62), for i = 4 it is (0, 92).
        // They are joined into one path string so that a single Two call treats the collar as one
        // shape instead of seventeen.
        string ruff = string.Concat(Enumerable.Range(0, 16).Select(i => { double a = i * Math.Tau / 16; return G.Circle(Math.Cos(a) * 88, 62 + Math.Sin(a) * 30, 19); })) + G.Ellipse(0, 62, 92, 34);
        p.Two(ruff, Pal.White, 7);
        // The half step puts the creases between the circles. For i = 0 the angle is 11.25 degrees
        // and the line runs from about (49, 65.5) to (96, 70). The count of 16 here must match the
        // one in the path above, or the creases wander across the folds.
        for (int i = 0; i < 16; i++)
            { double a = (i + 0.5) * Math.Tau / 16; p.Line(G.Line(new(Math.Cos(a) * 50, 62 + Math.Sin(a) * 18), new(Math.Cos(a) * 98, 62 + Math.Sin(a) * 42)),
                Pal.White.Shade, 4.5); }
    }

    static void Wig(Pic p, Person k)
    {
        // One closed shape with room for the face: the points climb the left side, cross the top,
        // come down the right to (60, 24), and then return along the inner edge over (0, -46).
        // Points put in out of that order would fold the shape across the face.
        p.Two(G.Blob(new(-52, 20), new(-74, -6), new(-62, -36), new(-66, -72), new(-44, -104), new(-10, -124), new(30, -122), new(62, -100), new(72, -66), new(68, -34),
            new(82, 0), new(60, 24), new(50, -14), new(30, -40), new(0, -46), new(-30, -40), new(-46, -12)),
            Pal.Pink, 10);
        // The same small arch is stamped at five places, measured from (x, y). For (6, -78) it
        // runs from (-8, -72) over (-2, -88) and (14, -86) to (14, -74).
        foreach (var (x, y) in new[] { (-30.0, -66.0), (6, -78), (42, -66), (-14, -100), (26, -100) }) p.Line(
            G.Curve(new(x - 14, y + 6), new(x - 8, y - 10), new(x + 8, y - 8), new(x + 8, y + 4)), Pal.Pink.Deep, 4, 0.7);
        p.Fill(G.Circle(30, 26, 4.4), Pal.Ink);
        // the fan hides one shoulder
        var fan = new Pic();
        // Seven triangles share the corner (0, 0). Blade i spans the angles from -2.1 + 0.27 i to
        // 0.27 more, so neighbours meet in a common edge; the first covers -2.1 to -1.83, the last
        // -0.48 to -0.21. The 0.27 stands in three places and has to stay equal, or the blades
        // gape or overlap. Even blades are light, so both outer ones are.
        for (int i = 0; i < 7; i++)
            { double a = (-1.9 + i * 0.27) - 0.2; fan.Fill(G.Poly(new(0, 0), new(Math.Cos(a) * 78, Math.Sin(a) * 78),
                new(Math.Cos(a + 0.27) * 78, Math.Sin(a + 0.27) * 78)),
                i % 2 == 0 ? Pal.White.Light : Pal.White.Shade); }
        // The fan is built in a Pic of its own so that Outline acts on the fan alone and not on
        // the wig that p already holds. Only then is it moved to (74, 108).
        p.Add(fan.Outline(5), 74, 108);
    }

    /// <summary>
    /// The right half is painted over the full peak in a darker shade, and both share the edge from
    /// (4, -126) to (4, -46) as the fold. Move the tip in both shapes.
    /// </summary>
    static void MapHat(Pic p, Person k)
    {
        // folded as one folds a boat: a peak, and a brim that is turned up
        p.Fill(G.Poly(new(-54, -46), new(4, -126), new(62, -46)), Pal.Hide.Base).Fill(G.Poly(new(4, -126), new(62, -46), new(4, -46)), Pal.Hide.Shade);
        // The brim follows the peak because it hides the peak's foot: its upper edge is at y -58
        // in the middle, while the peak ends at -46.
        p.Fill(G.Poly(new(-98, -24), new(-62, -82), new(-10, -58), new(18, -58), new(70, -82), new(106, -22), new(4, -34)), Pal.Hide.Light)
            .Line(G.Curve(new(-62, -78), new(-40, -54), new(4, -38)), Pal.Hide.Shade, 4);
        p.Line("M-66 -42L-50 -54L-38 -46L-22 -56L-8 -48", Pal.Red.Base, 6).Line("M34 -62L50 -46M50 -62L34 -46", Pal.Red.Base, 8)
            .Fill(G.Blob(new(66, -44), new(78, -52), new(86, -38), new(74, -34)), Pal.Blue.Light);
    }

    /// <summary>
    /// Used as a Mark, although it draws headgear too. The veil has to be there before the cowl,
    /// and the goggles after it, so the hood is called from here and the hero's entry names no Hat
    /// of its own.
    /// </summary>
    static void Veil(Pic p, Person k)
    {
        p.Two(G.Round(0.9, new(-58, 10), new(0, 18), new(60, 10), new(62, 44), new(30, 80), new(-6, 88), new(-40, 78), new(-62, 42)), Pal.Hide, 8)
            .Line(G.Curve(new(-46, 34), new(-6, 44), new(44, 34)), Pal.Hide.Deep, 4, 0.7).Line(G.Curve(new(-36, 56), new(-6, 64), new(30, 56)), Pal.Hide.Deep, 4, 0.7);
        Hats.Cowl(p, k);
        // The strap is laid before the goggles, whose discs then cover the middle of it.
        p.Line(G.Curve(new(-64, -48), new(0, -66), new(66, -46)), Pal.DarkWood.Base, 12);
        // With centres at -27 and 21 and a radius of 24, the two discs just touch at x -3. A
        // larger radius makes the right one cut into the left.
        foreach (double x in new[] { -27.0, 21 })
            p.Fill(G.Circle(x, -62, 24), Pal.Ink).Fill(G.Circle(x, -62, 20), Pal.DarkWood.Light).Fill(G.Circle(x, -62, 15), Pal.Orange.Base)
                .Fill(G.Blob(new(x - 9, -66), new(x - 3, -74), new(x + 2, -72), new(x - 5, -62)), Pal.Yellow.Light);
    }

    static void PuffedCheeks(Pic p, Person k)
    {
        p.Two(G.Circle(-50, 26, 27), Pal.Red, 7).Two(G.Circle(42, 28, 29), Pal.Red, 7).Fill(G.Ellipse(-60, 16, 8, 6), "#FFFFFF", 0.7).Fill(G.Ellipse(32, 16, 8, 6), "#FFFFFF", 0.7);
        // Four beads hang on either side. They are 16 apart, twice their radius of 8, so they
        // touch without overlapping; a new radius needs new heights.
        foreach (double x in new[] { -78.0, 82 })
            foreach (var (y, t) in new[] { (22.0, Pal.Purple), (38, Pal.Teal), (54, Pal.Yellow), (70, Pal.Pink) }) p.Two(G.Circle(x, y, 8), t, 3).Fill(G.Circle(x - 3, y - 3, 2), "#FFFFFF");
    }

    static void SpyglassTail(Pic p, Person k)
    {
        // The hair comes first, since the spyglass is meant to lie across it.
        Hair.Tail(p, k);
        // The spyglass is drawn lying flat round its own origin and then moved and turned by -38
        // as a whole. Each tube is taller than the one before (20, 26, 34) and starts 2 inside it,
        // as -14 against -12, so no gap opens at the joints.
        p.Add(new Pic().Two(G.Rect(-52, -10, 40, 20, 3), Pal.Yellow, 5).Two(G.Rect(-14, -13, 34, 26, 3), Pal.Yellow, 5).Two(G.Rect(18, -17, 34, 34, 4), Pal.Yellow, 6)
            .Fill(G.Rect(46, -17, 7, 34, 2), Pal.Ice.Base).Outline(5),
            72, -44, -38);
    }

    static void StripedCap(Pic p, Person k)
    {
        // Kept in a variable because it serves twice: as the shape to paint and as the limit for
        // the stripes.
        string cap = G.Blob(new(-56, -28), new(-52, -68), new(0, -88), new(52, -70), new(64, -26), new(4, -36));
        p.Two(cap, Pal.White, 9);
        // The stripes reach from x -70 to 74, further than the cap, and Inside cuts them off at
        // its edge, so they follow the outline without matching it. Each is 12 thick in the
        // middle: the first spans y -80 to -68 and the second starts at -56, which leaves a white
        // stripe of 12 as well.
        foreach (double y in new[] { -74.0, -50 }) p.Inside(cap, G.Round(0.9, new(-70, y + 10), new(4, y - 6), new(74, y + 12), new(74, y + 24), new(4, y + 6), new(-70, y + 22)), Pal.Blue.Base);
    }

    static void WingedCap(Pic p, Person k)
    {
        // The factor s mirrors one wing into two by its sign. The wings begin at x 50 on either
        // side and are drawn before the cap, which then covers their roots.
        foreach (double s in new[] { -1.0, 1 })
            p.Two(G.Blob(new(s * 50, -44), new(s * 74, -98), new(s * 112, -112), new(s * 104, -86), new(s * 116, -72), new(s * 100, -62), new(s * 104, -46), new(s * 80, -38)), Pal.Yellow, 7);
        Hats.Cap(p, k);
        p.Fill(G.Rect(-18, -72, 36, 24, 3), Pal.White.Base).Line("M-18 -71L0 -58L18 -71", Pal.Red.Deep, 3.4);
    }

    /// <summary>
    /// Draws a bag with its flap and buckle in the coordinates of the torso, not of the head. The
    /// garment of hero 33 calls it after the coat's torso so that it lies on the coat; the Bust
    /// part of that garment does not call it.
    /// </summary>
    static void SatchelStrap(Pic p, Person k) => p.Two(G.Round(0.7, new(-18, -36), new(24, -36), new(34, -2), new(30, 12), new(-6, 12), new(-14, -8)), Pal.DarkWood, 5)
        .Two(G.Round(0.7, new(-17, -36), new(24, -36), new(30, -16), new(6, -8), new(-15, -18)), Pal.Wood, 4).Fill(G.Rect(3, -14, 8, 9, 2), Pal.Yellow.Base);

    /// <summary>
    /// A half transparent smudge, kept within an ellipse of 55 by 58. At y 22 that ellipse is about
    /// 50.9 wide to the right and the smudge reaches x 50, so it only just fits; pushed further out
    /// it is cut off instead of spilling past the edge.
    /// </summary>
    static void SingedBrows(Pic p, Person k) => p.Inside(G.Ellipse(0, 0, 55, 58), G.Ellipse(36, 22, 14, 8), Pal.Iron.Deep, 0.5);

    /// <summary>
    /// The band goes under the goggles, and the two light slits over them. The small ring at (-14,
    /// 30) belongs to the same drawing, so a look without these Glasses loses the ring too.
    /// </summary>
    static void SnowGoggles(Pic p, Person k) => p
        .Line(G.Curve(new(-62, -6), new(0, -14), new(62, -4)), Pal.Yellow.Base, 13)
        .Fill(G.Round(0.7, new(-58, -20), new(-4, -26), new(50, -20), new(52, 16), new(12, 22), new(-6, 12), new(-24, 22), new(-60, 16)), Pal.Ink)
        .Fill(G.Blob(new(-48, -10), new(-26, -17), new(-22, -12), new(-44, 2)), Pal.Ice.Light, 0.95)
        .Fill(G.Blob(new(8, -10), new(34, -16), new(36, -11), new(14, 2)), Pal.Ice.Light, 0.95).Line(G.Circle(-14, 30, 6), Pal.Stone.Light, 4);

    static void RainHat(Pic p, Person k)
    {
        p.Two(G.Blob(new(-50, -34), new(-44, -74), new(4, -92), new(52, -76), new(60, -32)), Pal.Yellow, 9).Line(G.Curve(new(0, -90), new(-4, -64), new(-2, -40)), Pal.Yellow.Deep, 4);
        // Laid over the crown to hide its lower edge and the end of the crease. The brim is uneven
        // on purpose of its points: it ends at y 4 on the left and falls to 30 on the right.
        p.Two(G.Blob(new(-86, -14), new(-50, -42), new(4, -48), new(60, -42), new(104, 2), new(112, 30), new(70, 2), new(4, -24), new(-48, -16), new(-84, 4)), Pal.Yellow, 7);
    }

    /// <summary>
    /// Sits in the Glasses slot of hero 37, though it is a drop: a slot takes whatever drawing has
    /// this signature. The inner shape is the outer one drawn in by 3 to 5, which leaves the ink as
    /// its edge.
    /// </summary>
    static void Drip(Pic p, Person k) => p.Fill(G.Blob(new(-20, 22), new(-12, 38), new(-20, 48), new(-29, 38)), Pal.Ink)
        .Fill(G.Blob(new(-20, 27), new(-15, 38), new(-20, 44), new(-25.5, 38)), Pal.Ice.Base);

    static void Tricorne(Pic p, Person k)
    {
        // A tone of its own for this hat, four colours from lightest to darkest; crown and brim
        // share it so that they read as one cloth.
        Tone navy = new("#5F78D0", "#34489C", "#232F6E", "#151D48");
        p.Two(G.Blob(new(-46, -40), new(-36, -80), new(4, -92), new(44, -80), new(54, -40)), navy, 8);
        p.Two(G.Round(0.8, new(-106, -34), new(-72, -72), new(-20, -58), new(4, -84), new(30, -58), new(82, -74), new(114, -32), new(60, -20), new(4, -30), new(-52, -20)), navy, 9);
        // The braid repeats the brim's upper edge about 8 to 10 lower, as (4, -74) under (4, -84).
        // It does not follow by itself when the brim is changed.
        p.Line(G.Curve(new(-100, -36), new(-68, -64), new(-20, -50), new(4, -74), new(30, -50), new(78, -66), new(108, -34)), Pal.Yellow.Base, 5);
        p.Fill(Star(4, -48, 17), Pal.Yellow.Base).Fill(Star(3, -49, 9), Pal.Yellow.Light);
    }

    /// <summary>
    /// Makes a five-pointed star as a path. Ten points go round in steps of 36 degrees from
    /// straight up, the even ones at r and the odd ones at 0.46 r. Star(4, -48, 17) starts at (4,
    /// -65), and its next point, at radius 7.82, is about (8.6, -54.3). The count of 10 and the
    /// step of PI / 5 belong together.
    /// </summary>
    public static string Star(double x, double y, double r) =>
        G.Poly([.. Enumerable.Range(0, 10)
            .Select(i => { double a = i * Math.PI / 5 - Math.PI / 2, q = i % 2 == 0 ? r : r * 0.46; return new P(x + Math.Cos(a) * q, y + Math.Sin(a) * q); })]);

    static void SideCurls(Pic p, Person k)
    {
        // Painted with k.Hair, so the curls take the hair colour of whoever wears them. On either
        // side they are 24 to 26 apart and 28 high, which lets them overlap slightly and hang as
        // one row.
        foreach (var (x, y) in new[] { (-66.0, 0.0), (-70, 26), (72, 0), (76, 26), (70, 50) }) p.Two(G.Ellipse(x, y, 19, 14), k.Hair, 5).Line(G.Ellipse(x, y, 8, 5), k.Hair.Deep, 3);
    }

    /// <summary>
    /// Ears and mask come before the cowl, which covers the feet of the ears and the rim of the
    /// mask. The ears are fixed to Folk.Black, so the entry of hero 45 sets HatTone to the same
    /// black.
    /// </summary>
    static void CatHood(Pic p, Person k)
    {
        p.Two(G.Poly(new(-72, -50), new(-76, -118), new(-20, -84)), Folk.Black, 8).Two(G.Poly(new(20, -86), new(80, -118), new(78, -48)), Folk.Black, 8)
            .Fill(G.Poly(new(-62, -62), new(-65, -98), new(-36, -80)), Pal.Pink.Shade).Fill(G.Poly(new(36, -80), new(69, -98), new(68, -60)), Pal.Pink.Shade);
        p.Two(G.Round(0.9, new(-58, 14), new(0, 20), new(60, 14), new(58, 46), new(10, 84), new(-6, 92), new(-24, 82), new(-60, 44)), Pal.Stone, 8);
        Hats.Cowl(p, k);
    }

    static void TapeMeasure(Pic p, Person k)
    {
        // The loop round the neck and the two hanging ends form one path, so they are painted as
        // one band and no edge shows where the ends, from y 80 and 82, leave the loop.
        string tape = G.Round(0.9, new(-64, 54), new(-20, 70), new(0, 74), new(30, 68), new(68, 50), new(74, 72), new(34, 92), new(0, 98), new(-36, 92),
            new(-70, 76)) + G.Rect(-46, 82, 26, 100, 4) + G.Rect(24, 80, 26, 100, 4);
        p.Two(tape, Pal.Yellow, 6);
        // The marks begin at the left edge of each end, x -46 and 24, and are 12 long on a band 26
        // wide. They must be moved along with the rectangles.
        foreach (double y in new[] { 100.0, 114, 128, 142 }) p.Line(G.Line(new(-46, y), new(-34, y)), Pal.Ink, 3.4).Line(G.Line(new(24, y), new(36, y)), Pal.Ink, 3.4);
    }

    static void PinCushion(Pic p, Person k)
    {
        // Pins before cushion: their feet stand at y -82, below the cushion's top edge, and are
        // hidden when it is painted. Each is drawn upright from its own origin, outlined, and then
        // turned by a, which grows with x so that the four fan outwards.
        foreach (var (x, a, t) in new[] { (-36.0, -28.0, Pal.Yellow), (-12, -9, Pal.Teal), (14, 8, Pal.White),
            (40, 26, Pal.Blue) }) p.Add(new Pic().Rod(new(0, 0), new(0, -32), 5, Pal.Stone).Fill(G.Circle(0, -36, 8), t.Base).Outline(4), x, -82, a);
        p.Two(G.Blob(new(-50, -38), new(-60, -66), new(-36, -94), new(4, -100), new(46, -94), new(68, -64), new(58, -36), new(4, -46)), Pal.Red, 9)
            .Line(G.Curve(new(4, -98), new(0, -74), new(4, -46)), Pal.Red.Deep, 5).Line(G.Curve(new(-50, -70), new(0, -64), new(60, -70)), Pal.Red.Deep, 5);
    }

    /// <summary>
    /// Has to stay above All. Static fields are set in the order of the text, and All reads this
    /// one while it is built; placed below, it would still be null there.
    /// </summary>
    static readonly Person Mirren = new() { Skin = Folk.Brown, Hair = Folk.Grey, Cut = Hair.Curls, Behind = Hair.Bun, Glasses = RoundGlasses, Iris = "#5FB548",
        Lashes = true, Mouth = Faces.Smile, Cloth = Pal.White, Trim = Pal.White, Scarf = Pal.Teal };

    /// <summary>
    /// An id becomes part of picture and rig names in Studio, such as Hero/7, so it must be unique,
    /// and changing it renames them. The weapon is a plain string that matches a name in Tools.All,
    /// which the compiler does not check. Where the style is left out, the default of Hero applies.
    /// TowerKerchief and Wig rise to about y -124, and their entries carry Drop and Zoom; look at
    /// both values when you change the height of a hat.
    /// </summary>
    public static readonly Hero[] All =
    [
        new(0, Hero.Epic, Mirren, "Medicine", Style.Cast),
        new(7, Hero.Common, new() { Skin = Folk.Dark, Hair = Folk.Black, Shape = Heads.Chubby, Hat = TowerKerchief, Iris = "#B0703A", Lashes = true, Mouth = Faces.Grin,
            Wide = 1.25, Cloth = Pal.Red, Trim = Pal.White, Garment = Garments.Apron },
            "Ladle") { Drop = 14, Zoom = 0.92 },
        new(11, Hero.Epic, new() { Skin = Folk.Pale, Hair = Folk.Black, Shape = Heads.Long, Cut = Hair.Crop, Beard = Beards.Curled, Hat = Beret, Iris = "#8E5BE0",
            Eyes = Faces.Sleepy, Cloth = Pal.Purple, Trim = Pal.Pink, Garment = Garments.Suit },
            "Bottle", Style.Cast),
        new(14, Hero.Epic, new() { Skin = Folk.White, Hair = Folk.Black, Shape = Heads.Long, Hat = Hats.Cowl, HatTone = Folk.Black, Glasses = BottleMonocle,
            Eyes = Faces.Stern, Iris = "#5FB548", Mouth = Faces.Frown, Cloth = Folk.Black, Trim = Pal.Green, Garment = Garments.Robe },
            "Flask", Style.Cast),
        new(23, Hero.Epic, new() { Skin = Folk.White, Hair = Folk.Black, Cut = Hair.Bob, Behind = Ruff, Eyes = Faces.Narrow, Iris = "#E8503F", Mouth = Faces.Frown,
            Cloth = Folk.Black, Trim = Pal.Red, Garment = Garments.Suit },
            "Plume", Style.Cast),
        new(25, Hero.Epic, new() { Skin = Folk.Pale, Hair = Pal.Pink, Hat = Wig, Iris = "#37A6E8", Lashes = true, Mouth = Faces.Lips, Cloth = Pal.Teal, Trim = Pal.White,
            Garment = Garments.Shawl },
            "Fan", Style.Cast) { Drop = 14, Zoom = 0.92 },
        new(26, Hero.Common, new() { Skin = Folk.Tan, Hair = Folk.Black, Cut = Hair.Curls, Hat = MapHat, Mouth = Faces.GapGrin, Iris = "#B0703A", Cloth = Pal.Blue,
            Trim = Pal.White, Garment = Garments.Stripes, Size = 0.92 },
            "Bow", Style.Shoot) { Drop = 10, Zoom = 0.95 },
        new(28, Hero.Epic, new() { Skin = Folk.Brown, Hair = Folk.Black, Mark = Veil, HatTone = Pal.Hide, Eyes = Faces.Vivid, Iris = "#8CE04A", Lashes = true,
            Mouth = Faces.None, Cloth = Pal.Hide, Trim = Pal.Orange, Garment = Garments.Robe },
            "Crook", Style.Cast) { Drop = 6 },
        new(29, Hero.Common, new() { Skin = Folk.Pale, Hair = Folk.Ginger, Cut = Hair.Curls, Mark = PuffedCheeks, Eyes = Faces.Wide,
            Mouth = (p, k) => p.Fill(G.Ellipse(-6, 40, 7, 6), Pal.Ink), Cloth = Pal.Blue, Trim = Pal.Orange, Garment = Garments.Apron, Wide = 1.1 },
            "BubbleRing", Style.Cast),
        new(32, Hero.Common, new() { Skin = Folk.Brown, Hair = Folk.Chestnut, Cut = Hair.Crop, Behind = SpyglassTail, Hat = StripedCap, Iris = "#37A6E8",
            Mouth = Faces.Grin, Cloth = Pal.White, Trim = Pal.Red, Scarf = Pal.Blue, Garment = Garments.Stripes },
            "Bow", Style.Shoot),
        new(33, Hero.Legend, new() { Skin = Folk.Tan, Hair = Folk.Chestnut, Cut = Hair.Bob, Hat = WingedCap, HatTone = Pal.Red, HatTrim = Pal.Red, Eyes = Faces.Stern,
            Iris = "#37A6E8", Lashes = true, Cloth = Pal.Blue, Trim = Pal.Yellow,
            Garment = new(Garments.Apron.Bust, (p, k) => { Garments.Coat.Torso(p, k); SatchelStrap(p, k); }) },
            "Parcel", Style.Cast) { Drop = 8 },
        new(34, Hero.Epic, new() { Skin = Folk.Brown, Hair = Pal.Pink, Cut = Hair.Burst, Mark = SingedBrows, Eyes = Faces.Wide, Lashes = true, Mouth = Faces.Grin,
            Cloth = Pal.Purple, Trim = Pal.Orange, Scarf = Pal.Yellow },
            "Rocket", Style.Cast) { Drop = 14, Zoom = 0.92 },
        new(36, Hero.Epic, new() { Skin = Folk.Tan, Hair = Pal.Ice, Cut = Hair.Mohawk, Glasses = SnowGoggles, Mouth = Faces.Grin, Eyes = Faces.None, Cloth = Pal.Orange,
            Trim = Folk.Black, Garment = Garments.Vest },
            "IceBlade") { Drop = 14, Zoom = 0.94 },
        new(37, Hero.Common, new() { Skin = Folk.Pale, Hair = Folk.Grey, Beard = Beards.Drooping, Hat = RainHat, Glasses = Drip, Eyes = Faces.Sleepy,
            Mouth = Faces.Hidden, Cloth = Pal.Yellow, Trim = Pal.Orange, Legs = Pal.Blue },
            "OpenUmbrella") { Drop = 4 },
        new(43, Hero.Epic, new() { Skin = Folk.Pale, Hair = Folk.Grey, Shape = Heads.Chubby, Behind = SideCurls, Hat = Tricorne, Eyes = Faces.Stern, Iris = "#57AEE0",
            Lashes = true, Mouth = Faces.Frown, Wide = 1.2, Cloth = Pal.Red, Trim = Pal.Yellow, Garment = Garments.Suit },
            "Cutlass") { Drop = 6 },
        new(45, Hero.Legend, new() { Skin = Folk.Tan, Hair = Folk.Black, Mark = CatHood, HatTone = Folk.Black, Eyes = Faces.Narrow, Iris = "#FFC93C", Mouth = Faces.None,
            Cloth = Folk.Black, Trim = Pal.Stone, Hands = Folk.Black },
            "Dagger") { Drop = 12, Zoom = 0.95 },
        new(49, Hero.Epic, new() { Skin = Folk.Dark, Hair = Folk.Black, Shape = Heads.Long, Cut = Hair.Crop, Beard = Beards.Thin, Hat = PinCushion, Mark = TapeMeasure,
            Eyes = Faces.Sleepy, Iris = "#B0703A", Mouth = Faces.Frown, Cloth = Pal.Teal, Trim = Pal.Red, Garment = Garments.Suit },
            "GreatNeedle") { Drop = 14, Zoom = 0.92 },
    ];
}
