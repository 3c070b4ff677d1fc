/*
 * Describes eleven heroes, numbers 100 to 110, and paints the hats, masks, faces and collars that
 * belong to them. A painter takes a picture and a person and adds shapes to the picture; it is not
 * called here but stored in a slot of an entry in All, such as Hat, Mark, Eyes, Shape or Behind.
 * Within a painter the order of calls is the order of layers, with later shapes lying over earlier
 * ones. Coordinates are fixed numbers around the head with y growing downwards, so a hat has
 * negative y and a collar positive y.
 */
namespace Brindlemoor.Art;

/// <summary>Friends from the Hidden Garden: stranger than the others, and all of them rare.</summary>
static class Gardeners
{
    /// <summary>
    /// Both run from lightest to darkest. Crust colours the buns and the hair of hero 107, Night
    /// the cap and the cloth of hero 100, so a change here keeps each pair in step. They must stand
    /// above All: static fields are set from top to bottom, and All reads them while it is built.
    /// </summary>
    static readonly Tone Crust = new("#FFD58A", "#EBA54B", "#BE7431", "#7C4522"), Night = new("#6E86DB", "#3E55AD", "#2A3A80", "#19234F");

    static void MoonCap(Pic p, Person k)
    {
        // Built from the back forward: drooping cloth, stars on it, a white rim over its lower
        // edge, and last the moon, which hangs by the tip near (104, -8).
        p.Two(G.Blob(new(-58, -28), new(-44, -76), new(4, -96), new(56, -84), new(92, -52), new(104, -8), new(88, -6), new(64, -34), new(4, -36)), Night, 9);
        // The decimals in the first pair make the compiler infer doubles for the whole array; the
        // whole numbers in the later pairs are converted to match.
        foreach (var (x, y) in new[] { (-24.0, -64.0), (14, -78), (46, -62), (76, -40) }) p.Fill(Seafolk.Star(x, y, 8), Pal.Yellow.Light);
        p.Two(G.Round(0.9, new(-62, -36), new(4, -52), new(66, -34), new(68, -14), new(4, -30), new(-62, -14)), Pal.White, 5);
        // The two arcs share the end points (92, -18) and (112, 36) and both bulge to the left, so
        // what remains between them is a crescent. The second path lays a thinner, paler sliver on
        // it.
        p.Fill("M92 -18A34 34 0 1 0 112 36A27 27 0 1 1 92 -18Z", Pal.FireYellow).Fill("M74 -8A27 27 0 0 0 72 36A40 40 0 0 1 74 -8Z", Pal.FireWhite);
    }

    static void FlaskHat(Pic p, Person k)
    {
        // Neck and stopper go first, so that the glass ball, whose top lies at -58 - 56 = -114,
        // covers the lower end of the neck at -92 and the two read as one vessel.
        p.Two(G.Round(0.8, new(-14, -92), new(-14, -124), new(24, -124), new(24, -92)), Pal.Ice, 5).Fill(G.Rect(-20, -128, 50, 12, 5), Pal.Wood.Base);
        // Each layer of fluid has a wavy upper edge and closes with an arc of radius 56, the
        // radius of the ball, so that it follows the glass below. If the ball is resized, these
        // arcs and their end points must change with it.
        p.Fill(G.Circle(5, -58, 56), Pal.Ice.Light).Fill("M-49 -66C-30 -78 -6 -56 16 -64C36 -70 50 -70 59 -66A56 56 0 0 1 -49 -50Z", Pal.Blue.Light)
            .Fill("M-48 -52C-20 -60 20 -44 58 -52A56 56 0 0 1 -48 -52Z", Pal.Blue.Base);
        p.Fill(G.Circle(-14, -40, 6), "#FFFFFF", 0.8).Fill(G.Circle(18, -54, 8), "#FFFFFF", 0.8).Fill(G.Circle(30, -34, 5), "#FFFFFF", 0.8)
            .Line(G.Curve(new(-36, -74), new(-28, -92), new(-12, -102)), "#FFFFFF", 7);
    }

