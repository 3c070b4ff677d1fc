/*
 * Builds each garment from painters for three views: the bust in a portrait, the front of the
 * small figure, and its back. Make wraps the painters of a garment with what all of them share:
 * skin and cloth go underneath, the garment's own details on top, and a scarf, if the person has
 * one, last. Colours are read from the person when the painter runs, Cloth for the main surface
 * and Trim for most details, so one garment object serves any number of people.
 */
namespace Brindlemoor.Art;

/// <summary>Clothes. On the figure they are drawn from the hip (0, 0) up to the shoulders at -41; in a portrait from the chin down.</summary>
public static class Garments
{
    /// <summary>
    /// The trunk of the small figure, about 48 wide and from y -41 to 7. It is painted by Make and
    /// also limits the patterns of Stripes and Checks, so changing it reshapes the clothes and
    /// trims those patterns anew.
    /// </summary>
    internal static readonly string Body = G.Round(0.9, new(-14, -38), new(0, -41), new(14, -38), new(20, -22), new(24, 2), new(0, 7), new(-24, 2), new(-20, -22));
    /// <summary>
    /// Reaches to y 10, past the lower edge of Body at 7, so that the border stands out below the
    /// coat.
    /// </summary>
    static readonly string Hem = G.Round(0.9, new(-25, -3), new(0, 2), new(25, -3), new(26, 4), new(0, 10), new(-26, 4));
    /// <summary>
    /// Shared by the front and back views, so the scarf sits at the same height in both.
    /// </summary>
    static readonly string Neckerchief = G.Blob(new(-18, -42), new(0, -45), new(17, -42), new(18, -34), new(0, -30), new(-19, -34));

    /// <summary>
    /// The skin goes first and the cloth over it, leaving the neck and a neckline free. The skin
    /// ends at 34 + 50 = 84, just where the neckline of Shoulders is lowest, so a deeper neckline
    /// would need a longer piece of skin.
    /// </summary>
    static void Chest(Pic p, Person k) => p.Two(G.Rect(-22, 34, 44, 50, 12), k.Skin, 8).Two(Shoulders, k.Cloth, 9);
    /// <summary>
    /// Also the limit for the bust patterns of Stripes and Checks. It ends at y 170, as do long
    /// details such as the coat seam and the apron.
    /// </summary>
    static readonly string Shoulders = G.Round(0.9, new(-100, 170), new(-94, 104), new(-62, 74), new(-24, 66), new(0, 84), new(26, 66), new(64, 76), new(96, 106), new(102, 170));

    static void BustScarf(Pic p, Person k)
    {
        // Without a scarf nothing is painted. Otherwise s holds its tone, used first for the band
        // around the neck, then for the hanging end and last for the fold.
        if (k.Scarf is not { } s) return;
        p.Two(G.Blob(new(-56, 56), new(-20, 66), new(2, 70), new(30, 64), new(58, 54), new(64, 76), new(30, 92), new(0, 96), new(-34, 92), new(-62, 78)), s, 7)
            .Two(G.Blob(new(-40, 86), new(-14, 90), new(-16, 140), new(-46, 138)), s, 7).Line(G.Curve(new(-44, 74), new(0, 82), new(46, 72)), s.Deep, 4, 0.7);
    }

    static void Scarf(Pic p, Person k)
    {
        // The counterpart of BustScarf at the scale of the figure, with the same test; the hanging
        // end is painted over the neckerchief.
        if (k.Scarf is { } s) p.Two(Neckerchief, s, 3).Two(G.Blob(new(-12, -35), new(-3, -34), new(-4, -17), new(-14, -16)), s, 3);
    }

    /// <param name="rear">What is seen on the back; without it, the same as on the chest.</param>
    static Garment Make(Feature bust, Feature torso, Feature? rear = null) =>
        new((p, k) => { Chest(p, k); bust(p, k); BustScarf(p, k); }, (p, k) => { p.Two(Body, k.Cloth, 5); torso(p, k); Scarf(p, k); })
    {
        // Falls back to the front painter when no rear is given, so the bands of Stripes and
        // Checks run around the body. The scarf shows only its neckerchief here, since the loose
        // end hangs in front.
        Rear = (p, k) => { p.Two(Body, k.Cloth, 5); (rear ?? torso)(p, k); if (k.Scarf is { } s) p.Two(Neckerchief, s, 3); },
    };

