/*
 * Draws the small things that stand before houses, put together from boxes, drums, rods and flat
 * shapes. All pairs a name with a function, so a picture is drawn when that function is called.
 * Makers such as Tub and Swing hand their finished body to Still, which lays its cast beneath it
 * and inks it round. Bench, Bale, Settle and Cushioned return the bare body, so that a caller can
 * first build it into something larger, as Game does with two cushions. What is added later covers
 * what came before, so the order of the calls is the order of depth.
 */
namespace Brindlemoor.Art;

/// <summary>What a household leaves outside: "Yard/...".</summary>
public static class Yards
{
    /// <summary>
    /// A lambda stands where the maker needs an argument and returns a bare body, so that Still has
    /// to be put round it here. SeatWest passes -1 and SeatEast 1, and by that sign Bench decides
    /// on which side its back goes.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] All =
        [("Snowman", Land.Snowman), ("Sledge", Land.Sledge), ("Lantern", Lantern), ("Print", Print), ("Tub", Tub), ("Kennel", Kennel), ("Swing", Swing),
            ("YuleTree", YuleTree), ("Oranges", Oranges),
            ("Barrow", Barrow), ("SharedBench", SharedBench), ("Letters", Letters), ("Game", Game), ("Seat1", () => Still(Bale(0.9))),
            ("SeatWest", () => Still(Bench(Ground.Scarlet, -1))), ("SeatEast", () => Still(Bench(Ground.Azure, 1))),
            ("Cushion0", () => Still(Cushioned(Pal.Pink))), ("Cushion1", () => Still(Cushioned(Pal.Teal)))];

    /// <summary>
    /// The body has to be complete when it comes here: a part added to the result afterwards has
    /// neither cast nor ink.
    /// </summary>
    static Pic Still(Pic body) => new Pic().Cast(body).Add(body.Outline(2.8, Land.SoftInk), 0, 0);

    /// <summary>Wrapped weeks ago, and nobody may look.</summary>
    internal static Pic Gifts()
    {
        var p = new Pic();
        // Listed from the farthest, y = 14, to the nearest, y = -26, because a smaller y is nearer
        // to whoever looks and has to cover the rest.
        foreach (var (x, y, w, d, h, paper, ribbon) in new[] { (-44.0, 14.0, 44.0, 34.0, 34.0, Pal.Red, Pal.Yellow), (8, 8, 38, 32, 24, Pal.Green, Pal.White),
            (-18, -26, 36, 28, 22, Pal.Blue, Pal.Yellow) })
        {
            // The ribbon is a second box that stands 1 out at the front and 1 above the lid, or
            // the paper would hide it. At the back both end together: for the first parcel 13 + 35
            // = 48 and 14 + 34 = 48.
            p.Box(paper, x, y, 0, w, d, h).Box(ribbon, x + w * 0.42, y - 1, 0, w * 0.18, d + 1, h + 1);
            P bow = Iso.At(x + w / 2, y + d / 2, h + 2);
            foreach (int side in new[] { -1, 1 }) p.Two(G.Round(0.8, bow, bow + new P(side * 13, -11), bow + new P(side * 15, 0)), ribbon, 2);
        }
        return Still(p);
    }

    /// <summary>Every family has a small one of its own beside the door.</summary>
    static Pic YuleTree()
    {
        var p = new Pic().Two(G.Round(0.2, new(-17, -20), new(17, -20), new(12, 4), new(-12, 4)), Pal.Red, 4);
        // Each tier is a foot line, half a width and a height. The tips lie at -58, -78 and -98,
        // and the next foot starts below the tip before it (-44 under -58), so no gap shows; the
        // star at -100 sits on the last tip.
        foreach (var (y, w, h) in new[] { (-18.0, 36.0, 40.0), (-44, 28, 34), (-68, 19, 30) }) p.Two(
            G.Round(0.3, new(-w, y), new(0, y - h), new(w, y), new(w * 0.4, y + 5), new(-w * 0.4, y + 5)), Pal.Green, 6);
        foreach (var (x, y, t) in new[] { (-18.0, -22.0, Pal.Yellow), (8, -26, Pal.Red), (-6, -46, Pal.Red), (13, -48, Pal.Yellow), (0, -70, Pal.Yellow) }) p.Fill(G.Circle(x, y, 4.6), t.Base);
        return Still(p.Two(Icons.StarPath(0, -100, 11), Pal.Yellow, 2));
    }

