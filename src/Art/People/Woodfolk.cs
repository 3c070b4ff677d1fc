/*
 * Lists the Woodfolk heroes with their looks, weapons and fighting styles, and paints the hats,
 * animals and gear that mark them out. All is built once, when the class is first initialised, and
 * its entries store the painting methods in a Person as delegates; these draw later, on the
 * picture and for the person they are handed. Within a method the order of calls is the order of
 * layers, so later shapes cover earlier ones, and y grows downwards. The tones and the pair Ix and
 * Ox are read while All is built, so they have to stand above it.
 */
namespace Brindlemoor.Art;

/// <summary>Heroes of the Woodfolk: green cloth, fur, and whatever lives in the wood.</summary>
static class Woodfolk
{
    /// <summary>
    /// Static fields are set in the order of the text. Below All, both would still hold their
    /// default value when the heroes take them as hair and trim.
    /// </summary>
    static readonly Tone Copper = new("#F28A5E", "#CC5236", "#97352F", "#5E2129"), Moss = new("#A9C86A", "#6F9A45", "#4A7038", "#2C4829");

    public static void Freckles(Pic p, Person k)
    {
        // The colour is the Deep tone of the wearer's own skin, so the dots suit any skin without
        // a setting of their own.
        foreach (var (x, y) in new[] { (-46.0, 18.0), (-39, 24), (-32, 18), (18, 18), (26, 24), (34, 18) }) p.Fill(G.Circle(x, y, 2.8), k.Skin.Deep, 0.6);
    }

    static void Stalk(Pic p, Person k)
    {
        Freckles(p, k);
        // One curve is stroked twice, 8 wide in the dark tone and then 4.6 in the lighter one,
        // which leaves a dark edge of 1.7 on both sides. Change the points in both calls, or the
        // edge turns uneven.
        p.Line(G.Curve(new(-4, 40), new(-28, 46), new(-52, 38)), Folk.Blond.Deep, 8).Line(G.Curve(new(-4, 40), new(-28, 46), new(-52, 38)), Folk.Blond.Base, 4.6);
        // The grains carry on from the stalk's tip near (-52, 38), each 8 further left and 5
        // higher: (-50, 36), (-58, 31) and (-66, 26).
        foreach (int i in new[] { 0, 1, 2 }) p.Fill(G.Ellipse(-50 - i * 8, 36 - i * 5, 7, 4.6), Folk.Blond.Base);
    }

    /// <summary>
    /// The blade follows the shaft so that it covers the shaft's upper end.
    /// </summary>
    static void AxeBehind(Pic p, Person k) => p
        .Rod(new(66, 90), new(88, -70), 11, Pal.Wood).Two(G.Blob(new(82, -70), new(76, -34), new(110, -26), new(122, -52), new(116, -82)), Pal.Stone, 7);

    /// <summary>
    /// The gem is added last so that it sits over the lower end of the feather.
    /// </summary>
    static void LongFeather(Pic p, Person k) => p
        .Two(G.Blob(new(14, -76), new(10, -108), new(42, -122), new(92, -112), new(110, -84), new(62, -88), new(34, -68)), Pal.White, 7)
        .Line(G.Curve(new(20, -76), new(44, -102), new(96, -94)), Pal.White.Deep, 4).Add(Hats.Gem(Pal.Red, 12), 10, -62);

