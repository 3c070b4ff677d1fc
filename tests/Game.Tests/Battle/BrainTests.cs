/*
 * These tests build small fighters by hand and check how they choose and change their states. A
 * Brain asks its decisions in turn, the transition that wins names a state by its type, and the
 * StateMachine beside it makes the change. The early tests use empty marker states and fixed
 * answers, so that the route alone shows which rule applied; the later ones run real decisions and
 * states in a trial fight. Time passes only through the shared game run, so each check depends on
 * the seconds run before it.
 */
using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What a fighter does, and how he decides it.</summary>
[Collection("Game")]
public sealed class BrainTests : IDisposable
{
    /// <summary>Answers what it is told to, and counts how often it was asked.</summary>
    sealed class Says(bool answer, List<string>? asked = null, string name = "") : BrainDecision
    {
        /// <summary>
        /// Notes the question before it answers, so the length of the list is the number of times
        /// it was asked. Without a list nothing is noted.
        /// </summary>
        public override bool Decide(Agent agent)
        {
            asked?.Add(name);
            return answer;
        }
    }

    /// <summary>
    /// Three empty states that differ only in type. Transitions name their goal by type, so the
    /// type of the current state tells which transition won.
    /// </summary>
    sealed class A : State;
    sealed class B : State;
    sealed class C : State;

    /// <summary>
    /// They hold no list and keep nothing between questions, which is why many brains can share
    /// them.
    /// </summary>
    static readonly BrainDecision Yes = new Says(true), No = new Says(false);

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no fighter or elapsed time
    /// carries over to the next one.
    /// </summary>
    readonly GameRun _game = GameRun.Bare();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Puts a fighter with the given engines into the active scene, along with a machine that
    /// begins in A and has B and C to go to. A brain is optional: without one he stays where the
    /// test puts him.
    /// </summary>
    static Agent Add(params Component[] engines)
    {
        var agent = new Agent();
        Scenes.Active.Add(new SceneObject("Agent") { Components = { agent } }.With([.. engines, new StateMachine { _initStateType = typeof(A) }, new A(), new B(), new C()]));
        return agent;
    }

    /// <summary>
    /// Lets a fighter who stands in A think, and returns the type of the state he is in afterwards.
    /// The quarter of a second is a little more than the fifth between two thoughts.
    /// </summary>
    Type Decide(BrainTransition[] global, params BrainTransition[] inA)
    {
        // Only A has transitions of its own. Once he has left it, the global ones alone can move
        // him.
        var agent = Add(new Brain { _globalTransitions = global, _localTransitions = [new BrainLocalTransition(typeof(A), inA)] });
        agent.AI = true;
        _game.Run(0.25);
        return agent.StateMachine.CurrentState!.GetType();
    }

    [Fact]
    public void The_first_answer_with_a_state_counts_and_after_a_no_the_state_itself_is_asked()
    {
        // The No names no state for its answer and is passed over, so the Yes to B wins. Neither
        // the later Yes nor A's own transition to C gets a say.
        Assert.Equal(typeof(B), Decide([new(No, typeof(C)), new(Yes, typeof(B)), new(Yes, typeof(C))], new BrainTransition(Yes, typeof(C))));
        // A Yes that leads to the state he is already in still counts as the answer, so A's own
        // way to C isn't tried.
        Assert.Equal(typeof(A), Decide([new(Yes, typeof(A))], new BrainTransition(Yes, typeof(C))));
        // A No that names a state ends the global round, so the Yes to B behind it isn't reached.
        // It leaves the choice to A's own transitions, which lead to C.
        Assert.Equal(typeof(C), Decide([new(No, null, typeof(A)), new(Yes, typeof(B))], new BrainTransition(Yes, typeof(C))));
        // Within a state's own transitions a No doesn't end the round: B is named first, but the
        // later No to C prevails.
        Assert.Equal(typeof(C), Decide([], new BrainTransition(No, null, typeof(B)), new BrainTransition(No, null, typeof(C))));
        // A Yes ends it at once, so here the first one wins.
        Assert.Equal(typeof(B), Decide([], new BrainTransition(Yes, typeof(B)), new BrainTransition(Yes, typeof(C))));
    }

