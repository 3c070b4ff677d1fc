/*
 * Draws the props of the market's cart, each from a few shapes laid over one another from back to
 * front. All pairs each name with a function, so nothing is drawn until Make is called, and each
 * call draws anew. Y grows downwards: what stands on the ground has negative heights, what hangs
 * has positive ones. Many drawers return a bare picture that All then outlines, while Rope, Roof,
 * Map, Picture and Hat do it themselves; a new prop should get its outline in one of the two
 * places, not both.
 */
namespace Brindlemoor.Art;

/// <summary>What is sold, worn, spilled and fired at the market's cart. All of it lies on (0, 0) or hangs from there, as large as in a hand.</summary>
static class ShowProps
{
    /// <summary>
    /// The usual breadth of the outline. Some props have their own, from 1.6 for the tiny CubEye to
    /// 6 for the large Map.
    /// </summary>
    const double Line = 3.2;

    /// <summary>
    /// Lookups by name or id, such as the Door, the Goat or hero 21, run only when the prop is
    /// made, and First throws then if the entry is gone. The Pail also needs hero 21 to have a hat.
    /// The number given to ShowSet.Standing loosely follows half the breadth of the prop: 28 for
    /// the Crate, which reaches 24 to each side, and 110 for the Roof, which reaches 116.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] All =
    [
        ("Thread", Thread),
        ("Carrot", () => new Pic().Fill(G.Blob(new(16, -4), new(30, -12), new(26, -2), new(32, 6), new(16, 4)), Pal.Green.Base)
            .Two(G.Blob(new(18, -7), new(18, 7), new(-2, 5), new(-18, 0), new(-2, -6)), Pal.Orange, 3).Outline(Line)),
        ("Pot", () => ShowSet.Standing(Pot().Outline(Line), 34)), ("Bowl", () => Bowl().Outline(Line)), ("TopHat", () => TopHat().Outline(Line)), ("Slush", Slush),
        ("Bells", () => ShowSet.Standing(Bells().Outline(Line), 62)), ("Bell", () => Bell(new(), 0, 0, 1.3).Outline(Line)),
        ("CubEye", () => new Pic().Fill(G.Ellipse(0, 0, 4.6, 5), "#FFFFFF").Fill(G.Circle(-0.6, 0.4, 2.8), Pal.Ink).Outline(1.6)),
        ("Umbrella", () => Umbrella().Outline(Line)), ("Slab", () => Slab().Outline(Line)), ("Heap", () => Heap().Outline(Line)), ("Roof", Roof),
        ("Coil", () => ShowSet.Standing(Coil().Outline(Line), 34)), ("RopeLong", Rope),
        ("Knot", () => new Pic().Two(G.Circle(0, 0, 7), Pal.Hide, 3).Line(G.Line(new(-4, -4), new(4, 4)), Pal.Hide.Deep, 2.4).Outline(Line)),
        ("Stone", () => ShowSet.Standing(Stone(0).Outline(Line), 26)), ("StoneWide", () => ShowSet.Standing(Stone(1).Outline(Line), 30)),
        ("StoneFace", () => ShowSet.Standing(Stone(2).Outline(Line), 28)), ("StoneEyes", StoneEyes),
        ("Coin", () => new Pic().Two(G.Circle(0, 0, 8), Pal.Yellow, 3).Fill(G.Rect(-1.6, -4, 3.2, 8, 1), Pal.Yellow.Deep).Outline(Line)),
        ("Map", () => Map(false)), ("MapBitten", () => Map(true)),
        ("MapGoat", () => new Pic().Add(Beasts.Portrait(Beasts.Tame.First(b => b.Name == "Goat") with { Head = p => Beasts.GoatHead(p) }), 0, 0)),
        ("Paper", () => Paper().Outline(Line)),
        ("Door", () => ShowSet.Standing(Tools.All.First(t => t.Name == "Door").Make(), 26)),
        ("Glow", () => new Pic().Fill(G.Circle(0, 0, 60), Defs.Radial((0, "#8FE6FF", 0.85), (0.45, "#6CC9F5", 0.35), (1, "#6CC9F5", 0)), solid: false)),
        ("Jar", () => Jar().Outline(Line)), ("Snuffer", () => Snuffer(false).Outline(Line)), ("SnufferLit", () => Snuffer(true).Outline(Line)),
        ("Rack", () => ShowSet.Standing(Rack().Outline(Line), 40)), ("HatStraw", () => Hat(Hats.Straw, new())),
        ("HatBeanie", () => Hat(Hats.Beanie, new() { HatTone = Pal.Blue, HatTrim = Pal.White })),
        ("HatWitch", () => Hat(Hats.Witch, new() { HatTone = Pal.Purple, HatTrim = Pal.Yellow })),
        ("Pail", () => Hat(Heroes.All.First(h => h.Id == 21).Look.Hat!, new())), ("Hood", () => Hat(Hats.HoodRing, new() { HatTone = Pal.White, HatTrim = Pal.White })),
        ("HatFur", () => Hat(Hats.FurCap, new() { HatTone = Pal.Teal })),
        ("Pillow", () => Pillow().Outline(Line)),
        ("Crate", () => ShowSet.Standing(new Pic().Two(G.Rect(-24, -38, 48, 38, 3), Pal.Wood, 4).Line(G.Rect(-19, -33, 38, 28), Pal.Wood.Deep, 2.6)
            .Line(G.Line(new(-18, -6), new(18, -32)), Pal.Wood.Deep, 2.6).Outline(Line),
            28)),
        ("Parcel", () => new Pic().Two(G.Rect(-17, -28, 34, 28, 3), Pal.Hide, 4).Line("M0 -27V-1M-16 -14H16", Pal.Red.Base, 3.4)
            .Two(G.Blob(new(0, -28), new(-11, -38), new(-8, -28)) + G.Blob(new(0, -28), new(11, -38), new(8, -28)), Pal.Red, 2).Outline(Line)),
        ("Picture", Picture),
        ("Fiddle", () => Fiddle().Outline(Line)),
        ("FiddleBow", static () => new Pic().Rod(new(0, -26), new(0, 27), 3, Pal.DarkWood).Fill(G.Rect(1.5, -22, 2, 44), Pal.White.Light).Outline(Line)),
        ("FiddleHalf", () => new Pic().Two(G.Blob(new(-10, 0), new(10, 0), new(14, 12), new(0, 20), new(-14, 12)), Pal.Orange, 4)
            .Line(G.Curve(new(6, 0), new(16, -8), new(10, -16), new(20, -20)), Pal.Ink, 1.8).Outline(Line)),
        ("Receipt", () => Receipt().Outline(2.6)), ("Pile", () => ShowSet.Standing(Pile().Outline(2.8), 34)), ("Desk", () => ShowSet.Standing(Desk().Outline(Line), 42)),
        ("Rocket", () => ShowSet.Standing(Rocket().Outline(Line), 10)), ("Burst0", () => Burst(Pal.Yellow)), ("Burst1", () => Burst(Pal.Pink)),
        ("Burst2", () => Burst(Pal.Teal)), ("Burst3", () => Burst(Pal.Purple)),
        ("Thermometer", () => Thermometer().Outline(Line)), ("Sack", () => Sack().Outline(Line)),
        ("Furnace", () => new Pic().Add(Buildings.Furnace(1), 0, 0, scale: 0.92)),
        ("Tether", () => new Pic().Line(G.Curve(new(0, 0), new(4, 26), new(-4, 52), new(0, 78)), Pal.Ink, 6)
            .Line(G.Curve(new(0, 0), new(4, 26), new(-4, 52), new(0, 78)), Pal.Hide.Base, 3)),
    ];

