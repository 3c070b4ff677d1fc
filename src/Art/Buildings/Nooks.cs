namespace Brindlemoor.Art;

/// <summary>Corners where somebody was busy a moment ago: several things close together, with quiet snow around them.</summary>
public static partial class Land
{
    public static (string Name, Func<Pic> Make)[] Nooks =>
    [
        ("Anglers", () => Nook((Hole(), 36, 0), (Seated(Grandfather), 124, 8), (Hole(), -182, 4), (Sized(Seated(Grandchild), 0.86), -70, 16))),
        ("Playground", () => Nook((Snowman(), 16, 0))),
        ("Quarriers", () => Nook((Crane(), -40, -26), (Blocks(), 78, -24), (Sized(Blocks(), 0.6), -128, 16), (Barrow(), 10, 26))),
        ("Lagoon", Lagoon), ("TeaDeck", TeaDeck), ("SnowCapybara", SnowCapybara),
        ("Benches", () => Nook((Seat(), -96, 2), (Seat(), 96, 8), (Sized(Dozing(Tan, false), 0.76), 4, 62))),
        ("Benches1", () => Nook((Still(Yards.Bale(1.1)), -96, 2), (Still(Yards.Bale(1.1)), 96, 8), (Sized(Dozing(Grey, true), 0.76), 4, 62))),
        ("Benches2", () => Nook((Still(Yards.Bench(Ground.Scarlet, -1)), -104, 2), (Still(Yards.Bench(Ground.Azure, 1)), 104, 8),
            (Sized(Dozing(Ginger, true), 0.76), -30, 54), (new Pic().Add(Dozing(Grey, true), 0, 0, scale: 0.76, flip: true), 30, 56))),
        ("Benches3", () => Nook((Still(Yards.Settle(Pal.Pink)), -98, 2), (Still(Yards.Settle(Pal.Teal)), 98, 8), (Still(TeaTable()), 4, 64))),
        ("Bathers", () => Steaming(new Pic().Add(Bather(1, true), 0, 0), new P(-142, -64))),
        ("Guests", () => Steaming(new Pic().Add(Guest(Soaked), 24, -35).Add(Guest(Beside), -24, 35, flip: true), new P(4, -120))), ("Cocoa", Cocoa), ("Toys", Toys),
        ("Bakery", Bakery), ("Cocoa/Shut", () => Shut(Mugs)), ("Toys/Shut", () => Shut(Presents)), ("Bakery/Shut", () => Shut(Buns)), ("Sleeper", Sleeper),
        ("StoneLight", StoneLight), ("PaperLight", PaperLight), ("Tub", Tub),
    ];

    /// <summary>Its points tell how far it reaches, for those who walk round it.</summary>
    static Pic Nook(params (Pic Piece, double X, double Y)[] pieces)
    {
        var p = new Pic();
        foreach (var (piece, x, y) in pieces.OrderBy(q => q.Y))
        {
            p.Add(piece, x, y);
            foreach (var (name, at) in piece.Points.Where(q => q.Key.StartsWith("Mist", StringComparison.Ordinal))) p.Points[name] = at + new P(x, y);
        }
        p.Points["Room"] = new(pieces.Max(q => Math.Abs(q.X)) + 30, 50);
        return p;
    }

    /// <summary>Each stall's cloth, and where the next one holds the string of lamps.</summary>
    static readonly (Tone Cloth, P? Next) Mugs = (Pal.Red, new(-114, -178)), Presents = (Pal.Green, null), Buns = (Pal.Blue, null);

    /// <summary>Whoever comes in from the cold gets a mug here.</summary>
    static Pic Cocoa()
    {
        P stove = Iso.At(-34, -8, 47);
        var wares = new Pic().Two(G.Round(0.6, stove + new P(-20, 0), stove + new P(-22, -24), stove + new P(-9, -33), stove + new P(9, -33), stove + new P(22, -24),
            stove + new P(20, 0)),
            Pal.Teal, 5).Rod(stove + new P(-8, -36), stove + new P(8, -36), 8, Pal.DarkWood);
        foreach (var (x, y) in new[] { (18.0, 0.0), (44, -2), (30, -18) })
        {
            P mug = Iso.At(x, y, 47);
            wares.Two(G.Rect(mug.X - 9, mug.Y - 19, 18, 20, 4), Pal.White, 3).Fill(G.Ellipse(mug.X, mug.Y - 19, 8, 3.6), Pal.DarkWood.Base);
        }
        return Stall(Mugs, Villagers.All[1], wares);
    }

