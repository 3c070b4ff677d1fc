/*
 * Starts the game at the splash scene with a saved game, then goes through the scenes one after
 * the other, each entered from the one before, and checks that the wanted scene is active and time
 * runs at normal speed.
 */
using Brindlemoor.Game.Tests.Save;

namespace Brindlemoor.Game.Tests.Boot;

[Collection("Game")]
public sealed class SceneTests : IDisposable
{
    readonly SavedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_scene_can_be_entered_and_left()
    {
        Scenes.Load(SceneNames.Splash);
        _game.Run(5);
        Assert.Equal(SceneNames.Normal, Scenes.Active.Name);

        foreach (var scene in new[] { "Battle", "BossRaid", "Arena", "Adventure", "Autumn", "Forge", "SkyIsland", "Sea", "Forest", "Wish", "Dragon", "Normal" })
        {
            GameManager.Instance.KillAll();
            MonoScene.Instance.LoadAsync(scene);
            MonoScene.Instance.Active(-1);
            _game.Run(3);
            Assert.Equal(scene, Scenes.Active.Name);
            Assert.Equal(1, Time.Scale);
        }
    }
}
