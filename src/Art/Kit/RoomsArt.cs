/*
 * Builds the backgrounds of windows: two rooms, a table, a banner, and what lies beside or on top
 * of a wardrobe. Kitchen and Workshop paint a room larger than needed, with (0, 0) at the middle
 * of its floor, then shrink it to 0.52 and clip it to the window. Oven, Shelf and the WardrobeArt
 * helpers paint straight into the Pic they are given, so the order of calls decides what covers
 * what. Smaller things such as Hatbox or Spools return a Pic that stands on y = 0, and the caller
 * puts it in place. Light is laid over a room as half transparent circles and ellipses.
 */
namespace Brindlemoor.Art;

/// <summary>The rooms and furniture in which windows show their things.</summary>
static class RoomsArt
{
    public static IEnumerable<Drawing> All =>
    [
        new("Room/Kitchen", static () => Kitchen(isDay: true)) { Whole = true, Scale = 1.2f },          // behind the cook
        new("Room/Kitchen_Night", static () => Kitchen(isDay: false)) { Whole = true, Scale = 1.2f },
        new("Room/Workshop", Workshop) { Whole = true, Scale = 1.2f },                                // where gear is made better: it lies on the bench at the lower edge
        new("Room/Table", static () => Table(936, 150, 66)) { Whole = true, Scale = 1.2f },             // before him: dishes stand 22 below its upper edge
        new("Room/Banquet", static () => Table(2060, 330, 236)) { Whole = true },                       // the same for a whole village
        new("Room/Banner", () => Banner(1400)) { Whole = true, Scale = 0.8f },                           // behind a fight's result
        new("Room/Banner_Low", () => Banner(1177)) { Whole = true, Scale = 0.8f },                       // the same in an upright window
        new("Room/Coats", Coats) { Whole = true }, new("Room/Boots", Boots) { Whole = true },            // to both sides of what hangs or stands in it
        new("Room/Hats", Hats) { Whole = true },                                                           // the same for another board
        new("Room/Cornice", Cornice) { Whole = true },                                                               // on top of an open wardrobe, 1060 wide
    ];

    /// <summary>A cloth with a golden hem, on a snowy pole. Its middle is calm, as words stand there.</summary>
    static Pic Banner(double h)
    {
        const double w = 1240, top = 46;
        // Where the straight sides end. The scallops hang 46 lower, which leaves 28 below them for
        // the outline.
        double low = h - 74;
        // Down the right side, back to the left in 12 half ellipses, and closed. With inset 0 they
        // are 1192 / 12 = 99.3 wide, so the radius has to be half of that, 49.7, for the last one
        // to end at the left side. The upper edge ignores inset, as the pole lies there.
        string Cut(double inset) =>
            $"M{G.N(24 + inset)} {G.N(top)}H{G.N(w - 24 - inset)}V{G.N(low - inset)}" + string.Concat(Enumerable.Repeat($"a{G.N((w - 48 - 2 * inset) / 24)} 46 0 0 1 {G.N(-(w - 48 - 2 * inset) / 12)} 0", 12)) + "Z";
        var cloth = Cut(0);
        var p = new Pic().Fill(cloth, "#3D3F96").Inside(cloth, G.Ellipse(w / 2, 360, 640, 620), Defs.Radial((0, "#8C6CF0", 0.9), (0.5, "#6A5AD0", 0.5), (1, "#3D3F96", 0)));
        // It falls in soft folds, the more the nearer its sides are.
        foreach (var (x, wide) in new[] { (24.0, 60.0), (150, 44), (w - 194, 44), (w - 84, 60) }) p.Inside(cloth, G.Rect(x, 0, wide, h), "#2B2C74", 0.45);
        // As many stars as the height allows: 9 on each side for 1400, 8 for 1177. They stand
        // between the outer and the inner fold, large and small in turn.
        for (var i = 0; 150 + i * 136 < low; i++)
            foreach (var x in new[] { 112.0, w - 112 }) p.Inside(cloth, Icons.StarPath(x, 150 + i * 136, i % 2 == 0 ? 20 : 12, 0.4), "#8A86E8", 0.8);
        // The same shape drawn smaller, so the hem follows the scallops.
        p.Line(Cut(20), Pal.Yellow.Base, 9).Line(Cut(34), Pal.Yellow.Shade, 4);
        var pole = new Pic().Rod(new(8, 34), new(w - 8, 34), 30, Pal.Wood).Two(G.Circle(22, 34, 22), Pal.Yellow, 6).Two(G.Circle(w - 22, 34, 22), Pal.Yellow, 6);
        foreach (var (x, wide) in new[] { (250.0, 190.0), (640, 130), (960, 170) }) pole.Two(
            G.Round(0.8, new(x - wide, 28), new(x - wide * 0.6, 8), new(x, 4), new(x + wide * 0.6, 8), new(x + wide, 28), new(x + wide * 0.4, 38),
                new(x - wide * 0.3, 34)),
            Pal.Snow, 4);
        // Cloth and pole have outlines of their own, so a line shows where the pole crosses the
        // cloth.
        return new Pic(w, h).Add(p.Outline(5), 0, 0).Add(pole.Outline(5), 0, 0);
    }