    static void RulerCrown(Pic p, Person k)
    {
        // one long ruler, folded up and down: every second piece lies in shade
        P[] top = [new(-76, -96), new(-36, -54), new(4, -118), new(44, -54), new(86, -96)];
        // Matched with top by index: panel i takes points i and i + 1 from both arrays, so four
        // panels need five points in each. With one fewer, the loop would read past the end when i
        // is 3.
        P[] foot = [new(-64, -22), new(-32, -32), new(4, -36), new(40, -32), new(72, -20)];
        for (int i = 0; i < 4; i++)
        {
            p.Fill(G.Poly(top[i], top[i + 1], foot[i + 1], foot[i]), i % 2 == 0 ? Pal.Yellow.Base : Pal.Yellow.Shade);
            // Three marks per panel, at 1/4, 1/2 and 3/4 of its width; the divisor is 4.0 because
            // whole-number division would give 0 for all three. m lies on the upper edge and f on
            // the lower, so a mark follows the slant of its panel. For i = 0 and j = 2 they are
            // (-56, -75) and (-48, -27), and this middle mark gets the longer factor 0.4.
            for (int j = 1; j < 4; j++) { P m = P.Mix(top[i], top[i + 1], j / 4.0), f = P.Mix(foot[i], foot[i + 1], j / 4.0); p.Line(G.Line(m, P.Mix(m, f, j == 2 ? 0.4 : 0.26)), Pal.Ink, 3.4); }
        }
        // The folds wait until the panels are done, or the next panel would cover half of each
        // line. Points 0 and 4 are left out, being the open ends of the ruler.
        for (int i = 1; i < 4; i++) p.Line(G.Line(top[i], foot[i]), Pal.Yellow.Deep, 4);
    }

    static void CloverBowler(Pic p, Person k)
    {
        // The freckles share the hat's slot, so whoever is given this hat gets them too.
        Woodfolk.Freckles(p, k);
        p.Two(G.Blob(new(-46, -38), new(-44, -76), new(4, -94), new(52, -76), new(54, -36)), Pal.Green, 9)
            .Two(G.Blob(new(-82, -26), new(-48, -42), new(4, -46), new(58, -42), new(90, -24), new(50, -22), new(4, -30), new(-42, -22)), Pal.Green, 5)
            .Two(G.Round(0.8, new(-46, -54), new(4, -62), new(54, -54), new(54, -40), new(4, -46), new(-46, -40)), Folk.Black, 4);
        // The clover gets a picture of its own, drawn around (0, 0), because rotate turns about
        // the origin: leaves drawn directly at their place on the hat would swing away from it.
        var leaf = new Pic();
        // The angles come out as 45, 135, 225 and 315 degrees, so the leaves form an X, with the
        // two greens alternating around it.
        for (int i = 0; i < 4; i++)
            leaf.Fill("M0 0C-26 -6 -28 -34 -12 -36C-4 -36 0 -30 0 -26C0 -30 4 -36 12 -36C28 -34 26 -6 0 0Z", i % 2 == 0 ? Pal.Green.Light : "#C9F28A",
                xf: $"rotate({i * 90 + 45})");
        // Outline is called once the leaves and the centre are both in; the finished clover is
        // then moved as a whole to (46, -84) on the hat.
        p.Add(leaf.Fill(G.Circle(0, 0, 5), Pal.Yellow.Base).Outline(5), 46, -84, scale: 1.05);
    }

    /// <summary>
    /// The grin goes first because the tooth lies on it. The tooth's position is fixed here, so it
    /// has to be moved if the mouth painted by Faces.Grin moves.
    /// </summary>
    static void GoldTooth(Pic p, Person k) { Faces.Grin(p, k); p.Fill(G.Rect(-8, 37, 8, 7, 1), Pal.Yellow.Base); }

    /// <summary>
    /// The hat is laid down first, and the bird, composed around its own origin, is set on it at
    /// (10, -104). It looks to the left: the beak is at negative x, and the pupil sits one unit
    /// further left than the white of the eye.
    /// </summary>
    static void Crow(Pic p, Person k)
    {
        Hats.Straw(p, k);
        p.Add(new Pic().Two(G.Blob(new(-28, -6), new(-20, -26), new(0, -26), new(20, -8), new(50, 0), new(34, 16), new(0, 20), new(-20, 14)), Folk.Black, 6)
            .Fill(G.Poly(new(-26, -16), new(-46, -8), new(-25, -4)), Pal.Yellow.Base).Fill(G.Circle(-14, -13, 5), "#FFFFFF")
            .Fill(G.Circle(-15, -13, 2.4), Pal.Ink).Outline(4.5),
            10, -104);
    }

