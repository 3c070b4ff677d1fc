/*
 * Names the kinds of requirement, the key by which SOConditionSystemBase finds the SOConditionBase
 * that answers a RequireData. A kind for which no condition is registered logs an error in
 * CheckCondition and counts as not met. If two conditions claim the same kind, the first one
 * registered stays and the other is reported.
 */
namespace Brindlemoor.Game;

/// <summary>What a player can be asked to do or reach.</summary>
public enum RequireType
{
    /// <summary>
    /// The numbers are written out, so the order of the names doesn't matter, but a new kind needs
    /// a number of its own. Zero is UpgradeTier, so a RequireType that nobody has set reads as
    /// UpgradeTier and not as None.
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
    /// <summary>
    /// SOConditionUpgradeMachineConstruction answers for UpgradeMachine, 3, and not for the 55
    /// here.
    /// </summary>
    UpgradeMachineConstruction = 55, UpgradeMachineConstructionAndBuyPackage = 56, WhenListener = 57, Loots = 58, Progress = 59,
    Reset = 60, Granting = 61, Transfer = 62, Rename = 63, Product = 64, Slotmachine = 65, Accumulate = 66,
    TotalUpgradeMachineConstruction = 67, AutomateConstruction = 68, UpgradeTierConstructionMainVillage = 69,
    UpgradeTierTypeConstruction = 70, BattleXTimesArena = 71, SkipXMinMainVillage = 72, AnyPurchase = 73, CompleteEventRank = 74,
    CompleteEventRacingRank = 75, CompleteMission = 76, UpgradeDoneAnyConstruction = 77, SkipXMinTimeMachine = 78, Purchase = 79,
    ClaimIdle = 80, NewHero = 81, AnyTimeMachine = 82, TimeMachine = 83, Start = 84, WinArena = 85, WinStageAdventure = 86,
    KillBossBossRaid = 87, Event = 88,
}
