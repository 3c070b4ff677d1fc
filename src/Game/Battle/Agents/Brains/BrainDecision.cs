namespace Brindlemoor.Game.Battle;

/// <summary>A question that an agent asks himself.</summary>
[OutlivesRuns("What remembers something is copied for each agent.")]
public abstract class BrainDecision
{
    /// <summary>One that remembers something makes a copy for this agent alone; all others serve everybody.</summary>
    protected internal virtual BrainDecision For(Agent agent) => this;
    public abstract bool Decide(Agent agent);
    /// <summary>The agent is gone.</summary>
    protected internal virtual void OnEnd() { }

    /// <summary>The same parts; a new list only if one of them has to be another. Many fighters come at once.</summary>
    internal static T[] Own<T>(T[] parts, Func<T, T> own) where T : class
    {
        T[]? changed = null;
        for (var i = 0; i < parts.Length; i++)
            if (own(parts[i]) is var part && !ReferenceEquals(part, parts[i])) (changed ??= [.. parts])[i] = part;
        return changed ?? parts;
    }
}

public enum BooleanOperator { None, And, Or }

/// <summary>One part of a group: how it joins what was answered before it.</summary>
public sealed record DecisionOperator(BrainDecision Decision, BooleanOperator Operator = BooleanOperator.None, bool IsNot = false);

/// <summary>Several questions as one. All of them are asked, so none may do anything: casting has no place here.</summary>
public sealed class BrainDecisionGroup(params DecisionOperator[] operators) : BrainDecision
{
    public IReadOnlyList<DecisionOperator> Operators => operators;

    protected internal override BrainDecision For(Agent agent)
    {
        var own = Own(operators, part => part.Decision.For(agent) is var decision && decision == part.Decision ? part : part with { Decision = decision });
        return own == operators ? this : new BrainDecisionGroup(own);
    }

    public override bool Decide(Agent agent)
    {
        var all = false;
        foreach (var (decision, join, isNot) in operators)
        {
            var answer = decision.Decide(agent) != isNot;
            all = join switch
            {
                BooleanOperator.And => all && answer,
                BooleanOperator.Or => all || answer,
                _ => answer,
            };
        }
        return all;
    }

    protected internal override void OnEnd()
    {
        foreach (var part in operators) part.Decision.OnEnd();
    }
}

/// <summary>He has fallen.</summary>
public sealed class AI_IsDead : BrainDecision
{
    public override bool Decide(Agent agent) => agent.IsDead;
}

/// <summary>The fight has ended since he came. It stays so for good: one who fights on in the next wave doesn't ask.</summary>
public sealed class AI_IsBattleEnd : BrainDecision
{
    Event<bool> _evtBattleEnd = null!;
    bool _isBattleEnd;

    protected internal override BrainDecision For(Agent agent)
    {
        var own = new AI_IsBattleEnd { _evtBattleEnd = Assets.Get<Event<bool>>("evtBattleEnd") };
        own._evtBattleEnd.AddListener(own.OnBattleEnd);
        return own;
    }

    public override bool Decide(Agent agent) => _isBattleEnd;
    protected internal override void OnEnd() => _evtBattleEnd.RemoveListener(OnBattleEnd);

    void OnBattleEnd()
    {
        _isBattleEnd = true;
        OnEnd();
    }
}

/// <summary>There is somebody to fight.</summary>
public sealed class AI_HasAgentTarget : BrainDecision
{
    public override bool Decide(Agent agent) => agent.TargetFinder.AgentTarget is { } target && target != null && !target.IsDead;
}

public sealed class AI_IsCurrentTargetDead : BrainDecision
{
    public override bool Decide(Agent agent) => agent.TargetFinder.AgentTarget is { } target && target != null && target.IsDead;
}

/// <summary>The target is within reach of his attack.</summary>
public sealed class AI_IsRangeAttack : BrainDecision
{
    public override bool Decide(Agent agent)
    {
        var target = agent.TargetFinder.AgentTarget;
        return target != null && !target.IsDead && agent.StatEngine.HasStat(Stat.AttackRange)
            && Vector3.Distance(agent.Transform.Position, target.Transform.Position) <= agent.StatEngine.GetValue(Stat.AttackRange);
    }
}

/// <summary>The target is so far away that he has to go after it, and he may.</summary>
public sealed class AI_IsPursuitTarget : BrainDecision
{
    public override bool Decide(Agent agent) => agent.StateMachine.GetState<AgentPursuitState>() is { IsCooldowning: false } pursuit
        && agent.TargetFinder.AgentTarget is { } target && target != null && pursuit.IsFar(target);
}

/// <summary>No only while the next enemy is farther away than he has to be; whoever can't back away yet doesn't look.</summary>
public sealed class AI_SafeDistance : BrainDecision
{
    public override bool Decide(Agent agent)
    {
        if (agent.StateMachine.GetState<AgentSafeDistanceState>() is not { IsCooldowning: false } state) return true;
        var threat = state.CurrentThreat = state.FindThreat();
        return threat == null || Vector3.DistanceSquared(threat.Transform.Position, agent.Transform.Position) <= state.Distance * state.Distance;
    }
}

/// <summary>He stands at the edge of the field.</summary>
public sealed class AI_BoundReached : BrainDecision
{
    public override bool Decide(Agent agent) => agent.MovementEngine.ReachBound;
}

/// <summary>Begins a blow; true when it does.</summary>
public sealed class AI_CastNormalAttack : BrainDecision
{
    public override bool Decide(Agent agent) => agent.SkillCaster.CastSkillById(-1);
}

/// <summary>Begins any skill that is ready; true when it does.</summary>
public sealed class AI_CastRandomSkill : BrainDecision
{
    public override bool Decide(Agent agent) => agent.SkillCaster.CastRandomAvailableSkill();
}

public sealed class AI_HasAvailableSkill : BrainDecision
{
    public override bool Decide(Agent agent) => agent.SkillCaster.HasAvailableSkill;
}

public sealed class AI_IsSkillBusy : BrainDecision
{
    public override bool Decide(Agent agent) => agent.SkillCaster.IsBusy;
}

public sealed class AI_IsSkillExecuting : BrainDecision
{
    public override bool Decide(Agent agent) => agent.SkillCaster.IsExecuting;
}