    /// <summary>
    /// Supplies the mouth as well as nose and cheeks, although it fills the Glasses slot; that goes
    /// together with Mouth being Faces.None in the entry for hero 104.
    /// </summary>
    static void ScarecrowFace(Pic p, Person k)
    {
        // The first point is repeated at the end, which closes the triangle of the nose.
        p.Line(G.Line(new(-8, 8), new(-16, 22), new(-2, 22), new(-8, 8)), Pal.Brick.Base, 5);
        p.Line(G.Curve(new(-36, 34), new(-8, 46), new(28, 34)), Pal.Brick.Deep, 4.4);
        foreach (double x in new[] { -26.0, -8, 12 }) p.Line(G.Line(new(x, 38), new(x + 1, 47)), Pal.Brick.Deep, 3.4);
        p.Fill(G.Circle(-44, 26, 9), Pal.Red.Base, 0.7).Fill(G.Circle(36, 26, 10), Pal.Red.Base, 0.7);
    }

    /// <summary>
    /// The eyes lie around x = -6, not 0, and those of GlowEyes around -4. Keep this shift to the
    /// left when moving a pair, or it no longer sits with the rest of the face.
    /// </summary>
    static void Buttons(Pic p, Person k)
    {
        // An ink disc of 16 under a coloured one of 12.6 leaves a rim of 3.4, as wide as the
        // thread. The thread is two crossing strokes: for x = -31 they run from (-35, -4) to (-27,
        // 4) and from (-27, -4) to (-35, 4).
        foreach (var (x, t) in new[] { (-31.0, Pal.Blue), (19, Pal.Red) })
            p.Fill(G.Circle(x, 0, 16), Pal.Ink).Fill(G.Circle(x, 0, 12.6), t.Base).Line("M" + G.N(x - 4) + " -4L" + G.N(x + 4) + " 4M" + G.N(x + 4) + " -4L" + G.N(x - 4) + " 4", "#FFFFFF", 3.4);
    }

    static void WolfHood(Pic p, Person k)
    {
        // Ears first, each with its darker inside on top, so that the cowl and then the wolf's
        // face can lie over their lower ends.
        p.Two(G.Poly(new(-70, -56), new(-82, -122), new(-22, -92)), Pal.Stone, 8).Two(G.Poly(new(24, -94), new(86, -122), new(78, -54)), Pal.Stone, 8)
            .Fill(G.Poly(new(-62, -70), new(-70, -102), new(-38, -86)), Pal.Stone.Deep).Fill(G.Poly(new(40, -88), new(74, -102), new(68, -68)), Pal.Stone.Deep);
        Hats.Cowl(p, k);
        // the wolf's face looks out over hers
        p.Two(G.Blob(new(-44, -48), new(-30, -90), new(4, -98), new(38, -88), new(50, -46), new(26, -40), new(4, -22), new(-20, -40)), Pal.Stone, 8).Fill(G.Ellipse(3, -30, 10, 8), Pal.Ink);
        p.Fill(G.Blob(new(-30, -66), new(-18, -72), new(-8, -62), new(-20, -58)), Pal.FireYellow).Fill(G.Blob(new(14, -62), new(26, -72), new(36, -64), new(26, -58)), Pal.FireYellow);
        p.Fill(G.Poly(new(-30, -42), new(-18, -40), new(-24, -24)), "#FFFFFF").Fill(G.Poly(new(26, -40), new(38, -42), new(32, -24)), "#FFFFFF");
    }

    /// <summary>
    /// Takes the place of the head outline through the Shape slot. It paints with Pal.Stone and
    /// does not read k.Skin, so changing Skin in the entry leaves this face as it is.
    /// </summary>
    static void StoneFace(Pic p, Person k)
    {
        p.Two(G.Round(0.35, new(-20, -64), new(30, -68), new(60, -34), new(66, 16), new(42, 52), new(-6, 62), new(-50, 50), new(-68, 12), new(-58, -38)), Pal.Stone, 11);
        p.Line(G.Line(new(38, -40), new(28, -22), new(38, -10)), Pal.Stone.Deep, 5).Line(G.Line(new(-52, 24), new(-40, 32), new(-42, 46)), Pal.Stone.Deep, 5);
    }

