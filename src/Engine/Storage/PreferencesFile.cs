using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Brindlemoor.Engine;

/// <summary>
/// The database file behind the preferences. Its seal is made of all entries together, so a single one that is missing, has
/// changed by itself or comes from another time is noticed.
/// </summary>
sealed class PreferencesFile : IDisposable
{
    const string FileName = "preferences.db";
    const int Busy = 5, Unreadable = 10, Corrupt = 11, NotADatabase = 26;

    static readonly TimeSpan SettleEvery = TimeSpan.FromSeconds(2);

    readonly SqliteConnection _connection;
    readonly SqliteCommand _set, _delete, _clear;
    readonly SqliteParameter _key = new("$key", SqliteType.Text), _value = new("$value", null), _deletedKey = new("$key", SqliteType.Text);
    /// <summary>What each entry adds to the seal.</summary>
    readonly Dictionary<string, int> _marks;
    int _seal;
    long _settledAt = Stopwatch.GetTimestamp();

    PreferencesFile(string path)
    {
        _connection = Connect(path, SqliteOpenMode.ReadWriteCreate);
        try
        {
            // Exclusive: two games that hold the same entries in memory would undo each other's changes.
            Run(_connection, "pragma locking_mode = exclusive; pragma journal_mode = wal; pragma synchronous = normal;");
            Run(_connection, "create table if not exists entries (key text primary key, value) without rowid;");
            Entries = ReadWhole(_connection);
        }
        catch
        {
            _connection.Dispose();
            throw;
        }
        _marks = Entries.ToDictionary(entry => entry.Key, entry => Mark(entry.Key, entry.Value));
        _seal = Seal(_marks.Values);
        _set = Command(_connection, "insert into entries (key, value) values ($key, $value) on conflict (key) do update set value = excluded.value;", _key, _value);
        _delete = Command(_connection, "delete from entries where key = $key;", _deletedKey);
        _clear = Command(_connection, "delete from entries;");
    }

    public Dictionary<string, object> Entries { get; }

    /// <summary>Opens the store of a folder. In the place of a damaged one comes a new one with all that could be saved.</summary>
    public static PreferencesFile Open(string folder)
    {
        var path = Path.Combine(folder, FileName);
        try
        {
            Directory.CreateDirectory(folder);
            // The store alone can't have gone on purpose.
            if (!File.Exists(path) && PreferencesCopies.AreIn(folder)) return Replace(path, [], "");
            return OpenOrRescue(path);
        }
        catch (SqliteException error) when (error.SqliteErrorCode == Busy)
        {
            throw new IOException($"Another game is running with the data in {folder}.", error);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            throw new IOException($"The data in {folder} can't be opened: {error.Message}", error);
        }
    }

    static PreferencesFile OpenOrRescue(string path)
    {
        try
        {
            return new PreferencesFile(path);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Unreadable or Corrupt or NotADatabase)
        {
            return Rescue(path, error);
        }
    }

    /// <summary>All entries of a copy.</summary>
    /// <exception cref="SqliteException">They aren't what was copied.</exception>
    public static Dictionary<string, object> ReadCopy(string path)
    {
        using var connection = Connect(path, SqliteOpenMode.ReadOnly);
        return ReadWhole(connection);
    }

    public void Write(PreferencesChanges changes)
    {
        // Made before the transaction begins, so that one text that can't be made doesn't hold up the others.
        var entries = changes.Entries.Select(entry => (entry.Key, Value: Made(entry.Key, entry.Value))).Where(entry => entry.Value is not Unmade)
            .Select(entry => (entry.Key, entry.Value, Mark: Mark(entry.Key, entry.Value))).ToArray();
        using var transaction = _connection.BeginTransaction();
        _clear.Transaction = _set.Transaction = _delete.Transaction = transaction;
        var marks = changes.FromNothing ? [] : _marks;
        var seal = changes.FromNothing ? 0 : _seal;
        if (changes.FromNothing) _clear.ExecuteNonQuery();
        foreach (var (key, value, mark) in entries)
        {
            _key.Value = _deletedKey.Value = key;
            _value.Value = value;
            (value is null ? _delete : _set).ExecuteNonQuery();
            seal ^= marks.GetValueOrDefault(key) ^ mark;
        }
        Run(_connection, string.Create(CultureInfo.InvariantCulture, $"pragma user_version = {seal};"), transaction);
        transaction.Commit();

        _seal = seal;
        if (changes.FromNothing) _marks.Clear();
        foreach (var (key, _, mark) in entries) _marks[key] = mark;
        Settle();
    }

    /// <summary>
    /// Makes sure that the disk itself has what was written. Until then a power cut can take back what the system was still to
    /// write, which may be half a minute; doing it each time would wear the disk.
    /// </summary>
    void Settle()
    {
        if (Stopwatch.GetElapsedTime(_settledAt) < SettleEvery) return;
        Run(_connection, "pragma wal_checkpoint(passive);");
        _settledAt = Stopwatch.GetTimestamp();
    }

