/*
 * Holds lists of named numbers and no logic: kinds of demand, timed offers, sources of an outfit
 * and features that can be locked. Every value is written out, so a member can change its place in
 * the text without changing its number, while a new number changes what a stored one means. Some
 * names occur in two lists with different numbers, such as Purchase, 79 in RequireType and 1 in
 * Granting, so convert between lists by name and not by a cast. An unset enum field is 0 in C#,
 * which is None in Granting alone.
 */
namespace Brindlemoor.Game;

/// <summary>What a player can be asked to do or reach.</summary>
public enum RequireType
{
    /// <summary>
    /// The numbers run from 0 to 88 without a gap, so the next free one is 89. A field that nobody
    /// sets reads as UpgradeTier, so write None where nothing is asked.
    /// </summary>
    None = -1, UpgradeTier = 0, Build = 1, Worker = 2, UpgradeMachine = 3, Loot = 4, Serve = 5, Sunrise = 6, UpgradeHero = 7,
    Stat = 8, Hero = 9, Ads = 10, Consume = 11, Construction = 12, SpeedIdle = 13, Evolve = 14, StarUpAnyHero = 15,
    AssignWorker = 16, MarketOpen = 17, LevelUpAnyHero = 18, BuildOrUpgradeAnyConstruction = 19, Login = 20, OpenPuzzleBox = 21,
    OpenChest = 22, MilestoneEvent = 23, PuzzleEvent = 24, GameMode = 25, RemoteEventType = 26, Furnace = 27, SelectHero = 28,
    SelectOT = 29, WinBattle = 30, BattlePassEvent = 31, CompleteWish = 32, UpgradeLevelSomeHero = 33, UpgradeTierMap = 34,
    OpenPuzzleBoxFixed = 35, OpenEventUniverse = 36, ConstructionGetMore = 37, AddOrRemoveWorker = 38,
    UpgradeAnyConstructionInList = 39, UpgradeDoneAnyConstructionInList = 40, BattlePassSpinNotEnough = 41, CompleteTutorial = 42,
    BuildConstruction = 43, BuildConstructionDone = 44, UpgradeConstruction = 45, UpgradeConstructionDone = 46,
    UpgradeConstructionDoneAfterHideView = 47, UpgradeConstructionDoneAndBuyPackage = 48, EvolutionCrystalNotEnough = 49,
    HeroNotOwnership = 50, PuzzlePart = 51, ResearchExperiment = 52, UpgradeSkillNotEnough = 53, UpgradeHeroNotEnough = 54,
    UpgradeMachineConstruction = 55, UpgradeMachineConstructionAndBuyPackage = 56, WhenListener = 57, Loots = 58, Progress = 59,
    Reset = 60, Granting = 61, Transfer = 62, Rename = 63, Product = 64, Slotmachine = 65, Accumulate = 66,
    TotalUpgradeMachineConstruction = 67, AutomateConstruction = 68, UpgradeTierConstructionMainVillage = 69,
    UpgradeTierTypeConstruction = 70, BattleXTimesArena = 71, SkipXMinMainVillage = 72, AnyPurchase = 73, CompleteEventRank = 74,
    CompleteEventRacingRank = 75, CompleteMission = 76, UpgradeDoneAnyConstruction = 77, SkipXMinTimeMachine = 78, Purchase = 79,
    ClaimIdle = 80, NewHero = 81, AnyTimeMachine = 82, TimeMachine = 83, Start = 84, WinArena = 85, WinStageAdventure = 86,
    KillBossBossRaid = 87, Event = 88,
}

