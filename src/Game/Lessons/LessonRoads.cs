using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>Which lesson follows another at once, and which begin by themselves when the player has nothing else before him.</summary>
static class LessonRoads
{
    /// <summary>Each leads to the one behind it without letting the player go.</summary>
    static readonly int[][] Roads =
    [
        [ColdNight, FirstFire, WarmHands], [BuildSawmill, SawmillRises, FirstLevels], [WatchSawyer, HungryEyes, BuildCanteen, CanteenRises, FirstCook], [PotFills, HotMeals],
        [BuildLodge, LodgeRises, FirstHunter], [ToTheCottage, MoreBeds],
        [ColdEvening, HotterFire], [SupperTime, ThePeople, ThreeNeeds, PeopleAgain, WhoLacksWhat, RedFirst], [Midnight, TheClock, WhatIsLeft], [NightShift, FirstOvertime],
        [ProductionChain, ThinSpot], [ComeCloser, ZoomIn, HeWaved, StepBack, ZoomOut, AllOfKindle],
        [NothingToCount, Farewell, OntoTheRoad],
        [SpareHands, HayMakers], [SomebodyFaints, CarryHim, PinkAgain], [FirstHeroCard, WimWakes, WimsPlace], [ColdLetter, BattleButton],
        [LunchForAHundred, FirstWheat], [ThousandBlades, FirstBones], [LunchInAsh, FirstPotatoes], [IslandOnARope, FirstGems], [DigALittle, GemLevels], [WhyHats, FirstDriftwood],
        [SeaPotatoes, PlantThem], [JustAfterBedtime, FirstFlowers], [WarmSmell, OldFriends, TheyRest, MeetAFriend, WhatSheDoes],
    ];

    public static readonly IReadOnlyDictionary<int, int> Next = Roads.SelectMany(static road => road.Zip(road.Skip(1))).ToDictionary(static step => step.First, static step => step.Second);

    /// <summary>These go on from one screen to the next. Whoever skips one of them wants none of those behind it.</summary>
    static readonly int[][] Tours = [[RaidOpens, LargeOnes, ToTheRaid, RaidPage, RaidBegin, VeryTall, RaidStart]];

    /// <summary>What a lesson leads to without letting the player go.</summary>
    public static IEnumerable<int> After(int lesson)
    {
        if (Array.Find(Tours, tour => tour.Contains(lesson)) is { } tour) return tour.SkipWhile(one => one != lesson).Skip(1);
        List<int> road = [];
        while (Next.TryGetValue(lesson, out lesson)) road.Add(lesson);
        return road;
    }

    /// <summary>Lessons that ask for what is done already. Some needn't be due for that.</summary>
    public static readonly (int[] Lessons, Func<bool> IsDone, bool IsEver)[] FoundOut =
    [
        ([ColdEvening, HotterFire], static () => DataManager.Save.Furnace.State == FurnaceType.Boost, false),
        ([ComeCloser, ZoomIn, HeWaved, StepBack, ZoomOut, AllOfKindle], static () => Camera.Main is { } eye && eye.Get<PinchCamera>() is { HasTurned: true }, false),
        // Whoever opens the clock by himself needs nobody to show it to him, however early that is.
        ([Midnight, TheClock, WhatIsLeft], static () => DataManager.Save.Map.Id == 0 && GameScene.Instance is { } scene && scene.IsShow<UIClock>(), true),
        ([SpareHands, HayMakers], static () => SOConstruction.Instance?.GetOnly(ConstructionType.GrassCutter) is { Save.Lock: false, Actors.Count: > 0 }, false),
        ([WimsPlace], static () => DataManager.Live.Config is var config && DataManager.Save.HeroNormal.TryGetHeroSave(config.Tutorial_HeroIdHero, out var wim)
            && wim.Level >= config.Tutorial_LevelHeroInUpgradeTut, false),
        ([SecondPlace], static () => SOConstruction.Instance?.GetOnly(ConstructionType.GrassCutter) is { } meadow && (meadow.Actors.Count > 1 || meadow.FindAvailable() < 0), false),
    ];

    /// <summary>The player has done by himself all that a lesson asks for.</summary>
    public static bool IsFoundOut(int lesson) => Array.Exists(FoundOut, known => known.Lessons is [var only] && only == lesson && known.IsDone());

