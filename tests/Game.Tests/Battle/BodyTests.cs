/*
 * Checks the engines a fighter's body consists of: movement, target finding and animation, and at
 * the end the list that calls listeners. Fighters are put into a TrialFight through Ours and
 * Theirs, and most tests call an engine directly, so that one call is one step. Where time
 * matters, for a fight or an animation, _game runs on instead.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>How a fighter walks, looks for enemies and moves.</summary>
[Collection("Game")]
public sealed class BodyTests : IDisposable
{
    readonly GameRun _game = GameRun.Bare();
    readonly TrialFight _fight = TrialFight.Open();

    public void Dispose() => _game.Dispose();

    Agent Ours(float x, float y = 0) => PlainFighter.Add(_fight, TrialFight.Ours, new Vector2(x, y));
    Agent Theirs(float x, float y = 0) => PlainFighter.Add(_fight, TrialFight.Theirs, new Vector2(x, y));

    [Fact]
    public void A_walk_ends_exactly_at_its_goal_on_the_ground()
    {
        // The height of 5 must be ignored, since walking happens on the ground.
        var (agent, goal) = (Ours(0), new Vector3(0.1f, 0.05f, 5));
        Assert.True(agent.MovementEngine.MoveTo(goal, 2));
        // One call walks one fixed step, whatever time has really passed: speed 2 times
        // FixedDelta.
        Assert.Equal(2 * Time.FixedDelta, agent.Transform.Position.Length(), 5);
        // The goal is about 0.112 away. The last step is cut to what is left, and the steps after
        // it stay there, so the place can be compared exactly.
        for (var i = 0; i < 5; i++) agent.MovementEngine.MoveTo(goal, 2);
        Assert.Equal(goal with { Z = 0 }, agent.Transform.Position);
        // Already there, so nothing is walked and the answer is false.
        Assert.False(agent.MovementEngine.MoveTo(goal with { Z = 0 }));
    }

    [Fact]
    public void Whoever_is_held_stands_until_the_last_one_lets_go()
    {
        var (agent, one, other) = (Ours(0), new object(), new object());
        // Each hold belongs to the object that asked for it. Releasing one leaves the other in
        // force, so two causes can't free the fighter for one another.
        agent.MovementEngine.Hold(one);
        agent.MovementEngine.Hold(other);
        agent.MovementEngine.Release(one);
        Assert.False(agent.MovementEngine.MoveDirection(Vector3.UnitX));
        agent.MovementEngine.Release(other);
        Assert.True(agent.MovementEngine.MoveDirection(Vector3.UnitX));
    }

    [Fact]
    public void A_fighter_turns_to_where_he_goes_and_tells_it()
    {
        var told = new List<float>();
        var movement = Ours(0).MovementEngine;
        movement.OnChangeDirection += told.Add;
        foreach (var way in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY }) movement.MoveDirection(way);
        // Right is 1 and left is -1. Walking straight up keeps the last side but is told all the
        // same.
        Assert.Equal([1, -1, -1], told);
        movement.FlipFacingDirection();
        // Turning by hand changes the side to 1 without telling the listeners, so the count stays
        // at three.
        Assert.Equal((1, 3), (movement.Direction, told.Count));
    }

    [Fact]
    public void At_the_edge_nobody_leaves_the_field_but_who_is_outside_comes_back()
    {
        var agent = Ours(0, 7.5f);
        var movement = agent.MovementEngine;
        movement.MoveDirection(Vector3.UnitY);
        // At 7.5 a step upwards is refused, and ReachBound says why.
        Assert.Equal((true, 7.5f), (movement.ReachBound, agent.Transform.Position.Y));
        // Teleport doesn't stop at the edge, which is how a fighter gets outside. From 9 a step
        // further out is refused and a step back in is allowed.
        movement.Teleport(new Vector3(0, 9, 0));
        movement.MoveDirection(Vector3.UnitY);
        Assert.Equal(9, agent.Transform.Position.Y);
        movement.MoveDirection(-Vector3.UnitY);
        Assert.True(agent.Transform.Position.Y < 9);
    }

    /// <summary>Each walks a little askew, and the edge would stop him there for ever.</summary>
    [Fact]
    public void Enemies_along_the_edge_find_one_another()
    {
        for (var i = 0; i < 4; i++)
        {
            // Two pairs at the upper edge and two at the lower, each 12 apart. Nobody can die, so
            // each still has a target to be measured against after 6 s.
            var (one, other) = i % 2 == 0 ? (Ours(-6, 7.9f), Theirs(6, 7.9f)) : (Ours(-6, -7.9f), Theirs(6, -7.9f));
            (one.HealthEngine.Invincible, other.HealthEngine.Invincible) = (true, true);
        }
        _fight.Begin();
        _game.Run(6);
        Assert.All(_fight.Agents, agent => Assert.True(Vector3.Distance(agent.Transform.Position, agent.TargetFinder.PositionTarget) < 1.3f));
    }

    [Fact]
    public void Friends_who_avoid_one_another_go_apart()
    {
        // They start about 0.32 apart and a little askew, not one exactly behind the other. Both
        // are sent the same way at the same speed, so only avoidance can bring them to more than
        // 0.9.
        Agent[] friends = [.. new[] { 0, 0.3f }.Select(x => PlainFighter.Add(_fight, TrialFight.Ours, new Vector2(x, x / 3), movement: new AvoidanceMovement { _isAvoidObstacle = true }))];
        for (var i = 0; i < 50; i++)
            foreach (var friend in friends) friend.MovementEngine.MoveDirection(Vector3.UnitX, 1);
        Assert.True(Vector3.Distance(friends[0].Transform.Position, friends[1].Transform.Position) > 0.9f);
    }

    [Fact]
    public void The_nearest_living_enemy_is_the_target_and_of_two_the_first_who_came()
    {
        var agent = Ours(0);
        // The dead one is nearest and must be passed over. The other two are equally far away, so
        // the order in which they came decides.
        var (first, second, dead) = (Theirs(3), Theirs(-3), Theirs(1));
        dead.IsDead = true;
        agent.TargetFinder.UpdateTarget();
        Assert.Same(first, agent.TargetFinder.AgentTarget);
        Assert.Equal(first.Transform.Position, agent.TargetFinder.PositionTarget);
        // An enemy that is switched off is no target either, even though it isn't dead.
        first.Object.Active = false;
        agent.TargetFinder.UpdateTarget();
        Assert.Same(second, agent.TargetFinder.AgentTarget);
        agent.TargetFinder.Clear();
        Assert.Null(agent.TargetFinder.AgentTarget);
    }

    [Fact]
    public void A_way_to_choose_can_be_changed_for_another_that_he_has()
    {
        var agent = Ours(0);
        Theirs(3);
        // A query is a component, and a change works only to one that the fighter carries. This
        // has to be there before the finder is set up.
        agent.Object.Components.Add(new RandomTargetQuery());
        var finder = new TargetFinder { _startQuery = typeof(NearestTargetQuery) };
        agent.Object.Components.Add(finder);
        finder.Init(agent);
        ITargetFinder any = finder;
        Assert.False(any.ChangeQuery<NearestTargetQuery>());
        Assert.True(any.ChangeQuery<RandomTargetQuery>());
        // Forgets the present target, so that the one found next must come from the new query.
        finder.Clear();
        finder.UpdateTarget();
        Assert.NotNull(finder.AgentTarget);
    }

    [Fact]
    public void A_movement_that_is_asked_for_on_every_step_runs_on_and_one_that_is_forced_begins_anew()
    {
        var animation = Ours(0).AnimationEngine;
        var started = 0;
        animation.SubscribeStart(_ => started++);
        // Asking for the track that is already running doesn't start it again, so three calls give
        // one start.
        for (var i = 0; i < 3; i++) animation.Play("Run", loop: true);
        Assert.Equal(1, started);
        // With restart each call begins anew: 1 + 2 = 3 starts.
        for (var i = 0; i < 2; i++) animation.Play("Attack", loop: false, restart: true);
        Assert.Equal(3, started);
        // EnsurePlay tells whether there is such a track, and an unknown name gives false instead
        // of an error.
        Assert.True(animation.EnsurePlay("Attack", loop: false));
        Assert.False(animation.EnsurePlay("Nonsense", loop: false));
    }

    [Fact]
    public void A_blow_lands_once_at_its_moment_also_after_one_that_has_just_ended()
    {
        var animation = Ours(0).AnimationEngine;
        var landed = 0;
        // Counts only the event attack on the track Attack, so events of other tracks can't hide a
        // missing blow.
        animation.SubscribeEvent((track, e) => landed += (track.Name, e.Name) == ("Attack", "attack") ? 1 : 0);
        // The second round starts straight after a finished track. Its event must neither be lost
        // nor come twice, so after round i exactly i blows have landed.
        for (var i = 1; i <= 2; i++)
        {
            animation.Play("Attack", loop: false, restart: true);
            _game.Run(1);
            Assert.Equal((i, true), (landed, animation.IsCurrentAnimationComplete));
        }
    }

    [Fact]
    public void A_pause_gives_back_the_speed_from_before_it()
    {
        var animation = Ours(0).AnimationEngine;
        animation.SetTimeScale(0.5f);
        animation.Pause();
        // A second pause must not take the halted speed for the one to remember.
        animation.Pause();
        // A speed set during the pause doesn't outlast it: Resume goes back to 0.5, not to 2.
        animation.SetTimeScale(2);
        animation.Resume();
        Assert.Equal(0.5f, animation.TimeScale);
    }

    [Fact]
    public void Whoever_stops_listening_while_others_are_told_hears_nothing_more()
    {
        var heard = new List<string>();
        var list = new CallbackList<Action>();
        // Has a name so that it can be taken out again: Remove finds it because two delegates of
        // the same method and target are equal.
        void Second() => heard.Add("second");
        list.Add(() =>
        {
            heard.Add("first");
            // Happens while the list is being called. Second must be skipped although its turn was
            // still to come, and third must not be missed because the entries have moved.
            list.Remove(Second);
            // A listener added during a call has to wait for the next one, so late isn't heard
            // here.
            list.Add(() => heard.Add("late"));
        });
        list.Add(Second);
        list.Add(() => heard.Add("third"));
        list.Call(0, static (listener, _) => listener());
        Assert.Equal(["first", "third"], heard);
    }
}
