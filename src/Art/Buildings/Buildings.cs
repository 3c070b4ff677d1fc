namespace Brindlemoor.Art;

/// <summary>
/// The constructions of the main villages, by type name and tier (1 to 3; the furnace has more). (0, 0) is the middle of the
/// ground that they stand on. Their named points: "Smoke" where smoke rises, "Door", "Light" the middle of their light,
/// "Work0" to "Work4" where somebody stands and looks left at the work.
/// </summary>
public static partial class Buildings
{
    public const int Tiers = 3, FurnaceTiers = 13;

    /// <summary>A construction: its type name, its look by tier, and the ware by which its site is known before it stands.</summary>
    public sealed record Construction(string Name, Func<int, Pic> Make, Func<Pic> Ware);

    public static readonly Construction[] All =
    [
        // Kindle
        new("Generator", Cottage, Wares.Bed), new("WoodCutter", Sawmill, () => Part.SawBlade(48)), new("Canteen", Canteen, static () => Wares.Meal()), new("Hunting", HuntingLodge, Wares.Leather),
        new("HuntingGround", HuntingGround, Wares.Meat), new("ChopWood", Woodshed, Wares.Firewood), new("StoneDigging", StonePit, Wares.Stone), new("ArrowMaking", Fletcher, Wares.Arrow),
        new("ChickenCop", ChickenCoop, Wares.Rooster),
        // Haymoor
        new("GrassCutter", HayMeadow, Wares.Hay), new("Hospital", Hospital, Wares.Heart), new("RopeMaking", RopeWalk, Wares.Rope), new("StoneAxeMaking", AxeMaker, Wares.StoneAxe),
        new("Garden", static tier => HiddenGarden(tier, null), Wares.Apple), new("BeeHiveMaking", HiveMaker, () => Wares.Hive()), new("BowMaking", Bowyer, Wares.Bow),
        new("HoneyMaking", HoneyHouse, Wares.Honey),
        // Quarrel
        new("WoodenPlankMaking", PlankYard, Wares.Plank), new("FlyingDinosaur", Roost, Wares.Egg), new("LeatherMaking", Tannery, Wares.Leather), new("Tower", Watchtower, Wares.Flag),
        new("ChiselMaking", ChiselSmith, Wares.Chisel), new("TroughMaking", TroughMaker, Wares.Trough), new("NeedleMaking", NeedleMaker, Wares.Needle), new("GarmentMaking", Tailor, Wares.Coat),
        new("RollerMaking", RollerWorks, Wares.Roller), new("ScissorMaking", ScissorSmith, Wares.Scissors),
        // Warmwater
        new("GrowPotato", PotatoField, Wares.Potato), new("ClayMine", ClayPit, Wares.Clod), new("ClayPotMaking", Potter, () => Wares.Pot()), new("HerbGarden", HerbGarden, Wares.Herb),
        new("MedicineMaker", Apothecary, Wares.Medicine), new("GrowGrape", Vineyard, Wares.Grape), new("WoodenBarrelMaking", Cooper, Wares.Barrel), new("WineBarrelMaking", WineCellar, Wares.Wine),
        new("WoolMaking", SheepPen, Wares.Wool), new("ClothMaking", Weaver, Wares.Cloth), new("PineResinHarvesting", ResinGrove, Wares.Resin), new("PineGlueMaking", GlueKitchen, Wares.Glue),
        new("PillowMaking", PillowShop, Wares.Pillow),
    ];

    /// <summary>All that stand on a plot before they are built: the furnace has more looks and is drawn apart.</summary>
    public static IEnumerable<Construction> Plots => All.Prepend(new("Furnace", Furnace, () => new Pic().Add(Part.Flame(1.7), 0, 0).Outline(4)));

    /// <summary>A village works under one kind of roof, and nobody lives under it. A breath of each workshop's own colour stays in it.</summary>
    static Tone Boards(Tone own) => Pal.Mix(Ground.WorkRoof, own, 0.12);
    static Tone Slate(Tone side, Tone own) => Pal.Mix(side, own, 0.12);
    static Tone Tile(Tone own) => Pal.Mix(Pal.Clay, own, 0.22);

    /// <summary>The shadow below, the outlined body on it, snow behind its corners. What moves (smoke, villagers) is left to the game: the body only tells where.</summary>
    static Pic Whole(Pic shadow, Pic body, params (string Name, P At)[] points) => Whole(shadow, body, 4, points);

