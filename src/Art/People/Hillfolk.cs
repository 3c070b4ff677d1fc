/*
 * Lists the Hillfolk heroes and paints the things that belong to single ones of them. The drawing
 * methods are put as values into slots of a Person, such as Hat, Mark, Glasses, Behind or Back,
 * and they paint onto the Pic they are given when that person is drawn. Heroes.All joins this list
 * with those of the other folks and passes every hero through Bearing.Of. Most pieces have fixed
 * colours; the ones that borrow from Hats or Hair also need the matching tones set in the Person.
 * Within a method, later strokes cover earlier ones.
 */
namespace Brindlemoor.Art;

/// <summary>Heroes of the Hillfolk: iron, leather, soot, and something that glows.</summary>
static class Hillfolk
{
    /// <summary>Hangs from a strap on whatever is on her head, whatever her hands do.</summary>
    static void ShoulderLantern(Pic p, Person k) => p
        .Line(G.Curve(new(69, 2), new(86, 10), new(86, 40)), Pal.Ink, 16).Line(G.Curve(new(69, 2), new(86, 10), new(86, 40)), Pal.Wood.Base, 8)
        .Fill(G.Circle(69, 2, 11), Pal.Ink).Fill(G.Circle(69, 2, 7), Pal.Yellow.Base)
        .Add(new Pic().Line(G.Curve(new(-12, -30), new(0, -42), new(12, -30)), Pal.Iron.Base, 6).Fill(G.Rect(-19, -28, 38, 48, 9), Pal.Orange.Base)
            .Fill(G.Ellipse(0, -3, 12, 17), Pal.FireYellow).Fill(G.Ellipse(0, 1, 6, 10), Pal.FireWhite).Two(G.Rect(-23, -32, 46, 11, 4), Pal.Iron, 4)
            .Two(G.Rect(-23, 16, 46, 11, 4), Pal.Iron, 4).Outline(5),
            86, 74);

    /// <summary>
    /// Cap and red heart are put together around 0, 0 in a Pic of their own, so that one outline
    /// goes round both and they are moved and tilted as one.
    /// </summary>
    static void NurseCap(Pic p, Person k) => p
        .Add(new Pic().Two(G.Round(0.5, new(-26, 0), new(-34, -30), new(0, -36), new(34, -30), new(26, 0), new(0, -5)), Pal.White, 6)
            .Fill("M0 -8C-12 -18 -16 -29 -7 -30C-3 -30 -1 -27 0 -25C1 -27 3 -30 7 -30C16 -29 12 -18 0 -8Z", Pal.Red.Base).Outline(5),
            16, -56, 10);

    static void HugeGoggles(Pic p, Person k)
    {
        p.Line(G.Curve(new(-62, -4), new(0, -14), new(62, -2)), Pal.DarkWood.Base, 14);
        // The discs are 60 apart while their radii add up to 70, so the right one overlaps the
        // left by 10 and must come second. The glass is opaque, therefore pupils and glints are
        // painted here too.
        foreach (var (x, r) in new[] { (-32.0, 34.0), (28, 36) })
            p.Fill(G.Circle(x, 2, r), Pal.Ink).Fill(G.Circle(x, 2, r - 4), Pal.Yellow.Base).Fill(G.Circle(x + 2, 4, r - 11), Pal.Yellow.Shade)
                .Fill(G.Circle(x, 2, r - 13), Pal.Ice.Base).Fill(G.Circle(x - 1, 4, 8), Pal.Ink).Fill(G.Circle(x - 4, 0, 3), "#FFFFFF")
                .Fill(G.Blob(new(x - 14, -10), new(x - 5, -17), new(x - 3, -13), new(x - 12, -5)), "#FFFFFF", 0.85);
    }

    /// <summary>
    /// The ellipse cuts the smears off at the edge of the face: at y 26 it ends near x -49, while
    /// the left smear starts at -54. It is a fixed size and does not follow the person's Shape.
    /// </summary>
    static void Soot(Pic p, Person k) => p.Inside(G.Ellipse(0, 0, 55, 58), G.Blob(new(-54, 26), new(-38, 20), new(-24, 30), new(-38, 40)), Pal.Iron.Deep, 0.6)
        .Inside(G.Ellipse(0, 0, 55, 58), G.Blob(new(22, 30), new(40, 22), new(50, 32), new(32, 42)), Pal.Iron.Deep, 0.6);

