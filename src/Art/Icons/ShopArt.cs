/*
 * Draws the shop's furniture, its offers and gem packs, the big jar, the gift cart and the
 * pictures of the mail, as vector shapes on a Pic. Callers come in through All, which pairs a name
 * with a function; the builders below it are private and run when such a function is called.
 * Shapes pile up in the order of the calls, so a builder starts with what lies farthest back.
 * Nothing is remembered between calls: the builders share just the Baskets table and the two glass
 * outlines. Pictures made here with Whole have a canvas of stated size, the others are laid out
 * around (0, 0).
 */
namespace Brindlemoor.Art;

/// <summary>The village's shop: the stall, and baskets with what neighbours put into them.</summary>
static class ShopArt
{
    /// <summary>A basket for each offer, by its name: what looks out of it, and the colour of its cloth.</summary>
    static readonly (string Offer, Tone Cloth, string[] Wares)[] Baskets =
    [
        ("Basket", Pal.Red, ["Wood", "Gem", "Potato"]), ("FirstPurchase", Pal.Yellow, ["Food", "Gem", "Honey"]),
        ("Starter", Pal.Red, ["Wood", "Gem", "Firewood"]), ("NewStarter", Pal.Orange, ["Potato", "Food", "Wood"]),
        ("Map3P1", Pal.Teal, ["Honey", "Gem", "Grape"]), ("Map3P2", Pal.Purple, ["YellowStar", "Grape", "Honey"]),
        ("Map4P1", Pal.Blue, ["Pillow", "Gem", "Cloth"]), ("Map4P2", Pal.Yellow, ["YellowStar", "Medicine", "YellowStar"]), ("Map4P3", Pal.Teal, ["RedStar", "CubicStone", "RedStar"]),
        ("TimeTicketGetmore", Pal.Green, ["Ticket", "Ticket", "Ticket"]), ("Mining", Pal.Orange, ["IronOre", "StoneAxe", "Stone"]),
        ("Map9P1", Pal.Green, ["Plank", "StoneAxe", "Wood"]), ("Map9P2", Pal.Purple, ["Food", "Gem", "Firewood"]), ("Map9P3", Pal.Yellow, ["Chicken", "Gem", "Wheat"]),
        ("Map10P1", Pal.Red, ["Medicine", "Food", "Herb"]), ("Map10P2", Pal.Blue, ["Ticket", "Plank", "Ticket"]), ("Map10P3", Pal.Orange, ["Rope", "Needle", "Cloth"]),
        ("Map10P4", Pal.Teal, ["YellowStar", "Herb", "YellowStar"]),
        ("Map11P1", Pal.Blue, ["Wood", "Firewood", "Wood"]), ("Map11P2", Pal.Red, ["Food", "Potato", "Meat"]), ("Map11P3", Pal.Purple, ["RedStar", "Binoculars", "RedStar"]),
        ("Map12P1", Pal.Green, ["Wood", "Food", "Stone"]), ("Map12P2", Pal.Orange, ["Gem", "ClayPot", "Gem"]),
        ("PuzzlePart1", Pal.Purple, ["Puzzle", "Gem", "Puzzle"]), ("PuzzlePart2", Pal.Blue, ["Puzzle", "Gem", "Puzzle"]),
    ];