    /// <summary>One for each guest in the water, and one for whoever picks them.</summary>
    static Pic Oranges()
    {
        var p = new Pic();
        // The five in the crate come before the crate, whose front from y = -26 downwards hides
        // their lower parts. The two on the ground are added last.
        foreach (var (x, y) in new[] { (-26.0, -27.0), (-9, -31), (8, -28), (-17, -39), (1, -40) }) p.Two(G.Circle(x, y, 9), Pal.Orange, 3);
        p.Two(G.Round(0.3, new(-40, -26), new(22, -26), new(15, 2), new(-33, 2)), Pal.Hide, 5).Line(G.Line(new(-35, -13), new(17, -13)), Pal.Hide.Shade, 3.4);
        return Still(p.Two(G.Circle(36, -2, 9), Pal.Orange, 3).Two(G.Circle(49, 5, 9), Pal.Orange, 3));
    }

    /// <summary>A hot bath under the sky.</summary>
    static Pic Tub()
    {
        var p = new Pic().Drum(Pal.Wood, 0, 0, 0, 44, 40, top: Pal.DarkWood);
        // Iso.At turns the middle of the rim, 40 above the ground, into a point of the picture;
        // water and hoop are drawn flat round that point. If the height of the drum changes, this
        // 40 must change with it.
        P top = Iso.At(0, 0, 40);
        p.Fill(G.Ellipse(top.X, top.Y, 36, 36 * Iso.Flat), Pal.Teal.Base).Fill(G.Ellipse(top.X - 6, top.Y - 3, 20, 8), Pal.Teal.Light);
        return Still(p.Line($"M{G.N(top.X - 43)} {G.N(top.Y + 16)}A44 26 0 0 0 {G.N(top.X + 43)} {G.N(top.Y + 16)}", Pal.Iron.Shade, 5).Box(Pal.Wood, 44, -34, 0, 30, 22, 14));
    }

    static Pic Kennel()
    {
        // Walls and roof get the same footprint (-26, -24, 52, 50), and the roof starts at the 28
        // where the walls end. The front is at y = -24, where the door is hung below.
        var p = new Pic().Walls(Wall.Planks, Pal.Red, -26, -24, 0, 52, 50, 28).Roof(Pal.DarkWood, Wall.Planks, Pal.Red, -26, -24, 52, 50, 28, 26, alongFront: false, over: 6, snow: 0.5);
        return Still(p.OnFront(new Pic().Fill("M-12 0V-16A12 12 0 0 1 12 -16V0Z", Pal.DarkWood.Deep).Fill(G.Circle(-4, -14, 2.6), Pal.White.Base)
            .Fill(G.Circle(5, -14, 2.6), Pal.White.Base),
            new(0, -24, 0)));
    }

    static Pic Swing()
    {
        var p = new Pic().Rod(new(-44, 4), new(-34, -92), 8, Pal.Wood).Rod(new(44, 14), new(34, -82), 8, Pal.Wood).Rod(new(-42, -90), new(42, -80), 8, Pal.Wood);
        // The ropes start on the leaning bar, at -86 on the left and -83 on the right, and both
        // come down 62 while drifting 4 to the left. So the seat hangs in mid-swing and stays
        // parallel to the bar.
        return Still(p.Rod(new(-14, -86), new(-18, -24), 3, Pal.Hide).Rod(new(14, -83), new(10, -21), 3, Pal.Hide).Rod(new(-22, -23), new(14, -19), 8, Pal.Red));
    }

    /// <summary>The last pumpkins were too large to carry.</summary>
    static Pic Barrow()
    {
        var p = new Pic().Rod(new(24, -24), new(52, -34), 6, Pal.Wood);
        // The pumpkins reach down to about y = -31, and the barrow's side, which begins at -42, is
        // drawn over them afterwards. That is what makes them lie in it.
        foreach (var (x, y, r) in new[] { (-24.0, -46.0, 18.0), (10, -46, 19), (-6, -62, 17) }) p.Two(G.Ellipse(x, y, r, r * 0.84), Pal.Orange, 5)
            .Line(G.Curve(new(x - 3, y - r * 0.7), new(x - 7, y), new(x - 3, y + r * 0.7)), Pal.Orange.Shade, 3)
            .Rod(new(x, y - r * 0.8), new(x + 3, y - r - 5), 5, Pal.Green);
        p.Two(G.Round(0.3, new(-48, -42), new(38, -42), new(26, -12), new(-32, -12)), Pal.Green, 6).Two(G.Circle(-22, -8, 15), Pal.DarkWood, 4)
            .Fill(G.Circle(-22, -8, 5), Pal.Hide.Base).Rod(new(20, -14), new(24, 6), 6, Pal.Wood);
        // its handles keep clear of the wall
        return Still(new Pic().Add(p, -16, 4));
    }

