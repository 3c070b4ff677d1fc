namespace Brindlemoor.Art;

/// <summary>What people have made of the open snow between their houses. Each village has its own: nobody could take one for another.</summary>
public static partial class Land
{
    static (string Name, Func<Pic> Make)[] Corners =>
    [
        ("KitchenGarden", KitchenGarden), ("Slope", SledgeRun), ("SlopeAtNight", EmptyRun), ("Hill", SledgeHill),
        ("GoosePond", GoosePond), ("GooseIce", GooseIce), ("Lamb", Lamb), ("Farmyard", Farmyard), ("Scarecrow", Watchman), ("SnowWar", SnowWar),
        ("Snowball", Thrown), ("Gifts", Yards.Gifts),
        ("IceGate", IceGate), ("GreatBell", GreatBell), ("GreatHorn", GreatHorn), ("RedFence", RedFence), ("RedPales", RedPales),
        ("HayRack", HayRack), ("Covert", Covert), ("RootedEarth", RootedEarth), ("Igloo", Igloo), ("SnowLight", () => SnowLight(0.72)),
        ("Blossoms", Blossoms),
        ("Baths1", () => HealersBath(Monkeys())), ("Baths2", () => Puddle(Bather(0.94, true))),
        ("Orchard", Orchard), ("LawnTree", LawnTree), ("Hammock", Hammock),
        ("Windbreak", () => Group([(-8, -24, 276), (-72, -12, 214), (56, -12, 232), (-112, 8, 148), (26, 12, 138)], false,
            static (high, shade, _) => Spire(high, high * 0.22 + 14, Pal.Mix(Pine2, Gloom, shade * 0.3)), isOne: true)),
    ];

    /// <summary>Lime and iron that hot water has laid down: cream where it runs over, and as pale as old stone below.</summary>
    static readonly Tone Sinter = new("#FBF6E8", "#EADFC8", "#C6B29A", "#8D7C78");

    static Pic Blossoms() => Corner((Grove(Cherry, (-54, -26, 210), (50, 0, 176), (112, -40, 150)), 0, 0), (PaperLamp(), -14, 34));

    static Pic Orchard() => Corner((Grove(Orange, (-70, -30, 196), (34, -48, 226), (104, -14, 170), (-6, 12, 150)), 0, 0), (PaperLamp(), 170, 34));

    const string RipeOrange = "#E88C3C";

    /// <summary>The lantern beside them finds the leaves that turn towards it, and all their fruit.</summary>
    static Pic LitOranges() => new Pic().Add(Orchard().Dyed(static colour => colour == RipeOrange ? "#FFA848" : Pal.Apart(colour, Pal.Ink) < 84 ? "#000000"
            : Pal.Mix("#000000", Pal.Mix(colour, "#FFB850", 0.4), 0.22)), 0, 0)
        .Fill(G.Rect(-300, -320, 640, 420), Defs.Around(new(150, -30), 360, 290, (0, "#000000", 0), (0.3, "#000000", 0.1), (0.7, "#000000", 0.5), (1, "#000000", 0.7)), solid: false);

    /// <summary>A lantern lights them from below.</summary>
    static Pic LitBlossoms() => new Pic().Add(Blossoms().Dyed(static colour => Pal.Apart(colour, Pal.Ink) < 84 ? "#000000" : colour), 0, 0)
        .Fill(G.Rect(-300, -320, 640, 420), Defs.Along(new(-40, -20), new(20, -230), (0, "#000000", 0), (0.3, "#000000", 0.3), (0.65, "#000000", 0.8), (1, "#000000", 0.95)), solid: false);

    static Pic HealersBath(Pic monkeys) => Corner((Bath(1.2, new Pic().Add(monkeys, 0, 0, scale: 0.92)), 76, 10), (PaperLamp(), -106, 40), (Still(Boulders((0, 0, 0.8), (44, 8, 0.5))), 56, -62));

    /// <summary>Out in the snow one of them has found warm water for himself, and somebody has set a light on it.</summary>
    static Pic Puddle(Pic guest)
    {
        var p = new Pic().Fill(G.Ellipse(0, 2, 136, 78), Defs.Radial((0, "#FFFFFF", 1), (0.7, "#FFFFFF", 0.8), (1, "#FFFFFF", 0)), solid: false)
            .Fill(G.Blob(new(-95, 4), new(-50, -49), new(14, -53), new(84, -27), new(98, 14), new(30, 53), new(-48, 49)), "#9CCB90", solid: false);
        Afloat(p.Add(Bath(0.76, guest), 0, 0), [new(50, 26)]);
        (p.Points["Room"], p.Points["Glow"]) = (new(112, 70), new(8, 10));
        return Steaming(p, new P(24, -10));
    }

    /// <summary>By night monkeys look at their lantern.</summary>
    internal static (string Name, Func<Pic> Make)[] Lanternlit => [("Baths1", () => HealersBath(Firelit(Monkeys(), -1, Fur)).Dark()),
        ("Blossoms", LitBlossoms), ("Rink", () => Rink().Dark()),
        ("Baths2", () => Puddle(Firelit(Bather(0.94, true), 1, Fur)).Dark()), .. FriendsGarden.CarvedPumpkins(true)];

    /// <summary>Pieces with their lights and their steam. Nobody walks there, so nobody has to walk round it.</summary>
    static Pic Corner(params (Pic Piece, double X, double Y)[] pieces)
    {
        var p = new Pic();
        foreach (var (piece, x, y) in pieces.OrderBy(q => q.Y))
        {
            p.Add(piece, x, y);
            foreach (var (name, at) in piece.Points)
            {
                if (name.StartsWith("Lantern", StringComparison.Ordinal) || name.StartsWith("Mist", StringComparison.Ordinal))
                    p.Points[$"{name.TrimEnd('0', '1', '2', '3')}{p.Points.Count}"] = at + new P(x, y);
                // one light for the snow around them all
                if (name == "Glow") p.Points["Glow"] = at + new P(x, y);
            }
        }
        return p;
    }

