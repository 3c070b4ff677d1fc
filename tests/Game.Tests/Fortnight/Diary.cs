using System.Globalization;

namespace Brindlemoor.Game.Tests;

/// <summary>What a player met, with the day and the time of day; the same thing only once, if it is to be.</summary>
sealed class Diary(DateTime begin, TextWriter file)
{
    readonly HashSet<string> _known = [];

    public static int DayOf(DateTime begin, DateTime at) => (at.Date - begin.Date).Days + 1;

    public void Write(DateTime at, string kind, string what) =>
        file.WriteLine(string.Create(CultureInfo.InvariantCulture, $"day {DayOf(begin, at),2} {at:HH:mm:ss} {kind,-8} {what}"));

    /// <summary>Whether it had not been written before.</summary>
    public bool WriteOnce(DateTime at, string kind, string what)
    {
        if (!_known.Add($"{kind} {what}")) return false;
        Write(at, kind, what);
        return true;
    }
}