    /// <summary>What stands before a house leaves its wall and windows free.</summary>
    const double Small = 0.68;

    /// <summary>Quarrel's neighbours have built a fence between them, broken a board out of it again, and sit before the gap on one bench.</summary>
    static Pic SharedBench()
    {
        const double board = 19;
        var p = new Pic();
        // Leaving out 0 makes the gap, from x = -10 to 10. The patterns in the condition always
        // match and merely name values: x is i * 19, and high is 73 for odd i and 78 for even,
        // also for negative i.
        foreach (int i in new[] { -3, -2, -1, 1, 2, 3 })
            if (i * board is var x && 78 - 5 * (i & 1) is var high && (i < 0 ? Ground.Scarlet : Ground.Azure) is var paint)
                p.Two(G.Poly(new(x - 9, 0), new(x - 9, 9 - high), new(x, -high), new(x + 9, 9 - high), new(x + 9, 0)), paint, 4)
                    .Fill(G.Round(0.6, new(x - 10, 11 - high), new(x - 6, -high), new(x, -high - 7), new(x + 6, -high), new(x + 10, 11 - high), new(x, 6 - high)),
                    Pal.Snow.Light);
        // what is left of the board, and a cat to whom both sides belong
        p.Two(G.Poly(new(-9, 0), new(-9, -34), new(-3, -28), new(2, -37), new(9, -30), new(9, 0)), Pal.Wood, 4)
            .Two(G.Round(0.5, new(-12, -34), new(-13, -62), new(-5, -55), new(5, -55), new(13, -62), new(12, -34)), Pal.Orange, 4);
        foreach (int side in new[] { -1, 1 }) p.Fill(G.Ellipse(side * 5, -46, 2.6, 3.6), Pal.Ink).Line(G.Line(new(side * 9, -41), new(side * 17, -42)), Pal.Ink, 2);
        foreach (double x in new[] { -60.0, 52 }) p.Fill(G.Rect(x, -16, 9, 20), Pal.DarkWood.Base);
        p.Two(G.Rect(-72, -24, 144, 11, 4), Pal.Wood, 4);
        // The cushions cover -64 to -16 and 16 to 64, which leaves 32 in the middle for the pot.
        foreach (var (x, cloth) in new[] { (-64.0, Ground.Scarlet), (16, Ground.Azure) }) p.Two(G.Rect(x, -34, 48, 12, 5), cloth, 4);
        // and one pot of tea
        return Still(new Pic().Add(p.Two(G.Round(0.8, new(-11, -26), new(-9, -40), new(9, -40), new(11, -26)), Pal.White, 4)
            .Fill(G.Circle(0, -43, 4), Pal.Yellow.Base), 0, 0, scale: Small));
    }

    /// <summary>Neighbours write to each other rather than talk. The one has an answer.</summary>
    static Pic Letters()
    {
        var p = new Pic();
        // A box is built upright over its own foot and turned only when it is added, so that post,
        // box and snow lean together.
        foreach (var (x, turn, t) in new[] { (-26.0, -7.0, Ground.Scarlet), (28, 8, Ground.Azure) })
            p.Add(new Pic().Rod(new(0, 4), new(0, -48), 8, Pal.DarkWood).Two("M-22 -44V-66A22 20 0 0 1 22 -66V-44Z", t, 6).Fill(G.Rect(-12, -66, 24, 5, 2), Pal.Ink)
                .Fill(G.Blob(new(-21, -72), new(0, -92), new(21, -72), new(8, -77), new(-8, -75)), Pal.Snow.Light),
                x, 0, turn);
        return Still(new Pic().Add(p.Fill(G.Poly(new(-36, -74), new(-16, -77), new(-14, -62), new(-34, -60)), Pal.White.Light), 0, 0, scale: Small));
    }

    /// <summary>Both are sure that it is the other one's move.</summary>
    static Pic Game()
    {
        var p = new Pic().Table(-30, -24, 60, 48, 34, Pal.Wood);
        // Adding the row, i / 4, shifts the colours by one in each row: 3 gives 3, odd, and 4
        // gives 5, odd again. With i alone the four columns would be stripes.
        for (int i = 0; i < 16; i++) p.Fill(Part.Plot(-20 + i % 4 * 10, -20 + i / 4 * 10, 10, 10, 0.1, 34), (i + i / 4) % 2 == 0 ? Pal.DarkWood.Deep : Pal.White.Light);
        foreach (var (x, y, t) in new[] { (-14.0, -14.0, Ground.Scarlet), (6, -4, Ground.Scarlet), (-4, 14, Ground.Azure),
            (16, 8, Ground.Azure) }) { P q = Iso.At(x, y, 34); p.Two(G.Round(0.6, q + new P(-5, 2), q + new P(-2, -10), q + new P(2, -10), q + new P(5, 2)), t, 2)
                .Two(G.Circle(q.X, q.Y - 13, 5), t, 2); }
        return Still(p.Stand(Cushioned(Ground.Scarlet), -66, 8).Stand(Cushioned(Ground.Azure), 66, -10));
    }