    static Pic Lantern(Pic p, P at)
    {
        p.Points["Lantern"] = at;
        p.Points["Glow"] = new(at.X, 8);
        return p;
    }

    /// <summary>A candle in a heap of snowballs: every child can build one.</summary>
    static Pic SnowLight(double s)
    {
        var p = new Pic();
        foreach (var (x, y, r) in new[] { (0.0, -84.0, 14.0), (-16, -62, 16), (16, -62, 16), (-32, -37, 17), (32, -37, 17), (-42, -9, 18), (42, -9, 18) }) p.Two(G.Circle(x, y, r), Pal.Snow, 6);
        // by night it shines through the snow
        p.Add(new Pic { IsGlow = true }.Fill(G.Round(0.6, new(-58, 4), new(-46, -38), new(0, -98), new(46, -38), new(58, 4)),
            Defs.Around(new(0, -20), 60, 78, (0, "#FFE4A4", 0.95), (0.55, "#FFC880", 0.6), (1, "#FFA868", 0.1))),
            0, 0);
        // it is dark in there, and the flame is seen by day
        p.Fill(G.Round(0.7, new(-30, 6), new(-28, -34), new(0, -60), new(28, -34), new(30, 6)), "#5A3A5C");
        p.Add(new Pic { Shines = true }.Fill(G.Round(0.7, new(-23, 4), new(-21, -28), new(0, -48), new(21, -28), new(23, 4)), "#A8482C")
            .Fill(G.Blob(new(0, -46), new(11, -22), new(9, -6), new(0, 1), new(-9, -6), new(-11, -22)), Pal.FireOrange)
            .Fill(G.Blob(new(1, -32), new(6, -15), new(0, -3), new(-6, -13)), Pal.FireWhite),
            0, 0);
        return Lantern(Sized(Lit(p), s), new(0, -24 * s));
    }

    /// <summary>Who lays the eggs eats first.</summary>
    static Pic Farmyard()
    {
        var post = Still(StableLamp(new Pic().Rod(new(0, 2), new(0, -108), 8, Pal.DarkWood).Rod(new(2, -106), new(-24, -106), 6, Pal.DarkWood), new(-20, -104)));
        var p = Corner((Lantern(post, new(-20, -86)), 78, -24), (HayRack(), 0, -16), (Hen(Pal.White), -92, 2), (Hen(Folk.Fur), -52, 30), (Hen(Pal.White), 134, 20));
        p.Points["Room"] = new(64, 26);
        return p;
    }

    static Pic Hen(Tone feathers)
    {
        var p = new Pic();
        foreach (double x in new[] { -3.0, 8 }) p.Line(G.Line(new(x, -8), new(x, 1), new(x - 7, 2)), Pal.Orange.Shade, 4);
        p.Two(G.Blob(new(-21, -18), new(-12, -31), new(6, -28), new(22, -46), new(34, -42), new(30, -20), new(16, -7), new(-8, -6)), feathers, 6)
            .Line(G.Curve(new(-2, -22), new(8, -16), new(18, -21)), feathers.Deep, 3);
        p.Two(G.Round(0.6, new(-20, -47), new(-20, -58), new(-14, -53), new(-9, -59), new(-5, -47)), Pal.Red, 2)
            .Two(G.Round(0.7, new(-21, -20), new(-24, -42), new(-15, -51), new(-5, -45), new(0, -26)), feathers, 4);
        return Still(p.Fill(G.Poly(new(-22, -43), new(-33, -38), new(-21, -35)), Pal.Orange.Base).Fill(G.Ellipse(-21, -31, 3.4, 5), Pal.Red.Base).Fill(G.Circle(-16, -42, 2.6), Pal.Ink, solid: false));
    }

    /// <summary>Born too late in the year, so somebody has knitted at once.</summary>
    static Pic Lamb()
    {
        Tone wool = new("#FFFFFF", "#F0F3FB", "#C5D1EA", "#8C9CC8");
        var p = new Pic().Two(G.Circle(37, -15, 7), wool, 3).Two(G.Blob(new(-24, 1), new(-26, -20), new(-10, -33), new(14, -33), new(33, -21), new(37, -5), new(22, 5), new(-10, 6)), wool, 6);
        p.Two(G.Round(0.6, new(-11, -34), new(15, -35), new(21, -16), new(17, 5), new(-9, 6), new(-4, -14)), Pal.Red, 5).Line(G.Curve(new(-1, -32), new(6, -14), new(1, 2)), Pal.Yellow.Base, 5);
        p.Two(G.Round(0.8, new(-20, -27), new(-4, -27), new(-2, -20), new(-16, -17)), Pal.Iron, 3)
            .Two(G.Blob(new(-47, -9), new(-42, -25), new(-28, -33), new(-15, -25), new(-17, -8), new(-32, -2)), Pal.Iron, 4);
        return Still(p.Two(G.Blob(new(-38, -28), new(-32, -39), new(-20, -38), new(-14, -28), new(-24, -24)), wool, 3).Line(G.Curve(new(-37, -16), new(-33, -13), new(-28, -16)), Pal.Ink, 3));
    }