    /// <summary>An oven with a fire, a window with snow, and on the shelves what there is to cook.</summary>
    static Pic Kitchen(bool isDay)
    {
        const double w = 936, h = 560;
        // In these measures the window shows x from -900 to 900 and y from -1096 to -19; what lies
        // beyond is cut off.
        var room = new Pic();
        WardrobeArt.Wall(room);
        WardrobeArt.Window(room, 0, -720, isDay);
        WardrobeArt.Lights(room);
        Oven(room, -650, -40);
        Shelf(room, 640, -730, ("Honey", 1.5), ("ClayPot", 1.5), ("Medicine", 1.3));
        // Pans hang from the end of the handle, so y is that of the hook.
        foreach (var (x, tone, size) in new[] { (330.0, Pal.Orange, 1.0), (-330, Pal.Iron, 0.9) }) room.Add(Pan(tone), x, -948, scale: size);
        // After the furniture, so that the warm light falls on it as well.
        room.Fill(G.Ellipse(0, -300, 900, 560), Defs.Radial((0, "#FFE9A8", 0.5), (1, "#FFC070", 0)), solid: false);
        // The floor is placed 10 below the lower edge, so its line can't be seen.
        return new Pic(w, h).Clipped(new Pic().Add(room, 0, 0, scale: 0.52), w / 2, h + 10, G.Rect(0, 0, w, h));
    }

    /// <summary>A needle for what is soft, and a hammer for the rest.</summary>
    static Pic Workshop()
    {
        const double w = 948, h = 480;
        var room = new Pic();
        WardrobeArt.Wall(room);
        WardrobeArt.Window(room, 0, -680);
        Shelf(room, -600, -520);
        Shelf(room, 600, -520);
        // They stand at the same height as the shelves, -520. They come without an outline and get
        // it here, after which the light is painted over them.
        foreach (var (x, y, thing) in new[] { (-640.0, -520.0, SewingMachine()), (-440, -520, Spools()), (570, -520, Anvil()) }) room.Add(thing.Outline(7), x, y);
        room.Fill(G.Circle(760, -600, 210), Defs.Radial((0, "#FFE9A8", 0.85), (1, "#FFC070", 0)), solid: false).Add(new Pic().Add(LoadingArt.Lantern().Bare(), 0, 0).Outline(8), 760, -520, scale: 0.9);
        room.Fill(G.Ellipse(0, -260, 900, 420), Defs.Radial((0, "#FFE9A8", 0.55), (1, "#FFC070", 0)), solid: false);
        // At 1960 the top is wider than the 1823 the window shows, so its ends stay hidden. In the
        // finished picture it lies from y = 356 to 416; what is put on the bench depends on that.
        var bench = new Pic().Two(G.Rect(-960, -150, 1920, 220, 6), Pal.DarkWood, 10).Two(G.Rect(-980, -250, 1960, 116, 12), Pal.Wood, 16);
        foreach (var (x, y, length) in new[] { (-820.0, -214.0, 300.0), (-300, -188, 420), (330, -218, 360), (560, -182, 260) }) bench.Line(G.Line(new(x, y), new(x + length, y)), Pal.Wood.Shade, 6);
        // After the light, so the bench keeps its dark wood and stands out before the room.
        room.Add(bench.Outline(8), 0, 0);
        return new Pic(w, h).Clipped(new Pic().Add(room, 0, 0, scale: 0.52), w / 2, h + 6, G.Rect(0, 0, w, h));
    }