    static void Stoker(Pic p, Person k)
    {
        // Each earring is a disc with a second circle as its hole, which runs counter-clockwise
        // (sweep flag 0). Disc and path repeat the same centre, 36 being the middle of 43 and 29,
        // so they have to be moved together.
        p.Two(G.Circle(64, 36, 13) + "M64 43A7 7 0 1 0 64 29A7 7 0 1 0 64 43Z", Pal.Orange, 4);
        p.Two(G.Circle(-56, 34, 11) + "M-56 40A6 6 0 1 0 -56 28A6 6 0 1 0 -56 40Z", Pal.Orange, 4);
        // a knitted scarf, wound once, with one end over the coat
        void Ribs(string cloth, double x, double y, double turn, double wide, double high)
        {
            // Ribs stand 19 apart, starting 12 inside the left edge; a width of 150 gives eight,
            // from -63 to 70. They reach beyond the cloth above and below, and Inside trims them
            // to its outline, so high only needs to be large enough. The turn shifts their lower
            // ends sideways.
            for (double at = -wide / 2 + 12; at < wide / 2; at += 19)
                p.Inside(cloth, G.Round(0.4, new(x + at - 3, y - high), new(x + at + 4, y - high), new(x + at + turn + 4, y + high), new(x + at + turn - 3, y + high)),
                    Pal.Red.Base, 0.85);
        }
        // The hanging end is painted before the wound part, which then covers its top.
        string end = G.Round(0.3, new(-44, 84), new(4, 88), new(10, 168), new(-44, 172));
        // The fringe starts at y 166, above the lower edge of the cloth, so that the cloth painted
        // next hides the upper ends. The wide ink stroke under the yellow one leaves 4 of outline
        // on both sides.
        foreach (double x in new[] { -36.0, -22, -8, 5 }) p.Line(G.Line(new(x, 166), new(x - 1, 188)), Pal.Ink, 15).Line(G.Line(new(x, 166), new(x - 1, 187)), Pal.FireYellow, 7);
        // A stroke of 10 is centred on the edge; filling again covers its inner half and leaves 5
        // of ink outside. The red bands are wider than the cloth and are trimmed by Inside.
        p.Fill(end, Pal.Ink).Line(end, Pal.Ink, 10).Fill(end, Pal.FireOrange).Inside(end, G.Rect(-60, 118, 90, 15), Pal.Red.Base).Inside(end, G.Rect(-60, 146, 90, 15), Pal.Red.Base);
        string wound = G.Round(0.9, new(-70, 60), new(-30, 72), new(0, 66), new(34, 70), new(74, 56), new(76, 82), new(34, 102), new(0, 104), new(-40, 102), new(-74, 86));
        p.Line(wound, Pal.Ink, 10).Fill(wound, Pal.FireOrange);
        Ribs(wound, 0, 82, -6, 150, 34);
    }

    static void Candle(Pic p, Person k)
    {
        // The candle reaches down to y -74 and the helmet's top lies at about -84, so the helmet
        // has to follow and cover its foot. The flame rises to -128, the reason why the wearer has
        // a Drop and a Zoom.
        p.Two(G.Rect(-10, -104, 26, 30, 5), Pal.White, 5).Fill(G.Blob(new(3, -128), new(14, -112), new(9, -102), new(-2, -102), new(-7, -112)), Pal.FireOrange)
            .Fill(G.Ellipse(3, -110, 5, 7), Pal.FireYellow);
        p.Two(G.Blob(new(-64, -6), new(-62, -46), new(-40, -74), new(4, -84), new(48, -74), new(72, -46), new(74, -4), new(40, -20), new(4, -24), new(-34, -20)), Pal.Iron, 10);
        // The rim comes last and hides the lower end of the ridge as well as the helmet's edge.
        p.Line(G.Curve(new(4, -82), new(2, -50), new(2, -26)), Pal.Iron.Deep, 5).Two(G.Round(0.9, new(-70, -16), new(4, -34), new(80, -14), new(80, 2), new(4, -18), new(-70, 0)), Pal.Stone, 5);
    }

