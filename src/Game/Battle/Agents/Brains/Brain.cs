namespace Brindlemoor.Game.Battle;

/// <summary>A question and the states that its answers lead to; an answer without a state leaves it to the next question.</summary>
public sealed record BrainTransition(BrainDecision Decision, Type? TrueState = null, Type? FalseState = null);

/// <summary>Questions that are asked only in one state.</summary>
public sealed record BrainLocalTransition(Type StateType, params BrainTransition[] Transitions)
{
    public BrainTransition? GetTransition(Type decisionType) => Array.Find(Transitions, t => t.Decision.GetType() == decisionType);
}

/// <summary>Asks its questions five times a second, while the fight is on, and changes the agent's state by the answers.</summary>
public sealed class Brain : BaseEngine, IBrain
{
    internal float _updateInterval = 0.2f;
    /// <summary>Each agent takes copies of those decisions that remember things.</summary>
    internal BrainTransition[] _globalTransitions = [];
    internal BrainLocalTransition[] _localTransitions = [];

    StepTimer _timer;

    public IReadOnlyList<BrainTransition> GlobalTransitions => _globalTransitions;
    public IReadOnlyList<BrainLocalTransition> LocalTransitions => _localTransitions;

    public BrainTransition? GetGlobalTransition(Type decisionType) => Array.Find(_globalTransitions, t => t.Decision.GetType() == decisionType);
    public BrainLocalTransition? GetLocalTransition(Type stateType) => Array.Find(_localTransitions, t => t.StateType == stateType);

    protected override void OnInit()
    {
        _globalTransitions = Own(_globalTransitions);
        _localTransitions = BrainDecision.Own(_localTransitions, local => Own(local.Transitions) is var own && own == local.Transitions ? local : local with { Transitions = own });
    }

    protected override void OnDestroyed()
    {
        foreach (var transition in _globalTransitions.Concat(_localTransitions.SelectMany(local => local.Transitions))) transition.Decision.OnEnd();
        base.OnDestroyed();
    }

    public override void OnExecute()
    {
        if (Locked || !Agent.AI || !_timer.Passes(_updateInterval)) return;
        if (!DecideGlobally()) DecideLocally();
    }

    BrainTransition[] Own(BrainTransition[] transitions) =>
        BrainDecision.Own(transitions, t => t.Decision.For(Agent) is var decision && decision == t.Decision ? t : t with { Decision = decision });

    /// <summary>The first answer that has a state ends the round, also when he is in that state. Only a yes says that all is decided.</summary>
    bool DecideGlobally()
    {
        foreach (var (decision, trueState, falseState) in _globalTransitions)
        {
            var answer = decision.Decide(Agent);
            if ((answer ? trueState : falseState) is not { } state) continue;
            Enter(state);
            return answer;
        }
        return false;
    }

    /// <summary>A yes that changes the state ends the round; after a no the next question may change it again.</summary>
    void DecideLocally()
    {
        foreach (var local in _localTransitions)
        {
            if (!Agent.StateMachine.IsCurrentState(local.StateType)) continue;
            foreach (var (decision, trueState, falseState) in local.Transitions)
            {
                var answer = decision.Decide(Agent);
                if ((answer ? trueState : falseState) is { } state && Enter(state) && answer) return;
            }
            return;
        }
    }

    bool Enter(Type state) => !Agent.StateMachine.IsCurrentState(state) && Agent.StateMachine.ChangeState(state);
}