    /// <summary>Carved and painted all autumn.</summary>
    static Pic Toys()
    {
        P bear = Iso.At(-40, -8, 47), ball = Iso.At(2, -16, 47), gift = Iso.At(40, -8, 47);
        var wares = new Pic().Two(G.Circle(bear.X - 9, bear.Y - 32, 6), Pal.Wood, 2).Two(G.Circle(bear.X + 9, bear.Y - 32, 6), Pal.Wood, 2)
            .Two(G.Ellipse(bear.X, bear.Y - 8, 14, 12), Pal.Wood, 4).Two(G.Circle(bear.X, bear.Y - 24, 12), Pal.Wood, 4);
        wares.Fill(G.Circle(bear.X - 5, bear.Y - 26, 2), Pal.Ink).Fill(G.Circle(bear.X + 4, bear.Y - 26, 2), Pal.Ink).Fill(G.Ellipse(bear.X - 1, bear.Y - 20, 5, 4), Pal.Hide.Light);
        wares.Two(G.Circle(ball.X, ball.Y - 12, 13), Pal.Yellow, 5).Line(G.Curve(ball + new P(-11, -16), ball + new P(0, -10), ball + new P(11, -16)), Pal.Red.Base, 5);
        wares.Two(G.Rect(gift.X - 15, gift.Y - 24, 30, 26, 3), Pal.Purple, 5).Fill(G.Rect(gift.X - 3, gift.Y - 24, 6, 26), Pal.Yellow.Base)
            .Two(G.Round(0.8, gift + new P(0, -24), gift + new P(-13, -34), gift + new P(-13, -24)), Pal.Yellow, 2)
            .Two(G.Round(0.8, gift + new P(0, -24), gift + new P(13, -34), gift + new P(13, -24)), Pal.Yellow, 2);
        return Stall(Presents, Villagers.All[6], wares);
    }

    /// <summary>Hot from the oven, and gone before noon.</summary>
    static Pic Bakery()
    {
        var wares = new Pic();
        foreach (var (x, y) in new[] { (-46.0, -4.0), (-24, -16), (-20, 2) }) { P bun = Iso.At(x, y, 47); wares.Two(G.Ellipse(bun.X, bun.Y - 8, 15, 10), Pal.Orange, 4)
            .Line(G.Curve(bun + new P(-6, -13), bun + new P(0, -10), bun + new P(6, -13)), Pal.Hide.Light, 3); }
        P heart = Iso.At(28, -10, 47);
        wares.Two(G.Round(0.8, heart + new P(0, 2), heart + new P(-20, -17), heart + new P(-11, -32), heart + new P(0, -24), heart + new P(11, -32), heart + new P(20, -17)), Pal.Clay, 4)
            .Line(G.Round(0.8, heart + new P(0, -4), heart + new P(-13, -17), heart + new P(-8, -25), heart + new P(0, -19), heart + new P(8, -25), heart + new P(13, -17)), Pal.White.Light, 3);
        return Stall(Buns, Villagers.All[11], wares);
    }

    /// <summary>
    /// One of Kindle's market stalls, which stand around an open place beside the great fir: somebody sells below its cloth, in the light of a lamp.
    /// A string of little lamps runs from one of them to the next.
    /// </summary>
    static Pic Stall((Tone Cloth, P? Next) kind, Person seller, Pic wares)
    {
        var p = new Pic().Fill(G.Poly(Iso.At(-58, 24, 0), Iso.At(58, 24, 0), Iso.At(58, 24, Eaves), Iso.At(-58, 24, Eaves)), "#6E3F3A")
            .Fill(G.Poly(Iso.At(-52, 24, 74), Iso.At(52, 24, 74), Iso.At(52, 24, 81), Iso.At(-52, 24, 81)), "#8F5646");
        foreach (double x in new[] { -64.0, 56 }) p.Box(Pal.DarkWood, x, 18, 0, 9, 9, Eaves);
        // the wall behind whoever sells is lit
        P stand = Iso.At(4, 6, 0);
        p.Add(new Pic { IsGlow = true }.Fill(G.Poly(Iso.At(-58, 24, 47), Iso.At(58, 24, 47), Iso.At(58, 24, Eaves), Iso.At(-58, 24, Eaves)),
            Defs.Around(new(stand.X - 10, stand.Y - 92), 100, 90, (0, "#FFE08A", 1), (0.5, "#FFB04C", 0.9), (1, "#D86C34", 0.7)), solid: false),
            0, 0);
        // and so are his face and his wares
        p.Add(new Pic { Shines = true }.Add(Human.Still(seller, new() { Near = 26, Far = -22 }), 0, 0), stand.X, stand.Y, scale: 0.86);
        Counter(p, kind.Cloth).Add(new Pic { Shines = true }.Add(wares, 0, 0), 0, 0);
        foreach (double x in new[] { -66.0, 58 }) p.Box(Pal.DarkWood, x, -30, 47, 8, 8, Eaves - 70);
        // below the cloth, beside whoever sells
        P lamp = Iso.At(-38, -14, 146);
        p.Rod(lamp - new P(0, 18), lamp, 4, Pal.Iron).Two(G.Rect(lamp.X - 11, lamp.Y - 2, 22, 25, 6), Pal.Iron, 3).Fill(G.Rect(lamp.X - 7, lamp.Y + 2, 14, 17, 4), Pal.FireYellow);
        var whole = Covered(p, kind, 11);
        whole.Points["Lantern"] = lamp + new P(0, 10);
        whole.Points["Glow"] = new(-16, 30);
        whole.Points["Room"] = new(92, 50);
        return whole;
    }

    /// <summary>The same before anybody came: boards up to the cloth, and snow on all that it could lie on.</summary>
    static Pic Shut((Tone Cloth, P? Next) kind)
    {
        var (p, boards) = (Counter(new Pic(), kind.Cloth), new Pic());
        const double high = 122;
        for (int i = 0; i < 6; i++) boards.Two(G.Rect(-61 + 20.4 * i, -high, 19.4, high, 2), i % 2 == 0 ? Pal.Wood : Pal.Mix(Pal.Wood, Pal.DarkWood, 0.5), 3);
        boards.Two(G.Rect(-61, -high * 0.62, 122, 13, 3), Pal.DarkWood, 3);
        p.OnFront(boards, new(0, -28, 47));
        foreach (double x in new[] { -66.0, 58 }) p.Box(Pal.DarkWood, x, -30, 47, 8, 8, Eaves - 70);
        Part.SnowBand(p, [.. Enumerable.Range(0, 6).Select(i => Iso.At(-70 + 140 * i / 5.0, -32, 50))], 9);
        return Covered(p, kind, 24).Unlit();
    }

