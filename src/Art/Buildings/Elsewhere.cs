/*
 * Draws buildings as pictures that grow with their tier, and lists them as constructions that can
 * be looked up by name. The rows of Trades are spread into Others, one entry for each name, whose
 * drawing function calls Built; Built picks a routine by the row's body. Buildings with a shape of
 * their own are listed by hand and mostly finish through Seated, which adds shadow and named
 * points. Shown fetches the sign of a building by that same name, so a name must agree in the
 * tables here and in Signboards. Colours and InTheme return functions that recolour finished SVG
 * text, and SharedIn picks the constructions for one theme. Within a picture the order of calls is
 * the order of painting: what stands behind has to be added first.
 */
namespace Brindlemoor.Art;

/// <summary>
/// Buildings of the later maps and the side villages. Most are a row: a body, two colours, and on the roof the sign that the
/// interface shows for the same building.
/// </summary>
public static partial class Buildings
{
    /// <summary>
    /// Built gives Shed, Round and Pit a branch each, lets Field and Orchard share Grown, and draws
    /// House and Gable in its default branch. A value added here without a case of its own would
    /// therefore come out as a house.
    /// </summary>
    enum Body { House, Gable, Shed, Round, Field, Orchard, Pit }

    /// <summary>
    /// Types holds one or more names parted by exactly one space, since Others splits it without
    /// dropping empty entries. Not each body uses each column: Wall matters only to House and
    /// Gable, Pit takes Walls but not Roof, and for Field and Orchard Roof is the tint of the crop
    /// or the colour of the fruit.
    /// </summary>
    sealed record Trade(string Types, Body Body, Wall Wall, Tone Walls, Tone Roof);

    /// <summary>
    /// This has to stay above Others: static fields are set in the order of the text, and Others
    /// reads these rows while it is being set.
    /// </summary>
    static readonly Trade[] Trades =
    [
        // later stops of the Lamp Road
        new("IronOreMaking RareEarthMetalsMaking FireStoneQuarry GemStoneMining", Body.Pit, Wall.Stone, Pal.Iron, Pal.Iron),
        new("DiggingSandMaking", Body.Pit, Wall.Stone, Pal.Straw, Pal.Straw), new("BoneExcavation", Body.Pit, Wall.Stone, Pal.Soil, Pal.Soil),
        new("CubicStoneMaking NailMaking", Body.Shed, Wall.Stone, Pal.DarkWood, Pal.Iron),
        new("BurnBarrelMaking CharcoalMaking", Body.Round, Wall.Stone, Pal.DarkWood, Pal.Iron),
        new("IronFragmentMaking WroughtIron GlassPlateMaking", Body.Round, Wall.Stone, Pal.Brick, Pal.Red),
        new("BowIron SwordMaking IronAxeMaking SpearForge", Body.Gable, Wall.Stone, Pal.Stone, Pal.Iron),
        new("DaggerMaking CrossbowMaking BoneMaceMaking", Body.House, Wall.Stone, Pal.Stone, Pal.Brick),
        new("BirdCageMaking RabbitTrapMaking", Body.Shed, Wall.Planks, Pal.Wood, Pal.Green),
        new("FeatherBirdCageMaking OwlFeather", Body.Round, Wall.Planks, Pal.Wood, Pal.Teal),
        new("QuillPenMaking DrawTreasureMapMaking", Body.Gable, Wall.Plaster, Pal.Hide, Pal.Blue), new("PaperMaking", Body.House, Wall.Planks, Pal.White, Pal.Wood),
        new("LensesMaking BinocularsMaking CompassMaking", Body.Round, Wall.Plaster, Pal.White, Pal.Blue),
        new("WoolYarnMaking SilkMaking", Body.House, Wall.Plaster, Pal.White, Pal.Pink),
        new("NitreMaking PyroxylinMaking", Body.Shed, Wall.Planks, Pal.DarkWood, Pal.Yellow),
        new("FireworkMaking FireArrowWorkshop", Body.Gable, Wall.Planks, Pal.Wood, Pal.Red),
        new("WoodenWheelMaking TapperMaking", Body.Shed, Wall.Planks, Pal.Wood, Pal.Orange), new("LatexMaking", Body.Orchard, Wall.Planks, Pal.Green, Pal.Green),
        new("RubberSheetMaking RefinedLeatherMaking", Body.House, Wall.Planks, Pal.DarkWood, Pal.Purple),
        new("RaincoatMaking", Body.Gable, Wall.Plaster, Pal.Hide, Pal.Yellow),
        new("GearMaking MagnetMaking", Body.House, Wall.Stone, Pal.Iron, Pal.Orange), new("RaisePigs", Body.Field, Wall.Planks, Pal.Soil, Pal.Soil),
        new("GrowCarrot", Body.Field, Wall.Planks, Pal.Soil, Pal.Green), new("PotteryHouse", Body.House, Wall.Plaster, Pal.Clay, Pal.Brick),
        new("PotionKitchen FlyingPotionMaking", Body.Gable, Wall.Plaster, Pal.White, Pal.Purple),
        // harvest, forge, sky, sea
        new("WheatField CornField SunFlowerGarden GrowWheat GrowSunflower", Body.Field, Wall.Planks, Pal.Soil, Pal.Straw),
        new("ChickenSlaughter FriedChicken", Body.House, Wall.Planks, Pal.Red, Pal.Yellow), new("CookingOilMaking", Body.Shed, Wall.Planks, Pal.Wood, Pal.Yellow),
        new("DragonScaleHarvesting", Body.Pit, Wall.Stone, Pal.Teal, Pal.Teal),
        new("FloatingFabricMaking LevitatingCloakMaking", Body.House, Wall.Plaster, Pal.White, Pal.Blue),
        new("MagicCarpetMaking", Body.Shed, Wall.Planks, Pal.Wood, Pal.Purple), new("NectarHarvesting ButterflyFlower", Body.Field, Wall.Planks, Pal.Green, Pal.Pink),
        new("FishingNetMaking SailsMaking", Body.Shed, Wall.Planks, Pal.Wood, Pal.Blue),
        new("FishingBuoyMaking LifeBuoyMaking", Body.House, Wall.Planks, Pal.White, Pal.Red), new("MonofilamentWireMaking", Body.Gable, Wall.Planks, Pal.White, Pal.Teal),
        new("SailWheelMaking AnchorCapeMaking", Body.House, Wall.Planks, Pal.Wood, Pal.Blue), new("PlasticMaking", Body.Round, Wall.Planks, Pal.Wood, Pal.Orange),
        // forest, meadow, nursery
        new("Pumpkin Mushroom ThornyVines", Body.Field, Wall.Planks, Pal.Soil, Pal.Green), new("TreeRoots Carnivorous", Body.Round, Wall.Logs, Pal.DarkWood, Pal.Green),
        new("SpiderSilk StrawDoll MagicBroom", Body.Gable, Wall.Logs, Pal.DarkWood, Pal.Purple), new("Venom MagicStick", Body.Round, Wall.Logs, Pal.DarkWood, Pal.Purple),
        new("GrowApple", Body.Orchard, Wall.Planks, Pal.Green, Pal.Red),
        new("GrowIris GrowDaffodils GrowRose GrowChrysanthemum GrowGrapeWish", Body.Field, Wall.Planks, Pal.Green, Pal.Purple),
        new("DragonArmory", Body.House, Wall.Stone, Pal.Stone, Pal.Red), new("DragonArmory2", Body.House, Wall.Stone, Pal.Stone, Pal.Yellow),
    ];

