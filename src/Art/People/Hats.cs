/*
 * Paints headgear onto a Pic, in coordinates around the middle of the face with y growing
 * downwards. Methods that take just a Pic and a Person are handed over as values in a person's
 * look, as in Hat = Hats.HoodRing, so their signature has to stay. Later calls paint over earlier
 * ones, so the order inside a method is part of the drawing. The wearer's HatTone and HatTrim give
 * most colours. Shell, Strap, Lens, Peakless, Flower and Gem are pieces that bigger hats here are
 * built from; nothing is remembered between calls.
 */
namespace Brindlemoor.Art;

/// <summary>Everything that is worn on a head and by more than one person. Drawn over the hair, around the middle of the face.</summary>
public static class Hats
{
    /// <summary>
    /// The dome comes first, so that the trim band hides its lower edge and the bobble, reaching
    /// from y -118 to -78, overlaps its top.
    /// </summary>
    public static void Beanie(Pic p, Person k) => p
        .Two(G.Blob(new(-56, -30), new(-46, -70), new(2, -92), new(50, -72), new(64, -26), new(4, -34)), k.HatTone, 10)
        .Two(G.Round(0.9, new(-60, -36), new(4, -52), new(66, -32), new(70, -8), new(4, -24), new(-62, -14)), k.HatTrim, 7)
        .Two(G.Circle(8, -98, 20), k.HatTrim, 7);

    public static void FurCap(Pic p, Person k)
    {
        // The flap at the right ear is painted between crown and fur band, because the band has to
        // cover the flap's upper end.
        p.Two(G.Blob(new(-48, -44), new(-34, -80), new(4, -94), new(50, -78), new(62, -42)), k.HatTone, 10);
        p.Two(G.Blob(new(42, -36), new(70, -32), new(80, 10), new(66, 50), new(44, 46), new(40, 8)), k.HatTrim, 8);
        p.Two(G.Blob(new(-62, -32), new(-46, -60), new(4, -70), new(52, -60), new(72, -32), new(56, -14), new(4, -24), new(-46, -12)), k.HatTrim, 8);
    }

    /// <summary>The back of a hood; its ring of fur goes over the face with <see cref="HoodRing"/>.</summary>
    public static void HoodBack(Pic p, Person k) =>
        p.Two(G.Blob(new(2, -98), new(60, -84), new(92, -30), new(86, 34), new(50, 78), new(-50, 78), new(-86, 30), new(-88, -30), new(-56, -82)), k.HatTone, 10);

    public static void HoodRing(Pic p, Person k)
    {
        // one ring of soft tufts, wide at the cheeks; the hole is wound the other way round
        P[] ring = [.. Enumerable.Range(0, 26).Select(i => { double a = Math.Tau * i / 26, r = i % 2 == 0 ? 1.04 : 0.97; return new P(2 + Math.Cos(a) * 92 * r, 2 + Math.Sin(a) * 90 * r); })];
        // The minus sign turns these points against the ring's, so the two outlines cancel inside
        // and the face stays free; with equal turning the fur would fill it. The hole's centre
        // lies 6 further left than the ring's, which makes the fur about 23 wide at the left and
        // 42 at the right.
        P[] hole = [.. Enumerable.Range(0, 12).Select(i => { double a = -Math.Tau * i / 12; return new P(-4 + Math.Cos(a) * 60, 0 + Math.Sin(a) * 62); })];
        p.Two(G.Blob(ring) + G.Blob(hole), k.HatTrim, 8);
    }

    /// <summary>A smooth hood without fur: cowls and scarves over the head.</summary>
    public static void Cowl(Pic p, Person k) => p.Two(
        G.Blob(new(2, -92), new(52, -78), new(80, -24), new(74, 36), new(40, 72), new(-40, 72), new(-72, 34), new(-76, -24), new(-48, -78)) + G.Blob(new(-4, -46),
            new(-40, -34), new(-54, 4), new(-38, 44), new(-4, 58), new(32, 46), new(50, 6), new(36, -34)),
        k.HatTone, 9);

    /// <summary>
    /// The knot's loose end goes first, so that the cloth covers where it begins. The dots stay
    /// white whatever HatTone is.
    /// </summary>
    public static void Kerchief(Pic p, Person k) => p
        .Two(G.Blob(new(60, 28), new(92, 34), new(88, 62), new(58, 50)), k.HatTone, 5)
        .Two(G.Blob(new(-54, -26), new(-34, -66), new(8, -82), new(54, -66), new(74, -10), new(58, 46), new(42, 52), new(42, -6), new(14, -38), new(-24, -38)), k.HatTone, 9)
        .Fill(G.Circle(-22, -54, 7), Pal.White.Base).Fill(G.Circle(8, -66, 7), Pal.White.Base).Fill(G.Circle(32, -42, 7), Pal.White.Base)
        .Fill(G.Circle(56, -12, 7), Pal.White.Base).Fill(G.Circle(56, 24, 6), Pal.White.Base);