    const double Eaves = 186;

    static Pic Counter(Pic p, Tone cloth) => p.Box(Pal.Wood, -64, -24, 0, 128, 30, 40).Box(Pal.Hide, -70, -30, 40, 140, 40, 7)
        .OnFront(new Pic().Fill(G.Rect(-50, -30, 100, 20, 4), cloth.Base).Fill(G.Rect(-50, -16, 100, 6, 3), cloth.Shade), new(0, -24, 0));

    static Pic Covered(Pic p, (Tone Cloth, P? Next) kind, double snow)
    {
        p.Awning(kind.Cloth, -76, 28, Eaves + 8, 152, 64, 20);
        Part.SnowBand(p, [.. Enumerable.Range(0, 6).Select(i => Iso.At(-76 + 152 * i / 5.0, 28, Eaves + 10))], snow);
        var whole = Lamplit(p);
        P from = Iso.At(-76, -36, Eaves - 14);
        if (kind.Next is { } next) Buildings.Bulbs(whole, [.. Enumerable.Range(0, 9).Select(i => i / 8.0).Select(t => P.Mix(from, next, t) + new P(0, 80 * t * (1 - t)))], 25, 9);
        // and along the cloth
        P to = Iso.At(76, -36, Eaves - 14);
        Buildings.Bulbs(whole, [.. Enumerable.Range(0, 7).Select(i => i / 6.0).Select(t => P.Mix(from, to, t) + new P(0, 30 * t * (1 - t)))], 25, 7);
        return whole;
    }

    static Pic Sized(Pic piece, double s) => new Pic().Add(piece, 0, 0, scale: s);

    static Pic Seat() => Still(new Pic().Box(Pal.Wood, -24, -10, 0, 8, 20, 18).Box(Pal.Wood, 16, -10, 0, 8, 20, 18).Box(Pal.Wood, -30, -12, 18, 60, 24, 7));

    /// <summary>Red lacquer, a pot and three cups: here nobody eats without tea.</summary>
    static Pic TeaTable()
    {
        var p = new Pic();
        foreach (double x in new[] { -24.0, 18 }) p.Box(Pal.Red, x, -12, 0, 6, 24, 9);
        p.Box(Pal.Red, -30, -17, 9, 60, 34, 5);
        P pot = Iso.At(-10, 3, 14);
        p.Rod(pot + new P(-10, -10), pot + new P(-19, -17), 5, Pal.Teal).Two(G.Ellipse(pot.X, pot.Y - 9, 13, 11), Pal.Teal, 4)
            .Fill(G.Circle(pot.X, pot.Y - 21, 3.6), Pal.Yellow.Base);
        foreach (var (x, y) in new[] { (12.0, 9.0), (20, -6), (2, -11) })
            if (Iso.At(x, y, 14) is var cup) p.Two(G.Rect(cup.X - 5, cup.Y - 8, 10, 9, 3), Pal.White, 2).Fill(G.Ellipse(cup.X, cup.Y - 7, 3.6, 1.8), Pal.Green.Shade);
        return p;
    }

    static readonly Person Soaked = new() { Skin = Folk.Dark, Hair = Folk.Black, Cut = Hair.Crop, Hat = Hats.Headband, HatTone = Pal.White },
        Chatting = new() { Skin = Folk.Pale, Hair = Folk.Ginger, Cut = Hair.Swept, Behind = Hair.Bun, Lashes = true },
        // by night pale skin would be lost on bright water
        Beside = Chatting with { Skin = Folk.Tan, Hair = Folk.Chestnut };
    static readonly Person Grandfather = new() { Skin = Folk.Pale, Hair = Folk.Grey, Beard = Beards.Full, Mouth = Faces.Hidden, Hat = Hats.FurCap, HatTone = Pal.Red,
        Cloth = Pal.Teal, Scarf = Pal.Red, Hands = Pal.Red },
        Grandchild = new() { Skin = Folk.Tan, Hair = Folk.Black, Eyes = Faces.Plain, Lashes = true, Behind = Hair.Pigtails, Cut = Hair.Parted, Hat = Hats.Beanie,
            HatTone = Pal.Yellow, HatTrim = Pal.White, Cloth = Pal.Orange, Hands = Pal.Blue };

    /// <summary>On a log of his own, as thick as a barrel, with his hands to the rod. He hasn't moved since breakfast.</summary>
    static Pic Seated(Person who) => new Pic().Fill(G.Ellipse(8, 8, 68, 15), Iso.ContactTone, 0.5, solid: false)
        .Add(new Pic().Rod(new(-40, -13), new(44, -13), 34, Pal.Wood).Fill(G.Ellipse(-42, -13, 10, 16), Pal.Hide.Light)
            .Line(G.Ellipse(-42, -13, 5, 8), Pal.Hide.Shade, 2.4)
            .Fill(G.Blob(new(14, -28), new(36, -34), new(60, -28), new(58, -19), new(40, -22), new(24, -20)), Pal.Snow.Light).Outline(2.6, SoftInk), 0, 0)
        .Add(Human.Still(who, new() { LegNear = 50, LegFar = 36, Near = 54, Far = 44, NearLong = 0.84, FarLong = 0.8, Body = -3, Head = -4 }), 2, -10, scale: 0.9);

