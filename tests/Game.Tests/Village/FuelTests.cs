namespace Brindlemoor.Game.Tests;

/// <summary>What the furnace tells about its end.</summary>
[Collection("Game")]
public class FuelTests
{
    static FurnaceConstruction Furnace => LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);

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
        Assert.EndsWith($"-{(60 * fuel.Value).Show()}/m", counter.txtSupply.Text);
        var window = GameScene.Instance!.Show<UIUpgradeConstruction>(Furnace)!;
        village.Run.Run(0.6);

        LivingVillage.Save.MaterialProduct.Increase(new MaterialData { Type = fuel.Type, Value = fuel.Value * 60 * 40 });
        Assert.Equal(fuel.Save.Value.ShowInt(), counter.txtValue.Text);
        village.Run.Run(0.6);
        Assert.Equal("for 45m", window.GetInChildren<UIUpgradePanelFurnace>()!._txtLeft.Text);

        Furnace.SetState(FurnaceType.Boost);
        Assert.EndsWith($"-{(120 * fuel.Value).Show()}/m", counter.txtSupply.Text);
        Assert.Equal("for 22m", window.GetInChildren<UIUpgradePanelFurnace>()!._txtLeft.Text);
    }
}
