/*
 * Holds stretches of lessons as data and writes a save in which one stretch is still ahead. Begin
 * runs a game of its own in the given folder: it moves to the road's map, lets Prepare furnish the
 * village, marks the lessons of LessonOrder.Rules as known, takes back those of this road and what
 * follows them, and saves. A test then starts its own run on the same folder and calls Invite when
 * nobody leads the player. Prepare and Invite work on DataManager.Save and the loaded scene, so
 * they need a running game.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Lessons that somebody has one after the other, and how he comes to them.</summary>
/// <param name="Prepare">What there is in his village by then.</param>
/// <param name="Invite">What he does of his own accord when nobody leads him; without it they begin by themselves.</param>
sealed record LessonRoad(string Name, int Map, int[] Lessons, Action<GameRun>? Prepare = null, Action? Invite = null)
{
    /// <summary>
    /// Tests find a road by its name with Single, so a name must occur once. The order within
    /// Lessons doesn't matter to Begin, which only asks whether a lesson is among them.
    /// </summary>
    public static readonly LessonRoad[] All =
    [
        new("first day", 0, [Lesson.ColdNight, Lesson.FirstFire, Lesson.WarmHands, Lesson.BuildSawmill, Lesson.SawmillRises, Lesson.FirstLevels, Lesson.FirstWorkers,
            Lesson.WatchSawyer, Lesson.HungryEyes,
            Lesson.BuildCanteen, Lesson.CanteenRises, Lesson.FirstCook, Lesson.PotFills, Lesson.HotMeals, Lesson.FirstMeal, Lesson.FoodIsGone, Lesson.BuildLodge, Lesson.LodgeRises, Lesson.FirstHunter,
            Lesson.Tasks, Lesson.FirstTask, Lesson.MoreBeds]),
        new("first night", 0, [Lesson.ColdEvening, Lesson.HotterFire, Lesson.SupperTime, Lesson.ThePeople, Lesson.ThreeNeeds,
            Lesson.NightShift, Lesson.FirstOvertime],
            static run =>
        {
            // Settling lets game time pass, so the state that the lessons need is set after it.
            // The other way round, the hours and the stores would have moved on by the time of the
            // save.
            Settle(run, 8);
            DataManager.Save.Furnace.SetState(FurnaceType.Normal);
            // Warm enough for a plain fire by day.
            for (var tier = 0; tier < 2; tier++) SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.UpgradeTier!.UpgradeSuccess();
            // The stock of fuel is set to a known 3000, and whoever works where this fuel is made
            // is taken off, so that their work doesn't add to it. ToArray walks a copy, because
            // actors are removed during the loop.
            var fuel = SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.Data.GetSupply(1)[0];
            fuel.Save.Value = 3000;
            foreach (var maker in SOConstruction.Instance.GetConstructionsProduce(fuel.Type))
                foreach (var villager in maker.Actors.ToArray()) maker.RemoveActor(villager);
        }),
        new("second noon", 0, [Lesson.Midnight, Lesson.TheClock, Lesson.WhatIsLeft], static run =>
        {
            Settle(run, 8);
            // This leaves half an hour of game time until noon, so the road begins shortly before
            // its hour.
            DataManager.Save.TimeModel.Day = 1;
            DataManager.Save.TimeModel.SetTime(11, 30);
        }),
        new("near and far", 0, [Lesson.ComeCloser, Lesson.ZoomIn, Lesson.HeWaved, Lesson.StepBack, Lesson.ZoomOut, Lesson.AllOfKindle], static run =>
        {
            Settle(run, 4);
            SettledVillage.Raise(1);
        }),
        new("statistics", 0, [Lesson.ProductionChain, Lesson.ThinSpot], static run => Settle(run, 4), static () => GameScene.Instance!.Show<UIResourceStatistic>()),
        new("farewell", 0, [Lesson.VillageReward, Lesson.NothingToCount, Lesson.Farewell, Lesson.OntoTheRoad], static run =>
        {
            Settle(run, 4);
            var missions = DataManager.Save.MissionNormal;
            // With each mission received there is nothing left to do in this village. The states
            // are written straight into the list, and Dirty is called once after the loop.
            foreach (var mission in missions.List) mission.State = MissionState.Received;
            missions.Dirty();
        }, UIButtonNextMission.OpenList),
        new("colder here", 1, [Lesson.ColderHere]),
        new("hay", 1, [Lesson.SpareHands, Lesson.HayMakers], static _ => Build(3)),
        new("Wim", 1, [Lesson.FirstHeroCard, Lesson.WimWakes, Lesson.WimsPlace, Lesson.SecondPlace, Lesson.HeroesOpen], static _ =>
        {
            Build(3);
            Assets.Get<SOCollectHeroNormal>().Collect(2, 1);
            DataManager.Save.MaterialCollect(MaterialType.YellowStar).GetMaterial(MaterialType.YellowStar).Value = 50;
        }),
        new("hospital", 1, [Lesson.SomebodyFaints, Lesson.CarryHim, Lesson.PinkAgain], static run => Settle(run, 10), SettledVillage.Staff),
        new("shortage", 1, [Lesson.GetMore], null, static () =>
        {
            // Emptied at each invitation, right before the click, so that wood made since the last
            // one can't pay for what is clicked.
            DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 0;
            Building(2).Press!.Click();
        }),
        new("time machine", 1, [Lesson.SkipTheWait, Lesson.FreeTimeMachine, Lesson.PickTimeMachine, Lesson.UseTimeMachine], static run => Settle(run, 8),
            TimeMachineLessonTests.LackWood),
        new("side tasks", 1, [Lesson.SideTasks]),
        new("first fight", 1, [Lesson.ColdLetter, Lesson.BattleButton, Lesson.FirstBattle, Lesson.BailiffsHat, Lesson.SwapHeroes], static _ =>
        {
            // Building, tasks and heroes are all needed before this road's first lesson; with
            // fewer tasks received the letter would not come.
            Build(8);
            Do(tasks: 8);
            Collect(1, 7);
            // He wins whatever comes while he looks for his next lesson.
            foreach (var hero in DataManager.Save.HeroNormal.Dictionary.Values) hero.Level = 40;
            // Begin unlocks the campaign for each road before it calls Prepare. This road takes
            // that back, which works only in this order.
            DataManager.Save.UnlockFeature.UnlockData.Remove(FeatureUnlockType.Campaign);
        }, Fight),
        new("elixir", 1, [Lesson.LampSweats], static _ => Do(tasks: 11)),
        new("raid", 2, [Lesson.RaidOpens, Lesson.LargeOnes, Lesson.ToTheRaid, Lesson.RaidPage, Lesson.RaidBegin, Lesson.VeryTall, Lesson.RaidStart], static _ =>
        {
            Collect(2, 0, 1);
            Do(tasks: 3);
            DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.BossRaid);
            (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level) = (2, 0);
        }),
        new("garden", 1, [Lesson.WarmSmell, Lesson.OldFriends, Lesson.TheyRest, Lesson.MeetAFriend, Lesson.WhatSheDoes], static run =>
        {
            Settle(run, 4);
            DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.HeroGarden);
        }),
    ];

    public override string ToString() => Name;

    /// <summary>A village in which he has had everything but these lessons and what follows them.</summary>
    public void Begin(string folder)
    {
        // Started without lessons, so that none begins while the village is being prepared. The
        // run is disposed when the method ends, after the save, and leaves the folder to the next
        // run.
        using var run = GameRun.Start(folder, scene: SceneNames.Normal);
        run.Run(0.5);
        var save = DataManager.Save;
        // A new game is on map 0 already. For another map the save is changed first and the scene
        // loaded after it, so that the village on the screen is the one Prepare is to work on.
        if (Map > 0)
        {
            save.ChangeMap(Map);
            save.MapNormal.OnCheckin();
            save.MapNormal.ReceiveRewardStartMap();
            GameManager.Instance.KillAll();
            MonoScene.Instance.Load(SceneNames.Normal);
            run.Run(0.5);
        }
        foreach (var feature in (ReadOnlySpan<FeatureUnlockType>)[FeatureUnlockType.Heroes, FeatureUnlockType.SideQuest2, FeatureUnlockType.Campaign]) save.UnlockFeature.Unlock(feature);
        Prepare?.Invoke(run);
        // Everything is marked as known first and the road's lessons are taken out afterwards; the
        // other way round, Know would put them back. Both come after Prepare, so that lessons
        // which end during the preparation are open again, too.
        save.Tutorial.Know([.. LessonOrder.Rules.Keys]);
        save.Tutorial.Complete.RemoveAll(IsAhead);
        save.Save();
    }

    /// <summary>
    /// Walks back along After until it meets a lesson of this road or reaches 0. If B comes after A
    /// and C after B, a road that holds only A has all three ahead. The chain must not run in a
    /// circle, or this would never return.
    /// </summary>
    bool IsAhead(int lesson) => Lessons.Contains(lesson) || LessonOrder.Rules.TryGetValue(lesson, out var rule) && rule.After != 0 && IsAhead(rule.After);

    /// <summary>
    /// Hands over the passing of time as a callback that runs the game in steps of 0.05 seconds.
    /// Staff comes last, since it needs the people who have arrived by then.
    /// </summary>
    static void Settle(GameRun run, int people)
    {
        SettledVillage.Settle(people, seconds => run.Run(seconds, 0.05));
        SettledVillage.Staff();
    }

    /// <summary>Goes into the campaign, and begins the fight that comes next.</summary>
    static void Fight()
    {
        // Takes one step at each call, as it is invited again and again: nothing before the lesson
        // of the first battle is over, then the way to the battle scene, and at a later call the
        // start of the fight. If the bar isn't there or is hidden, the call does nothing.
        if (!DataManager.Save.Tutorial.Has(Lesson.FirstBattle)) return;
        if (Scenes.Active.Name != SceneNames.Battle) MonoScene.Instance.Load(SceneNames.Battle);
        else if (Scenes.Find<UIMainPreBattleBar>() is { Object.IsActive: true } bar) bar.OnBattle();
    }

    static void Collect(params ReadOnlySpan<int> heroes)
    {
        foreach (var hero in heroes) Assets.Get<SOCollectHeroNormal>().Collect(hero, 1);
    }

    /// <summary>His village can do without him for a while.</summary>
    internal static void Do(int tasks)
    {
        // Tasks are received by index from 0, so Do(8) covers 0 to 7 and Do(0) changes nothing.
        for (var task = 0; task < tasks; task++) DataManager.Save.Mission.Received(task);
    }

    /// <summary>
    /// The id must belong to a building of the loaded map; the result is used without a check for
    /// null.
    /// </summary>
    static BaseConstruction Building(int id) => SOConstruction.Instance!.Get(id)!;
    static void Build(int id) => Building(id).Build!.BuildSuccess();
}