    static readonly Tone Tan = new("#FFF2E0", "#E9B87C", "#BD824C", "#74492F"), Grey = new("#E4E2F2", "#8F8BB0", "#67638C", "#3F3B66"), Ginger = new("#FFE0B0", "#F29A48", "#C4692F", "#7E4426");

    /// <summary>Who found the warmest place first, and leaves it to nobody.</summary>
    static Pic Dozing(Tone fur, bool isCat)
    {
        var p = new Pic().Two(G.Round(0.9, new(-30, 2), new(-34, -16), new(-12, -31), new(18, -30), new(37, -14), new(36, 3), new(4, 9)), fur, 7);
        p.Two(G.Round(0.9, new(34, -4), new(24, 9), new(-2, 13), new(-16, 8), new(-6, 3), new(16, 1)), isCat ? fur with { Base = fur.Shade, Shade = fur.Deep } : fur, 4);
        if (isCat) foreach (double x in new[] { -2.0, 10, 22 }) p.Line(G.Curve(new(x, -28 + Math.Abs(x - 8) * 0.2), new(x + 4, -20), new(x + 3, -13)), fur.Shade, 4);
        foreach (int side in new[] { -1, 1 })
            p.Two(isCat ? G.Poly(new(-26 + side * 13 - 6, -16), new(-26 + side * 15, -32), new(-26 + side * 13 + 7, -16)) : G.Round(0.8, new(-26 + side * 10, -19),
                new(-26 + side * 22, -17), new(-26 + side * 23, -2), new(-26 + side * 14, -6)),
                isCat ? fur : fur with { Base = fur.Shade, Shade = fur.Deep }, 2);
        p.Two(G.Ellipse(-26, -7, 18, 15), fur, 5).Fill(G.Ellipse(-29, -1, 9, 6), fur.Light).Fill(G.Ellipse(-30, -4, 4, 3), Pal.Ink, solid: false);
        foreach (int side in new[] { -1, 1 }) p.Line(G.Curve(new(-28 + side * 9 - 4, -10), new(-28 + side * 9, -8), new(-28 + side * 9 + 4, -10)), Pal.Ink, 2.6);
        return Still(p);
    }

