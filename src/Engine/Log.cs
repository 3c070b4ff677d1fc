namespace Brindlemoor.Engine;

/// <summary>How serious a line of the log is.</summary>
public enum LogLevel { Info, Warning, Error, Exception }

/// <summary>One line of the log.</summary>
public readonly record struct LogLine(LogLevel Level, string Text);

/// <summary>The game's log. Lines go to the console and to whoever listens; a test or a screen can listen too.</summary>
public static class Log
{
    static readonly Lock Gate = new();
    static readonly RunStatic<List<Action<LogLine>>> Listeners = new(() => []);

    /// <summary>Lines below this level are dropped.</summary>
    public static RunStatic<LogLevel> Least { get; } = new(() => LogLevel.Info);

    /// <summary>Hears every line until the returned handle is disposed.</summary>
    public static IDisposable Listen(Action<LogLine> listener)
    {
        lock (Gate) Listeners.Value.Add(listener);
        return new Handle(listener);
    }

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Logs a failure with what was being done; the stack follows, as nobody else will see it.</summary>
    public static void Exception(Exception error, string? doing = null) =>
        Write(LogLevel.Exception, doing is null ? error.ToString() : $"{doing}: {error}");

    static void Write(LogLevel level, string text)
    {
        if (level < Least.Value) return;
        Action<LogLine>[] listeners;
        lock (Gate)
        {
            Print(level >= LogLevel.Error ? Console.Error : Console.Out, level == LogLevel.Info ? text : $"{level}: {text}");
            listeners = [.. Listeners.Value];
        }
        foreach (var listener in listeners) listener(new LogLine(level, text));
    }

    static void Print(TextWriter console, string line)
    {
        try
        {
            console.WriteLine(line);
        }
        catch (IOException)
        {
            // The terminal was closed, or the disk is full that the lines go to. The game goes on.
        }
    }

    sealed class Handle(Action<LogLine> listener) : IDisposable
    {
        public void Dispose()
        {
            lock (Gate) Listeners.Value.Remove(listener);
        }
    }
}
