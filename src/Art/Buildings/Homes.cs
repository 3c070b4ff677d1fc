namespace Brindlemoor.Art;

/// <summary>Where people live, eat, heal and look out: each with a body of its own.</summary>
public static partial class Buildings
{
    public static Pic Cottage(int tier) => Cottage(tier, null);

    /// <summary>What those who live in a home of this shape sleep under.</summary>
    public static Tone CottageRoof(Tone? cover, int shape = 0) => cover ?? Covers[shape];

    /// <summary>What many winters leave of any paint.</summary>
    static readonly Tone Faded = new("#C4CFE8", "#8E9EC8", "#65759F", "#3D4A78");

    /// <summary>Kindle's neighbours share a saw, but nobody's taste: roof and walls of each shape of home.</summary>
    static readonly Tone[] Covers = [.. new Tone[] { Pal.Blue, new("#BFA4FF", "#8468DC", "#5D46AC", "#3B2C7A"),
        new("#7FDCCB", "#2FA398", "#20757E", "#17505F") }.Select(static paint => Pal.Mix(paint, Faded, 0.3))];
    static readonly Tone[] Coats = [Pal.White, new("#FFF4DC", "#F6DFB6", "#D2AE88", "#8E6850"), new("#FFD2C0", "#F3A58F", "#CF776F", "#8C4650")];

    /// <summary>What the homes of one shape are covered with.</summary>
    public static Tone? HomeRoof(int village, int shape) => (shape % 2 == 1 ? Ground.Lands[village].OtherRoof : null) ?? Ground.Lands[village].Roof;

    static int VillageOf(Tone? cover) => cover == null ? 0 : Ground.Lands.FirstOrDefault(land => land.Value.Roof == cover).Key;

    /// <summary>Quarrel's own, warm against its violet rock.</summary>
    internal static readonly Tone Sandstone = new("#FFE7BE", "#F0C88F", "#C7906E", "#74506E");

    /// <summary>What the west builds its homes of, so that nobody takes them for anyone else's.</summary>
    static readonly Tone RedBrick = new("#F08D74", "#D0604F", "#97404A", "#5A2440");

    /// <summary>And the east paints its own, with white corners: from afar a house is to be as blue as those across the brook are red.</summary>
    static readonly Tone Bluewash = new("#84ACEC", "#5A86D0", "#4166AC", "#2A4580");

    /// <summary>What a village builds its larger houses of, told by its roofs; none: as in the first.</summary>
    static (Wall Kind, Tone Tone)? LocalWalls(Tone? cover) => VillageOf(cover) switch
    {
        1 => (Wall.Planks, Pal.White),
        2 => (Wall.Stone, Sandstone),
        3 => (Wall.Plaster, Pal.Hide),
        _ => null,
    };

    /// <summary>Wood, clay, then plaster; Quarrel's east has been blue from the start.</summary>
    static Tone PlainWalls(int tier, Tone? cover, int shape = 0)
    {
        Tone coat = cover == null ? Coats[shape] : Pal.White;
        return cover == Ground.EastRoof ? Bluewash
            : tier switch { 1 => Pal.Wood, 2 => Pal.Mix(coat, Pal.Hide, cover != null ? 0.4 : shape == 0 ? 0.6 : 0.16), _ => coat };
    }

    /// <summary>Somebody is at home: light falls through the door.</summary>
    /// <param name="hasWreath">Around its window: in Kindle it is always the week before the feast.</param>
    static Pic HomeDoor(double w, double h, Tone t, bool hasWreath = false)
    {
        var p = Part.Door(w, h, t).Fill(G.Rect(-w * 0.28, -h * 1.02, w * 0.56, h * 0.5, w * 0.24), Pal.Window).Line(G.Line(new(0, -h * 1.02), new(0, -h * 0.52)), t.Deep, 3.4);
        if (!hasWreath) return p;
        P at = new(0, -h * 0.74);
        p.Line(G.Circle(at.X, at.Y, 12), Pal.Green.Deep, 9.5).Line(G.Circle(at.X, at.Y, 12), Pal.Green.Base, 6);
        foreach (double a in new[] { 0.4, 2.7, 4, 5.4 }) p.Fill(G.Circle(at.X + 12 * Math.Cos(a), at.Y + 12 * Math.Sin(a), 2.8), Pal.Red.Light);
        foreach (int side in new[] { -1, 1 }) p.Fill(G.Round(0.6, at + new P(0, 12), at + new P(side * 11, 6), at + new P(side * 10, 20)), Pal.Red.Base);
        return p;
    }

    /// <summary>A candle for whoever is still on the road.</summary>
    static Pic Candlelit(double w, double h) =>
        Part.Window(w, h).Fill(G.Rect(-w / 2, -h, w, h, 3), "#5B3450").Fill(G.Ellipse(0, -h * 0.62, w * 0.46, h * 0.4), Pal.FireOrange, 0.55)
            .Fill(G.Rect(-4, -h * 0.5, 8, h * 0.5, 2), Pal.White.Light)
            .Fill(G.Blob(new(0, -h * 0.98), new(5, -h * 0.64), new(0, -h * 0.48), new(-5, -h * 0.64)), Pal.FireYellow);

    /// <summary>A round window under a gable.</summary>
    static Pic NightLight() => new Pic().Fill(G.Circle(0, 0, 15), Pal.DarkWood.Deep).Fill(G.Circle(0, 0, 11), Pal.Window).Line(G.Line(new(0, -10), new(0, 10)), Pal.DarkWood.Deep, 3);

    static readonly Tone[] Glasses = [Pal.Red, Pal.Yellow, Pal.Blue, Pal.Green];

