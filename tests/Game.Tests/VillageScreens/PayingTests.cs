/*
 * Plays a village through taps, holds and run time, and compares what is left in the store and
 * what has been begun with the prices in the game's own data. A test usually gives itself a
 * building with BuildSuccess, which skips the tap and the popup, then sets the stock, opens the
 * sheet, taps or holds, and checks. The game's state hangs on static members such as
 * DataManager.Save and GameScene.Instance, so one village must be disposed before another is made.
 * The helpers look their objects up at each call for the same reason.
 */
using System.Numerics;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Whatever the player taps, when and how often: each thing is paid once, or not at all.</summary>
[Collection("Game")]
public sealed class PayingTests : IDisposable
{
    /// <summary>
    /// These are the ids that SOConstruction knows the buildings by. The two below are places in
    /// the sawmill's list of machines, and they index its data, its saved levels and the rows of
    /// its sheet alike.
    /// </summary>
    const int Sawmill = 2, Canteen = 3;
    /// <summary>The lower one of the sawmill's machines.</summary>
    const int BigSaw = 0, LogCart = 1;

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so each one begins with a fresh
    /// village. It isn't readonly because some tests replace it with one on another map, and
    /// Dispose then ends the replacement.
    /// </summary>
    Village _village = new();

    /// <summary>
    /// Nothing is cached here, so a call after a restart or on another map finds the building that
    /// belongs to the village now running.
    /// </summary>
    static BaseConstruction At(int id) => SOConstruction.Instance!.Get(id)!;
    /// <summary>
    /// This is the stock itself and no copy: setting its Value fills the store, and reading it
    /// later gives what a purchase has left.
    /// </summary>
    static MaterialData Wood => DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood);
    static MaterialData Gems => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem);

    public void Dispose() => _village.Dispose();

    /// <summary>
    /// Goes the player's way, by a press on the building. Stock and levels are mostly set
    /// beforehand, so that the sheet finds them when it opens.
    /// </summary>
    void Open(int id)
    {
        At(id).Press!.Click();
        // The popup needs this time to come up before its buttons can be looked for or tapped.
        _village.Run.Run(0.6);
    }

    /// <summary>A canteen that can be paid, with its popup open.</summary>
    double OfferCanteen(double stock = 100000)
    {
        // The stock is set only after this, so the amount in store is exact whatever finishing the
        // sawmill does to it.
        At(Sawmill).Build!.BuildSuccess();
        Wood.Value = stock;
        Open(Canteen);
        // Single also guards the callers, which watch nothing but wood: it throws if the canteen
        // ever asks for a second good.
        return At(Canteen).Build!.MaterialRequire.Single().Value;
    }

    [Theory]
    [InlineData(BigSaw), InlineData(LogCart)]
    public void A_machine_gives_what_it_says(int machine)
    {
        At(Sawmill).Build!.BuildSuccess();
        var sawmill = At(Sawmill);
        // A new sawmill stands at level 0 and each pass buys one level, so the index into the data
        // stays equal to the saved level.
        for (var level = 0; level < 3; level++)
        {
            // The words must be taken before the upgrade, as they describe the step from the
            // present level to the next.
            var told = GainWords.Of(sawmill, sawmill.Entity.Machine[machine][level].Reward!);
            var before = Made(machine);
            sawmill.UpgradeMachine!.Upgrade(machine);
            // Abs lets one formula serve both machines: a product that grows from 100 to 110 and a
            // time that falls from 10 to 9 both give "10%". One decimal is kept at most, and
            // StartsWith leaves room for words after the number.
            Assert.StartsWith(FormattableString.Invariant($"{100 * Math.Abs(Made(machine) / before - 1):0.#}%"), told.TrimStart('+'));
        }
    }

    [Fact]
    public void A_machine_says_that_a_task_asks_for_it_until_it_is_done()
    {
        const int cottage = 0;
        // Top holds indices into the table of tasks. OfType drops tasks of another kind, and
        // Single fails the test if the cottage has no such task or more than one.
        var goal = DataManager.Save.Mission.Top.Select(static index => DataManager.Save.Mission.Table!.Data[index].Mission.Data).OfType<UpgradeMachineData>()
            .Single(static goal => goal.Construction == cottage);
        Wood.Value = 1e6;
        // Until a finished task is claimed its line is read.
        foreach (var task in DataManager.Save.Mission.List.Where(static task => task.State == MissionState.Complete)) task.State = MissionState.Received;
        Open(cottage);
        var row = (UIUpgradeItemNormal)GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.Items[goal.Machine];
        // The tuple compares the label's visibility and its words at once, so a failure shows
        // both.
        Assert.Equal((true, "For a task"), (row._first.Active, row._first.GetInChildren<Label>()!.Text));
        while (At(cottage).Save.Machines[goal.Machine] < goal.Level) At(cottage).UpgradeMachine!.Upgrade(goal.Machine);
        // The levels were bought from the building and not through the row, and no time has run
        // since. The row must therefore drop its label as part of the upgrade itself.
        Assert.False(row._first.Active);
    }

    /// <summary>Its next tier could be paid, too, and would stand out otherwise.</summary>
    [Fact]
    public void Whoever_is_sent_to_a_machine_finds_it_large()
    {
        const int cottage = 0;
        while (!At(cottage).Save.IsRequireLevel()) At(cottage).UpgradeMachine!.Upgrade(0);
        // With the level reached and the goods in store the tier is payable, so it competes with
        // the machine for the large place.
        foreach (var good in At(cottage).NextPrice) good.Save.Value = 1e6;
        // Way.To only returns the action; the last pair of brackets carries it out.
        Way.To(Way.Machine(At(cottage), 0))();
        _village.Run.Run(0.6);
        var sheet = GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;
        Assert.Equal((true, true), (((UIUpgradeItemAutumn)sheet.Items[0]).IsLarge, sheet.Tier is null));
    }

    /// <summary>Whoever taps where a button has just been would buy something else.</summary>
    [Fact]
    public void While_a_sheet_is_open_its_machines_keep_their_order()
    {
        At(Sawmill).Build!.BuildSuccess();
        Wood.Value = 1e6;
        Open(Sawmill);
        var sheet = GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;
        // ToArray fixes the order as it is now. A lazy query would read the indices again at each
        // comparison and so agree with itself.
        var order = sheet.Items.Select(static item => item.Object.SiblingIndex).ToArray();
        // Going from the last to the first makes a row large that isn't at the top already, which
        // is where a reordering would show.
        foreach (var machine in sheet.Items.Reverse())
        {
            sheet.Choose(machine);
            // A row knows its machine; an item of another kind counts as machine 0.
            At(Sawmill).UpgradeMachine!.Upgrade(machine is UIUpgradeItemNormalBase row ? row.Index : 0);
            Assert.True(((UIUpgradeItemAutumn)machine).IsLarge);
            Assert.Equal(order, sheet.Items.Select(static item => item.Object.SiblingIndex));
        }
    }

    /// <summary>The task is to use up what the second machine costs; the first one takes something else.</summary>
    [Fact]
    public void The_green_button_is_for_the_machine_that_spends_what_a_task_wants_spent()
    {
        const int workshop = 8;
        At(workshop).Build!.BuildSuccess();
        // Where nobody works a worker comes first.
        SettledVillage.Staff();
        // What each machine's next level costs, in the order of the machines. The test relies on
        // the sheet listing its rows in the same order.
        var prices = At(workshop).Entity.Machine.Keys.Select(static machine => (MaterialData)At(workshop).UpgradeMachine!.GetConsume(machine)!.Data!).ToArray();
        // A condition of the test: if both cost the same good, the task below would fit either
        // machine and prove nothing.
        Assert.NotEqual(prices[0].Type, prices[1].Type);
        foreach (var price in prices) price.Save.Value = 1e6;
        var tasks = DataManager.Save.Mission;
        // Without any task the first machine is the green one, which gives the state to compare
        // with.
        tasks.Top.Clear();
        Open(workshop);
        Assert.Equal([true, false], Green());
        // Adds the first task in the table that wants the second machine's good used up. The
        // pattern looks through the loot to the good inside it, and tasks of other kinds fail to
        // match.
        tasks.Top.Add(tasks.Table!.Data.FindIndex(row => row.Mission is { Type: RequireType.Consume, Data: LootData { Data: MaterialData good } } && good.Type == prices[1].Type));
        Open(workshop);
        Assert.Equal([false, true], Green());

        // One value for each row, from the sprite behind it, so [false, true] also proves that the
        // first row has lost its green.
        static IEnumerable<bool> Green() => GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.Items
            .Select(static item => ((UIUpgradeItemNormalBase)item)._ground.Sprite == Sprites.Find("Kit/Well_On"));
    }

    /// <summary>
    /// The two results run in opposite directions: the big saw raises the amount made at a time,
    /// while the log cart lowers the time it takes. Callers must allow for that with Abs or by
    /// dividing.
    /// </summary>
    static double Made(int machine) => machine == LogCart ? At(Sawmill).Data.GetStat(StatType.TimeWork) : At(Sawmill).Data.GetProduct(1)!.Value;

    [Theory]
    [InlineData(BigSaw), InlineData(LogCart)]
    public void A_level_brings_what_the_row_promises(int machine)
    {
        At(Sawmill).Build!.BuildSuccess();
        // Levels may cost different goods, so each good that this machine asks for is filled up,
        // not wood alone.
        foreach (var level in At(Sawmill).Entity.Machine[machine]) ((MaterialData)level.Loot.Data!).Save.Value = 1e6;
        Open(Sawmill);
        var row = (UIUpgradeItemNormal)GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.Items[machine];
        for (var level = 0; level < 10; level++)
        {
            // "+28/min", "2% faster" or "+1 job".
            var told = System.Text.RegularExpressions.Regex.Replace(row._txtReward.Text, "<[^>]*>", "");
            // Cuts at the first blank or slash and trims the signs: "+28/min" gives 28, "2%
            // faster" gives 2 and "+1 job" gives 1. Places and pace are measured here too, before
            // the upgrade changes them.
            var (promised, places, pace) = (double.Parse(told.Split(' ', '/')[0].Trim('+', '%'), System.Globalization.CultureInfo.InvariantCulture), Places(), Pace());
            At(Sawmill).UpgradeMachine!.Upgrade(machine);
            // Jobs are whole and must fit exactly. The other two were rounded for display, hence
            // the 0.5: from a pace of 50 to one of 51 the row may say "2%" or "+1".
            if (told.EndsWith("job")) Assert.Equal(places + promised, Places());
            else if (told.Contains('%')) Assert.Equal(promised, 100 * (Pace() / pace - 1), 0.5);
            else Assert.Equal(promised, Pace() - pace, 0.5);
        }

        // Goods in a minute: 8 at a time in 12 seconds make 40. A larger amount and a shorter time
        // both raise it, so it measures either machine.
        static double Pace() => 60 * Made(BigSaw) / Made(LogCart);
        // A job is a position in the save that isn't locked.
        static int Places() => At(Sawmill).Save.Positions.Count(static place => !place.Lock);
    }

    /// <summary>Else the next upgrade of one machine looked like a loss after another had grown.</summary>
    [Fact]
    public void Every_row_promises_a_gain_after_another_machine_has_grown()
    {
        At(Sawmill).Build!.BuildSuccess();
        Open(Sawmill);
        var page = GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;
        var head = ((UIUpgradePanelNormal)page.Panel!).TranOutput.GetInChildren<UIMaterialItem>()!;
        var before = head.txtValue!.Text;
        // The levels are bought past the sheet, which stays open and has to follow by itself.
        for (var level = 0; level < 12; level++) At(Sawmill).UpgradeMachine!.Upgrade(BigSaw);
        _village.Run.Run(0.4);
        // Proves that the sheet has been redrawn. Otherwise the rows could pass with the texts
        // they had at the start.
        Assert.NotEqual(before, head.txtValue.Text);
        // After an optional size tag a row must begin with a plus and a digit, or with a number
        // and the arrow to the next one. A text such as "-3" matches neither.
        Assert.All(page.Items.Cast<UIUpgradeItemNormal>(), static row => Assert.Matches(@"^(<size=\d+%>)?(\+\d|[\d.]+k?<sprite name=Sign/Right)", row._txtReward.Text));
    }

    [Fact]
    public void Who_has_learnt_enough_sees_one_machine_until_he_asks_for_the_others()
    {
        At(Sawmill).Build!.BuildSuccess();
        // This lesson is what makes the sheet open with a single machine.
        DataManager.Save.Tutorial.Know(Lesson.GetMore);
        Wood.Value = 1e6;
        Open(Sawmill);
        Assert.Equal(1, Shown());
        _village.Run.Tap("MoreUpgrades");
        Assert.Equal(2, Shown());
        GameScene.Instance!.Hide<UIUpgradeConstruction>();
        // The sheet is hidden and opened again to show that the choice outlives it.
        Open(Sawmill);
        Assert.Equal(2, Shown());

        // A row that isn't shown stays in Items with its scale at zero, so the length of the list
        // would say nothing.
        static int Shown() => GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.Items.Count(static row => row.Transform.LocalScale.X > 0);
    }

    [Fact]
    public void A_building_is_paid_once_however_often_it_is_tapped()
    {
        var price = OfferCanteen();
        // Both taps go in with one call and no run time of the test's own between them. The stock
        // would pay twice, so only the game itself can refuse the second.
        _village.Run.TapTogether("Build", "Build");
        Assert.True(At(Canteen).Save.IsInBuild);
        Assert.Equal(100000 - price, Wood.Value);
    }

    [Fact]
    public void A_tap_while_the_popup_closes_builds_for_its_price_or_not_at_all()
    {
        var price = OfferCanteen();
        // Close is named first, so the tap on Build meets a popup that is already on its way out.
        _village.Run.TapTogether("Close", "Build");
        _village.Run.Run(0.5);
        // The name allows two outcomes, but these lines hold the game to one of them: the canteen
        // is paid and begun, and the popup is gone all the same.
        Assert.Equal(100000 - price, Wood.Value);
        Assert.True(At(Canteen).Save.IsInBuild);
        Assert.False(GameScene.Instance!.IsShow<UIBuildConstruction>());
    }

    [Fact]
    public void What_was_spent_elsewhere_a_moment_ago_buys_nothing()
    {
        var price = OfferCanteen();
        // The popup was opened with plenty in store and now one piece is missing. The price must
        // be checked at the tap and not only when the popup opens.
        Wood.Value = price - 1;
        _village.Run.Tap("Build");
        Assert.Equal((price - 1, false), (Wood.Value, At(Canteen).Save.IsBuilding));
    }

    [Fact]
    public void With_all_builders_busy_the_player_sees_at_what_and_pays_nothing()
    {
        OfferCanteen();
        // With a limit of 0 the builders count as busy although nothing is being built. It is
        // lowered after the popup has opened, so the tap itself has to notice.
        Assets.Get<Variable<int>>("varMaxProgressConstruction").Value = 0;
        _village.Run.Tap("Build");
        Assert.True(GameScene.Instance!.IsShow<UIInfoProgressConstruction>());
        Assert.False(GameScene.Instance.IsShow<UIBuildConstruction>());
        Assert.Equal((100000, false), (Wood.Value, At(Canteen).Save.IsBuilding));
    }

    [Fact]
    public void Building_sites_are_listed_in_the_menu_as_long_as_there_are_any()
    {
        _village.Run.Run(6);
        var button = Scenes.Find<UIButtonProgressConstruction>()!;
        Assert.False(button.IsShow);
        OfferCanteen();
        _village.Run.Tap("Build");
        // IsShow is nullable, hence the Value. The text counts the sites under way against the
        // limit from the live configuration.
        Assert.Equal((true, $"1/{DataManager.Live.Config.Construction_MaxProgress}"), (button.IsShow!.Value, button.txtProgress.Text));
        _village.Run.Run(0.5);
        // The popup has to go before the menu underneath can be tapped.
        GameScene.Instance!.Hide<UIBuildConstruction>();
        _village.Run.Tap("UIButtonMore");
        _village.Run.Tap("UIButtonProgressConstruction");
        Assert.True(GameScene.Instance.IsShow<UIInfoProgressConstruction>());
        // Lock ends when the building is finished. It was the only site, so the button must be
        // gone at that same moment.
        _village.Run.RunUntil(() => !At(Canteen).Save.Lock);
        Assert.False(button.IsShow);
    }

    [Fact]
    public void One_tap_on_the_list_of_sites_begins_what_it_offers_and_a_second_one_nothing_else()
    {
        OfferCanteen();
        GameScene.Instance!.Show<UIInfoProgressConstruction>();
        _village.Run.Run(1);
        var before = Wood.Value;
        // The place is kept as a point, not as a button. The second tap lands there even if the
        // list has since put something else under the finger.
        var button = GameRun.PlaceOf(Scenes.Find<UINextWork>()!.Object.Find("Begin")!)!.Value;
        for (var taps = 0; taps < 2; taps++) _village.Run.Tap(button);
        // Single covers both mistakes: it fails if nothing was begun and if the second tap began
        // another work.
        var begun = Assert.Single(SOConstruction.Instance!.All, static place => place.Save.IsBuilding || place.Save.IsUpgrading);
        Assert.True(Wood.Value < before, BuildText.Name(begun.Entity));
        Assert.True(GameScene.Instance.IsShow<UIInfoProgressConstruction>());
    }

    [Fact]
    public void Gems_end_a_long_work_at_once_and_only_once()
    {
        OfferCanteen();
        _village.Run.Tap("Build");
        // A negative reduction adds time, so the work can't run out by itself in the short while
        // the test lasts.
        At(Canteen).Save.ReduceTime(-3600, true);
        var gems = new MaterialData { Type = MaterialType.Gem }.Save;
        gems.Value = 1000;
        _village.Run.Run(1.5);
        // The click is called directly and twice in a row, with no run time between, so the second
        // comes before the game has moved on.
        for (var taps = 0; taps < 2; taps++) Scenes.Find<UIProgressBuild>()!._buttonConsumeMaterial.OnClick();
        _village.Run.Run(1.5);
        // Of 1000 gems, 250 to 350 may go. A second payment would leave 500 at most and fall below
        // the range.
        Assert.InRange(gems.Value, 650, 750);
        Assert.False(At(Canteen).Save.Lock);
    }

    [Fact]
    public void A_new_building_opens_its_screen()
    {
        OfferCanteen();
        _village.Run.Tap("Build");
        _village.Run.RunUntil(() => !At(Canteen).Save.Lock);
        _village.Run.Run(0.2);
        Assert.False(GameScene.Instance!.IsShow<UIBuildConstruction>());
        // Nothing was tapped after the build had begun, so the screen of the new building must
        // have come up by itself.
        Assert.Equal(At(Canteen), GameScene.Instance.Get<UIUpgradeConstruction>()!.Construction);
    }

    [Fact]
    public void Held_machines_cost_the_sum_of_their_levels_also_after_a_power_cut()
    {
        At(Sawmill).Build!.BuildSuccess();
        Wood.Value = 1500;
        Open(Sawmill);
        var prices = At(Sawmill).Entity.Machine[LogCart].Select(level => level.Loot.Value);
        _village.Run.Hold("Upgrade", 3);
        var level = At(Sawmill).Save.Machines[LogCart];
        // At least two levels show that the hold repeats and wasn't taken for a single tap.
        Assert.InRange(level, 2, 20);
        // A machine at level 3 has paid for entries 0, 1 and 2, so the first entries up to its
        // level are the whole bill. Many subtractions of doubles leave tiny errors, hence the six
        // decimals.
        Assert.Equal(1500 - prices.Take(level).Sum(), Wood.Value, 6);
        var left = Wood.Value;
        // Only this moment lies between the hold and the restart, so level and stock must both
        // have been kept by then. If only one were, the player would lose goods or gain a level
        // for nothing.
        _village.Run.Run(0.2);
        _village.Restart();
        Assert.Equal((level, left), (At(Sawmill).Save.Machines[LogCart], Wood.Value));
    }

    /// <summary>The sheet was put together anew under the finger, and the next tap bought the other machine.</summary>
    [Fact]
    public void A_tier_that_is_finished_meanwhile_leaves_a_held_button_where_it_is()
    {
        var sawmill = At(Sawmill);
        sawmill.Build!.BuildSuccess();
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 1e12;
        // The level that the first tier asks for is written straight into the save, without buying
        // it.
        sawmill.Save.Machines[BigSaw] = sawmill.Entity.Tier[0].Level;
        _village.Run.Run(10);
        UIUpgradeTier.Begin(sawmill);
        // The tier will be finished halfway through the hold of 3 below, while the finger is still
        // down.
        sawmill.Save.Time = DateTimeManager.NowUtc.AddSeconds(1.5);
        Open(Sawmill);
        // A fixed point stands for the finger: the hold and the later tap use it again, whatever
        // the sheet puts there.
        var at = GameRun.PlaceOf(((UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[BigSaw])._btnUpgrade.Object)!.Value;
        _village.Run.Hold(at, 3);
        // The tier has risen, so the sheet did change during the hold, and the log cart is still
        // at level 0.
        Assert.Equal((1, 0), (sawmill.Save.Tier, sawmill.Save.Machines[LogCart]));
        _village.Run.Run(0.1);
        _village.Run.Tap(at);
        Assert.Equal(0, sawmill.Save.Machines[LogCart]);
    }

    [Fact]
    public void A_hold_ends_before_it_takes_a_good_that_it_didnt_begin_with()
    {
        At(Sawmill).Build!.BuildSuccess();
        var levels = At(Sawmill).Entity.Machine[LogCart];
        // The first level that is paid with something other than wood.
        var change = levels.FindIndex(static level => ((MaterialData)level.Loot.Data!).Type != MaterialType.Wood);
        // At the highest tier no level is held back for want of one, so a stop has to come from
        // the change of good.
        At(Sawmill).Save.Tier = At(Sawmill).Entity.Tier.Count;
        // Two levels in wood lie before the change. With change at 6 the machine starts at 4, buys
        // entries 4 and 5, and must stop at 6.
        At(Sawmill).Save.Machines[LogCart] = change - 2;
        foreach (var level in levels) ((MaterialData)level.Loot.Data!).Save.Value = 1e9;
        Open(Sawmill);
        _village.Run.Hold("Upgrade", 3);
        Assert.Equal(change, At(Sawmill).Save.Machines[LogCart]);
        // A new press may pay with the new good, and one this short buys a single level.
        _village.Run.Hold("Upgrade", 0.1);
        Assert.Equal(change + 1, At(Sawmill).Save.Machines[LogCart]);
    }

    /// <summary>In Haymoor the saw was held, and the next press led to the furnace, as nobody made rope yet.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void After_a_hold_the_first_press_on_what_has_changed_only_says_what_is_missing(int map)
    {
        // The field has already made a village on the usual map. It must end first, as both would
        // share the static state.
        _village.Dispose();
        _village = new(map: map);
        // Looks for a building whose first machine asks for something other than wood at some
        // level, so the test doesn't depend on the ids of a map.
        var place = SOConstruction.Instance!.Pick.First(static place => place.Entity.Machine.Count > 0 && place.Entity.Machine[0].Exists(static level => ((MaterialData)level.Loot.Data!).Type != MaterialType.Wood));
        if (place.Save.Lock) place.Build!.BuildSuccess();
        // The lines below put the machine one level before the change, with wood in plenty and
        // none of the other good. So one level can be bought, and the next can't.
        var change = place.Entity.Machine[0].FindIndex(static level => ((MaterialData)level.Loot.Data!).Type != MaterialType.Wood);
        (place.Save.Tier, place.Save.Machines[0], Wood.Value) = (place.Entity.Tier.Count, change - 1, 1e9);
        ((MaterialData)place.Entity.Machine[0][change].Loot.Data!).Save.Value = 0;
        Open(place.Save.Id);
        var row = (UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0];
        var at = GameRun.PlaceOf(row._btnUpgrade.Object)!.Value - new Vector2(0, 30);
        _village.Run.Hold(at, 1);
        Assert.Equal(change, place.Save.Machines[0]);
        _village.Run.Run(1);
        _village.Run.Tap(at);
        _village.Run.Run(0.5);
        // The press must leave the sheet on top and on the same building, and not lead away to
        // where the missing good is made.
        Assert.Equal((true, place), (GameScene.Instance!.TopPopup is UIUpgradeConstruction, GameScene.Instance.View<UIUpgradeConstruction>(isShow: false)!.Construction));
        Assert.Contains(Scenes.FindAll<UIToastItem>(), static toast => toast.txtContent.Text.StartsWith(Localisation.Get("Not Enough"), StringComparison.Ordinal));
    }

    /// <summary>Beds become much dearer with the furnace, and two seconds took all that there was.</summary>
    [Theory]
    [InlineData(200, true)]
    // It is still next to nothing of the store.
    [InlineData(1e6, false)]
    public void A_hold_ends_where_the_price_has_grown_to_many_times_what_was_read(double stock, bool ends)
    {
        // A bare price, enough for the limit to be tested without a building or a sheet.
        static MaterialData Price(double value) => new() { Type = MaterialType.Wood, Value = value };
        Wood.Value = stock;
        var limit = new HoldLimit();
        limit.Begin(Price(10), [], null);
        // The hold began at a price of 10. At 29 it goes on in both cases; at 30, three times as
        // much, it ends with 200 in store but not with a million, of which 30 is a tiny share.
        Assert.Equal((false, ends), (limit.IsDearer(Price(29)), limit.IsDearer(Price(30))));
    }

    /// <summary>What was saved for the fire went into beds within a breath.</summary>
    [Fact]
    public void A_hold_leaves_half_of_what_lay_there_and_the_next_one_goes_on()
    {
        // No task asks for its beds.
        const int cottage = 4;
        At(cottage).Build!.BuildSuccess();
        var prices = At(cottage).Entity.Machine[0].ConvertAll(static level => level.Loot.Value);
        At(cottage).Save.Tier = At(cottage).Entity.Tier.Count;
        // The store pays for exactly eight levels, and the same sum is kept to work out the half.
        var stock = Wood.Value = prices.Take(8).Sum();
        Open(cottage);
        _village.Run.Hold("Upgrade", 3);
        var reached = At(cottage).Save.Machines[0];
        Assert.InRange(reached, 2, 6);
        // The levels bought cost no more than half, and one more would reach or pass it. If each
        // cost 10, the store would hold 80, and four levels would use up the 40.
        Assert.InRange(stock / 2, prices.Take(reached).Sum(), prices.Take(reached + 1).Sum());
        Assert.Equal(Localisation.Get("Machine/Half", MaterialType.Wood.ToNameText()), ((UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0])._txtHint.Text);
        _village.Run.Hold("Upgrade", 3);
        // The second hold isn't stopped by the half again and takes the rest, which the stock
        // above was counted for.
        Assert.Equal(8, At(cottage).Save.Machines[0]);
        // A single level may cost all that there is.
        Wood.Value = prices[At(cottage).Save.Machines[0]];
        _village.Run.Run(0.2);
        _village.Run.Tap("Upgrade");
        Assert.Equal(0, Wood.Value, 6);
    }

    /// <summary>It ended one level before the tier.</summary>
    [Fact]
    public void A_hold_takes_more_than_half_where_that_brings_the_next_bed()
    {
        const int cottage = 4;
        At(cottage).Build!.BuildSuccess();
        var levels = At(cottage).Entity.Machine[0];
        // The index of the first level with room, plus one: the level that the machine shows once
        // the bed is there.
        var bed = levels.FindIndex(static level => level.HasRoom) + 1;
        // The builders are at the furnace, so that nothing is put by for it.
        SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.Save.IsUpgrading = true;
        // Pays for one level more than the bed needs. If the bed came with the fifth level and
        // prices were equal, there would be wood for six and half would end after three, so
        // reaching the bed breaks that rule on purpose.
        Wood.Value = levels.Take(bed + 1).Sum(static level => level.Loot.Value);
        Open(cottage);
        _village.Run.Hold("Upgrade", 4);
        Assert.Equal(bed, At(cottage).Save.Machines[0]);
    }

    /// <summary>He did hold, and read that he should.</summary>
    [Fact]
    public void A_hold_that_ends_at_its_first_level_says_why()
    {
        const int cottage = 4;
        At(cottage).Build!.BuildSuccess();
        // After one level 1.5 prices are left, still more than half of the 2.5. A second at about
        // the same price would leave less than half, so the hold ends at once and has to explain
        // itself.
        Wood.Value = 2.5 * At(cottage).Entity.Machine[0][0].Loot.Value;
        Open(cottage);
        _village.Run.Hold("Upgrade", 1);
        Assert.Equal((1, Localisation.Get("Machine/Half", MaterialType.Wood.ToNameText())), (At(cottage).Save.Machines[0], ((UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0])._txtHint.Text));
    }

    /// <summary>He wanted the tenth level for one more job, and let go at the seventeenth.</summary>
    [Fact]
    public void A_hold_ends_with_what_its_line_has_promised_and_the_next_one_goes_on()
    {
        const int fletcher = 12;
        At(fletcher).Build!.BuildSuccess();
        At(fletcher).Save.Tier = At(fletcher).Entity.Tier.Count;
        var levels = At(fletcher).Entity.Machine[0];
        // The indices of the levels that bring a job, in rising order.
        var jobs = Enumerable.Range(0, levels.Count).Where(level => levels[level].HasRoom).ToArray();
        At(fletcher).Save.Machines[0] = jobs[0] - 2;
        ((MaterialData)levels[0].Loot.Data!).Save.Value = 1e9;
        Open(fletcher);
        var bench = GameRun.PlaceOf(((UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0])._btnUpgrade.Object)!.Value;
        _village.Run.Hold(bench, 2);
        // If the job is entry 9, the machine starts at 7, buys entries 7, 8 and 9, and stops at
        // level 10, as the promise is then kept.
        Assert.Equal(jobs[0] + 1, At(fletcher).Save.Machines[0]);
        // Whoever presses again at once has read the question.
        _village.Run.Hold(bench, 3);
        // The second hold even runs past the next job, so the stop applies to the first press
        // only.
        Assert.True(At(fletcher).Save.Machines[0] > jobs[1] + 1);
    }

    /// <summary>What was put by for the next fire went into a cart.</summary>
    [Fact]
    public void A_hold_leaves_what_the_next_fire_costs_and_the_next_one_means_it()
    {
        const int cottage = 4;
        At(cottage).Build!.BuildSuccess();
        var price = At(cottage).Entity.Machine[0][0].Loot.Value;
        // The part of the furnace's unpaid price that is in wood; Single throws if there is none.
        var fire = SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.UnpaidPrice.Single(static good => good.Type == MaterialType.Wood).Value;
        // Two levels fit above what the fire needs, and a third would take half its price out of
        // that. The check below counts on the first two costing the same.
        Wood.Value = fire + 2.5 * price;
        Open(cottage);
        _village.Run.Hold("Upgrade", 2);
        Assert.Equal((2, fire + 0.5 * price), (At(cottage).Save.Machines[0], Wood.Value));
        _village.Run.Hold("Upgrade", 2);
        // The second hold may use what was put by, and ends with the level that brings the first
        // bed.
        Assert.Equal(At(cottage).Entity.Machine[0].FindIndex(static level => level.HasRoom) + 1, At(cottage).Save.Machines[0]);
    }

    [Fact]
    public void A_hold_goes_on_past_every_step_that_can_be_paid()
    {
        At(Sawmill).Build!.BuildSuccess();
        var levels = At(Sawmill).Entity.Machine[LogCart];
        MaterialType Good(int level) => ((MaterialData)levels[level].Loot.Data!).Type;
        // Looks for a level with no Fill and a Progress above 1, between two levels paid in the
        // same good. The range leaves out the first and last entries so that both neighbours
        // exist.
        var step = Enumerable.Range(1, levels.Count - 2).First(level => levels[level] is { Fill: 0, Progress: > 1 } && Good(level - 1) == Good(level + 1));
        At(Sawmill).Save.Tier = At(Sawmill).Entity.Tier.Count;
        // The stock set below is twice the price of the three levels from here on, so they take
        // just half of it and the rule of the half can't stop the hold before the third.
        At(Sawmill).Save.Machines[LogCart] = step - 1;
        ((MaterialData)levels[step].Loot.Data!).Save.Value = 2 * levels.Skip(step - 1).Take(3).Sum(static level => level.Loot.Value);
        Open(Sawmill);
        _village.Run.Hold("Upgrade", 2);
        // The machine began at step - 1, so anything above step + 1 means that all three levels
        // were bought.
        Assert.True(At(Sawmill).Save.Machines[LogCart] > step + 1);
    }

    /// <summary>Logs were asked for, and the next tap took what the fire burns.</summary>
    [Fact]
    public void Whoever_goes_on_tapping_pays_with_no_other_good_before_he_could_read_it()
    {
        At(Canteen).Build!.BuildSuccess();
        var levels = At(Canteen).Entity.Machine[0];
        MaterialData Price(int level) => (MaterialData)levels[level].Loot.Data!;
        // The first level whose good differs from that of the level before. The machine is put one
        // below it, so the first tap still pays with the old good.
        var other = Enumerable.Range(1, levels.Count - 1).First(level => Price(level).Type != Price(level - 1).Type);
        At(Canteen).Save.Tier = At(Canteen).Entity.Tier.Count;
        At(Canteen).Save.Machines[0] = other - 1;
        (Price(other - 1).Save.Value, Price(other).Save.Value) = (1e6, 1e6);
        Open(Canteen);
        var button = ((UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0])._btnUpgrade.Object;
        // The place is read again for each tap, so the second one does hit the button. It buys
        // nothing only because the good has changed.
        for (var tap = 0; tap < 2; tap++) _village.Run.Tap(GameRun.PlaceOf(button)!.Value);
        Assert.Equal(other, At(Canteen).Save.Machines[0]);
        // After this pause the new price counts as read, and the same tap pays.
        _village.Run.Run(1);
        _village.Run.Tap(GameRun.PlaceOf(button)!.Value);
        Assert.Equal(other + 1, At(Canteen).Save.Machines[0]);
    }

    [Fact]
    public void A_hold_leaves_everybody_a_meal()
    {
        // In Warmwater better field tools are paid in suppers.
        const int tools = 1;
        _village.Dispose();
        _village = new(map: 3);
        var field = SOConstruction.Instance!.GetOnly(ConstructionType.GrowPotato)!;
        var potatoes = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Potato);
        (field.Save.Tier, field.Save.Machines[0]) = (field.Entity.Tier.Count, field.Entity.Machine[0].Count);
        // The third would leave a single one.
        potatoes.Value = 1 + field.Entity.Machine[tools].GetRange(0, 3).Sum(static level => ((MaterialData)level.Loot.Data!).Value);
        Open(field.Save.Id);
        var row = (UIUpgradeItemNormal)GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.Items[tools];
        _village.Run.Hold(GameRun.PlaceOf(row._btnUpgrade.Object)!.Value, 3);
        // After two levels the store would still pay for the third, with one potato over. It isn't
        // the price that ends the hold, and the hint has to name the meals.
        Assert.Equal((2, Localisation.Get("Machine/Meals", MaterialType.Potato.ToNameText())), (field.Save.Machines[tools], row._txtHint.Text));
    }

    [Fact]
    public void A_level_above_the_tier_shows_the_way_and_costs_nothing()
    {
        At(Sawmill).Build!.BuildSuccess();
        // The next level is the first that needs a tier above 0, while the building is still at 0.
        At(Sawmill).Save.Machines[BigSaw] = At(Sawmill).Entity.Machine[BigSaw].FindIndex(static level => level.Tier > 0);
        Wood.Value = 1e9;
        Open(Sawmill);
        // Sums up the whole store, so a payment in any good would show, not only one in wood.
        var before = DataManager.Save.MaterialProduct.Materials.Values.Sum(good => good.Value);
        var page = GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;
        _village.Run.Tap(GameRun.PlaceOf(((UIUpgradeItemNormalBase)page.Items[BigSaw])._btnUpgrade.Object)!.Value);
        Assert.Equal(before, DataManager.Save.MaterialProduct.Materials.Values.Sum(good => good.Value));
        // The tap has opened the tier in the same sheet, which is the way to the level.
        Assert.True(page.Tier is not null);
    }

    /// <summary>A sawmill that can grow at once.</summary>
    List<MaterialData> OfferTier(int tier = 0)
    {
        foreach (var building in SOConstruction.Instance!.All)
            if (building.Save.Lock) building.Build!.BuildSuccess();
        // The furnace is raised along with it: to tier 1 for the sawmill's first tier, and to its
        // own highest for a later one.
        SOConstruction.Instance.GetOnly(ConstructionType.Furnace)!.Save.Tier = tier == 0 ? 1 : SOConstruction.Instance.GetOnly(ConstructionType.Furnace)!.Entity.Tier.Count;
        At(Sawmill).Save.Tier = tier;
        At(Sawmill).Save.Machines[0] = At(Sawmill).Entity.Tier[tier].Level;
        // In these entries Value is the price and Save.Value the stock. Twice the price is in
        // store, so a second payment would go through if the game let it.
        foreach (var price in At(Sawmill).Entity.Tier[tier].Material) price.Save.Value = price.Value * 2;
        Open(Sawmill);
        return At(Sawmill).Entity.Tier[tier].Material;
    }

    [Fact]
    public void A_tier_is_paid_once_however_often_it_is_tapped()
    {
        var prices = OfferTier();
        _village.Run.TapTogether("UpgradeTier", "UpgradeTier");
        Assert.True(At(Sawmill).Save.IsInUpgrade);
        // Of 600 in store for a price of 300, one payment leaves 300, the price again; two would
        // leave nothing.
        Assert.All(prices, price => Assert.Equal(price.Value, price.Save.Value));
    }

    [Fact]
    public void The_line_about_a_tier_names_its_price_and_opens_what_begins_it()
    {
        var prices = OfferTier();
        // There is enough for everybody's soup, too.
        foreach (var price in prices) price.Save.Value += 1000;
        var page = GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;
        // Choosing a machine turns the tier back into a line, which is what the test wants to read
        // and tap.
        page.Choose(page.Items[BigSaw]);
        _village.Run.Run(0.6);
        Assert.All(prices, price => Assert.Contains(price.Value.Show(), _village.Run.Find<UIProgressUpgradeConstruction>()!._txtMissing.Text));
        _village.Run.Tap("Tier");
        // A tap on the line only opens the tier. The work begins, and is paid, with the second
        // button.
        Assert.False(At(Sawmill).Save.IsInUpgrade);
        _village.Run.Run(0.6);
        _village.Run.Tap("UpgradeTier");
        Assert.True(At(Sawmill).Save.IsInUpgrade);
        Assert.All(prices, price => Assert.Equal(price.Value + 1000, price.Save.Value));
    }

    [Fact]
    public void While_levels_are_bought_their_whole_price_counts_along()
    {
        At(Sawmill).Build!.BuildSuccess();
        Wood.Value = 1e6;
        Open(Sawmill);
        var row = (UIUpgradeItemNormalBase)GameScene.Instance!.Get<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.Items[BigSaw];
        _village.Run.Hold(GameRun.PlaceOf(row._btnUpgrade.Object)!.Value, 0.5);
        Assert.True(row._paid.IsActive);
        // The text adds up all levels of the hold, as it must equal everything that has left the
        // store. It begins with a true minus sign and not with a hyphen.
        Assert.StartsWith($"−{(1e6 - Wood.Value).Show()} ", row._txtPaid.Text);
        _village.Run.Run(2);
        Assert.False(row._paid.IsActive);
    }

    [Fact]
    public void Nothing_grows_beyond_its_highest_tier()
    {
        At(Sawmill).Build!.BuildSuccess();
        var highest = At(Sawmill).Entity.Tier.Count;
        At(Sawmill).Save.Tier = highest - 1;
        Open(Sawmill);
        var screen = GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;
        screen.UpgradeTier(isHighLight: true);
        // The save reaches the highest tier while the screen still offers one, so the button that
        // is already there has to refuse.
        At(Sawmill).Save.Tier = highest;
        screen.Tier!.Upgrade();
        Assert.Equal((highest, false), (At(Sawmill).Save.Tier, At(Sawmill).Save.IsUpgrading));
        // Whoever comes back to it from the hero who leads there is offered no further one.
        screen.ClearTier();
        screen.UpgradeTier(isHighLight: false);
        Assert.Null(screen.Tier);
    }

    [Fact]
    public void Work_is_finished_once_and_never_when_it_is_over_by_itself()
    {
        OfferTier();
        _village.Run.Tap("UpgradeTier");
        Gems.Value = 10;
        // The search can also return buttons that aren't shown, so the first active one is taken.
        var finish = Scenes.FindAll<UIButtonConsumeMaterial>().First(button => button.Object.IsActive);
        var price = finish.Data!.Value;
        // Over, but nobody has noticed yet.
        var end = At(Sawmill).Save.Time;
        // The end now lies a second in the past, but no time is run, so the game hasn't finished
        // the work. A click at that moment must cost nothing.
        At(Sawmill).Save.Time = _village.Run.UtcNow.AddSeconds(-1);
        finish.OnClick();
        Assert.Equal(10, Gems.Value);
        At(Sawmill).Save.Time = end;
        // With the old end back the work is running again. The first click pays, and the second
        // finds nothing left to finish.
        finish.OnClick();
        finish.OnClick();
        Assert.Equal(10 - price, Gems.Value);
        _village.Run.Run(0.1);
        Assert.Equal(1, At(Sawmill).Save.Tier);
    }

    /// <summary>However slow the second tap is.</summary>
    [Theory]
    [InlineData("Build", 1080, 1920), InlineData("Build", 1600, 900), InlineData("UpgradeTier", 1080, 1920), InlineData("UpgradeTier", 1600, 900), InlineData("UpgradeTier", 1600, 900, true)]
    public void Nothing_that_costs_gems_or_tickets_stands_where_a_work_was_begun(string button, int width, int height, bool isLast = false)
    {
        Screen.Window = new PlayArea(width, height).Window;
        if (button == "Build") OfferCanteen();
        else OfferTier(isLast ? At(Sawmill).Entity.Tier.Count - 1 : 0);
        // From the second village on there are tickets.
        DataManager.Save.MapNormal.ChangeMap(1);
        // The place is kept before the tap, as the button may be gone afterwards.
        var begun = PlaceOf(Scenes.FindAll<Button>().First(found => found.Name == button && found.Object.IsActive));
        _village.Run.Tap(begun.Center);
        _village.Run.Run(0.3);
        var ways = Scenes.FindAll<UIButtonConsume>().Where(static way => way.Object.IsActive).ToArray();
        // Also keeps the next check from passing on an empty list.
        Assert.Equal(2, ways.Length);
        Assert.All(ways, way => Assert.False(PlaceOf(way).Overlaps(begun)));

        // Takes the rectangle through its own matrix, so buttons under different parents can be
        // compared in one space.
        static Rect PlaceOf(Component shown) => shown.Object.Rect.Rect.Through(shown.Object.Rect.Matrix);
    }

    /// <summary>The furnace would go out: the player is asked, and may have spent the goods before he answers.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void Who_is_warned_pays_when_he_agrees_and_only_what_is_there(bool isStillThere)
    {
        var price = OfferCanteen();
        DataManager.Save.Furnace.SetState(FurnaceType.Normal);
        // Exactly the price is in store, so paying leaves nothing for the fire and the warning
        // comes up.
        Wood.Value = price;
        _village.Run.Tap("Build");
        // The tap alone has only asked; nothing may be taken before the answer.
        Assert.Equal(price, Wood.Value);
        if (!isStillThere) Wood.Value = price / 2;
        GameScene.Instance!.Get<UIWarningFurnace>()!.Yes();
        Assert.Equal(isStillThere, At(Canteen).Save.IsBuilding);
        // With half the price gone, agreeing begins nothing and takes nothing: the stock is
        // checked again at the answer.
        Assert.Equal(isStillThere ? 0 : price / 2, Wood.Value);
    }
}