    static Pic Whole(Pic shadow, Pic body, double line, params (string Name, P At)[] points)
    {
        var p = new Pic().Add(shadow, 0, 0);
        if (shadow.Foot.Count > 0) Trodden(p, G.Line(Plinth(shadow)));
        p.Rest(body, Before(shadow.Foot));
        p.Add(body.Outline(line), 0, 0).Foot.AddRange(shadow.Foot);
        foreach (var (name, at) in points) p.Points[name] = at;
        p.Panes.AddRange(body.Panes);
        return p;
    }

    /// <summary>The ground around a house: what stands there touches it, and what hangs from the walls doesn't.</summary>
    static string Before(List<P> foot)
    {
        const double far = 900, beside = 24;
        return foot.Count == 0 ? G.Rect(-far, -50, 2 * far, far)
            : G.Poly([new(-far, foot[0].Y - beside), foot[0] - new P(0, beside), .. foot, foot[^1] - new P(0, beside),
                new(far, foot[^1].Y - beside), new(far, far), new(-far, far)]);
    }

    /// <summary>People walk close to the walls, and there the snow is darker.</summary>
    static void Trodden(Pic p, string foot)
    {
        for (double wide = 64; wide > 20; wide -= 7) p.Line(foot, Iso.ContactTone, wide, 0.032);
    }

    /// <summary>The line on which a house stands, a little before its walls.</summary>
    static P[] Plinth(Pic house) => [.. house.Foot.Select((q, i) => q + (i == 0 ? new P(0, 5) : i == house.Foot.Count - 1 ? new P(7, 5) : new P(3, 9)))];

    /// <summary>Snow that the wind has laid against its walls, wherever nothing stands before them. The way to the door is dug free.</summary>
    public static Pic Bank(Pic house)
    {
        const double step = 6, path = 30;
        var p = new Pic();
        P[] line = Plinth(house);
        double[] far = [0, .. line.Zip(line.Skip(1), static (a, b) => (b - a).Length)];
        for (int i = 1; i < far.Length; i++) far[i] += far[i - 1];
        P On(double s) => Math.Max(1, Array.FindIndex(far, end => end >= s)) is var i ? P.Mix(line[i - 1], line[i], (s - far[i - 1]) / (far[i] - far[i - 1])) : default;
        P corner = line.MaxBy(static q => q.Y + 0.3 * q.X);
        var isSolid = Sheet.Solid(house);
        List<List<double>> free = [[]];
        for (double s = 0; s < far[^1]; s += step)
        {
            if (isSolid(On(s) - new P(0, 14)) && !isSolid(On(s) + new P(0, 9)) && !isSolid(On(s) + new P(0, 18))
                && !(house.Points.TryGetValue("Door", out P door) && (On(s) - door).Length < path)) free[^1].Add(s);
            else if (free[^1].Count > 0) free.Add([]);
        }
        // it keeps clear of whatever stands there
        foreach (var run in free.Where(static run => run.Count > 14)) Drifted(p, [.. run[3..^3].Select(On)], corner, far[^1] + run[0]);
        return p;
    }

    /// <summary>One long low drift that hugs the wall, here higher and there lower, and runs out at both ends. Round the corner it lies in the shade.</summary>
    static void Drifted(Pic p, P[] foot, P corner, double seed)
    {
        const int round = 2;
        // its ends are round: a long thin one would be a thorn
        double High(int i) => Math.Min(1, Math.Min(i, foot.Length - 1 - i) / 4.0) is var near ? Math.Sqrt(near * (2 - near)) * (1 + 0.2 * Math.Sin(i * 0.36 + seed)) : 0;
        // what lies against the other wall is seen from the side
        double Up(int i) => 17 - 9 * Math.Clamp((foot[i].X - corner.X) / 24, 0, 1);
        // it goes round the corner in a bow
        P[] rim = [.. foot.Select((_, i) => foot[Math.Max(0, i - round)..Math.Min(foot.Length, i + round + 1)] is var near
            ? near.Aggregate(static (sum, q) => sum + q) * (1.0 / near.Length) : default)];
        string Between(double down) =>
            G.Blob([.. foot.Select((q, i) => q - new P(0, Up(i) * High(i))), .. rim.Select((q, i) => P.Mix(foot[i], q, High(i)) + new P(0, down * High(i))).Reverse()]);
        string lit = Defs.Along(corner - new P(30, 0), corner + new P(40, 0), (0, Pal.Snow.Light, 1), (1, Pal.Mix(Pal.Snow.Light, Pal.Snow.Base, 0.8), 1));
        p.Fill(Between(-3), Pal.Mix(Pal.Snow.Shade, Pal.Snow.Deep, 0.3), solid: false).Fill(Between(-6), lit, solid: false);
    }

