/*
 * Plays the task list in a running game and compares what the views say with what the save holds.
 * The constructor opens a run on a temporary folder; most tests then change buildings, stock or
 * saved missions, let the game run for a while and read the rows, the line in the village or the
 * road. A test that needs another village disposes the run and starts its own, and one that cuts
 * the power kills it and opens a second on the same folder. Mission indexes tie everything
 * together: Top lists the open ones, and the same index finds the row in Table.Data and its
 * progress in List. Tests that replace or edit a row of the table put it back in a finally block.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The list of tasks, as the player uses it.</summary>
[Collection("Game")]
public sealed class MissionTests : IDisposable
{
    /// <summary>
    /// Outlives the single run, so that a run opened after a kill finds what the one before had
    /// saved.
    /// </summary>
    readonly TempFolder _folder = new();
    /// <summary>
    /// Not readonly, because tests dispose or kill it and put another in its place; Dispose closes
    /// whichever is held at the end.
    /// </summary>
    GameRun _run;

    public MissionTests() => _run = Open();

    static DatasaveManager Save => DataManager.Save;
    /// <summary>
    /// Read from the inventory at each use. Wood and other goods lie in Save.MaterialProduct
    /// instead.
    /// </summary>
    static double Gems => Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;

    /// <summary>
    /// Looked up at each use, so it also fits a run that has replaced the first one.
    /// </summary>
    UIMissionNormal List => _run.Find<UIMissionNormal>()!;

    public void Dispose()
    {
        // The run goes before the folder it works in. Some tests have disposed it already, so a
        // second Dispose must do no harm.
        _run.Dispose();
        _folder.Dispose();
    }

    GameRun Open()
    {
        var run = GameRun.Start(_folder.Path, scene: SceneNames.Normal);
        // The pattern also fails on null, so this waits for the camera to exist as well as for its
        // opening motion to end.
        run.RunUntil(static () => SOCameraFirstGame.Instance is { IsMotion: false });
        run.Run(0.5);
        return run;
    }

    void OpenList()
    {
        _run.Tap("UIButtonMissionNormal");
        _run.Run(0.5);
    }

    /// <summary>
    /// Takes the uppermost row of that type and throws if there is none. Fetch it again after the
    /// list was reopened or a row claimed.
    /// </summary>
    UIMissionItem Row(RequireType type) => List.Items.First(row => row.MissionEntity.Mission.Type == type);

    /// <summary>The table may have changed since he began.</summary>
    [Fact]
    public void A_task_asks_for_as_much_as_its_bar_counts()
    {
        // The requirement says 35 and the bar counts to 25; the title has to follow the bar. The
        // blanks around the number keep 125 or 250 from matching.
        var asked = new RequireData(RequireType.Loot, new MaterialData { Type = MaterialType.Wood, Value = 35 }.ToLootData());
        Assert.Contains(" 25 ", MissionGoal.Of(asked, 25).Title, StringComparison.Ordinal);
    }

    [Fact]
    public void The_first_people_of_a_village_count_for_its_tasks()
    {
        // The first run is given up for a start without the folder, so the village begins anew and
        // its first people are counted from the beginning.
        _run.Dispose();
        _run = GameRun.Start(scene: SceneNames.Normal);
        _run.Run(0.5);
        // Single also demands that exactly one task about workers is open at the start.
        var asked = Save.Mission.Top.Single(static index => Save.Mission.Table!.Data[index].Mission.Type == RequireType.Worker);
        Assert.Equal(Save.Worker.Alive.Count, Save.Mission.List[asked].Process);
    }

    [Fact]
    public void Two_surprises_in_a_row_are_never_the_same()
    {
        // With one product to draw from, two in a row could not differ, so several workshops are
        // put up first.
        foreach (var plot in (int[])[2, 8, 10, 12]) SOConstruction.Instance!.Get(plot)!.Build!.BuildSuccess();
        _run.Run(0.5);
        var drawn = Enumerable.Range(0, 100).Select(static _ => SORandomConstructionProductUnlock.Instance!.Random()).ToArray();
        // Pairs each draw with the one after it: 100 draws make 99 neighbouring pairs.
        Assert.All(drawn.Zip(drawn.Skip(1)), static two => Assert.NotEqual(two.First, two.Second));
    }

    /// <summary>Somebody has just sent a potter to make the first pots.</summary>
    [Fact]
    public void No_surprise_does_the_work_that_a_task_asks_for()
    {
        _run.Dispose();
        using var village = new Village(map: 3);
        SOConstruction.Instance!.All.First(static place => place.Entity.Product?.Type == MaterialType.ClayPot).Build!.BuildSuccess();
        var tasks = Save.Mission;
        // The loop below receives the lowest open index until the task for pots is open. If the
        // table had none, FindIndex would give -1 and Min would throw once Top is empty.
        var asked = tasks.Table!.Data.FindIndex(static task => task.Mission is { Type: RequireType.Loot, Data: LootData { Data: MaterialData { Type: MaterialType.ClayPot } } });
        while (!tasks.Top.Contains(asked)) tasks.Received(tasks.Top.Min());
        // The workshop for pots stands both times, so the open task alone makes the difference
        // between the two answers.
        Assert.False(IsDrawn());
        tasks.Received(asked);
        Assert.True(IsDrawn());

        // Goes by chance: 300 draws are taken as enough to meet the pot if it can be drawn at all.
        static bool IsDrawn() => Enumerable.Range(0, 300).Any(static _ => SORandomConstructionProductUnlock.Instance!.Random() == MaterialType.ClayPot);
    }

    [Fact]
    public void Of_like_tasks_side_by_side_each_has_its_own_words_and_picture()
    {
        _run.Dispose();
        using var village = new LivingVillage(6, 1);
        var tasks = Save.Mission;
        // The loop below receives other tasks until two of this type are open at once, the case in
        // which words and pictures could coincide.
        bool IsUse(int index) => tasks.Table!.Data[index].Mission.Type == RequireType.Consume;
        while (tasks.Top.Count(IsUse) < 2) tasks.Received(tasks.Top.First(index => !IsUse(index)));
        var rows = GameScene.Instance!.Show<UIMissionNormal>()!.Items;
        // Equal counts mean that no two rows share a text; the next line asks the same of the
        // pictures.
        Assert.Equal(rows.Count, rows.Select(static row => row._txtSays!.Text).Distinct().Count());
        Assert.Equal(rows.Count, rows.Select(static row => row.imgMission.Sprite).Distinct().Count());
    }

    [Theory]
    [InlineData(0), InlineData(1)]
    public void Nobody_is_asked_for_more_finer_houses_than_are_left(int left)
    {
        Save.NextMap();
        // Raises each house to its highest tier, so that nothing is left to better; the next line
        // takes one step back from house 0 when left is 1.
        foreach (var house in Save.Construction.Dictionary.Values) house.Tier = DataManager.Base.Map.Data.Construction[house.Id].Tier.Count;
        Save.Construction.Dictionary[0].Tier -= left;
        var asked = Save.Mission.Table!.Data.FindIndex(static task => task.Mission.Type == RequireType.UpgradeDoneAnyConstruction);
        var task = Save.Mission.List[asked];
        // The saved entry finds its table row by Index, which has to be set before UpdateProcess.
        // An amount of 0 adds nothing and only makes it count again.
        task.Index = asked;
        task.UpdateProcess(0);
        // Max is 1 in both cases. With 0 steps left the task is complete at once, with 1 left it
        // stays open.
        Assert.Equal((1, left == 0), (task.Max, task.State == MissionState.Complete));
    }

    [Fact]
    public void What_only_takes_time_comes_after_what_can_be_done_but_keeps_its_place_in_the_list()
    {
        var missions = Save.Mission;
        var tasks = missions.Table!.Data;
        // Borrows the last row of the table for a task that only waits for sunrises; reward and
        // pool stay as they were.
        var sunrise = tasks.Count - 1;
        var last = tasks[sunrise];
        tasks[sunrise] = new MissionEntity(sunrise, new RequireData(RequireType.Sunrise, 5), last.Reward, last.Pool);
        try
        {
            missions.List[sunrise].Index = sunrise;
            // No reward may be waiting, since a finished task would be shown first and hide the
            // choice between the open ones.
            foreach (var index in missions.Top) missions.List[index].State = MissionState.Process;
            // Put at the very front, so the line in the village can pass it over only because it
            // has to be waited for.
            missions.Top.Insert(0, sunrise);
            _run.Run(1.5);
            Assert.NotEqual(sunrise, _run.Find<UIMissionItemNext>()!.Data.Index);
            OpenList();
            // The list, unlike the line in the village, keeps the order of Top, with the sunrise
            // first.
            Assert.Equal(missions.Top, List.Items.Select(static row => row.Data.Index));
        }
        finally
        {
            // The table is reached through static data, so a row left changed could turn up in
            // other tests.
            tasks[sunrise] = last;
        }
    }

    [Fact]
    public void No_row_moves_away_from_a_finger_that_has_just_claimed_another()
    {
        // With everything complete each row can be claimed, which is when a shifted row would take
        // a tap meant for another.
        foreach (var index in Save.Mission.Top) Save.Mission.List[index].State = MissionState.Complete;
        OpenList();
        // Copied before the claim, because Items changes with it. Row 0 is left out: its place
        // goes to the successor.
        var others = List.Items.Skip(1).Select(static row => row.Data.Index).ToArray();
        List.Items[0].Claim();
        _run.Run(1);
        Assert.Equal(others, List.Items.Skip(1).Select(static row => row.Data.Index));
    }

    [Fact]
    public void A_task_counts_from_nothing_until_it_can_be_claimed()
    {
        OpenList();
        var row = Row(RequireType.Build);
        Assert.Equal(("0/1", 0f, true), (row.txtProcess.Text, row._progress.Value, row.btnGo.Active));
        // For a Build task Data is the number of the plot, boxed as an int.
        SOConstruction.Instance!.Get((int)row.MissionEntity.Mission.Data!)!.Build!.BuildSuccess();
        _run.Run(0.1);
        Assert.Equal(("1/1", 1f, true), (row.txtProcess.Text, row._progress.Value, row.btnClaim.Active));
        // Whoever finds something done needn't wonder when he did it, and what he has just done wasn't done already.
        List.Hide();
        _run.Run(1);
        OpenList();
        // The house was built while the list was open, so it reads "Done!"; the workers were there
        // before the task was first looked at, hence "Already done!".
        Assert.Equal(("Done!", "Already done!"), (Row(RequireType.Build).txtProcess.Text, Row(RequireType.Worker).txtProcess.Text));
    }

    [Fact]
    public void The_road_shows_where_the_player_is_and_what_opens_the_next_village_and_lights_the_lamp_behind_him()
    {
        // Looks among active rows only, and Single fails if a village is shown twice.
        UIMapProgressItem Village(int map) => Scenes.FindAll<UIMapProgressItem>().Single(row => row.Object.IsActive && row.MapIndex == map);
        static (bool Here, bool Way, bool Gifts) Of(UIMapProgressItem village) => (village._objHere.Active, village._objWay.Active, village._objNewItems.Active);
        // The button to the road stays hidden until the news about the map has come, which the
        // building below sets off.
        Assert.False(_run.Find<UIButtonMapProgress>()!.IsShow);
        SOConstruction.Instance!.GetOnly(ConstructionType.ChopWood)!.Build!.BuildSuccess();
        _run.RunUntil(static () => GameScene.Instance!.Views.OfType<UIFeature>().Any(static news => news is { IsShow: true, CurrentFeature: "MAP" }));
        _run.Run(2);
        _run.Press(Key.Back);
        _run.Run(2);
        _run.Tap("UIButtonMore");
        _run.Tap("UIButtonMapProgress");
        _run.Run(1.5);
        // In the order here, way, gifts: the player stands in village 0 with his way still to go,
        // and the other two show just their gifts.
        Assert.Equal((true, true, true), Of(Village(0)));
        Assert.Equal($"Chapter 1 of {DataManager.Base.Map.DataNormal.MissionMilestone.Count}", Village(0)._txtProcess.Text);
        Assert.Equal((false, false, true), Of(Village(1)));
        Assert.Equal((false, false, true), Of(Village(2)));
        Assert.Equal((false, "Heroes, first fights and honey"), (Village(0)._objNewFeatures.Active, Village(1)._txtNewFeatureDesc.Text));
        // Kept to compare with later: the lamp of village 0 must change its picture, while that of
        // village 1 still has this one.
        var unlit = Village(0)._lamp.Sprite;
        _run.Press(Key.Back);
        _run.Run(0.5);

        var isThere = false;
        // Shown with an action, the road moves the player on to village 1 and calls the action
        // when he is there. The plain Show elsewhere leaves him where he is.
        GameScene.Instance!.Show<UIMapProgress>((Action)(() => isThere = true));
        _run.RunUntil(() => isThere);
        Assert.Equal((false, true), (Village(0)._objHere.Active, Village(1)._objHere.Active));
        Assert.NotEqual(unlit, Village(0)._lamp.Sprite);
        Assert.Equal(unlit, Village(1)._lamp.Sprite);
    }

    [Fact]
    public void A_done_task_pays_once_and_makes_room_for_the_next()
    {
        OpenList();
        var row = Row(RequireType.Worker);
        Assert.Equal(MissionState.Complete, row.MissionSave.State);
        var wood = Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value;
        // Both are read before the claim, after which the row may stand for another task.
        var (index, reward) = (row.Data.Index, row.MissionEntity.Reward[0].Value);
        // The second call stands for a double tap. The wood below must have grown by one reward,
        // not two.
        row.Claim();
        row.Claim();
        Assert.Equal(wood + reward, Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value);
        // Three rows as before: the successor has filled the gap, and the claimed index is gone.
        Assert.Equal(3, List.Items.Count);
        Assert.DoesNotContain(List.Items, other => other.Data.Index == index);
        _run.Run(2);
        _run.Press(Key.Back);
        _run.Run(0.5);
        Assert.False(List.IsShow);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void The_prize_of_a_task_does_not_count_for_one_that_wants_the_same_gathered()
    {
        OpenList();
        var row = Row(RequireType.Worker);
        // Any open task but the one to be claimed. Its place in Top is given to the task of
        // gathering wood, so that both are open together.
        var (table, next) = (Save.Mission.Table!, Save.Mission.Top.First(index => index != row.Data.Index));
        var gather = table.Data.FindIndex(static task => task.Mission is { Type: RequireType.Loot, Data: LootData { Data: MaterialData { Type: MaterialType.Wood } } });
        Save.Mission.Top[Save.Mission.Top.IndexOf(next)] = gather;
        // Clear wipes earlier progress and Index ties the entry to its row again, since it was
        // opened by hand.
        Save.Mission.List[gather].Clear();
        Save.Mission.List[gather].Index = gather;
        var before = Save.Mission.List[gather].Process;
        // Pays wood into the same store that the gathering task watches, yet that task must not
        // move.
        row.Claim();
        Assert.Equal(before, Save.Mission.List[gather].Process);
        // The counterpart: wood that comes in the ordinary way counts in full, 5 for 5. Without it
        // a task that never counts would pass too.
        Save.MaterialProduct.Increase(new MaterialData { Type = MaterialType.Wood, Value = 5 });
        Assert.Equal(before + 5, Save.Mission.List[gather].Process);
    }

    [Fact]
    public void Wherever_tasks_are_counted_each_counts_when_its_reward_is_taken()
    {
        OpenList();
        // The first chapter's goal, which the texts below name as the number to reach.
        var need = DataManager.Base.Map.DataNormal.MissionMilestone[0].Milestone;
        (string Chapter, float Road) Counts()
        {
            // Opens the road, gives both views time to settle, copies their values and hides the
            // road again, so that the list can be used afterwards.
            var (title, road) = (_run.Find<UITitleMission>()!, GameScene.Instance!.Show<UIMapProgress>()!);
            _run.Run(1.5);
            var village = Scenes.FindAll<UIMapProgressItem>().Single(static row => row.Object.IsActive && row.MapIndex == 0);
            var counts = (title.txtProcess.Text, village._way.Value);
            road.Hide();
            return counts;
        }
        var row = Row(RequireType.Worker);
        Assert.Equal(MissionState.Complete, row.MissionSave.State);
        // A finished task whose reward still waits is "ready" in the title and moves nothing on
        // the road.
        Assert.Equal(($"1 of {need} ready", 0), Counts());
        row.Claim();
        _run.Run(2);
        // After the claim the title counts it among the tasks, and the road advances by one part
        // of the whole village, not of the chapter.
        Assert.Equal(($"1 of {need} tasks", 1f / Save.Mission.List.Count), Counts());
        _run.Run(1);
        Assert.Equal($"Next gift: 1 of {need} tasks", _run.Find<UIButtonNextMission>()!._txtWay.Text);
    }

    [Fact]
    public void What_was_done_before_it_was_asked_for_waits_for_a_tap_of_its_own()
    {
        // Does the work of later tasks in advance, so that the successor of the first Build task
        // is complete as soon as it opens.
        foreach (var plot in (int[])[2, 7, 8]) SOConstruction.Instance!.Get(plot)!.Build!.BuildSuccess();
        SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.UpgradeTier!.UpgradeSuccess();
        var (tasks, wood) = (Save.Mission, Save.MaterialProduct.GetMaterial(MaterialType.Wood));
        OpenList();
        var (row, before) = (Row(RequireType.Build), wood.Value);
        // Index and reward are noted before the claim, because the row may be given to the
        // successor.
        var (claimed, reward) = (row.Data.Index, WoodIn(row));
        row.Claim();
        // One tap, one task: Process is 1 and the wood grew by this reward alone. Had the
        // successor paid itself, both numbers would be higher.
        Assert.Equal((1, before + reward), (tasks.Process, wood.Value));
        Assert.Equal(MissionState.Received, tasks.List[claimed].State);
        // The successor is found at the end of Top, and it offers its own button.
        var next = List.Items.Single(item => item.Data.Index == tasks.Top[^1]);
        Assert.True(next.btnClaim.Active);

        static double WoodIn(UIMissionItem row) => row.MissionEntity.Reward.Where(static reward => reward.Data is MaterialData { Type: MaterialType.Wood }).Sum(static reward => reward.Value);
    }

    [Fact]
    public void A_reward_that_waits_stays_under_the_finger_whatever_else_is_done()
    {
        // The loop below first takes every reward that already waits. Otherwise an older one would
        // be on show instead of the tasks finished here.
        var (next, tasks) = (_run.Find<UIMissionItemNext>()!, Save.Mission);
        while (next.MissionSave.State == MissionState.Complete) next.Claim();
        var (first, last) = (tasks.Top[0], tasks.Top[^1]);
        Finish(last);
        // The last task is finished first, so it is shown although others stand before it in Top.
        Assert.Equal(last, next.Data.Index);
        Finish(first);
        // Now a task further up is finished too, but the one under the finger stays until it has
        // been claimed.
        Assert.Equal(last, next.Data.Index);
        next.Claim();
        _run.Run(1.5);
        Assert.Equal(first, next.Data.Index);

        // Writes the saved entry and then posts the event, in this order, so that listeners find
        // the task complete; the wait lets the line follow.
        void Finish(int index)
        {
            (tasks.List[index].Process, tasks.List[index].State) = (tasks.List[index].Max, MissionState.Complete);
            this.PostEvent(EventID.MissionComplete, index);
            _run.Run(1.5);
        }
    }

    /// <summary>Meals come from the kitchen and goods from their workshop, as soon as these can be built.</summary>
    [Theory]
    [InlineData("Serve;8", ConstructionType.Canteen)]
    [InlineData("Loot;Material;Wood;10", ConstructionType.WoodCutter)]
    public void What_has_to_be_made_leads_to_its_maker(string text, ConstructionType maker)
    {
        var ways = Assets.Get<SODirectionManager>();
        // The text is split into type, goods and amount, as in "Loot;Material;Wood;10"; "Serve;8"
        // needs no goods.
        var task = new RequireData(text);
        Assert.True(ways.CanGo(task));
        // Builds all places but the maker, so that the maker is the one still missing and the way
        // has to lead to its plot.
        foreach (var first in SOConstruction.Instance!.All)
            if (first.Entity.Type != maker && first.Save.Lock) first.Build!.BuildSuccess();
        // Go only returns the way; Success is called by hand to walk it. With the maker locked it
        // opens the window for building, and once it stands the one for upgrades.
        ways.Go(task).Success!();
        Assert.Equal(maker, _run.Find<UIBuildConstruction>()!.Construction.Entity.Type);
        SOConstruction.Instance!.GetOnly(maker)!.Build!.BuildSuccess();
        ways.Go(task).Success!();
        Assert.Equal(maker, _run.Find<UIUpgradeConstruction>()!.Construction.Entity.Type);
    }

    /// <summary>The line is there a moment before it knows what to say.</summary>
    [Fact]
    public void A_tap_that_is_faster_than_the_first_task_does_nothing()
    {
        // The row is given no task at all. A tap has to return without touching it, and nothing
        // may be promised for payment.
        var line = new UIButtonNextMission { _row = new() };
        line.OnClick();
        Assert.False(line.PaysAtOnce);
    }

    [Fact]
    public void The_village_shows_the_task_that_can_be_done_now_and_one_tap_leads_there()
    {
        var next = _run.Find<UIMissionItemNext>()!;
        // The first task is complete from the start, so the first tap pays its wood and only the
        // second leads to a plot.
        Assert.Equal(MissionState.Complete, next.MissionSave.State);
        var wood = Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value;
        _run.Tap("NextMission");
        Assert.True(Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value > wood);
        _run.Run(3);
        // Read before the tap, since this is the plot that the opened window must show.
        var plot = (int)next.MissionEntity.Mission.Data!;
        Assert.Equal(RequireType.Build, next.MissionEntity.Mission.Type);
        _run.Tap("NextMission");
        _run.Run(1);
        Assert.Equal(plot, _run.Find<UIBuildConstruction>()!.Construction.Entity.Id);

        // What can't be paid makes room for what can.
        _run.Find<UIBuildConstruction>()!.Hide();
        // The first lessons have seen to kitchen and lodge.
        foreach (var built in new[] { plot, 3, 5 }) SOConstruction.Instance!.Get(built)!.Build!.BuildSuccess();
        _run.Run(2);
        _run.Tap("NextMission");
        // Remembers which task is on show, because the line is about to change under the finger.
        var seen = next.Data.Index;
        // With 25 wood left the line gives way to another task. RunUntil returns at the moment of
        // the change, so the next tap comes right after it and must still mean the earlier one.
        Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 25;
        _run.RunUntil(() => next.Data.Index != seen);
        // Whose finger was on its way still means what he saw.
        _run.Tap("NextMission");
        Assert.Equal(seen, next.Data.Index);
        _run.Run(3);
        Assert.Equal(RequireType.UpgradeMachine, next.MissionEntity.Mission.Type);

        // As soon as something new can be built, that comes first.
        Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 1e9;
        // So much that no price in wood or meat decides; what is left is the order in which tasks
        // are preferred.
        Save.MaterialProduct.GetMaterial(MaterialType.Meat).Value = 1e9;
        _run.Run(3);
        Assert.True(next.MissionEntity.Mission.Type is RequireType.Build or RequireType.UpgradeTier);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Whoever_looks_at_a_building_takes_a_waiting_reward_there_and_is_led_on()
    {
        var (next, house) = (_run.Find<UIMissionItemNext>()!, SOConstruction.Instance!.All[0]);
        house.Press!.Click();
        _run.Run(1);
        // Holds the saved entry itself. After the tap the line shows another task, and this one
        // can still be asked for its state.
        var claimed = next.MissionSave;
        _run.Tap("NextMission");
        Assert.Equal(MissionState.Received, claimed.State);
        _run.Run(3);
        // The first tap only takes the reward and leaves the house open; the second leads on to
        // the next plot.
        Assert.Same(house, _run.Find<UIUpgradeConstruction>()!.Construction);
        _run.Tap("NextMission");
        _run.Run(1);
        Assert.Equal(next.MissionEntity.Mission.Data, _run.Find<UIBuildConstruction>()!.Construction.Entity.Id);

        // With nothing to be taken a building has the screen to itself.
        _run.Find<UIBuildConstruction>()!.Hide();
        house.Press.Click();
        _run.Run(1);
        // With a building open and no reward waiting, the line cannot be tapped, which Tap reports
        // by throwing.
        Assert.Throws<InvalidOperationException>(() => _run.Tap("NextMission"));
    }

    [Theory, InlineData(720, 1280), InlineData(1280, 720)]
    public void A_done_task_stands_apart_from_the_open_building_and_nothing_else_tells_of_it(int width, int height)
    {
        // Set before the building is opened, so that its window is laid out for this size: once
        // upright, once lying.
        Screen.Window = new PlayArea(width, height).Window;
        var saw = SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!;
        if (saw.Save.Lock) saw.Build!.BuildSuccess();
        _run.Run(12);
        saw.Press!.Click();
        _run.Run(1);
        // Both rectangles are measured as seen on the screen, so that they can be compared
        // directly.
        var (sheet, card) = (LessonRoom.Seen(LessonRoom.WindowOf(GameScene.Instance!.TopPopup)!), LessonRoom.Seen(_run.Find<UIButtonNextMission>()!.Object));
        Assert.True(SheetPlace.IsTaskBeside);
        // One of the two is enough: the window begins beyond the card's Top or beyond its Right.
        Assert.True(sheet.Y > card.Top || sheet.X > card.Right);
        // Posts the event for a task that is complete already. The card shows it, so no toast may
        // come up as well.
        this.PostEvent(EventID.MissionComplete, Save.Mission.Top.First(static index => Save.Mission.List[index].State == MissionState.Complete));
        Assert.Null(_run.Find<ToastMotion>());
    }

    [Fact]
    public void Above_the_task_stands_how_far_the_next_gift_is_and_at_the_end_the_next_village()
    {
        var way = _run.Find<UIButtonNextMission>()!._txtWay;
        // The village has five gifts. Whole-number division makes each of the first chapters all /
        // 5 tasks long.
        var (all, gifts) = (Save.Mission.List.Count, 5);
        // One is done from the start and counts with its tap.
        Assert.Equal($"Next gift: 0 of {all / gifts} tasks", way.Text);
        // Closes all but the last four tasks on the entries themselves, without rewards or
        // successors. ForceFix then brings Save.Mission into line with them.
        foreach (var mission in Save.Mission.List.SkipLast(4)) mission.Received();
        Save.Mission.ForceFix();
        _run.Run(2);
        // First of all the furnace wants to be lit.
        Assert.False(Scenes.FindObject("Ahead") is { IsActive: true });
        Village.Light();
        _run.Run(2);
        // The last chapter takes the remainder too. With 52 tasks, 52 * 4 / 5 is 41, so it has 11
        // where the first has 10; with four open the text says 7 of 11.
        var last = all - all * (gifts - 1) / gifts;
        Assert.Equal($"Next village: {last - 4} of {last} tasks", way.Text);
        _run.Tap("Ahead");
        _run.Run(1);
        Assert.True(_run.Find<UIMapProgress>()!.IsShow);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Nobody_is_asked_to_better_what_doesnt_stand_yet()
    {
        var tasks = Save.Mission.Table!.Data;
        var machine = tasks.FindIndex(static task => task.Mission.Data is UpgradeMachineData { Construction: 8 });
        var fire = tasks.FindIndex(static task => task.Mission.Type == RequireType.UpgradeTier);
        // Closes all tasks and then reopens the given ones from 0, so that the line can choose
        // among these alone. An index of -1 from a failed search would throw here.
        void Leave(params int[] open)
        {
            foreach (var mission in Save.Mission.List) mission.Received();
            foreach (var index in open) (Save.Mission.List[index].State, Save.Mission.List[index].Process) = (MissionState.Process, 0);
            Save.Mission.ForceFix();
            _run.Run(2);
        }
        SOConstruction.Instance!.GetConstructionProduce(MaterialType.Wood)!.Build!.BuildSuccess();
        // A woodshed waits for the next fire, and a saw stands.
        SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!.Build!.BuildSuccess();
        // Two tasks are left: building plot 8, which has to wait, and gathering, which can be done
        // now. Gathering must be shown, though the other is open as well.
        Leave(tasks.FindIndex(static task => task.Mission is { Type: RequireType.Build, Data: 8 }), tasks.FindIndex(static task => task.Mission.Type == RequireType.Loot));
        Assert.Equal(RequireType.Loot, _run.Find<UIMissionItemNext>()!.MissionEntity.Mission.Type);
        // Only the machine of building 8 is asked for here, and that building doesn't stand yet.
        // Beside it the furnace's next tier is the task that makes sense.
        Leave(machine);
        // Upgrade starts the work, whereas UpgradeSuccess would finish it on the spot.
        SOConstruction.Instance.GetOnly(ConstructionType.Furnace)!.UpgradeTier!.Upgrade();
        Leave(machine, fire);
        Assert.Equal(RequireType.UpgradeTier, _run.Find<UIMissionItemNext>()!.MissionEntity.Mission.Type);
    }

    /// <summary>
    /// The task asks for tier 2. From tier 0 the builders work on tier 1, which doesn't fulfil it,
    /// so no time is told; from tier 1 they work on tier 2 and "Ready in" appears.
    /// </summary>
    [Theory, InlineData(0, false), InlineData(1, true)]
    public void A_task_says_when_builders_are_ready_only_if_they_are_at_the_tier_that_it_asks_for(int tier, bool isReadySoon)
    {
        var asked = Save.Mission.Table!.Data.FindIndex(static task => task.Mission is { Type: RequireType.UpgradeTier, Data: UpgradeConstructionData { Construction: 2, Tier: 2 } });
        foreach (var mission in Save.Mission.List) mission.Received();
        (Save.Mission.List[asked].State, Save.Mission.List[asked].Process) = (MissionState.Process, 0);
        Save.Mission.ForceFix();
        var saw = SOConstruction.Instance!.Get(2)!;
        if (saw.Save.Lock) saw.Build!.BuildSuccess();
        // Set before Upgrade, because the work begins from the tier that is saved at that moment.
        saw.Save.Tier = tier;
        saw.UpgradeTier!.Upgrade();
        _run.Run(2);
        Assert.Equal(isReadySoon, _run.Find<UIMissionItemNext>()!.txtProcess.Text.StartsWith("Ready in", StringComparison.Ordinal));
    }

    [Fact]
    public void For_a_level_that_costs_what_nobody_makes_a_workshop_is_missing()
    {
        var (woodshed, quarry) = (SOConstruction.Instance!.GetConstructionProduce(MaterialType.Firewood)!, SOConstruction.Instance.GetConstructionProduce(MaterialType.Stone)!);
        woodshed.Build!.BuildSuccess();
        // The machine stands at level 10 and the goal is 20, so some of the steps between cost
        // stone, which has no maker in this village yet.
        woodshed.Save.Machines[0] = 10;
        var goal = new UpgradeMachineData { Construction = woodshed.Entity.Id, Level = 20 };
        Assert.Equal(quarry, SOConstruction.Instance.MissingMaker(goal));
        // Stone in store does as well as a quarry: with 1000 of it no maker is missing any more.
        Save.MaterialProduct.Increase(new MaterialData { Type = MaterialType.Stone, Value = 1000 });
        Assert.Null(SOConstruction.Instance.MissingMaker(goal));
    }

    [Fact]
    public void No_workshop_is_missing_for_a_level_that_a_friend_makes_cheap_enough()
    {
        const int friend = 102;
        var woodshed = SOConstruction.Instance!.GetConstructionProduce(MaterialType.Firewood)!;
        woodshed.Build!.BuildSuccess();
        woodshed.Save.Machines[0] = 10;
        // The price is noted before the friend helps, as the measure for how much cheaper it
        // becomes.
        var usual = woodshed.UpgradeMachine!.GetConsume(0)!.Value;
        // The level is written to the save and to the live data alike. UpdateStat then works out
        // the hero's stats and CalculatorBonus the bonus, so the price is asked for only after
        // both.
        var hero = SOHeroSystem.Instance!.Data.Get(friend)!;
        (hero.HeroSave!.IsUnlocked, hero.HeroSave.IsCollected, hero.HeroSave.Level, hero.HeroData.CurrentLevel) = (true, true, 60, 60);
        hero.HeroData.UpdateStat();
        Assets.Get<SOGardenStat>().CalculatorBonus();
        var price = (MaterialData)woodshed.UpgradeMachine.GetConsume(0)!.Data!;
        Assert.True(price.Value < usual);
        // Adds exactly the lowered price, which is less than the usual one. Level 11 is a single
        // step from 10, so a check against the usual price could still find a maker missing.
        Save.MaterialProduct.Increase(price);
        Assert.Null(SOConstruction.Instance.MissingMaker(new() { Construction = woodshed.Entity.Id, Level = 11 }));
    }

    [Fact]
    public void A_machine_that_waits_for_its_building_can_be_raised_only_when_the_building_can()
    {
        var table = Save.Mission.Table!.Data;
        var task = table.FindIndex(static task => task.Mission.Data is UpgradeMachineData);
        var goal = (UpgradeMachineData)table[task].Mission.Data!;
        var building = SOConstruction.Instance!.Get(goal.Construction)!;
        if (building.Save.Lock) building.Build!.BuildSuccess();
        // Tier 0 goes with the next line, which puts the machine at the first level that needs a
        // tier above 0. So the machine waits for the building.
        building.Save.Tier = 0;
        building.Save.Machines[goal.Machine] = building.Entity.Machine[goal.Machine].FindIndex(static level => level.Tier > 0);
        // No task of this village asks for as much.
        var usual = goal.Level;
        // Asks for one level more than the machine has. This edits the shared table row, so the
        // finally block sets it back.
        goal.Level = building.Save.Machines[goal.Machine] + 1;
        try
        {
            for (var other = 0; other < table.Count; other++)
                if (other != task) Save.Mission.List[other].Received();
            Save.Mission.ForceFix();
            var tier = building.UpgradeTier!.MaterialRequire;
            var machine = (MaterialData)building.UpgradeMachine!.GetConsume(goal.Machine)!.Data!;
            // Half of each good for the building's tier. The machine's own price is filled up
            // afterwards, since both may need the same good.
            foreach (var good in tier) good.Save.Value = good.Value / 2;
            machine.Save.Value = Math.Max(machine.Save.Value, machine.Value);
            // Makes sure that filling up for the machine has not paid for the tier by accident;
            // otherwise the next check would prove nothing.
            Assert.False(tier.IsEnough());
            _run.Run(2);
            var line = _run.Find<UIButtonNextMission>()!;
            // The machine's price is there, but its building can't be raised yet, so the line must
            // not call the task payable.
            Assert.False(line.IsPayable);

            // Meanwhile people use some of it.
            foreach (var good in tier) good.Save.Value = good.Value * 2;
            // The tier may need another building first. It is unlocked and lifted to the needed
            // tier if it is lower, so that only the price is left to decide.
            if (building.UpgradeTier.Entity!.Build is { } before && SOConstruction.Instance.Get(before.Construction)!.Save is var first)
                (first.Lock, first.Tier) = (false, Math.Max(first.Tier, before.Tier));
            _run.Run(2);
            Assert.True(line.IsPayable);
        }
        finally
        {
            goal.Level = usual;
        }
        Assert.Empty(_run.Errors);
    }

    /// <summary>With half of one good and none of the others, then with all, in a village where only the furnace's last tier is left.</summary>
    [Fact]
    public void The_last_task_shows_how_much_of_its_price_lies_in_store()
    {
        var table = Save.Mission.Table!.Data;
        // FindLastIndex picks the latest such task, after which the village has nothing more to
        // ask.
        var last = table.FindLastIndex(static task => task.Mission is { Type: RequireType.UpgradeTier, Data: UpgradeConstructionData });
        var step = AskForTier(last).UpgradeTier!.Entity!;
        // Emptied first, so that the half of the first good in the next line is all there is.
        foreach (var good in step.Material) good.Save.Value = 0;
        step.Material[0].Save.Value = step.Material[0].Value / 2;
        _run.Run(2);
        var bar = _run.Find<UIButtonNextMission>()!;
        // Each good has an equal share in the bar: half of one among two goods gives 0.25, among
        // four 0.125. The tolerance leaves room for small changes while the game runs.
        Assert.Equal(0.5 / step.Material.Count, bar._way.Value, 0.02);
        Assert.Matches("^Last task: [0-9]+ %$", bar._txtWay.Text);

        // Twice the price, so that it stays covered even if some is used while the game runs.
        foreach (var good in step.Material) good.Save.Value = good.Value * 2;
        _run.Run(2);
        Assert.Equal("Last task: nearly done", bar._txtWay.Text);

        // Only its reward is left to take.
        Save.Mission.List[last].State = MissionState.Complete;
        _run.Run(2);
        Assert.Equal("Last task done", bar._txtWay.Text);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void A_tap_on_a_task_leads_to_the_tier_that_it_asks_for_and_pays_nothing()
    {
        var building = AskForTier(Save.Mission.Table!.Data.FindIndex(static task => task.Mission is { Type: RequireType.UpgradeTier, Data: UpgradeConstructionData }));
        // More than enough of everything, so a tap could pay at once. It must only open the
        // building and leave IsUpgrading false.
        foreach (var good in building.UpgradeTier!.MaterialRequire) good.Save.Value = 1e9;
        _run.Run(2);
        _run.Tap("NextMission");
        _run.Run(1);
        Assert.Equal((false, building), (building.Save.IsUpgrading, _run.Find<UIUpgradeConstruction>()!.Construction));
        Assert.Empty(_run.Errors);
    }

    /// <summary>All other tasks are done, and nothing but its price stands between the building and the tier.</summary>
    BaseConstruction AskForTier(int asked)
    {
        var table = Save.Mission.Table!.Data;
        var goal = (UpgradeConstructionData)table[asked].Mission.Data!;
        var building = SOConstruction.Instance!.Get(goal.Construction)!;
        if (building.Save.Lock) building.Build!.BuildSuccess();
        // One tier below the goal, so that the next step is the one asked for: for tier 2 the
        // building stands at 1.
        building.Save.Tier = goal.Tier - 1;
        // Read after the tier was set, because Entity describes the step from the current tier.
        var step = building.UpgradeTier!.Entity!;
        // The step also asks for a machine level. Buildings without machines are passed over, as
        // index 0 would not exist.
        if (building.Entity.Machine.Count > 0) building.Save.Machines[0] = step.Level;
        // If the step names another building, that one is unlocked and raised as far as needed,
        // never lowered.
        if (step.Build is { } before && SOConstruction.Instance.Get(before.Construction)!.Save is var other) (other.Lock, other.Tier) = (false, Math.Max(other.Tier, before.Tier));
        // Closed on the saved entries, so ForceFix has to follow before the line can see that a
        // single task is left.
        for (var task = 0; task < table.Count; task++)
            if (task != asked) Save.Mission.List[task].Received();
        Save.Mission.ForceFix();
        return building;
    }

    [Fact]
    public void Who_is_led_elsewhere_while_the_road_opens_leaves_it_and_can_open_it_again()
    {
        var road = GameScene.Instance!.Show<UIMapProgress>()!;
        // Long enough for the road to begin opening, too short to finish, so the next call catches
        // it halfway.
        _run.Run(0.1);
        GameScene.Instance.GetEngine<HideViewEngine>()!.HideUntil<UIUpgradeConstruction>();
        Assert.False(road.IsShow);
        // Shown again at once. Nothing left over from the broken opening may hide it in the three
        // seconds that follow.
        GameScene.Instance.Show<UIMapProgress>();
        _run.Run(3);
        Assert.True(road.IsShow);
        road.Hide();
        Assert.False(road.IsShow);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void Go_closes_the_list_and_leads_to_the_plot_or_to_the_workshop()
    {
        OpenList();
        // Kept before Go, which closes the list and with it the row.
        var plot = ((int)Row(RequireType.Build).MissionEntity.Mission.Data!);
        Row(RequireType.Build).Go();
        _run.Run(1.5);
        Assert.False(List.IsShow);
        Assert.Equal(plot, _run.Find<UIBuildConstruction>()!.Construction.Entity.Id);
        Assert.True(_run.Find<UIBuildConstruction>()!.IsShow);

        _run.Find<UIBuildConstruction>()!.Hide();
        _run.Run(1);
        OpenList();
        var workshop = ((UpgradeMachineData)Row(RequireType.UpgradeMachine).MissionEntity.Mission.Data!).Construction;
        // Go leads to the upgrade window only for a workshop that stands, so a locked one is built
        // first. The list is open meanwhile, and the row is fetched again afterwards.
        if (SOConstruction.Instance!.Get(workshop)! is { Save.Lock: true } unbuilt) unbuilt.Build!.BuildSuccess();
        Row(RequireType.UpgradeMachine).Go();
        _run.Run(1.5);
        Assert.True(_run.Find<UIUpgradeConstruction>()!.IsShow);
        Assert.Equal(workshop, _run.Find<UIUpgradeConstruction>()!.Construction.Entity.Id);
        Assert.Empty(_run.Errors);
    }

    [Fact]
    public void A_task_that_is_done_while_the_list_is_open_offers_its_reward()
    {
        OpenList();
        var row = Row(RequireType.Build);
        Assert.True(row.btnGo.Active);
        SOConstruction.Instance!.Get((int)row.MissionEntity.Mission.Data!)!.Build!.BuildSuccess();
        _run.Run(0.5);
        Assert.Equal((false, true, 1), (row.btnGo.Active, row.btnClaim.Active, row._progress.Value));
        // The row has changed in place; a new one in its stead could take a tap meant for the old.
        Assert.Same(row, Row(RequireType.Build));
    }

    [Fact]
    public void A_milestone_pays_exactly_once_whether_its_bar_fills_or_the_power_goes()
    {
        var milestones = DataManager.Base.Map.DataNormal.MissionMilestone;
        OpenList();
        // Claims its way to the first milestone without a single frame between, so the count in
        // the next line is taken before the milestone has paid.
        ReachMilestone(0);
        var (gems, paid) = (Gems, GemsIn(milestones[0].Reward));
        _run.Run(3);
        // The three seconds let the bar fill, and the gift must have come once by then.
        Assert.Equal(gems + paid, Gems);
        CloseRewards();
        _run.Run(1);
        Assert.Equal("2", _run.Find<UITitleMission>()!.txtCurrentMilestone.Text);

        ReachMilestone(1);
        // A single frame, far too short for the bar to fill, so the cut comes between reaching the
        // milestone and seeing it paid.
        _run.Frame();
        // Takes off the gems of the tasks claimed on the way. GemsOfTasks(1) skips as many entries
        // of _claimed as the first milestone needed and sums the rest.
        Assert.Equal(gems + paid, Gems - GemsOfTasks(1));
        // Kill rather than Dispose, to end the run without an orderly close. The next one has only
        // what was saved by then.
        _run.Kill();
        _run = Open();
        // The new measure after the restart: opening the list and letting it run must not pay the
        // milestone once more.
        gems = Gems;
        OpenList();
        _run.Run(3);
        Assert.Equal(gems, Gems);
        Assert.Equal("3", _run.Find<UITitleMission>()!.txtCurrentMilestone.Text);
        Assert.Empty(Save.Loot.Data);
        Assert.Empty(_run.Errors);

        // What the tasks on the way to a milestone pay, the milestone left out.
        double GemsOfTasks(int milestone) => _claimed.Skip(milestones[milestone - 1].Milestone).Sum(index => GemsIn(Save.Mission.Table!.Data[index].Reward));
    }

    [Fact]
    public void The_end_of_a_chapter_is_told_once_when_its_gift_comes()
    {
        _run.Dispose();
        using var village = new Village();
        var tasks = Save.MissionNormal;
        while (tasks.Process < DataManager.Base.Map.DataNormal.MissionMilestone[0].Milestone) tasks.Received(tasks.Top[0]);
        // The loop above worked on the save alone, so the event that the views listen to is raised
        // by hand.
        Receive();
        // It waits for a hand that is still claiming.
        village.Run.RunUntil(IsTold, 10);
        // The words stay until he is there to read them.
        village.Run.Tap(new Vector2(540, 1700));
        village.Run.Run(6);
        Receive();
        village.Run.Run(5);
        // The event came a second time for the same finished chapter, and the news must not be
        // told again.
        Assert.False(IsTold());

        static void Receive() => Assets.Get<Event<int>>("evtMissionReceived").Raise(0);
        // Searches the active labels for the exact words, wherever on the screen they stand.
        static bool IsTold() => Scenes.FindAll<Label>().Any(static words => words.Object.IsActive && words.Text == Localisation.Get("Chapter/0/1/News"));
    }

    [Fact]
    public void The_end_of_a_chapter_is_read_over_a_window_that_is_opened_at_that_moment()
    {
        _run.Dispose();
        using var village = new Village();
        var tasks = Save.MissionNormal;
        while (tasks.Process < DataManager.Base.Map.DataNormal.MissionMilestone[0].Milestone) tasks.Received(tasks.Top[0]);
        Assets.Get<Event<int>>("evtMissionReceived").Raise(0);
        // Stops as soon as the heading stands alone, so that the settings open right in the middle
        // of the news.
        village.Run.RunUntil(static () => IsSeen(Localisation.Get("Mission/ChapterDone", 1)), 10);
        GameScene.Instance!.Show<UISetting>();
        village.Run.Run(0.5);
        // Over a window, heading and news share one label, divided by a line break. IsSeen
        // compares whole texts, so the heading alone and the ribbon can't be mistaken for each
        // other.
        var ribbon = $"{Localisation.Get("Mission/ChapterDone", 1)}\n{Localisation.Get("Chapter/0/1/News")}";
        Assert.Equal((false, true), (IsSeen(Localisation.Get("Mission/ChapterDone", 1)), IsSeen(ribbon)));
        // Still there 4.5 seconds after the window was opened, and gone after 6.5.
        village.Run.Run(4);
        Assert.True(IsSeen(ribbon));
        village.Run.Run(2);
        Assert.False(IsSeen(ribbon));

        static bool IsSeen(string text) => Scenes.FindAll<Label>().Any(words => words.Object.IsActive && words.Text == text);
    }

    /// <summary>The last task of a chapter may bring a chest of its own, which opens first.</summary>
    [Fact]
    public void A_chapter_s_chest_is_opened_before_the_player_s_eyes()
    {
        _run.Dispose();
        using var village = new LivingVillage(6, map: 1);
        var tasks = Save.MissionNormal;
        // The first chapter still ahead whose reward holds a chest. The loop below stops one task
        // short of it, so that the next Received ends the chapter.
        var chapter = DataManager.Base.Map.DataNormal.MissionMilestone.Find(chapter => chapter.Milestone > tasks.Process && chapter.Reward.Exists(static loot => loot.Type == LootType.Chest))!;
        while (tasks.Process < chapter.Milestone - 1) tasks.Received(tasks.Top[0]);
        // Clears loot left over from the tasks on the way, so that the count below is the
        // chapter's alone.
        Save.Loot.Clear();
        // Stands for the chest that the last task may bring, and is on the screen before the
        // chapter's own.
        SOLootShow.Instance!.Loot([new ChestData { Type = ChestType.Common, Value = 1 }.ToLootData()], Location.Mission, "Test");
        tasks.Received(tasks.Top[0]);
        Assets.Get<Event<int>>("evtMissionReceived").Raise(0);
        // All of the chapter's gifts wait in the save while the first chest is still open.
        Assert.Equal(chapter.Reward.Count, Save.Loot.Data.Count);

        // Somebody may have come out of the first one.
        village.Run.RunUntil(() =>
        {
            // Asked before anything is skipped. Once no loot waits, the chapter's chest has just
            // been opened, and leaving here keeps it on the screen for the check below.
            if (Save.Loot.Data.Count == 0) return true;
            village.Run.Find<UIOpenChest>()?.OnSkip();
            // Either view may not exist yet, hence the nullable array and the calls that pass over
            // null.
            foreach (var view in (UIView?[])[GameScene.Instance!.Get<UILoot>(), GameScene.Instance.Get<UINewHero>()])
            {
                view?.ForceHide();
                view?.Hide();
            }
            return false;
        }, 20);
        Assert.True(GameScene.Instance!.IsShow<UIOpenChest>());
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>People change their places, and storms slow them down.</summary>
    [Fact]
    public void What_a_chapter_promises_can_only_grow()
    {
        var milestone = DataManager.Base.Map.DataNormal.MissionMilestone.FindIndex(static milestone => milestone.Reward.Exists(static reward => reward.Data is MaterialMinuteData));
        var (aMinute, minutes) = (10, DataManager.Base.Map.DataNormal.MissionMilestone[milestone].Reward.Single().Value);
        // The function reads aMinute when it is called, so the assignments below change the
        // village's output without setting it again.
        MaterialMinuteData.Production.Value = (_, _, _) => aMinute;
        Assert.Equal(10 * minutes, Promised());
        aMinute = 6;
        // Output fell from 10 to 6 a minute, but the promise stays at the highest seen; at 12 it
        // grows with it.
        Assert.Equal(10 * minutes, Promised());
        aMinute = 12;
        Assert.Equal(12 * minutes, Promised());

        double Promised() => Save.MissionNormal.RewardOf(milestone).Single().Value;
    }

    /// <summary>The village grows while one of them isn't looked at.</summary>
    [Fact]
    public void The_list_promises_what_the_bar_does()
    {
        var milestones = DataManager.Base.Map.DataNormal.MissionMilestone;
        // The first chapter that pays in minutes of production. The loop below plays up to the end
        // of the chapter before it, which has to exist.
        var chapter = milestones.FindIndex(static milestone => milestone.Reward.Exists(static reward => reward.Data is MaterialMinuteData));
        while (Save.Mission.Process < milestones[chapter - 1].Milestone) Save.Mission.Received(Save.Mission.Top[0]);
        _run.Dispose();
        _run = Open();
        foreach (var aMinute in new[] { 1000, 1200, 900, 1400 })
        {
            MaterialMinuteData.Production.Value = (_, _, _) => aMinute;
            var list = GameScene.Instance!.Show<UIMissionNormal>()!;
            _run.Run(2);
            var told = list.title.reward.Get(0)!.TxtValue!.Text;
            // At 900 the best so far was 1200, so that still counts; the other three outputs are
            // each the highest up to then.
            Assert.Equal(((aMinute == 900 ? 1200 : aMinute) * milestones[chapter].Reward.Single().Value).ShowCount(), told);
            list.Hide();
            _run.Run(2);
            // The gift beside the line was not on view while the output changed, and must show the
            // same amount as the list.
            Assert.Equal(told, _run.Find<UIButtonNextMission>()!._gift.Get(0)!.TxtValue!.Text);
        }
    }

    /// <summary>Out of the list of tasks, out of the village itself, and after the power went just when the reward was taken.</summary>
    [Theory]
    [InlineData("list")]
    [InlineData("village")]
    [InlineData("power cut")]
    public void The_last_reward_opens_the_road_and_is_paid_once_whichever_way_the_player_leaves(string way)
    {
        OpenList();
        // Too early: tasks are open, so the tap only brings a message, and neither the list closes
        // nor the farewell opens.
        TapOn(List.imgBtnNextMap.Object);
        Assert.Contains(Scenes.FindAll<UIToastItem>(), static toast => toast.txtContent.Text == Localisation.Get("Quests not finished"));
        Assert.Equal((true, false), (List.IsShow, GameScene.Instance!.IsShow<UIFarewell>()));
        // Also called too early. It must not use up the gift, which the later check of
        // MapNormal.Reward and the payment after it confirm.
        List.GetMapReward();
        while (Save.Mission.Top.Count > 0) Save.Mission.Received(Save.Mission.Top[0]);
        List.Hide();
        _run.Run(2);
        _run.Tap("LastReward");
        _run.Run(2);
        CloseRewards();
        _run.Run(8);
        // Taken after all earlier rewards have been shown and closed, so that from here the last
        // gift alone can change the gems.
        var (gems, paid) = (Gems, GemsIn(DataManager.Base.Map.DataNormal.MissionMilestone[^1].Reward));
        // Leaving is refused while the gift waits: the list stays, Reward is still set and nothing
        // has been paid.
        List.NextCity();
        Assert.Equal((true, true, gems), (List.IsShow, Save.MapNormal.Reward, Gems));
        Assert.Equal((List.btnGreen, "Take your gift"), (List.imgBtnNextMap.Sprite, List.txtNextMap.Text));

        // A tap on the large button, or where the hand points.
        TapOn(way == "power cut" ? List.imgBtnNextMap.Object : List.title.reward.Get(0)!.Object);
        // Paid with the tap itself, before the show has run its course. That is why the power may
        // go right afterwards.
        Assert.Equal(gems + paid, Gems);
        if (way == "power cut")
        {
            // One frame after the tap the run is killed, and the new one has to know that the gift
            // was taken.
            _run.Frame();
            _run.Kill();
            _run = Open();
            OpenList();
        }
        else
        {
            _run.Run(1);
            CloseRewards();
        }
        _run.Run(1);
        // A second tap on the same gift; the comparison in the next village would show it if it
        // paid again.
        TapOn(List.title.reward.Get(0)!.Object);
        Assert.Same(List.btnGreen, List.imgBtnNextMap.Sprite);
        if (way == "village")
        {
            List.Hide();
            _run.Run(2);
            _run.Tap("NextVillage");
        }
        else TapOn(List.imgBtnNextMap.Object);
        // Both ask first.
        _run.Run(0.5);
        _run.Tap("Yes");
        _run.Run(1);
        // Nothing calls him back while he looks at all of it once more.
        Assert.DoesNotContain(Scenes.FindAll<SignClearOfBars>(), static sign => sign.IsClear);
        _run.RunUntil(static () => Save.MapNormal.Id == 1, 30);
        // Kept so that the wait below can tell the new village from this one, as both may be a
        // NormalScene.
        var old = GameScene.Instance;
        // The clouds are there before the village can be seen.
        _run.RunUntil(() => GameScene.Instance is NormalScene && GameScene.Instance != old, 30);
        Assert.True(_run.Find<UINewCity>()!.IsShow);
        _run.Run(1);
        Assert.Equal(gems + paid, Gems);
        // Also in a window that is made wider now.
        Screen.Window = new PlayArea(2560, 1080).Window;
        _run.Frame();
        // The rightmost cloud, measured where it is drawn, has to reach the edge of the widened
        // window, or the village would show beside it.
        Assert.True(Scenes.FindAll<Image>().Where(static image => image.Sprite?.Name == "Kit/Cloud").Max(static cloud => cloud.Rect.Rect.Through(cloud.Rect.Matrix).Right) >= Screen.Window.Right);

        _run.Find<UINewCity>()!.OnContinue();
        _run.Find<UINewCity>()!.OnContinue();
        // OnContinue was called twice, as by a double tap, but the start rewards are added once
        // and StartReward is cleared.
        Assert.Equal(gems + paid + GemsIn(DataManager.Base.Map.DataNormal.StartRewards), Gems);
        Assert.False(Save.MapNormal.StartReward);
        _run.RunUntil(static () => Assets.Get<SOSignsClearOfBars>().Hushed == 0, 8);
    }

    void TapOn(SceneObject thing)
    {
        // Taps the middle of the thing where it is drawn, by place and not by name, so whatever
        // lies there gets the tap.
        _run.Tap(thing.Rect.Rect.Through(thing.Rect.Matrix).Center);
        _run.Run(0.2);
    }

    /// <summary>
    /// The missions claimed by ReachMilestone, oldest first. Their order matters, because the gems
    /// between two milestones are found by skipping the earlier ones.
    /// </summary>
    readonly List<int> _claimed = [];

    /// <summary>
    /// Needs the list to be open. It marks the top row complete and claims it until Process reaches
    /// the milestone, so a claim that did not count would keep it running forever.
    /// </summary>
    void ReachMilestone(int milestone)
    {
        var need = DataManager.Base.Map.DataNormal.MissionMilestone[milestone].Milestone;
        while (Save.Mission.Process < need)
        {
            var row = List.Items[0];
            row.MissionSave.State = MissionState.Complete;
            // Noted before the claim, after which the row may belong to another task.
            _claimed.Add(row.Data.Index);
            row.Claim();
        }
    }

    /// <summary>
    /// Clears whatever a reward has put on the screen. Without a chest or a loot window it does
    /// nothing, so it can be called at any time.
    /// </summary>
    void CloseRewards()
    {
        _run.Find<UIOpenChest>()?.OnSkip();
        // The pattern covers both a missing window and a hidden one.
        if (_run.Find<UILoot>() is not { IsShow: true } list) return;
        list.ForceHide();
        list.Hide();
    }

    /// <summary>
    /// Adds up the gems alone and passes over other rewards; without any gems the sum is 0.
    /// </summary>
    static double GemsIn(IEnumerable<LootData> rewards) => rewards.Where(static loot => loot.Data is MaterialData { Type: MaterialType.Gem }).Sum(static loot => loot.Value);
}