    /// <summary>Large enough for three, if nobody turns round. There is cocoa.</summary>
    static Pic Igloo()
    {
        const double r = 96, high = 96, large = 1.32;
        Tone block = new("#FFFFFF", "#EAF3FF", "#BCD2F4", "#86A6DC");
        var p = new Pic();
        p.Dome(block, 0, 0, 0, r, high, 0);
        // by night its walls let the candle through, but not their seams
        p.Add(new Pic { IsGlow = true }.Fill(G.Ellipse(0, -4, 94, 70),
            Defs.Around(new(-16, 18), 108, 92, (0, "#FFD080", 1), (0.5, "#FFA85C", 0.85), (1, "#E07C58", 0.1)), solid: false), 0, 0);
        P Row(double up, double half, double a) => new(r * half * Math.Cos(a), -high * up * 0.81 + r * half * Iso.Flat * Math.Sin(a));
        double[] turns = [.. Enumerable.Range(0, 13).Select(i => Math.PI * i / 12)];
        foreach (var (up, half) in new[] { (0.32, 0.99), (0.66, 0.83) }) p.Line(G.Curve([.. turns.Select(a => Row(up, half, a))]), block.Deep, 3.4, 0.8);
        foreach (var (from, to, a) in new[] { (0.0, 0.32, 0.5), (0, 0.32, 2.5), (0.32, 0.66, 0.8), (0.32, 0.66, 1.5), (0.32, 0.66, 2.2), (0.66, 0.9, 1.1), (0.66, 0.9, 1.9) })
            p.Line(G.Line(Row(from, 1 - 0.2 * from, a), Row(to, to > 0.7 ? 0.5 : 1 - 0.25 * to, a)), block.Deep, 3.4, 0.8);
        // whoever is inside has a candle
        P door = new(-20, r * Iso.Flat + 8);
        string Mouth(double k) => G.Round(0.8, door + new P(-36 * k, 4), door + new P(-35 * k, -28 * k), door + new P(0, -54 * k), door + new P(35 * k, -28 * k), door + new P(36 * k, 4));
        p.Two(Mouth(1.34), block, 7).Fill(Mouth(1), block.Deep).Add(new Pic { Shines = true }.Fill(Mouth(0.9), Pal.FireOrange).Fill(Mouth(0.6), Pal.FireYellow), 0, 0);
        P top = Iso.At(0, 0, high);
        p.Rod(top + new P(0, 2), top - new P(0, 46), 6, Pal.DarkWood).Two(G.Round(0.4, top + new P(3, -46), top + new P(44, -38), top + new P(3, -20)), Pal.Red, 4);
        var whole = Lantern(Sized(Still(p), large), (door + new P(0, -18)) * large);
        whole.Points["Room"] = new P(110, 70) * large;
        return whole;
    }

    internal static readonly string Grin = G.Poly(new(-15, -8), new(-9, -17), new(-3, -8)) + G.Poly(new(3, -8), new(9, -17), new(15, -8)) + G.Poly(new(-17, -6),
        new(-8, -2), new(-4, -5), new(0, -2), new(4, -5), new(8, -2), new(17, -6), new(9, 4), new(-9, 4));

    /// <summary>Kale is best after the frost, and somebody in an old hat sees to it that nobody else finds out.</summary>
    static Pic KitchenGarden()
    {
        const double w = 250, d = 190, large = 1.32;
        var p = new Pic().Fill(Part.Plot(-w / 2, -d / 2, w, d, 26), "#C9A47C", solid: false);
        List<P> lit = [];
        var grown = new Pic().Rail(-w / 2 - 14, d / 2 + 12, w / 2 + 14, d / 2 + 12).Rail(-w / 2 - 14, d / 2 + 12, -w / 2 - 14, -d / 2 - 12);
        for (int row = 2; row >= 0; row--)
        {
            double y = -d / 2 + 34 + row * 61;
            p.Fill(Part.Plot(-w / 2 + 10, y - 22, w - 20, 44, 20), "#DDBB90", solid: false);
            if (row != 1)
                for (int i = 0; i < 3; i++) grown.Stand(Cabbage(), -w / 2 + 48 + i * 78, y, 1.34);
            else foreach (int side in new[] { -1, 1 }) Carve(side * 84, y, 1.7);
            if (row == 1) grown.Stand(Scarecrow(), 0, y);
        }
        grown.Rail(w / 2 + 14, d / 2 + 12, w / 2 + 14, -d / 2 - 12).Rail(-w / 2 - 14, -d / 2 - 12, -30, -d / 2 - 12).Rail(40, -d / 2 - 12, w / 2 + 14, -d / 2 - 12);
        // the largest keep watch at the gate
        Carve(-76, -d / 2 - 38, 1.8);
        Carve(4, -d / 2 - 38, 1.5);
        var whole = Lantern(Sized(p.Add(Proud(grown), 0, 0), large), new P(51, -70) * large);
        foreach (var (i, at) in lit.Index()) whole.Points[$"LanternPumpkin{i}"] = at * large;
        return whole;

        void Carve(double x, double y, double size)
        {
            grown.Stand(Pumpkin(), x, y, size);
            lit.Add(Iso.At(x, y, 0) - new P(0, 9 * size));
        }

        static Pic Cabbage() => new Pic().Add(new Pic().Two(G.Blob(new(-20, 0), new(-19, -17), new(-7, -26), new(9, -26), new(20, -16), new(19, 1), new(0, 7)), Moss, 5)
            .Line(G.Curve(new(-9, -2), new(-2, -13), new(10, -17)), Moss.Light, 3.4)
            .Fill(G.Blob(new(-14, -20), new(-3, -30), new(12, -26), new(9, -20), new(-3, -21)), Pal.Snow.Light).Outline(2.6, SoftInk),
            0, 0);
        static Pic Pumpkin() => new Pic().Two(G.Blob(new(-21, -3), new(-18, -20), new(0, -24), new(18, -20), new(21, -3), new(12, 6), new(-12, 6)), Pal.Orange, 5)
            .Fill(G.Blob(new(-14, -19), new(0, -29), new(14, -19), new(0, -18)), Pal.Snow.Light)
            // somebody has carved it, and put a candle in
            .Line(Grin, Pal.Orange.Deep, 5).Fill(Grin, Pal.Window).Outline(2.6, SoftInk);
    }

