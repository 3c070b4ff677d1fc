/*
 * Gives each reason for a gain or an expense a fixed number, written out so that a member put in
 * between shifts none of the others.
 */
namespace Brindlemoor.Game;

/// <summary>Why the player gains or spends something.</summary>
public enum Location
{
    /// <summary>
    /// None is 0, so a field that was never set reads as no reason. No member has 4; a cast of 4
    /// still succeeds and prints as "4".
    /// </summary>
    None = 0, Reward = 1, Consume = 2, Purchase = 3, UpgradeTier = 5, UpgradeMachine = 6, UpgradeHero = 7, UpgradeStar = 8,
    Upgrade = 9, BuildConstruction = 10, Chest = 11, StartMap = 12, Evolve = 13, Gacha = 14, Market = 15, TimeTicket = 16,
    IdleElixir = 17, FinishNow = 18, Package = 19, TimeMachine = 20, Gem = 21, Mission = 22, Map = 23, Offline = 24, Stranger
    = 25, Ads = 26, GiftCode = 27, NotEnoughResource = 28, SlotMachine = 29, DailyReward = 30, DailyRewardMilestone = 31,
    Bazaar = 32, EndEvent = 33, SpecialEvent = 34, Free = 35, ReduceTime = 36, RacingGift = 37, ChestAutomate = 38, Milestone
    = 39, BaseDuring = 43, ShopPuzzleBox = 45, PuzzleExchange = 46, PuzzleRewardCompleteImage = 48, BattlePassRewardClaimAll =
    52, BattlePassBuyLevel = 53, BattlePassExtraLevel = 54, Battle = 56, FirstPurchase = 57, BattlePassTask = 60, Progress =
    69, Puzzle = 70, AdventureExchange = 79, Reset = 81, ArenaBuyEnergy = 82, ArenaFindTarget = 83, ArenaShopDaily = 84,
    /// <summary>
    /// The order of the lines isn't that of the numbers: 91 comes after 95 here. A member added
    /// without a number takes its predecessor's plus one, so behind CompleteTaskUniverse it would
    /// be 92, but behind DailyRussia 96.
    /// </summary>
    ArenaShopExclusive = 85, DailyRussia = 95, CompleteTaskUniverse = 91, CompleteWish = 97, MoonPriestess = 98, MoonPriestessGhost = 99,
    RushSevenDayMilestone = 100, RushSevenDayEndEvent = 101, CityRaceMilestone = 102, CityRaceRewardEndEvent = 103,
    AchievementsHero = 105, AchievementsSkin = 106, ShopGearBox = 109, EndStage = 111, MiningTool = 112, MiningBoard = 113,
    AdsSkipStage = 114, BossRaid = 115, Mail = 116, ArenaRefresh = 117, MoonPriestessRefresh = 118, SoarToTheNewHeight = 119,
    AdventureStart = 121, ArenaWin = 123, ArenaLose = 124, Adventure = 125, RushSevenDay = 128, InfoAutomate = 129,
    NotEnoughRenovate = 130, AutomateAdsElixir = 132, WeeklyEndEvent = 134, WeeklyMilestone = 135, WeeklyMission = 136, Garden
    = 137, DailyBenefit = 138, ArenaDailyReward = 140, UpdateVersion = 141, Boost = 142,
}
