namespace Brindlemoor.Art;

/// <summary>
/// The chests, from the rough crate to the one of heroes: each has a shape of its own, known without its colour. A body stands on
/// (0, 0); a lid lies on its own (0, 0), the body's upper edge.
/// </summary>
static class ChestArt
{
    /// <summary>Where the lid lies above the ground.</summary>
    public const double Rim = 112;

    public sealed record Look(string Name, Tone Body, Tone Metal, Func<Look, Pic> Box, Func<Look, Pic> Lid, string Opened)
    {
        /// <summary>What stands on the open lid as it does on the closed one.</summary>
        public Func<Pic>? Top { get; init; }
        public double Icon { get; init; } = 0.42;
        /// <summary>Half the width of its mouth.</summary>
        public double Half { get; init; } = 108;
        /// <summary>Half the width of the snow on its lid, and how high it lies there.</summary>
        public (double Half, double High) Snow { get; init; }
        /// <summary>Its corners and its lock. Gold promises more than plain things.</summary>
        public Tone Fittings { get; init; } = Pal.Yellow;
        /// <summary>What lies in it in a heap, piece after piece.</summary>
        public Func<int, Pic> Holds { get; init; } = static _ => HeroPiece();
    }

    /// <summary>Has no hinge: its lid lies behind it.</summary>
    const string Paper = "";
    const string Arch = "M-120 -2V-58A80 80 0 0 1 -40 -138H40A80 80 0 0 1 120 -58V-2Z", Board = "M-122 -2V-104A14 14 0 0 1 -108 -118H108A14 14 0 0 1 122 -104V-2Z", Dome = "M-120 -2V-66A96 96 0 0 1 -24 -162H24A96 96 0 0 1 120 -66V-2Z";

    public static readonly IReadOnlyList<Look> All =
    [
        new("Wood", Pal.Wood, Pal.Red, Crate, CrateLid, Board) { Snow = (112, 36), Holds = Supplies },
        new("Common", Pal.Blue, Pal.Iron, Safe, SafeLid, Board) { Snow = (88, 62), Half = 118 },
        new("Rare", Pal.Purple, Pal.Yellow, Treasury, TreasuryLid, Dome) { Icon = 0.4, Snow = (52, 118) },
        new("Epic", Pal.Pink, Pal.Yellow, Gift, GiftLid, Paper) { Icon = 0.39 },
        new("Legendary", Pal.Yellow, Pal.Ice, Throne, ThroneLid, Arch) { Top = Crown, Icon = 0.37 },
    ];

    /// <summary>What heroes wear comes in trunks: from the smith's, from a good tailor's, and from the Court's own wardrobe.</summary>
    public static readonly IReadOnlyList<Look> Gear =
    [
        new("Common", Pal.Wood, Pal.Brick, Trunk, TrunkLid, Arch) { Snow = (70, 62), Fittings = Pal.Iron, Holds = GearPiece },
        new("Rare", Pal.Teal, Pal.Yellow, Trunk, TrunkLid, Arch) { Top = Feather, Holds = GearPiece },
        new("Epic", Pal.Purple, Pal.Yellow, Trunk, FurLid, Dome) { Top = Swords, Holds = GearPiece },
    ];

    /// <summary>How far a lid that is still closed stands open: there is light in there.</summary>
    public const float Crack = 24;

    public static Pic Lit(Look look) => new Pic().Fill(G.Ellipse(0, -Rim - 8, 190, 58), Defs.Radial((0, "#FFE98A", 0.9), (0.6, "#FFB84A", 0.35), (1, "#FFB84A", 0)), solid: false)
        .Add(new Pic().Fill(G.Rect(-look.Half, -Rim - Crack - 8, 2 * look.Half, 48, 4), Pal.DarkWood.Deep).Outline(5), 0, 0)
        .Fill(G.Rect(-108, -Rim - 22, 216, 26, 6), Pal.FireYellow).Fill(G.Rect(-96, -Rim - 16, 192, 10, 5), Pal.FireWhite).Add(look.Box(look).Outline(5), 0, 0);