    static void AntlerHat(Pic p, Person k)
    {
        // The factor s mirrors one antler to both sides: the main beam runs from (40, -62) to (70,
        // -112) for 1 and from (-40, -62) to (-70, -112) for -1. Both ink strokes come before both
        // fur strokes, so the fork joins without a dark line across it; the widths 19 and 10 leave
        // an edge of 4.5.
        foreach (double s in new[] { -1.0, 1 })
            p.Line(G.Curve(new(s * 40, -62), new(s * 66, -82), new(s * 70, -112)), Pal.Ink, 19).Line(G.Line(new(s * 63, -84), new(s * 90, -96)), Pal.Ink, 17)
                .Line(G.Curve(new(s * 40, -62), new(s * 66, -82), new(s * 70, -112)), Folk.Fur.Base, 10)
                .Line(G.Line(new(s * 63, -84), new(s * 90, -96)), Folk.Fur.Base, 9);
        // The crown spans y -96 to -32 and hides the antlers' roots at -62, so it has to follow
        // them. The band then covers the crown's lower edge.
        p.Two(G.Blob(new(-52, -34), new(-44, -76), new(0, -96), new(50, -76), new(60, -32), new(4, -40)), Pal.Green, 9)
            .Two(G.Round(0.9, new(-62, -40), new(4, -56), new(68, -38), new(70, -18), new(4, -34), new(-64, -20)), Pal.DarkWood, 5);
    }

    /// <summary>
    /// The pencil is drawn lying flat with its point to the left, and only the last three numbers
    /// place it at the ear and turn it by 62. Shape it in the flat position. The grey ring from x
    /// 30 to 40 hides the seam between the shaft, which ends at 38, and the rubber, which starts at
    /// 40.
    /// </summary>
    static void PencilAtEar(Pic p, Person k) => p
        .Add(new Pic().Two(G.Rect(-62, -11, 100, 22, 4), Pal.Orange, 5).Fill(G.Poly(new(-62, -11), new(-86, 0), new(-62, 11)), Folk.Pale.Base)
            .Fill(G.Poly(new(-78, -4), new(-88, 0), new(-78, 4)), Pal.Ink).Fill(G.Rect(30, -11, 10, 22), Pal.Stone.Base)
            .Fill(G.Rect(40, -10, 14, 20, 6), Pal.Pink.Base).Outline(5),
            66, -30, 62);

    static void Toad(Pic p, Person k)
    {
        p.Two(G.Round(0.85, new(-50, -32), new(-40, -76), new(-20, -104), new(-44, -116), new(0, -122), new(36, -98), new(48, -66), new(56, -32)), Pal.Green, 9);
        // The brim covers the lower edge of the crown, and the toad has to come after both because
        // it sits on the brim.
        p.Two(G.Blob(new(-100, -14), new(-50, -40), new(4, -46), new(62, -42), new(100, -34), new(58, -18), new(4, -26), new(-46, -14)), Pal.Green, 6);
        // Placed at (56, -50), the toad has its underside between about y -46 and -40, where the
        // brim's upper edge runs; moving the brim means moving these two numbers. The eye bulges,
        // of radius 8, rise above the back, which ends at y -20, and need their pupils painted
        // after them.
        p.Add(new Pic().Two(G.Blob(new(-26, 4), new(-20, -16), new(0, -20), new(20, -16), new(26, 4), new(0, 10)), Moss, 5).Fill(G.Circle(-13, -19, 8), Moss.Base)
            .Fill(G.Circle(9, -19, 8), Moss.Base).Fill(G.Circle(-14, -20, 3.6), Pal.Ink).Fill(G.Circle(8, -20, 3.6), Pal.Ink)
            .Line(G.Curve(new(-16, -4), new(-2, 0), new(12, -4)), Pal.Ink, 3).Outline(4),
            56, -50);
    }

    /// <summary>
    /// The wing is painted after body and belly so that it lies on the near side. The bird has its
    /// own origin and is set on the headgear by the last two numbers.
    /// </summary>
    static void Sparrow(Pic p, Person k) => p
        .Add(new Pic().Two(G.Blob(new(-24, -4), new(-12, -22), new(10, -18), new(38, -2), new(26, 12), new(0, 18), new(-18, 12)), Pal.Wood, 6)
            .Fill(G.Ellipse(-6, 8, 13, 8), Folk.Fur.Base).Fill(G.Poly(new(-23, -8), new(-36, -2), new(-22, 2)), Pal.Yellow.Base).Fill(G.Circle(-13, -8, 3.6), Pal.Ink)
            .Two(G.Blob(new(2, -6), new(20, -8), new(30, 4), new(10, 8)), Pal.DarkWood, 3).Outline(4.5),
            14, -108);

