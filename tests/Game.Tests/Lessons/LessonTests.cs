/*
 * Plays the first villages with a LedPlayer and checks which lessons come, in what order and how
 * soon, and what becomes of them when he does something else. The constructor calls Open, which
 * starts a run with lessons on the test's own folder and puts a new player before it. Tests that
 * change the village or cut the power save, end the run and call Open again on the same folder,
 * which replaces both _game and _player. Tests about a single lesson mark the others as known, set
 * the current lesson to 0 and wait for theirs to begin. DataManager.Save, GameScene.Instance and
 * Manager.UI belong to the run that is open, so nothing read from them should be kept across Open.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The first two villages as somebody lives them who does what he is shown, and as somebody who doesn't.</summary>
[Collection("Game")]
public sealed class LessonTests : IDisposable
{
    /// <summary>
    /// The order that is expected, not all that is taught: LessonRoad also has SawmillRises,
    /// CanteenRises and LodgeRises on this day. The comparison filters by this list, so other
    /// lessons may come in between.
    /// </summary>
    static readonly int[] FirstDay = [Lesson.ColdNight, Lesson.FirstFire, Lesson.WarmHands, Lesson.BuildSawmill, Lesson.FirstLevels, Lesson.FirstWorkers, Lesson.WatchSawyer, Lesson.HungryEyes,
        Lesson.BuildCanteen, Lesson.FirstCook, Lesson.PotFills, Lesson.HotMeals, Lesson.FirstMeal, Lesson.FoodIsGone, Lesson.BuildLodge, Lesson.FirstHunter, Lesson.Tasks,
        Lesson.FirstTask, Lesson.MoreBeds];
    static readonly int[] FirstNight = [Lesson.ColdEvening, Lesson.HotterFire, Lesson.SupperTime, Lesson.ThePeople, Lesson.ThreeNeeds, Lesson.NightShift, Lesson.FirstOvertime];
    static readonly int[] SecondNoon = [Lesson.Midnight, Lesson.TheClock, Lesson.WhatIsLeft];

    readonly TempFolder _folder = new();
    GameRun _game = null!;
    /// <summary>
    /// The lesson at whose first act the stores were last emptied; 0 while there was none.
    /// </summary>
    int _spent;
    LedPlayer _player = null!;

    /// <summary>
    /// The test framework makes a new object for each test, so each begins with a fresh folder and
    /// a new game.
    /// </summary>
    public LessonTests() => Open();

    static TutorialSave Had => DataManager.Save.Tutorial;

    public void Dispose()
    {
        // The game ends before the folder in which it saves is removed.
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void A_newcomer_is_led_through_the_first_day_and_night()
    {
        // Play asks for the condition each quarter second of game time and returns true as soon as
        // it holds, or false after 300 seconds. The diary then says how far he came.
        Assert.True(_player.Play(300, () => Had.Has(Lesson.MoreBeds)), Diary());
        // The player notes a lesson whenever it differs from the one before. A lesson that came
        // back after another would thus stand here twice and fail, as would one that is missing or
        // comes too early.
        Assert.Equal(FirstDay, _player.Had.Select(static had => had.Lesson).Where(FirstDay.Contains));
        // Find would return 0 for a lesson he never had, which lies in the range; the comparison
        // above rules that out.
        Assert.InRange(_player.Had.Find(static had => had.Lesson == Lesson.FirstWorkers).At, 0, 60);
        // Counts time under guidance, with breaks of up to five seconds included; only a longer
        // one starts the count anew.
        Assert.InRange(_player.LongestLead.Seconds, 0, 90);
        Assert.True(_player.Play(900, () => Had.Has(Lesson.FirstOvertime)), Diary());
        Assert.Equal(FirstNight, _player.Had.Select(static had => had.Lesson).Where(FirstNight.Contains));
        Assert.True(_player.Play(900, () => Had.Has(Lesson.WhatIsLeft)), Diary());
        Assert.Equal(SecondNoon, _player.Had.Select(static had => had.Lesson).Where(SecondNoon.Contains));
        Assert.Empty(_player.GivenUp);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Whoever_opens_the_clock_early_is_not_led_to_it_later()
    {
        // Waits until no lesson is under way, so that the clock is opened of his own accord and
        // not in the middle of something.
        Assert.True(_player.Play(300, static () => Had.Has(Lesson.MoreBeds) && Had.CurTut == 0), Diary());
        Assert.False(Had.Has(Lesson.TheClock));
        GameScene.Open("UIClock");
        _game.Run(1);
        // WhatIsLeft is the last of the three lessons about the clock, so the whole row counts as
        // had once he has found it himself.
        Assert.True(Had.Has(Lesson.WhatIsLeft));
    }

    [Fact]
    public void Needs_are_explained_over_the_page_that_shows_them()
    {
        Assert.True(_player.Play(1500, static () => Had.IsAt(Lesson.ThreeNeeds, 1)), Diary());
        // The page has to be open already while the needs are spoken of; the tabs above it appear
        // once RedFirst is over.
        Assert.True(_game.Find<UIAttributesWorkerTab>()!.content.Active);
        Assert.True(_player.Play(60, static () => Had.Has(Lesson.RedFirst)), Diary());
        Assert.True(_game.Find<UIConstructionWorkerManagement>()!.tabSelector.Active);
    }

    /// <summary>The power goes in each lesson, a little later each time.</summary>
    [Fact]
    public void Who_is_cut_off_in_any_lesson_goes_on_there()
    {
        var cut = new HashSet<int>();
        // Each round plays to a lesson that wasn't cut yet, goes a little way into it, kills the
        // game and opens it again. It ends when the last lesson is had, or when 900 seconds bring
        // no new one.
        for (var i = 0; !Had.Has(Lesson.WhatIsLeft); i++)
        {
            // Keeps a lesson that can never be finished from holding the test for ever.
            Assert.True(i < 120, Diary());
            if (!_player.Play(900, () => Had.CurTut != 0 && !cut.Contains(Had.CurTut))) break;
            cut.Add(Had.CurTut);
            // Plays 0, 1, 2 or 3 seconds into the lesson in turn, so that the cuts fall on
            // different steps. It stops early if the lesson ends by itself.
            _player.Play(i % 4, static () => Had.CurTut == 0);
            _game.Kill();
            Open();
        }
        Assert.True(Had.Has(Lesson.WhatIsLeft), Diary());
        Assert.Empty(_player.GivenUp);
    }

    /// <summary>Taps beside the hand, the back key, empty stores.</summary>
    [Fact]
    public void Who_does_anything_but_what_he_is_shown_gets_no_further_and_no_less_far()
    {
        // Runs before each thing he is shown to do: first the back key, then taps at three places
        // far from each other.
        _player.Before = () =>
        {
            _game.Press(Key.Back);
            // While somebody talks a tap anywhere reads on, which would be the right thing to do,
            // so the taps are left out then. This is asked before each tap, as the one before may
            // have made somebody speak.
            foreach (var at in new Vector2[] { new(60, 60), new(1000, 1000), new(540, 1850) })
                if (Manager.UI is { IsTalking: false }) _game.Tap(at);
            // The stores are emptied once in each lesson, at its first act. If it were done at
            // each act, he could never gather what the lesson asks for.
            if (Had.CurTut == _spent) return;
            _spent = Had.CurTut;
            foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 0;
        };
        Assert.True(_player.Play(2400, () => Had.Has(Lesson.WhatIsLeft)), Diary());
        Assert.Empty(_player.GivenUp);
        Assert.Empty(_game.Errors);
    }

    /// <summary>From the cold arrival to the letter, and from the hay to a hospital bed.</summary>
    [Fact]
    public void The_second_village_teaches_needs_heroes_and_the_hospital()
    {
        // Arrive opens a new game, so the player who follows has seen nothing of the first
        // village.
        Arrive(1);
        Assert.True(_player.Play(60, static () => Had.Has(Lesson.ColderHere)), Diary());
        Build(3);
        Assert.True(_player.Play(60, static () => Had.Has(Lesson.HayMakers)), Diary());
        // Ten fragments of hero 2 and fifty yellow stars come as loot, the way a reward is paid,
        // instead of being written into the save.
        SOLootSaveFactory.Instance!.Loot([new HeroFragmentData { Hero = 2, Value = 10 }.ToLootData(),
            new MaterialData { Type = MaterialType.YellowStar, Value = 50 }.ToLootData()],
            Location.Map, "Reward", true);
        Assert.True(_player.Play(120, static () => Had.Has(Lesson.HeroesOpen)), Diary());
        // The letter must not come merely because the heroes' lessons are over. It waits until
        // eight tasks are received, which happens further below.
        Assert.DoesNotContain(Lesson.ColdLetter, Had.Complete);
        Assert.True(_game.Find<UIButtonHeroNormal>()!.IsUnlock);
        Build(8);
        Assert.True(_player.Play(300, static () => Had.CurTut == Lesson.SomebodyFaints), Diary());
        // Single fails unless exactly one villager lies in the hospital, and returns him. The
        // words must begin with his name and not with somebody else's.
        var patient = (WorkerActor)Assert.Single(SOConstruction.Instance!.GetOnly(ConstructionType.Hospital)!.Actors);
        Assert.StartsWith(Faces.NameOf(patient), _game.Find<UIDialogItem>()!.txtChat.Text);
        Assert.True(_player.Play(300, static () => Had.Has(Lesson.PinkAgain)), Diary());
        // The hand must not have sent him to the list of villagers. The diary ends such a line
        // with the name of the button that was tapped.
        Assert.DoesNotContain(_player.Diary, static did => did.EndsWith($"taps {nameof(UIButtonWorkerManagement)}", StringComparison.Ordinal));
        Assert.DoesNotContain(Lesson.ColdLetter, Had.Complete);
        LessonRoad.Do(tasks: 8);
        Assert.True(_player.Play(240, static () => Had.Has(Lesson.BattleButton)), Diary());
        Assert.Empty(_player.GivenUp);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Heroes_are_announced_only_when_their_lessons_are_over()
    {
        WakeWim();
        // Stops at whichever comes first, the last lesson or the unlock. If the unlock were first,
        // HeroesOpen would still be missing and the next line would fail.
        Assert.True(_player.Play(120, static () => Had.Has(Lesson.HeroesOpen) || DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Heroes)), Diary());
        Assert.Contains(Lesson.HeroesOpen, Had.Complete);
        Build(8);
        LessonRoad.Do(tasks: 8);
        Assert.False(_game.Find<UIButtonBattleMode>()!.IsShow);
        // Here Play has to fail: for 120 seconds after the conditions are met the letter may not
        // be over. The next line gives it another 120 seconds, together with the lesson about the
        // button.
        Assert.False(_player.Play(120, static () => Had.Has(Lesson.ColdLetter)), "There is no time to try what the heroes are good for.");
        Assert.True(_player.Play(120, static () => Had.Has(Lesson.BattleButton)), Diary());
        Assert.True(_player.Play(20, () => _game.Find<UIButtonBattleMode>()!.IsShow == true), Diary());
        Assert.Empty(_player.GivenUp);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void Who_has_opened_the_heroes_by_himself_is_not_told_where_they_are()
    {
        WakeWim();
        var heroes = _game.Find<UIButtonHeroNormal>()!;
        // Catches the time between the two events, when the button can be seen already but the
        // feature isn't in UnlockData yet.
        Assert.True(_player.Play(120, () => heroes.IsShow == true), Diary());
        Assert.DoesNotContain(FeatureUnlockType.Heroes, DataManager.Save.UnlockFeature.UnlockData);
        // Once he has used the button himself, the feature must be entered in the save without a
        // window that announces it.
        heroes.OnClick();
        _player.Play(20, static () => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Heroes));
        Assert.DoesNotContain(GameScene.Instance!.Views, static view => view is UIFeature { CurrentFeature: "HEROES" });
        Assert.Contains(FeatureUnlockType.Heroes, DataManager.Save.UnlockFeature.UnlockData);
    }

    /// <summary>The green button beside the free place looks alive, and nobody has to send a second worker now.</summary>
    [Fact]
    public void Whoever_raises_the_scythe_instead_of_sending_a_second_worker_does_so()
    {
        WakeWim();
        // At this step the free place is offered to a second worker, with the upgrade button
        // beside it.
        Assert.True(_player.Play(120, static () => Had.IsAt(Lesson.SecondPlace, 3)), Diary());
        _game.Run(1);
        var upgrade = ((UIUpgradeItemNormalBase)GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.Items[0])._btnUpgrade.Object.Rect;
        // The rectangle is in the button's own coordinates, and the matrix brings it to where the
        // button is seen. A real tap is needed to show that the lesson doesn't block it.
        _game.Tap(upgrade.Rect.Through(upgrade.Matrix).Center);
        _game.Run(0.5);
        Assert.True(Had.Has(Lesson.SecondPlace));
        // The machine has gone up by one level, so the tap did what the button promises and was
        // not only taken as the end of the lesson.
        Assert.Equal(1, SOConstruction.Instance!.GetOnly(ConstructionType.GrassCutter)!.Save.Machines[0]);
    }

    [Fact]
    public void The_shop_opens_when_a_task_first_asks_for_what_lies_there_and_says_that_it_takes_no_money()
    {
        Arrive(1);
        // Only the lesson about the shop is left. The current lesson and step are set to 0,
        // because the new game may already have begun one of those that now count as had.
        Had.Know([.. LessonOrder.Rules.Keys.Except([Lesson.ShopOpens])]);
        (Had.CurTut, Had.CurStep) = (0, 0);
        _game.Run(5, 0.05);
        Assert.Equal((false, false), (ShopQuestions.IsOpen, _game.Find<UIButtonShop>()!.IsShow));
        // Receives the tasks before the first one that asks for a chest, which makes that one the
        // next. If it has index 5, tasks 0 to 4 are received.
        LessonRoad.Do(DataManager.Save.Mission.Table!.Data.FindIndex(static task => task.Mission.Type == RequireType.OpenChest));
        static bool IsTold() => GameScene.Instance!.Views.OfType<UIFeature>().Any(static news => news is { IsShow: true, CurrentFeature: "SHOP" });
        _game.RunUntil(IsTold);
        Assert.Contains("never any money", GameScene.Instance!.View<UIFeature>()!._txtAbout.Text, StringComparison.Ordinal);
        // He reads the news away; shop and button are checked only after that.
        _player.Play(20, static () => !IsTold());
        Assert.Equal((true, true), (ShopQuestions.IsOpen, _game.Find<UIButtonShop>()!.IsShow));
    }

    /// <summary>He speaks at once, whatever the player is about to do, and asks for nothing that was done.</summary>
    [Fact]
    public void Wim_introduces_himself_as_soon_as_he_has_come_and_wants_no_level_that_he_has()
    {
        Arrive(1);
        _player.Play(60, static () => Had.Has(Lesson.ColderHere));
        Build(3);
        _player.Play(60, static () => Had.Has(Lesson.HayMakers));
        Assets.Get<SOCollectHeroNormal>().Collect(2, 1);
        // He already has the level that the lesson would ask him for.
        DataManager.Save.HeroNormal.Dictionary[2].Level = DataManager.Live.Config.Tutorial_LevelHeroInUpgradeTut;
        // For up to 20 seconds the pointer moves a little each second and whatever window is on
        // top is closed, so that the game never sees an idle player. The lesson has to begin all
        // the same.
        for (var second = 0; second < 20 && Had.CurTut != Lesson.WimWakes; second++)
        {
            Input.Push(InputEvent.Move(new(500 + second, 900)));
            if (GameScene.Instance!.TopPopup is { } window) window.Hide();
            _game.Run(1);
        }
        Assert.Equal(Lesson.WimWakes, Had.CurTut);
        _player.Play(60, static () => Had.Has(Lesson.SecondPlace));
        // Counted as complete, yet never under way: the lesson was passed over because its aim was
        // reached before.
        Assert.Contains(Lesson.WimsPlace, Had.Complete);
        Assert.DoesNotContain(_player.Had, static had => had.Lesson == Lesson.WimsPlace);
        Assert.Empty(_game.Errors);
    }

    /// <summary>A village from the time before there were lessons, in which all of them counted as had.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Who_has_played_for_long_is_taught_only_what_is_new(int map)
    {
        // The constructor's run has lessons on, and would begin to teach while the old village is
        // set up. It is replaced by a run without them.
        _game.Dispose();
        _game = GameRun.Start(_folder.Path, scene: SceneNames.Normal);
        _game.Run(0.5);
        if (map > 0)
        {
            DataManager.Save.ChangeMap(map);
            DataManager.Save.MapNormal.OnCheckin();
            DataManager.Save.MapNormal.ReceiveRewardStartMap();
            // Takes the lessons of this map and of those before it. For map 2 these are the
            // entries with the keys 0, 1 and 2.
            Had.Know([.. Constant.TutorialMap.Where(lessons => lessons.Key <= map).SelectMany(static lessons => lessons.Value)]);
            Assets.Get<SOCollectHeroNormal>().Collect(2, 1);
            DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.Heroes);
            DataManager.Save.Save();
        }
        _game.Dispose();
        Open();
        // What follows is taught in the fight itself.
        _player.Play(90, static () => DataManager.Save.Tutorial.CurTut == Lesson.FirstBattle);
        // What may come, not what must: Except removes these, and anything left over is a lesson
        // he should have been spared. On map 0 none may come at all.
        int[] news = map == 0 ? [] : [Lesson.ColdLetter, Lesson.BattleButton, Lesson.FirstBattle, Lesson.SideTasks];
        Assert.Empty(_player.Had.Select(static had => had.Lesson).Except(news));
        if (map > 0) Assert.True(_game.Find<UIButtonHeroNormal>()!.IsUnlock);
        // No lesson may be left waiting for its time either, or it would come after the test has
        // looked.
        Assert.Equal(0, Assets.Get<SOTimeTutorial>().Waiting);
    }

    /// <summary>Newcomers who always had something else to open kept the evening waiting for minutes, and then all its cold came at one stroke.</summary>
    [Fact]
    public void Who_goes_from_window_to_window_hears_soon_why_the_clock_stands()
    {
        // Leaves the evening and all that follows from it. Without its followers it would be
        // unclear whether the rest had been had before the lesson they depend on.
        Had.Know([.. LessonOrder.Rules.Keys.Except([Lesson.ColdEvening, .. LessonRoads.After(Lesson.ColdEvening)])]);
        (Had.CurTut, Had.CurStep) = (0, 0);
        Manager.UI!.Clear();
        DataManager.Save.TimeModel.SetTime(20, 30);
        var seconds = 0;
        // A round takes three seconds, two with the window open and one without. The lesson must
        // begin within ten rounds, though the loop would go on to 90 seconds to show how late it
        // really was.
        for (; seconds < 90 && Had.CurTut != Lesson.ColdEvening; seconds += 3)
        {
            GameScene.Instance!.Show<UIResourceStatistic>();
            _game.Run(2);
            _game.Press(Key.Back);
            _game.Run(1);
        }
        Assert.InRange(seconds, 0, 30);
    }

    [Fact]
    public void Who_looks_at_his_villagers_finds_their_work_until_he_has_heard_of_their_needs()
    {
        Had.Know([.. LessonOrder.Rules.Keys.Except([Lesson.SupperTime, .. LessonRoads.After(Lesson.SupperTime)])]);
        (Had.CurTut, Had.CurStep) = (0, 0);
        GameScene.Instance!.Show<UIWorkerManagement>();
        // Merely looking at the list must neither count as having heard of the needs nor show the
        // tabs that lead to them.
        Assert.Equal((false, false), (Had.Has(Lesson.RedFirst), _game.Find<UIConstructionWorkerManagement>()!.tabSelector.Active));
    }

    /// <summary>By the window's cross, beside the window, or with the button that says so.</summary>
    [Theory]
    [InlineData("cross"), InlineData("beside"), InlineData("button")]
    public void Whoever_wants_nobody_to_work_at_night_gets_on_at_once(string way)
    {
        Had.Know([.. LessonOrder.Rules.Keys.Except([Lesson.FirstOvertime])]);
        (Had.CurTut, Had.CurStep) = (0, 0);
        Manager.UI!.Clear();
        // The lesson is about work at night, so there must be a building in which somebody could
        // do it.
        Build(2);
        // At the second step the window is open and the question is put, so all three ways out can
        // be tried.
        Assert.True(_player.Play(40, static () => Had.IsAt(Lesson.FirstOvertime, 2)), Diary());
        _game.Run(1);
        if (way == "button") _game.Tap(Localisation.Get("Lessons/NoNights"));
        else if (way == "beside") _game.Tap(new Vector2(540, 1500));
        else
        {
            // Several buttons may share that name, so the first active one in this window is
            // taken.
            var cross = Scenes.Find<UIUpgradeConstruction>()!.Object.GetAllInChildren<Button>().First(static button => button.Object is { IsActive: true, Name: "Close" }).Object.Rect;
            _game.Tap(cross.ToWorld(cross.Rect.Center));
        }
        _game.Run(1);
        // The lesson is over, none has taken its place, and no overtime was entered.
        Assert.Equal((true, 0, 0), (Had.Has(Lesson.FirstOvertime), Had.CurTut, DataManager.Save.OT.OT.Count));
        // The button only answers the question and leaves the window open; the other two ways
        // close it.
        Assert.Equal(way == "button", GameScene.Instance!.IsShow<UIUpgradeConstruction>());
        Assert.Equal(LockType.None, Manager.UI!.LockType);
    }

    /// <summary>Also while somebody talks about them. A tap beside the window closes none of this kind, and leaves him alone with it.</summary>
    [Theory]
    [InlineData("cross", false), InlineData("beside", false), InlineData("key", false), InlineData("cross", true), InlineData("key", true)]
    public void Whoever_only_looks_at_his_goods_is_free_at_once(string way, bool isTalk)
    {
        Had.Know([.. LessonOrder.Rules.Keys.Except([Lesson.ProductionChain, Lesson.ThinSpot])]);
        (Had.CurTut, Had.CurStep) = (0, 0);
        Manager.UI!.Clear();
        GameScene.Instance!.Show<UIResourceStatistic>();
        _game.Run(1);
        // Goes on from the first lesson by hand, so that the way out is tried while somebody
        // speaks in the second.
        if (isTalk) TutorialManager.Instance.Next(Lesson.ProductionChain, 1);
        _game.Run(1);
        Assert.True(Had.IsAt(isTalk ? Lesson.ThinSpot : Lesson.ProductionChain, 1));
        if (way == "key") _game.Press(Key.Back);
        else if (way == "beside") _game.Tap(new Vector2(540, 1900));
        else
        {
            var cross = Scenes.Find<UIResourceStatistic>()!.Object.GetAllInChildren<Button>().First(static button => button.Object is { IsActive: true, Name: "Close" }).Object.Rect;
            _game.Tap(cross.ToWorld(cross.Rect.Center));
        }
        _game.Run(1);
        // A tap beside the window leaves it open but ends the lessons; cross and key do both. In
        // no case may a lesson or a lock remain.
        Assert.Equal((way == "beside", 0, true), (GameScene.Instance.IsShow<UIResourceStatistic>(), Had.CurTut, Had.Has(Lesson.ThinSpot)));
        Assert.Equal(LockType.None, Manager.UI!.LockType);
    }

    /// <summary>He taps on at once, as whoever comes back does.</summary>
    [Fact]
    public void Who_left_in_the_middle_of_a_lesson_hears_it_when_he_is_back()
    {
        // NightShift is to be cut, and FirstOvertime follows it, so both are left open.
        Had.Know([.. LessonOrder.Rules.Keys.Except([Lesson.NightShift, Lesson.FirstOvertime])]);
        (Had.CurTut, Had.CurStep) = (0, 0);
        DataManager.Save.TimeModel.SetTime(22, 5);
        _game.RunUntil(static () => Had.CurTut == Lesson.NightShift, 40);
        // Saved while the lesson is under way and before the game is killed, so that the next run
        // finds it begun and not finished.
        DataManager.Save.Save();
        _game.Run(0.5);
        _game.Kill();
        Open();
        // Taps once a second from the moment the game is open, without waiting for anybody to
        // speak. These taps must not skip the lesson or use it up.
        for (var taps = 0; taps < 12 && Had.CurTut != Lesson.NightShift; taps++)
        {
            _game.Tap(new Vector2(540, 700));
            _game.Run(1);
        }
        Assert.True(Had.CurTut == Lesson.NightShift, Diary());
    }

    /// <summary>All sleep and nothing moves: a clock that stood, too, would look broken.</summary>
    [Fact]
    public void By_night_the_clock_goes_on_for_whoever_is_busy()
    {
        // Starts at 0:55 with the furnace's window open, which keeps the lesson from beginning.
        Await(Lesson.NightShift, 1, 0, 55);
        _game.Run(10);
        // The clock has passed 1:10, so at least a quarter of an hour went by while no lesson was
        // begun.
        Assert.Equal((0, 1, true), (Had.CurTut, DataManager.Save.TimeModel.Model!.Hour, DataManager.Save.TimeModel.Model.Minute >= 10));
        _game.Press(Key.Back);
        _game.RunUntil(static () => Had.CurTut == Lesson.NightShift, 10);
    }

    [Fact]
    public void Whoever_keeps_the_evening_waiting_reads_so_and_is_led_as_soon_as_he_is_free()
    {
        // Starts at 23:25. The clock may go on for five minutes and then has to stand at 23:30
        // until he is free.
        Await(Lesson.SupperTime, 0, 23, 25);
        _game.Run(10);
        Assert.Equal((0, 23, 30), (Had.CurTut, DataManager.Save.TimeModel.Model!.Hour, DataManager.Save.TimeModel.Model.Minute));
        Assert.True(Manager.UI!.IsSaid("Wait_Window"));
        // Also when there is a reward to take: he was told that somebody waits.
        DataManager.Save.Mission.List[DataManager.Save.Mission.Top[0]].State = MissionState.Complete;
        _game.Run(1);
        _game.Press(Key.Back);
        // Much less time than somebody who wasn't kept waiting would be given, since he has been
        // told already that he is awaited.
        _game.RunUntil(static () => Had.CurTut == Lesson.SupperTime, 1.5);
    }

    [Fact]
    public void Whoever_taps_a_house_while_a_finger_points_at_his_villagers_is_left_to_it()
    {
        Had.Know([.. LessonOrder.Rules.Keys.Except([Lesson.ThePeople, .. LessonRoads.After(Lesson.ThePeople)])]);
        (Had.CurTut, Had.CurStep) = (0, 0);
        Manager.UI!.Clear();
        // At this step the finger points at the button for his villagers, and he is about to tap
        // something else.
        _game.RunUntil(static () => Had.IsAt(Lesson.ThePeople, 1), 20);
        _game.Run(1);
        var fire = SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!;
        DataManager.Save.Furnace.SetState(FurnaceType.Normal);
        // The sign that offers to light it goes.
        _game.Run(1);
        // Aims one unit above the building's position in the world and turns that into a place on
        // the screen.
        _game.Tap(Camera.Main!.WorldToScreen(fire.Transform.Position.XY() + new Vector2(0, 1)));
        _game.Run(1);
        // All lessons of this row count as had at once, so that he isn't called back from the
        // building he chose.
        Assert.Equal((true, 0), (Had.Has(Lesson.RedFirst), Had.CurTut));
        Assert.Same(fire, GameScene.Instance!.Get<UIUpgradeConstruction>()?.Construction);
    }

    /// <summary>His click on the reward would be lost in the words.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_begins_to_talk_before_a_reward_is_taken_unless_it_lies_there_for_long(bool isTaken)
    {
        // Starts at 20:00, before the lesson is due. The window that Await opens is closed again
        // at once, so only the reward can keep the lesson back.
        Await(Lesson.SupperTime, 0, 20, 0);
        _game.Press(Key.Back);
        _game.Run(8);
        var task = DataManager.Save.Mission.List[DataManager.Save.Mission.Top[0]];
        // No task may offer a reward at first; the one kept in task is then completed alone.
        foreach (var index in DataManager.Save.Mission.Top) DataManager.Save.Mission.List[index].State = MissionState.Process;
        _game.Run(0.5);
        task.State = MissionState.Complete;
        DataManager.Save.TimeModel.SetTime(21, 0);
        // The hour has come and no window is open, but for these eight seconds the reward holds
        // the words back.
        _game.Run(8);
        Assert.Equal(0, Had.CurTut);
        if (isTaken) task.State = MissionState.Process;
        // Once it is taken the lesson follows within 0.8 seconds. If it is left lying, the lesson
        // comes without that, 11.5 seconds after the hour was set at the latest.
        _game.Run(isTaken ? 0.8 : 3.5);
        Assert.Equal(Lesson.SupperTime, Had.CurTut);
    }

    /// <summary>That lesson and what it leads to are all that is left, and he reads about the furnace.</summary>
    void Await(int lesson, int day, int hour, int minute)
    {
        // The window is opened before the time is set, so that he is already busy when the lesson
        // falls due. Set the other way round, it might begin before the window stands in its way.
        Had.Know([.. LessonOrder.Rules.Keys.Except([lesson, .. LessonRoads.After(lesson)])]);
        (Had.CurTut, Had.CurStep) = (0, 0);
        Manager.UI!.Clear();
        GameScene.Instance!.Show<UIUpgradeConstruction>(SOConstruction.Instance!.GetOnly(ConstructionType.Furnace));
        DataManager.Save.TimeModel.Day = day;
        DataManager.Save.TimeModel.SetTime(hour, minute);
    }

    /// <summary>
    /// First throws if this map has no building with that id. The building is finished at once,
    /// without cost or waiting.
    /// </summary>
    static void Build(int building) => SOConstruction.Instance!.All.First(b => b.Save.Id == building).Build!.BuildSuccess();

    /// <summary>The first task of the second village pays him, and elixir for his first levels.</summary>
    void WakeWim()
    {
        // Both lessons before Wim's are played to their end, so that nothing but his own is due
        // when the reward arrives.
        Arrive(1);
        _player.Play(60, static () => Had.Has(Lesson.ColderHere));
        Build(3);
        _player.Play(60, static () => Had.Has(Lesson.HayMakers));
        SOLootSaveFactory.Instance!.Loot([new HeroFragmentData { Hero = 2, Value = 10 }.ToLootData(), new MaterialData { Type = MaterialType.YellowStar, Value = 50 }.ToLootData()],
            Location.Map, "Reward", true);
    }

    void Arrive(int map)
    {
        // The new map is entered, its first reward taken and all of it saved before the game
        // closes, since Open reads the village from the folder. Whatever a test took from the old
        // game or player is out of date afterwards.
        DataManager.Save.ChangeMap(map);
        DataManager.Save.MapNormal.OnCheckin();
        DataManager.Save.MapNormal.ReceiveRewardStartMap();
        DataManager.Save.Save();
        _game.Dispose();
        Open();
    }

    void Open()
    {
        // The folder stays the same during a test, so a second call goes on from the last save.
        // The new player starts with an empty diary and his seconds at 0, and half a second passes
        // for the scene to come up.
        _game = GameRun.Start(_folder.Path, scene: SceneNames.Normal, withLessons: true);
        _game.Run(0.5);
        _player = new(_game);
    }

    /// <summary>
    /// Tells why a test got stuck: the last twelve acts, then the lesson, step, time and number of
    /// windows at this moment, and at the end the lessons that were given up.
    /// </summary>
    string Diary() => string.Join('\n', _player.Diary.TakeLast(12)
        .Append($"lesson {Had.CurTut}.{Had.CurStep}, after {string.Join(' ',
            Had.Complete.TakeLast(4))}, {DataManager.Save.TimeModel.Model}, {GameScene.Instance!.CountPopup} windows").Concat(_player.GivenUp));
}
