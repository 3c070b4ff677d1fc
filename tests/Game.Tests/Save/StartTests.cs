/*
 * Changes saved values through DataManager, restarts the loop on the same folder and checks that
 * the newly loaded data still holds them.
 */
namespace Brindlemoor.Game.Tests.Save;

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
        // The clock stands at 10:00 on 8 May 2030, so the next turn is that day's last second.
        Assert.Equal(new DateTime(2030, 5, 8, 23, 59, 59), DataManager.Save.Day.NextTime);
    }
}