    static void HighCape(Pic p, Person k)
    {
        string cape = G.Round(0.9, new(-62, 52), new(0, 34), new(66, 52), new(104, 116), new(134, 196), new(92, 206), new(50, 196), new(4, 208), new(-44, 196),
            new(-88, 206), new(-126, 194), new(-98, 116));
        p.Two(cape, Pal.Red, 12);
        // The factors 0.8 and 1.12 spread each fold as it falls: for x -78 it runs from -62.4 at
        // the shoulder through -78 to about -87 at the hem. The folds are not clipped, so they
        // must stay inside the cape's outline.
        foreach (double x in new[] { -78.0, 82 }) p.Line(G.Curve(new(x * 0.8, 90), new(x, 140), new(x * 1.12, 190)), Pal.Red.Deep, 5);
    }

    static void SharedScarf(Pic p, Person k)
    {
        // The outline is kept in a variable because it also clips the stripes below.
        string band = G.Round(0.9, new(-92, 38), new(-44, 54), new(0, 42), new(44, 44), new(86, 20), new(94, 48), new(46, 74), new(0, 70), new(-46, 82), new(-92, 68));
        p.Two(band, Pal.Yellow, 6);
        // The stripes run from y 10 to 90, beyond the band's 20 to 82 at both ends, and are cut to
        // the band, so they follow its curves without being fitted to them. Each is 16 wide and
        // slants 6 to the left; they stand 34 apart.
        foreach (double x in new[] { -76.0, -42, -8, 26, 60 }) p.Inside(band, G.Poly(new(x, 10), new(x + 16, 10), new(x + 10, 90), new(x - 6, 90)), Pal.Red.Base);
    }

    static void YarnBall(Pic p, Person k)
    {
        // Needles and knobs come before the ball, which hides the crossing, so that only the ends
        // stick out.
        p.Rod(new(-74, -150), new(74, -66), 9, Pal.Wood).Rod(new(82, -150), new(-66, -66), 9, Pal.Wood).Fill(G.Circle(-74, -150, 9), Pal.Yellow.Base).Fill(G.Circle(82, -150, 9), Pal.Yellow.Base);
        p.Two(G.Circle(4, -104, 54), Pal.Red, 10);
        // The strands are plain lines without a clip. Their end points lie 48 to 52 from the
        // ball's middle at (4, -104), just within its radius of 54; if the ball shrinks or moves,
        // they have to go with it.
        foreach (var (a, b, c) in new[] { (new P(-38, -128), new P(-4, -114), new P(22, -56)), (new P(-24, -148), new P(16, -124), new P(46, -74)),
            (new P(-44, -94), new P(0, -88), new P(54, -118)), (new P(-2, -154), new P(34, -136), new P(56, -100)) }) p.Line(G.Curve(a, b, c), Pal.Red.Deep, 5);
    }

    static void BearCub(Pic p, Person k)
    {
        var bear = new Pic().Two(G.Blob(new(-72, 6), new(-66, -26), new(-20, -40), new(36, -40), new(74, -18), new(78, 10), new(40, 18), new(-40, 20)), Pal.DarkWood, 8);
        // The ears come before the skull, which covers their inner halves. The head is a picture
        // of its own inside the bear, so (-36, -12) shifts it against the body only.
        bear.Add(new Pic().Fill(G.Circle(-26, -22, 12), Pal.DarkWood.Base).Fill(G.Circle(22, -24, 12), Pal.DarkWood.Shade)
            .Two(G.Blob(new(0, -32), new(32, -14), new(28, 14), new(0, 22), new(-30, 14), new(-32, -14)), Pal.DarkWood, 6).Fill(G.Ellipse(-6, 8, 14, 10), Pal.Hide.Base)
            .Fill(G.Ellipse(-8, 3, 6, 4), Pal.Ink).Line(G.Curve(new(-22, -6), new(-16, -2), new(-10, -6)), Pal.Ink, 4)
            .Line(G.Curve(new(6, -6), new(12, -2), new(18, -6)), Pal.Ink, 4).Outline(5),
            -36, -12);
        // Moves body and head together: the head, set at (-36, -12) within the bear, ends up at
        // (-32, -78) on the figure.
        p.Add(bear, 4, -66);
    }