    static void MossHair(Pic p, Person k)
    {
        // The seven circles are joined into one path string, so that Two handles the moss as a
        // single cushion and not as seven balls.
        p.Two(string.Concat(new[] { (-54.0, -34.0, 22.0), (-34, -62, 24), (-2, -74, 27), (34, -66, 25), (58, -38, 22), (10, -50, 22),
            (-24, -44, 18) }.Select(c => G.Circle(c.Item1, c.Item2, c.Item3))),
            Pal.Green, 8);
        // The stalk ends at (14, -120), where the flower, centred on (18, -118), hides its tip.
        p.Line(G.Curve(new(6, -96), new(4, -112), new(14, -120)), Pal.Green.Deep, 5);
        Hats.Flower(p, 18, -118, 16, Pal.Pink);
    }

    static void GlowEyes(Pic p, Person k)
    {
        // Going from large and dark to small and white is what makes the eyes glow; reversed, the
        // big ellipse would cover the others. The person is not consulted, so Iris has no effect
        // with these eyes.
        foreach (double x in new[] { -28.0, 20 }) p.Fill(G.Ellipse(x, 2, 17, 15), Pal.Blue.Deep).Fill(G.Ellipse(x, 2, 13, 11), Pal.Blue.Light).Fill(G.Ellipse(x, 1, 7, 6), "#FFFFFF");
    }

    static void BreadBuns(Pic p, Person k)
    {
        foreach (var (x, y, r) in new[] { (-58.0, -26.0, 27.0), (62, -24, 28), (2, -78, 46) })
        {
            p.Two(G.Ellipse(x, y, r, r * 0.84), Crust, 8);
            // Three slanting cuts, spaced and sized by r so that they fit both small and large
            // buns. On the top bun, with r = 46, the middle one runs from (-2.6, -101) to (6.6,
            // -82.6), and its neighbours lie 19.3 to either side.
            for (int i = -1; i < 2; i++) p.Line(G.Line(new(x + i * r * 0.42 - r * 0.1, y - r * 0.5), new(x + i * r * 0.42 + r * 0.1, y - r * 0.1)), Crust.Light, 6);
        }
        p.Inside(G.Ellipse(0, 0, 55, 58), G.Circle(-14, 18, 12), "#FFFFFF", 0.85);
    }

    static void BadgerHair(Pic p, Person k)
    {
        // Kept in a variable because it serves four times: once to paint the hair and three times
        // as the limit for a white streak. The streaks are drawn too long on purpose, the middle
        // one up to y -100 against -84 for the hair, and Inside trims them to the edge.
        string hair = G.Round(0.9, new(-62, 8), new(-68, -34), new(-42, -72), new(2, -84), new(46, -72), new(70, -32), new(66, 14), new(50, -14), new(30, -34),
            new(0, -40), new(-30, -32), new(-50, -14));
        p.Two(hair, Folk.Black, 8).Inside(hair, G.Poly(new(-16, -100), new(20, -100), new(14, -20), new(-8, -20)), "#FFFFFF")
            .Inside(hair, G.Poly(new(-70, -60), new(-52, -78), new(-40, -20), new(-60, -10)), "#FFFFFF")
            .Inside(hair, G.Poly(new(58, -78), new(76, -60), new(64, -6), new(46, -20)), "#FFFFFF");
    }

    /// <summary>
    /// The corners reach further out than the middle of each side, for example x -106 against -96
    /// on the left, which gives the drawn-in edges of a stuffed pillow.
    /// </summary>
    static void PillowCollar(Pic p, Person k) => p
        .Two(G.Round(0.6, new(-104, 44), new(-60, 52), new(0, 60), new(64, 52), new(108, 42), new(100, 80), new(108, 118), new(60, 108), new(0, 114), new(-58, 108),
            new(-106, 118), new(-96, 80)),
            Pal.White, 9).Line(G.Curve(new(-70, 70), new(-40, 80), new(-10, 78)), Pal.White.Shade, 5).Line(G.Curve(new(30, 86), new(52, 80), new(74, 84)), Pal.White.Shade, 5);