    /// <summary>
    /// The strap runs beneath the patch. The patch is painted twice, first in ink and then about 4
    /// smaller, which leaves the dark border.
    /// </summary>
    static void EyePatch(Pic p, Person k) => p
        .Line(G.Line(new(-58, -36), new(58, 22)), Pal.DarkWood.Base, 8).Fill(G.Round(0.7, new(-2, -18), new(38, -16), new(38, 14), new(18, 24), new(-2, 12)), Pal.Ink)
        .Fill(G.Round(0.7, new(2, -14), new(34, -12), new(34, 11), new(18, 19), new(2, 9)), Pal.Stone.Base).Fill(G.Circle(18, 2, 4), Pal.Stone.Deep)
        .Line(G.Line(new(6, -8), new(20, -10)), Pal.Stone.Light, 4);

    /// <summary>
    /// The rods end at y -62, and the glowing block starts its lower edge at -56, so it must be
    /// painted after them to look gripped. Its three nested squares get brighter towards the
    /// middle.
    /// </summary>
    static void HotTongs(Pic p, Person k) => p
        .Rod(new(78, 100), new(70, -62), 10, Pal.Iron).Rod(new(98, 100), new(96, -62), 10, Pal.Iron).Fill(G.Rect(56, -112, 54, 56, 10), Pal.FireRed)
        .Fill(G.Rect(62, -106, 42, 42, 8), Pal.FireOrange).Fill(G.Rect(70, -100, 24, 22, 6), Pal.FireYellow);

    static void ChiselKnot(Pic p, Person k)
    {
        Hair.Topknot(p, k);
        // The chisel lies over the topknot and sticks out on both sides, from -52 to 54 before it
        // is tilted. Its lighter upper half and darker lower half make the blade look bevelled.
        p.Add(new Pic().Fill(G.Rect(-52, -7, 66, 14, 3), Pal.Stone.Light).Fill(G.Rect(-52, 0, 66, 7, 3), Pal.Stone.Base).Two(G.Rect(12, -11, 42, 22, 8), Pal.Orange, 5).Outline(5), 2, -92, -16);
    }

    /// <summary>
    /// The colour is taken from the wearer's own skin, so it changes along with it.
    /// </summary>
    static void Scar(Pic p, Person k) => p.Line(G.Line(new(30, -34), new(40, 22)), k.Skin.Light, 6);

    static void Bucket(Pic p, Person k)
    {
        // Three strokes along nearly the same curve make the plume: ink of 30, blue of 20, a light
        // streak of 8. It comes before the bucket, which covers its root.
        p.Line(G.Curve(new(20, -90), new(20, -128), new(60, -124), new(92, -96)), Pal.Ink, 30)
            .Line(G.Curve(new(20, -90), new(20, -128), new(60, -124), new(92, -96)), Pal.Blue.Shade, 20)
            .Line(G.Curve(new(18, -92), new(20, -124), new(56, -124), new(84, -102)), Pal.Blue.Light, 8);
        p.Two(G.Round(0.35, new(-58, -92), new(4, -98), new(66, -92), new(80, 56), new(4, 68), new(-72, 56)), Pal.Stone, 12);
        p.Line(G.Curve(new(-60, -70), new(4, -62), new(70, -70)), Pal.Stone.Deep, 5).Line(G.Curve(new(-70, 34), new(4, 44), new(78, 34)), Pal.Stone.Deep, 5);
        // These lights in the slit are the hero's only eyes, as his entry sets Eyes and Mouth to
        // None.
        p.Fill(G.Rect(-56, -16, 108, 24, 11), Pal.Ink).Fill(G.Ellipse(-28, -4, 7, 7), Pal.FireYellow).Fill(G.Ellipse(18, -4, 7.5, 7), Pal.FireYellow);
        p.Line(G.Curve(new(32, 16), new(42, 24), new(56, 20)), Pal.Stone.Deep, 4).Line(G.Curve(new(-50, -44), new(-40, -36), new(-26, -42)), Pal.Stone.Deep, 4);
        foreach (double x in new[] { -40.0, -14, 12, 38 }) p.Fill(G.Circle(x, 24, 4), Pal.Stone.Deep);
    }