    /// <summary>
    /// The same curve twice: red 3 wide over ink 5.6 wide leaves a rim of 1.3 on each side in place
    /// of an outline. Tether does the same, so both of its curves must change together too.
    /// </summary>
    static Pic Thread() => new Pic().Line(G.Curve(new(0, 0), new(-7, 8), new(2, 16), new(-5, 25), new(3, 33)), Pal.Ink, 5.6)
        .Line(G.Curve(new(0, 0), new(-7, 8), new(2, 16), new(-5, 25), new(3, 33)), Pal.Red.Base, 3);

    /// <summary>
    /// The fire comes before the pot, whose bottom at -18 hides the tips of the flames at -20. Last
    /// comes the opening: the dark ellipse is 6 broader on each side than the soup and so remains
    /// as a rim.
    /// </summary>
    static Pic Pot() => new Pic().Rod(new(-24, 0), new(-14, -24), 6, Pal.DarkWood).Rod(new(24, 0), new(14, -24), 6, Pal.DarkWood)
        .Fill(G.Blob(new(-12, 0), new(-4, -18), new(0, -8), new(6, -20), new(13, 0)), Pal.FireOrange)
        .Two(G.Round(0.8, new(-32, -58), new(32, -58), new(34, -38), new(18, -18), new(-18, -18), new(-34, -38)), Pal.Iron, 6)
        .Fill(G.Ellipse(0, -58, 33, 8), Pal.Iron.Deep).Fill(G.Ellipse(0, -57, 27, 5.4), Pal.Orange.Base);

