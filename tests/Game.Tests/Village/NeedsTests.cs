/*
 * Checks the warnings about hunger and fuel, the share of the menu's progress and the lamps that
 * follow the furnace. The fuel tests start from LitFurnace, which readies the warning and lights
 * the fire, and then set the stock as a multiple of one supply amount so that prices can be given
 * in minutes. Stocks, tiers and the player's choice to hear no more live in the save of the
 * village opened by the test. The meal share is a plain calculation and needs no village.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class NeedsTests
{
    /// <summary>
    /// One villager at 0.2 turns the message to hunger, but one at 0.05 beside him turns it to
    /// fainting, so the gravest state wins over the others.
    /// </summary>
    [Theory]
    [InlineData("1 1 1", "All Good", false)]
    [InlineData("0.9 0.6 0.4", "Lack Meals", true)]
    [InlineData("1 1 1 1 0.2", "Hungry Villagers x", true)]
    [InlineData("1 1 0.2 0.05", "Fainted Villagers x", true)]
    public void The_worst_is_told_first(string hunger, string text, bool warns)
    {
        using var village = new Village();
        var workers = DataManager.Save.Worker;
        workers.Clear();
        foreach (var value in hunger.Split(' '))
        {
            // The id is the count before adding, so the villagers are numbered from 0 without gaps
            // once the list has been cleared.
            var worker = new WorkerSave { Id = workers.Dictionary.Count, Skin = 0 };
            workers.Add(worker);
            worker.SetStat(StatType.Hungry, Read.Double(value));
        }
        var food = Assets.Get<SOSatisfactionWorkerFoods>();
        food.Init();
        food.GetStatus(out var status);
        // Only the end is compared, as the status may carry something before the text.
        Assert.EndsWith(Localisation.Get(text, 1), status);
        Assert.Equal(warns, food.CheckWarning());
    }

    [Fact]
    public void A_price_that_takes_the_fuel_is_warned_of_until_the_player_has_heard_enough()
    {
        using var village = new Village();
        var (furnace, warning) = LitFurnace();
        var minute = furnace.Data.GetSupply(1)[0];
        // Ten minutes of fuel are in store: a price of 6 leaves 4 and is fine, 7.5 leaves 2.5 and
        // warns. A price beyond the stock warns too.
        minute.Save.Value = minute.Value * 10;
        bool Warns(double minutes) => warning.IsWarning([new() { Type = minute.Type, Value = minute.Value * minutes }]);
        Assert.False(Warns(6));
        Assert.True(Warns(7.5));
        Assert.True(Warns(100));
        Assert.False(warning.IsWarning([new() { Type = MaterialType.Gem, Value = 1e9 }]));
        DataManager.Save.Furnace.SetDontShowWarningAgain(true);
        Assert.False(Warns(100));
    }

    /// <summary>
    /// Out of ten minutes, 8.5 leaves 1.5 and 10 leaves nothing, which is 0 and not null. Null
    /// stands for a price that leaves plenty, as 6 does, and also for one that can't be paid, as
    /// 12.
    /// </summary>
    [Theory]
    [InlineData(6, null)]
    [InlineData(8.5, 1.5)]
    [InlineData(10, 0.0)]
    [InlineData(12, null)]
    public void A_price_in_fuel_says_what_it_leaves_for_the_fire_when_that_is_little(double minutes, double? left)
    {
        using var village = new Village();
        var (furnace, _) = LitFurnace();
        var minute = furnace.Data.GetSupply(1)[0];
        minute.Save.Value = minute.Value * 10;
        // A null on the left makes the whole product null, so the rows without a remainder need no
        // case of their own.
        Assert.Equal(left * minute.Value, furnace.Scraps(new() { Type = minute.Type, Value = minute.Value * minutes }));
        Assert.Null(furnace.Scraps(new() { Type = MaterialType.Gem, Value = minute.Value * minutes }));
    }

    /// <summary>Newcomers raised it at midnight, and stood in the dark.</summary>
    [Fact]
    public void A_furnace_that_would_burn_something_else_is_warned_of_when_there_is_none_of_that()
    {
        using var village = new Village();
        var (furnace, warning) = LitFurnace();
        furnace.Save.Tier = 1;
        MaterialData[] price = [new() { Type = MaterialType.Firewood, Value = 7 }, new() { Type = MaterialType.Wood, Value = 400 }];
        price[1].Save.Value = 1e6;
        // Paying 7 of 12 leaves 5 firewood. That is too little if the price raises the furnace,
        // but no matter for another purchase, as the same price without the flag shows.
        price[0].Save.Value = 12;
        Assert.True(warning.IsWarning(price, isForFurnace: true));
        Assert.False(warning.IsWarning(price));
        // Only the firewood changes, so it is this stock, and not the wood, that decides.
        price[0].Save.Value = 1000;
        Assert.False(warning.IsWarning(price, isForFurnace: true));
    }

    static (FurnaceConstruction Furnace, SOConstructionWarningFurnace Warning) LitFurnace()
    {
        var (furnace, warning) = ((FurnaceConstruction)SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!, Assets.Get<SOConstructionWarningFurnace>());
        warning.Init();
        furnace.SetState(FurnaceType.Normal);
        return (furnace, warning);
    }

    /// <summary>
    /// The marks -1, 5 and 10 bound two stretches worth half each. Level 3 is 3/5 of the first,
    /// counted from zero, so 0.3; level 7 is 0.5 plus 2/5 of the second half, so 0.7; level 12 is
    /// capped at 1.
    /// </summary>
    [Theory]
    [InlineData(3, 0.3)]
    [InlineData(5, 0.5)]
    [InlineData(7, 0.7)]
    [InlineData(12, 1)]
    public void Each_meal_is_an_equal_part_of_the_cooks_way(int level, float share) => Assert.Equal(share, UIFoodMenu.Share(level, [-1, 5, 10]), 0.001f);

    [Fact]
    public void The_lamps_go_out_with_the_furnace()
    {
        using var village = new Village();
        var furnace = (FurnaceConstruction)SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!;
        var lamp = new SceneObject("Flame");
        var fire = new SceneObject("Lamp").With(new Fire { objs = [lamp] }).With(lamp);
        // The fire has to be in the scene before the furnace changes. The lamp is checked straight
        // after each change, without running the clock.
        GameScene.Instance!.Object.Children.Add(fire);
        furnace.SetState(FurnaceType.Off);
        Assert.False(lamp.Active);
        furnace.SetState(FurnaceType.Normal);
        Assert.True(lamp.Active);
    }
}
