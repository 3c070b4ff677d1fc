/*
 * Numbers what a village consists of: its mode and theme, its buildings, its people with their
 * stats and states, and its warmth. None isn't the same number everywhere: it is 0 for themes,
 * buildings, states, actors and side village skills, but -1 for modes, stats, meals and genders,
 * and TemperatureType has none. Where it is -1, an unset value is therefore a real member, and a
 * test against 0 doesn't find what is missing.
 */
namespace Brindlemoor.Game;

/// <summary>The main village, or one of the side villages.</summary>
public enum GameMode
{
    /// <summary>
    /// An unset mode is Normal, the main village.
    /// </summary>
    None = -1, Normal = 0, Universe = 1,
}

/// <summary>Themes of side villages and their events.</summary>
public enum RemoteEventType
{
    /// <summary>
    /// The member's name becomes the end of a picture's name and a text's key in
    /// MaterialExtension.ToIcon: with Forge, Dollar turns into "DollarForge". Renaming a theme
    /// changes those keys, and a new one needs pictures and texts under its own name.
    /// </summary>
    None = 0, Autumn = 1, Forge = 2, SkyIsland = 3, Sea = 4, Forest = 5, Wish = 6, Dragon = 7,
}

/// <summary>Every kind of building. Names are part of texts, tables and pictures.</summary>
public enum ConstructionType
{
    /// <summary>
    /// Some names are also those of goods, but with other numbers: FriedChicken is 41 here and 30
    /// as a MaterialType, Pumpkin 101 and -986. A cast from one to the other gives something
    /// unrelated. The spelling of a name is part of the keys made from it, so it has to change
    /// together with them.
    /// </summary>
    None = 0, Furnace = 1, WoodCutter = 2, Generator = 3, Canteen = 4, Hunting = 5, HuntingGround = 6, ChopWood = 7, Hospital = 8,
    GrassCutter = 9, ChickenCop = 10, BowMaking = 11, ArrowMaking = 12, FlyingDinosaur = 13, StoneAxeMaking = 14,
    StoneDigging = 15, WoodenPlankMaking = 16, TroughMaking = 17, ChiselMaking = 18, Tower = 19, GrowPotato = 20, GrowGrape = 21,
    ClayMine = 22, ClayPotMaking = 23, WineBarrelMaking = 24, LeatherMaking = 25, GarmentMaking = 26, RopeMaking = 27,
    NeedleMaking = 28, HerbGarden = 29, MedicineMaker = 30, PotteryHouse = 31, PotionKitchen = 32, SlotMachine = 33, Market = 34,
    WheatField = 35, CornField = 36, FlourMaking = 37, ChickenSlaughter = 38, SunFlowerGarden = 39, CookingOilMaking = 40,
    FriedChicken = 41, WoodenWheelMaking = 42, RollerMaking = 43, TapperMaking = 44, LatexMaking = 45, RubberSheetMaking = 46,
    PineResinHarvesting = 47, PineGlueMaking = 48, WoodenBarrelMaking = 49, BeeHiveMaking = 50, HoneyMaking = 51,
    BoneExcavation = 52, CrossbowMaking = 53, BoneMaceMaking = 54, WroughtIron = 55, BowIron = 56, DaggerMaking = 57,
    SwordMaking = 58, IronAxeMaking = 59, SilkMaking = 60, ScissorMaking = 61, ClothMaking = 62, WoolMaking = 63,
    PillowMaking = 64, GemStoneMining = 65, DragonScaleHarvesting = 66, NectarHarvesting = 67, FlyingPotionMaking = 68,
    FloatingFabricMaking = 69, MagicCarpetMaking = 70, LevitatingCloakMaking = 71, BaseDuring = 72, IronOreMaking = 73,
    CubicStoneMaking = 74, BurnBarrelMaking = 75, CharcoalMaking = 76, IronFragmentMaking = 77, BirdCageMaking = 78,
    FeatherBirdCageMaking = 79, QuillPenMaking = 80, PaperMaking = 81, DrawTreasureMapMaking = 82, DiggingSandMaking = 83,
    GlassPlateMaking = 84, LensesMaking = 85, BinocularsMaking = 86, FishingBuoyMaking = 87, MonofilamentWireMaking = 88,
    FishingNetMaking = 89, NailMaking = 90, SailWheelMaking = 91, PlasticMaking = 92, SailsMaking = 93, AnchorCapeMaking = 94,
    LifeBuoyMaking = 95, WoolYarnMaking = 96, NitreMaking = 97, PyroxylinMaking = 98, FireworkMaking = 99, ThornyVines = 100,
    Pumpkin = 101, Mushroom = 102, SpiderSilk = 103, Venom = 104, OwlFeather = 105, MagicStick = 106, StrawDoll = 107,
    MagicBroom = 108, StonePillar = 109, RefinedLeatherMaking = 110, RaincoatMaking = 111, GearMaking = 112, MagnetMaking = 113,
    RareEarthMetalsMaking = 114, CompassMaking = 115, GrowSunflower = 116, GrowApple = 117, GrowIris = 118, GrowGrapeWish = 119,
    GrowDaffodils = 120, ButterflyFlower = 121, GrowWheat = 122, GrowRose = 123, GrowChrysanthemum = 124, MoonPriestess = 125,
    RaisePigs = 126, GrowCarrot = 127, RabbitTrapMaking = 128, FireStoneQuarry = 129, SpearForge = 130, FireArrowWorkshop = 131,
    DragonArmory = 132, DragonArmory2 = 133, DragonStatue = 134, GoldenBoostStatue = 135, Garden = 136, TreeRoots = 137,
    Carnivorous = 138,
}