    /// <summary>Everything that no map of the first four has.</summary>
    public static readonly Construction[] Others =
    [
        .. from trade in Trades from type in trade.Types.Split(' ') select new Construction(type, tier => Built(trade, type, tier), () => Shown(type)),
        new("SlotMachine", LuckyWheel, () => Shown("SlotMachine")), new("Market", Market, () => Shown("Market")),
        new("FlourMaking", Windmill, () => Shown("FlourMaking")), new("BaseDuring", SkyEngine, () => Shown("BaseDuring")),
        new("StonePillar", StandingStone, () => Shown("StonePillar")), new("MoonPriestess", MoonShrine, () => Shown("MoonPriestess")),
        new("DragonStatue", t => Statue(t, Pal.Stone, Pal.Teal), () => Shown("DragonStatue")),
        new("GoldenBoostStatue", t => Statue(t, Pal.Yellow, Pal.Yellow), () => Shown("GoldenBoostStatue")),
    ];

    /// <summary>Which buildings only one side village has; they are drawn in its colours.</summary>
    static readonly (string Theme, string Types)[] AtHome =
    [
        ("Autumn", "WheatField CornField SunFlowerGarden ChickenSlaughter FriedChicken CookingOilMaking FlourMaking"),
        ("Forge", "BoneExcavation BoneMaceMaking CrossbowMaking DaggerMaking IronAxeMaking SwordMaking WroughtIron"),
        ("SkyIsland", "GemStoneMining DragonScaleHarvesting NectarHarvesting FlyingPotionMaking FloatingFabricMaking MagicCarpetMaking LevitatingCloakMaking BaseDuring"),
        ("Sea", "AnchorCapeMaking FishingBuoyMaking FishingNetMaking LifeBuoyMaking MonofilamentWireMaking NailMaking PlasticMaking SailWheelMaking SailsMaking"),
        ("Forest", "Carnivorous MagicBroom MagicStick Mushroom OwlFeather Pumpkin SpiderSilk StrawDoll ThornyVines TreeRoots Venom"),
        ("Wish", "ButterflyFlower GrowApple GrowChrysanthemum GrowDaffodils GrowGrapeWish GrowIris GrowRose GrowSunflower GrowWheat MoonPriestess"),
        ("Dragon", "DragonArmory DragonArmory2 FireArrowWorkshop FireStoneQuarry SpearForge"),
    ];