    /// <summary>
    /// The soup is as broad as the rim, 17 to each side at -13. The bottom lies at 7, so (0, 0) is
    /// inside the bowl and not beneath it.
    /// </summary>
    static Pic Bowl() => new Pic().Two("M-17 -13H17C17 2 9 7 0 7C-9 7 -17 2 -17 -13Z", Pal.Wood, 4).Fill(G.Ellipse(0, -13, 17, 5), Pal.Orange.Base);

    /// <summary>
    /// The brim goes on last and covers the lower end of the crown and the edge of the red band.
    /// </summary>
    static Pic TopHat() => new Pic().Two(G.Rect(-15, -34, 30, 32, 3), Folk.Black, 5).Fill(G.Rect(-15, -12, 30, 7), Pal.Red.Base).Two(G.Rect(-24, -6, 48, 7, 3.5), Folk.Black, 2);

    static Pic Slush() => new Pic().Fill(G.Ellipse(0, 0, 44, 9), Pal.Ice.Shade, 0.7).Fill(G.Ellipse(-4, -1, 34, 6), Pal.Ice.Light, 0.9)
        .Fill(G.Blob(new(-22, -1), new(-14, -9), new(-4, -4), new(2, 0)), Folk.White.Base);

    /// <summary>
    /// Draws into the picture it is given and returns it for chaining; Bells ignores the result and
    /// relies on p itself being changed. The clapper comes first, so that the bell, which ends at
    /// 19, hides its upper part and only the piece down to 24.4 shows.
    /// </summary>
    static Pic Bell(Pic p, double x, double y, double s) =>
        p.Add(new Pic().Fill(G.Circle(0, 20, 4.4), Pal.Iron.Base).Two("M-5 0H5C7 8 9 13 14 19H-14C-9 13 -7 8 -5 0Z", Pal.Yellow, 4)
            .Fill(G.Circle(0, -1, 3.4), Pal.Yellow.Deep),
            x, y, scale: s);

    static Pic Bells()
    {
        var p = new Pic().Rod(new(-58, 0), new(-58, -88), 7, Pal.Wood).Rod(new(58, 0), new(58, -88), 7, Pal.Wood).Rod(new(-66, -86), new(66, -86), 7, Pal.Wood);
        // The bar lies at -86 and is 7 thick, so its underside is at -82.5 and the bells at -82
        // hang right below it. Move both together.
        foreach (var (x, s) in new[] { (-38.0, 1.1), (-12, 1.35), (16, 1.0), (40, 1.25) }) Bell(p, x, -82, s);
        return p;
    }

