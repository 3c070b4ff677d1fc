namespace Brindlemoor.Engine;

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

/// <summary>
/// Writes committed changes one after another. What came together, or waited together, is one transaction. What can't be
/// written is tried again until it can.
/// </summary>
sealed class PreferencesWriter : IDisposable
{
    static readonly TimeSpan RetryAfter = TimeSpan.FromSeconds(1);

    readonly PreferencesFile _file;
    readonly Thread _thread;
    readonly object _gate = new();
    readonly Queue<Action> _copies = [];
    PreferencesChanges _waiting = new();
    bool _busy, _failed, _closing;
    volatile bool _isStuck;

    public PreferencesWriter(PreferencesFile file)
    {
        _file = file;
        _thread = new Thread(Run) { Name = "Preferences", IsBackground = true };
        _thread.Start();
    }

    /// <summary>The last changes couldn't be written yet.</summary>
    public bool IsStuck => _isStuck;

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

    /// <summary>Copies the store into a new file, with everything that was committed before.</summary>
    public Task Copy(string path)
    {
        var copy = new Task(() => _file.CopyTo(path));
        lock (_gate)
        {
            ObjectDisposedException.ThrowIf(_closing, this);
            _copies.Enqueue(copy.RunSynchronously);
            Monitor.PulseAll(_gate);
        }
        return copy;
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
        while (Take() is { } work) work();
    }

    /// <summary>Waits for something to do; none when the store closes and nothing is left.</summary>
    Action? Take()
    {
        lock (_gate)
        {
            while (!HasWork && _copies.Count == 0 && !_closing)
                if (!Monitor.Wait(_gate, _failed ? RetryAfter : Timeout.InfiniteTimeSpan)) _failed = false;
            if (!HasWork) return _copies.TryDequeue(out var copy) ? copy : null;
            var changes = _waiting;
            _waiting = new PreferencesChanges();
            _busy = true;
            return () => Write(changes);
        }
    }

    void Write(PreferencesChanges changes)
    {
        var written = TryWrite(changes);
        lock (_gate)
        {
            _busy = false;
            if (!written)
            {
                // What came meanwhile goes on top, and may be what helps.
                _failed = _waiting.IsEmpty;
                changes.Add(_waiting);
                _waiting = changes;
            }
            Monitor.PulseAll(_gate);
        }
    }

    bool TryWrite(PreferencesChanges changes)
    {
        try
        {
            _file.Write(changes);
            if (_isStuck) Log.Info("[Preferences] changes reach the disk again");
            _isStuck = false;
            return true;
        }
        catch (Exception error)
        {
            // Once, however often it is tried.
            if (!_isStuck) Log.Exception(error, "[Preferences] changes aren't on the disk yet");
            _isStuck = true;
            return false;
        }
    }
}
