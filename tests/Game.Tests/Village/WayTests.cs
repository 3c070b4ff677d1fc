/*
 * Checks the path grid of the villages: that people reach their places, keep off walls, rock and
 * water, and don't stand hidden behind one another. The tests ask SOPathGrid.Find for a way; it
 * answers false until the way is ready, so a frame of the village is run between two tries. The
 * points it gives are then sampled leg by leg with IsOpen or Steps. Where many ways are tried,
 * faults are gathered in a list and asserted at the end, so that one run names them all.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>Ways through the villages of the road.</summary>
[Collection("Game")]
public class WayTests
{
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Every_place_of_a_village_can_be_reached_from_every_door_and_nobody_walks_through_walls(int map)
    {
        using var village = new LivingVillage(4, map);
        var grid = Assets.Get<SOPathGrid>();
        var buildings = LivingVillage.Buildings.All;
        // The targets are the spots where people work and, in canteens, the seats where they eat.
        Vector2[] places =
        [
            .. buildings.SelectMany(building => building.Positions).Select(place => place.TranWork.Position.XY()),
            .. buildings.OfType<CanteenConstruction>().SelectMany(canteen => canteen.tables).SelectMany(table => table.eatSeats).Select(seat => seat.Transform.Position.XY()),
        ];
        var path = new List<Vector2>();
        var faults = new List<string>();

        foreach (var from in buildings.Select(building => building.PosStart.Position.XY()))
            foreach (var to in places)
            {
                // One list serves all pairs, so it is emptied before each search, or points of the
                // last way could be taken for this one.
                path.Clear();
                while (!grid.Find(from, to, default, path)) village.Run.Frame();
                // The last point must equal the target exactly; a way that ends merely close to it
                // counts as a fault.
                if (path[^1] != to) faults.Add($"{to} isn't reached from {from}");
                // The first and the last steps may lead off the open ground, to a door or a bench at a wall.
                for (var i = 1; i < path.Count - 1; i++)
                    if (!IsOpen(grid, path[i - 1], path[i])) faults.Add($"through a wall from {path[i - 1]} to {path[i]}");
            }

        Assert.Empty(faults);
    }

    [Theory, InlineData(2), InlineData(3)]
    public void Nobody_climbs_over_rock_or_wades_through_water_where_steps_and_bridges_lead(int map)
    {
        using var village = new LivingVillage(4, map);
        var grid = Assets.Get<SOPathGrid>();
        Vector2[] doors = [.. LivingVillage.Buildings.All.Select(building => building.PosStart.Position.XY())];
        var path = new List<Vector2>();
        var faults = new List<string>();

        // A door is not paired with itself, but both directions between two doors are tried.
        foreach (var from in doors)
            foreach (var to in doors.Where(to => to != from))
            {
                path.Clear();
                while (!grid.Find(from, to, default, path)) village.Run.Frame();
                // The last step leads to a door.
                for (var i = 1; i < path.Count - 1; i++)
                    if (Steps(path[i - 1], path[i]).Count(at => !grid.IsFirm(at)) > 2) faults.Add($"from {path[i - 1]} to {path[i]} on the way from {from} to {to}");
            }

        Assert.Empty(faults);
    }

    [Fact]
    public void One_crosses_Quarrels_brook_on_its_bridge_and_nowhere_else()
    {
        using var village = new LivingVillage(4, 2);
        var grid = Assets.Get<SOPathGrid>();
        // around the ice: down one bank and up the other
        var banks = SOPathGrid.Lines("Water").First();
        // The outline is cut into two halves and the second reversed, so that points facing each
        // other get the same index. With 10 points near holds 0 to 3 and far 8, 7, 6, 5; points 4
        // and 9, where the banks turn, are left out.
        var (near, far) = (banks[..(banks.Length / 2 - 1)], banks[(banks.Length / 2)..^1].Reverse().ToArray());
        Vector2[] open = [.. near.Zip(far, static (one, other) => Vector2.Lerp(one, other, 0.5f)).Where(grid.IsOpen)];
        Assert.NotEmpty(open);
        // The points follow the brook, so the first and last open ones are the outermost. If they
        // lie less than 2.5 apart, there is no second crossing further along.
        Assert.True(Vector2.Distance(open[0], open[^1]) < 2.5f, $"open from {open[0]} to {open[^1]}");

        // at its ends are ponds
        (Vector2 From, Vector2 To)[] crossings = [.. near.Zip(far, static (one, other) => (one + Vector2.Normalize(one - other), other + Vector2.Normalize(other - one)))
            .Where(ends => grid.IsOpen(ends.Item1) && grid.IsOpen(ends.Item2))];
        // More than 20 crossings make sure that taking one in eight leaves at least three to walk,
        // those with index 0, 8 and 16.
        Assert.True(crossings.Length > 20);
        foreach (var (from, to) in crossings.Where(static (_, i) => i % 8 == 0))
        {
            // The list starts with from itself, and the loop below tests the legs up to the last,
            // since both ends were chosen on open ground.
            List<Vector2> path = [from];
            while (!grid.Find(from, to, default, path)) village.Run.Frame();
            for (var i = 1; i < path.Count; i++) Assert.True(IsOpen(grid, path[i - 1], path[i]), $"over the ice from {path[i - 1]} to {path[i]}");
        }
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Nobody_works_right_behind_another_and_whoever_has_time_stands_in_sight(int map)
    {
        using var village = new LivingVillage(12, map);
        foreach (var building in LivingVillage.Buildings.All.Where(static building => building is not (GeneratorConstruction or HospitalConstruction)))
        {
            Vector2[] places = [.. building.Positions.Select(static place => place.TranWork.Position.XY())];
            // Comparing only with the places before it tests each pair once. Two places clash only
            // if they are close both ways: 0.5 apart in X and 0.7 in Y is allowed.
            foreach (var (i, one) in places.Index())
                Assert.DoesNotContain(places[..i], other => MathF.Abs(other.X - one.X) < 0.75f && MathF.Abs(other.Y - one.Y) < 0.6f);
        }
        var (grid, workers) = (Assets.Get<SOPathGrid>(), Assets.Get<SOWorker>().All);
        Vector2[] spots = [.. workers.Select(Places.Company)];
        Assert.All(spots, spot => Assert.True(grid.IsGood(spot), $"{spot} is hidden"));
    }

    /// <summary>
    /// Splits a leg into points at most 0.2 apart, both ends included. A leg of 0.9 gives 4 + 1 = 5
    /// steps and 6 points, 0.18 apart. The added 1 also keeps a leg of no length from dividing by
    /// zero.
    /// </summary>
    static IEnumerable<Vector2> Steps(Vector2 from, Vector2 to)
    {
        var steps = (int)(Vector2.Distance(from, to) / 0.2f) + 1;
        return Enumerable.Range(0, steps + 1).Select(i => Vector2.Lerp(from, to, (float)i / steps));
    }

    /// <summary>
    /// Looks at 21 points including both ends, however long the leg is, so the gaps grow with it:
    /// 0.2 on a leg of 4, 0.5 on one of 10.
    /// </summary>
    static bool IsOpen(SOPathGrid grid, Vector2 from, Vector2 to)
    {
        const int steps = 20;
        return Enumerable.Range(0, steps + 1).All(i => grid.IsOpen(Vector2.Lerp(from, to, (float)i / steps)));
    }
}
