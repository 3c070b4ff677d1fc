/*
 * Checks the lines that slide in at the side, the ribbons and the speech of villagers: what they
 * say, in which order, and that they wait while a window or a talk is open. A test posts an event
 * or sets the time of a storm in the save, runs the village for a while and reads the toast that
 * is shown at that moment. Many checks therefore depend on the length of each run, which has to
 * fall within the time a line stays. Storm tests mostly start from a staffed village with a storm
 * a few seconds off.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What the village tells in passing.</summary>
[Collection("Game")]
public class NewsTests
{
    /// <summary>
    /// Gives null both when there is no such toast and when it's hidden, so a null means that
    /// nothing of this kind can be read now.
    /// </summary>
    static string? Shown<T>() where T : UISideToast => Scenes.Find<T>() is { IsShow: true } toast ? toast._text.Text : null;

    /// <summary>
    /// Both deaths are posted before any time runs. At 1 the first is read, at 5.5 the second, and
    /// at 10.5 the queue is empty.
    /// </summary>
    [Fact]
    public void Two_deaths_at_once_are_told_one_after_the_other()
    {
        using var village = new Village();
        village.PostEvent(EventID.WorkerDead, StatType.Hungry);
        village.PostEvent(EventID.WorkerDead, StatType.Temperature);
        village.Run.Run(1);
        Assert.Equal(Localisation.Get("Die_Hungry"), Shown<UIToastWorkerDie>());
        village.Run.Run(4.5);
        Assert.Equal(Localisation.Get("Die_Temperature"), Shown<UIToastWorkerDie>());
        village.Run.Run(5);
        Assert.Null(Shown<UIToastWorkerDie>());
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>
    /// Takes one storm through its whole life by writing its times into the save, and reads the
    /// line at each stage.
    /// </summary>
    [Fact]
    public void A_storm_is_announced_counted_down_and_over()
    {
        using var village = new Village();
        Assert.Null(Shown<UIToastSnowStorm>());
        var storm = DataManager.Save.Temperature;
        // The number given to CloseSnowStorm is the time until the next storm; the one given to
        // OpenSnowStorm is how long it lasts.
        storm.CloseSnowStorm(8);
        village.Run.Run(2);
        // One digit is enough for the pattern, since 2 of the 8 seconds have already run. The
        // localised words are themselves part of the pattern.
        Assert.Matches(Localisation.Get("SnowStormPreview") + @" \ds\n", Shown<UIToastSnowStorm>());
        storm.OpenSnowStorm(60);
        village.Run.Run(4);
        Assert.StartsWith(Localisation.Get("SnowStormDoing"), Shown<UIToastSnowStorm>());
        // A day of 86400 seconds keeps the next storm far off, so that no new announcement takes
        // the place of the line that this one is over.
        storm.CloseSnowStorm(86400);
        village.Run.Run(3);
        Assert.Equal(Localisation.Get("SnowStorm/Over"), Shown<UIToastSnowStorm>());
        village.Run.Run(5);
        Assert.Null(Shown<UIToastSnowStorm>());
    }

    [Fact]
    public void Before_a_storm_both_prices_are_told_and_one_tap_makes_the_fire_hot()
    {
        using var village = Working(8);
        village.Run.Tap("StormAct");
        village.Run.Run(1.5);
        Assert.Equal(FurnaceType.Boost, DataManager.Save.Furnace.State);
        // Says makes a pattern of the line in which each placeholder stands for an amount and a
        // picture of the good. "12.5k <sprite name=Material/Wood>" would fit, but a bare 0
        // wouldn't, so the prices told can't be nothing.
        Assert.Matches(Says("SnowStorm/Hot"), Shown<UIToastSnowStorm>());
    }

    /// <summary>He was asked for a hot fire while everybody slept.</summary>
    [Fact]
    public void Nobody_is_asked_for_a_hot_fire_in_a_storm_that_finds_all_asleep()
    {
        using var village = Working(0);
        Assert.Contains(Localisation.Get("SnowStorm/Rest"), Shown<UIToastSnowStorm>());
        Assert.False(Scenes.FindObject("StormAct") is { IsActive: true });
    }

    /// <summary>The furnace promised that no work was lost, while half the village worked on in the cold.</summary>
    [Fact]
    public void Who_works_on_by_night_loses_in_a_storm_what_the_furnace_foretells()
    {
        using var village = Working(0);
        // Midnight finds all asleep; this keeps the sawmill at work, so that the storm has
        // something to take.
        SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!.Ot!.Toggle();
        SOConstruction.Instance.GetOnly(ConstructionType.Furnace)!.Press!.Click();
        village.Run.Run(1);
        // The first item is the plain fire. What it foretells here is held against the line that
        // comes when the storm has passed.
        Assert.Matches(Says("Fires/Storm"), Scenes.FindAll<UIUpgradeItemFurnace>()[0]._txtGain.Text);
        GameScene.Instance!.Get<UIUpgradeConstruction>()!.Hide();
        village.Run.RunUntil(static () => UIToastSnowStorm.IsHere, 20);
        // Waits first for the storm to come and then for it to go. Without the first wait this one
        // would be fulfilled at once, before any storm.
        village.Run.RunUntil(static () => !UIToastSnowStorm.IsHere, 160);
        village.Run.Run(2);
        Assert.Matches(Says("SnowStorm/LostToSmallFire"), Shown<UIToastSnowStorm>());
    }

    /// <summary>Four logs burnt for each one saved were praised in green.</summary>
    [Fact]
    public void A_hot_fire_that_burns_more_than_it_saves_is_not_praised()
    {
        // Before the storm is over they eat for three hours.
        using var village = Working(10);
        var furnace = SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!;
        // Brought down to a single worker, the sawmill has little to lose, so a hot fire can't
        // save as much as it burns.
        var sawmill = SOConstruction.Instance.GetOnly(ConstructionType.WoodCutter)!;
        while (sawmill.Actors.Count > 1) sawmill.RemoveActor(sawmill.Actors[0]);
        furnace.Save.Tier = 1;
        furnace.Press!.Click();
        village.Run.Run(1);
        var gain = Scenes.FindAll<UIUpgradeItemFurnace>()[1]._txtGain;
        // Words and colour are checked together, since a warning in the colour of a gain would
        // still read as praise.
        Assert.Equal((Localisation.Get("Fires/Waste"), PanelParts.Worse), (gain.Text, gain.Color));
        Assert.False(Scenes.FindObject("StormAct") is { IsActive: true });
    }

    /// <summary>
    /// Runs the same storm twice, once with each fire, and expects the loss to be named for the
    /// small one and what was kept for the hot one.
    /// </summary>
    [Theory, InlineData(FurnaceType.Normal, "SnowStorm/LostToSmallFire"), InlineData(FurnaceType.Boost, "SnowStorm/Kept")]
    public void After_a_storm_one_sees_what_it_cost_and_what_a_hot_fire_does(FurnaceType fire, string tells)
    {
        using var village = Working(8);
        DataManager.Save.Furnace.SetState(fire);
        village.Run.RunUntil(static () => UIToastSnowStorm.IsHere, 20);
        village.Run.RunUntil(static () => !UIToastSnowStorm.IsHere, 160);
        village.Run.Run(2);
        Assert.Matches(Says(tells), Shown<UIToastSnowStorm>());
    }

    /// <summary>He closed a tip with a tap on what lay beside it, and sat in the cold without a word.</summary>
    [Fact]
    public void Closing_a_tip_changes_no_fire_and_who_makes_it_smaller_in_a_storm_hears_the_price()
    {
        using var village = Working(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        DataManager.Save.Furnace.SetState(FurnaceType.Boost);
        SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.Press!.Click();
        village.Run.Run(1);
        var fires = Scenes.FindAll<UIUpgradeItemFurnace>();
        Assert.Equal(Localisation.Get("Fires/NoStorm"), fires[0]._txtGain.Text);
        Assert.Matches(Says("Fires/Saves"), fires[1]._txtGain.Text);
        // The spot of the switch is kept before the tip opens, so the two taps below hit the same
        // place: the first may only close the tip, the second turns the fire down.
        var hot = GameRun.PlaceOf(fires[1]._objToggle.Object)!.Value;
        Scenes.Find<UIUpgradePanelFurnace>()!.Explain();
        village.Run.Run(0.2);
        village.Run.Tap(hot);
        Assert.Equal((FurnaceType.Boost, null), (DataManager.Save.Furnace.State, GameScene.Instance!.View<UIHint>()!.Item));
        village.Run.Tap(hot);
        village.Run.Run(0.2);
        Assert.Equal(FurnaceType.Normal, DataManager.Save.Furnace.State);
        Assert.Matches(Says("Fires/Storm"), fires[0]._txtGain.Text);
        Assert.Matches(Says("Fires/Saves"), fires[1]._txtGain.Text);
        // Filled with an empty price, the line gives just its fixed beginning, so the ribbon is
        // recognised whatever amount it names.
        Assert.Contains(Scenes.FindAll<UIToastItem>(), static toast => toast.txtContent.Text.StartsWith(Localisation.Get("Fires/Smaller", ""), StringComparison.Ordinal));
        // Beside the switch a tap can only light more.
        var name = GameRun.PlaceOf(fires[1]._txtDesc.Object) ?? hot - new System.Numerics.Vector2(300, 0);
        // The array only counts two rounds. The second tap proves that this spot is no switch: the
        // hot fire stays hot.
        foreach (var _ in new int[2])
        {
            village.Run.Tap(name);
            Assert.Equal(FurnaceType.Boost, DataManager.Save.Furnace.State);
        }
    }

    /// <summary>Somebody found his new workshop by chance, and it stood empty.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_new_workshop_says_that_nobody_works_there_yet(bool isReading)
    {
        using var village = new LivingVillage(6, map: 1);
        // The place must be a workshop without people but with room for some; one without room
        // would have no reason to call for anybody.
        var workshop = LivingVillage.Buildings.Pick.First(static place => place is BaseWorkingConstruction { Actors.Count: 0 } && NextJob.HasRoom(place));
        workshop.Save.Tier = 0;
        if (isReading) LivingVillage.Buildings.GetOnly(ConstructionType.Furnace)!.Press!.Click();
        village.Run.Run(3);
        // Raises the event by its name with the id of the workshop, in place of a building time
        // that would have to be waited for.
        Assets.Get<Event<int>>("evtBuildDoneConstruction").Raise(workshop.Save.Id);
        village.Run.Run(1);
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Object.IsActive && label.Text.Contains(Localisation.Get("Call/Empty"), StringComparison.Ordinal));
    }

    /// <summary>People have work, and a storm comes in some seconds.</summary>
    static LivingVillage Working(int hour)
    {
        // People get their work before the clock runs to the hour, so by then they work or sleep
        // as the hour has it. The storm is due 12 after it's set and 4 of these run here, which
        // leaves about 8 to the caller.
        var village = new LivingVillage(12);
        SettledVillage.Staff();
        village.RunTo(hour);
        DataManager.Save.Furnace.SetState(FurnaceType.Normal);
        var storms = Assets.Get<SOTemperatureSnowStorm>();
        // Left before the save changes and entered after it, so that the asset begins with the new
        // time of the storm.
        storms.Exit();
        DataManager.Save.Temperature.CloseSnowStorm(12);
        storms.Enter();
        village.Run.Run(4);
        return village;
    }

    /// <summary>The line with any amounts of anything.</summary>
    static string Says(string line) => System.Text.RegularExpressions.Regex.Replace(
        Localisation.Get(line).Replace("+", @"\+", StringComparison.Ordinal), @"\{\d\}", @"[1-9][\d.]*k? <sprite name=Material/\w+>");

    /// <summary>
    /// Keeps a window open for 9 after the storm has ended, longer than the line stays in the test
    /// above, and expects it within 2 of closing the window.
    /// </summary>
    [Fact]
    public void Whoever_reads_something_else_hears_afterwards_that_the_storm_is_over()
    {
        using var village = new Village();
        DataManager.Save.Temperature.OpenSnowStorm(60);
        village.Run.Run(2);
        var scene = GameScene.Instance!;
        scene.Show<UISetting>();
        village.Run.Run(1);
        DataManager.Save.Temperature.CloseSnowStorm(86400);
        // The save was changed by hand, so the change of status is made known by hand as well.
        Assets.Get<Event>("evtTemperatureSnowStormChangeStatus").Raise();
        village.Run.Run(9);
        scene.Hide<UISetting>();
        village.Run.Run(2);
        Assert.Equal(Localisation.Get("SnowStorm/Over"), Shown<UIToastSnowStorm>());
    }

    /// <summary>
    /// No time runs between the event and the check: the remark has to be there as soon as the
    /// event has been raised.
    /// </summary>
    [Fact]
    public void Somebody_has_a_word_for_a_storm_that_is_over()
    {
        using var village = new LivingVillage(8);
        village.RunTo(8);
        DataManager.Save.Temperature.CloseSnowStorm(86400);
        Assets.Get<Event>("evtTemperatureSnowStormChangeStatus").Raise();
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Object.IsActive && label.Text == Localisation.Get("SnowStorm/Remark"));
    }

    /// <summary>
    /// Counts how often the news is run: not at all while the talk lasts, and once after it has
    /// ended.
    /// </summary>
    [Fact]
    public void News_wait_until_nobody_talks()
    {
        using var village = new Village();
        var talk = game.tutorial.Manager.UI!;
        talk.ShowDialog(8, "101_0").ShowNextStep();
        village.Run.Run(0.5);
        var (news, told) = (new NewsAfterTalk(), 0);
        news.Add(() => told++);
        village.Run.Run(3);
        Assert.Equal(0, told);
        talk.HideNextStep();
        village.Run.Run(1);
        Assert.Equal(1, told);
    }

    /// <summary>It flashed up between the window and the greeting.</summary>
    [Fact]
    public void Nobody_counts_the_last_seconds_until_a_newcomer_after_a_window_has_been_closed()
    {
        using var village = new LivingVillage(8);
        var coming = DataManager.Save.WorkerSpawn;
        // A death makes room for a newcomer, and the line about it has to be gone before the
        // countdown can be looked for.
        LivingVillage.Villagers[0].State.Set(StateType.Die);
        village.Run.RunUntil(() => coming.Stack.Count > 0, 30);
        village.Run.RunUntil(static () => Shown<UIToastWorkerDie>() is null, 20);
        coming.CurrentTime = 9;
        village.Run.RunUntil(IsCounted, 4);
        GameScene.Instance!.Show<UISetting>();
        // The countdown is let run on behind the window, so that closing it falls into the very
        // last seconds, where the line must stay away.
        village.Run.RunUntil(() => coming.CurrentTime == 2, 10);
        GameScene.Instance.Hide<UISetting>();
        Assert.False(IsCounted());

        // Without a toast the comparison yields null, which the test against true turns into
        // false.
        static bool IsCounted() => Shown<UIToastWorker>()?.StartsWith(Localisation.Get("A new villager arrives in"), StringComparison.Ordinal) == true;
    }

    /// <summary>
    /// Lets a villager die, waits for the one who takes his place and follows him: his name in a
    /// line, his wave within sight, and the end of the wave.
    /// </summary>
    [Fact]
    public void Whoever_is_new_greets_where_one_sees_him_and_then_goes_his_way()
    {
        using var village = new LivingVillage(8);
        // Nothing is told of people without work.
        SettledVillage.Staff();
        Screen.Window = new PlayArea(1456, 819).Window;
        village.RunTo(8);
        var people = LivingVillage.Villagers.ToArray();
        // The name is read while he still lives and is in the list; later it proves that the
        // newcomer doesn't bear it too.
        var lost = Faces.NameOf(people[0].Save);
        people[0].State.Set(StateType.Die);
        village.Run.RunUntil(() => LivingVillage.Villagers.Count < people.Length, 30);
        // The number has to fall first and then rise again. The newcomer is the last in the list,
        // which the next step relies on.
        village.Run.RunUntil(() => LivingVillage.Villagers.Count == people.Length, 200);
        var newcomer = LivingVillage.Villagers[^1];
        var name = Faces.NameOf(newcomer.Save);
        Assert.NotEqual(lost, name);
        var isNamed = false;
        village.Run.RunUntil(() =>
        {
            // Noted during the wait, because the line may have come and gone before the newcomer
            // speaks. Looking afterwards alone could miss it.
            isNamed |= IsNamed();
            return Scenes.Find<Speech>() is { Object.IsActive: true };
        }, 12);
        village.Run.Run(1);
        Assert.Equal("Wave", newcomer.Rig.Current?.Name);
        Assert.True(Camera.Main!.Sees(new(newcomer.Position.X, newcomer.Position.Y, 0.1f, 0.1f)));
        village.Run.Run(Speech.Seconds);
        Assert.NotEqual("Wave", newcomer.Rig.Current?.Name);
        // Unless it had to be read first that somebody was lost.
        village.Run.RunUntil(() => isNamed || IsNamed(), 8);
        Assert.Empty(village.Run.Errors);

        bool IsNamed() => Shown<UIToastWorker>()?.Contains(name) == true;
    }

    /// <summary>
    /// Speaks in the middle of the picture, where it's surely seen, and then moves the camera by 7,
    /// after which the speech has to vanish and not stand half covered at the edge.
    /// </summary>
    [Fact]
    public void Half_a_sentence_never_looks_out_from_behind_a_button()
    {
        using var village = Working(8);
        var camera = Camera.Main!.Transform;
        Speech.Spawn(camera.Position.XY(), "Warm at last.");
        village.Run.Run(0.5);
        Assert.Contains(Scenes.FindAll<Speech>(), static speech => speech.Object.IsActive);
        // The player drags the village aside.
        camera.Position += new System.Numerics.Vector3(7, 0, 0);
        village.Run.Run(0.4);
        Assert.DoesNotContain(Scenes.FindAll<Speech>(), static speech => speech.Object.IsActive);
    }

    /// <summary>
    /// The number is the temperature before the newcomer comes. At -9 more cold is felt and told;
    /// at 5 and at -15 the line is the welcome instead, so the cold is told only in a span between.
    /// </summary>
    [Theory, InlineData(-9, true), InlineData(5, false), InlineData(-15, false)]
    public void Whoever_is_greeted_is_a_joy_and_the_cold_is_told_only_if_more_of_it_is_felt(double before, bool isFelt)
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        village.Run.RunUntil(static () => !UIToastWorker.IsGreeting, 20);
        // A fixed hour, set before the temperature is read, so that the value doesn't hang on how
        // long the greeting took.
        DataManager.Save.TimeModel.SetTime(9, 0);
        village.Run.Run(0.1);
        var temperature = Assets.Get<SOTemperature>();
        temperature.Flat(StatType.Temperature, temperature.GetStat(StatType.Temperature), before);
        SOWorkerSpawn.Instance!.Spawn([new(-1, -1)]);
        village.Run.RunUntil(static () => UIToastWorker.IsGreeting, 60);
        village.Run.Run(1.5);
        // Looks at the end of the line alone, since what stands before it isn't the matter of this
        // test.
        Assert.EndsWith(Localisation.Get(isFelt ? "Villager/Colder" : "Villager/Home", LivingVillage.Villagers.Count), Shown<UIToastWorker>()!, StringComparison.Ordinal);
    }

    /// <summary>
    /// Two people arrive behind an open window. Their names have to stand together in one line
    /// within 4 of its closing.
    /// </summary>
    [Fact]
    public void Who_comes_while_a_window_is_open_is_welcomed_when_it_is_closed()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        village.Run.RunUntil(static () => !UIToastWorker.IsGreeting, 20);
        GameScene.Open("UIClock");
        SOWorkerSpawn.Instance!.Spawn([new(-1, -1), new(-1, -1)]);
        // Waits until nobody is left in the stack, so that both have really arrived before the
        // last two villagers are taken for them.
        village.Run.RunUntil(static () => DataManager.Save.WorkerSpawn.Stack.Count == 0, 60);
        village.Run.Run(8);
        GameScene.Instance!.Hide<UIClock>();
        var names = LivingVillage.Villagers.TakeLast(2).Select(static one => Faces.NameOf(one.Save)).ToArray();
        village.Run.RunUntil(() => Shown<UIToastWorker>() is { } text && names.All(text.Contains), 4);
    }

    /// <summary>
    /// The window stays open for 8, longer than a line of this kind lasts, so the death has to be
    /// kept back and not shown unseen.
    /// </summary>
    [Fact]
    public void A_death_that_nobody_could_read_of_is_told_when_there_is_room()
    {
        using var village = new Village();
        GameScene.Open("UIClock");
        village.PostEvent(EventID.WorkerDead, StatType.Temperature);
        village.Run.Run(8);
        GameScene.Instance!.Hide<UIClock>();
        village.Run.Run(1.5);
        Assert.Equal(Localisation.Get("Die_Temperature"), Shown<UIToastWorkerDie>());
        village.Run.Run(5);
        Assert.Null(Shown<UIToastWorkerDie>());
    }

    /// <summary>Its praise, the same as a ribbon of the task, and a line about somebody came within a second.</summary>
    [Fact]
    public void A_finished_building_is_praised_once_and_looked_at_before_other_news()
    {
        using var village = new Village();
        Village.Light();
        village.Run.Run(5);
        // Takes the first open task that asks for a building. The data of such a task is the id of
        // the building, which is then finished at once to fulfil it.
        var task = DataManager.Save.Mission.Top.First(static index => DataManager.Save.Mission.Table!.Data[index].Mission.Type == RequireType.Build);
        SOConstruction.Instance!.Get((int)DataManager.Save.Mission.Table!.Data[task].Mission.Data!)!.Build!.BuildSuccess();
        village.PostEvent(EventID.WorkerDead, StatType.Hungry);
        village.Run.Run(1.5);
        // At 1.5 the task is done and the death isn't told yet; at 4.5 it is. Posting the death
        // right after the building makes the two compete.
        Assert.Equal((MissionState.Complete, null), (DataManager.Save.Mission.List[task].State, Shown<UIToastWorkerDie>()));
        village.Run.Run(3);
        Assert.Equal(Localisation.Get("Die_Hungry"), Shown<UIToastWorkerDie>());
        Assert.DoesNotContain(Scenes.FindAll<UIToastItem>(), static ribbon => ribbon.Object.IsActive);
    }

    /// <summary>
    /// Shows a ribbon first and lets a storm line come while it's there; the two may not lie over
    /// each other.
    /// </summary>
    [Fact]
    public void A_line_that_comes_later_is_not_covered_by_a_ribbon()
    {
        using var village = new Village();
        var ribbon = GameScene.Instance!.View<UIToast>()!.ShowI2("Mission Complete", ToastType.MissionComplete)!;
        village.Run.Run(0.5);
        DataManager.Save.Temperature.CloseSnowStorm(60);
        village.Run.Run(1.2);
        var line = Scenes.Find<UIToastSnowStorm>()!;
        Assert.True(line.IsShow);
        Assert.False(On(ribbon._motion._ground).Overlaps(On(line._plate.Rect)));

        // Brings each rectangle through its own matrix, because in their own coordinates the two
        // couldn't be compared.
        static Rect On(RectTransform rect) => rect.Rect.Through(rect.Matrix);
    }
}