    static Pic Cushioned(Tone t) => new Pic().Drum(Pal.Wood, 0, 0, 0, 13, 15).Drum(t, 0, 0, 15, 17, 7);

    /// <summary>With its back to the outside, so that both sides look at each other: red in the west, blue in the east.</summary>
    internal static Pic Bench(Tone t, int side)
    {
        var p = new Pic();
        // The back on the far side, x = -19, must be drawn before the seat and the one on the near
        // side, x = 15, after it. With a side of 0 there is no back.
        void Back(double x) => p.Box(Pal.Wood, x, -29, 14, 6, 58, 22);
        if (side < 0) Back(-19);
        foreach (double y in new[] { 20.0, -27 }) p.Box(Pal.DarkWood, -13, y, 0, 26, 7, 14);
        p.Box(Pal.Wood, -15, -30, 14, 30, 60, 5).Box(t, -12, -27, 19, 24, 54, 4);
        if (side > 0) Back(15);
        return p;
    }

    /// <summary>So low that one sits on it as on the floor, and as soft as a bed.</summary>
    internal static Pic Settle(Tone t)
    {
        var p = new Pic();
        foreach (double x in new[] { -24.0, 16 }) p.Box(Pal.DarkWood, x, -11, 0, 8, 22, 12);
        return p.Box(Pal.Wood, -30, -14, 12, 60, 28, 5).Box(t, -26, -11, 17, 52, 22, 7);
    }

    /// <summary>Bound once: as soft as straw gets.</summary>
    internal static Pic Bale(double s)
    {
        // wide and deep are halves, so the bale is centred on (0, 0) and stays there when it is
        // scaled by s.
        const double wide = 29, deep = 19, high = 25;
        Tone straw = new("#FDDE8A", "#F2C868", "#D29C48", "#905F32");
        var p = new Pic().Box(straw, -wide, -deep, 0, 2 * wide, 2 * deep, high);
        foreach (var (x, z) in new[] { (-24.0, 18.0), (-18, 11), (-25, 5), (-13, 6), (7, 18), (17, 13), (9, 9), (18, 5) })
            p.Line(G.Line(Iso.At(x, -deep, z), Iso.At(x + 8, -deep, z)), straw.Shade, 3);
        foreach (var (x, y) in new[] { (-22.0, -9.0), (-14, 6), (10, -10), (17, 4), (8, 11) })
            p.Line(G.Line(Iso.At(x, y, high), Iso.At(x + 9, y + 2, high)), straw.Base, 3);
        // it sticks out at all its edges
        foreach (var (x, y, z, far) in new[] { (-wide, -deep, 20.0, -8.0), (-wide, -deep, 9, -7), (-wide, 8, high, -8), (wide, -deep, 14, 8), (wide, 6, 21, 8) })
            p.Line(G.Line(Iso.At(x, y, z), Iso.At(x, y, z) + new P(far, -3)), straw.Base, 4);
        // One line with a corner: up the front, then over the top to the back edge.
        p.Line(G.Line(Iso.At(-2, -deep, 1), Iso.At(-2, -deep, high), Iso.At(-2, deep, high)), straw.Deep, 3.6);
        return new Pic().Add(p, 0, 0, scale: s);
    }

    /// <summary>Of one boot in the snow.</summary>
    static Pic Print() => new Pic().Fill(G.Ellipse(0, 0, 8, 5), Pal.Snow.Deep).Fill(G.Ellipse(0.6, 1, 6.4, 3.6), Pal.Snow.Shade);

    /// <summary>
    /// Cap and foot overlap the ends of the glass, so they come after it or just touch it. It gets
    /// ink, but no cast.
    /// </summary>
    static Pic Lantern() =>
        new Pic().Line("M-7 -16C-9 -30 9 -30 7 -16", Pal.Iron.Deep, 3).Fill(G.Rect(-10, -18, 20, 6, 3), Pal.Iron.Base).Fill(G.Rect(-8, -12, 16, 18, 4), Pal.FireYellow)
            .Fill(G.Ellipse(0, -2, 4, 6), Pal.FireWhite).Fill(G.Rect(-10, 5, 20, 6, 3), Pal.Iron.Base).Outline(2.6);
}
