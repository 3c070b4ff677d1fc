/*
 * Drives the window for assigning work, and the sheets of single buildings, in a running village.
 * Each test builds its own LivingVillage and disposes it at the end, while the save, the scene and
 * the buildings are reached through statics, so a test must not touch them before its village
 * stands. The usual path is to prepare stocks, hours and workers, call Open for the rows of the
 * window, act by a method or a tap, let the village run, and compare the rows with the buildings
 * behind them.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>The window in which the player sends people to work.</summary>
[Collection("Game")]
public class WorkerWindowTests
{
    /// <summary>
    /// Gives the text of the last toast found, or null while there is none.
    /// </summary>
    static string? Toast => Scenes.FindAll<UIToastItem>().LastOrDefault()?.txtContent.Text;

    [Fact]
    public void Villagers_are_sent_to_work_and_called_off_until_nobody_or_no_place_is_left()
    {
        using var village = new LivingVillage(8);
        var (free, mill) = (LivingVillage.Villagers.Count, LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!);
        var row = Open(village).First(line => line.Construction == mill);
        // The number of places is read from the row, so the test holds whatever size the mill has.
        var places = row.Actors.Count;
        Assert.All(row.Actors, static place => Assert.Equal(PickerState.Unassigned, place.State));
        Assert.True(Tab.TabItem.IsNotifi);

        for (var i = 0; i < places; i++) row.AddWorker();
        Assert.DoesNotContain(row.Actors, static place => place.State == PickerState.Unassigned);
        // Add is -1 once no place is free. Other tests here rely on that to fill a row in a loop.
        Assert.Equal((-1, row.spInActive, $"{places} / {places}"), (row.Add, row.imgAdd.Sprite, row.numberWorkers!.Text));
        // One call more than there are places: nobody is added and a toast gives the reason.
        row.AddWorker();
        Assert.Equal(places, mill.Actors.Count);
        Assert.Equal(Localisation.Get("Cant Add Actor"), Toast);

        row.RemoveWorker();
        village.Run.Run(0.1);
        Assert.True(row._card._house.Object.Rect.Size is { X: > 100, Y: > 100 }, "The house stays on its card.");
        Assert.Equal(places - 1, mill.Actors.Count);
        // With 8 free villagers and 3 places, one of them empty again, 8 - 3 + 1 = 6 are free.
        Assert.Equal(free - places + 1, LivingVillage.Villagers.Count(static villager => villager.Save.Free));
        // The place that empties is the last in the row.
        Assert.Equal(PickerState.Unassigned, row.Actors[^1].State);
        while (mill.Actors.Count > 0) row.RemoveWorker();
        row.RemoveWorker();
        Assert.Equal(Localisation.Get("Cant Remove Actor"), Toast);
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>One page said that somebody had fainted, the next one that nobody had.</summary>
    [Fact]
    public void Who_has_fainted_is_named_with_the_reason_and_only_he_cannot_work()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = 100;
        // Cooks are passed over, so the one who faints has his work outside the kitchen.
        var who = LivingVillage.Villagers.First(static villager => villager.GetWorkConstruction() is { Entity.Type: not ConstructionType.Canteen });
        who.Exhausted(StatType.Physical);
        Open(village);
        var page = village.Run.Find<UIAttributesWorkerTab>()!;
        page.Show();
        Assert.Equal(Localisation.Get("Attributes/Fainted/Physical", Faces.NameOf(who.Save)), page._sick.Text);
        // The page and the status line must agree. An exact "1" also means that nobody else may be
        // counted as unable to work at this moment.
        Assert.Equal("1", village.Run.Find<UISurvivorsStatus>()!._items[SurvivorsStatusType.CantWork].Text);
    }

    [Theory, InlineData(440), InlineData(286)]
    public void What_a_workplace_makes_is_told_on_high_and_low_cards(float height)
    {
        using var village = new LivingVillage(8);
        var row = Open(village).First(static line => line.Construction.Entity.Type == ConstructionType.WoodCutter);
        row.AddWorker();
        // The width stays at 458 and the height alone changes between the two cases, so the pace
        // has to find room on the low card too.
        row.Fit(new(458, height), 4);
        Assert.Contains(GoodsPace.AMinute(row.Construction), row._card.Says.Text);
    }

    [Fact]
    public void When_people_go_to_eat_every_workplace_changes_its_sky_and_the_window_says_when_its_amounts_are_made()
    {
        using var village = new LivingVillage(8);
        DataManager.Save.TimeModel.SetTime(11, 0);
        village.Run.Run(0.5);
        var rows = Open(village);
        rows.First(static line => line.Construction.Entity.Type == ConstructionType.WoodCutter).AddWorker();
        // Single over the distinct sprites checks two things in one step: that all the cards share
        // one sky, and which one it is.
        var sky = Assert.Single(rows.Select(static row => row._card._land.Sprite).Distinct());
        Assert.False(Tab._atWork.Active);
        // The window stays open while the clock jumps from 11:00 to 13:00, so the cards have to
        // change by themselves; the rows fetched earlier are read again.
        DataManager.Save.TimeModel.SetTime(13, 0);
        village.Run.Run(0.5);
        Assert.NotEqual(sky, Assert.Single(rows.Select(static row => row._card._land.Sprite).Distinct()));
        Assert.True(Tab._atWork.Active);
    }

    [Fact]
    public void On_a_sheet_one_tap_on_a_free_place_sends_somebody_to_just_that_one()
    {
        using var village = new LivingVillage(8);
        var mill = LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!;
        mill.Press!.Click();
        village.Run.Run(1);
        var row = Scenes.Find<UIPickWorkerUpgrade>()!;
        // Place is an index into mill.Positions and need not equal the position in row.Actors, so
        // both are noted before the tap and compared after it.
        var (first, second) = (row.Actors[0].Place, row.Actors[1].Place);
        village.Run.Tap(LessonRoom.Seen(row.Actors[1].Object).Center);
        // The second place was tapped while the first was free as well. The villager must stand at
        // exactly the tapped one, not at the first free one.
        Assert.Same(Assert.Single(mill.Actors), mill.Positions[second].Actor);
        Assert.Equal((first, second), (row.Actors[0].Place, row.Actors[1].Place));
        // The plus sign belongs to a free place: the first keeps it, the second has lost it.
        Assert.Equal((PickerState.Unassigned, true, false), (row.Actors[0].State, row.Actors[0]._plus.Active, row.Actors[1]._plus.Active));
        // Beside the places it is meant all the same, and nothing that would call somebody back comes up.
        village.Run.Tap(LessonRoom.Seen(row._txtFree!.Object).Center);
        Assert.Equal((2, false), (mill.Actors.Count, row._ways.Active));
    }

    [Fact]
    public void On_a_sheet_the_sign_that_opens_the_buttons_puts_them_away_again()
    {
        using var village = new LivingVillage(8);
        LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!.Press!.Click();
        village.Run.Run(1);
        var row = Scenes.Find<UIPickWorkerUpgrade>()!;
        village.Run.Tap("Unfold");
        Assert.True(row._ways.Active);
        // The same sign is tapped twice, so it has to work as a switch and not merely open the
        // buttons.
        village.Run.Tap("Unfold");
        Assert.False(row._ways.Active);
    }

    [Fact]
    public void On_a_sheet_people_are_in_bed_by_night_and_at_work_by_day()
    {
        using var village = new LivingVillage(8);
        village.RunTo(10);
        LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!.Press!.Click();
        village.Run.Run(1);
        var row = Scenes.Find<UIPickWorkerUpgrade>()!;
        row.AddWorker();
        village.Run.Run(2);
        Assert.Equal((false, true, Sprites.Find("Stage/Sawmill")), (row.Actors[0]._bed.Active, row.Actors[0]._person.Object.Active, Scenes.Find<WorkStage>()!._place.Sprite));
        // Coming from hour 10, this runs on into the following night with the sheet still open.
        // The bed, the person and the picture of the stage must all change without its being
        // opened anew.
        village.RunTo(2);
        village.Run.Run(2);
        Assert.Equal((true, false, Sprites.Find("Stage/Bedroom")), (row.Actors[0]._bed.Active, row.Actors[0]._person.Object.Active, Scenes.Find<WorkStage>()!._place.Sprite));
    }

    [Fact]
    public void Whoever_works_through_the_night_is_a_shadow_in_his_bed()
    {
        using var village = new LivingVillage(2);
        village.RunTo(9);
        var mill = LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!;
        var (worker, sleeper) = (LivingVillage.Villagers[0], LivingVillage.Villagers[1]);
        mill.InviteActor(worker, 0);
        // Toggle flips the setting, so it is called just when nights are off; otherwise it would
        // switch them off.
        if (!mill.Ot!.Choose) mill.Ot.Toggle();
        village.RunTo(2);
        // Both must live in the same house, since the test compares two beds side by side.
        var home = LivingVillage.Buildings.Get(ConstructionType.Generator).Find(house => house.Actors.Contains(worker) && house.Actors.Contains(sleeper))!;
        home.Press!.Click();
        village.Run.Run(1);
        var beds = Scenes.Find<UIWorkerGenerator>()!.content.Children;
        // The beds are compared by position below, so the order of the residents is pinned first:
        // worker in bed 0, sleeper in bed 1.
        Assert.Equal([worker, sleeper], home.Actors);
        // An alpha below 0.5 is what counts as a shadow here.
        Assert.Equal([true, false], beds.Take(2).Select(static bed => bed.Get<UIHomeBed>()!._sleeper.Color.A < 0.5f));
    }

    [Fact]
    public void While_all_have_work_a_free_place_leads_to_more_people_and_takes_nobody_from_elsewhere()
    {
        using var village = new LivingVillage(8, map: 1);
        var (mill, meadow) = (LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!, LivingVillage.Buildings.GetOnly(ConstructionType.GrassCutter)!);
        foreach (var villager in LivingVillage.Villagers.Take(2)) mill.InviteActor(villager, -1);
        // The remaining villagers get their work straight through their saves, all with 0 as the
        // place, so that nobody is free when the window opens.
        foreach (var villager in LivingVillage.Villagers.Skip(2)) villager.Save.InviteWork(LivingVillage.Buildings.GetOnly(ConstructionType.Canteen)!.Save.Id, 0);
        var rows = Open(village);
        // The rows follow the order of Pick, and locked places get none.
        Assert.Equal(LivingVillage.Buildings.Pick.Where(static place => !place.Save.Lock), rows.Select(static row => row.Construction));
        rows.First(row => row.Construction == meadow).AddWorker();
        // The mill keeps its 2, the meadow stays at 0, and the window for getting more people
        // opens instead.
        Assert.Equal((2, 0, true), (mill.Actors.Count, meadow.Actors.Count, GameScene.Instance!.IsShow<UIGetMore>()));
    }

    [Fact]
    public void Who_has_no_work_stands_on_top_and_a_tap_sends_him_to_a_free_place_or_leads_to_a_further_one()
    {
        using var village = new LivingVillage(8);
        var rows = Open(village);
        var idle = Scenes.Find<UIIdleVillagers>()!;
        // Nobody eats where nobody cooks.
        var kitchen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        Assert.Equal(Localisation.Get("Workers/Idle/Free", BuildText.Name(kitchen.Entity)), idle._way.Text);
        // This tap fills one place in the kitchen, the one the line above has just named.
        village.Run.Tap("Send");
        Assert.Single(kitchen.Actors);
        // Filling all rows leaves no free place, so the window has to lead on to a further
        // building.
        foreach (var row in rows)
            while (row.Add >= 0) row.AddWorker();
        var free = LivingVillage.Villagers.Count(static villager => villager.Save.Free);
        // There is a fixed number of faces: with 10 idle villagers and 5 faces, 5 are shown; with
        // 3 idle villagers, 3.
        Assert.Equal(Math.Min(free, idle._faces.Length), idle._faces.Count(static face => face.Object.Active));

        village.Run.Tap("Go");
        village.Run.Run(1);
        Assert.False(GameScene.Instance!.IsShow<UIWorkerManagement>());
        // Either window will do, depending on whether the further place comes from upgrading a
        // building or from putting up a new one.
        Assert.True(GameScene.Instance.IsShow<UIUpgradeConstruction>() || GameScene.Instance.IsShow<UIBuildConstruction>());
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void One_tap_sends_as_many_as_there_is_room_for_where_nobody_is_missed_elsewhere()
    {
        using var village = new LivingVillage(12);
        SettledVillage.Staff();
        var mill = LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!;
        // Staffing has settled how many the mill holds. The count is taken before the mill is
        // emptied, as the mark that one tap has to reach again.
        var places = mill.Actors.Count;
        // With a single place, sending one villager and sending as many as fit would look the
        // same.
        Assert.True(places > 1);
        while (mill.Actors.Count > 0) mill.RemoveActor(mill.Actors[0]);
        Open(village);
        village.Run.Tap("Send");
        Assert.Equal(places, mill.Actors.Count);
    }

    [Theory, InlineData(0, false), InlineData(100, true)]
    public void Cooks_with_nothing_to_cook_need_no_help(int meat, bool isOfUse)
    {
        using var village = new LivingVillage(8);
        var (kitchen, goods) = (LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen), DataManager.Save.MaterialProduct);
        kitchen.InviteActor(LivingVillage.Villagers[0], -1);
        (goods.GetMaterial(kitchen.Food).Value, goods.GetMaterial(kitchen.Supply).Value) = (DataManager.Save.Worker.Alive.Count, meat);
        // In both cases one portion of food lies ready for each living villager and one cook is at
        // work; the meat alone decides, 0 giving false and 100 giving true.
        Assert.Equal(isOfUse, kitchen.HasWorkForMore);
    }

    [Fact]
    public void Who_comes_for_a_workplace_finds_it_in_sight()
    {
        using var village = new LivingVillage(8);
        // The last unlocked place is the one likeliest to lie outside the view, so the list has to
        // be scrolled to it.
        var last = LivingVillage.Buildings.Pick.Last(static place => !place.Save.Lock);
        GameScene.Instance!.Show<UIWorkerManagement>(last);
        village.Run.Run(0.5);
        var card = Assert.Single(Scenes.FindAll<UIPickWorkerManagement>(), static row => row._glow.Active);
        Assert.Equal(last, card.Construction);
        var view = Tab.scroll.Object.Rect;
        // The middle of the card is turned from its own coordinates into world ones and then into
        // those of the scroll view, because Contains compares points within the view's own
        // rectangle.
        Assert.True(view.Rect.Contains(view.ToLocal(card.Object.Rect.ToWorld(card.Object.Rect.Rect.Center))));
    }

    [Fact]
    public void A_cook_without_meat_is_free_when_he_is_called_off_and_leaves_for_his_next_work_at_once()
    {
        using var village = new LivingVillage(8);
        var (canteen, mill) = (LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen), LivingVillage.Get<BaseWorkingConstruction>(ConstructionType.WoodCutter));
        DataManager.Save.TimeModel.SetTime(8, 0);
        // No meat and no food: the cook has nothing to cook and no finished meal to hand out.
        DataManager.Save.MaterialProduct.GetMaterial(canteen.Supply).Value = DataManager.Save.MaterialProduct.GetMaterial(canteen.Food).Value = 0;
        var cook = LivingVillage.Villagers[0];
        canteen.InviteActor(cook, 0);
        // The state turns to Work before he has arrived, so the end of the walk is awaited as
        // well; CanWork then tells that he stands idle for want of meat.
        village.Run.RunUntil(() => cook.State.Type == StateType.Work && cook.Rig.CurrentAnimation != "Walk" && !cook.WorkState.CanWork);
        Open(village);
        string Idle() => Scenes.Find<UISurvivorsStatus>()!._items[SurvivorsStatusType.CantWork].Text;
        Assert.Equal("1", Idle());

        canteen.RemoveWorker();
        // No time passes between calling him off and this check, so the status has to follow at
        // once.
        Assert.Equal("0", Idle());
        mill.InviteActor(cook, 0);
        // He counts as arrived within 0.1 of the first workplace of the mill.
        village.Run.RunUntil(() => Vector2.Distance(cook.Position, mill.Positions[0].TranWork.Position.XY()) < 0.1);
    }

    [Fact]
    public void A_kitchen_without_meat_leads_to_the_hunters()
    {
        using var village = new LivingVillage(8);
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        DataManager.Save.TimeModel.SetTime(8, 0);
        DataManager.Save.MaterialProduct.GetMaterial(canteen.Supply).Value = DataManager.Save.MaterialProduct.GetMaterial(canteen.Food).Value = 0;
        var cook = LivingVillage.Villagers[0];
        canteen.InviteActor(cook, 0);
        village.Run.RunUntil(() => cook.State.Type == StateType.Work && cook.Rig.CurrentAnimation != "Walk" && !cook.WorkState.CanWork);
        var sheet = GameScene.Instance!.Show<UIUpgradeConstruction>(canteen)!;
        village.Run.Run(1);
        village.Run.Tap("Help");
        village.Run.Run(2);
        // The sheet opened for the canteen is the one that changes: after the tap it shows a
        // building whose product is what the canteen uses up.
        Assert.Equal(canteen.Supply, ((IConstructionScreen)sheet).Construction?.Entity.Product?.Type);
    }

    [Fact]
    public void A_cook_who_has_cooked_for_all_is_on_a_break_and_his_card_says_why()
    {
        using var village = new LivingVillage(8);
        var (canteen, cook) = CookForAll();
        village.Run.RunUntil(() => cook.State.Type == StateType.Work && cook.Rig.CurrentAnimation != "Walk" && !cook.WorkState.CanWork);
        var row = Open(village).First(line => line.Construction == canteen);
        // Reads the key and not the translated text, and looks the status line up afresh at each
        // call, so it can serve as a condition while the village runs.
        string Word() => Scenes.Find<UISurvivorsStatus>()!._words[SurvivorsStatusType.CantWork].Key;
        Assert.Equal(("CantWork/Pause", Localisation.Get("CantWork/Short/Fed")), (Word(), row._card.Says.Text));

        // Somebody else has nothing to work with.
        var shed = LivingVillage.Buildings.GetOnly(ConstructionType.ChopWood)!;
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 0;
        shed.InviteActor(LivingVillage.Villagers[1], 0);
        // With a cook on his break and a woodcutter lacking wood, the word for a real lack takes
        // precedence over "CantWork/Pause".
        village.Run.RunUntil(() => Word() == "CantWork");
    }

    /// <summary>In the morning somebody takes the kitchen, where a meal stands ready for everybody.</summary>
    static (CanteenConstruction, WorkerActor) CookForAll()
    {
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        DataManager.Save.TimeModel.SetTime(8, 0);
        var goods = DataManager.Save.MaterialProduct;
        (goods.GetMaterial(canteen.Supply).Value, goods.GetMaterial(canteen.Food).Value) = (100, DataManager.Save.Worker.Alive.Count);
        var cook = LivingVillage.Villagers[0];
        canteen.InviteActor(cook, 0);
        // Nothing has run since the invitation, so the cook is not at the stove yet; whoever calls
        // this has to let the village run until he is.
        return (canteen, cook);
    }

    [Fact]
    public void A_cook_on_his_way_to_an_empty_pot_is_no_longer_on_a_break()
    {
        using var village = new LivingVillage(8);
        var (canteen, cook) = CookForAll();
        village.Run.RunUntil(() => UISurvivorsStatus.IsOnBreak(cook));

        DataManager.Save.MaterialProduct.GetMaterial(canteen.Food).Value = 0;
        cook.State.Set(StateType.Free);
        // Moving him 6 units away gives him a way to walk, so that he is in the Work state again
        // before he reaches the pot.
        cook.Transform.Position += new Vector3(6, 0, 0);
        // Unlike the other waits for a cook, this one does not wait for the walk to end: the break
        // must be over while he is still under way.
        village.Run.RunUntil(() => cook.State.Type == StateType.Work);
        Assert.False(UISurvivorsStatus.IsOnBreak(cook));
    }

    [Fact]
    public void Who_cant_work_is_counted_and_a_tap_says_where_and_why()
    {
        using var village = new LivingVillage(2);
        var shed = LivingVillage.Buildings.GetOnly(ConstructionType.ChopWood)!;
        shed.InviteActor(LivingVillage.Villagers[0], 0);
        // The wood is taken after the invitation and before the clock runs to 8, so he finds none
        // when his work begins.
        LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 0;
        village.RunTo(8);
        Open(village);
        village.Run.Tap(Localisation.Get("CantWork/Short/Missing", "Logs"));
        village.Run.Run(0.3);
        // The tapped line holds the short reason; the hint names the building as well as the goods
        // that are lacking.
        Assert.Equal(Localisation.Get("CantWork/Missing", "Woodshed", "Logs"), GameScene.Instance!.View<UIHint>()!.Item!._description.Text);
    }

    [Fact]
    public void A_workshops_sheet_shows_whether_it_works_at_night_and_switches_it()
    {
        using var village = new LivingVillage(4);
        var sawmill = LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!;
        sawmill.InviteActor(LivingVillage.Villagers[0], 0);
        sawmill.Click();
        village.Run.Run(1.5);
        var nights = village.Run.Find<UIPickWorkerUpgrade>()!._nights;
        // The starting value is read and not assumed, so the test asks for a change whichever way
        // the switch stands.
        var before = sawmill.Ot!.Choose;
        Assert.Equal(before, nights._quick!.IsOn);
        village.Run.Tap(LessonRoom.Seen(nights._quick.Object).Center);
        village.Run.Run(0.5);
        // The building, the quick switch and the sign on the sheet have to turn together; one left
        // behind would show a setting that does not hold.
        Assert.Equal((!before, !before, !before), (sawmill.Ot.Choose, nights._quick.IsOn, nights.objOn.Active));
    }

    [Fact]
    public void Nights_are_switched_for_each_building_and_kept()
    {
        using var village = new LivingVillage(4);
        LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!.InviteActor(LivingVillage.Villagers[0], 0);
        Open(village);
        village.Run.Tap(Localisation.Get("OT"));
        village.Run.Run(0.3);
        // Single finds the mill by its being the one building with anybody in it, so no second one
        // may be staffed here.
        var row = Scenes.FindAll<UIOTWorkerInManagement>().Single(static row => row.Construction!.Actors.Count > 0);
        var before = row.Construction!.Ot!.Choose;
        row.Toggle();
        Assert.Equal((!before, !before), (row.objOn.Active, row.Construction.Ot.Choose));
        // The bed on the card is the reverse of the switch: whoever had nights off before (before
        // = false) now works and loses his bed.
        Assert.Equal(before, Assert.Single(row._card.People.Children).Get<UIActorPickWorker>()!._bed.Active);
        village.Run.Run(0.2);
        village.Restart();
        // The building is looked up again after the restart, so the value comes from what was kept
        // and not from the object used before.
        Assert.Equal(!before, LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!.Ot!.Choose);
    }

    [Fact]
    public void Who_has_collapsed_at_work_is_marked_until_he_gets_up()
    {
        using var village = new LivingVillage(2);
        village.RunTo(9);
        var mill = LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!;
        var worker = LivingVillage.Villagers[0];
        mill.InviteActor(worker, 0);
        worker.Exhausted(StatType.Physical);
        var line = Open(village).First(line => line.Construction == mill);
        Assert.Equal((PickerState.Exhausted, true), (line.Actors[0].State, line.Actors[0].targetStatus.Active));
        // His strength is restored before the state changes, so that he gets up with a stat that
        // no longer counts as exhausted.
        worker.Save.SetStat(StatType.Physical, 1);
        worker.State.Set(StateType.Idle);
        // The same row object is read without opening the window again, so the mark has to go as
        // soon as the state changes.
        Assert.Equal((PickerState.None, false), (line.Actors[0].State, line.Actors[0].targetStatus.Active));
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void The_sheet_of_a_workshop_says_who_has_worked_too_long_and_that_he_will_sleep()
    {
        using var village = new LivingVillage(2);
        village.RunTo(9);
        var mill = LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!;
        var worker = LivingVillage.Villagers[0];
        mill.InviteActor(worker, 0);
        if (!mill.Ot!.Choose) mill.Ot.Toggle();
        GameScene.Instance!.Show<UIUpgradeConstruction>(mill);
        village.Run.Run(1);
        // Working at night is not enough for the notice: it is missing until the worker is
        // exhausted.
        Assert.False(IsTold());
        worker.Exhausted(StatType.Physical);
        village.Run.Run(1);
        Assert.True(IsTold());
        Assert.Empty(village.Run.Errors);

        // Compares with the English words themselves and passes over labels that are inactive, as
        // these may still hold the text.
        static bool IsTold() => Scenes.FindAll<Label>().Exists(static words => words.Object.IsActive && words.Text == "They sleep this night.");
    }

    [Fact]
    public void The_window_opens_on_the_workplaces_whatever_else_calls()
    {
        using var village = new LivingVillage(4);
        // Hungry villagers give the window a reason to open on another page, which it must not
        // follow.
        foreach (var villager in LivingVillage.Villagers) villager.Stat.SetStat(StatType.Hungry, 0.2f);
        Open(village);
        village.Run.Tap(Localisation.Get("Attributes"));
        Assert.False(Tab.content.Active);
        GameScene.Instance!.Hide<UIWorkerManagement>();
        // The window is opened by its button this time, after it was closed on the attributes
        // page; it must not return to that page.
        village.Run.Find<UIButtonWorkerManagement>()!.OnClick();
        Assert.True(Tab.content.Active);
    }

    static UIPickWorkerTab Tab => Scenes.Find<UIPickWorkerTab>()!;

    /// <summary>
    /// Opens the window, lets it run for 0.5 so that its rows are built, and returns those found
    /// then. The list is a snapshot: rows made later are not in it, while the ones it holds go on
    /// changing with the village.
    /// </summary>
    static List<UIPickWorkerManagement> Open(LivingVillage village)
    {
        GameScene.Instance!.Show<UIWorkerManagement>();
        village.Run.Run(0.5);
        return Scenes.FindAll<UIPickWorkerManagement>();
    }
}
