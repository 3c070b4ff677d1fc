/*
 * Checks what the player is told about the furnace's fuel: whether a task can be paid without
 * losing the fire, how long a load lasts, and how Forecast reckons with the night. Each test opens
 * a LivingVillage, sets the furnace's state and the stocks directly, and reads the counter, the
 * furnace's window or the forecast. The fire burns Supply().Value for each second of play, while
 * Forecast answers in the minutes that DayFrom counts.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What the furnace tells about its end.</summary>
[Collection("Game")]
public class FuelTests
{
    static FurnaceConstruction Furnace => LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);

    /// <summary>Whoever follows his tasks would stand in the cold.</summary>
    [Fact]
    public void No_task_calls_for_a_fire_that_nobody_could_feed()
    {
        using var village = new LivingVillage(8);
        LivingVillage.Save.Tutorial.Know(Lesson.Tasks, Lesson.FirstTask);
        var tasks = LivingVillage.Save.MissionNormal;
        var asked = tasks.Table!.Data.FindIndex(static task => task.Mission.Data is UpgradeConstructionData { Construction: 1, Tier: 3 });
        // All missions are received and the asked one is then opened again, so nothing else is
        // left for the line to show.
        foreach (var mission in tasks.List) mission.Received();
        (tasks.List[asked].State, tasks.List[asked].Process) = (MissionState.Process, 0);
        tasks.ForceFix();
        Furnace.Save.Tier = 2;
        Furnace.SetState(FurnaceType.Normal);
        // Exactly the firewood that the tier costs, so paying would leave none for the fire;
        // everything else is there in plenty.
        foreach (var price in Furnace.NextPrice) price.Save.Value = price.Type == MaterialType.Firewood ? price.Value : 1e6;
        var shed = LivingVillage.Buildings.GetOnly(ConstructionType.ChopWood)!;
        foreach (var villager in shed.Actors.ToArray()) shed.RemoveActor(villager);
        village.Run.Run(1.5);
        var line = village.Run.Find<UIButtonNextMission>()!;
        Assert.False(line.IsPayable);
        LivingVillage.Save.MaterialProduct.Increase(new MaterialData { Type = MaterialType.Firewood, Value = 1e6 });
        village.Run.Run(1.5);
        Assert.True(line.IsPayable);
    }

    /// <summary>As after a long absence: the load and the time that it lasts are read together.</summary>
    [Fact]
    public void A_load_of_fuel_shows_at_once_how_long_it_lasts()
    {
        using var village = new LivingVillage(8);
        LivingVillage.Save.Tutorial.Complete.Add(Lesson.Tasks);
        Furnace.SetState(FurnaceType.Normal);
        var fuel = Furnace.Supply();
        // Value burns each second, so this is a load for 5.5 minutes.
        fuel.Save.Value = fuel.Value * 60 * 5.5;
        village.Run.Run(1.1);
        var counter = village.Run.Find<UIFixFurnace>()!;
        Assert.Contains($"\n{(60 * fuel.Value).Show()}/min", counter.txtSupply.Text);
        var window = GameScene.Instance!.Show<UIUpgradeConstruction>(Furnace)!;
        village.Run.Run(0.6);

        // Forty minutes more make 45.5, less the seconds run so far, shown as 45; at Boost,
        // burning twice as fast, half of it shows as 22.
        LivingVillage.Save.MaterialProduct.Increase(new MaterialData { Type = fuel.Type, Value = fuel.Value * 60 * 40 });
        Assert.Equal(fuel.Save.Value.ShowInt(), counter.txtValue.Text);
        village.Run.Run(0.6);
        Assert.Equal("Lasts 45 min", window.GetInChildren<UIUpgradePanelFurnace>()!._txtLeft.Text);

        Furnace.SetState(FurnaceType.Boost);
        Assert.Contains($"\n{(120 * fuel.Value).Show()}/min", counter.txtSupply.Text);
        Assert.Equal("Lasts 22 min", window.GetInChildren<UIUpgradePanelFurnace>()!._txtLeft.Text);
    }

    [Fact]
    public void Who_cheers_on_the_furnaces_sheet_cheers_on_while_it_gets_warmer()
    {
        using var village = new LivingVillage(8);
        Furnace.SetState(FurnaceType.Boost);
        var panel = GameScene.Instance!.Show<UIUpgradeConstruction>(Furnace)!.GetInChildren<UIUpgradePanelFurnace>()!;
        village.Run.Run(0.5);
        var (moved, warmth) = (Moved(), panel.txtEnergy.Text);
        Assert.True(moved > 0);
        // Raises the temperature by 5 without a frame running, so the text has to follow at once
        // while the first figure's animation time stays as it was.
        Assets.Get<SOTemperature>().Flat(StatType.Temperature, 0, 5);
        Assert.NotEqual(warmth, panel.txtEnergy.Text);
        Assert.Equal(moved, Moved());

        double Moved() => panel._crowd[0].Skeleton.Current!.Time;
    }

    /// <summary>His plan promised firewood for nearly two hours, and two minutes later it was night and ran out.</summary>
    [Fact]
    public void Whoever_plans_a_fire_knows_that_nobody_makes_its_fuel_by_night()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        var made = Assets.Get<SOConstructionTrackingProduction>().GetProduction(MaterialType.Wood, StateType.Work);
        var burnt = new MaterialData { Type = MaterialType.Wood, Value = 0.9 * made };
        burnt.Save.Value = 1;
        // By day there is a little more each minute, until all sit down at noon.
        var noon = Assets.Get<SOTimeModel>().DayFrom(DataManager.Save.TimeModel.Model!)[0].Minutes;
        // A tenth of what is made is left over until noon and then lasts, at 0.9, for about
        // another ninth of the time, so roughly 1.11 * noon.
        Assert.InRange(Furnace.Forecast(burnt), noon, 1.2 * noon);
        // Even with nothing made, this stock lasts 1000 / 0.9, about 1111; the upper end rules out
        // a forecast of endless fuel.
        burnt.Save.Value = 1e3 * made;
        Assert.InRange(Furnace.Forecast(burnt), 1e3, 1e4);
        Assert.Equal(double.PositiveInfinity, Furnace.Forecast(new MaterialData { Type = MaterialType.Wood, Value = 0.1 * made }));
    }
}
