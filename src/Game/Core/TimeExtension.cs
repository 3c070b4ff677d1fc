namespace Brindlemoor.Game;

/// <summary>How players read spans of time: at most two units, or a clock.</summary>
public static class TimeExtension
{
    /// <summary>As "2d 5h", "3h 20m", "45s"; below a minute on request with tenths.</summary>
    public static string Show(this TimeSpan time, bool isMilliseconds = false)
    {
        // What was reckoned with fractions can lack a hair of the tenth that it is.
        if (isMilliseconds) time += TimeSpan.FromMicroseconds(1);
        return time switch
        {
            { TotalMilliseconds: <= 0 } => "0s",
            { TotalHours: > 48 } => Two(time.Days, "d", time.Hours, "h"),
            { TotalHours: >= 1 } => Two((int)time.TotalHours, "h", time.Minutes, "m"),
            { TotalMinutes: >= 1 } => Two(time.Minutes, "m", time.Seconds, "s"),
            _ => isMilliseconds ? Precise(time) : $"{time.Seconds}s",
        };
    }

    /// <summary>As "00:45" or "01:30:00", for counters that run before one's eyes. Whole days are left out.</summary>
    public static string Show2(this TimeSpan time) => time switch
    {
        { TotalSeconds: <= 0 } => "00:00",
        { TotalHours: >= 1 } => $"{time.Hours:00}:{time.Minutes:00}:{time.Seconds:00}",
        _ => $"{time.Minutes:00}:{time.Seconds:00}",
    };

    public static string ShowAgo(this TimeSpan time) => time switch
    {
        { TotalMinutes: <= 1 } => "1m ago",
        { TotalHours: <= 1 } => $"{(int)time.TotalMinutes}m ago",
        { TotalDays: <= 1 } => $"{(int)time.TotalHours}h ago",
        _ => $"{(int)time.TotalDays}d ago",
    };

    /// <summary>Monday is 1, Sunday 7.</summary>
    public static int ToInt(this DayOfWeek day) => day == DayOfWeek.Sunday ? 7 : (int)day;

    static string Two(int large, string largeUnit, int small, string smallUnit) =>
        small >= 1 ? $"{large}{largeUnit} {small}{smallUnit}" : $"{large}{largeUnit}";

    /// <summary>One digit after the point; of spans below a tenth the first digit that counts.</summary>
    static string Precise(TimeSpan time)
    {
        var (digit, zeros) = (time.Milliseconds / 100, "");
        if (time.Seconds == 0 && digit == 0) (digit, zeros) = time.Milliseconds >= 10 ? (time.Milliseconds / 10, "0") : (time.Milliseconds, "00");
        return digit > 0 ? $"{time.Seconds}.{zeros}{digit}s" : $"{time.Seconds}s";
    }
}
