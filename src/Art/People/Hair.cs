/*
 * Paints hair and beards in the person's hair tone. Each public method has the shape of a feature
 * painter, taking a picture and a person, so it can be put in a slot such as Cut or Behind. A cut
 * is usually one closed outline that goes over the skull and comes back along the forehead, with
 * light strands added on top. Plaits of all kinds go through one helper, and the beards build on a
 * shared jaw line and finish, where they have one, with the same moustache.
 */
namespace Brindlemoor.Art;

/// <summary>Hair cuts: what lies on the skull, over the forehead.</summary>
public static class Hair
{
    /// <summary>
    /// The outline starts at the left temple, passes over the crown at y -82 to the right temple
    /// and returns along the forehead. The points of the way back decide how much of the brow stays
    /// free.
    /// </summary>
    public static void Swept(Pic p, Person k) => p
        .Two(G.Round(0.95, new(-60, -2), new(-64, -40), new(-40, -72), new(4, -82), new(46, -68), new(66, -30), new(62, 14), new(50, -8), new(38, -34), new(12, -30),
            new(-10, -44), new(-28, -26), new(-48, -22)),
            k.Hair, 8)
        .Line(G.Curve(new(-44, -48), new(-24, -62), new(2, -68)), k.Hair.Light, 6);

    /// <summary>
    /// On the way back y swings between about -18 and -28, and these steps make the separate locks
    /// of the fringe. Moving a single point changes one lock only slightly, but breaking the
    /// alternation merges two.
    /// </summary>
    public static void Fringe(Pic p, Person k) => p
        .Two(G.Round(0.95, new(-62, 14), new(-66, -34), new(-42, -70), new(2, -82), new(46, -70), new(68, -32), new(66, 22), new(54, 6), new(48, -24), new(34, -18),
            new(22, -28), new(6, -18), new(-8, -28), new(-24, -18), new(-36, -26), new(-50, -16), new(-54, 4)),
            k.Hair, 8)
        .Line(G.Curve(new(-46, -44), new(-26, -60), new(0, -66)), k.Hair.Light, 6);

    /// <summary>
    /// The tips come from points that lie alternately far out and closer in, such as (-12, -98)
    /// followed by (12, -78).
    /// </summary>
    public static void Wild(Pic p, Person k) => p
        .Two(G.Round(0.7, new(-60, 0), new(-76, -30), new(-58, -44), new(-62, -76), new(-30, -72), new(-12, -98), new(12, -78), new(44, -92), new(48, -64), new(76, -52),
            new(62, -26), new(66, 8), new(48, -20), new(26, -32), new(4, -22), new(-18, -34), new(-40, -20)),
            k.Hair, 8);

    /// <summary>
    /// The front edge runs at y -46, higher than the -30 or so of Swept, so more of the forehead is
    /// seen.
    /// </summary>
    public static void Crop(Pic p, Person k) => p
        .Two(G.Round(0.9, new(-58, -14), new(-60, -44), new(-36, -70), new(4, -78), new(44, -68), new(62, -36), new(60, 0), new(50, -14), new(42, -38), new(14, -46),
            new(-18, -46), new(-42, -36), new(-50, -18)),
            k.Hair, 7)
        .Line(G.Curve(new(-38, -54), new(-16, -64), new(8, -66)), k.Hair.Light, 5);

    /// <summary>Down to the jaw on both sides.</summary>
    public static void Bob(Pic p, Person k) => p
        .Two(G.Round(0.9, new(-66, 42), new(-74, 0), new(-68, -44), new(-40, -76), new(4, -84), new(48, -74), new(74, -40), new(80, 6), new(72, 48), new(46, 46),
            new(52, 8), new(44, -28), new(10, -36), new(-26, -32), new(-46, -18), new(-48, 10), new(-46, 40)),
            k.Hair, 8)
        .Line(G.Curve(new(-48, -46), new(-26, -62), new(4, -68)), k.Hair.Light, 6);

    /// <summary>A straight white line where the comb went.</summary>
    public static void Parted(Pic p, Person k) => p
        .Two(G.Round(0.9, new(-60, -2), new(-64, -40), new(-42, -70), new(2, -82), new(46, -70), new(66, -32), new(62, 12), new(50, -14), new(42, -34), new(-18, -46),
            new(-40, -32), new(-52, -18)),
            k.Hair, 8)
        .Line(G.Curve(new(-18, -46), new(-10, -64), new(4, -79)), k.Skin.Light, 5);

