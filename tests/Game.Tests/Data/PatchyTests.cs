/*
 * Starts the same save folder twenty times, each time after about half of its entries were made
 * unreadable, and lets no error through but those that say an entry can't be read.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Entries that got lost cost what was in them, and the village opens all the same.</summary>
[Collection("Game")]
public sealed class PatchyTests
{
    [Fact]
    public void The_village_opens_with_whatever_is_left_of_its_save()
    {
        using var folder = new TempFolder();
        // The fixed seed draws the same numbers on each run, so a start that fails can be had
        // again.
        var random = new Random(5);
        var now = new DateTime(2030, 5, 8, 10, 0, 0, DateTimeKind.Utc);
        for (var start = 0; start < 20; start++)
        {
            using var game = GameRun.Start(folder.Path, now, scene: SceneNames.Normal);
            game.Run(3, 0.05);
            Assert.Equal("", string.Join("\n\n", game.Errors.Where(e => !e.Contains("can't be read")).Select(e => start + e[..Math.Min(e.Length, 900)])));
            now = game.UtcNow.AddHours(random.Next(30));
            foreach (var key in Preferences.Shared.Keys("com.zelbor.brindlemoor/Save/").Where(_ => random.Next(2) == 0)) Preferences.Shared.SetText(key, "damaged");
            // The damage has to be on disk before the game is killed, for the next start reads
            // from there.
            Preferences.Shared.Flush();
            game.Kill();
        }
    }
}
