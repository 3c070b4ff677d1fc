using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Brindlemoor.Engine;

/// <summary>A language of the game: its English name, its code and the script it is written in (ISO 15924).</summary>
public sealed record Language(string Name, string Code, string Script)
{
    public bool IsRightToLeft => Script == "Arab";
}

/// <summary>
/// The game's texts by key, in the player's language. What a language lacks is read in English; what English lacks is
/// empty, and logged once.
/// </summary>
public static class Localisation
{
    const string Remembered = "Language", Fallback = "en";

    sealed class State
    {
        public string Folder = ContentFolder.Path("texts");
        public Language? Current;
        public Language[]? Languages;
        public readonly Dictionary<string, TextTable> Tables = [];
        public readonly HashSet<string> Reported = [];
    }

    static readonly Regex ArgumentPattern = new(@"\{(\d+)");
    static readonly RunStatic<State> Run = new(() => new State());

    /// <summary>Told after each setting of the language, also of the same one.</summary>
    public static RunStatic<Event<Language>> Changed { get; } = new(() => new Event<Language>());

    /// <summary>Where the texts lie: a folder for each language, in it a file for each part of the game.</summary>
    public static string Folder
    {
        get => Run.Value.Folder;
        set => Run.Value = new State { Folder = value };
    }

    /// <summary>The languages that have texts, in the order in which they are offered.</summary>
    public static IReadOnlyList<Language> Languages => Run.Value.Languages ??= ReadLanguages(Run.Value.Folder);

    /// <summary>The player's language: the chosen one, else that of the system. Setting it remembers it and tells everybody.</summary>
    public static Language Current
    {
        get
        {
            if (Run.Value.Current is { } current) return current;
            var first = Find(Preferences.Shared.GetText(Remembered)) ?? OfSystem() ?? Languages[0];
            Fonts.Script.Value = first.Script;
            return Run.Value.Current = first;
        }
        set
        {
            Run.Value.Current = value;
            Fonts.Script.Value = value.Script;
            Preferences.Shared.SetText(Remembered, value.Code);
            Changed.Value.Raise(value);
        }
    }

    /// <summary>A language by its name or code; none when it isn't offered.</summary>
    public static Language? Find(string nameOrCode)
    {
        foreach (var language in Languages)
            if (language.Name == nameOrCode || language.Code == nameOrCode) return language;
        return null;
    }

    /// <summary>Whether there is a text for the key.</summary>
    public static bool Has(string key) => Look(Current, key) is not null;

    /// <summary>The text in the player's language, with "{0}" and so on replaced by the arguments.</summary>
    public static string Get(string key, params ReadOnlySpan<object?> arguments) => Get(Current, key, arguments);

    /// <summary>The text in another language.</summary>
    public static string Get(Language language, string key, params ReadOnlySpan<object?> arguments)
    {
        if (Look(language, key) is not { } text)
        {
            if (Run.Value.Reported.Add(key)) Log.Error($"Localization key not found: {key}");
            return "";
        }
        if (arguments.Length == 0) return text;
        try
        {
            return string.Format(CultureInfo.CurrentCulture, text, arguments);
        }
        catch (FormatException)
        {
            if (Run.Value.Reported.Add(key)) Log.Error($"[Localisation] {language.Code}: \"{key}\" asks for more arguments than there are: {text}");
            return text;
        }
    }

    /// <summary>
    /// Looks through the texts of all languages: broken rows, arguments that differ from the English text, keys that English
    /// lacks, characters that no font has. A line for each, with file and row.
    /// </summary>
    public static IEnumerable<string> FindFaults()
    {
        var english = Table(Fallback);
        foreach (var language in Languages)
        {
            var table = Table(language.Code);
            foreach (var fault in table.Faults) yield return fault;
            foreach (var (key, entry) in table.Entries)
                if (FaultOf(key, entry.Text, english) is { } fault) yield return $"{entry.File}, row {entry.Row}: {fault}";
        }
    }

    static string? FaultOf(string key, string text, TextTable english)
    {
        if (english.Find(key) is not { } original) return $"English has no \"{key}\".";
        if (!ArgumentsOf(text).SetEquals(ArgumentsOf(original))) return $"\"{key}\" has other arguments than in English.";
        foreach (var letter in text.EnumerateRunes())
            if (!Rune.IsControl(letter) && !Fonts.CanDraw(letter.Value)) return $"\"{key}\": no font has {letter} (U+{letter.Value:X4}).";
        return null;
    }

    static HashSet<string> ArgumentsOf(string text) => [.. ArgumentPattern.Matches(text).Select(m => m.Groups[1].Value)];

    static string? Look(Language language, string key) => Table(language.Code).Find(key) ?? (language.Code == Fallback ? null : Table(Fallback).Find(key));

    static TextTable Table(string code)
    {
        var tables = Run.Value.Tables;
        if (tables.TryGetValue(code, out var table)) return table;
        table = tables[code] = new TextTable(Path.Combine(Run.Value.Folder, code));
        foreach (var fault in table.Faults) Log.Error($"[Localisation] {fault}");
        return table;
    }

    static Language? OfSystem()
    {
        for (var culture = CultureInfo.InstalledUICulture; culture.Name.Length > 0; culture = culture.Parent)
            if (Find(culture.Name) is { } language) return language;
        return null;
    }

    static Language[] ReadLanguages(string folder)
    {
        var languages = new List<Language>();
        var list = Path.Combine(folder, "languages.csv");
        if (File.Exists(list))
        {
            var rows = new CsvReader(File.ReadAllText(list));
            rows.Read();
            while (rows.Read())
                if (Directory.Exists(Path.Combine(folder, rows[1]))) languages.Add(new Language(rows[0], rows[1], rows[2]));
        }
        return languages.Count > 0 ? [.. languages] : [new Language("English", Fallback, "Latn")];
    }
}

/// <summary>All texts of one language. A fault in a file costs its own row only.</summary>
sealed class TextTable
{
    public readonly record struct Entry(string Text, string File, int Row);

    public TextTable(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.GetFiles(folder, "*.csv", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(Path.GetDirectoryName(folder)!, file);
            try
            {
                Add(name, new CsvReader(File.ReadAllText(file)));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Faults.Add($"{name} can't be read: {error.Message}");
            }
        }
    }

    public Dictionary<string, Entry> Entries { get; } = [];
    public List<string> Faults { get; } = [];

    /// <summary>The text, or none where it is missing or still empty.</summary>
    public string? Find(string key) => Entries.TryGetValue(key, out var entry) ? entry.Text : null;

    void Add(string file, CsvReader rows)
    {
        if (!rows.Read()) return;
        var columns = rows.Cells.Count;
        if (columns < 2) Faults.Add($"{file}: the first row must name the columns key and text.");
        while (rows.Read())
        {
            if (Fault(rows, columns) is { } fault) Faults.Add($"{file}, row {rows.Line}: {fault}");
            else if (rows[1].Length > 0) Entries[rows[0]] = new Entry(rows[1], file, rows.Line);
        }
    }

    string? Fault(CsvReader row, int columns) => row switch
    {
        { IsBroken: true } => "a quote never ends.",
        _ when row.Cells.Count > columns => "a text with a comma needs quotes.",
        _ when row[0].Length == 0 => "the key is missing.",
        _ when Entries.ContainsKey(row[0]) => $"\"{row[0]}\" is there already.",
        _ => null,
    };
}