    /// <summary>No bird has come since the frost. It still holds up its lantern for them.</summary>
    static Pic Scarecrow()
    {
        var p = new Pic().Rod(new(0, 4), new(0, -96), 9, Pal.DarkWood).Rod(new(-52, -80), new(52, -80), 8, Pal.DarkWood);
        p.Two(G.Round(0.3, new(-42, -92), new(42, -92), new(42, -68), new(22, -66), new(28, -24), new(-28, -24), new(-22, -66), new(-42, -68)), Pal.Mix(Pal.Red, Pal.Hide, 0.3), 6)
            .Two(G.Rect(-16, -58, 17, 16, 2), Pal.Yellow, 2);
        p.Two(G.Circle(0, -108, 19), Pal.Hide, 5).Fill(G.Circle(-8, -108, 3), Pal.Ink).Fill(G.Circle(6, -108, 3), Pal.Ink).Line(G.Curve(new(-9, -100), new(0, -96), new(8, -100)), Pal.Ink, 3);
        p.Two(G.Round(0.4, new(-32, -118), new(32, -118), new(16, -126), new(10, -152), new(-12, -150), new(-17, -126)), Pal.Straw, 5)
            .Fill(G.Blob(new(-13, -146), new(0, -159), new(12, -147), new(0, -146)), Pal.Snow.Light);
        return Lamplit(StableLamp(p, new(51, -80)), 4, Pal.Ink);
    }

    /// <summary>The one who minds the wheat is larger: he is to be seen from everywhere. Whom he should scare likes his company.</summary>
    static Pic Watchman()
    {
        const double large = 1.3;
        return Lantern(Sized(Scarecrow().Add(Crow().Outline(3), -48, -86), large), new P(51, -62) * large);
    }

    static Pic Crow()
    {
        Tone feathers = new("#7C84C0", "#4A4E84", "#34386A", "#24264C");
        return new Pic().Fill(G.Poly(new(-13, -24), new(-27, -19), new(-13, -16)), Pal.Orange.Base)
            .Two(G.Blob(new(-15, -22), new(-7, -30), new(2, -23), new(10, -13), new(29, -3), new(8, 1), new(-9, -3)), feathers, 4).Fill(G.Circle(-8, -22, 2.4), "#FFFFFF", solid: false);
    }

    /// <summary>It hangs from this place.</summary>
    static Pic StableLamp(Pic p, P from) =>
        p.Rod(from, from + new P(0, 6), 4, Pal.Iron).Two(G.Rect(from.X - 10, from.Y + 5, 20, 25, 5), Pal.Iron, 3).Fill(G.Rect(from.X - 6, from.Y + 9, 12, 17, 4), Pal.FireYellow);

    /// <summary>The bank of their pond, whose middle lies at (0, 0).</summary>
    static string GooseBank(double k, double down = 0) =>
        G.Blob([.. Enumerable.Range(0, 32).Select(i => Math.Tau * i / 32)
            .Select(a => (Turn: a, Far: k * (1 + 0.08 * Math.Sin(2 * a + 1) + 0.07 * Math.Sin(3 * a + 2) + 0.045 * Math.Sin(7 * a))))
            .Select(q => new P(Math.Cos(q.Turn) * 172 * q.Far, Math.Sin(q.Turn) * 74 * q.Far + down))]);

    static readonly P[][] Cracks = [[new(-70, 64), new(-40, 30), new(-8, 24), new(20, 2), new(66, -8), new(100, -30)], [new(-8, 24), new(16, 38), new(30, 62)], [new(20, 2), new(8, -22)]];

    /// <summary>Snow that the wind has left on it.</summary>
    static string Blown =>
        string.Concat(new[] { (-112.0, -14.0, 34.0), (96, 34, 40), (74, -36, 24), (-44, 50, 26) }.Select(static heap => heap is var (x, y, wide)
            ? G.Blob(new(x - wide, y + 4), new(x - wide * 0.3, y - 8), new(x + wide * 0.6, y - 5), new(x + wide, y + 4), new(x + wide * 0.1, y + 9)) : ""));

    /// <summary>Its ice lies in the ground, and is lit as the snow around it is.</summary>
    static Pic GooseIce()
    {
        var p = new Pic().Fill(GooseBank(1.16, 5), "#7E9CD4", 0.4, solid: false).Fill(GooseBank(1.13), "#FFFFFF", solid: false)
            .Fill(GooseBank(1), "#3F6CC0", solid: false).Shifted(GooseBank(1), 0, 9, "#9CD4F4");
        foreach (var (k, colour) in new[] { (0.9, "#6CB0EA"), (0.68, "#4F92DA"), (0.4, "#4382CE") }) p.Inside(GooseBank(1), GooseBank(k, 9), colour);
        foreach (double x in new[] { -96.0, -64, 52 }) p.Inside(GooseBank(0.97, 4), G.Poly(new(x, -80), new(x + 18, -80), new(x - 26, 80), new(x - 44, 80)), "#FFFFFF", 0.2);
        // snow lies on it, and it has cracked
        p.Inside(GooseBank(0.98, 4), Blown, "#FFFFFF");
        foreach (P[] crack in Cracks) p.Line(G.Line(crack), "#2F62B4", 3.6).Line(G.Line([.. crack.Select(q => q + new P(1, 3))]), "#FFFFFF", 2.6);
        // whoever slips draws a long line
        foreach (var (y, from, to) in new[] { (26.0, -40.0, 70.0), (-22, -110, -10), (42, 10, 96) }) p.Line(G.Curve(new(from, y), new((from + to) / 2, y - 7), new(to, y + 3)), "#FFFFFF", 3.4, 0.9);
        return new Pic().Add(p, 0, -70);
    }

