/*
 * Starts the game again on the same save and checks what comes through: changed values, time
 * played, an entry written by another program and settings that were damaged. Each test changes
 * DataManager.Save or the stored entry behind it, calls Restart, and reads DataManager.Save anew.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class StartTests : IDisposable
{
    readonly SavedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void What_was_changed_is_there_after_a_restart()
    {
        DataManager.Save.Audio.SetMusic(0.25f);
        DataManager.Save.Setting.UnlockAvatar(1);
        DataManager.Save.MaterialInventory.Increase(new MaterialData { Type = MaterialType.Gem, Value = 12.5 });
        _game.Restart();

        Assert.Equal(0.25f, DataManager.Save.Audio.Music);
        Assert.Equal(12.5, DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value);
        Assert.Equal(new DateTime(2030, 5, 8, 23, 59, 59), DataManager.Save.Day.NextTime);
    }

    [Fact]
    public void The_time_that_was_played_adds_up()
    {
        for (var run = 1; run <= 2; run++)
        {
            _game.Game.Run(25);
            _game.Restart();
            // The time has to add up over the runs: 24 to 26 seconds after the first and 48 to 52
            // after the second. A counter that began anew would fail in the second round.
            Assert.InRange(DataManager.Save.Time.OnlineTime, run * 24, run * 26);
        }
    }

    /// <summary>"Foreign" has the program that wrote the entry.</summary>
    [Fact]
    public void Entries_of_another_program_are_read()
    {
        _game.Game.Frame();
        Preferences.Shared.SetText("com.zelbor.brindlemoor/Save/Worker", File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data/Foreign/worker.entry")));
        _game.Restart();

        var villager = DataManager.Save.WorkerNormal.Dictionary[3];
        // The values are picked to show differences between programs: letters beyond ASCII,
        // fractions, a negative number and a time that must come back as UTC.
        Assert.Equal(("Åse ❄", 0.25, new Vector3(1.5f, -2, 0), true), (villager.Clothes, villager.GetStat(StatType.Hungry), villager.Position, villager.Alive));
        Assert.Equal(new DateTime(2030, 5, 8, 9, 30, 0, DateTimeKind.Utc), villager.DontSleepHungryTime);
    }

    [Fact]
    public void Settings_that_cannot_be_read_begin_anew_and_cost_nothing_else()
    {
        DataManager.Save.Login.SetName("Ingrid");
        DataManager.Save.Audio.SetMusic(0.25f);
        _game.Game.Frame();
        // This restart comes before the damage, so that name and volume are both stored and only
        // the one entry is spoilt.
        _game.Restart();
        Preferences.Shared.SetText("com.zelbor.brindlemoor/Save/Audio", "damaged");
        _game.Restart();

        // The volume is back at its default of 0.8 instead of 0.25, while the name in another
        // section is kept. For settings no copy of the whole save is brought back.
        Assert.Equal((0.8f, "Ingrid"), (DataManager.Save.Audio.Music, DataManager.Save.Login.Name));
        Assert.True(Recovery.Untold!.IsSettings);
        // The file that was set aside holds the entries as they were found, the damaged one
        // included.
        Assert.Equal("damaged", new PreferencesCopy(Recovery.Untold.File, 0, default).Read()!["com.zelbor.brindlemoor/Save/Audio"]);
        _game.Restart();
        Assert.Empty(_game.Game.Errors);
    }
}