    /// <summary>
    /// Without an outline, as are Spools and Anvil; who uses them adds one that suits the size.
    /// </summary>
    internal static Pic SewingMachine() => new Pic().Two(G.Rect(-120, -30, 250, 30, 8), Pal.Wood, 6).Two(G.Rect(62, -150, 50, 126, 12), Pal.Teal, 8)
        .Two(G.Rect(-96, -178, 208, 56, 24), Pal.Teal, 9).Two(G.Rect(-104, -178, 46, 100, 14), Pal.Teal, 7).Line(G.Line(new(-81, -78), new(-81, -34)), Pal.Iron.Light, 8)
        .Two(G.Circle(124, -138, 30), Pal.Yellow, 7).Fill(G.Circle(122, -140, 10), Pal.Yellow.Deep).Line(G.Line(new(-38, -150), new(76, -150)), Pal.Yellow.Base, 7)
        .Two(G.Rect(-4, -208, 30, 34, 5), Pal.Red, 5).Two(G.Round(0.6, new(-150, -30), new(-120, -48), new(-20, -44), new(20, -30)), Pal.Red, 5);

    internal static Pic Spools()
    {
        var p = new Pic();
        // A spool is 66 high, so the third, at -66, stands on the other two.
        foreach (var (x, y, t) in new[] { (-30.0, 0.0, Pal.Purple), (34, 0, Pal.Yellow), (2, -66, Pal.Red) }) p.Two(G.Rect(x - 22, y - 58, 44, 50, 6), t, 6)
            .Two(G.Rect(x - 29, y - 12, 58, 12, 5), Pal.Hide, 3).Two(G.Rect(x - 29, y - 66, 58, 12, 5), Pal.Hide, 3);
        return p;
    }

    /// <summary>
    /// The hammer comes first, and the anvil covers what would reach below its upper face.
    /// </summary>
    static Pic Anvil() => new Pic().Rod(new(-6, -112), new(96, -186), 17, Pal.Wood).Two(G.Poly(new(-58, -152), new(-22, -178), new(20, -120), new(-16, -94)), Pal.Stone, 8)
        .Two(G.Round(0.2, new(-140, -96), new(104, -100), new(104, -64), new(50, -56), new(40, -30), new(72, -14), new(72, 0), new(-72, 0), new(-72, -14), new(-40, -30),
            new(-46, -58), new(-96, -70)),
            Pal.Iron, 10).Line(G.Line(new(-100, -88), new(88, -91)), Pal.Iron.Light, 7);