    /// <summary>
    /// Joins circles of one radius into a single path string, so that they can be painted and
    /// shaded as one mass.
    /// </summary>
    static string Ring(double r, params P[] at) => string.Concat(at.Select(a => G.Circle(a.X, a.Y, r)));

    public static void Curls(Pic p, Person k)
    {
        // The ring leaves a hole in the middle, and the blob added to the same path fills it;
        // otherwise the scalp would show between the curls.
        p.Two(Ring(19, new(-56, -10), new(-58, -36), new(-42, -58), new(-20, -70), new(4, -76), new(28, -72), new(48, -58), new(62, -36), new(66, -10),
            new(64, 14)) + G.Blob(new(-50, -30), new(0, -70), new(54, -34), new(20, -36), new(-20, -36)),
            k.Hair, 6);
        // Four of the curls get a glint, placed relative to a point close to the curl's centre:
        // for (-20, -72) it goes from (-29, -70) over (-23, -80) to (-13, -77). If the ring is
        // moved, these points have to follow.
        foreach (var (x, y) in new[] { (-58.0, -38.0), (-20, -72), (28, -74), (60, -40) }) p.Line(G.Curve(new(x - 9, y + 2), new(x - 3, y - 8), new(x + 7, y - 5)), k.Hair.Light, 4);
    }

    /// <summary>One high comb over a shaved head.</summary>
    public static void Mohawk(Pic p, Person k) => p
        .Two(G.Round(0.5, new(-26, -44), new(-44, -84), new(-22, -84), new(-18, -114), new(4, -94), new(22, -116), new(28, -88), new(52, -92), new(44, -60), new(24, -48), new(0, -50)), k.Hair, 9)
        .Line(G.Curve(new(-24, -66), new(-14, -84), new(-8, -96)), k.Hair.Light, 5);

    /// <summary>Rising and thinning out like smoke.</summary>
    public static void Smoke(Pic p, Person k) => p
        .Two(G.Blob(new(-62, 4), new(-70, -34), new(-54, -62), new(-60, -88), new(-38, -82), new(-26, -106), new(-8, -94), new(10, -122), new(22, -104), new(16, -88),
            new(40, -94), new(52, -76), new(60, -60), new(72, -30), new(64, 12), new(50, -14), new(34, -38), new(-2, -46), new(-34, -36), new(-50, -16)),
            k.Hair, 9)
        .Line(G.Curve(new(-36, -52), new(-26, -72), new(-10, -80)), k.Hair.Light, 5).Line(G.Curve(new(6, -60), new(20, -76), new(12, -98)), k.Hair.Light, 5)
        .Line(G.Curve(new(34, -56), new(42, -68), new(52, -66)), k.Hair.Light, 4);

    /// <summary>Five points that have just gone off.</summary>
    public static void Burst(Pic p, Person k) => p
        .Two(G.Round(0.35, new(-60, 6), new(-92, -14), new(-66, -34), new(-88, -72), new(-48, -64), new(-40, -108), new(-10, -76), new(10, -122), new(26, -76),
            new(62, -106), new(54, -60), new(96, -66), new(70, -30), new(98, -6), new(62, 10), new(48, -22), new(26, -34), new(0, -24), new(-24, -36), new(-46, -18)),
            k.Hair, 8);

    /// <summary>Only at the sides: what a hat or a long life has left.</summary>
    public static void Sides(Pic p, Person k) => p
        .Two(G.Blob(new(-50, -34), new(-66, -18), new(-64, 12), new(-52, 14), new(-50, -8)), k.Hair, 5).Two(G.Blob(new(50, -36), new(68, -20), new(68, 18), new(54, 18), new(50, -8)), k.Hair, 5);