    static void YetiPelt(Pic p, Person k)
    {
        // The fur ring is the base and takes its colour from HatTrim. The entry also puts
        // Hats.HoodBack behind the head, which uses HatTone, so both tones have to agree for one
        // pelt.
        Hats.HoodRing(p, k);
        p.Two(G.Blob(new(-52, -74), new(-92, -84), new(-104, -124), new(-72, -108), new(-30, -92)), Pal.Ice, 6)
            .Two(G.Blob(new(48, -78), new(92, -84), new(108, -122), new(76, -108), new(30, -94)), Pal.Ice, 6);
        // The beast's eyes sit on the upper part of the ring, between the hole's top at y -62 and
        // the outer edge near -88.
        p.Fill(G.Ellipse(-30, -72, 9, 8), Pal.FireYellow).Fill(G.Ellipse(24, -74, 9, 8), Pal.FireYellow).Fill(G.Circle(-32, -71, 4), Pal.Ink).Fill(G.Circle(22, -73, 4), Pal.Ink);
        foreach (var (x, y) in new[] { (-44.0, 18.0), (22, 18) }) p.Line(G.Line(new(x, y), new(x + 18, y - 3)), Pal.Blue.Base, 6).Line(G.Line(new(x, y + 11), new(x + 18, y + 8)), Pal.Blue.Base, 6);
    }

    static void CogMask(Pic p, Person k)
    {
        string half = G.Round(0.8, new(-6, -56), new(34, -52), new(56, -18), new(52, 18), new(30, 28), new(2, 20), new(-4, -10));
        // The yellow half is a copy at 0.92 over the ink one. Shrinking pulls it towards 0, 0, and
        // the shift of 2, 1 brings it back to the middle, so ink shows around it: the corner 56,
        // -18 lands near 53.5, -15.6.
        p.Fill(half, Pal.Ink).Add(new Pic().Two(half, Pal.Yellow, 7), 2, 1, scale: 0.92);
        // Eight teeth, 45 degrees apart, are centred on the rim of the disc with radius 19, so
        // they stand out by 6.
        var cog = string.Concat(Enumerable.Range(0, 8).Select(i => { double a = i * Math.PI / 4; return G.Circle(22 + Math.Cos(a) * 19, 0 + Math.Sin(a) * 19, 6); }));
        p.Fill(cog + G.Circle(22, 0, 19), Pal.DarkWood.Base).Fill(G.Circle(22, 0, 12), Pal.Teal.Light).Fill(G.Circle(22, 0, 6), Pal.Ink).Fill(G.Circle(19, -3, 2.6), "#FFFFFF");
    }

    static void Spoons(Pic p, Person k)
    {
        p.Two(G.Blob(new(-60, -20), new(-54, -64), new(0, -86), new(56, -66), new(68, -18), new(4, -32)), Pal.Stone, 10);
        // A spoon is drawn upright with its bowl on top, then placed at x, y and turned by a. The
        // angles grow with x, from -62 to 58, which spreads the fan; the last spoon, at 84, lies
        // almost flat across the front and is therefore painted last.
        foreach (var (x, y, a) in new[] { (-52.0, -52.0, -62.0), (-18, -72, -20), (22, -74, 14), (54, -54, 58), (6, -46, 84) })
            p.Add(new Pic().Rod(new(0, 4), new(0, -26), 6, Pal.White).Two(G.Ellipse(0, -36, 10, 13), Pal.White, 4).Outline(4), x, y, a);
    }

    static void Mole(Pic p, Person k)
    {
        // The whiskers on a side share one root and spread outwards: 18, 28 and 38 end at heights
        // 9, 28 and 47.
        foreach (double y in new[] { 18.0, 28, 38 }) p.Line(G.Line(new(-28, 26), new(-84, y + (y - 28) * 0.9)), "#FFFFFF", 4).Line(G.Line(new(14, 26), new(78, y + (y - 28) * 0.9)), "#FFFFFF", 4);
    }

    /// <summary>
    /// Belongs with Mole, which adds the whiskers through the Mark slot. The dark glasses are
    /// opaque, and the hero's entry leaves out eyes and mouth.
    /// </summary>
    static void MoleFace(Pic p, Person k)
    {
        p.Two(G.Blob(new(-30, 14), new(-14, 6), new(2, 14), new(-2, 28), new(-14, 34), new(-28, 28)), Pal.Pink, 5).Fill(G.Ellipse(-18, 14, 5, 3), "#FFFFFF", 0.9);
        p.Line(G.Line(new(-18, -2), new(4, -2)), Pal.Ink, 5);
        foreach (double x in new[] { -32.0, 18 }) p.Fill(G.Circle(x, -2, 16), Pal.Ink).Fill(G.Blob(new(x - 10, -8), new(x - 3, -13), new(x, -10), new(x - 8, -3)), "#FFFFFF", 0.8);
    }

