/*
 * Looks up, by a building's type, the Craft record that says which pictures, movement and particle
 * effect belong to its places of work, and at which Moment each comes into play. The data is built
 * in layers: one gradient, two base emitters, their named variants, and the table whose entries
 * share those variants. Static fields are initialised from top to bottom, so a field has to stand
 * below whatever it reads. Of hands out the record, and a CraftPosition acts on it, filling in
 * Picture in UpdateUI and checking Moves and Shows as work starts, goes on or pauses.
 */
namespace Brindlemoor.Game;

/// <summary>What can be seen at the places of work of each kind of building. A kind that isn't here has bare places.</summary>
static class Crafts
{
    /// <summary>
    /// Both stops up to 0.7 are white, so a picture keeps its own colours for the first 70% of the
    /// gradient, and only the last 30% runs out to clear; over one second that is 0.7 s of full
    /// colour and 0.3 s of fading. Flying and Rising read this field while they are initialised, so
    /// it has to stay above them: further down they would copy the default value of a field not yet
    /// set. None of the variants below sets Colors, so each carries this same gradient, and a
    /// change here reaches them all.
    /// </summary>
    static readonly Gradient Fading = new((0, Color.White), (0.7f, Color.White), (1, Color.Clear));

    /// <summary>A handful of something that flies up and falls.</summary>
    static readonly Emitter Flying = new()
    {
        Burst = 5, Life = new(0.4f, 0.7f), Area = new(16, 4), Direction = new(40, 140), Speed = new(140, 260), Pull = new(0, -620),
        Size = new(12, 20), Spin = new(-500, 500), Colors = Fading, Most = 12,
    };
    /// <summary>Something that rises for as long as the work goes on.</summary>
    static readonly Emitter Rising = new()
    {
        Rate = 3, Life = new(1, 1.5f), Area = new(20, 4), Direction = new(75, 105), Speed = new(40, 70), Sway = 4, Size = new(18, 26), Growth = 1.6f, Colors = Fading, Most = 8,
    };

    /// <summary>
    /// With copies the base and replaces only what is named, so any other change to Flying reaches
    /// Chips, Pebbles, Leaves and Dust, and one to Rising the other three and Snores. The Flying
    /// kinds come as a Burst of 5, the Rising kinds at a steady Rate. Dust is slower than Chips, 40
    /// to 90 against 140 to 260, and pulled down by 60, not 620. Drops start from Rising but turn
    /// Direction to 270. No variant sets Most; Sparks, at 8 a second for 0.8 s at longest, come to
    /// 6.4 at once, within Rising's 8.
    /// </summary>
    static readonly Emitter Chips = Flying with { Pictures = ["Effect/Chip"] }, Pebbles = Flying with { Pictures = ["Effect/Pebble"] },
        Leaves = Flying with { Pictures = ["Effect/Leaf"], Pull = new(0, -300) }, Dust = Flying with { Pictures = ["Effect/Dust"], Pull = new(0, -60), Speed = new(40, 90) },
        Sparks = Rising with { Pictures = ["Effect/Spark"], Rate = 8, Speed = new(90, 190), Life = new(0.4f, 0.8f), Size = new(10, 18), Growth = 0.4f },
        Steam = Rising with { Pictures = ["Effect/Steam"] }, Drops = Rising with { Pictures = ["Effect/Drop"], Rate = 1.2f, Direction = 270, Speed = 30, Size = new(10, 14), Growth = 1 };

    /// <summary>What sleepers breathe.</summary>
    public static readonly Emitter Snores = Rising with { Pictures = ["Effect/Zzz"], Rate = 0.7f, Sway = 10, Life = new(1.8f, 2.4f) };

    /// <summary>
    /// Sets nothing, so Picture and Movement name nothing, Effect is null, and Moves and Shows hold
    /// Never, because Never stands first in Moment and so is the value 0 that an unset property
    /// gets. CraftPosition compares with Working, There and Strike alone, so Never starts no
    /// Movement and no Effect; a member put before Never would change that. The same defaults fill
    /// whatever an entry of the table leaves out: ArrowMaking gives a Picture only, so Movement and
    /// Effect never start there. One instance serves each kind without an entry; Craft's properties
    /// are init-only, so none can alter it.
    /// </summary>
    static readonly Craft None = new();