    static Pic Umbrella()
    {
        var p = new Pic().Rod(new(0, -4), new(0, 52), 4, Pal.Wood).Line(G.Curve(new(0, 50), new(1, 60), new(10, 58)), Pal.Wood.Deep, 4);
        // Drawn after the stick, to cover its upper end. The lower edge comes down to 0 at -52,
        // -26, 0, 26 and 52 and arches up between; the two ribs start at -26 and 26, on such
        // points, and meet at the top under the yellow knob.
        p.Two("M-52 0C-50 -34 -26 -50 0 -50C26 -50 50 -34 52 0Q39 -11 26 0Q13 -11 0 0Q-13 -11 -26 0Q-39 -11 -52 0Z", Pal.Blue, 7);
        return p.Line(G.Curve(new(-26, 0), new(-20, -28), new(0, -50)), Pal.Blue.Deep, 2.4).Line(G.Curve(new(26, 0), new(20, -28), new(0, -50)), Pal.Blue.Deep, 2.4)
            .Fill(G.Circle(0, -52, 4), Pal.Yellow.Base);
    }

    /// <summary>
    /// The points run along the top from left to right and back along the underside, which goes up
    /// and down between 4 and 17 for a ragged edge.
    /// </summary>
    static Pic Slab() =>
        new Pic().Two(G.Round(0.8, new(-92, 0), new(-84, -26), new(-40, -38), new(6, -42), new(56, -36), new(88, -22), new(94, 0), new(60, 14), new(30, 4), new(0, 17),
            new(-30, 5), new(-62, 15)),
            Pal.Snow, 8);

    static Pic Heap() =>
        new Pic().Two(G.Round(0.9, new(-112, 2), new(-98, -40), new(-66, -72), new(-30, -66), new(0, -92), new(36, -72), new(70, -76), new(100, -38),
            new(114, 2), new(0, 8)),
            Pal.Snow, 10)
        .Line(G.Curve(new(-70, -30), new(-48, -44), new(-26, -36)), Pal.Snow.Shade, 5).Line(G.Curve(new(20, -40), new(44, -50), new(62, -38)), Pal.Snow.Shade, 5);

    /// <summary>The end of a house from which the snow slides.</summary>
    static Pic Roof()
    {
        // The wall reaches up to -104 and the roof down to -96, so they overlap by 8 and no gap
        // can show. The eaves stand out 24 beyond the wall on each side.
        var p = new Pic().Two(G.Rect(-92, -104, 184, 106, 4), Pal.Wood, 8);
        foreach (int y in new[] { -82, -56, -30 }) p.Line(G.Line(new(-88, y), new(88, y)), Pal.Wood.Shade, 3);
        // After the boards, which would otherwise run across the panes. Counted from their left
        // edges the windows lie evenly: -64 + 38 is -26, the mirror of 26.
        p.Add(Part.Window(38, 38), -64, -40).Add(Part.Window(38, 38), 26, -40);
        // The rows of tiles end at the slanting sides: these go from 116 at -96 to 78 at -166,
        // which makes about 104 at -118 and 91 at -142. A new slope needs new ends.
        p.Two(G.Poly(new(-116, -96), new(116, -96), new(78, -166), new(-78, -166)), Pal.Brick, 8).Line(G.Line(new(-104, -118), new(104, -118)), Pal.Brick.Deep, 3)
            .Line(G.Line(new(-92, -142), new(92, -142)), Pal.Brick.Deep, 3);
        return ShowSet.Standing(p.Outline(3.6), 110);
    }

    static Pic Coil()
    {
        var p = new Pic();
        // From the bottom up, so that each ring covers the back of the one below: centres at -9,
        // -21 and -33, half breadths 32, 30 and 28. The rings are 22 high but only 12 apart. The
        // dark hole then sits on the topmost.
        for (int i = 0; i < 3; i++) p.Two(G.Ellipse(0, -9 - i * 12, 32 - i * 2, 11), Pal.Hide, 4);
        return p.Fill(G.Ellipse(0, -36, 15, 4.6), Pal.Hide.Deep);
    }

