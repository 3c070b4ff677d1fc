namespace Brindlemoor.Game;

/// <summary>
/// The shapes that rules about rows have. A fault names the column that its rule read last, so rules read the culprit at the end.
/// </summary>
static class Rows
{
    /// <summary>Asks for each row what is wrong with it; none for nothing.</summary>
    public static void Each<T>(Func<T, string?> problem) where T : TableRow<T>, ITableRow => TableRow<T>.ForEachEntity(row =>
    {
        if (problem(row) is { } text) throw new FormatException(text);
    });

    /// <summary>Says what is wrong with a table as a whole.</summary>
    public static void Whole<T>(bool holds, string problem) where T : TableRow<T>, ITableRow
    {
        if (!holds) TableDatabase.Report([new(T.Schema.Name, 1, "", problem)]);
    }

    public static void Unique<T, TKey>(Func<T, TKey> key) where T : TableRow<T>, ITableRow
    {
        var seen = new HashSet<TKey>();
        Each<T>(row => key(row) is var found && seen.Add(found) ? null : $"{found} stands there twice");
    }

    /// <summary>Within a group the values count the rows.</summary>
    public static void Counted<T>(Func<T, object> group, Func<T, int> value, int first = 0) where T : TableRow<T>, ITableRow
    {
        var next = new Dictionary<object, int>();
        Each<T>(row =>
        {
            var expected = next.GetValueOrDefault(group(row), first);
            next[group(row)] = expected + 1;
            return value(row) == expected ? null : $"{expected} must stand here, as the place counts";
        });
    }

    /// <summary>Within a group every number from 0 to the highest is there.</summary>
    public static void Gapless<T>(Func<T, object> group, Func<T, int> value) where T : TableRow<T>, ITableRow
    {
        var there = TableRow<T>.FindEntities().Select(row => (group(row), value(row))).ToHashSet();
        Each<T>(row => value(row) <= 0 || there.Contains((group(row), value(row) - 1)) ? null : $"there is no {value(row) - 1}");
    }

    /// <summary>Within a group each value is higher than the one before.</summary>
    public static void Rising<T>(Func<T, object> group, Func<T, double> value) where T : TableRow<T>, ITableRow
    {
        var last = new Dictionary<object, double>();
        Each<T>(row =>
        {
            var key = group(row);
            var before = last.GetValueOrDefault(key, double.NegativeInfinity);
            last[key] = value(row);
            return last[key] > before ? null : $"it must be above {before}, where the row before stands";
        });
    }

    /// <summary>Each group begins with that value.</summary>
    public static void Begins<T>(Func<T, object> group, Func<T, double> value, double first) where T : TableRow<T>, ITableRow
    {
        var seen = new HashSet<object>();
        Each<T>(row => !seen.Add(group(row)) || value(row) == first ? null : $"the first must be {first}");
    }

    /// <summary>The same for a table without groups.</summary>
    public static object All<T>(T row) => "";
}
