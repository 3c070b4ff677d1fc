namespace Brindlemoor.Game.Tests;

/// <summary>What the village says by itself, wherever the player looks.</summary>
[Collection("Game")]
public sealed class AlertTests
{
    static FurnaceSave Fire => DataManager.Save.Furnace;

    /// <summary>Nothing is asked while somebody new is greeted, and who has no work is asked about first.</summary>
    static LivingVillage Settled(int people)
    {
        var village = new LivingVillage(people);
        village.Run.RunUntil(static () => !UIToastWorker.IsGreeting, 20);
        SettledVillage.Staff();
        return village;
    }

    static bool IsSeen(string name) => Scenes.FindObject(name) is { IsActive: true };

    [Fact]
    public void A_fire_without_fuel_is_told_until_it_is_lit_again()
    {
        using var village = new LivingVillage(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.SetState(FurnaceType.Off);
        village.Run.Run(1);
        Assert.False(Scenes.Find<FireAlert>()!.Object.Find("Plate")!.Active);

        furnace.SetState(FurnaceType.Normal);
        var fuel = furnace.Supply().Save;
        fuel.Value = 0;
        village.Run.RunUntil(static () => Fire.State == FurnaceType.Off, 5);
        fuel.Value = 0;
        village.Run.Run(0.6);
        Assert.True(Scenes.Find<FireAlert>()!.Object.Find("Plate")!.Active);
        Assert.False(IsSeen("FireAct"));

        fuel.Value = 1e6;
        village.Run.Run(0.6);
        village.Run.Tap("FireAct");
        village.Run.Run(0.6);
        Assert.Equal(FurnaceType.Normal, Fire.State);
        Assert.False(IsSeen("FireAct"));
    }

    [Fact]
    public void Who_is_asked_to_work_on_for_a_night_does_so_for_one_night()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        village.RunTo(23, 50);
        foreach (var villager in LivingVillage.Villagers) villager.Stat.SetStat(StatType.Physical, 1);
        village.Run.RunUntil(static () => IsSeen("Propose") && Answers().Contains("Work on"), 60);
        village.Run.Answer("Propose");
        Assert.Contains(LivingVillage.Buildings.Ot, static place => place.Ot!.Choose);
        village.RunTo(6, 30);
        Assert.DoesNotContain(LivingVillage.Buildings.Ot, static place => place.Ot!.Choose);
    }

    /// <summary>Whether he only looks on, was away for hours or has everybody sleep.</summary>
    [Fact]
    public void A_night_takes_as_long_as_any_other_part_of_the_day()
    {
        using var village = Settled(8);
        village.RunTo(2);
        DataManager.Save.OfflineNormal.Postpone(-8 * 3600);
        village.Run.Run(1);
        village.Restart();
        var start = DataManager.Save.TimeModel.Model!.TotalMinutes;
        village.Run.Run(30);
        Assert.Equal(start + 60, DataManager.Save.TimeModel.Model!.TotalMinutes, 1.0);
    }

    [Fact]
    public void While_people_eat_builders_offer_what_can_be_begun_and_lead_there()
    {
        using var village = Settled(8);
        LivingVillage.ForgetTasks();
        DataManager.Save.TimeModel.SetTime(21, 30);
        village.Run.Run(2);
        Assert.False(IsSeen("Propose"));
        // He has looked at his village, and has time.
        village.Run.Run(8);
        Assert.Equal(["Not now", "Show me"], Answers());
        village.Run.Answer("Propose");
        village.Run.Run(1);
        Assert.True(GameScene.Instance!.IsShow<UIUpgradeConstruction>());
    }

