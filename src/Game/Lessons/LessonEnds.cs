/*
 * Holds a table from lesson to Rule, and beside it a small one of lessons that lead back. Finish
 * looks up the rule, says whether the given step ends the lesson, and for an earlier step runs
 * that step's clearing action on the overlay. Write fills the table once, when the class is
 * initialised, through three local helpers: After for steps that clear nothing, Pointing for steps
 * that hide the hand, and Each for lessons with actions of their own. WayBackTo reads only the
 * small table and has no part in ending a lesson.
 */
using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>Which step ends each lesson, and what the steps before take away from the screen.</summary>
static class LessonEnds
{
    /// <summary>
    /// Step is the one that ends the lesson, counted from 1. Clears[0] belongs to step 1, and the
    /// list is either empty or one shorter than Step, since the last step needs no action.
    /// </summary>
    internal readonly record struct Rule(int Step, Action<UITutorial>[] Clears);

    /// <summary>What only leads back to a lesson that was broken off, by that lesson.</summary>
    static readonly IReadOnlyDictionary<int, int> WaysBack = new Dictionary<int, int>
    {
        [FirstWorkers] = BackToSawmill, [MoreBeds] = ToTheCottage, [WhoLacksWhat] = PeopleAgain, [GemLevels] = BackToTheGems,
        [StartAfresh] = BackToTheEngine, [LastingGain] = BackToTheWinds, [MadeOnTheSide] = BackToTheYard,
    };

    internal static readonly IReadOnlyDictionary<int, Rule> Rules = Write();

    /// <summary>What a finished step takes away; true when the lesson ends with it.</summary>
    public static bool Finish(int lesson, int step, UITutorial? overlay)
    {
        // A lesson without a rule is never reported as ended, whatever the step.
        if (!Rules.TryGetValue(lesson, out var rule)) return false;
        if (step == rule.Step) return true;
        // The step must be 1 or more, as the index is one less. Lessons written by After have an
        // empty list, so their earlier steps pass without a change.
        if (step <= rule.Clears.Length && overlay != null) rule.Clears[step - 1](overlay!);
        return false;
    }

    /// <summary>What counts as had together with a lesson; 0 when nothing does.</summary>
    public static int WayBackTo(int lesson) => WaysBack.GetValueOrDefault(lesson);