    /// <summary>It has stood outside.</summary>
    public static Pic Snowy(Look l)
    {
        var (lid, (half, high)) = (new Pic().Add(l.Lid(l).Outline(5), 0, 0), l.Snow);
        return half == 0
            ? lid
            : lid.Add(new Pic().Two(G.Round(0.8, new(-half - 6, -high + 8), new(-half * 0.8, -high - 14), new(-half * 0.2, -high - 20),
                new(half * 0.5, -high - 16), new(half + 4, -high + 2),
            new(half * 0.86, -high + 20), new(half * 0.58, -high + 6), new(half * 0.2, -high + 16), new(-half * 0.16, -high + 6), new(-half * 0.5, -high + 26),
                new(-half * 0.74, -high + 8)),
                Pal.Snow, 5).Outline(5), 0, 0);
    }

    /// <summary>The whole chest, small.</summary>
    public static Pic Small(Look look, bool open = false, double line = 5)
    {
        var p = new Pic();
        if (open) p.Add(Inside(look), 0, 48 - Rim * look.Icon, scale: look.Icon);
        p.Add(look.Box(look), 0, 48, scale: look.Icon);
        return (open ? p : p.Add(look.Lid(look), 0, 48 - Rim * look.Icon, scale: look.Icon)).Outline(line);
    }

    public static Pic Part(Look look, Func<Look, Pic> part) => new Pic().Add(part(look), 0, 0, scale: look.Icon).Outline(1.7);

    /// <summary>A lid that leans back on its hinge, seen from inside, with the treasure before it.</summary>
    public static Pic Inside(Look look) => look.Opened == Paper ? Unwrapped(look) : Heap(LeantBack(look).Fill(G.Ellipse(0, -22, 84, 46), Shining, solid: false), look);

    static string Shining => Defs.Radial((0, "#FFE98A", 0.95), (0.6, "#FF8F2B", 0.5), (1, "#FF8F2B", 0));

    /// <summary>How deep a mouth looks from a little above.</summary>
    const double Deep = 40;

    /// <summary>All of an open chest that is behind whoever climbs out: the lid, and the walls around him in the light of the treasure.</summary>
    public static Pic Behind(Look look)
    {
        if (look.Opened == Paper) return Unwrapped(look);
        double half = look.Half, far = half - 24;
        var p = new Pic().Add(LeantBack(look), 0, -Deep).Fill(G.Poly(new(-half, 4), new(-far, -Deep), new(far, -Deep), new(half, 4)), Pal.DarkWood.Deep)
            .Fill(G.Ellipse(0, -Deep / 2, half, 1.7 * Deep), Shining, solid: false);
        foreach (var side in new[] { -1, 1 })
            p.Two(G.Poly(new(side * (half + 8), 4), new(side * (far + 8), -Deep - 4), new(side * (far - 8), -Deep - 4), new(side * (half - 14), 4)), look.Body, 4);
        return Heap(p, look);
    }

    /// <summary>Its front with a thick edge, and the shade in which all lies that is just behind that.</summary>
    public static Pic Front(Look look)
    {
        double half = look.Half, edge = half + 8;
        return new Pic().Fill(G.Poly(new(-half, -Rim), new(-half + 24, -Rim - 50), new(half - 24, -Rim - 50), new(half, -Rim)),
                Defs.Down((0, "#1D1030", 0), (1, "#1D1030", 0.7)), solid: false)
            .Add(look.Box(look), 0, 0).Fill(G.Rect(-half + 2, -Rim + 10, 2 * half - 4, 16), Pal.Ink, 0.3).Fill(G.Rect(half - 40, -Rim + 10, 40, Rim - 16), Pal.Ink, 0.13)
            .Two(G.Rect(-edge, -Rim - 8, 2 * edge, 21, 7), look.Body with { Base = look.Body.Light, Shade = look.Body.Base }, 5)
            .Line(G.Line(new(-edge + 6, -Rim + 13), new(edge - 6, -Rim + 13)), look.Body.Deep, 4);
    }