    /// <summary>
    /// The back of the coat: a middle seam and a short half belt across it, in the darkest shade of
    /// the cloth so that they show on any colour.
    /// </summary>
    static void Seam(Pic p, Person k) => p.Line(G.Curve(new(0, -37), new(1, -16), new(0, 5)), k.Cloth.Deep, 2.4).Line(G.Line(new(-7, -12), new(8, -12)), k.Cloth.Deep, 3);

    static void Trimmed(Pic p, Person k) => p.Two(Hem, k.Trim, 2.5);
    /// <summary>
    /// The front edge of the coat runs left of the middle, near x -10, and the buttons sit further
    /// left again, at about -14.
    /// </summary>
    static void Buttons(Pic p, Person k) => p.Line(G.Curve(new(-8, -38), new(-10, -16), new(-9, 5)), k.Cloth.Deep, 2.4).Fill(G.Circle(-14, -20, 2.3), k.Trim.Light)
        .Fill(G.Circle(-14.5, -8, 2.3), k.Trim.Light);
    /// <summary>
    /// Painted over the shoulders in the portrait only; Coat calls it before drawing its seam,
    /// which starts at y 106 on the collar's lower edge.
    /// </summary>
    static void Collar(Pic p, Person k) =>
        p.Two(G.Blob(new(-64, 62), new(-40, 56), new(-14, 70), new(0, 80), new(16, 70), new(42, 56), new(68, 64), new(72, 84), new(44, 94), new(18, 104), new(0, 110),
            new(-20, 104), new(-46, 94), new(-70, 82)),
            k.Trim, 7);

    /// <summary>A winter coat with a soft collar and hem.</summary>
    public static readonly Garment Coat = Make((p, k) => { Collar(p, k); p.Line(G.Curve(new(-14, 106), new(-18, 138), new(-16, 170)), k.Cloth.Deep, 5)
        .Fill(G.Circle(-34, 130, 5), k.Trim.Light); },
        (p, k) => { Buttons(p, k); Trimmed(p, k); }, (p, k) => { Seam(p, k); Trimmed(p, k); });

    /// <summary>
    /// In the portrait the straps follow the bib, and the buttons cover the strap ends near (-46,
    /// 98) and (46, 98). On the figure it is the other way round: the straps end at y -26 under a
    /// bib that starts at -27. At the back the straps cross, and the bow is two loops in one path
    /// that meet at (0, -8).
    /// </summary>
    public static readonly Garment Apron = Make(
        (p, k) => p.Two(G.Poly(new(-58, 170), new(-46, 96), new(46, 96), new(58, 170)), k.Trim, 8).Line(G.Line(new(-62, 74), new(-44, 98)), k.Trim.Base, 15)
            .Line(G.Line(new(64, 76), new(44, 98)), k.Trim.Shade, 15).Fill(G.Circle(-46, 98, 7), Pal.Yellow.Base).Fill(G.Circle(46, 98, 7), Pal.Yellow.Base),
        (p, k) => p.Line(G.Line(new(-13, -38), new(-9, -26)), k.Trim.Base, 4).Line(G.Line(new(12, -38), new(7, -26)), k.Trim.Shade, 4)
            .Two(G.Round(0.8, new(-17, -27), new(9, -27), new(16, -8), new(18, 5), new(-4, 9), new(-22, 4)), k.Trim, 3)
            .Line(G.Line(new(-11, -7), new(5, -7)), k.Trim.Deep, 2.4),
        (p, k) => p.Line(G.Line(new(-13, -38), new(8, -9)), k.Trim.Base, 4).Line(G.Line(new(13, -38), new(-8, -9)), k.Trim.Shade, 4)
            .Line(G.Line(new(-21, -8), new(21, -8)), k.Trim.Base, 4.5)
            .Two(G.Blob(new(0, -8), new(-11, -14), new(-12, -3)) + G.Blob(new(0, -8), new(11, -14), new(12, -3)), k.Trim, 2));

