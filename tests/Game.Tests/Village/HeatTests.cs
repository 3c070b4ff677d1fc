using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class HeatTests
{
    static double Temperature => Assets.Get<SOTemperature>().GetStat(StatType.Temperature);
    static FurnaceConstruction Furnace => (FurnaceConstruction)SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!;
    static MaterialData Fuel => Furnace.Supply(FurnaceType.Normal).Save;

    static void SetTime(int hour, int minute) => DataManager.Save.TimeModel.SetTime(hour, minute);

    [Fact]
    public void A_gust_of_snow_passes_now_and_then()
    {
        using var folder = new TempFolder();
        using var run = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        run.Run(0.5);
        var gust = run.Find<UIIce>()!._gust;
        var period = DataManager.Live.Config.Temperature_LoopSnowSeconds;
        for (var time = 0; time < 2; time++)
        {
            run.Run(period - 20, 0.05);
            Assert.False(gust.IsPlaying);
            run.RunUntil(() => gust.IsPlaying, 25);
        }
    }

    /// <summary>Normal weather changes no output, so nothing but the temperature tells of it.</summary>
    [Fact]
    public void The_counter_has_the_right_word_for_the_weather_after_a_restart()
    {
        using var village = new Village();
        Furnace.SetState(FurnaceType.Normal);
        village.Run.Run(0.2);
        village.Restart();
        Assert.Equal(Localisation.Get("Normal"), village.Run.Find<UIFixTemperature>()!.txtType.Text);
    }

    /// <summary>The furnace names the degree from which on nothing is lost; with that very degree shown, nothing may be lost.</summary>
    [Fact]
    public void What_is_just_too_cold_for_full_work_is_not_shown_as_the_line_itself()
    {
        using var village = new Village();
        var (warmth, line) = (Assets.Get<SOTemperature>(), DataManager.Live.Config.Temperature_ToProfit.First(static band => band.Profit >= 0).Environment);
        warmth.Flat(StatType.Temperature, warmth.GetStat(StatType.Temperature), line - 0.3);
        var counter = village.Run.Find<UIFixTemperature>()!;
        Assert.True(counter.txtSpeed.Object.Active);
        Assert.StartsWith($"{line - 0.3:0.#} ", counter.txtValue.Text);
        Assert.StartsWith("-15% ", counter.txtSpeed.Text);
        warmth.Flat(StatType.Temperature, warmth.GetStat(StatType.Temperature), -40);
        Assert.StartsWith("-60% ", counter.txtSpeed.Text);
    }

    [Fact]
    public void Fire_warms_and_night_cools_by_just_their_share()
    {
        using var village = new Village();
        var cold = Temperature;
        var config = DataManager.Live.Config;
        Furnace.SetState(FurnaceType.Boost);
        Assert.Equal(cold + config.Temperature_Rate * config.Temperature_Furnace[2].Temperature, Temperature, 3);
        Furnace.SetState(FurnaceType.Off);
        Assert.Equal(cold, Temperature, 3);
        SetTime(19, 31);
        village.Run.Run(1);
        Assert.Equal(cold + config.Temperature_Night * config.Temperature_Rate, Temperature, 3);
        SetTime(6, 0);
        village.Run.Run(1);
        Assert.Equal(cold, Temperature, 3);
    }

    [Fact]
    public void Houses_are_dark_and_cold_until_the_first_fire()
    {
        using var village = new Village();
        static bool Smokes() => SOConstruction.Instance!.Get(ConstructionType.Generator).Exists(static home => home.GetAllInChildren<Particles>().Any(static smoke => smoke.Emitter == Emitters.Smoke && smoke.Object.IsActive));
        Assert.False(Smokes());
        Furnace.SetState(FurnaceType.Normal);
        Furnace.SetState(FurnaceType.Off);
        Assert.True(Smokes());
        village.Run.Run(0.3);
        village.Restart();
        Assert.True(Smokes());
        DataManager.Save.ChangeMap(1);
        village.Run.Run(0.3);
        village.Restart();
        Assert.False(Smokes());
    }

    [Fact]
    public void A_warm_village_works_better()
    {
        using var village = new Village();
        double Profit() => Assets.Get<SOTemperature>().GetStat(StatType.Profit);
        var cold = Profit();
        Furnace.SetState(FurnaceType.Boost);
        Assert.True(Profit() > cold);
        Furnace.SetState(FurnaceType.Off);
        Assert.Equal(cold, Profit(), 3);
    }

    [Fact]
    public void Without_fuel_the_fire_goes_out_and_nothing_is_owed()
    {
        using var village = new Village();
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        Fuel.Value = Furnace.Supply(FurnaceType.Normal).Value * 2.5;
        Furnace.SetState(FurnaceType.Normal);
        village.Run.Run(1.5);
        Assert.Equal(FurnaceType.Normal, DataManager.Save.Furnace.State);
        village.Run.Run(3);
        Assert.Equal(FurnaceType.Off, DataManager.Save.Furnace.State);
        Assert.InRange(Fuel.Value, 0, Furnace.Supply(FurnaceType.Normal).Value);
    }

    [Theory]
    [InlineData(FurnaceType.Off, FurnaceType.Normal, FurnaceType.Normal)]
    [InlineData(FurnaceType.Normal, FurnaceType.Normal, FurnaceType.Off)]
    [InlineData(FurnaceType.Boost, FurnaceType.Normal, FurnaceType.Off)]
    [InlineData(FurnaceType.Off, FurnaceType.Boost, FurnaceType.Boost)]
    [InlineData(FurnaceType.Boost, FurnaceType.Boost, FurnaceType.Normal)]
    public void The_switches_of_the_furnace(FurnaceType was, FurnaceType tapped, FurnaceType becomes)
    {
        using var village = new Village();
        Furnace.SetState(was);
        Furnace.Toggle(tapped);
        Assert.Equal(becomes, DataManager.Save.Furnace.State);
    }

    /// <summary>The third village, with some more people and a fire that can warm them.</summary>
    /// <param name="isEntered">Else he still stands behind the clouds that welcome him, where nobody asks him anything.</param>
    static Village WhereStormsCome(bool isEntered = false)
    {
        var village = new Village();
        DataManager.Save.ChangeMap(2);
        if (isEntered)
        {
            DataManager.Save.MapNormal.OnCheckin();
            DataManager.Save.MapNormal.ReceiveRewardStartMap();
        }
        for (var i = 0; i < 12; i++) DataManager.Save.Worker.Add(new WorkerSave { Id = 100 + i, Skin = 0 });
        DataManager.Save.Save();
        village.Run.Frame();
        village.Restart();
        Furnace.Save.Tier = 5;
        return village;
    }

    /// <param name="lost">People whom the storm costs: so few are left that no other would come.</param>
    [Theory, InlineData(0), InlineData(12)]
    public void A_storm_comes_when_it_is_due_rages_for_its_time_and_goes_on_after_a_restart(int lost)
    {
        using var village = WhereStormsCome();
        var calm = Temperature;
        var save = DataManager.Save.Temperature;
        Assert.Equal(TemperatureSnowStormStatus.Finish, save.SnowStormStatus);
        village.Run.Run(DataManager.Live.Config.Temperature_SnowStorm_TimePreviewSeconds + 2);
        Assert.Equal(TemperatureSnowStormStatus.Doing, save.SnowStormStatus);
        Assert.True(Temperature < calm);
        village.Run.Run(60);
        for (var i = 0; i < lost; i++) DataManager.Save.Worker.Dictionary[100 + i].Dead();
        village.Run.Run(0.3);
        village.Restart();
        save = DataManager.Save.Temperature;
        Assert.InRange(save.ExecuteSecondsSnowStorm, 1, 100);
        village.Run.Run(95);
        Assert.Equal(TemperatureSnowStormStatus.Finish, save.SnowStormStatus);
        Assert.Equal(-1, Assets.Get<SOTemperatureSnowStorm>().Phase);
    }

    [Fact]
    public void A_storm_by_night_is_colder_by_the_nights_share()
    {
        using var village = WhereStormsCome();
        village.Run.RunUntil(static () => Assets.Get<SOTemperatureSnowStorm>().Phase == 1, 200);
        double At(int hour)
        {
            SetTime(hour, 0);
            village.Run.Run(2);
            return Temperature;
        }
        Assert.Equal(At(10) + SOTemperatureTime.At(0), At(22), 3);
    }

    [Fact]
    public void A_storm_greys_the_day_until_it_is_over_and_nobody_lights_a_lamp_for_it()
    {
        using var village = WhereStormsCome();
        var sky = Scenes.FindAll<GlobalLight2D>().Single().Get<Light>()!;
        Color At(int hour)
        {
            SetTime(hour, 0);
            village.Run.Run(2);
            Assert.Equal(0, Assets.Get<SOLightSpot>().Percent);
            return sky.Color;
        }
        var clear = At(10);
        village.Run.RunUntil(static () => Assets.Get<SOTemperatureSnowStorm>().Phase == 1, 200);
        var grey = At(10);
        Assert.True(grey.G < clear.G);
        Assert.Equal(grey, At(14));
        village.Run.RunUntil(static () => Assets.Get<SOTemperatureSnowStorm>().Phase < 0, 200);
        village.Run.Run(6);
        Assert.Equal(clear, At(10));
    }

    /// <param name="change">Degrees, against those at which a plain fire is just enough.</param>
    /// <param name="stock">Seconds for which the hot fire has fuel.</param>
    [Theory]
    [InlineData(1, 1e9, false, FurnaceType.Normal)] // though the night will be cold
    [InlineData(1, 1e9, true, FurnaceType.Boost)] // it burns low by itself
    [InlineData(-1, 1e9, false, FurnaceType.Boost)]
    [InlineData(-1, 60, false, FurnaceType.Normal)]
    [InlineData(-80, 1e9, false, FurnaceType.Normal)]
    public void The_best_fire_is_the_smallest_with_which_all_work_fully(double change, double stock, bool staysHot, FurnaceType best)
    {
        using var village = new Village();
        Furnace.SetState(FurnaceType.Normal);
        DataManager.Save.Furnace.StaysHot = staysHot;
        SetTime(9, 0);
        var enough = DataManager.Live.Config.Temperature_ToProfit.First(static band => band.Profit >= 0).Environment;
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, Temperature, enough + change);
        Fuel.Value = stock * Furnace.Supply(FurnaceType.Boost).Value;
        Assert.Equal(best, Furnace.Best);
    }

    /// <summary>Nobody is told to turn down a fire that quickens all work and whose fuel nothing else needs.</summary>
    [Theory, InlineData(1e9, FurnaceType.Boost), InlineData(600, FurnaceType.Normal)]
    public void The_hot_fire_is_best_where_it_brings_more_for_nothing(double stock, FurnaceType best)
    {
        using var village = new Village();
        Furnace.SetState(FurnaceType.Normal);
        SetTime(9, 0);
        Furnace.Save.Tier = DataManager.Base.Map.Data.FurnaceSupply.FindIndex(static fuel => fuel.Material.Type != MaterialType.Wood);
        var quick = DataManager.Live.Config.Temperature_ToProfit.First(static band => band.Profit > 0).Environment;
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, Temperature, quick - 1);
        Fuel.Value = stock * Furnace.Supply(FurnaceType.Boost).Value;
        Assert.Equal(best, Furnace.Best);
    }

    /// <param name="stock">Seconds for which the hot fire has fuel: it need not last for a whole day.</param>
    [Theory, InlineData(9, 1e9, FurnaceType.Boost), InlineData(22, 1e9, FurnaceType.Boost), InlineData(18, 450, FurnaceType.Boost), InlineData(18, 60, FurnaceType.Normal)]
    public void A_fire_that_is_to_be_hot_in_the_cold_is_lit_where_people_would_faint_and_work_no_faster(int hour, double stock, FurnaceType burns)
    {
        using var village = new Village();
        SetTime(hour, 0);
        Furnace.SetState(FurnaceType.Normal);
        // The night's cold comes with the next minute.
        village.Run.Run(1.1);
        var more = Furnace.WarmthWith(FurnaceType.Boost, Assets.Get<SOTemperature>()) - Temperature;
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, Temperature, DataManager.Live.Config.Temperature_Exhausted_Milestone + 1 - more);
        Assert.Equal(HotGain.Health, Furnace.GainOfHotFire(Assets.Get<SOTemperature>()));
        Fuel.Value = stock * Furnace.Supply(FurnaceType.Boost).Value;
        DataManager.Save.Furnace.StaysHot = true;
        village.Run.Run(2);
        Assert.Equal(burns, DataManager.Save.Furnace.State);
    }

    /// <summary>Lessons hold the clock for as long as the player takes.</summary>
    [Fact]
    public void While_the_clock_is_held_nothing_burns_no_storm_comes_or_passes_and_nobody_gets_tired()
    {
        using var village = WhereStormsCome();
        DataManager.Save.Tutorial.Complete.Add(Lesson.Tasks);
        SettledVillage.Staff();
        Fuel.Value = 1000;
        Furnace.SetState(FurnaceType.Normal);
        var (sky, isHeld) = (DataManager.Save.Temperature, true);
        Assets.Get<Event>("evtTimeChange").AddListener(() =>
        {
            if (isHeld) SetTime(8, 0);
        });
        double[] State() => [DataManager.Save.Furnace.State == FurnaceType.Normal ? Fuel.Value : -1, sky.ExecuteSecondsSnowStorm, .. Assets.Get<SOWorker>().All.Select(static worker => worker.Stat.GetStat(StatType.Physical))];
        void Stands(double seconds)
        {
            village.Run.Run(2);
            var before = State();
            village.Run.Run(seconds, 0.05);
            Assert.All(State().Zip(before), static pair => Assert.True(pair.First >= pair.Second - 1e-9));
        }

        Stands(DataManager.Live.Config.Temperature_SnowStorm_TimePreviewSeconds + 5);
        Assert.Equal(TemperatureSnowStormStatus.Finish, sky.SnowStormStatus);
        isHeld = false;
        village.Run.RunUntil(() => sky.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        village.Run.Run(5);
        isHeld = true;
        Stands(20);
        isHeld = false;
        var last = State();
        village.Run.Run(5);
        Assert.All(State().Take(2).Zip(last), static pair => Assert.True(pair.First < pair.Second));
    }

    /// <summary>Nobody can be asked then whether the storm is worth its fuel.</summary>
    [Fact]
    public void A_hot_fire_stays_hot_when_a_storm_comes_during_a_lesson()
    {
        using var village = WhereStormsCome();
        var fire = DataManager.Save.Furnace;
        Fuel.Value = 1e9;
        fire.StaysHot = true;
        fire.BurnHot(HotFire.Cold);
        SetTime(20, 0);
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, Temperature, -20);
        DataManager.Save.Tutorial.CurTut = Lesson.Midnight;
        village.Run.RunUntil(static () => DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        village.Run.Run(3);
        Assert.Equal(FurnaceType.Boost, fire.State);
    }

    [Fact]
    public void Who_left_in_a_storm_long_ago_is_warned_of_the_next()
    {
        using var village = WhereStormsCome();
        village.Run.RunUntil(static () => DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        village.Run.Run(2);
        village.Restart(TimeSpan.FromHours(DataManager.Live.Config.Temperature_SnowStorm_CDTimeHours + 1));
        village.Run.Run(1);
        Assert.Equal((TemperatureSnowStormStatus.Finish, true), (DataManager.Save.Temperature.SnowStormStatus, UIToastSnowStorm.IsComing));
    }

    /// <summary>It rages only while somebody plays. One that has just begun must not take from the work of a whole night.</summary>
    [Fact]
    public void A_storm_takes_nothing_of_what_was_made_without_the_player()
    {
        using var village = WhereStormsCome();
        var sawmill = SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!;
        sawmill.Build!.BuildSuccess();
        sawmill.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 1e6;
        Furnace.SetState(FurnaceType.Normal);
        village.Run.Run(3);
        static double Made() => OfflineGains.OfVillage(600).Single(static gain => gain.Data is MaterialData { Type: MaterialType.Wood }).Value;
        var (made, work) = (Made(), sawmill.Data.GetStat(StatType.Profit));
        village.Run.RunUntil(static () => Assets.Get<SOTemperatureSnowStorm>().Phase == 1, 200);
        Assert.True(sawmill.Data.GetStat(StatType.Profit) < work);
        Assert.Equal(made, Made(), made * 1e-6);
    }

    /// <summary>First there is too little fuel, and the way to more. Then one tap warms all until the storm is over, and no longer.</summary>
    [Fact]
    public void A_storm_is_prepared_for_with_a_tap()
    {
        using var village = WhereStormsCome(isEntered: true);
        var fire = DataManager.Save.Furnace;
        fire.SetState(FurnaceType.Normal);
        var wood = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood);
        wood.Value = 50;
        village.Run.Run(2);
        Assert.Contains(Scenes.FindAll<Label>(), static label => label.Object.IsActive && label.Text == Localisation.Get("Storm/Fetch"));

        wood.Value = 1e6;
        SettledVillage.Staff();
        village.Run.Run(DataManager.Live.Config.Temperature_SnowStorm_TimePreviewSeconds + 2);
        Assert.Single(Scenes.FindAll<Button>(), static button => button.Name == "Propose" && button.Object.IsActive).Click();
        Assert.Equal(FurnaceType.Boost, fire.State);
        village.Run.Run(DataManager.Live.Config.Temperature_SnowStorm_TimeDurationSeconds + 2);
        Assert.Equal(FurnaceType.Normal, fire.State);
    }

    /// <summary>It is no choice to burn hot where people work as little as before. That somebody may faint is worth a handful of logs without a question.</summary>
    [Theory]
    [InlineData(5, FurnaceType.Normal), InlineData(100, FurnaceType.Boost)]
    public void A_hot_fire_that_saves_no_work_is_not_offered(double stock, FurnaceType burns)
    {
        using var village = WhereStormsCome();
        SettledVillage.Staff();
        DataManager.Save.Tutorial.Complete.Add(Lesson.CarryHim);
        DataManager.Save.Furnace.SetState(FurnaceType.Normal);
        // It comes when people begin to work.
        SetTime(2, 30);
        village.Run.Run(0.1);
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, Temperature, -20 + Assets.Get<SOTemperatureTime>().Share);
        Fuel.Value = UIToastSnowStorm.FuelFor(Furnace).Value * stock;
        village.Run.RunUntil(static () => DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        village.Run.Run(2);
        Assert.Equal(burns, DataManager.Save.Furnace.State);
        Assert.DoesNotContain(Scenes.FindAll<Label>(), static label => label.Object.IsActive && label.Text == Localisation.Get("Storm/Stoke"));
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void The_last_fire_keeps_all_warm_in_any_storm_however_many_live_there(int map)
    {
        using var village = new LivingVillage(8, map);
        // From then on storms are at their coldest.
        LivingVillage.Save.TimeModel.Day = 2;
        var beds = DataManager.Base.Map.Data.GetConstructions(ConstructionType.Generator).Sum(static home => home.Build.Slot);
        Assert.Equal(0, Furnace.LossInStorms(Furnace.Entity.Tier.Count - Furnace.Save.Tier, beds - DataManager.Save.Worker.Alive.Count));
    }

    /// <summary>On the furnace's own sheet the same is read.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void The_furnace_that_is_named_against_storms_keeps_as_many_warm_as_is_said(int map)
    {
        using var village = new Village(map: map);
        DataManager.Save.TimeModel.Day = 2;
        Raise(1);
        var enough = Furnace.TierAgainstStorms()!.Value;
        var people = Furnace.WarmInStorms(enough - 1 - Furnace.Save.Tier);
        var now = DataManager.Save.Worker.Alive.Count + Assets.Get<SOTemperatureSnowStorm>().Newcomers(double.MaxValue);
        Assert.True(people >= now);
        Assert.All(Enumerable.Range(0, enough - 2), static tiers => Assert.True(Furnace.LossInStorms(tiers) > 0));
        Raise(enough - 1);
        Assert.Equal(people, Furnace.WarmInStorms(0));
        Assert.Equal(0, Furnace.LossInStorms(0, people - now));
    }

    [Fact]
    public void A_storm_takes_no_work_from_just_the_furnaces_of_which_that_was_said()
    {
        using var village = WhereStormsCome();
        Fuel.Value = 1e9;
        DataManager.Save.Furnace.SetState(FurnaceType.Boost);
        Raise(1);
        var enough = Enumerable.Range(1, 12).First(tier => Furnace.LossInStorms(tier - 1 - Furnace.Save.Tier) == 0);
        village.Run.RunUntil(static () => DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        DataManager.Save.Furnace.BurnHot(HotFire.Storm);
        // By then it is at its worst.
        village.Run.Run(30, 0.05);
        foreach (var (tier, isWarm) in new[] { (enough - 1, false), (enough, true) })
        {
            Raise(tier - 1);
            Assert.Equal(isWarm, Assets.Get<SOTemperatureProfit>().Profit.Profit >= 0);
        }
    }

    static void Raise(int tier)
    {
        Furnace.Save.Tier = tier;
        Assets.Get<Event<int>>("evtUpgradeDoneConstruction").Raise(Furnace.Save.Id);
    }

    /// <summary>Also while people eat or sleep.</summary>
    [Theory, InlineData(8), InlineData(18), InlineData(20), InlineData(23)]
    public void A_fire_that_stays_hot_in_the_cold_burns_through_a_storm(int hour)
    {
        using var village = WhereStormsCome();
        SettledVillage.Staff();
        var (sky, fire) = (DataManager.Save.Temperature, DataManager.Save.Furnace);
        Fuel.Value = 1e9;
        fire.SetState(FurnaceType.Normal);
        fire.StaysHot = true;
        SetTime(hour, 0);
        village.Run.RunUntil(() => sky.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        village.Run.Run(1.2);
        while (sky.SnowStormStatus == TemperatureSnowStormStatus.Doing)
        {
            Assert.Equal(FurnaceType.Boost, fire.State);
            village.Run.Run(1, 0.05);
        }
    }

    /// <summary>Wood comes and goes all the time: that is no reason to ask again, nor is a walk to the battles.</summary>
    [Fact]
    public void Each_storm_asks_once_for_fuel_and_once_for_a_hot_fire()
    {
        using var village = WhereStormsCome(isEntered: true);
        var sky = DataManager.Save.Temperature;
        DataManager.Save.Furnace.SetState(FurnaceType.Normal);
        SettledVillage.Staff();
        // The plain fire burns on with it, a great one doesn't last through the storm.
        var little = UIToastSnowStorm.FuelFor(Furnace).Value / 2;
        Assert.True(IsAsked(wood: little));
        Refuse();
        Assert.False(IsAsked(wood: 1e9));
        Assert.False(IsAsked(wood: little));
        Scenes.Load(SceneNames.Normal);
        village.Run.Run(1);
        Assert.False(IsAsked(wood: little));

        village.Run.RunUntil(() => sky.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        Assert.False(IsAsked(wood: little));
        Assert.True(IsAsked(wood: 1e9));
        Refuse();
        Assert.False(IsAsked(wood: little));
        Assert.False(IsAsked(wood: 1e9));

        village.Run.RunUntil(() => sky.SnowStormStatus == TemperatureSnowStormStatus.Finish, 160);
        SetTime(6, 0);
        sky.CloseSnowStorm(60);
        Assert.True(IsAsked(wood: little));

        static void Refuse() => Assert.Single(Scenes.FindAll<Button>(), static button => button.Name == "Refuse" && button.Object.IsActive).Click();
        bool IsAsked(double wood)
        {
            DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = wood;
            // What was asked before stays for a finger on its way.
            village.Run.Run(1.2 + Proposal.Parting);
            return Scenes.FindObject("Refuse") is { IsActive: true };
        }
    }

    /// <summary>Who turns the fire down after all is asked anew.</summary>
    [Fact]
    public void The_answer_to_a_storm_holds_for_the_next_ones()
    {
        using var village = WhereStormsCome(isEntered: true);
        var (sky, fire) = (DataManager.Save.Temperature, DataManager.Save.Furnace);
        fire.SetState(FurnaceType.Normal);
        SettledVillage.Staff();
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 1e9;
        Wait(TemperatureSnowStormStatus.Doing);
        Assert.Single(Scenes.FindAll<Button>(), static button => button.Name == "Propose" && button.Object.IsActive).Click();
        NextStorm();
        Assert.Equal((FurnaceType.Boost, false), (fire.State, IsAsked()));

        fire.TurnDown();
        village.Run.Run(1.2);
        Assert.Equal((FurnaceType.Normal, false), (fire.State, IsAsked()));
        NextStorm();
        Assert.Equal((FurnaceType.Normal, true), (fire.State, IsAsked()));

        static bool IsAsked() => Scenes.FindObject("Propose") is { IsActive: true };
        void Wait(TemperatureSnowStormStatus status)
        {
            village.Run.RunUntil(() => sky.SnowStormStatus == status, 200);
            village.Run.Run(1.2 + Proposal.Parting);
        }

        void NextStorm()
        {
            Wait(TemperatureSnowStormStatus.Finish);
            Assert.Equal(FurnaceType.Normal, fire.State);
            sky.CloseSnowStorm(1);
            Scenes.Load(SceneNames.Normal);
            DataManager.Save.TimeModel.SetTime(9, 0);
            Wait(TemperatureSnowStormStatus.Doing);
        }
    }

    /// <summary>Against a fire that warms by twenty degrees.</summary>
    [Theory]
    [InlineData(30, 3, 0, 0, 0, false)]
    [InlineData(0, 3, 1.2, 0.6, 0, false)]
    [InlineData(-10, 3, 1.225, 0.6, 0.15, true)]
    [InlineData(0, 18, 0, 0.6, 0, false)] // it comes when people go to bed, whom the frost of the night costs nothing
    public void A_storm_threatens_those_who_have_it_cold(double calm, int hour, double minutes, double worst, double warmed, bool isBitter)
    {
        using var village = WhereStormsCome();
        SetTime(hour, 0);
        DataManager.Save.Tutorial.Complete.Add(Lesson.CarryHim);
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, Temperature, calm);
        var threat = Assets.Get<SOTemperatureSnowStorm>().Threat(20);
        Assert.Equal(minutes, threat.Minutes, 0.01);
        Assert.Equal((worst, warmed), (Math.Round(threat.Worst, 3), Math.Round(threat.WorstWarmed, 3)));
        Assert.Equal(isBitter, threat.IsBitter);
    }

    /// <summary>Each newcomer makes it colder.</summary>
    [Theory, InlineData(30, true), InlineData(3000, false)]
    public void A_storm_is_foretold_for_those_too_who_will_have_moved_in_by_then(double seconds, bool isThere)
    {
        using var village = WhereStormsCome();
        var (storm, home) = (Assets.Get<SOTemperatureSnowStorm>(), LivingVillage.Buildings.Get(ConstructionType.Generator).First(static home => home.Save.Lock));
        // As warm as it must be for the storm to cost nothing.
        var warm = 0.0;
        while (storm.Threat(0, warm).Worst > 0) warm += 0.5;
        home.Save.Build(seconds);
        Assert.Equal(isThere, storm.Threat(0, warm).Worst > 0);
    }

    [Fact]
    public void Whoever_builds_a_home_reads_beforehand_what_storms_will_take_then()
    {
        using var village = WhereStormsCome();
        var (temperature, home) = (Assets.Get<SOTemperature>(), LivingVillage.Buildings.Get(ConstructionType.Generator).First(static home => home.Save.Lock));
        // Just so warm that by day nobody feels them.
        temperature.Flat(StatType.Temperature, Temperature, 80);
        while (FuelWords.WorkAfter(home) is not null || UIToastSnowStorm.LossWith(NextRoom.BedsOf(home), Furnace) is null) temperature.Flat(StatType.Temperature, 0.5, 0);
        FuelWords.Build(out var line);
        FuelWords.Show(line, Assets.Get<SOConstructionWarningFurnace>(), home, []);
        Assert.Contains("Then storms take ", line.Text);
    }

    /// <summary>Whoever opens the furnace before a storm chooses for that.</summary>
    [Fact]
    public void Before_a_storm_each_fire_says_what_it_does_in_it()
    {
        using var village = WhereStormsCome();
        SettledVillage.Staff();
        Furnace.FurnaceSave.SetState(FurnaceType.Normal);
        Fuel.Value = 1e9;
        village.Run.RunUntil(static () => UIToastSnowStorm.IsComing, 60);
        var (storm, temperature) = (Assets.Get<SOTemperatureSnowStorm>(), Assets.Get<SOTemperature>());
        double WarmerWith(FurnaceType fire) => Furnace.WarmthWith(fire, temperature) - temperature.GetStat(StatType.Temperature);
        // Just so warm that the hot one is enough.
        temperature.Flat(StatType.Temperature, temperature.GetStat(StatType.Temperature), -80);
        while (storm.Threat(0, WarmerWith(FurnaceType.Boost)).Worst > 0) temperature.Flat(StatType.Temperature, 0, 0.5);
        var lost = storm.Threat(0).Worst;
        Assert.True(lost > 0);
        GameScene.Instance!.Show<UIUpgradeConstruction>(Furnace);
        village.Run.Run(1.2);
        Assert.Equal([Localisation.Get("Fire/Freeze"), Localisation.Get("Storm/WillSlow", $"{100 * lost:0}"), Localisation.Get("Storm/IsWarm")], Scenes.FindAll<UIUpgradeItemFurnace>().Select(static fire => fire._txtGives.Text));
    }

    /// <summary>By night, when most sleep, the counter shows the frost as well.</summary>
    [Theory, InlineData(9, true), InlineData(21, false)]
    public void A_fire_is_called_warm_in_a_storm_only_where_the_counter_says_the_same(int hour, bool isWarm)
    {
        using var village = WhereStormsCome();
        SettledVillage.Staff();
        Fuel.Value = 1e9;
        village.Run.RunUntil(static () => Assets.Get<SOTemperatureSnowStorm>().Phase == 1, 200);
        Furnace.FurnaceSave.BurnHot(HotFire.Storm);
        SetTime(hour, 0);
        village.Run.Run(2);
        // By day just warm enough.
        var enough = DataManager.Live.Config.Temperature_ToProfit.First(static band => band.Profit >= 0).Environment;
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, Temperature, enough + 1 + Assets.Get<SOTemperatureTime>().Share);
        GameScene.Instance!.Show<UIUpgradeConstruction>(Furnace);
        village.Run.Run(1.2);
        var loses = -Assets.Get<SOTemperatureProfit>().Profit.Profit;
        Assert.Equal(isWarm, loses <= 0);
        Assert.Equal(isWarm ? Localisation.Get("Storm/IsWarm") : Localisation.Get("Storm/Slows", $"{100 * loses:0}"), Scenes.FindAll<UIUpgradeItemFurnace>()[^1]._txtGives.Text);
    }

    [Fact]
    public void When_a_storm_ends_at_night_nobody_freezes_before_the_fire_is_lit_again()
    {
        using var village = WhereStormsCome();
        SettledVillage.Staff();
        var (sky, fire) = (DataManager.Save.Temperature, Furnace.FurnaceSave);
        Fuel.Value = 1e9;
        fire.SetState(FurnaceType.Normal);
        fire.StaysHot = true;
        village.Run.RunUntil(() => sky.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        village.Run.Run(1.2);
        SetTime(23, 0);
        sky.OpenSnowStorm(3);
        village.Run.RunUntil(() => sky.SnowStormStatus == TemperatureSnowStormStatus.Finish, 10);
        for (var moment = 0; moment < 30; moment++)
        {
            Assert.Equal(FurnaceType.Boost, fire.State);
            village.Run.Run(0.1);
        }
        Assert.Equal(HotFire.Cold, fire.Until);
    }

    [Fact]
    public void People_who_work_in_bitter_cold_collapse_and_those_by_the_fire_never_do()
    {
        using var village = new Village();
        DataManager.Save.Tutorial.Complete.Add(Lesson.CarryHim);
        for (var i = 0; i < 6; i++) DataManager.Save.Worker.Add(new WorkerSave { Id = 100 + i, Skin = 0 });
        var exhausted = DataManager.Save.Worker.Exhausted;
        void Work(double seconds)
        {
            for (var i = 0; i < seconds / 10; i++)
            {
                SetTime(8, 0);
                village.Run.Run(10, 0.05);
            }
        }
        Furnace.SetState(FurnaceType.Normal);
        Fuel.Value = 1e9;
        Work(900);
        Assert.Empty(exhausted);
        Furnace.SetState(FurnaceType.Off);
        Work(900);
        Assert.NotEmpty(exhausted);
    }
}