    /// <summary>It begins at the right.</summary>
    static Pic Rope()
    {
        var p = new Pic().Fill(G.Rect(-260, -4, 260, 8, 3), Pal.Hide.Base);
        // One slanting stroke every 10, from -254 to -4, 26 in all; the last ends at -2 and so
        // stays within the rope, which stops at 0.
        for (int x = -254; x < 0; x += 10) p.Line(G.Line(new(x - 2, 2.6), new(x + 2, -2.6)), Pal.Hide.Deep, 2);
        return p.Outline(2.8);
    }

    static Pic Stone(int kind)
    {
        // The type must be written out, because the lists in square brackets have none of their
        // own. Kind 0 is the plain stone and 1 the wide one; any other gets the tall shape, but
        // only 2 gets the green top below.
        P[] rim = kind switch
        {
            0 => [new(-26, 0), new(-28, -24), new(-12, -42), new(14, -40), new(27, -22), new(26, 0), new(0, 4)],
            1 => [new(-32, 0), new(-32, -18), new(-10, -32), new(20, -28), new(33, -12), new(30, 0), new(0, 4)],
            _ => [new(-30, 0), new(-32, -30), new(-16, -50), new(14, -52), new(31, -32), new(30, 0), new(0, 4)],
        };
        var p = new Pic().Two(G.Round(0.8, rim), Pal.Stone, 8);
        p.Line(G.Curve(new(6, -14), new(14, -18), new(18, -12)), Pal.Stone.Deep, 2.6);
        return kind == 2 ? p.Fill(G.Blob(new(-24, -42), new(-14, -56), new(12, -58), new(26, -42), new(12, -46), new(-6, -42)),
            Pal.Green.Base) : p.Fill(G.Blob(new(-18, -36), new(-4, -44), new(12, -40), new(2, -36)), Pal.Snow.Light);
    }

    static Pic StoneEyes()
    {
        var p = new Pic();
        // For each eye a halo, a pale ball and a blue middle set 0.6 lower. The halo keeps its
        // colour and only loses strength towards its edge, so it ends without a visible rim. Every
        // fill made with Defs in this class is passed as not solid.
        foreach (int x in new[] { -12, 9 })
            p.Fill(G.Circle(x, 0, 11), Defs.Radial((0, "#7FE0FF", 0.8), (1, "#7FE0FF", 0)), solid: false).Fill(G.Ellipse(x, 0, 5.4, 6.4), "#DFFBFF")
                .Fill(G.Ellipse(x, 0.6, 3.2, 4.4), "#39B8F0");
        return p.Line(G.Curve(new(-7, 14), new(-1, 17), new(6, 14)), Pal.Stone.Deep, 3);
    }

    /// <summary>Its upper right corner may be gone already.</summary>
    public static string Sheet(bool bitten) => bitten
        ? G.Poly(new(-230, -160), new(96, -166), new(110, -134), new(92, -112), new(120, -96), new(112, -66), new(146, -58), new(160, -28), new(196, -34), new(214, -14),
            new(236, -18), new(232, 160), new(-226, 164))
        : G.Poly(new(-230, -160), new(230, -166), new(232, 160), new(-226, 164));

