/*
 * Walks two villagers step by step over empty ground and checks the distances between them. Two
 * picks the pair, OpenGround finds a free stretch 7 long, and Walk moves both and returns their
 * distance after each step. The tests differ in where the two start and end: towards each other,
 * side by side from one spot, or on crossing lines. Walk drives manners and movement itself,
 * without running the village's clock.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>How people pass each other, seen from above: nobody's face is hidden for long.</summary>
[Collection("Game")]
public class MannersTests
{
    [Fact]
    public void Who_meets_somebody_goes_round_him_and_still_gets_where_he_wants()
    {
        using var village = new LivingVillage(4);
        var ((one, other), (west, east)) = (Two(), OpenGround());
        one.Place(west);
        other.Place(east);

        var nearest = Walk(one, east, other, west).Min();

        // The lower bound keeps them from walking through each other. The upper one proves that
        // they met at all, since they start 7 apart.
        Assert.InRange(nearest, 0.6f, 2);
        Assert.Equal((east, west), (one.Position, other.Position));
    }

    [Fact]
    public void Who_sets_out_together_doesnt_walk_inside_the_other_one()
    {
        using var village = new LivingVillage(4);
        var ((one, other), (west, east)) = (Two(), OpenGround());
        one.Place(west);
        other.Place(west);

        // Both begin on the same spot, so the smallest distance says nothing; the largest shows
        // that they drew apart, but not by more than 2.
        Assert.InRange(Walk(one, east, other, east).Max(), 0.7f, 2);
    }

    [Fact]
    public void Whose_ways_cross_lets_the_other_one_go_first()
    {
        using var village = new LivingVillage(4);
        // They start 0.8 apart and swap sides on the way, so their straight lines cross in the
        // middle of the stretch.
        var ((one, other), (west, east), aside) = (Two(), OpenGround(), new Vector2(0, 0.4f));
        one.Place(west + aside);
        other.Place(west - aside);

        Assert.InRange(Walk(one, east - aside, other, east + aside).Min(), 0.6f, 2);
    }

    static (WorkerActor, WorkerActor) Two() => (LivingVillage.Villagers[0], LivingVillage.Villagers[1]);

    /// <summary>The ends of a stretch on which nothing stands.</summary>
    static (Vector2, Vector2) OpenGround()
    {
        var (grid, length) = (Assets.Get<SOPathGrid>(), new Vector2(7, 0));
        var places = from y in Enumerable.Range(-12, 24) from x in Enumerable.Range(-20, 34) select new Vector2(x, y);
        // Tests points half a unit apart, from 0 to 7 along the way and 1.5 to either side, which
        // leaves room to step aside. First throws if no such stretch exists.
        var west = places.First(at => Enumerable.Range(0, 15).All(i => Enumerable.Range(-3, 7).All(j => grid.IsFirm(at + new Vector2(i, j) / 2))));
        return (west, west + length);
    }

    /// <summary>How far they are from each other at each step, as nobody else moves.</summary>
    static List<float> Walk(WorkerActor one, Vector2 to, WorkerActor other, Vector2 otherTo)
    {
        var distances = new List<float>();
        // Stops when both stand exactly on their goals, or after 400 steps. Arrival is therefore
        // not promised, and a caller who needs it must compare the positions.
        for (var step = 0; step < 400 && (one.Position != to || other.Position != otherTo); step++)
        {
            // They look at each other before the first step and then at every fourth, so between
            // looks they walk on what they saw last.
            if (step % 4 == 0)
                foreach (var worker in new[] { one, other }) worker.Manners.Look([one, other]);
            one.Movement.Move(to);
            other.Movement.Move(otherTo);
            distances.Add(Vector2.Distance(one.Position, other.Position));
        }
        return distances;
    }
}