    /// <summary>Crossed in front and reaching the ankles.</summary>
    public static readonly Garment Robe = Make(
        (p, k) => p.Two(G.Round(0.9, new(-78, 74), new(-40, 62), new(0, 108), new(42, 62), new(80, 76), new(62, 100), new(0, 152), new(-60, 98)), k.Trim, 8),
        (p, k) => p.Two(G.Round(0.8, new(-22, -6), new(22, -6), new(27, 10), new(0, 14), new(-27, 10)), k.Cloth, 4)
            .Line(G.Line(new(-14, -37), new(0, -18)), k.Trim.Base, 5).Line(G.Line(new(14, -37), new(0, -18)), k.Trim.Base, 5)
            .Two(G.Round(0.9, new(-22, -14), new(0, -11), new(22, -14), new(23, -7), new(0, -3), new(-23, -7)), k.Trim, 2.5),
        (p, k) => p.Two(G.Round(0.8, new(-22, -6), new(22, -6), new(27, 10), new(0, 14), new(-27, 10)), k.Cloth, 4)
            .Two(G.Round(0.9, new(-22, -14), new(0, -11), new(22, -14), new(23, -7), new(0, -3), new(-23, -7)), k.Trim, 2.5));

    /// <summary>
    /// The metal is k.Trim, while k.Cloth stays visible around the plates. The middle ridge comes
    /// after the breastplate, or it would be hidden.
    /// </summary>
    public static readonly Garment Armour = Make(
        (p, k) => p.Two(G.Poly(new(-40, 88), new(40, 88), new(52, 170), new(-52, 170)), k.Trim, 8)
            .Two(G.Blob(new(-104, 100), new(-76, 66), new(-44, 82), new(-52, 118), new(-92, 128)), k.Trim, 8)
            .Two(G.Blob(new(106, 100), new(78, 66), new(46, 82), new(54, 118), new(94, 128)), k.Trim, 8).Line(G.Line(new(0, 96), new(0, 170)), k.Trim.Deep, 4),
        (p, k) => p.Two(G.Round(0.7, new(-17, -37), new(16, -37), new(20, -16), new(0, -10), new(-20, -16)), k.Trim, 4)
            .Line(G.Line(new(-3, -36), new(-4, -12)), k.Trim.Deep, 2.4).Fill(G.Rect(-22, -10, 44, 5, 2), Pal.DarkWood.Base)
            .Fill(G.Rect(-8, -11, 8, 7, 2), Pal.Yellow.Base));

    /// <summary>Broad stripes, for sailors and sleepers.</summary>
    public static readonly Garment Stripes = Make(
        (p, k) => { foreach (double y in new[] { 92.0, 120, 148 })
            p.Inside(Shoulders, G.Round(0.9, new(-110, y + 8), new(0, y - 2), new(110, y + 8), new(110, y + 20), new(0, y + 10), new(-110, y + 20)), k.Trim.Base); },
        (p, k) => { foreach (double y in new[] { -31.0, -21, -11, -1 })
            p.Inside(Body, G.Round(0.9, new(-28, y - 2), new(0, y + 1), new(28, y - 2), new(28, y + 2.5), new(0, y + 5.5), new(-28, y + 2.5)), k.Trim.Base); });

    /// <summary>
    /// The second loop follows the first and is not nested in it, despite the indentation: all
    /// upright bars come first, then the level ones. At 0.55 opacity the cloth shines through, and
    /// where two bars cross the cover rises to 1 - 0.45 * 0.45, about 0.8, which gives the darker
    /// squares of a woven check.
    /// </summary>
    public static readonly Garment Checks = Make(
        (p, k) => { foreach (double x in new[] { -70.0, -30, 10, 50 })
            p.Inside(Shoulders, G.Rect(x, 60, 14, 120), k.Trim.Base, 0.55); foreach (double y in new[] { 96.0, 132 })
                p.Inside(Shoulders, G.Rect(-110, y, 220, 13), k.Trim.Base, 0.55); },
        (p, k) => { foreach (double x in new[] { -18.0, -7, 4, 15 })
            p.Inside(Body, G.Rect(x, -44, 4.5, 54), k.Trim.Base, 0.55); foreach (double y in new[] { -30.0, -18, -6 })
                p.Inside(Body, G.Rect(-28, y, 56, 4.5), k.Trim.Base, 0.55); });