    /// <summary>Buildings that several lands have.</summary>
    static readonly (string Theme, string Types)[] Shared =
    [
        ("Autumn", "Market"), ("Forge", "GrowPotato IronOreMaking"), ("SkyIsland", "Market"), ("Sea", "WoodCutter GrowPotato"), ("Forest", "DragonStatue"), ("Wish", ""), ("Dragon", "DragonStatue"),
    ];

    /// <summary>
    /// Names are compared whole, so DragonArmory is not taken for DragonArmory2. If no row holds
    /// the type, FirstOrDefault yields a tuple whose Theme is null, and the result is null:
    /// GrowRose gets the colours of Wish, while Market, which stands only in Shared, gets none.
    /// </summary>
    public static Func<string, string>? Colours(string type) =>
        AtHome.FirstOrDefault(h => h.Types.Split(' ').Contains(type)).Theme is { } theme ? InTheme(theme) : null;

    /// <summary>
    /// The theme must be one of Pal.Themes, spelled the same way; First throws otherwise.
    /// </summary>
    public static Func<string, string> InTheme(string theme)
    {
        // Looked up once and kept by the returned function, so an unknown name fails here and not
        // later, when a picture is being coloured.
        var cover = Pal.Themes.First(t => t.Name == theme).Cover;
        return svg => Pal.InTheme(svg, cover);
    }

    /// <summary>
    /// Four names go to each theme, followed by its own from Shared: Forge ends with GrowPotato and
    /// IronOreMaking. RemoveEmptyEntries lets a theme have no names of its own. An unknown theme
    /// throws at the call, but the constructions are looked up only as the result is enumerated, so
    /// a name that is in neither list throws then. All comes before Others and wins if both have a
    /// name. No recolouring happens here.
    /// </summary>
    public static IEnumerable<Construction> SharedIn(string theme) =>
        from type in $"Generator Canteen SlotMachine GoldenBoostStatue {Shared.First(s => s.Theme == theme).Types}".Split(' ', StringSplitOptions.RemoveEmptyEntries)
        select All.Concat(Others).First(c => c.Name == type);

    /// <summary>The building's sign, standing on its foot instead of around its middle.</summary>
    internal static Pic Shown(string type) => new Pic().Add(Signboards.All.First(s => s.Type == type).Sign(), 0, -48, scale: 0.98);

    /// <summary>
    /// Goods and roof sign both come from Shown(type), so one row can serve several trades that
    /// differ only in their sign and seed.
    /// </summary>
    static Pic Built(Trade k, string type, int tier)
    {
        // Only the shed and the house draw into this; the other branches return a picture made by
        // their own routine.
        var b = new Pic();
        // The length of the name stays the same from run to run, so a building keeps its look.
        // Names of equal length share a seed, such as SwordMaking and WroughtIron with 11.
        int seed = type.Length;
        switch (k.Body)
        {
            case Body.Shed:
                var s = Shed(b, tier, k.Walls, k.Roof, 140, 62, seed);
                Crown(b, s, tier, Shown(type), 0.36, 0.94);
                // The sign stands in the middle of the table: 12 + 78 / 2 is about 50 across, -64
                // + 32 / 2 is -48 in depth, and the last 30 lifts it by the table's height. Move
                // or resize the table and these have to follow.
                b.Table(s.X + 12, s.Y - 64, 78, 32, 30, Pal.DarkWood).Stand(Shown(type), s.X + 50, s.Y - 48, 0.46, 0, 30);
                if (tier > 1) b.Crate(s.X + s.W - 16, s.Y - 50, 36);
                // A point on the ground before the shed. The others passed to Done are offsets
                // from it on the screen, added after the projection, so they do not follow the
                // slanted axes.
                P near = Iso.At(s.X + 104, s.Y - 84, 0);
                return Done(b, s, near, near + new P(-106, -34), near + new P(92, 34), near + new P(-50, 26), near + new P(150, 0));
            case Body.Round: return Tower(k, type, tier);
            case Body.Field or Body.Orchard: return Grown(k, type, tier);
            // The last argument grows from 126 at tier 1 to 146 at tier 3.
            case Body.Pit: return Pit(tier, k.Walls, Shown(type), new Pic().Add(Shown(type), 0, 0, scale: 0.9), 116 + 10 * tier);
            default:
                // House and Gable differ only by numbers and one flag: a gable is 132 wide instead
                // of 148, and its sign is placed differently below.
                var f = House(b, tier, k.Wall, k.Walls, k.Roof, k.Body == Body.Gable ? 132 : 148, k.Body == Body.Gable, seed: seed);
                Openings(b, f);
                Crown(b, f, tier, Shown(type), 0.34, k.Body == Body.Gable ? 0.9 : 0.98, k.Body == Body.Gable ? 26 : 10);
                // One sign for each tier, in a row beside the house; each step goes 30 along and
                // 22 back.
                for (int i = 0; i < tier; i++) b.Stand(Shown(type), f.X + f.W - 14 + i * 30, f.Y - 46 + i * 22, 0.4);
                return Done(b, f, tier);
        }
    }