    /// <summary>Coloured lamps on a wire, so far apart.</summary>
    internal static void Bulbs(Pic b, P[] wire, double apart, double r)
    {
        b.Line(G.Curve(wire), Pal.Ink, 2.4);
        var lit = new Pic { Shines = true };
        double far = apart / 2;
        int n = 0;
        foreach (var (from, to) in wire.Zip(wire.Skip(1)))
        {
            double length = (to - from).Length;
            for (; far < length; far += apart)
            {
                P at = P.Mix(from, to, far / length) + new P(0, r * 0.8);
                Tone glass = Glasses[n++ % Glasses.Length];
                lit.Fill(G.Circle(at.X, at.Y, r), glass.Deep, solid: false).Fill(G.Circle(at.X, at.Y, r - 1.6), glass.Base, solid: false)
                    .Fill(G.Circle(at.X - r * 0.2, at.Y - r * 0.3, r * 0.36), "#FFFFFF", solid: false);
            }
            far -= length;
        }
        b.Add(lit, 0, 0);
    }

    /// <summary>Kindle's houses are hung with them wherever a roof ends: around the gable, or along the front and up the side.</summary>
    /// <param name="left">The corners of the walls, with the ridge halfway between the first two or the last two.</param>
    /// <param name="over">How far the roof reaches beyond them.</param>
    static void Eaves(Pic b, double top, double rise, V left, V corner, V back, double over, bool gable)
    {
        double half = (gable ? corner.X - left.X : back.Y - corner.Y) / 2, low = top - over * rise / half - 11;
        V ridge = gable ? new(left.X + half, left.Y - over, top + rise - 16) : new(corner.X + over, corner.Y + half, top + rise - 16);
        V from = new(left.X - over, left.Y - over, low), bend = new(corner.X + over, corner.Y - over, low), to = new(corner.X + over, back.Y + over, low);
        V[] wire = gable ? [from, ridge, bend, to] : [from, bend, ridge];
        foreach (var (a, z) in wire.Zip(wire.Skip(1))) Bulbs(b, [Iso.At(a), Iso.At(z)], 17, 6);
    }

    public static Pic Cottage(int tier, Tone? cover)
    {
        var b = new Pic();
        double w = 112 + 14 * tier, d = 98 + 8 * tier, h = tier == 1 ? 46 : 58, z = tier > 1 ? 12 : 0, x = -w / 2, y = -d / 2;
        Tone walls = PlainWalls(tier, cover), roof = CottageRoof(cover);
        double full = tier > 2 ? h + 40 : h;
        Turret(b, tier, walls, roof, x - 10, 12, 27, tier > 2 ? full + 40 : full + 12);
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(walls == Pal.Wood ? Wall.Logs : Wall.Plaster, walls, x, y, z, w, d, full);
        if (tier > 2) b.Box(cover == Ground.EastRoof ? Pal.White : Pal.DarkWood, x - 3, y - 3, z + h - 2, w + 6, d + 6, 8);
        if (cover == Ground.EastRoof) Corners(b, x, y, z, w, full);
        b.Roof(roof, Wall.Planks, walls, x, y, w, d, z + full, w * 0.66, alongFront: false, seed: 2, snow: cover == null ? 0.4 : 0.3);
        b.Chimney(x + w * 0.78, 4, z + full + w * 0.2, 50, tier == 1 ? Pal.Stone : Pal.Brick);
        double more = cover == Ground.EastRoof ? Outdone(b, x + w * 0.78, 4, z + full + w * 0.2 + 59, tier, isWest: false) : 0;
        b.OnFront(HomeDoor(36, 48, tier == 1 ? Pal.DarkWood : cover == Ground.EastRoof ? Pal.Wood : Pal.Red, cover == null), new(x + w * 0.3, y, z))
            .OnFront(Part.Window(28, 26), new(x + w * 0.74, y, z + 15));
        b.OnSide(Part.Window(28, 26), new(x + w, 0, z + 15));
        if (tier > 2)
            b.OnFront(Part.Window(26, 26), new(x + w * 0.28, y, z + h + 13)).OnFront(Part.Window(26, 26), new(x + w * 0.72, y, z + h + 13))
                .OnSide(Part.Window(28, 26), new(x + w, 0, z + h + 13));
        b.OnFront(NightLight(), new(0, y - 1, z + full + 26));
        if (cover == null) Eaves(b, z + full, w * 0.66, new(x, y, 0), new(x + w, y, 0), new(x + w, y + d, 0), 17, gable: true);
        // where the street is narrow they stand on the sill: nobody who passes seems to carry them
        if (tier > 1 && cover == Ground.EastRoof) b.Stand(Flowers(), x + w * 0.74, y - 5, 0.78, 0, z + 6);
        else if (tier > 1) b.Stand(Flowers(), x + w * 0.74, y - 16);
        P smoke = Iso.At(x + w * 0.78, 4, z + full + w * 0.2 + 59 + more);
        if (tier > 2 && cover != null) Garland(b, t => Iso.At(x + w * t, y - 4, z + h - 4));
        return Home(b, x, y, w, d, z, full + 50, smoke);
    }

    /// <summary>A home, long and low: its ridge runs along the street.</summary>
    public static Pic Longhouse(int tier, Tone? cover)
    {
        var b = new Pic();
        double w = 136 + 13 * tier, d = 92 + 5 * tier, h = 62 + 4 * tier, z = tier > 1 ? 12 : 0, x = -w / 2, y = -d / 2, rise = 58 + 4 * tier;
        var (kind, walls) = VillageOf(cover) == 1 ? (Wall.Planks, FarmWalls(tier, 1)) : LocalWalls(cover)
            ?? (tier > 1 ? Wall.Plaster : Wall.Logs, tier == 1 ? Pal.DarkWood : PlainWalls(tier, cover, 1));
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(kind, walls, x, y, z, w, d, h).Roof(CottageRoof(cover, 1), VillageOf(cover) == 0 ? Wall.Planks : kind, walls, x, y, w, d, z + h, rise, over: 8, snow: 0.4, seed: 5);
        b.Chimney(x + w * 0.9, 0, z + h + rise * 0.62, 46, tier == 1 ? Pal.Stone : Pal.Brick);
        var f = Raised(b, new Frame(x, y, z, w, d, h, rise, false), tier, CottageRoof(cover, 1), walls, kind);
        if (tier > 2) Tip(b, Iso.At(f.Ridge(0.35)), CottageRoof(cover, 1));
        b.OnFront(HomeDoor(36, 44, tier == 1 ? Pal.Wood : Pal.Green, cover == null), new(x + w * 0.3, y, z))
            .OnFront(cover == null ? Candlelit(26, 24) : Part.Window(26, 24), new(x + w * 0.6, y, z + 14)).OnFront(Part.Window(26, 24), new(x + w * 0.84, y, z + 14));
        b.OnSide(Part.Window(28, 26), new(x + w, 0, z + 16));
        if (tier > 2) b.OnSide(Part.Window(22, 22), new(x + w, 0, z + h - 2));
        if (cover == null) Eaves(b, z + h, rise, new(x, y, 0), new(x + w, y, 0), new(x + w, y + d, 0), 9, gable: false);
        if (tier > 1) b.Stand(Flowers(), x + w * 0.72, y - 16);
        if (tier > 2 && cover != null) Garland(b, t => Iso.At(x + w * t, y - 4, z + 60));
        return Home(b, x, y, w, d, z, h + 50, Iso.At(x + w * 0.9, 0, z + h + rise * 0.62 + 55));
    }