    static void FoxMask(Pic p, Person k)
    {
        p.Two(G.Poly(new(-62, -34), new(-72, -112), new(-14, -72)), Pal.Orange, 7).Two(G.Poly(new(18, -74), new(78, -112), new(68, -32)), Pal.Orange, 7)
            .Fill(G.Poly(new(-56, -52), new(-61, -88), new(-32, -68)), Folk.Black.Base).Fill(G.Poly(new(36, -70), new(67, -88), new(62, -50)), Folk.Black.Base);
        // The mask comes after the ears to cover their lower ends. It reaches down to y 58, over
        // the place of the mouth, and hero 109 accordingly has Faces.None there.
        p.Two(G.Blob(new(-64, -20), new(-40, -60), new(2, -66), new(46, -60), new(68, -18), new(40, 28), new(2, 54), new(-8, 58), new(-18, 52), new(-42, 28)), Pal.Orange, 9);
        p.Fill(G.Blob(new(-60, 0), new(-34, 8), new(-8, 38), new(-8, 56), new(-20, 50), new(-44, 24)), Pal.White.Base)
            .Fill(G.Blob(new(64, 2), new(36, 8), new(0, 38), new(-2, 56), new(10, 50), new(44, 26)), Pal.White.Base).Fill(G.Ellipse(-6, 52, 11, 8), Pal.Ink);
        // A cord and a tassel on each side. The tassel starts at y 22 while the cord runs to 24,
        // so the overlap leaves no gap.
        foreach (double x in new[] { -68.0, 74 })
            p.Line(G.Line(new(x, 0), new(x, 24)), Pal.Yellow.Shade, 5)
                .Fill(G.Round(0.7, new(x - 8, 22), new(x + 8, 22), new(x + 10, 50), new(x - 10, 50)), Pal.Yellow.Base);
    }

    static void HighCollar(Pic p, Person k) =>
        p.Two(G.Round(0.7, new(-96, 110), new(-112, 6), new(-70, 30), new(-44, 66), new(0, 80), new(46, 66), new(76, 30), new(118, 6), new(102, 110)), Pal.Purple, 10)
            .Line(G.Line(new(-106, 12), new(-90, 100)), Pal.Yellow.Base, 6).Line(G.Line(new(112, 12), new(96, 100)), Pal.Yellow.Base, 6);

    static void WoodenFace(Pic p, Person k)
    {
        string face = G.Round(0.8, new(0, -66), new(42, -56), new(60, -14), new(56, 26), new(34, 54), new(-4, 62), new(-42, 54), new(-60, 26), new(-60, -14), new(-42, -56));
        // The ear is painted before the face, so only its outer part shows. Both take Pal.Hide and
        // not k.Skin, so they have to be recoloured together, here.
        p.Two(G.Ellipse(60, 6, 13, 17), Pal.Hide, 5).Two(face, Pal.Hide, 9);
        // the seams of the puzzle, and the hole where a piece should be
        p.Inside(face, "M-64 -31H-26C-32 -42 -8 -42 -14 -31H70V-27H-14C-8 -38 -32 -38 -26 -27H-64Z", Pal.Wood.Deep).Inside(face, "M-4 -70H0V-31H-4Z", Pal.Wood.Deep)
            .Inside(face, "M-64 27H-20V31H-64Z", Pal.Wood.Deep);
        // The hole is painted twice, in ink and then in brown about 4 units smaller, which leaves
        // a dark rim. Both paths run on to x 70, beyond the cheek, and are cut off at the edge of
        // the face.
        p.Inside(face, "M10 12H26C21 0 43 0 38 12H70V60H36C41 48 19 48 24 60H10V42C-3 47 -3 25 10 30Z", Pal.Ink)
            .Inside(face, "M14 16H30C26 5 39 5 35 16H70V56H41C42 42 17 42 20 56H14V37C2 41 2 31 14 34Z", "#7A4530");
    }

    /// <summary>
    /// The skin of hero 104. Like Crust and Night it has to be declared before All, which reads it.
    /// </summary>
    static readonly Tone Sackcloth = new("#F1DDB0", "#DDBE84", "#B18E58", "#775A38");

