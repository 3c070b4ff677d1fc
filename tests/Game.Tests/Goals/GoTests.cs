/*
 * Checks that the way offered for a goal ends at the right screen or building, and that a goal
 * without a way has no button. A goal is followed through the mission item in the village, through
 * the mission list, or by asking SODirectionManager directly and calling Success. Where the player
 * arrived is read from the views: Open names the popups that are shown, Shown gives the building
 * whose screen is open. Between two goals CloseAll goes back to the main view, since a popup left
 * over from the last goal could pass for an arrival.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>"Go" leads to the place where a goal is reached, whatever the player looks at.</summary>
[Collection("Game")]
public class GoTests
{
    /// <summary>Where goals lead that aren't about a building. As long as their feature is to come they have no button.</summary>
    static readonly Dictionary<RequireType, (Feature Feature, string View)> Screens = new()
    {
        [RequireType.Ads] = (Feature.Shop, "UIMarket"), [RequireType.OpenChest] = (Feature.Shop, "UIMarket"), [RequireType.AnyTimeMachine] = (Feature.Shop, "UIMarket"),
        [RequireType.WinBattle] = (Feature.Campaign, "UISelectMap"), [RequireType.ClaimIdle] = (Feature.Campaign, "UIGameMode"),
        [RequireType.KillBossBossRaid] = (Feature.BossRaid, "UIGameMode"), [RequireType.WinStageAdventure] = (Feature.Adventure, "UIGameMode"),
        [RequireType.WinArena] = (Feature.Arena, "UIGameMode"), [RequireType.BattleXTimesArena] = (Feature.Arena, "UIGameMode"),
        [RequireType.LevelUpAnyHero] = (Feature.Heroes, "UIHeroCollectionNormal"), [RequireType.StarUpAnyHero] = (Feature.Heroes, "UIHeroCollectionNormal"),
        [RequireType.UpgradeHero] = (Feature.Heroes, "UIHeroDetailNormal"), [RequireType.NewHero] = (Feature.Heroes, "UIHeroCollectionNormal"),
        [RequireType.UpgradeLevelSomeHero] = (Feature.Heroes, "UIHeroCollectionNormal"), [RequireType.CompleteMission] = (Feature.Missions, "UIMissionNormal"),
        [RequireType.Login] = (Feature.DailyReward, "UIDailyReward"), [RequireType.OpenPuzzleBox] = (Feature.Puzzle, "UIMarket"),
        [RequireType.CompleteEventRacingRank] = (Feature.Autumn, "UIInfoEvent"), [RequireType.SkipXMinMainVillage] = (Feature.Village, ""),
    };

    static SOConstruction Buildings => SOConstruction.Instance!;
    /// <summary>
    /// Keeps the order of Views, so Open[^1] is the popup that was opened last. Views that are only
    /// components of others are left out, as they would hide which page is on top. Each read builds
    /// a new array, so a kept one serves as a snapshot.
    /// </summary>
    static string[] Open => [.. GameScene.Instance!.Views.Where(static view => view != null && view.IsShow && view.IsPopup && view is not IViewComponent).Select(static view => view.GetType().Name)];

    /// <summary>Whoever joined is greeted before the player can tap anything.</summary>
    static void CloseReveals(GameRun run)
    {
        // Greetings can queue up, so each one is hidden and the next gets half a second to appear,
        // until none is shown.
        while (run.Find<UINewHero>() is { IsShow: true } reveal)
        {
            reveal.Hide();
            run.Run(0.5);
        }
    }

    static void CloseAll(GameRun run)
    {
        // Hides whatever lies above the main view, however many popups a way has opened, and lets
        // a tenth of a second pass for it.
        GameScene.Instance!.GetEngine<HideViewEngine>()!.HideUntil("UIMainGame");
        run.Run(0.1);
    }

    /// <summary>The building that a goal is about; none for those that lead to a screen.</summary>
    static int? BuildingOf(RequireData goal) => goal.Data switch
    {
        int id when goal.Type == RequireType.Build => id,
        UpgradeConstructionData tier => tier.Construction,
        UpgradeMachineData machine => machine.Construction,
        AssignWorkerRequireData work => work.Construction,
        LootData loot when goal.Type == RequireType.Loot && MissionGoal.GoodOf(loot, 1) is { } good => Buildings.GetConstructionsProduce(good.Type).FirstOrDefault()?.Entity.Id,
        _ => goal.Type == RequireType.Serve ? Buildings.GetOnly(ConstructionType.Canteen)!.Entity.Id : null,
    };

    /// <summary>
    /// The building of the last shown view that is about one, or null when no such view is open.
    /// Tests use the null to tell a screen from a building.
    /// </summary>
    static BaseConstruction? Shown => GameScene.Instance!.Views.Where(static view => view != null && view.IsShow).OfType<IConstructionScreen>().LastOrDefault()?.Construction;

    /// <summary>The last task of a village asks for any two tiers: what is bought for them stays behind.</summary>
    [Fact]
    public void Who_may_raise_any_building_is_led_to_the_one_that_costs_least()
    {
        using var village = new LivingVillage(8, 1);
        Assets.Get<SODirectionManager>().Go(new RequireData(RequireType.UpgradeDoneAnyConstruction, 2)).Success!();
        village.Run.Run(1);
        // The places that count are those whose level suffices and whose next tier can be paid
        // now. The list has to hold something, or there would be no cheapest one to compare with.
        var ready = Buildings.All.Where(static place => place.Save.IsRequireLevel() && place.UpgradeTier!.CanPay).ToList();
        Assert.NotEmpty(ready);
        // Compares the worth and not the building, so that either of two equally cheap ones is a
        // right answer.
        Assert.Equal(ready.Min(NextJob.WorthOfNextTier), NextJob.WorthOfNextTier(Shown!));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Each_task_of_a_village_leads_to_its_building_from_the_village_and_from_the_list(int map)
    {
        using var village = new LivingVillage(8, map);
        CloseReveals(village.Run);
        // Without elixir the way to levels ends at a popup telling what is missing, which would
        // spoil the check for the page on top.
        SetElixir(1e6);
        var missions = DataManager.Save.Mission;
        var (run, next, seen) = (village.Run, village.Run.Find<UIMissionItemNext>()!, new HashSet<string>());
        foreach (var row in missions.Table!.Data)
        {
            // Goals with the same kind and the same building lead the same way, so only the first
            // is followed. Two Build goals for different plots have different keys and are both
            // tried; goals without a building share one key for each kind.
            if (!seen.Add($"{row.Mission.Type} {BuildingOf(row.Mission)}")) continue;
            // The row is reset and made the only one on top, whatever the save held before. The
            // list then shows a single item, which Items.Single() below relies on.
            missions.List[row.Index].Clear();
            missions.List[row.Index].Index = row.Index;
            missions.Top.Clear();
            missions.Top.Add(row.Index);

            next.Init(new MissionItemData(null, row.Index));
            // The morning comes by itself.
            Assert.Equal(row.Mission.Type != RequireType.Sunrise, next.BtnGo.Active);
            if (!next.BtnGo.Active)
            {
                next.Exit();
                continue;
            }
            next.Go();
            run.Run(0.1);
            AssertArrived(row);
            // The item is left before the same goal is tried from the list, so that the second
            // arrival is the work of the list alone.
            next.Exit();
            CloseAll(run);

            GameScene.Instance!.Show<UIMissionNormal>();
            var item = run.Find<UIMissionNormal>()!.Items.Single();
            item.BtnGo.Get<Button>()!.Click();
            run.Run(0.6);
            AssertArrived(row);
            // Nothing lies over the page, and a building is seen without the list.
            if (Screens.TryGetValue(row.Mission.Type, out var screen)) Assert.Equal(screen.View, Open[^1]);
            else if (Shown is not null) Assert.False(run.Find<UIMissionNormal>()!.IsShow);
            CloseAll(run);
        }
        Assert.Empty(run.Errors);

        // Kinds that need their own answer come first: workers, then goals with a screen, and only
        // then those with a building. A screen has just to be among the open ones here; whether it
        // is on top is checked by the caller after the way through the list.
        void AssertArrived(MissionEntity row)
        {
            if (row.Mission.Type == RequireType.Worker)
            {
                // With all beds made there is only the answer that people will come.
                Assert.True(Shown is null or { Entity.Type: ConstructionType.Generator });
                return;
            }
            if (Screens.TryGetValue(row.Mission.Type, out var screen))
            {
                Assert.Contains(screen.View, Open);
                return;
            }
            Assert.True(Shown is not null, $"{row.Mission.Type} {row.Index} leads nowhere: {string.Join(", ", Open)}");
            // A good may come from several workshops, so for Loot any building will do. The same
            // goes for goals that name no building.
            if (BuildingOf(row.Mission) is not { } building || row.Mission.Type == RequireType.Loot) return;
            // What stands in the way goes before the goal. If a plot can't be built until the
            // furnace has a higher tier, Barrier names the furnace and its screen is the right
            // one; with no barrier it is the building itself. An open building whose goal is
            // something other than a tier is expected directly.
            var first = row.Mission.Type is RequireType.Build or RequireType.UpgradeTier || Buildings.Get(building)!.Save.Lock ? Buildings.Get(building)!.Barrier : null;
            Assert.Equal(first?.Construction ?? building, Shown!.Entity.Id);
        }
    }

    /// <summary>A house whose next bed waits for the furnace is no way on, and where there are beds enough nobody is to buy more.</summary>
    [Fact]
    public void Whoever_is_to_give_people_a_home_is_led_to_what_opens_the_next_bed()
    {
        using var village = new Village();
        // The plots are finished through BuildSuccess, without price or waiting, so the test can
        // set up a village in which houses depend on the furnace.
        foreach (var plot in (int[])[2, 7, 8, 9]) Buildings.Get(plot)!.Build!.BuildSuccess();
        var (homes, furnace) = (Buildings.Get(ConstructionType.Generator).FindAll(static home => !home.Save.Lock), Buildings.GetOnly(ConstructionType.Furnace)!);
        furnace.Save.Tier = 1;
        homes[0].Save.Tier = 1;
        // Each home gets beds until the next one waits for a tier or all its places are open.
        // Afterwards no bed can be had in any home, which the check with NextRoom confirms.
        foreach (var home in homes)
            while (!home.Save.WaitsForTier(0) && !home.Save.IsOpenAllPosition) home.UpgradeMachine!.Upgrade(0);
        village.Run.Run(0.5);
        Assert.DoesNotContain(homes, NextRoom.IsNear);
        // Asking for as many beds as there are must fail with an answer, while one more must lead
        // on. With 12 beds, a goal of 12 has no way and a goal of 13 leads to the furnace.
        var beds = homes.Sum(static home => home.Save.Rooms);
        Assert.NotNull(Assets.Get<SODirectionManager>().Go(new(RequireType.Worker, beds)).Fail);
        Assets.Get<SODirectionManager>().Go(new(RequireType.Worker, beds + 1)).Success!();
        village.Run.Run(0.5);
        Assert.Equal(furnace, Shown);
    }

    [Fact]
    public void A_task_that_has_to_wait_says_for_what_and_leads_there()
    {
        using var village = new Village(map: 1);
        var next = village.Run.Find<UIMissionItemNext>()!;
        var missions = DataManager.Save.Mission;
        // Looks for a building that waits for another one's tier, not merely for a plot to be
        // built. If the table had none, the index would be -1 and the test would fail at its first
        // use.
        var asked = missions.Table!.Data.FindIndex(static task => task.Mission is { Type: RequireType.Build, Data: int id } && Buildings.Get(id)!.Barrier is { Tier: > 0 });
        var first = Buildings.Get((int)missions.Table.Data[asked].Mission.Data!)!.Barrier!;
        missions.List[asked].Clear();
        missions.List[asked].Index = asked;
        next.Init(new MissionItemData(null, asked));
        // The text and the way must agree: what the item says is needed is also the building that
        // Go opens.
        Assert.Equal(BuildText.Need(first), next.txtProcess.Text);
        next.Go();
        village.Run.Run(0.5);
        Assert.Equal(first.Construction, Shown!.Entity.Id);
    }

    /// <summary>Somebody was to use 25 chickens before there was a coop, and was led to the woodshed.</summary>
    [Fact]
    public void What_nobody_makes_yet_is_told_with_its_workshop_and_leads_to_that_plot()
    {
        using var village = new Village();
        var missions = DataManager.Save.Mission;
        // Using a good and gaining it are separate kinds of goal, but while nobody makes the good
        // both have to lead to the same plot.
        foreach (var type in new[] { RequireType.Consume, RequireType.Loot })
        {
            var asked = missions.Table!.Data.FindIndex(task => task.Mission.Type == type && MissionGoal.GoodOf((LootData)task.Mission.Data!, 1)?.Type == MaterialType.Chicken);
            var next = village.Run.Find<UIMissionItemNext>()!;
            missions.List[asked].Clear();
            missions.List[asked].Index = asked;
            next.Init(new MissionItemData(null, asked));
            // The text holds no-break spaces, which would make it differ from the plain words
            // here.
            Assert.Equal("Needs Chicken Coop", next.txtProcess.Text.Replace('\u00A0', ' '));
            next.Go();
            village.Run.Run(0.5);
            Assert.Equal(ConstructionType.ChickenCop, Shown!.Entity.Type);
            CloseAll(village.Run);
            // The same goal without the mission item: the answer must come from the direction
            // manager and not only from the item's own text.
            Assets.Get<SODirectionManager>().Go(missions.Table.Data[asked].Mission).Success!();
            village.Run.Run(0.5);
            Assert.Equal(ConstructionType.ChickenCop, Shown!.Entity.Type);
            CloseAll(village.Run);
        }
    }

    /// <summary>
    /// Before a meal the text names its hour: at 8 it is the one at 12:00, at 17 the one at 21:00.
    /// At 13 nothing is added and only the progress is left.
    /// </summary>
    [Theory, InlineData(8, ", meal at 12:00"), InlineData(13, ""), InlineData(17, ", meal at 21:00")]
    public void A_task_of_meals_says_when_people_eat_next(int hour, string told)
    {
        using var village = new Village(map: 1);
        var (missions, time) = (DataManager.Save.Mission, DataManager.Save.TimeModel);
        var asked = missions.Table!.Data.FindIndex(static task => task.Mission.Type == RequireType.Serve);
        // All missions are marked as received and then the one about meals is set back to open
        // with no progress. It is thus the only one left for ForceFix to bring up, which is why
        // that call follows the changes.
        foreach (var mission in missions.List) mission.Received();
        (missions.List[asked].State, missions.List[asked].Process) = (MissionState.Process, 0);
        missions.ForceFix();
        time.SetTime(hour, 0);
        // The item needs some time to take up the new hour before its text is read.
        village.Run.Run(2);
        Assert.Equal($"0/{missions.List[asked].Max}{told}", village.Run.Find<UIMissionItemNext>()!.txtProcess.Text);
    }

    /// <summary>Also when the first machines of all workshops are complete, and only others or tiers cost anything.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, false)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(3, true)]
    public void What_is_to_be_used_leads_to_a_place_that_asks_for_it(int map, bool isGrown)
    {
        using var village = new LivingVillage(8, map);
        CloseReveals(village.Run);
        if (isGrown)
        {
            SettledVillage.Raise(9);
            // The first machine of each building is set to its full count, so it has no next
            // price. A good asked for by such machines must then lead to another machine, a tier
            // or a supply.
            foreach (var building in Buildings.All.Where(static building => building.Save.Machines.ContainsKey(0))) building.Save.Machines[0] = building.Entity.Machine[0].Count;
            village.Run.Run(1);
            CloseReveals(village.Run);
        }
        // One goal for each good is enough, as the check is about the good and not the amount.
        foreach (var goal in DataManager.Save.Mission.Table!.Data.Select(static row => row.Mission).Where(static goal => goal.Type == RequireType.Consume)
            .DistinctBy(static goal => MissionGoal.GoodOf((LootData)goal.Data!, 1)!.Type))
        {
            var good = MissionGoal.GoodOf((LootData)goal.Data!, 1)!.Type;
            Assets.Get<SODirectionManager>().Go(goal).Success!();
            village.Run.Run(0.1);
            var shown = Shown!;
            // Machines of a locked building, or those waiting for a tier, can't be bought now, so
            // their prices are no reason to lead there.
            var machines = shown.Save.Machines.Keys.Where(machine => !shown.Save.Lock && !shown.Save.WaitsForTier(machine))
                .Select(machine => shown.UpgradeMachine?.GetConsume(machine)?.Data).OfType<MaterialData>();
            // Three uses make a place right: the price of its next step, the price of a machine
            // that can be bought, or the supplies it works with. It is enough that the good is
            // among them.
            Assert.Contains(good, shown.NextPrice.Concat(machines).Concat(shown.Data.GetSupply(1)).Select(static price => price.Type));
            CloseAll(village.Run);
        }
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>At each step of a village that is built house by house: the way to a place that has to wait leads there, and from there to what it names.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void What_is_named_as_first_is_where_the_tap_leads(int map)
    {
        using var village = new Village(map: map);
        // Mistakes are gathered and compared at the end, so one run names all wrong ways and not
        // just the first.
        var (wrong, seen) = (new List<string>(), new HashSet<string>());
        do
        {
            foreach (var place in Buildings.All.Where(static place => place.Barrier is not null && place.Press != null).ToArray())
            {
                var told = BuildText.Need(place.Barrier!).Replace('\u00A0', ' ');
                // A place is tried again only when it names something else than before. Otherwise
                // each step of the village would repeat nearly all ways of the step before it.
                if (!seen.Add($"{place.Name} {told}")) continue;
                // A locked place is reached by the way to build it, a standing one by the way to
                // its next tier. Both must open the place itself, although it has to wait.
                var goal = place.Save.Lock ? Way.Build(place) : Way.Tier(place);
                Assets.Get<SODirectionManager>().Go(goal).Success!();
                village.Run.Run(0.1);
                Assert.Equal(place, Shown);
                // The second tap, on the screen of the waiting place: for a plot it is the button
                // shown when building isn't possible, for a standing house the requirement on its
                // tier sheet.
                if (place.Save.Lock) GameScene.Instance!.View<UIBuildConstruction>()!.GetEngine<UIBuildConstructionMain>()!.OnClickBuildFalse();
                else
                {
                    var sheet = GameScene.Instance!.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;
                    sheet.UpgradeTier(false);
                    sheet.Tier!.Require();
                }
                village.Run.Run(0.1);
                // The building reached must be the one named in the text. Ending at no building at
                // all counts as wrong too.
                if (Shown is not { } shown || !told.Contains(BuildText.Name(shown.Entity), StringComparison.Ordinal)) wrong.Add($"{BuildText.Name(place.Entity)}: \"{told}\" leads to {Shown?.Name}");
                CloseAll(village.Run);
            }
        }
        while (Grow());
        Assert.Empty(wrong);
        Assert.Empty(village.Run.Errors);

        // The next house, or the fire for which all others wait.
        static bool Grow()
        {
            // Changes one thing at a time, so the loop sees each state between. A plot with
            // nothing in its way is built first; only when there is none does the furnace rise by
            // one tier, which can free further plots. With neither possible it returns false and
            // the loop ends.
            if (Buildings.All.FirstOrDefault(static place => place is { Save.Lock: true, Build: not null, Barrier: null }) is { } plot) plot.Build!.BuildSuccess();
            else if (Buildings.GetOnly(ConstructionType.Furnace) is { Barrier: null } furnace && furnace.Save.Tier < furnace.Entity.Tier.Count) furnace.UpgradeTier!.UpgradeSuccess();
            else return false;
            return true;
        }
    }

    [Fact]
    public void Goals_of_all_other_lists_lead_to_their_screen_and_only_those_of_features_to_come_have_no_button()
    {
        using var village = WithAllHeroes();
        var ways = Assets.Get<SODirectionManager>();
        RequireData[] goals = [.. DataManager.Save.SideQuest.Table!.Data.Select(static row => row.Mission), .. Texts().Select(static text => new RequireData(text))];
        // Sorted sets, so the comparison at the end doesn't depend on the order in which the goals
        // come.
        var (hidden, expected) = (new SortedSet<string>(), new SortedSet<string>());
        foreach (var goal in goals)
        {
            // What leads to a building or to the shelf of a good.
            var isGoods = goal.Data is LootData;
            // What should be hidden is worked out from Features alone, before CanGo is asked, so
            // the two sets come from separate sources. Goods are judged by what they are and not
            // by the kind of goal, hence the labels "Gems" and "Tickets", which the hidden set has
            // to use as well.
            if (!isGoods && Screens.TryGetValue(goal.Type, out var screen) && !Features.IsBuilt(screen.Feature)) expected.Add($"{goal.Type}");
            if (goal.Data is LootData { Data: MaterialData { Type: MaterialType.Gem } } && !Features.IsBuilt(Feature.Shop)) expected.Add("Gems");
            if (goal.Data is LootData { Data: BattleTicketData } && !Features.IsBuilt(Feature.Campaign)) expected.Add("Tickets");
            if (!ways.CanGo(goal))
            {
                hidden.Add(goal.Data is LootData loot ? loot.Data is BattleTicketData ? "Tickets" : "Gems" : $"{goal.Type}");
                continue;
            }
            // A popup is opened first, so each way has to work from within another view and not
            // only from the open village.
            GameScene.Instance!.Show<UIWorkerManagement>();
            village.Run.Run(0.1);
            ways.Go(goal).Success!();
            village.Run.Run(0.3);
            // An empty view name stands for a goal that leads back to the village itself, where no
            // popup is to be expected.
            if (!isGoods && Screens.TryGetValue(goal.Type, out screen)) Assert.True(screen.View.Length == 0 || Open.Contains(screen.View), $"{goal.Type} leads to {string.Join(", ", Open)}");
            else Assert.True(Shown is not null || Open.Except([nameof(UIWorkerManagement)]).Any(), $"{goal.Type} leads nowhere");
            CloseAll(village.Run);
        }
        Assert.Equal(expected, hidden);
        Assert.Empty(village.Run.Errors);

        // Gathers the goals of the rush, the week and the season as the texts in their tables,
        // which RequireData then parses in the same way for all three.
        static List<string> Texts()
        {
            var texts = new List<string>();
            DB_SevenDayMission.ForEachEntity(row => texts.Add(row.Mission));
            DB_WeeklyMission.ForEachEntity(row => texts.Add(row.Mission));
            DB_BattlePassTask.ForEachEntity(row => texts.Add(row.Mission));
            return texts;
        }
    }

    [Fact]
    public void While_no_hero_can_be_raised_the_way_to_them_tells_what_is_missing()
    {
        using var village = WithAllHeroes();
        SetElixir(0);
        Assets.Get<SODirectionManager>().Go(new RequireData(RequireType.LevelUpAnyHero, 3)).Success!();
        village.Run.Run(0.3);
        // The last two popups in order: the heroes' page was opened and the hint about what is
        // missing came over it.
        Assert.Equal(["UIHeroCollectionNormal", "UIGetMore"], Open[^2..]);
        CloseAll(village.Run);
        SetElixir(1e6);
        Assets.Get<SODirectionManager>().Go(new RequireData(RequireType.LevelUpAnyHero, 3)).Success!();
        village.Run.Run(0.3);
        // The same goal with enough elixir: the page of the heroes is on top and no hint covers
        // it.
        Assert.Equal("UIHeroCollectionNormal", Open[^1]);
    }

    [Fact]
    public void The_way_to_levels_shows_whoever_can_be_raised()
    {
        using var village = WithAllHeroes();
        SetElixir(1e6);
        GameScene.Instance!.Show<UIHeroCollectionNormal>();
        var last = Page().CachedAllCards.Last().Hero!;
        CloseAll(village.Run);
        foreach (var hero in Assets.Get<SOHero>().Values)
            if (hero != last) hero.HeroSave!.Level = hero.HeroSave.LevelCapacity(0) - 1;
        Assets.Get<SODirectionManager>().Go(new RequireData(RequireType.LevelUpAnyHero, 3)).Success!();
        village.Run.Run(0.5);
        // The last card lies at the end of the scroll, where the position is close to 0. A page
        // that opened without moving to him would stay outside this range.
        Assert.InRange(Page().heroCollectionScroll.Position.Y, 0, 0.1f);

        static UIHeroCollectMainNormal Page() => GameScene.Instance!.View<UIHeroCollectionNormal>()!.Navigation.GetView<UIHeroCollectMainNormal>(HeroCollectMainStatus.HeroNormal)!;
    }

    static LivingVillage WithAllHeroes()
    {
        var village = new LivingVillage(8, 1);
        // Each hero is collected directly, which brings greetings; they get a second to appear and
        // are closed, so that the tests start with a clear view.
        foreach (var hero in Assets.Get<SOHero>().Values) SOCollectHero.Instance!.Collect(hero.HeroData.HeroId, 1);
        village.Run.Run(1);
        CloseReveals(village.Run);
        return village;
    }

    /// <summary>
    /// Sets the amount outright instead of adding to it, so 0 empties the store and the amount is
    /// exact whatever the village had.
    /// </summary>
    static void SetElixir(double count) => DataManager.Save.MaterialCollect(MaterialType.YellowStar).GetMaterial(MaterialType.YellowStar).Value = count;

    [Fact]
    public void Asking_whether_there_is_a_way_changes_nothing()
    {
        using var village = new LivingVillage(8, 1);
        GameScene.Instance!.Show<UIWorkerManagement>();
        var before = Open;
        // Goes through the maps of all villages, where one without missions adds nothing. The
        // answers of CanGo are dropped on purpose: these kinds have to search for a place, and the
        // test is only about whether asking opens or closes a popup.
        foreach (var row in DataManager.Base.Map.Dictionary.Values.SelectMany(static map => map.Mission?.Data ?? []))
            if (row.Mission.Type is RequireType.Consume or RequireType.Loot or RequireType.CompleteWish) Assets.Get<SODirectionManager>().CanGo(row.Mission);
        Assert.Equal(before, Open);
    }
}