    /// <summary>A round house with a pointed roof and a chimney beside it.</summary>
    static Pic Tower(Trade k, string type, int tier)
    {
        var b = new Pic();
        // From tier 1 to tier 3 the radius goes from 66 to 78, the wall from 60 to 84 and the roof
        // from 84 to 100. The plinth, 14 high, comes with tier 2, and z lifts all that stands on
        // it.
        double r = 60 + 6 * tier, h = 48 + 12 * tier, z = tier > 1 ? 14 : 0, roof = 76 + 8 * tier;
        if (z > 0) b.Drum(Pal.Stone, 0, 0, 0, r + 12, z);
        b.Drum(k.Walls, 0, 0, z, r, h);
        P a = Iso.At(0, 0, z);
        // At tier 1 the roof colour is mixed half and half with hide, so the full colour is a mark
        // of the higher tiers.
        b.Cone(tier == 1 ? Pal.Mix(k.Roof, Pal.Hide, 0.5) : k.Roof, 0, 0, z + h, r + 15, roof, 0.52, type.Length);
        // The axis of the drum is moved down the screen by a share of the radius, which brings the
        // door to the front of the wall and keeps it there as the tower widens. The window and
        // both named points hang on m.
        P m = a + new P(-12, r * 0.57);
        b.Add(Part.Door(38, 48), m.X, m.Y).Add(Part.Window(26, 24), m.X + r * 0.62, m.Y - 24);
        // The tip of the cone: 0 + 60 + 84 = 144 high at tier 1, 14 + 84 + 100 = 198 at tier 3.
        // The sign is set 28 lower on the screen, so that it overlaps the tip instead of floating
        // above it.
        P top = Iso.At(0, 0, z + h + roof);
        b.Add(Shown(type), top.X, top.Y + 28, scale: 0.66 + 0.04 * tier);
        for (int i = 0; i < tier; i++) b.Stand(Shown(type), r * 0.8 + i * 30, -r + i * 24, 0.42);
        if (tier > 2) b.Lamp(-r - 8, -r + 14);
        return Whole(new Pic().Shadow(r, h + 50), b, [("Door", m + new P(0, 14)), ("Light", m + new P(r * 0.62, -34)), .. Yard(2 * r, 2 * r)]);
    }

    /// <summary>Rows of what grows there, and the best of it, larger than life.</summary>
    static Pic Grown(Trade k, string type, int tier)
    {
        const double w = 230, d = 162;
        bool trees = k.Body == Body.Orchard;
        // The darker plot shows as a rim around the lighter one, which is inset by 9 at the left
        // and right.
        var ground = new Pic().Fill(Part.Plot(-w / 2, -d / 2, w, d, 34), k.Walls.Shade).Fill(Part.Plot(-w / 2 + 9, -d / 2 + 8, w - 18, d - 18, 28), k.Walls.Base);
        var b = new Pic();
        var crop = Shown(type);
        // Rows are counted down because a greater y lies farther back; the nearer plants then
        // overlap those behind.
        for (int row = trees ? 1 : 3; row >= 0; row--)
            for (int i = 0; i < (trees ? 3 : 5); i++)
            {
                // Trees stand at x -71, -1 and 69 in rows at y -41 and 39. Crops start at x -83,
                // 42 apart, with odd rows shifted by 8 so that they do not line up, in rows from y
                // -59 to 55.
                double x = -w / 2 + (trees ? 44 + i * 70 : 32 + i * 42 + row % 2 * 8), y = -d / 2 + (trees ? 40 + row * 80 : 22 + row * 38);
                // Leaves the right front corner free for the big one below: the front row of trees
                // keeps two of three, the two front rows of crops three of five. That makes 5
                // trees or 16 tufts.
                if (row < (trees ? 1 : 2) && i > (trees ? 1 : 2)) continue;
                if (trees) b.Stand(FruitTree(k.Roof), x, y, 0.84 + 0.06 * tier);
                else b.Stand(Tuft(Pal.Mix(Pal.Green, k.Roof, 0.3)), x, y, 0.7).Stand(crop, x, y, 0.3 + 0.03 * tier, 0, 12);
            }
        // Stands at (69, -48.6), in the corner left free above, and is added after the rows so
        // that it covers what it touches.
        b.Stand(crop, w * 0.3, -d * 0.3, 0.94 + 0.1 * tier);
        // The rail starts at the left front corner and ends at x -32.2 at tier 1, or at 23 from
        // tier 2 on.
        b.Rail(-w / 2, -d / 2 - 5, tier > 1 ? w * 0.1 : -w * 0.14, -d / 2 - 5);
        if (tier > 2) b.Lamp(-w / 2 - 10, 6);
        return Open(ground, b, w, d);
    }