    static Dictionary<int, Rule> Write()
    {
        // A lesson may stand in just one of the calls below: Add throws on a second entry, and the
        // class then fails to initialise.
        var rules = new Dictionary<int, Rule>();

        // Nothing to take away: people talk, or the first tap is all.
        After(1, WatchSawyer, HungryEyes, PotFills, HotMeals, FoodIsGone, MoreBeds, ColdEvening, SupperTime, FirstMeal, Tasks, NothingToCount, ColderHere, ZoomIn, ZoomOut, CommunityChat,
            CommunityPage, ThePeople, TheClock, ProductionChain, VillageReward, RoadButton,
            HeroesOpen, CarryHim, BattleButton, ShopOpens,
            NightShift, SawmillRises, BackToSawmill, CanteenRises, LodgeRises, ToTheCottage, ComeCloser, HeWaved, StepBack, RedFirst, PeopleAgain, SpareHands,
            FirstHeroCard, FreeTimeMachine, OvenDoor, BuyerWalks, BalloonLands, EngineWakes, BackToTheGems, BackToTheEngine, BackToTheWinds, DigALittle, BalloonQueue, Weathercock,
            NextTier, BackToTheYard, OldHexwoodStalls, OldHexwoodWheelTalk, OldHexwoodSkillTalk, MoonPage, GoatInAHole, SmithsMoney, FirstPicture, LeaveExchange, PuzzleRewards,
            TwiceHere, WhoIsInIt, OldFriends, WhatSheDoes, SwapHeroes, AutoSkill, FolkTogether, BattleSpeed, BattleEndNext, ToTheArena, Defenders, ArenaCard, ScrollTheLadder, TheBigOne, UpTheLadder,
            WoodRewards, PickByHand, RaiseBrambles, LetItGrow, ProudBrambles, NoMorePicking, StoneWakes, ToTheShrine, GhostExplains, BuyAGhost, CrystalsGrow, WishBoard, EggRewards,
            ClaimByHand, RaiseQuarry, MoreStones, EggsApplaud, RunsItself, StatueWakes, DragonWords, SideTasks, SevenDays, PiggyRace, FruitRace, BeerRace, FirstWorkers, WhoLacksWhat,
            GemLevels, StartAfresh, LastingGain, MadeOnTheSide, PickTimeMachine, UseTimeMachine, RaidOpens, ToTheRaid, RaidBegin, RaidStart, MineOpens, ToTheMine, BackToTheMine,
            MineCardAgain, TornPhotograph, SkipTheWait);
        After(2, WarmHands, Farewell, WimWakes, ThreeNeeds, Midnight, WhatIsLeft, ReadTheVillage, AllOfKindle, WarmMorning, ThinSpot, PinkAgain, SoupOrBed,
            StallsOpen, CiderPress, HarvestBook, LunchInAsh, LuckyBellows, SmithsLore, WordsOnTheWind, SeaPotatoes, FishingWheel, HarbourTricks, OldHexwoodTalk, JustAfterBedtime,
            LargeOnes, RaidPage, VeryTall, SoilAndRock, NotForWim, WhoDoesThat, RealPieces, WarmSmell, BailiffsHat, LightSleepers, YourSize, SeeUsFromHere, BuildBrambles, HeroPicks,
            MeetTheKeeper, BramblesReady, WoodPays, BuildQuarry, HeroTakesOver, MeetTheGuardian, QuarryReady, FortyEggs);
        After(3, ColdNight, ColdLetter, SomebodyFaints, EngineSings, SomethingGiggled);
        // For LunchForAHundred, steps 1 to 3 clear nothing, and step 4 ends it.
        After(4, LunchForAHundred, ThousandBlades, IslandOnARope, TiredEngine, WhyHats, ElixirTalk);
        After(6, TheyRest);

        // A hand shows each tap.
        Pointing(2, FirstFire, BuildSawmill, FirstLevels, BuildCanteen, FirstCook, BuildLodge, FirstHunter, HotterFire, FirstOvertime, FirstTask, SaveWood, HayMakers, OntoTheRoad,
            FirstWheat, FirstBuyer, FirstOrb, FirstPage, FirstBones, FirstPotatoes, FirstPull, FirstLore, FirstGems, FirstStall, FirstTurn, FirstWind, WindTheEngine, FirstDriftwood,
            PlantThem, FirstCast, FirstTrick, OldHexwoodField, OldHexwoodMarket, OldHexwoodWheel, OldHexwoodSkill, FirstFlowers, FirstMoonPage, PlaceAGhost, SwapTwice, FindFragments,
            FirstDragonWord);
        // For LampSweats, steps 1 and 2 each hide the hand, and step 3 ends it.
        Pointing(3, LampSweats, AdventureStart, SaveDefence, HeroRises, NurseRises, FirstBox, MeetAFriend, SecondWinds);
        Pointing(4, ShyGhost);

        // With one action, step 1 clears hand and bubble, and step 2 ends the lesson.
        Each(OldBuckles, Bubble);
        Each(TheBomb, Bubble);
        Each(ThrowIt, Bubble);
        Each(HigherGently, static on => on.Clear());
        Each(FirstWish, Lock);
        Each(FirstSlot, Lock);
        Each(FirstDuel, Hand, Hand, Hand, Lock);
        // Five actions make step 6 the last. Steps 4 and 5 put up a transparent lock after
        // clearing, which step 3 with its plain Bubble doesn't.
        Each(FirstBattle, Hand, Hand, Bubble, Freeze, Freeze);
        Each(Lesson.GetMore, static on => on.HideSuggest().HideHand());
        // Each of the three steps takes away lock and hand, the second also the next-step sign and
        // the suggestion; step 4 ends it.
        Each(WimsPlace, Lock, static on => Lock(on.HideNextStep().HideSuggest()), Lock);
        Each(SecondPlace, Lock, static on => Lock(on.HideEffClick()));
        Each(StarWheel, Hand, static on => on.HideDialog().HideLock().HideNextStep());
        Each(TheLadder, static on => Lock(on.HideRaycast()));
        Each(SeasonPage, Lock);
        Each(NextMedal, static on => on.HideEffClick().HideLock());
        return rules;

        static void Hand(UITutorial on) => on.HideHand();
        static void Lock(UITutorial on) => on.HideLock().HideHand();
        static void Bubble(UITutorial on) => on.HideHand().HideBubble();
        static void Freeze(UITutorial on) => on.HideHand().HideBubble().ShowLock(LockType.Transparent);

        void After(int step, params ReadOnlySpan<int> lessons)
        {
            foreach (var lesson in lessons) rules.Add(lesson, new(step, []));
        }

        void Pointing(int step, params ReadOnlySpan<int> lessons)
        {
            // The last step gets no action, because Finish returns before it would look for one: a
            // step of 3 gives two.
            foreach (var lesson in lessons) rules.Add(lesson, new(step, [.. Enumerable.Repeat(Hand, step - 1)]));
        }

        // The end follows from the count, so one more action also moves the last step on by one.
        void Each(int lesson, params Action<UITutorial>[] clears) => rules.Add(lesson, new(clears.Length + 1, clears));
    }
}
