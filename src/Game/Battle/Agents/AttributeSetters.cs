namespace Brindlemoor.Game.Battle;

/// <summary>Hands stats of an agent on to one of his skills.</summary>
public interface IAttributeSetter
{
    void SetAttributes(Agent agent);
}

/// <summary>Base of the setters that stand beside the skill they set.</summary>
public abstract class SkillAttributeSetter : MonoEntity, IAttributeSetter
{
    internal ISkill? _skill;

    protected ISkill? Skill => _skill ??= Get<ISkill>();

    public abstract void SetAttributes(Agent agent);
}

/// <summary>The pause between two blows is the attack speed, also when that changes in the fight.</summary>
public sealed class AttackSpeedAttributeSetter : SkillAttributeSetter
{
    IStats? _stats;

    public override void SetAttributes(Agent agent)
    {
        if (Skill is { } skill && agent.StatEngine.HasStat(Stat.AttackSpeed)) skill.Cooldown = agent.StatEngine.GetValue(Stat.AttackSpeed);
        Follow(agent.StatEngine);
    }

    protected override void OnDestroyed()
    {
        _stats?.RemoveListener(Stat.AttackSpeed, SpeedChanged);
        base.OnDestroyed();
    }

    /// <summary>Stats are made anew for each fight, so each time it listens to the new one.</summary>
    void Follow(IStats stats)
    {
        _stats?.RemoveListener(Stat.AttackSpeed, SpeedChanged);
        _stats = stats;
        stats.AddListener(Stat.AttackSpeed, SpeedChanged);
    }

    void SpeedChanged(StatChangeInfo change)
    {
        if (Skill is { } skill) skill.Cooldown = change.Current;
    }
}

/// <summary>The skill waits as long as the stats say, the first time shorter.</summary>
public sealed class SkillCooldownAttributeSetter : SkillAttributeSetter
{
    public override void SetAttributes(Agent agent)
    {
        if (Skill is not { } skill) return;
        var stats = agent.StatEngine;
        if (stats.HasStat(Stat.CoolDownSkill)) skill.Cooldown = stats.GetValue(Stat.CoolDownSkill);
        if (stats.HasStat(Stat.FirstTimeCoolDown)) skill.StartingCooldown = stats.GetValue(Stat.FirstTimeCoolDown);
    }
}

/// <summary>The skill waits as long as the stats say; its first wait is its own.</summary>
public sealed class StartingCooldownAttributeSetter : SkillAttributeSetter
{
    public override void SetAttributes(Agent agent)
    {
        if (Skill is { } skill && agent.StatEngine.HasStat(Stat.CoolDownSkill)) skill.Cooldown = agent.StatEngine.GetValue(Stat.CoolDownSkill);
    }
}

/// <summary>What a skill deals is what its owner deals, times the strength of the skill.</summary>
public sealed class SkillDamageAttributeSetter : MonoEntity, IAttributeSetter
{
    internal DamageDealer? _damageDealer;
    internal StatModType _statModType = StatModType.PercentMul;

    StatModifier? _modifier;

    public void SetAttributes(Agent agent)
    {
        if (!agent.StatEngine.HasStat(Stat.SkillDamage)) return;
        if (_damageDealer == null) _damageDealer = Get<DamageDealer>();
        if (_damageDealer == null) return;
        _modifier ??= new StatModifier(0, _statModType, this);
        _modifier.Value = agent.StatEngine.GetValue(Stat.SkillDamage);
        var source = _damageDealer.Damage.DamageSource;
        source.RemoveModifier(_modifier);
        source.AddModifier(_modifier);
    }
}
