namespace Brindlemoor.Engine;

/// <summary>
/// Small values that outlive a run: whole numbers, numbers and texts by key. Everything is held in memory. Changes gather
/// until <see cref="Commit"/>, which the end of each frame calls; they reach the disk together or not at all, in order, on
/// a thread of their own.
/// </summary>
public sealed class Preferences : IDisposable
{
    /// <summary>
    /// There after damage that cost entries: the path of the file as it was found, empty when it had gone. Whoever makes up for
    /// the loss deletes the entry.
    /// </summary>
    public const string DamagedEntry = "Damaged";

    static readonly RunStatic<Preferences> Instance = new(() => new Preferences(App.DataFolder));

    readonly Dictionary<string, object> _entries;
    readonly PreferencesWriter _writer;
    PreferencesChanges _changes = new();

    /// <summary>Opens the store in a folder. Only one game at a time can have it open.</summary>
    /// <exception cref="IOException">Another game has it open, or the folder can't be used.</exception>
    public Preferences(string folder)
    {
        var file = PreferencesFile.Open(folder);
        _entries = file.Entries;
        _writer = new PreferencesWriter(file);
        Copies = new PreferencesCopies(folder, _writer);
    }

    /// <summary>Whole earlier states.</summary>
    public PreferencesCopies Copies { get; }
    /// <summary>Changes can't be written; it is tried again and again.</summary>
    public bool IsStuck => _writer.IsStuck;

    /// <summary>The store of the running game, in its data folder.</summary>
    public static Preferences Shared => Instance.Value;

    /// <summary>Opens the running game's store now instead of when it is first needed.</summary>
    /// <exception cref="IOException">Another game has it open, or the folder can't be used.</exception>
    internal static void OpenShared() => _ = Instance.Value;

    internal static void CommitShared()
    {
        if (Instance.IsSet) Instance.Value.Commit();
    }

    public int GetInt(string key, int fallback = 0) => Read(key) is int value ? value : fallback;
    public float GetFloat(string key, float fallback = 0) => Read(key) is float value ? value : fallback;
    public string GetText(string key, string fallback = "") => Read(key) as string ?? fallback;

    public void SetInt(string key, int value) => Change(key, value);

    public void SetFloat(string key, float value)
    {
        // The database has no such number, and one refusal would hold up everything else.
        if (float.IsNaN(value)) throw new ArgumentException($"\"{key}\" can't be set to something that is no number.", nameof(value));
        Change(key, value);
    }

    public void SetText(string key, string value) => Change(key, value);

    /// <summary>
    /// Sets a text that costs time to make. The writing thread makes it, or whoever asks for it sooner; when a newer value
    /// comes first, nobody does.
    /// </summary>
    public void SetText(string key, Func<string> make) => Change(key, new Lazy<string>(make));

    public bool Has(string key) => _entries.ContainsKey(key);

    public void Delete(string key)
    {
        if (_entries.Remove(key)) _changes.Entries[key] = null;
    }

    public void DeleteAll()
    {
        _entries.Clear();
        _changes.Entries.Clear();
        _changes.FromNothing = true;
    }

    /// <summary>Makes these the only entries.</summary>
    public void Replace(IReadOnlyDictionary<string, object> entries)
    {
        DeleteAll();
        foreach (var (key, value) in entries) Change(key, value);
    }

    /// <summary>Writes everything committed so far into a new file; answers whether that went well.</summary>
    public bool CopyTo(string path)
    {
        try
        {
            _writer.Copy(path).Wait();
            return true;
        }
        catch (AggregateException error)
        {
            Log.Exception(error.GetBaseException(), $"[Preferences] {path} can't be written");
            return false;
        }
    }

    /// <summary>All texts as they are now. Those that take time to make are made by whoever asks for them, on any thread.</summary>
    public IReadOnlyDictionary<string, Func<string>> LateTexts()
    {
        var texts = new Dictionary<string, Func<string>>();
        foreach (var (key, value) in _entries)
            if (value is Lazy<string> late) texts[key] = () => late.Value;
            else if (value is string text) texts[key] = () => text;
        return texts;
    }

    /// <summary>All keys that begin so, sorted.</summary>
    public List<string> Keys(string prefix = "")
    {
        var keys = _entries.Keys.Where(key => key.StartsWith(prefix, StringComparison.Ordinal)).ToList();
        keys.Sort(StringComparer.Ordinal);
        return keys;
    }

    /// <summary>Hands everything changed since the last time to the writer, as one whole.</summary>
    public void Commit()
    {
        if (_changes.IsEmpty) return;
        _writer.Add(_changes);
        _changes = new PreferencesChanges();
    }

    /// <summary>Commits and waits until the disk has it. False when it couldn't be written; the next commit tries again.</summary>
    public bool Flush()
    {
        Commit();
        return _writer.Flush();
    }

    /// <summary>Finishes what was committed and closes the store. What wasn't committed is lost, as in a power cut.</summary>
    public void Dispose()
    {
        Copies.Finish();
        _writer.Dispose();
    }

    object? Read(string key)
    {
        if (!_entries.TryGetValue(key, out var value)) return null;
        return value is Lazy<string> late ? late.Value : value;
    }

    void Change(string key, object value)
    {
        ArgumentNullException.ThrowIfNull(value);
        _entries[key] = value;
        _changes.Entries[key] = value;
    }
}