    /// <summary>A home, round and tall, under a pointed hat.</summary>
    public static Pic Roundhouse(int tier, Tone? cover)
    {
        var b = new Pic();
        double r = 50 + 4 * tier, h = tier > 2 ? 118 : 62 + 8 * tier, z = tier > 1 ? 12 : 0, rise = 88 + 6 * tier;
        Turret(b, tier, PlainWalls(tier, cover, 2), CottageRoof(cover, 2), -r - 10, 14, 25, tier > 2 ? 164 : 66);
        if (z > 0) b.Drum(Pal.Stone, 0, 0, 0, r + 8, z);
        b.Drum(PlainWalls(tier, cover, 2), 0, 0, z, r, h);
        if (tier > 2) b.Drum(cover == Ground.EastRoof ? Pal.White : Pal.DarkWood, 0, 0, z + 60, r + 2, 8);
        P foot = Iso.At(0, 0, z);
        double front = foot.Y + r * Iso.Flat;
        b.Add(HomeDoor(34, 46, tier == 1 ? Pal.DarkWood : cover == Ground.EastRoof ? Pal.Wood : Pal.Blue, cover == null), foot.X - 20, front - 3)
            .Add(cover == null && tier > 1 ? Candlelit(26, 26) : Part.Window(26, 26), foot.X + 24, front - 18);
        if (tier > 2) b.Add(Part.Window(22, 22), foot.X - 22, front - 61).Add(Part.Window(22, 22), foot.X + 18, front - 61);
        b.Cone(CottageRoof(cover, 2), 0, 0, z + h - 4, r + 17, rise, 0.5, 3).Chimney(r * 0.62, -r * 0.1, z + h + rise * 0.24, 46, tier == 1 ? Pal.Stone : Pal.Brick, 22);
        if (cover == null)
            Bulbs(b,
                [.. Enumerable.Range(0, 13).Select(i => 0.25 * i - 1.5)
                    .Select(a => Iso.At(0, 0, z + h - 12) + new P((r + 15) * Math.Sin(a), (r + 15) * Iso.Flat * Math.Cos(a)))],
                15, 6);
        if (tier > 2 && cover != null) Garland(b, t => Iso.At(0, 0, z + 65) + new P((r + 4) * Math.Sin(2.4 * t - 1.2), (r + 4) * Iso.Flat * Math.Cos(2.4 * t - 1.2)));
        return Home(b, r, z, h + 50, Iso.At(r * 0.62, -r * 0.1, z + h + rise * 0.24 + 55));
    }

    /// <summary>Neighbours paint theirs red or white. The first coat has long been washed out.</summary>
    static Tone FarmWalls(int tier, int shape) => (shape == 0 ? Ground.HouseRed : Ground.HouseWhite) is var paint && tier == 1 ? Pal.Mix(paint, Pal.Wood, 0.45) : paint;

    /// <summary>Haymoor's: red boards with white corners below thick straw, and a light in every window.</summary>
    public static Pic Farmhouse(int tier, Tone? cover)
    {
        var b = new Pic();
        double w = 118 + 12 * tier, d = 94 + 7 * tier, h = tier == 3 ? 92 : 50 + 5 * tier, z = tier > 1 ? 12 : 0, x = -w / 2, y = -d / 2, rise = w * 0.66, top = z + h;
        Tone walls = FarmWalls(tier, 0);
        Turret(b, tier, Pal.White, CottageRoof(cover), x - 8, 10, 26, tier > 2 ? h + 52 : h + 16);
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(Wall.Planks, walls, x, y, z, w, d, h).Roof(CottageRoof(cover), Wall.Planks, walls, x, y, w, d, top, rise, alongFront: false, over: 15, snow: 0.3, seed: 4);
        Corners(b, x, y, z, w, h);
        b.OnFront(new Pic().Fill(G.Rect(-24, -62, 48, 62, 20), Pal.White.Base).Add(HomeDoor(34, 44, Pal.Green), 0, 0), new(x + w * 0.28, y, z))
            .OnFront(Shuttered(Pal.White), new(x + w * 0.71, y, z + 16));
        b.OnFront(Part.Window(28, 28, Pal.White), new(0, y - 1, top + 16)).OnSide(Shuttered(Pal.White), new(-x, 0, z + 16));
        if (tier == 3)
            b.OnFront(Part.Window(24, 20, Pal.White), new(x + w * 0.71, y, z + 62)).OnFront(Part.Window(24, 20, Pal.White), new(x + w * 0.29, y, z + 66))
                .OnSide(Part.Window(26, 20, Pal.White), new(-x, 0, z + 62));
        if (tier > 1) b.Stand(Flowers(), x + w * 0.71, y - 16);
        b.Chimney(w * 0.26, 8, top + rise * 0.42, 54, tier == 1 ? Pal.Stone : Pal.Brick);
        if (tier > 2) Garland(b, t => Iso.At(x + w * t, y - 4, z + 58));
        return Home(b, x, y, w, d, z, h + 60, Iso.At(w * 0.26, 8, top + rise * 0.42 + 63));
    }

