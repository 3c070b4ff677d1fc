namespace Brindlemoor.Game.Battle;

/// <summary>Base of statuses that catch so many points of damage of one type. Who is first to end has been struck first.</summary>
public abstract class ShieldStatus : StatusBase
{
    internal DamageType _damageType;
    internal float _shieldBuff;
    /// <summary>Further points, as a share of the stat from which it is made.</summary>
    internal float _shieldHpPercentage;

    float _buffShield;

    public float ShieldPercentage => _shieldHpPercentage;

    /// <summary>What the share is taken from.</summary>
    protected abstract float Strength { get; }

    protected override void OnBegin()
    {
        _buffShield = _shieldBuff + _shieldHpPercentage * Strength;
        Agent.HealthEngine.AddShieldDamageType(_damageType, _buffShield);
    }

    protected override void OnExecute()
    {
        if (Agent.HealthEngine.GetShieldDamageType(_damageType) <= 0) Stop();
    }

    protected override void OnEnd()
    {
        var others = 0f;
        foreach (var status in Agent.StatusEngine.Statuses)
            if (status is ShieldStatus { IsRunning: true } shield && shield._damageType == _damageType) others += shield._buffShield;
        Agent.HealthEngine.SetShieldDamageType(_damageType, MathF.Min(Agent.HealthEngine.GetShieldDamageType(_damageType), others));
    }
}

/// <summary>A shield as strong as the agent's own skill.</summary>
public sealed class DamageShield : ShieldStatus
{
    protected override float Strength
    {
        get
        {
            var strength = new Stat(Agent.StatEngine.GetValue(Stat.Damage));
            if (Agent.StatEngine.HasStat(Stat.SkillDamage)) strength.AddModifier(new(Agent.StatEngine.GetValue(Stat.SkillDamage), StatModType.PercentMul, this));
            return strength.Value;
        }
    }
}

/// <summary>A shield as strong as the agent's health.</summary>
public sealed class HealthShield : ShieldStatus
{
    protected override float Strength => Agent.StatEngine.GetValue(Stat.MaxHp);

    public HealthShield SetShieldPercentage(float value)
    {
        _shieldHpPercentage = value;
        return this;
    }
}

/// <summary>The next hit does nothing.</summary>
public sealed class ShieldBlockHit : StatusBase
{
    /// <summary>Adds to blocks that still stand.</summary>
    internal bool _stackable;

    protected override void OnBegin() => Agent.HealthEngine.AddShieldBlockHit(1, _stackable);

    protected override void OnExecute()
    {
        if (Agent.HealthEngine.GetShieldBlockHit() < 1) Stop();
    }

    protected override void OnEnd()
    {
        var others = 0;
        foreach (var status in Agent.StatusEngine.Statuses)
            if (status is ShieldBlockHit { IsRunning: true }) others++;
        Agent.HealthEngine.SetShieldBlockHit(Math.Min(Agent.HealthEngine.GetShieldBlockHit(), others));
    }
}