    static void HornRound(Pic p, Person k)
    {
        string tube = "M52 66C112 40 122 -30 92 -74C62 -112 -2 -122 -46 -98";
        // The same path is stroked in ink 34 wide and in the shaded tone 24 wide, which leaves an
        // edge of 5. The two lighter strokes follow paths of their own, set slightly inwards, so
        // the shade stays visible along the outer side and the tube looks round.
        p.Line(tube, Pal.Ink, 34).Line(tube, Pal.Orange.Shade, 24).Line("M52 62C104 38 114 -30 86 -70C58 -104 0 -114 -44 -92", Pal.Orange.Base, 14)
            .Line("M84 -66C62 -98 8 -108 -30 -96", Pal.Orange.Light, 5);
        // The bell covers the open end of the tube near (-46, -98), and the dark mouth is laid
        // over the bell's wide end, so this order has to stay.
        p.Two(G.Round(0.7, new(-36, -116), new(-70, -108), new(-118, -92), new(-96, -32), new(-62, -62), new(-34, -80)), Pal.Orange, 8)
            .Fill(G.Round(0.9, new(-118, -92), new(-120, -60), new(-96, -32), new(-98, -64)), Pal.Orange.Deep);
        // Where she blows into it.
        p.Line(G.Line(new(54, 65), new(36, 72)), Pal.Ink, 22).Line(G.Line(new(54, 65), new(36, 72)), Pal.Yellow.Base, 12).Two(G.Ellipse(30, 74, 8, 13), Pal.Yellow, 3);
    }

    /// <summary>
    /// The piglet is placed as a whole at (52, 76). The red cheek at the end is outside that
    /// picture: it uses the wearer's own coordinates, is cut to the ellipse of the face and does
    /// not move with the animal.
    /// </summary>
    static void Piglet(Pic p, Person k) => p
        .Add(new Pic().Two(G.Poly(new(-24, -20), new(-30, -40), new(-8, -28)), Pal.Pink, 4).Two(G.Poly(new(20, -22), new(32, -38), new(32, -16)), Pal.Pink, 4)
            .Two(G.Blob(new(0, -30), new(30, -16), new(30, 14), new(0, 26), new(-30, 14), new(-30, -16)), Pal.Pink, 6).Fill(G.Ellipse(-4, 4, 13, 10), Pal.Pink.Light)
            .Fill(G.Ellipse(-9, 4, 3, 4), Pal.Pink.Deep).Fill(G.Ellipse(2, 4, 3, 4), Pal.Pink.Deep).Fill(G.Circle(-15, -9, 4), Pal.Ink)
            .Fill(G.Circle(11, -9, 4), Pal.Ink).Outline(5),
            52, 76)
        .Inside(G.Ellipse(0, 0, 55, 58), G.Ellipse(-16, 16, 20, 12), "#E8503F", 0.45);

    static void RabbitEar(Pic p, Person k)
    {
        p.Two(G.Blob(new(8, -66), new(-8, -120), new(14, -162), new(42, -138), new(42, -66)), Folk.Fur, 7)
            .Fill(G.Blob(new(17, -76), new(7, -120), new(17, -144), new(30, -128), new(31, -76)), Pal.Pink.Base);
        // The second ear is bent over and made of strokes alone: ink 20 wide, then fur 11 wide on
        // the same curve, which leaves an edge of 4.5.
        p.Line(G.Curve(new(-30, -64), new(-52, -80), new(-70, -66)), Pal.Ink, 20).Line(G.Curve(new(-30, -64), new(-52, -80), new(-70, -66)), Folk.Fur.Base, 11);
        // The cap goes last so that it covers the roots of both ears, around y -64. It gets the
        // same person, whose entry sets HatTone and HatTrim.
        Hats.Cap(p, k);
    }