    /// <summary>What a buyer sees on it: the cart, the buyer, and the map in his hands.</summary>
    static Pic Map(bool bitten)
    {
        // One outline serves for the paper and for clipping the ground below, so both have the
        // same bite.
        string sheet = Sheet(bitten);
        var p = new Pic().Two(sheet, Pal.Hide, 10);
        // The strip of ground is larger than the sheet on three sides, from -240 to 240 and down
        // to 180, and is cut off at the slanting edges of the paper.
        p.Inside(sheet, G.Rect(-240, 60, 480, 120), Pal.Hide.Light).Line(G.Curve(new(-220, 64), new(-80, 52), new(80, 62), new(224, 54)), Pal.Hide.Deep, 5);
        // The buyer is the third villager, the same look that ShowCast gives to Show/Villager as
        // skin 2; another order in Villagers.All changes both.
        p.Add(Cart(), 90, 96, scale: 0.9).Add(Human.Still(Villagers.All[2], new() { Near = 58, Far = 50, Head = -4 }), -96, 112, scale: 1.3);
        // The small map in his hands is drawn by hand and not with Map, which would call itself
        // without end. It comes after him, to lie over his arms.
        p.Add(new Pic().Fill(G.Rect(-24, -17, 48, 34, 3), Pal.Hide.Light).Line(G.Rect(-24, -17, 48, 34, 3), Pal.Ink, 3).Fill(G.Rect(2, -4, 13, 9), Pal.Red.Base)
            .Fill(G.Rect(-14, -8, 6, 15, 3), Pal.Green.Base),
            -136, 58, 6);
        p.Fill(G.Circle(-180, -112, 20), Pal.Yellow.Base).Line("M-196 -112H-164M-180 -128V-96", Pal.Hide.Deep, 4);
        return p.Outline(6);
    }

    static Pic Cart() => new Pic().Add(ShowSet.Cart(), 0, 0).Add(ShowSet.Awning(), 0, -132);

    static Pic Paper() => new Pic().Two(G.Poly(new(-18, -13), new(18, -14), new(19, 13), new(-17, 14)), Pal.Hide, 3)
        .Line(G.Curve(new(-12, 4), new(-2, -4), new(12, 2)), Pal.Red.Base, 2.6).Fill(G.Rect(4, -8, 7, 6), Pal.Blue.Base);

    static Pic Jar() => new Pic().Two(G.Round(0.5, new(-11, -22), new(11, -22), new(14, -10), new(12, 0), new(-12, 0), new(-14, -10)), Pal.Ice, 4)
        .Fill(G.Circle(0, -10, 7), "#FFFFFF").Two(G.Rect(-10, -30, 20, 8, 3), Pal.Wood, 2);

    static Pic Snuffer(bool lit)
    {
        // Only the colours differ between the two states. The shape is the same, so one picture
        // can take the place of the other without a jump.
        var tone = lit ? new Tone("#FFFFFF", "#BDF2FF", "#6CC9F5", "#2F6FB3") : Pal.Yellow;
        return new Pic().Two(G.Poly(new(-9, -62), new(9, -62), new(27, 0), new(-27, 0)), tone, 6).Fill(G.Circle(0, -64, 8), tone.Base).Line(G.Line(new(-24, -8), new(24, -8)), tone.Deep, 3);
    }

    /// <summary>
    /// The arms slope up and outwards, so that what hangs there does not slide off: each outer end
    /// is 14 higher than its foot on the post. Left and right are mirrored.
    /// </summary>
    static Pic Rack() => new Pic().Rod(new(0, 0), new(0, -118), 7, Pal.Wood).Rod(new(-18, 0), new(0, -16), 6, Pal.Wood).Rod(new(18, 0), new(0, -16), 6, Pal.Wood)
        .Rod(new(-36, -92), new(0, -78), 6, Pal.Wood).Rod(new(36, -92), new(0, -78), 6, Pal.Wood).Rod(new(-32, -56), new(0, -42), 6, Pal.Wood)
        .Rod(new(32, -56), new(0, -42), 6, Pal.Wood);

    /// <summary>A hat without its head, hanging from its top.</summary>
    static Pic Hat(Feature hat, Person k)
    {
        var worn = new Pic();
        // A Feature draws into the picture it gets, as it would on a head; of the Person only what
        // the hat asks for matters, such as HatTone and HatTrim. Scaling comes before the outline,
        // so the ink stays 3.2 wide whatever Limbs.HeadScale is.
        hat(worn, k);
        return new Pic().Add(worn, 0, 34, scale: Limbs.HeadScale).Outline(Line);
    }