    /// <summary>Writes everything into another file, which must not exist.</summary>
    public void CopyTo(string path)
    {
        if (File.Exists(path)) throw new IOException($"{path} is there already.");
        try
        {
            using var command = Command(_connection, "vacuum into $path;", new SqliteParameter("$path", path));
            command.ExecuteNonQuery();
            // What is only in the log would be lost with it.
            Run(_connection, "pragma wal_checkpoint(truncate);");
        }
        catch (SqliteException)
        {
            // Half a copy would take the last room of a full disk from the store itself.
            File.Delete(path);
            throw;
        }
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

    static PreferencesFile Rescue(string path, Exception error)
    {
        var aside = $"{path}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmssfff}";
        TryCopy(path, aside);
        TryCopy(path + "-wal", aside + "-wal");
        var entries = Salvage(path, out var isWhole);
        Log.Error($"[Preferences] {path} is damaged ({error.Message}) and was kept as {Path.GetFileName(aside)}. {(isWhole ? "Nothing is lost." : $"{entries.Count} entries could be saved.")}");
        return Replace(path, entries, isWhole ? null : aside);
    }

    static void TryCopy(string file, string aside)
    {
        try
        {
            if (File.Exists(file)) File.Copy(file, aside);
        }
        catch (IOException error)
        {
            // A place of the disk can't be read any more. What can is saved next.
            Log.Error($"[Preferences] {file} can't be copied: {error.Message}");
        }
    }

    /// <summary>Puts a new store in the place of one that is no more. Until the last step the old one is there.</summary>
    static PreferencesFile Replace(string path, Dictionary<string, object> entries, string? damaged)
    {
        var changes = new PreferencesChanges();
        foreach (var (key, value) in entries) changes.Entries[key] = value;
        if (damaged is not null) changes.Entries[Preferences.DamagedEntry] = damaged;
        var fresh = path + ".new";
        File.Delete(fresh);
        using (var file = new PreferencesFile(fresh)) file.Write(changes);
        File.Delete(path + "-wal");
        File.Move(fresh, path, overwrite: true);
        return new PreferencesFile(path);
    }

    /// <summary>Everything that can still be read, and whether that is all there was.</summary>
    static Dictionary<string, object> Salvage(string path, out bool isWhole)
    {
        var found = new Dictionary<string, object>();
        var seal = 0;
        try
        {
            using var connection = Connect(path, SqliteOpenMode.ReadWrite);
            Run(connection, "pragma locking_mode = exclusive;");
            var keys = new HashSet<string>();
            // What isn't reached from one end may be from the other.
            foreach (var way in new[] { "asc", "desc" }) Attempt(() => Read(connection, $"select key from entries order by key {way};", row => keys.Add(row.GetString(0))));
            foreach (var key in keys) Attempt(() => Read(connection, "select value from entries where key = $key;", row => found[key] = Value(row, 0), new SqliteParameter("$key", key)));
            // Nobody wrote these characters: a page was wiped or holds something else.
            foreach (var key in keys.Where(key => found.GetValueOrDefault(key) is string text && text.AsSpan().ContainsAny('\0', '\uFFFD'))) found.Remove(key);
            Attempt(() => Read(connection, "pragma user_version;", row => seal = row.GetInt32(0)));
        }
        catch (SqliteException)
        {
            // Not even the head can be read.
        }
        isWhole = seal != 0 && seal == Seal(found.Select(entry => Mark(entry.Key, entry.Value)));
        return found;
    }

    static void Attempt(Action read)
    {
        try
        {
            read();
        }
        catch (SqliteException)
        {
            // This part is damaged; others may not be.
        }
    }

    static Dictionary<string, object> ReadWhole(SqliteConnection connection)
    {
        var (state, seal) = ("", 0);
        Read(connection, "pragma quick_check(1);", row => state = row.GetString(0));
        if (state != "ok") throw new SqliteException("The file is damaged.", Corrupt);
        var entries = new Dictionary<string, object>();
        Read(connection, "select key, value from entries;", row => entries[row.GetString(0)] = Value(row, 1));
        Read(connection, "pragma user_version;", row => seal = row.GetInt32(0));
        // Stores of older games have no seal yet.
        if (seal != 0 && seal != Seal(entries.Select(entry => Mark(entry.Key, entry.Value)))) throw new SqliteException("Entries are missing or have changed.", Corrupt);
        return entries;
    }

    static object Value(SqliteDataReader row, int column) => row.GetValue(column) switch
    {
        long number => (int)number,
        double number => (float)number,
        var text => text.ToString()!,
    };

    static int Seal(IEnumerable<int> marks) => marks.Aggregate(0, (seal, mark) => seal ^ mark);

    static int Mark(string key, object? value) =>
        value is null ? 0 : BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{key}={value}"))));

    static SqliteConnection Connect(string path, SqliteOpenMode mode)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Mode = mode, Pooling = false, DefaultTimeout = 1 }.ToString());
        connection.Open();
        return connection;
    }

    static void Read(SqliteConnection connection, string sql, Action<SqliteDataReader> row, params SqliteParameter[] parameters)
    {
        using var command = Command(connection, sql, parameters);
        using var reader = command.ExecuteReader();
        while (reader.Read()) row(reader);
    }

    // A command that is left to the garbage collector can keep the file locked after the store was closed.
    static void Run(SqliteConnection connection, string sql, SqliteTransaction? transaction = null)
    {
        using var command = Command(connection, sql);
        command.Transaction = transaction;
        command.ExecuteNonQuery();
    }

    static SqliteCommand Command(SqliteConnection connection, string sql, params SqliteParameter[] parameters)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        command.Parameters.AddRange(parameters);
        return command;
    }
}
