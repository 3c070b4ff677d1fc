/*
 * Plays the sheets for raising and building, the letters window and the signs above buildings, and
 * reads from their widgets what a player would see. xUnit makes a new instance for each case, so
 * the field starts a fresh Village before the body runs and Dispose ends it afterwards. The tests
 * reach the game through statics such as SOConstruction.Instance, DataManager.Save and
 * GameScene.Instance, which is why a test that wants another map disposes the running village
 * before it starts the next. Usually a test writes levels, tiers or stocks into the save, opens a
 * sheet through Open, lets game time run until the sheet has settled, and then taps or reads.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>
/// xUnit runs the classes of one collection one after another. StatisticTests bears the same name,
/// because both work on the same static game state and would disturb each other in parallel.
/// </summary>
[Collection("Game")]
public sealed class ScreenTests : IDisposable
{
    /// <summary>
    /// Ids as SOConstruction.Get takes them. They have to stay const, since
    /// A_sheet_counts_tiers_as_tasks_do matches Sawmill in a property pattern, and that accepts
    /// constants only.
    /// </summary>
    const int Furnace = 1, Sawmill = 2;

    /// <summary>
    /// Not readonly, because the tests that run on several maps put another village in its place,
    /// which Dispose then ends.
    /// </summary>
    Village _village = new();

    /// <summary>
    /// Both lookups are made anew at each use instead of being kept, so they also hold after a test
    /// has exchanged the village.
    /// </summary>
    static BaseConstruction At(int id) => SOConstruction.Instance!.Get(id)!;
    static MaterialData Wood => DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood);

    public void Dispose() => _village.Dispose();

    /// <summary>
    /// Goes the player's way, through a click on the building itself, so Press must be set. The 0.6
    /// seconds give the sheet time to appear before the caller looks for its widgets.
    /// </summary>
    void Open(int id)
    {
        At(id).Press!.Click();
        _village.Run.Run(0.6);
    }

    /// <summary>Whoever goes through them with the arrow raises one after the other without looking for the button.</summary>
    [Theory]
    [InlineData(0), InlineData(1), InlineData(2)]
    public void The_next_tier_is_begun_at_the_same_place_of_each_sheet(int map)
    {
        _village.Dispose();
        _village = new Village(map: map);
        foreach (var good in Enum.GetValues<MaterialType>()) DataManager.Save.MaterialProduct.GetMaterial(good).Value = 1e9;
        // Buildings 0, 3 and 6 keep the machine level they have, while 1, 2, 4 and 5 get the level
        // their next tier asks for. So the round meets sheets in both states.
        foreach (var (i, building) in SOConstruction.Instance!.All.Index())
        {
            if (building.Save.Lock) building.Build!.BuildSuccess();
            // Some can be raised, others wait for their machines.
            if (i % 3 > 0 && building.Entity.Machine.Count > 0 && building.UpgradeTier?.Entity is { } next) building.Save.Machines[0] = next.Level;
        }
        Open(SOConstruction.Instance.GetOnly(ConstructionType.Furnace)!.Save.Id);
        // Distances downwards from the arrow, by building id: Low is that of the button's lower
        // edge, High that of its upper edge. Low is therefore the larger number. Measuring from
        // the arrow makes sheets of different height comparable.
        var places = new Dictionary<int, (float Low, float High)>();
        var seen = new HashSet<int>();
        // Add returns false as soon as the arrow leads to a building that was seen before, which
        // ends the round without knowing how many there are.
        while (seen.Add(GameScene.Instance!.Get<UIUpgradeConstruction>()!.Construction.Save.Id))
        {
            var buttons = Scenes.FindAll<Button>().FindAll(static button => button.Object.IsActive);
            var head = LessonRoom.Seen(buttons.Find(static button => button.Name == "NextBuilding")!.Object);
            // A button counts by its name or, with the component, only if its image isn't fully
            // transparent. seen.Last() is the id just added, as a HashSet from which nothing is
            // removed is walked in the order of adding.
            foreach (var button in buttons)
                if (button.Name == "UpgradeTier" || button.Object.Get<UIButtonUpgradeConstruction>() is { image.Color.A: > 0 })
                    places[seen.Last()] = (head.Y - LessonRoom.Seen(button.Object).Y, head.Y - LessonRoom.Seen(button.Object).Top);
            _village.Run.Tap("NextBuilding");
            _village.Run.Run(0.2);
        }
        // A round in which hardly any sheet offers a tier would prove nothing, and Min throws on
        // an empty sequence.
        Assert.True(places.Count > 4);
        // The smallest Low minus the largest High is the height of the strip that all buttons
        // share. With buttons at 100 to 180 and at 110 to 190 that is 180 - 110 = 70, which is
        // enough. A finger held in this strip hits the button on each sheet.
        Assert.True(places.Values.Min(static place => place.Low) - places.Values.Max(static place => place.High) > 60, string.Join(" ", places));
    }

    [Theory]
    [InlineData(1), InlineData(2)]
    public void Letters_open_without_an_error_also_when_there_is_only_one(int letters)
    {
        // Ids count up from 4, so two letters get 4 and 5 and don't collide.
        DataManager.Save.MailReward.Cache([.. Enumerable.Range(4, letters).Select(static id => new MailRewardItemSave { Id = id, Title = "Hello", Content = "Here we are." })]);
        GameScene.Instance!.Show<UIMailReward>();
        _village.Run.Run(0.5);
        Assert.Empty(_village.Run.Errors);
    }

    [Fact]
    public void Whoever_finds_his_only_letter_open_has_read_it()
    {
        var box = DataManager.Save.MailReward;
        // Emptied first, so that the letter with id 7 is surely the only one.
        box.Items.Clear();
        box.Cache([new() { Id = 7, Title = "Hello", Content = "Here we are." }]);
        Assert.True(box.IsWaiting);
        GameScene.Instance!.Show<UIMailReward>();
        // No time runs between Show and this line: the letter has to count as read at once,
        // without a tap on it.
        Assert.False(box.IsWaiting);
        _village.Run.Tap(Localisation.Get("Mail/DeleteAll"));
        Assert.Empty(box.Items);
    }

    /// <summary>Below the figures stands what they are of, unless a new place for somebody comes soon.</summary>
    [Fact]
    public void A_machine_never_says_two_things_in_one_line()
    {
        if (At(Sawmill).Save.Lock) At(Sawmill).Build!.BuildSuccess();
        SettledVillage.Staff();
        // Has to be set before the sheet opens. At this level the row has a job to announce, which
        // is the case where a second line could slip into the reward text.
        At(Sawmill).Save.Machines[0] = 3;
        Open(Sawmill);
        _village.Run.Run(1);
        var saw = (UIUpgradeItemAutumn)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0];
        Assert.Contains("+1 job", saw.txtBonus.Text);
        Assert.DoesNotContain('\n', saw._txtReward.Text);
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Every_building_has_a_screen_that_leads_to_the_next(int map)
    {
        // The field has already started a village on map 0, so only the other maps need a new one.
        if (map > 0)
        {
            _village.Dispose();
            _village = new Village(map: map);
        }
        // The round reads UIUpgradeConstruction, the sheet of buildings that stand, so no plot may
        // be left.
        foreach (var building in SOConstruction.Instance!.All)
            if (building.Save.Lock) building.Build!.BuildSuccess();
        Open(SOConstruction.Instance.GetOnly(ConstructionType.Furnace)!.Save.Id);
        var seen = new HashSet<int>();
        while (seen.Add(GameScene.Instance!.Get<UIUpgradeConstruction>()!.Construction.Save.Id))
        {
            _village.Run.Tap("NextBuilding");
            _village.Run.Run(0.1);
        }
        Assert.True(seen.Count > 10);
        Assert.Empty(_village.Run.Errors);
    }

    [Fact]
    public void The_bars_of_a_building_dont_begin_where_those_of_the_one_before_stood()
    {
        foreach (var id in new[] { Sawmill, 3 }) At(id).Build!.BuildSuccess();
        // Gives the sawmill's bars something to show, which the next sheet could wrongly take
        // over.
        At(Sawmill).Save.Machines[0] = 5;
        Open(Sawmill);
        // Shown directly and not through Open, so that no time runs before the bars are read. A
        // bar that only slides back to zero from the sawmill's filling would be caught here.
        At(3).UpgradeTier!.Show();
        var sheet = _village.Run.Find<UIUpgradeConstructionMain>()!;
        // Makes sure first that the sheet has changed to building 3 and that its level is 0, since
        // only then is an empty bar the right answer.
        Assert.Equal((At(3), 0), (sheet.Construction, At(3).Save.Machines[0]));
        Assert.Equal((0, 0), (((UIUpgradeItemAutumn)sheet.Items[0]).imgProgress.Fill!.FillAmount, _village.Run.Find<UIProgressUpgradeConstruction>()!.fill.Fill!.FillAmount));
    }

    [Fact]
    public void Who_lacks_what_nobody_makes_yet_reads_which_workshop_he_needs_and_is_led_there()
    {
        // Tier 1 and level 30 bring the sawmill to a step that needs a good nobody makes. The same
        // hint then passes through three stages: the furnace is too small, the workshop isn't
        // built, the workshop has no workers.
        foreach (var id in new[] { Sawmill, 3, 5 }) At(id).Build!.BuildSuccess();
        (At(Sawmill).Save.Tier, At(Sawmill).Save.Machines[0]) = (1, 30);
        Open(Sawmill);
        // Nobody finds a plot for a workshop that the fire has yet to open.
        var far = (UIUpgradeItemAutumn)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0];
        // The text holds no-break spaces, which would make it differ from the literal although it
        // looks the same.
        Assert.Equal("Needs Furnace, tier 3", far._txtLater.Text.Replace('\u00A0', ' '));
        Assert.Equal((false, false), (far._saved.Object.Active, far._objBonus.Active));
        // The hint is tapped by place, not by text: its own rectangle is carried through its
        // matrix and the centre of the result is hit.
        _village.Run.Tap(far._later.Rect.Rect.Through(far._later.Rect.Matrix).Center);
        _village.Run.Run(0.6);
        Assert.Equal(At(Furnace), GameScene.Instance!.Get<UIUpgradeConstruction>()!.Construction);
        // The tap has led to the furnace, so the sawmill's sheet has to be opened again and its
        // row fetched anew.
        Open(Sawmill);
        var saw = (UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0];
        // The fire grows while the player reads that it has to.
        for (var tier = 0; tier < 2; tier++) At(Furnace).UpgradeTier!.UpgradeSuccess();
        // The sheet was neither opened again nor given time after the two furnace tiers, so the
        // row has to follow the change by itself.
        Assert.Equal((true, true, "Needs Stone Pit"), (saw._saved.Object.Active, saw._later.Active, saw._txtLater.Text));
        _village.Run.Tap(saw._later.Rect.Rect.Through(saw._later.Rect.Matrix).Center);
        _village.Run.Run(0.6);
        // A workshop that doesn't stand yet opens the sheet for building. Further down, once it
        // stands, the same hint leads to UIUpgradeConstruction instead.
        var quarry = GameScene.Instance.Get<UIBuildConstruction>()!.Construction;
        Assert.Equal("Stone Pit", BuildText.Name(quarry.Entity));
        // Once it stands, somebody has to work there.
        quarry.Build!.BuildSuccess();
        Open(Sawmill);
        saw = (UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0];
        Assert.Equal("Send villagers", saw._txtLater.Text);
        _village.Run.Tap(saw._later.Rect.Rect.Through(saw._later.Rect.Matrix).Center);
        _village.Run.Run(0.6);
        Assert.Same(quarry, GameScene.Instance.Get<UIUpgradeConstruction>()!.Construction);
    }

    [Fact]
    public void The_fire_is_switched_on_and_off_and_burns_nothing_that_isnt_there()
    {
        DataManager.Save.Tutorial.Complete.Add(Lesson.ColdEvening);
        Open(Furnace);
        // Each row is stock, fire tapped and state expected, and starts from the state the row
        // before has left, so the order matters. Off is below Normal and Normal below Boost. Row
        // four goes from Boost to Normal through the switch of the boost fire; the last goes from
        // Boost straight to Off, because the switch of the normal fire puts out both. Row three
        // taps Boost with an empty store while it is lit, and nothing may change.
        foreach (var (stock, tapped, state) in new[]
        {
            (100, FurnaceType.Normal, FurnaceType.Normal), (100, FurnaceType.Boost, FurnaceType.Boost), (0, FurnaceType.Boost, FurnaceType.Boost), (100, FurnaceType.Boost, FurnaceType.Normal),
            (100, FurnaceType.Normal, FurnaceType.Off), (100, FurnaceType.Boost, FurnaceType.Boost), (100, FurnaceType.Normal, FurnaceType.Off),
        })
        {
            Wood.Value = stock;
            var before = DataManager.Save.Furnace.State;
            var isOut = before == FurnaceType.Off;
            // Only its own switch makes a fire smaller.
            if (state < before)
            {
                // A tap on the label must leave a burning fire as it is; only the tap on the
                // switch that follows may lower it. Item 1 is the boost fire, item 0 the normal
                // one.
                _village.Run.Tap(Localisation.Get($"Fires/{tapped}"));
                Assert.Equal(before, DataManager.Save.Furnace.State);
                var fires = _village.Run.Find<UIUpgradeConstructionMain>()!.Items;
                _village.Run.Tap(LessonRoom.Seen(((UIUpgradeItemFurnace)fires[tapped == FurnaceType.Boost ? 1 : 0])._objToggle.Object).Center);
            }
            else _village.Run.Tap(Localisation.Get(isOut && tapped == FurnaceType.Normal ? "Fires/Light" : $"Fires/{tapped}"));
            // Stock and tapped fire stand on both sides only so that a failure names the row it
            // belongs to.
            Assert.Equal((stock, tapped, state), (stock, tapped, DataManager.Save.Furnace.State));
            _village.Run.Run(0.5);
        }
    }

    [Fact]
    public void The_fires_answer_again_after_a_look_at_the_next_tier()
    {
        Wood.Value = 1000;
        ((FurnaceConstruction)At(Furnace)).Toggle(FurnaceType.Normal);
        Open(Furnace);
        var sheet = _village.Run.Find<UIUpgradeConstructionMain>()!;
        // Looks at the next tier and returns with ClearTier, with time in between so that the rows
        // are really exchanged. The taps below then meet rows that have been brought back.
        sheet.UpgradeTier(false);
        _village.Run.Run(0.2);
        sheet.ClearTier();
        _village.Run.Run(0.2);
        // Read only after the return, so that nothing but the tap on Boost can explain a different
        // text.
        var before = ((UIUpgradePanelFurnace)sheet.Panel!).txtEnergy.Text;
        _village.Run.Tap(Localisation.Get("Fires/Boost"));
        _village.Run.Run(1);
        // Boost burns on top of the normal fire, so both switches have to be on.
        Assert.Equal([true, true], sheet.Items.Cast<UIUpgradeItemFurnace>().Select(static fire => fire._objToggle.IsOn));
        Assert.NotEqual(before, ((UIUpgradePanelFurnace)sheet.Panel!).txtEnergy.Text);
    }

    [Fact]
    public void What_the_next_tier_promises_stays_while_the_machine_is_raised_for_it()
    {
        var sawmill = At(Sawmill);
        sawmill.Build!.BuildSuccess();
        Wood.Value = 1e6;
        Open(Sawmill);
        var promise = _village.Run.Find<UIProgressUpgradeConstruction>()!._txtTier;
        // What is made now grows meanwhile.
        string Promised() => promise.Text.Split(", now")[0];
        // Only the part before ", now" is compared; if that isn't in the text, Split returns it
        // whole.
        var before = Promised();
        _village.Run.Hold(Harness.GameRun.PlaceOf(_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0].GetInChildren<ButtonLongPressListener>()!.Object)!.Value, 0.8);
        // Unless the hold has really raised the machine, an unchanged promise would prove nothing.
        Assert.True(sawmill.Save.Machines[0] > 1);
        _village.Run.Run(1);
        Assert.Equal(before, Promised());
    }

    /// <summary>
    /// Presses the first row's button for so many seconds and returns the row, so that the caller
    /// can read its state afterwards. An upgrade sheet must be open, and its first item must be a
    /// UIUpgradeItemNormalBase.
    /// </summary>
    UIUpgradeItemNormalBase Hold(double seconds = 4)
    {
        var row = (UIUpgradeItemNormalBase)_village.Run.Find<UIUpgradeConstructionMain>()!.Items[0];
        _village.Run.Hold(Harness.GameRun.PlaceOf(row._btnUpgrade.Object)!.Value, seconds);
        return row;
    }

    [Fact]
    public void A_held_button_goes_on_as_long_as_it_can_be_paid()
    {
        Wood.Value = 1e6;
        Open(Home.Save.Id);
        var price = Hold(0).MaterialRequire!;
        // Value on the price is what is asked, Save.Value what is in store. Four and a half prices
        // run out while the finger is still down, so the raising has to stop by itself at level 5.
        price.Save.Value = 4.5 * price.Value;
        var row = Hold();
        Assert.Equal((5, false), (Home.Save.Machines[0], row.IsEnough));
        Assert.True(row._saving.Active);
    }

    static BaseConstruction Home => SOConstruction.Instance!.Get(ConstructionType.Generator).First(static home => !home.Save.Lock);

    [Fact]
    public void Buttons_stay_where_they_are_when_a_machine_has_to_wait_for_its_building()
    {
        var sawmill = At(Sawmill);
        sawmill.Build!.BuildSuccess();
        // One below the first level that asks for a tier: if that is index 10, the machine starts
        // at 9. The hold thus reaches the limit while the button is pressed. Some level has to ask
        // for a tier, as FindIndex would give -1 otherwise.
        sawmill.Save.Machines[0] = sawmill.Entity.Machine[0].FindIndex(static level => level.Tier > 0) - 1;
        ((MaterialData)sawmill.UpgradeMachine!.GetConsume(0)!.Data!).Save.Value = 1e9;
        Open(Sawmill);
        var sheet = _village.Run.Find<UIUpgradeConstructionMain>()!._bodyUpgrade;
        var height = sheet.Size.Y;
        Assert.True(Hold().IsRequireTier);
        _village.Run.Run(0.5);
        Assert.Equal(height, sheet.Size.Y);
    }

    /// <summary>A building for which only the goods are missing isn't done yet.</summary>
    [Fact]
    public void A_building_is_at_its_best_when_nothing_is_left_to_raise()
    {
        var sawmill = At(Sawmill);
        sawmill.Build!.BuildSuccess();
        sawmill.Save.Tier = sawmill.Entity.Tier.Count;
        foreach (var (machine, levels) in sawmill.Entity.Machine) sawmill.Save.Machines[machine] = levels.Count;
        Open(Sawmill);
        Assert.True(_village.Run.Find<UIUpgradeConstructionMain>()!._best.Active);
        // One level of the second machine is left and its good is out of stock. The sign for the
        // best building has to go, although nothing can be paid at the moment.
        sawmill.Save.Machines[1]--;
        ((MaterialData)sawmill.UpgradeMachine!.GetConsume(1)!.Data!).Save.Value = 0;
        Open(Sawmill);
        Assert.False(_village.Run.Find<UIUpgradeConstructionMain>()!._best.Active);
    }

    /// <summary>Also at the top, where nothing more can be raised.</summary>
    [Fact]
    public void A_sheet_counts_tiers_as_tasks_do()
    {
        At(Sawmill).Build!.BuildSuccess();
        var rows = DataManager.Base.Map.Data.Mission!.Data;
        // Keeps the positions and not the rows, since MissionSave finds its task by index.
        var asked = Enumerable.Range(0, rows.Count).Where(i => rows[i].Mission is { Type: RequireType.UpgradeTier, Data: UpgradeConstructionData { Construction: Sawmill } }).ToArray();
        Assert.NotEmpty(asked);
        // Runs up to and including Tier.Count, the state in which no further tier is left.
        for (var tier = 0; tier <= At(Sawmill).Entity.Tier.Count; tier++)
        {
            At(Sawmill).Save.Tier = tier;
            Open(Sawmill);
            var level = GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.txtLevel.Text;
            // The label is a word, a space and the number, so the second part is the tier shown.
            var shown = int.Parse(level.Split(' ')[1]);
            foreach (var index in asked)
            {
                var task = new MissionSave { Index = index };
                task.UpdateProcess(0);
                // Tasks count tiers from 0 and the sheet from 1. A task with Tier 1 must be
                // complete from the moment the sheet shows 2, and not at 1.
                Assert.Equal(shown > ((UpgradeConstructionData)rows[index].Mission.Data!).Tier, task.State == MissionState.Complete);
            }
        }
    }

    /// <summary>The furnace has a sheet of its own, so both are exchanged while they move.</summary>
    [Fact]
    public void A_sheet_that_slides_in_arrives_whatever_the_player_taps_meanwhile()
    {
        At(Sawmill).Build!.BuildSuccess();
        Open(Sawmill);
        var body = GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;
        // Taken after Open has let the sheet come to rest. The motion is then started again and
        // broken off twice after a tenth of a second, and the sheet must still end at exactly this
        // place.
        var rest = body._bodyUpgrade.AnchoredPosition;
        body.ShowMotion();
        _village.Run.Run(0.1);
        At(Furnace).Press!.Click();
        _village.Run.Run(0.1);
        Open(Sawmill);
        Assert.Equal(rest, body._bodyUpgrade.AnchoredPosition);
    }

    [Fact]
    public void The_sheet_of_a_new_home_tells_who_comes_and_counts_the_stock_only_while_it_is_too_small()
    {
        var home = SOConstruction.Instance!.Get(ConstructionType.Generator).First(static home => home.Save.Lock && home.NextPrice.Count > 0);
        var price = home.NextPrice[0];
        foreach (var part in home.NextPrice) part.Save.Value = 1e9;
        GameScene.Instance!.Show<UIBuildConstruction>(home);
        _village.Run.Run(0.5);
        string Told() => Scenes.FindAll<UIRequireMaterial>().First(line => line.Object.IsActive && line.Material.Data?.Type == price.Type).TxtContent.Text;
        Assert.DoesNotContain("/", Told());
        // One less than the price is the smallest lack there can be, and it has to bring back the
        // count with the slash.
        price.Save.Value = price.Value - 1;
        _village.Run.Run(0.1);
        Assert.Contains("/", Told());

        var told = _village.Run.Find<UIBuildConstructionMain>()!._txtPeople;
        Assert.True(told.Object.IsActive);
        home.Build!.BuildSuccess();
        _village.Run.Run(1);
        // The promise was made while the home was a plot. Which workers have it as their
        // GeneratorConstruction can be counted only now that it stands.
        Assert.Equal(told.Text, $"+{DataManager.Save.Worker.Dictionary.Values.Count(worker => worker.GeneratorConstruction == home.Save.Id)}");
    }

    [Fact]
    public void A_plot_promises_the_same_in_any_cold_and_on_every_page()
    {
        var (plot, cold) = (At(Sawmill), Assets.Get<SOTemperature>());
        var told = NextWork.Gain(plot);
        // Takes half of the stat's present value away, so a gain that is reckoned with the cold
        // would no longer match the text read before.
        cold.Flat(StatType.Profit, 0, -0.5 * cold.GetStat(StatType.Profit));
        Assert.Equal(told, NextWork.Gain(plot));
        GameScene.Instance!.Show<UIBuildConstruction>(plot);
        // The space after the number matters: without it a sheet that says 1 would also match a
        // text that begins with +12.
        Assert.StartsWith($"+{_village.Run.Find<UIBuildConstructionMain>()!._product.txtValue!.Text} ", told, StringComparison.Ordinal);
    }

    /// <summary>A finger on its way to it would hit what lies behind.</summary>
    [Fact]
    public void The_sheet_of_a_plot_closes_at_the_same_place_when_building_has_begun()
    {
        foreach (var price in At(Sawmill).NextPrice) price.Save.Value = 1e9;
        GameScene.Instance!.Show<UIBuildConstruction>(At(Sawmill));
        _village.Run.Run(0.5);
        var close = Scenes.FindAll<Button>().First(static button => button.Object is { Name: "Close", IsActive: true }).Object;
        var place = close.Transform.Position;
        _village.Run.Find<UIBuildConstructionMain>()!.Build();
        _village.Run.Run(0.5);
        // IsBuilding shows that work has really begun; otherwise the button would trivially have
        // stayed in place.
        Assert.Equal((true, place), (At(Sawmill).Save.IsBuilding, close.Transform.Position));
    }

    [Fact]
    public void A_plot_that_waits_for_builders_alone_says_so()
    {
        SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.Save.Tier = 4;
        var plots = SOConstruction.Instance.All.Where(static place => place.Save.Lock && UtilityHelper.IsBuild(place.Build!.BuildRequire)).ToList();
        var works = Assets.Get<SOConstructionProgress>();
        // Keeps all builders busy. Each plot that is begun leaves the list, so plots[0] is
        // afterwards one that could be built but for them. There must be more such plots than
        // builders, or the index fails.
        while (!works.IsMaxProgress)
        {
            plots[0].Build!.Build();
            plots.RemoveAt(0);
        }
        GameScene.Instance!.Show<UIBuildConstruction>(plots[0]);
        _village.Run.Run(0.5);
        var told = _village.Run.Find<UIBuildConstructionMain>()!._txtRequireBuild;
        Assert.True(told.Object.IsActive);
        Assert.StartsWith("Builders are free in", told.Text, StringComparison.Ordinal);
    }

    [Theory, InlineData(3, true), InlineData(30, false)]
    public void Whoever_presses_a_moment_before_a_builder_is_free_has_him_begin(int seconds, bool isAwaited)
    {
        foreach (var good in Enum.GetValues<MaterialType>()) DataManager.Save.MaterialProduct.GetMaterial(good).Value = 1e9;
        SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!.Save.Tier = 4;
        var plots = SOConstruction.Instance.All.Where(static place => place.Save.Lock && UtilityHelper.IsBuild(place.Build!.BuildRequire)).ToList();
        var works = Assets.Get<SOConstructionProgress>();
        for (; !works.IsMaxProgress; plots.RemoveAt(0)) plots[0].Build!.Build();
        // Sets the end of one running work, which decides the case. With 3 seconds the press is
        // remembered and the plot begins by itself; with 30 the window about the works in progress
        // opens and nothing begins.
        SOConstruction.Instance.All.First(static place => place.Save.IsInBuild).Save.Time = _village.Run.UtcNow.AddSeconds(seconds);
        GameScene.Instance!.Show<UIBuildConstruction>(plots[0]);
        _village.Run.Run(0.5);
        _village.Run.Find<UIBuildConstructionMain>()!.Build();
        _village.Run.Run(seconds);
        Assert.Equal((isAwaited, !isAwaited), (plots[0].Save.IsBuilding, GameScene.Instance.IsShow<UIInfoProgressConstruction>()));
    }

    /// <summary>Halves go to the even number, and nothing is free.</summary>
    [Theory]
    [InlineData(12.5, 12), InlineData(13.5, 14), InlineData(0.1, 1)]
    public void Gems_for_finishing_follow_the_minutes_that_are_left(double worth, double gems)
    {
        At(Sawmill).Build!.Build();
        // Turns the wanted number of gems back into minutes left. Worth 12.5 gives 12, 13.5 gives
        // 14, and 0.1 would round to 0 but costs 1. No time runs before the price is read, so the
        // minutes are still whole.
        At(Sawmill).Save.Time = _village.Run.UtcNow.AddMinutes(worth * DataManager.Live.Config.Time_MinutesToGem);
        GameScene.Instance!.Show<UIBuildConstruction>(At(Sawmill));
        Assert.Equal(gems, Scenes.FindAll<UIButtonConsumeMaterial>().First(button => button.Object.IsActive).Data!.Value);
    }

    [Fact]
    public void The_most_urgent_wish_stands_above_a_building()
    {
        At(Sawmill).Build!.BuildSuccess();
        var sign = At(Sawmill).Ui!;
        // Takes the first wish in the array that is raised, so the array's order is the order of
        // urgency. Without any wish the name is empty.
        string First() => Array.Find(sign.notifications, wish => wish.IsNotification)?.NameIcon ?? "";
        Assert.Equal("AssignWorker", First());
        while (Assets.Get<SOWorker>().GetFree() is { } free && At(Sawmill).FindAvailable() >= 0) At(Sawmill).InviteActor(free, -1);
        Assert.Equal("New", First());
        Wood.Value = 0;
        // With no wood left and the sheet looked at, "New" is gone and the next wish in line
        // shows.
        Open(Sawmill);
        Assert.Equal("NewWorker", First());
        // What can't be paid at once waits for a canteen, which gives work for less.
        Assert.False(sign.posBubble.Active);
        // Opens the places by hand, so that no level ahead has a new one to promise and the last
        // wish disappears.
        foreach (var place in At(Sawmill).Save.Positions) place.Lock = false;
        At(Sawmill).UpgradeMachine!.Upgrade(0);
        Assert.Equal("", First());
        Assert.True(sign.posLevel.Active && !sign.posBubble.Active);
    }

    /// <summary>More beds come with a level further on, which no bubble says: the name stays.</summary>
    [Fact]
    public void A_building_whose_wish_can_wait_keeps_its_name()
    {
        var sign = SOConstruction.Instance!.Get(ConstructionType.Generator)[0].Ui!;
        Assert.Equal("NewWorker", Array.Find(sign.notifications, static wish => wish.IsNotification)!.NameIcon);
        Assert.True(sign.posLevel.Active && !sign.posBubble.Active);
    }
}