    static void Monocle(Pic p, Person k)
    {
        p.Fill(G.Circle(17, 3, 21), Pal.Ink).Fill(G.Circle(17, 3, 17), Pal.Ice.Base).Fill(G.Circle(17, 3, 13), Pal.Ice.Light).Fill(G.Ellipse(16, 4, 6, 8), Pal.Ink)
            .Fill(G.Circle(14, 1, 2.6), "#FFFFFF");
        // The icicles start at y 18, inside the monocle's rim, so that they seem to grow from it.
        // The ice is narrower and 8 shorter than the ink below it: a length of 40 gives tips at 54
        // and 62.
        foreach (var (x, l) in new[] { (4.0, 26.0), (15, 40), (27, 28) }) p.Fill(G.Poly(new(x - 7, 18), new(x + 7, 18), new(x, 22 + l)), Pal.Ink)
            .Fill(G.Poly(new(x - 3.6, 18), new(x + 3.6, 18), new(x, 14 + l)), Pal.Ice.Base);
    }

    /// <summary>
    /// Drop and Zoom make room for tall headgear, as for the candle or the top hat. A large Wide
    /// only shows in full in the framed Portrait: Bust limits it to 1.14 / Zoom, so the nurse's 1.3
    /// becomes 1.14 there. An entry without a Style gets Swing.
    /// </summary>
    public static readonly Hero[] All =
    [
        new(1, Hero.Epic, new() { Skin = Folk.Pale, Hair = Folk.Blond, Cut = Hair.Swept, Behind = Hats.HoodBack, Hat = Hats.HoodRing, HatTone = Pal.White,
            HatTrim = Pal.White, Mark = ShoulderLantern, Iris = "#37A6E8", Lashes = true, Cloth = Pal.Blue, Trim = Pal.White, Hands = Pal.Orange },
            "Bow", Style.Shoot)
        {
            // An outfit is a whole Person and takes nothing over from Look, so skin, hair and
            // lantern are repeated; what is left out falls back to the defaults of Person. Drop
            // and Zoom belong to the Hero and hold for outfits too.
            Outfits =
            [
                (1, new() { Skin = Folk.Pale, Hair = Folk.Blond, Cut = Hair.Swept, Behind = Hair.Tail, Hat = Seafolk.SailorHat, Mark = ShoulderLantern, Iris = "#37A6E8",
                    Lashes = true, Cloth = Pal.White, Trim = Pal.Blue, Scarf = Pal.Red, Garment = Garments.Stripes, Legs = Pal.Blue }),
                (2, new() { Skin = Folk.Pale, Hair = Folk.Blond, Cut = Hair.Swept, Behind = Hats.HoodBack, Hat = DragonHood, HatTone = Pal.Green, HatTrim = Pal.Green,
                    Mark = ShoulderLantern, Iris = "#37A6E8", Lashes = true, Cloth = Pal.Green, Trim = Pal.Orange, Garment = Garments.Armour }),
            ],
        },
        new(3, Hero.Common, new() { Skin = Folk.Tan, Hair = Folk.Chestnut, Shape = Heads.Chubby, Cut = Hair.Sides, Hat = NurseCap, Eyes = Faces.Gentle, Wide = 1.3,
            Size = 1.08, Cloth = Pal.White, Trim = Pal.Pink, Scarf = Pal.Pink },
            "Crutch"),
        new(6, Hero.Common, new() { Skin = Folk.Pale, Hair = Folk.Black, Cut = Hair.Fringe, Behind = Hair.Pigtails, Mark = Soot, Glasses = HugeGoggles,
            Mouth = Faces.Grin, Iris = "#5FB548", Size = 0.88, Cloth = Pal.Orange, Trim = Pal.DarkWood, Garment = Garments.Apron },
            "Hammer")
        {
            Outfits = [(1, new() { Skin = Folk.Pale, Hair = Folk.Black, Cut = Hair.Fringe, Behind = Hair.Pigtails, Hat = Seafolk.SailorHat, Mark = Soot,
                Glasses = HugeGoggles, Mouth = Faces.Grin, Size = 0.88, Cloth = Pal.White, Trim = Pal.Blue, Scarf = Pal.Yellow,
                Garment = Garments.Stripes, Legs = Pal.Blue })],
        },
        new(9, Hero.Epic, new() { Skin = Folk.Brown, Hair = Folk.Black, Mark = Stoker, Eyes = Faces.Stern, Iris = "#FF8F2B", Lashes = true, Cloth = Pal.DarkWood,
            Trim = Pal.Orange, Scarf = new(Pal.FireWhite, Pal.FireYellow, Pal.FireOrange, Pal.FireRed) },
            "CoalShovel"),
        new(10, Hero.Common, new() { Skin = Folk.Pale, Hair = Folk.Grey, Shape = Heads.Square, Beard = Beards.Flat, Hat = Hats.Helmet, HatTone = Pal.Yellow,
            Mouth = Faces.Hidden, Eyes = Faces.Narrow, Iris = "#57AEE0", Wide = 1.2, Cloth = Pal.Brick, Trim = Pal.DarkWood },
            "Pick"),
        new(16, Hero.Common, new() { Skin = Folk.Pale, Hair = Folk.Ginger, Shape = Heads.BigEars, Hat = Candle, Eyes = Faces.Wide, Mouth = Faces.Grin, Cloth = Pal.Hide,
            Trim = Pal.Iron, Garment = Garments.Vest, Size = 0.95 },
            "Pick") { Drop = 12, Zoom = 0.94 },
        new(17, Hero.Epic, new() { Skin = Folk.Tan, Hair = Folk.Grey, Cut = Hair.Smoke, Eyes = Faces.Narrow, Iris = "#F2502C", Mouth = Faces.Frown, Lashes = true,
            Cloth = Folk.Black, Trim = Pal.Iron, Garment = Garments.Shawl },
            "Poker", Style.Cast) { Drop = 12, Zoom = 0.95 },
        new(18, Hero.Common, new() { Skin = Folk.Tan, Hair = Folk.Black, Shape = Heads.Square, Cut = Hair.Crop, Beard = Beards.Flat, Back = HotTongs, Glasses = EyePatch,
            Mouth = Faces.Hidden, Eyes = Faces.Stern, Iris = "#B0703A", Wide = 1.15, Cloth = Pal.Red, Trim = Pal.DarkWood, Garment = Garments.Apron },
            "Tongs"),
        new(19, Hero.Common, new() { Skin = new("#FFFFFF", "#EDE8E6", "#C4BBC0", "#83737D"), Hair = Folk.Chestnut, Cut = Hair.Crop, Behind = ChiselKnot,
            Hat = Hats.Headband, HatTone = Pal.Red, Iris = "#B0703A", Lashes = true, Mouth = Faces.Smile, Cloth = Pal.Stone, Trim = Pal.Red, Garment = Garments.Vest },
            "Maul") { Drop = 12, Zoom = 0.96 },
        new(20, Hero.Epic, new() { Skin = Folk.Tan, Hair = Folk.Ginger, Beard = Beards.Full, Hat = Hats.Goggles, Mark = Scar, Mouth = Faces.Grin, Iris = "#5FB548",
            Wide = 1.25, Cloth = Pal.Hide, Trim = Pal.DarkWood, Sleeves = Folk.Tan, Hands = Pal.DarkWood, Garment = Garments.Apron },
            "HotHammer"),
        new(21, Hero.Legend, new() { Skin = Pal.Stone, Hair = Folk.Black, Hat = Bucket, Eyes = Faces.None, Mouth = Faces.None, Cloth = Pal.Iron, Trim = Pal.Stone,
            Scarf = Pal.Blue, Hands = Pal.Iron, Garment = Garments.Armour, Wide = 1.1 },
            "Sword") { Drop = 10, Zoom = 0.94 },
        new(24, Hero.Epic, new() { Skin = Folk.Tan, Hair = Folk.Black, Cut = Hair.Fringe, Behind = Hats.HoodBack, Hat = YetiPelt, HatTone = Folk.White,
            HatTrim = Folk.White, Eyes = Faces.Stern, Mouth = Faces.Frown, Iris = "#57AEE0", Size = 0.92, Cloth = Folk.White, Trim = Folk.White },
            "BearPaw") { Drop = 12, Zoom = 0.92 },
        new(31, Hero.Common, new() { Skin = Folk.Pale, Hair = Pal.White, Cut = Hair.Swept, Hat = BraidCrown, Glasses = FiveLenses, Iris = "#5FB548", Lashes = true,
            Cloth = Pal.Brick, Trim = Pal.Hide, Garment = Garments.Shawl },
            "Lens", Style.Cast),
        new(38, Hero.Epic, new() { Skin = Folk.Dark, Hair = Folk.Black, Cut = Hair.Parted, Glasses = CogMask, Mouth = Faces.Frown, Iris = "#FFC93C", Cloth = Pal.Teal,
            Trim = Pal.Yellow, Garment = Garments.Suit },
            "Wrench"),
        new(40, Hero.Common, new() { Skin = Folk.Brown, Hair = Folk.Black, Shape = Heads.Chubby, Cut = Hair.Fringe, Mark = Spoons, Mouth = Faces.Grin, Iris = "#B0703A",
            Lashes = true, Wide = 1.15, Cloth = Pal.Red, Trim = Pal.Stone, Garment = Garments.Vest },
            "Ladle") { Drop = 6 },
        new(41, Hero.Epic, new() { Skin = Pal.Iron, Hair = Folk.Black, Shape = Heads.Chubby, Mark = Mole, Hat = Hats.Cap, HatTone = Pal.Purple, HatTrim = Pal.Purple,
            Glasses = MoleFace, Mouth = Faces.None, Eyes = Faces.None, Cloth = Pal.Purple, Trim = Pal.Yellow, Garment = Garments.Vest, Size = 0.9 },
            "Spade"),
        new(48, Hero.Epic, new() { Skin = Folk.Frost, Hair = Pal.White, Shape = Heads.Long, Beard = Beards.Whiskers, Hat = Hats.TopHat, HatTone = Folk.Black,
            HatTrim = Pal.Ice, Glasses = Monocle, Eyes = Faces.Sleepy, Mouth = Faces.Frown, Iris = "#2C5FBB", Cloth = Folk.Black,
            Trim = Pal.Ice, Garment = Garments.Suit },
            "Letter", Style.Cast) { Drop = 20, Zoom = 0.88 },
    ];