    /// <summary>
    /// Painters are stored as delegates, so a slot accepts a shared one, one from above or a
    /// lambda, as for the mouth of hero 106. Higher headwear tends to come with a larger Drop and a
    /// smaller Zoom: FlaskHat reaches y -128 and has 18 and 0.9, MoonCap reaches only -96 and has 6
    /// and no Zoom. Check both when a hat changes height.
    /// </summary>
    public static readonly Hero[] All =
    [
        new(100, Hero.Legend, new() { Skin = Folk.Pale, Hair = Folk.Grey, Cut = Hair.Swept, Behind = Hair.OnePlait, Hat = MoonCap, Eyes = Faces.Sleepy, Lashes = true,
            Cloth = Night, Trim = Pal.White, Garment = Garments.Shawl },
            "Lantern", Style.Cast) { Drop = 6 },
        new(101, Hero.Legend, new() { Skin = Folk.Pale, Hair = Pal.Blue, Cut = Hair.Fringe, Hat = FlaskHat, Iris = "#37A6E8", Mouth = Faces.Grin, Cloth = Pal.Blue,
            Trim = Pal.Ice, Garment = Garments.Vest, Size = 0.88 },
            "Flask", Style.Cast) { Drop = 18, Zoom = 0.9 },
        new(102, Hero.Legend, new() { Skin = Folk.Tan, Hair = Folk.Grey, Shape = Heads.Long, Cut = Hair.Parted, Hat = RulerCrown, Eyes = Faces.Stern, Iris = "#57AEE0",
            Lashes = true, Mouth = Faces.Frown, Cloth = Pal.Iron, Trim = Pal.Yellow, Garment = Garments.Suit },
            "Staff", Style.Cast) { Drop = 16, Zoom = 0.92 },
        new(103, Hero.Legend, new() { Skin = Folk.Pale, Hair = Folk.Ginger, Cut = Hair.Sides, Hat = CloverBowler, Mouth = GoldTooth, Iris = "#5FB548", Cloth = Pal.Green,
            Trim = Pal.Yellow, Garment = Garments.Suit },
            "Staff", Style.Cast) { Drop = 14, Zoom = 0.93 },
        new(104, Hero.Legend, new() { Skin = Sackcloth, Hair = Folk.Blond, Cut = Hair.Fringe, Hat = Crow, HatTone = Pal.Blue, Eyes = Buttons, Glasses = ScarecrowFace,
            Mouth = Faces.None, Cloth = Pal.Red, Trim = Pal.Hide, Garment = Garments.Checks, Hands = Folk.Blond },
            "Hoe") { Drop = 18, Zoom = 0.9 },
        new(105, Hero.Legend, new() { Skin = Folk.Tan, Hair = Folk.Black, Mark = WolfHood, HatTone = Pal.Stone, Eyes = Faces.Narrow, Iris = "#FFC93C", Lashes = true,
            Mouth = Faces.Frown, Cloth = Pal.Brick, Trim = Pal.Stone },
            "Spear") { Drop = 16, Zoom = 0.92 },
        new(106, Hero.Legend, new() { Skin = Pal.Stone, Shape = StoneFace, Hat = MossHair, Eyes = GlowEyes,
            Mouth = (p, k) => p.Line(G.Line(new(-18, 34), new(8, 34)), Pal.Stone.Deep, 6), Cloth = Pal.Stone, Trim = Pal.Green, Sleeves = Pal.Stone,
            Garment = Garments.Plain, Wide = 1.2, Size = 0.85 },
            "Club") { Drop = 18, Zoom = 0.9 },
        new(107, Hero.Legend, new() { Skin = Folk.Pale, Hair = Crust, Shape = Heads.Chubby, Cut = Hair.Swept, Mark = BreadBuns, Iris = "#B0703A", Lashes = true,
            Cloth = Pal.White, Trim = Pal.Red, Garment = Garments.Apron, Wide = 1.2 },
            "Roller") { Drop = 12, Zoom = 0.95 },
        new(108, Hero.Legend, new() { Skin = Folk.Tan, Hair = Folk.Black, Hat = BadgerHair, Behind = PillowCollar, Eyes = Faces.Sleepy, Iris = "#5FB548",
            Cloth = Pal.Teal, Trim = Pal.White, Garment = Garments.Stripes },
            "Staff", Style.Cast),
        new(109, Hero.Legend, new() { Skin = Folk.Tan, Hair = Folk.Black, Behind = HighCollar, Mark = FoxMask, Eyes = Faces.Narrow, Iris = "#FFC93C", Mouth = Faces.None,
            Cloth = Pal.Purple, Trim = Pal.Yellow, Garment = Garments.Robe },
            "Fan", Style.Cast) { Drop = 12, Zoom = 0.94 },
        new(110, Hero.Legend, new() { Skin = Pal.Wood, Hair = Folk.Black, Shape = WoodenFace, Cut = Hair.Crop, Iris = "#5FB548", Cloth = Pal.Blue, Trim = Pal.Yellow,
            Garment = Garments.Suit },
            "Mallet"),
    ];
}
