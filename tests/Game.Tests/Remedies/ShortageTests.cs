/*
 * Puts villages short of goods, workers, beds, warmth or elixir and checks what advice the game
 * gives and where following it leads. A test first shapes the save and the buildings, then opens
 * the popup through GetMore.Open or asks NextJob and Solutions directly, and where a way is
 * followed it looks at the scene afterwards. Save, scene and buildings are reached through static
 * instances, so a village or run must be created before they are touched, and it is disposed when
 * the test ends. Stocks such as 1e6 or 1e9 take a good out of the question, so that only the
 * shortage under test decides.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Whatever is missing, the game knows a way to it, and "Go" arrives there.</summary>
[Collection("Game")]
public class ShortageTests
{
    /// <summary>
    /// Looked up at each use, so it follows whichever village the running test has created. Kept in
    /// a static field, it could outlive that village and point into an earlier test's.
    /// </summary>
    static SOConstruction Buildings => SOConstruction.Instance!;
    static GameScene Scene => GameScene.Instance!;
    /// <summary>
    /// Takes the whole price, not only the missing part; the popup works out for itself what is
    /// lacking. The tests that use it look at the scene rather than at the returned value.
    /// </summary>
    static bool Lack(params LootData[] price) => GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, price));

    /// <summary>
    /// One rope walk goes through three states: not built, being built, and standing without
    /// workers. The same price is asked for in each, so a change in the rows comes from the
    /// building alone.
    /// </summary>
    [Fact]
    public void A_missing_good_leads_to_the_workshop_that_isn_t_built_yet_and_then_to_whoever_leads_it()
    {
        using var village = new Village(map: 1);
        var ropeWalk = Buildings.GetOnly(ConstructionType.RopeMaking)!;
        Lack(new LootData("Material;Rope;100"));
        var popup = Scene.View<UIGetMore>()!;
        // Assert.Single also proves that no second row is offered while the rope walk isn't there.
        Assert.Equal(Localisation.Get("Build x", BuildText.Name(ropeWalk.Entity)), Assert.Single(popup.Rows).description.Text);
        // Nobody makes any yet, however much time is skipped.
        Assert.DoesNotContain(popup._panels, static panel => panel.Object.Active);
        popup.Rows[0].Go();
        village.Run.Run(0.3);
        // Other houses may have to come first.
        Assert.Equal((false, true), (popup.IsShow, Scene.IsShow<UIBuildConstruction>()));
        // The sheet opened by Go has to be gone before the next request, or it would still lie
        // over the village.
        Scene.Hide<UIBuildConstruction>();

        // Only the flag is set, with no price paid and no time running. The row then tells that
        // the work has begun and its button is off, because there is nothing left to tap for.
        ropeWalk.Save.IsBuilding = true;
        Lack(new LootData("Material;Rope;100"));
        Assert.Equal((Localisation.Get("Missing/Begun", BuildText.Name(ropeWalk.Entity)), false), (popup.Rows[0].description.Text, popup.Rows[0].BtnGo.Active));
        popup.Hide();

        // Finishes the building at once. Nobody is put to work in it, which is what the next rows
        // depend on.
        ropeWalk.Build!.BuildSuccess();
        // The second expected text is read from the last row itself, so this comparison fixes the
        // first row's words and the number of rows, two. What the second row offers is checked by
        // the next assertion.
        Lack(new LootData("Material;Rope;100"));
        // Whoever leads an empty workshop is of less use than somebody who works there.
        Assert.Equal([Localisation.Get("Missing/Nobody", MaterialType.Rope.ToNameText()), popup.Rows[^1].description.Text], popup.Rows.Select(static row => row.description.Text));
        Assert.Equal(ropeWalk.Entity.Hero, Assert.IsType<HeroFragmentData>(Assert.Single(popup.Rows[1]._uiReward.ListItems).Shown).Hero);
        // No panel was active while the rope walk was missing; now exactly one is, and it is the
        // time machine.
        Assert.True(Assert.Single(popup._panels, static panel => panel.Object.Active) is SolutionTimeMachine);
        // The leader's row leads to the sheet of the very building he leads, not to a list of
        // heroes.
        popup.Rows[1].Go();
        village.Run.Run(0.3);
        Assert.Equal((false, ropeWalk), (popup.IsShow, Scene.View<UIUpgradeConstruction>()!.Construction));
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>"Each win: a piece, maybe Dunya's", and then a single fight paid 124 of them.</summary>
    [Fact]
    public void Who_lacks_pieces_is_sent_to_the_fight_that_pays_them_or_promised_none()
    {
        const int dunya = 28;
        using var village = new Village(map: 1);
        // A function and not a value, because the answer depends on the map in the save, which is
        // changed between the two questions.
        string Promised() => PiecesAt.Fights(new HeroFragmentData { Hero = dunya, Rarity = Rarity.Epic, Value = 1 });
        // The village is on map 1, and the promised battle must lie on a map from 2 to 8. Any
        // battle number after the dash will do.
        Assert.Matches("^For Dunya: win battle [2-8]-[0-9]+$", Promised());
        // One past the final map there is no fight left that could pay, so the promise must be
        // empty instead of naming a battle that can't be reached.
        DataManager.Save.BattleMap.Map = DataManager.Base.BattleMap.FinalMap + 1;
        Assert.Equal("", Promised());
    }

    /// <summary>A house may cost twenty times as much as the one before. Nobody should wait for its price who could have better saws for a few logs.</summary>
    [Fact]
    public void The_sheet_of_a_dear_house_says_what_brings_its_logs_sooner_until_they_are_there()
    {
        using var village = new Village(map: 2);
        // The pattern wants a locked plot whose next price is a single good of more than 5000.
        // With a second good in the price, the sheet could have another shortage to talk about.
        var house = Buildings.Get(ConstructionType.Generator).Find(static plot => plot.Save.Lock && plot.NextPrice is [{ Value: > 5000 }])!;
        var logs = house.NextPrice.Single(static price => price.Type == MaterialType.Wood);
        var sawmill = Buildings.GetOnly(ConstructionType.WoodCutter)!;
        // Everything but the logs is cleared out of the way: the sawmill stands, what its first
        // machine consumes is plentiful, and the furnace has the tier that the house requires.
        // Leave one of these out and the sheet may name that obstacle instead of the saw.
        sawmill.Build!.BuildSuccess();
        ((MaterialData)sawmill.UpgradeMachine!.GetConsume(0)!.Data!).Save.Value = 1e6;
        Buildings.GetOnly(ConstructionType.Furnace)!.Save.Tier = house.Build!.BuildRequire!.Tier;
        // One log short is the closest case in which the advice must still appear.
        logs.Save.Value = logs.Value - 1;
        house.Build!.Show();
        village.Run.Run(1);
        var words = Scene.View<UIBuildConstruction>()!.GetEngine<UIBuildConstructionMain>()!._txtWho;
        Assert.Equal("Upgrade Big Saw first, for more Logs", words.Text);
        // Exactly the price counts as enough. The sheet stays open and isn't shown again, so its
        // words must follow the stock by themselves within half a second.
        logs.Save.Value = logs.Value;
        village.Run.Run(0.5);
        Assert.Equal("", words.Text);
    }

    /// <summary>In the villagers' window one sees already who works where, and only beds are offered.</summary>
    [Fact]
    public void Nobody_is_asked_who_shall_change_places_where_nobody_can()
    {
        using var village = new LivingVillage(4, 2);
        SettledVillage.Staff();
        Scene.Show<UIWorkerManagement>();
        village.Run.Run(1);
        // The villagers' window is still open and no building is named, so the popup speaks of
        // beds only. The second request differs in both respects: the window is closed and the
        // sawmill is what lacks somebody.
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughVillager, null));
        Assert.Equal(Localisation.Get("Missing/AllBusyBed"), Scene.View<UIGetMore>()!._says._words.Text);
        Scene.Hide<UIGetMore>();
        Scene.Hide<UIWorkerManagement>();
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughVillager, Buildings.GetOnly(ConstructionType.WoodCutter)));
        Assert.Equal(Localisation.Get("Missing/AllBusy"), Scene.View<UIGetMore>()!._says._words.Text);
    }

    /// <summary>
    /// With two goods missing, both stand in the price list under a general sentence. When one is
    /// left the list becomes empty, not one entry long, and the sentence itself names the good and
    /// its amount.
    /// </summary>
    [Fact]
    public void Of_several_missing_goods_the_last_is_told_in_words_once_the_others_are_there()
    {
        using var village = new Village(map: 1);
        Lack(new LootData("Material;Rope;100"), new LootData("Material;Wood;100000"));
        var popup = Scene.View<UIGetMore>()!;
        Assert.Equal((2, Localisation.Get("Missing/Still")), (popup._price.Count, popup._says._words.Text));
        // Pays in the whole amount of wood while the popup is open, so the popup has to notice the
        // change in the next moments without being opened again.
        DataManager.Save.MaterialProduct.Increase(new MaterialData { Type = MaterialType.Wood, Value = 100000 });
        village.Run.Run(0.1);
        Assert.Equal((0, Localisation.Get("Missing/Need", "100", MaterialType.Rope.ToNameText())), (popup._price.Count, popup._says._words.Text));
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Whoever_lacks_a_good_reads_when_the_village_will_have_made_it()
    {
        using var village = new LivingVillage(12, 1);
        var (made, used) = (Assets.Get<SOConstructionTrackingProduction>(), Assets.Get<SOConstructionTrackingConsumption>());
        // Full stores keep the makers from standing still for want of what they work with, which
        // would spoil the expected time.
        foreach (var stock in DataManager.Save.MaterialProduct.Materials.Values) stock.Value = 1e6;
        // What the fire burns might be burnt as fast as it is made.
        var maker = Buildings.Pick.First(place => NextJob.IsFree(place) && place.Entity.Product is { } product && made.IsTrackingMaterial(product.Type) && used.GetConsumption(product.Type) == 0);
        // Without a worker there would be no production to count on, so an empty place gets one
        // before the rate is read.
        if (maker.Actors.Count == 0) maker.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
        var good = maker.Entity.Product!.Type;
        // What remains of a minute's production after consumption. It has to be read after the
        // worker has been placed.
        var more = made.GetProduction(good) - used.GetConsumption(good);
        // The price that would be reached after so many minutes: what is in store now plus the net
        // gain. With 1,000,000 in store and a gain of 2 a minute, 19.5 minutes make a price of
        // 1,000,039.
        LootData Price(double minutes) => new MaterialData { Type = good, Value = new MaterialData { Type = good }.Save.Value + more * minutes }.ToLootData();
        // The missing part divided by the gain gives 19.5 minutes, and the answer is told as 20
        // whole ones.
        Assert.Equal(20, GetMore.Wait([Price(19.5)])?.TotalMinutes);
        // Nobody counts on next week, nor on what nobody makes.
        Assert.Null(GetMore.Wait([Price(5000)]));
        while (maker.Actors is [var worker, ..]) maker.RemoveActor(worker);
        // The same price that could be waited for a moment ago has no answer once the last worker
        // is gone. Each removal shortens the list of actors, which is what ends the loop.
        Assert.Null(GetMore.Wait([Price(19.5)]));
    }

    [Fact]
    public void Each_way_out_leads_to_a_building()
    {
        using var village = new LivingVillage(8, 1);
        // An ordinary fire at twenty below leaves people cold in a way that a building can help
        // with. In a warm village the advice against cold would have nothing to lead to.
        DataManager.Save.Furnace.SetState(FurnaceType.Normal);
        AlertTests.Warm(-20);
        // Functions and not finished lists, so that each is asked only when its turn comes, after
        // the windows of the one before have been closed.
        foreach (var list in new[] { Solutions.ForHunger, Solutions.ForCold, Solutions.ForSickness, Solutions.ForRest,
            static () => Solutions.For(new DataGetMore(TypeGetMore.NotEnoughVillager, null)) })
        {
            Assert.NotEmpty(list());
            foreach (var way in list())
            {
                way.Go!();
                village.Run.Run(0.2);
                Assert.True(Scene.IsShow<UIBuildConstruction>() || Scene.IsShow<UIUpgradeConstruction>(), way.Text);
                // Without closing everything down to the village, the window of an earlier way
                // would still be open and the next way would pass even if its Go did nothing.
                Scene.GetEngine<HideViewEngine>()!.HideUntil<UIMainGame>();
                village.Run.Run(0.1);
            }
        }
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Where_nobody_is_free_somebody_can_come_from_another_job()
    {
        using var village = new LivingVillage(8, 1);
        // The sawmill is what lacks somebody. The first row must lead to the window where workers
        // are moved, and the popup must make room for it.
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughVillager, Buildings.GetOnly(ConstructionType.WoodCutter)));
        village.Run.Run(0.5);
        Assert.True(Scene.IsShow<UIGetMore>());
        Scene.View<UIGetMore>()!.Rows[0].Go();
        village.Run.Run(0.5);
        Assert.Equal((true, false), (Scene.IsShow<UIWorkerManagement>(), Scene.IsShow<UIGetMore>()));
    }

    [Fact]
    public void Whoever_is_missed_least_comes_to_an_empty_workshop_with_one_tap()
    {
        using var village = new LivingVillage(6, 2);
        SettledVillage.Staff();
        // If somebody were free, the popup could simply offer him, and nobody would have to be
        // taken from another job.
        Assert.False(Assets.Get<SOWorker>().IsAnybodyFree);
        var empty = Buildings.Pick.First(static place => place.Actors.Count == 0 && NextJob.HasRoom(place));
        // Asked before the tap, because Go moves the worker and a later answer would be about
        // somebody else. It is then compared with the row's text, the worker who arrives and the
        // place he left.
        var spare = NextJob.Spare(empty)!;
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughVillager, empty));
        village.Run.Run(0.5);
        Assert.Equal(spare.Text, Scene.View<UIGetMore>()!.Rows[0].description.Text);
        Scene.View<UIGetMore>()!.Rows[0].Go();
        // No time passes between the tap and this check: the popup is gone and the worker has
        // moved as soon as Go returns.
        Assert.Equal((false, spare.Who), (Scene.IsShow<UIGetMore>(), Assert.Single(empty.Actors)));
        Assert.DoesNotContain(spare.Who, spare.From.Actors);
        // The building's sheet, which had made room, is there again.
        Assert.Equal(empty, Scene.View<UIUpgradeConstruction>()!.Construction);
        Assert.True(Scene.IsShow<UIUpgradeConstruction>());
    }

    /// <summary>One sawed logs for weeks, while others heaped up what nobody needed.</summary>
    [Fact]
    public void Where_too_few_make_what_is_missing_a_sign_says_so_while_others_make_what_lies_about()
    {
        using var village = new LivingVillage(8, 2);
        BaseConstruction[] places = [.. Buildings.Pick.Where(static place => !place.Save.Lock)];
        // Everybody is taken from his work and every place is opened, so that the later
        // distribution depends neither on who worked where nor on which places happened to be
        // locked.
        foreach (var place in places) while (place.Actors is [var worker, ..]) place.RemoveActor(worker);
        foreach (var position in places.SelectMany(static place => place.Save.Positions)) position.Lock = false;
        var sawmill = Buildings.GetConstructionProduce(MaterialType.Wood)!;
        // The sawmill gets its one worker first, since the next loop takes everybody who is still
        // free. The other way round nobody might be left for it.
        sawmill.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
        foreach (var place in places.Where(place => place != sawmill)) while (place.FindAvailable() >= 0 && Assets.Get<SOWorker>().GetFree() is { } free) place.InviteActor(free, -1);
        // Every other product lies about in heaps and only logs are missing. That makes the
        // sawmill the one place where another pair of hands matters.
        foreach (var place in Buildings.Pick)
            if (place != sawmill && place.Entity.Product is { } made) DataManager.Save.MaterialProduct.GetMaterial(made.Type).Value = 1e9;
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 0;
        village.Run.Run(2);
        Assert.False(Assets.Get<SOWorker>().IsAnybodyFree);
        // Nobody is free, yet the building is named and bears the sign: the need is told even
        // where the worker must come from another job.
        Assert.Same(sawmill, Buildings.MostNeeded);
        Assert.Equal("AssignWorker", sawmill.Ui!.Told);
        var spare = NextJob.Spare(sawmill)!;
        Assert.IsNotType<CanteenConstruction>(spare.From);
        // So does the help for whoever lacks logs, before all that costs something.
        Lack(new LootData("Material;Wood;100000"));
        var help = Scene.View<UIGetMore>()!.Rows[0];
        // Besides the words, the row must have room for them: IsCut would be true if the text
        // didn't fit.
        Assert.Equal(($"{Faces.NameOf(spare.Who.Save)} could make Logs", false), (help.description.Text, help.description.Layout.IsCut));
        Scene.Hide<UIGetMore>();

        // With logs in plenty as well, no building is needed more than the others, and the answer
        // is null rather than the last one named.
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 1e9;
        village.Run.Run(2);
        Assert.Null(Buildings.MostNeeded);
    }

    /// <summary>Its row isn't on the building's sheet then.</summary>
    [Fact]
    public void A_machine_that_waits_for_the_next_tier_is_no_advice()
    {
        const int rack = 0;
        using var village = new LivingVillage(8, 1);
        var lodge = Buildings.GetOnly(ConstructionType.Hunting)!;
        // The advice is put together from the same texts the game uses, machine first and then
        // building, so that the row is recognised by its whole sentence.
        var advice = Localisation.Get("Upgrade x", Localisation.Get("Machine/Of", Localisation.Get($"Name_Machine/Hunting_{rack}"), BuildText.Name(lodge.Entity)));
        // At level 0 the rack can be raised and must be advised. Afterwards the level goes up step
        // by step until it waits for the next tier, and then the very same sentence must be
        // missing.
        lodge.Save.Machines[rack] = 0;
        Assert.Contains(Solutions.ForHunger(), way => way.Text == advice);
        while (!lodge.Save.WaitsForTier(rack)) lodge.Save.Machines[rack]++;
        Assert.DoesNotContain(Solutions.ForHunger(), way => way.Text == advice);
    }

    /// <summary>Levels that only let people sleep better were praised as more beds.</summary>
    [Fact]
    public void Homes_without_a_further_bed_are_no_way_to_more_people()
    {
        using var village = new LivingVillage(8, 1);
        // A way to more beds is known by its icon, since its words contain the name of a house.
        static bool LeadsToBeds() => Solutions.For(new DataGetMore(TypeGetMore.NotEnoughVillager, null)).Exists(static way => way.Icon == "Stat/Slot");
        Assert.True(LeadsToBeds());
        // Opening every place in every home leaves no bed to be won, although the homes may still
        // have levels to go. The advice must then drop out.
        foreach (var home in Buildings.Get(ConstructionType.Generator))
            foreach (var place in home.Save.Positions) place.Lock = false;
        Assert.False(LeadsToBeds());
    }

    /// <summary>
    /// Two things are told apart: whether the first way can be acted on, which is whether it has a
    /// Go, and whether a second way about the furnace follows. Without a fire at -40 there is one
    /// way and it can be tapped. At -20 an ordinary fire gives two, and the first can be tapped. A
    /// boosted fire also gives two, but its first way has no Go. At 0 one way without a Go remains.
    /// </summary>
    [Theory]
    [InlineData(FurnaceType.Off, -40, true, false)]
    [InlineData(FurnaceType.Normal, -20, true, true)]
    [InlineData(FurnaceType.Normal, 0, false, false)]
    [InlineData(FurnaceType.Boost, -20, false, true)]
    public void Another_fire_or_furnace_is_advised_only_where_it_helps(FurnaceType fire, double degrees, bool helps, bool isFurnaceTooSmall)
    {
        using var village = new LivingVillage(4);
        // Fire and weather must be set before ForCold is asked, as the ways are worked out from
        // both.
        DataManager.Save.Furnace.SetState(fire);
        AlertTests.Warm(degrees);
        var ways = Solutions.ForCold();
        Assert.Equal((helps, isFurnaceTooSmall ? 2 : 1), (ways[0].Go is not null, ways.Count));
    }

    [Fact]
    public void Whoever_lacks_a_job_hears_of_the_cheapest_way_to_one()
    {
        using var village = new Village();
        const int sawmill = 2, lodge = 5, woodshed = 8;
        // Built without paying, so that the stock of the new village has no part in which way is
        // cheapest.
        foreach (var id in new[] { sawmill, 3, lodge, 7 }) Buildings.Get(id)!.Build!.BuildSuccess();
        // Their next places are far away.
        foreach (var id in new[] { sawmill, 3, lodge })
            for (var level = 0; level < 10; level++) Buildings.Get(id)!.UpgradeMachine!.Upgrade(0);
        var furnace = Buildings.GetOnly(ConstructionType.Furnace)!;
        (int, int)? Way() => NextJob.Cheapest(Buildings) is { } way ? (way.First.Entity.Id, way.Place.Entity.Id) : null;
        // The first id is the step to take now, the second the place where the job will be. Here
        // they differ: the furnace has to be raised before the woodshed can be built.
        Assert.Equal((furnace.Entity.Id, woodshed), Way());
        furnace.UpgradeTier!.UpgradeSuccess();
        // With the tier reached, the woodshed is both the step and the place, so the two ids are
        // the same.
        Assert.Equal((woodshed, woodshed), Way());
        // When the woodshed is no longer a way, the next answer may be any place but the lodge,
        // whose machine has been raised ten levels.
        Buildings.Get(woodshed)!.Build!.BuildSuccess();
        Assert.NotEqual(lodge, Way()?.Item2);
    }

    [Fact]
    public void Nobody_pays_for_a_second_cook_while_there_is_nothing_to_cook()
    {
        using var village = new LivingVillage(4);
        var kitchen = Buildings.GetOnly(ConstructionType.Canteen)!;
        (kitchen.Save.Machines[0], DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value) = (9, 1e9);
        // The kitchen needs its first cook, or the way there would be about filling an empty place
        // and not about opening a second one.
        Assert.True(NextJob.Staff(kitchen));
        // Only the first place stays open. A second cook therefore has to be paid for with a level
        // of the kitchen.
        foreach (var place in kitchen.Save.Positions.Skip(1)) place.Lock = true;
        foreach (var part in kitchen.Data.GetSupply(1)) part.Save.Value = 1e9;
        Assert.Equal(kitchen, NextJob.Cheapest(Buildings)?.Place);
        // Nothing but the ingredients changes between the two questions, so it is their absence
        // that rules the kitchen out.
        foreach (var part in kitchen.Data.GetSupply(1)) part.Save.Value = 0;
        Assert.NotEqual(kitchen, NextJob.Cheapest(Buildings)?.Place);
    }

    [Fact]
    public void A_job_that_can_be_paid_now_comes_before_one_that_waits_for_the_fire()
    {
        using var village = new Village();
        foreach (var id in new[] { 2, 3, 5, 7 }) Buildings.Get(id)!.Build!.BuildSuccess();
        var furnace = Buildings.GetOnly(ConstructionType.Furnace)!;
        // The tier goes through Upgrade here, not through UpgradeSuccess as in the test of the
        // cheapest way. Afterwards the furnace is still the first step while there is no wood.
        furnace.UpgradeTier!.Upgrade();
        var wood = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood);
        wood.Value = 0;
        Assert.Equal(furnace, NextJob.Cheapest(Buildings)!.First);
        // A thousand wood makes another step payable at once, and that one must now come before
        // the furnace.
        wood.Value = 1000;
        Assert.NotEqual(furnace, NextJob.Cheapest(Buildings)!.First);
    }

    /// <summary>There is plenty of everything, nothing is asked for, and nobody has work.</summary>
    static LivingVillage Idle()
    {
        // The caller gets the running village and has to dispose it. Tasks, requests, stocks and
        // workers are all reset here, because each of them could otherwise give one place a claim
        // over the others.
        var village = new LivingVillage(12, 1);
        foreach (var task in DataManager.Save.MissionNormal.List) task.State = MissionState.Received;
        DataManager.Save.MissionNormal.Top.Clear();
        Buildings.Asked = null;
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 1e9;
        foreach (var place in Buildings.Pick)
            while (place.Actors is [var worker, ..]) place.RemoveActor(worker);
        return village;
    }

    [Fact]
    public void Where_somebody_is_needed_most_stays_the_same_until_he_is_sent_there()
    {
        using var village = Idle();
        // The ranking and the named place are two different answers: FreePlaces sorts anew each
        // time, while Free keeps to the place it has named.
        var first = NextJob.FreePlaces(Buildings).First();
        Send(first);
        var named = NextJob.Free(Buildings)!;
        Assert.NotEqual(first, named);

        // The first place is empty again and leads the ranking, yet Free must go on naming the
        // second. Otherwise the sign would jump from house to house before anybody could be sent.
        // Only after somebody has gone to the named place does the first get its turn.
        first.RemoveActor(first.Actors[0]);
        Assert.Equal(first, NextJob.FreePlaces(Buildings).First());
        Assert.Equal(named, NextJob.Free(Buildings));
        Send(named);
        Assert.Equal(first, NextJob.Free(Buildings));

        static void Send(BaseConstruction place) => place.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
    }

    [Fact]
    public void Nobody_is_sent_where_more_than_enough_lies_while_another_good_is_short()
    {
        using var village = Idle();
        // The places are gathered before anybody is sent, because each arrival changes who has
        // room. Every one of them then has a worker, so an empty place can't win merely by being
        // empty.
        foreach (var place in Buildings.Pick.Where(NextJob.HasRoom).ToArray()) place.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
        // The last in the ranking has the weakest claim, so if it is named afterwards only the
        // shortage can be the reason. Kitchens are passed over.
        var last = NextJob.FreePlaces(Buildings).Last(static place => place is not CanteenConstruction);
        Assert.True(NextJob.HasPlenty(last));
        // One piece left is no plenty. The same place moves from the end of the ranking to the one
        // that is named.
        last.Entity.Product!.Save.Value = 1;
        Assert.Equal((false, last), (NextJob.HasPlenty(last), NextJob.Free(Buildings)));
    }

    [Fact]
    public void What_a_task_wants_gathered_is_never_plenty()
    {
        using var village = Idle();
        var tasks = DataManager.Save.MissionNormal;
        // Looks for a task that asks for a material to be gathered. The position in the table
        // serves for the list of states as well, so both must be in the same order.
        var task = tasks.Table!.Data.FindIndex(static task => task.Mission is { Type: RequireType.Loot, Data: LootData { Data: MaterialData } });
        var maker = Buildings.GetConstructionProduce(((tasks.Table.Data[task].Mission.Data as LootData)!.Data as MaterialData)!.Type)!;
        Assert.True(NextJob.HasPlenty(maker));
        // Idle has closed this task and emptied the top ones. It is set going and put back among
        // them, and the maker's full store no longer counts as plenty.
        tasks.List[task].State = MissionState.Process;
        tasks.Top.Add(task);
        Assert.False(NextJob.HasPlenty(maker));
    }

    [Fact]
    public void Whoever_wants_one_more_bed_reads_in_which_house()
    {
        using var village = new LivingVillage(12, 1);
        // The nearest home is read first, and the one way with the bed icon must end with its
        // name.
        var home = BuildText.Name(NextRoom.NearestHome!.Entity);
        var ways = Solutions.For(new DataGetMore(TypeGetMore.NotEnoughVillager, null));
        Assert.EndsWith(home, Assert.Single(ways, static way => way.Icon == "Stat/Slot").Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// The first case waits; each other case changes one thing and must not. Ten seconds become ten
    /// minutes, one free villager becomes two, or the first village becomes the second.
    /// </summary>
    [Theory, InlineData(0, 1, 10, true), InlineData(0, 1, 600, false), InlineData(0, 2, 10, false), InlineData(1, 1, 10, false)]
    public void The_first_villages_last_one_without_work_waits_for_a_workshop_that_opens_in_a_moment(int map, int free, int seconds, bool waits)
    {
        using var village = new LivingVillage(12, map);
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 1e6;
        // A place that makes food, or what food is made from, is left out: hunger could give it a
        // claim of its own.
        var site = Buildings.Pick.Last(place => place.Entity.Product is { Type: not MaterialType.Food } && !Buildings.GetRawFoodConstruction().Contains(place));
        while (site.Actors is [var worker, ..]) site.RemoveActor(worker);
        // All but the wanted number are entered in the save as working at the site. The list is
        // taken before anybody is entered, because being free is what it is chosen by.
        foreach (var villager in LivingVillage.Villagers.Where(static one => one.Save.Free).Skip(free).ToArray()) villager.Save.InviteWork(site.Save.Id, 0);
        (site.Save.Lock, site.Save.IsBuilding, site.Save.Time) = (true, true, DateTimeManager.NowUtc.AddSeconds(seconds));
        // The village must also be asking for the site, which is locked, under construction and
        // due in the given number of seconds.
        Buildings.Asked = site;
        Assert.Equal(free, LivingVillage.Villagers.Count(static one => one.Save.Free));
        // Waiting shows in two answers that must agree: Opening names the site, and Free names
        // nobody, so that the last free villager isn't sent elsewhere.
        Assert.Equal(waits ? site : null, NextJob.Opening(Buildings));
        Assert.Equal(waits, NextJob.Free(Buildings) is null);
    }

    [Fact]
    public void Where_nobody_works_somebody_is_needed_before_others_get_more_hands()
    {
        using var village = new LivingVillage(12, 1);
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 1e6;
        DataManager.Save.MissionNormal.Top.Clear();
        Buildings.Asked = null;
        var places = Buildings.Pick.Where(NextJob.IsFree).ToArray();
        // Each free place gets at least one worker. What Free names after that is where a further
        // hand would be of most use.
        foreach (var place in places)
            if (place.Actors.Count == 0) place.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
        var busy = NextJob.Free(Buildings)!;
        // Another place than the named one is emptied, and nothing about food, so that it can only
        // win by having nobody.
        var empty = places.First(place => place != busy && place.Entity.Product is { Type: not MaterialType.Food });
        while (empty.Actors is [var worker, ..]) empty.RemoveActor(worker);
        Assert.Equal(empty, NextJob.Free(Buildings));
    }

    /// <summary>Also where a task asks for somebody: he would stand there with nothing to work on.</summary>
    [Fact]
    public void Who_makes_what_is_missing_is_needed_before_who_works_with_it()
    {
        using var village = new LivingVillage(12, 1);
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 1e6;
        // Searches for a place, one of the goods it works with, and the building that makes that
        // good. Kitchens are left out, and so are goods that no building makes.
        var (place, part, maker) = Buildings.Pick.Where(static place => place is not CanteenConstruction)
            .SelectMany(static place => place.Data.GetSupply(1)
                .Select(part => (place, part, Buildings.Pick.FirstOrDefault(maker => maker.Entity.Product?.Type == part.Type)))).First(static way => way.Item3 != null);
        foreach (var empty in new[] { place, maker! })
            while (empty.Actors is [var worker, ..]) empty.RemoveActor(worker);
        // The request favours the place that works with the good, and while the good is in store
        // this holds. As soon as there is none of it, its maker must come first in spite of the
        // request.
        Buildings.Asked = place;
        Assert.Equal(place, NextJob.Free(Buildings));
        part.Save.Value = 0;
        Assert.Equal(maker, NextJob.Free(Buildings));
    }

    [Fact]
    public void What_costs_meat_costs_nobody_a_meal_that_is_cooked()
    {
        using var village = new LivingVillage(8);
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        var (price, goods) = (new MaterialData { Type = canteen.Supply, Value = 1 }, DataManager.Save.MaterialProduct);
        // Three pieces to cook and no meal ready: even a price of one is taken from somebody's
        // plate. With as many meals cooked as there are people alive, the same price hurts nobody.
        goods.GetMaterial(canteen.Supply).Value = 3;
        goods.GetMaterial(canteen.Food).Value = 0;
        Assert.True(CanteenConstruction.IsMissed(price));
        goods.GetMaterial(canteen.Food).Value = DataManager.Save.Worker.Alive.Count;
        Assert.False(CanteenConstruction.IsMissed(price));
        // But nothing is left to cook for the next one.
        goods.GetMaterial(canteen.Supply).Value = 1;
        Assert.True(CanteenConstruction.IsLast(price));
        goods.GetMaterial(canteen.Supply).Value = 100;
        Assert.False(CanteenConstruction.IsLast(price));
    }

    [Fact]
    public void The_popup_goes_when_there_is_enough_and_never_opens_without_a_way()
    {
        using var village = new LivingVillage(8, 1);
        // One of each is so little that nothing is missing, and the popup must stay away.
        Lack(new("Material;Rope;1"), new("Material;Stone;1"));
        Assert.False(Scene.IsShow<UIGetMore>());

        var rope = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Rope);
        // Emptied so that the next price surely lacks all of its hundred ropes, whatever the
        // village began with.
        rope.Value = 0;
        Lack(new("Material;Rope;100"), new("Material;Stone;1"));
        Assert.True(Scene.IsShow<UIGetMore>());
        // The ropes come in as a reward, not through the popup. It has to see for itself that the
        // price can be paid and close.
        SOLootSaveFactory.Instance!.Loot([new("Material;Rope;100")], Location.Reward, "Test", isDirty: true);
        village.Run.Run(0.2);
        Assert.False(Scene.IsShow<UIGetMore>());

        // The shop has all that it could offer.
        Lack(new LootData("Material;Rope;1e9"));
        Assert.True(Scene.IsShow<UIGetMore>());
        // Opening the shop puts the popup away at once, with no time run in between.
        Scene.Show<UIMarket>();
        Assert.False(Scene.IsShow<UIGetMore>());
        Scene.Hide<UIMarket>();

        // Neighbours bring tickets, but nobody brings these yet.
        Assert.False(GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughMiningTool, new LootData("MiningTool;Drill;99"))));
        Assert.False(Scene.IsShow<UIGetMore>());
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void After_a_way_through_the_shop_the_village_has_its_counters_back()
    {
        using var village = new Village(map: 1);
        // Who knows the shop.
        Scene.Show<UIMarket>();
        Scene.Hide<UIMarket>();
        Lack(new LootData("Material;Rope;1e9"));
        Assert.True(Scene.IsShow<UIGetMore>());
        // The popup is still open when the shop comes, and both are gone at the end. The
        // temperature counter stands for those hidden meanwhile: it must be back.
        Scene.Show<UIMarket>();
        Scene.Hide<UIMarket>();
        Assert.True(UIMainFix.Current!.Items[FixType.Temperature].Object.Active);
    }

    /// <summary>The line-up is all that leads out of such a scene.</summary>
    [Theory, InlineData(SceneNames.Battle, nameof(UIMainPreBattle)), InlineData(SceneNames.BossRaid, nameof(UIBossRaidMain))]
    public void Whoever_looks_for_gems_before_a_fight_comes_back_to_his_lineup(string scene, string lineup)
    {
        // Two runs share one folder. The first prepares the save in the village, writes it and is
        // disposed; only then does the second start in the fight's scene and read it.
        using var folder = new TempFolder();
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal))
        {
            DataManager.Save.Map.Id = 1;
            DataManager.Save.Tutorial.Know(Lesson.ShopOpens);
            // The welcome basket is closed by claiming it.
            DataManager.Save.FirstPurchase.SetSuccess(true);
            DataManager.Save.Save();
        }
        using var run = GameRun.Start(folder.Path, scene: scene);
        run.Run(2);
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughGem, new LootData("Material;Gem;1e6")));
        Assert.NotEmpty(Scene.View<UIGetMoreGem>()!.Rows);
        // All ways are tapped one after another without closing what they open, so that windows
        // pile up. The rows are copied first, since a tap may change them.
        foreach (var row in Scene.View<UIGetMoreGem>()!.Rows.ToArray()) row.Go();
        run.Run(1);
        // Each way has opened a window, the neighbours' baskets too.
        for (var i = 0; i < 8 && Scene.CountPopup > 0; i++)
        {
            // One window is closed at a time, with a second for it to go. The loop stops after
            // eight tries, so a window that won't close ends in a failed check and not in an
            // endless test.
            run.Press(Key.Back);
            run.Run(1);
        }
        // The line-up is found by the name of its class, because the two scenes have different
        // ones and the cases pass them as text.
        Assert.Equal((0, true), (Scene.CountPopup, Scene.Views.Any(view => view.IsShow && view.GetType().Name == lineup)));
        Assert.Empty(run.Errors);
    }

    [Theory, InlineData(MaterialType.YellowStar), InlineData(MaterialType.RedStar)]
    public void Only_chests_that_hold_the_missing_elixir_are_offered_and_say_how_much(MaterialType elixir)
    {
        using var village = new Village(map: 2);
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughElixir, new MaterialData { Type = elixir, Value = 1e9 }));
        village.Run.Run(0.1);
        // Hidden cards are fetched too. Otherwise a chest that holds the elixir but isn't offered
        // would go unnoticed.
        var cards = Scene.View<UIGetMore>()!.Object.GetAllInChildren<UIChestCard>(inactive: true);
        var offered = cards.Where(static card => card.Object.IsActive).ToArray();
        Assert.NotEmpty(offered);
        // Holds in both directions: each card with the elixir inside is offered, and none without
        // it is.
        Assert.Equal(cards.Where(card => card.Inside(elixir) > 0), offered);
        Assert.All(offered, card => Assert.Equal($"+{card.Inside(elixir).Show()} {elixir.ToNameText()}", card._txtHolds.Text));
        offered[0].OnClick();
        Assert.True(Scene.IsShow<UIChestDetail>());
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Who_lacks_elixir_before_a_fight_is_led_to_it_and_not_away()
    {
        using var folder = new TempFolder();
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal))
        {
            DataManager.Save.Map.Id = 1;
            DataManager.Save.Save();
        }
        using var run = GameRun.Start(folder.Path, scene: SceneNames.Battle);
        run.Run(2);
        // The hero's sheet lies under the popup, as it does when somebody runs out of elixir while
        // raising a hero. The way to battle must close both, as the count of zero shows.
        Scene.Show<UIHeroDetailNormal>(Assets.Get<SOHero>().Get(2));
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughElixir, new LootData("Material;YellowStar;1e9")));
        Scene.View<UIGetMore>()!.Rows.First(static row => row.Leads("GetMore/Battle")).Go();
        run.Run(0.5);
        Assert.Equal((0, true), (Scene.CountPopup, Scene.IsShow<UIMainPreBattle>()));
        Assert.Empty(run.Errors);
    }
}

/// <summary>The popup about what ails the villagers.</summary>
[Collection("Game")]
public class SurvivorStatusTests
{
    /// <summary>Somebody has nothing to do, and both the kitchen and the lodge have room for one more.</summary>
    [Theory, InlineData(0, 0, ConstructionType.Hunting), InlineData(0, 1, ConstructionType.Hunting), InlineData(1, 1, ConstructionType.Hunting), InlineData(1, 0, ConstructionType.Canteen)]
    public void Nobody_is_sent_to_cook_what_there_isn_t(double meat, int cooks, ConstructionType helps)
    {
        // Without meat the lodge helps, with meat and no cook the kitchen does. Where a cook is
        // already there, only the kitchen is looked at: it must not count as free, with meat or
        // without.
        using var village = new LivingVillage(8);
        var (kitchen, lodge) = (LivingVillage.Buildings.GetOnly(ConstructionType.Canteen)!, LivingVillage.Buildings.GetOnly(ConstructionType.Hunting)!);
        // Both need room for two, or a full kitchen would be refused for want of a place and the
        // test would prove nothing about meat.
        foreach (var place in new[] { kitchen, lodge }) while (place.Save.Positions.Count(static one => !one.Lock) < 2) place.AddNewSlot();
        for (var cook = 0; cook < cooks; cook++) kitchen.InviteActor(LivingVillage.Villagers[cook], -1);
        var goods = DataManager.Save.MaterialProduct;
        (goods.GetMaterial(MaterialType.Food).Value, goods.GetMaterial(MaterialType.Meat).Value) = (0, meat);
        if (cooks > 0) Assert.False(NextJob.IsFree(kitchen));
        else Assert.Equal(helps, NextJob.Free(LivingVillage.Buildings)!.Entity.Type);
    }

    /// <summary>One cook feeds everybody. Levels that open a place elsewhere could be paid.</summary>
    [Fact]
    public void Whoever_has_no_work_is_sent_to_an_empty_place_before_one_is_paid_for()
    {
        using var village = new LivingVillage(8);
        var (kitchen, sawmill) = (LivingVillage.Buildings.GetOnly(ConstructionType.Canteen)!, LivingVillage.Buildings.Get(2)!);
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 1e9;
        // Locks every place in the village and then opens two in the kitchen, one after the other.
        // The first goes to a cook, so the second is the only empty place anywhere.
        foreach (var position in LivingVillage.Buildings.Pick.SelectMany(static building => building.Save.Positions)) position.Lock = true;
        kitchen.AddNewSlot();
        kitchen.InviteActor(LivingVillage.Villagers[0], -1);
        kitchen.AddNewSlot();
        // The two answers differ on purpose: the kitchen doesn't need a second cook, but when no
        // other place is open it is still where the idle are sent.
        Assert.False(NextJob.IsFree(kitchen));
        Assert.Equal(kitchen, NextJob.Free(LivingVillage.Buildings));
        village.Run.Run(2);
        // There is wood enough to pay for levels, so a sign for opening a new job would appear
        // somewhere if the empty place didn't come first.
        Assert.Equal((true, false),
            (kitchen.Ui!.posBubble.Active, LivingVillage.Buildings.Pick.Any(static place => place.Ui!.notifications.OfType<UINotificationNewWorkerConstruction>()
                .Any(static wish => wish.OpensJob))));
    }

    /// <summary>His sign says so, and the window that it opens counts him.</summary>
    [Fact]
    public void Who_is_tired_is_helped()
    {
        using var village = new LivingVillage(4);
        village.RunTo(9);
        var (villager, workshop) = (LivingVillage.Villagers[0], LivingVillage.Buildings.Ot.First(static place => !place.Save.Lock));
        workshop.InviteActor(villager, 0);
        // Set to exactly the value at which the sign appears, so the sign and the window's count
        // must both include the limit itself.
        villager.Stat.SetStat(StatType.Physical, DataManager.Base.Stat.Entities[StatType.Physical].Emoji);
        Assert.Equal(nameof(StatType.Physical), villager.UI.Trouble);
        GameScene.Instance!.Show<UIVillagerSurvivorStatus>(StatType.Physical);
        village.Run.Run(0.2);
        Assert.Equal(Localisation.Get("Exhausted Villagers x", 1), GameScene.Instance.View<UIVillagerSurvivorStatus>()!.Items.Single(static item => item.Object.Active).Details.Text);
    }

    /// <summary>It said "Hungry: 0" beside three who were.</summary>
    [Fact]
    public void A_little_hunger_that_nobody_complains_of_has_no_number()
    {
        using var village = new LivingVillage(4);
        // Low enough for the food item to be shown, but not for anybody to complain. The text must
        // then be the one without a number.
        foreach (var villager in LivingVillage.Villagers) villager.Stat.SetStat(StatType.Hungry, 0.6);
        GameScene.Instance!.Show<UIVillagerSurvivorStatus>();
        Assert.Equal(Localisation.Get("Lack Meals"), GameScene.Instance.View<UIVillagerSurvivorStatus>()!.Items.OfType<UISurvivorStatusItemFood>()
            .Single(static item => item.Object.Active).Details.Text);
    }

    [Fact]
    public void Who_is_cold_or_hungry_is_told_of_and_two_taps_lead_to_what_helps()
    {
        using var village = new LivingVillage(8);
        var scene = GameScene.Instance!;
        DataManager.Save.Furnace.SetState(FurnaceType.Off);
        // Wood and firewood are both gone, so the advice to light the fire must come even when
        // there is nothing to burn.
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Firewood).Value = 0;
        foreach (var villager in LivingVillage.Villagers) villager.Stat.SetStat(StatType.Hungry, 0.2f);

        scene.Show<UIWorkerManagement>();
        village.Run.Run(0.5);
        village.Run.Tap(Localisation.Get("Attributes"));
        village.Run.Run(0.5);
        village.Run.Tap(Localisation.Get("Attributes/Help"));
        village.Run.Run(0.5);
        var status = scene.View<UIVillagerSurvivorStatus>()!;
        // Food comes before cold, and no other trouble is listed. The last item is therefore the
        // one about the cold.
        Assert.Equal(["UISurvivorStatusItemFood", "UISurvivorStatusItemCool"], status.Items.Where(static item => item.Object.Active).Select(static item => item.Name));
        var cold = status.Items[^1];
        var way = Assert.Single(cold.LstSolutionBase);
        Assert.Equal(Localisation.Get("Turn On The Fire"), way.description.Text);
        // The button must work in spite of the empty stores, and after the tap the popup gives way
        // to where it leads.
        Assert.True(way.BtnGo.Active);
        way.Go();
        village.Run.Run(0.3);
        Assert.False(status.IsShow);
        Assert.Empty(village.Run.Errors);
    }
}