    static Pic LeantBack(Look look)
    {
        var p = new Pic();
        if (look.Top is { } top) p.Add(top(), 0, -132);
        return p.Two(look.Opened, look.Metal, 6).Fill(look.Opened, look.Body.Deep, xf: "translate(0 -2)scale(0.87 0.89)")
            .Fill(look.Opened, Pal.DarkWood.Deep, xf: "translate(0 -2)scale(0.76 0.78)");
    }

    static Pic Heap(Pic p, Look look)
    {
        foreach (var (i, (x, y)) in new[] { (-34, -46), (36, -48), (-70, -12), (0, -20), (70, -14) }.Index()) p.Add(look.Holds(i), x, y, (i - 2) * 13, 0.66);
        return p.Fill(Icons.StarPath(-30, -58, 15, 0.3), "#FFFFFF").Fill(Icons.StarPath(44, -70, 10, 0.3), "#FFFFFF");
    }

    static Pic HeroPiece() => Borrowed.Emoji("fluent/puzzle-piece", 100).Done();

    /// <summary>What a village can always use, and a few gems.</summary>
    static Pic Supplies(int place) => place switch { 0 or 4 => Icons.Wood(), 1 or 3 => Icons.Gem(), _ => Goods.Food() };

    /// <summary>What heroes wear and hold, as one knows it from afar.</summary>
    static Pic GearPiece(int place) => Outfitting.All[new[] { 2, 5, 6, 4, 9 }[place]].Make();

    static Pic Unwrapped(Look look)
    {
        var p = new Pic().Add(look.Lid(look), -34, -54, turn: -17).Fill(G.Ellipse(0, -4, 106, 30), look.Body.Deep)
            .Fill(G.Ellipse(0, -18, 96, 62), Defs.Radial((0, "#FFF6C2", 1), (0.6, "#FFD24A", 0.55), (1, "#FFD24A", 0)), solid: false);
        foreach (var (x, y, r) in new[] { (-62, -34, 26), (-14, -62, 34), (40, -38, 28), (78, -72, 20), (84, -16, 18) }) p.Fill(Icons.StarPath(x, y, r, 0.45),
            Pal.Yellow.Base).Fill(Icons.StarPath(x - 2, y - 3, r * 0.6, 0.45), Pal.Yellow.Light);
        return p;
    }

    /// <summary>Boards that somebody nailed together in an evening, and then put a ribbon round and a star on.</summary>
    static Pic Crate(Look l)
    {
        var p = new Pic().Two(G.Rect(-108, -112, 216, 112, 8), l.Body, 12);
        foreach (var x in new[] { -54, 0, 54 }) p.Line(G.Line(new(x, -104), new(x, -6)), l.Body.Deep, 5);
        p.Two(G.Rect(-116, -28, 232, 26, 6), Pal.DarkWood, 7);
        foreach (var side in new[] { -1, 1 }) p.Two(G.Poly(new(side * 118, 2), new(side * 70, 2), new(side * 118, -46)), Pal.Yellow, 6).Fill(G.Circle(side * 103, -13, 5), Pal.Yellow.Deep);
        return Ribbons(p, l, -112, 112).Two(Icons.StarPath(0, -58, 30, 0.5), Pal.Yellow, 5);
    }

    static Pic CrateLid(Look l) => Ribbons(new Pic().Two(G.Poly(new(-124, 2), new(-118, -36), new(118, -36), new(124, 2)), l.Body, 9)
        .Line(G.Line(new(-112, -17), new(112, -17)), l.Body.Deep, 5),
        l, -38, 42)
        .Two(G.Blob(new(0, -2), new(-34, -20), new(-44, 2), new(-26, 14)), l.Metal, 5).Two(G.Blob(new(0, -2), new(34, -20), new(44, 2), new(26, 14)), l.Metal, 5)
        .Rod(new(-4, 4), new(-18, 44), 11, l.Metal).Rod(new(4, 4), new(16, 38), 11, l.Metal).Two(G.Circle(0, 0, 14), l.Metal, 4);

    static Pic Ribbons(Pic p, Look l, double top, double height)
    {
        foreach (var x in new[] { -74, 74 }) p.Two(G.Rect(x - 14, top, 28, height, 4), l.Metal, 6).Line(G.Line(new(x - 7, top + 8), new(x - 7, top + height - 8)), l.Metal.Light, 4);
        return p;
    }

