/*
 * Turns a type of construction into the names of a movement and of a backdrop, without keeping any
 * state. Of is the base table: Seen adds a step to its answer for wine, and Place falls back on it
 * for types that have no arm of their own. Place therefore matches the very strings that Of
 * returns, so renaming a movement there without changing it here silently sends its trades to
 * "Joinery". ClayPotMaking, for example, gives "Mould" and so "Kitchen", while Carve, Saw or Knock
 * have no arm and end in "Joinery" on purpose of the last case.
 */
namespace Brindlemoor.Game;

using static ConstructionType;

/// <summary>How villagers move at each kind of work: names of movements of the figures "Worker/".</summary>
static class Trades
{
    /// <summary>What he is seen doing on a screen; treading grapes has steps.</summary>
    public static string Seen(ConstructionType type) => type == WineBarrelMaking ? Of(type) + "_01" : Of(type);

    /// <summary>The room or the land in which that is done: names of pictures "Stage/".</summary>
    public static string Place(ConstructionType type) => type switch
    {
        Generator => "Bedroom",
        Hospital => "Ward",
        Furnace => "Square",
        HuntingGround or Tower => "Hunt",
        PineResinHarvesting => "Woods",
        WoodCutter => "Sawmill",
        Canteen => "Canteen",
        _ => Of(type) switch
        {
            "Chop" or "BoCui" => "Woods",
            "Mine" or "Dig" => "Quarry",
            "Reap" or "Hoe" or "Plant" or "Water" or "Pluck" => "Field",
            "Feed" or "Shear" => "Pen",
            "Idle_Spear" => "Hunt",
            "Forge" or "Pump" or "Turn" => "Forge",
            "Sew" or "Weave" or "Stuff" or "Knead" or "Paint" => "Tailor",
            "Cook" or "Pour" or "Grind" or "Wine" or "Mould" => "Kitchen",
            _ => "Joinery",
        },
    };

    /// <summary>
    /// Each type gets an answer: one without an arm hammers, as Generator, Hospital, Furnace and
    /// Tower do, and a newly added type will too, without any error. Place overrides some results
    /// before it asks here: WoodCutter chops but stands in "Sawmill" instead of "Woods", Canteen
    /// cooks but not in "Kitchen", and PineResinHarvesting hammers in "Woods" instead of "Joinery".
    /// For WineBarrelMaking the bare "Wine" is returned; Seen makes "Wine_01" of it, while Place
    /// needs it without the suffix to find "Kitchen".
    /// </summary>
    public static string Of(ConstructionType type) => type switch
    {
        WoodCutter or TreeRoots => "Chop",
        ChopWood or CharcoalMaking => "BoCui",
        StoneDigging or GemStoneMining or IronOreMaking or CubicStoneMaking or NitreMaking or FireStoneQuarry or StonePillar or BoneExcavation or RareEarthMetalsMaking => "Mine",
        ClayMine or DiggingSandMaking => "Dig",
        GrassCutter or WheatField or GrowWheat or ThornyVines => "Reap",
        GrowPotato or CornField or GrowCarrot or Mushroom => "Hoe",
        SunFlowerGarden or GrowSunflower or GrowIris or GrowRose or GrowDaffodils or GrowChrysanthemum or Pumpkin => "Plant",
        HerbGarden or ButterflyFlower or Carnivorous => "Water",
        GrowGrape or GrowGrapeWish or GrowApple or NectarHarvesting or SpiderSilk or OwlFeather => "Pluck",
        ChickenCop or RaisePigs => "Feed",
        ArrowMaking or QuillPenMaking or BoneMaceMaking or MagicStick or RabbitTrapMaking => "Carve",
        BowMaking or BowIron or CrossbowMaking or FloatingFabricMaking => "Plane",
        WoodenPlankMaking or SailWheelMaking => "Push",
        RopeMaking or FishingNetMaking or MonofilamentWireMaking => "Pull",
        BeeHiveMaking or BirdCageMaking or FeatherBirdCageMaking => "Saw",
        HoneyMaking or CookingOilMaking or PlasticMaking or LatexMaking or TapperMaking => "Pour",
        StoneAxeMaking or PineResinHarvesting or FireworkMaking or SpearForge => "Hammer",
        ChiselMaking or WroughtIron or DaggerMaking or SwordMaking or IronAxeMaking or IronFragmentMaking or NailMaking or AnchorCapeMaking or DragonArmory or DragonArmory2 => "Forge",
        TroughMaking or WoodenBarrelMaking or BurnBarrelMaking or WoodenWheelMaking or FishingBuoyMaking or LifeBuoyMaking => "Knock",
        LeatherMaking or RefinedLeatherMaking or FlourMaking or RubberSheetMaking => "Knead",
        NeedleMaking or GearMaking or LensesMaking or CompassMaking => "Turn",
        GarmentMaking or SailsMaking or RaincoatMaking or LevitatingCloakMaking or StrawDoll => "Sew",
        ClothMaking or SilkMaking or MagicCarpetMaking or WoolYarnMaking => "Weave",
        RollerMaking or PaperMaking => "Paint",
        DrawTreasureMapMaking => "VeBanDo",
        ScissorMaking or GlassPlateMaking or MagnetMaking or FireArrowWorkshop => "Pump",
        ClayPotMaking or PotteryHouse => "Mould",
        MedicineMaker or PyroxylinMaking or Venom => "Grind",
        WineBarrelMaking => "Wine",
        WoolMaking => "Shear",
        PillowMaking => "Stuff",
        Canteen or PineGlueMaking or FriedChicken or PotionKitchen or FlyingPotionMaking => "Cook",
        MagicBroom => "Sweep",
        ChickenSlaughter => "Knock",
        Hunting or FlyingDinosaur or DragonScaleHarvesting => "Idle_Spear",
        _ => "Hammer",
    };
}