    static void DragonHood(Pic p, Person k)
    {
        Hats.Cowl(p, k);
        // The spikes stand on the cowl and lean outwards, -28, 0 and 28, so they have to follow
        // it. They stay orange, while the cowl takes HatTone.
        foreach (var (x, y, a) in new[] { (-40.0, -74.0, -28.0), (4, -88, 0), (46, -74, 28) }) p.Add(new Pic().Two(G.Poly(new(-14, 4), new(0, -30), new(14, 4)), Pal.Orange, 5).Outline(4), x, y, a);
    }

    static void BraidCrown(Pic p, Person k)
    {
        // The angles run from 1.04 to 1.96 times pi, evenly around the top, which the fifth knot
        // reaches at y -80. Knots 30 wide at steps of about 23 overlap, so the braid has no gaps.
        for (int i = 0; i < 9; i++) { double a = Math.PI * (1.04 + i * 0.115); p.Two(G.Ellipse(4 + Math.Cos(a) * 62, -14 + Math.Sin(a) * 66, 15, 14), k.Hair, 5); }
    }

    static void FiveLenses(Pic p, Person k)
    {
        p.Line(G.Line(new(-58, -12), new(60, -8)), Pal.DarkWood.Base, 6);
        // The order runs from back to front: later lenses are bigger and lie further left and
        // down, so the earlier ones show only as crescents at the upper right.
        foreach (var (x, y, r, t) in new[] { (36.0, -16.0, 17.0, Pal.Pink), (30, -9, 18, Pal.Green), (23, -2, 20, Pal.Orange), (16, 4, 22, Pal.Teal), (8, 10, 25, Pal.Ice) })
            p.Fill(G.Circle(x, y, r + 3), Pal.Ink).Fill(G.Circle(x, y, r), Pal.Yellow.Base).Fill(G.Circle(x, y, r - 4), t.Base);
        // The pupil shares the centre 8, 10 with the front lens; move both together.
        p.Fill(G.Circle(8, 10, 13), Pal.Ink).Fill(G.Circle(4, 5, 5), "#FFFFFF").Fill(G.Circle(13, 16, 3), "#FFFFFF");
    }
}
