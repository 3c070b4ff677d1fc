/*
 * Compares what the statistics window, its recipes and the counters say about goods with what the
 * village really makes, burns and eats. Ratings and remaining times are pure calculations and are
 * called with plain numbers. The other tests start a village, bring stocks, staff or hour into the
 * wanted state, show UIResourceStatistic or a building's sheet and read the texts. The static
 * helpers of LivingVillage and the game's singletons speak of the village that runs, so it is
 * started first, and its using ends it before the next test. Local functions such as Look, Told
 * and Shelf repeat the reading, so that two moments can be compared.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What the village tells about its goods.</summary>
[Collection("Game")]
public class StatisticTests
{
    [Fact]
    public void The_window_takes_no_room_back_while_its_lesson_is_heard()
    {
        using var folder = new TempFolder();
        // The lesson is prepared in the folder before the game starts from that same folder. The
        // run is declared last and so is disposed first, before the folder it uses.
        LessonRoad.All.Single(static one => one.Name == "statistics").Begin(folder.Path);
        using var run = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        run.Run(0.5);
        var view = GameScene.Instance!.Show<UIResourceStatistic>()!;
        run.Run(0.2);
        Assert.True(view._content.Find("Window")!.Get<LargeWhenWide>()!.StaysAside);
    }

    /// <summary>
    /// The share of the need decides: 6.9 of 10 is still Poor, 7 of 10 is Normal, and exactly
    /// enough stays Normal. Only more than the need is Good. Where nobody needs anything, 0 of 0 is
    /// Good too, so the share must not be worked out blindly.
    /// </summary>
    [Theory]
    [InlineData(0, 0, PrimaryGoodsStatus.Good)]
    [InlineData(3, 10, PrimaryGoodsStatus.VeryPoor)]
    [InlineData(6.9, 10, PrimaryGoodsStatus.Poor)]
    [InlineData(7, 10, PrimaryGoodsStatus.Normal)]
    [InlineData(10, 10, PrimaryGoodsStatus.Normal)]
    [InlineData(10.1, 10, PrimaryGoodsStatus.Good)]
    public void Food_is_rated_by_what_everybody_needs(double have, double need, PrimaryGoodsStatus status) =>
        Assert.Equal(status, UIPrimaryGoodsStatisticItem_Status.Rate(have, need));

    /// <summary>
    /// The number is how many minutes the fuel lasts. The lowest border is pinned from both sides,
    /// 6.9 and 7; for the next two only a value on the better side is given, 12 and 20.
    /// </summary>
    [Theory]
    [InlineData(6.9, PrimaryGoodsStatus.VeryPoor)]
    [InlineData(7, PrimaryGoodsStatus.Poor)]
    [InlineData(12, PrimaryGoodsStatus.Normal)]
    [InlineData(20, PrimaryGoodsStatus.Good)]
    public void Fuel_is_rated_by_how_long_it_lasts(double minutes, PrimaryGoodsStatus status) => Assert.Equal(status, UIPrimaryGoodsStatisticItem_Status.Rate(minutes));

    /// <summary>
    /// The lack is per minute: 26 in stock with 10 lost a minute last 2.6 minutes, which is 156
    /// seconds. The fraction has to survive, as whole minutes would give 120.
    /// </summary>
    [Theory]
    [InlineData(26, 10, 156)]
    [InlineData(24, 10, 144)]
    [InlineData(0, 10, 0)]
    public void A_stock_that_shrinks_has_so_many_seconds_left(double stock, double lack, double seconds) => Assert.Equal(seconds, UIProductionChainItem.TimeLeft(stock, lack).TotalSeconds);

    [Fact]
    public void Meat_counts_as_meals_only_where_somebody_can_cook()
    {
        using var village = new Village();
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Meat).Value = 1000;
        GameScene.Instance!.Show<UIResourceStatistic>();
        village.Run.Run(0.1);
        var meals = village.Run.Find<UICookedFoodStatisticItem>()!;
        Assert.Equal(PrimaryGoodsStatus.VeryPoor, meals.GetGoodsStatus());
        SOConstruction.Instance!.GetOnly(ConstructionType.Canteen)!.Build!.BuildSuccess();
        // The window is neither shown again nor given time, so the status has to be worked out
        // from the buildings at each call.
        Assert.Equal(PrimaryGoodsStatus.Good, meals.GetGoodsStatus());
    }

    [Fact]
    public void Too_little_food_leads_to_whoever_brings_it()
    {
        using var village = new LivingVillage(8);
        // The rating follows what comes in and not what is in store, so it stays VeryPoor in spite
        // of a million meat. The full store only changes the words and hides the button that leads
        // to the hunters.
        var food = Look(1e6);
        // The store makes up for it.
        Assert.Equal((PrimaryGoodsStatus.VeryPoor, false, "Meat coming in", "Less than eaten"),
            (food.GetGoodsStatus(), food._go.Active, food._txtName.Text, food._statusText.Text));
        food = Look(0);
        Assert.Equal((PrimaryGoodsStatus.VeryPoor, true, "Too little"), (food.GetGoodsStatus(), food._go.Active, food._statusText.Text));
        food._go.Get<Button>()!.Click();
        village.Run.Run(0.5);
        Assert.Equal(ConstructionType.Hunting, GameScene.Instance!.View<UIUpgradeConstruction>()!.Construction.Entity.Type);
        Assert.Empty(village.Run.Errors);

        // Hides the window before showing it, so that the tile is filled anew from the stock just
        // set. Hence the caller takes the tile from each call.
        UIRawFoodStatisticItem Look(double meat)
        {
            DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Meat).Value = meat;
            GameScene.Instance!.Hide<UIResourceStatistic>();
            GameScene.Instance.Show<UIResourceStatistic>();
            village.Run.Run(0.1);
            return village.Run.Find<UIRawFoodStatisticItem>()!;
        }
    }

    [Fact]
    public void A_tile_says_why_the_shelf_beside_it_looks_otherwise()
    {
        using var village = new LivingVillage(8);
        var fire = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        // Asks the furnace what it burns instead of naming a good; the maker on the next line
        // follows from that.
        var fuel = DataManager.Save.MaterialProduct.GetMaterial(fire.Supply().Type);
        var maker = LivingVillage.Buildings.GetConstructionProduce(fuel.Type)!;
        // Thirty levels and a full staff let the workshop make more than the fire burns, which the
        // word "growing" depends on.
        for (var level = 0; level < 30; level++) maker.UpgradeMachine!.Upgrade(0);
        // FindAvailable gives the index of a free place, or a negative number when there is none,
        // which ends the loop. The counter picks another villager for each place.
        for (var place = 0; maker.FindAvailable() is >= 0 and var free; place++) maker.InviteActor(LivingVillage.Villagers[place], free);
        DataManager.Save.Furnace.SetState(FurnaceType.Normal);
        village.RunTo(10);
        // Raw meat in plenty and no meals at all: the tile has to speak of what can be cooked,
        // although the shelf for food is empty.
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Meat).Value = 1000;
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = 0;
        // Fuel for eight minutes, just above the 7 at which the rating leaves VeryPoor. The stock
        // is low, but by day more comes in than is burnt.
        fuel.Value = 8 * fire.BurntInAMinute(fire.Lit).Value;
        Assert.Equal(("Plenty to cook", "Low, growing"), Told());

        // By night nobody brings any more of it.
        if (maker.Ot is { Choose: true } nights) nights.Toggle();
        // Enough to keep the fire burning until one o'clock. Only then is the stock set back to
        // eight minutes, so that the two readings differ in nothing but the work that rests.
        fuel.Value = 1e6;
        village.RunTo(1);
        fuel.Value = 8 * fire.BurntInAMinute(fire.Lit).Value;
        Assert.Equal("Low", Told().Fuel);

        (string Meals, string Fuel) Told()
        {
            GameScene.Instance!.Show<UIResourceStatistic>();
            village.Run.Run(0.05);
            var told = (village.Run.Find<UICookedFoodStatisticItem>()!._statusText.Text, village.Run.Find<UIFuelStatisticItem>()!._statusText.Text);
            GameScene.Instance.View<UIResourceStatistic>()!.Hide();
            return told;
        }
    }

    [Fact]
    public void What_is_being_built_says_when_it_is_ready()
    {
        using var village = new Village(map: 1);
        // Looks for a plot that makes something, since only goods have a card in the chain, and
        // that no barrier keeps from being built.
        var place = SOConstruction.Instance!.All.First(static place => place is { Save.Lock: true, Entity.Product: not null, Barrier: null });
        foreach (var price in place.NextPrice) price.Save.Value = 1e9;
        GameScene.Instance!.Show<UIBuildConstruction>(place);
        village.Run.Run(0.5);
        village.Run.Find<UIBuildConstructionMain>()!.Build();
        GameScene.Instance.Show<UIResourceStatistic>();
        village.Run.Find<UIResourceStatisticDirectionProductionChain>()!.OnClick();
        village.Run.Run(0.5);
        var card = Scenes.FindAll<UIProductionChainItem>().First(card => card.Type == place.Entity.Product!.Type);
        var first = card._txtOpens.Text;
        Assert.StartsWith("Ready in ", first, StringComparison.Ordinal);
        village.Run.Run(3);
        // The card was not opened again, so its text has to count down by itself.
        Assert.NotEqual(first, card._txtOpens.Text);
    }

    [Fact]
    public void The_counter_tells_how_many_goods_stand_on_the_shelves()
    {
        using var village = new Village(map: 1);
        // Checked before and after another workshop is built, so that the counter has to follow a
        // change in the number of rows.
        Check();
        SOConstruction.Instance!.All.First(static place => place is { Save.Lock: true, Entity.Product: not null }).Build!.BuildSuccess();
        village.Run.Run(0.5);
        Check();

        void Check()
        {
            GameScene.Instance!.Show<UIResourceStatistic>();
            village.Run.Run(0.5);
            // The rows on the shelf are the measure. With one row the counter names the good,
            // "Logs"; with three it has to say "3 goods".
            var count = village.Run.Find<UISecondaryGoodsStatistic>()!.Items.Count;
            Assert.Equal(count == 1 ? "Logs" : $"{count} goods", village.Run.Find<UIFixGoods>()!.txtName!.Text);
        }
    }

    [Fact]
    public void Logs_are_counted_although_the_fire_burns_something_else()
    {
        using var village = new LivingVillage(8);
        // The loop after this raises the furnace until its normal fire takes something other than
        // wood. It ends only because some tier changes the fuel.
        var (fire, logs) = (LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace), DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood));
        while (fire.Supply(FurnaceType.Normal).Type == MaterialType.Wood) fire.UpgradeTier!.UpgradeSuccess();
        // Gives the counter logs to show after the change of fuel. It shows whole logs, hence the
        // Floor in the comparison.
        DataManager.Save.MaterialProduct.Increase(new MaterialData { Type = MaterialType.Wood, Value = 50 });
        var (burnt, counter) = (village.Run.Find<UIFixFurnace>()!, village.Run.Find<UIFixGoods>()!);
        Assert.Equal((MaterialType.Firewood, Math.Floor(logs.Value).Show(), "Logs"), (burnt.Type, counter.txtValue.Text, counter.txtName!.Text));
    }

    /// <summary>Their number had been the first of all, and players thought that they were gone.</summary>
    [Fact]
    public void Once_the_fire_burns_something_else_the_player_sees_where_his_logs_are_counted()
    {
        using var village = new LivingVillage(8);
        var fire = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        DataManager.Save.MaterialProduct.Increase(new MaterialData { Type = MaterialType.Wood, Value = 1000 });
        while (fire.Supply(FurnaceType.Normal).Type == MaterialType.Wood)
        {
            // Asked before each tier, so logs that fly while the fire still burns them are an
            // error as well.
            Assert.False(IsFlying());
            fire.UpgradeTier!.UpgradeSuccess();
        }
        // Waits in steps of half a second for 15 seconds at most, and the assertion that follows
        // tells whether the effect came at all.
        for (var looks = 0; !IsFlying() && looks < 30; looks++) village.Run.Run(0.5);
        Assert.True(IsFlying());

        static bool IsFlying() => SOLootEffect2.Instance!.Dummy.Any(static flying => flying.Object.IsActive);
    }

    [Fact]
    public void By_night_all_pages_tell_what_a_day_brings()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        var (books, mill) = (Assets.Get<SOConstructionTrackingProduction>(), LivingVillage.Buildings.GetConstructionProduce(MaterialType.Wood)!);
        // The mill has to work nights as well, or there would be no production to compare at one
        // o'clock.
        if (!mill.Ot!.Choose) mill.Ot.Toggle();
        village.RunTo(10);
        // The amount in the books and the words on the building's page, both taken at ten in the
        // morning, are the measure for all that follows.
        var (byDay, told) = (books.GetProductionAtWork(MaterialType.Wood), GoodsPace.Of(mill));
        Assert.DoesNotContain("by day", Shelf(), StringComparison.Ordinal);
        var boost = Assets.Get<Variable<bool>>("varBoost");
        boost.Value = true;
        // A boost doubles what the books count at work, but the page goes on telling the pace of
        // an ordinary day.
        Assert.Equal((2 * byDay, told), (books.GetProductionAtWork(MaterialType.Wood), GoodsPace.Of(mill)));
        // Switched off again before the night is compared, as the books would otherwise still show
        // double.
        boost.Value = false;
        village.RunTo(1);
        // Proves that the night shift is really at work; only then does the equality that follows
        // mean something.
        Assert.True(mill.Ot.IsGetProfit);
        Assert.Equal((byDay, told), (books.GetProductionAtWork(MaterialType.Wood), GoodsPace.Of(mill)));
        Assert.EndsWith($" {GoodsPace.Show(byDay)}{GoodsPace.Unit}", told, StringComparison.Ordinal);
        // The sheet tells above it what the night brings.
        Assert.EndsWith(Localisation.Get("Machine/ByDay", ""), GainWords.FromTo(mill, new StatData(StatType.Profit, 1), 0.5), StringComparison.Ordinal);
        // The amount on the shelf is the same as by day, so at night it has to say what it refers
        // to. The check at ten o'clock made sure that the words are missing then.
        Assert.Contains("/min by day", Shelf(), StringComparison.Ordinal);

        string Shelf()
        {
            GameScene.Instance!.Show<UIResourceStatistic>();
            village.Run.Run(0.1);
            var tag = village.Run.Find<UISecondaryGoodsStatistic>()!.Items.Single(static row => row.Type == MaterialType.Wood).txtNet.Text;
            GameScene.Instance.Hide<UIResourceStatistic>();
            return tag;
        }
    }

    [Fact]
    public void A_sheet_that_is_open_as_a_meal_ends_tells_that_work_goes_on()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        var mill = LivingVillage.Buildings.GetConstructionProduce(MaterialType.Wood)!;
        village.RunTo(10);
        var byDay = Look();
        // At this hour the mill rests for a meal, and the sheet has to differ in colour or words
        // from the one at ten.
        village.RunTo(14);
        Assert.NotEqual(byDay, Look());
        village.RunTo(15, 10);
        // Tell only reads, while Look closes the sheet and opens it again. Using Tell here shows
        // that a sheet left open since the meal has renewed itself.
        Assert.Equal(byDay, Tell());

        (Color, string) Look()
        {
            GameScene.Instance!.Hide<UIUpgradeConstruction>();
            GameScene.Instance.Show<UIUpgradeConstruction>(mill);
            village.Run.Run(0.3);
            return Tell();
        }

        (Color, string) Tell()
        {
            var made = village.Run.Find<UIUpgradePanelNormal>()!.TranOutput.GetInChildren<UIMaterialItem>()!;
            return (made.txtValue!.Color, made.txtName!.Text);
        }
    }

    [Fact]
    public void A_field_counts_all_its_harvests_between_two_meals()
    {
        using var village = new Village(map: 3);
        // The helper lets time pass through the function it is given, which ties it to this
        // village's clock.
        SettledVillage.Settle(16, seconds => village.Run.Run(seconds));
        SettledVillage.Staff();
        GameScene.Instance!.Show<UIResourceStatistic>();
        village.Run.Run(0.1);
        Assert.Equal(PrimaryGoodsStatus.Good, village.Run.Find<UIRawFoodStatisticItem>()!.GetGoodsStatus());
    }

    [Fact]
    public void The_books_count_the_meat_that_is_really_eaten()
    {
        using var village = new LivingVillage(8);
        var canteen = LivingVillage.Buildings.GetOnly(ConstructionType.Canteen)!;
        // Without a cook the canteen would use no meat and there would be nothing to compare.
        canteen.InviteActor(LivingVillage.Villagers[0], 0);
        village.RunTo(11);
        var (meat, aMinute) = (LivingVillage.Save.MaterialProduct.GetMaterial(MaterialType.Meat), Assets.Get<SOConstructionTrackingConsumption>().GetConsumption(MaterialType.Meat));
        var before = meat.Value;
        // Ten comes before eleven, so this runs into the next day and covers 23 of its 24 hours,
        // with all the meals in between.
        village.RunTo(10);
        // Consumption per minute times the minutes of a day, against the meat that is gone. If 100
        // were eaten, the books may say 80 to 125, which leaves room for the missing hour and for
        // uneven meals.
        Assert.InRange(aMinute * TimeModel.MinutesOf(DataManager.Live.Config), 0.8 * (before - meat.Value), 1.25 * (before - meat.Value));
    }

    /// <summary>
    /// With the woodcutter built, wood has a maker and its card is open, while nothing makes stone
    /// yet. The two rows thus take the two ways to a workshop.
    /// </summary>
    [Theory]
    [InlineData(MaterialType.Wood, false), InlineData(MaterialType.Stone, true)]
    public void A_recipe_leads_to_its_workshop_though_nothing_can_be_paid(MaterialType type, bool isLock)
    {
        using var village = new Village();
        SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!.Build!.BuildSuccess();
        // Empties the store after building, so that nothing at all can be paid when the recipe is
        // followed.
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 0;
        GameScene.Instance!.Show<UIResourceStatistic>();
        village.Run.Run(0.3);
        village.Run.Tap("Recipes");
        village.Run.Run(0.3);
        var card = Scenes.FindAll<UIProductionChainItem>().First(card => card.Type == type);
        Assert.Equal(isLock, card.IsLock);
        if (isLock) card.OnClick();
        else card.GoToMaker();
        village.Run.Run(0.6);
        Assert.False(GameScene.Instance.IsShow<UIResourceStatistic>());
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void The_books_list_what_the_village_can_make_or_use()
    {
        using var village = new Village();
        // Looked up at the first use, which comes after Show, and kept from then on. The second
        // check therefore reads the same shelf without opening it again.
        var goods = new Lazy<UISecondaryGoodsStatistic>(() => village.Run.Find<UISecondaryGoodsStatistic>()!);
        List<MaterialType> Rows() => [.. goods.Value.Items.Select(static row => row.Type)];
        GameScene.Instance!.Show<UIResourceStatistic>();
        village.Run.Run(0.1);
        // A new village lists only wood. As soon as the woodshed stands firewood joins it, in
        // front of the wood and without time passing.
        Assert.Equal([MaterialType.Wood], Rows());
        SOConstruction.Instance!.GetOnly(ConstructionType.ChopWood)!.Build!.BuildSuccess();
        Assert.Equal([MaterialType.Firewood, MaterialType.Wood], Rows());
    }

    /// <summary>
    /// Good, hour at which measuring begins, and minutes measured.
    /// </summary>
    [Theory]
    [InlineData(MaterialType.Wood, 10, 1), InlineData(MaterialType.Firewood, 10, 1), InlineData(MaterialType.Arrow, 16, 1), InlineData(MaterialType.Meat, 11, 12)]
    public void The_stocks_grow_and_shrink_as_all_pages_say(MaterialType good, int hour, int minutes)
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        village.RunTo(2);
        var byNight = Told();
        village.RunTo(hour);
        var told = Told();
        // The pages must tell at two in the night what they tell by day. Naming the sequence type
        // makes xUnit compare the arrays element by element.
        Assert.Equal<IEnumerable<double>>(byNight, told);
        var stock = LivingVillage.Save.MaterialProduct.GetMaterial(good);
        var before = stock.Value;
        village.Run.Run(60 * minutes, 0.05);
        // The first amount is what is made a minute, the others are what each user takes. They
        // carry a minus sign, hence Abs.
        var (made, used) = (minutes * told[0], minutes * told.Skip(1).Sum(Math.Abs));
        // The allowance grows with all that moves and not with the difference, which can be near
        // zero. With 20 made and 12 used the stock should grow by 8, give or take 0.15 * 32 + 1 =
        // 5.8.
        Assert.InRange(stock.Value - before, made - used - 0.15 * (made + used) - 1, made - used + 0.15 * (made + used) + 1);

        // The shelf says what is left of that.
        double[] Told()
        {
            GameScene.Instance!.Show<UIResourceStatistic>();
            village.Run.Run(0.1);
            var shelf = village.Run.Find<UISecondaryGoodsStatistic>()!.Items.Single(row => row.Type == good);
            var tag = Amounts(shelf.txtNet.Text);
            village.Run.Tap("Recipes");
            village.Run.Run(0.1);
            var recipe = village.Run.Find<UIProductionChain>()!.Generate!.Items.Single(item => item.Type == good);
            // Income comes first and uses after it, an order the caller relies on. The text for
            // uses is read only while it is visible, as a hidden one says nothing that counts.
            double[] amounts = [.. Amounts(recipe.txtIn.Text), .. recipe.txtOut.Object.Active ? Amounts(recipe.txtOut.Text) : []];
            // The shelf shows the balance and the recipe its parts, each rounded for itself, so
            // they may differ by up to 1.
            Assert.Equal(amounts.Sum(), tag.Sum(), tolerance: 1);
            // The marker for a lack must appear exactly when the balance is below zero.
            Assert.Equal(tag.Sum() < 0, shelf.txtNet.Text.Contains($"{Constant.NotEnough}", StringComparison.Ordinal));
            GameScene.Instance.Hide<UIResourceStatistic>();
            return amounts;
        }

        // Reads only numbers that carry a sign, so "+12.5" gives 12.5 and "-3" gives -3, while a
        // bare number is passed over. The invariant culture keeps the point a decimal point on any
        // machine.
        static double[] Amounts(string text) =>
            [.. System.Text.RegularExpressions.Regex.Matches(text, @"[+-]\d+(\.\d+)?")
                .Select(static amount => double.Parse(amount.Value, System.Globalization.CultureInfo.InvariantCulture))];
    }

    [Fact]
    public void A_canteen_without_a_cook_asks_for_one()
    {
        using var village = new LivingVillage(8);
        var canteen = LivingVillage.Buildings.GetOnly(ConstructionType.Canteen)!;
        var panel = GameScene.Instance!.Show<UIUpgradeConstruction>(canteen)!.GetInChildren<UIUpgradePanelCanteen>()!;
        village.Run.Run(0.1);
        var meal = panel.TranOutput.GetInChildren<UIMaterialItem>()!;
        Assert.Equal(Localisation.Get("Machine/NoCook", GoodsPace.Say(canteen, MaterialType.Food.ToNameText())), meal.txtName!.Text);
        canteen.InviteActor(LivingVillage.Villagers[0], 0);
        // The same text is read again without opening the sheet or letting time run, so the
        // arrival of the cook has to change it at once.
        Assert.Equal(GoodsPace.Say(canteen, MaterialType.Food.ToNameText()), meal.txtName.Text);
    }

    [Fact]
    public void A_good_is_for_what_still_asks_for_it()
    {
        using var village = new Village();
        var chopper = SOConstruction.Instance!.GetOnly(ConstructionType.ChopWood)!;
        Assert.Contains("Firewood", GoodsUse.Of(MaterialType.Wood), StringComparison.Ordinal);
        // Raises everything to its top tier and its last machine level. No step is then left that
        // could ask for arrows, so their use is empty.
        foreach (var building in SOConstruction.Instance.All)
        {
            (building.Save.Lock, building.Save.Tier) = (false, building.Entity.Tier.Count);
            foreach (var (machine, levels) in building.Entity.Machine) building.Save.Machines[machine] = levels.Count;
        }
        Assert.Equal("", GoodsUse.Of(MaterialType.Arrow));
        chopper.Save.Tier--;
        // One tier back, the woodshed has just its last step to go, and Tier[^1] holds the price
        // of that step. Each good in it has to name the woodshed as what still asks for it.
        Assert.All(chopper.Entity.Tier[^1].Material, static price => Assert.EndsWith("Woodshed", GoodsUse.Of(price.Type), StringComparison.Ordinal));
    }

    [Fact]
    public void Who_has_stopped_working_uses_nothing_in_the_chain()
    {
        using var village = new Village();
        SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!.Build!.BuildSuccess();
        var chopper = SOConstruction.Instance.GetOnly(ConstructionType.ChopWood)!;
        chopper.Build!.BuildSuccess();
        var worker = Assets.Get<SOWorker>().GetFree()!;
        chopper.InviteActor(worker, -1);
        GameScene.Instance!.Show<UIResourceStatistic>()!._navigation.SetStatus(ResourceStatisticStatus.ProductionChain);
        // On the card of wood, the texts are kept by the good that is made from it; this one tells
        // how much the firewood takes.
        var used = village.Run.Find<UIProductionChain>()!.Generate!.Items.First(static item => item.Type == MaterialType.Wood).texts[MaterialType.Firewood];
        Assert.StartsWith("-", used.Text);
        chopper.RemoveActor(worker);
        // Empty and not zero, and at once: the card hears of the worker's leaving while it is
        // open.
        Assert.Equal("", used.Text);
    }

    [Fact]
    public void A_closed_recipe_says_what_opens_it_and_leads_there()
    {
        using var village = new Village();
        // Waits for the camera's opening motion to end. As long as Instance is null the pattern
        // doesn't match either, so it also waits for the camera to exist.
        village.Run.RunUntil(static () => SOCameraFirstGame.Instance is { IsMotion: false });
        GameScene.Instance!.Show<UIResourceStatistic>()!._navigation.SetStatus(ResourceStatisticStatus.ProductionChain);
        var wood = village.Run.Find<UIProductionChain>()!.Generate!.Items.First(static item => item.Type == MaterialType.Wood);
        var mill = SOConstruction.Instance!.GetConstructionProduce(MaterialType.Wood)!;
        Assert.True(wood.IsLock);
        Assert.Equal(Localisation.Get("Build x", BuildText.Name(mill.Entity)), wood._txtOpens.Text);
        wood.OnClick();
        village.Run.Run(2);
        Assert.False(GameScene.Instance.IsShow<UIResourceStatistic>());
        // The mill is still a plot, so the card leads to the sheet for building and not to the one
        // for raising.
        Assert.True(GameScene.Instance.IsShow<UIBuildConstruction>());
    }

    [Fact]
    public void A_new_workshop_comes_to_life_in_the_chain_while_it_is_looked_at()
    {
        using var village = new Village();
        village.Run.RunUntil(static () => SOCameraFirstGame.Instance is { IsMotion: false });
        GameScene.Instance!.Show<UIResourceStatistic>();
        village.Run.Run(0.5);
        Assert.Equal(3, village.Run.Find<UIPrimaryGoodsStatistic>()!.Items.Count);
        var goods = village.Run.Find<UISecondaryGoodsStatistic>()!;
        Assert.DoesNotContain(goods.Items, static row => row.Type == MaterialType.Firewood);
        village.Run.Tap("Recipes");
        village.Run.Run(0.5);
        var chain = village.Run.Find<UIProductionChain>()!.Generate!;
        var wood = chain.Items.First(static item => item.Type == MaterialType.Wood);
        var fire = chain.Items.First(static item => item.Type == MaterialType.Firewood);
        // Both cards stay locked until their workshops stand, and between locked cards no arrows
        // may run.
        Assert.Equal((true, true), (wood.IsLock, fire.IsLock));
        Assert.Empty(Scenes.FindAll<UIProductionChainArrow>());

        SOConstruction.Instance!.GetOnly(ConstructionType.WoodCutter)!.Build!.BuildSuccess();
        SOConstruction.Instance.GetOnly(ConstructionType.ChopWood)!.Build!.BuildSuccess();
        // The cards were fetched before the workshops were built and no time has passed, so they
        // have to open by themselves.
        Assert.Equal((false, false), (wood.IsLock, fire.IsLock));
        // One falls now and then.
        village.Run.RunUntil(static () => Scenes.FindAll<UIProductionChainArrow>().Count > 0, atMost: 2);
        Assert.True(wood.imgFurnace.Object.Active);
        // Starts from zero, so that the 77 added next is exactly what the open card has to show.
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 0;
        DataManager.Save.MaterialProduct.Increase(Location.Reward, "Test", new MaterialData { Type = MaterialType.Wood, Value = 77 });
        Assert.Equal("77", wood.txtInstock.Text);
        village.Run.Run(20);
        // After twenty seconds some arrows must still run, but no more than 12: those that have
        // arrived have to go away instead of piling up.
        Assert.InRange(Scenes.FindAll<UIProductionChainArrow>().Count, 1, 12);
        Assert.Empty(village.Run.Errors);
    }
}