/// <summary>Stats of villagers, buildings, heroes and the village.</summary>
public enum StatType
{
    /// <summary>
    /// An unset stat is Physical. Forge, SkyIsland, Forest and Dragon are also themes in
    /// RemoteEventType, with other numbers: Dragon is 29 here and 7 there, and 7 as a stat is
    /// TimeWork.
    /// </summary>
    None = -1, Physical = 0, Hungry = 1, Temperature = 2, SpeedWork = 3, SpeedMove = 4, TimeEat = 5, Profit = 6, TimeWork = 7,
    ReduceCost = 8, ATK = 9, DEF = 10, HP = 11, YellowStar = 12, Slot = 13, SlotTable = 14, OpenFoodMenu = 15,
    SkillBonusProfit = 16, Forge = 17, SkillProfit = 18, RecoveryRate = 19, SkyIsland = 20, PotionProduct = 21, PotionBonus = 22,
    Forest = 23, TimeHeal = 24, Smile = 25, GlobalSpeed = 26, GlobalProfit = 27, Renovate = 28, Dragon = 29,
    GoldenBoostProduct = 30, GoldenBoostBonus = 31, ProfitOffline = 32, TimeSleep = 33, ProfitIdle = 34, CostUpgradeMachine = 35,
    ProfitAds = 36, ProfitSkin = 37, OfflinePuzzleBox = 38, PhysicalReduce = 39, ProfitBattle = 40, TimeUpgradeTier = 41,
    RatioStrangeGem = 42, OfflineSkinBox = 43, ProfitOt = 44, IncreaseProfitFarmer = 45, IncreaseProfitHunter = 46,
    IncreaseProfitMiner = 47, IncreaseFood = 48, ReduceCostUpgradeMachineFarm = 49, ReduceCostUpgradeMachineHunter = 50,
    ReduceCostUpgradeMachineMiner = 51, ReduceCostFood = 52,
}

/// <summary>What a villager or visitor is up to.</summary>
public enum StateType
{
    /// <summary>
    /// None is the value before any state was set, and differs from Idle and Free, which are states
    /// of their own.
    /// </summary>
    None = 0, Work = 1, Sleep = 2, Eat = 3, Exhausted = 4, Die = 5, Free = 6, Idle = 7, Go = 8, Leave = 9, Spawn = 10,
}

/// <summary>Who walks about in the village.</summary>
public enum ActorType
{
    /// <summary>
    /// Worker begins at 1, so an actor whose type was never set isn't taken for a villager.
    /// </summary>
    None = 0, Worker = 1, Hero = 2, Monster = 3, Animal = 4, Stranger = 5, Buyer = 6, Balon = 7, Automate = 8, Shipper = 9,
}

/// <summary>What the canteen serves.</summary>
public enum MealType
{
    /// <summary>
    /// The three meals are 0 to 2 and can serve as an index; None at -1 can't and has to be ruled
    /// out first. An unset value is SimpleMeal.
    /// </summary>
    None = -1, SimpleMeal = 0, StandardMeal = 1, NutritiousMeal = 2,
}

/// <summary>A villager's gender.</summary>
public enum Gender
{
    /// <summary>
    /// An unset gender reads as Male; only an assigned None says that there is none.
    /// </summary>
    None = -1, Male = 0, Female = 1,
}

/// <summary>How warm the village is.</summary>
public enum TemperatureType
{
    /// <summary>
    /// The numbers rise with the warmth, so "below Normal" means Cold or VeryCold. A step put in
    /// between needs the later ones renumbered to keep that order. An unset value is VeryCold.
    /// </summary>
    VeryCold = 0, Cold = 1, Normal = 2, Warm = 3,
}

/// <summary>What the skills of a side village improve.</summary>
public enum SkillUniverseType
{
    /// <summary>
    /// Profit is 6 here and also 6 in StatType, but Price, 3, would be SpeedWork there, so the two
    /// can't be cast into each other.
    /// </summary>
    None = 0, BuildUpgradeTier = 1, Quantity = 2, Price = 3, SellTurn = 4, ExtraRoll = 5, Profit = 6, IncreaseGhost = 7,
}