    /// <summary>
    /// Drawn around its foot: the trunk reaches from -38 to 2, so the point given to Stand is where
    /// the tree meets the ground, whatever its scale.
    /// </summary>
    static Pic FruitTree(Tone fruit)
    {
        var p = new Pic().Two(G.Rect(-8, -38, 16, 40, 4), Pal.Wood, 4).Two(G.Blob(new(-38, -42), new(-30, -78), new(0, -92), new(30, -78), new(38, -44), new(14, -32), new(-16, -32)), Pal.Green, 8);
        foreach (var (x, y) in new[] { (-18.0, -56.0), (4, -74), (20, -52), (0, -46) }) p.Fill(G.Circle(x, y, 6.5), fruit.Base).Fill(G.Circle(x - 2, y - 2, 2), "#FFFFFF");
        return p;
    }

    // ---- bodies of their own -------------------------------------------------------------------

    static Pic Seated(Pic b, double r, double h, P light) => Whole(new Pic().Shadow(r, h), b, [("Door", Iso.At(0, -r - 20, 0)), ("Light", light), .. Yard(2 * r, 2 * r)]);

    /// <summary>Sails that the game may turn: their hub is the point "Wheel".</summary>
    static Pic Windmill(int tier)
    {
        var b = new Pic();
        // The tower narrows to 0.7 of r at its head, and the cap is measured from that: r * 0.7 +
        // 12 lets it hang over by 12.
        double r = 52 + 6 * tier, h = 108 + 12 * tier;
        b.Drum(Pal.Stone, 0, 0, 0, r + 12, 14).Drum(tier == 1 ? Pal.Hide : Pal.White, 0, 0, 14, r, h, r * 0.7).Cone(Pal.Red, 0, 0, 14 + h, r * 0.7 + 12, 58, 0.5);
        // Both points lie on the front of the wall. The hub's offset is smaller than the door's
        // because the tower is narrower up there; its height h is 14 below the head of the wall,
        // which starts at 14.
        P m = Iso.At(0, 0, 14) + new P(-8, r * 0.56), hub = Iso.At(0, 0, h) + new P(-8, r * 0.3);
        b.Add(Part.Door(38, 50), m.X, m.Y).Add(Part.Window(24, 24), m.X + r * 0.5, m.Y - 48);
        // Each sail is drawn pointing up from its own origin and then turned about the hub, to 20,
        // 110, 200 and 290 degrees.
        for (int i = 0; i < 4; i++)
            b.Add(new Pic().Rod(new(0, 0), new(0, -104), 7, Pal.Wood).Two(G.Rect(2, -100, 28, 72, 3), tier > 2 ? Pal.Red : Pal.White, 4)
                .Line(G.Line(new(2, -64), new(30, -64)), Pal.Wood.Shade, 3).Outline(3),
                hub.X, hub.Y, i * 90 + 20);
        // Added after the sails, to cover the place where their rods meet.
        b.Fill(G.Circle(hub.X, hub.Y, 10), Pal.Yellow.Base);
        for (int i = 0; i < tier; i++) b.Stand(Shown("FlourMaking"), r + 8 + i * 26, -r + i * 24, 0.5);
        var whole = Seated(b, r, h, m + new P(r * 0.5, -58));
        // Has to come after Seated, which makes the finished picture. It must be the very point
        // around which the sails were drawn, or they would wobble when turned.
        whole.Points["Wheel"] = hub;
        return whole;
    }