    /// <summary>What its windows throw on the snow around it.</summary>
    public static Pic Thrown(Pic house)
    {
        var p = new Pic();
        foreach (var (pane, at, u, v) in house.Panes) p.AddOn(pane.Light(), at, u, v);
        return p;
    }

    /// <summary>Its thatch alone, between all that stands and lies before it, with the moon on each bundle.</summary>
    public static Pic Strawed(Pic house) => house.Unlit().Dyed(static colour => !IsStraw(colour) ? "#000000"
        : Pal.Apart(colour, Ground.Thatch.Base) < 40 ? Pal.Mix(colour, "#5854A0", 0.45) : Pal.Mix(colour, "#E4E8FF", 0.74), isOut: true);

    /// <summary>White boards in the shade have nearly the same colour.</summary>
    static bool IsStraw(string colour) => colour == Ground.Thatch.Light || Straw.Min(straw => Pal.Apart(colour, straw)) is < 21 and var far && far < Pal.Apart(colour, Ground.HouseWhite.Shade);

    /// <summary>The snow on it alone: in lamplight it would be as brown as the boards below.</summary>
    public static Pic Snowed(Pic house) => house.Unlit().Dyed(static colour => Pal.IsSnow(colour) ? colour : "#000000", isOut: true);

    /// <summary>What is seen of it between the snow, without its shadow.</summary>
    public static Pic Uncovered(Pic thing) => thing.Dyed(static colour => colour == Iso.ShadowTone || Pal.IsSnow(colour) ? "#000000" : colour, isOut: true);

    static readonly string[] Straw = [Ground.Thatch.Base, Pal.Mix(Ground.Thatch.Base, Ground.Thatch.Shade, 0.6), Ground.Thatch.Shade, Pal.Mix(Ground.Thatch.Shade, Ground.Thatch.Deep, 0.4)];

    /// <summary>
    /// Work places in a row before a house, then on its right side. Pass the measures of the last tier, so that nobody has to
    /// move when the house grows.
    /// </summary>
    static (string, P)[] Yard(double w, double d)
    {
        double y = -d / 2 - 62, x = w / 2 + 58;
        V[] places = [new(-w * 0.18, y, 0), new(w * 0.32, y, 0), new(-w * 0.62, y + 6, 0), new(x, -d * 0.2, 0), new(x, d * 0.4, 0)];
        return [.. places.Select((v, i) => ($"Work{i}", Iso.At(v)))];
    }

    /// <summary>The measures of a house, and places on it by share of a wall.</summary>
    readonly record struct Frame(double X, double Y, double Z, double W, double D, double H, double Rise, bool Gable)
    {
        public V Front(double along, double up = 0) => new(X + W * along, Y, Z + up);
        public V Side(double along, double up = 0) => new(X + W, Y + D * along, Z + up);
        /// <summary>How much higher its ridge is where a loft breaks through it.</summary>
        public double Loft { get; init; }
        /// <summary>How much its front slope rises for each step back.</summary>
        public double Slope => 2 * Rise / D;
        public V Ridge(double along) => Gable ? new(0, Y + D * along, Z + H + Rise) : new(X + W * along, Y + D / 2, Z + H + Rise + Loft);
    }