/// <summary>Timed offers, and selectors that stand for groups of them.</summary>
public enum PackageType
{
    /// <summary>
    /// None lies far below the rest, and -1 belongs to OnlyOne; an unset field reads as Starter.
    /// The values leave wide gaps, and C# casts a number from such a gap, say 500, without an
    /// error.
    /// </summary>
    None = -99999999, OnlyOne = -1, Starter = 0, Map3P1 = 1, Map3P2 = 2, Map4P1 = 3, Map4P2 = 4, Map4P3 = 5, Map5P1 = 6,
    Map5P2 = 7, Map5P3 = 8, Map6P1 = 9, Map6P2 = 10, Map6P3 = 11, Autumn1 = 12, Autumn2 = 13, Autumn3 = 14, Autumn4 = 15,
    Autumn5 = 16, Autumn6 = 17, Map7P1 = 18, Map7P2 = 19, Map7P3 = 20, Map8P1 = 21, Map8P2 = 22, Map8P3 = 23, Forge1 = 24,
    Forge2 = 25, Forge3 = 26, Forge4 = 27, Forge5 = 28, Forge6 = 29, Map9P1 = 30, Map9P2 = 31, Map9P3 = 32, Map9P4 = 33,
    SkyIsland1 = 34, SkyIsland2 = 35, SkyIsland3 = 36, SkyIsland4 = 37, SkyIsland5 = 38, SkyIsland6 = 39, FirstPurchase = 40,
    AutumnOrangeElixir = 41, AutumnSkillUpgrade = 42, ForgeGrayElixir = 43, ForgeSkillUpgrade = 44, ForgeLandCertificate = 45,
    /// <summary>
    /// The numbers in these names skip 2, 10, 11, 18 and 19, so the value can't be reckoned from
    /// them: ProfitBooster12 is 58, while 49 + 12 = 61 is ProfitBooster15.
    /// </summary>
    SkyIslandGoldenElixir = 46, SkyIslandSkillUpgrade = 47, SkyIslandCrystal = 48, ProfitBooster0 = 49, ProfitBooster1 = 50,
    ProfitBooster3 = 51, ProfitBooster4 = 52, ProfitBooster5 = 53, ProfitBooster6 = 54, ProfitBooster7 = 55, ProfitBooster8 = 56,
    ProfitBooster9 = 57, ProfitBooster12 = 58, ProfitBooster13 = 59, ProfitBooster14 = 60, ProfitBooster15 = 61,
    ProfitBooster16 = 62, ProfitBooster17 = 63, ProfitBooster20 = 64, ProfitBooster21 = 65, ProfitBooster22 = 66,
    /// <summary>
    /// From Map10 to Map16 each map has four parts in a row, so part k of map n is 70 + 4 * (n -
    /// 10) + k - 1: Map13P3 is 70 + 12 + 2 = 84.
    /// </summary>
    ProfitBooster23 = 67, ProfitBooster24 = 68, ProfitBooster25 = 69, Map10P1 = 70, Map10P2 = 71, Map10P3 = 72, Map10P4 = 73,
    Map11P1 = 74, Map11P2 = 75, Map11P3 = 76, Map11P4 = 77, Map12P1 = 78, Map12P2 = 79, Map12P3 = 80, Map12P4 = 81, Map13P1 = 82,
    Map13P2 = 83, Map13P3 = 84, Map13P4 = 85, Map14P1 = 86, Map14P2 = 87, Map14P3 = 88, Map14P4 = 89, Map15P1 = 90, Map15P2 = 91,
    Map15P3 = 92, Map15P4 = 93, Map16P1 = 94, Map16P2 = 95, Map16P3 = 96, Map16P4 = 97, PuzzlePart1 = 98, PuzzlePart2 = 99,
    /// <summary>
    /// The selectors from AllHero to Fixed stand in the midst of the offers, so a test by range,
    /// such as 1000 and above, takes in both.
    /// </summary>
    NewStarter = 900, BattlePassSpin = 901, AllHero = 1000, AllStarter = 1001, Pool = 1002, Fixed = 1003, PiggyBankAutumn = 10000,
    PiggyBankForge = 10001, PiggyBankSkyIsland = 10002, GoldenBoostAutumn = 10003, GoldenBoostForge = 10004,
    GoldenBoostSkyIsland = 10005, Sea1 = 40000, Sea2 = 40001, Sea3 = 40002, Sea4 = 40003, Sea5 = 40004, Sea6 = 40005,
    SeaGrayElixir = 40006, SeaSkillUpgrade = 40007, SeaLandCertificate = 40008, PiggyBankSea = 40009, GoldenBoostSea = 40010,
    Forest1 = 50000, Forest2 = 50001, Forest3 = 50002, Forest4 = 50003, Forest5 = 50004, Forest6 = 50005, Forest7 = 50006,
    Forest8 = 50007, Forest9 = 50008, Forest10 = 50009, ForestGoldenElixir = 50010, ForestSkillUpgrade = 50011,
    ForestCrystal = 50012, PiggyBankForest = 50013, GoldenBoostForest = 50014, Forest1P1 = 50015, Forest1P2 = 50016,
    Forest1P3 = 50017, Forest1P4 = 50018, Forest1P5 = 50019, Forest1P6 = 50020, Forest1P7 = 50021, Forest2P1 = 50022,
    Forest2P2 = 50023, Forest2P3 = 50024, Forest2P4 = 50025, Forest2P5 = 50026, Forest2P6 = 50027, Forest2P7 = 50028,
    Forest2P8 = 50029, Forest2P9 = 50030, Forest2P10 = 50031, Forest2P11 = 50032, Forest2P12 = 50033, Forest2P13 = 50034,
    Forest3P1 = 50035, Forest3P2 = 50036, Forest3P3 = 50037, Forest3P4 = 50038, Forest3P5 = 50039, Forest3P6 = 50040,
    Forest3P7 = 50041, Wish1 = 60000, Wish2 = 60001, Wish3 = 60002, Wish4 = 60003, Wish5 = 60004, Wish6 = 60005, Wish7 = 60006,
    Wish8 = 60007, Wish9 = 60008, Wish10 = 60009, Wish11 = 60010, PiggyBankWish = 60011, GoldenBoostWish = 60012,
    /// <summary>
    /// The Dragon parts are laid out like those of Forest, in runs of 7, 13 and 7, each 19985
    /// higher: Forest2P3 is 50024 and Dragon2P3 is 70009.
    /// </summary>
    WishGoldenElixir = 60013, WishSkillUpgrade = 60014, Dragon1P1 = 70000, Dragon1P2 = 70001, Dragon1P3 = 70002,
    Dragon1P4 = 70003, Dragon1P5 = 70004, Dragon1P6 = 70005, Dragon1P7 = 70006, Dragon2P1 = 70007, Dragon2P2 = 70008,
    Dragon2P3 = 70009, Dragon2P4 = 70010, Dragon2P5 = 70011, Dragon2P6 = 70012, Dragon2P7 = 70013, Dragon2P8 = 70014,
    Dragon2P9 = 70015, Dragon2P10 = 70016, Dragon2P11 = 70017, Dragon2P12 = 70018, Dragon2P13 = 70019, Dragon3P1 = 70020,
    Dragon3P2 = 70021, Dragon3P3 = 70022, Dragon3P4 = 70023, Dragon3P5 = 70024, Dragon3P6 = 70025, Dragon3P7 = 70026,
    GoldenBoostDragon = 71000, Mining = 80000, TimeTicketGetmore = 80001, GoldenBoostNew = 80002, All = 99999999,
}

/// <summary>Where an outfit comes from.</summary>
public enum SkinRequireType
{
    /// <summary>
    /// An unset field reads as PuzzleEvent, not None. PuzzleEvent and BattlePassEvent are 24 and 31
    /// in RequireType, but 0 and 1 here.
    /// </summary>
    None = -1, PuzzleEvent = 0, BattlePassEvent = 1, UniverseName = 2,
}

/// <summary>Features that the game server can lock for one player.</summary>
public enum Granting
{
    /// <summary>
    /// The numbers count up and are no bit flags: Purchase | CloudSave would be 1 | 2 = 3, which is
    /// Arena. Several locks at once need a collection.
    /// </summary>
    None = 0, Purchase = 1, CloudSave = 2, Arena = 3, FirebaseTracking = 4, AppsflyerTracking = 5, OceanTracking = 6,
}