    static void ClayPot(Pic p, Person k)
    {
        p.Two(G.Round(0.75, new(-56, -30), new(-70, -62), new(-40, -100), new(-30, -116), new(38, -116), new(48, -100), new(78, -62), new(64, -28), new(4, -36)),
            Pal.Brick, 10).Two(G.Rect(-66, -42, 140, 18, 8), Pal.Brick, 4);
        // Zigzag in steps of 14 from x -54 to 58, between y -66 and -78. It is not clipped, so it
        // has to keep within the pot's sides.
        p.Line("M-54 -66L-40 -78L-26 -66L-12 -78L2 -66L16 -78L30 -66L44 -78L58 -66", Pal.Hide.Light, 6);
        // Each entry is x, y and radius. The splashes take the pot's own Brick tone, so a pot of
        // another colour needs another colour here too.
        foreach (var (x, y, r) in new[] { (-44.0, 16.0, 6.0), (-36, 28, 4), (34, 20, 6), (26, 32, 4), (40, 4, 3.6) }) p.Fill(G.Circle(x, y, r), Pal.Brick.Base);
    }

    /// <summary>She stands behind him, arm in arm with nobody.</summary>
    static void OxBeside(Pic p, Person k) => p.Add(Human.Still(Ox, new() { Far = -128, FarLong = 1.04, Near = 10, LegNear = 6, LegFar = -12 }, mood: null), k.Apart - 6, 52);

    /// <summary>
    /// Ox is copied from Ix, so the order of the two matters, and a change to the skin, hair
    /// colour, mouth or iris of Ix reaches both. The hero with number 30 is another copy of Ix that
    /// takes Ox as Twin; Ix itself has no Twin. OxBeside reads Ox and Apart when it paints: with
    /// Apart 38 she stands at x 32.
    /// </summary>
    static readonly Person Ix = new() { Skin = Folk.Tan, Hair = Folk.Black, Cut = Hair.Wild, Mouth = Faces.Grin, Iris = "#4A7A3C" }, Ox = Ix with { Cut = Hair.Fringe,
        Behind = Hair.Pigtails, Lashes = true, Cloth = Pal.Blue, Trim = Pal.Yellow, Hands = Pal.Yellow };

