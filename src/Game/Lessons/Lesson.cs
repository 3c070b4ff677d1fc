namespace Brindlemoor.Game;

/// <summary>
/// All lessons by name, in the order in which a player has them. The numbers are stored, and texts begin with them. They are no
/// constants, so that <c>check</c> can tell a name from a plain number in the compiled game.
/// </summary>
public static class Lesson
{
    // Kindle: first steps.
    public static readonly int
        ColdNight = 101, FirstFire = 1, WarmHands = 200, BuildSawmill = 2, SawmillRises = 201, FirstLevels = 3,
        FirstWorkers = 4, BackToSawmill = 401, WatchSawyer = 5;

    // Kindle: meals.
    public static readonly int
        HungryEyes = 6, BuildCanteen = 7, CanteenRises = 701, FirstCook = 8, PotFills = 9, HotMeals = 1000, FirstMeal = 10;

    // Kindle: hunting.
    public static readonly int
        FoodIsGone = 1100, BuildLodge = 11, LodgeRises = 1101, FirstHunter = 12;

    // Kindle: tasks.
    public static readonly int
        Tasks = 13, FirstTask = 16, LastTasks = 29;

    // Kindle: beds.
    public static readonly int
        MoreBeds = 17, ToTheCottage = 1701;

    // Kindle: road.
    public static readonly int
        RoadButton = 33, VillageReward = 30, NothingToCount = 3000, Farewell = 3001, OntoTheRoad = 31;

    // Kindle: camera.
    public static readonly int
        ComeCloser = 1800, ZoomIn = 18, HeWaved = 1801, StepBack = 1900, ZoomOut = 19, AllOfKindle = 1901;

    // Kindle: fire.
    public static readonly int
        ColdEvening = 1401, HotterFire = 14, WarmMorning = 2500, SaveWood = 25;

    // Kindle: needs.
    public static readonly int
        SupperTime = 2200, ThePeople = 22, ThreeNeeds = 2300, PeopleAgain = 2302, WhoLacksWhat = 23, RedFirst = 2301;

    // Kindle: day.
    public static readonly int
        Midnight = 2400, TheClock = 24, WhatIsLeft = 2401;

    // Kindle: overtime.
    public static readonly int
        NightShift = 1500, FirstOvertime = 15;

    // Statistics.
    public static readonly int
        ProductionChain = 26, ThinSpot = 2600;

    // Haymoor: needs.
    public static readonly int
        ColderHere = 2700, WhoIsCold = 27;

    // Shortages.
    public static readonly int
        GetMore = 32;

    // Haymoor: hay.
    public static readonly int
        SpareHands = 2800, HayMakers = 28;

    // Heroes.
    public static readonly int
        FirstHeroCard = 4000, WimWakes = 4100, WimsPlace = 41, SecondPlace = 42, HeroesOpen = 43;

    // Battles.
    public static readonly int
        ColdLetter = 405, BattleButton = 45, FirstBattle = 1000001, BailiffsHat = 1000002, BattleEndNext = 1100002,
        SwapHeroes = 1000009, AutoSkill = 1000010, FolkTogether = 1000011, BattleSpeed = 1000013;

    // Haymoor: hospital.
    public static readonly int
        SomebodyFaints = 4400, CarryHim = 44, PinkAgain = 4600, ReadTheVillage = 46, SoupOrBed = 4601;

    // Shop.
    public static readonly int
        ShopOpens = 34;

    // Time machine.
    public static readonly int
        SkipTheWait = 5100, FreeTimeMachine = 5000, PickTimeMachine = 5001, UseTimeMachine = 5002;

    // Links in the settings: only marks that their gift was given.
    public static readonly int
        CommunityChat = 20, CommunityPage = 21;

    // Elixir.
    public static readonly int
        LampSweats = 1000003, ElixirTalk = 1000004;

    // Side tasks.
    public static readonly int
        SideTasks = 8000001;

    // Raid.
    public static readonly int
        RaidOpens = 400001, LargeOnes = 400101, ToTheRaid = 400002, RaidPage = 400201, RaidBegin = 400003, VeryTall = 400301,
        RaidStart = 400004;

    // Mine.
    public static readonly int
        MineOpens = 500001, GoatInAHole = 500101, ToTheMine = 500002, SoilAndRock = 500201, OldBuckles = 500003,
        TheBomb = 500004, SmithsMoney = 500401, ThrowIt = 500005, NotForWim = 500501, BackToTheMine = 510001,
        MineCardAgain = 510002;

    // Puzzle.
    public static readonly int
        TornPhotograph = 600001, WhoDoesThat = 600101, FirstPicture = 600002, FirstBox = 600003, RealPieces = 600201,
        SwapTwice = 600004, TwiceHere = 600301, LeaveExchange = 600005, WhoIsInIt = 600401, PuzzleRewards = 600006;

