using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Brindlemoor.Server;

/// <summary>
/// Everything that reads or changes the tables runs here, one after another on one thread. What waits side by side is written
/// together, and nobody is answered before: from then on the end of this program takes nothing away. Against a loss of power
/// the disk is made to keep it once a second. What fails is undone alone.
/// </summary>
sealed class Store : IDisposable
{
    /// <summary>Those who are answered think and ask again while the next are served; all at once, everybody would wait for everybody.</summary>
    const int MostTogether = 16;
    const int Corrupt = 11, NotADatabase = 26;

    static readonly TimeSpan SyncEvery = TimeSpan.FromSeconds(1);

    readonly string _file;
    readonly Thread _thread;
    readonly Lock _gate = new();
    readonly SemaphoreSlim _bell = new(0);
    Queue<Work> _waiting = [];
    bool _isClosed;

    public Store(string file)
    {
        _file = file;
        _thread = new Thread(Loop) { Name = "Server", IsBackground = true };
        _thread.Start();
    }

    public Task<T> Run<T>(Func<Database, T> work)
    {
        var made = new Work<T>(work);
        lock (_gate)
        {
            if (_isClosed) throw new Refusal(Refusal.Unavailable);
            _waiting.Enqueue(made);
            _bell.Release();
        }
        return made.Done.Task;
    }

    public void Dispose()
    {
        lock (_gate)
        {
            if (_isClosed) return;
            _isClosed = true;
            _bell.Release();
        }
        _thread.Join();
        _bell.Dispose();
    }

    void Loop()
    {
        Database? database = null;
        try
        {
            database = Open();
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"[Server] {_file} can't be opened: {error.Message}");
        }
        using (database)
        {
            var unsynced = Stopwatch.StartNew();
            while (Take(unsynced.IsRunning ? SyncEvery : Timeout.InfiniteTimeSpan) is { } together)
            {
                if (together.Count > 0)
                {
                    Run(database, together);
                    unsynced.Start();
                }
                if (unsynced.Elapsed < SyncEvery) continue;
                Sync(database);
                unsynced.Reset();
            }
        }
    }

    static void Sync(Database? database)
    {
        try
        {
            database?.Run("pragma wal_checkpoint(passive)");
        }
        catch (SqliteException error)
        {
            Console.Error.WriteLine($"[Server] the disk can't keep it yet: {error.Message}");
        }
    }

    /// <summary>A file that nobody can read any more makes room for a new one and is kept beside it.</summary>
    Database Open()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_file)!);
        try
        {
            return new Database(_file);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            File.Move(_file, $"{_file}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmssfff}");
            File.Delete(_file + "-wal");
            return new Database(_file);
        }
    }

    /// <summary>Everything that waits, or nothing after a while; null when the server closes.</summary>
    List<Work>? Take(TimeSpan most)
    {
        while (true)
        {
            if (!_bell.Wait(most)) return [];
            lock (_gate)
            {
                if (_waiting.Count > 0)
                {
                    var together = new List<Work>();
                    while (together.Count < MostTogether && _waiting.TryDequeue(out var work)) together.Add(work);
                    // Each rang once.
                    for (var i = 1; i < together.Count; i++) _bell.Wait();
                    return together;
                }
                if (_isClosed) return null;
            }
        }
    }

    static void Run(Database? database, List<Work> together)
    {
        if (database is null)
        {
            foreach (var work in together) work.Fail(new Refusal(Refusal.Unavailable));
            return;
        }
        try
        {
            database.Run("begin immediate");
            foreach (var work in together)
            {
                database.Run("savepoint work");
                if (!work.Try(database)) database.Run("rollback to work");
                database.Run("release work");
            }
            database.Run("commit");
        }
        catch (SqliteException error)
        {
            // A full disk, mostly. Nobody's change is kept, so nobody may believe it.
            Undo(database);
            Console.Error.WriteLine($"[Server] nothing can be written: {error.Message}");
            foreach (var work in together) work.Fail(new Refusal(Refusal.Unavailable));
            return;
        }
        foreach (var work in together) work.Tell();
    }

    static void Undo(Database database)
    {
        try
        {
            database.Run("rollback");
        }
        catch (SqliteException)
        {
            // It has undone it by itself.
        }
    }

    abstract class Work
    {
        public abstract bool Try(Database database);
        public abstract void Tell();
        public abstract void Fail(Exception error);
    }

    sealed class Work<T>(Func<Database, T> work) : Work
    {
        public readonly TaskCompletionSource<T> Done = new(TaskCreationOptions.RunContinuationsAsynchronously);
        T? _answer;
        Exception? _error;

        public override bool Try(Database database)
        {
            try
            {
                _answer = work(database);
                return true;
            }
            catch (Exception error)
            {
                _error = error;
                return false;
            }
        }

        public override void Tell()
        {
            if (_error is null) Done.SetResult(_answer!);
            else Done.SetException(_error);
        }

        public override void Fail(Exception error) => Done.SetException(error);
    }
}
