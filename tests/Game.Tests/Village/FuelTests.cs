namespace Brindlemoor.Game.Tests;

/// <summary>What the furnace tells about its end.</summary>
[Collection("Game")]
public class FuelTests
{
    /// <summary>There a storm pulls at the great fire.</summary>
    const int Haymoor = 1;

    static FurnaceConstruction Furnace => LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);

    /// <summary>Nobody makes fuel, or people do until they go to dinner and to bed, or there is enough for the night.</summary>
    [Theory]
    [InlineData(false, 10, 4)]
    [InlineData(true, 20, 0.5)]
    [InlineData(true, 21, 1.5)]
    [InlineData(true, 21, 6)]
    [InlineData(true, 10, 3)]
    public void The_fire_goes_out_when_it_was_said_to(bool isStaffed, int hour, double stock)
    {
        using var village = new LivingVillage(8);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        village.RunTo(hour - 1);
        if (isStaffed) SettledVillage.Staff();
        village.RunTo(hour, 30);
        Furnace.SetState(FurnaceType.Boost);
        var fuel = Furnace.Supply();
        fuel.Save.Value = fuel.Value * 60 * stock;
        var said = Furnace.Minutes();

        var begin = village.Run.UtcNow;
        while (LivingVillage.Save.Furnace.State != FurnaceType.Off && (village.Run.UtcNow - begin).TotalMinutes < 13) village.Run.Run(1, 0.05);
        var burnt = (village.Run.UtcNow - begin).TotalMinutes;

        if (burnt >= 13) Assert.True(said > 12, $"{said}");
        // The last piece of work before dinner may stay undone. Where people make nearly what the fire eats, that is soon a minute in ten.
        else Assert.Equal(burnt, said, Math.Max(0.6, burnt / 10));
    }

    /// <summary>By day nobody sees what a hot fire takes in the cold evening.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_day_and_its_night_bring_as_much_fuel_as_was_said(bool staysHot)
    {
        using var village = new LivingVillage(8, Haymoor);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        SettledVillage.Staff();
        village.RunTo(9);
        var temperature = Assets.Get<SOTemperature>();
        temperature.Flat(StatType.Temperature, temperature.GetStat(StatType.Temperature), 2);
        Furnace.SetState(FurnaceType.Normal);
        LivingVillage.Save.Furnace.StaysHot = staysHot;
        var fuel = Furnace.Supply();
        fuel.Save.Value = 1e6;
        var (said, before, minutes) = (Furnace.Growth(), fuel.Save.Value, FurnaceConstruction.Day * DataManager.Live.Config.Time_SecondsGameMinutesInGame / 60.0);
        village.Run.Run(60 * minutes, 0.05);
        Assert.Equal((fuel.Save.Value - before) / minutes, said, 0.2 * 60 * fuel.Value);
    }

    /// <summary>Cold hands make less wood, and the hot fire warms them.</summary>
    [Fact]
    public void A_fire_lasts_as_long_as_was_read_before_it_was_chosen()
    {
        using var village = new LivingVillage(8);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        SettledVillage.Staff();
        village.RunTo(20);
        Furnace.SetState(FurnaceType.Normal);
        var temperature = Assets.Get<SOTemperature>();
        temperature.Flat(StatType.Temperature, temperature.GetStat(StatType.Temperature), -20);
        var fuel = Furnace.Supply(FurnaceType.Boost);
        fuel.Save.Value = fuel.Value * 60 * 6;
        var promised = Furnace.Minutes(FurnaceType.Boost);
        Furnace.SetState(FurnaceType.Boost);
        Assert.Equal(promised, Furnace.Minutes(), 3);
    }

    [Theory]
    [InlineData(100.5, "4d+"), InlineData(5.4, "Enough"), InlineData(0.6, "Enough"), InlineData(1e12, "694d+")]
    public void Where_more_comes_in_than_burns_it_says_so_and_a_hoard_tells_its_days(double hours, string told)
    {
        using var village = new LivingVillage(16);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        SettledVillage.Staff();
        village.RunTo(9);
        var fuel = Furnace.Supply(FurnaceType.Normal);
        foreach (var maker in LivingVillage.Buildings.GetConstructionsProduce(fuel.Type))
            while (maker.Save.Machines[0] < maker.Entity.Machine[0].Count) maker.UpgradeMachine!.Upgrade(0);
        fuel.Save.Value = fuel.Value * 3600 * hours;
        Assert.Equal(double.PositiveInfinity, Furnace.Minutes(FurnaceType.Normal));
        Assert.Equal(told, Furnace.TimeLeftWith(FurnaceType.Normal));
    }

    /// <summary>Before the price is paid, while people build, and when the new furnace burns.</summary>
    [Theory]
    [InlineData(30, FurnaceType.Normal, false), InlineData(3000, FurnaceType.Normal, false), InlineData(30, FurnaceType.Boost, true)]
    public void A_higher_furnace_burns_for_as_long_as_was_promised(double minutes, FurnaceType fire, bool isStorm)
    {
        using var village = new LivingVillage(8, Haymoor);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        Furnace.SetState(fire);
        if (isStorm) LivingVillage.Save.Temperature.OpenSnowStorm(120);
        var (step, next) = (Furnace.UpgradeTier!, Furnace.NextSupply(fire));
        foreach (var price in step.MaterialRequire) price.Save.Value = price.Value;
        next.Save.Value += next.Value * 60 * minutes;
        var promised = Furnace.TimeLeftWithNextTier();

        foreach (var price in step.MaterialRequire.Clone()) price.Consume(Location.UpgradeTier, "");
        step.Upgrade();
        Assert.Equal(promised, Furnace.TimeLeftWithNextTier());
        step.UpgradeSuccess();
        Assert.Equal(promised, Furnace.TimeLeftWith(fire));
    }

    /// <summary>The night is long, and nobody looks at the fire before it is out.</summary>
    [Theory]
    [InlineData(1, true), InlineData(600, false)]
    public void Who_pays_with_the_fuel_of_the_night_is_told_beside_the_button(double minutes, bool isTold)
    {
        using var village = new LivingVillage(8, Haymoor);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        while (Furnace.Save.Tier < 4) Furnace.UpgradeTier!.UpgradeSuccess();
        Furnace.SetState(FurnaceType.Normal);
        var fuel = Furnace.Supply();
        var home = LivingVillage.Buildings.All.First(place => place is not FurnaceConstruction && place.UpgradeTier is { Entity: { } tier } step && UtilityHelper.IsBuild(tier.Build) && step.MaterialRequire.Any(price => price.Type == fuel.Type));
        // Only the fuel is short.
        foreach (var price in home.UpgradeTier!.MaterialRequire) price.Save.Value = price.Type == fuel.Type ? price.Value : 1e9;
        fuel.Save.Value += fuel.Value * 60 * minutes;
        home.Press!.Click();
        village.Run.Run(0.6);
        GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.UpgradeTier(false);
        village.Run.Run(0.2);
        Assert.Equal(isTold, Scenes.FindAll<UIUpgradeTier>().Single(static block => block.Object.IsActive)._txtFuel.Object.IsActive);
    }

    /// <summary>The price is taken a moment before the work begins.</summary>
    [Fact]
    public void The_sheet_keeps_its_promise_about_the_fuel_when_a_tier_is_paid()
    {
        using var village = new LivingVillage(8, Haymoor);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        Furnace.SetState(FurnaceType.Normal);
        var next = Furnace.NextSupply(FurnaceType.Normal);
        foreach (var price in Furnace.UpgradeTier!.MaterialRequire) price.Save.Value = price.Value;
        next.Save.Value += next.Value * 60 * 60;
        Furnace.Press!.Click();
        village.Run.Run(0.6);
        GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.UpgradeTier(false);
        village.Run.Run(0.2);
        var tier = Scenes.FindAll<UIUpgradeTierFurnace>().Single(static block => block.Object.IsActive);
        var promised = tier.reward.About();
        tier.Upgrade();
        Assert.Equal((true, promised), (Furnace.Save.IsUpgrading, tier.reward.About()));
    }

    /// <summary>Its wood is nearly gone, and in a minute it burns something else.</summary>
    [Theory, InlineData(2, false), InlineData(0.2, true)]
    public void A_fire_that_soon_burns_something_else_needs_its_fuel_only_until_then(double minutes, bool isShort)
    {
        using var village = new LivingVillage(8);
        Furnace.Save.Tier = 1;
        Furnace.SetState(FurnaceType.Boost);
        var (fuel, next) = (Furnace.Supply(), Furnace.NextSupply(FurnaceType.Boost));
        Assert.NotEqual(fuel.Type, next.Type);
        (fuel.Save.Value, next.Save.Value) = (fuel.Value * 60 * minutes, next.Value * 60 * 1000);
        Furnace.Save.Upgrade(60);
        Assert.Equal(isShort, Furnace.Minutes() < 1);
        Assert.Equal(isShort, Furnace.IsTooLittle(Furnace.Minutes()));
    }

    /// <summary>Twice as much as a plain one, whatever the weather.</summary>
    [Fact]
    public void A_hot_fire_burns_in_a_storm_what_it_burns_on_any_day()
    {
        using var village = new LivingVillage(8, Haymoor);
        var (plain, hot) = (Furnace.Supply(FurnaceType.Normal).Value, Furnace.Supply(FurnaceType.Boost).Value);
        LivingVillage.Save.Temperature.OpenSnowStorm(120);
        Assert.Equal((2 * plain, hot), (hot, Furnace.Supply(FurnaceType.Boost).Value));
    }

    /// <summary>Somebody pays with all that he has, also where the next fire burns something else.</summary>
    [Theory]
    [InlineData(0, 0, true), InlineData(0, 60, false), InlineData(1, 0, true), InlineData(1, 60, false)]
    public void Who_would_be_without_fire_after_raising_the_furnace_is_asked_first_and_given_nothing(int more, double minutes, bool isAsked)
    {
        using var village = new LivingVillage(8);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        for (var i = 0; i < more; i++) Furnace.UpgradeTier!.UpgradeSuccess();
        Furnace.SetState(FurnaceType.Normal);
        var fuels = new[] { Furnace.Supply(), Furnace.NextSupply(FurnaceType.Normal) };
        Furnace.Supply().Save.Value = 1e6;
        Furnace.Press!.Click();
        village.Run.Run(0.6);
        foreach (var fuel in fuels) fuel.Save.Value = 0;
        foreach (var price in Furnace.UpgradeTier!.MaterialRequire) price.Save.Value = price.Value;
        var spare = fuels[1].Value * 60 * minutes;
        fuels[1].Save.Value += spare;
        GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.UpgradeTier(false);
        Scenes.FindAll<UIUpgradeTierFurnace>().Single(static block => block.Object.IsActive).Upgrade();
        Assert.Equal((isAsked, !isAsked), (GameScene.Instance.IsShow<UIWarningFurnace>(), Furnace.Save.IsUpgrading));

        if (isAsked) GameScene.Instance.Get<UIWarningFurnace>()!.Yes();
        Assert.True(Furnace.Save.IsUpgrading);
        Assert.Equal(spare, fuels[1].Save.Value, 1e-3);
    }

    /// <summary>The first fires burn logs, and there are enough of those.</summary>
    [Fact]
    public void Who_lacks_fuel_for_the_next_furnace_is_led_to_what_that_one_burns()
    {
        using var village = new LivingVillage(8);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        Furnace.Save.Tier = 0;
        while (Furnace.NextSupply(FurnaceType.Normal).Type == Furnace.Supply(FurnaceType.Normal).Type) Furnace.UpgradeTier!.UpgradeSuccess();
        Furnace.SetState(FurnaceType.Normal);
        Furnace.Supply().Save.Value = 1e6;
        Furnace.Press!.Click();
        village.Run.Run(0.6);
        var shed = LivingVillage.Buildings.GetOnly(ConstructionType.ChopWood)!;
        foreach (var villager in shed.Actors.ToArray()) shed.RemoveActor(villager);
        Furnace.NextSupply(FurnaceType.Normal).Save.Value = 0;
        foreach (var price in Furnace.UpgradeTier!.MaterialRequire) price.Save.Value = price.Value;
        GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.UpgradeTier(false);
        Scenes.FindAll<UIUpgradeTierFurnace>().Single(static block => block.Object.IsActive).Upgrade();
        village.Run.Run(0.5);
        village.Run.Tap(Localisation.Get("Storm/Fetch"));
        village.Run.Run(0.5);
        Assert.EndsWith($" more {MaterialType.Firewood.ToNameText()}", GameScene.Instance.View<UIGetMore>()!._txtShort.Text);
    }

    /// <summary>Whoever follows his tasks would spend the wood of a night without firewood.</summary>
    [Fact]
    public void Tasks_wait_until_somebody_makes_what_the_fire_burns()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        LivingVillage.Save.Tutorial.Know(Lesson.Tasks, Lesson.FirstTask);
        var tasks = LivingVillage.Save.MissionNormal;
        while (tasks.Top.FindIndex(index => tasks.List[index].State == MissionState.Complete) is >= 0 and var done) tasks.Received(tasks.Top[done]);
        var shed = LivingVillage.Buildings.GetOnly(ConstructionType.ChopWood)!;
        Furnace.SetState(FurnaceType.Normal);
        Furnace.Supply().Save.Value = Furnace.Supply().Value * 60 * 30;
        village.Run.Run(1.5);
        var task = village.Run.Find<UIButtonNextMission>()!;
        var said = Localisation.Get("Fire/Stoke", MaterialType.Firewood.ToNameText());
        Assert.NotEqual(said, task._row._txtWhy!.Text);

        Furnace.Supply().Save.Value = Furnace.Supply().Value * 60 * 2;
        foreach (var villager in shed.Actors.ToArray()) shed.RemoveActor(villager);
        Assert.Equal(shed, NextJob.Free(LivingVillage.Buildings));
        village.Run.Run(1.5);
        Assert.Equal(said, task._row._txtWhy!.Text);
        task.OnClick();
        village.Run.Run(0.5);
        Assert.Equal(shed, GameScene.Instance!.View<UIUpgradeConstruction>()!.Construction);
    }

    /// <summary>Nobody is asked to split by night what the fire needs until morning.</summary>
    [Theory, InlineData(1.05, true), InlineData(50, false)]
    public void A_workshop_that_would_take_the_nights_fuel_is_known(double nights, bool starves)
    {
        using var village = new LivingVillage(8);
        LivingVillage.Save.Tutorial.Know(Lesson.Tasks);
        Furnace.Save.Tier = 1;
        Furnace.SetState(FurnaceType.Normal);
        Furnace.Supply().Save.Value = 1e9;
        foreach (var villager in LivingVillage.Villagers) villager.GetWorkConstruction()?.RemoveActor(villager);
        village.RunTo(23);
        var (shed, mill, wood) = (LivingVillage.Buildings.GetOnly(ConstructionType.ChopWood)!, LivingVillage.Buildings.GetOnly(ConstructionType.WoodCutter)!, Furnace.Supply());
        wood.Save.Value = 0;
        Assert.Equal((true, false), (NightWork.FeedsFire(mill), NightWork.FeedsFire(shed)));
        Assert.True(wood.Value > 0);
        while (Furnace.IsTooLittle(Furnace.Minutes(FurnaceType.Normal))) wood.Save.Value += wood.Value;
        wood.Save.Value *= nights;
        Assert.Equal((starves, false, false), (NightWork.StarvesFire(shed), NightWork.StarvesFire(mill), NightWork.FeedsFire(mill)));
    }

    /// <summary>As after a long absence: the load and the time that it lasts are read together.</summary>
    [Fact]
    public void A_load_of_fuel_shows_at_once_how_long_it_lasts()
    {
        using var village = new LivingVillage(8);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        Furnace.SetState(FurnaceType.Normal);
        var fuel = Furnace.Supply();
        fuel.Save.Value = fuel.Value * 60 * 5.5;
        village.Run.Run(1.1);
        var counter = village.Run.Find<UIFixFurnace>()!;
        Assert.Equal($"-{(60 * fuel.Value).Show()}/m", counter.txtSupply.Text);
        var window = GameScene.Instance!.Show<UIUpgradeConstruction>(Furnace)!;
        village.Run.Run(0.6);

        LivingVillage.Save.MaterialProduct.Increase(new MaterialData { Type = fuel.Type, Value = fuel.Value * 60 * 40 });
        Assert.Equal(fuel.Save.Value.ShowInt(), counter.txtValue.Text);
        Assert.Equal("45m", window.GetInChildren<UIUpgradePanelFurnace>()!._txtLeft.Text);

        Furnace.SetState(FurnaceType.Boost);
        Assert.Equal($"-{(120 * fuel.Value).Show()}/m", counter.txtSupply.Text);
        Assert.Equal("22m", window.GetInChildren<UIUpgradePanelFurnace>()!._txtLeft.Text);
    }
}