    /// <summary>
    /// (x, y) is the middle of its foot. The oven is drawn around its own (0, 0) and moved there,
    /// while light and steam are reckoned from x and y directly.
    /// </summary>
    internal static void Oven(Pic p, double x, double y)
    {
        var oven = new Pic().Two(G.Poly(new(-120, -540), new(120, -540), new(74, -1000), new(-74, -1000)), Pal.Brick, 14)
            .Two(G.Rect(-210, -540, 420, 540, 26), Pal.Brick, 14).Two(G.Rect(-232, -566, 464, 46, 14), Pal.Stone, 8);
        foreach (var (bx, by) in new[] { (-180.0, -470.0), (110, -480), (-190, -120), (124, -90), (130, -250), (-60, -700),
            (10, -850) }) oven.Fill(G.Rect(bx, by, 66, 30, 8), Pal.Brick.Light, 0.7, solid: false);
        const string mouth = "M-130 -60V-250C-130 -410 130 -410 130 -250V-60Z";
        // The fill hides the inner half of the line, and the other 20 remain as a stone frame.
        oven.Line(mouth, Pal.Stone.Base, 40).Fill(mouth, "#4A2033");
        // Four flames on the same foot, from red and large to white and small. The first rises to
        // -310 and the last to -130, while the mouth arches up to -370; Inside keeps them within
        // it.
        foreach (var (fx, size, tone) in new[] { (0.0, 1.0, Pal.FireRed), (0, 0.78, Pal.FireOrange), (0, 0.52, Pal.FireYellow), (0, 0.28, Pal.FireWhite) })
            oven.Inside(mouth, G.Blob(new(fx - 116 * size, -60), new(fx - 104 * size, -60 - 130 * size), new(fx - 54 * size, -60 - 96 * size), new(fx, -60 - 250 * size),
                new(fx + 52 * size, -60 - 110 * size), new(fx + 100 * size, -60 - 160 * size), new(fx + 116 * size, -60)),
                tone);
        // One glow behind the oven lights the wall, and a smaller one before it lights the bricks.
        p.Fill(G.Circle(x, y - 190, 520), Defs.Radial((0, "#FFC65A", 0.8), (0.5, "#FF9A3C", 0.3), (1, "#FF9A3C", 0)), solid: false).Add(oven.Outline(8), x, y)
            .Fill(G.Circle(x, y - 170, 300), Defs.Radial((0, "#FFD98A", 0.6), (1, "#FF9A3C", 0)), solid: false);
        var pot = new Pic().Fill(G.Ellipse(-104, -74, 26, 18), Pal.Orange.Deep).Fill(G.Ellipse(104, -74, 26, 18), Pal.Orange.Deep)
            .Two(G.Round(0.7, new(-100, -110), new(100, -110), new(94, -20), new(60, 0), new(-60, 0), new(-94, -20)), Pal.Orange, 12)
            .Two(G.Rect(-112, -126, 224, 26, 12), Pal.Orange, 5).Two(G.Circle(0, -136, 14), Pal.Yellow, 4);
        // Steam starts 730 above the foot, just over the knob of the pot.
        foreach (double side in new[] { -50.0, 0, 50 })
            p.Line(G.Curve(new(x + side, y - 730), new(x + side - 22, y - 770), new(x + side + 14, y - 815), new(x + side - 8, y - 860)), "#FFFFFF", 16, 0.75);
        // The plate's upper side is at -566, so the pot sinks 2 into it and no gap can show.
        p.Add(pot.Outline(8), x, y - 564);
    }

    /// <summary>
    /// (x, y) is the middle of the board's upper side. Without things it is an empty board, as in
    /// the workshop; with more than three the next would stand beyond its end.
    /// </summary>
    internal static void Shelf(Pic p, double x, double y, params ReadOnlySpan<(string Good, double Size)> things)
    {
        p.Fill(G.Rect(x - 230, y + 20, 470, 34), "#4A2438", 0.25, solid: false).Add(new Pic().Two(G.Rect(-236, 0, 472, 30, 8), Pal.DarkWood, 6).Outline(7), x, y);
        // A thing is raised by 52 times its size, so that a larger one doesn't sink into the
        // board. At size 1.5 that is 78; at x = 640 three things stand at 490, 640 and 790.
        for (int i = 0; i < things.Length; i++) p.Add(Studio.Good(things[i].Good), x - 150 + 150 * i, y - 52 * things[i].Size, scale: things[i].Size);
    }

    static Pic Pan(Tone t) => new Pic().Rod(new(0, 0), new(0, 120), 16, Pal.DarkWood).Two(G.Circle(0, 178, 66), t, 9).Fill(G.Circle(0, 178, 46), t.Deep, 0.5).Outline(7);

