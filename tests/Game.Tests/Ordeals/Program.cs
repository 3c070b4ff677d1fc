using System.Diagnostics;

namespace Brindlemoor.Game.Tests;

/// <summary>The long form of the ordeals, for whoever has an hour: what went wrong, and at the end how often.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        if (arguments is ["fortnight", var folder, .. var more]) return Fortnight(folder, more is [var days, ..] ? int.Parse(days) : 14, more is [_, var luck] ? int.Parse(luck) : 1);
        if (arguments is not [var name, var number, .. var rest] || !Enum.TryParse<Harm>(name, true, out var harm) || !int.TryParse(number, out var times))
        {
            Console.Error.WriteLine($"{string.Join(" | ", Enum.GetNames<Harm>())}, then how often, then perhaps a seed.");
            return 2;
        }
        // What the games log would bury what is said here.
        var lines = Console.Out;
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        using var ordeal = new Ordeal(rest is [var seed] ? int.Parse(seed) : 1);
        var (failed, watch) = (0, Stopwatch.StartNew());
        for (var i = 1; i <= times; i++)
        {
            if (ordeal.Try(harm) is { Length: > 0 } wrong)
            {
                failed++;
                lines.WriteLine($"{i}: {wrong}");
            }
            if (i % 100 == 0 || i == times) lines.WriteLine($"{harm}: {i} done, {failed} failed, {watch.Elapsed.TotalSeconds:0} s");
            lines.Flush();
        }
        return failed == 0 ? 0 : 1;
    }

    /// <summary>Plays so many days and leaves the diary and a picture of each visit in a folder.</summary>
    static int Fortnight(string folder, int days, int seed)
    {
        var lines = Console.Out;
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        Directory.CreateDirectory(folder);
        using var saves = new Harness.TempFolder();
        using var diary = new StreamWriter(Path.Combine(folder, "diary.txt")) { AutoFlush = true };
        var watch = Stopwatch.StartNew();
        new Regular(saves.Path, seed, diary, folder).Play(days);
        lines.WriteLine($"{days} days in {watch.Elapsed.TotalSeconds:0} s");
        return 0;
    }
}
