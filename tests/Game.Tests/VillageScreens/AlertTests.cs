/*
 * Checks what a running village calls out by itself: cold fires, fuel that runs out, idle people,
 * storms, night work and meals. Each test builds a LivingVillage, changes the save or a building
 * directly, lets time run, and then looks in the scene for an object, a label or a changed state.
 * Two helpers build the usual starting points, one with people at work and one with a fire in a
 * given state. Save, scene and assets are reached through statics, so the tests share them; the
 * common collection keeps xUnit from running them side by side.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What the village says by itself, wherever the player looks.</summary>
[Collection("Game")]
public sealed class AlertTests
{
    /// <summary>
    /// Fetched anew at each use and never kept, so the state read after a tap is the one of that
    /// moment.
    /// </summary>
    static FurnaceSave Fire => DataManager.Save.Furnace;

    /// <summary>Nothing is asked while somebody new is greeted, and who has no work is asked about first.</summary>
    static LivingVillage Settled(int people)
    {
        var village = new LivingVillage(people);
        // The greeting has to end before Staff hands out work, with 20 as the limit of the wait.
        // The caller owns the village that comes back and has to dispose of it.
        village.Run.RunUntil(static () => !UIToastWorker.IsGreeting, 20);
        SettledVillage.Staff();
        return village;
    }

    /// <summary>A village past its first tasks, with its fire so high.</summary>
    static LivingVillage Burning(FurnaceType state, out FurnaceConstruction furnace)
    {
        // Unlike Settled, this never calls Staff, so the place that makes fuel can stand empty, as
        // one test below demands. The furnace goes out to the caller, who changes its state and
        // its store further.
        var village = new LivingVillage(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.SetState(state);
        return village;
    }

    /// <summary>
    /// An object that isn't there and one that is there but inactive both give false, so a false
    /// here doesn't tell which of the two it was.
    /// </summary>
    static bool IsSeen(string name) => Scenes.FindObject(name) is { IsActive: true };

    /// <summary>
    /// Walks one furnace through three states and checks its sign, its words and the colour of the
    /// task button together.
    /// </summary>
    [Fact]
    public void Nothing_calls_louder_than_a_cold_furnace_that_could_be_lit()
    {
        using var village = Burning(FurnaceType.Off, out var furnace);
        var fuel = furnace.Supply().Save;
        // The three rows are: off without fuel, off with fuel, and burning with fuel. They give
        // "Fire/None", "Fires/Light" and no warning at all. A null word stands for "no warning",
        // and the text is then not compared.
        foreach (var (isOff, has, word) in new[] { (true, 0.0, "Fire/None"), (true, 1e6, "Fires/Light"), (false, 1e6, null) })
        {
            furnace.SetState(isOff ? FurnaceType.Off : FurnaceType.Normal);
            fuel.Value = has;
            village.Run.Run(1.2);
            Assert.Equal(word is not null, furnace.uiFurnace.objWarning.Active);
            if (word is not null) Assert.Equal(Localisation.Get(word), furnace.uiFurnace._txtMinutes.Text);
            // The task button gives way in the second row alone, where a tap could light the fire.
            // Without fuel it stays green although the furnace warns.
            Assert.Same(Sprites.Find($"Kit/Button_{(word == "Fires/Light" ? "Blue" : "Green")}"), village.Run.Find<UIMissionItemNext>()!.btnClaim.Get<Image>()!.Sprite);
        }
    }

    /// <summary>Newcomers stood about for half an hour, and their signs hung where nobody looked.</summary>
    [Fact]
    public void Who_has_had_nothing_to_do_for_a_while_is_named_wherever_one_looks()
    {
        using var village = Settled(8);
        // Whoever has no work place fails this pattern too, since a null matches no property, so
        // the villager found surely has a place to be taken from in the next step.
        var idle = LivingVillage.Villagers.First(static villager => villager.GetWorkConstruction() is { Entity.Type: not ConstructionType.Canteen });
        idle.GetWorkConstruction()!.RemoveActor(idle);
        // The sign must still be missing after 20 and be there within another 90, which sets a
        // lower and an upper bound to the patience of the village.
        village.Run.Run(20);
        Assert.False(IsSeen("IdleAct"));
        village.Run.RunUntil(static () => IsSeen("IdleAct"), 90);
        village.Run.Tap("IdleAct");
        village.Run.Run(0.5);
        Assert.True(GameScene.Instance!.IsShow<UIWorkerManagement>());
    }

    /// <summary>Who tapped "Light the fire" got a window with a button "Light the fire".</summary>
    [Fact]
    public void A_tap_on_a_cold_furnace_lights_it_and_the_next_one_opens_its_sheet()
    {
        using var village = Burning(FurnaceType.Off, out var furnace);
        furnace.Supply().Save.Value = 1e6;
        village.Run.Run(1.2);
        // The flag is at once the round and the answer expected for the sheet. Round one finds the
        // fire lit and no sheet; round two finds the fire still lit and the sheet open.
        foreach (var isLit in new[] { false, true })
        {
            // Worked out again in each round from the furnace's place in the world, one unit above
            // its position, so the tap still hits if the camera has moved meanwhile.
            village.Run.Tap(Camera.Main!.WorldToScreen(furnace.Transform.Position.XY() + new Vector2(0, 1)));
            village.Run.Run(1);
            Assert.Equal((FurnaceType.Normal, isLit), (Fire.State, GameScene.Instance!.IsShow<UIUpgradeConstruction>()));
        }
    }

    /// <summary>
    /// Follows one alert through three stages: silent, pointing to where fuel is made, and lighting
    /// the fire itself.
    /// </summary>
    [Fact]
    public void A_fire_without_fuel_is_told_until_it_is_lit_again()
    {
        using var village = Burning(FurnaceType.Off, out var furnace);
        village.Run.Run(1);
        // A furnace that was merely set to Off raises no plate. That is why the fire is lit next
        // and then starved, instead of being left as Burning made it.
        Assert.False(Scenes.Find<FireAlert>()!.Object.Find("Plate")!.Active);

        furnace.SetState(FurnaceType.Normal);
        var fuel = furnace.Supply().Save;
        fuel.Value = 0;
        village.Run.RunUntil(static () => Fire.State == FurnaceType.Off, 5);
        // Emptied once more, so that nothing that came in during the wait counts as fuel when the
        // plate is looked for.
        fuel.Value = 0;
        village.Run.Run(0.6);
        Assert.True(Scenes.Find<FireAlert>()!.Object.Find("Plate")!.Active);
        // Then it leads to where some is made.
        Assert.Equal(Localisation.Get("Go"), Scenes.FindObject("FireAct")!.GetInChildren<Label>()!.Text);

        // The same button now does something else: with an empty store it said "Go", and with fuel
        // at hand its tap lights the fire and it goes away.
        fuel.Value = 1e6;
        village.Run.Run(0.6);
        village.Run.Tap("FireAct");
        village.Run.Run(0.6);
        Assert.Equal(FurnaceType.Normal, Fire.State);
        Assert.False(IsSeen("FireAct"));
    }

    /// <summary>Whether he only looks on, was away for hours or has everybody sleep.</summary>
    [Fact]
    public void A_night_takes_as_long_as_any_other_part_of_the_day()
    {
        using var village = Settled(8);
        village.RunTo(2);
        // Eight hours are 28800 seconds. The negative amount moves the saved moment back, so the
        // Restart below finds a long absence to make up for.
        DataManager.Save.OfflineNormal.Postpone(-8 * 3600);
        village.Run.Run(1);
        village.Restart();
        // Read after the restart, so that the hours made up for aren't counted, only those that
        // pass while he looks on.
        var start = DataManager.Save.TimeModel.Model!.TotalMinutes;
        village.Run.Run(30);
        // A run of 30 has to bring 60 minutes of village time, give or take one. A start at 130
        // must thus end between 189 and 191.
        Assert.Equal(start + 60, DataManager.Save.TimeModel.Model!.TotalMinutes, 1.0);
    }

    /// <summary>Else they would lie there in the morning, from a night that the player hasn't thought of for days.</summary>
    [Fact]
    public void Who_would_faint_of_one_more_night_sleeps_while_the_others_work_on()
    {
        using var village = new LivingVillage(12, 2);
        SettledVillage.Staff();
        // Toggle turns a choice round, so places that already work by night are left out; for them
        // it would end the night work. Locked places are sorted out before their Ot is touched.
        foreach (var place in SOConstruction.Instance!.Ot.Where(static place => !place.Save.Lock && !place.Ot!.Choose)) place.Ot!.Toggle();
        village.RunTo(1);
        // All get the same value, so that nobody is weary yet and the count taken next holds
        // everybody who works tonight.
        foreach (var villager in LivingVillage.Villagers) villager.Stat.SetStat(StatType.Physical, 1);
        village.Run.Run(1.5);
        var awake = NightWork.People;
        // With one person awake there would be no "others" to work on after he has gone to bed,
        // and the check below would say little.
        Assert.True(awake > 1);
        var weary = SOConstruction.Instance.Ot.SelectMany(static place => place.Actors).OfType<WorkerActor>().First(static one => one.State.Type == StateType.Work);
        // One person alone is lowered, so the count may fall by just one: with 5 awake it has to
        // go to 4, and back to 5 when his value is 1 again.
        weary.Stat.SetStat(StatType.Physical, 0.4);
        village.Run.Run(1.5);
        Assert.Equal((StateType.Sleep, awake - 1), (weary.State.Type, NightWork.People));
        weary.Stat.SetStat(StatType.Physical, 1);
        village.Run.Run(1.5);
        Assert.Equal((StateType.Work, awake), (weary.State.Type, NightWork.People));
    }

    /// <summary>
    /// Moves the store from just above the warning limit to almost nothing and expects the offer of
    /// a smaller fire in the second case alone.
    /// </summary>
    [Fact]
    public void Before_the_great_fire_has_eaten_the_store_one_tap_makes_it_a_plain_one()
    {
        using var village = Settled(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.SetState(FurnaceType.Boost);
        // Two amounts hang on this object: Value is what the fire burns in a minute, Save.Value is
        // what lies in the store. The store is a number of minutes times the first.
        var minute = furnace.BurntInAMinute(FurnaceType.Boost);
        // One minute more than the limit must still be silent. If the limit were 10 and the fire
        // burnt 6 a minute, the store would be 66.
        minute.Save.Value = minute.Value * (DataManager.Live.Config.Furnace_WarningMinutes + 1);
        village.Run.Run(0.6);
        Assert.False(IsSeen("FireAct"));
        minute.Save.Value = minute.Value / 4;
        village.Run.Run(0.6);
        // What it costs is said before.
        var then = Warmth.Show(furnace.WarmthAt(FurnaceType.Normal));
        // The warmth is asked for the normal fire while the great one still burns, so the label
        // has to name what the tap will lead to and not what is felt now.
        Assert.Contains(Scenes.FindAll<Label>(), words => words.Object.IsActive && words.Text.Contains($"less fire: {then}", StringComparison.Ordinal));
        village.Run.Tap("FireAct");
        Assert.Equal(FurnaceType.Normal, Fire.State);
    }

    /// <summary>In a new village five people looked on while nobody sawed what the fire burns.</summary>
    [Fact]
    public void Who_is_idle_where_nobody_makes_fuel_is_sent_there_long_before_the_store_is_empty()
    {
        using var village = Burning(FurnaceType.Normal, out var furnace);
        var minute = furnace.BurntInAMinute(FurnaceType.Normal);
        // Three times the warning span, so a store that runs low can't be the cause of the sign;
        // what remains is that nobody makes the fuel.
        minute.Save.Value = minute.Value * 3 * DataManager.Live.Config.Furnace_WarningMinutes;
        var maker = LivingVillage.Buildings.GetConstructionsProduce(minute.Type)[0];
        // The ground for the test: were somebody there already, one person in the building at the
        // end would prove nothing.
        Assert.Empty(maker.Actors);
        village.Run.Run(0.6);
        village.Run.Tap("FireAct");
        village.Run.Run(0.6);
        Assert.Single(maker.Actors);
        Assert.False(IsSeen("FireAct"));
    }

    /// <summary>Until morning he could only wait. By day nothing is said.</summary>
    [Fact]
    public void While_a_task_lacks_what_sleepers_make_one_tap_lets_them_work_by_night()
    {
        using var village = Settled(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.FirstOvertime);
        var sawmill = LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!;
        // The day comes first and the night after it, so the same lack of wood is seen without the
        // offer and then with it.
        village.RunTo(9);
        Open();
        Assert.False(IsSeen("Help"));
        village.RunTo(1);
        Open();
        // The second value shows that night work is still off before the tap, so that it's the tap
        // which brings people to the saw.
        Assert.Equal((true, false), (IsSeen("Help"), sawmill.Ot!.Choose));
        village.Run.Tap("Help");
        village.Run.Run(10);
        Assert.Contains(sawmill.Actors, static actor => actor.State.Type == StateType.Work);
        Assert.False(IsSeen("Help"));

        // Puts both looks on the same footing: it closes a sheet left open, empties the wood and
        // opens the sawmill again. The check at its end proves that the task does lack wood, so a
        // missing offer by day can't come from a task that wants nothing.
        void Open()
        {
            GameScene.Instance!.Get<UIUpgradeConstruction>()?.Hide();
            DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 0;
            sawmill.Press!.Click();
            village.Run.Run(0.6);
            Assert.Contains(MaterialType.Wood, UIButtonNextMission.MissingGoods());
        }
    }

    /// <summary>It took most of all output for minutes, and the way to a great fire was two taps away.</summary>
    [Theory, InlineData(4, true), InlineData(2, false)]
    public void In_a_storm_that_stops_most_work_one_tap_makes_the_fire_great_if_there_is_fuel_for_it(double minutes, bool isOffered)
    {
        // The minutes say how long the store would feed a great fire. Four are enough for the
        // offer and two aren't, so the limit lies between them.
        using var village = Settled(8);
        village.RunTo(9);
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.SetState(FurnaceType.Normal);
        SetFuel();
        village.Run.Run(0.6);
        // Fuel alone brings no offer. Without this check the sign could have been there before the
        // storm.
        Assert.False(IsSeen("StormAct"));

        var storms = Assets.Get<SOTemperatureSnowStorm>();
        // The asset is left before the save is changed and entered again after it, so that it
        // starts with the storm already open.
        storms.Exit();
        DataManager.Save.Temperature.OpenSnowStorm(100);
        storms.Enter();
        village.Run.Run(2);
        // The fire has burnt some of the store in the meantime, so it's filled to the same number
        // of minutes before the decision is checked.
        SetFuel();
        village.Run.Run(1.2);
        Assert.Equal(isOffered, IsSeen("StormAct"));
        if (!isOffered) return;
        village.Run.Tap("StormAct");
        village.Run.Run(1);
        // Nor is the plain one offered again while the storm rages.
        Assert.Equal((FurnaceType.Boost, false), (Fire.State, IsSeen("FireAct")));

        // Sets the store instead of adding to it, so a second call gives the same span again,
        // whatever was burnt between.
        void SetFuel()
        {
            var minute = furnace.BurntInAMinute(FurnaceType.Boost);
            minute.Save.Value = minute.Value * minutes;
        }
    }

    /// <summary>At night too, when there is enough until people get up.</summary>
    [Fact]
    public void Where_nobody_makes_the_fuel_that_runs_out_one_tap_sends_somebody()
    {
        using var village = Settled(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.MoreBeds);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.SetState(FurnaceType.Normal);
        DataManager.Save.TimeModel.SetTime(21, 30);
        var minute = furnace.BurntInAMinute(FurnaceType.Normal);
        // Half the warning span would be a reason to call, yet at half past nine in the evening,
        // with people assigned to the fuel, nothing may be said.
        minute.Save.Value = minute.Value * DataManager.Live.Config.Furnace_WarningMinutes / 2;
        village.Run.Run(0.6);
        Assert.False(IsSeen("FireAct"));

        var maker = LivingVillage.Buildings.GetConstructionProduce(minute.Type)!;
        // Walks over a copy, because RemoveActor changes the list that would otherwise be walked.
        // With the makers gone and the same store, the sign must come.
        foreach (var villager in maker.Actors.ToArray()) maker.RemoveActor(villager);
        village.Run.Run(0.6);
        village.Run.Tap("FireAct");
        Assert.Single(maker.Actors);
    }

    /// <summary>
    /// Needs a tier whose successor burns another good, an empty store of that good and a maker
    /// without people; the test arranges all three before it opens the sheet.
    /// </summary>
    [Fact]
    public void Whoever_looks_at_a_fire_that_burns_something_new_reads_that_nobody_makes_it_and_sends_somebody()
    {
        using var village = Settled(12);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        // Finds the last tier before the fuel changes. If tiers 0 to 2 burnt one good and tier 3
        // another, it would be 2. Were there no such change, First would throw.
        furnace.Save.Tier = Enumerable.Range(0, furnace.Entity.Tier.Count).First(static tier => DataManager.Base.Map.Data.FuelOf(tier).Type != DataManager.Base.Map.Data.FuelOf(tier + 1).Type);
        var fuel = furnace.BurntByNext(furnace.Lit);
        fuel.Save.Value = 0;
        var maker = LivingVillage.Buildings.GetConstructionProduce(fuel.Type)!;
        // A maker that isn't built yet couldn't take anybody in, so it's finished on the spot.
        if (maker.Save.Lock) maker.Build!.BuildSuccess();
        foreach (var villager in maker.Actors.ToArray()) maker.RemoveActor(villager);
        GameScene.Instance!.Show<UIUpgradeConstruction>(furnace)!.GetEngine<UIUpgradeConstructionMain>()!.UpgradeTier(false);
        village.Run.Run(1);
        village.Run.Tap("StokeNext");
        Assert.Single(maker.Actors);
        // A full store takes the reason away, and the button has to go even though the sheet stays
        // open.
        fuel.Save.Value = 1e9;
        village.Run.Run(1);
        Assert.False(IsSeen("StokeNext"));
    }

    /// <summary>Nobody believes in a warmer village while the cold of the evening comes.</summary>
    [Theory, InlineData(10, "Call/Warmer"), InlineData(19, "Call/WarmerNight")]
    public void A_new_fire_is_praised_at_once_for_what_is_felt_of_it(int hour, string key)
    {
        using var village = Settled(8);
        DataManager.Save.TimeModel.SetTime(hour, 30);
        village.Run.Run(1);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.Save.Tier = 2;
        furnace.UpgradeTier!.UpgradeSuccess();
        // Asked after the upgrade has ended, since the warmth is read from the furnace's save and
        // would otherwise belong to the tier before.
        var praise = Localisation.Get(key, Warmth.ShowReached(furnace.Save));
        // There is no assertion after this: the wait is the check, and the praise has to stand as
        // the whole text of an active label within 4.
        village.Run.RunUntil(() => Scenes.FindAll<Label>().Exists(words => words.Object.IsActive && words.Text == praise), 4);
    }

    /// <summary>
    /// Follows the word over the food through a day: its plain name, then how many are fed, then
    /// that all is eaten, and the plain name again in the morning.
    /// </summary>
    [Fact]
    public void An_empty_pot_is_no_want_from_the_meal_until_the_morning()
    {
        using var village = Settled(8);
        string Word() => village.Run.Find<UIMaterialFood>()!.txtName!.Text;
        Assert.Equal(MaterialType.Food.ToNameText(), Word());
        village.RunTo(13, 30);
        // It is told every minute.
        village.Run.RunUntil(
            () => village.Run.Find<UIMaterialFood>()!.txtValue.Text == Localisation.Get("Food/Fed",
                $"{DataManager.Save.Canteen.Eated.Count}/{DataManager.Save.Worker.Dictionary.Count}"),
            4);
        village.RunTo(23, 50);
        Assert.Equal(Localisation.Get("Food/Eaten"), Word());
        village.RunTo(0, 10);
        // He has moved in since.
        var newcomer = DataManager.Save.Worker.Alive[0];
        DataManager.Save.Canteen.Eated.Remove(newcomer.Id);
        // He hasn't eaten, but a value of 1 leaves the word alone. At 0.01 the plain name returns
        // though nothing else has changed, so a low value is the hungry end.
        newcomer.SetStat(StatType.Hungry, 1);
        village.Run.Run(1);
        Assert.Equal(Localisation.Get("Food/Eaten"), Word());
        newcomer.SetStat(StatType.Hungry, 0.01);
        village.Run.Run(1);
        Assert.Equal(MaterialType.Food.ToNameText(), Word());
        village.RunTo(6, 5);
        Assert.Equal(MaterialType.Food.ToNameText(), Word());
    }

    /// <summary>Whole days pass meanwhile, whatever the hour was when he left.</summary>
    [Fact]
    public void A_village_that_is_left_in_a_cold_night_makes_as_much_as_by_day()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.SetState(FurnaceType.Normal);
        furnace.Supply().Save.Value = 1e9;
        DataManager.Save.TimeModel.SetTime(12, 0);
        village.Run.Run(1);
        Warm(-8);
        static double[] Gains() => [.. OfflineGains.OfVillage(8 * 60).Select(static gain => gain.Value)];
        // Both are taken at noon and kept, to be compared with the same figures after the clock
        // has been set to one at night.
        var (byDay, work) = (Gains(), Assets.Get<SOTemperature>().GetStat(StatType.Profit));
        DataManager.Save.TimeModel.SetTime(1, 0);
        village.Run.Run(0.6);
        // Proves that the night does slow the work that is watched. Without this the equal gains
        // below would show nothing.
        Assert.True(Assets.Get<SOTemperature>().GetStat(StatType.Profit) < work);
        // Compared pair by pair with a tolerance of a millionth of the day's gain: 1000 may differ
        // by 0.001, and a gain of 0 has to stay exactly 0.
        Assert.Equal(byDay, Gains(), static (day, night) => Math.Abs(day - night) <= 1e-6 * Math.Abs(day));
    }

    /// <summary>The place that somebody else has just opened is nearer than one ten levels away.</summary>
    [Fact]
    public void A_workshop_promises_no_further_place_while_another_has_one()
    {
        using var village = new LivingVillage(8);
        // With every position locked, no building has a free place to offer, so the sign can't be
        // withdrawn before the test opens one.
        foreach (var position in LivingVillage.Buildings.Pick.SelectMany(static building => building.Save.Positions)) position.Lock = true;
        var place = NextJob.Cheapest(LivingVillage.Buildings)!.Place;
        // It has been looked at.
        GameScene.Instance!.Show<UIUpgradeConstruction>(place)!.Hide();
        place.UpgradeMachine!.Upgrade(0);
        ((MaterialData)place.UpgradeMachine.GetConsume(0)!.Data!).Save.Value = 1e9;
        this.PostEvent(EventID.WorkerUnInvite, new InviteConstructionData(place.Save.Id, 0));
        // Single also demands that the place has exactly one such sign; two would fail here.
        var sign = place.Ui!.notifications.OfType<UINotificationNewWorkerConstruction>().Single();
        Assert.True(sign.OpensJob && place.Ui.posBubble.Active);
        // Another building gets the place, and no time runs before the next check, so the sign has
        // to answer from the present state.
        LivingVillage.Buildings.Pick.First(other => other != place).AddNewSlot();
        Assert.False(sign.OpensJob);
    }

    /// <summary>
    /// Takes the temperature wished for and not a difference: Flat gets the present value together
    /// with the new one, so the present one is read right before the call.
    /// </summary>
    internal static void Warm(double degrees)
    {
        var temperature = Assets.Get<SOTemperature>();
        temperature.Flat(StatType.Temperature, temperature.GetStat(StatType.Temperature), degrees);
    }
}
