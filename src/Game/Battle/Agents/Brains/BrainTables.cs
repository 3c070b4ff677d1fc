namespace Brindlemoor.Game.Battle;

/// <summary>How fighters think. First comes what counts in every state; what begins a blow is asked last, and only where one may begin.</summary>
public static class BrainTables
{
    static readonly BrainTransition Dies = new(new AI_IsDead(), typeof(AgentDieState));
    static readonly BrainTransition Stops = new(new AI_IsBattleEnd(), typeof(AgentEndState));

    static readonly BrainTransition[] Fights =
    [
        new(new AI_IsSkillExecuting(), typeof(AgentCastSkillState)),
        new(Not(new AI_HasAgentTarget()), typeof(AgentIdleState)),
        new(Not(new AI_IsRangeAttack()), typeof(AgentPursuitState)),
    ];

    static readonly BrainTransition[] Strikes =
    [
        new(new AI_CastRandomSkill(), typeof(AgentCastSkillState)),
        new(new AI_CastNormalAttack(), typeof(AgentCastSkillState), typeof(AgentIdleState)),
    ];

    /// <summary>Fights until he falls, through any number of battles.</summary>
    public static readonly BrainTransition[] Lasting = [Dies, .. Fights];
    /// <summary>Stops when the battle is over, for good.</summary>
    public static readonly BrainTransition[] OneBattle = [Dies, Stops, .. Fights];

    public static readonly BrainLocalTransition[] Local =
        [new(typeof(AgentIdleState), Strikes), new(typeof(AgentPursuitState), Strikes), new(typeof(AgentCastSkillState), Strikes)];

    static BrainDecisionGroup Not(BrainDecision decision) => new(new DecisionOperator(decision, IsNot: true));
}