    /// <summary>
    /// One closed shape that also covers the area of the face, so it has to be painted before the
    /// head.
    /// </summary>
    public static void Long(Pic p, Person k) => p.Two(G.Blob(new(0, -64), new(58, -46), new(74, 10), new(78, 84), new(40, 110), new(-46, 106), new(-74, 70), new(-66, 0), new(-52, -46)), k.Hair, 9);
    public static void Bun(Pic p, Person k) => p.Two(G.Circle(34, -78, 28), k.Hair, 9).Line(G.Curve(new(18, -88), new(32, -96), new(48, -88)), k.Hair.Light, 5);
    /// <summary>
    /// The red band lies across the foot of the knot and therefore follows it.
    /// </summary>
    public static void Topknot(Pic p, Person k) => p.Two(G.Blob(new(-10, -70), new(-20, -100), new(2, -112), new(24, -100), new(14, -70)), k.Hair, 7)
        .Line(G.Line(new(-12, -78), new(16, -78)), Pal.Red.Base, 7);
    /// <summary>
    /// Lies wholly on the right, from x 40 outwards, so it can be seen beside the head.
    /// </summary>
    public static void Tail(Pic p, Person k) => p.Two(G.Blob(new(40, -60), new(84, -58), new(96, -6), new(84, 50), new(66, 10)), k.Hair, 9);
    public static void Pigtails(Pic p, Person k)
    {
        p.Two(G.Blob(new(-50, -6), new(-84, -18), new(-98, 14), new(-84, 46), new(-68, 30)), k.Hair, 7).Two(G.Blob(new(50, -6), new(86, -18), new(102, 14), new(88, 46), new(70, 30)), k.Hair, 7);
        // The ties sit where the tails leave the head and are painted after them, hiding the
        // joint.
        p.Fill(G.Circle(-62, 2, 8), Pal.Red.Base).Fill(G.Circle(64, 2, 8), Pal.Red.Base);
    }

    /// <summary>
    /// Paints a plait downwards from its first knot at (x, y). The other measures are multiples of
    /// r, so one number scales the whole plait. With no knots the loop does nothing, but tie and
    /// tuft would still appear, at y.
    /// </summary>
    static void Plait(Pic p, Person k, double x, double y, double r, int knots)
    {
        // The knots step down by 1.35 r but are 1.72 r high, so each overlaps the one above, and
        // shifting them by 2 to left and right in turn gives the woven look. For OnePlait, with y
        // 18 and r 15, they lie at 18, 38.25, 58.5 and 78.75.
        for (int i = 0; i < knots; i++) p.Two(G.Ellipse(x + (i % 2 == 0 ? -2 : 2), y + i * r * 1.35, r, r * 0.86), k.Hair, r * 0.3);
        // One step below the last knot: 18 + 4 * 20.25 = 99 for OnePlait. The tie then covers y 90
        // to 97.5, touching the last knot, which ends at 91.65, and the tuft starts at 98.
        double end = y + knots * r * 1.35;
        p.Fill(G.Rect(x - r * 0.6, end - r * 0.6, r * 1.2, r * 0.5, 3), Pal.Red.Base)
            .Two(G.Blob(new(x - r * 0.5, end - 1), new(x + r * 0.5, end - 1), new(x + r * 0.7, end + r * 1.1), new(x, end + r * 1.5), new(x - r * 0.7, end + r * 1.1)),
                k.Hair, 3);
    }

    /// <summary>
    /// The right plait is a little further out than the left one, 68 against 64.
    /// </summary>
    public static void Plaits(Pic p, Person k) { Plait(p, k, -64, 22, 17, 4); Plait(p, k, 68, 22, 17, 4); }
    public static void OnePlait(Pic p, Person k) => Plait(p, k, 66, 18, 15, 4);
    public static void BeardPlait(Pic p, Person k)
    {
        // The beard comes to its lowest point at (-6, 72), and the plait is started at exactly
        // that point. Change both together, or the plait comes loose from the chin.
        p.Two(G.Blob(new(-60, -2), new(-46, 14), new(-26, 24), new(-6, 22), new(18, 24), new(40, 14), new(58, -8), new(62, 30), new(40, 60), new(-6, 72), new(-46, 58), new(-64, 28)), k.Hair, 9);
        Plait(p, k, -6, 72, 15, 2);
    }
}

/// <summary>Beards and moustaches. A beard that hides the mouth says so with <see cref="Faces.Hidden"/>.</summary>
public static class Beards
{
    /// <summary>
    /// The upper edge of a beard from left to right, ending with the right cheek at (66, 30). A
    /// beard appends its lower edge, which has to run back from right to left to the left cheek; in
    /// the other direction the outline would cross itself.
    /// </summary>
    static readonly P[] Jaw = [new(-62, -6), new(-46, 14), new(-26, 22), new(-6, 20), new(18, 22), new(40, 14), new(58, -12), new(66, 30)];

