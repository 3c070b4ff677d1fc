using Microsoft.Data.Sqlite;

namespace Brindlemoor.Engine;

/// <summary>
/// Small values that outlive a run: whole numbers, numbers and texts by key. Everything is held in memory. Changes gather
/// until <see cref="Commit"/>, which the end of each frame calls; they reach the disk together or not at all, in order, on
/// a thread of their own.
/// </summary>
public sealed class Preferences : IDisposable
{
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
    }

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
    public void Dispose() => _writer.Dispose();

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

/// <summary>Changes that belong together: the new value of each key, null where it was deleted.</summary>
sealed class PreferencesChanges
{
    public readonly Dictionary<string, object?> Entries = [];
    /// <summary>Everything older was deleted first.</summary>
    public bool FromNothing;

    public bool IsEmpty => Entries.Count == 0 && !FromNothing;

    /// <summary>Puts newer changes on top of these.</summary>
    public void Add(PreferencesChanges newer)
    {
        if (newer.FromNothing)
        {
            Entries.Clear();
            FromNothing = true;
        }
        foreach (var (key, value) in newer.Entries) Entries[key] = value;
    }
}

/// <summary>Writes committed changes one after another. What came together, or waited together, is one transaction.</summary>
sealed class PreferencesWriter : IDisposable
{
    readonly PreferencesFile _file;
    readonly Thread _thread;
    readonly object _gate = new();
    PreferencesChanges _waiting = new();
    bool _busy, _failed, _closing;

    public PreferencesWriter(PreferencesFile file)
    {
        _file = file;
        _thread = new Thread(Run) { Name = "Preferences", IsBackground = true };
        _thread.Start();
    }

    public void Add(PreferencesChanges changes)
    {
        lock (_gate)
        {
            _waiting.Add(changes);
            _failed = false;
            Monitor.PulseAll(_gate);
        }
    }

    public bool Flush()
    {
        lock (_gate)
        {
            // A last failure is worth another try: the disk may have room again.
            _failed = false;
            Monitor.PulseAll(_gate);
            while (_busy || HasWork) Monitor.Wait(_gate);
            return !_failed;
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            if (_closing) return;
            _closing = true;
            _failed = false;
            Monitor.PulseAll(_gate);
        }
        _thread.Join();
        _file.Dispose();
    }

    bool HasWork => !_failed && !_waiting.IsEmpty;

    void Run()
    {
        while (Take() is { } changes)
        {
            var written = TryWrite(changes);
            lock (_gate)
            {
                _busy = false;
                if (!written)
                {
                    // Keep the order: what came meanwhile goes on top.
                    changes.Add(_waiting);
                    _waiting = changes;
                    _failed = true;
                }
                Monitor.PulseAll(_gate);
            }
        }
    }

    /// <summary>Waits for changes; none when the store closes and nothing is left.</summary>
    PreferencesChanges? Take()
    {
        lock (_gate)
        {
            while (!HasWork && !_closing) Monitor.Wait(_gate);
            if (!HasWork) return null;
            var changes = _waiting;
            _waiting = new PreferencesChanges();
            _busy = true;
            return changes;
        }
    }

    bool TryWrite(PreferencesChanges changes)
    {
        try
        {
            _file.Write(changes);
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error, "[Preferences] changes aren't on the disk yet");
            return false;
        }
    }
}

/// <summary>The database file behind the preferences.</summary>
sealed class PreferencesFile : IDisposable
{
    const string FileName = "preferences.db";
    const int Busy = 5, Corrupt = 11, NotADatabase = 26;

    readonly SqliteConnection _connection;
    readonly SqliteCommand _set, _delete, _clear;
    readonly SqliteParameter _key = new("$key", SqliteType.Text), _value = new("$value", null), _deletedKey = new("$key", SqliteType.Text);

    PreferencesFile(string path)
    {
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString());
        try
        {
            _connection.Open();
            // Exclusive: two games that hold the same entries in memory would undo each other's changes.
            Run("pragma locking_mode = exclusive; pragma journal_mode = wal; pragma synchronous = normal;");
            Run("create table if not exists entries (key text primary key, value) without rowid;");
            if (Check() != "ok") throw new SqliteException("The file is damaged.", Corrupt);
            Read();
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
        _set = Command("insert into entries (key, value) values ($key, $value) on conflict (key) do update set value = excluded.value;", _key, _value);
        _delete = Command("delete from entries where key = $key;", _deletedKey);
        _clear = Command("delete from entries;");
    }

    public Dictionary<string, object> Entries { get; } = [];

    /// <summary>Opens the store of a folder. A damaged one is set aside, and the game begins anew.</summary>
    public static PreferencesFile Open(string folder)
    {
        var path = Path.Combine(folder, FileName);
        try
        {
            Directory.CreateDirectory(folder);
            return new PreferencesFile(path);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            Log.Error($"[Preferences] {path} is damaged ({error.Message}) and was kept as {Path.GetFileName(SetAside(path))}.");
            return new PreferencesFile(path);
        }
        catch (SqliteException error) when (error.SqliteErrorCode == Busy)
        {
            throw new IOException($"Another game is running with the data in {folder}.", error);
        }
        catch (Exception error) when (error is SqliteException or UnauthorizedAccessException)
        {
            throw new IOException($"The data in {folder} can't be opened: {error.Message}", error);
        }
    }

    public void Write(PreferencesChanges changes)
    {
        // Made before the transaction begins, so that one text that can't be made doesn't hold up the others.
        var entries = changes.Entries.Select(entry => (entry.Key, Value: Made(entry.Key, entry.Value))).ToArray();
        using var transaction = _connection.BeginTransaction();
        _clear.Transaction = _set.Transaction = _delete.Transaction = transaction;
        if (changes.FromNothing) _clear.ExecuteNonQuery();
        foreach (var (key, value) in entries)
        {
            if (value is Unmade) continue;
            _key.Value = _deletedKey.Value = key;
            _value.Value = value;
            (value is null ? _delete : _set).ExecuteNonQuery();
        }
        transaction.Commit();
    }

    public void Dispose() => _connection.Dispose();

    sealed class Unmade;

    static object? Made(string key, object? value)
    {
        if (value is not Lazy<string> late) return value;
        try
        {
            return late.Value;
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[Preferences] \"{key}\" keeps its old value");
            return new Unmade();
        }
    }

    static string SetAside(string path)
    {
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmssfff}";
        foreach (var part in new[] { "", "-wal", "-shm" })
            if (File.Exists(path + part)) File.Move(path + part, aside + part);
        return aside;
    }

    void Read()
    {
        using var command = Command("select key, value from entries;");
        using var reader = command.ExecuteReader();
        while (reader.Read())
            Entries[reader.GetString(0)] = reader.GetValue(1) switch
            {
                long number => (int)number,
                double number => (float)number,
                var text => text.ToString()!,
            };
    }

    string? Check()
    {
        using var command = Command("pragma quick_check(1);");
        return command.ExecuteScalar() as string;
    }

    // A command that is left to the garbage collector can keep the file locked after the store was closed.
    void Run(string sql)
    {
        using var command = Command(sql);
        command.ExecuteNonQuery();
    }

    SqliteCommand Command(string sql, params SqliteParameter[] parameters)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        command.Parameters.AddRange(parameters);
        return command;
    }
}
