using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

// Which lessons and announcements belong to which map or theme.
static partial class Constant
{
    /// <summary>Lessons of each map; whoever has left it has had them.</summary>
    public static readonly IReadOnlyDictionary<int, int[]> TutorialMap = new Dictionary<int, int[]>
    {
        [0] = [
            ColdNight, FirstFire, WarmHands, BuildSawmill, SawmillRises, FirstLevels, FirstWorkers, BackToSawmill,
            WatchSawyer, HungryEyes, BuildCanteen, CanteenRises, FirstCook, PotFills, HotMeals, FirstMeal, FoodIsGone,
            BuildLodge, LodgeRises, FirstHunter, Tasks, FirstTask, LastTasks, VillageReward, NothingToCount, Farewell,
            OntoTheRoad, ToTheCottage, MoreBeds, ComeCloser, ZoomIn, HeWaved, StepBack, ZoomOut, AllOfKindle, RoadButton,
            HotterFire, ColdEvening, ThePeople, SupperTime, ThreeNeeds, WhoLacksWhat, RedFirst, PeopleAgain, Midnight,
            TheClock, WhatIsLeft, NightShift, FirstOvertime, SaveWood, WarmMorning,
        ],
        [1] = [
            ProductionChain, ThinSpot, ColderHere, WhoIsCold, SpareHands, HayMakers, FirstHeroCard, WimWakes, WimsPlace,
            SecondPlace, HeroesOpen, SomebodyFaints, CarryHim, PinkAgain, ReadTheVillage, SoupOrBed, BattleButton,
            ColdLetter, Lesson.GetMore, FirstBattle, BailiffsHat, BattleEndNext, SwapHeroes, LampSweats, ElixirTalk, SideTasks,
            ShopOpens, PiggyRace,
        ],
        [2] = [
            AdventureStart, SevenDays, FruitRace, ToTheArena, ArenaCard, Defenders, LightSleepers, SaveDefence, YourSize,
            FirstDuel, TheLadder, SeeUsFromHere, SeasonPage, TheBigOne, NextMedal, UpTheLadder,
        ],
        [3] = [BeerRace],
    };

    /// <summary>Features that open on each map.</summary>
    public static readonly IReadOnlyDictionary<int, FeatureUnlockType[]> FeatureMap = new Dictionary<int, FeatureUnlockType[]>
    {
        [1] = [FeatureUnlockType.Heroes, FeatureUnlockType.SideQuest2, FeatureUnlockType.CityRacePiggy,
            FeatureUnlockType.SevenDay],
        [2] = [FeatureUnlockType.CityRaceFruit, FeatureUnlockType.achievement, FeatureUnlockType.Arena],
        [3] = [FeatureUnlockType.CityRaceBear, FeatureUnlockType.Villager],
    };

    /// <summary>Lessons that are had once a side village of the theme has closed.</summary>
    public static readonly IReadOnlyDictionary<RemoteEventType, int[]> TutorialCompleteEvent = new Dictionary<RemoteEventType, int[]>
    {
        [RemoteEventType.Autumn] = [
            LunchForAHundred, FirstWheat, StallsOpen, FirstBuyer, BuyerWalks, CiderPress, FirstOrb, HarvestBook, FirstPage,
        ],
        [RemoteEventType.Forge] = [
            ThousandBlades, FirstBones, LunchInAsh, FirstPotatoes, LuckyBellows, FirstPull, SmithsLore, FirstLore,
        ],
        [RemoteEventType.SkyIsland] = [
            IslandOnARope, FirstGems, DigALittle, GemLevels, BalloonQueue, FirstStall, Weathercock, FirstTurn,
            WordsOnTheWind, FirstWind, TiredEngine, StartAfresh, SecondWinds, LastingGain, EngineSings, WindTheEngine,
            NextTier, HigherGently,
        ],
        [RemoteEventType.Sea] = [
            WhyHats, FirstDriftwood, MadeOnTheSide, SeaPotatoes, PlantThem, FishingWheel, FirstCast, HarbourTricks,
            FirstTrick,
        ],
        [RemoteEventType.Forest] = [
            WoodPays, WoodRewards, BuildBrambles, BramblesReady, PickByHand, RaiseBrambles, LetItGrow, HeroPicks,
            NoMorePicking, MeetTheKeeper, StoneWakes, HeroRises, ProudBrambles,
        ],
        [RemoteEventType.Wish] = [
            JustAfterBedtime, FirstFlowers, MoonPage, FirstMoonPage, OldMoonWheelTalk, OldMoonWheel, OldMoonSkillTalk,
            OldMoonSkill, SomethingGiggled, ToTheShrine, ShyGhost, CrystalsGrow, FirstWish, WishBoard, GhostExplains,
            FirstSlot, BuyAGhost, PlaceAGhost,
        ],
        [RemoteEventType.Dragon] = [
            FortyEggs, EggRewards, BuildQuarry, QuarryReady, ClaimByHand, RaiseQuarry, MoreStones, HeroTakesOver, RunsItself,
            MeetTheGuardian, StatueWakes, NurseRises, EggsApplaud,
        ],
    };

    /// <summary>Lessons that are given again each time.</summary>
    public static readonly IReadOnlyDictionary<RemoteEventType, int[]> TutorialResetEvent = new Dictionary<RemoteEventType, int[]>
    {
        [RemoteEventType.SkyIsland] = [EngineWakes],
    };
}
