/*
 * Decides whether a lesson may begin now, from one table that is built when the class is first
 * used. Each entry ties a lesson to a feature, to the lesson that must have been had before it
 * and, where one is given, to a condition on the save. The table only stores those conditions;
 * they run anew at each question, so the answer follows the player's progress. Manager.Complete
 * notes the time when one of the news lessons ends, and the pacing rules measure the player's
 * pause from there.
 */
using static Brindlemoor.Game.Feature;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>When each lesson may begin: in its village, after another one, and while something else holds.</summary>
static class LessonOrder
{
    /// <summary>
    /// After is the number of the lesson that must have been had, with 0 for none. A null Holds
    /// means that there is no further condition.
    /// </summary>
    internal readonly record struct Rule(Feature Feature, int After, Func<bool>? Holds);

    /// <summary>Nobody is taught these: they are marks, or of former days. Saves and rules know them.</summary>
    public static readonly IReadOnlySet<int> Retired = new HashSet<int>
    {
        CommunityChat, CommunityPage, LastTasks, WhoIsCold, WarmMorning, SaveWood, ReadTheVillage, SoupOrBed, BattleEndNext, ElixirTalk, OldHexwoodTalk, OldHexwoodField, OldHexwoodStalls, OldHexwoodMarket, OldHexwoodWheelTalk, OldHexwoodWheel,
        OldHexwoodSkillTalk, OldHexwoodSkill, OldMoonWheelTalk, OldMoonWheel, OldMoonSkillTalk, OldMoonSkill,
    };

    /// <summary>
    /// Static fields are set in the order they are written, so Breather is still zero while Write
    /// runs. Write may therefore store conditions but must not call them.
    /// </summary>
    internal static readonly IReadOnlyDictionary<int, Rule> Rules = Write();

    /// <summary>
    /// Read through DataManager each time, so that stored conditions see the save of the moment and
    /// not the one from when the table was built.
    /// </summary>
    static DatasaveManager Save => DataManager.Save;

    /// <summary>
    /// A lesson without a rule is refused. The condition comes last, so it runs only when the
    /// feature is built and the earlier lesson was had; a null one passes, as null is not false.
    /// Whether the lesson itself was had isn't asked here: Manager.ConditionInit does that.
    /// </summary>
    public static bool Allows(int lesson) =>
        Rules.TryGetValue(lesson, out var rule) && Features.IsBuilt(rule.Feature) && (rule.After == 0 || Save.Tutorial.Has(rule.After)) && rule.Holds?.Invoke() != false;

    /// <summary>
    /// In the second village one new thing comes after the other. So many of its tasks are done meanwhile: there is time to play with
    /// what came before.
    /// </summary>
    const int TasksBeforeLetter = 8, TasksBeforeElixir = 11, TasksBeforeSideTasks = 13;
    /// <summary>
    /// The comparison is strict. In a list of 40 tasks, a Process of 34 leaves 6 and passes, while
    /// 35 leaves 5 and closes the lessons about the clock.
    /// </summary>
    const int TasksWhilePacking = 5;

    /// <summary>
    /// From map 2 on this is true without counting. Before that both the tasks and the pause are
    /// needed. Duration drops the sign: if the clock was set back and NewsAt lies an hour ahead,
    /// that counts as an hour gone by and doesn't block the player.
    /// </summary>
    static bool HasDone(int tasks) => Save.Map.Id > 1 || Save.Mission.Process >= tasks && (DateTimeManager.NowUtc - Save.Tutorial.NewsAt).Duration() >= Breather;

    /// <summary>Whoever is quick with his tasks has as long to try what was new.</summary>
    static readonly TimeSpan Breather = TimeSpan.FromMinutes(3);

    /// <summary>With the end of these the player has something new to try.</summary>
    public static readonly IReadOnlySet<int> News = new HashSet<int> { HeroesOpen, ShopOpens, BailiffsHat, LampSweats, Lesson.SideTasks };

    /// <summary>Side tasks are offered to whoever has time for them.</summary>
    public static bool IsTimeForSideTasks => Save.Tutorial.Has(LampSweats) && HasDone(TasksBeforeSideTasks);