    static Pic Pillow() => new Pic().Two(G.Round(0.55, new(-28, -20), new(0, -24), new(28, -20), new(24, -9), new(28, 2), new(0, 5), new(-28, 2), new(-24, -9)),
        Pal.White, 5).Line(G.Curve(new(-14, -14), new(-4, -10), new(6, -15)), Pal.White.Shade, 2.6);

    /// <summary>Somebody waves from a frame.</summary>
    static Pic Picture()
    {
        var duchess = Beasts.Tame.First(b => b.Name == "Duchess");
        var p = new Pic().Two(G.Rect(-40, -64, 80, 66, 5), Pal.Yellow, 5).Fill(G.Rect(-32, -56, 64, 50, 3), Pal.Ice.Base).Fill(G.Rect(-32, -16, 64, 10), Pal.Snow.Light);
        // Nothing clips her to the frame as Map does with its ground; place and scale alone keep
        // her in it. The waving arm is a separate rod, laid over the portrait.
        p.Add(Beasts.Portrait(duchess), 4, -24, scale: 0.72).Rod(new(18, -18), new(25, -40), 7, Pal.Pink);
        return p.Outline(Line);
    }

    static Pic Thermometer()
    {
        // The red column ends at 4, inside the bulb around 6, so the two look like one. Raise the
        // column by moving its top and adding the same to its height.
        var p = new Pic().Two(G.Rect(-15, -50, 30, 68, 9), Pal.Wood, 4).Fill(G.Rect(-5, -42, 10, 46, 5), Pal.White.Base).Fill(G.Rect(-2.4, -22, 4.8, 26, 2), Pal.Red.Base)
            .Fill(G.Circle(0, 6, 7.6), Pal.Red.Base).Fill(G.Circle(-2, 4, 2), Pal.Red.Light);
        // Four marks, at -38, -28, -18 and -8, to the right of the tube, whose edge is at 5.
        for (int i = 0; i < 4; i++) p.Line(G.Line(new(7, -38 + i * 10), new(11, -38 + i * 10)), Pal.Wood.Deep, 2.2);
        return p;
    }

    /// <summary>
    /// The strings come last, since they run over both the neck and the body.
    /// </summary>
    static Pic Fiddle() => new Pic().Rod(new(0, -34), new(0, 0), 5, Pal.DarkWood)
        .Two(G.Blob(new(-9, -2), new(9, -2), new(8, 10), new(14, 24), new(0, 34), new(-14, 24), new(-8, 10)), Pal.Orange, 4)
        .Line(G.Line(new(-2, -28), new(-2, 24)), Pal.Ink, 1.4).Line(G.Line(new(2, -28), new(2, 24)), Pal.Ink, 1.4);

    static Pic Receipt() => new Pic().Fill(G.Poly(new(-12, -17), new(12, -17), new(12, 15), new(8, 12), new(4, 16), new(0, 12), new(-4, 16), new(-8, 12), new(-12, 15)),
        Pal.White.Light).Line("M-7 -10H7M-7 -5H7M-7 0H2", Pal.Iron.Base, 2).Fill(G.Circle(5, 5, 4.4), Pal.Red.Base, 0.85);

    static Pic Pile()
    {
        var p = new Pic();
        // Twenty layers of 8, light and dark in turn so that they can be told apart: the first
        // spans -8 to 0, the last -160 to -152. The red ribbon below counts on that, with its top
        // at -160 and its crossing at half, -80; another number of layers needs both changed.
        for (int i = 0; i < 20; i++) p.Fill(G.Rect(-25, -8 - i * 8, 50, 8, 2), i % 2 == 0 ? Pal.White.Light : Pal.White.Shade).Line(G.Line(new(-25, -i * 8), new(25, -i * 8)), Pal.Iron.Light, 1);
        return p.Rod(new(0, 0), new(0, -160), 3.4, Pal.Red).Rod(new(-26, -80), new(26, -80), 3.4, Pal.Red);
    }