    /// <summary>
    /// The first of these that may begin does so when no window is open: after a restart too, wherever a road was left. Others
    /// begin at a tap, or when their village has something to show.
    /// </summary>
    public static readonly int[] ByThemselves =
    [
        FirstFire, WarmHands, BuildSawmill, SawmillRises, FirstLevels, BackToSawmill, WatchSawyer, HungryEyes, BuildCanteen, CanteenRises, FirstCook, PotFills, HotMeals, FirstMeal,
        FoodIsGone, BuildLodge, LodgeRises, FirstHunter, Tasks, FirstTask,
        HotterFire, ThePeople, PeopleAgain, ThreeNeeds, WhoLacksWhat, RedFirst, TheClock, WhatIsLeft, FirstOvertime,
        ZoomIn, HeWaved, StepBack, ZoomOut, AllOfKindle, NothingToCount, Farewell, OntoTheRoad,
        ColderHere, SpareHands, HayMakers, FirstHeroCard, WimWakes, WimsPlace, SecondPlace, HeroesOpen, ColdLetter, BattleButton, PinkAgain, ShopOpens,
        LunchForAHundred, FirstWheat, ThousandBlades, FirstBones, LunchInAsh, FirstPotatoes, IslandOnARope, FirstGems, BackToTheGems, WhyHats, FirstDriftwood, BackToTheYard, SeaPotatoes,
        PlantThem, JustAfterBedtime, FirstFlowers,
    ];

    /// <summary>These only show what lies in an open window. Whoever closes it, or does something else there, knows his way.</summary>
    public static readonly IReadOnlySet<int> Shown = new HashSet<int>
    {
        ProductionChain, ThinSpot, Lesson.GetMore, ThreeNeeds, WhoLacksWhat, RedFirst, WhatIsLeft,
    };

    /// <summary>These show nothing: others wait until they were had.</summary>
    public static readonly IReadOnlySet<int> Silent = new HashSet<int> { FirstHeroCard, HeroesOpen, BattleButton, ShopOpens, OvenDoor, EngineWakes };

    /// <summary>From then on in the day a look at the village no longer waits until all rewards are taken.</summary>
    const int Afternoon = 15;

    static readonly TimeSpan Near = TimeSpan.FromSeconds(25);

    /// <summary>These wait for their hour, or until their village has something to show.</summary>
    public static readonly (int Lesson, Func<bool> IsDue)[] InTime =
    [
        // Whoever left the list of tasks without going anywhere.
        (ToTheCottage, static () => IsAfter(0, 18)),
        // Not before the cold of the night has come.
        (ColdEvening, static () => IsAfter(0, 19, 31)), (SupperTime, static () => IsAfter(0, 21)),
        // Each night has one thing to learn, and time to try it before the next. A new fire is looked at before that.
        (NightShift, static () => IsSmallHours || IsAfter(0, 22) && (IsBrokenOff(NightShift) || !IsNewFireNear)),
        // Everybody leaves his work at once, and one may wonder who told them. In a storm one has other cares.
        (Midnight, static () => DataManager.Save.TimeModel is { Day: > 0, Model.State: StateType.Eat } && !SOTemperatureSnowStorm.IsNear),
        // There is somebody at work to be looked at, and the evening is far.
        (ComeCloser, static () => DataManager.Save.TimeModel.Model is { State: StateType.Work, Hour: >= 9 and < 18 and var hour } && !SOTemperatureSnowStorm.IsNear
            && (!IsRewardWaiting || hour >= Afternoon)),
        (SomebodyFaints, static () => SOHospitalLessons.FindPatient() != null), (LampSweats, static () => true),
    ];

    static FurnaceConstruction? Furnace => SOConstruction.Instance?.GetOnly(ConstructionType.Furnace) as FurnaceConstruction;

    /// <summary>The furnace will have grown before the clock would have to wait for a lesson.</summary>
    static bool IsNewFireNear => Furnace?.Save is { IsInUpgrade: true } fire && fire.Time - DateTimeManager.NowUtc < Near;

    /// <summary>What is done for it can't be taken while a lesson speaks.</summary>
    public static bool IsRewardWaiting => DataManager.Save.Mission is var tasks && tasks.Top.Exists(index => tasks.List[index].State == MissionState.Complete);

    /// <summary>Past midnight enough of the night is left to try what it teaches. Whoever is kept from that hears it on the next one.</summary>
    static bool IsSmallHours => DataManager.Save.TimeModel is { Day: > 0, Model.Hour: < 3 };

    static bool IsBrokenOff(int lesson) => DataManager.Save.Tutorial.BrokenOff == lesson;

    /// <summary>From a day of the village on, at that hour or later.</summary>
    static bool IsAfter(int day, int hour, int minute = 0) => DataManager.Save.TimeModel is { Model: { } now } time && time.Day >= day && now.TotalMinutes >= hour * 60 + minute;
}