    static bool HasHospital => SOConstruction.Instance?.GetOnly(ConstructionType.Hospital) is { Save.Lock: false };
    /// <summary>
    /// Null without a construction scene or without a meadow. Rules must allow for that, and their
    /// patterns decide whether null passes.
    /// </summary>
    static BaseConstruction? Meadow => SOConstruction.Instance?.GetOnly(ConstructionType.GrassCutter);

    static bool IsAnnounced(FeatureUnlockType feature) => Save.UnlockFeature.UnlockData.Contains(feature);
    static bool Races(CityRaceEventType race) => Save.CityRace is { Status: CityRaceStatus.Doing } running && running.EventType == race;

    /// <summary>
    /// In sets the feature and condition for all chains below it, up to the next In. Moving a chain
    /// across an In therefore changes its rules, even if its lessons stay the same.
    /// </summary>
    static Dictionary<int, Rule> Write()
    {
        var rules = new Dictionary<int, Rule>();
        var feature = Village;
        Func<bool>? holds = null;

        In(Village, static () => Save.Map.Id == 0);
        // ColdNight needs nothing, FirstFire needs ColdNight, WarmHands needs FirstFire, and so on
        // to MoreBeds.
        Chain(0, ColdNight, FirstFire, WarmHands, BuildSawmill, SawmillRises, FirstLevels, BackToSawmill, WatchSawyer, HungryEyes, BuildCanteen, CanteenRises, FirstCook, PotFills,
            HotMeals, FirstMeal, FoodIsGone, BuildLodge, LodgeRises, FirstHunter, Tasks, FirstTask, MoreBeds);
        // A side branch: once FirstLevels was had, both this lesson and BackToSawmill are open,
        // and neither waits for the other.
        Chain(FirstLevels, FirstWorkers);
        Chain(FirstTask, ToTheCottage);
        Chain(MoreBeds, RoadButton);
        // The two retired lessons stand last, so that no lesson still taught waits for them.
        Chain(MoreBeds, ColdEvening, HotterFire, NightShift, FirstOvertime, WarmMorning, SaveWood);
        Chain(HotterFire, SupperTime, ThreeNeeds, WhoLacksWhat, RedFirst);
        Chain(SupperTime, ThePeople);
        Chain(ThreeNeeds, PeopleAgain);
        Chain(MoreBeds, ComeCloser, HeWaved, StepBack, ZoomOut, VillageReward, NothingToCount, Farewell, OntoTheRoad);
        Chain(ComeCloser, ZoomIn);
        Chain(ZoomOut, AllOfKindle);
        // Whoever packs has seen many days go by.
        In(Village, static () => Save.Map.Id == 0 && Save.Mission.List.Count - Save.Mission.Process > TasksWhilePacking);
        Chain(FirstOvertime, Midnight, TheClock, WhatIsLeft);

        In(Village, static () => Save.Map.Id <= 1);
        Chain(MoreBeds, ProductionChain, ThinSpot);
        In(Village, static () => Save.Map.Id == 1);
        Chain(0, ColderHere);
        // First the meadow's sheet asks for people: what they make is lacking until then.
        In(Village, static () => Save.Map.Id == 1 && Meadow is not { Save.Lock: false, Actors.Count: 0 });
        // The negation covers the whole pattern: a missing or locked meadow passes, and so does
        // one with somebody in it. Only an open, empty one holds this back.
        Chain(HeroesOpen, Lesson.GetMore);
        In(Village, static () => Save.Map.Id == 1 && Meadow is { Save.Lock: false });
        // Here the pattern is positive, so a missing or locked meadow blocks the whole chain.
        Chain(ColderHere, SpareHands, HayMakers, SomebodyFaints, CarryHim, PinkAgain, ReadTheVillage, SoupOrBed);
        In(Heroes, static () => Save.Map.Id == 1 && Save.HeroNormal.TryGetHeroSave(DataManager.Live.Config.Tutorial_HeroIdHero, out var wim) && wim.IsCollected);
        Chain(HayMakers, FirstHeroCard, WimWakes, WimsPlace, SecondPlace, HeroesOpen);
        // In the second village the enemy writes when there is a nurse who can fight beside the first hero.
        In(Campaign, static () => IsAnnounced(FeatureUnlockType.Heroes) && (Save.Map.Id > 1 || HasHospital && (HasDone(TasksBeforeLetter) || Save.Mission.HasAskedFor(RequireType.WinBattle))));
        // Past map 1 the announcement of the heroes is enough. Before that a hospital is needed
        // too, and then either 8 tasks with the pause or a task that asks for a won battle, which
        // spares the player both count and pause.
        Chain(HeroesOpen, ColdLetter);
        In(Feature.Shop, static () => Save.Map.Id == 1 && Save.Mission.HasAskedFor(RequireType.OpenChest));
        Chain(HeroesOpen, ShopOpens);
        In(Campaign, static () => Save.Map.Id >= 1);
        Chain(ColdLetter, BattleButton);

        // Without a condition In also clears the one before, so these lessons don't inherit the
        // campaign's.
        In(Village);
        Chain(0, CommunityChat);
        Chain(0, CommunityPage);
        In(Shop);
        Chain(0, SkipTheWait, FreeTimeMachine, PickTimeMachine, UseTimeMachine);

        In(Campaign, static () => Save.BattleMap is { Map: 0, Level: 0 });
        Chain(BattleButton, FirstBattle);
        In(Campaign, static () => Save.BattleMap is not { Map: 0, Level: 0 });
        // This condition is the exact opposite of the one for FirstBattle, so none of these can
        // begin while the campaign still stands at map 0, level 0.
        Chain(FirstBattle, BailiffsHat, SwapHeroes, AutoSkill);
        Chain(0, FolkTogether);
        Chain(0, BattleEndNext);
        In(Campaign, static () => Save.BattleMap.Map > 0 || Save.BattleMap.Level >= DataManager.Live.Config.Battle_RequireSpeedUp.Y);
        // Levels are compared on map 0 only; on a later map a low level number doesn't matter.
        Chain(0, BattleSpeed);
        In(Campaign, static () => HasDone(TasksBeforeElixir));
        Chain(SwapHeroes, LampSweats, ElixirTalk);
        In(Missions, static () => Save.SideQuest.IsTracking);
        Chain(0, SideTasks);

        In(BossRaid, static () => IsAnnounced(FeatureUnlockType.BossRaid) && SOBossRaidConditionUnlock.IsReached);
        Chain(BailiffsHat, RaidOpens);
        In(BossRaid);
        // Only RaidOpens needs the announcement. Those behind it depend on their order and on the
        // feature being built, so a tour once opened can go on. Mining, puzzle, garden and arena
        // are written likewise.
        Chain(RaidOpens, LargeOnes, ToTheRaid, RaidPage, RaidBegin, VeryTall, RaidStart);
        In(Mining, static () => IsAnnounced(FeatureUnlockType.Mining));
        Chain(RaidOpens, MineOpens);
        In(Mining);
        Chain(MineOpens, GoatInAHole, ToTheMine, SoilAndRock, OldBuckles, TheBomb, SmithsMoney, ThrowIt, NotForWim);
        In(Mining, static () => Save.Tutorial.Has(OldBuckles) && !Save.Tutorial.Has(NotForWim));
        // A way back for a tour left halfway: open from OldBuckles on, and closed for good once
        // NotForWim was had.
        Chain(OldBuckles, BackToTheMine, MineCardAgain);
        In(Puzzle, static () => Save.RemotePuzzleEvent is { IsEnable: true, IsShowNewPuzzle: false } && IsAnnounced(FeatureUnlockType.Puzzle));
        Chain(0, TornPhotograph);
        In(Puzzle);
        Chain(TornPhotograph, WhoDoesThat, FirstPicture, FirstBox, RealPieces, SwapTwice, TwiceHere, LeaveExchange, WhoIsInIt, PuzzleRewards);
        In(Garden, static () => IsAnnounced(FeatureUnlockType.HeroGarden));
        Chain(0, WarmSmell);
        In(Garden);
        Chain(WarmSmell, OldFriends, TheyRest, MeetAFriend, WhatSheDoes, FindFragments);
        In(Adventure, static () => IsAnnounced(FeatureUnlockType.Adventure));
        Chain(LampSweats, AdventureStart);
        In(Feature.Arena, static () => Save.Arena.IsUnlock);
        Chain(SwapHeroes, ToTheArena);
        In(Feature.Arena);
        Chain(ToTheArena, ArenaCard, Defenders, LightSleepers, SaveDefence, YourSize, FirstDuel, TheLadder, SeeUsFromHere, ScrollTheLadder, SeasonPage, TheBigOne, NextMedal, UpTheLadder);
        In(SevenDay, static () => Save.SevenDay.IsEnable);
        Chain(0, SevenDays);
        In(CityRace, static () => Races(CityRaceEventType.Piggy));
        Chain(0, PiggyRace);
        In(CityRace, static () => Races(CityRaceEventType.Fruit));
        Chain(0, FruitRace);
        In(CityRace, static () => Races(CityRaceEventType.Beer));
        Chain(0, BeerRace);

        In(SpecialEvent, static () => Save.Map.Id >= 1);
        // Had once, it opens the first lesson of several event villages below, each of which is
        // then told apart by its own map id.
        Chain(0, OvenDoor);
        In(Autumn, static () => Save.Map.Id == 100);
        Chain(OvenDoor, LunchForAHundred, FirstWheat, StallsOpen, FirstBuyer, BuyerWalks, CiderPress, FirstOrb, HarvestBook, FirstPage);
        In(Forge, static () => Save.Map.Id == 200);
        Chain(OvenDoor, ThousandBlades, FirstBones, LunchInAsh, FirstPotatoes, LuckyBellows, FirstPull, SmithsLore, FirstLore);
        In(SkyIsland, static () => Save.Map.Id == 300);
        Chain(OvenDoor, IslandOnARope, FirstGems, DigALittle, GemLevels, BalloonQueue, FirstStall, BalloonLands, Weathercock, FirstTurn, WordsOnTheWind, FirstWind);
        Chain(0, EngineWakes, EngineSings, WindTheEngine, TiredEngine, StartAfresh, SecondWinds, LastingGain, NextTier, HigherGently);
        Chain(DigALittle, BackToTheGems);
        Chain(TiredEngine, BackToTheEngine);
        Chain(TiredEngine, BackToTheWinds);
        In(Sea, static () => Save.Map.Id == 400);
        Chain(OvenDoor, WhyHats, FirstDriftwood, MadeOnTheSide, SeaPotatoes, PlantThem, FishingWheel, FirstCast, HarbourTricks, FirstTrick);
        Chain(FirstDriftwood, BackToTheYard);
        In(Forest, static () => Save.Map.Id == 500);
        Chain(OvenDoor, OldHexwoodTalk, OldHexwoodField, OldHexwoodStalls, OldHexwoodMarket, OldHexwoodWheelTalk, OldHexwoodWheel, OldHexwoodSkillTalk, OldHexwoodSkill);
        Chain(0, WoodPays, WoodRewards, BuildBrambles, BramblesReady, PickByHand, LetItGrow, RaiseBrambles, HeroRises, ProudBrambles);
        Chain(RaiseBrambles, NoMorePicking, HeroPicks);
        Chain(RaiseBrambles, StoneWakes, MeetTheKeeper);
        In(Wish, static () => Save.Map.Id == 600);
        Chain(OvenDoor, JustAfterBedtime, FirstFlowers, StarWheel);
        // FirstSlot gets its own rule only further down. That does no harm, since a needed lesson
        // is just a number looked up in the save.
        Chain(FirstSlot, MoonPage, FirstMoonPage);
        In(Wish);
        Chain(StarWheel, SomethingGiggled, ToTheShrine, ShyGhost, CrystalsGrow, FirstWish, WishBoard, GhostExplains, FirstSlot, BuyAGhost, PlaceAGhost);
        In(Dragon, static () => Save.Map.Id == 700);
        Chain(0, FortyEggs, EggRewards, BuildQuarry, QuarryReady, ClaimByHand, MoreStones, RaiseQuarry, NurseRises, EggsApplaud);
        Chain(RaiseQuarry, RunsItself, HeroTakesOver);
        Chain(RaiseQuarry, StatueWakes, MeetTheGuardian);
        Chain(RaiseQuarry, DragonWords, FirstDragonWord);
        return rules;

        void In(Feature of, Func<bool>? condition = null) => (feature, holds) = (of, condition);

        // Each comes after the one before it; the first one only leads there, and 0 is nothing.
        void Chain(int needed, params ReadOnlySpan<int> lessons)
        {
            foreach (var lesson in lessons)
            {
                // Add throws on a lesson that is there already, so a lesson can stand in one chain
                // only; a second entry would keep the whole class from loading.
                rules.Add(lesson, new(feature, needed, holds));
                needed = lesson;
            }
        }
    }
}