    /// <summary>The oldest on the moor: thick walls of field stones below a steep roof.</summary>
    public static Pic Croft(int tier, Tone? cover)
    {
        var b = new Pic();
        double w = 104 + 6 * tier, d = 104 + 6 * tier, h = tier == 3 ? 90 : 42 + 3 * tier, z = tier > 1 ? 10 : 0, x = -w / 2, y = -d / 2, rise = w * 0.92;
        Tone walls = Pal.Mix(Pal.Stone, Ground.FieldStone, 0.4), roof = CottageRoof(cover);
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(Wall.Stone, walls, x, y, z, w, d, h).Roof(roof, Wall.Planks, walls, x, y, w, d, z + h, rise, alongFront: false, over: 12, snow: 0.3, seed: 3);
        b.OnFront(HomeDoor(34, 40, Pal.Red), new(x + w * 0.3, y, z)).OnFront(Part.Window(26, 22, Pal.White), new(x + w * 0.74, y, z + 12));
        if (tier == 3) b.OnFront(Part.Window(24, 20, Pal.White), new(x + w * 0.26, y, z + 62)).OnFront(Part.Window(24, 20, Pal.White), new(x + w * 0.74, y, z + 62));
        b.OnFront(NightLight(), new(0, y - 1, z + h + 30)).Chimney(w * 0.3, 10, z + h + rise * 0.34, 62, Pal.Stone, 28);
        if (tier > 2) Garland(b, t => Iso.At(x + w * t, y - 4, z + 52));
        return Home(b, x, y, w, d, z, h + 50, Iso.At(w * 0.3, 10, z + h + rise * 0.34 + 71));
    }

    /// <summary>A barn's roof, which bends half-way up, with a white edge along its gable and snow where it is flat enough. The front is as wide as w, around the middle.</summary>
    static void Gambrel(Pic b, Tone roof, Tone walls, double w, double y, double d, double top, double rise, int seed)
    {
        // half the front of the roof, from the eaves to the ridge
        (double X, double Z)[] bend = [(w / 2 + 10, top - 12), (w * 0.36, top + rise * 0.58), (0, top + rise)];
        b.Face(walls, [new(-w / 2, y, top), new(w / 2, y, top), .. bend.Skip(1).Select(q => new V(q.X, y, q.Z)), new(-bend[1].X, y, bend[1].Z)]);
        V thick = new(0, 0, -10);
        foreach (int side in new[] { -1, 1 })
            foreach (int i in new[] { 0, 1 })
            {
                V Edge(int k, double deep) => new(side * bend[k].X, deep, bend[k].Z);
                double front = y - 12, back = y + d + 10;
                V[] plane = side > 0 ? [Edge(i, front), Edge(i, back), Edge(i + 1, back), Edge(i + 1, front)] : [Edge(i, back), Edge(i, front), Edge(i + 1, front), Edge(i + 1, back)];
                if (Iso.Seen(plane[0], plane[1], plane[2])) Part.Slope(b, roof, plane[0], plane[1], plane[2], plane[3], thick, i == 0 ? 0 : 0.62, seed + i, lit: side < 0);
            }
        P[] gable = [.. new[] { -1, 1 }.SelectMany(side => (side < 0 ? bend : bend.Reverse().Skip(1)).Select(q => Iso.At(side * q.X, y - 12, q.Z)))];
        b.Line(G.Line(gable), roof.Deep, 13).Line(G.Line(gable), Pal.White.Light, 7);
        Part.SnowBand(b, [.. gable.Skip(1).Take(3).Select(q => q + new P(0, -7))], 6);
    }

    /// <summary>Boards on both corners of a front: white ones on every barn of the moor, and in Quarrel's east.</summary>
    static void Corners(Pic b, double x, double y, double z, double w, double h) =>
        b.OnFront(new Pic().Line(G.Line(new(3, 0), new(3, -h)), Pal.White.Base, 7).Line(G.Line(new(w - 3, 0), new(w - 3, -h)), Pal.White.Base, 7), new(x, y - 1, z));

    static Pic BarnDoor() =>
        new Pic().Fill(G.Rect(-22, -48, 44, 48, 3), Pal.White.Base).Fill(G.Rect(-18, -44, 36, 44), Pal.Red.Base)
            .Line(G.Line(new(-17, -43), new(17, -1)), Pal.White.Base, 4).Line(G.Line(new(17, -43), new(-17, -1)), Pal.White.Base, 4);

    /// <summary>Quarrel's: a tower of cut stone with steps along its gable. Nobody wants the lower one.</summary>
    public static Pic Towerhouse(int tier, Tone? cover)
    {
        var b = new Pic();
        double w = 92 + 8 * tier, d = 84 + 6 * tier, h = 84 + 17 * tier, x = -w / 2, y = -d / 2, rise = w * 0.72;
        var roof = CottageRoof(cover);
        Turret(b, tier, Sandstone, roof, x - 12, 6, 25, tier > 2 ? h + 44 : h + 10);
        b.Walls(Wall.Stone, Sandstone, x - 7, y - 7, 0, w + 14, d + 14, 16).Walls(Wall.Stone, RedBrick, x, y, 16, w, d, h);
        b.Roof(roof, Wall.Stone, RedBrick, x, y, w, d, 16 + h, rise, alongFront: false, over: 6, snow: 0.28, seed: 4);
        Stairs(b, 4, w, y, 16 + h, rise);
        b.OnFront(HomeDoor(34, 46, tier == 1 ? Pal.DarkWood : Pal.Red), new(x + w * 0.34, y, 16)).OnFront(Part.Window(22, 24), new(x + w * 0.77, y, 30));
        b.OnFront(Part.Window(24, 28), new(x + w * 0.3, y, 16 + h - 30)).OnFront(Part.Window(24, 28), new(x + w * 0.72, y, 16 + h - 30))
            .OnFront(Part.Window(18, 22), new(0, y - 9, 16 + h + rise * 0.3));
        b.OnSide(Part.Window(26, 26), new(-x, 0, 34)).OnSide(Part.Window(26, 28), new(-x, 0, 16 + h - 30));
        b.Chimney(w * 0.3, 14, 16 + h + rise * 0.25, 50, Sandstone);
        double more = Outdone(b, w * 0.3, 14, 16 + h + rise * 0.25 + 59, tier, isWest: true);
        if (tier > 2) Garland(b, t => Iso.At(x + w * t, y - 4, 79));
        return Home(b, x, y, w, d, 16, h + 70, Iso.At(w * 0.3, 14, 16 + h + rise * 0.25 + 59 + more));
    }

