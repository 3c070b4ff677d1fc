/*
 * Keeps a fighter's number as a base, a list of modifiers ordered by their Order, and a lower and
 * upper limit. A new base or a change to the modifiers leads to Recalculate, which has Sum work
 * out the number, holds it within the limits and calls the listeners if it moved noticeably.
 * Modifiers point back to their Stat while they are in its list. New limits don't recalculate by
 * themselves, so they show in Value only after the next recalculation.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>What became of a stat, and by how much it changed.</summary>
public readonly record struct StatChangeInfo(float Current, float Delta)
{
    /// <summary>
    /// False in the first call from AddListener, which carries a Delta of 0; so a listener can tell
    /// that greeting from a real change.
    /// </summary>
    public bool IsChanged => Delta != 0;
}

/// <summary>
/// A number of a fighter: a base and what others make of it. Everybody who listens hears of each change at once.
/// </summary>
public sealed class Stat
{
    public const string Damage = "Damage", MaxHp = "MaxHp", Hp = "Hp", MoveSpeed = "MoveSpeed", AttackRange = "AttackRange",
        AttackSpeed = "AttackSpeed", SkillDamage = "SkillDamage", CoolDownSkill = "CoolDownSkill", FirstTimeCoolDown = "FirstTimeCoolDown",
        CritChance = "CritChance", CritDamageMul = "CritDamageMul", Evasion = "Evasion", DamageReduction = "DamageReduction",
        HpRegen = "HpRegen", ReduceHeal = "ReduceHeal", ReflectDmgPercentage = "ReflectDmgPercentage",
        MoreDamageAllSource = "MoreDamageAllSource", MoreDamageSkill = "MoreDamageSkill";

    /// <summary>Smaller changes are nobody's business.</summary>
    const double Noticeable = 0.0001;

    readonly List<StatModifier> _modifiers = [];
    readonly List<Action<StatChangeInfo>> _listeners = [];
    float _baseValue;

    public Stat(float baseValue = 0) => BaseValue = baseValue;

    /// <summary>
    /// The base is set while the limits are still 0 and float.MaxValue; min and max are taken in
    /// afterwards.
    /// </summary>
    public Stat(float baseValue, float min, float max) : this(baseValue)
    {
        SetConstraintMin(min);
        SetConstraintMax(max);
    }

    public float BaseValue
    {
        get => _baseValue;
        set
        {
            // Clamped before it is compared, so a base beyond a limit that is already reached
            // recalculates nothing.
            value = Math.Clamp(value, ConstraintMin, ConstraintMax);
            if (value == _baseValue) return;
            _baseValue = value;
            Recalculate();
        }
    }

    public float Value { get; private set; }
    /// <summary>The value that listeners were told last.</summary>
    public float LastValue { get; private set; }
    /// <summary>
    /// Starts at 0, so a stat can go below zero only once a negative minimum is set.
    /// </summary>
    public float ConstraintMin { get; private set; }
    public float ConstraintMax { get; private set; } = float.MaxValue;
    /// <summary>In their order.</summary>
    public IReadOnlyList<StatModifier> Modifiers => _modifiers;

    /// <summary>Holds from the next change on.</summary>
    public void SetConstraintMin(float min)
    {
        // A refused limit leaves the old one in force. To move from 0–10 to 20–30, set the maximum
        // first.
        if (min > ConstraintMax) Log.Error($"Min value {min} cannot be greater than Max value  {ConstraintMax}");
        else ConstraintMin = min;
    }

    /// <inheritdoc cref="SetConstraintMin"/>
    public void SetConstraintMax(float max)
    {
        if (max < ConstraintMin) Log.Error($"Max value {max} cannot be smaller than Min value  {ConstraintMin}");
        else ConstraintMax = max;
    }

    /// <summary>Tells the present value at once.</summary>
    public void AddListener(Action<StatChangeInfo> listener)
    {
        _listeners.Add(listener);
        listener(new StatChangeInfo(Value, 0));
    }

    /// <summary>
    /// Delegates are equal by target and method, so pass the same one that was added.
    /// </summary>
    public void RemoveListener(Action<StatChangeInfo> listener) => _listeners.Remove(listener);
    public void ClearAllListeners() => _listeners.Clear();

    public void AddModifier(StatModifier modifier)
    {
        modifier.Stat = this;
        // Goes in before the first with a greater Order, so equals keep the order they came in:
        // with 1, 2, 3 a new 2 lands at index 2.
        var at = _modifiers.FindIndex(other => other.Order > modifier.Order);
        _modifiers.Insert(at < 0 ? _modifiers.Count : at, modifier);
        Recalculate();
    }

    public bool RemoveModifier(StatModifier modifier)
    {
        if (!_modifiers.Remove(modifier)) return false;
        // The same modifier may have been added twice; it keeps its Stat while one is left in the
        // list.
        modifier.Stat = _modifiers.Contains(modifier) ? this : null;
        Recalculate();
        return true;
    }

    public bool HasModifier(StatModifier modifier) => _modifiers.Contains(modifier);

    public void ClearModifiers()
    {
        foreach (var modifier in _modifiers) modifier.Stat = null;
        _modifiers.Clear();
        Recalculate();
    }

    /// <summary>
    /// A null source matches the modifiers that have none.
    /// </summary>
    public bool RemoveAllModifiersFromSource(object? source)
    {
        var removed = false;
        // Backwards, because RemoveAt shifts what follows, and that has been visited already.
        for (var i = _modifiers.Count - 1; i >= 0; i--)
        {
            if (!ReferenceEquals(_modifiers[i].Source, source)) continue;
            _modifiers[i].Stat = null;
            _modifiers.RemoveAt(i);
            removed = true;
        }
        Recalculate();
        return removed;
    }

    public int CountModifiersFromSource(object? source) => _modifiers.Count(modifier => ReferenceEquals(modifier.Source, source));

    public float CalculateFinalValue() => Sum(BaseValue, _modifiers);

    /// <summary>(value + what is added) x (1 + shares) x factors, to two places.</summary>
    public static float Sum(float value, List<StatModifier> modifiers)
    {
        float added = 0, shares = 0, factor = 1;
        foreach (var modifier in modifiers)
        {
            switch (modifier.Type)
            {
                case StatModType.Flat: added += modifier.Value; break;
                case StatModType.PercentAdd: shares += modifier.Value; break;
                case StatModType.PercentMul: factor *= modifier.Value; break;
            }
        }
        // Base 100 with Flat 20, PercentAdd 0.1 and 0.2, and PercentMul 1.5 gives 120 x 1.3 x 1.5
        // = 234. A PercentMul of 1 changes nothing, as does a PercentAdd of 0.
        value = (value + added) * (1 + shares) * factor;
        // Halves go to the even digit: 0.125 becomes 0.12.
        return (float)(Math.Round((double)value * 100, MidpointRounding.ToEven) / 100);
    }

    public float CalculateTemporaryValue() => Math.Clamp(CalculateFinalValue(), ConstraintMin, ConstraintMax);

    internal void Recalculate()
    {
        var old = LastValue = Value;
        Value = CalculateTemporaryValue();
        if (Math.Abs((double)Value - old) <= Noticeable) return;
        LastValue = Value;
        // Value is already new here, so listeners may read it. They mustn't add or remove
        // listeners meanwhile: changing the list during the loop throws.
        foreach (var listener in _listeners) listener(new StatChangeInfo(Value, Value - old));
    }

    public override string ToString() => $"{Value} ({BaseValue} with {_modifiers.Count} modifiers, {ConstraintMin} to {ConstraintMax})";
}
