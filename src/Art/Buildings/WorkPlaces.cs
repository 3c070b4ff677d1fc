/*
 * Draws what villagers work at and builds the bone rigs for the work places that move. Tables pair
 * a name pattern with a function of the tier; Drawings and LaterDrawings run them through tiers 1
 * to 3 and hand on functions, so that listing them paints nothing yet. Rigs takes the same devices
 * and refers to their pictures by name alone, so a name changed in Parts must change in Rig too.
 * Benches and heaps are shifted to Reach inside their picture, while rig pictures are drawn around
 * (0, 0) and their Root bone stands at Reach.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>
/// What somebody works at. The villager stands at (0, 0) and looks left; the bench, the trunk or the vat is before him. Each
/// gets finer with the tiers of its house.
/// </summary>
public static class WorkPlaces
{
    /// <summary>Where the work lies: within reach of two arms.</summary>
    static readonly P Reach = new(-64, 4);

    /// <summary>Still work places, by the atlas and sprite that their tier asks for ("{0}" is the tier).</summary>
    public static readonly (string Name, Func<int, Pic> Make)[] Still =
    [
        ("ArrowMaking/Table{0}", t => Bench(t, Quiver())), ("BeeHiveMaking/BeeTable{0}", t => Bench(t)),
        ("BeeHiveMaking/BeeHive{0}", t => On(t, Wares.Hive(0.34 + 0.04 * t), 1)), ("BowMaking/Table{0}", t => Bench(t, Wares.Bow(), 0.42)),
        ("ChiselMaking/Table{0}", t => Bench(t, Wares.Chisel(), 0.4)), ("ClayMine/Clay{0}", Clods), ("GarmentMaking/Table{0}", t => Bench(t, Wares.Coat(), 0.4)),
        ("GrowGrape/{0}L", t => Vine(t, 0)), ("GrowGrape/{0}R", t => Vine(t, 1)),
        ("GrowPotato/{0}", Trough), ("HoneyMaking/Lv{0}", t => Bench(t, Wares.Honey(), 0.38)), ("PillowMaking/Table{0}", t => Bench(t, Wares.Pillow(), 0.44)),
        ("RopeMaking/{0}", t => Bench(t, Wares.Rope(), 0.4)), ("StoneAxeMaking/Table{0}", t => Bench(t, Wares.StoneAxe(), 0.4)),
        ("StoneDigging/Stone{0}", t => Heap(Buildings.Quarried, t)), ("WineBarrelMaking/Table{0}", t => On(t, Wares.Barrel(), 0.62 + 0.06 * t)),
        ("WoodenBarrelMaking/Lv{0}", t => Bench(t, Wares.Barrel(), 0.4)),
        ("TroughMaking/Table{0}", t => Bench(t, Wares.Trough(), 0.46)), ("PineResinHarvesting/Bucket{0}", t => On(t, Wares.Resin(), 0.4)),
    ];

    /// <summary>Work places of later maps and side villages: the sign of the house on a bench.</summary>
    static readonly (string Type, string Names)[] Later =
    [
        ("BinocularsMaking", "BinocularsMaking/Lv_{0}"), ("BirdCageMaking", "BirdCageMaking/Lv{0}"), ("CompassMaking", "CompassMaking/slot_{0}"),
        ("CrossbowMaking", "CrossbowMaking/Lv{0} CrossbowMaking/Lv{0}_0 CrossbowMaking/Lv{0}_1"),
        ("CubicStoneMaking", "CubicStoneMaking/Table{0}"), ("DrawTreasureMapMaking", "DrawTreasureMapMaking/Map_drawing_table_lv{0}"),
        ("FireworkMaking", "FireworkMaking/Slot_tier_{0}"), ("FishingBuoyMaking", "FishingBuoyMaking/slot_{0}"),
        ("FishingNetMaking", "FishingNetMaking/skin_{0}"), ("GearMaking", "GearMaking/Lv_{0}"), ("LevitatingCloakMaking", "LevitatingCloakMaking/Table{0}"),
        ("NitreMaking", "NitreMaking/Slot_tier_{0}"), ("PaperMaking", "PaperMaking/slot_lv{0}"),
        ("PyroxylinMaking", "PyroxylinMaking/Mortal_lv{0}"), ("QuillPenMaking", "QuillPenMaking/Lv{0}"), ("RaincoatMaking", "RaincoatMaking/Level_{0}"),
        ("RefinedLeatherMaking", "RefinedLeatherMaking/Level_{0}"), ("SailWheelMaking", "SailWheelMaking/table_lv{0}"),
        ("SailsMaking", "SailsMaking/sails_lv_{0}"), ("SwordMaking", "SwordMaking/Lv{0}"),
        ("TapperMaking", "TapperMaking/Lv{0} TapperMaking/Lv{0}_0 TapperMaking/Lv{0}_1"), ("WoolYarnMaking", "WoolYarnMaking/Wool_comb_lv{0}"),
    ];

    /// <summary>The same for what is dug: it lies on the ground.</summary>
    static readonly (string Type, string Name)[] Dug =
    [
        ("BoneExcavation", "BoneExcavation/Table{0}"), ("DiggingSandMaking", "DiggingSand/DiggingSand_Level_{0}"), ("GemStoneMining", "GemStoneMining/{0}"),
        ("IronOreMaking", "IronOre/Iron_Ore_{0}"), ("RareEarthMetalsMaking", "RareEarthMetals/Metal{0}"),
    ];

    /// <summary>A thing on the ground at the place of the work.</summary>
    static Pic On(int tier, Pic thing, double scale) =>
        new Pic().Fill(G.Ellipse(Reach.X + 8, Reach.Y, 34, 11), "#5B7FC0", 0.33).Add(thing, Reach.X, Reach.Y, scale: scale);

    /// <summary>Planks on two logs; a joiner's table; one with a drawer and a cloth.</summary>
    static Pic Bench(int tier, Pic? ware = null, double scale = 1)
    {
        // The bench is built around its own (0, 0) and moved to Reach only at the end. Its top
        // lies at height 33 in all tiers, which lets one Stand call put the ware on it whichever
        // bench was built. Without a ware, as for the bee table, the top stays bare.
        var b = new Pic();
        const double w = 76, d = 34, h = 33;
        if (tier == 1)
        {
            // The logs stand 25 to either side of the middle and end at 27, one above the
            // underside of the planks at 26, so that no gap shows between them.
            b.Drum(Pal.DarkWood, -w / 2 + 13, 0, 0, 11, h - 6).Drum(Pal.DarkWood, w / 2 - 13, 0, 0, 11, h - 6);
            // The planks are 7 thick and begin at 33 - 7 = 26, which brings their upper face to
            // the height at which the ware is put.
            b.Box(Pal.Hide, -w / 2, -d / 2, h - 7, w, d, 7);
        }
        else
        {
            b.Table(-w / 2, -d / 2, w, d, h, tier == 2 ? Pal.Wood : Pal.DarkWood);
            // The drawer is 70 wide with its knob in the middle, at 38, and the cloth leaves 8 of
            // the table bare at either end: 76 - 16 = 60.
            if (tier > 2)
                b.OnFront(new Pic().Fill(G.Rect(3, -h + 8, w - 6, 14, 3), Pal.Wood.Base).Fill(G.Circle(w / 2, -h + 15, 3.4), Pal.Yellow.Base), new(-w / 2, -d / 2, 0))
                    .Fill(Part.Plot(-w / 2 + 8, -d / 2, w - 16, d, 4, h), Pal.Red.Base);
        }
        b.Outline(3.2);
        if (ware != null) b.Stand(ware, 0, 0, scale, 0, h);
        // The shade goes into the outer picture first, so that the bench covers it and the bench's
        // outline does not run around it. It lies 10 to the right of the bench and 4 below.
        return new Pic().Fill(G.Ellipse(Reach.X + 10, Reach.Y + 4, 50, 16), "#5B7FC0", 0.33).Add(b, Reach.X, Reach.Y);
    }

    /// <summary>
    /// Four arrows, each 5 higher than the one before: the first shaft runs from (-22, -4) to (22,
    /// 4), the fourth from (-22, -19) to (22, -11). Shaft and coloured end change their tones
    /// together, by even and odd.
    /// </summary>
    static Pic Quiver()
    {
        var p = new Pic();
        for (int i = 0; i < 4; i++)
            p.Rod(new(-22, -4 - i * 5), new(22, 4 - i * 5), 4, i % 2 == 0 ? Pal.Hide : Pal.Wood)
                .Fill(G.Poly(new(16, 3 - i * 5), new(22, -3 - i * 5), new(30, -1 - i * 5), new(24, 5 - i * 5)), i % 2 == 0 ? Pal.Red.Base : Pal.Green.Base);
        return p.Outline(3);
    }

    /// <summary>Fresh from the pit, and too wet for snow to stay on them.</summary>
    static Pic Clods(int tier)
    {
        var b = new Pic();
        // Tier 1 takes the first two clods, tier 3 all four, so a higher tier keeps what the lower
        // one showed and adds to it. The decimals in the first entry make this an array of
        // doubles, to which the whole numbers after it convert.
        foreach (var (x, y, s) in new[] { (-16.0, 4.0, 0.4), (22, 8, 0.44), (4, -12, 0.36), (36, -8, 0.3) }.Take(1 + tier)) b.Add(Wares.Clod(), x, y, scale: s);
        return new Pic().Fill(G.Ellipse(Reach.X + 10, Reach.Y + 4, 44, 14), "#5B7FC0", 0.33).Add(b, Reach.X, Reach.Y);
    }

    static Pic Heap(Tone earth, int tier)
    {
        var b = new Pic();
        // Two rocks at tier 1 and four at tier 3, in the tone that the caller passes. Unlike the
        // clods they get one outline around the whole heap, below.
        foreach (var (x, y, s) in new[] { (-18.0, 12.0, 0.56), (20, 8, 0.5), (0, -8, 0.66), (30, -16, 0.4) }.Take(1 + tier)) b.Rock(x, y, s, earth, isFresh: true);
        return new Pic().Fill(G.Ellipse(Reach.X + 10, Reach.Y + 2, 44, 14), "#5B7FC0", 0.33).Add(b.Outline(3.2), Reach.X, Reach.Y);
    }

    /// <summary>
    /// The side is both a choice and a number: it picks the tone of the leaves, and multiplied by 4
    /// it moves the grapes to the left, so that the L and R pictures differ.
    /// </summary>
    static Pic Vine(int tier, int side)
    {
        // Both posts are 64 long, but the right one stands 6 lower, and the rail across them drops
        // by the same 6 from its left end to its right.
        var p = new Pic().Rod(new(-26, 2), new(-26, -62), 7, Pal.Wood).Rod(new(26, 8), new(26, -56), 7, Pal.Wood).Rod(new(-30, -54), new(30, -48), 5, Pal.Wood);
        p.Two(G.Blob(new(-34, -44), new(-20, -66), new(8, -64), new(34, -50), new(24, -34), new(-14, -32)), side == 0 ? Pal.Green : Pal.Mix(Pal.Green, Pal.Teal, 0.4), 5);
        // One bunch for each tier, 17 apart and each 2 lower. At tier 3 they hang at x = -16, 1
        // and 18 for side 0, and at -20, -3 and 14 for side 1.
        for (int i = 0; i < tier; i++) p.Add(Wares.Grape(), -16 + i * 17 - side * 4, -16 + i * 2, scale: 0.26);
        return new Pic().Fill(G.Ellipse(Reach.X + 10, Reach.Y + 6, 40, 12), "#5B7FC0", 0.33).Add(p.Outline(3.2), Reach.X, Reach.Y);
    }

    /// <summary>A raised bed with potato plants.</summary>
    static Pic Trough(int tier)
    {
        // a ridge of earth, as low as those of the field
        var b = new Pic();
        // The plants share out the same 52 whatever their number: -26 and 26 at tier 1, and about
        // -26, -9, 9 and 26 at tier 3. They shrink from 0.74 to 0.62 meanwhile, to fit the closer
        // rows. The division needs a tier of at least 1.
        for (int i = 0; i < 1 + tier; i++) b.Stand(Buildings.Leaves(), -26 + i * 52.0 / tier, 0, 0.8 - 0.06 * tier, 0, 4);
        // The earth is added without an outline and before the plants, so they cover it; only they
        // are edged, in deep green instead of the usual colour.
        return new Pic().Add(new Pic().Fill(Part.Plot(-44, -16, 88, 32, 15), Pal.Soil.Shade).Fill(Part.Plot(-41, -8, 82, 23, 11), Pal.Soil.Light), Reach.X, Reach.Y)
            .Add(b.Outline(2.6, Pal.Green.Deep), Reach.X, Reach.Y);
    }

    /// <summary>
    /// Table and stool of the canteen are drawn around (0, 0) and not moved to Reach, unlike the
    /// benches, so whoever places them decides where they stand.
    /// </summary>
    static Pic DinnerTable() => new Pic().Fill(G.Ellipse(12, 4, 64, 22), "#5B7FC0", 0.33).Add(new Pic().Table(-50, -26, 100, 52, 34, Pal.Hide).Outline(3.2), 0, 0);

    static Pic Stool() => new Pic().Fill(G.Ellipse(6, 2, 22, 8), "#5B7FC0", 0.33).Add(new Pic().Drum(Pal.DarkWood, 0, 0, 0, 17, 20, top: Pal.Hide).Outline(3.2), 0, 0);

    // ---- work places that move -----------------------------------------------------------------

    /// <summary>How the moving part of a device goes.</summary>
    enum Go { Turn, Swing, Press, Shake }

    /// <summary>A device: what stands, what moves, and under which name the game asks for the movement.</summary>
    sealed record Device(string Type, string Run, Go Go, Func<int, Pic> Body, Func<int, Pic> Part, P Joint);

    /// <summary>
    /// Type becomes part of the picture names and the rig name, so it must stay unique, and Run
    /// must be the very name of the movement. A part is drawn around its own (0, 0), because that
    /// point is put on the joint and the part turns about it. Joint is measured from the foot of
    /// the body, with negative y going up.
    /// </summary>
    static readonly Device[] Devices =
    [
        new("WoodCutter", "Run", Go.Shake, _ => Snow(), t => Land.Pine(t % 2, 0.7 + 0.06 * t), new(0, 0)),
        // what grows in the other villages
        new("WoodCutter/1", "Run", Go.Shake, _ => Snow(), t => Land.Poplar(0.44 + 0.05 * t), new(0, 0)),
        // they are young in Quarrel: whoever stands behind one is seen
        new("WoodCutter/2", "Run", Go.Shake, _ => Snow(), t => Land.Pine(4, 0.46 + 0.05 * t), new(0, 0)),
        new("WoodCutter/3", "Run", Go.Shake, _ => Snow(), t => Land.Leafy(0.46 + 0.05 * t), new(0, 0)),
        new("GrassCutter", "Run", Go.Shake, _ => Snow(), Sheaf, new(0, 0)),
        new("ClayPotMaking", "Run", Go.Swing, t => Stump(t, Pal.DarkWood), t => new Pic().Add(Wares.Pot(t == 3 ? Pal.Teal : null), 0, 0, scale: 0.46), new(0, -34)),
        new("ClothMaking", "Atk", Go.Press, Loom, _ => new Pic().Two(G.Rect(-34, -5, 68, 10, 4), Pal.Wood, 3).Outline(3.2), new(0, -44)),
        new("HerbGarden", "Run", Go.Swing, t => Stump(t, Pal.Clay), _ => new Pic().Add(Wares.Herb(), 0, 0, scale: 0.56), new(0, -30)),
        new("LeatherMaking", "Attack", Go.Shake, _ => Snow(), t => new Pic().Add(Wares.Leather(), 0, 0, scale: 0.66 + 0.04 * t), new(0, 2)),
        new("MedicineMaker", "Run", Go.Swing, t => Stump(t, Pal.Wood), _ => Mortar(), new(0, -32)),
        new("NeedleMaking", "Run", Go.Turn, t => Stump(t, Pal.DarkWood), t => Wheel(Pal.Stone, 20 + t), new(0, -50)),
        new("PineGlueMaking", "Atk", Go.Swing, _ => Hearth(), _ => new Pic().Add(Wares.Glue(), 0, 0, scale: 0.44), new(0, -20)),
        new("RollerMaking", "Atk", Go.Shake, t => Stump(t, Pal.Wood), _ => new Pic().Add(Wares.Roller(), 0, 0, scale: 0.46), new(0, -32)),
        new("ScissorMaking", "Run", Go.Turn, t => Stump(t, Pal.Wood), t => Wheel(Pal.Brick, 20 + t), new(0, -50)),
        new("WoodenPlankMaking", "Run", Go.Turn, Sawbench, t => Part.SawBlade(22 + 2 * t), new(0, -36)),
        new("WoolMaking", "Atk", Go.Press, _ => Snow(), _ => new Pic().Add(Wares.Wool(), 0, 0, scale: 0.7), new(0, 0)),
    ];

    /// <summary>Devices of later maps and side villages, by how they move and what the movement is called.</summary>
    static readonly (Go Go, string Run, string Types)[] LaterDevices =
    [
        (Go.Swing, "Run",
            "BoneMaceMaking ButterflyFlower CookingOilMaking GrowApple GrowCarrot GrowChrysanthemum LensesMaking NectarHarvesting PaperMaking PlasticMaking PotionKitchen SunFlowerGarden MagnetMaking"),
        (Go.Shake, "Run", "CornField WheatField GrowWheat IronAxeMaking NailMaking RabbitTrapMaking RaisePigs FeatherBirdCageMaking"),
        (Go.Press, "Atk", "FishingNetMaking FloatingFabricMaking LifeBuoyMaking MagicCarpetMaking RubberSheetMaking"),
        (Go.Shake, "Atk", "DaggerMaking IronFragmentMaking WroughtIron CharcoalMaking GlassPlateMaking WoodenWheelMaking"), (Go.Turn, "Run", "FlourMaking"),
        (Go.Turn, "Atk", "MonofilamentWireMaking"), (Go.Swing, "Atk", "FriedChicken"), (Go.Swing, "Attack", "FlyingPotionMaking"),
    ];

    /// <summary>
    /// Each read builds new devices, which LaterDrawings and Rigs do separately; they fit together
    /// because the type names are the same. The names are split at single spaces, so a double space
    /// would yield a device with an empty type. A type may also occur in Later, as PaperMaking
    /// does, since the pictures here begin with "Work/".
    /// </summary>
    static IEnumerable<Device> Elsewhere =>
        from kind in LaterDevices from type in kind.Types.Split(' ') select new Device(type, kind.Run, kind.Go, t => Stump(t, Pal.Wood),
            _ => new Pic().Add(Buildings.Shown(type), 0, 0, scale: 0.48), new(0, -32));

    /// <summary>A little heap around its foot, one with the snow on which it lies.</summary>
    static Pic Snow() => new Pic().Fill(G.Blob(new(-32, 3), new(-12, -6), new(14, -7), new(32, 2), new(14, 9), new(-16, 9)),
        Defs.Along(new(0, -7), new(0, 9), (0, Pal.Snow.Base, 1), (0.4, Pal.Snow.Base, 0.8), (1, Pal.Snow.Base, 0)), solid: false);
    /// <summary>
    /// The top lies at 28 for the round block of tier 1 and at 34 for the tables after it, while
    /// the joint of a device is the same in all tiers. The table takes the given tone at tier 2 and
    /// dark wood at tier 3.
    /// </summary>
    static Pic Stump(int tier, Tone t) => tier == 1 ? new Pic().Drum(t, 0, 0, 0, 25, 28, top: Pal.Hide).Outline(3.2) : new Pic().Table(-34, -18, 68, 36, 34, tier == 2 ? t : Pal.DarkWood).Outline(3.2);
    static Pic Sheaf(int tier) => new Pic().Add(Wares.Hay(), 0, 0, scale: 0.5 + 0.06 * tier);
    /// <summary>
    /// The pestle is drawn before the bowl, so that the bowl hides its lower end at y = -26, just
    /// below the rim at -30.
    /// </summary>
    static Pic Mortar() => new Pic().Rod(new(6, -26), new(22, -56), 8, Pal.Wood).Two(G.Round(0.6, new(-25, -30), new(25, -30), new(17, 0), new(-17, 0)), Pal.Stone, 6)
        .Fill(G.Ellipse(0, -30, 23, 7), Pal.Green.Base).Outline(3.2);
    static Pic Hearth() => new Pic().Rod(new(-24, 6), new(20, -8), 8, Pal.Wood).Rod(new(24, 6), new(-20, -8), 8, Pal.Wood).Add(Part.Flame(0.56), -8, 2).Add(Part.Flame(0.5), 10, 2).Outline(3.2);
    static Pic Wheel(Tone t, double r)
    {
        var p = new Pic().Two(G.Circle(0, 0, r), t, 5).Fill(G.Circle(0, 0, r * 0.3), Pal.Iron.Shade);
        // A plain disc looks the same at every angle, so these three dots are what shows that the
        // wheel turns. They sit 2.1 radians apart, close to a third of a round, at 0.62 of the
        // radius.
        for (int i = 0; i < 3; i++) p.Fill(G.Circle(Math.Cos(i * 2.1) * r * 0.62, Math.Sin(i * 2.1) * r * 0.62, 3.4), t.Deep);
        return p.Outline(3.2);
    }
    static Pic Sawbench(int tier) => new Pic().Box(tier > 2 ? Pal.DarkWood : Pal.Wood, -46, -16, 0, 92, 32, 30, Pal.Hide).Log(-44, -14, 30, 62, 7).Outline(3.2);
    static Pic Loom(int tier)
    {
        var p = new Pic().Rod(new(-36, 4), new(-36, -86), 8, Pal.Wood).Rod(new(36, 4), new(36, -86), 8, Pal.Wood).Rod(new(-40, -82), new(40, -82), 8, Pal.DarkWood)
            .Rod(new(-40, -8), new(40, -8), 8, Pal.DarkWood);
        // Seven threads from x = -27 to 27, drawn before the cloth so that it covers their lower
        // part.
        for (int i = -3; i <= 3; i++) p.Line(G.Line(new(i * 9, -78), new(i * 9, -12)), "#FFFFFF", 3);
        // The tier picks the colour by tier - 1, so a tier outside 1 to 3 throws. The moving bar
        // starts at -44, and Press takes it down by 16 to -28, just where the white stripe begins.
        return p.Fill(G.Rect(-30, -38, 60, 26, 2), new[] { Pal.Teal, Pal.Orange, Pal.Pink }[tier - 1].Base).Fill(G.Rect(-30, -28, 60, 6), "#FFFFFF").Outline(3.2);
    }

    /// <summary>
    /// Pictures and rig skins both run through this list. A fourth tier would need a fourth colour
    /// in Loom, and the tables that take 1 + tier entries would have no more to give.
    /// </summary>
    static readonly int[] Tiers = [1, 2, 3];

    /// <summary>Everything at which people work, as pictures.</summary>
    public static IEnumerable<Drawing> Drawings =>
    [
        .. from s in Still from tier in Tiers select new Drawing(string.Format(s.Name, tier), () => s.Make(tier)),
        new("Canteen/Table", DinnerTable), new("Canteen/Stool", Stool),
        .. Parts(Devices),
        new("Work/Block", () => new Pic().Fill(G.Ellipse(8, 4, 36, 12), "#5B7FC0", 0.33).Add(new Pic().Drum(Pal.DarkWood, 0, 0, 0, 28, 24, top: Pal.Hide).Outline(3.2), 0, 0)),
        new("Work/HalfLeft", () => Half(-1)), new("Work/HalfRight", () => Half(1)), new("Work/Stove", Stove),
        .. from village in Buildings.Villages.Index() from tier in Tiers select new Drawing($"{(village.Index > 0 ? $"Theme/{village.Index}/" : "")}Work/Blade{tier}",
            () => new Pic().Add(Buildings.Ware(tier, Part.SawBlade(28.6 + 3.3 * tier, village.Index)), 0, 0).Outline(4)),
        new("Work/StoveFire", () => new Pic().Add(Part.Flame(0.5), -7, 0).Add(Part.Flame(0.42), 8, 0)), new("Work/Lid", Lid),
    ];

    /// <summary>The same for the later maps and the side villages.</summary>
    public static IEnumerable<Drawing> LaterDrawings =>
    [
        .. from l in Later from name in l.Names.Split(' ') from tier in Tiers select new Drawing(string.Format(name, tier), () => Bench(tier, Buildings.Shown(l.Type), 0.46)),
        .. from d in Dug from tier in Tiers select new Drawing(string.Format(d.Name, tier), () => On(tier, Buildings.Shown(d.Type), 0.6 + 0.08 * tier)),
        .. Parts(Elsewhere),
    ];

    /// <summary>
    /// Six pictures for each device, such as "Work/GrassCutter_Body1" and "Work/GrassCutter_Part1".
    /// Device, tier and the choice of part are captured anew for each picture, so it comes out
    /// right even when it is painted much later.
    /// </summary>
    static IEnumerable<Drawing> Parts(IEnumerable<Device> devices) =>
        from d in devices from tier in Tiers from moving in new[] { false, true } select new Drawing($"Work/{d.Type}_{(moving ? "Part" : "Body")}{tier}", () => moving ? d.Part(tier) : d.Body(tier));

    /// <summary>
    /// The halves meet along the same edge, from (0, -42) to (0, 0), and so look like one log until
    /// their bones move apart. They stand on y = 0, which is where the rig sets them on the block.
    /// </summary>
    static Pic Half(int side) =>
        new Pic().Two(side < 0 ? G.Round(0.3, new(-17, -40), new(0, -42), new(0, 0), new(-17, -2)) : G.Round(0.3, new(0, -42), new(17, -40), new(17, -2), new(0, 0)),
            side < 0 ? Pal.Wood : Pal.Hide, 4).Outline(3.2);
    /// <summary>
    /// Only the dark opening is painted here. Fire and lid are pictures of their own, because the
    /// rig scales the one and lifts the other while the stove stands still.
    /// </summary>
    static Pic Stove() => new Pic().Fill(G.Ellipse(12, 4, 50, 16), "#5B7FC0", 0.33)
        .Add(new Pic().Box(Pal.Brick, -34, -20, 0, 68, 40, 36, Pal.Stone).OnFront(new Pic().Fill(G.Rect(-19, -26, 38, 26, 11), Pal.Ink), new(0, -20, 3)).Outline(3.2), 0,
            0).Add(new Pic().Two(G.Round(0.5, new(-27, -62), new(27, -62), new(22, -32), new(-22, -32)), Pal.Iron, 6)
                .Fill(G.Ellipse(0, -62, 25, 8), Pal.Orange.Base).Outline(3.2),
                0, 0);
    /// <summary>
    /// Drawn around its own middle, so that it rocks in place. At 58 wide it reaches a little over
    /// the pot, whose rim is 54 wide.
    /// </summary>
    static Pic Lid() => new Pic().Two(G.Blob(new(-29, 0), new(-18, -12), new(18, -12), new(29, 0), new(0, 5)), Pal.Steel, 4).Fill(G.Circle(0, -14, 5), Pal.Red.Base).Outline(3.2);

    /// <summary>"Work/{type}" for each device, with the skins Lv1 to Lv3 and the movement that the game plays while somebody works.</summary>
    public static IEnumerable<RigData> Rigs => [.. Devices.Concat(Elsewhere).Select(Rig), ChoppingBlock(), Kitchen()];

    /// <summary>
    /// A slot names its bone and its attachment, and a skin gives that attachment a picture; thus
    /// one movement serves all three tiers. Part hangs from Root, so its joint is added to Reach.
    /// Idle has no keys and leaves the part at rest.
    /// </summary>
    static RigData Rig(Device d) => new($"Work/{d.Type}",
        [new("Root", null, (float)Reach.X, (float)Reach.Y), new("Part", "Root", (float)d.Joint.X, (float)d.Joint.Y)],
        [new("Body", "Root", "Body"), new("Part", "Part", "Part")],
        [.. Tiers.Select(t => new RigSkin($"Lv{t}", [new("Body", "Body", $"Work/{d.Type}_Body{t}"), new("Part", "Part", $"Work/{d.Type}_Part{t}")]))],
        [new("Idle", 1, []), Movement(d.Run, d.Go)]);

    /// <summary>
    /// Each movement ends in the pose in which it began, or a full round further, so it can repeat
    /// without a jump. Turn starts with a linear key to keep an even speed. Shake is the fallback
    /// arm: it swings to -7, 5 and -2.5 and then comes to rest.
    /// </summary>
    static RigAnimation Movement(string name, Go go) => go switch
    {
        Go.Turn => new(name, 0.9f, [new("Part") { Turn = [new(0, 0, RigCurve.Linear), new(0.9f, 360)] }]),
        Go.Swing => new(name, 1, [new("Part") { Turn = [new(0, -5), new(0.5f, 5), new(1, -5)] }]),
        Go.Press => new(name, 0.8f, [new("Part") { Move = [new(0, 0, 0), new(0.4f, 0, 16), new(0.8f, 0, 0)] }]),
        _ => new(name, 0.5f, [new("Part") { Turn = [new(0, 0), new(0.08f, -7), new(0.2f, 5), new(0.34f, -2.5f), new(0.5f, 0)] }]),
    };

    /// <summary>A log is set up, struck once and once more, and falls apart.</summary>
    static RigData ChoppingBlock()
    {
        // The side, -1 or 1, mirrors the flight: the left half goes 26 out and 18 up, then comes
        // down 50 out and 24 below its start, having turned by -96.
        static RigBoneKeys Fly(string bone, int side) => new(bone) { Move = [new(0, 0, 0, RigCurve.Linear), new(0.15f, side * 26, -18), new(0.4f, side * 50, 24)],
            Turn = [new(0, 0), new(0.4f, side * 96)] };
        // It falls from 46 above, lands at 0.22, jumps up by 5 and rests at 0.38, just before the
        // 0.4 of Spawn are over.
        static RigBoneKeys Drop(string bone) => new(bone) { Move = [new(0, 0, -46), new(0.22f, 0, 0), new(0.3f, 0, -5), new(0.38f, 0, 0)] };
        // The halves spring 9 apart and close again to 3, not to 0, so the log stays visibly
        // cracked after the first blow.
        static RigBoneKeys Crack(string bone, int side) => new(bone) { Turn = [new(0, 0), new(0.06f, side * 9), new(0.3f, side * 3)] };
        // Both halves hang 20 above the foot of the block, and their slots come after it. They
        // share the attachment name "Log", and the slot tells which picture is meant.
        return new("Work/ChopWood",
            [new("Root", null, (float)Reach.X, (float)Reach.Y), new("Left", "Root", 0, -20), new("Right", "Root", 0, -20)],
            [new("Block", "Root", "Block"), new("Left", "Left", "Log"), new("Right", "Right", "Log")],
            [new("Lv1", [new("Block", "Block", "Work/Block"), new("Left", "Log", "Work/HalfLeft"), new("Right", "Log", "Work/HalfRight")])],
            [new("Idle", 1, []), new("Spawn", 0.4f, [Drop("Left"), Drop("Right")]), new("Attack_1", 0.3f, [Crack("Left", -1), Crack("Right", 1)]),
                new("Attack_2", 0.5f, [Fly("Left", -1), Fly("Right", 1)])]);
    }

    /// <summary>The cook's stove: it boils, it waits with the lid on, its embers glow.</summary>
    static RigData Kitchen()
    {
        // The width swells by 0.04 halfway and the height goes from low to high, and both return
        // at 1 so that the glow can repeat. Without fire the height stays between 0.24 and 0.3:
        // embers.
        static RigAnimation Fire(string name, float width, float low, float high) => new(name, 1, [new("Fire") { Scale = [new(0, width, low), new(0.5f, width + 0.04f, high), new(1, width, low)] }]);
        // The lid's bone lies at -64, two above the rim of the pot at -62. While it boils, the lid
        // rocks between -3 and 4 and hops by 6 and by 5, landing in between; the two other
        // movements have keys for the fire alone, so nothing there stirs the lid.
        return new("Work/Canteen",
            [new("Root", null, (float)Reach.X, (float)Reach.Y), new("Fire", "Root", -14, 6), new("Lid", "Root", 0, -64)],
            [new("Stove", "Root", "Stove"), new("Fire", "Fire", "Fire"), new("Lid", "Lid", "Lid")],
            [new("Lv1", [new("Stove", "Stove", "Work/Stove"), new("Fire", "Fire", "Work/StoveFire"), new("Lid", "Lid", "Work/Lid")])],
            [
                new("Idle", 0.7f,
                    [new("Lid") { Turn = [new(0, -3), new(0.35f, 4), new(0.7f, -3)],
                        Move = [new(0, 0, 0), new(0.2f, 0, -6), new(0.35f, 0, 0), new(0.55f, 0, -5), new(0.7f, 0, 0)] },
                        new("Fire") { Scale = [new(0, 1, 1), new(0.35f, 1.05f, 1.16f), new(0.7f, 1, 1)] }]),
                Fire("Idle_NoCook", 0.8f, 0.7f, 0.8f), Fire("Idle_NoFire", 0.7f, 0.24f, 0.3f),
            ]);
    }
}