    /// <summary>Nobody in Quarrel wants the lower chimney. The west lays one more course of bricks, and the east sets another pipe on its own.</summary>
    /// <returns>How much higher it is now.</returns>
    static double Outdone(Pic b, double x, double y, double z, int tier, bool isWest)
    {
        if (tier < 2) return 0;
        double more = 0;
        if (isWest)
            for (int i = 0; i <= tier; i++, more += 25)
                b.Box(i % 2 == 0 ? RedBrick : Sandstone, x - 12 + i, y - 12 + i, z + more, 24 - 2 * i, 24 - 2 * i, 20)
                    .Box(Sandstone, x - 14 + i, y - 14 + i, z + more + 20, 28 - 2 * i, 28 - 2 * i, 5);
        else
            for (int i = 0; i <= tier; i++, more += 24)
                b.Drum(Pal.Stone, x, y, z + more, 10 - i, 22).Drum(Ground.Azure, x, y, z + more + 18, 12.5 - i, 6);
        return more;
    }

    /// <summary>Stone steps up a gable of this width, around the middle.</summary>
    internal static void Stairs(Pic b, int steps, double w, double y, double top, double rise)
    {
        double wide = w / (2 * steps + 1);
        for (int i = 0; i <= steps; i++)
            foreach (double left in i == steps ? [i * wide - w / 2] : new[] { i * wide - w / 2, w / 2 - (i + 1) * wide })
            {
                double foot = top + i * rise / steps - 14;
                b.Box(Sandstone, left - 1, y - 9, foot, wide + 2, 12, rise / steps + 12, Pal.Snow);
            }
    }

    /// <summary>Warmwater's: two wide roofs, one above the other, and light in the gap that lets the steam out.</summary>
    public static Pic Bathhouse(int tier, Tone? cover)
    {
        var b = new Pic();
        double w = 128 + 10 * tier, d = 104 + 7 * tier, h = 58 + 8 * tier, z = 12, x = -w / 2, y = -d / 2;
        Tone walls = tier == 1 ? Pal.Wood : Cream, roof = CottageRoof(cover);
        b.Walls(Wall.Stone, Pal.Stone, x - 8, y - 8, 0, w + 16, d + 16, z).Walls(Wall.Planks, walls, x, y, z, w, d, h);
        b.OnFront(HomeDoor(36, 40, Pal.Teal), new(x + w * 0.3, y, z)).OnFront(Part.Window(44, 30), new(x + w * 0.7, y, z + 14)).OnSide(Part.Window(44, 30), new(-x, 0, z + 14));
        // its foot lies below the roofs
        b.Chimney(x + w * 0.08, d * 0.2, z + h - 8, 78, Pal.Stone, 24);
        P tip = Iso.At(0, 0, Roofs(b, roof, x - 13, y - 13, w + 26, d + 26, z + h - 5, tier > 2 ? 2 : 1));
        b.Two(G.Blob(tip + new P(-9, 2), tip + new P(0, -20), tip + new P(9, 2), tip + new P(0, 7)), Pal.Yellow, 3);
        if (tier > 2) Garland(b, t => Iso.At(x + w * t, y - 4, z + 59));
        return Home(b, x, y, w, d, z, h + 60, Iso.At(x + w * 0.08, d * 0.2, z + h + 79));
    }

    /// <summary>Warmwater's other one: round as a tub, below the green of the kitchen and the baths, with paper lanterns at its eaves.</summary>
    public static Pic Springhouse(int tier, Tone? cover)
    {
        var b = new Pic();
        Tone roof = Ground.Lands[3].Work;
        double r = 56 + 4 * tier, h = tier > 2 ? 98 : 52 + 6 * tier, z = 12, rise = 92 + 6 * tier;
        b.Drum(Pal.Stone, 0, 0, 0, r + 8, z).Drum(tier == 1 ? Pal.Wood : Cream, 0, 0, z, r, h);
        if (tier > 2) b.Drum(Pal.DarkWood, 0, 0, z + 52, r + 2, 7);
        P foot = Iso.At(0, 0, z);
        double Front(double along) => foot.Y + Math.Sqrt(r * r - along * along) * Iso.Flat;
        b.Add(HomeDoor(36, 44, Pal.Teal), foot.X - 18, Front(18) - 2).Add(Part.Window(28, 26), foot.X + 28, Front(28) - 15);
        if (tier > 2) b.Add(Part.Window(24, 20), foot.X - 22, Front(22) - 55).Add(Part.Window(24, 20), foot.X + 20, Front(20) - 55);
        P eaves = Iso.At(0, 0, z + h - 6);
        Swung(b, roof, eaves, r + 24, rise);
        foreach (double along in new[] { -0.72, 0.1, 0.8 })
            if (eaves + new P((r + 18) * along, (r + 18) * Iso.Flat * Math.Sqrt(1 - along * along) + 16) is var lamp)
                b.Line(G.Line(lamp - new P(0, 18), lamp), Pal.DarkWood.Deep, 3).Two(G.Ellipse(lamp.X, lamp.Y, 9.5, 11.5), Pal.Red, 3)
                    .Fill(G.Ellipse(lamp.X, lamp.Y, 6, 8.5), Pal.FireOrange).Fill(G.Ellipse(lamp.X, lamp.Y + 1, 3.6, 5.6), Pal.FireYellow);
        P tip = eaves - new P(0, rise * Iso.At(0, 0, -1).Y);
        b.Two(G.Rect(tip.X - 11, tip.Y - 12, 22, 22, 5), Pal.DarkWood, 4).Two(G.Round(0.4, tip + new P(-22, -10), tip + new P(0, -30), tip + new P(22, -10)), roof, 4);
        return Home(b, r, z, h + 50, tip - new P(0, 22));
    }