    /// <summary>One that burns hot for the work and not against the cold doesn't even ask.</summary>
    [Fact]
    public void A_hot_fire_for_more_work_burns_low_before_its_fuel_ends()
    {
        using var village = new LivingVillage(8);
        BurnLastFuel(9, HotFire.Further);
        village.Run.Run(2);
        Assert.Equal((FurnaceType.Normal, FurnaceType.Boost), (Fire.State, LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace).Chosen));
    }

    /// <summary>A hot fire that has fuel for two minutes.</summary>
    static MaterialData BurnLastFuel(int hour, HotFire until)
    {
        DataManager.Save.TimeModel.SetTime(hour, 0);
        Fire.StaysHot = true;
        Fire.BurnHot(until);
        var burnt = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace).Supply(FurnaceType.Boost);
        burnt.Save.Value = burnt.Value * 60 * 2;
        return burnt;
    }

    [Fact]
    public void Before_the_great_fire_has_eaten_the_store_one_tap_makes_it_a_plain_one()
    {
        using var village = new LivingVillage(8);
        var burnt = BurnLastFuel(20, HotFire.Cold);
        village.Run.Run(0.6);
        village.Run.Tap("FireAct");
        Assert.Equal(FurnaceType.Normal, Fire.State);
        // He wanted to save fuel, not to freeze.
        burnt.Save.Value = 1e9;
        village.Run.RunUntil(static () => Fire.State == FurnaceType.Boost, 30);
        Assert.Equal(FurnaceType.Boost, Fire.State);
    }

    [Fact]
    public void In_the_first_night_the_busiest_workshop_can_work_on_and_nobody_asks_again()
    {
        using var village = Settled(8);
        SettledVillage.Staff();
        DataManager.Save.TimeModel.SetTime(0, 30);
        village.Run.Run(2);
        var workshop = SOConstruction.Instance!.Ot.MaxBy(static place => place.Actors.Count)!;
        Assert.Equal(["Sleep", "Work on"], Answers());
        village.Run.Answer("Propose");
        Assert.True(workshop.Ot!.Choose);
        village.Run.Run(1);
        Assert.False(IsSeen("Propose"));
    }

    [Fact]
    public void A_finger_on_its_way_still_finds_the_question_that_has_just_lost_its_point()
    {
        using var village = Settled(8);
        SettledVillage.Staff();
        DataManager.Save.TimeModel.SetTime(0, 30);
        village.Run.Run(3);
        Assert.Equal(["Sleep", "Work on"], Answers());
        var workshop = SOConstruction.Instance!.Ot.MaxBy(static place => place.Actors.Count)!;
        workshop.Ot!.Toggle();
        village.Run.Run(0.6);
        village.Run.Tap("Propose");
        village.Run.Run(0.6);
        Assert.Equal((true, false), (workshop.Ot.Choose, IsSeen("Propose")));
    }

    [Fact]
    public void Whom_the_player_himself_sent_to_bed_is_left_out_that_night()
    {
        using var village = Settled(8);
        DataManager.Save.TimeModel.SetTime(20, 0);
        var workshop = SOConstruction.Instance!.Ot.MaxBy(static place => place.Actors.Count)!;
        workshop.Press!.Click();
        village.Run.Run(0.5);
        Scenes.Find<UIPickWorkerUpgrade>()!.Open();
        var overtime = Scenes.Find<UIOTWorker>()!;
        while (!workshop.Ot!.Choose) overtime.Toggle();
        overtime.Toggle();
        village.Run.Tap("Close");
        DataManager.Save.TimeModel.Day++;
        DataManager.Save.TimeModel.SetTime(0, 30);
        village.Run.UtcNow += TimeSpan.FromMinutes(11);
        village.Run.Run(2);
        if (IsSeen("Propose") && Answers().Contains("Work on")) village.Run.Answer("Propose");
        Assert.False(workshop.Ot.Choose);
    }

    /// <summary>Whoever comes back hours later finds the hour at which he left, but not the same night.</summary>
    [Theory]
    [InlineData(1, false), InlineData(1, true), InlineData(22, false)]
    public void Who_is_only_taught_to_let_people_work_on_does_so_for_one_night(int hour, bool isAway)
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        DataManager.Save.TimeModel.SetTime(hour, 0);
        var workshop = SOConstruction.Instance!.Ot.MaxBy(static place => place.Actors.Count)!;
        if (workshop.Ot!.Choose) workshop.Ot.Toggle();
        workshop.Press!.Click();
        village.Run.Run(0.5);
        Scenes.Find<UIPickWorkerUpgrade>()!.Open();
        DataManager.Save.Tutorial.CurTut = Lesson.FirstOvertime;
        Scenes.Find<UIOTWorker>()!.Toggle();
        DataManager.Save.Tutorial.CurTut = 0;
        village.Run.Run(1);
        Assert.True(workshop.Ot.Choose);

        if (isAway) DataManager.Save.OT.Asked -= TimeSpan.FromHours(8);
        else DataManager.Save.TimeModel.SetTime(9, 0);
        village.Run.Run(1);
        Assert.False(workshop.Ot.Choose);
    }

    /// <summary>The clock stood, and it is the same night.</summary>
    [Theory]
    [InlineData("Propose"), InlineData("Refuse")]
    public void Who_comes_back_to_a_night_for_which_he_has_decided_is_not_asked_again(string answer)
    {
        using var village = Settled(8);
        SettledVillage.Staff();
        DataManager.Save.TimeModel.SetTime(0, 30);
        village.Run.RunUntil(static () => IsSeen("Propose") && Answers().Contains("Work on"), 30);
        village.Run.Answer(answer);
        village.Run.Run(3);
        village.Restart();
        village.Run.UtcNow += TimeSpan.FromHours(8);
        for (var i = 0; i < 20; i++)
        {
            village.Run.Run(1);
            Assert.False(IsSeen("Propose") && Answers().Contains("Work on"));
        }
        village.Run.RunUntil(static () => GameScene.Instance!.IsShow<UIOfflineNormal>(), 60);
        village.Run.Find<UIOfflineNormal>()!.Claim();
        village.Run.Run(2);
        Assert.DoesNotContain(LivingVillage.Buildings.Ot, static place => place.Ot!.Choose);
    }

    /// <summary>Between heaps there is nothing to choose.</summary>
    [Fact]
    public void Where_nothing_runs_short_whoever_has_no_work_may_stay_so()
    {
        using var village = new LivingVillage(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        DataManager.Save.TimeModel.SetTime(9, 0);
        Fill(1e12);
        village.Run.RunUntil(static () => IsSeen("Propose"), 30);
        Assert.Contains(Localisation.Get("Fire/Stay"), Answers());
    }

    /// <summary>The fire has its fuel in any case: it would be asked about first.</summary>
    static void Fill(double stock)
    {
        var fuel = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace).Supply(FurnaceType.Normal).Type;
        foreach (var place in LivingVillage.Buildings.Pick)
            if (place.Entity.Product is { } good && good.Type != fuel) DataManager.Save.MaterialProduct.GetMaterial(good.Type).Value = stock;
    }

    [Fact]
    public void Whoever_has_no_work_is_sent_where_the_player_wants_more()
    {
        using var village = new LivingVillage(8);
        Fill(0);
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        DataManager.Save.TimeModel.SetTime(9, 0);
        village.Run.RunUntil(static () => IsSeen("Propose"), 30);
        string[] names = [.. Answers()];
        var free = LivingVillage.Villagers.Count(static villager => villager.Save.Free);
        BaseConstruction At(string name) => LivingVillage.Buildings.Pick.First(place => BuildText.Name(place.Entity) == name);
        int[] before = [.. names.Select(name => At(name).Actors.Count)];
        village.Run.Answer("Refuse");
        village.Run.Run(0.6);
        Assert.Equal((before.Sum() + 1, free - 1), (names.Sum(name => At(name).Actors.Count), LivingVillage.Villagers.Count(static villager => villager.Save.Free)));
    }

    /// <summary>Whoever looks around in the village has read it.</summary>
    [Theory, InlineData(0, true), InlineData(4, false)]
    public void A_question_that_nobody_minds_goes_sooner(int touches, bool stays)
    {
        using var village = new LivingVillage(8);
        Fill(0);
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        DataManager.Save.TimeModel.SetTime(9, 0);
        village.Run.RunUntil(static () => IsSeen("Propose"), 30);
        for (var i = 0; i < touches; i++) village.Run.Drag(new Vector2(500, 900), new(540, 900));
        village.Run.Run(8);
        Assert.Equal(stays, IsSeen("Propose"));
    }

    [Fact]
    public void Cold_hands_are_offered_a_hot_fire_once_an_evening_and_for_a_while()
    {
        using var village = Settled(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        var fuel = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace).Supply(FurnaceType.Boost);
        fuel.Save.Value = fuel.Value * 3600;
        Fire.SetState(FurnaceType.Normal);
        DataManager.Save.TimeModel.SetTime(9, 0);
        Warm(5);
        // A reward that he leaves lying is no reason to freeze.
        var tasks = DataManager.Save.MissionNormal;
        tasks.List[tasks.Top[0]].State = MissionState.Complete;
        village.Run.Run(1);
        Assert.False(IsSeen("Propose"));
        Assert.True(tasks.IsRewardCalling);

        Warm(-20);
        village.Run.Run(1);
        Assert.True(IsSeen("Propose"));
        village.Run.Run(45);
        Assert.False(IsSeen("Propose"));
        NextEvening(village);
        Assert.True(IsSeen("Propose"));
    }

    [Fact]
    public void Who_has_a_hoard_of_fuel_is_asked_for_a_hot_fire_once_and_no_more_until_he_turns_it_down()
    {
        using var village = Settled(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.Supply(FurnaceType.Normal).Save.Value = 1e9;
        Fire.SetState(FurnaceType.Normal);
        DataManager.Save.TimeModel.SetTime(9, 0);
        Warm(-20);
        // Where another question stood, this one comes a moment later.
        village.Run.RunUntil(static () => IsSeen("Propose"), 3);
        village.Run.Answer("Propose");

        Warm(40);
        village.Run.Run(1);
        Assert.Equal(FurnaceType.Normal, Fire.State);
        Warm(-20);
        village.Run.Run(1);
        Assert.Equal((FurnaceType.Boost, false), (Fire.State, IsSeen("Propose")));

        furnace.Toggle(FurnaceType.Boost);
        village.Run.Run(1);
        Assert.Equal((FurnaceType.Normal, false), (Fire.State, IsSeen("Propose")));
        NextEvening(village);
        Assert.True(IsSeen("Propose"));
    }

    static void NextEvening(LivingVillage village)
    {
        DataManager.Save.TimeModel.Day++;
        village.Run.UtcNow += TimeSpan.FromMinutes(11);
        // Nobody welcomes the player, who was there.
        DataManager.Save.OfflineNormal.ForceSetLastTimeOffline();
        village.Run.Run(1);
    }

    /// <summary>The fire that the player has agreed to burns hot in the cold and not longer. People sleep in its warmth where there is plenty of fuel.</summary>
    [Theory]
    [InlineData(1, 5, -20, false), InlineData(1, 30, -20, true), InlineData(1, 1e6, -20, true), InlineData(1, 1e6, 20, false), InlineData(9, 30, -20, true), InlineData(9, 1e6, 20, false)]
    public void A_hot_fire_lasts_as_long_as_it_is_cold(int hour, double minutes, double warmth, bool isHot)
    {
        using var village = new LivingVillage(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        var fuel = furnace.Supply(FurnaceType.Normal);
        fuel.Save.Value = 60 * fuel.Value * minutes;
        Fire.StaysHot = true;
        Fire.BurnHot(HotFire.Night);
        DataManager.Save.TimeModel.SetTime(hour, 0);
        // Its new tier is celebrated first.
        village.Run.RunUntil(() => Time.Now > furnace.FeastUntil, 5);
        // What a plain fire would leave.
        var temperature = Assets.Get<SOTemperature>();
        Warm(warmth + temperature.GetStat(StatType.Temperature) - furnace.WarmthWith(FurnaceType.Normal, temperature));
        village.Run.Run(1);
        Assert.Equal(isHot, Fire.State == FurnaceType.Boost);
    }

    /// <summary>Whoever has paid for more warmth must not see it fall right after the cheer.</summary>
    [Fact]
    public void A_hot_fire_stays_hot_for_some_minutes_after_its_new_tier()
    {
        using var village = new LivingVillage(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.Supply(FurnaceType.Normal).Save.Value = 1e9;
        DataManager.Save.TimeModel.SetTime(9, 0);
        Fire.BurnHot(HotFire.Cold);
        furnace.UpgradeTierSuccess();
        Warm(60);
        village.Run.Run(60);
        Assert.Equal((FurnaceType.Boost, 15), (Fire.State, furnace.EndOfCold().Hour));
        village.Run.RunUntil(() => Fire.State == FurnaceType.Normal, 150);
    }

    /// <summary>By day nobody needs it for longer than it takes to see it. In the evening it lights itself, unless the store is nearly empty, and in the morning it burns low again.</summary>
    [Theory]
    [InlineData(1e4, FurnaceType.Boost), InlineData(5, FurnaceType.Normal)]
    public void A_hot_fire_chosen_by_day_waits_for_the_cold(double minutes, FurnaceType atNight)
    {
        using var village = new LivingVillage(8);
        var furnace = WarmByDay(village, 12, minutes);
        var promised = furnace.TimeLeftWith(FurnaceType.Boost);
        village.Run.Tap("Switch");
        // He sees what he has chosen.
        Assert.Equal((FurnaceType.Boost, FurnaceType.Boost), (Fire.State, furnace.Chosen));
        Assert.Single(Scenes.FindAll<UIUpgradeItemFurnace>(), static choice => choice._objToggle.IsOn);
        Assert.Equal(promised, furnace.TimeLeftWith(FurnaceType.Boost));
        village.Run.Run(32, 0.05);
        Assert.Equal((FurnaceType.Normal, FurnaceType.Boost), (Fire.State, furnace.Chosen));

        foreach (var (hour, expected) in new[] { (20, atNight), (3, atNight), (6, FurnaceType.Normal) })
        {
            DataManager.Save.TimeModel.SetTime(hour, 0);
            village.Run.Run(2.1);
            Assert.Equal(expected, Fire.State);
        }
        Assert.Equal(FurnaceType.Boost, furnace.Chosen);
    }

    /// <summary>Also one that he chose long ago, and that burns low meanwhile.</summary>
    [Fact]
    public void The_fire_that_is_tapped_burns_and_has_the_tick()
    {
        using var village = new LivingVillage(8);
        var furnace = WarmByDay(village, 12, 1e4);
        Fire.Want(hotInTheCold: true);
        Assert.Equal((FurnaceType.Normal, FurnaceType.Boost), (Ticked(), furnace.Chosen));
        foreach (var fire in new[] { FurnaceType.Boost, FurnaceType.Boost, FurnaceType.Normal, FurnaceType.Normal, FurnaceType.Off, FurnaceType.Off, FurnaceType.Normal })
        {
            village.Run.Tap(Localisation.Get($"Fires/{fire}"));
            village.Run.Run(0.2);
            Assert.Equal((fire, fire, fire), (Fire.State, Ticked(), furnace.Chosen));
        }

        UIUpgradeItemFurnace Card(FurnaceType fire) => (UIUpgradeItemFurnace)village.Run.Find<UIUpgradeConstructionMain>()!.Items[(int)fire];
        FurnaceType Ticked() => Enum.GetValues<FurnaceType>().Single(fire => Card(fire)._objToggle.IsOn);
    }

    /// <summary>He was told that the evening gets cold, and has done what helps. From then on the fire looks after itself, which is said once, when it first burns low.</summary>
    [Fact]
    public void A_hot_fire_chosen_before_the_evening_burns_until_morning()
    {
        using var village = new LivingVillage(8);
        var furnace = WarmByDay(village, 17, minutes: 30);
        var told = 0;
        Assets.Get<Event<string>>("evtFireNews").AddListener(_ => told++);
        village.Run.Tap("Switch");
        Assert.Equal("06:00", $"{furnace.EndOfCold()}");
        foreach (var (hour, fire, news) in new[]
                 {
                     (18, FurnaceType.Boost, 0), (20, FurnaceType.Boost, 0), (3, FurnaceType.Boost, 0), (6, FurnaceType.Normal, 1), (18, FurnaceType.Normal, 1),
                     (20, FurnaceType.Boost, 1), (6, FurnaceType.Normal, 1), (20, FurnaceType.Boost, 1),
                 })
        {
            DataManager.Save.TimeModel.SetTime(hour, 0);
            village.Run.Run(2.1);
            Assert.Equal((hour, fire, news), (hour, Fire.State, told));
        }
    }

    /// <summary>People were promised to sleep warm, whatever he buys in the evening.</summary>
    [Fact]
    public void A_fire_that_warms_the_evening_warms_the_night()
    {
        using var village = new LivingVillage(8);
        var furnace = WarmByDay(village, 12, minutes: 1e4);
        village.Run.Tap("Switch");
        village.Run.Run(32, 0.05);
        DataManager.Save.TimeModel.SetTime(20, 0);
        village.Run.Run(2.1);
        Assert.Equal(FurnaceType.Boost, Fire.State);
        furnace.Supply(FurnaceType.Normal).Save.Value = 20 * 60 * furnace.Supply(FurnaceType.Normal).Value;
        foreach (var (hour, expected) in new[] { (3, FurnaceType.Boost), (6, FurnaceType.Normal) })
        {
            DataManager.Save.TimeModel.SetTime(hour, 0);
            village.Run.Run(2.1);
            Assert.Equal(expected, Fire.State);
        }
    }

    /// <summary>All that warms the village comes one after another.</summary>
    [Fact]
    public void Whoever_comes_back_from_a_fight_by_day_hears_of_no_cold()
    {
        using var village = new LivingVillage(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.Save.Tier = furnace.Entity.Tier.Count;
        furnace.Supply(FurnaceType.Normal).Save.Value = 1e9;
        Fire.SetState(FurnaceType.Normal);
        Fire.StaysHot = true;
        DataManager.Save.TimeModel.SetTime(9, 0);
        foreach (var scene in new[] { SceneNames.Battle, SceneNames.Normal })
        {
            MonoScene.Instance.Load(scene);
            village.Run.Run(1.5);
        }
        Assert.Equal(FurnaceType.Normal, Fire.State);
        Assert.Empty(Scenes.FindAll<UIToastItem>());
    }

    /// <summary>Also who has little fuel may want it for the night.</summary>
    [Fact]
    public void A_hot_fire_chosen_in_a_cold_night_ends_with_the_night()
    {
        using var village = new LivingVillage(8);
        var furnace = WarmByDay(village, 1, minutes: 30);
        var promised = furnace.TimeLeftWith(FurnaceType.Boost);
        village.Run.Tap("Switch");
        village.Run.Run(1.5);
        Assert.Equal((FurnaceType.Boost, promised), (Fire.State, furnace.TimeLeftWith(FurnaceType.Boost)));
        DataManager.Save.TimeModel.SetTime(6, 0);
        village.Run.Run(1.5);
        Assert.Equal(FurnaceType.Normal, Fire.State);
    }

    /// <summary>Whole days pass meanwhile, whatever the hour was when he left.</summary>
    [Fact]
    public void A_village_that_is_left_in_a_cold_night_makes_as_much_as_by_day()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        WarmByDay(village, 12, minutes: 1e4);
        static double[] Gains() => [.. OfflineGains.OfVillage(8 * 60).Select(static gain => gain.Value)];
        var (byDay, work) = (Gains(), Assets.Get<SOTemperature>().GetStat(StatType.Profit));
        DataManager.Save.TimeModel.SetTime(1, 0);
        village.Run.Run(0.6);
        Assert.True(Assets.Get<SOTemperature>().GetStat(StatType.Profit) < work);
        Assert.Equal(byDay, Gains(), static (day, night) => Math.Abs(day - night) <= 1e-6 * Math.Abs(day));
    }

    /// <summary>It was said that the fire is strong enough, and whoever looks at something else counts on that.</summary>
    [Fact]
    public void The_fire_that_was_promised_for_a_storm_is_lit_behind_a_window_too()
    {
        using var village = new LivingVillage(14);
        LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace).Supply(FurnaceType.Boost).Save.Value = 1e9;
        Fire.SetState(FurnaceType.Normal);
        Fire.Settle(StormHabit.Hot);
        village.Run.RunUntil(static () => Scenes.Find<Proposal>() is not null, 10);
        village.Run.Run(1.5);
        GameScene.Instance!.Show<UIGameMode>();
        DataManager.Save.Temperature.CloseSnowStorm(1);
        village.Run.RunUntil(static () => DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        Warm(-20);
        village.Run.Run(3);
        Assert.Equal(FurnaceType.Boost, Fire.State);
    }

    /// <summary>Whoever saves or builds wants to know it before he stands at the gate.</summary>
    [Fact]
    public void While_a_few_tasks_are_left_one_hears_at_work_what_will_stay_behind()
    {
        using var village = Settled(8);
        DataManager.Save.TimeModel.SetTime(9, 0);
        var tasks = DataManager.Save.MissionNormal;
        foreach (var task in tasks.List.SkipLast(4)) task.Received();
        tasks.ForceFix();
        _ = tasks.Top;
        // Who is busy has no time for it.
        village.Run.RunUntil(static () => IsSeen("Propose"), 15);
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Object.IsActive && label.Text == Localisation.Get("Road/Soon"));
        village.Run.Answer("Refuse");
        DataManager.Save.TimeModel.Day++;
        village.Run.UtcNow += TimeSpan.FromMinutes(20);
        village.Run.Run(20);
        Assert.DoesNotContain(Scenes.FindAll<Label>(), static label => label.Object.IsActive && label.Text == Localisation.Get("Road/Soon"));
    }

    /// <summary>One thing at a time calls him.</summary>
    [Fact]
    public void Whoever_can_claim_a_reward_is_asked_nothing_before_he_has_done_so()
    {
        using var village = new LivingVillage(8);
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        DataManager.Save.TimeModel.SetTime(8, 0);
        var tasks = DataManager.Save.MissionNormal;
        tasks.List[tasks.Top[0]].State = MissionState.Complete;
        this.PostEvent(EventID.MissionComplete, tasks.Top[0]);
        village.Run.RunUntil(static () => !UIToastWorker.IsGreeting, 20);
        for (var second = 0; second < 20; second++)
        {
            village.Run.Run(1);
            Assert.False(IsSeen("Propose"));
        }
        village.Run.Tap("Claim");
        village.Run.RunUntil(static () => IsSeen("Propose"), 20);
    }

    [Fact]
    public void Who_is_tired_of_working_at_night_may_sleep()
    {
        using var village = Settled(8);
        SettledVillage.Staff();
        var workshop = SOConstruction.Instance!.Ot.MaxBy(static place => place.Actors.Count)!;
        workshop.Ot!.Toggle();
        foreach (var worker in workshop.Actors.OfType<WorkerActor>()) worker.Save.SetStat(StatType.Physical, 0.1);
        DataManager.Save.TimeModel.SetTime(0, 30);
        village.Run.Run(2);
        Assert.Equal(["Sleep", "Work on"], Answers());
        village.Run.Answer("Propose");
        Assert.False(workshop.Ot.Choose);
    }

    [Fact]
    public void A_question_of_the_night_that_was_refused_comes_again_only_in_the_next_one()
    {
        using var village = Settled(8);
        SettledVillage.Staff();
        DataManager.Save.TimeModel.SetTime(0, 30);
        village.Run.Run(2);
        village.Run.Answer("Refuse");
        // He is back from a fight.
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Normal);
        village.Run.Run(6);
        Assert.False(IsSeen("Propose") && Answers().Contains("Work on"));
        DataManager.Save.TimeModel.Day++;
        village.Run.UtcNow += TimeSpan.FromMinutes(10);
        // What he is asked meanwhile stays until it is answered.
        if (IsSeen("Refuse")) village.Run.Answer("Refuse");
        village.Run.Run(1);
        Assert.True(IsSeen("Propose"));
        Assert.Contains("Work on", Answers());
    }

    /// <summary>The place that somebody else has just opened is nearer than one ten levels away.</summary>
    [Fact]
    public void A_workshop_promises_no_further_place_while_another_has_one()
    {
        using var village = new LivingVillage(8);
        foreach (var position in LivingVillage.Buildings.Pick.SelectMany(static building => building.Save.Positions)) position.Lock = true;
        var place = NextJob.Cheapest(LivingVillage.Buildings)!.Place;
        // It has been looked at.
        GameScene.Instance!.Show<UIUpgradeConstruction>(place)!.Hide();
        place.UpgradeMachine!.Upgrade(0);
        ((MaterialData)place.UpgradeMachine.GetConsume(0)!.Data!).Save.Value = 1e9;
        this.PostEvent(EventID.WorkerUnInvite, new InviteConstructionData(place.Save.Id, 0));
        Assert.True(place.Ui!.posBubble.Active);
        LivingVillage.Buildings.Pick.First(other => other != place).AddNewSlot();
        Assert.False(place.Ui.posBubble.Active);
    }

    /// <summary>A plain fire is enough until the evening. The furnace's window is open.</summary>
    static FurnaceConstruction WarmByDay(LivingVillage village, int hour, double minutes)
    {
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.SetState(FurnaceType.Normal);
        var fuel = furnace.Supply();
        fuel.Save.Value = 60 * fuel.Value * minutes;
        DataManager.Save.TimeModel.SetTime(hour, 0);
        village.Run.Run(1);
        Warm(SOTemperatureTime.At(60 * hour) - 8);
        GameScene.Instance!.Show<UIUpgradeConstruction>(furnace);
        village.Run.Run(1);
        return furnace;
    }

    /// <summary>From left to right.</summary>
    /// <summary>The heap of wood only stays as it is, and nobody would see why.</summary>
    [Fact]
    public void When_the_fire_takes_all_that_is_made_that_is_said_once_with_a_way_out()
    {
        using var village = new LivingVillage(12, 1);
        LivingVillage.ForgetTasks();
        DataManager.Save.Tutorial.Complete.AddRange([Lesson.Tasks, Lesson.MoreBeds]);
        SettledVillage.Staff();
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        while (furnace.Save.Tier < 6) furnace.UpgradeTier!.UpgradeSuccess();
        DataManager.Save.TimeModel.SetTime(8, 0);
        Warm(0);
        furnace.SetState(FurnaceType.Normal);
        furnace.Supply().Save.Value = 5000;
        village.Run.RunUntil(static () => IsSeen("Propose") && Scenes.FindObject("Propose")!.GetInChildren<Label>()!.Text == Localisation.Get("Get More"), 60);
        village.Run.Answer("Propose");
        Assert.True(GameScene.Instance!.CountPopup > 0);
        GameScene.Instance.GetEngine<HideViewEngine>()!.HideUntil<UIUpgradeConstruction>();
        village.Run.Run(20);
        Assert.False(IsSeen("Propose") && Scenes.FindObject("Propose")!.GetInChildren<Label>()!.Text == Localisation.Get("Get More"));
    }

    /// <summary>Two more make it colder by five degrees. Four make up for the cold.</summary>
    [Theory]
    [InlineData(2, -6, true), InlineData(2, 5, false), InlineData(4, -6, false)]
    public void Before_people_move_in_it_is_said_if_all_together_would_make_less(int newcomers, double calm, bool isSaid)
    {
        using var village = new LivingVillage(16);
        DataManager.Save.TimeModel.SetTime(9, 0);
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        furnace.SetState(FurnaceType.Normal);
        village.Run.Run(0.1);
        Warm(calm + Assets.Get<SOTemperatureSnowStorm>().Share);
        Assert.Equal(isSaid, furnace.WorkWithMore(newcomers) is not null);
    }

    static IEnumerable<string> Answers() => new[] { "Propose", "Refuse" }.Select(static name => Scenes.FindObject(name)!).OrderBy(static button => button.Rect.AnchoredPosition.X).Select(static button => button.GetInChildren<Label>()!.Text);

    internal static void Warm(double degrees)
    {
        var temperature = Assets.Get<SOTemperature>();
        temperature.Flat(StatType.Temperature, temperature.GetStat(StatType.Temperature), degrees);
    }
}
