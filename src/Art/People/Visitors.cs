/*
 * Keeps the looks of buyers, strangers and a night visitor in one table and turns them, with a
 * balloon and a ghost, into animated rigs. Rigs passes the table rows to Human.Rig, while Balloon
 * and Ghost put together bones, slots, skins and timed keys by hand. The small painting methods
 * sit in the table as delegates that receive the picture and the person. Later shapes cover
 * earlier ones, and y grows downwards, so up is negative. Wardrobe.Add answers one sprite name for
 * equal pictures. Lanterns and the balloon's skins share the Sewers table and Envelope, so night
 * and day match.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>Who comes by: buyers of the side villages, strangers with something to give, and what floats.</summary>
static class Visitors
{
    /// <summary>
    /// The bird is built around its own origin and then set at (88, 36), so those two numbers move
    /// all of it. In the eye the white of radius 5 must come before the pupil of 2.4, which would
    /// otherwise vanish under it.
    /// </summary>
    static void Parrot(Pic p, Person k) => p.Add(new Pic().Two(G.Blob(new(-8, -26), new(16, -20), new(18, 6), new(8, 34), new(-2, 22), new(-16, 4)), Pal.Red, 6)
        .Two(G.Blob(new(2, -6), new(18, -4), new(16, 20), new(6, 22)), Pal.Green, 4)
        .Fill(G.Blob(new(-12, -18), new(-26, -10), new(-18, 0), new(-10, -4)), Pal.Yellow.Base).Fill(G.Circle(-4, -15, 5), "#FFFFFF")
        .Fill(G.Circle(-5, -15, 2.4), Pal.Ink).Outline(4.5),
        88, 36);
    /// <summary>
    /// Needs a torso that is already painted: the garment of Buyer/Autumn calls Garments.Vest.Torso
    /// first and this second, or the vest could cover it.
    /// </summary>
    static void Wallet(Pic p, Person k) => p.Two(G.Rect(4, -8, 20, 14, 3), Pal.Brick, 3).Fill(G.Rect(8, -14, 9, 8, 1), Pal.Green.Light).Fill(G.Circle(20, -1, 2.4), Pal.Yellow.Base);
    static void UpwardScarf(Pic p, Person k) => p.Two(G.Round(0.9, new(40, 50), new(86, 10), new(78, -40), new(104, -84), new(118, -76), new(102, -30), new(108, 20), new(58, 72)), Pal.Orange, 7);
    static void LowHat(Pic p, Person k)
    {
        p.Two(G.Round(0.85, new(-54, -4), new(-36, -64), new(-10, -108), new(34, -130), new(70, -108), new(42, -96), new(54, -50), new(62, -4)), Pal.Purple, 9)
            .Two(G.Round(0.9, new(-52, -20), new(4, -32), new(60, -20), new(62, -4), new(4, -12), new(-54, -4)), Pal.Green, 4);
        // The brim comes last to hide the lower edges of crown and band, which end between y -12
        // and -4, while the brim starts around y -14.
        p.Two(G.Blob(new(-100, 6), new(-54, -10), new(4, -14), new(66, -8), new(108, 10), new(60, 14), new(4, 6), new(-50, 14)), Pal.Purple, 6);
    }

    // packs are drawn around the middle of the back
    static void Cat(Pic p, Person k) => p.Line(G.Curve(new(-10, 14), new(18, 28), new(34, 34)), Pal.Red.Base, 3)
        .Add(new Pic().Line(G.Curve(new(16, 10), new(28, -4), new(22, -18)), Pal.Ink, 8).Two(G.Blob(new(-10, -6), new(14, -8), new(18, 12), new(-12, 12)), Folk.Black, 4)
            .Two(G.Poly(new(-18, -14), new(-16, -28), new(-8, -20)), Folk.Black, 2).Two(G.Poly(new(-2, -20), new(4, -28), new(5, -14)), Folk.Black, 2)
            .Two(G.Circle(-6, -11, 12), Folk.Black, 3).Fill(G.Circle(-10, -12, 2.6), Pal.Yellow.Base).Fill(G.Circle(-2, -12, 2.6), Pal.Yellow.Base),
            42, 38);
    /// <summary>
    /// The lid reaches from y -32 to -14 and laps over the pot's top edge at -20, so it has to
    /// follow the pot.
    /// </summary>
    static void PotPack(Pic p, Person k) => p.Two(G.Blob(new(-24, -20), new(24, -20), new(36, 4), new(26, 28), new(-20, 28), new(-30, 4)), Pal.Iron, 6)
        .Two(G.Round(0.8, new(-28, -22), new(2, -32), new(32, -22), new(32, -14), new(-28, -14)), Pal.Stone, 4).Fill(G.Circle(2, -33, 5), Pal.Red.Base)
        .Rod(new(26, -28), new(42, -48), 4, Pal.Wood);
    /// <summary>
    /// The four lumps are joined into one path, so a single call shades them as one heap. They come
    /// before the cart: their centres lie between y 2 and 9 with radius 10, and the cart's side,
    /// from y 8 down, hides their lower halves.
    /// </summary>
    static void CoalCart(Pic p, Person k) => p.Rod(new(6, 6), new(40, 16), 4, Pal.Wood)
        .Two(string.Concat(new[] { (44.0, 8.0), (58, 2), (72, 6), (84, 9) }.Select(c => G.Circle(c.Item1, c.Item2, 10))), Folk.Black, 4)
        .Two(G.Poly(new(32, 8), new(96, 8), new(88, 34), new(40, 34)), Pal.Wood, 4).Fill(G.Circle(64, 38, 13), Pal.DarkWood.Base)
        .Fill(G.Circle(64, 38, 5), Pal.Hide.Base);

    /// <summary>
    /// The colour is taken from HatTone although this is worn as a Mark, so whoever wears it has to
    /// set HatTone even without a Hat, as Stranger/1 and Visitor/Moonkeeper do. The outline returns
    /// along an arch with its top at y -40, which leaves the face free.
    /// </summary>
    static void Veil(Pic p, Person k) =>
        p.Two(G.Blob(new(2, -84), new(56, -66), new(80, -10), new(86, 70), new(50, 84), new(50, 10), new(34, -28), new(-4, -40), new(-38, -28), new(-52, 10),
            new(-56, 80), new(-88, 70), new(-76, -14), new(-50, -68)),
            k.HatTone, 8);
    /// <summary>
    /// Both cheeks are cut to the ellipse of the face. The left one reaches x -54 at y 24, where
    /// that ellipse is only about 51 wide, so without the cut it would stick out.
    /// </summary>
    static void RedCheeks(Pic p, Person k) => p.Inside(G.Ellipse(0, 0, 56, 58), G.Ellipse(-38, 24, 16, 12), Pal.Red.Base, 0.8)
        .Inside(G.Ellipse(0, 0, 56, 58), G.Ellipse(28, 24, 17, 12), Pal.Red.Base, 0.8);
    /// <summary>
    /// The veil covers this part of the brow, so the moon has to follow it. The path goes out along
    /// a wide arc and returns to its start along a tighter one; the sliver between the two is the
    /// crescent.
    /// </summary>
    static void CrescentBrow(Pic p, Person k) { Veil(p, k); p.Fill("M4 -42A20 20 0 1 1 -22 -62A16 16 0 1 0 4 -42Z", Pal.FireYellow); }

    /// <summary>
    /// Name becomes the rig's name and is the key for Look, so it has to be unique: with two rows
    /// of one name, Look would only ever find the first. Held names the thing carried, or is null
    /// where there is none.
    /// </summary>
    static readonly (string Name, Person Look, string? Held)[] People =
    [
        ("Buyer/Autumn", new() { Eyes = Faces.Plain, Skin = Folk.Tan, Hair = Folk.Chestnut, Cut = Hair.Fringe, Hat = Hats.Straw, HatTone = Pal.Orange,
            Garment = new(Garments.Vest.Bust, (p, k) => { Garments.Vest.Torso(p, k); Wallet(p, k); }), Cloth = Pal.Yellow, Trim = Pal.Brick, Wide = 1.1 },
            "Basket"),
        ("Buyer/Forge", new() { Eyes = Faces.Plain, Skin = Folk.Pale, Hair = Folk.Ginger, Cut = Hair.Crop, Beard = Beards.Short, Mouth = Faces.Hidden,
            Garment = Garments.Armour, Cloth = Pal.Red, Trim = Pal.Stone, Hands = Pal.Iron },
            "Helmet"),
        ("Buyer/SkyIsland", new() { Eyes = Faces.Plain, Skin = Folk.Pale, Hair = Folk.Blond, Cut = Hair.Swept, Behind = UpwardScarf,
            Hat = (p, k) => { Hats.Wrap(p, k); Hats.Goggles(p, k); }, HatTone = Pal.DarkWood, Cloth = Pal.Hide, Trim = Folk.Fur,
            Scarf = Pal.Orange, Hands = Pal.DarkWood },
            null),
        ("Buyer/Sea", new() { Eyes = Faces.Plain, Skin = Folk.Brown, Hair = Folk.Black, Cut = Hair.Crop, Beard = Beards.Thin, Hat = Seafolk.SailorHat, Mark = Parrot,
            Garment = Garments.Stripes, Cloth = Pal.White, Trim = Pal.Blue, Legs = Pal.Blue },
            null),
        ("Buyer/Forest", new() { Eyes = Faces.None, Skin = Folk.Pale, Hair = Folk.Black, Cut = Hair.Bob, Hat = LowHat, Garment = Garments.Robe, Cloth = Folk.Black,
            Trim = Pal.Purple, Pack = Cat, Size = 0.84 },
            null),
        ("Buyer/Wish", new() { Eyes = Faces.Shut, Lashes = true, Skin = Folk.Tan, Hair = Folk.Chestnut, Cut = Hair.Swept, Back = Hair.Long, Hat = Hats.Flowers,
            Garment = Garments.Robe, Cloth = Pal.White, Trim = Pal.Pink, Boots = Folk.Tan },
            null),
        ("Buyer/Dragon", new() { Eyes = Faces.Plain, Lashes = true, Skin = Folk.Dark, Hair = Folk.Grey, Shape = Heads.Chubby, Cut = Hair.Swept, Hat = Hats.Kerchief,
            HatTone = Pal.Green, Garment = Garments.Apron, Cloth = Pal.Brick, Trim = Pal.White, Wide = 1.15 },
            "Egg"),
        ("Stranger/0", new() { Eyes = Faces.Plain, Skin = Folk.Tan, Hair = Folk.Black, Shape = Heads.Chubby, Cut = Hair.Crop, Beard = Beards.Curled, Hat = Hats.Kerchief,
            HatTone = Pal.White, Garment = Garments.Apron, Cloth = Pal.Orange, Trim = Pal.White, Pack = PotPack },
            "Ladle"),
        ("Stranger/1", new() { Eyes = Faces.Plain, Lashes = true, Skin = Folk.Pale, Hair = Folk.Black, Cut = Hair.Parted,
            Mark = (p, k) => { RedCheeks(p, k); Veil(p, k); }, HatTone = Folk.Black, Garment = Garments.Shawl, Cloth = Pal.Iron, Trim = Folk.Black, Pack = CoalCart },
            null),
        ("Stranger/2", new() { Eyes = Faces.Plain, Skin = Folk.Brown, Hair = Folk.Black, Cut = Hair.Wild, Hat = Hats.Cap, HatTone = Pal.Teal, HatTrim = Pal.Teal,
            Garment = Garments.Vest, Cloth = Pal.Purple, Trim = Pal.Yellow, Scarf = Pal.Red, Boots = Pal.Hide },
            "ViolinCase"),
        ("Visitor/Moonkeeper", new() { Eyes = Faces.Bright, Iris = "#8E5BE0", Lashes = true, Skin = Folk.Dark, Hair = Folk.Grey, Cut = Hair.Parted, Mark = CrescentBrow,
            HatTone = Folk.Grey, Garment = Garments.Robe, Cloth = Pal.Purple, Trim = Folk.Grey, Boots = Folk.Dark },
            "MoonStaff"),
    ];

    /// <summary>
    /// The match is exact and case-sensitive, and a name that is not in the table throws
    /// InvalidOperationException.
    /// </summary>
    public static Person Look(string name) => People.First(v => v.Name == name).Look;

    /// <summary>
    /// The list is built in full before it is returned, so the balloon's and the ghost's sprites
    /// are in `things` by then; reading its Drawings earlier would miss them. Held also decides the
    /// moves: MoonStaff brings the casting moves of battle, and anything else, null included, the
    /// visiting ones.
    /// </summary>
    public static IEnumerable<RigData> Rigs(Wardrobe folk, Wardrobe things) =>
    [
        .. People.Select(v => Human.Rig(v.Name, folk, v.Held == "MoonStaff" ? BattleMoves.Of(Style.Cast) : VillageMoves.Visiting, [("0", v.Look)], v.Held)),
        Balloon("Balon", things, 200, isVisitor: true), Ghost(things),
    ];

    /// <summary>
    /// The last key equals the first, so the motion can repeat without a jump. Height is negated to
    /// go up: Bob(4, 9) stands at 0, at -9 after 2 s and at 0 again after 4 s. Seconds has to be
    /// the length of the animation it is used in.
    /// </summary>
    static RigKey2[] Bob(double seconds, double height, double wide = 0) => [new(0, 0, 0), new((float)seconds / 2, (float)wide, (float)-height), new((float)seconds, 0, 0)];
    /// <summary>
    /// Starts at the negative end: Sway(4, 2) gives -2, 2 and -2 at 0, 2 and 4 s. A negative angle
    /// starts from the other end, which is how the balloon's basket and the ghost's far hand move
    /// against the body.
    /// </summary>
    static RigKey[] Sway(double seconds, double angle) => [new(0, (float)-angle), new((float)seconds / 2, (float)angle), new((float)seconds, (float)-angle)];

    /// <summary>
    /// The number names both the skin and the lantern drawing of a village, so a new row brings the
    /// two together. Number 0 is left out because it is the red and yellow balloon, which Balloon
    /// puts into the default skin and Lanterns prepends.
    /// </summary>
    static readonly (int Village, Tone Cloth, Tone Stripe)[] Sewers =
        [(1, new("#FFFDF2", "#FBEFD2", "#E4CFA4", "#8A6E58"), Pal.Purple), (2, Ground.Azure, Ground.Scarlet),
        (3, new("#FFC4D4", "#F5829E", "#C85478", "#7C2F58"), new("#FFFFFF", "#FFF6E6", "#F0D4C8", "#94707C"))];

    /// <summary>
    /// One outline both fills the bag and clips what is painted on it, so stripes and lantern light
    /// follow a change of its shape.
    /// </summary>
    static readonly string Bag = G.Blob(new(0, -190), new(58, -170), new(76, -112), new(44, -52), new(14, -26), new(-14, -26), new(-44, -52), new(-76, -112), new(-58, -170));

    static Pic Envelope(Tone cloth, Tone stripe)
    {
        // Being cut to the bag, the stripe may overshoot it, with its top at y -200 against the
        // bag's -190. The second shape shares the first one's right edge, so it shades that side
        // only.
        var bag = new Pic().Two(Bag, cloth, 12).Inside(Bag, G.Blob(new(-20, -200), new(20, -200), new(30, -110), new(12, -20), new(-12, -20), new(-30, -110)),
            stripe.Base).Inside(Bag, G.Blob(new(2, -200), new(20, -200), new(30, -110), new(12, -20), new(4, -20), new(14, -110)), stripe.Shade);
        // Patches are not clipped, so their places must lie well within the bag. Each is drawn
        // around its own middle, then moved and turned; the white seam runs 4 inside the edges.
        foreach (var (x, y, turn, t) in new[] { (-44.0, -116.0, 14.0, Pal.Blue), (46, -88, -18, Pal.Green) }) bag.Add(new Pic().Fill(G.Rect(-15, -13, 30, 26, 4), t.Base)
            .Line(G.Rect(-11, -9, 22, 18, 2), "#FFFFFF", 2.4),
            x, y, turn);
        return bag.Line(G.Curve(new(-52, -138), new(-44, -160), new(-28, -174)), cloth.Light, 8);
    }

    /// <summary>By night its flame lights the cloth from within, and all colours are seen.</summary>
    static Pic Lantern(Tone cloth, Tone stripe)
    {
        // Only Base and Shade are lifted. The `with` makes a copy, so the shared palette tones
        // stay as they are by day.
        Tone Lit(Tone t) => t with { Base = Pal.Mix(t.Base, t.Light, 0.2), Shade = Pal.Mix(t.Shade, t.Base, 0.6) };
        // The light is centred at y -62, low in a cloth that spans -190 to -26. It fades from 0.8
        // through 0.42 to nothing at its rim, so it shows no edge of its own.
        return new Pic { Shines = true }.Add(Envelope(Lit(cloth), Lit(stripe)), 0, 0)
            .Inside(Bag, G.Ellipse(0, -62, 78, 84), Defs.Radial((0, "#FFF0B0", 0.8), (0.35, "#FFD060", 0.42), (1, "#FFB040", 0)));
    }

    /// <summary>What each village sees of it by night, under the village's number.</summary>
    internal static IEnumerable<Drawing> Lanterns =>
        from sewer in Sewers.Prepend((Village: 0, Cloth: Pal.Red, Stripe: Pal.Yellow)) select new Drawing($"Balloon/Shine{sewer.Village}",
            () => Lantern(sewer.Cloth, sewer.Stripe)) { Shining = true, Glow = 3 };

    /// <summary>A patched balloon with a basket; the gifts are a slot of their own, so that it can leave empty.</summary>
    /// <param name="high">How high the basket hangs; the shadow is the smaller for it.</param>
    /// <param name="isVisitor">It comes to the villages, and each has mended it with what it had.</param>
    public static RigData Balloon(string name, Wardrobe sprites, float high = 150, bool isVisitor = false)
    {
        // The ropes begin at y -30, under the cloth and the wooden bar at -32 to -22; both are
        // painted later and hide the upper ends.
        Pic Sewn(Tone cloth, Tone stripe) => new Pic().Line(G.Line(new(-20, -30), new(-22, 16)), Pal.DarkWood.Deep, 4)
            .Line(G.Line(new(20, -30), new(22, 16)), Pal.DarkWood.Deep, 4).Add(Envelope(cloth, stripe), 0, 0)
            .Fill(G.Rect(-18, -32, 36, 10, 4), Pal.DarkWood.Base).Outline(4);
        var basket = new Pic().Two(G.Round(0.5, new(-28, 12), new(28, 12), new(23, 48), new(-23, 48)), Pal.Hide, 6)
            .Line(G.Line(new(-25, 24), new(25, 24)), Pal.Hide.Deep, 3).Line(G.Line(new(-24, 36), new(24, 36)), Pal.Hide.Deep, 3)
            .Two(G.Rect(-32, 8, 64, 9, 4), Pal.Wood, 3);
        // The gifts reach down to y 14 and the basket's rim starts at 8, so they only seem to
        // stand in the basket while their slot is drawn before it.
        var gifts = new Pic().Two(G.Rect(-22, -8, 24, 22, 3), Pal.Blue, 4).Fill(G.Rect(-12, -8, 5, 22), Pal.Yellow.Base).Two(G.Rect(2, -2, 20, 16, 3), Pal.Green, 4)
            .Fill(G.Rect(10, -2, 4, 16), Pal.Red.Base).Two(G.Blob(new(-10, -8), new(-20, -18), new(-9, -15), new(2, -18)), Pal.Yellow, 2);
        // The minus sets the basket against the body: at the start of Idle the body is turned by
        // -2 and the basket by 3.
        RigBoneKeys Swing(double s, double a) => new("Basket") { Turn = [.. Sway(s, -a)] };
        // Both radii are divided by the height, so it must be above zero: at 200 the ellipse has
        // radii 33 and 9, at 150 they are 44 and 12. The shift grows with the height: Shadow(0.6)
        // at 200 lies at (120, 27.6) from its bone, Shadow(-0.1) at (-20, -4.6).
        Pic Shadow(double aside) => new Pic().Fill(G.Ellipse(aside * high, 0.23 * aside * high, 6600 / high, 1800 / high), "#5B7FC0", 0.38);
        // on the calm snow in the east of Quarrel and Warmwater it would lie there alone
        RigAttachment[] Shadows(int village) => village is 2 or 3 ? [new("Shadow", "Shadow", sprites.Add("ShadowBelow", Shadow(-0.1)))] : [];
        // Slots go from back to front. Village skins hold just the cloth and, for 2 and 3, another
        // shadow; basket and gifts are listed in the default skin alone. Leave is the one
        // animation that does not end on its first keys: it dips by 10, climbs to -420 and stays
        // there while the shadow shrinks to a fifth. Empty is Idle with the Gift slot cleared by a
        // null key at 0.
        return new(name,
            [new("Root", null, 0, 0), new("Shadow", "Root", (float)(Iso.Away.X * high * 0.3), (float)(Iso.Away.Y * high * 0.3)), new("Body", "Root", 0, -high), new("Basket", "Body", 0, 0)],
            [new("Shadow", "Shadow", "Shadow"), new("Gift", "Basket", "Gift"), new("Basket", "Basket", "Basket"), new("Body", "Body", "Body")],
            [new("default", [new("Shadow", "Shadow", sprites.Add("Shadow", Shadow(0.6))), new("Body", "Body", sprites.Add("Balloon", Sewn(Pal.Red, Pal.Yellow))),
                new("Basket", "Basket", sprites.Add("Basket", basket.Outline(4))), new("Gift", "Gift", sprites.Add("Gifts", gifts.Outline(4)))]),
                .. Sewers.Take(isVisitor ? Sewers.Length : 0)
                    .Select(sewer => new RigSkin($"{sewer.Village}",
                        [new("Body", "Body", sprites.Add($"Balloon{sewer.Village}", Sewn(sewer.Cloth, sewer.Stripe))), .. Shadows(sewer.Village)]))],
            [
                new("Idle", 4, [new("Body") { Turn = [.. Sway(4, 2)], Move = [.. Bob(4, 9)] }, Swing(4, 3)]),
                new("Walk", 3, [new("Body") { Turn = [new(0, 5), new(1.5f, 8), new(3, 5)], Move = [.. Bob(3, 8)] }, Swing(3, 6)]),
                new("Empty", 4, [new("Body") { Turn = [.. Sway(4, 2)], Move = [.. Bob(4, 9)] }, Swing(4, 3)]) { Slots = [new("Gift") { Attachments = [new(0, null)] }] },
                new("Leave", 2.4f, [new("Body") { Turn = [new(0, 0), new(2.4f, 8)], Move = [new(0, 0, 0), new(0.4f, 0, 10), new(2.4f, -60, -420)] },
                    new("Shadow") { Scale = [new(0, 1, 1), new(2.4f, 0.2f, 0.2f)] }]) { Slots = [new("Gift") { Attachments = [new(0, null)] }] },
            ]);
    }

    /// <summary>Shy, round, with a moon on its belly.</summary>
    static RigData Ghost(Wardrobe sprites)
    {
        string sheet = G.Blob(new(0, -74), new(34, -60), new(44, -20), new(46, 12), new(34, 4), new(22, 16), new(8, 6), new(-6, 16), new(-20, 5), new(-34, 14), new(-42, -18), new(-34, -60));
        var body = new Pic().Two(sheet, Pal.White, 8).Fill("M12 -14A15 15 0 1 1 -10 -26A12 12 0 1 0 12 -14Z", Pal.Yellow.Base).Outline(4);
        // One picture serves both hands; the wardrobe answers the same sprite name when it is
        // added again.
        var hand = new Pic().Two(G.Blob(new(-4, -8), new(8, -6), new(8, 12), new(0, 18), new(-8, 10)), Pal.White, 4).Outline(4);
        // Both faces share the blush and the places of the eyes, so changing from one to the other
        // alters only the eyes and the mouth.
        Pic Face(bool glad)
        {
            var p = new Pic().Fill(G.Ellipse(-24, -36, 7, 4.4), "#F47BA0", 0.6).Fill(G.Ellipse(12, -36, 7, 4.4), "#F47BA0", 0.6);
            foreach (double x in new[] { -16.0, 6 })
                if (glad) p.Line(G.Curve(new(x - 5, -43), new(x, -49), new(x + 5, -43)), Pal.Ink, 3.4);
                else p.Fill(G.Ellipse(x, -45, 4, 6), Pal.Ink).Fill(G.Circle(x - 1.4, -48, 1.8), "#FFFFFF");
            return glad ? p.Fill(G.Ellipse(-5, -35, 5, 5), Pal.Ink) : p.Line(G.Curve(new(-9, -36), new(-5, -34), new(0, -36)), Pal.Ink, 2.8);
        }
        // One key at 0 holds the glad face through the whole animation. The slot starts with Shy,
        // so moves without this key show that.
        RigSlotKeys glad = new("Face") { Attachments = [new(0, "Glad")] };
        // The hands are children of Body and bob along with it, while the shadow hangs on Root and
        // stays down. Far comes before Body and Near after it, which puts one hand behind and one
        // in front. In Work the attack event falls at 0.7 s, where the body leans furthest, at
        // -14, and the hands have come down to 20 and 10; move it together with those keys.
        return new("Animal/Ghost",
            [new("Root", null, 0, 0), new("Shadow", "Root", 0, 0), new("Body", "Root", 0, -30), new("Near", "Body", -36, -22), new("Far", "Body", 38, -24)],
            [new("Shadow", "Shadow", "Shadow"), new("Far", "Far", "Hand"), new("Body", "Body", "Body"), new("Face", "Body", "Shy"), new("Near", "Near", "Hand")],
            [new("default", [new("Shadow", "Shadow", sprites.Add("Shadow", new Pic().Fill(G.Ellipse(4, 0, 30, 8), "#5B7FC0", 0.38))),
                new("Body", "Body", sprites.Add("Ghost", body)), new("Face", "Shy", sprites.Add("GhostFace", Face(false))),
                new("Face", "Glad", sprites.Add("GhostFace", Face(true))), new("Near", "Hand", sprites.Add("GhostHand", hand)),
                new("Far", "Hand", sprites.Add("GhostHand", hand))])],
            [
                new("Idle", 2.4f, [new("Body") { Move = [.. Bob(2.4, 8)], Turn = [.. Sway(2.4, 2)] }, new("Near") { Turn = [.. Sway(2.4, 10)] }, new("Far") { Turn = [.. Sway(2.4, -10)] }]),
                new("Walk", 1.2f, [new("Body") { Move = [.. Bob(1.2, 8)], Turn = [new(0, -9), new(0.6f, -12), new(1.2f, -9)] },
                    new("Near") { Turn = [new(0, -30), new(0.6f, -44), new(1.2f, -30)] }, new("Far") { Turn = [new(0, -30), new(0.6f, -44), new(1.2f, -30)] }]),
                new("Run", 0.8f, [new("Body") { Move = [.. Bob(0.8, 10)], Turn = [new(0, -16), new(0.4f, -20), new(0.8f, -16)] },
                    new("Near") { Turn = [new(0, -50), new(0.4f, -60), new(0.8f, -50)] }]),
                new("Cheer", 0.6f, [new("Body") { Move = [.. Bob(0.6, 12)], Scale = [new(0, 1.05f, 0.94f), new(0.3f, 0.96f, 1.06f), new(0.6f, 1.05f, 0.94f)] },
                    new("Near") { Turn = [new(0, 120), new(0.3f, 150), new(0.6f, 120)] },
                    new("Far") { Turn = [new(0, -120), new(0.3f, -150), new(0.6f, -120)] }]) { Slots = [glad] },
                new("Work", 1.4f, [new("Body") { Move = [.. Bob(1.4, 6)], Turn = [new(0, -6), new(0.7f, -14), new(1.4f, -6)] },
                    new("Near") { Turn = [new(0, 60), new(0.7f, 20), new(1.4f, 60)] },
                    new("Far") { Turn = [new(0, 50), new(0.7f, 10), new(1.4f, 50)] }]) { Slots = [glad], Events = [new(0.7f, "attack")] },
            ]);
    }
}