    /// <summary>
    /// A Picture is split at spaces into layers, so a path can't contain one; BeeHiveMaking has
    /// two. PictureName puts Skin in {0}, and gives {1} a text only for GrowGrape, CrossbowMaking
    /// and TapperMaking: a crossbow bench at Skin 3 with Save.Id 5 finds CrossbowMaking/Lv3_1, at
    /// Skin 2 CrossbowMaking/Lv2. Moves needs a Movement and Shows an Effect to be of use. Strike
    /// waits for the worker's signal "attack", and for GemStoneMining any that begins so.
    /// SwordMaking's pictures also serve AnchorCapeMaking and BurnBarrelMaking. A key written twice
    /// doesn't fail: the later entry replaces the earlier one.
    /// </summary>
    static readonly IReadOnlyDictionary<ConstructionType, Craft> All = new Dictionary<ConstructionType, Craft>
    {
        [ConstructionType.Canteen] = new() { Movement = "Idle", Moves = Moment.Working, Effect = Steam, Shows = Moment.Working },
        [ConstructionType.ChopWood] = new() { Effect = Chips, Shows = Moment.Strike },
        [ConstructionType.AnchorCapeMaking] = new() { Picture = "SwordMaking/Lv{0}", Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.ArrowMaking] = new() { Picture = "ArrowMaking/Table{0}" },
        [ConstructionType.BeeHiveMaking] = new() { Picture = "BeeHiveMaking/BeeTable{0} BeeHiveMaking/BeeHive{0}", Effect = Dust, Shows = Moment.Working },
        [ConstructionType.BinocularsMaking] = new() { Picture = "BinocularsMaking/Lv_{0}" },
        [ConstructionType.BirdCageMaking] = new() { Picture = "BirdCageMaking/Lv{0}" },
        [ConstructionType.BoneExcavation] = new() { Picture = "BoneExcavation/Table{0}", Effect = Pebbles, Shows = Moment.Strike },
        [ConstructionType.BoneMaceMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Chips, Shows = Moment.Working },
        [ConstructionType.BowMaking] = new() { Picture = "BowMaking/Table{0}" },
        [ConstructionType.BurnBarrelMaking] = new() { Picture = "SwordMaking/Lv{0}", Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.ButterflyFlower] = new() { Movement = "Run", Moves = Moment.Working, Effect = Leaves, Shows = Moment.Working },
        [ConstructionType.CharcoalMaking] = new() { Movement = "Atk", Moves = Moment.Working, Effect = Steam, Shows = Moment.Working },
        [ConstructionType.ChickenCop] = new() { Effect = Leaves, Shows = Moment.Strike },
        [ConstructionType.ChiselMaking] = new() { Picture = "ChiselMaking/Table{0}" },
        [ConstructionType.ClayMine] = new() { Picture = "ClayMine/Clay{0}", Effect = Pebbles, Shows = Moment.Strike },
        [ConstructionType.ClayPotMaking] = new() { Movement = "Run", Moves = Moment.Working },
        [ConstructionType.ClothMaking] = new() { Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.CompassMaking] = new() { Picture = "CompassMaking/slot_{0}" },
        [ConstructionType.CookingOilMaking] = new() { Movement = "Run", Moves = Moment.Working },
        [ConstructionType.CornField] = new() { Movement = "Run", Moves = Moment.Strike, Effect = Leaves, Shows = Moment.Strike },
        [ConstructionType.CrossbowMaking] = new() { Picture = "CrossbowMaking/Lv{0}{1}" },
        [ConstructionType.CubicStoneMaking] = new() { Picture = "CubicStoneMaking/Table{0}", Effect = Pebbles, Shows = Moment.Strike },
        [ConstructionType.DaggerMaking] = new() { Movement = "Atk", Moves = Moment.Strike, Effect = Chips, Shows = Moment.Strike },
        [ConstructionType.DiggingSandMaking] = new() { Picture = "DiggingSand/DiggingSand_Level_{0}", Effect = Pebbles, Shows = Moment.Strike },
        [ConstructionType.DrawTreasureMapMaking] = new() { Picture = "DrawTreasureMapMaking/Map_drawing_table_lv{0}" },
        [ConstructionType.FeatherBirdCageMaking] = new() { Movement = "Run", Moves = Moment.Strike, Effect = Leaves, Shows = Moment.Strike },
        [ConstructionType.FireworkMaking] = new() { Picture = "FireworkMaking/Slot_tier_{0}", Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.FishingBuoyMaking] = new() { Picture = "FishingBuoyMaking/slot_{0}", Effect = Chips, Shows = Moment.Working },
        [ConstructionType.FishingNetMaking] = new() { Picture = "FishingNetMaking/skin_{0}", Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.FloatingFabricMaking] = new() { Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.FlourMaking] = new() { Movement = "Run", Moves = Moment.Working },
        [ConstructionType.FlyingPotionMaking] = new() { Movement = "Attack", Moves = Moment.Working, Effect = Steam, Shows = Moment.Working },
        [ConstructionType.FriedChicken] = new() { Movement = "Atk", Moves = Moment.Working, Effect = Steam, Shows = Moment.Working },
        [ConstructionType.GarmentMaking] = new() { Picture = "GarmentMaking/Table{0}" },
        [ConstructionType.GearMaking] = new() { Picture = "GearMaking/Lv_{0}", Effect = Chips, Shows = Moment.Working },
        [ConstructionType.GemStoneMining] = new() { Picture = "GemStoneMining/{0}", Effect = Pebbles, Shows = Moment.Strike },
        [ConstructionType.GlassPlateMaking] = new() { Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.GrassCutter] = new() { Movement = "Run", Moves = Moment.Strike, Effect = Leaves, Shows = Moment.Strike },
        [ConstructionType.GrowApple] = new() { Movement = "Run", Moves = Moment.Working },
        [ConstructionType.GrowCarrot] = new() { Movement = "Run", Moves = Moment.There, Effect = Leaves, Shows = Moment.There },
        [ConstructionType.GrowGrape] = new() { Picture = "GrowGrape/{0}{1}", Effect = Leaves, Shows = Moment.There },
        [ConstructionType.GrowGrapeWish] = new() { Effect = Leaves, Shows = Moment.There },
        [ConstructionType.GrowPotato] = new() { Picture = "GrowPotato/{0}", Effect = Leaves, Shows = Moment.There },
        [ConstructionType.GrowWheat] = new() { Movement = "Run", Moves = Moment.Strike, Effect = Leaves, Shows = Moment.Strike },
        [ConstructionType.HerbGarden] = new() { Movement = "Run", Moves = Moment.Working, Effect = Leaves, Shows = Moment.Working },
        [ConstructionType.HoneyMaking] = new() { Picture = "HoneyMaking/Lv{0}" },
        [ConstructionType.IronAxeMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Chips, Shows = Moment.Working },
        [ConstructionType.IronFragmentMaking] = new() { Movement = "Atk", Moves = Moment.Working, Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.IronOreMaking] = new() { Picture = "IronOre/Iron_Ore_{0}", Effect = Pebbles, Shows = Moment.Strike },
        [ConstructionType.LatexMaking] = new() { Effect = Drops, Shows = Moment.Strike },
        [ConstructionType.LeatherMaking] = new() { Movement = "Attack", Moves = Moment.Strike, Effect = Dust, Shows = Moment.Strike },
        [ConstructionType.LensesMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.LevitatingCloakMaking] = new() { Picture = "LevitatingCloakMaking/Table{0}" },
        [ConstructionType.LifeBuoyMaking] = new() { Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.MagicCarpetMaking] = new() { Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.MagnetMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.MedicineMaker] = new() { Movement = "Run", Moves = Moment.Working },
        [ConstructionType.MonofilamentWireMaking] = new() { Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.NailMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.NectarHarvesting] = new() { Movement = "Run", Moves = Moment.Working, Effect = Drops, Shows = Moment.Working },
        [ConstructionType.NeedleMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.NitreMaking] = new() { Picture = "NitreMaking/Slot_tier_{0}", Effect = Pebbles, Shows = Moment.Strike },
        [ConstructionType.PaperMaking] = new() { Picture = "PaperMaking/slot_lv{0}", Effect = Steam, Shows = Moment.Working },
        [ConstructionType.PillowMaking] = new() { Picture = "PillowMaking/Table{0}" },
        [ConstructionType.PineGlueMaking] = new() { Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.PineResinHarvesting] = new() { Effect = Drops, Shows = Moment.Working },
        [ConstructionType.PlasticMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Steam, Shows = Moment.Working },
        [ConstructionType.PotionKitchen] = new() { Movement = "Run", Moves = Moment.Working, Effect = Steam, Shows = Moment.Working },
        [ConstructionType.PyroxylinMaking] = new() { Picture = "PyroxylinMaking/Mortal_lv{0}" },
        [ConstructionType.QuillPenMaking] = new() { Picture = "QuillPenMaking/Lv{0}" },
        [ConstructionType.RabbitTrapMaking] = new() { Movement = "Run", Moves = Moment.There },
        [ConstructionType.RaincoatMaking] = new() { Picture = "RaincoatMaking/Level_{0}" },
        [ConstructionType.RaisePigs] = new() { Movement = "Run", Moves = Moment.There },
        [ConstructionType.RareEarthMetalsMaking] = new() { Picture = "RareEarthMetals/Metal{0}" },
        [ConstructionType.RefinedLeatherMaking] = new() { Picture = "RefinedLeatherMaking/Level_{0}" },
        [ConstructionType.RollerMaking] = new() { Movement = "Atk", Moves = Moment.Strike, Effect = Chips, Shows = Moment.Strike },
        [ConstructionType.RopeMaking] = new() { Picture = "RopeMaking/{0}" },
        [ConstructionType.RubberSheetMaking] = new() { Movement = "Atk", Moves = Moment.Working },
        [ConstructionType.SailWheelMaking] = new() { Picture = "SailWheelMaking/table_lv{0}", Effect = Chips, Shows = Moment.Strike },
        [ConstructionType.SailsMaking] = new() { Picture = "SailsMaking/sails_lv_{0}", Effect = Leaves, Shows = Moment.Strike },
        [ConstructionType.ScissorMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Sparks, Shows = Moment.Working },
        [ConstructionType.SilkMaking] = new() { Effect = Leaves, Shows = Moment.Strike },
        [ConstructionType.StoneAxeMaking] = new() { Picture = "StoneAxeMaking/Table{0}" },
        [ConstructionType.StoneDigging] = new() { Picture = "StoneDigging/Stone{0}", Effect = Pebbles, Shows = Moment.Strike },
        [ConstructionType.SunFlowerGarden] = new() { Movement = "Run", Moves = Moment.Working, Effect = Leaves, Shows = Moment.Working },
        [ConstructionType.SwordMaking] = new() { Picture = "SwordMaking/Lv{0}", Effect = Sparks, Shows = Moment.Strike },
        [ConstructionType.TapperMaking] = new() { Picture = "TapperMaking/Lv{0}{1}" },
        [ConstructionType.TroughMaking] = new() { Picture = "TroughMaking/Table{0}", Effect = Chips, Shows = Moment.Working },
        [ConstructionType.WheatField] = new() { Movement = "Run", Moves = Moment.Strike, Effect = Leaves, Shows = Moment.Strike },
        [ConstructionType.WineBarrelMaking] = new() { Picture = "WineBarrelMaking/Table{0}", Effect = Chips, Shows = Moment.Working },
        [ConstructionType.WoodCutter] = new() { Movement = "Run", Moves = Moment.Strike, Effect = Chips, Shows = Moment.Strike },
        [ConstructionType.WoodenBarrelMaking] = new() { Picture = "WoodenBarrelMaking/Lv{0}" },
        [ConstructionType.WoodenPlankMaking] = new() { Movement = "Run", Moves = Moment.Working, Effect = Chips, Shows = Moment.Working },
        [ConstructionType.WoodenWheelMaking] = new() { Movement = "Atk", Moves = Moment.Strike, Effect = Chips, Shows = Moment.Strike },
        [ConstructionType.WoolMaking] = new() { Movement = "Atk", Moves = Moment.Working, Effect = Leaves, Shows = Moment.Working },
        [ConstructionType.WoolYarnMaking] = new() { Picture = "WoolYarnMaking/Wool_comb_lv{0}" },
        [ConstructionType.WroughtIron] = new() { Movement = "Atk", Moves = Moment.Working, Effect = Sparks, Shows = Moment.Working },
    };

    /// <summary>
    /// Gives None for a type that the table lacks, so the result is never null and a caller can
    /// read it without a check: Hunting has no entry and gets None, Canteen gets Steam while
    /// working. A new kind of building therefore needs no entry to run, and a forgotten one shows
    /// only in its bare places, not as an error. Each call for one type hands out the same record,
    /// shared by all its places; whether a picture is the left or the right one is decided from
    /// Save.Id in CraftPosition, not here.
    /// </summary>
    public static Craft Of(ConstructionType type) => All.GetValueOrDefault(type, None);
}
