/*
 * Draws the eyes, brows, nose and mouth of a Person in one mood, with y growing downwards. A
 * Person holds features of his own, Eyes and Mouth, as delegates, and the methods here that take
 * just a Pic and a Person fit that shape. Make has Of draw whomever Heads.Each hands over; Of lets
 * the mood replace either feature, then paints eyes, nose, mouth and glasses onto a new Pic. Later
 * shapes cover earlier ones, so the order of calls matters inside each drawing too. Delegates are
 * also compared, so Hidden and None carry a meaning though they draw nothing.
 */
namespace Brindlemoor.Art;

/// <summary>Eyes and mouths. A face is a part of its own, so that moods are changed without redrawing the head.</summary>
public static class Faces
{
    /// <summary>
    /// Centres of the two eyes. Their middle is -7, and nose and mouths are placed around it, so
    /// shifting one eye alone unbalances the face.
    /// </summary>
    const double Left = -31, Right = 17;

    /// <summary>
    /// The inner ends lie on opposite sides of the two eyes, hence the opposite signs. With a tilt
    /// of 7 the left brow falls from -28 to -14 and the right one climbs from -14 to -28; with -3
    /// the inner ends sit at -24, above the outer ones at -18.
    /// </summary>
    static void Brows(Pic p, Person k, double tilt, double width)
    {
        // a positive tilt lowers the inner ends: a frown
        foreach (var (x, low) in new[] { (Left, tilt), (Right, -tilt) })
            p.Line(G.Curve(new(x - 12, -21 - low), new(x, -27), new(x + 12, -21 + low)), k.Hair.Deep, width);
    }

    static void Lashes(Pic p, Person k, double x, double r)
    {
        if (!k.Lashes) return;
        // The sign of x tells the eyes apart, so that the flick sticks out on the outer side: 5
        // beyond the rim, at -45.5 for a left eye of radius 9.5.
        p.Line(x < 0 ? G.Curve(new(x - r - 5, -7), new(x - r, -6), new(x - 2, -12), new(x + r, -6)) : G.Curve(new(x - r, -6), new(x + 2, -12), new(x + r, -6), new(x + r + 5, -7)), Pal.Ink, 4);
    }

    /// <summary>Villagers have plain dark eyes; who has a name has a colour in them.</summary>
    public static void Plain(Pic p, Person k)
    {
        foreach (var (x, r) in new[] { (Left, 7.4), (Right, 8.0) })
        {
            // The glint lies left of the centre in both eyes. It isn't mirrored, so the light
            // seems to come from one side.
            p.Fill(G.Ellipse(x, 6, r, r * 1.42), Pal.Ink).Fill(G.Circle(x - 2.6, 1, 3.2), "#FFFFFF");
            if (k.Lashes) p.Line(x < 0 ? G.Line(new(x - r + 1, 0), new(x - r - 6, -4)) : G.Line(new(x + r - 1, 0), new(x + r + 6, -4)), Pal.Ink, 4);
        }
    }

    static void Open(Pic p, Person k, double tilt)
    {
        foreach (var (x, r) in new[] { (Left, 9.5), (Right, 10.5) })
        {
            p.Fill(G.Ellipse(x, 2, r, 13.5), Pal.Ink).Fill(G.Ellipse(x, 7, r * 0.72, 7), k.Iris);
            p.Fill(G.Circle(x - 3.5, -4, 4.2), "#FFFFFF").Fill(G.Circle(x + 4, 8, 2), "#FFFFFF", 0.8);
            Lashes(p, k, x, r);
        }
        // Brows are thinner where there are lashes, 4.5 instead of 8.
        Brows(p, k, tilt, k.Lashes ? 4.5 : 8);
    }

    public static void Bright(Pic p, Person k) => Open(p, k, -3);
    public static void Stern(Pic p, Person k) => Open(p, k, 7);

    public static void Wide(Pic p, Person k)
    {
        // The pupil has about half the radius, 6.8 of 13, so that white shows all around it.
        foreach (var (x, r) in new[] { (Left, 13.0), (Right, 14.0) })
            p.Fill(G.Circle(x, 3, r), "#FFFFFF").Line(G.Circle(x, 3, r), Pal.Ink, 3.4).Fill(G.Circle(x - 2, 4, r * 0.52), Pal.Ink).Fill(G.Circle(x - 4, 1, 3), "#FFFFFF");
        Brows(p, k, -5, 6);
    }