    /// <summary>Haymoor's geese would not go south. Now they have a pond on which one can only stand, and somebody has knitted for them.</summary>
    static Pic GoosePond()
    {
        // by night the ice shows the moon, and the candle that stands beside it
        var candle = new Pic { IsGlow = true }.Fill(GooseBank(1), "#3C78E0", 0.3)
            .Inside(GooseBank(0.98, 4), G.Ellipse(-70, 22, 130, 46), Defs.Radial((0, "#7CACF8", 0.4), (0.5, "#5C90F0", 0.2), (1, "#4C84E8", 0)));
        candle.Inside(GooseBank(0.98, 4), G.Ellipse(150, 34, 120, 52), Defs.Radial((0, "#FFB866", 0.7), (0.4, "#FFA85C", 0.36), (0.8, "#FF9A5A", 0.08), (1, "#FF9A5A", 0)));
        // streaks would be water: one sees that it is hard by its snow and its cracks
        candle.Inside(GooseBank(0.96, 4), Blown, "#E4ECFF", 0.8);
        foreach (P[] crack in Cracks) candle.Line(G.Line(crack), "#E4F0FF", 3, 0.8);
        var whole = Corner((new Pic().Add(candle, 0, 60), 0, -130), (Goose(Pal.Red), -92, -78), (Goose(null), -28, -62), (Goose(Pal.Blue), 38, -72),
            (Sized(Goose(null), 0.72), 92, -50), (Reeds(), 166, -96), (Sized(Reeds(), 0.8), 192, -60), (Reeds(), -164, -112),
            (Sized(Reeds(), 0.72), -196, -84), (SnowLight(0.8), 168, 16));
        whole.Points["Room"] = new(222, 74);
        return whole;
    }

    static Pic Goose(Tone? scarf)
    {
        var p = new Pic();
        foreach (double x in new[] { -4.0, 10 }) p.Line(G.Line(new(x, -8), new(x, 2), new(x - 8, 3)), Pal.Orange.Shade, 5);
        p.Two(G.Blob(new(-24, -18), new(-12, -33), new(14, -34), new(42, -44), new(38, -20), new(18, -6), new(-12, -6)), Pal.White, 7)
            .Line(G.Curve(new(2, -26), new(16, -20), new(30, -26)), Pal.White.Deep, 3);
        p.Two(G.Round(0.7, new(-22, -20), new(-30, -50), new(-28, -68), new(-14, -72), new(-6, -62), new(-12, -48), new(-4, -26)), Pal.White, 4)
            .Fill(G.Poly(new(-28, -65), new(-46, -59), new(-27, -56)), Pal.Orange.Base).Fill(G.Circle(-19, -63, 3), Pal.Ink, solid: false);
        if (scarf != null) p.Two(G.Round(0.4, new(-31, -50), new(-9, -48), new(-7, -38), new(-29, -39)), scarf, 3).Two(G.Round(0.4, new(-14, -42), new(-4, -43), new(2, -22), new(-9, -21)), scarf, 3);
        return Still(p);
    }

    /// <summary>The blue side's answer to the waterfall: a gate of ice beside the last steps, with light frozen into it.</summary>
    static Pic IceGate()
    {
        const int blocks = 9;
        const double inner = 92, outer = 150;
        Tone ice = new("#C4E2FF", "#7DB9FA", "#4A88E4", "#2A56B4");
        static P At(double turn, double far) => new(-Math.Cos(turn) * far, -46 - Math.Sin(turn) * far * 1.12);
        var (gate, lit) = (new Pic(), new Pic { Shines = true });
        foreach (int side in new[] { -1, 1 })
            if (side * (inner + outer) / 2 is var x)
                lit.Fill(G.Poly(new(x - 34, 8), new(x - 30, -46), new(x + 30, -46), new(x + 34, 8)), ice.Base)
                    .Fill(G.Poly(new(x + 6, -46), new(x + 30, -46), new(x + 34, 8), new(x - 6, 8)), ice.Shade)
                    .Fill(G.Poly(new(x - 30, -46), new(x - 10, -46), new(x - 30, -4)), ice.Light);
        for (int i = 0; i < blocks; i++)
        {
            double from = Math.PI * i / blocks, to = Math.PI * (i + 1) / blocks, far = outer + (i % 2 == 0 ? 10 : 0) + (i == blocks / 2 ? 10 : 0);
            lit.Fill(G.Poly(At(from, inner), At(from, far), At(to, far), At(to, inner)), i < 5 ? ice.Base : Pal.Mix(ice.Base, ice.Shade, 0.9))
                .Fill(G.Poly(At(from, far), At(to, far), At(from, inner + 26)), i < 5 ? ice.Light : Pal.Mix(ice.Base, ice.Shade, 0.3))
                .Fill(G.Poly(At(from, inner), At(from, inner + 13), At(to, inner + 13), At(to, inner)), i < 5 ? ice.Shade : ice.Deep).Line(G.Line(At(to, inner), At(to, far - 4)), ice.Deep, 3, 0.7);
        }
        foreach (var (turn, length) in new[] { (0.88, 34.0), (1.2, 68), (2.06, 26) })
            if (At(turn, inner + 2) is var root && 6 + length / 9 is var half)
                lit.Fill(G.Poly(root + new P(-half, -4), root + new P(half, -4), root + new P(1, length)), ice.Light)
                    .Fill(G.Poly(root + new P(half * 0.2, -4), root + new P(half, -4), root + new P(1, length)), ice.Base);
        gate.Add(lit, 0, 0);
        // by night it shines less than whoever slides out of it
        gate.Add(new Pic { IsGlow = true }.Fill(G.Rect(-190, -240, 380, 260), "#000000", 0.45), 0, 0);
        gate.Two(G.Blob(At(0.95, 156), At(1.25, 167), At(1.6, 173), At(1.95, 165), At(2.2, 154), At(2, 146), At(1.75, 156), At(1.5, 142), At(1.2, 152)), Pal.Snow, 5);
        // the wind has piled snow against both feet, and whoever slides down the hill comes out between them
        // a warm lantern hangs in the middle of all that blue
        P lamp = new(10, -136);
        var glass = new Pic { Shines = true };
        Ball(glass, lamp, 13, Pal.Yellow);
        var whole = new Pic().Add(Still(gate), 0, 0).Add(Proud(new Pic().Line(G.Line(new(10, -150), lamp), Pal.DarkWood.Deep, 4).Add(glass, 0, 0)), 0, 0)
            .Add(new Pic { Shines = true }.Add(Sliding(Ground.Scarlet, Chatting with { Eyes = Faces.Plain, Cloth = Ground.SmithBlue, Scarf = Pal.Yellow, Hands = Pal.Yellow }, 120, Pal.Yellow), 6, 14, scale: 1.2), 0, 0);
        foreach (int side in new[] { -1, 1 })
            whole.Banked((side * 150, 2, 44), (side * 82, 12, 30), (side * 118, 17, 48));
        whole.Points["Lantern"] = lamp;
        return whole;
    }

