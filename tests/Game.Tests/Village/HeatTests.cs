/*
 * Checks warmth and cold: the furnace and its fuel, the night's share, snowstorms with their
 * warnings, the counter that explains a change, and what cold does to work and health.
 * SOTemperature adds up the shares of fire, night and storm; tests change one of them through
 * SetState, SetTime or a storm and compare the sum. Storm tests start from WhereStormsCome and
 * wait with RunUntil for a phase: -1 means no storm, and 0 comes before 1. After a restart,
 * anything taken from DataManager.Save has to be read again.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class HeatTests
{
    /// <summary>
    /// The sum of all shares at this moment, read anew at each use.
    /// </summary>
    static double Temperature => Assets.Get<SOTemperature>().GetStat(StatType.Temperature);
    static FurnaceConstruction Furnace => (FurnaceConstruction)SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!;
    /// <summary>
    /// The stock of the material that the normal fire burns, not the amount it needs.
    /// </summary>
    static MaterialData Fuel => Furnace.Supply(FurnaceType.Normal).Save;

    /// <summary>
    /// Only moves the clock; tests let some time run afterwards before they read what depends on
    /// the hour.
    /// </summary>
    static void SetTime(int hour, int minute) => DataManager.Save.TimeModel.SetTime(hour, minute);

    [Fact]
    public void A_gust_of_snow_passes_now_and_then()
    {
        using var folder = new TempFolder();
        using var run = GameRun.Start(folder.Path, scene: SceneNames.Normal);
        run.Run(0.5);
        var gust = run.Find<UIIce>()!._gust;
        var period = DataManager.Live.Config.Temperature_LoopSnowSeconds;
        // Twice, so that the gust is also seen to end and come back. It has to be quiet 20 seconds
        // before its period is over and to start within the next 25.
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
        Assert.Equal(Localisation.Get("Cold/No"), village.Run.Find<UIFixTemperature>()!.txtType.Text);
    }

    /// <summary>The furnace names the degree from which on nothing is lost; with that very degree shown, nothing may be lost.</summary>
    [Fact]
    public void What_is_just_too_cold_for_full_work_is_not_shown_as_the_line_itself()
    {
        using var village = new Village();
        // First takes the first band without a loss, so this relies on the list being ordered from
        // cold to warm.
        var (warmth, line) = (Assets.Get<SOTemperature>(), DataManager.Live.Config.Temperature_ToProfit.First(static band => band.Profit >= 0).Environment);
        // Flat replaces an old share by a new one. With the whole sum given as the old share, the
        // total becomes just line - 0.3, whatever made it up before.
        warmth.Flat(StatType.Temperature, warmth.GetStat(StatType.Temperature), line - 0.3);
        var counter = village.Run.Find<UIFixTemperature>()!;
        Assert.True(counter.txtSpeed.Object.Active);
        // One decimal has to stay: a rounded number could read as line, where nothing is lost,
        // while 15% is lost already.
        Assert.StartsWith($"{line - 0.3:0.#} ", counter.txtValue.Text);
        Assert.StartsWith("-15% ", counter.txtSpeed.Text);
        warmth.Flat(StatType.Temperature, warmth.GetStat(StatType.Temperature), -40);
        Assert.StartsWith("-60% ", counter.txtSpeed.Text);
    }

    /// <summary>Newcomers saw the warmth fall at one stroke, and didn't know why.</summary>
    [Fact]
    public void The_counter_tells_of_the_evening_before_it_comes_and_then_why_it_is_colder()
    {
        using var village = new Village();
        Furnace.SetState(FurnaceType.Normal);
        var (night, warmth) = (Warmth.ShowFall(SOTemperatureTime.At(0)), Assets.Get<SOTemperature>());
        (string, string)? TellsAt(int hour, int minute, double after = 1)
        {
            SetTime(hour, minute);
            village.Run.Run(after);
            return Told(village);
        }
        Assert.Null(TellsAt(18, 0));
        // A number with its unit is as cold as it will be, and what comes is that cold.
        var tonight = Warmth.Show(warmth.GetStat(StatType.Temperature) + SOTemperatureTime.At(0));
        // At 18:45 the night is still to come, so the counter names the temperature to expect; at
        // 19:31 it names the size of the fall instead.
        Assert.Equal((Localisation.Get("Cold/Evening"), tonight), TellsAt(18, 45));
        Assert.Equal((Localisation.Get("Cold/Night"), night), TellsAt(19, 31));
        Assert.Equal(tonight, Warmth.Show(warmth.GetStat(StatType.Temperature)));
        Assert.NotEqual((Localisation.Get("Cold/Night"), night), TellsAt(20, 0, 11));
        // Without this lesson the night's share isn't applied, so the evening is still announced
        // about an hour after it would have come.
        DataManager.Save.Tutorial.Complete.Remove(Lesson.HotterFire);
        var told = TellsAt(20, 30);
        Assert.Equal(Localisation.Get("Cold/Evening"), told?.Item1);
        // The lesson of the cold lets it come while the clock waits.
        DataManager.Save.Tutorial.Complete.Remove(Lesson.FirstFire);
        Assets.Get<SOTemperatureTutorial>().Enter();
        Assert.NotEqual(Localisation.Get("Cold/Evening"), TellsAt(20, 30)?.Item1);
    }

    /// <summary>Somebody raised his furnace just when a storm got worse, and took the fall for what he had paid for.</summary>
    [Fact]
    public void A_storm_that_gets_worse_says_so_also_when_the_furnace_has_just_grown()
    {
        using var village = WhereStormsCome();
        var (storm, phases) = (Assets.Get<SOTemperatureSnowStorm>(), DataManager.Live.Config.Temperature_SnowStorm_Phase);
        var word = Localisation.Get("Cold/Storm");
        village.Run.RunUntil(() => storm.Phase == 0, 130);
        Assert.Equal((word, Warmth.ShowFall(phases[0].Temperature)), Told(village));
        village.Run.RunUntil(() => storm.Phase == 1, 50);
        // The furnace's gain falls into the same moment as the storm's new phase, with no frame
        // between, and must not replace the message of the storm.
        Furnace.UpgradeTier!.UpgradeSuccess();
        this.PostEvent(EventID.WorkerSpawn);
        Assert.Equal((word, Warmth.ShowFall(phases[1].Temperature)), Told(village));
    }

    /// <summary>Beside the temperature: a word, and a figure if there is one.</summary>
    static (string, string)? Told(Village village) =>
        village.Run.Find<UIFixTemperature>()! is var counter && counter.txtSpeed.Object.Active ? (counter.txtType.Text, counter.txtSpeed.Text) : null;

    [Fact]
    public void Fire_warms_and_night_cools_by_just_their_share()
    {
        using var village = new Village();
        var cold = Temperature;
        var config = DataManager.Live.Config;
        Furnace.SetState(FurnaceType.Boost);
        // No time runs here, so SetState changes the sum by itself. Entry 2 of Temperature_Furnace
        // belongs to Boost.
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
    public void The_first_evening_is_mild_until_the_player_knows_the_hot_fire()
    {
        using var village = new Village();
        var day = Temperature;
        DataManager.Save.Tutorial.Complete.Remove(Lesson.HotterFire);
        SetTime(20, 0);
        village.Run.Run(1);
        Assert.Equal(day, Temperature, 3);
        DataManager.Save.Tutorial.Complete.Add(Lesson.HotterFire);
        village.Run.Run(1);
        // The night's share at 20:00 is the same as at midnight, which is what At(0) gives.
        Assert.Equal(day + SOTemperatureTime.At(0), Temperature, 3);
    }

    [Fact]
    public void Houses_are_dark_and_cold_until_the_first_fire()
    {
        using var village = new Village();
        static bool Smokes() => SOConstruction.Instance!.Get(ConstructionType.Generator)
            .Exists(static home => home.GetAllInChildren<Particles>().Any(static smoke => smoke.Emitter == Emitters.Smoke && smoke.Object.IsActive));
        Assert.False(Smokes());
        Furnace.SetState(FurnaceType.Normal);
        // Lit and put out at once: smoke depends on there having been a first fire, not on one
        // burning now.
        Furnace.SetState(FurnaceType.Off);
        Assert.True(Smokes());
        village.Run.Run(0.3);
        village.Restart();
        Assert.True(Smokes());
        // Another map has its own first fire, so its houses give no smoke again.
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
        // Enough for 2.5 seconds: it still burns after 1.5 and is out after 4.5.
        Fuel.Value = Furnace.Supply(FurnaceType.Normal).Value * 2.5;
        Furnace.SetState(FurnaceType.Normal);
        village.Run.Run(1.5);
        Assert.Equal(FurnaceType.Normal, DataManager.Save.Furnace.State);
        village.Run.Run(3);
        Assert.Equal(FurnaceType.Off, DataManager.Save.Furnace.State);
        // Less than a second's need may be left, say 2.5 - 2 = 0.5 of it, but no debt below zero.
        Assert.InRange(Fuel.Value, 0, Furnace.Supply(FurnaceType.Normal).Value);
    }

    /// <summary>
    /// From Off, a tap leads straight to the tapped state. Tapping Normal while a fire burns puts
    /// it out, also from Boost, and tapping Boost during Boost steps down to Normal.
    /// </summary>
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
    /// <param name="hour">At three a storm that comes at once finds people at work.</param>
    static Village WhereStormsCome(bool isEntered = false, int hour = 3)
    {
        var village = new Village();
        DataManager.Save.ChangeMap(2);
        if (isEntered)
        {
            DataManager.Save.MapNormal.OnCheckin();
            DataManager.Save.MapNormal.ReceiveRewardStartMap();
        }
        for (var i = 0; i < 12; i++) DataManager.Save.Worker.Add(new WorkerSave { Id = 100 + i, Skin = 0 });
        SetTime(hour, 0);
        // What was changed must be saved first, since the restart opens the village from the save.
        DataManager.Save.Save();
        village.Run.Frame();
        village.Restart();
        // Set after the restart, on the furnace of the reopened village, which Furnace looks up
        // anew.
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
        // With 12 lost, all whom WhereStormsCome added die, ids 100 to 111.
        for (var i = 0; i < lost; i++) DataManager.Save.Worker.Dictionary[100 + i].Dead();
        village.Run.Run(0.3);
        village.Restart();
        // The restart loads the save again, and the old reference may no longer be the one in use.
        save = DataManager.Save.Temperature;
        // The seconds that are left of the storm are kept across the restart, so it isn't over
        // yet.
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
        // Operands are evaluated from left to right, so ten o'clock comes first; the comparison
        // holds only if the phase lasts through the two seconds of both readings.
        Assert.Equal(At(10) + SOTemperatureTime.At(0), At(22), 3);
    }

    /// <summary>It was hot enough by day, and then the night fell into the storm.</summary>
    [Fact]
    public void How_cold_it_will_get_is_known_before_a_storm_and_in_it()
    {
        using var village = WhereStormsCome();
        SetTime(14, 0);
        village.Run.Run(2);
        var storm = Assets.Get<SOTemperatureSnowStorm>();
        Assert.Equal(-1, storm.Phase);
        // Worsening is the fall still to come, so added to the present temperature it gives the
        // forecast. coldest starts at the largest double so that the first reading replaces it.
        var (before, coldest) = (Temperature + storm.Worsening, double.MaxValue);
        village.Run.RunUntil(() => storm.Phase == 0, 200);
        var meanwhile = Temperature + storm.Worsening;
        // The condition doubles as a probe: it notes the lowest temperature at each check until
        // the storm is over.
        village.Run.RunUntil(() =>
        {
            coldest = Math.Min(coldest, Temperature);
            return storm.Phase < 0;
        }, 200);
        // Both forecasts, the one before and the one during the storm, have to equal the lowest
        // reading exactly, without tolerance.
        Assert.Equal((coldest, coldest), (before, meanwhile));
    }

    [Fact]
    public void A_storm_greys_the_day_until_it_is_over_and_nobody_lights_a_lamp_for_it()
    {
        using var village = WhereStormsCome();
        // It must burn until the storm is over.
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 1e6;
        // After the first fire the sun comes up.
        Furnace.SetState(FurnaceType.Normal);
        village.Run.Run(8);
        var sky = Scenes.FindAll<GlobalLight2D>().Single().Get<Light>()!;
        // Lets two seconds pass after setting the hour so that the light can follow, and checks at
        // each call that no lamp is lit.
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

    [Fact]
    public void Trees_sway_evenly_in_a_storm_also_when_the_game_has_been_open_for_days()
    {
        using var game = new SavedGame();
        DataManager.Save.Temperature.OpenSnowStorm(60);
        var wind = Assets.Get<SOStormDusk>();
        wind.Enter();
        // 0.3 seconds at this scale are 300,000, about three and a half days. A float of that size
        // moves in steps of 1/32 second, coarser than a frame of 1/60, so a bow computed from it
        // would repeat values.
        Time.Scale = 1e6f;
        game.Game.Run(0.3, 0.05);
        // Scale is static and would otherwise speed up the frames below and later tests.
        Time.Scale = 1;
        var bows = new HashSet<float>();
        for (var frame = 0; frame < 60; frame++)
        {
            game.Game.Frame(1 / 60.0);
            bows.Add(wind.Bow(0));
        }
        Assert.Equal(60, bows.Count);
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
        // The handler sees isHeld itself and not a copy, so setting the variable below holds or
        // frees the clock.
        Assets.Get<Event>("evtTimeChange").AddListener(() =>
        {
            if (isHeld) SetTime(8, 0);
        });
        // Fuel first, then the storm's remaining seconds, then the Physical stat of each worker. A
        // fire that isn't Normal gives -1, so going out shows as a loss, too.
        double[] State() => [DataManager.Save.Furnace.State == FurnaceType.Normal ? Fuel.Value : -1, sky.ExecuteSecondsSnowStorm,
            .. Assets.Get<SOWorker>().All.Select(static worker => worker.Stat.GetStat(StatType.Physical))];
        // Pairs readings from before and after by their order; none may have fallen, but for a
        // rounding error of 1e-9. The first two seconds let the hold take effect.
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
        // Counter-check with the clock running: the first two values, fuel and storm, must both
        // fall within five seconds.
        Assert.All(State().Take(2).Zip(last), static pair => Assert.True(pair.First < pair.Second));
    }

    [Fact]
    public void Who_left_in_a_storm_long_ago_is_warned_of_the_next()
    {
        using var village = WhereStormsCome();
        village.Run.RunUntil(static () => DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        village.Run.Run(2);
        // One hour past the waiting time, so the old storm is over and the next one is already
        // due.
        village.Restart(TimeSpan.FromHours(DataManager.Live.Config.Temperature_SnowStorm_CDTimeHours + 1));
        village.Run.Run(1);
        Assert.Equal((TemperatureSnowStormStatus.Finish, true), (DataManager.Save.Temperature.SnowStormStatus, UIToastSnowStorm.IsComing));
    }

    [Theory, InlineData(0.5, true), InlineData(5, false)]
    public void Who_left_in_a_storm_finds_it_again_soon_but_not_hours_later(double hours, bool isStill)
    {
        using var village = WhereStormsCome();
        village.Run.RunUntil(static () => DataManager.Save.Temperature.SnowStormStatus == TemperatureSnowStormStatus.Doing, 130);
        village.Run.Run(2);
        village.Restart(TimeSpan.FromHours(hours));
        village.Run.Run(1);
        var sky = DataManager.Save.Temperature;
        Assert.Equal((isStill, false), (sky.SnowStormStatus == TemperatureSnowStormStatus.Doing, UIToastSnowStorm.IsComing));
        // The wait went on while he was away: of 12 hours, say, 5 would leave 7. The tolerance of
        // 0.01 hours is 36 seconds.
        if (!isStill) Assert.Equal(DataManager.Live.Config.Temperature_SnowStorm_CDTimeHours - hours, sky.TimeOpenSnowStorm.TotalHours, 0.01);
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
        // The storm does slow the sawmill while somebody plays; otherwise the next check would
        // prove nothing.
        Assert.True(sawmill.Data.GetStat(StatType.Profit) < work);
        Assert.Equal(made, Made(), made * 1e-6);
    }

    [Fact]
    public void People_who_work_in_bitter_cold_collapse_and_those_by_the_fire_never_do()
    {
        using var village = new Village();
        DataManager.Save.Tutorial.Complete.Add(Lesson.CarryHim);
        for (var i = 0; i < 6; i++) DataManager.Save.Worker.Add(new WorkerSave { Id = 100 + i, Skin = 0 });
        var exhausted = DataManager.Save.Worker.Exhausted;
        // Sets the clock back to 8:00 every ten seconds, so the working day doesn't end; 900
        // seconds are 90 rounds.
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
        // The same people work on for the same time; only the fire differs.
        Furnace.SetState(FurnaceType.Off);
        Work(900);
        Assert.NotEmpty(exhausted);
    }
}
