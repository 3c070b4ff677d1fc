/*
 * Checks that preferences survive the sudden death of the process that writes them.
 * KillAgainAndAgain starts this same test program as a second process, whose Main calls
 * WriteUntilKilled; that one prints a number once Flush has confirmed it. After the kill the store
 * is opened here and compared with the last number printed. The folder is kept from kill to kill,
 * so each new process has to go on from what the last one left.
 */
using System.Diagnostics;
using System.Globalization;

namespace Brindlemoor.Engine.Tests.Storage;

public sealed class PreferencesKillTests
{
    const int Lanes = 10, KillsEach = 10, Entries = 10;

    /// <summary>Writes the same number into several entries again and again, and says so when the disk has it.</summary>
    internal static void WriteUntilKilled(string folder)
    {
        using var store = new Preferences(folder);
        // Goes on from the stored number, so numbers only grow and a smaller one after a kill
        // means a loss.
        for (var number = store.GetInt("entry 0") + 1; ; number++)
        {
            for (var entry = 0; entry < Entries; entry++)
            {
                if (entry % 2 == 0) store.SetInt($"entry {entry}", number);
                else store.SetText($"entry {entry}", TextOf(number));
            }
            // Nine commits of ten are left unconfirmed, so that kills also fall between commit and
            // disk. Only what Flush confirms is promised.
            if (number % 10 != 0) store.Commit();
            else if (store.Flush()) Console.WriteLine(number);
        }
    }

    [Fact]
    public async Task A_kill_at_any_moment_leaves_every_entry_old_or_new_and_all_from_one_commit()
    {
        // Each lane has its own folder and a fixed seed.
        await Task.WhenAll(Enumerable.Range(0, Lanes).Select(lane => Task.Run(() => KillAgainAndAgain(new Random(lane)))));
    }

    static void KillAgainAndAgain(Random random)
    {
        using var folder = new TempFolder();
        for (var kill = 0; kill < KillsEach; kill++)
        {
            var promised = WriteAndKill(folder.Path, random.Next(40));
            using var store = new Preferences(folder.Path);
            var number = store.GetInt("entry 0");
            // More than was promised is fine: later commits may have reached the disk unannounced.
            // The other entries must then match that same number.
            Assert.True(number >= promised, $"{promised} was on the disk, now it is {number}.");
            for (var entry = 1; entry < Entries; entry++)
            {
                if (entry % 2 == 0) Assert.Equal(number, store.GetInt($"entry {entry}"));
                else Assert.Equal(TextOf(number), store.GetText($"entry {entry}"));
            }
        }
    }

    /// <summary>The last number that the process said was stored.</summary>
    static int WriteAndKill(string folder, int milliseconds)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet",
            ["exec", typeof(Program).Assembly.Location, "write-preferences", folder])
        {
            RedirectStandardOutput = true,
        })!;
        // Waits for the first promise, so the random delay doesn't run out while the process is
        // still starting.
        var promised = int.Parse(process.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
        Thread.Sleep(milliseconds);
        process.Kill();
        // The last line may have been cut off in the middle.
        var rest = process.StandardOutput.ReadToEnd();
        // Keeps only whole lines: "120\n13" gives 120. Without a line break LastIndexOf gives -1,
        // nothing is kept, and the first promise counts.
        var lines = rest[..(rest.LastIndexOf('\n') + 1)].Split('\n', StringSplitOptions.RemoveEmptyEntries);
        process.WaitForExit();
        return lines.Length == 0 ? promised : int.Parse(lines[^1], CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Long enough to make a commit more than a tiny write: 500 times a number of four digits are
    /// 2499 characters.
    /// </summary>
    static string TextOf(int number) => string.Join(' ', Enumerable.Repeat(number, 500));
}