    /// <summary>A small spring, walled in for one family.</summary>
    static Pic Bath(double s, Pic guest)
    {
        string Pool(double k, double down = 0) => G.Blob([.. Enumerable.Range(0, 14).Select(i => Math.Tau * i / 14).Select(a => new P(Math.Cos(a) * 92 * k, Math.Sin(a) * 48 * k + down))]);
        var p = new Pic().Fill(Pool(1.02, 3), SoftInk, solid: false);
        var water = new Pic { Shines = true };
        foreach (var (k, colour) in new[] { (0.97, Ground.Depths[0]), (0.91, Ground.Depths[2]), (0.82, Ground.Depths[3]) }) water.Fill(Pool(k, 4), colour, solid: false);
        foreach (var (x, y, w) in new[] { (-34.0, 22.0, 18.0), (36, 12, 15), (14, -20, 12) }) water.Line(G.Curve(new(x - w, y + 2), new(x, y - 2), new(x + w, y + 2)), "#FFFFFF", 4);
        p.Add(water, 0, 0);
        var rim = new Pic();
        for (int i = 0; i < 13; i++)
        {
            double a = Math.Tau * (i + 0.3) / 13;
            rim.Two(G.Ellipse(Math.Cos(a) * 98, Math.Sin(a) * 53, 19 + i % 3 * 3, 12 + i % 2 * 2), i % 3 == 1 ? Sinter : Pal.Stone, 5);
            if (i % 2 == 0) rim.Fill(G.Ellipse(Math.Cos(a) * 98 - 2, Math.Sin(a) * 53 - 6, 14, 6), Pal.Snow.Light);
        }
        p.Add(rim.Outline(3, SoftInk), 0, 0);
        return Sized(p.Add(guest, 4, 8), s);
    }

    static Pic PaperLamp() => Lantern(Sized(PaperLight(), 0.9), new(21, -65));

    /// <summary>Old trees whose crowns have grown into one cloud. It is so warm there that no snow stays on them.</summary>
    static Pic Grove(Func<Pic> tree, params (double X, double Y, double High)[] trees)
    {
        var (roots, crowns) = (new Pic(), new Pic());
        foreach (var (x, y, high) in trees.OrderBy(static one => one.Y))
        {
            roots.Fill(G.Ellipse(x + 3, y + 2, high * 0.13, high * 0.045), Iso.ContactTone, Iso.Contact);
            crowns.Add(tree(), x, y, scale: high / 230);
        }
        return roots.Add(crowns.Outline(2.6, SoftInk), 0, 0);
    }

    /// <summary>Of the cherries beside the bath.</summary>
    static readonly Tone Petals = new("#FFF2F6", "#FFCBDB", "#F0A0BE", "#9A5278");

    /// <summary>This is where the bathers get theirs.</summary>
    static Pic Orange()
    {
        var p = Cushioned(FriendsGarden.Citrus);
        foreach (P at in new P[] { new(-74, -104), new(-28, -146), new(14, -104), new(66, -132), new(34, -180) })
            p.Fill(G.Circle(at.X, at.Y, 12), Pal.Orange.Deep).Fill(G.Circle(at.X - 1.4, at.Y - 2, 10), RipeOrange);
        return p;
    }

    /// <summary>All of it is blossom: cluster beside cluster, with the dark of its boughs between them, and what the wind has taken lies on the grass.</summary>
    static Pic Cherry()
    {
        var fallen = new Pic();
        for (int i = 0; i < 44; i++)
        {
            double turn = i * 2.4, far = Math.Sqrt((i + 0.5) / 44);
            fallen.Fill(G.Ellipse(10 + Math.Cos(turn) * 128 * far, 12 + Math.Sin(turn) * 44 * far, i % 3 == 0 ? 6.4 : 4.6, 3.2), i % 3 == 0 ? Petals.Light : Petals.Base, solid: false);
        }
        var p = new Pic().Two(G.Round(0.6, new(-18, 3), new(-8, -34), new(-20, -72), new(-8, -112), new(10, -112), new(4, -72), new(14, -36), new(20, 3)), Pal.DarkWood, 5);
        foreach (var (from, to) in new[] { (new P(-12, -62), new P(-62, -104)), (new(4, -58), new(60, -100)), (new(-4, -96), new(-30, -160)), (new(2, -92), new(40, -156)) })
            p.Rod(from, to, 10, Pal.DarkWood);
        foreach (var (i, (x, y, half)) in new[] { (66.0, -104.0, 40.0), (-68, -104, 40), (14, -112, 36), (84, -142, 34), (-88, -142, 34), (42, -152, 40), (-36, -144, 44), (50, -190, 36),
            (-56, -186, 36), (-2, -206, 42), (4, -166, 34) }.Index())
        {
            P On(double turn, double far) => new(x + Math.Cos(turn) * half * far, y + Math.Sin(turn) * half * 0.8 * far);
            Tone seen = x > 30 || y > -112 ? Petals with { Light = Petals.Base, Base = Pal.Mix(Petals.Base, Petals.Shade, 0.55), Shade = Pal.Mix(Petals.Shade, Petals.Deep, 0.3) } : Petals;
            string cluster = G.Round(0.9, [.. Enumerable.Range(0, 18).Select(k => On(Math.Tau * k / 18 + i, k % 2 == 0 ? 1.06 : 0.88))]);
            p.Fill(cluster, seen.Shade).Shifted(cluster, -6, -9, seen.Base);
            foreach (var (turn, far) in new[] { (3.6, 0.62), (4.4, 0.6), (3.0, 0.2), (5.2, 0.34), (2.4, 0.66) })
                if (On(turn + 0.3 * Math.Sin(i), far) is var bloom)
                    p.Fill(G.Circle(bloom.X, bloom.Y, 7.4), seen.Light, solid: false).Fill(G.Circle(bloom.X + 0.6, bloom.Y + 0.8, 2.4), seen.Shade, solid: false);
            foreach (var (turn, far) in new[] { (0.4, 0.72), (1.2, 0.7) })
                if (On(turn, far) is var gap) p.Fill(G.Ellipse(gap.X, gap.Y, 6, 4), Pal.Mix(seen.Shade, Petals.Deep, 0.35), solid: false);
        }
        return new Pic().Add(fallen, 0, 0).Add(p, 0, 0);
    }

