using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>A line of the log, and how often it came in a row.</summary>
public sealed record ConsoleEntry(LogLevel LogType, string Message)
{
    const int Longest = 180;

    public int Count { get; internal set; } = 1;
    /// <summary>Its first line, cut.</summary>
    public string MessagePreview => Message.Split('\n', 2)[0] is { Length: > Longest } long_ ? long_[..Longest] : Message.Split('\n', 2)[0];
}

/// <summary>Keeps the last lines of the log, of whatever thread, and counts them by their kind.</summary>
public sealed class StandardConsole : IDisposable
{
    const int Most = 1200;

    readonly Lock _gate = new();
    readonly LinkedList<ConsoleEntry> _entries = [];
    readonly IDisposable _log;

    public StandardConsole() => _log = Log.Listen(Add);

    /// <summary>On the thread that logged it.</summary>
    public event Action<ConsoleEntry>? OnUpdated, OnError;

    public int ErrorCount { get; private set; }
    public int WarningCount { get; private set; }
    public int InfoCount { get; private set; }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<ConsoleEntry> Entries
    {
        get
        {
            lock (_gate) return [.. _entries];
        }
    }

    public void Dispose()
    {
        _log.Dispose();
        lock (_gate) _entries.Clear();
    }

    void Add(LogLine line)
    {
        lock (_gate)
        {
            Count(line.Level, 1);
            if (_entries.Last?.Value is { } last && last.LogType == line.Level && last.Message == line.Text) last.Count++;
            else
            {
                if (_entries.Count == Most)
                {
                    Count(_entries.First!.Value.LogType, -1);
                    _entries.RemoveFirst();
                }
                _entries.AddLast(new ConsoleEntry(line.Level, line.Text));
            }
            var entry = _entries.Last!.Value;
            OnUpdated?.Invoke(entry);
            if (line.Level >= LogLevel.Error) OnError?.Invoke(entry);
        }
    }

    void Count(LogLevel level, int by)
    {
        if (level >= LogLevel.Error) ErrorCount += by;
        else if (level == LogLevel.Warning) WarningCount += by;
        else InfoCount += by;
    }
}

/// <summary>Reports errors to those who build the game, from the devices of testers only. On a desktop the report stays here.</summary>
public sealed class DeviceConsole : LiveSingleton<DeviceConsole>
{
    const string Channel = "qvo-error";

    StandardConsole? _console;

    public void Init()
    {
        if (!DeviceManager.IsBlackList) return;
        _console?.Dispose();
        _console = new StandardConsole();
        _console.OnError += static entry => Outside.Tell("Chat", "#" + Channel, ("Text",
            $"*{App.Name} | {App.Version} | {Foundation.BuildInfo.Instance.BuildId} | {DateTime.Now:dd/MM/yyyy, HH:mm:ss} | {App.DeviceModel} | {App.DeviceId}*\n```{entry.Message}```\n"));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _console?.Dispose();
    }
}
