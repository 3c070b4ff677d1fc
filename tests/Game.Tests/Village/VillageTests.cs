/*
 * Checks the rules a saved village keeps when it moves to another map, is loaded against changed
 * tables, switches between main and side village, shortens building time, or when its people
 * hunger, eat and die. The tests change sections of Save by hand, call the step in question, such
 * as NextMap, UpdateGameMode or a restart, and read Save again. Those that take their workers from
 * the map call Save.Map.Init first. After a change of game mode a plain name such as Save.Worker
 * leads to another section, while the names that end in Normal or Universe stay with one village.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>
/// xUnit runs the classes of one collection one after another, which these tests need because they
/// share the static DataManager.
/// </summary>
[Collection("Game")]
public sealed class VillageTests : SectionTests
{
    [Fact]
    public void The_next_village_begins_with_its_own_people_and_buildings()
    {
        Save.Map.Init();
        var people = Save.Worker.Dictionary.Keys.ToArray();
        Assert.NotEmpty(people);
        // Two workers with the same building and position would fall together in Distinct and make
        // the count smaller than the number of people.
        Assert.Equal(people.Length, Save.Worker.Dictionary.Values.Select(worker => (worker.GeneratorConstruction, worker.GeneratorPosition)).Distinct().Count());
        // The million is there to be lost: the last assertion shows that the stock doesn't move
        // along to the next map.
        Save.MaterialProduct.Increase(Goods(MaterialType.Wood, 1e6));
        Save.NextMap();
        Save.Map.Init();

        Assert.Equal(1, Save.Map.Id);
        Assert.Equal(DataManager.Base.Map.Data.Construction.Keys.Order(), Save.Construction.Dictionary.Keys.Order());
        Assert.NotEmpty(Save.Worker.Dictionary);
        Assert.All(Save.Worker.Dictionary.Values, worker => Assert.Contains(worker.GeneratorConstruction, Save.Construction.Dictionary.Keys));
        Assert.True(Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value < 1e6);
    }

    [Fact]
    public void Buildings_follow_a_newer_table()
    {
        // With a single position RemoveRange would take nothing away, and the restart would have
        // nothing to restore.
        var building = Save.Construction.Dictionary.Values.First(building => building.Positions.Count > 1);
        var (places, machines) = (building.Positions.Count, building.Machines.Keys.ToArray());
        building.Positions.RemoveRange(1, places - 1);
        building.Machines[machines[0]] = 7;
        // The tables are expected to know no machine 99, so the restart has to drop it while level
        // 7 of the known machine survives.
        building.Machines[99] = 3;
        building.Save();
        _game.Restart();

        // The building is looked up again by its id, so that the assertions read what the restart
        // loaded and not the object changed above.
        building = Save.Construction.Dictionary[building.Id];
        Assert.Equal((places, 7), (building.Positions.Count, building.Machines[machines[0]]));
        Assert.Equal(machines, building.Machines.Keys);
    }

    [Fact]
    public void A_side_village_has_goods_of_its_own_and_leaves_the_main_one_alone()
    {
        Save.MaterialProduct.Increase(Goods(MaterialType.Wood, 100));
        GoTo(RemoteEventType.Autumn);
        Assert.Equal((100, "Autumn"), (Save.Map.Id, DataManager.Live.Local.Location));
        // In the side village the plain name Worker is the very object of WorkerUniverse, not a
        // copy.
        Assert.Same(Save.WorkerUniverse, Save.Worker);
        Save.MaterialProduct.Increase(Goods(MaterialType.Cash, 5));
        DataManager.Live.Local.SetGameMode(GameMode.Normal);
        // Setting the mode comes first; UpdateGameMode then brings Save back to the sections of
        // the main village.
        Save.UpdateGameMode();

        Assert.Equal((0, "Main", 100.0), (Save.Map.Id, DataManager.Live.Local.Location, Save.MaterialProduct.GetMaterial(MaterialType.Wood).Value));
        Assert.Equal(5, Save.MaterialProductUniverse.GetMaterial(MaterialType.Cash).Value);
        // Coming home leaves the 5 Cash of the side village in place; only this call empties its
        // goods.
        Save.FinishClearUniverse();
        Assert.Equal(0, Save.MaterialProductUniverse.GetMaterial(MaterialType.Cash).Value);
    }

    [Fact]
    public void A_move_that_comes_while_the_player_is_away_builds_the_main_village()
    {
        Save.Map.Init();
        GoTo(RemoteEventType.Autumn);
        Save.Map.Init();
        // Counted before the move, to show that building map 1 leaves the people of the side
        // village alone.
        var away = Save.Worker.Dictionary.Count;
        Save.ChangeMap(1);
        Save.Map.Init();

        Assert.Equal((1, GameMode.Normal), (Save.Map.Id, DataManager.Live.Local.Mode));
        Assert.Equal(DataManager.Base.Map.Dictionary[1].Construction.Keys.Order(), Save.ConstructionNormal.Dictionary.Keys.Order());
        Assert.NotEmpty(Save.WorkerNormal.Dictionary);
        Assert.Equal(away, Save.WorkerUniverse.Dictionary.Count);
    }

    /// <summary>Less than no time is what an advertisement gives: it finishes what is nearly done.</summary>
    [Theory]
    [InlineData(600, 120, 480)]
    [InlineData(60, 120, -60)]
    [InlineData(150, -1, -30)]
    [InlineData(120, -1, -60)]
    public void Building_time_can_be_shortened(double left, double seconds, double then)
    {
        // 600 seconds less 120 leave 480. The remainder isn't cut off at zero: 60 less 120 gives
        // -60, an end that is already past. The two rows with -1 both come out 180 seconds lower,
        // 150 at -30 and 120 at -60.
        var building = Save.Construction.Dictionary.Values.First();
        building.Upgrade(left);
        building.ReduceTime(seconds, true);
        Assert.Equal(then, (building.Time - DateTimeManager.NowUtc).TotalSeconds, 3);
    }

    /// <summary>
    /// Values are clamped to the range from 0 to 1: 1.7 is stored as 1, -0.2 as 0, and 0.4 stays as
    /// it is.
    /// </summary>
    [Theory]
    [InlineData(1.7, 1)]
    [InlineData(0.4, 0.4)]
    [InlineData(-0.2, 0)]
    public void Needs_stay_between_nothing_and_enough(double set, double then)
    {
        var worker = new WorkerSave { Id = 9, Skin = 0 };
        Save.Worker.Add(worker);
        worker.Init();
        Assert.Equal(1, worker.GetStat(StatType.Hungry));
        worker.SetStat(StatType.Hungry, set);
        Assert.Equal(then, worker.GetStat(StatType.Hungry), 6);
    }

    [Fact]
    public void Whoever_dies_leaves_work_and_hunt_and_no_cold_to_who_comes_after_him()
    {
        Save.Map.Init();
        var worker = Save.Worker.Dictionary.Values.First();
        // The worker is entered among the exhausted and the hunters first, since Dead could
        // otherwise remove nothing and the assertions would hold anyway.
        Save.Worker.AddExhaustedTemperature(worker.Id);
        Save.Hunting.AddAttack(worker.Id);
        worker.Dead();
        Assert.DoesNotContain(worker.Id, Save.Hunting.Attack);
        Assert.DoesNotContain(worker.Id, Save.Worker.Exhausted);
        Assert.DoesNotContain(worker, Save.Worker.Alive);
    }

    [Fact]
    public void A_meal_that_was_cut_off_is_eaten_up_at_the_next_start()
    {
        Save.Map.Init();
        var ids = Save.Worker.Dictionary.Keys.Take(2).ToArray();
        foreach (var id in ids)
        {
            Save.Worker.Dictionary[id].SetStat(StatType.Hungry, 0.1);
            Save.Canteen.Order(id);
        }
        Save.Canteen.SetEatProcess(new EatProcess { Time = 60, Hungry = 0.2, Physical = 0.1 });
        // Only the first of the two has begun to eat when the game stops; the second has merely
        // ordered.
        Save.Canteen.Eating(ids[0], 30);
        Save.Save();
        _game.Restart();

        Assert.Equal(ids.Order(), Save.Canteen.Eated.Order());
        // The lower bound is the 0.1 each had before plus the 0.2 of a whole meal.
        Assert.All(ids, id => Assert.InRange(Save.Worker.Dictionary[id].GetStat(StatType.Hungry), 0.3, 1));
        // Whoever had already begun must not get more out of the meal than the one who hadn't, as
        // he would if the eaten part were counted twice.
        Assert.True(Save.Worker.Dictionary[ids[0]].GetStat(StatType.Hungry) <= Save.Worker.Dictionary[ids[1]].GetStat(StatType.Hungry));
    }
}
