using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Whatever is missing, the game knows a way to it, and "Go" arrives there.</summary>
[Collection("Game")]
public class ShortageTests
{
    /// <summary>More than anybody has.</summary>
    const double Endless = 1e40;

    static SOConstruction Buildings => SOConstruction.Instance!;
    static GameScene Scene => GameScene.Instance!;

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Every_good_that_a_village_asks_for_can_be_had_as_the_furnace_grows(int map)
    {
        using var village = new Village(map: map);
        var furnace = (FurnaceConstruction)Buildings.GetOnly(ConstructionType.Furnace)!;
        if (furnace.Save.Lock) furnace.Build!.BuildSuccess();
        while (true)
        {
            var plots = Buildings.All.Where(static plot => plot.Save.Lock && UtilityHelper.IsBuild(plot.Entity.Build.Build)).ToArray();
            MaterialData[] wanted = [furnace.Supply(FurnaceType.Normal), .. plots.SelectMany(static plot => plot.Entity.Build.Material)];
            foreach (var good in wanted.Select(static good => good.Type).Distinct()) Ask(village, good);
            foreach (var plot in plots) plot.Build!.BuildSuccess();
            if (furnace.Save.Tier >= furnace.Entity.Tier.Count) break;
            furnace.UpgradeTier!.UpgradeSuccess();
        }
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>Poor, so that little can be paid, with builders who are busy, and rich.</summary>
    [Theory, InlineData(0, 0), InlineData(0, 300), InlineData(0, 1e9), InlineData(1, 0), InlineData(1, 1e4), InlineData(1, 1e9), InlineData(2, 1e4), InlineData(3, 0), InlineData(3, 1e5)]
    public void Each_way_out_ends_where_something_can_be_done_now(int map, double stock)
    {
        using var village = new LivingVillage(8, map);
        SettledVillage.Staff();
        var goods = DataManager.Save.MaterialProduct;
        MaterialType[] products = [.. Buildings.All.Select(static place => place.Entity.Product).OfType<MaterialData>().Select(static good => good.Type).Distinct()];
        foreach (var good in products) goods.GetMaterial(good).Value = 1e12;
        if (Buildings.All.FirstOrDefault(static plot => plot.Save.Lock && plot.Barrier is null) is { } site) site.Build!.Build();
        foreach (var good in products) goods.GetMaterial(good).Value = stock;
        var vain = new List<string>();
        Func<List<Solution>>[] lists =
        [
            Solutions.ForCold, Solutions.ForHunger, Solutions.ForSickness, static () => Solutions.ForRest(), static () => Solutions.For(new DataGetMore(TypeGetMore.NotEnoughVillager, null)),
            .. products.Select(static good => (Func<List<Solution>>)(() => Solutions.For(new DataGetMore(TypeGetMore.NotBuildConstruction, new[] { new MaterialData { Type = good, Value = Endless }.ToLootData() })))),
        ];
        foreach (var list in lists)
            for (var place = 0; list() is var ways && place < ways.Count; place++)
            {
                if (ways[place].Go is not { } go) continue;
                go();
                village.Run.Run(0.1);
                if (!CanAct()) vain.Add(ways[place].Text);
                Scene.GetEngine<HideViewEngine>()!.HideUntil<UIMainGame>();
                village.Run.Run(0.1);
            }
        Assert.Empty(vain.Distinct());
        Assert.Empty(village.Run.Errors);

        static bool CanAct()
        {
            bool Pays(IEnumerable<MaterialData> price) => !Assets.Get<SOConstructionProgress>().IsMaxProgress && price.All(static good => good.IsEnough());
            if (Scene.View<UIBuildConstruction>(isShow: false) is { IsShow: true, Construction: { } plot }) return plot is { Barrier: null, Save.IsBuilding: false } && Pays(plot.NextPrice);
            if (Scene.View<UIUpgradeConstruction>(isShow: false) is not { IsShow: true, Construction: { } here }) return true;
            return here.FindAvailable() >= 0 || here.Ot is { Choose: true } || here is FurnaceConstruction { Save.Lock: false } fire && fire.Supply(FurnaceType.Normal).IsEnough()
                || here is { Barrier: null, Save.IsUpgrading: false } && here.Save.IsRequireLevel() && Pays(here.NextPrice)
                || here.Save.Machines.Keys.Any(machine => !here.Save.WaitsForTier(machine) && here.UpgradeMachine!.GetConsume(machine)?.IsEnough() == true) || here.Data.Hero is { HeroSave: not null } hero && HeroQuestions.Any(hero);
        }
    }

    [Fact]
    public void Who_is_tired_gets_a_better_bed_in_his_own_home()
    {
        using var village = new LivingVillage(8);
        foreach (var workshop in Buildings.Ot.Where(static place => place.Ot is { Choose: true })) workshop.Ot!.Toggle();
        foreach (var type in Enum.GetValues<MaterialType>())
            if ((int)type is >= 0 and < 90) DataManager.Save.MaterialProduct.GetMaterial(type).Value = 1e9;
        var homes = LivingVillage.Villagers.GroupBy(static one => one.GetGeneratorConstruction()!).ToArray();
        Assert.True(homes.Length > 1);
        foreach (var home in homes)
        {
            foreach (var one in LivingVillage.Villagers) one.Save.Stats[StatType.Physical] = one == home.First() ? 0.05 : 1;
            Solutions.ForRest()[0].Go!();
            village.Run.Run(1);
            Assert.Same(home.Key, Scene.View<UIUpgradeConstruction>()!.Construction);
            Scene.Hide<UIUpgradeConstruction>();
            village.Run.Run(1);
        }
    }

    [Fact]
    public void Who_is_most_tired_is_sent_to_bed_first()
    {
        using var village = new LivingVillage(8);
        var workshops = Buildings.Ot.Where(static place => !place.Save.Lock).Take(3).ToArray();
        foreach (var (place, workshop) in workshops.Index())
        {
            workshop.InviteActor(LivingVillage.Villagers[place], 0);
            if (!workshop.Ot!.Choose) workshop.Ot.Toggle();
        }
        foreach (var tired in workshops)
        {
            foreach (var workshop in workshops) ((WorkerActor)workshop.Actors[0]).Save.Stats[StatType.Physical] = workshop == tired ? 0.2 : 0.6;
            Assert.Equal(Localisation.Get("Turn Off Work Overtime", BuildText.Name(tired.Entity)), Solutions.ForRest()[0].Text);
        }
        // Whoever is asked himself speaks of his own nights, though others are more tired.
        ((WorkerActor)workshops[0].Actors[0]).Save.Stats[StatType.Physical] = 0.25;
        Assert.Equal(Localisation.Get("Turn Off Work Overtime", BuildText.Name(workshops[0].Entity)), Solutions.ForRest((WorkerActor)workshops[0].Actors[0])[0].Text);
        ((WorkerActor)workshops[0].Actors[0]).Save.Stats[StatType.Physical] = 0.6;
        // The others aren't tired, and he stays so until he has slept.
        workshops[^1].Ot!.Toggle();
        Assert.DoesNotContain(Solutions.ForRest(), way => workshops.Any(place => way.Text == Localisation.Get("Turn Off Work Overtime", BuildText.Name(place.Entity))));
    }

    [Fact]
    public void Who_cant_pay_for_a_house_is_led_to_what_is_missing()
    {
        using var village = new Village();
        Buildings.Get(2)!.Build!.BuildSuccess();
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 0;
        Buildings.Get(3)!.Press!.Click();
        village.Run.Run(0.6);
        village.Run.Tap("Build");
        village.Run.Run(0.6);
        Assert.True(Scene.IsShow<UIGetMore>());
        Assert.Contains(Scene.View<UIGetMore>()!.Rows, static way => way.BtnGo.Active);
        Assert.False(Scene.IsShow<UIBuildConstruction>());
    }

    [Fact]
    public void What_the_next_tier_lacks_is_told_behind_the_other_upgrades_in_place_of_the_sheet()
    {
        using var village = new LivingVillage(8, 1);
        var meadow = Buildings.GetOnly(ConstructionType.GrassCutter)!;
        while (!meadow.Save.IsRequireLevel()) meadow.UpgradeMachine!.Upgrade(0);
        foreach (var good in meadow.UpgradeTier!.MaterialRequire) good.Save.Value = 0;
        Scene.Show<UIUpgradeConstruction>(meadow);
        village.Run.Run(0.6);
        village.Run.Tap("MoreUpgrades");
        village.Run.Run(0.4);
        village.Run.Tap("Tier");
        village.Run.Run(0.6);
        Scene.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!.Tier!.ButtonGetMore.Object.Get<Button>()!.Click();
        Assert.Equal((true, false), (Scene.IsShow<UIGetMore>(), Scene.IsShow<UIUpgradeConstruction>()));
        Scene.View<UIGetMore>()!.Rows.First(static way => way.BtnGo.Active).Go();
        Assert.False(Scene.IsShow<UIGetMore>());
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Whoever_lacks_a_job_hears_of_the_cheapest_way_to_one()
    {
        using var village = new Village();
        const int sawmill = 2, lodge = 5, woodshed = 8;
        foreach (var id in new[] { sawmill, 3, lodge, 7 }) Buildings.Get(id)!.Build!.BuildSuccess();
        // Their next places are far away.
        foreach (var id in new[] { sawmill, 3, lodge })
            for (var level = 0; level < 10; level++) Buildings.Get(id)!.UpgradeMachine!.Upgrade(0);
        var furnace = Buildings.GetOnly(ConstructionType.Furnace)!;
        (int, int)? Way() => NextJob.Cheapest(Buildings) is { } way ? (way.First.Entity.Id, way.Place.Entity.Id) : null;
        Assert.Equal((furnace.Entity.Id, woodshed), Way());
        furnace.UpgradeTier!.UpgradeSuccess();
        Assert.Equal((woodshed, woodshed), Way());
        Buildings.Get(woodshed)!.Build!.BuildSuccess();
        Assert.NotEqual(lodge, Way()?.Item2);
    }

    [Fact]
    public void A_job_that_can_be_paid_now_comes_before_one_that_waits_for_the_fire()
    {
        using var village = new Village();
        foreach (var id in new[] { 2, 3, 5, 7 }) Buildings.Get(id)!.Build!.BuildSuccess();
        var furnace = Buildings.GetOnly(ConstructionType.Furnace)!;
        furnace.UpgradeTier!.Upgrade();
        var wood = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood);
        wood.Value = 0;
        Assert.Equal(furnace, NextJob.Cheapest(Buildings)!.First);
        wood.Value = 1000;
        Assert.NotEqual(furnace, NextJob.Cheapest(Buildings)!.First);
    }

    [Fact]
    public void Whoever_wants_a_bed_isnt_sent_to_a_home_that_is_being_built()
    {
        using var village = new Village();
        string? Home() => Solutions.For(new DataGetMore(TypeGetMore.NotEnoughVillager, null)).Find(static way => way.Status == Remedy.Build.Status)?.Text;
        foreach (var id in new[] { 2, 3, 5 }) Buildings.Get(id)!.Build!.BuildSuccess();
        var home = Buildings.Get(ConstructionType.Generator).Find(Remedy.BuildNow.Helps)!;
        Assert.Equal(Localisation.Get("Build x", BuildText.Name(home.Entity)), Home());
        home.Build!.Build();
        Assert.NotEqual(Localisation.Get("Build x", BuildText.Name(home.Entity)), Home());
    }

    [Fact]
    public void Where_a_bed_has_to_wait_it_is_said_for_what()
    {
        using var village = new LivingVillage(8, 1);
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 0;
        var bed = Solutions.For(new DataGetMore(TypeGetMore.NotEnoughVillager, null)).Last();
        Assert.Equal((null, true), (bed.Go, bed.IsShort));
        Assert.Contains("missing", bed.Gain);
    }

    [Fact]
    public void Where_somebody_is_needed_most_stays_the_same_until_he_is_sent_there()
    {
        using var village = new LivingVillage(12, 1);
        foreach (var task in DataManager.Save.MissionNormal.List) task.State = MissionState.Received;
        DataManager.Save.MissionNormal.Top.Clear();
        Buildings.Asked = null;
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 1e6;
        foreach (var place in Buildings.Pick)
            while (place.Actors is [var worker, ..]) place.RemoveActor(worker);
        var first = NextJob.FreePlaces(Buildings).First();
        Send(first);
        var named = NextJob.Free(Buildings)!;
        Assert.NotEqual(first, named);

        first.RemoveActor(first.Actors[0]);
        Assert.Equal(first, NextJob.FreePlaces(Buildings).First());
        Assert.Equal(named, NextJob.Free(Buildings));
        Send(named);
        Assert.Equal(first, NextJob.Free(Buildings));

        static void Send(BaseConstruction place) => place.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
    }

    [Theory, InlineData(1, 10, true), InlineData(1, 600, false), InlineData(2, 10, false)]
    public void The_last_one_without_work_waits_for_a_workshop_that_opens_in_a_moment(int free, int seconds, bool waits)
    {
        using var village = new LivingVillage(12, 1);
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 1e6;
        var site = Buildings.Pick.Last(place => place.Entity.Product is { Type: not MaterialType.Food } && !Buildings.GetRawFoodConstruction().Contains(place));
        while (site.Actors is [var worker, ..]) site.RemoveActor(worker);
        foreach (var villager in LivingVillage.Villagers.Where(static one => one.Save.Free).Skip(free).ToArray()) villager.Save.InviteWork(site.Save.Id, 0);
        (site.Save.Lock, site.Save.IsBuilding, site.Save.Time) = (true, true, DateTimeManager.NowUtc.AddSeconds(seconds));
        Buildings.Asked = site;
        Assert.Equal(free, LivingVillage.Villagers.Count(static one => one.Save.Free));
        Assert.Equal(waits ? site : null, NextJob.Opening(Buildings));
        if (waits) Assert.Null(NextJob.Free(Buildings));
    }

    [Fact]
    public void Where_nobody_works_somebody_is_needed_before_others_get_more_hands()
    {
        using var village = new LivingVillage(12, 1);
        foreach (var good in DataManager.Save.MaterialProduct.Materials.Values) good.Value = 1e6;
        DataManager.Save.MissionNormal.Top.Clear();
        Buildings.Asked = null;
        var places = Buildings.Pick.Where(NextJob.IsFree).ToArray();
        foreach (var place in places)
            if (place.Actors.Count == 0) place.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
        var busy = NextJob.Free(Buildings)!;
        var empty = places.First(place => place != busy && place.Entity.Product is { Type: not MaterialType.Food });
        while (empty.Actors is [var worker, ..]) empty.RemoveActor(worker);
        Assert.Equal(empty, NextJob.Free(Buildings));
    }

    [Fact]
    public void Whoever_is_moved_comes_from_where_he_is_missed_least()
    {
        using var village = new LivingVillage(12, 1);
        var sawmill = Buildings.GetOnly(ConstructionType.WoodCutter)!;
        Assert.True(TakesTwo(sawmill));
        var other = Buildings.Pick.First(static place => place.Entity.Product is { Type: not (MaterialType.Wood or MaterialType.Food or MaterialType.Meat) } && TakesTwo(place));
        var empty = Buildings.Pick.First(static place => place is { Actors.Count: 0, Entity.Type: not ConstructionType.Canteen });
        DataManager.Save.Furnace.SetState(FurnaceType.Off);
        foreach (var place in Buildings.Pick)
            if (place.Entity.Product is { } product) DataManager.Save.MaterialProduct.GetMaterial(product.Type).Value = 1e6;
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = 5e6;
        Assert.Equal(sawmill, NextJob.Spare(empty));

        // A fire that eats all of it needs every hand there.
        DataManager.Save.Furnace.SetState(FurnaceType.Boost);
        DataManager.Save.MaterialProduct.GetMaterial(other.Entity.Product!.Type).Value = 2e6;
        Assert.Equal(other, NextJob.Spare(empty));

        // One cook has time enough for so few people, but nobody likes to hear that while others are missed as little.
        var kitchen = Buildings.GetOnly(ConstructionType.Canteen)!;
        Assert.True(TakesTwo(kitchen));
        Assert.Equal(other, NextJob.Spare(empty));
        foreach (var place in Buildings.Pick)
            while (place != kitchen && place != sawmill && place.Actors is [var worker, ..]) place.RemoveActor(worker);
        Assert.Equal(kitchen, NextJob.Spare(empty));

        static bool TakesTwo(BaseConstruction place)
        {
            for (var hand = 0; hand < 2 && Assets.Get<SOWorker>().GetFree() is { } free; hand++)
            {
                if (place.FindAvailable() < 0) place.AddNewSlot();
                place.InviteActor(free, -1);
            }
            return place.Actors.Count == 2;
        }
    }

    [Fact]
    public void A_tier_that_costs_meat_is_no_way_to_the_first_meat()
    {
        using var village = new Village();
        var lodge = Buildings.GetOnly(ConstructionType.Hunting)!;
        lodge.Build!.BuildSuccess();
        while (!lodge.Save.WaitsForTier(0)) lodge.UpgradeMachine!.Upgrade(0);
        var meat = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Meat);
        bool IsOffered() => Solutions.For(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { new MaterialData { Type = MaterialType.Meat, Value = meat.Value + 100 }.ToLootData() }))
            .Exists(way => way.Text == Remedy.Tier.Text(lodge));
        meat.Value = 50;
        Assert.True(IsOffered());
        meat.Value = 0;
        Assert.False(IsOffered());
    }

    [Fact]
    public void What_costs_meat_costs_nobody_a_meal_that_is_cooked()
    {
        using var village = new LivingVillage(8);
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        var (price, goods) = (new MaterialData { Type = canteen.Supply, Value = 1 }, DataManager.Save.MaterialProduct);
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
    public void What_the_fire_burns_isnt_promised_to_come()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        var furnace = LivingVillage.Get<FurnaceConstruction>(ConstructionType.Furnace);
        var fuel = furnace.Supply(FurnaceType.Normal).Type;
        string Coming(FurnaceType fire)
        {
            furnace.SetState(fire);
            GetMore.Open([new MaterialData { Type = fuel, Value = DataManager.Save.MaterialProduct.GetMaterial(fuel).Value + 10 }.ToLootData()]);
            var text = Scene.View<UIGetMore>()!._txtComing.Text;
            Scene.Hide<UIGetMore>();
            return text;
        }
        Assert.StartsWith("Enough in", Coming(FurnaceType.Off), StringComparison.Ordinal);
        Assert.NotEqual(Coming(FurnaceType.Off), Coming(FurnaceType.Boost));
    }

    [Fact]
    public void Meat_isnt_promised_while_cooks_need_it()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        var canteen = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen);
        string Coming(int meals)
        {
            DataManager.Save.MaterialProduct.GetMaterial(canteen.Food).Value = meals;
            GetMore.Open([new MaterialData { Type = canteen.Supply, Value = DataManager.Save.MaterialProduct.GetMaterial(canteen.Supply).Value + 1 }.ToLootData()]);
            var text = Scene.View<UIGetMore>()!._txtComing.Text;
            Scene.Hide<UIGetMore>();
            return text;
        }
        var people = DataManager.Save.Worker.Alive.Count;
        Assert.Equal("Cooks need it first: 6 more Hot Meals", Coming(people - 6));
        Assert.DoesNotContain("Cooks", Coming(people), StringComparison.Ordinal);
    }

    [Fact]
    public void The_popup_goes_when_there_is_enough_and_never_opens_without_a_way()
    {
        using var village = new LivingVillage(8, 1);
        GetMore.Open([new("Material;Rope;1"), new("Material;Stone;1")]);
        Assert.False(Scene.IsShow<UIGetMore>());

        var rope = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Rope);
        rope.Value = 0;
        GetMore.Open([new("Material;Rope;100"), new("Material;Stone;1")]);
        Assert.True(Scene.IsShow<UIGetMore>());
        SOLootSaveFactory.Instance!.Loot([new("Material;Rope;100")], Location.Reward, "Test", isDirty: true);
        village.Run.Run(0.2);
        Assert.False(Scene.IsShow<UIGetMore>());

        // The shop has all that it could offer.
        GetMore.Open([new("Material;Rope;1e9")]);
        Assert.True(Scene.IsShow<UIGetMore>());
        Scene.Show<UIMarket>();
        Assert.False(Scene.IsShow<UIGetMore>());
        Scene.Hide<UIMarket>();

        // Neighbours bring tickets, but nobody brings these yet.
        Assert.False(GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughMiningTool, new LootData("MiningTool;Drill;99"))));
        Assert.False(Scene.IsShow<UIGetMore>());
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>A minute's work, which nobody begins before the morning.</summary>
    [Theory, InlineData(7, 0), InlineData(1, 5)]
    public void Whoever_waits_for_a_good_is_told_of_the_night(int hour, int hoursAsleep)
    {
        using var village = new LivingVillage(8, map: 1);
        SettledVillage.Staff();
        var maker = Buildings.All.First(static place => !place.Save.Lock && place.Actors.Count > 0 && place is BaseWorkingConstruction and not HuntingConstruction && place.Entity.Product is { Type: not (MaterialType.Food or MaterialType.Wood) });
        DataManager.Save.TimeModel.SetTime(hour, 0);
        village.Run.Run(0.1);
        var good = maker.Entity.Product!.Type;
        var aMinute = Assets.Get<SOConstructionTrackingProduction>().GetProductionAtWork(good);
        var price = new MaterialData { Type = good, Value = DataManager.Save.MaterialProduct.GetMaterial(good).Value + aMinute };
        GetMore.Open([price.ToLootData()]);
        var wait = Arrival.Of(price)!.Value;
        Assert.Equal($"Enough in {wait.Show()}", Scene.View<UIGetMore>()!._txtComing.Text);
        Assert.InRange(wait.TotalSeconds - hoursAsleep * 60 * DataManager.Live.Config.Time_SecondsGameMinutesInGame, 30, 120);
    }

    [Fact]
    public void After_a_way_through_the_shop_the_village_has_its_counters_back()
    {
        using var village = new Village(map: 1);
        // Who knows the shop.
        Scene.Show<UIMarket>();
        Scene.Hide<UIMarket>();
        GetMore.Open([new("Material;Rope;1e9")]);
        Assert.True(Scene.IsShow<UIGetMore>());
        Scene.Show<UIMarket>();
        Scene.Hide<UIMarket>();
        Assert.True(UIMainFix.Current!.Items[FixType.Temperature].Object.Active);
    }

    /// <summary>The line-up is all that leads out of such a scene.</summary>
    [Theory, InlineData(SceneNames.Battle, nameof(UIMainPreBattle)), InlineData(SceneNames.BossRaid, nameof(UIBossRaidMain))]
    public void Whoever_looks_for_gems_before_a_fight_comes_back_to_his_lineup(string scene, string lineup)
    {
        using var folder = new TempFolder();
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal))
        {
            DataManager.Save.Map.Id = 1;
            // The welcome basket is closed by claiming it.
            DataManager.Save.FirstPurchase.SetSuccess(true);
            DataManager.Save.Save();
        }
        using var run = GameRun.Start(folder.Path, scene: scene);
        run.Run(2);
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughGem, new LootData("Material;Gem;1e6")));
        Assert.NotEmpty(Scene.View<UIGetMoreGem>()!.Rows);
        foreach (var row in Scene.View<UIGetMoreGem>()!.Rows.ToArray()) row.Go();
        run.Run(1);
        // Each way has opened a window, the neighbours' baskets too.
        for (var i = 0; i < 8 && Scene.CountPopup > 0; i++)
        {
            run.Press(Key.Back);
            run.Run(1);
        }
        Assert.Equal((0, true), (Scene.CountPopup, Scene.Views.Any(view => view.IsShow && view.GetType().Name == lineup)));
        Assert.Empty(run.Errors);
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
        Scene.Show<UIHeroDetailNormal>(Assets.Get<SOHero>().Get(2));
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughElixir, new LootData("Material;YellowStar;1e9")));
        Scene.View<UIGetMore>()!.Rows.First(static row => row.Leads("GetMore/Battle")).Go();
        run.Run(0.5);
        Assert.Equal((0, true), (Scene.CountPopup, Scene.IsShow<UIMainPreBattle>()));
        Assert.Empty(run.Errors);
    }

    [Theory]
    [InlineData(0.5, false)]
    [InlineData(12, true)]
    public void Elixir_in_the_jar_comes_before_all_fights(double drops, bool isOffered)
    {
        using var village = new Village(map: 1);
        DataManager.Save.Tutorial.Know(Lesson.LampSweats);
        DataManager.Save.IdleElixir.CachedProduction = drops;
        GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughElixir, new LootData("Material;YellowStar;1e9")));
        var first = Scene.View<UIGetMore>()!.Rows[0];
        Assert.Equal(isOffered, first.Leads("Shop/Jar"));
        first.Go();
        village.Run.Run(0.5);
        Assert.Equal(isOffered, Scene.IsShow<UIIdleElixir>());
    }

    [Fact]
    public void What_a_finished_task_pays_comes_before_all_work()
    {
        using var village = new LivingVillage(8, 1);
        var tasks = DataManager.Save.MissionNormal;
        bool Offers(LootData good)
        {
            GetMore.Open([good]);
            village.Run.Run(0.2);
            return Scene.Get<UIGetMore>()!.Rows[0].Leads("GetMore/Task");
        }
        var (index, good) = tasks.Top.SelectMany(index => tasks.Table!.Data[index].Reward.InGoods().Select(loot => (index, loot.Data as MaterialData))).First(static gift => gift.Item2 is { } material && Constant.IsProduct(material.Type));
        var missing = new LootData($"Material;{good!.Type};1e30");
        foreach (var open in tasks.Top) tasks.List[open].State = MissionState.Process;
        Assert.False(Offers(missing));
        Scene.Hide<UIGetMore>();
        tasks.List[index].State = MissionState.Complete;
        Assert.True(Offers(missing));
        Scene.Get<UIGetMore>()!.Rows[0].BtnGo.Get<Button>()!.Click();
        village.Run.Run(0.5);
        Assert.True(Scene.IsShow<UIMissionNormal>());
    }

    [Fact]
    public void A_stranger_who_has_it_is_a_way()
    {
        using var village = new LivingVillage(8, 1);
        foreach (var task in DataManager.Save.MissionNormal.List) task.State = MissionState.Process;
        village.Run.RunUntil(static () => Scenes.FindAll<StrangerActor>().Exists(static stranger => !stranger.IsLeaving), 600);
        village.Run.Run(12);
        var gift = Assets.Get<SOStrangerRewardNormal>().GetRewards().Select(static loot => loot.Data).OfType<MaterialData>().First(static gift => Constant.IsProduct(gift.Type));
        GetMore.Open([new LootData($"Material;{gift.Type};1e30")]);
        village.Run.Run(0.2);
        var way = Scene.Get<UIGetMore>()!.Rows[0];
        Assert.True(way.Leads($"Material/{gift.Type.ToIcon()}"));
        way.Go();
        village.Run.Run(1);
        Assert.True(Scene.IsShow<UIStranger>());
    }

    /// <summary>The workshop stands still, because nobody is there or it has nothing to work with: that comes first.</summary>
    [Fact]
    public void The_best_way_comes_first_and_the_price_itself_is_none()
    {
        using var village = new LivingVillage(8, 1);
        // A guest may have brought rope.
        foreach (var guest in Scenes.FindAll<StrangerActor>()) guest.Object.Active = false;
        var ropeWalk = LivingVillage.Buildings.GetOnly(ConstructionType.RopeMaking)!;
        string First()
        {
            GetMore.Open([new("Material;Rope;1e30")]);
            return Scene.View<UIGetMore>()!.Rows[0].description.Text;
        }
        Assert.Equal(Localisation.Get("Remedy/Staff", BuildText.Name(ropeWalk.Entity)), First());
        while (ropeWalk.FindAvailable() >= 0) ropeWalk.InviteActor(Assets.Get<SOWorker>().GetFree()!, -1);
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Grass).Value = 0;
        Assert.Equal(Localisation.Get("Remedy/Staff", BuildText.Name(LivingVillage.Buildings.GetOnly(ConstructionType.GrassCutter)!.Entity)), First());
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Grass).Value = 1e9;
        Assert.StartsWith(Localisation.Get("Upgrade x", BuildText.Name(ropeWalk.Entity)), First());
    }

    [Fact]
    public void Nothing_is_advised_that_ends_a_shortage_no_sooner_than_waiting()
    {
        using var village = new LivingVillage(8, 1);
        SettledVillage.Staff();
        var wood = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood);
        for (var missing = 1.0; missing < 1e6; missing *= 3)
        {
            var price = new MaterialData { Type = MaterialType.Wood, Value = wood.Value + missing };
            var alone = Arrival.Of(price);
            Assert.All(Solutions.For(new DataGetMore(TypeGetMore.NotBuildConstruction, new List<LootData> { price.ToLootData() })), way => Assert.False(way.Wait >= alone, $"{way.Text}: {way.Wait}, by itself {alone}"));
        }
    }

    /// <summary>The warning is tapped, then "Go".</summary>
    [Fact]
    public void From_the_warning_fuel_is_two_taps_away()
    {
        using var village = new LivingVillage(8);
        var save = DataManager.Save;
        save.MaterialProduct.GetMaterial(MaterialType.Firewood).Value = 0;
        save.Furnace.SetState(FurnaceType.Off);
        save.Furnace.WentOut = true;
        village.Run.Run(1);
        village.Run.Tap(Localisation.Get("Fire/Out"));
        village.Run.Run(0.3);
        Assert.True(Scene.IsShow<UIGetMore>());
        // The neighbours' firewood helps only once.
        Scene.View<UIGetMore>()!.Rows.First(static row => !row.Leads("Offer/Map11P1")).BtnGo.Get<Button>()!.Click();
        village.Run.Run(0.3);
        Assert.False(Scene.IsShow<UIGetMore>());
        Assert.True(Scene.IsShow<UIBuildConstruction>() || Scene.IsShow<UIUpgradeConstruction>() || Scene.IsShow<UIWorkerManagement>());
    }

    static void Ask(Village village, MaterialType good)
    {
        GetMore.Open([new MaterialData { Type = good, Value = Endless }.ToLootData()]);
        Assert.True(Scene.IsShow<UIGetMore>(), $"There is no way to {good}.");
        // Where it is only to be waited for, it says so.
        if (Scene.View<UIGetMore>()!.Rows.FirstOrDefault(static row => row.BtnGo.Active) is { } way)
        {
            way.Go();
            village.Run.Run(0.2);
            Assert.False(Scene.IsShow<UIGetMore>());
            Assert.True(Scene.IsShow<UIBuildConstruction>() || Scene.IsShow<UIUpgradeConstruction>() || Scene.IsShow<UIWorkerManagement>() || Scene.IsShow<UIMissionNormal>() || Scene.IsShow<UIStranger>(), $"The way to {good} leads nowhere.");
        }
        Scene.GetEngine<HideViewEngine>()!.HideUntil<UIMainGame>();
        village.Run.Run(0.1);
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
        using var village = new LivingVillage(8);
        var (kitchen, lodge) = (LivingVillage.Buildings.GetOnly(ConstructionType.Canteen)!, LivingVillage.Buildings.GetOnly(ConstructionType.Hunting)!);
        foreach (var place in new[] { kitchen, lodge }) while (place.Save.Positions.Count(static one => !one.Lock) < 2) place.AddNewSlot();
        for (var cook = 0; cook < cooks; cook++) kitchen.InviteActor(LivingVillage.Villagers[cook], -1);
        var goods = DataManager.Save.MaterialProduct;
        (goods.GetMaterial(MaterialType.Food).Value, goods.GetMaterial(MaterialType.Meat).Value) = (0, meat);
        Assert.Equal($"ConstructionIcon/{helps}", Solutions.ForHunger()[0].Icon);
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
        foreach (var position in LivingVillage.Buildings.Pick.SelectMany(static building => building.Save.Positions)) position.Lock = true;
        kitchen.AddNewSlot();
        kitchen.InviteActor(LivingVillage.Villagers[0], -1);
        kitchen.AddNewSlot();
        Assert.False(NextJob.IsFree(kitchen));
        Assert.Equal(kitchen, NextJob.Free(LivingVillage.Buildings));
        village.Run.Run(2);
        Assert.Equal((true, false), (kitchen.Ui!.posBubble.Active, LivingVillage.Buildings.Pick.Any(static place => place.Ui!.notifications.OfType<UINotificationNewWorkerConstruction>().Any(static wish => wish.HasBubble))));
    }

    [Fact]
    public void Who_is_hungry_while_meals_wait_reads_when_they_are_served()
    {
        using var village = new LivingVillage(8);
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Food).Value = DataManager.Save.Worker.Dictionary.Count;
        DataManager.Save.TimeModel.SetTime(18, 0);
        Assert.Equal(Localisation.Get("Next meal", "21:00"), Assert.Single(Solutions.ForHunger()).Text);
        DataManager.Save.TimeModel.SetTime(21, 30);
        DataManager.Save.TimeModel.Model!.SetState(StateType.Eat);
        Assert.Equal(Localisation.Get("Meal/Now"), Assert.Single(Solutions.ForHunger()).Text);
    }

    /// <summary>They hunt enough for all: a sharper spear would feed nobody today.</summary>
    [Fact]
    public void Who_is_hungry_while_enough_is_hunted_is_told_when_that_comes_and_shown_where()
    {
        using var village = new LivingVillage(4);
        SettledVillage.Staff();
        village.RunTo(2);
        var lodge = LivingVillage.Buildings.GetOnly(ConstructionType.Hunting)!;
        lodge.AddNewSlot();
        while (lodge.FindAvailable() >= 0) lodge.InviteActor(LivingVillage.Villagers.First(villager => !lodge.Actors.Contains(villager)), -1);
        var goods = DataManager.Save.MaterialProduct;
        (goods.GetMaterial(MaterialType.Food).Value, goods.GetMaterial(MaterialType.Meat).Value) = (0, 0);
        var way = Assert.Single(Solutions.ForHunger());
        Assert.Equal(Localisation.Get("Next hunt", "06:00"), way.Text);
        way.Go!();
        village.Run.Run(0.5);
        Assert.Equal(lodge, GameScene.Instance!.View<UIUpgradeConstruction>()!.Construction);
        Assert.Null(Assert.Single(Solutions.ForHunger()).Go);
    }

    [Fact]
    public void Nobody_is_advised_to_pay_with_his_next_meal()
    {
        using var village = new LivingVillage(8);
        SettledVillage.Staff();
        var goods = DataManager.Save.MaterialProduct;
        (goods.GetMaterial(MaterialType.Food).Value, goods.GetMaterial(MaterialType.Meat).Value) = (0, 8);
        var paid = LivingVillage.Buildings.All.Where(static place => place.Save.Machines.Keys.Any(machine => !place.Save.WaitsForTier(machine) && place.UpgradeMachine!.GetConsume(machine)?.Data is MaterialData { Type: MaterialType.Meat } price && price.IsEnough())).ToList();
        Assert.NotEmpty(paid);
        Assert.All(paid, static place => Assert.False(Remedy.MachineNow.Helps(place)));
        Assert.DoesNotContain(Solutions.ForHunger(), way => paid.Exists(place => way.Icon == $"ConstructionIcon/{place.Entity.Type}") && way.Go is not null && way.Text.Contains(Localisation.Get("Upgrade x", ""), StringComparison.Ordinal));
    }

    /// <summary>His sign says so, and the window that it opens counts him.</summary>
    [Fact]
    public void Who_is_tired_is_helped()
    {
        using var village = new LivingVillage(4);
        village.RunTo(9);
        var (villager, workshop) = (LivingVillage.Villagers[0], LivingVillage.Buildings.Ot.First(static place => !place.Save.Lock));
        workshop.InviteActor(villager, 0);
        villager.Stat.SetStat(StatType.Physical, DataManager.Base.Stat.Entities[StatType.Physical].Emoji);
        Assert.Equal(nameof(StatType.Physical), villager.UI.Trouble);
        GameScene.Instance!.Show<UIVillagerSurvivorStatus>(StatType.Physical);
        village.Run.Run(0.2);
        Assert.Equal(Localisation.Get("Exhausted Villagers x", 1), GameScene.Instance.View<UIVillagerSurvivorStatus>()!.Items.Single(static item => item.Object.Active).Details.Text);
    }

    [Fact]
    public void Who_is_cold_or_hungry_is_told_of_and_two_taps_lead_to_what_helps()
    {
        using var village = new LivingVillage(8);
        var scene = GameScene.Instance!;
        DataManager.Save.Furnace.SetState(FurnaceType.Off);
        DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value = DataManager.Save.MaterialProduct.GetMaterial(MaterialType.Firewood).Value = 0;
        foreach (var villager in LivingVillage.Villagers) villager.Stat.SetStat(StatType.Hungry, 0.2f);

        scene.Show<UIWorkerManagement>();
        village.Run.Run(0.5);
        village.Run.Tap(Localisation.Get("Attributes"));
        village.Run.Run(0.5);
        village.Run.Tap(Localisation.Get("Attributes/Help"));
        village.Run.Run(0.5);
        var status = scene.View<UIVillagerSurvivorStatus>()!;
        Assert.Equal(["UISurvivorStatusItemFood", "UISurvivorStatusItemCool"], status.Items.Where(static item => item.Object.Active).Select(static item => item.Name));
        var cold = status.Items[^1];
        // There is nothing to light a fire with: that comes first.
        var way = cold.LstSolutionBase[0];
        Assert.NotEqual(Localisation.Get("Turn On The Fire"), way.description.Text);
        Assert.True(way.BtnGo.Active);
        way.Go();
        village.Run.Run(0.3);
        Assert.False(status.IsShow);
        Assert.Empty(village.Run.Errors);
    }
}
