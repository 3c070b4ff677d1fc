namespace Brindlemoor.Game.Battle;

/// <summary>What a hit is made of. A shield stops one type only.</summary>
public enum DamageType
{
    Physical = 0, Magic = 1, Raw = 2,
}

/// <summary>How a hit reaches its victim.</summary>
public enum MethodType
{
    None = 0, Melee = 1, Range = 2, Aoe = 3, Overtime = 4, Reflect = 5,
}

/// <summary>Whether a normal attack or a skill strikes. Nobody dodges a skill.</summary>
public enum DamageSourceDeal
{
    Normal = 0, Skill = 1,
}

/// <summary>How much a hit does, and what kind of hit it is.</summary>
public sealed class DamageSource
{
    readonly Stat _damage = new();

    /// <summary>Read with its modifiers, written without.</summary>
    public float Value
    {
        get => _damage.Value;
        set => _damage.BaseValue = value;
    }

    /// <summary>Further damage, as a share of all the health that the victim can have.</summary>
    public float DamageHealthPercentage { get; set; }
    public DamageType Type { get; set; }
    public MethodType Method { get; set; } = MethodType.Melee;
    public bool CannotEvade { get; set; }
    public bool CannotHurt { get; set; }
    public DamageSourceDeal DamageSourceDeal { get; set; }

    public void AddModifier(StatModifier modifier) => _damage.AddModifier(modifier);
    public void RemoveModifier(StatModifier modifier) => _damage.RemoveModifier(modifier);
}

/// <summary>A hit that can be dealt again and again: its strength and what rides along.</summary>
public sealed class Damage
{
    readonly List<DamageEffect> _damageEffects = [];

    public DamageSource DamageSource { get; init; } = new();
    public IReadOnlyList<DamageEffect> DamageEffects { get => _damageEffects; init => _damageEffects = [.. value]; }
    internal bool _applyEffect = true;

    /// <summary>Whose damage it is.</summary>
    public Agent? Agent { get; private set; }

    public void SetAgent(Agent? agent) => Agent = agent;

    public void AddEffect(DamageEffect effect)
    {
        if (!_damageEffects.Contains(effect)) _damageEffects.Add(effect);
    }

    public void RemoveEffect(DamageEffect effect) => _damageEffects.Remove(effect);

    /// <summary>Deals what the other one deals now. Whether it counts as a skill stays its own affair.</summary>
    public void CopyData(Damage damage)
    {
        var (own, other) = (DamageSource, damage.DamageSource);
        own.Value = other.Value;
        (own.Type, own.Method) = (other.Type, other.Method);
        own.DamageHealthPercentage = other.DamageHealthPercentage;
        (own.CannotEvade, own.CannotHurt) = (other.CannotEvade, other.CannotHurt);
        Agent = damage.Agent;
        foreach (var effect in damage._damageEffects) AddEffect(effect);
    }

    /// <summary>Strikes somebody. The attacker may have gone meanwhile.</summary>
    public HitResult DealDamage(Agent? attacker, Agent defender)
    {
        if (defender.IsDead) return HitResult.FailedResult;
        attacker = attacker.Exists() ? attacker : null;
        Apply(HitEffectApplyOrder.Before, attacker, defender);
        var result = defender.DamageCalculator.CalculateDamage(defender, attacker, DamageSource);
        if (result.Success) Apply(HitEffectApplyOrder.After, attacker, defender);
        return result;
    }

    void Apply(HitEffectApplyOrder order, Agent? attacker, Agent defender)
    {
        if (!_applyEffect) return;
        foreach (var effect in _damageEffects)
            if (effect.ApplyOrder == order) effect.Apply(attacker, defender);
    }
}