    /// <summary>Iron all round, with a lock as large as a plate.</summary>
    static Pic Safe(Look l)
    {
        var p = new Pic().Two(G.Rect(-116, -112, 232, 112, 6), l.Body, 13);
        foreach (var x in new[] { -54, 0, 54 }) p.Line(G.Line(new(x, -110), new(x, -22)), l.Body.Deep, 5).Line(G.Line(new(x - 33, -96), new(x - 33, -66)), l.Body.Light, 6);
        foreach (var side in new[] { -1, 1 }) p.Two(G.Poly(new(side * 120, 2), new(side * 60, 2), new(side * 120, -58)), l.Metal, 7).Two(G.Rect(side > 0 ? 92 : -120, -112, 28, 112, 5), l.Metal, 7);
        p.Two(G.Rect(-120, -20, 240, 22, 5), l.Metal, 6);
        foreach (var x in new[] { -106, -53, 0, 53, 106 }) p.Fill(G.Circle(x, -9, 5.5), l.Metal.Light);
        return p;
    }

    static Pic SafeLid(Look l)
    {
        var p = new Pic().Two(G.Poly(new(-122, 2), new(-92, -62), new(92, -62), new(122, 2)), l.Body, 10)
            .Line(G.Line(new(-54, -2), new(-42, -60)) + G.Line(new(0, -2), new(0, -60)) + G.Line(new(54, -2), new(42, -60)), l.Body.Deep, 5)
            .Two(G.Poly(new(-122, 2), new(-92, -62), new(-62, -62), new(-88, 2)), l.Metal, 6).Two(G.Poly(new(122, 2), new(92, -62), new(62, -62), new(88, 2)), l.Metal, 6)
            .Two(G.Rect(-126, -18, 252, 24, 6), l.Metal, 6);
        foreach (var x in new[] { -108, -66, 66, 108 }) p.Fill(G.Circle(x, -6, 5.5), l.Metal.Light);
        return p.Two(G.Circle(0, 2, 36), l.Metal, 8).Fill(G.Circle(0, 2, 23), l.Metal.Deep).Fill(G.Circle(0, -4, 8), l.Metal.Light)
            .Fill(G.Poly(new(-4, 0), new(4, 0), new(7, 17), new(-7, 17)), l.Metal.Light);
    }

    /// <summary>Bulging, under a high round lid, and a gem for a lock.</summary>
    static Pic Treasury(Look l)
    {
        var p = new Pic();
        foreach (var x in new[] { -84, 84 }) p.Two(G.Circle(x, -4, 19), l.Metal, 5);
        p.Two("M-112 -112H112C132 -80 126 -30 104 -6H-104C-126 -30 -132 -80 -112 -112Z", l.Body, 13);
        foreach (var x in new[] { -1, 1 }) p.Two(G.Blob(new(x * 58, -112), new(x * 90, -112), new(x * 102, -58), new(x * 84, -6), new(x * 56, -6), new(x * 70, -58)), l.Metal, 7);
        return p.Two("M-108 -24H108L102 -4H-102Z", l.Metal, 6);
    }

    static Pic TreasuryLid(Look l)
    {
        var p = new Pic().Two("M-118 0V-32A92 92 0 0 1 -26 -124H26A92 92 0 0 1 118 -32V0Z", l.Body, 12).Line(G.Curve(new(-34, -108), new(0, -112), new(26, -108)), l.Body.Light, 9);
        foreach (var x in new[] { -1, 1 }) p.Two(G.Poly(new(x * 58, -2), new(x * 92, -2), new(x * 84, -84), new(x * 62, -104), new(x * 48, -112)), l.Metal, 7);
        return p.Two(G.Rect(-124, -20, 248, 26, 10), l.Metal, 7).Two(G.Circle(0, -2, 37), l.Metal, 8)
            .Two(G.Poly(new(0, 24), new(-25, -4), new(-14, -22), new(14, -22), new(25, -4)), Pal.Ice, 6).Line(G.Line(new(-9, -15), new(3, -15)), "#FFFFFF", 5);
    }

