namespace Brindlemoor.Game;

/// <summary>Makes records of the texts in cells.</summary>
static class CellRecords
{
    public static List<LootData> Loots(this string[] texts) => Each(texts, static text => new LootData(text));
    public static List<PossibleLootData> PossibleLoots(this string[] texts) => Each(texts, static text => new PossibleLootData(text));
    public static List<StatData> Stats(this string[] texts) => Each(texts, static text => new StatData(text));
    public static List<RequireData> Requires(this string[] texts) => Each(texts, static text => new RequireData(text));
    public static List<T> Members<T>(this string[] texts) where T : struct, Enum => Each(texts, Read.Member<T>);

    /// <summary>Amounts of materials; empty texts are left out.</summary>
    public static List<MaterialData> Materials(this string[] texts)
    {
        var materials = new List<MaterialData>(texts.Length);
        foreach (var text in texts)
            if (text.Length > 0) materials.Add(new MaterialData(text));
        return materials;
    }

    public static BattleStats BattleStats(this string[] texts) => new(texts);

    /// <summary>Village stats by their kind.</summary>
    public static OrderedDictionary<StatType, StatData> StatsByType(this string[] texts)
    {
        var stats = new OrderedDictionary<StatType, StatData>(texts.Length);
        foreach (var text in texts)
        {
            var stat = new StatData(text);
            stats.Add(stat.Type, stat);
        }
        return stats;
    }

    public static MaterialData? MaterialOrNone(this string text) => text.Length == 0 ? null : new MaterialData(text);
    public static RequireData? RequireOrNone(this string text) => string.IsNullOrWhiteSpace(text) ? null : new RequireData(text);
    public static StatData? StatOrNone(this string text) => string.IsNullOrWhiteSpace(text) ? null : new StatData(text);
    public static StatBattleData? BattleStatOrNone(this string text) => string.IsNullOrWhiteSpace(text) ? null : new StatBattleData(text);

    /// <summary>The member of that name, or the given one where the cell is blank.</summary>
    public static T MemberOr<T>(this string text, T blank) where T : struct, Enum => string.IsNullOrWhiteSpace(text) ? blank : Read.Member<T>(text);

    /// <summary>A range of whole numbers, as tables write it in a cell for two numbers.</summary>
    public static (int X, int Y) Whole(this Vector2 range) => ((int)range.X, (int)range.Y);

    /// <summary>The list under a key, made when it isn't there yet.</summary>
    public static List<T> ListOf<TKey, T>(this OrderedDictionary<TKey, List<T>> lists, TKey key) where TKey : notnull
    {
        if (!lists.TryGetValue(key, out var list)) lists.Add(key, list = []);
        return list;
    }

    static List<T> Each<T>(string[] texts, Func<string, T> read)
    {
        var records = new List<T>(texts.Length);
        foreach (var text in texts) records.Add(read(text));
        return records;
    }
}