    public static void Helmet(Pic p, Person k)
    {
        Shell(p, k);
        p.Fill(G.Circle(-34, -54, 16), Pal.Iron.Base).Fill(G.Circle(-36, -54, 11), Pal.FireWhite);
    }

    /// <summary>A helmet without its lamp.</summary>
    public static void Shell(Pic p, Person k) => p
        .Two(G.Blob(new(-56, -30), new(-40, -72), new(4, -88), new(48, -72), new(66, -28), new(4, -34)), k.HatTone, 10)
        .Two(G.Round(0.9, new(-80, -34), new(4, -52), new(72, -34), new(76, -20), new(4, -32), new(-80, -18)), k.HatTone, 5);

    public static void Nightcap(Pic p, Person k)
    {
        p.Two(G.Blob(new(-54, -30), new(-36, -74), new(8, -88), new(56, -74), new(92, -34), new(100, 16), new(86, 14), new(66, -26), new(4, -34)), k.HatTone, 8);
        // The stripes follow the cap and precede the band, which hides their lower ends.
        p.Line(G.Curve(new(-20, -78), new(-10, -56), new(-10, -38)), k.HatTrim.Base, 8).Line(G.Curve(new(26, -82), new(34, -58), new(32, -34)), k.HatTrim.Base, 8)
            .Line(G.Curve(new(62, -68), new(66, -48), new(62, -28)), k.HatTrim.Base, 8);
        p.Two(G.Round(0.9, new(-60, -36), new(4, -52), new(66, -32), new(68, -14), new(4, -30), new(-60, -16)), k.HatTrim, 5).Two(G.Circle(94, 22, 15), k.HatTrim, 5);
    }

    public static void Earmuffs(Pic p, Person k) => p
        .Line(G.Curve(new(-56, -4), new(-48, -66), new(4, -88), new(56, -66), new(64, -4)), k.HatTrim.Shade, 11).Two(G.Circle(-60, 4, 20), k.HatTrim, 7).Two(G.Circle(66, 4, 22), k.HatTrim, 7);

    public static void Straw(Pic p, Person k)
    {
        // The straw has its own fixed colour; HatTone only colours the ribbon, and HatTrim is not
        // used. The brim comes after the ribbon to cover its lower edge.
        p.Two(G.Blob(new(-44, -36), new(-34, -78), new(4, -92), new(44, -78), new(54, -36)), Folk.Blond, 9);
        p.Two(G.Round(0.9, new(-46, -48), new(4, -58), new(54, -46), new(56, -32), new(4, -40), new(-48, -32)), k.HatTone, 4);
        p.Two(G.Blob(new(-94, -22), new(-50, -42), new(4, -46), new(62, -40), new(102, -18), new(54, -20), new(4, -28), new(-46, -22)), Folk.Blond, 6);
        // The strokes sink with their distance from the middle, as the brim does: x 40 starts at y
        // -30.4, x -70 at -27.7.
        foreach (double x in new[] { -70.0, -34, 40, 78 }) p.Line(G.Line(new(x, -34 + Math.Abs(x) * 0.09), new(x * 1.06, -25 + Math.Abs(x) * 0.06)), Folk.Blond.Deep, 3, 0.7);
    }

    public static void Goggles(Pic p, Person k)
    {
        Strap(p, k);
        // The lenses lie over the strap, up on the forehead. Their centres are 46 apart and the
        // radii add up to 40, so 6 of strap shows between them.
        foreach (double x in new[] { -27.0, 19.0 }) Lens(p, x, -44, 20);
    }

    /// <summary>What holds the goggles.</summary>
    public static void Strap(Pic p, Person k) => p.Line(G.Curve(new(-60, -30), new(0, -46), new(58, -28)), Pal.DarkWood.Base, 13);

    /// <summary>
    /// Sizes and glints scale with r, but the yellow ring is shifted by a fixed 1 each way. It
    /// stays inside the outer circle only while r is above about 9.4.
    /// </summary>
    public static Pic Lens(Pic p, double x, double y, double r) => p
        .Fill(G.Circle(x, y, r), Pal.Yellow.Shade).Fill(G.Circle(x - 1, y - 1, r * 0.85), Pal.Yellow.Base).Fill(G.Circle(x, y, r * 0.65), Pal.Blue.Deep)
        .Fill(G.Circle(x - r * 0.15, y - r * 0.15, r * 0.4), Pal.Ice.Base).Fill(G.Circle(x - r * 0.25, y - r * 0.25, r * 0.17), "#FFFFFF");

    /// <summary>
    /// The narrower light line lies 2 higher than the dark one, so their upper edges meet (2 + 3.5
    /// = 5.5) and 4 of shade remains below. The gem sits on the light line's middle point.
    /// </summary>
    public static void Circlet(Pic p, Person k) => p
        .Line(G.Curve(new(-60, -30), new(-8, -44), new(60, -30)), Pal.Yellow.Shade, 11).Line(G.Curve(new(-60, -32), new(-8, -46), new(60, -32)), Pal.Yellow.Base, 7).Add(Gem(k.HatTone, 13), -8, -46);

