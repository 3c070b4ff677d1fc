namespace Brindlemoor.Game.Battle;

/// <summary>Base of statuses that act again and again. The first time comes when a period has gone by.</summary>
public abstract class PeriodicStatus : StatusBase
{
    /// <summary>Seconds.</summary>
    internal float _period = 1;

    StepTimer _timer;

    protected override void OnExecute()
    {
        if (_timer.Passes(_period)) OnPeriod();
    }

    protected abstract void OnPeriod();
}

/// <summary>Wounds the agent as hard as somebody strikes: who did it, or he himself.</summary>
public abstract class DamageStatus : PeriodicStatus
{
    internal Damage _damage = new();

    /// <summary>The share of the strength that one hit has.</summary>
    public float DamagePerSecond { get; internal set; } = 1;

    protected abstract Agent? Striker { get; }

    protected override void OnBegin()
    {
        _damage.DamageSource.Value = (Striker == null ? 0 : Striker.StatEngine.GetValue(Stat.Damage)) * DamagePerSecond;
        _damage.DamageSource.Method = MethodType.Overtime;
    }

    protected override void OnPeriod() => _damage.DealDamage(Source, Agent);
}

/// <summary>Wounds the agent again and again, by the strength of who did it.</summary>
public sealed class DamageAgentOvertime : DamageStatus
{
    protected override Agent? Striker => Source;
}

/// <summary>Wounds the agent again and again, by his own strength.</summary>
public sealed class DamageOvertime : DamageStatus
{
    protected override Agent? Striker => Agent;
}

/// <summary>Base of statuses that give health back.</summary>
public abstract class HealStatus : PeriodicStatus
{
    /// <summary>Once at the start, or at each period.</summary>
    internal bool _once = true;

    public float HealthFlat { get; internal set; }
    public float HealthPercentage { get; internal set; }
    /// <summary>What one time gives.</summary>
    protected float Gain { get; private set; }

    protected abstract float Reckon();

    protected override void OnBegin()
    {
        Gain = Reckon();
        if (_once) OnPeriod();
    }

    protected override void OnExecute()
    {
        if (!_once) base.OnExecute();
    }

    protected override void OnPeriod() => Agent.HealthEngine.Healing(Gain);
}

/// <summary>Gives health back silently, a part of all that the agent can have.</summary>
public sealed class Healing : HealStatus
{
    public Healing() => _once = false;

    protected override float Reckon() => HealthFlat + HealthPercentage * Agent.HealthEngine.MaxHealth;
    protected override void OnPeriod() => Agent.HealthEngine.CurrentHealth += Gain;
}

/// <summary>Heals by the strength of the healer's skill.</summary>
public sealed class HealingByDamage : HealStatus
{
    /// <summary>Seconds after which healers tire, and in which their strength then halves. Else two of them would fight for ever.</summary>
    const float Fresh = 60, HalfLife = 20;

    protected override float Reckon()
    {
        if (Source == null) return HealthFlat;
        var stats = Source.StatEngine;
        var strength = HealthPercentage * stats.GetValue(Stat.Damage) * stats.GetValue(Stat.SkillDamage) * stats.GetValue(Stat.HpRegen);
        var gain = HealthFlat + MathF.Round(strength, MidpointRounding.ToEven);
        gain -= gain * stats.GetValue(Stat.ReduceHeal);
        return Source.FightSeconds <= Fresh ? gain : gain * MathF.Pow(0.5f, (Source.FightSeconds - Fresh) / HalfLife);
    }
}

/// <summary>Heals a part of all the health there can be. Below zero it drains, and can kill.</summary>
public sealed class HealingByHp : HealStatus
{
    public HealingByHp SetHealthPercentage(float value)
    {
        HealthPercentage = value;
        return this;
    }

    public HealingByHp SetPeriod(float value)
    {
        _period = value;
        return this;
    }

    public HealingByHp SetOnce(bool value)
    {
        _once = value;
        return this;
    }

    protected override float Reckon() => HealthPercentage * Agent.HealthEngine.MaxHealth;

    protected override void OnPeriod()
    {
        base.OnPeriod();
        if (!_once && Gain <= 0 && Agent.HealthEngine.CurrentHealth <= 0) Agent.StateMachine.ChangeState<AgentDieState>();
    }
}
