using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What becomes of his data is told to the player once, and never while he learns something.</summary>
[Collection("Game")]
public class ConsentTests
{
    static bool IsShown => GameScene.Instance!.IsShow<UIGDPR>();

    [Fact]
    public void It_waits_for_the_lesson_and_comes_once()
    {
        using var folder = new TempFolder();
        // Somebody who had all lessons so far, and whose server wants the question asked.
        using (var skipped = GameRun.Start(folder.Path, scene: SceneNames.Normal))
        {
            skipped.Run(3);
            Preferences.Shared.SetText(RemoteConfigKey.ab_cmp_or_gdpr, "gdpr");
        }
        using (var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true))
        {
            var lessons = DataManager.Save.Tutorial;
            lessons.CurTut = Lesson.BuildCanteen;
            game.Run(45);
            Assert.False(IsShown);
            lessons.CurTut = 0;
            Until(game, () => IsShown);
            lessons.CurTut = Lesson.BuildCanteen;
            game.Run(1);
            Assert.False(IsShown);
            lessons.CurTut = 0;
            Until(game, () => IsShown);
            game.Run(0.6);
            game.Tap("Good");
            game.Run(1);
            Assert.False(IsShown);
        }
        using var again = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        for (var i = 0; i < 90; i++)
        {
            again.Run(0.5);
            Assert.False(IsShown);
        }
    }

    [Fact]
    public void As_the_game_is_delivered_nobody_is_asked()
    {
        using var folder = new TempFolder();
        using (var skipped = GameRun.Start(folder.Path, scene: SceneNames.Normal)) skipped.Run(3);
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        game.Run(25);
        Assert.False(IsShown);
        Assert.True(SOGDPRRequire.IsAccepted);
    }

    static void Until(GameRun game, Func<bool> holds)
    {
        for (var i = 0; !holds(); i++)
        {
            Assert.True(i < 60, "It never comes.");
            game.Run(0.5);
        }
    }
}