    /// <summary>
    /// Entries give number, rank, look and weapon, and a Style where the default is not wanted.
    /// Numbers are written out and have gaps, so they do not follow from the place in the list.
    /// Drop and Zoom go with the height of what is worn: RabbitEar, up to y -162, and YarnBall, up
    /// to -158, have the largest Drop (32 and 30) and the smallest Zoom (0.86 and 0.84).
    /// </summary>
    public static readonly Hero[] All =
    [
        new(2, Hero.Common, new() { Skin = Folk.Pale, Hair = Folk.Blond, Cut = Hair.Wild, Mark = Stalk, Mouth = Faces.Grin, Iris = "#4A7A3C", Cloth = Pal.Hide,
            Trim = Pal.Wood, Scarf = Pal.Green, Garment = Garments.Vest },
            "Fork")
        {
            // An outfit is a whole Person and takes nothing from the hero's usual look, so skin,
            // hair, Stalk, iris and scarf are repeated here; a change to one of them has to be
            // made in each. The number in front is a key, not a position: there is a 1 and a 3 but
            // no 2.
            Outfits =
            [
                (1, new() { Skin = Folk.Pale, Hair = Folk.Blond, Cut = Hair.Wild, Hat = Seafolk.SailorHat, Mark = Stalk, Mouth = Faces.Grin, Iris = "#4A7A3C",
                    Cloth = Pal.White, Trim = Pal.Blue, Scarf = Pal.Green, Garment = Garments.Stripes, Legs = Pal.Blue }),
                (3, new() { Skin = Folk.Pale, Hair = Folk.Blond, Cut = Hair.Wild, Hat = Hats.Nightcap, HatTone = Pal.Purple, HatTrim = Pal.White, Mark = Stalk,
                    Mouth = Faces.Smile, Eyes = Faces.Sleepy, Iris = "#4A7A3C", Cloth = Pal.Purple, Trim = Pal.Yellow, Scarf = Pal.Green, Garment = Garments.Robe }),
            ],
        },
        new(4, Hero.Common, new() { Skin = Folk.Pale, Hair = Copper, Cut = Hair.Parted, Behind = Hair.Plaits, Back = AxeBehind,
            Mark = (p, k) => p.Add(new Pic().Fill(G.Rect(-15, -6, 30, 12, 5), Pal.Hide.Light).Outline(3), -14, 16, -20), Mouth = Faces.Grin, Iris = "#5FB548",
            Lashes = true, Cloth = Pal.Red },
            "Axe"),
        new(5, Hero.Epic, new() { Skin = Folk.Brown, Hair = Folk.Black, Beard = Beards.Thin, Hat = Hats.Wrap, HatTone = Pal.Teal, Mark = LongFeather, Iris = "#FFC93C",
            Cloth = Pal.Orange, Trim = Pal.Yellow, Garment = Garments.Robe },
            "Perch", Style.Cast) { Drop = 8 },
        new(8, Hero.Common, new() { Skin = Folk.Tan, Hair = Folk.Grey, Cut = Hair.Sides, Beard = Beards.Plaited, Hat = AntlerHat, Mouth = Faces.Hidden,
            Eyes = Faces.Narrow, Iris = "#5FB548", Cloth = Pal.DarkWood, Trim = Folk.Fur },
            "Bow", Style.Shoot) { Drop = 6, Zoom = 0.95 },
        new(12, Hero.Common, new() { Skin = Folk.Pale, Hair = Pal.White, Cut = Hair.Crop, Mark = PencilAtEar, Mouth = Faces.Smile, Iris = "#37A6E8", Lashes = true,
            Shape = Heads.Square, Wide = 1.18, Cloth = Pal.Green, Trim = Pal.Hide, Sleeves = Folk.Pale, Garment = Garments.Apron },
            "Mallet"),
        new(13, Hero.Legend, new() { Skin = Folk.Brown, Hair = Pal.Purple, Cut = Hair.Fringe, Behind = Hair.Bun, Hat = Hats.Circlet, HatTone = Pal.Teal, Iris = "#FFC93C",
            Lashes = true, Cloth = Pal.White, Trim = Pal.Teal, Garment = Garments.Robe },
            "Crescent", Style.Cast) { Drop = 4 },
        new(15, Hero.Epic, new() { Skin = Folk.Pale, Hair = Folk.Ginger, Cut = Hair.Curls,
            Behind = (p, k) => p.Two(G.Blob(new(-40, 0), new(-84, 4), new(-82, 50), new(-50, 60), new(0, 30), new(50, 60), new(86, 50), new(88, 4), new(44, 0)), k.Hair,
                8),
            Hat = Toad, Iris = "#5FB548", Lashes = true, Cloth = Pal.Purple, Trim = Pal.Green, Garment = Garments.Shawl },
            "Vine", Style.Cast)
        {
            // Drop and Zoom are set once for the hero, not per outfit, so a new hat has to suit
            // them too. This outfit sets no Behind, so it leaves out the mass of hair that the
            // usual look paints there.
            Drop = 12, Zoom = 0.94,
            Outfits = [(1, new() { Skin = Folk.Pale, Hair = Folk.Ginger, Cut = Hair.Curls, Hat = Hats.Witch, HatTone = Folk.Black, HatTrim = Pal.Orange, Iris = "#5FB548",
                Lashes = true, Cloth = Folk.Black, Trim = Pal.Orange, Garment = Garments.Robe })],
        },
        new(22, Hero.Epic, new() { Skin = Folk.Dark, Hair = Folk.Black, Shape = Heads.Long, Hat = Hats.Wrap, HatTone = Pal.Blue, Mark = Sparrow, Iris = "#B0703A",
            Lashes = true, Mouth = Faces.Lips, Cloth = Pal.Yellow, Trim = Pal.Blue, Garment = Garments.Shawl },
            "Branch", Style.Cast) { Drop = 14, Zoom = 0.94 },
        new(27, Hero.Legend, new() { Skin = Folk.Tan, Hair = Folk.Grey, Cut = Hair.Swept, Behind = Hair.Tail, Back = HighCape,
            Mark = (p, k) => p.Line(G.Line(new(6, -34), new(28, 34)), k.Skin.Light, 6).Line(G.Line(new(10, -34), new(32, 34)), k.Skin.Shade, 3), Eyes = Faces.Stern,
            Mouth = Faces.Frown, Iris = "#57AEE0", Lashes = true, Cloth = Pal.Iron, Trim = Pal.Stone, Sleeves = Pal.White, Garment = Garments.Armour,
            Pack = Villagers.Cape, Scarf = Pal.Red, OneArm = true },
            "Sword"),
        new(30, Hero.Epic, Ix with { Twin = Ox, Apart = 38, Pack = OxBeside, Mark = SharedScarf, Cloth = Pal.Green, Trim = Pal.Hide, Garment = Garments.Vest, Wide = 0.86 }, "Bow", Style.Shoot),
        new(35, Hero.Common, new() { Skin = Folk.Pale, Hair = Folk.Grey, Shape = Heads.Chubby, Cut = Hair.Swept, Behind = YarnBall, Iris = "#37A6E8", Lashes = true,
            Cloth = Pal.Purple, Trim = Pal.Pink, Garment = Garments.Shawl, Wide = 1.1 },
            "Knitting", Style.Cast) { Drop = 30, Zoom = 0.84 },
        new(39, Hero.Legend, new() { Skin = Folk.Tan, Hair = Moss, Shape = Heads.Square, Beard = Beards.Full, Cut = Hair.Sides, Mark = BearCub, Mouth = Faces.Hidden,
            Eyes = Faces.Sleepy, Iris = "#B0703A", Cloth = Pal.DarkWood, Trim = Moss, Wide = 1.3, Size = 1.16 },
            "Trunk") { Drop = 12, Zoom = 0.95 },
        new(42, Hero.Epic, new() { Skin = Folk.Pale, Hair = Copper, Cut = Hair.Curls, Behind = HornRound, Iris = "#5FB548", Lashes = true, Mouth = Faces.Grin,
            Cloth = Pal.Green, Trim = Folk.Fur },
            "Song", Style.Cast) { Drop = 12, Zoom = 0.9 },
        new(44, Hero.Common, new() { Skin = Folk.Pale, Hair = Folk.Chestnut, Cut = Hair.Fringe, Hat = Hats.Straw, HatTone = Pal.Green, Mark = Piglet, Mouth = Faces.Grin,
            Iris = "#37A6E8", Cloth = Pal.Brick, Trim = Pal.Hide, Garment = Garments.Checks },
            "Shovel"),
        new(46, Hero.Common, new() { Skin = Folk.Tan, Hair = Folk.Chestnut, Cut = Hair.Fringe, Hat = RabbitEar, HatTone = Pal.Brick, HatTrim = Pal.Brick,
            Mouth = Faces.BuckTeeth, Eyes = Faces.Wide, Cloth = Pal.Green, Trim = Pal.Orange, Scarf = Pal.Orange },
            "Carrot", Style.Cast) { Drop = 32, Zoom = 0.86 },
        new(47, Hero.Common, new() { Skin = Folk.Tan, Hair = Copper, Cut = Hair.Swept, Behind = Hair.OnePlait, Hat = ClayPot, Eyes = Faces.Sleepy, Iris = "#5FB548",
            Lashes = true, Cloth = Pal.Teal, Trim = Pal.Hide, Garment = Garments.Apron },
            "Pot", Style.Cast) { Drop = 10, Zoom = 0.95 },
    ];
}