    // Garden.
    public static readonly int
        WarmSmell = 800101, OldFriends = 800001, TheyRest = 800201, MeetAFriend = 800002, WhatSheDoes = 800003,
        FindFragments = 800004;

    // Adventure.
    public static readonly int
        AdventureStart = 2000001;

    // Contests.
    public static readonly int
        SevenDays = 9000001, PiggyRace = 10000001, FruitRace = 10000002, BeerRace = 10000003;

    // Arena.
    public static readonly int
        ToTheArena = 3000002, ArenaCard = 3000006, Defenders = 3000003, LightSleepers = 3100003, SaveDefence = 3020003,
        YourSize = 3100004, FirstDuel = 3000004, TheLadder = 3000005, SeeUsFromHere = 3100005, ScrollTheLadder = 3030005,
        SeasonPage = 3010005, TheBigOne = 3110005, NextMedal = 3020005, UpTheLadder = 3120005;

    // Side villages.
    public static readonly int
        OvenDoor = 10000;

    // Goldenacre.
    public static readonly int
        LunchForAHundred = 11001, FirstWheat = 10001, StallsOpen = 11003, FirstBuyer = 10003, BuyerWalks = 10004,
        CiderPress = 11005, FirstOrb = 10005, HarvestBook = 11006, FirstPage = 10006;

    // Cinderpit.
    public static readonly int
        ThousandBlades = 21001, FirstBones = 20001, LunchInAsh = 21002, FirstPotatoes = 20002, LuckyBellows = 21004,
        FirstPull = 20004, SmithsLore = 21005, FirstLore = 20005;

    // Loftholm.
    public static readonly int
        IslandOnARope = 31001, FirstGems = 30001, DigALittle = 31002, GemLevels = 30002, BackToTheGems = 30102,
        BalloonQueue = 31004, FirstStall = 30004, BalloonLands = 30003, Weathercock = 31005, FirstTurn = 30005,
        WordsOnTheWind = 31006, FirstWind = 30006, EngineWakes = 30009, EngineSings = 31011, WindTheEngine = 30011,
        TiredEngine = 31008, BackToTheEngine = 30108, StartAfresh = 30008, SecondWinds = 31010, BackToTheWinds = 30110,
        LastingGain = 30010, NextTier = 31012, HigherGently = 30012;

    // Saltwick.
    public static readonly int
        WhyHats = 41001, FirstDriftwood = 40001, MadeOnTheSide = 40006, BackToTheYard = 41006, SeaPotatoes = 41002,
        PlantThem = 40002, FishingWheel = 41004, FirstCast = 40004, HarbourTricks = 41005, FirstTrick = 40005;

    // Hexwood.
    public static readonly int
        OldHexwoodTalk = 51001, OldHexwoodField = 50001, OldHexwoodStalls = 51004, OldHexwoodMarket = 50004,
        OldHexwoodWheelTalk = 51005, OldHexwoodWheel = 50005, OldHexwoodSkillTalk = 51006, OldHexwoodSkill = 50006,
        WoodPays = 5100001, WoodRewards = 5000001, BuildBrambles = 5000002, BramblesReady = 5000103, PickByHand = 5000003,
        LetItGrow = 5000104, RaiseBrambles = 5000004, NoMorePicking = 5000106, HeroPicks = 5000006, StoneWakes = 5000107,
        MeetTheKeeper = 5000007, HeroRises = 5000005, ProudBrambles = 5000105;

    // Drakesmouth.
    public static readonly int
        FortyEggs = 7100001, EggRewards = 7000001, BuildQuarry = 7000002, QuarryReady = 7000103, ClaimByHand = 7000003,
        MoreStones = 7000104, RaiseQuarry = 7000004, RunsItself = 7000106, HeroTakesOver = 7000006, StatueWakes = 7000107,
        MeetTheGuardian = 7000007, NurseRises = 7000005, EggsApplaud = 7000105, DragonWords = 71006, FirstDragonWord = 70006;

    // Moonmeadow.
    public static readonly int
        JustAfterBedtime = 61001, FirstFlowers = 60001, StarWheel = 60003, MoonPage = 61004, FirstMoonPage = 60004,
        OldMoonWheelTalk = 61005, OldMoonWheel = 60005, OldMoonSkillTalk = 61006, OldMoonSkill = 60006;

    // Moon Shrine.
    public static readonly int
        SomethingGiggled = 6000101, ToTheShrine = 6000002, ShyGhost = 6000003, CrystalsGrow = 6000104, FirstWish = 6000005,
        WishBoard = 6000105, GhostExplains = 6000006, FirstSlot = 6000007, BuyAGhost = 6000008, PlaceAGhost = 6000009;
}