    /// <summary>Paper with stars, a ribbon, and a bow that no lid is too small for.</summary>
    static Pic Gift(Look l)
    {
        var p = new Pic().Two(G.Rect(-110, -112, 220, 112, 14), l.Body, 13);
        foreach (var (x, y) in new[] { (-76, -70), (-54, -26), (70, -76), (84, -30), (48, -44) }) p.Fill(Icons.StarPath(x, y, 15, 0.45), l.Body.Light);
        return p.Two(G.Rect(-27, -112, 54, 112, 3), l.Metal, 9);
    }

    static Pic GiftLid(Look l) => new Pic().Add(Bow(), 0, -40).Two(G.Rect(-126, -46, 252, 50, 14), l.Body, 10)
        .Line(G.Line(new(-104, -32), new(-52, -32)), l.Body.Light, 8).Two(G.Rect(-27, -48, 54, 54, 4), l.Metal, 9);

    static Pic Bow() => new Pic().Two(G.Blob(new(-2, 0), new(-34, -64), new(-88, -66), new(-92, -24), new(-50, 2)), Pal.Red, 9)
        .Two(G.Blob(new(2, 0), new(34, -64), new(88, -66), new(92, -24), new(50, 2)), Pal.Red, 9)
        .Fill(G.Blob(new(-20, -8), new(-46, -44), new(-70, -40), new(-62, -16)), Pal.Red.Deep)
        .Fill(G.Blob(new(20, -8), new(46, -44), new(70, -40), new(62, -16)), Pal.Red.Deep).Two(G.Ellipse(0, -12, 23, 21), Pal.Red, 6);

    /// <summary>Wings, a shield and a crown: who opens it expects a hero.</summary>
    static Pic Throne(Look l)
    {
        var p = new Pic();
        foreach (var side in new[] { -1, 1 })
            for (var i = 2; i >= 0; i--)
                p.Two(G.Blob(new(side * 96, -84 + i * 26), new(side * (128 + 8 * (2 - i)), -116 + i * 24), new(side * (176 - i * 14), -130 + i * 34),
                    new(side * (158 - i * 12), -78 + i * 26), new(side * 104, -48 + i * 18)),
                    Pal.White, 6);
        p.Two(G.Rect(-114, -112, 228, 112, 14), l.Body, 13).Two(G.Rect(-120, -24, 240, 26, 9), Pal.Orange, 6);
        foreach (var x in new[] { -92, 92 }) p.Two(G.Circle(x, -66, 13), Pal.Red, 4).Fill(G.Circle(x - 4, -70, 4), "#FFFFFF");
        return p;
    }

    static Pic ThroneLid(Look l) => new Pic().Add(Crown(), 0, -86).Two("M-118 0V-24A72 72 0 0 1 -46 -96H46A72 72 0 0 1 118 -24V0Z", l.Body, 12)
        .Line(G.Line(new(-48, -80), new(-8, -80)), l.Body.Light, 9)
        .Two(G.Rect(-124, -18, 248, 24, 9), Pal.Orange, 6).Two("M-44 -44H44V0C44 32 20 50 0 60C-20 50 -44 32 -44 0Z", l.Metal, 8)
        .Two("M-31 -32H31V0C31 23 15 37 0 44C-15 37 -31 23 -31 0Z", Pal.Blue, 6).Fill(Icons.StarPath(0, 3, 24, 0.45), "#FFFFFF");

    /// <summary>Two straps with buckles, and on its front what is in it.</summary>
    static Pic Trunk(Look l)
    {
        var p = new Pic().Two(G.Rect(-114, -112, 228, 112, 16), l.Body, 12).Line(G.Line(new(-104, -76), new(104, -76)) + G.Line(new(-104, -38), new(104, -38)), l.Body.Deep, 4);
        foreach (var side in new[] { -1, 1 })
            p.Two(G.Poly(new(side * 118, 2), new(side * 92, 2), new(side * 118, -24)), l.Fittings, 4).Two(G.Rect(side * 76 - 15, -112, 30, 112, 4), l.Metal, 6)
                .Two(G.Rect(side * 76 - 21, -78, 42, 34, 8), Pal.Iron, 5).Fill(G.Rect(side * 76 - 10, -69, 20, 16, 3), l.Metal.Deep);
        return p.Two(G.Circle(0, -48, 42), Pal.Hide, 6).Fill(G.Circle(0, -48, 33), "#FFF3D8").Add(Vest(), 0, -48, scale: 0.44);
    }

