/*
 * Plays villages in the test harness and checks their buildings: building and upgrading over time,
 * plots that open one after another, looks, stats, output and the signs at a work place. Each test
 * opens its own Village, reaches the buildings through SOConstruction.Instance, acts on them or on
 * the save, and reads the save or the scene afterwards. SOConstruction.Instance and the save are
 * shared static state, so the village has to exist before At is called. Restart opens the village
 * again from its save, which is why tests look buildings up anew after it.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class ConstructionTests
{
    /// <summary>
    /// Keys of the building table, used only in tests that open the village on its default map.
    /// </summary>
    const int Sawmill = 2, Canteen = 3, Lodge = 5;

    static BaseConstruction At(int id) => SOConstruction.Instance!.Get(id)!;

    [Fact]
    public void What_was_begun_is_done_when_the_player_comes_back()
    {
        using var village = new Village();
        At(Sawmill).Build!.Build();
        // Build() only begins the work, so the plot stays locked while IsInBuild is set;
        // BuildSuccess(), used further down, finishes a building at once.
        Assert.True(At(Sawmill).Save is { Lock: true, IsInBuild: true });
        village.Run.Run(0.2);
        var told = new List<int>();
        // The listener goes in as an argument because the event is raised during the restart, and
        // one added after it would hear nothing.
        village.Restart(TimeSpan.FromMinutes(10), () => Assets.Get<Event<int>>("evtBuildDoneConstruction").AddListener(told.Add));
        Assert.Equal([Sawmill], told);
        Assert.True(At(Sawmill).Save is { Lock: false, IsBuilding: false });
        At(Sawmill).UpgradeTier!.Upgrade();
        village.Run.Run(0.2);
        village.Restart(TimeSpan.FromHours(10));
        Assert.Equal((1, false), (At(Sawmill).Save.Tier, At(Sawmill).Save.IsUpgrading));
    }

    [Fact]
    public void A_plot_opens_when_the_building_before_it_stands()
    {
        using var village = new Village();
        Assert.True(At(Sawmill).Lock!.CanShowBuild);
        Assert.False(At(Canteen).Lock!.CanShowBuild);
        Assert.True(At(Canteen).Lock!.objWild.Active);
        At(Sawmill).Build!.BuildSuccess();
        Assert.True(At(Canteen).Lock!.CanShowBuild);
        Assert.False(At(Canteen).Lock!.objWild.Active);
        // Plots open one by one: the Sawmill frees the Canteen, but the Lodge still waits for a
        // building that doesn't stand yet.
        Assert.False(At(Lodge).Lock!.CanShowBuild);
        Assert.False(At(Sawmill).Lock!.Object.Active);
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2)]
    public void What_is_shown_of_a_next_tier_is_what_will_stand_there(int map)
    {
        using var village = new Village(map: map);
        var homes = SOConstruction.Instance!.All.OfType<GeneratorConstruction>().ToList();
        // Without a home the loops below would compare nothing and the test would pass.
        Assert.NotEmpty(homes);
        foreach (var home in homes)
            for (var tier = 0; tier < home.UpgradeTier!._tiers.Length; tier++)
                Assert.Equal(home.UpgradeTier._tiers[tier].actives[0]!.Get<SpriteRenderer>()!.Sprite!.Name, ConstructionLayout.LookOf(home, tier)!.Name);
    }

    [Fact]
    public void A_tap_on_a_building_site_tells_how_long_it_takes()
    {
        using var village = new Village();
        At(Sawmill).Build!.Build();
        village.Run.Run(0.2);
        At(Sawmill).Press!.Click();
        village.Run.Run(0.6);
        Assert.True(GameScene.Instance!.View<UIBuildConstruction>() is { IsShow: true } plan && plan.GetEngine<UIBuildConstructionMain>()!.progress.Object.IsActive);
    }

    [Fact]
    public void A_plot_whose_time_has_not_come_shows_what_will_stand_there()
    {
        using var village = new Village();
        At(Lodge).Build!.Show();
        village.Run.Run(0.6);
        // True while any tier of the Lodge is active, though the plot is still locked.
        bool Body() => At(Lodge).GetAllInChildren<Tier>().Any(tier => tier.Object.IsActive);
        Assert.True(Body());
        Assert.False(At(Lodge).Lock!.objWild.Active);
        // No frame runs between Hide and the checks, so the call itself has to take the tier away
        // and bring objWild back.
        GameScene.Instance!.View<UIBuildConstruction>()!.Hide();
        Assert.False(Body());
        Assert.True(At(Lodge).Lock!.objWild.Active);
    }

    /// <summary>Levels and tiers are bought in any order, and heroes bring their stars; a restart adds it all up anew.</summary>
    [Theory]
    [InlineData(0), InlineData(1)]
    public void A_restart_changes_no_stat(int map)
    {
        using var village = new Village(map: map);
        foreach (var hero in DataManager.Base.Hero.Data[RemoteEventType.None].Keys) SOCollectHero.Instance!.Collect(hero, 500);
        foreach (var building in SOConstruction.Instance!.All)
        {
            if (building.Save.Lock) building.Build!.BuildSuccess();
            for (var tier = 0; tier < building.Entity.Tier.Count; tier++)
            {
                // Machines are upgraded seven times before each tier, so levels and tiers are
                // bought in turns; three tiers would make 21 calls for a machine.
                foreach (var machine in building.Entity.Machine.Keys)
                    for (var i = 0; i < 7; i++) building.UpgradeMachine!.Upgrade(machine);
                building.UpgradeTier!.UpgradeSuccess();
            }
        }
        var before = Stats();
        village.Run.Run(0.2);
        village.Restart();
        Assert.Equal(before, Stats());
        // If all stats stood at 1 or below, equal lists would say little about upgrades that were
        // lost.
        Assert.Contains(before, stat => stat.Value > 1);

        // One row for each building and stat type, in the same order at both calls. Rounding to
        // nine decimals hides the last bits, which can differ when doubles are added up in another
        // order.
        static (int, StatType, double Value, int)[] Stats() =>
            [.. from building in SOConstruction.Instance!.All from type in Enum.GetValues<StatType>() select (building.Save.Id, type, Math.Round(building.Data.GetStat(type), 9), building.MaxActor())];
    }

    [Fact]
    public void A_save_that_knows_other_buildings_still_opens_the_village()
    {
        using var village = new Village();
        var saved = Village.Save.ConstructionNormal;
        saved.Dictionary.Remove(Canteen);
        saved.Dictionary[999] = new ConstructionSave { Id = 999 };
        saved.Save();
        village.Run.Run(0.2);
        village.Restart();
        // The map's table decides which buildings exist: the missing Canteen comes back and 999
        // gets no building.
        Assert.Equal(DataManager.Base.Map.Data.Construction.Keys, SOConstruction.Instance!.Keys);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Only_what_stands_makes_and_uses_something()
    {
        using var village = new Village();
        var all = SOConstruction.Instance!;
        // A locked building has no product at all, null instead of an amount of zero.
        Assert.Null(all.GetProduct(At(Sawmill), 1, 1, max: true));
        At(Sawmill).Build!.BuildSuccess();
        At(Lodge).Build!.BuildSuccess();
        var wood = all.GetProduct(At(Sawmill), 1, 1, max: true)!.Value;
        // The two numbers multiply the output, 2 * 3 = 6.
        Assert.Equal(wood * 6, all.GetProduct(At(Sawmill), 2, 3, max: true)!.Value, 9);
        // Hunters bring half, whatever else counts.
        Assert.Equal(all.GetProduct(At(Lodge), 1, 1, max: true)!.Value, all.GetProduct(At(Lodge), 1, 3, max: true)!.Value);
        Assert.DoesNotContain(all.GetConsumption(1, 1, 1, max: true), need => need.Type == MaterialType.Wood);
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Every_building_of_the_road_has_its_looks_and_places(int map)
    {
        using var village = new Village(map: map);
        // Makes sure the wanted map is open, or the loop would check another one under this
        // number.
        Assert.Equal(map, DataManager.Save.Map.Id);
        foreach (var building in SOConstruction.Instance!.All)
        {
            if (building.Save.Lock) building.Build!.BuildSuccess();
            Assert.True(building.Positions.Count == building.Entity.Build.Slot, $"{building.Name} has {building.Positions.Count} places");
        }
        village.Run.Run(1);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_cook_without_meat_says_so_until_there_is_some()
    {
        using var village = new Village();
        foreach (var id in new[] { Sawmill, Canteen }) At(id).Build!.BuildSuccess();
        Village.Save.TimeModel.SetTime(9, 0);
        Village.Save.MaterialProduct.GetMaterial(MaterialType.Meat).Value = 0;
        village.Run.Run(4);
        var eye = Assets.Get<SOCamera>();
        eye.Camera!.Drag.Place(At(Canteen).GetFocusPosition);
        eye.Camera.Camera.Size = MainCamera.StartSize / 2;
        At(Canteen).InviteActor(Scenes.FindAll<WorkerActor>().First(), 0);
        village.Run.Run(20);
        Assert.Equal(["Lack"], Shown());
        Village.Save.MaterialProduct.GetMaterial(MaterialType.Meat).Value = 100;
        village.Run.Run(1);
        Assert.Equal(["Bar"], Shown());

        // Exactly one of the two signs may be active; both together would give two names and fail
        // the comparison.
        static IEnumerable<string> Shown() => At(Canteen).Positions[0].Object.Children.Where(part => part is { Active: true, Name: "Lack" or "Bar" }).Select(part => part.Name);
    }
}