    /// <summary>
    /// The list is built anew at each reading, so a caller that needs it often does well to keep
    /// it. Names partly come from data: the row "Map3P1" becomes "Offer/Map3P1", and the sizes 0 to
    /// 5 become "GemPack/0" to "GemPack/5". "GemPack/Gem" shows the same as "GemPack/0".
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        new("Shop/Awning", () => Awning()) { Whole = true },                                  // over a card or a shelf, 900 wide
        new("Shop/Awning_On", () => Awning(goesOn: true)) { Whole = true },                      // a piece of a longer one, without ends
        new("Shop/Board", () => Board(120, 96)) { Whole = true, Border = (44, 34, 44, 34) },     // a wooden sign: names stand on it in white
        new("Shop/Board_Low", () => Board(120, 72)) { Whole = true, Border = (44, 18, 44, 22) },     // the same for a single line
        new("Shop/Lights", Lights) { Whole = true },                                        // hang below an awning that goes on, as wide as a piece of it
        new("Shop/Board_On", () => Board(120, 96, Pal.Orange)) { Whole = true, Border = (44, 34, 44, 34) },      // the one of the open page
        new("Shop/Table", static () => RoomsArt.Table(1044, 440, 380, isEmbroidered: false)) { Whole = true,
            Border = (0, 80, 0, 190) },        // a keeper's, whose cloth hangs as low as one likes: wares stand 20 below its upper edge
        new("Shop/Table_Plain", static () => RoomsArt.Table(1044, 440, 392, isEmbroidered: false)) { Whole = true, Border = (0, 80, 0, 190) },        // the same behind other things
        new("Shop/Niche", () => Niche(110, 110)) { Whole = true, Border = (40, 40, 40, 48) },      // lamplit, with a board to stand on
        new("Shop/Wall", () => Wall(1400, 620)) { Whole = true },                           // behind a table: a booth's boards in the light of a lamp
        new("Shop/Post", Post) { Whole = true },                                            // carries the awning
        new("Shop/Leg", static () => new Pic(44, 448).Add(Pole(440).Outline(4), 22, 4)) { Whole = true },      // a table ends there
        .. Baskets.Select(b => new Drawing("Offer/" + b.Offer, () => Basket(b.Cloth, b.Wares))),
        .. Enumerable.Range(0, 6).Select(size => new Drawing($"GemPack/{size}", () => Gems(size))), new("GemPack/Gem", () => Gems(0)),
        new("Shop/Vip", () => new Pic().Add(Stage(Pal.Yellow), 0, 0).Add(Borrowed.Glyph("ph/crown", 96), 0, -2).Done()),
        new("Shop/QuietWeek", () => NoShow(Pal.Teal)), new("Shop/QuietMonth", () => NoShow(Pal.Purple)),
        new("Visit/Cart", Cart) { Scale = 1.5f },
        new("Shop/BigJar", BigJar) { Whole = true }, new("Shop/BigGlass", BigGlassBack) { Whole = true }, new("Shop/BigElixir", BigElixir) { Whole = true },
        new("Shop/ElixirTop", ElixirTop) { Whole = true },
        new("Shop/Jar", Jar) { Whole = true }, new("Shop/JarElixir", Elixir) { Whole = true },        // the second rises in the first
        new("Mail/Sealed", () => Letter(false)), new("Mail/Opened", () => Letter(true)), new("Mail/Box", Postbox), new("Mail/Board", NoticeBoard),
        new("Mail/Sheet", static () => Sheet(960, 640)) { Whole = true }, new("Mail/Stamp", Stamp), new("Mail/Seal", Seal),       // a letter that lies open, what it was sent with, and what closed it
        new("Shop/MonthGem", () => new Pic().Add(Calendar(), 0, 0).Add(Studio.Good("Gem"), 0, 16, scale: 0.7).Done()),
    ];

    /// <summary>Striped cloth with round hems and the snow that lies on it.</summary>
    /// <param name="goesOn">It has no ends, and the next piece fits on to it.</param>
    static Pic Awning(bool goesOn = false)
    {
        // low is where the round hems begin: 150 - 32 - 6 = 112. They reach down to 144, and the
        // last 6 leave room for the outline of 4.
        const double w = 900, h = 150, hem = 32, low = h - hem - 6;
        // What lies beyond the picture is cut off.
        var (from, to, pleat, lump) = goesOn ? (-2, 14, w / 12, w / 10) : (0, 12, 74, 90.6);
        // An awning with ends widens downwards: its upper edge runs from 22 to 877.6, its lower
        // one from 6 to 894. A piece that goes on is straight, with pleats of 75. Twelve of them
        // make exactly 900, an even number, so red meets red's place in the next piece. It is
        // drawn from -150 to 1050, which keeps its side edges and their outline out of sight.
        double Top(int i) => goesOn ? i * pleat : 22 + i * 71.3;
        double Low(int i) => goesOn ? i * pleat : 6 + i * pleat;
        // The upper edge goes from left to right, so the hems have to come back from right to left
        // for the path to close.
        var cloth = $"M{G.N(Top(from))} 20H{G.N(Top(to))}L{G.N(Low(to))} {low}";
        // Half ellipses, one pleat wide and 32 deep. Drawn leftwards, they bulge down because the
        // sweep flag is 1; with 0 they would bite into the cloth.
        for (var i = to - 1; i >= from; i--) cloth += $"A{G.N(pleat / 2)} {hem} 0 0 1 {G.N(Low(i))} {low}";
        var p = new Pic().Fill(cloth + "Z", Pal.Snow.Base);
        // The whole cloth is white already, so just every second pleat is painted. The stripes run
        // from 0 to 150, past the cloth at both edges, and Inside holds them to its outline.
        for (var i = from; i < to; i += 2)
            p.Inside(cloth + "Z", G.Poly(new(Top(i), 0), new(Top(i + 1), 0), new(Low(i + 1), h - hem), new(Low(i + 1), h), new(Low(i), h), new(Low(i), h - hem)), Pal.Red.Base);
        // How far the snow hangs down, by lump. Five depths and two heights repeat together after
        // ten lumps, and ten lumps of 90 are the 900 of a piece that goes on, so its snow fits the
        // next one as well.
        double[] hangs = [44, 32, 38, 42, 34];
        // Place is ten more than i, as i starts at -2 in a piece that goes on and a negative
        // remainder would be no index into hangs. Ten is a multiple of both 2 and 5, so the
        // pattern stays where it was.
        var lumps = Enumerable.Range(from, to - from - 2).Select(i => (X: 42 + i * lump, Place: i + 10)).ToList();
        // One closed outline: the left tip, the tops from left to right, the right tip, then the
        // undersides backwards. Without Reverse the line would cross itself.
        List<P> snow = [new(lumps[0].X - 32, 24), .. lumps.Select(static at => new P(at.X, at.Place % 2 == 0 ? 8 : 13)), new(lumps[^1].X + 32, 24),
            .. lumps.AsEnumerable().Reverse().Select(at => new P(at.X, hangs[at.Place % 5]))];
        return new Pic(w, h).Add(p.Add(new Pic().Two(G.Blob([.. snow]), Pal.Snow, 5), 0, 0).Outline(4), 0, 0);
    }

    /// <summary>Darker towards its ends, so that the eye stays with what is sold.</summary>
    static Pic Wall(double w, double h)
    {
        // Five boards have four seams between them, so the loop starts at 1: with a height of 620
        // they lie at 124, 248, 372 and 496. The lamp's light is centred below the middle, at 0.72
        // of the height.
        const int boards = 5;
        var p = new Pic(w, h).Fill(G.Rect(0, 0, w, h), Defs.Around(new(w / 2, h * 0.72), w * 0.56, h * 0.9, (0, "#F2B366", 1), (0.4, "#C47C43", 1), (0.75, "#8A4F3A", 1), (1, "#5A3244", 1)));
        for (var i = 1; i < boards; i++)
        {
            // A dark line for the gap and a pale one 6 below it, for the lit edge of the next
            // board.
            var y = i * h / boards;
            p.Line(G.Line(new(0, y), new(w, y)), Pal.DarkWood.Deep, 5, 0.5).Line(G.Line(new(0, y + 6), new(w, y + 6)), Pal.Wood.Light, 4, 0.35);
        }
        return p;
    }

    /// <summary>Coloured lamps on a cord, in three bows.</summary>
    static Pic Lights()
    {
        // The cord starts and ends at the height of top, so pieces hung side by side join without
        // a step.
        const double w = 1100, sag = 74, top = 12;
        const int bows = 3, lamps = 5;
        var (p, bow) = (new Pic(w, 150), w / bows);
        Tone[] glass = [Pal.Yellow, Pal.Red, Pal.Yellow, Pal.Teal, Pal.Yellow];
        // A point on bow number at, with t from 0 to 1 along it. 4t(1 - t) is 0 at both ends and 1
        // in the middle, so the cord hangs from 12 down to 12 + 74 = 86.
        P Hung(int at, double t) => new(bow * (at + t), top + sag * 4 * t * (1 - t));
        for (var at = 0; at < bows; at++)
        {
            // Thirteen points give t = 0, 1/12 and so on up to 1, so a bow ends exactly where the
            // next begins.
            p.Line(G.Curve([.. Enumerable.Range(0, 13).Select(i => Hung(at, i / 12.0))]), Pal.Ink, 6);
            for (var i = 0; i < lamps; i++)
            {
                // Half a step in from the ends: the lamps hang at 0.1, 0.3, 0.5, 0.7 and 0.9 of a
                // bow, and none on the point where two bows meet. glass is read by the same
                // number, so it needs as many tones as there are lamps.
                var (hung, tone) = (Hung(at, (i + 0.5) / lamps), glass[i]);
                p.Fill(G.Circle(hung.X, hung.Y + 24, 46), Defs.Radial((0, tone.Light, 0.5), (1, tone.Light, 0)), solid: false);
                p.Add(new Pic().Fill(G.Rect(-7, -2, 14, 12, 3), Pal.Iron.Base).Two(G.Ellipse(0, 24, 13, 17), tone, 4).Fill(G.Ellipse(-4, 18, 3.4, 5.4), "#FFFFFF").Outline(4), hung.X, hung.Y);
            }
        }
        return p;
    }

    /// <summary>
    /// A sign in wood, or in another tone when paint is given. Its colours all come from that one
    /// tone, so a new colour needs nothing but another argument.
    /// </summary>
    static Pic Board(double w, double h, Tone? paint = null)
    {
        var t = paint ?? Pal.Wood;
        // The ink shows as a rim of 4. The face is 8 shorter than the dark layer beneath it, and
        // what looks out below reads as the board's thickness.
        var p = new Pic(w, h).Fill(G.Rect(0, 0, w, h, 22), Pal.Ink).Fill(G.Rect(4, 4, w - 8, h - 8, 18), t.Deep).Fill(G.Rect(4, 4, w - 8, h - 16, 18), t.Shade);
        // A lighter strip along the upper edge. It starts at 0 but is held to the face, which
        // begins at 4, so 14 of its 18 are seen.
        p.Inside(G.Rect(4, 4, w - 8, h - 16, 18), G.Rect(0, 0, w, 18), t.Base);
        // The nails sit at h / 2 - 4, the middle of the face and not of the picture, since the
        // face reaches from 4 to h - 12.
        return p.Fill(G.Circle(20, h / 2 - 4, 6), t.Deep).Fill(G.Circle(w - 20, h / 2 - 4, 6), t.Deep).Fill(G.Circle(19, h / 2 - 6, 3.4), Pal.Iron.Light)
            .Fill(G.Circle(w - 21, h / 2 - 6, 3.4), Pal.Iron.Light);
    }

    /// <summary>A card of thick paper in the lamp's light.</summary>
    static Pic Niche(double w, double h)
    {
        // Built like Board: a rim of 4 and a lower edge of 8. The inner corners have a radius of
        // 28, the outer 32 less the rim, so that the rim is equally wide around the bend.
        return new Pic(w, h).Fill(G.Rect(0, 0, w, h, 32), Pal.Ink).Fill(G.Rect(4, 4, w - 8, h - 8, 28), Pal.Hide.Shade)
            .Fill(G.Rect(4, 4, w - 8, h - 16, 28), Defs.Down((0, "#FFFDF4", 1), (0.6, "#FFF3D6", 1), (1, "#FFE3B0", 1)));
    }

    /// <summary>
    /// Stands with its middle on x = 0 and its top at y = 0, 34 wide. The caller gives the outline
    /// and the place: "Shop/Leg" puts one of 440 at (22, 4) on 44 by 448, which leaves 4 above and
    /// below for an outline of 4.
    /// </summary>
    static Pic Pole(double high)
    {
        var pole = new Pic().Two(G.Rect(-17, 0, 34, high, 6), Pal.White, 8);
        // Slanting bands, one every 96. A pole of 440 gets five, at 20, 116, 212, 308 and 404; the
        // last would reach to 478, so Inside has to cut it at the pole's foot.
        for (var y = 20; y < high - 20; y += 96) pole.Inside(G.Rect(-17, 0, 34, high, 6), G.Poly(new(-20, y + 30), new(20, y), new(20, y + 44), new(-20, y + 74)), Pal.Red.Base);
        return pole;
    }

    /// <summary>With a lamp, as the market opens after work.</summary>
    static Pic Post()
    {
        // The pole is as long as the picture, so its ends lie on the edges. The halo comes first,
        // behind the pole, and the lantern last, in front of it. The lantern's outline of 6
        // shrinks with it to about 3.7, close to the 4 of the pole.
        const double high = 1700;
        return new Pic(200, high).Fill(G.Circle(100, 190, 100), Pal.Halo, solid: false).Add(Pole(high).Outline(4), 100, 0)
            .Add(new Pic().Add(LoadingArt.Lantern(), 0, 0).Outline(6), 100, 250, scale: 0.62);
    }

    /// <summary>Wicker below, a folded cloth over the rim, and above it as much as it holds: what it is about stands among bread, apples and carrots.</summary>
    static Pic Basket(Tone cloth, string[] wares)
    {
        // From back to front: handle, carrots, bread and apples, the wares, the wicker, and the
        // cloth over its rim. The wicker hides the lower ends of what stands in the basket, so it
        // must come after them.
        var p = new Pic();
        var handle = new Pic().Line("M-62 8C-62 -92 62 -92 62 8", Pal.Ink, 22).Line("M-62 8C-62 -92 62 -92 62 8", Pal.Wood.Shade, 13).Line("M-62 4C-62 -90 50 -92 60 -20", Pal.Wood.Base, 6);
        p.Add(handle, 0, 0);
        foreach (var (side, turn) in new[] { (-20.0, -14.0), (-2, 6) }) p.Add(Borrowed.Emoji("fluent/carrot", 70).Done(), side, -66, 150 + turn);
        p.Add(Dishes.Bread(), 34, -52, 18, 1.05).Add(Borrowed.Emoji("fluent/red-apple", 54).Done(), -58, -26, -12).Add(Borrowed.Emoji("fluent/red-apple", 50).Done(), 64, -18, 14);
        // Places, heights and turns for exactly three wares: with fewer names in a row of Baskets
        // the lookup below fails, and a fourth would not be drawn.
        double[] at = [-32, 2, 36], up = [-34, -8, -26], turns = [-14, -8, 13];
        // The middle one comes last, so that it stands in front. It sits lower, at -8, and is a
        // little smaller than its neighbours, so they stay visible behind it.
        foreach (var i in new[] { 0, 2, 1 }) p.Add(Ware(wares[i]), at[i], up[i], turns[i], i == 1 ? 0.66 : 0.72);
        const string body = "M-78 4H78L62 74C60 84 52 88 42 88H-42C-52 88 -60 84 -62 74Z";
        // A dark copy serves as the outline. It is moved so that (0, 42) is the origin, enlarged
        // and moved back, so it grows on both sides: half the upper width goes from 78 to 82.7.
        p.Fill(body, Pal.Ink, xf: "translate(0 42) scale(1.06 1.08) translate(0 -42)");
        p.Two(body, Pal.Hide, 7);
        // Weave in three rows of seven. Every 24 there is a strip of 18, and the middle row is
        // shifted by 12, half a step, as in a brick wall. Strips that pass the slanting sides are
        // held in by Inside.
        for (var row = 0; row < 3; row++)
            for (var i = -3; i <= 3; i++) p.Inside(body, G.Rect(i * 24 - 10 + (row % 2 * 12), 24 + row * 21, 18, 12, 6), Pal.Hide.Shade, 0.75);
        var rim = G.Blob(new(-86, 2), new(-50, -7), new(0, -4), new(50, -7), new(86, 2), new(78, 24), new(56, 16), new(30, 38), new(2, 18), new(-28, 36), new(-54, 16), new(-78, 24));
        return p.Add(new Pic().Two(rim, cloth, 6).Outline(4.5), 0, 4).Done();
    }

    /// <summary>What a stranger pulls from village to village, heaped so high that everybody can spare something. It stands on (0, 0).</summary>
    static Pic Cart()
    {
        // Heights are negative, as y grows downwards and the ground is 0. The heap is built from
        // behind, and the bed and wheels come after it and cover its foot.
        var p = new Pic();
        // Four lines through the hub, 45 degrees apart, make eight spokes. Each is drawn from -40
        // to 40, so a full turn isn't needed.
        Pic Wheel() => new Pic().Fill(G.Circle(0, 0, 54), Pal.DarkWood.Shade).Fill(G.Circle(-2, -2, 50), Pal.DarkWood.Light).Fill(G.Circle(0, 0, 38), Pal.DarkWood.Deep)
            .Line(string.Concat(Enumerable.Range(0, 4).Select(i => Math.PI * i / 4)
                .Select(a => G.Line(new(-40 * Math.Cos(a), -40 * Math.Sin(a)), new(40 * Math.Cos(a), 40 * Math.Sin(a))))),
                Pal.Wood.Light, 8).Two(G.Circle(0, 0, 13), Pal.Yellow, 3).Outline(4.5);
        // Sack and Gift are drawn around their own middle and take their colours from the caller,
        // so the heap is made of few shapes in several tones, turned and scaled where they are
        // added.
        Pic Sack(Tone t) => new Pic().Two(G.Blob(new(-46, 40), new(-50, -4), new(-22, -36), new(20, -36), new(50, -4), new(46, 40), new(0, 48)), t, 8)
            .Two(G.Blob(new(-20, -34), new(-26, -56), new(0, -50), new(24, -58), new(20, -34)), t, 4)
            .Line(G.Line(new(-21, -36), new(21, -36)), Pal.Red.Base, 7).Outline(4.5);
        Pic Gift(Tone t, Tone band) => new Pic().Two(G.Rect(-36, -30, 72, 62, 6), t, 6).Fill(G.Rect(-8, -30, 16, 62), band.Base).Two(G.Rect(-41, -40, 82, 20, 6), t, 3)
            .Fill(G.Rect(-8, -40, 16, 20), band.Base).Two(G.Blob(new(0, -42), new(-30, -62), new(-34, -42)), band, 3)
            .Two(G.Blob(new(0, -42), new(30, -62), new(34, -42)), band, 3).Outline(4.5);
        // a lantern on its pole, then the heap from behind
        p.Add(new Pic().Rod(new(0, 0), new(0, -230), 11, Pal.Wood).Rod(new(-4, -226), new(50, -226), 9, Pal.Wood).Outline(4.5), 146, -120)
            .Add(new Pic().Fill(G.Rect(-18, 0, 36, 46, 8), Pal.FireYellow).Fill(G.Ellipse(0, 26, 9, 14), "#FFF6C2").Two(G.Rect(-23, -10, 46, 13, 5), Pal.Iron, 3)
                .Two(G.Rect(-23, 42, 46, 11, 5), Pal.Iron, 3).Outline(4.5),
                196, -330);
        // The rear row first, at about -230 to -270, then the front row some 60 lower, which
        // overlaps it.
        p.Add(Sack(Pal.Hide), -86, -234, -8, 1.12).Add(Gift(Pal.Purple, Pal.Yellow), 8, -268, 6, 1.1).Add(Sack(Pal.Blue), 96, -226, 10);
        p.Add(Studio.Good("Wood"), -128, -176, -10, 1.05).Add(Studio.Good("Honey"), -36, -186, -4, 0.95).Add(Gift(Pal.Red, Pal.White), 48, -182, -5, 0.95)
            .Add(Studio.Good("Potato"), 126, -172, 10, 0.95);
        // The bed narrows downwards, from 196 to 170 on either side. The bunting is filled into
        // this same picture, so it moves with the bed and shares its outline.
        var bed = new Pic().Two(G.Poly(new(-196, -156), new(196, -156), new(170, -62), new(-170, -62)), Pal.Wood, 8)
            .Line(G.Line(new(-186, -124), new(186, -124)) + G.Line(new(-178, -93), new(178, -93)), Pal.Wood.Deep, 4).Two(G.Rect(-206, -166, 412, 20, 8), Pal.Wood, 4);
        // a row of bunting hangs over its side
        for (var i = 0; i < 7; i++)
            bed.Fill(G.Poly(new(-168 + i * 52, -146), new(-136 + i * 52, -146), new(-152 + i * 52, -114)),
                (i % 3) switch { 0 => Pal.Red.Base, 1 => Pal.Yellow.Base, _ => Pal.Teal.Base });
        // The shaft to pull it by. It is added before the bed, so its inner end, at -180,
        // disappears behind the boards.
        p.Add(new Pic().Rod(new(-180, -96), new(-290, -128), 12, Pal.Wood).Two(G.Circle(-292, -129, 10), Pal.Hide, 2).Outline(4.5), 0, 0);
        // The wheels have a radius of 54 and their hubs are at -54, so they touch the ground at 0.
        // Whoever changes one number must change the other.
        return p.Add(bed.Outline(4.5), 0, 0).Add(Wheel(), -104, -54).Add(Wheel(), 104, -54);
    }

    /// <summary>
    /// Tickets and puzzle pieces are taken from the emoji. Any other name goes to Studio.Good as it
    /// stands, so a new word in Baskets must be one that is known there, or get a case here.
    /// </summary>
    static Pic Ware(string name) => name switch
    {
        "Ticket" => Borrowed.Emoji("fluent/ticket", 100).Done(),
        "Puzzle" => Borrowed.Emoji("fluent/puzzle-piece", 100).Done(),
        _ => Studio.Good(name),
    };

    /// <summary>From two in the snow to a sack that hardly holds them.</summary>
    static Pic Gems(int size)
    {
        var p = new Pic();
        var gem = Studio.Good("Gem");
        // The smallest pack has no sack and leaves early, so the first entries of rows and tone
        // further down just fill their place.
        if (size == 0) return p.Add(gem, -20, 12, -10, 0.8).Add(gem, 24, 18, 12, 0.66).Done();
        // Gems in the lowest row, for sizes 1 to 5. A size beyond 5 has no entry here and fails.
        var rows = new[] { 0, 3, 4, 5, 6, 7 }[size];
        // The highest row comes first, so that the lower ones lie in front of it.
        for (var row = 2; row >= 0; row--)
        {
            // A row has one gem less than the one below: size 1 gives 3, 2 and 1, six in all, and
            // size 5 gives 7, 6 and 5. The step of 110 / rows shrinks from 36.7 to 15.7, so a
            // fuller heap is denser but hardly wider than the sack's mouth.
            var count = Math.Max(1, rows - row);
            for (var i = 0; i < count; i++) p.Add(gem, (i - (count - 1) / 2.0) * (110.0 / rows), -row * 22 - 6 + (i % 2 * 5), (i - count / 2) * 9, 0.62);
        }
        // Sack and gems grow together, from 0.705 for size 1 to 1.045 for size 5. The sack itself
        // has one shape for them all.
        var s = 0.62 + size * 0.085;
        var sack = G.Blob(new(-62, 2), new(-30, -4), new(0, 2), new(30, -4), new(62, 2), new(66, 44), new(44, 74), new(0, 80), new(-44, 74), new(-66, 44));
        var tone = new[] { Pal.Hide, Pal.Hide, Pal.Red, Pal.Teal, Pal.Purple, Pal.Yellow }[size];
        return new Pic().Add(p.Add(new Pic().Two(sack, tone, 8).Outline(5).Line("M-50 14C-20 26 20 26 50 14", tone.Deep, 4)
            .Line("M-40 30L-46 54M-8 36L-8 62M30 32L36 54", tone.Shade, 4),
            0, 6), 0, -10, 0, s).Done();
    }

    /// <summary>The mask is crossed out: nobody plays before a gift.</summary>
    static Pic NoShow(Tone t)
    {
        // The same line is drawn twice, first 26 wide in ink and then 15 in red, which leaves a
        // dark rim of 5.5 on either side.
        var bar = G.Line(new(-50, -50), new(50, 50));
        return new Pic().Add(new Pic().Two(G.Circle(0, 0, 78), t, 9).Outline(5), 0, 0).Add(Borrowed.Glyph("ph/mask-happy", 100), 0, 0).Line(bar, Pal.Ink, 26).Line(bar, Pal.Red.Base, 15).Done();
    }

    /// <summary>
    /// The small jar's outline, for its filling as well as its line. Elixir repeats the shape about
    /// 5 further in on a canvas of the same 150 by 170, so when this outline changes, the paths
    /// there have to follow.
    /// </summary>
    const string Glass = "M48 30V44C48 58 16 62 16 94V132C16 152 30 162 48 162H102C120 162 134 152 134 132V94C134 62 102 58 102 44V30Z";

    /// <summary>
    /// The big jar's outline, shared by its front and its far side. The elixir is made to measure
    /// for it: its sides are at 62 and 378, 16 inside the glass at 46 and 394, and ElixirTop is 316
    /// wide, just the distance between them. The three pictures of 440 by 500 fit when they are
    /// laid on the same spot.
    /// </summary>
    const string BigGlass = "M138 90V126C138 168 46 180 46 272V398C46 452 86 482 134 482H306C354 482 394 452 394 398V272C394 180 302 168 302 126V90Z";

    /// <summary>The same seen from near, below a cloth. It lies over what is in it: the light on the glass is in front of all.</summary>
    static Pic BigJar() => new Pic(440, 500).Fill(BigGlass, Pal.Ice.Light, 0.13)
        .Line("M146 128C146 176 58 186 58 274V396C58 444 92 470 136 470H304C348 470 382 444 382 396V274C382 186 294 176 294 128", Pal.Ice.Light, 9, 0.5).Line(BigGlass, Pal.Ink, 7)
        .Line(G.Curve(new(88, 352), new(86, 284), new(108, 236), new(142, 206)), Pal.White.Base, 24, 0.9).Fill(G.Circle(92, 392, 12), Pal.White.Base, 0.9)
        .Line(G.Curve(new(358, 280), new(362, 340), new(354, 404)), Pal.White.Base, 13, 0.55).Line(G.Line(new(176, 452), new(268, 452)), Pal.White.Base, 9, 0.35)
        .Add(new Pic().Two(G.Round(0.6, new(112, 34), new(220, 20), new(328, 34), new(342, 84), new(362, 138), new(318, 126), new(286, 146), new(250, 128), new(220, 148),
            new(188, 128), new(152, 146), new(120, 126), new(78, 138), new(98, 84)),
            Pal.Red, 9).Outline(6), 0, 0)
        .Two(G.Rect(104, 84, 232, 16, 8), Pal.Yellow, 4).Line(G.Curve(new(134, 44), new(170, 34), new(214, 32)), Pal.Red.Light, 8);

    /// <summary>Its far side, full of the light of what is in it.</summary>
    static Pic BigGlassBack() => new Pic(440, 500).Fill(BigGlass, Defs.Around(new(220, 330), 230, 260, (0, "#F4FFC2", 0.96), (0.35, "#C9F58E", 0.88), (0.7, "#6FD3A2", 0.72), (1, "#3E9FB0", 0.6)));

    /// <summary>It shines by itself.</summary>
    static Pic BigElixir() => new Pic(440, 500).Fill("M154 124C154 182 62 190 62 274V398C62 440 96 466 136 466H304C344 466 378 440 378 398V274C378 190 286 182 286 124Z",
        Defs.Around(new(220, 400), 200, 200, (0, "#B4F23C", 1), (0.4, "#74D63E", 1), (0.75, Pal.Green.Base, 1), (1, Pal.Green.Shade, 1)));

    /// <summary>Its upper side, seen from a little above.</summary>
    static Pic ElixirTop() => new Pic(316, 52).Fill(G.Ellipse(158, 26, 158, 26), Pal.Green.Base).Fill(G.Ellipse(158, 24, 148, 20), Pal.Green.Light).Fill(G.Ellipse(128, 20, 74, 9), "#E8FFC2");

    /// <summary>
    /// The stopper comes after the glass, as it covers the open neck at 30, and the gleam comes
    /// last.
    /// </summary>
    static Pic Jar() => new Pic(150, 170).Fill(Glass, Pal.Snow.Shade, 0.5).Line(Glass, Pal.Ink, 5)
        .Add(new Pic().Two(G.Rect(40, 12, 70, 24, 8), Pal.Wood, 5).Outline(5), 0, 0).Fill("M30 92C30 80 38 74 48 70L52 78C44 82 40 88 40 96V120H30Z", Pal.Snow.Light, 0.8);

    /// <summary>
    /// The darker path has the same lower corners as the first one, from 131 down to 157, so the
    /// shade ends exactly at the edge of the elixir.
    /// </summary>
    static Pic Elixir() => new Pic(150, 170).Fill("M52 48C52 62 21 66 21 95V131C21 148 33 157 48 157H102C117 157 129 148 129 131V95C129 66 98 62 98 48Z", Pal.Green.Base)
        .Fill("M21 120V131C21 148 33 157 48 157H102C117 157 129 148 129 131V120C110 132 40 132 21 120Z", Pal.Green.Shade)
        .Fill(G.Circle(54, 106, 7), Pal.Green.Light).Fill(G.Circle(92, 88, 5), Pal.Green.Light).Fill(G.Circle(104, 124, 8), "#E8FFC2")
        .Fill(G.Circle(74, 134, 5), Pal.Green.Light).Fill(G.Circle(76, 68, 4), "#E8FFC2")
        .Fill("M30 96C30 82 40 76 48 72L52 80C44 84 40 90 40 98V118H30Z", Pal.Snow.Light, 0.55);

    /// <summary>Closed with a seal, or open with what was in it looking out.</summary>
    static Pic Letter(bool isOpen)
    {
        // The same flap folded down over the envelope or standing up behind it. Both start from
        // the upper corners at -34, where it is hinged.
        const string flap = "M-62 -34L0 14L62 -34Z", raised = "M-62 -34L0 -84L62 -34Z";
        var p = new Pic();
        // An open flap and the sheet have to come before the envelope: its front then hides the
        // sheet's lower end, and the rest looks out of the notch.
        if (isOpen)
            p.Two(raised, Pal.Hide, 4).Two(G.Rect(-46, -74, 92, 92, 6), Pal.Snow, 4).Fill(G.Rect(-32, -58, 52, 7, 3), Pal.Blue.Light)
                .Fill(G.Rect(-32, -42, 64, 7, 3), Pal.Snow.Deep).Fill(G.Rect(-32, -26, 64, 7, 3), Pal.Snow.Deep);
        p.Two("M-62 -34L0 10L62 -34V44H-62Z", Pal.Hide, 6).Line("M-60 42L-16 4M60 42L16 4", Pal.Hide.Shade, 4);
        // The closed flap reaches to 14, a little lower than the notch at 10, so no gap is left.
        // The seal sits on its tip and therefore comes after it.
        if (!isOpen) p.Two(flap, Pal.Hide, 4).Line("M-60 -33L0 13L60 -33", Pal.Hide.Shade, 4).Two(G.Circle(0, 12, 19), Pal.Red, 4).Line(G.Circle(0, 12, 10), Pal.Red.Deep, 3);
        return new Pic().Add(p.Outline(5), 0, 0).Done();
    }

    /// <summary>Its edges are cut by hand.</summary>
    static Pic Sheet(double w, double h)
    {
        // The margin holds what goes beyond the paper's edge: at the bottom 2.6 of unevenness and
        // 7 of shadow, which leaves 2.4 of the 12.
        const double edge = 12;
        // Looks like chance but depends on i alone, so the sheet comes out the same each time. It
        // stays between -2.6 and 2.6.
        static double Uneven(int i) => 2.6 * Math.Sin(i * 2.1);
        // Thirteen points along the upper and lower edges, corners included. The sides have just 1
        // to 7, as 0 and 8 would be those corners again.
        var (across, down) = (Enumerable.Range(0, 13), Enumerable.Range(1, 7));
        double X(int i) => edge + i * (w - 2 * edge) / 12;
        double Y(int i) => edge + i * (h - 2 * edge) / 8;
        // Once around: top, right side, bottom, left side, the last two backwards so that the
        // outline doesn't cross itself. The 3 and the 5 shift the unevenness, or opposite edges
        // would run parallel.
        var paper = G.Round(0.6, [.. across.Select(i => new P(X(i), edge + Uneven(i))), .. down.Select(i => new P(w - edge + Uneven(i), Y(i))),
            .. across.Reverse().Select(i => new P(X(i), h - edge + Uneven(i + 3))), .. down.Reverse().Select(i => new P(edge + Uneven(i + 5), Y(i)))]);
        // The same shape three times: a brown shadow 7 lower, the paper, and its edge.
        return new Pic(w, h).Fill(paper, "#8E6B4A", xf: "translate(0 7)").Fill(paper, "#FFF8E8").Line(paper, "#C99B66", 4);
    }

    /// <summary>A lamp of the road, in a frame of little teeth, with the mark of the office that sent it on its way.</summary>
    static Pic Stamp()
    {
        // Laid out around (0, 0), so that the stamp can be turned about its middle when it is put
        // together at the end.
        const double w = 96, h = 116, tooth = 12;
        var paper = new Pic().Fill(G.Rect(-w / 2, -h / 2, w, h), Pal.Snow.Light);
        // Eight teeth, from -42 to 42. They have the paper's colour and belong to its picture, so
        // one outline runs around paper and teeth together.
        for (var x = -w / 2 + tooth / 2; x < w / 2; x += tooth) paper.Fill(G.Circle(x, -h / 2, 4.6), Pal.Snow.Light).Fill(G.Circle(x, h / 2, 4.6), Pal.Snow.Light);
        // 116 is no multiple of 12, so the teeth can't come out even: ten of them go from -53 to
        // 55.
        for (var y = -h / 2 + tooth / 2 - 1; y < h / 2; y += tooth) paper.Fill(G.Circle(-w / 2, y, 4.6), Pal.Snow.Light).Fill(G.Circle(w / 2, y, 4.6), Pal.Snow.Light);
        var view = G.Rect(-w / 2 + 9, -h / 2 + 9, w - 18, h - 18);
        // The land is a picture of its own, laid on the paper once that has its outline. The hill
        // of snow is wider than the view and is cut at its frame.
        var land = new Pic().Fill(view, Pal.Blue.Shade).Inside(view, G.Ellipse(0, h / 2, 70, 34), Pal.Snow.Base).Fill(G.Circle(0, 2, 38), Pal.Halo, solid: false)
            .Add(LoadingArt.Lantern(true), 0, 40, scale: 0.56);
        // The postmark is partly transparent, so the stamp shows through. It is added last, with
        // its middle at -60, outside the paper's left edge at -48, and so lies across that edge.
        var mark = new Pic().Line(G.Circle(0, 0, 30), Pal.Ink, 4, 0.62).Line(G.Circle(0, 0, 20), Pal.Ink, 3, 0.62);
        // The waves start at 30, on the outer ring. q draws a crest of 24 and t repeats it
        // mirrored, as a trough.
        foreach (var y in new[] { -14.0, 0, 14 }) mark.Line($"M30 {y}q12 -9 24 0t24 0", Pal.Ink, 4, 0.62);
        return new Pic().Add(new Pic().Add(paper.Outline(3, "#B99A80"), 0, 0).Add(land, 0, 0), 0, 0, 4).Add(mark, -60, 26, -8);
    }

    static Pic Seal()
    {
        const int drops = 11;
        // Eleven points around a circle whose radius swings between 41 and 51, always the same
        // way. It has to stay well above 32, the radius of the pressed ring.
        var wax = G.Blob([.. Enumerable.Range(0, drops).Select(static i => new P(Math.Cos(i * Math.Tau / drops), Math.Sin(i * Math.Tau / drops)) * (46 + 5 * Math.Sin(i * 2.7)))]);
        return new Pic().Add(new Pic().Two(wax, Pal.Red, 6).Fill(G.Circle(0, 0, 32), Pal.Red.Shade).Line(G.Circle(0, 0, 32), Pal.Red.Deep, 3)
            .Add(Borrowed.Glyph("ph/fire", 44, Pal.Red.Light), 0, 0).Outline(4),
            0, 0).Done();
    }

    /// <summary>Snow lies on it, and there is so much post that it doesn't shut.</summary>
    static Pic Postbox()
    {
        // One letter, added twice below at different turns, so a change here shows in both.
        var letter = new Pic().Two(G.Rect(-30, -21, 60, 42, 4), Pal.Hide, 3).Line("M-28 -18L0 4L28 -18", Pal.Hide.Shade, 4).Fill(G.Circle(0, 5, 6), Pal.Red.Base);
        // The opening is filled before the letters, and they come before the snow: they stick out
        // of the dark and the snow lies on top of everything.
        var p = new Pic().Rod(new(2, 66), new(2, 8), 16, Pal.Wood).Rod(new(44, -20), new(44, -84), 7, Pal.DarkWood).Two(G.Rect(42, -92, 32, 22, 4), Pal.Yellow, 4)
            .Two("M-30 16V-56H32A32 34 0 0 1 64 -22V16Z", Pal.Red, 8).Two("M-62 16V-24A32 34 0 0 1 2 -24V16Z", Pal.Red, 5).Fill("M-52 8V-22A22 24 0 0 1 -8 -22V8Z", Pal.Red.Deep)
            .Add(letter, -38, -8, -16).Add(letter, -30, 6, 8)
            .Two(G.Blob(new(-40, -50), new(-22, -64), new(4, -70), new(32, -66), new(54, -48), new(38, -46), new(20, -52), new(4, -46), new(-14, -52)), Pal.Snow, 5);
        return new Pic().Add(p.Outline(5), 0, 0).Done();
    }

    /// <summary>On which the village tells what else there is to do.</summary>
    static Pic NoticeBoard()
    {
        // A pinned sheet around its own middle. The lines of writing take the deep shade of the
        // paper, so any tone will do.
        static Pic Note(Tone paper) => new Pic().Two(G.Rect(-17, -21, 34, 42, 3), paper, 3).Fill(G.Rect(-10, -6, 20, 4, 2), paper.Deep)
            .Fill(G.Rect(-10, 4, 20, 4, 2), paper.Deep).Fill(G.Circle(0, -15, 4), Pal.Red.Base);
        // Posts, board, notes, roof, and snow on the roof. The roof follows the board because its
        // eaves hang over the upper edge.
        var p = new Pic().Rod(new(-46, 66), new(-46, -30), 13, Pal.DarkWood).Rod(new(46, 66), new(46, -30), 13, Pal.DarkWood)
            .Two(G.Rect(-66, -42, 132, 80, 8), Pal.Wood, 8).Fill(G.Rect(-56, -32, 112, 60, 4), Pal.Wood.Deep)
            .Add(Note(Pal.Snow), -36, 0, -5).Add(Note(Pal.Yellow), 1, 2, 4).Add(Note(Pal.Snow), 37, -1, -3)
            .Two(G.Poly(new(-80, -38), new(0, -82), new(80, -38), new(70, -26), new(0, -62), new(-70, -26)), Pal.Red, 5)
            .Two(G.Blob(new(-72, -42), new(-36, -66), new(0, -88), new(36, -68), new(70, -44), new(46, -46), new(22, -60), new(0, -66), new(-20, -58), new(-44, -46)), Pal.Snow, 5);
        return new Pic().Add(p.Outline(5), 0, 0).Done();
    }

    static Pic Stage(Tone t) => new Pic().Two(G.Circle(0, 0, 62), t, 8).Outline(5);

    /// <summary>
    /// The red head is made of two pieces: one with round corners above, and a straight strip over
    /// its lower end, from -34 to -20, that hides the round corners there.
    /// </summary>
    static Pic Calendar() => new Pic().Two(G.Rect(-56, -54, 112, 112, 16), Pal.Snow, 6).Fill(G.Rect(-56, -54, 112, 34, 14), Pal.Red.Base).Fill(G.Rect(-56, -34, 112, 14), Pal.Red.Base)
        .Outline(5).Fill(G.Rect(-34, -66, 10, 24, 5), Pal.Iron.Shade).Fill(G.Rect(24, -66, 10, 24, 5), Pal.Iron.Shade);
}
