/*
 * Plays roads of lessons with a LedPlayer and looks at the screen on the way: what covers what,
 * what is shown yet, and where a tap goes. Each test first calls Begin, which lets LessonRoad
 * write a save, starts a second run on it with lessons, and returns the player; _run is null until
 * then, and Dispose needs it. Most tests play until a given lesson and step and then read the
 * static state of the running game through Had, Scenes and Manager.UI. As that state is shared,
 * the class is in the "Game" collection, whose tests don't run side by side.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What lessons say leaves in sight what they speak of, and is true.</summary>
[Collection("Game")]
public sealed class LessonScreenTests : IDisposable
{
    readonly TempFolder _folder = new();
    GameRun _run = null!;

    static TutorialSave Had => DataManager.Save.Tutorial;
    static double Warmth => Assets.Get<SOTemperature>().GetStat(StatType.Temperature);

    public void Dispose()
    {
        // The run works in the folder, so it ends before the folder goes.
        _run.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData("first day", 1280, 720)]
    [InlineData("first day", 608, 1080)]
    [InlineData("statistics", 1280, 720)]
    public void Words_and_Skip_keep_off_the_window_that_is_explained(string name, int width, int height)
    {
        var player = Begin(name, out var road);
        Screen.Window = new PlayArea(width, height).Window;
        var (seen, covered) = (0, new List<string>());
        // The player calls this before each of his acts, when words and window still stand as he
        // has just read them.
        player.Before = () =>
        {
            // Without a lesson or a window there is nothing to compare. Only what gets past this
            // line counts as seen.
            if (Had.CurTut == 0 || LessonRoom.WindowOf(LessonRoom.TopView) is not { } window) return;
            seen++;
            var overlay = Manager.UI!;
            SceneObject[] words = [.. overlay.GetAllInChildren<UIDialogItem>().Select(static line => line.Object), overlay.GetInChildren<UISuggestTutorial>()!._content,
                overlay.GetInChildren<UIDialogTutorial>()!.objSkip];
            // Notes the lesson and step with the name of the object, so that a failure tells where
            // to look. Hidden objects may overlap as they like.
            covered.AddRange(words.Where(o => o.IsActive && LessonRoom.Seen(o).Overlaps(LessonRoom.Seen(window))).Select(static o => $"{o.Name} in {Had.CurTut}.{Had.CurStep}"));
        };
        // At most 60 rounds of 5 seconds, thus 300 seconds of play. He is invited only after a
        // round that ended with the road unfinished and no lesson under way, so that an invitation
        // doesn't break into a lesson.
        for (var i = 0; i < 60 && !road.Lessons.All(Had.Has); i++)
            if (!player.Play(5, () => road.Lessons.All(Had.Has)) && Had.CurTut == 0) road.Invite?.Invoke();
        // Without this the test would pass on an empty list if no window had ever been compared.
        Assert.NotEqual(0, seen);
        Assert.Empty(covered);
    }

    [Theory, InlineData("first day", 1280, 800), InlineData("first day", 720, 1280), InlineData("first night", 1280, 800), InlineData("first night", 720, 1280)]
    public void The_hand_leaves_the_words_to_be_read_at_which_it_points(string name, int width, int height)
    {
        // The share of a label's area that the hand may cover. Of words 100 wide and 20 high, that
        // is 2000, it may hide 700: an overlap of 30 by 20 passes, one of 40 by 20 doesn't.
        const float readable = 0.35f;
        var player = Begin(name, out var road);
        Screen.Window = new PlayArea(width, height).Window;
        // A set, because the same label may be met at several acts within one step and should be
        // reported once.
        var (seen, hidden) = (0, new HashSet<string>());
        player.Before = () =>
        {
            // Only a hand that is shown and points at something laid out as a rectangle is judged;
            // other targets are passed over and not counted.
            if (Manager.UI!.GetInChildren<UIHandTutorial>() is not { Area: { } hand, Pointed: { IsRect: true } thing }) return;
            seen++;
            // A switch has its name beside it.
            var named = thing.Name == "Toggle" ? thing.Parent! : thing;
            foreach (var label in named.GetAllInChildren<Label>().Where(static label => label.Object.IsActive && label.Text.Length > 0))
                if (LessonRoom.Words(label) is { Width: > 0 } words && words.Overlap(hand).Size is var shared
                    && shared.X * shared.Y > readable * words.Width * words.Height) hidden.Add($"{label.Text} in {Had.CurTut}.{Had.CurStep}");
        };
        // Up to 200 rounds of 5 seconds, as the night takes longer to come than the first day's
        // lessons do.
        for (var i = 0; i < 200 && !road.Lessons.All(Had.Has); i++)
            if (!player.Play(5, () => road.Lessons.All(Had.Has)) && Had.CurTut == 0) road.Invite?.Invoke();
        Assert.NotEqual(0, seen);
        Assert.Empty(hidden);
    }

    [Fact]
    public void While_the_hand_is_at_the_saw_no_place_calls_for_a_worker_and_then_one_does()
    {
        var player = Begin("first day", out _);
        Assert.True(player.Play(90, static () => Had.IsAt(Lesson.FirstLevels, 2)));
        // Ground, plus and words of the row for workers, compared as one tuple so that a failure
        // shows all three at once.
        Assert.Equal((false, false, false), Calls());
        Assert.True(player.Play(30, static () => Had.CurTut == Lesson.FirstWorkers));
        Assert.Equal((true, true, false), Calls());

        // Reads the row anew at each call. The ground counts as shown when its colour isn't clear,
        // and the plus when at least one place has it.
        static (bool Ground, bool Plus, bool Words) Calls()
        {
            var row = Scenes.Find<UIPickWorkerUpgrade>()!;
            return (row.Get<Image>()!.Color != Color.Clear, row.Actors.Any(static place => place._plus.Active), row._free.Active);
        }
    }

    /// <summary>Ten numbers came at once, and of them only one had been explained.</summary>
    [Fact]
    public void The_first_sheet_and_the_counters_hold_only_what_was_spoken_of()
    {
        var player = Begin("first day", out _);
        Assert.True(player.Play(90, static () => Had.IsAt(Lesson.FirstLevels, 2)));
        var sheet = Scenes.Find<UIUpgradeConstructionMain>()!;
        // Machines that aren't to be seen yet stay in Items with a scale of zero, so the scale is
        // what tells how many are shown.
        Assert.Equal((false, 1), (sheet._way!.Active, sheet.Items.Count(static machine => machine.Transform.LocalScale.X > 0)));
        Assert.Equal("Temperature Worker", Counters());
        Assert.True(player.Play(90, static () => Had.CurTut == Lesson.HotMeals));
        Assert.Equal("Temperature Time Worker", Counters());
        // A counter that was hidden until now has to appear once there is something to count.
        DataManager.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 10 });
        _run.Run(2);
        Assert.Equal("Temperature Time Worker Gem", Counters());

        // Order sorts by the value of the type and not by its name, which is why Gem stands last
        // in the expected text. A counter counts as visible only if it is active and its scale is
        // above zero.
        static string Counters() => string.Join(' ', UIMainFix.Current!.Items.Values
            .Where(static item => item.Type != FixType.Material && item.Object.IsActive && item.Transform.LocalScale.X > 0)
            .Select(static item => item.Type).Order());
    }

    /// <summary>It jumped from nine to noon, and "it will soon be 12:00" stood there when that was over.</summary>
    [Fact]
    public void On_the_way_to_the_first_meal_one_sees_the_hours_pass()
    {
        var player = Begin("first day", out _);
        Assert.True(player.Play(150, static () => Had.CurTut == Lesson.HotMeals));
        _run.Run(2);
        // Sets a known start, so that ten, eleven and noon all lie ahead whatever the clock showed
        // when the lesson began.
        DataManager.Save.TimeModel.SetTime(9, 0);
        // Reads on by hand instead of through the player, whose quarter seconds would be too
        // coarse to see each hour. It stops as soon as the lesson changes, and after nine taps at
        // the latest.
        for (var taps = 0; taps < 9 && Had.CurTut == Lesson.HotMeals; taps++) _run.Tap(new System.Numerics.Vector2(540, 300));
        var (begun, hours, isTold) = (_run.UtcNow, new HashSet<int>(), false);
        // Looks at the clock again and again. Add returns false for an hour that was seen before,
        // so this ends at the first look at which the hour stands still and the meal has begun: 9,
        // 10, 11 and 12 are new and go on, a second 12 ends it.
        _run.RunUntil(() =>
        {
            isTold |= Says("12:00");
            return !hours.Add(DataManager.Save.TimeModel.Model!.Hour) && Had.CurTut == Lesson.FirstMeal;
        }, 5);
        // The words were there at some time on the way and are gone at the end.
        Assert.Equal((true, false), (isTold, Says("12:00")));
        Assert.InRange((_run.UtcNow - begun).TotalSeconds, 1, 2.5);
        // The first set is what must be contained; other hours, such as 9, may have been seen as
        // well.
        Assert.Superset(new HashSet<int> { 10, 11, 12 }, hours);

        static bool Says(string hour) =>
            Manager.UI!.GetInChildren<UISuggestTutorial>() is { IsShown: true } said && said._txtContent.Text.Contains(hour, StringComparison.Ordinal);
    }

    [Fact]
    public void It_is_night_until_the_first_fire_brings_the_morning()
    {
        var player = Begin("first day", out _);
        var sky = Assets.Get<SOLightGlobal>();
        Assert.True(player.Play(60, static () => Had.IsAt(Lesson.FirstFire, 1)));
        Assert.InRange(sky.Percent, 0, 0.2);
        Assert.True(player.Play(20, static () => GameScene.Instance!.IsShow<UIUpgradeConstruction>()));
        _run.Run(1);
        // Nobody has to read figures first.
        Assert.False(Scenes.Find<UIUpgradePanelFurnace>()!._words.Active);
        Assert.True(player.Play(60, static () => Had.Has(Lesson.FirstFire)));
        _run.Run(9);
        // The sky follows the share of the day that has passed, so 6:00 is 360 of 1440 minutes, or
        // 0.25. Before the first fire it was held near 0 instead.
        Assert.Equal(DataManager.Save.TimeModel.Model!.TotalMinutes / (24 * 60f), sky.Percent, 0.01f);
    }

    [Fact]
    public void The_hot_fire_is_warm_enough_for_work()
    {
        var player = Begin("first night", out _);
        Assert.True(player.Play(900, static () => Had.IsAt(Lesson.HotterFire, 2)));
        // The cold is checked before the hot fire is lit, so that the profit below is known to
        // come from that fire and not from a mild evening.
        Assert.InRange(Warmth, -30, -25);
        Assert.True(player.Play(10, static () => Had.Has(Lesson.HotterFire)));
        Assert.True(DataManager.Live.Config.GetTemperatureProfit(Warmth).Profit >= 0);
    }

    /// <summary>It pointed at the fire that burned, and whoever followed it put that out.</summary>
    [Fact]
    public void The_hand_stays_at_the_hot_fire_while_the_furnace_is_raised()
    {
        var player = Begin("first night", out _);
        Assert.True(player.Play(900, static () => Had.IsAt(Lesson.HotterFire, 2)));
        // The upgrade happens while the hand already points, and a second passes for the window to
        // change beneath it. The player then follows the hand wherever it is now.
        SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.UpgradeTier!.UpgradeSuccess();
        _run.Run(1);
        Assert.True(player.Play(10, static () => Had.Has(Lesson.HotterFire)));
        Assert.Equal(FurnaceType.Boost, DataManager.Save.Furnace.State);
    }

    [Fact]
    public void Who_burns_hot_already_is_not_told_to_tap_that_fire_which_would_turn_it_down()
    {
        var player = Begin("first night", out _);
        // Lit before the evening lessons begin. NightShift comes after HotterFire on this road, so
        // when it is over the player has passed the place where he could have been sent to the
        // fire.
        DataManager.Save.Furnace.SetState(FurnaceType.Boost);
        Assert.True(player.Play(900, static () => Had.Has(Lesson.NightShift)));
        Assert.Equal(FurnaceType.Boost, DataManager.Save.Furnace.State);
    }

    [Fact]
    public void In_the_first_cold_evening_all_shiver_and_nobody_falls()
    {
        var player = Begin("first night", out _);
        Assert.True(player.Play(900, static () => Had.IsAt(Lesson.HotterFire, 1)), string.Join('\n', player.Diary));
        // Nobody has begun to be exhausted, but each one's warmth is below half. After the lesson
        // it must be above 0.9 for all of them.
        Assert.All(DataManager.Save.Worker.Alive, static worker => Assert.Equal((0, true), (worker.ExhaustedProcess.Time, worker.GetStat(StatType.Temperature) < 0.5)));
        Assert.True(player.Play(60, static () => Had.Has(Lesson.HotterFire)));
        Assert.All(DataManager.Save.Worker.Alive, static worker => Assert.True(worker.GetStat(StatType.Temperature) > 0.9));
    }

    [Fact]
    public void Whoever_opens_a_building_while_he_is_shown_the_wheel_is_left_to_it()
    {
        var player = Begin("near and far", out _);
        Assert.True(player.Play(300, static () => Had.CurTut == Lesson.ZoomIn), string.Join('\n', player.Diary));
        _run.Run(2);
        _run.Tap("UIButtonWorkerManagement");
        _run.Run(1);
        Assert.True(GameScene.Instance!.IsShow<UIWorkerManagement>());
        // AllOfKindle is the last lesson of this road: opening the window ends the whole row, not
        // only the lesson about the wheel.
        Assert.True(Had.Has(Lesson.AllOfKindle));
        _run.Press(Key.Back);
        _run.Run(1);
        Assert.Equal(LockType.None, Manager.UI!.LockType);
    }

    [Fact]
    public void A_lock_keeps_taps_and_the_back_key_from_all_but_what_the_hand_points_at()
    {
        var player = Begin("first night", out _);
        Assert.True(player.Play(900, static () => Had.IsAt(Lesson.HotterFire, 1)), string.Join('\n', player.Diary));
        _run.Run(4);
        // The middle of the button as it lies on the screen, so that the tap goes the way of a
        // finger and can be stopped by the lock. A direct call of the button would pass it by.
        var people = LessonRoom.Seen(_run.Find<UIButtonWorkerManagement>()!.Object).Center;
        for (var i = 0; i < 2; i++)
        {
            _run.Tap(people);
            _run.Run(0.5);
        }
        _run.Press(Key.Back);
        _run.Run(0.5);
        // No window has opened, and the lesson stands at the very step at which it stood before.
        Assert.Equal((0, true), (GameScene.Instance!.CountPopup, Had.IsAt(Lesson.HotterFire, 1)));
    }

    /// <summary>Over the village and over a window, where other buttons lie below him.</summary>
    [Theory, InlineData("first day", 1280, 720), InlineData("first day", 608, 1080), InlineData("farewell", 1280, 720)]
    public void A_tap_on_the_head_of_who_talks_goes_on(string name, int width, int height)
    {
        var player = Begin(name, out var road);
        Screen.Window = new PlayArea(width, height).Window;
        var (swallowed, last) = (new List<(int, int)>(), (0, 0));
        // Asked each time he reads on. If lesson and step are the same as at his last tap, that
        // tap led nowhere and is noted as swallowed. Without a line on the screen it returns null,
        // and he taps in the middle.
        player.ReadsOnAt = () =>
        {
            if (Scenes.FindAll<UIDialogItem>().Find(static line => line.Object.IsActive) is not { } line) return null;
            if ((Had.CurTut, Had.CurStep) == last) swallowed.Add(last);
            last = (Had.CurTut, Had.CurStep);
            var speaker = LessonRoom.Seen(line._turned.Parent!);
            // In the middle of the speaker's width, 0.22 of the height off the top edge: 44 for a
            // height of 200.
            return speaker.Center with { Y = speaker.Top - 0.22f * speaker.Height };
        };
        // "farewell" needs the list of missions to be open; "first day" has no Invite and begins
        // by itself.
        road.Invite?.Invoke();
        Assert.True(player.Play(300, () => road.Lessons.All(Had.Has)), string.Join('\n', player.Diary));
        Assert.Empty(swallowed);
    }

    LedPlayer Begin(string name, out LessonRoad road)
    {
        // Single throws if the name is unknown or occurs twice, so a misspelt name fails at once.
        road = LessonRoad.All.Single(one => one.Name == name);
        road.Begin(_folder.Path);
        _run = GameRun.Start(_folder.Path, scene: SceneNames.Normal, withLessons: true);
        _run.Run(0.5);
        return new(_run);
    }
}