    static Pic Cushioned(Tone leaves)
    {
        Tone shady = Pal.Mix(leaves, leaves with { Base = leaves.Shade, Light = leaves.Base }, 0.4);
        var p = new Pic().Two(G.Round(0.5, new(-16, 3), new(-10, -60), new(-12, -104), new(12, -104), new(12, -60), new(18, 3)), Pal.DarkWood, 5)
            .Rod(new(-4, -50), new(-50, -94), 11, Pal.DarkWood).Rod(new(6, -56), new(52, -96), 10, Pal.DarkWood);
        foreach (var (x, y, w, h, tone) in new[] { (52.0, -112.0, 62.0, 42.0, shady), (-56, -108, 60, 40, leaves), (64, -152, 52, 40, shady), (-60, -150, 54, 40, leaves),
            (2, -188, 62, 42, leaves), (0, -134, 66, 46, leaves) })
        {
            P Q(double across, double up) => new(x + w * across, y - h * up);
            p.Two(G.Blob(Q(-1, -0.1), Q(-0.74, 0.74), Q(0, 1), Q(0.78, 0.7), Q(1, -0.14), Q(0.56, -0.86), Q(-0.5, -0.88)), tone, 11)
                .Fill(G.Blob(Q(-0.8, 0.2), Q(-0.56, 0.68), Q(0, 0.84), Q(0.3, 0.6), Q(-0.2, 0.4), Q(-0.5, 0.1)), Pal.Mix(tone.Base, tone.Light, 0.6));
        }
        return p;
    }

    internal static Pic Basket()
    {
        var p = new Pic();
        foreach (var (x, y) in new[] { (-15.0, -28.0), (0, -32), (15, -28), (-7, -38), (8, -38) }) p.Two(G.Circle(x, y, 9.5), Pal.Orange, 3);
        return Still(p.Two(G.Round(0.3, new(-29, -27), new(29, -27), new(21, 2), new(-21, 2)), Pal.Hide, 5).Line(G.Line(new(-24, -13), new(24, -13)), Pal.Hide.Shade, 3.4));
    }
}

public sealed partial class Ground
{
    /// <summary>Where the moon lies on the backs of drifts, and whether they are small.</summary>
    static IEnumerable<(string Kind, P At)> Crests(params (double X, double Y, int Size)[] backs) => backs.Select(static back => ($"Crest{back.Size}", new P(back.X, back.Y)));