    static Pic LuckyWheel(int tier)
    {
        var b = new Pic();
        b.Walls(Wall.Planks, Pal.DarkWood, -78, -40, 0, 156, 80, 22).Fill(Part.Plot(-70, -32, 140, 64, 8, 22), Pal.Purple.Base);
        P hub = Iso.At(0, 0, 128);
        // Both supports rise from the floor, 22 high, to the hub. They are drawn before the disc,
        // which hides their upper ends.
        b.Rod(Iso.At(-48, 0, 22), hub, 13, Pal.Wood).Rod(Iso.At(52, 0, 22), hub, 13, Pal.Wood);
        double r = 76 + 5 * tier;
        b.Fill(G.Circle(hub.X, hub.Y, r), Pal.Yellow.Shade);
        Tone[] slices = [Pal.Red, Pal.White, Pal.Blue, Pal.Yellow, Pal.Green, Pal.White, Pal.Purple, Pal.Orange];
        // The count must agree with the length of slices: each slice spans an eighth of the turn
        // and takes the colour at its index.
        for (int i = 0; i < 8; i++)
        {
            // The slices end 9 inside the disc, which leaves a darker rim; the white pegs sit in
            // the middle of that rim, at r - 4.5.
            double from = Math.Tau * i / 8, to = Math.Tau * (i + 1) / 8, q = r - 9;
            // From the hub out to the start angle, along the arc and back. The arc flags are 0 and
            // 1: a slice is 45 degrees, less than a half turn, and the angles grow in the positive
            // direction. With fewer than two slices to the turn the first flag would no longer
            // fit.
            b.Fill($"M{G.N(hub.X)} {G.N(hub.Y)}L{G.N(hub.X + Math.Cos(from) * q)} {G.N(hub.Y + Math.Sin(from) * q)}A{G.N(q)} {G.N(q)} 0 0 1 {G.N(hub.X + Math.Cos(to) * q)} {G.N(hub.Y + Math.Sin(to) * q)}Z", slices[i].Base);
            b.Fill(G.Circle(hub.X + Math.Cos(from) * (r - 4.5), hub.Y + Math.Sin(from) * (r - 4.5), 5), "#FFFFFF");
        }
        // The red pointer reaches from 14 outside the disc to 14 inside it, and is drawn after the
        // slices so that it lies over them.
        b.Two(G.Circle(hub.X, hub.Y, 19), Pal.Yellow, 5).Fill(G.Poly(hub + new P(-12, -r - 14), hub + new P(12, -r - 14), hub + new P(0, -r + 14)), Pal.Red.Base);
        if (tier > 1) b.Lamp(-96, -44).Lamp(78, -62);
        var whole = Seated(b, 74, 120, hub);
        whole.Points["Wheel"] = hub;
        return whole;
    }

    static Pic Market(int tier)
    {
        var b = new Pic();
        Tone[] cloth = [Pal.Red, Pal.Teal, Pal.Yellow, Pal.Purple];
        // Draws from back to front: rear posts, counter, goods, front posts, awning. The goods are
        // raised by 32, the height of the counter, and the rear posts are 86 high against 74 in
        // front, so the cloth slopes towards the buyer.
        void Stall(double x, double y, Tone t, Pic goods)
        {
            foreach (var (px, py) in new[] { (4.0, 40.0), (88, 40) }) b.Rod(Iso.At(x + px, y + py, 0), Iso.At(x + px, y + py, 86), 8, Pal.Wood);
            b.Box(Pal.Wood, x, y, 0, 92, 34, 32, Pal.Hide);
            for (int i = 0; i < 3; i++) b.Stand(goods, x + 18 + i * 28, y + 17, 0.36, 0, 32);
            foreach (double px in new[] { 4.0, 88 }) b.Rod(Iso.At(x + px, y, 0), Iso.At(x + px, y, 74), 8, Pal.Wood);
            b.Awning(t, x - 8, y + 46, 100, 108, 62, 22);
        }
        // The stalls go by falling y, 34, 4, -62 and -92, so each nearer one overlaps those
        // behind. That is why the stall of tier 2 is added between the two that are there from the
        // start.
        Stall(-24, 34, cloth[0], Shown("GrowApple"));
        if (tier > 1) Stall(-122, 4, cloth[1], Shown("HoneyMaking"));
        Stall(34, -62, cloth[2], Shown("GrowCarrot"));
        if (tier > 2) Stall(-76, -92, cloth[3], Shown("ClothMaking"));
        P top = Iso.At(22, 70, 104);
        b.Add(Shown("Market"), top.X, top.Y + 4, scale: 0.72);
        return Seated(b, 96, 60, Iso.At(0, 0, 50));
    }

