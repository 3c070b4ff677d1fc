namespace Brindlemoor.Game.Battle;

/// <summary>What happened to an agent.</summary>
public sealed record AgentArgs(Agent Agent);

/// <summary>An agent has fallen.</summary>
public sealed record AgentDieArgs(Agent Agent);

/// <summary>An agent has come onto the field.</summary>
public sealed class AgentSpawnArgs(Agent? agent = null, int agentIndex = 0)
{
    public Agent? Agent = agent;
    /// <summary>Counted from 0; players read one more.</summary>
    public int Level;
    public int AgentIndex = agentIndex;
    public int Slot;
}

/// <summary>A hit is about to be reckoned. The source is the attacker's own, not a copy.</summary>
public sealed record DamageBeforeHit(Agent? Attacker, Agent Defender, DamageSource DamageSource);

/// <summary>A hit has been reckoned, whether it did anything or not.</summary>
public sealed record DamageAfterHit(Agent? Attacker, Agent Defender, DamageSource DamageSource, HitResult HitResult);

/// <summary>A hit has killed.</summary>
public sealed record DamageLastHit(Agent? Attacker, Agent Defender, DamageSource DamageSource, HitResult HitResult);

/// <summary>A leader raises his skill, and one sees it.</summary>
public sealed record SkillSeen(Agent Caster, SkillShape Shape);
