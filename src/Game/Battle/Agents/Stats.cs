/*
 * Keeps a fighter's numbers as Stat objects under their names, and passes reads, limits, listeners
 * and modifiers on to the one named. A stat must be added first: for a missing one, setting the
 * base value or adding or removing a modifier logs an error, limits and listeners are dropped in
 * silence, and reads give a fallback. Statuses put a change on with AddModifier and take the same
 * object off with RemoveModifier; RemoveModifiersFromSource goes by the source that AddModifier
 * wrote into it. Copy fills one set from another.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>All numbers of a fighter by their name. One that he doesn't have reads as what the asker thinks of it.</summary>
public interface IStats : IEngine
{
    IReadOnlyCollection<string> StatNames { get; }

    bool HasStat(string name);
    bool HasModifier(string name, StatModifier modifier);
    void SetBaseValue(string name, float value);
    void SetMinValue(string name, float min);
    void SetMaxValue(string name, float max);
    /// <summary>
    /// These defaults count only for calls through the interface; a caller who holds a Stats must
    /// give both limits.
    /// </summary>
    void AddStat(string name, float baseValue, float min = float.MinValue, float max = float.MaxValue);
    void RemoveStat(string name);
    /// <summary>Is told the present value at once.</summary>
    void AddListener(string name, Action<StatChangeInfo> listener);
    void RemoveListener(string name, Action<StatChangeInfo> listener);
    void AddModifier(string name, StatModifier modifier, object? source);
    void RemoveModifier(string name, StatModifier modifier);
    void RemoveModifiersFromSource(object source);
    void ClearModifiers();
    /// <summary>
    /// What a missing stat reads as: GetValue(name, 1) then gives 1 from Stats, but 0 from
    /// NullStats.
    /// </summary>
    float GetBaseValue(string name, float byDefault = 0);
    float GetValue(string name, float byDefault = 0);
    float GetLastValue(string name, float byDefault = 0);
    float GetMinConstraint(string name);
    float GetMaxConstraint(string name);
    IReadOnlyList<StatModifier> GetModifiers(string name);
    /// <summary>Takes over a share of another one's stats, and with them his modifiers.</summary>
    void Copy(IStats stats, float percentage);
    /// <summary>Takes over a share of another one's stats; his modifiers stay with him.</summary>
    void Copy(IStats stats, IReadOnlyCollection<string> ignoreKeys, float percentage);
    void Clear();
}

/// <inheritdoc cref="IStats"/>
public sealed class Stats : BaseEngine, IStats
{
    /// <summary>Told the name of each stat that gets a modifier.</summary>
    internal Action<string>? _onStatChance;

    readonly OrderedDictionary<string, Stat> _stats = [];

    /// <summary>
    /// A live view in the order of adding. Adding or removing a stat while walking through it makes
    /// the loop throw.
    /// </summary>
    public IReadOnlyCollection<string> StatNames => _stats.Keys;

    public bool HasStat(string name) => _stats.ContainsKey(name);
    public bool HasModifier(string name, StatModifier modifier) => _stats.TryGetValue(name, out var stat) && stat.HasModifier(modifier);

    public void AddStat(string name, float baseValue, float min, float max)
    {
        // A stat that is already there stays as it is, with its modifiers and listeners; the new
        // numbers are dropped.
        if (!_stats.TryAdd(name, new Stat(baseValue, min, max))) Log.Warning($"[Stats] AddStat: Duplicated attribute {name}");
    }

    public void RemoveStat(string name) => _stats.Remove(name);
    /// <summary>
    /// Drops the stats themselves, so later reads get their fallback. ClearModifiers leaves the
    /// stats in place.
    /// </summary>
    public void Clear() => _stats.Clear();

    public void SetBaseValue(string name, float value)
    {
        if (_stats.TryGetValue(name, out var stat)) stat.BaseValue = value;
        else Log.Error($"{Name} {name} is not in stat dictionary");
    }

    public void SetMinValue(string name, float min) => _stats.GetValueOrDefault(name)?.SetConstraintMin(min);
    public void SetMaxValue(string name, float max) => _stats.GetValueOrDefault(name)?.SetConstraintMax(max);
    public void AddListener(string name, Action<StatChangeInfo> listener) => _stats.GetValueOrDefault(name)?.AddListener(listener);
    public void RemoveListener(string name, Action<StatChangeInfo> listener) => _stats.GetValueOrDefault(name)?.RemoveListener(listener);

    public void AddModifier(string name, StatModifier modifier, object? source)
    {
        if (Find(name) is not { } stat) return;
        // Replaces the source that the modifier was made with. RemoveModifiersFromSource needs
        // this very object later; an equal one doesn't match.
        modifier.Source = source;
        stat.AddModifier(modifier);
        // Comes last, so whoever is told finds the modifier already on the stat. Copy adds to the
        // stats directly and doesn't tell.
        _onStatChance?.Invoke(name);
    }

    /// <summary>
    /// Logs an error when the stat is gone, so ModifierStatus asks HasStat before it takes its
    /// change back.
    /// </summary>
    public void RemoveModifier(string name, StatModifier modifier) => Find(name)?.RemoveModifier(modifier);

    public void RemoveModifiersFromSource(object source)
    {
        foreach (var stat in _stats.Values) stat.RemoveAllModifiersFromSource(source);
    }

    public void ClearModifiers()
    {
        foreach (var stat in _stats.Values) stat.ClearModifiers();
    }

    public float GetBaseValue(string name, float byDefault) => _stats.TryGetValue(name, out var stat) ? stat.BaseValue : byDefault;
    public float GetValue(string name, float byDefault) => _stats.TryGetValue(name, out var stat) ? stat.Value : byDefault;
    public float GetLastValue(string name, float byDefault) => _stats.TryGetValue(name, out var stat) ? stat.LastValue : byDefault;
    /// <summary>
    /// A missing stat reads as 0 here, not as unlimited.
    /// </summary>
    public float GetMinConstraint(string name) => _stats.GetValueOrDefault(name)?.ConstraintMin ?? 0;
    public float GetMaxConstraint(string name) => _stats.GetValueOrDefault(name)?.ConstraintMax ?? 0;
    public IReadOnlyList<StatModifier> GetModifiers(string name) => _stats.GetValueOrDefault(name)?.Modifiers ?? [];

    public void Copy(IStats stats, float percentage)
    {
        // With no name ignored, each name of the other one exists here afterwards, which the
        // lookup below relies on. Only base values are scaled: at 0.5 a base of 200 becomes 100,
        // while modifiers come over at full value.
        Copy(stats, [], percentage);
        // The modifiers are handed over as the same objects, with their Source, not as clones.
        // ToArray lets the loop go on even if adding one changes the list it came from.
        foreach (var name in stats.StatNames)
            foreach (var modifier in stats.GetModifiers(name).ToArray()) _stats[name].AddModifier(modifier);
    }

    public void Copy(IStats stats, IReadOnlyCollection<string> ignoreKeys, float percentage)
    {
        foreach (var name in stats.StatNames)
        {
            var value = stats.GetBaseValue(name) * percentage;
            // A stat that is already here takes the new base and keeps its own limits. A missing
            // one is added with the other's limits, unscaled, even if its name is ignored. An
            // ignored one that exists keeps its value, because AddStat refuses duplicates.
            if (HasStat(name) && !ignoreKeys.Contains(name)) SetBaseValue(name, value);
            else AddStat(name, value, stats.GetMinConstraint(name), stats.GetMaxConstraint(name));
        }
    }

    Stat? Find(string name)
    {
        if (_stats.TryGetValue(name, out var stat)) return stat;
        Log.Error($"{Name} StatKey does not exist: {name}");
        return null;
    }
}

/// <summary>
/// Has no stats and takes changes without effect or log, so callers need no null check. Reads give
/// 0 whatever fallback is passed.
/// </summary>
public sealed class NullStats : NullEngine, IStats
{
    public IReadOnlyCollection<string> StatNames => [];

    public bool HasStat(string name) => false;
    public bool HasModifier(string name, StatModifier modifier) => false;
    public void SetBaseValue(string name, float value) { }
    public void SetMinValue(string name, float min) { }
    public void SetMaxValue(string name, float max) { }
    public void AddStat(string name, float baseValue, float min, float max) { }
    public void RemoveStat(string name) { }
    public void AddListener(string name, Action<StatChangeInfo> listener) { }
    public void RemoveListener(string name, Action<StatChangeInfo> listener) { }
    public void AddModifier(string name, StatModifier modifier, object? source) { }
    public void RemoveModifier(string name, StatModifier modifier) { }
    public void RemoveModifiersFromSource(object source) { }
    public void ClearModifiers() { }
    public float GetBaseValue(string name, float byDefault) => 0;
    public float GetValue(string name, float byDefault) => 0;
    public float GetLastValue(string name, float byDefault) => 0;
    public float GetMinConstraint(string name) => 0;
    public float GetMaxConstraint(string name) => 0;
    public IReadOnlyList<StatModifier> GetModifiers(string name) => [];
    public void Copy(IStats stats, float percentage) { }
    public void Copy(IStats stats, IReadOnlyCollection<string> ignoreKeys, float percentage) { }
    public void Clear() { }
}

/// <summary>A modifier and the name of the stat that it is for, as statuses, skills and buffs carry it.</summary>
public sealed class ModifierData(string statName, StatModifier modifier)
{
    public string StatName { get; } = statName;
    /// <summary>
    /// Adding and removing must use this same object. StatStatus also changes its Value through
    /// here, which recalculates the stat if the modifier is on one.
    /// </summary>
    public StatModifier Modifier { get; } = modifier;
}