    /// <summary>In everybody's first view, where no way leads and no house will stand: what is made by hand, with trees at its back.</summary>
    (string Kind, P At)[] Corners => _map switch
    {
        0 =>
        [
            ("Firs2a", new(-230, -872)), ("Firs1b", new(-450, -880)), ("Firs0a", new(-690, -868)), ("Firs2b", new(250, -872)), ("Firs1a", new(470, -862)), ("Cabin", new(-1756, 44)),
            ("Arch", new(-12, -646)), ("Lamp", new(690, 350)), ("Sledge", new(-52, 975)), ("Slope", new(-1265, -226)),
            ("YoungFir", new(864, -452)), ("Playground", new(-792, 838)), ("Kindling", new(128, 462)),
            // they close the gaps between the roofs, and leave the snow before the doors open
            ("Lampfirs0", new(316, -574)), ("Lampfirs1", new(-806, -150)), ("Lampfirs2", new(-296, -640)), ("Lampfirs1", new(1168, -226)),
            // so low that nobody on the way behind them is hidden
            ("YoungFir", new(-676, 858)), ("Pine2", new(-618, 846)), ("Sapling", new(-728, 870)),
            // they lead from the arch to the fire
            ("Lamp", new(-108, -552)), ("Lamp", new(58, -560)), ("YoungFir", new(1432, 528)),
            // the way past the eastern doors into the woods is lit
            ("Lamp", new(928, 656)), ("FieldLamp", new(1352, 724)),
            // the wood reaches in as far as the boars come out of it; whoever hunts them sees them
            ("Firs0b", new(1336, -34)), ("Firs2b", new(1452, 30)), ("FieldLamp", new(1190, -14)),
            // what children have built is the largest in the west, and the cabin stands among trees
            ("Fox", new(-1700, 236)), ("Hares", new(1650, 84)),
            ("Lampfirs2", new(-1276, 40)), ("Igloo", new(-1486, 4)), ("Firs2a", new(-1650, -58)), ("Firs1b", new(-1898, -34)),
            // and so is the one home in the west
            ("Lamp", new(-640, 214)), ("Lamp", new(-1112, 196)), ("Lamp", new(-1252, 470)), ("Lamp", new(-1010, 664)),
            .. Crests((1150, 790, 0), (1420, 700, 1), (1330, 890, 1)),
            // behind those who fell trees a few are still young
            ("Pine1", new(-730, -568)), ("Pine2", new(-676, -556)), ("Pine2", new(-774, -592)),
            // somebody has gone ahead, and left a light on each way into the woods
            ("SnowLight", new(1496, -470)), ("SnowLight", new(-1330, -520)), ("SnowLight", new(-1640, 420)),
        ],
        1 =>
        [
            ("GoosePond", new(1196, 252)), ("KitchenGarden", new(-1460, 1240)), ("Haywain", Wagon),
            ("Poplars2a", new(652, -490)),
            ("FieldLamp", new(1592, -116)), ("FieldLamp", new(1590, 640)), ("FieldLamp", new(-1752, 612)), ("FieldLamp", new(150, 950)), ("Rick", new(1640, -190)),
            // what was mown last stands in a row beside the wagon
            ("Stook0", new(1010, 872)), ("Stook1", new(1108, 912)), ("Stook0", new(1236, 852)),
            // and in the wheat what was reaped first
            ("Stook0", new(168, -634)), ("Stook1", new(-560, -566)),
            // they have not carried home all that grew around the green, either
            ("Stook0", new(-806, -232)), ("Stook1", new(-700, -196)), ("Stook1", new(-552, 326)), ("Stook0", new(692, 200)), ("Stook1", new(784, 240)),
            .. Thorns.Select(static (at, i) => ($"Quickset{i % 2}", at)),
            ("Farmyard", Hencoop), ("Scarecrow", Ground.Watch), ("Lamb", new(-1140, 482)),
            // old woods close in on three corners, and leave the fields between them free
            ("Copse0b", new(-1720, -330)), ("Copse0a", new(-1940, -250)), ("Poplars0a", new(-1250, -770)), ("Copse0a", new(2050, 190)), ("Copse0b", new(1990, -60)),
            ("Maples0", new(1860, 1060)), ("Maples1", new(2060, 850)), ("Maples2", new(1600, 1180)),
            ("Maples0", new(-1880, 830)), ("Maples1", new(-2110, 630)), ("Poplars1b", new(960, 1290)),
            // young maples lead the eye along the road round the wheat; before the last farms it rests
            ("Avenue0a", new(912, -560)),
            ("Mound2", new(-536, -946)), ("Mound2", new(-290, -954)),
            .. Crests((-1560, 120, 0), (-1130, 190, 1), (1600, -60, 1)), ("Wheat", WheatHill), ("Picnic", new(-410, -176)),
            ("Weeding", new(-530, 558)), ("Playmate", new(116, 528)),
            // beside the last sheaves
            ("FieldLamp", new(1170, 960)),
            .. Lamps.Select(static at => ("FieldLamp", at)), ("FieldLamp", new(-1090, -440)),
            ("FoldGate", Gate),
        ],
        2 => [("StallRed", new(-200, 668)), ("StallBlue", new(222, 676)), ("Washing", new(330, -340)),
            ("Farhouse0", new(-160, -590)), ("Farhouse1", new(180, -584)), ("SnowWar", SnowWar), ("GreatBell", Bell), ("GreatHorn", Horn),
            ("RedFence", Fodder - new P(0, Art.Land.PenDeep)), ("RedPales", Fodder + new P(0, Art.Land.PenDeep)), ("HayRack", Fodder + new P(6, -36)),
            // a row of lamps along the edge, equally many on each side
            .. new[] { -1410.0, -1130, -850, 850, 1130, 1410 }.Select(static x => ("Lamp", new P(x, 330))),
            // where the paving ends stands a tree in the colour of its side
            ("Rowan", new(-1650, 210)), ("Sloe", new(1634, 148)),
            ("BramblesWest", new(-1190, -128)), ("BramblesWest", new(-1640, -96)), ("BramblesEast", new(1180, -128)), ("BramblesEast", new(1580, -170)), ("Torch2", Truce + new P(-122, 52)), ("Torch2", Truce + new P(122, 52)),
            // beside the kitchen, and where the smiths' yard begins
            ("FieldLamp", new(712, 756)), ("FieldLamp", new(1120, 744)),
            // light for those who see to the animals
            ("FieldLamp", new(-1156, 734)), .. Gardens],
        3 => [("SnowCapybara", new(20, 654)), ("Baths1", new(-1040, -156)), ("Baths2", Vintners), .. Crests((1370, -560, 1), (-532, -946, 1), (130, 872, 0)),
            ("Orchard", new(-1190, 164)),
            ("Wellspring", Spring), ("Bamboo1", new(-446, -770)), ("Bamboo0", new(214, -786)),
            // behind the clay the snow would be a blank wall
            ("Bamboo1", new(560, -806)), ("Bamboo0", new(648, -776)),
            ("Windbreak", new(1744, 530)), ("SnowLight", Vintners + new P(-186, 10)), ("SnowLight", Vintners + new P(150, 66)),
            ("LawnTree", Siesta), ("Hammock", Siesta + new P(0, 1)), ("TeaDeck", new(582, 242)),
            ("Bush1", new(1012, -452)), ("Bush0", new(1070, -428)), ("Bush1", new(-716, 800)), ("Bush0", new(-660, 822)),
            ("PaperLight", new(1110, 800)), ("PaperLight", new(112, 492)),
            ("Thicket0", new(1836, 1020)), ("Thicket0", new(-1440, -590)), ("Thicket1", new(-1846, 436)),
            // the way along the rim of the land is lit, too
            ("PaperLight", new(1640, 1010))],
        _ => [],
    };
}
