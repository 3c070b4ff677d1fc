/*
 * Runs a village and measures whether people and things in it keep clear of each other. Every test
 * builds its own LivingVillage first, because villagers, buildings and scene objects are then read
 * through statics, and the using declaration disposes it at the end. The tests of crowds let the
 * village run in short steps and read Standing anew after each one. Closeness is often judged by a
 * box around the difference of two positions, not by a radius. The collection "Game" keeps xUnit
 * from running these classes side by side on that shared state.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Whether there is room for all, as one sees them.</summary>
[Collection("Game")]
public class RoomTests
{
    /// <summary>Shepherds go after their sheep, and whoever walks passes others.</summary>
    static WorkerActor[] Standing => [.. LivingVillage.Villagers.Where(static worker =>
        !worker.Get<Figure>()!.IsHidden && worker.Rig.CurrentAnimation is not ("Walk" or "Run") && (worker.State.Type != StateType.Work || worker.GetWorkConstruction() is not HuntingConstruction))];

    /// <summary>
    /// A pair is at fault only if it is too close at two looks running, so one who halts beside
    /// another for a moment is let off.
    /// </summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Nobody_stays_in_somebody_elses_place_at_any_hour(int map)
    {
        using var village = new LivingVillage(20, map);
        SettledVillage.Staff();
        var (before, faults) = (new HashSet<(WorkerActor, WorkerActor)>(), new List<string>());
        // A minute of the village's clock takes half a second, so a look of 5 seconds is ten
        // minutes and 2 * 24 * 6 = 288 looks are two days.
        for (var look = 0; look < 2 * 24 * 6; look++)
        {
            village.Run.Run(5, 0.05);
            var (still, now) = (Standing, new HashSet<(WorkerActor, WorkerActor)>());
            // Skip(i + 1) takes each pair once and in list order, so the same pair has the same
            // key at the next look. The box comes first, then Add, then Contains: a close pair
            // must be noted even when it was not close before. Two who differ by (0.5, 0.4) or
            // (0.3, 1) are too close, two who differ by (0.5, 1) are not.
            foreach (var (i, one) in still.Index())
                foreach (var other in still.Skip(i + 1))
                    if (Vector2.Abs(one.Position - other.Position) is { X: < 0.6f, Y: < 0.5f } or { X: < 0.4f, Y: < 1.25f } && now.Add((one, other)) && before.Contains((one, other)))
                        faults.Add($"{LivingVillage.Save.TimeModel.Model} {Tell(one)}, {Tell(other)}");
            before = now;
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    static string Tell(WorkerActor worker) => $"{worker.Name} {worker.State.Type} {worker.Rig.CurrentAnimation} at {worker.Position}";

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Nobody_hammers_at_a_house_in_the_midst_of_those_who_work_there(int map)
    {
        using var village = new LivingVillage(4, map);
        foreach (var house in LivingVillage.Buildings.All.Where(static building => building.Entity.Type != ConstructionType.Furnace))
        {
            var crew = Pool.Shared.Spawn(Effects.Builders, house.Object);
            // Locked places are passed over, since nobody works there yet. The builders are
            // spawned at the house itself, so their world positions can be compared with its work
            // places.
            foreach (var place in house.Positions.Where(static place => place is CraftPosition { Save.Lock: false }))
                Assert.DoesNotContain(crew.Children, builder => Vector2.Abs(builder.Transform.Position.XY() - place.TranWork.Position.XY()) is { X: < 0.6f, Y: < 0.5f } or { X: < 0.4f, Y: < 1 });
            Pool.Shared.Despawn(crew);
        }
    }

    [Theory, InlineData(0.5f, 1), InlineData(2, 2)]
    public void The_bars_of_two_never_lie_on_each_other(float apart, int bars)
    {
        using var village = new LivingVillage(2);
        // Until then one looks at the last house that was built.
        village.Run.Run(1);
        Assets.Get<SOCameraFingerDrag>().FixMove(Vector3.Zero);
        Assets.Get<SOCameraFingerZoom>().FixZoom(DataManager.Live.Config.Camera_ZoomClamp.X);
        village.Run.Run(0.5);
        // Bars left from the run would be counted too, so all are cleared before the two get
        // theirs. Half a unit apart one of them must do without, two units apart both have bars.
        foreach (var worker in LivingVillage.Villagers) worker.UI.Clear();
        WorkerActor[] two = [LivingVillage.Villagers[0], LivingVillage.Villagers[1]];
        foreach (var (i, worker) in two.Index())
        {
            worker.Place(new(i * apart, 0));
            worker.UI.SetBar(StatType.Physical, 0.5, true);
        }

        Assert.Equal(bars, two.Count(static worker => worker.UI.HasBars));
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void At_most_every_third_at_the_furnace_shows_his_back_and_nobody_hides_its_mouth(int map)
    {
        using var village = new LivingVillage(20, map);
        village.RunTo(10);
        var (backs, seen) = (0, 0);
        for (var look = 0; look < 20; look++)
        {
            village.Run.Run(4, 0.05);
            // The totals so far are kept, so that the share of backs is checked for each look by
            // itself. The division is one of integers: of 5 who stand there 1 may turn his back,
            // of 2 nobody.
            var (turned, there) = (backs, seen);
            foreach (var worker in Standing.Where(static worker => Spot.Of(worker) is { Company.IsAtFurnace: true } spot
                && Vector2.Distance(spot.Position, worker.Position) < 0.1f))
            {
                Assert.False(worker.Position is { X: > -1.3f and < 1.3f, Y: < 0 }, $"{worker.Name} stands before the fire.");
                seen++;
                // A shown nape marks the view from behind, and then none of the parts that belong
                // to the front may be drawn.
                if (worker.Rig.Shown("Nape") == null) continue;
                backs++;
                Assert.All(["ForeNear", "ForeFar", "Fingers", "Tool", "ToolFar"], part => Assert.Null(worker.Rig.Shown(part)));
            }
            Assert.InRange(backs - turned, 0, (seen - there) / 3);
        }
        // Without a lower bound the test would also pass if nobody ever came to the furnace.
        Assert.InRange(seen, 12, 200);
        // in Haymoor there is room for two
        Assert.Equal(map != 1, backs > 0);
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Nobody_passes_his_time_before_the_door_of_a_house(int map)
    {
        using var village = new LivingVillage(4, map);
        var doors = LivingVillage.Buildings.All.Where(static building => building.Entity.Type is ConstructionType.Generator or ConstructionType.Hospital)
            .Select(static house => house.PosStart.Position.XY()).ToArray();
        // Only the strip below a door counts: a spot at (0.3, -0.5) from it fails, one level with
        // it passes.
        foreach (var spot in Assets.Get<SOMap>().Data!.Companies.SelectMany(static company => company.Spots))
            Assert.DoesNotContain(doors, door => spot.Position - door is { X: > -0.6f and < 0.6f, Y: > -1 and < 0 });
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void No_lamp_stands_before_somebody_in_the_queue_or_grows_out_of_his_hat(int map)
    {
        using var village = new LivingVillage(4, map);
        var lamps = Assets.Get<SOMap>().Data!.Object.Find("Land")!.Children.Where(static piece => LandKind.Of(piece.Name).IsLamp).Select(static lamp => lamp.Transform.Position.XY()).ToArray();
        // Without a single lamp the check of the queue below would pass without having compared
        // anything.
        Assert.NotEmpty(lamps);
        var line = LivingVillage.Get<CanteenConstruction>(ConstructionType.Canteen).WaitLine;
        foreach (var place in Enumerable.Range(0, WaitLine.Queue).Select(line.Point))
            Assert.DoesNotContain(lamps, lamp => lamp - place is { X: > -0.4f and < 0.4f, Y: > -1.5f and < 1.5f });
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void No_steam_of_the_land_drifts_over_the_interface(int map)
    {
        using var village = new LivingVillage(4, map);
        // The clouds are turned into names of parent and piece, so that a failure tells which one
        // is drawn too high.
        Assert.Empty(Scenes.FindAll<Particles>().Where(static cloud => cloud.Order > 0 && cloud.GetInParent<SortingGroup>() is null && cloud.GetInParent<Canvas>() is null).Select(static cloud => $"{cloud.Object.Parent?.Name}/{cloud.Name}"));
    }

    [Theory, InlineData(2, "StallBlue"), InlineData(3, "SnowCapybara")]
    public void Tables_take_the_place_of_what_stood_there(int map, string piece)
    {
        using var village = new LivingVillage(4, map);
        var canteen = (CanteenConstruction)LivingVillage.Buildings.GetOnly(ConstructionType.Canteen)!;
        var stands = Scenes.FindObject(piece)!;
        Assert.True(stands.Active);
        // the first one is for the fire
        canteen.Bonus([new() { Type = LootType.Stat, Data = new StatData(StatType.SlotTable, 2) }]);
        Assert.False(stands.Active);
    }
}