    /// <summary>A round roof that is steep at its tip and nearly flat at its eaves.</summary>
    static void Swung(Pic b, Tone t, P eaves, double r, double rise)
    {
        double k = r * Iso.Flat, up = rise * Iso.At(0, 0, -1).Y;
        P At(double x, double y) => eaves + new P(x * r, -y * up);
        string S(P q) => $"{G.N(q.X)} {G.N(q.Y)}";
        string roof = $"M{S(At(-1, 0))}A{G.N(r)} {G.N(k)} 0 0 0 {S(At(1, 0))}C{S(At(0.6, 0.12))} {S(At(0.24, 0.46))} {S(At(0.07, 1))}L{S(At(-0.07, 1))}C{S(At(-0.24,
            0.46))} {S(At(-0.6, 0.12))} {S(At(-1, 0))}Z";
        b.Two(roof, t, 11);
        foreach (double turn in new[] { -0.62, -0.2, 0.24, 0.66 })
            if (eaves + new P(turn * r, k * Math.Sqrt(1 - turn * turn)) is var end) b.Line(G.Curve(At(turn * 0.1, 0.9), P.Mix(At(turn * 0.24, 0.42), end, 0.12), end), t.Deep, 3, 0.7);
        b.Line($"M{S(At(-0.98, 0) + new P(0, 2))}A{G.N(r)} {G.N(k)} 0 0 0 {S(At(0.3, 0) + new P(0, k * 0.95))}", t.Light, 4);
        // snow holds only where it is steep no longer, and around the tip
        string cap = G.Blob(At(0, 1.04), At(-0.12, 0.8), At(-0.3, 0.42), At(-0.56, 0.18), At(-0.42, 0.06), At(-0.28, 0.14), At(-0.14, -0.06), At(0, 0.1), At(0.14, -0.02),
            At(0.26, 0.18), At(0.4, 0.12), At(0.46, 0.24), At(0.28, 0.44), At(0.12, 0.8));
        b.Fill(cap, Pal.Snow.Shade).Shifted(cap, -5, -4, Pal.Snow.Light);
    }

    /// <summary>A roof that falls to all sides, cut off where the next storey begins.</summary>
    static void Hip(Pic b, Tone t, double x, double y, double w, double d, double low, double inset, double high, double snow, int seed)
    {
        V In(double along, double deep) => new(x + w * along, y + d * deep, high);
        V a = new(x, y, low), c = new(x + w, y, low), e = new(x + w, y + d, low), thick = new(0, 0, -9);
        Part.Slope(b, t, c, e, In(1 - inset, 1 - inset), In(1 - inset, inset), thick, snow, seed + 1, lit: false);
        Part.Slope(b, t, a, c, In(1 - inset, inset), In(inset, inset), thick, snow, seed);
        // as far as it isn't under the snow
        b.Line(G.Line(Iso.At(c), P.Mix(Iso.At(c), Iso.At(In(1 - inset, inset)), 0.9 - snow)), t.Light, 4);
    }

    static Pic Slit(double w) => new Pic().Fill(G.Rect(-w / 2, -26, w, 24, 2), Pal.Window).Line(G.Line(new(-w / 6, -26), new(-w / 6, -2)), Pal.DarkWood.Deep, 3)
        .Line(G.Line(new(w / 6, -26), new(w / 6, -2)), Pal.DarkWood.Deep, 3);

    /// <summary>The homes of each village. The first is its own, and every other house is one; in Kindle they take turns, and in Quarrel the first and the third stand in the west.</summary>
    public static readonly Func<int, Tone?, Pic>[][] Villages = [[Cottage, Longhouse, Roundhouse], [Farmhouse, Longhouse, Roundbarn, Silohouse, Croft],
        [Towerhouse, Cottage, Longhouse, Roundhouse], [Bathhouse, Springhouse]];

    /// <summary>The wing with the beds leans against the side of the house, behind its corner.</summary>
    static P WingAt(double x, double y) => Iso.At(x - 1, y + 20, 0);

    /// <summary>Fir and little lamps in three bows along the front: who has all that he needs makes it beautiful.</summary>
    /// <param name="on">From its left end at 0 to its right one at 1.</param>
    static void Garland(Pic b, Func<double, P> on)
    {
        P Hung(double t) => on(t) + new P(0, 7 * Math.Abs(Math.Sin(3 * Math.PI * t)));
        string line = G.Curve([.. Enumerable.Range(0, 25).Select(i => Hung(i / 24.0))]);
        b.Line(line, Pal.Green.Deep, 9.5).Line(line, Pal.Green.Base, 5.6);
        for (int i = 0; i < 9; i++)
            if (Hung((i + 0.5) / 9) is var at)
                b.Fill(G.Circle(at.X, at.Y + 2, 5.4), Pal.Red.Deep, solid: false)
                    .Fill(G.Circle(at.X, at.Y + 2, 4.2), i % 2 == 0 ? Pal.FireYellow : Pal.FireRed, solid: false);
        foreach (double hook in new[] { 0.0, 1 / 3.0, 2 / 3.0, 1 })
            b.Fill(G.Circle(on(hook).X, on(hook).Y, 6), Pal.Red.Base, solid: false).Fill(G.Circle(on(hook).X - 1.4, on(hook).Y - 1.6, 2.2), Pal.Red.Light, solid: false);
    }

    static Pic Home(Pic b, double x, double y, double w, double d, double z, double high, P smoke) => Home(new Pic().Shadow(x, y, w, d, high), b, x, y, w, z, smoke, WingAt(x + w, y));

    /// <summary>A round one, so many units to each side.</summary>
    static Pic Home(Pic b, double r, double z, double high, P smoke, P? wing = null) => Home(new Pic().Shadow(r + 8, high), b, -r, -r, 2 * r, z, smoke, wing ?? WingAt(r * 0.74, -r * 0.74));

    static Pic Home(Pic shadow, Pic b, double x, double y, double w, double z, P smoke, P wing) =>
        Whole(shadow, b, ("Smoke", smoke), ("Wing", wing), ("Door", Iso.At(x + w * 0.3, y, 0) + new P(-6, 10)), ("Light", Iso.At(x + w * 0.74, y, z + 28)));

    static Pic Flowers()
    {
        var p = new Pic().Two(G.Rect(-20, -14, 40, 14, 5), Pal.Clay, 3);
        foreach (var (x, t) in new[] { (-13.0, Pal.Red), (0, Pal.Yellow), (13, Pal.Pink) }) p.Fill(G.Circle(x, -20, 7.5), t.Base).Fill(G.Circle(x - 1, -21, 2.6), t.Light);
        return p;
    }

    public static Pic Hospital(int tier) => Hospital(tier, null);

    public static Pic Hospital(int tier, Tone? cover)
    {
        var b = new Pic();
        double w = tier == 1 ? 160 : 184 + 10 * tier, d = tier == 1 ? 120 : 134, h = tier == 1 ? 68 : 84 + 6 * tier, z = tier == 1 ? 0 : 14, x = -w / 2, y = -d / 2, rise = tier == 1 ? 76 : 88;
        if (tier > 1) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        var (wall, walls) = LocalWalls(cover) ?? (tier == 1 ? Wall.Planks : Wall.Plaster, Pal.White);
        b.Walls(wall, walls, x, y, z, w, d, h).Roof(cover == null ? Pal.Teal : Ground.Lands[VillageOf(cover)].Work, Wall.Plaster, walls, x, y, w, d, z + h, rise, seed: 4);
        b.OnFront(Part.Door(tier == 1 ? 40 : 54, tier == 1 ? 56 : 66, Pal.Teal), new(0, y, z));
        b.OnFront(Part.Window(30, 32), new(x + w * 0.17, y, z + 22)).OnFront(Part.Window(30, 32), new(x + w * 0.83, y, z + 22));
        b.OnSide(Part.Window(32, 34), new(x + w, y + d / 2, z + 26));
        if (tier > 1) b.Chimney(x + w * 0.84, 0, z + h + rise * 0.55, 44, Pal.White, 24);
        // the heart beats on the ridge, where the road can see it
        Seat(b, Wares.Heart(), Raised(b, new Frame(x, y, z, w, d, h, rise, false), tier, cover == null ? Pal.Teal : Ground.Lands[VillageOf(cover)].Work, walls, wall).Ridge(0.35), 0.58 + 0.04 * tier);
        double aside = tier > 2 ? 0.04 : 0.33;
        if (tier > 1) b.Sconce(new(x + w * aside, y, z + h * 0.66)).Sconce(new(x + w * (1 - aside), y, z + h * 0.66));
        if (tier > 2) b.Awning(Pal.Teal, -w * 0.2, y, z + h - 4, w * 0.4, 30, 16);
        return Whole(new Pic().Shadow(x, y, w, d, h + 60), b,
            [("Smoke", Iso.At(x + w * 0.84, 0, z + h + rise * 0.55 + 53)), ("Door", Iso.At(0, y, 0) + new P(-6, 12)), ("Light", Iso.At(x + w * 0.83, y, z + 38)),
                ("Wing", WingAt(x + w, y)), .. Yard(w, d)]);
    }

    public static Pic Watchtower(int tier) => Watchtower(tier, null);

    public static Pic Watchtower(int tier, Tone? cover)
    {
        var b = new Pic();
        Tone roof = cover == null ? Slate(Ground.EastWork, Pal.Red) : Ground.Lands[VillageOf(cover)].Work;
        double r = 42 + 4 * tier, h = 100 + 24 * tier, top = r + 14;
        b.Drum(Pal.Stone, 0, 0, 0, r + 14, 16).Drum(Pal.Stone, 0, 0, 16, r, h, r * 0.88);
        P a = Iso.At(0, 0, 16);
        foreach (var (dx, dy, k) in new[] { (-0.55, 0.14, 1.0), (0.2, 0.34, 0.9), (-0.2, 0.62, 1.0), (0.52, 0.6, 0.8), (-0.62, 0.8, 0.8) })
            b.Fill(G.Rect(a.X + dx * r - 13, a.Y + r * 0.4 - dy * h * 0.8, 26 * k, 13, 5), dx < 0.3 ? Pal.Stone.Light : Pal.Stone.Deep, 0.8);
        b.Add(Part.Door(36, 52), a.X - 8, a.Y + r * 0.55).Add(Part.Window(20, 26), a.X - 10, a.Y - h * 0.42);
        // the platform with its fire, on beams
        double z = 16 + h;
        b.Drum(Pal.DarkWood, 0, 0, z, r * 0.88, 12, top).Drum(Pal.Wood, 0, 0, z + 12, top, 20, top);
        P rim = Iso.At(0, 0, z + 32);
        b.Fill(G.Ellipse(rim.X, rim.Y, top - 8, (top - 8) * Iso.Flat), Pal.DarkWood.Deep);
        foreach (double side in new[] { -0.8, 0.8 }) b.Rod(rim + new P(side * top, 4), rim + new P(side * top, -76), 9, Pal.Wood);
        b.Add(Part.Flame(1.5), rim.X, rim.Y + 22);
        b.Cone(tier == 1 ? Pal.Mix(roof, Pal.Hide, 0.5) : roof, 0, 0, z + 32 + 84, top + 2, 56 + 6 * tier, 0.5);
        P tip = Iso.At(0, 0, z + 116 + 56 + 6 * tier);
        b.Rod(tip, tip + new P(0, -40), 5, Pal.DarkWood)
            .Two(G.Round(0.5, tip + new P(2, -42), tip + new P(42, -34), tip + new P(30, -25), tip + new P(42, -14), tip + new P(2, -16)),
                tier > 2 ? Pal.Yellow : cover == null ? Ground.Azure : Pal.Teal, 4);
        if (tier > 1) b.Barrel(r + 20, -r - 8, 0.9).Crate(r - 16, -r - 30, 32);
        return Whole(new Pic().Shadow(r, h), b, [("Door", a + new P(-8, r * 0.55 + 12)), ("Light", rim + new P(0, -20)), ("Fire", rim), .. Yard(2 * r, 2 * r)]);
    }

    /// <summary>Glass over something green: the one warm garden of the moor.</summary>
    /// <param name="frame">Its ribs and its door are painted in the colours of the village.</param>
    public static Pic HiddenGarden(int tier, Tone? frame)
    {
        var b = new Pic();
        double r = 82 + 8 * tier, h = 104 + 10 * tier;
        b.Drum(Pal.Stone, 0, 0, 0, r + 12, 22, r + 12);
        P a = Iso.At(0, 0, 22);
        string glass = Glasshouse(b, r, h);
        var inside = new Pic().Fill(G.Ellipse(a.X, a.Y + 4, r, r * Iso.Flat), Pal.Green.Shade);
        inside.Two(G.Rect(a.X - 9, a.Y - 50, 18, 56, 5), Pal.Wood, 5);
        inside.Two(G.Blob(new(a.X - 50, a.Y - 44), new(a.X - 34, a.Y - 82), new(a.X, a.Y - 96), new(a.X + 36, a.Y - 80), new(a.X + 52, a.Y - 44), new(a.X + 20, a.Y - 30),
            new(a.X - 24, a.Y - 32)),
            Pal.Green, 10);
        foreach (var (x, y, t) in new[] { (-30.0, -62.0, Pal.Red), (4, -78, Pal.Red), (30, -54, Pal.Red), (-8, -46, Pal.Red) }) inside.Fill(G.Circle(a.X + x, a.Y + y, 7), t.Base);
        foreach (var (x, y, t) in new[] { (-56.0, 6.0, Pal.Pink), (-34, 22, Pal.Yellow), (32, 24, Pal.Pink), (54, 8, Pal.Purple), (2, 34, Pal.Yellow),
            (-14, 14, Pal.Purple) }) inside.Fill(G.Circle(a.X + x, a.Y + y, 9), t.Base).Fill(G.Circle(a.X + x, a.Y + y, 3.4), t.Light);
        b.Clipped(inside, 0, 0, glass).Add(Part.Indoors(a - new P(0, h * 0.3), r, h * 0.62), 0, 0);
        Ribs(b, a, r, h, frame ?? Pal.White);
        P door = a + new P(-14, r * Iso.Flat + 8);
        b.Add(Part.Door(40, 56, frame ?? Pal.Green), door.X, door.Y + 14);
        if (tier > 1) b.Lamp(-r + 4, -r + 2).Lamp(r * 0.36, -r - 26);
        if (tier > 2) b.Add(new Pic().Two(Icons.StarPath(0, 0, 24), Pal.Yellow, 4).Outline(4), a.X, a.Y - h * 0.81 - 32);
        return Whole(new Pic().Shadow(r, h * 0.7), b, [("Door", door + new P(0, 24)), ("Light", a + new P(0, -30)), .. Yard(2 * r, 2 * r)]);
    }

    /// <summary>A glass vault on the wall at 22; returns its outline.</summary>
    static string Glasshouse(Pic b, double r, double h) => b.Dome(Pal.Glass, 0, 0, 22, r, h, 0);

    static void Ribs(Pic b, P a, double r, double h, Tone frame)
    {
        double up = h * 0.81 + 4;
        foreach (double k in new[] { -0.62, 0.0, 0.62 })
            b.Line(G.Curve(new(a.X + k * r, a.Y + r * Iso.Flat * Math.Sqrt(1 - k * k)), new(a.X + k * r * 0.96, a.Y - up * 0.4), new(a.X, a.Y - up)), frame.Base, 5);
        b.Line($"M{G.N(a.X - r * 0.94)} {G.N(a.Y - up * 0.42)}A{G.N(r * 0.94)} {G.N(r * 0.94 * Iso.Flat)} 0 0 0 {G.N(a.X + r * 0.94)} {G.N(a.Y - up * 0.42)}", frame.Base, 5);
        b.Fill(G.Blob(new(a.X - r * 0.72, a.Y - up * 0.3), new(a.X - r * 0.56, a.Y - up * 0.7), new(a.X - r * 0.34, a.Y - up * 0.84), new(a.X - r * 0.5, a.Y - up * 0.5)), "#FFFFFF", 0.6);
        // snow slides off warm glass and lies on the crown only
        b.Fill(G.Blob(new(a.X - r * 0.4, a.Y - up + 14), new(a.X - r * 0.2, a.Y - up - 8), new(a.X + r * 0.2, a.Y - up - 8), new(a.X + r * 0.42, a.Y - up + 16),
            new(a.X + r * 0.2, a.Y - up + 10), new(a.X, a.Y - up + 22), new(a.X - r * 0.2, a.Y - up + 10)),
            Pal.Snow.Light);
    }

    static void Band(Pic b, double r, double z, double h, Tone metal) => Band(b, 0, 0, r, z, h, metal);

    /// <summary>A hoop around a round body.</summary>
    static void Band(Pic b, double x, double y, double r, double z, double h, Tone metal)
    {
        P a = Iso.At(x, y, z), c = Iso.At(x, y, z + h);
        b.Fill($"M{G.N(a.X - r)} {G.N(a.Y)}A{G.N(r)} {G.N(r * Iso.Flat)} 0 0 0 {G.N(a.X + r)} {G.N(a.Y)}V{G.N(c.Y)}A{G.N(r)} {G.N(r * Iso.Flat)} 0 0 1 {G.N(c.X - r)} {G.N(c.Y)}Z", metal.Shade);
        b.Line($"M{G.N(c.X - r + 2)} {G.N(c.Y + 2)}A{G.N(r)} {G.N(r * Iso.Flat)} 0 0 0 {G.N(c.X + r * 0.2)} {G.N(c.Y + r * 0.58 + 1)}", metal.Light, 3);
    }
}
