using System.Collections;

namespace Brindlemoor.Game;

/// <summary>A few battle stats by their name. There are thousands of such lists with two or three entries each.</summary>
public sealed class BattleStats : IReadOnlyDictionary<string, StatBattleData>
{
    readonly StatBattleData[] _stats;

    public BattleStats(string[] texts)
    {
        _stats = new StatBattleData[texts.Length];
        for (var i = 0; i < texts.Length; i++)
        {
            var stat = new StatBattleData(texts[i]);
            if (ContainsKey(stat.StatType)) throw new FormatException($"{stat.StatType} stands there twice");
            _stats[i] = stat;
        }
    }

    public int Count => _stats.Length;
    public StatBattleData this[string stat] => TryGetValue(stat, out var found) ? found : throw new KeyNotFoundException($"There is no {stat}.");
    public IEnumerable<string> Keys => _stats.Select(stat => stat.StatType);
    public IEnumerable<StatBattleData> Values => _stats;

    public bool ContainsKey(string stat) => TryGetValue(stat, out _);

    public bool TryGetValue(string stat, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out StatBattleData value)
    {
        foreach (var held in _stats)
        {
            if (held?.StatType != stat) continue;
            value = held;
            return true;
        }
        value = null;
        return false;
    }

    public IEnumerator<KeyValuePair<string, StatBattleData>> GetEnumerator() => _stats.Select(stat => KeyValuePair.Create(stat.StatType, stat)).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>How fighters and skills grow: each level and star adds a little.</summary>
static class Growth
{
    /// <summary>A stat with the gains of the first steps; after the last step it grows no more.</summary>
    public static float Grow<T>(this float value, string stat, int steps, List<T> all, Func<T, BattleStats> gains)
    {
        steps = Math.Min(steps, all.Count);
        for (var i = 0; i < steps; i++)
            if (gains(all[i]).TryGetValue(stat, out var gain)) value += gain.Value;
        return value;
    }
}

/// <summary>Stats at each level, summed up when one is first asked for: whoever compares line-ups asks for all fighters at once.</summary>
sealed class LevelSums
{
    readonly Dictionary<string, float[]> _levels = [];

    /// <summary>What somebody begins with and the gains of so many levels; after the last one it grows no more.</summary>
    public float Get<T>(string stat, int level, BattleStats first, List<T> all, Func<T, BattleStats> gains)
    {
        if (!_levels.TryGetValue(stat, out var levels))
        {
            levels = _levels[stat] = new float[all.Count + 1];
            levels[0] = first[stat].Value;
            for (var i = 0; i < all.Count; i++) levels[i + 1] = levels[i] + (gains(all[i]).TryGetValue(stat, out var gain) ? gain.Value : 0);
        }
        return levels[Math.Clamp(level, 0, all.Count)];
    }
}
