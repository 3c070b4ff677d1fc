/*
 * Numbers the rewards, goods, chests and hero rarities, and how stats combine. Materials count
 * both by number and by name: MaterialExtension.ToIcon compares their numbers and builds the
 * picture's name from the member's name, from which ToNameText makes the text's key. No enum here
 * has its None at 0, so an unset value is a real member everywhere.
 */
namespace Brindlemoor.Game;

/// <summary>The kinds of reward and cost.</summary>
public enum LootType
{
    /// <summary>
    /// An unset LootType reads as Material, not as None; where nothing is meant, None has to be
    /// assigned.
    /// </summary>
    None = -1, Material = 0, Stat = 1, HeroFragment = 2, Chest = 3, MaterialMinute = 4, TimeMachine = 5, SkillUniverse = 6,
    SkillFragment = 7, RandomMaterialMinute = 8, RandomSkillFragment = 9, TimeTicket = 10, PuzzleFragment = 11,
    PuzzleFragmentRandom = 12, PuzzleBox = 13, PuzzlePice = 15, Puzzle = 16, BattlePass = 17, BattlePassPoint = 18, SkinHero = 22,
    SkinVillager = 23, ProductBoost = 24, MaterialMinuteMap = 25, ArenaEnergy = 26, ReduceCostSlotMachine = 27,
    SoarToNewHeight = 28, CityRacePoint = 29, ExperimentPiece = 30, ExperimentBrokenPiece = 31, ExperimentRandomPiece = 32,
    Potion = 33, SkinBox = 34, MoonPriestess = 35, MoonPriestessMixed = 36, MoonPriestessRandom = 37, MoonPriestessGhost = 38,
    MaterialFix = 39, Gear = 40, GearBox = 41, GearRandom = 42, MiningTool = 43, BuffAdventure = 44, ArenaMedal = 46,
    FrameAvatar = 47, Product = 49, BattleTicket = 50, AutoHeroFragment = 51, ConstructionFragment = 52, ChestAutomate = 53,
    GoldenBoostNew = 54,
}

/// <summary>Every good and currency: products below 90, then currencies of side villages, from 100 on the player's own.</summary>
public enum MaterialType
{
    /// <summary>
    /// The block from -1000 to -967 lies below Wood, so a test for numbers from 0 on leaves these
    /// goods out. There is no None: an unset material is Wood.
    /// </summary>
    FishingBuoy = -1000, MonofilamentWire = -999, FishingNet = -998, Nail = -997, SailWheel = -996, Plastic = -995, Sails = -994,
    AnchorCape = -993, LifeBuoy = -992, WoolYarn = -991, Nitre = -990, Pyroxylin = -989, Firework = -988, ThornyVines = -987,
    Pumpkin = -986, Mushroom = -985, SpiderSilk = -984, Venom = -983, OwlFeather = -982, MagicStick = -981, StrawDoll = -980,
    MagicBroom = -979, Apple = -978, Iris = -977, Daffodils = -976, ButterflyFlower = -975, Rose = -974, Chrysanthemum = -973,
    FireStone = -972, Spear = -971, FireArrow = -970, DragonArmor = -969, TreeRoots = -968, Carnivorous = -967, Wood = 0,
    Grass = 1, Firewood = 2, Bow = 3, Arrow = 4, Stone = 5, Meat = 6, Food = 7, Chicken = 8, Hide = 9, StoneAxe = 10, Plank = 11,
    Trough = 12, Chisel = 13, Potato = 14, Grape = 15, Clay = 16, ClayPot = 17, WineBarrel = 18, Leather = 19, Garment = 20,
    Rope = 21, Needle = 22, Herb = 23, Medicine = 24, Wheat = 25, Corn = 26, Flour = 27, SunFlower = 28, CookingOil = 29,
    FriedChicken = 30, WoodenWheel = 31, Roller = 32, Tapper = 33, Latex = 34, RubberSheet = 35, PineResin = 36, PineGlue = 37,
    WoodenBarrel = 38, BeeHive = 39, Honey = 40, Bone = 41, Crossbow = 42, BoneMace = 43, WroughtIron = 44, BowIron = 45,
    Dagger = 46, Sword = 47, IronAxe = 48, Silk = 49, Scissor = 50, Cloth = 51, Wool = 52, Pillow = 53, GemStone = 54,
    DragonScale = 55, Nectar = 56, FlyingPotion = 57, FloatingFabric = 58, MagicCarpet = 59, LevitatingCloak = 60, IronOre = 61,
    CubicStone = 62, Charcoal = 63, BirdCage = 64, Feather = 65, QuillPen = 66, Paper = 67, TreasureMap = 68, Sand = 69,
    GlassPlate = 70, Lenses = 71, Binoculars = 72, Raincoat = 73, Gear = 74, Magnet = 75, RareEarthMetals = 76, Compass = 77,
    /// <summary>
    /// ToIcon adds the side village's theme to Hammer, Certificate and Dollar in every case, even
    /// as "HammerNone" when the theme is None. Skill and Exchange between them keep their plain
    /// names.
    /// </summary>
    Carrot = 78, RabbitTrap = 79, Crystal = 80, Reset = 81, Hammer = 85, Skill = 86, Certificate = 87, Exchange = 88, Dollar = 89,
    /// <summary>
    /// From Cash up to 99 ToIcon adds the theme unless it is None: Cash is "CashSea" at the sea,
    /// else "Cash". A new member from 93 to 99 would fall under that rule too, while Gem at 100 is
    /// just "Gem".
    /// </summary>
    Cash = 90, OrangeElixir = 91, MagicOrb = 92, Gem = 100, YellowStar = 101, RedStar = 102, GearCoin = 103, ArenaCoin = 104,
    WeeklyPoint = 105, SevenDay = 106,
}

/// <summary>How a stat changes another one. Device divides.</summary>
public enum Calculate
{
    /// <summary>
    /// Flat is the value of an unset field.
    /// </summary>
    Flat = 0, Percent = 1, Multiply = 2, Device = 3,
}

/// <summary>Chests from the plainest to the best.</summary>
public enum ChestType
{
    /// <summary>
    /// The numbers rise with the quality, so chests can be compared by them. They are one ahead of
    /// Rarity: its Rare is 1, which as a chest is Common.
    /// </summary>
    None = -1, Wood = 0, Common = 1, Rare = 2, Epic = 3, Legendary = 4,
}

/// <summary>How rare a hero is.</summary>
public enum Rarity
{
    /// <summary>
    /// The highest is Legend here but Legendary among the chests, so the names don't match across
    /// the two enums either.
    /// </summary>
    None = -1, Common = 0, Rare = 1, Epic = 2, Legend = 3,
}