    static Pic SkyEngine(int tier)
    {
        var b = new Pic();
        double r = 62 + 4 * tier;
        // Each drum starts where the one below ends: 0 to 16, 16 to 76, 76 to 100, 100 to 136. A
        // changed height has to be carried through the rest, and to the point at 140 where the
        // wings are fixed.
        b.Drum(Pal.Stone, 0, 0, 0, r + 20, 16).Drum(Pal.Yellow, 0, 0, 16, r, 60).Drum(Pal.Teal, 0, 0, 76, r * 0.9, 24, r * 0.6).Drum(Pal.Yellow, 0, 0, 100, r * 0.34, 36);
        Band(b, r, 24, 10, Pal.Orange);
        P hub = Iso.At(0, 0, 46) + new P(-8, r * 0.56);
        b.Add(GearWheel(34, Pal.Iron), hub.X, hub.Y).Add(GearWheel(22, Pal.Orange), hub.X + 48, hub.Y - 14);
        P top = Iso.At(0, 0, 140);
        // The same outline twice, mirrored by the sign of s. Both start at the same point, which
        // the red knob then covers.
        foreach (int s in new[] { -1, 1 })
            b.Two(G.Blob(top + new P(0, 0), top + new P(s * 30, -16), top + new P(s * 84, -18), top + new P(s * 88, -2), top + new P(s * 36, 6)),
                s < 0 ? Pal.White : Pal.Ice, 5);
        b.Two(G.Circle(top.X, top.Y - 4, 13), Pal.Red, 4);
        // what keeps it from keeping still
        for (int i = 0; i < tier; i++)
            { P q = Iso.At(0, 0, 90) + new P((i - 1) * 62, -96 - i % 2 * 22); b.Line(G.Line(q + new P(0, 30), Iso.At(0, 0, 90)), Pal.DarkWood.Base, 3.4)
                .Two(G.Blob(q + new P(0, -36), q + new P(26, -14), q + new P(14, 22), q + new P(0, 32), q + new P(-14, 22), q + new P(-26, -14)),
                    i == 1 ? Pal.Red : Pal.Blue, 6); }
        var whole = Seated(b, r, 90, hub);
        // The centre of the larger gear, not of the drum.
        whole.Points["Wheel"] = hub;
        return whole;
    }

    static Pic GearWheel(double r, Tone t)
    {
        var p = new Pic();
        // Eight teeth, 45 degrees apart, each from 0.68 to 1.18 of r. The disc of 0.9 r comes
        // afterwards and hides their inner ends, so 0.28 r is left to see: for r = 34 the disc is
        // 30.6 and the teeth reach 40.1.
        for (int i = 0; i < 8; i++) p.Fill(G.Rect(-r * 0.2, -r * 1.18, r * 0.4, r * 0.5, 3), t.Base, xf: $"rotate({i * 45})");
        return p.Two(G.Circle(0, 0, r * 0.9), t, 4).Fill(G.Circle(0, 0, r * 0.34), t.Deep).Outline(3.4);
    }

    static Pic StandingStone(int tier)
    {
        var b = new Pic().Rock(-66, -30, 0.6).Rock(64, 20, 0.7);
        P o = Iso.At(0, 0, 0);
        // Scales points away from the foot of the stone, by 0.98 at tier 1 and 1.14 at tier 3.
        // Face, shaded side, marks and snow go through it, so they grow together and stay joined.
        P[] At(params P[] q) => [.. q.Select(a => o + a * (0.9 + 0.08 * tier))];
        b.Fill(G.Poly(At(new(-48, 14), new(-42, -120), new(-14, -184), new(26, -176), new(46, -110), new(50, 12), new(6, 28))), Pal.Stone.Base)
            .Fill(G.Poly(At(new(26, -176), new(46, -110), new(50, 12), new(6, 28), new(14, -100))), Pal.Stone.Shade);
        // One mark for each tier, from the top down; Take gives no more than the three listed,
        // even for a higher tier. Only their centres are scaled, so the rings keep their radius of
        // 11.
        foreach (var (x, y) in new[] { (-16.0, -134.0), (-18, -92), (-16, -50) }.Take(tier)) { P q = At(new P(x, y))[0]; b.Line(G.Circle(q.X, q.Y, 11), Pal.Teal.Light, 5)
            .Line(G.Line(q - new P(0, 18), q + new P(0, 18)), Pal.Teal.Light, 5); }
        b.Fill(G.Blob(At(new(-34, -142), new(-14, -194), new(30, -184), new(38, -150), new(14, -160), new(-6, -144))), Pal.Snow.Light);
        return Seated(b, 52, 110, o + new P(0, -60));
    }

