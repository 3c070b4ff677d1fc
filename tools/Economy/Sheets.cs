using System.Collections;
using System.Text.RegularExpressions;

namespace Brindlemoor.Economy;

/// <summary>The tables being written. What columns they have stands in the first line of each file.</summary>
sealed partial class Sheets(string folder)
{
    readonly Dictionary<string, List<string>> _rows = [];

    public void Add(string table, params object?[] cells)
    {
        if (!_rows.TryGetValue(table, out var rows)) _rows[table] = rows = [];
        rows.Add($"{table}{rows.Count},{string.Join(',', cells.Select(Cell))}");
    }

    /// <summary>What has been written into a column so far, or stands there by hand.</summary>
    public IEnumerable<string> Column(string table, string column)
    {
        var index = Header(table).Split(',').ToList().FindIndex(name => name.StartsWith(column + ":"));
        return (_rows.GetValueOrDefault(table) ?? File.ReadLines(Path.Combine(folder, table + ".csv")).Skip(1)).Select(row => Comma().Split(row)[index].Trim('"'));
    }

    /// <summary>Not one within a cell.</summary>
    [GeneratedRegex(",(?=(?:[^\"]*\"[^\"]*\")*[^\"]*$)")]
    private static partial Regex Comma();

    string Header(string table) => File.ReadLines(Path.Combine(folder, table + ".csv")).First();

    public void Save()
    {
        foreach (var (table, rows) in _rows)
            File.WriteAllLines(Path.Combine(folder, table + ".csv"), rows.Prepend(Header(table)));
    }

    static string Cell(object? value)
    {
        var text = value switch
        {
            null => "",
            bool flag => flag ? "true" : "false",
            string whole => whole,
            IEnumerable list => string.Join('|', list.Cast<object>()),
            _ => FormattableString.Invariant($"{value}"),
        };
        return text.AsSpan().ContainsAny(",\"\n") ? $"\"{text.Replace("\"", "\"\"")}\"" : text;
    }
}