    /// <summary>
    /// Kindle's anglers complain that the fish are small. Below the ice, right before them, somebody large sleeps through the winter:
    /// a quiet shape, as nobody can wake him. He lies below and right of (0, 0), so that all who stand on the ice stand before him.
    /// </summary>
    static Pic Sleeper()
    {
        Tone skin = new("#F4FCFF", "#2F68D0", "#1E4AA6", "#1A438E");
        string body = G.Blob(new(-290, 146), new(-284, 104), new(-240, 74), new(-164, 62), new(-84, 72), new(-16, 100), new(26, 120), new(54, 124), new(54, 142),
            new(14, 164), new(-46, 188), new(-130, 206), new(-216, 204), new(-270, 184));
        string tail = G.Round(0.7, new(42, 132), new(62, 114), new(68, 78), new(98, 54), new(112, 76), new(98, 114), new(84, 134), new(108, 158), new(112, 190), new(88, 198), new(62, 166));
        string fin = G.Round(0.7, new(-136, 156), new(-98, 160), new(-54, 196), new(-66, 218), new(-114, 202));
        P brow = new(-252, 86), lamp = new(-322, 92);
        var p = new Pic();
        // the water is deep around him
        p.Fill(G.Ellipse(-96, 136, 330, 124), Defs.Radial((0, "#C8F0FF", 0.5), (0.6, "#A8E4FA", 0.4), (1, "#9FE0F7", 0)), solid: false);
        string stalk = G.Curve(brow, new(-272, 46), new(-310, 44), lamp);
        p.Line(stalk, skin.Base, 9, 0.5).Fill(G.Circle(lamp.X, lamp.Y, 14), Pal.Mix(Pal.FireYellow, skin.Base, 0.4), 0.7, solid: false);
        // nothing below ice has a sharp edge: the water around him is bright, and he stands out from it
        foreach (double wide in new[] { 44.0, 32, 22, 13 })
            foreach (string part in new[] { tail, body }) p.Line(part, "#C8F2FF", wide, 0.14);
        var whale = new Pic();
        foreach (string part in new[] { tail, body }) whale.Fill(part, skin.Shade, solid: false).Shifted(part, -3, -12, skin.Base);
        // light falls through the ice on his back
        whale.Line(G.Curve(new(-272, 108), new(-238, 84), new(-164, 71), new(-86, 81), new(-18, 108), new(30, 129)) + G.Curve(new(70, 112), new(76, 82), new(97, 64)), skin.Light, 8, 0.9);
        p.Add(Dreaming(whale).Fill(fin, skin.Shade, 0.7, solid: false), 0, 0, opacity: 0.7);
        // the ice above him is thick and milky, and the sky shines in it
        p.Fill(G.Ellipse(-110, 130, 250, 100), Defs.Radial((0, "#BCE8FA", 0.16), (0.7, "#BCE8FA", 0.12), (1, "#BCE8FA", 0)), solid: false);
        foreach (var (x, wide, strong) in new[] { (-96.0, 54.0, 0.4), (-24, 16, 0.46), (-250, 24, 0.2) })
            p.Fill(G.Poly(new(x + 60, 50), new(x + 60 + wide, 50), new(x - 60 + wide, 226), new(x - 60, 226)),
                Defs.Along(new(x + 60, 50), new(x - 60, 226), (0, "#F0FAFF", 0), (0.3, "#F0FAFF", strong), (0.7, "#F0FAFF", 0.8 * strong), (1, "#F0FAFF", 0)), solid: false);
        // and what light and frost have drawn on it lies over him
        p.Fill(G.Ellipse(-110, 214, 250, 52), Defs.Radial((0, "#3F94DC", 0.4), (0.5, "#3F94DC", 0.3), (1, "#3F94DC", 0)), solid: false);
        p.Fill(G.Poly(new(262, 20), new(288, 20), new(158, 250), new(132, 250)),
            Defs.Along(new(262, 20), new(132, 250), (0, "#DCF4FF", 0), (0.3, "#DCF4FF", 0.42), (0.7, "#DCF4FF", 0.36), (1, "#DCF4FF", 0)), solid: false);
        // they cross him, but not his face
        P[][] cracks = [[new(186, 20), new(160, 42), new(170, 72), new(146, 98), new(154, 122)], [new(170, 72), new(202, 86), new(212, 108)],
            [new(-112, 36), new(-92, 66), new(-106, 96), new(-72, 126), new(-84, 160), new(-58, 186), new(-66, 226)],
            [new(-72, 126), new(-30, 138), new(-6, 128), new(28, 150), new(48, 196)],
            [new(-106, 96), new(-142, 112), new(-156, 138)]];
        foreach (P[] crack in cracks)
            p.Line(G.Line(crack), "#2F7FC0", 5, 0.45).Line(G.Line([.. crack.Select(static q => q - new P(2, 3))]), "#FFFFFF", 4, 0.9);
        // by night he is hardly darker than the water
        var night = new Pic { IsGlow = true };
        foreach (string part in new[] { tail, body }) night.Fill(part, "#1C3F96", solid: false);
        foreach (P[] crack in cracks) night.Line(G.Line(crack), "#8CB4E8", 3, 0.4);
        p.Add(night, 0, 0, opacity: 0.5);
        return p;

        // he smiles, as whoever dreams of summer does
        Pic Dreaming(Pic face)
        {
            face.Inside(body, G.Ellipse(-176, 222, 166, 58), "#A4D2F4");
            foreach (var (x, y, r) in new[] { (-134.0, 84.0, 11.0), (-94, 96, 8), (-46, 106, 10), (-8, 124, 6) }) face.Fill(G.Ellipse(x, y, r * 1.3, r * 0.8), "#8CC4F0", solid: false);
            face.Line(G.Curve(new(-238, 122), new(-230, 134), new(-215, 139), new(-200, 134), new(-192, 122)), "#FFFFFF", 9).Fill(G.Ellipse(-182, 152, 18, 11), Pal.Pink.Base, solid: false);
            return face.Line(G.Curve(new(-284, 152), new(-264, 168), new(-238, 170), new(-212, 156)), "#FFFFFF", 7);
        }
    }

    /// <summary>From where the sleeper stands to the middle of the lake.</summary>
    internal const double Shoreward = 72;

    /// <summary>A hole in the ice, and on the shore a rod that waits in a forked stick while its owner keeps his hands warm.</summary>
    static Pic Hole() => new Pic().Fill(G.Ellipse(0, 50, 28, 14), "#FFFFFF", solid: false).Fill(G.Ellipse(0, 52, 21, 10), Pal.Blue.Deep, solid: false)
        .Add(new Pic().Rod(new(44, 12), new(44, -22), 6, Pal.DarkWood).Rod(new(44, -20), new(36, -34), 5, Pal.DarkWood).Rod(new(44, -20), new(53, -32), 5, Pal.DarkWood)
            .Rod(new(80, -4), new(4, -56), 5, Pal.Wood).Outline(2.4, SoftInk),
            0, 0).Line(G.Line(new(4, -56), new(0, 52)), SoftInk, 2.4)
        .Fill(G.Ellipse(44, 13, 12, 5), "#FFFFFF", solid: false).Fill(G.Circle(0, 42, 4), Pal.Red.Base);

    /// <summary>Cut, squared and stacked; each family has marked its own.</summary>
    static Pic Blocks()
    {
        var p = new Pic().Box(Slate, -70, 0, 0, 62, 46, 38).Box(Pal.Stone, 0, 4, 0, 62, 46, 38).Box(Slate, -34, 2, 38, 62, 44, 34);
        p.OnFront(new Pic().Fill(G.Circle(30, -18, 8), Pal.Red.Base), new(-70, 0, 0)).OnFront(new Pic().Fill(G.Circle(30, -18, 8), Pal.Yellow.Base), new(0, 4, 0));
        return Still(p.Rod(new(-96, 14), new(-62, -66), 8, Pal.Wood));
    }

    /// <summary>With the places around it where mist rises from the water.</summary>
    static Pic Steaming(Pic p, params P[] places)
    {
        foreach (var (i, at) in places.Index()) p.Points[$"Mist{i}"] = at;
        return p;
    }