    public static void Sleepy(Pic p, Person k)
    {
        foreach (var (x, r) in new[] { (Left, 10.0), (Right, 11.0) })
        {
            p.Fill(G.Ellipse(x, 5, r, 11), Pal.Ink).Fill(G.Ellipse(x, 9, r * 0.7, 6), k.Iris);
            // The lid is painted over the finished eye in the shade of the skin. It hides all
            // above y = 5, and the ink line along its lower edge closes it, so it must follow
            // pupil and iris.
            p.Fill(G.Round(0.7, new(x - r - 3, 5), new(x - r, -9), new(x + r, -9), new(x + r + 3, 5)), k.Skin.Shade).Line(G.Line(new(x - r - 3, 5), new(x + r + 3, 5)), Pal.Ink, 4);
        }
        Brows(p, k, -4, 6);
    }

    public static void Narrow(Pic p, Person k) => Slits(p, k, 6);
    /// <summary>
    /// The eyes of Narrow with the brows turned the other way. Of picks it when somebody with
    /// Narrow eyes is glad, since the frown would spoil the mood.
    /// </summary>
    static void Kind(Pic p, Person k) => Slits(p, k, -6);

    static void Slits(Pic p, Person k, double tilt)
    {
        foreach (double x in new[] { Left, Right })
            p.Fill(G.Blob(new(x - 14, 3), new(x - 2, -5), new(x + 13, 1), new(x + 2, 9)), Pal.Ink).Fill(G.Ellipse(x, 2.5, 4.6, 4.6), k.Iris).Fill(G.Circle(x - 2, 0.5, 1.8), "#FFFFFF");
        Brows(p, k, tilt, 6);
    }

    /// <summary>Closed to happy arcs.</summary>
    public static void Gentle(Pic p, Person k)
    {
        foreach (double x in new[] { Left, Right }) p.Line(G.Curve(new(x - 11, 8), new(x, -4), new(x + 11, 8)), Pal.Ink, 6);
        Brows(p, k, -6, 6);
    }

    /// <summary>Nearly all colour: eyes that are the only thing one sees.</summary>
    public static void Vivid(Pic p, Person k)
    {
        foreach (var (x, r) in new[] { (Left, 13.0), (Right, 14.0) })
        {
            // The iris is 3 smaller than the ink each way and sits 1 lower, so the dark rim is 4
            // thick above and 2 below.
            p.Fill(G.Ellipse(x, 0, r, r * 1.12), Pal.Ink).Fill(G.Ellipse(x, 1, r - 3, r * 1.12 - 3), k.Iris).Fill(G.Ellipse(x, 0, 4.4, 7), Pal.Ink).Fill(G.Circle(x - 4, -5, 4), "#FFFFFF");
            Lashes(p, k, x, r);
        }
    }

    public static void Shut(Pic p, Person k)
    {
        foreach (double x in new[] { Left, Right }) p.Line(G.Curve(new(x - 10, 3), new(x, 10), new(x + 10, 3)), Pal.Ink, 5.4);
    }

    static void Weary(Pic p, Person k)
    {
        // Both lids sink towards the nose, from 2 at the outer end to 7 at the inner one.
        p.Line(G.Line(new(Left - 9, 2), new(Left + 9, 7)), Pal.Ink, 6.4).Line(G.Line(new(Right - 9, 7), new(Right + 9, 2)), Pal.Ink, 6.4);
        p.Line(G.Curve(new(Left - 8, 15), new(Left, 18), new(Left + 8, 15)), k.Skin.Shade, 3.4).Line(G.Curve(new(Right - 8, 15), new(Right, 18), new(Right + 8, 15)), k.Skin.Shade, 3.4);
    }

    /// <summary>Wide open, below brows that rise in the middle.</summary>
    static void Worried(Pic p, Person k)
    {
        // side mirrors the brow: its outer end is at -7 and its inner end at -16, whichever eye it
        // is.
        foreach (var (x, side) in new[] { (Left, 1), (Right, -1) })
            p.Fill(G.Ellipse(x, 7, 8.6, 11.5), Pal.Ink).Fill(G.Circle(x - 3, 2, 3.8), "#FFFFFF").Line(G.Line(new(x - side * 12, -7), new(x + side * 9, -16)), k.Hair.Deep, 5.6);
    }

    static void Squeezed(Pic p, Person k) =>
        p.Line(G.Line(new(Left - 9, -4), new(Left + 7, 4), new(Left - 9, 12)), Pal.Ink, 5.6).Line(G.Line(new(Right + 9, -4), new(Right - 7, 4), new(Right + 9, 12)), Pal.Ink, 5.6);

    static void Nose(Pic p, Person k) => p.Line(G.Curve(new(-14, 12), new(-19, 21), new(-10, 24)), k.Skin.Deep, 4, 0.75);