    static Pic MoonShrine(int tier)
    {
        var b = new Pic();
        double r = 84 + 4 * tier;
        b.Drum(Pal.White, 0, 0, 0, r, 12).Drum(Pal.White, 0, 0, 12, r - 16, 12);
        // The middle of the upper step, 12 + 12 high; all that follows is measured from it on the
        // screen.
        P a = Iso.At(0, 0, 24);
        foreach (double x in new[] { -0.62, 0.62 }) b.Rod(a + new P(x * r, -14), a + new P(x * r, -110), 15, Pal.White);
        // Two arcs join the same two points, 120 apart, and both bulge to the left. The outer one,
        // with radius 62 and the large-arc flag, reaches farther out, and the sickle is what lies
        // between them.
        string moon = $"M{G.N(a.X + 20)} {G.N(a.Y - 186)}A62 62 0 1 0 {G.N(a.X + 20)} {G.N(a.Y - 66)}A50 50 0 1 1 {G.N(a.X + 20)} {G.N(a.Y - 186)}Z";
        b.Two(moon, Pal.Yellow, 8);
        b.Two(G.Blob(new(a.X - 24, a.Y - 10), new(a.X + 24, a.Y - 10), new(a.X + 30, a.Y + 10), new(a.X, a.Y + 16), new(a.X - 30, a.Y + 10)), Pal.Blue, 5)
            .Fill(G.Ellipse(a.X, a.Y - 8, 22, 8), Pal.Ice.Light);
        // One crystal for each tier, each with a shaded right side. The third stands lowest on the
        // screen, and being last it is drawn over the others.
        foreach (var (x, y, t) in new[] { (-48.0, 22.0, Pal.Purple), (50, 20, Pal.Pink), (2, 42, Pal.Teal) }.Take(tier))
            b.Fill(G.Poly(new(a.X + x - 11, a.Y + y), new(a.X + x - 7, a.Y + y - 30), new(a.X + x + 2, a.Y + y - 42), new(a.X + x + 12, a.Y + y - 22),
                new(a.X + x + 10, a.Y + y)),
                t.Base).Fill(G.Poly(new(a.X + x + 2, a.Y + y - 42), new(a.X + x + 12, a.Y + y - 22), new(a.X + x + 10, a.Y + y), new(a.X + x + 2, a.Y + y)), t.Shade);
        // Lies across the heads of the two posts, which end at -110 as well, and juts out by 0.14
        // r at each side. It is added last so that it passes in front of posts and moon.
        b.Rod(a + new P(-0.76 * r, -110), a + new P(0.76 * r, -110), 13, Pal.Blue);
        return Seated(b, r, 60, a + new P(0, -20));
    }

    /// <summary>Somebody on a pedestal: a young drake, wings up.</summary>
    static Pic Statue(int tier, Tone figure, Tone trim)
    {
        var b = new Pic();
        // Three blocks, one on the other: the middle one starts at 16 and is 34 + 6 * tier high,
        // so the trim starts at 50 + 6 * tier. With its 9 on top the figure stands at 59 + 6 *
        // tier, which is 65 at tier 1; the next line must keep to that sum.
        b.Box(Pal.Stone, -62, -54, 0, 124, 108, 16).Box(Pal.Stone, -44, -38, 16, 88, 76, 34 + 6 * tier).Box(trim, -48, -42, 50 + 6 * tier, 96, 84, 9);
        P a = Iso.At(0, 0, 59 + 6 * tier);
        // The figure is drawn around its own foot in a picture of its own, so that it can be
        // outlined as one and scaled from 0.92 to 1.08 without leaving the pedestal.
        var d = new Pic();
        foreach (int s in new[] { 1, -1 })
            d.Two(G.Round(0.6, new(s * 8, -52), new(s * 44, -118), new(s * 82, -108), new(s * 70, -82), new(s * 62, -88), new(s * 50, -62), new(s * 40, -70),
                new(s * 18, -30)),
                figure, 6);
        d.Two(G.Blob(new(30, -12), new(60, -14), new(72, -38), new(80, -16), new(56, 8), new(22, 4)), figure, 4);
        // The body covers the roots of the wings, which were drawn before it, and the head in turn
        // covers the neck of the body.
        d.Two(G.Blob(new(-22, -62), new(14, -66), new(34, -30), new(30, 0), new(-24, 2), new(-34, -24)), figure, 8)
            .Two(G.Blob(new(-56, -92), new(-32, -112), new(0, -106), new(8, -82), new(-8, -60), new(-40, -62), new(-58, -74)), figure, 7);
        d.Two(G.Blob(new(-8, -106), new(8, -130), new(14, -104)), figure, 3).Two(G.Blob(new(-30, -110), new(-20, -134), new(-12, -108)), figure, 3)
            .Fill(G.Circle(-28, -88, 5), Pal.Ink).Line(G.Curve(new(-52, -76), new(-38, -72), new(-26, -74)), figure.Deep, 4);
        b.Add(d.Outline(4), a.X, a.Y, scale: 0.84 + 0.08 * tier);
        if (tier > 1) b.Lamp(-78, -60).Lamp(66, -78);
        return Seated(b, 62, 100, a + new P(0, -30));
    }
}