    /// <summary>What lies in warm water and around it. Whoever has a wish sets a light on the water.</summary>
    static Pic Lagoon()
    {
        var p = new Pic().Add(Ground.RimOfBath(), 0, 0).Add(Bather(0.74, false), 164, -66).Add(Bather(1.54, false), 36, -30);
        foreach (var (who, at, flip) in Soaking) p.Add(Guest(who), at.X, at.Y, flip: flip);
        Afloat(p, Wishes);
        p.Points["Room"] = new(278, 64);
        (p.Points["Curl0"], p.Points["Curl1"]) = (new(-238, -84), new(92, -122));
        return Steaming(p, new(-150, -104), new(206, -72));
    }

    static readonly (Person Who, P At, bool Flip)[] Soaking =
    [
        (new() { Skin = Folk.Tan, Hair = Folk.Black, Cut = Hair.Parted, Behind = Hair.Pigtails, Lashes = true }, new(-136, -66), false),
        (new() { Skin = Folk.Tan, Hair = Folk.Chestnut, Beard = Beards.Full, Mouth = Faces.Hidden, Hat = Hats.Wrap, HatTone = Pal.Red }, new(-150, 14), true),
        (new() { Skin = Folk.Brown, Hair = Folk.Black, Cut = Hair.Swept, Behind = Hair.Topknot, Lashes = true }, new(158, 30), false),
        // pale skin would be grey in the shade of the great one
        (new() { Skin = Folk.Tan, Hair = Folk.Chestnut, Cut = Hair.Crop, Hat = Hats.Headband, HatTone = Pal.Teal }, new(30, 62), true),
    ];

    /// <summary>Where candles float.</summary>
    internal static readonly P[] Wishes = [new(-84, 80), new(104, 84), new(210, -8)];

    /// <summary>By night each candle lies in gold on the water before it, and shows the face of whoever soaks beside it.</summary>
    internal static Pic CandlelitBath()
    {
        var p = new Pic().Add(Bright(Bather(0.74, false)), 164, -66).Add(Bright(Bather(1.54, false)), 36, -30);
        // the light comes from the front, and their backs stay in the dark
        p.Fill(G.Rect(-300, -200, 600, 300), Defs.Around(new(-40, -40), 300, 240, (0, "#000000", 0), (0.3, "#000000", 0.2), (0.6, "#000000", 0.7), (1, "#000000", 0.8)), solid: false);
        foreach (var (who, at, flip) in Soaking)
        {
            int side = Math.Sign(Wishes.MinBy(wish => (wish - at).Length).X - at.X);
            p.Add(Firelit(Guest(who), flip ? -side : side), at.X, at.Y, flip: flip);
        }
        p.Add(Ground.CandlelitRim(), 0, 0);
        foreach (P at in Wishes)
            foreach (var (down, half) in new[] { (15.0, 20.0), (24, 14), (32, 17), (40, 9), (47, 5) })
                p.Fill(G.Ellipse(at.X + (down % 2 == 0 ? 3 : -2), at.Y + down, half, 2.6), down < 30 ? "#FFD870" : "#F4A94C", solid: false);
        return p;
    }

    /// <summary>In the colours of a fire; ink and black hair stay as dark as they are.</summary>
    static Pic Bright(Pic body) => body.Dyed(static colour => Pal.Apart(colour, Pal.Ink) < 84 ? "#000000" : Pal.Mix(colour, "#FFC47C", 0.3));

    /// <summary>Somebody in warm water by night: the edge that faces the light, to the left (-1) or to the right (1), is brightest.</summary>
    /// <param name="own">How much of the light its front has: fur would be bleached by what skin needs.</param>
    static Pic Firelit(Pic body, int side, double own = 0.8)
    {
        const string warm = "#FFA64E";
        return new Pic { Shines = true }.Add(body.Flat(warm, warm), 0, 0).Add(body.Flat("#000000", "#000000"), -3.4 * side, 1.6).Add(Bright(body), 0, 0, opacity: own);
    }

    const double Fur = 0.14;

    /// <summary>Those in the spring around the square look at the great fire.</summary>
    internal static (string Name, Func<Pic> Make)[] Basking =>
    [
        ("Bathers", WatchingTheFire), ("Orchard", LitOranges), ("Guests", () => new Pic().Add(Firelit(Guest(Soaked), -1), 24, -35).Add(Firelit(Guest(Beside), 1), -24, 35, flip: true)),
    ];

    static void Afloat(Pic p, P[] places)
    {
        foreach (var (i, at) in places.Index())
        {
            p.Add(WishLight(), at.X, at.Y);
            p.Points[$"Lantern{i}"] = at - new P(0, 18);
        }
    }

    /// <summary>A candle in white paper, in a flower that swims.</summary>
    static Pic WishLight()
    {
        var p = new Pic();
        foreach (var (x, up, half) in new[] { (-19.0, 9.0, 10.0), (19, 9, 10), (-9, 12, 10), (9, 12, 10) })
            p.Two(G.Blob(new(x * 0.4 - half, 2), new(x * 1.3, -up - 3), new(x * 0.4 + half, 2), new(x * 0.4, 8)), Pal.Pink, 3);
        string paper = G.Round(0.7, new(-12, -2), new(-16, -18), new(-10, -34), new(10, -34), new(16, -18), new(12, -2));
        p.Two(paper, Paper, 4).Inside(paper, G.Ellipse(0, -10, 15, 15), Defs.Radial((0, "#FFD070", 1), (0.5, "#FFDC94", 0.8), (1, "#FFF0D0", 0)))
            .Line(G.Curve(new(-14, -24), new(0, -21), new(14, -24)), Paper.Deep, 2, 0.6).Line(G.Curve(new(-15, -14), new(0, -11), new(15, -14)), Paper.Deep, 2, 0.6)
            .Fill(G.Rect(-8, -37, 16, 5, 2), Pal.Pink.Shade);
        return new Pic().Fill(G.Ellipse(0, 8, 28, 8), "#E8FFFA", 0.7, solid: false)
            .Add(p.Two(G.Blob(new(-16, 2), new(0, -9), new(16, 2), new(0, 9)), Pal.Pink with { Base = Pal.Pink.Light, Shade = Pal.Pink.Base }, 3)
                .Outline(2.8, SoftInk), 0, 0);
    }

