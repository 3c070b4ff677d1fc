namespace Brindlemoor.Game.Tests;

/// <summary>What the furnace tells about its end.</summary>
[Collection("Game")]
public class FuelTests
{
    static FurnaceConstruction Furnace => LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);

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
        village.Run.Run(0.6);
        Assert.Equal("for 45m", window.GetInChildren<UIUpgradePanelFurnace>()!._txtLeft.Text);

        Furnace.SetState(FurnaceType.Boost);
        Assert.Equal($"-{(120 * fuel.Value).Show()}/m", counter.txtSupply.Text);
        Assert.Equal("for 22m", window.GetInChildren<UIUpgradePanelFurnace>()!._txtLeft.Text);
    }
}