    /// <summary>
    /// The strip down the middle is the shirt, in the trim colour; the cloth left bare on both
    /// sides of it forms the vest. The back has no opening, so only the belt is repeated there.
    /// </summary>
    public static readonly Garment Vest = Make(
        (p, k) => p.Two(G.Round(0.8, new(-30, 70), new(0, 84), new(28, 70), new(18, 170), new(-26, 170)), k.Trim, 6),
        (p, k) => p.Two(G.Round(0.8, new(-9, -39), new(5, -39), new(3, 6), new(-12, 6)), k.Trim, 2.5).Fill(G.Rect(-23, -7, 46, 5, 2), Pal.DarkWood.Base),
        (p, k) => p.Fill(G.Rect(-23, -7, 46, 5, 2), Pal.DarkWood.Base));

    /// <summary>A cloth over both shoulders, closed by a pin.</summary>
    public static readonly Garment Shawl = Make(
        (p, k) => p.Two(G.Round(0.9, new(-92, 100), new(-50, 62), new(0, 80), new(54, 62), new(96, 102), new(60, 122), new(0, 156), new(-58, 122)), k.Trim, 8)
            .Fill(G.Circle(-4, 100, 9), Pal.Yellow.Base).Fill(G.Circle(-6, 98, 3.5), "#FFFFFF"),
        (p, k) => p.Two(G.Round(0.9, new(-15, -40), new(0, -42), new(15, -40), new(23, -24), new(4, -6), new(-4, -6), new(-23, -24)), k.Trim, 4).Fill(G.Circle(-3, -31, 3.4), Pal.Yellow.Base),
        (p, k) => p.Two(G.Round(0.9, new(-15, -40), new(0, -42), new(15, -40), new(23, -24), new(4, -2), new(-4, -2), new(-23, -24)), k.Trim, 4));

    /// <summary>
    /// The lapel lines come last, to cover the edges of the white shirt. They meet left of the
    /// middle, at x -2, in both views, and one of them runs on down as the front edge of the
    /// jacket.
    /// </summary>
    public static readonly Garment Suit = Make(
        (p, k) => p.Fill(G.Poly(new(-24, 68), new(0, 130), new(26, 68)), Pal.White.Base).Fill(G.Poly(new(-7, 84), new(7, 84), new(4, 124), new(-3, 128)), k.Trim.Base)
            .Line(G.Line(new(-28, 68), new(-2, 132), new(-2, 170)), k.Cloth.Deep, 5).Line(G.Line(new(30, 68), new(-2, 132)), k.Cloth.Deep, 5),
        (p, k) => p.Fill(G.Poly(new(-11, -40), new(9, -40), new(-2, -18)), Pal.White.Base).Fill(G.Poly(new(-4, -35), new(2, -35), new(0, -21), new(-2, -19)), k.Trim.Base)
            .Line(G.Line(new(-13, -39), new(-2, -17), new(-3, 6)), k.Cloth.Deep, 2.4).Line(G.Line(new(11, -39), new(-2, -17)), k.Cloth.Deep, 2.4));

    /// <summary>Plain fur or skin: for whoever is dressed by nature.</summary>
    public static readonly Garment Plain = Make((p, k) => p.Two(G.Blob(new(-34, 84), new(0, 96), new(36, 84), new(44, 170), new(-42, 170)), k.Trim, 8),
        (p, k) => p.Two(G.Blob(new(-11, -30), new(6, -30), new(11, -10), new(2, 3), new(-13, 2), new(-17, -12)), k.Trim, 3));
}