    [Theory]
    [InlineData(true, false, true, false, true)]
    [InlineData(true, false, true, true, false)]
    [InlineData(true, true, false, false, true)]
    [InlineData(false, true, false, false, false)]
    public void A_group_joins_its_answers_from_left_to_right(bool a, bool b, bool c, bool isNotC, bool expected)
    {
        // Worked as (a and b) or c, with c turned round when isNotC is set. The first row gives
        // (true and false) or true, which is true; the second turns c into false and so gives
        // false.
        var group = new BrainDecisionGroup(new(new Says(a)), new(new Says(b), BooleanOperator.And), new(new Says(c), BooleanOperator.Or, isNotC));
        Assert.Equal(expected, group.Decide(Add()));
    }

    [Fact]
    public void He_thinks_five_times_a_second_while_the_fight_is_on_and_nobody_keeps_him_from_it()
    {
        var asked = new List<string>();
        // A No without a state never moves him, so he remains in A and the same decision is asked
        // at every thought.
        var agent = Add(new Brain { _globalTransitions = [new(new Says(false, asked))] });
        _game.Run(1);
        Assert.Empty(asked);
        agent.AI = true;
        _game.Run(2);
        // Two seconds at five thoughts each make ten. One more or less is allowed for where the
        // first thought falls.
        Assert.InRange(asked.Count, 9, 11);
        // AI stays on, so the lock alone must silence him. The list is emptied afterwards so that
        // earlier questions don't count.
        agent.BrainEngine.SetLock(true);
        asked.Clear();
        _game.Run(1);
        Assert.Empty(asked);
    }

    [Fact]
    public void A_state_leads_back_to_the_one_before_it_or_to_the_first()
    {
        var machine = Add().StateMachine;
        // Nothing came before A yet, so going back must leave him in the first state.
        machine.BackToPreviousState();
        Assert.True(machine.IsCurrentState<A>());
        Assert.True(machine.ChangeState<B>());
        // ChangeState reports whether it changed anything: B is current already, and AgentDieState
        // isn't among his components. Both refusals must leave PreviousState at A.
        Assert.False(machine.ChangeState<B>());
        Assert.False(machine.ChangeState<AgentDieState>());
        Assert.IsType<A>(machine.PreviousState);
        machine.ChangeState<C>();
        machine.BackToPreviousState();
        Assert.True(machine.IsCurrentState<B>());
        machine.BackToDefaultState();
        Assert.True(machine.IsCurrentState<A>());
    }

    [Fact]
    public void The_end_of_a_battle_is_remembered_and_a_fighter_who_is_gone_hears_of_none()
    {
        var end = Assets.Get<Event<bool>>("evtBattleEnd");
        // The event is a shared asset that others may listen to, so only differences from this
        // number are checked.
        var before = end.ListenerCount;
        var (stays, goes) = (Add(Listening()), Add(Listening()));
        goes.Object.Destroy();
        // Gives the destroyed fighter time to be taken down. Only the listener of the one who
        // stays may be left.
        _game.Run(0.1);
        Assert.Equal(before + 1, end.ListenerCount);
        // Raised while his AI is still off. He reaches B only if the decision keeps the news until
        // his first thought.
        end.Raise(true);
        stays.AI = true;
        _game.Run(0.25);
        Assert.True(stays.StateMachine.IsCurrentState<B>());
        Assert.Equal(before, end.ListenerCount);

        // A new decision for each brain, because each has to remember the end for itself.
        static Brain Listening() => new() { _globalTransitions = [new(new AI_IsBattleEnd(), typeof(B))] };
    }

    [Fact]
    public void He_backs_away_from_who_comes_too_near_and_then_not_for_a_while()
    {
        var fight = TrialFight.Open();
        var agent = PlainFighter.Add(fight, TrialFight.Ours, new Vector2(-6, 0));
        var flight = new AgentSafeDistanceState { _distance = 1 };
        var machine = new StateMachine { _initStateType = typeof(AgentIdleState) };
        // Both components are in place before Init, and the threat is set before the state is
        // entered.
        agent.Object.Components.Add(flight);
        agent.Object.Components.Add(machine);
        machine.Init(agent);
        flight.CurrentThreat = PlainFighter.Add(fight, TrialFight.Theirs, new Vector2(-5.5f, 0));
        machine.ChangeState(typeof(AgentSafeDistanceState));
        _game.Run(1);
        // With his back to the edge he slips past the enemy.
        Assert.True(agent.Transform.Position.X > -5);
        // By now 2.2 seconds have passed: the flight is over but its cooldown still runs. Three
        // seconds later that has ended too.
        _game.Run(1.2);
        Assert.IsType<AgentIdleState>(machine.CurrentState);
        Assert.True(flight.IsCooldowning);
        _game.Run(3);
        Assert.False(flight.IsCooldowning);
        Assert.True(agent.MovementEngine.UsingBound);
    }

