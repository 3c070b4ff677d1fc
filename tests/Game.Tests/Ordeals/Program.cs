using System.Diagnostics;

namespace Brindlemoor.Game.Tests;

/// <summary>The long form of the ordeals, for whoever has an hour: what went wrong, and at the end how often.</summary>
static class Program
{
    const int CutsInARow = 20;

    static int Main(string[] arguments)
    {
        if (arguments is ["fortnight", var folder, .. var more])
            return Fortnight(folder, more.Length > 0 ? int.Parse(more[0]) : 14, more.Length > 1 ? int.Parse(more[1]) : 1, more.Length > 2 ? int.Parse(more[2]) : 1,
                more.Length > 3 ? int.Parse(more[3]) : 0, more.Length > 4 ? int.Parse(more[4]) : 0);
        if (arguments is ["wild", var villages, var hours, .. var chance])
            return Wild(villages, double.Parse(hours), chance is [var first] ? int.Parse(first) : Environment.TickCount,
                static monkey => monkey.Play(bouts: 6, taps: 150, minutes: 4));
        if (arguments is ["cuts", var homes, var cuts, .. var fate])
            return Wild(homes, int.Parse(cuts), fate is [var start] ? int.Parse(start) : Environment.TickCount, static monkey => monkey.Suffer(CutsInARow), CutsInARow);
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
    /// <param name="stretch">Minutes of one long visit a day, in place of three short ones.</param>
    static int Fortnight(string folder, int until, int seed, int from, int strip, int stretch)
    {
        var lines = Console.Out;
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        Directory.CreateDirectory(folder);
        using var saves = new Harness.TempFolder();
        string After(int day) => Path.Combine(folder, $"village-{day:00}");
        if (from > 1) SavedVillage.Copy(After(from - 1), saves.Path);
        using var diary = new StreamWriter(Path.Combine(folder, "diary.txt"), append: from > 1) { AutoFlush = true };
        var watch = Stopwatch.StartNew();
        var player = new Regular(saves.Path, seed, diary, folder) { Strip = strip, Stretch = stretch };
        for (var day = from; day <= until; day++)
        {
            player.Play(day);
            SavedVillage.Copy(saves.Path, After(day));
        }
        lines.WriteLine($"until day {until} in {watch.Elapsed.TotalSeconds:0} s");
        return 0;
    }

    /// <summary>A wild hand in villages of all ages, until so many hours are played or cuts are suffered.</summary>
    /// <param name="folder">What two weeks of a player have left there.</param>
    /// <param name="worth">What a turn counts; 0 for its hours.</param>
    static int Wild(string folder, double most, int seed, Action<Monkey> play, int worth = 0)
    {
        var lines = Console.Out;
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        var (random, done, failed) = (new Random(seed), 0.0, 0);
        var villages = Directory.GetDirectories(folder, "village-*");
        while (done < most)
        {
            var (village, luck) = (villages[random.Next(villages.Length)], random.Next());
            using var monkey = new Monkey(luck, village);
            try
            {
                play(monkey);
            }
            catch (Exception fault)
            {
                failed++;
                lines.WriteLine($"{Path.GetFileName(village)}: {fault}");
            }
            done += worth > 0 ? worth : monkey.Played.TotalHours;
            lines.WriteLine($"{done:0.0} done, {failed} faults");
            lines.Flush();
        }
        return failed == 0 ? 0 : 1;
    }
}
