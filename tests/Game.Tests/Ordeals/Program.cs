using System.Diagnostics;

namespace Brindlemoor.Game.Tests;

/// <summary>The long form of the ordeals, for whoever has an hour: what went wrong, and at the end how often.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        if (arguments is ["fortnight", var folder, .. var more]) return Fortnight(folder, more.Length > 0 ? int.Parse(more[0]) : 14, more.Length > 1 ? int.Parse(more[1]) : 1, more.Length > 2 ? int.Parse(more[2]) : 1, more.Length > 3 ? int.Parse(more[3]) : 0);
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

    /// <summary>Plays up to a day and leaves the diary, pictures of each visit and the village as it was after each day in a folder.</summary>
    /// <param name="from">A later day begins with what the folder has of the day before.</param>
    /// <param name="strip">So many of the first taps leave a picture.</param>
    static int Fortnight(string folder, int until, int seed, int from, int strip)
    {
        var lines = Console.Out;
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        Directory.CreateDirectory(folder);
        using var saves = new Harness.TempFolder();
        string After(int day) => Path.Combine(folder, $"village-{day:00}");
        if (from > 1) Copy(After(from - 1), saves.Path);
        using var diary = new StreamWriter(Path.Combine(folder, "diary.txt"), append: from > 1) { AutoFlush = true };
        var watch = Stopwatch.StartNew();
        var player = new Regular(saves.Path, seed, diary, folder) { Strip = strip };
        for (var day = from; day <= until; day++)
        {
            player.Play(day);
            Copy(saves.Path, After(day));
        }
        lines.WriteLine($"until day {until} in {watch.Elapsed.TotalSeconds:0} s");
        return 0;
    }

    static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }
}