    /// <summary>A board under a red cloth with a white hem that hangs so far down.</summary>
    public static Pic Table(double w, double h, double hangs, bool isEmbroidered = true)
    {
        const double pleat = 78;
        // Whole pleats have to fill the width, so their number is rounded and their width adapted:
        // 936 gives 12 of 78, and 2060 gives 26 of 79.2. A table must be wider than 39 to get even
        // one.
        var count = (int)Math.Round(w / pleat);
        var wide = w / count;
        string Cloth(double low)
        {
            // Along the top, down the right side and back in arcs, one for each pleat. They hang
            // 0.42 of a pleat below low, about 33, which h must leave room for.
            var d = $"M0 0H{G.N(w)}V{G.N(low)}";
            for (var i = count; i > 0; i--) d += $"A{G.N(wide / 2)} {G.N(wide * 0.42)} 0 0 1 {G.N((i - 1) * wide)} {G.N(low)}";
            return d + "Z";
        }
        var p = new Pic(w, h).Fill(G.Rect(0, 0, w, h), Defs.Down((0, Pal.Wood.Deep, 1), (0.5, Pal.Wood.Shade, 1), (1, Pal.Wood.Shade, 1)));
        for (var i = 1; i < count / 2; i++) p.Fill(G.Rect(i * 2 * wide - 3, 0, 6, h), Pal.Wood.Deep, 0.8);
        // One cloth over another, the lowest first: shadow, ink, white and red. The red one ends
        // 12 higher than the white, which leaves the hem.
        p.Fill(Cloth(hangs + 12), Pal.Ink, 0.35, solid: false).Fill(Cloth(hangs + 5), Pal.Ink).Fill(Cloth(hangs), Pal.White.Base).Fill(Cloth(hangs - 12), Pal.Red.Base);
        // A soft fold in the middle of each pleat, where it hangs lowest. It ends 4 below hangs,
        // still on the red; its height is hangs - 40, so the cloth must hang further than that.
        for (var i = 0; i < count; i++) p.Fill(G.Rect((i + 0.5) * wide - 11, 44, 22, hangs - 40, 11), Pal.Red.Shade, 0.2);
        // What stands on it is brighter.
        p.Fill(Cloth(hangs - 12), Defs.Down((0, "#6A1440", 0.08), (1, "#6A1440", 0.42)), solid: false);
        // Only a long one has room for that.
        if (isEmbroidered && hangs > 200)
            for (var i = 0; i < count; i++)
            {
                // Little trees on even pleats and dots on odd ones. Joining two paths makes crown
                // and trunk a single fill.
                double x = (i + 0.5) * wide, y = hangs - 40;
                p.Fill(i % 2 == 0 ? G.Poly(new(x, y - 52), new(x + 17, y - 28), new(x + 9, y - 28), new(x + 23, y - 4), new(x - 23, y - 4), new(x - 9, y - 28),
                    new(x - 17, y - 28)) + G.Rect(x - 4, y - 4, 8, 9) : G.Circle(x, y - 22, 7),
                    "#FFE3D6");
            }
        // Its upper side lies in the light.
        return p.Fill(G.Rect(0, 0, w, 40), Pal.Red.Light).Fill(G.Rect(0, 40, w, 7), Pal.Red.Shade).Fill(G.Rect(0, 0, w, 4), Pal.Ink);
    }

    static Pic Coats()
    {
        var p = new Pic(220, 210).Add(new Pic().Two(G.Rect(0, 0, 212, 20, 8), Pal.DarkWood, 5).Outline(4), 4, 6);
        // The second coat overlaps the first by 24. With its hem the longer one ends at 40 + 158 +
        // 4 = 202, within the height of 210.
        foreach (var (x, t, band, length) in new[] { (64.0, Pal.Teal, Pal.Yellow, 158.0), (152, Pal.Red, Pal.White, 140) })
        {
            var coat = new Pic().Two(G.Round(0.5, new(-16, 0), new(16, 0), new(46, 26), new(56, 84), new(38, 90), new(34, 60), new(42, length), new(-42, length),
                new(-34, 60), new(-38, 90), new(-56, 84), new(-46, 26)),
                t, 8)
                .Two(G.Rect(-44, length - 16, 88, 20, 10), band, 4).Two(G.Rect(-24, -6, 48, 20, 10), band, 4).Line(G.Line(new(0, 16), new(0, length - 18)), t.Deep, 4)
                .Fill(G.Circle(9, 46, 5) + G.Circle(9, 74, 5) + G.Circle(9, 102, 5), band.Light);
            // The hook comes first, so the collar hides its lower end.
            p.Line(G.Line(new(x, 22), new(x, 42)), Pal.Iron.Deep, 7).Add(coat.Outline(4), x, 40);
        }
        return p;
    }

    static Pic Boots()
    {
        var p = new Pic(250, 210);
        Pic Boot(Tone t) => new Pic().Two(G.Round(0.5, new(-26, -104), new(22, -104), new(22, -46), new(52, -34), new(56, 0), new(-26, 0)), t, 8)
            .Two(G.Rect(-32, -118, 62, 28, 13), Pal.White, 5).Two(G.Rect(-30, -12, 90, 14, 6), Pal.DarkWood, 3).Outline(4);
        // Boots and boxes share the ground at 204, which leaves 6 for their outline.
        return p.Add(Boot(Pal.Brick), 36, 204, scale: 0.92).Add(Boot(Pal.Brick), 120, 204, scale: 0.92)
            .Add(new Pic().Two(G.Rect(-34, -40, 68, 40, 10), Pal.Blue, 5).Fill(G.Rect(-34, -26, 68, 9), Pal.White.Base)
                .Two(G.Rect(-32, -76, 64, 38, 10), Pal.Pink, 5).Outline(4),
                210, 204);
    }