    /// <summary>Only somebody too far away is a no.</summary>
    [Theory]
    [InlineData(null, true), InlineData(0.4f, true), InlineData(3f, false)]
    public void He_looks_how_near_the_next_enemy_is(float? distance, bool expected)
    {
        var fight = TrialFight.Open();
        // The decision needs this state on the fighter, as it leaves the enemy it found there.
        var agent = PlainFighter.Add(fight, TrialFight.Ours, default, states: new AgentSafeDistanceState());
        var enemy = distance is { } far ? PlainFighter.Add(fight, TrialFight.Theirs, new Vector2(far, 0)) : null;
        Assert.Equal(expected, new AI_SafeDistance().Decide(agent));
        // Deciding also records the nearest enemy, even one at 3 who is too far away to matter.
        // With nobody there the threat is null.
        Assert.Same(enemy, agent.StateMachine.GetState<AgentSafeDistanceState>()!.CurrentThreat);
    }

    [Fact]
    public void The_fallen_are_told_of_once_lie_for_a_moment_and_can_be_set_up_anew()
    {
        var fight = TrialFight.Open();
        var agent = PlainFighter.Add(fight, TrialFight.Ours, default);
        var told = 0;
        Assets.Get<Event<AgentDieArgs>>("eventAgentDie").AddListener(_ => told++);
        agent.StateMachine.ChangeState<AgentDieState>();
        _game.Run(0.5);
        // Half a second after his death he is still visible, but his collider is off already.
        Assert.Equal((true, true, false), (agent.IsDead, agent.Object.IsActive, agent.Collider2D!.Enabled));
        _game.Run(1);
        // After 1.5 seconds he is put away, and his collider and state are as at the start, so the
        // same object can serve again.
        Assert.Equal((1, false, true), (told, agent.Object.IsActive, agent.Collider2D.Enabled));
        Assert.True(agent.StateMachine.IsCurrentState<AgentIdleState>());
    }

    [Fact]
    public void Whoever_is_to_stay_on_the_field_falls_and_lies_there()
    {
        var agent = PlainFighter.Add(TrialFight.Open(), TrialFight.Ours, default);
        agent.StateMachine.GetState<AgentDieState>()!._despawnOnDeath = false;
        agent.StateMachine.ChangeState<AgentDieState>();
        // The same 1.5 seconds after which a fighter who despawns is gone.
        _game.Run(1.5);
        Assert.Equal((true, "Dead"), (agent.Object.IsActive, agent.AnimationEngine.CurrentAnimationName));
    }

    [Fact]
    public void Who_touches_him_has_a_status_for_as_long_as_he_does()
    {
        var fight = TrialFight.Open();
        var aura = PlainFighter.Add(fight, TrialFight.Ours, default);
        var touching = PlainFighter.Add(fight, TrialFight.Theirs, new Vector2(0.3f, 0));
        // Lasts only 0.2 seconds, far less than the test runs, so it must be renewed for as long
        // as they touch.
        var state = new StatusIdleState { _statusTemplate = new Template("Test/Silent", () => new SceneObject("Silent") { Components = { new Silent { Duration = new Stat(0.2f) } } }) };
        aura.Object.Components.Add(state);
        // No machine enters this state here, so the test makes the calls itself, Init before
        // OnEnter.
        state.Init(aura.StateMachine);
        state.OnEnter();
        _game.Run(1);
        // Exactly one after a second of renewing: the status is prolonged and doesn't pile up.
        Assert.Equal(1, touching.StatusEngine.CountStatus<Silent>());
        touching.MovementEngine.Teleport(new Vector3(5, 0, 0));
        // Longer than the 0.2 seconds that the last renewal can still run.
        _game.Run(0.5);
        Assert.Equal(0, touching.StatusEngine.CountStatus<Silent>());
    }
}