    /// <summary>
    /// A house as it grows: on the snow under faded paint; on a stone foot with a fresh roof, a chimney and a room below it; larger,
    /// with a storey or a tower more, lights along the eaves and a lamp.
    /// </summary>
    /// <param name="faded">How much of its first paint the weather has taken.</param>
    static Frame House(Pic b, int tier, Wall wall, Tone walls, Tone roof, double width = 150, bool gable = false, double depth = 104, double low = 0, int seed = 1,
        bool chimney = true, double faded = 0.55)
    {
        double w = width * (0.86 + 0.12 * tier), d = depth + 9 * tier, h = 50 + 14 * tier - low, z = tier > 1 ? 14 : 0;
        var f = new Frame(-w / 2, -d / 2, z, w, d, h, gable ? w * 0.72 : 66 + 6 * tier, gable);
        if (gable) Turret(b, tier, walls, roof, f.X - 12, 14, 30, tier > 2 ? h + 48 : h + 8);
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, f.X - 6, f.Y - 6, 0, w + 12, d + 12, z);
        b.Walls(wall, walls, f.X, f.Y, z, w, d, h);
        b.Roof(tier == 1 ? Pal.Mix(roof, Pal.Hide, faded) : roof, wall, walls, f.X, f.Y, w, d, z + h, f.Rise, !gable, seed: seed, snow: tier == 1 ? 0.58 : 0.46);
        if (chimney && tier > 1 && !gable) b.Chimney(f.X + w * 0.82, 0, z + h + f.Rise * 0.6, 44 + 6 * tier, Pal.Stone);
        if (tier > 2) { Lights(b, f); b.Lamp(f.X - 10, f.Y - 34); }
        return gable ? f : Raised(b, f, tier, roof, walls, wall);
    }

    /// <summary>Little lamps on a line under the eaves: the sign of a house that does well.</summary>
    static void Lights(Pic b, Frame f)
    {
        P from = Iso.At(f.Front(0, f.H - 6)), to = Iso.At(f.Front(1, f.H - 6));
        if (f.Gable) { from += new P(-6, 8); to += new P(4, 8); }
        int n = Math.Max(4, (int)(f.W / 34));
        P Hang(double t) => P.Mix(from, to, t) + new P(0, 10 + Math.Abs(Math.Sin(Math.PI * t * n / 2)) * 6);
        b.Line(G.Curve([.. Enumerable.Range(0, n * 2 + 1).Select(i => Hang(i / (n * 2.0)))]), Pal.DarkWood.Deep, 2.6);
        for (int i = 0; i < n; i++)
        {
            P q = Hang((i + 0.5) / n) + new P(0, 5);
            b.Fill(G.Circle(q.X, q.Y, 5.4), i % 2 == 0 ? Pal.Yellow.Light : Pal.Red.Light).Fill(G.Circle(q.X - 1.4, q.Y - 1.6, 2), "#FFFFFF");
        }
    }

    /// <summary>Finishes a house: its shadow, and the points of the door, the light, the chimney and the yard.</summary>
    static Pic Done(Pic b, Frame f, int tier, double door = 0.26, bool smoke = true)
    {
        List<(string, P)> points = [("Door", Iso.At(f.Front(door)) + new P(-6, 12)), ("Light", Iso.At(f.Front(0.6, 30))), .. Yard(f.W / (0.86 + 0.12 * tier) * 1.22 + 40, f.D + 9 * (Tiers - tier))];
        if (smoke && tier > 1 && !f.Gable) points.Add(("Smoke", Iso.At(f.X + f.W * 0.82, 0, f.Z + f.H + f.Rise * 0.6 + 53 + 6 * tier)));
        return Whole(new Pic().Shadow(f.X, f.Y, f.W, f.D, f.H + 64), b, [.. points]);
    }

    /// <summary>A shed that is open to the front, its roof on posts; the work stands before it.</summary>
    static Frame Shed(Pic b, int tier, Tone wood, Tone roof, double width = 150, double depth = 70, int seed = 1, double faded = 0.55)
    {
        double w = width * (0.86 + 0.14 * tier), d = depth + 6 * tier, h = 70 + 12 * tier;
        var f = new Frame(-w / 2, 0, 0, w, d, h, 40 + 6 * tier, false);
        b.OpenShed(wood, f.X, f.Y, w, d, h);
        b.Roof(tier == 1 ? Pal.Mix(roof, Pal.Hide, faded) : roof, Wall.Planks, wood, f.X, f.Y, w, d, h, f.Rise, over: 14, snow: 0.42, seed: seed);
        if (tier > 2) Lights(b, f);
        return Raised(b, f, tier, roof, wood, Wall.Planks);
    }

    static Pic Done(Pic b, Frame f, params P[] work) =>
        Whole(new Pic().Shadow(f.X, f.Y, f.W, f.D, f.H + 40), b, [("Door", Iso.At(f.Front(0.5))), ("Light", Iso.At(f.Front(0.5, 30))), .. work.Select((p, i) => ($"Work{i}", p))]);
}