    static Pic Hats() => new Pic(330, 250).Add(Jumpers(), 90, 244).Add(Hatbox(Pal.Red, Pal.Yellow, 140, 100), 246, 244);

    /// <summary>
    /// (0, 0) is the middle of its foot. The lid is 8 wider on both sides and rises 22 above h, so
    /// a box of 100 is 122 high.
    /// </summary>
    static Pic Hatbox(Tone t, Tone band, double w, double h) => new Pic().Two(G.Rect(-w / 2, -h, w, h, 10), t, 8).Fill(G.Rect(-w / 2, -h * 0.45, w, 12), band.Base)
        .Two(G.Rect(-w / 2 - 8, -h - 22, w + 16, 30, 10), band, 5).Outline(4);

    /// <summary>Folded, with a hat on top.</summary>
    static Pic Jumpers()
    {
        var jumpers = new Pic();
        // Each lies 28 above the last and is 29 high, so no gap shows; the middle one is moved by
        // 5 to look folded by hand. The pile ends at -86, where the hat is put.
        foreach (var (i, t) in new[] { Pal.Blue, Pal.Yellow, Pal.Teal }.Index()) jumpers.Two(G.Rect(-70 + i % 2 * 5, -30 - i * 28, 140, 29, 12), t, 5);
        var hat = new Pic().Two(G.Round(0.7, new(-50, -10), new(-40, -62), new(0, -84), new(40, -62), new(50, -10)), Pal.Purple, 7)
            .Fill(G.Circle(0, -90, 17), Pal.White.Light).Two(G.Rect(-58, -24, 116, 24, 12), Pal.Hide, 4).Outline(4);
        return new Pic().Add(jumpers.Outline(4), 0, 0).Add(hat, 0, -86);
    }

    /// <summary>What has no place inside stands on it.</summary>
    static Pic Cornice()
    {
        var p = new Pic();
        // From back to front: ears, arms, body, feet, and then the head, which covers the lower
        // part of the ears.
        var bear = new Pic().Two(G.Circle(-26, -122, 15), Pal.Wood, 4).Two(G.Circle(26, -122, 15), Pal.Wood, 4).Two(G.Ellipse(-44, -44, 18, 14), Pal.Wood, 4)
            .Two(G.Ellipse(44, -44, 18, 14), Pal.Wood, 4).Two(G.Ellipse(0, -36, 38, 38), Pal.Wood, 6).Two(G.Ellipse(-28, -10, 20, 14), Pal.Wood, 4)
            .Two(G.Ellipse(28, -10, 20, 14), Pal.Wood, 4)
            .Two(G.Ellipse(0, -94, 40, 36), Pal.Wood, 6).Fill(G.Ellipse(0, -82, 18, 14), Pal.Hide.Light).Fill(G.Ellipse(0, -88, 7, 5), Pal.Ink)
            .Fill(G.Circle(-15, -100, 5) + G.Circle(15, -100, 5), Pal.Ink).Two(G.Rect(-32, -66, 64, 14, 7), Pal.Red, 3).Outline(4);
        p.Add(Hatbox(Pal.Pink, Pal.White, 150, 84), -410, -56).Add(bear, -256, -56)
            .Fill(G.Circle(0, -120, 190), Defs.Radial((0, "#FFE9A8", 0.85), (1, "#FFC070", 0)), solid: false).Add(new Pic().Add(LoadingArt.Lantern().Bare(), 0, 0).Outline(6), 0, -58, scale: 0.8)
            .Add(Jumpers(), 240, -56).Add(Hatbox(Pal.Red, Pal.Yellow, 140, 100), 416, -56);
        // The board comes last and begins at -58, so it covers the lowest 2 of the things that
        // stand at -56.
        p.Add(new Pic().Two(G.Rect(-540, -58, 1080, 32, 12), Pal.Wood, 6).Two(G.Rect(-520, -30, 1040, 34, 8), Pal.DarkWood, 6).Outline(4), 0, 0);
        // Moves the middle of the board to x = 550, which leaves 10 free on both sides of its
        // 1080.
        return new Pic(1100, 280).Add(p, 550, 272);
    }
}