    static Pic Vest() =>
        new Pic().Two(G.Round(0.3, new(-24, -52), new(-12, -38), new(12, -38), new(24, -52), new(46, -40), new(40, -8), new(44, 54), new(-44, 54), new(-40, -8),
            new(-46, -40)),
            Pal.Red, 8).Line(G.Line(new(0, -36), new(0, 50)) + G.Line(new(-36, -4), new(36, -4)) + G.Line(new(-38, 24), new(38, 24)), Pal.Red.Deep, 7);

    static Pic TrunkLid(Look l) =>
        Strapped((l.Top is { } top ? new Pic().Add(top(), 0, -64) : new Pic()).Two("M-118 0V-24A52 52 0 0 1 -66 -76H66A52 52 0 0 1 118 -24V0Z", l.Body, 11)
            .Line(G.Line(new(-48, -62), new(46, -62)), l.Body.Light, 8),
            l, -74)
        .Two(G.Rect(-124, -18, 248, 24, 9), l.Metal, 6).Two(G.Rect(-25, -30, 50, 50, 12), l.Fittings, 7).Fill(G.Circle(0, -8, 8), Pal.Ink).Fill(G.Rect(-4, -8, 8, 18, 3), Pal.Ink);

    /// <summary>Whoever opens it is to feel it.</summary>
    static Pic FurLid(Look l)
    {
        var p = Strapped(new Pic().Add(Swords(), 0, -104).Two("M-118 0V-32A92 92 0 0 1 -26 -124H26A92 92 0 0 1 118 -32V0Z", l.Body, 12)
            .Line(G.Line(new(-28, -108), new(26, -108)), l.Body.Light, 9),
            l, -104);
        for (var i = -5; i <= 5; i++) p.Two(G.Circle(i * 23.5, -8 + i % 2 * i % 2 * 4, 19), Pal.White, 5);
        return p.Two(G.Poly(new(0, 26), new(-27, -6), new(-15, -25), new(15, -25), new(27, -6)), Pal.Ice, 7).Line(G.Line(new(-10, -17), new(3, -17)), "#FFFFFF", 5);
    }

    static Pic Strapped(Pic p, Look l, double top)
    {
        foreach (var side in new[] { -1, 1 }) p.Two(G.Rect(side * 76 - 15, top, 30, -top, 5), l.Metal, 6);
        return p;
    }

    static Pic Feather() => new Pic().Two(G.Blob(new(-6, 10), new(-26, -28), new(-2, -76), new(52, -92), new(44, -40), new(14, 4)), Pal.Red, 8)
        .Line(G.Curve(new(2, 6), new(10, -36), new(42, -78)), Pal.Red.Deep, 5);

    /// <summary>Their hilts look out above it.</summary>
    static Pic Swords()
    {
        var p = new Pic();
        foreach (var side in new[] { -1, 1 })
            p.Add(new Pic().Two(G.Rect(-11, -30, 22, 60, 4), Pal.Ice, 5).Two(G.Rect(-34, -42, 68, 17, 8), Pal.Yellow, 5).Two(G.Rect(-8, -76, 16, 36, 6), Pal.Brick, 4)
                .Two(G.Circle(0, -82, 12), Pal.Yellow, 4),
                side * 34, -4, turn: side * 34);
        return p;
    }

    static Pic Crown() => new Pic().Two(G.Poly(new(-52, 0), new(-62, -54), new(-30, -30), new(0, -68), new(30, -30), new(62, -54), new(52, 0)), Pal.Orange, 7)
        .Two(G.Circle(-62, -56, 9), Pal.Red, 3).Two(G.Circle(0, -70, 10), Pal.Red, 3).Two(G.Circle(62, -56, 9), Pal.Red, 3);
}