    public static void Smile(Pic p, Person k) => p.Line(G.Curve(new(-18, 36), new(-8, 41), new(6, 36)), k.Skin.Deep, 4.6);
    public static void Frown(Pic p, Person k) => p.Line(G.Curve(new(-18, 40), new(-7, 36), new(5, 40)), k.Skin.Deep, 4.6);
    public static void Grin(Pic p, Person k)
    {
        string mouth = G.Round(0.8, new(-25, 35), new(-6, 39), new(15, 35), new(9, 49), new(-6, 54), new(-20, 48));
        // Tongue and teeth are drawn larger than the opening, from 28 down to 63 while the mouth
        // spans about 35 to 54, and rely on Inside to stay within its outline.
        p.Fill(mouth, "#5B1A2E").Inside(mouth, G.Ellipse(-5, 56, 11, 7), "#E0697A").Inside(mouth, G.Round(0.8, new(-28, 28), new(18, 28), new(14, 41), new(-6, 45.4), new(-24, 41)), "#FFFFFF");
    }
    static void Laugh(Pic p, Person k)
    {
        string mouth = G.Round(0.5, new(-27, 32), new(-6, 37), new(17, 32), new(10, 50), new(-6, 57), new(-21, 50));
        p.Fill(mouth, "#5B1A2E").Inside(mouth, G.Rect(-27, 30, 44, 11, 3), "#FFFFFF").Inside(mouth, G.Ellipse(-5, 56, 12, 7), "#E0697A");
    }
    /// <summary>
    /// The gap is a patch in the colour of the open mouth laid over the teeth. It has to come after
    /// Grin and change colour along with it.
    /// </summary>
    public static void GapGrin(Pic p, Person k) { Grin(p, k); p.Fill(G.Rect(-6, 37, 5, 6.5), "#5B1A2E"); }
    public static void BuckTeeth(Pic p, Person k) => p.Line(G.Curve(new(-22, 34), new(-8, 39), new(10, 34)), k.Skin.Deep, 4.6).Fill(G.Rect(-14, 37, 9, 13, 3), "#FFFFFF")
        .Fill(G.Rect(-5, 37, 9, 13, 3), "#FFFFFF").Line(G.Rect(-14, 37, 18, 13, 3), k.Skin.Deep, 2).Line(G.Line(new(-5, 38), new(-5, 49)), k.Skin.Deep, 2);
    public static void Lips(Pic p, Person k) => p.Fill(G.Blob(new(-18, 38), new(-10, 33), new(-5, 36), new(0, 33), new(8, 38), new(-5, 46)), "#C8404F");
    /// <summary>Under a beard or a cloth.</summary>
    public static void Hidden(Pic p, Person k) { }
    /// <summary>No nose either: masks, snouts and beaks.</summary>
    public static void None(Pic p, Person k) { }
    /// <summary>
    /// A mouth, while the overload with a tilt draws eyes. The switch in Of gets this one because
    /// just this one fits Feature.
    /// </summary>
    static void Open(Pic p, Person k) => p.Fill(G.Ellipse(-6, 38, 6, 5.4), Pal.Ink);
    static void Cry(Pic p, Person k) => p.Fill(G.Ellipse(-6, 42, 15, 13), Pal.Ink).Fill(G.Ellipse(-6, 48, 9, 6), "#D8504F").Fill(G.Rect(-15, 32, 18, 5, 2), "#FFFFFF");
    static void Chatter(Pic p, Person k) => p.Line("M-20 38L-13 33L-6 38L1 33L8 38", Pal.Ink, 4.6);

    /// <summary>The face in one mood. Whoever wears something over the eyes keeps it on.</summary>
    public static Pic Make(Person k, string mood) => Heads.Each(k, one => Of(one, mood));

    static Pic Of(Person k, string mood)
    {
        var p = new Pic();
        // The mood is asked first and the person's own feature is the fallback, also for a mood
        // not listed. Gladness lifts a mouth by one step, Frown to Smile, Smile to Grin, Grin to
        // Laugh; others, such as Lips, stay. The comparisons need the very methods of this class:
        // a lambda that draws the same wouldn't be equal.
        Feature eyes = k.Eyes == None ? None : mood switch { "Tired" => Weary, "Sad" => Worried, "Cold" or "Hurt" => Squeezed, "Sleep" => Shut, "Fear" => Wide,
            "Glad" when k.Eyes == Narrow => Kind, _ => k.Eyes }, mouth = mood switch { "Tired" or "Sad" => Frown, "Cold" or "Fear" => Chatter, "Hurt" => Cry, "Sleep" => Open,
                "Glad" when k.Mouth == Frown => Smile, "Glad" when k.Mouth == Smile => Grin, "Glad" when k.Mouth == Grin => Laugh, _ => k.Mouth };
        eyes(p, k);
        // Here Hidden and None differ: under a beard the nose still shows, under a mask it
        // doesn't. Either keeps the mood's mouth from being drawn.
        if (k.Mouth != None) Nose(p, k);
        if (k.Mouth != Hidden && k.Mouth != None) mouth(p, k);
        k.Glasses?.Invoke(p, k);
        return p;
    }
}