    static readonly Tone Paper = new("#FFFFFF", "#FFF6E4", "#F0D8BC", "#C49C84");

    /// <summary>Whatever is below the surface has the colour of the water, and no edge.</summary>
    static void Submerged(Pic water, string colour, double x, double half)
    {
        foreach (var (k, strength) in new[] { (1.12, 0.14), (0.94, 0.2), (0.74, 0.26) }) water.Fill(G.Ellipse(x, 3 + half * 0.22, half * k, half * 0.5 * k),
            Pal.Mix(colour, Ground.Depths[4], 0.7), strength, solid: false);
    }

    /// <summary>They came for the warm water, and nobody minds them. One balances an orange.</summary>
    static Pic Bather(double s, bool orange)
    {
        var water = new Pic();
        // who balances something sits deeper, and keeps still
        if (!orange) Submerged(water, "#BC8252", 4, 62);
        water.Clipped(Capybara(orange).Outline(3.4), 0, 0, G.Poly(new(-90, -120), new(90, -120), new(90, -2), new(66, 3), new(30, 1), new(-6, 5), new(-40, 1), new(-66, 4), new(-90, -2)));
        foreach (var (x, y, w) in new[] { (2.0, 5.0, 68.0), (8, 14, 42) }) water.Line(
            G.Curve(new(x - w, y), new(x - w * 0.5, y - 4), new(x, y - 1), new(x + w * 0.5, y - 4), new(x + w, y)), "#E8FFFA", 4.4);
        return new Pic().Add(water, 0, 0, scale: s);
    }

    /// <summary>The pale half of a capybara's face.</summary>
    static readonly string Muzzle = G.Blob(new(-58, -12), new(-58, -33), new(-47, -43), new(-38, -26), new(-42, -8));

    static void Watchful(Pic p, string pupil) => p.Fill(G.Circle(-27, -38, 8), "#FFF6E4").Fill(G.Circle(-28.6, -38.6, 5.6), pupil).Fill(G.Circle(-30.4, -41, 2), "#FFFFFF");

    /// <summary>By firelight its face is the brightest of it.</summary>
    static Pic WatchingTheFire()
    {
        var face = new Pic().Fill(Muzzle, "#FFDCA4", 0.62).Fill(G.Ellipse(-55, -36, 4, 3), "#000000").Line(G.Curve(new(-58, -18), new(-48, -15), new(-40, -20)), "#000000", 3.4);
        Watchful(face, "#000000");
        return new Pic().Add(Firelit(Bather(1, true), 1, Fur), 0, 0).Add(face, 0, 0);
    }

    static Pic Capybara(bool orange)
    {
        Tone fur = new("#E0AC78", "#BC8252", "#8E5A3E", "#57372C");
        var p = new Pic().Two(G.Round(0.9, new(-14, 6), new(-10, -26), new(20, -39), new(54, -32), new(66, -6), new(62, 8)), fur, 8);
        string head = G.Round(0.55, new(-60, -8), new(-62, -34), new(-48, -50), new(-14, -58), new(8, -44), new(8, -8), new(-20, 4));
        p.Two(G.Circle(0, -55, 8), fur, 4).Two(head, fur, 7);
        p.Inside(head, Muzzle, "#F0CFA0");
        // who balances something keeps an eye on it
        if (orange) Watchful(p, Pal.Ink);
        else p.Line(G.Curve(new(-34, -38), new(-28, -34), new(-21, -38)), Pal.Ink, 4);
        p.Fill(G.Ellipse(-55, -36, 4, 3), Pal.Ink, solid: false)
            .Line(G.Curve(new(-58, -18), new(-48, -15), new(-40, -20)), fur.Deep, 3.4).Fill(G.Ellipse(-24, -25, 8, 5), Pal.Pink.Base, 0.6);
        if (orange) p.Two(G.Circle(-18, -70, 14), Pal.Orange, 5).Two(G.Round(0.8, new(-18, -83), new(-8, -94), new(2, -88), new(-8, -81)), Pal.Green, 2);
        else p.Two(G.Rect(-38, -68, 40, 13, 6), Pal.White, 4).Fill(G.Rect(-31, -68, 5, 13, 1), Pal.Teal.Base).Fill(G.Rect(-10, -68, 5, 13, 1), Pal.Teal.Base);
        return p;
    }