    /// <summary>
    /// The moustache. It overlaps the upper edge of a beard, so the beards that use it call it
    /// last.
    /// </summary>
    static Pic Lip(Pic p, Person k) => p.Two(G.Blob(new(-8, 24), new(14, 24), new(36, 38), new(12, 42), new(-7, 36), new(-26, 42), new(-48, 36), new(-28, 24)), k.Hair, 4);

    public static void Full(Pic p, Person k)
    {
        // The spread puts the eight jaw points first and the beard's own after them. The lowest,
        // at y 104, sets its length; Short uses the same start and stops at 72.
        p.Two(G.Blob([.. Jaw, new(48, 70), new(20, 92), new(-6, 104), new(-32, 90), new(-58, 62), new(-68, 26)]), k.Hair, 9)
         .Line(G.Curve(new(-34, 62), new(-28, 76), new(-18, 84)), k.Hair.Light, 5).Line(G.Curve(new(10, 84), new(24, 74), new(32, 58)), k.Hair.Deep, 4, 0.6);
        Lip(p, k);
    }
    public static void Short(Pic p, Person k) { p.Two(G.Blob([.. Jaw, new(44, 56), new(-4, 72), new(-50, 54), new(-66, 26)]), k.Hair, 8); Lip(p, k); }
    /// <summary>Cut off as if with a board.</summary>
    public static void Flat(Pic p, Person k)
    {
        // The lower edge stays between y 84 and 88 over its whole width, which makes the straight
        // cut, and three upright strokes add strands.
        p.Two(G.Round(0.35, [.. Jaw, new(62, 84), new(-6, 88), new(-64, 84), new(-68, 26)]), k.Hair, 9).Line(G.Line(new(-40, 50), new(-40, 74)), k.Hair.Deep, 4, 0.6)
            .Line(G.Line(new(-6, 52), new(-6, 78)), k.Hair.Deep, 4, 0.6).Line(G.Line(new(28, 50), new(28, 74)), k.Hair.Deep, 4, 0.6);
        Lip(p, k);
    }
    /// <summary>
    /// The lip comes second because BeardPlait paints the whole beard beneath it.
    /// </summary>
    public static void Plaited(Pic p, Person k) { Hair.BeardPlait(p, k); Lip(p, k); }
    /// <summary>
    /// Made of thick strokes, not filled shapes, so it has a single shade. The ellipse at the end
    /// covers the place under the nose where the two halves start.
    /// </summary>
    public static void Curled(Pic p, Person k) => p
        .Line(G.Curve(new(-8, 27), new(-30, 34), new(-52, 28), new(-58, 14), new(-48, 10)), k.Hair.Base, 9)
        .Line(G.Curve(new(-6, 27), new(20, 34), new(42, 28), new(48, 14), new(38, 10)), k.Hair.Base, 9).Fill(G.Ellipse(-7, 28, 14, 6), k.Hair.Base);
    public static void Thin(Pic p, Person k) => p.Line(G.Curve(new(-7, 27), new(-25, 32), new(-38, 20)), k.Hair.Base, 5).Line(G.Curve(new(-5, 27), new(15, 32), new(28, 20)), k.Hair.Base, 5);
    /// <summary>
    /// Both ends hang to y 72 while the middle stops at 38, so the chin stays free between them.
    /// </summary>
    public static void Drooping(Pic p, Person k) =>
        p.Two(G.Blob(new(-6, 22), new(20, 26), new(40, 44), new(40, 72), new(26, 66), new(18, 48), new(-6, 38), new(-30, 48), new(-38, 66), new(-52, 72),
            new(-52, 44), new(-32, 26)),
            k.Hair, 6);
    /// <summary>
    /// Two separate pieces, one on each cheek, which leave mouth and chin uncovered.
    /// </summary>
    public static void Whiskers(Pic p, Person k) => p
        .Two(G.Blob(new(-58, -14), new(-42, 8), new(-40, 36), new(-56, 56), new(-74, 40), new(-70, 8)), k.Hair, 6)
        .Two(G.Blob(new(56, -16), new(42, 8), new(38, 36), new(54, 58), new(78, 42), new(72, 8)), k.Hair, 6);
}
