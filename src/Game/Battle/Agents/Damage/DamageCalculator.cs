/*
 * Takes a hit through fixed steps: immunity, base damage with reflection, block shield, dodge, the
 * defender's stats, critical, health. CalculateDamage stops at the first step that settles the
 * hit, and whichever way it ends, Tell raises the events and hands back the result.
 * Damage.DealDamage calls it and lets its After effects follow only when Success is set. The rolls
 * come from Chance, so changing their number or order changes the fight that a seed gives.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Works out what a hit does to its agent.</summary>
public interface IDamageCalculator : IEngine
{
    void SetImmuneDamageType(DamageType type, bool immune);
    void SetImmuneDamageMethod(MethodType method, bool immune);
    /// <summary>Changes a stat of the attacker for the next hit alone.</summary>
    void AddAttackerTemporaryModifier(string modName, StatModifier mod);
    /// <summary>Changes a stat of this agent for the next hit alone.</summary>
    void AddDefenderTemporaryModifier(string modName, StatModifier mod);
    HitResult CalculateDamage(Agent defender, Agent? attacker, DamageSource source);
}

/// <summary>The rules of a hit: who is spared, what it takes away, who dodges, what strikes twice as well.</summary>
public sealed class DamageCalculator : BaseEngine, IDamageCalculator
{
    /// <summary>A blow is never quite without effect.</summary>
    const float MinDamage = 0.01f;

    internal Action<float>? _eventNormalHit, _eventCriticalHit;
    internal Action? _eventDodgedHit;

    /// <summary>Whether it is a skill that strikes, and whose, while those events are told.</summary>
    public bool IsSkill { get; private set; }
    /// <summary>
    /// Both are set just before the normal or critical event and stay until the next hit that gets
    /// as far. A dodged or blocked hit leaves them as they were.
    /// </summary>
    public Agent? Attacker { get; private set; }

    /// <summary>
    /// These are used without a null check, so they must be set before the first hit is worked out.
    /// </summary>
    Event<DamageBeforeHit> _eventDamageBeforeHit = null!;
    Event<DamageAfterHit> _eventDamageAfterHit = null!;
    Event<DamageLastHit> _eventDamageLastHit = null!;

    readonly HashSet<DamageType> _immune = [];
    readonly HashSet<MethodType> _immuneMethods = [];
    readonly Damage _reflectDamages = new() { DamageSource = { Method = MethodType.Reflect } };
    readonly TemporaryModifier _attackerTempMods = new(), _defenderTempMods = new();

    public void SetImmuneDamageType(DamageType type, bool immune) => Set(_immune, type, immune);
    public void SetImmuneDamageMethod(MethodType method, bool immune) => Set(_immuneMethods, method, immune);
    public void AddAttackerTemporaryModifier(string modName, StatModifier mod) => _attackerTempMods.Add(modName, mod);
    public void AddDefenderTemporaryModifier(string modName, StatModifier mod) => _defenderTempMods.Add(modName, mod);

    public HitResult CalculateDamage(Agent defender, Agent? attacker, DamageSource source)
    {
        var health = defender.HealthEngine;
        if (health.Invincible || _immune.Contains(source.Type) || _immuneMethods.Contains(source.Method))
            return Tell(attacker, defender, source, HitResult.InvincibleHitResult);

        if (_eventDamageBeforeHit.ListenerCount > 0) _eventDamageBeforeHit.Raise(new(attacker, defender, source));
        // This runs before the block shield is looked at, so a blocked hit is still reflected and
        // still uses up the temporary modifiers. An immune hit has returned above and keeps them
        // for the next one.
        var damage = BaseDamage(defender, attacker, source);
        if (health.GetShieldBlockHit() >= 1)
        {
            health.SetShieldBlockHit(health.GetShieldBlockHit() - 1);
            return Tell(attacker, defender, source, Landed(source, 0));
        }
        // Only raw damage can end here, because BaseDamage lifts the other types to at least
        // MinDamage. It counts as a success with no dodge, critical or last hit.
        if (damage <= 0) return Tell(attacker, defender, source, Landed(source, damage));
        if (IsDodged(defender, source))
        {
            _eventDodgedHit?.Invoke();
            return Tell(attacker, defender, source, Landed(source, 0) with { Evade = true });
        }

        damage = Weigh(damage, defender, source);
        // Without an attacker no critical roll is drawn. With one, a hit of 40 and a CritDamageMul
        // of 1.5 do 60.
        var isCritical = attacker != null && Chance.Share() <= attacker.StatEngine.GetValue(Stat.CritChance);
        if (isCritical) damage *= attacker!.StatEngine.GetValue(Stat.CritDamageMul);
        (IsSkill, Attacker) = (source.DamageSourceDeal == DamageSourceDeal.Skill, attacker);
        (isCritical ? _eventCriticalHit : _eventNormalHit)?.Invoke(damage);
        health.Damage(damage, source.Type);
        // Read after the blow, so health that DenyDeath has put back above 0 gives no last hit.
        // Setting IsDead makes later calls of Damage.DealDamage fail at once.
        var isLast = !defender.IsDead && health.CurrentHealth <= 0;
        if (isLast) defender.IsDead = true;
        // The damage told is the weighed one, before Health takes off what a shield of that type
        // stops.
        return Tell(attacker, defender, source, Landed(source, damage) with { Critical = isCritical, LastHit = isLast });
    }

    static HitResult Landed(DamageSource source, float damage) => new() { Success = true, Damage = damage, DamageType = source.Type };

    HitResult Tell(Agent? attacker, Agent defender, DamageSource source, HitResult result)
    {
        // Spared, blocked and dodged hits are told here too. The arguments are built only when
        // somebody listens, and the last hit is told after the ordinary event.
        if (_eventDamageAfterHit.ListenerCount > 0) _eventDamageAfterHit.Raise(new(attacker, defender, source, result));
        if (result.LastHit && _eventDamageLastHit.ListenerCount > 0) _eventDamageLastHit.Raise(new(attacker, defender, source, result));
        return result;
    }

    float BaseDamage(Agent defender, Agent? attacker, DamageSource source)
    {
        // What was changed for one hit holds for its first step only.
        var isRaw = source.Type == DamageType.Raw;
        // Raw damage goes without the temporary modifiers, yet the Clear calls below drop them all
        // the same.
        if (!isRaw)
        {
            _defenderTempMods.Apply(defender);
            _attackerTempMods.Apply(attacker);
        }
        var value = source.Value;
        if (source.Type == DamageType.Physical) Reflect(value, defender, attacker, source);
        // The share counts the defender's whole maximum: a value of 20 with 0.1 of 500 health
        // makes 70. Reflect was given only the 20.
        var damage = value + defender.HealthEngine.MaxHealth * source.DamageHealthPercentage;
        _attackerTempMods.Clear(attacker);
        _defenderTempMods.Clear(defender);
        return isRaw ? damage : MathF.Max(damage, MinDamage);
    }

    /// <summary>Strikes back a part of the blow. What was struck back is not struck back again.</summary>
    void Reflect(float value, Agent defender, Agent? attacker, DamageSource source)
    {
        if (attacker == null || source.Method is MethodType.Overtime or MethodType.Reflect) return;
        // A blow of 50 against a share of 0.2 sends back 10. The roles are swapped below, so the
        // attacker's own calculator works out the returned blow, and its method Reflect ends the
        // exchange there.
        var reflected = value * defender.StatEngine.GetValue(Stat.ReflectDmgPercentage);
        if (reflected <= 0) return;
        _reflectDamages.DamageSource.Value = reflected;
        _reflectDamages.DealDamage(defender, attacker);
    }

    static bool IsDodged(Agent defender, DamageSource source)
    {
        if (source.DamageSourceDeal != DamageSourceDeal.Normal) return false;
        var evasion = defender.StatEngine.GetValue(Stat.Evasion);
        // The roll is drawn even when evasion is 0, and the second test keeps a roll of 0 from
        // counting as a dodge then.
        return Chance.Share() <= evasion && evasion != 0;
    }

    static float Weigh(float damage, Agent defender, DamageSource source)
    {
        var stats = defender.StatEngine;
        // Each step works on the result of the one before, not on the first value. 100 with a
        // reduction of 0.2 is 80, with 0.5 more from all sources 120, and a skill with 0.1 more
        // makes it 132.
        damage -= stats.GetValue(Stat.DamageReduction) * damage;
        damage += stats.GetValue(Stat.MoreDamageAllSource) * damage;
        if (source.DamageSourceDeal == DamageSourceDeal.Skill) damage += stats.GetValue(Stat.MoreDamageSkill) * damage;
        // Armour stops a blow; it never heals.
        return MathF.Max(damage, 0);
    }

    static void Set<T>(HashSet<T> immune, T kind, bool isImmune)
    {
        if (isImmune) immune.Add(kind);
        else immune.Remove(kind);
    }

    /// <summary>Changes of stats that last for one hit.</summary>
    sealed class TemporaryModifier
    {
        readonly OrderedDictionary<string, StatModifier> _tempLookup = [];

        /// <summary>
        /// The first modifier of a name stays until Clear; a second one under that name is ignored.
        /// </summary>
        public void Add(string modName, StatModifier mod) => _tempLookup.TryAdd(modName, mod);

        public void Apply(Agent? agent)
        {
            if (agent == null || _tempLookup.Count == 0) return;
            // This object is given as the source, so Clear can take away its own modifiers and
            // leave the agent's others alone.
            foreach (var (name, mod) in _tempLookup) agent.StatEngine.AddModifier(name, mod, this);
        }

        public void Clear(Agent? agent)
        {
            if (_tempLookup.Count == 0) return;
            if (agent != null) agent.StatEngine.RemoveModifiersFromSource(this);
            _tempLookup.Clear();
        }
    }
}

/// <summary>
/// Fails every hit without raising events, so Damage.DealDamage applies its Before effects but not
/// its After ones.
/// </summary>
public sealed class NullDamageCalculator : NullEngine, IDamageCalculator
{
    public void SetImmuneDamageType(DamageType type, bool immune) { }
    public void SetImmuneDamageMethod(MethodType method, bool immune) { }
    public void AddAttackerTemporaryModifier(string modName, StatModifier mod) { }
    public void AddDefenderTemporaryModifier(string modName, StatModifier mod) { }
    public HitResult CalculateDamage(Agent defender, Agent? attacker, DamageSource source) => HitResult.FailedResult;
}