    /// <summary>Up to the shoulders in warm water, with closed eyes, and as large as whoever walks past.</summary>
    static Pic Guest(Person k)
    {
        var p = new Pic().Two(G.Round(0.9, new(-28, 14), new(-22, -10), new(0, -15), new(22, -10), new(28, 14)), k.Skin, 5).Add(Limbs.Head(k), -2, -15).Add(Limbs.Face(k, "Sleep"), -2, -15);
        var water = new Pic();
        Submerged(water, k.Skin.Base, 0, 36);
        water.Clipped(p.Outline(3.2), 0, 0, G.Poly(new(-70, -130), new(70, -130), new(70, -1), new(20, 2), new(-20, 0), new(-70, 1)));
        foreach (var (y, w) in new[] { (3.0, 42.0), (11, 26) }) water.Line(G.Curve(new(-w, y), new(-w * 0.5, y - 3), new(0, y), new(w * 0.5, y - 3), new(w, y)), "#E8FFFA", 4);
        return new Pic().Add(water, 0, 0, scale: 0.84);
    }

    /// <summary>Half a barrel of hot water, for whoever comes home cold.</summary>
    static Pic Tub()
    {
        var p = new Pic().Drum(Pal.Wood, 0, 0, 0, 46, 44, 52).Drum(Pal.Steel, 0, 0, 12, 49, 6, 50, Pal.Wood);
        P top = Iso.At(0, 0, 44);
        p.Drum(Pal.Wood, 0, 0, 18, 50, 26, 52).Fill(G.Ellipse(top.X, top.Y, 44, 26), Pal.Teal.Shade).Fill(G.Ellipse(top.X, top.Y + 3, 42, 22), Pal.Teal.Base)
            .Fill(G.Ellipse(top.X - 10, top.Y - 4, 14, 5), "#FFFFFF", 0.8);
        var whole = Still(p);
        whole.Points["Smoke"] = top;
        return whole;
    }

    /// <summary>It lifts what ten people can't.</summary>
    static Pic Crane()
    {
        var p = new Pic().Rod(new(-34, 6), new(4, -132), 11, Pal.Wood).Rod(new(40, 2), new(4, -132), 11, Pal.Wood).Rod(new(-8, -112), new(92, -150), 11, Pal.Wood)
            .Rod(new(-16, -46), new(22, -48), 8, Pal.DarkWood);
        p.Rod(new(86, -148), new(86, -86), 4, Pal.Hide).Box(Pal.Stone, 66, 4, 46, 40, 28, 26);
        return Still(p.Fill(G.Blob(new(-4, -124), new(30, -138), new(70, -152), new(92, -156), new(70, -144), new(34, -128)), Pal.Snow.Light));
    }

    static Pic Barrow()
    {
        var p = new Pic().Rod(new(34, -22), new(84, -34), 6, Pal.Wood).Two(G.Blob(new(-32, -34), new(-18, -56), new(8, -60), new(28, -44), new(30, -30)), Pal.Stone, 6)
            .Two(G.Round(0.3, new(-46, -40), new(44, -40), new(30, -10), new(-30, -10)), Pal.Wood, 6);
        return Still(p.Two(G.Circle(-18, -6, 14), Pal.DarkWood, 4).Rod(new(26, -12), new(30, 6), 6, Pal.Wood));
    }

    /// <summary>Hewn by whoever made the steps that it lights.</summary>
    static Pic StoneLight()
    {
        var p = new Pic().Two(G.Round(0.3, new(-20, 3), new(-15, -8), new(15, -8), new(20, 3)), Pal.Stone, 4).Two(G.Rect(-8, -26, 16, 20, 3), Pal.Stone, 4)
            .Two(G.Round(0.2, new(-19, -26), new(19, -26), new(23, -33), new(-23, -33)), Pal.Stone, 3);
        p.Fill(G.Rect(-18, -62, 36, 30, 4), Pal.Stone.Deep).Fill(G.Rect(-13, -59, 26, 25, 3), Pal.FireOrange).Fill(G.Ellipse(0, -45, 10, 11), Pal.FireYellow)
            .Fill(G.Ellipse(0, -43, 5, 7), Pal.FireWhite);
        return Lit(p.Two(G.Round(0.3, new(-30, -60), new(-8, -80), new(8, -80), new(30, -60)), Pal.Stone, 4)
            .Fill(G.Blob(new(-31, -62), new(-18, -76), new(0, -87), new(19, -76), new(31, -62), new(14, -67), new(0, -63), new(-14, -68)), Pal.Snow.Light));
    }

    /// <summary>Red paper over a candle: in steam it lasts a winter.</summary>
    static Pic PaperLight()
    {
        var p = new Pic().Rod(new(0, 2), new(0, -104), 8, Pal.DarkWood).Rod(new(-4, -100), new(30, -104), 7, Pal.DarkWood).Rod(new(24, -102), new(24, -94), 3, Pal.DarkWood);
        p.Two(G.Ellipse(24, -72, 20, 22), Pal.Red, 5).Fill(G.Ellipse(24, -71, 14, 18), Pal.FireOrange).Fill(G.Ellipse(24, -69, 9, 13), Pal.FireYellow)
            .Line(G.Curve(new(6, -80), new(24, -76), new(42, -80)), Pal.Red.Shade, 2.2, 0.6)
            .Line(G.Curve(new(5, -68), new(24, -64), new(43, -68)), Pal.Red.Shade, 2.2, 0.6)
            .Fill(G.Rect(14, -97, 20, 6, 2), Pal.Yellow.Shade).Fill(G.Rect(15, -52, 18, 5, 2), Pal.Yellow.Shade);
        return Lit(p.Fill(G.Blob(new(-8, -106), new(8, -114), new(34, -108), new(20, -105)), Pal.Snow.Light));
    }
}