    /// <summary>
    /// The top lies from -50 to -37 and so covers the ends of the legs at -40; the red box stands
    /// on it, from -58 to -50.
    /// </summary>
    static Pic Desk() => new Pic().Rod(new(-32, 0), new(-32, -40), 7, Pal.DarkWood).Rod(new(32, 0), new(32, -40), 7, Pal.DarkWood)
        .Two(G.Rect(-44, -50, 88, 13, 4), Pal.Wood, 4).Two(G.Rect(-34, -58, 24, 8, 2), Pal.Red, 2);

    static Pic Rocket() => new Pic().Rod(new(0, 0), new(0, -30), 4, Pal.Wood).Two(G.Rect(-9, -66, 18, 40, 4), Pal.Red, 4).Fill(G.Rect(-9, -54, 18, 7), Pal.Yellow.Base)
        .Two(G.Poly(new(-12, -65), new(12, -65), new(0, -86)), Pal.Blue, 4).Line(G.Curve(new(0, -26), new(9, -20), new(15, -26)), Pal.Hide.Base, 3);

    /// <summary>Sparks that fall already, each at the end of a thread of light.</summary>
    static Pic Burst(Tone t)
    {
        var p = new Pic().Fill(G.Circle(0, 0, 190), Defs.Radial((0, t.Light, 0.6), (0.35, t.Base, 0.25), (1, t.Base, 0)), solid: false);
        for (int i = 0; i < 36; i++)
        {
            // Sparks stand 10 degrees apart and take four lengths in turn. 36 is a multiple of 4,
            // so the pattern closes without a seam.
            double a = Math.Tau * i / 36, far = new[] { 160.0, 96, 132, 62 }[i % 4];
            // The end sinks by far * far / 900, so long threads droop much more than short ones:
            // 28.4 for 160, but 4.3 for 62. For i = 0 the thread starts at (48, 0) and ends at
            // (160, 28.4); its middle (104, 14.2) is lifted by 10 to (104, 4.2), which bends it
            // upwards.
            P end = new(Math.Cos(a) * far, Math.Sin(a) * far + far * far / 900), start = new(Math.Cos(a) * far * 0.3, Math.Sin(a) * far * 0.3), bow = (start + end) * 0.5 + new P(0, -far / 16);
            var aside = new P(-Math.Sin(a), Math.Cos(a)) * 2.6;
            // The points go out along one side and back along the other; in another order the
            // shape would cross itself. It starts in a single point and is 5.2 wide at the end,
            // while the colour goes from invisible to white.
            p.Fill(G.Round(0.8, start, bow + aside, end + aside, end - aside, bow - aside), Defs.Along(start, end, (0, t.Base, 0), (0.6, t.Light, 0.7), (1, "#FFFFFF", 1)), solid: false)
                .Fill(G.Circle(end.X, end.Y, 11), Defs.Radial((0, "#FFFFFF", 1), (0.3, t.Light, 0.8), (1, t.Base, 0)), solid: false);
        }
        return p;
    }

    /// <summary>
    /// The neck lies at (0, 0) and the body hangs down to 62. The red tie comes after both pieces,
    /// to hide where they meet.
    /// </summary>
    static Pic Sack() => new Pic().Two(G.Blob(new(-7, 0), new(7, 0), new(26, 18), new(30, 44), new(12, 62), new(-12, 62), new(-30, 44), new(-26, 18)), Pal.Hide, 7)
        .Two(G.Blob(new(-8, -10), new(8, -10), new(5, 2), new(-5, 2)), Pal.Hide, 2).Rod(new(-8, 1), new(8, 1), 4, Pal.Red)
        .Line(G.Curve(new(-16, 28), new(-10, 18), new(0, 15)), Pal.Hide.Light, 5);
}