    public static void Headband(Pic p, Person k) => p.Two(G.Round(0.9, new(-60, -36), new(-4, -50), new(62, -34), new(62, -16), new(-4, -32), new(-60, -18)), k.HatTone, 5);

    public static void Wrap(Pic p, Person k) => p
        .Two(G.Blob(new(-60, -22), new(-66, -66), new(-30, -98), new(16, -102), new(60, -82), new(74, -36), new(64, -14), new(4, -32)), k.HatTone, 9)
        .Line(G.Curve(new(-56, -44), new(-4, -66), new(48, -92)), k.HatTone.Deep, 4.5).Line(G.Curve(new(-40, -84), new(8, -66), new(66, -34)), k.HatTone.Deep, 4.5)
        .Line(G.Curve(new(-46, -62), new(-24, -82), new(0, -90)), k.HatTone.Light, 6);

    public static void Witch(Pic p, Person k)
    {
        // The brim has to be last, as it closes off the lower edges of crown and band.
        p.Two(G.Round(0.85, new(-46, -34), new(-26, -72), new(-10, -104), new(26, -122), new(58, -104), new(34, -98), new(44, -66), new(54, -34)), k.HatTone, 9);
        p.Two(G.Round(0.9, new(-46, -46), new(4, -58), new(52, -46), new(55, -30), new(4, -38), new(-48, -30)), k.HatTrim, 4);
        p.Two(G.Blob(new(-92, -24), new(-50, -40), new(4, -44), new(62, -38), new(98, -18), new(54, -18), new(4, -26), new(-46, -18)), k.HatTone, 6);
    }

    public static void Cap(Pic p, Person k)
    {
        Peakless(p, k);
        p.Two(G.Blob(new(-88, -22), new(-62, -42), new(-10, -46), new(6, -32), new(-40, -24)), k.HatTrim, 5);
    }

    /// <summary>A cap whose peak nobody sees.</summary>
    public static void Peakless(Pic p, Person k) => p.Two(G.Blob(new(-54, -30), new(-50, -68), new(0, -86), new(52, -72), new(66, -28), new(4, -34)), k.HatTone, 9);

    public static void Flowers(Pic p, Person k)
    {
        p.Line(G.Curve(new(-58, -28), new(0, -50), new(60, -28)), Pal.Green.Shade, 10);
        Tone[] tones = [Pal.Pink, Pal.Yellow, Pal.White, Pal.Pink, Pal.Yellow];
        // The sine lifts the middle of the row: the heights run from about -38 over -52 at the
        // third flower to -35 at the fifth. The count must match the length of tones.
        for (int i = 0; i < 5; i++) Flower(p, -52 + i * 27, -34 - Math.Sin((i + 0.3) * 0.72) * 18, 13, tones[i]);
    }

    public static Pic Flower(Pic p, double x, double y, double r, Tone t)
    {
        // The 1.57 is a quarter turn that puts the first petal on top. The petals overlap and are
        // joined into one path for a single fill.
        var petals = string.Concat(Enumerable.Range(0, 5).Select(i => G.Circle(x + Math.Cos(i * Math.Tau / 5 - 1.57) * r * 0.62, y + Math.Sin(i * Math.Tau / 5 - 1.57) * r * 0.62, r * 0.52)));
        // A yellow flower gets an orange heart, since a yellow one would vanish in it.
        return p.Fill(petals, t.Base).Fill(G.Circle(x, y, r * 0.4), t == Pal.Yellow ? Pal.Orange.Base : Pal.Yellow.Base);
    }

    public static void TopHat(Pic p, Person k) => p
        .Two(G.Round(0.4, new(-44, -36), new(-50, -112), new(4, -118), new(58, -112), new(52, -36)), k.HatTone, 9)
        .Two(G.Round(0.6, new(-46, -56), new(4, -64), new(54, -56), new(53, -40), new(4, -46), new(-45, -40)), k.HatTrim, 4)
        .Two(G.Blob(new(-78, -28), new(-44, -42), new(4, -46), new(54, -42), new(86, -26), new(46, -24), new(4, -30), new(-40, -24)), k.HatTone, 5);

    /// <summary>
    /// Drawn around 0, 0 in a Pic of its own, so that the caller chooses the place when adding it.
    /// Light covers the upper left quarter and shade the lower right; the other two keep the base
    /// colour.
    /// </summary>
    public static Pic Gem(Tone t, double r)
    {
        var p = new Pic();
        p.Fill(G.Poly(new(0, -r * 1.2), new(r, 0), new(0, r * 1.2), new(-r, 0)), t.Base);
        p.Fill(G.Poly(new(0, -r * 1.2), new(0, 0), new(-r, 0)), t.Light).Fill(G.Poly(new(0, r * 1.2), new(0, 0), new(r, 0)), t.Shade);
        return p.Outline(3.5);
    }
}
