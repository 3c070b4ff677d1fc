/*
 * Checks when the window about the player's data opens and what closes it for good. It needs the
 * server's setting and a moment without a lesson. Each test first starts a folder without lessons,
 * so that they count as done, and then opens the same folder with lessons on. The setting is
 * written at the end of one run and read by the next.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>What becomes of his data is told to the player once, point by point, and never while he learns something.</summary>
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
            // 45 seconds is longer than the 30 that Until allows, so the window would have had
            // time to come.
            game.Run(45);
            Assert.False(IsShown);
            lessons.CurTut = 0;
            Until(game, () => IsShown);
            // A lesson that starts while the window is open closes it without an answer, so it has
            // to come again afterwards.
            lessons.CurTut = Lesson.BuildCanteen;
            game.Run(1);
            Assert.False(IsShown);
            lessons.CurTut = 0;
            Until(game, () => IsShown);
            game.Run(0.6);
            // Good is tapped with nothing ticked, then with only the first point ticked, and is
            // refused both times. Only after both ticks does the tap below the loop count.
            foreach (var point in new[] { "Check0", "Check1" })
            {
                game.Tap("Good");
                game.Run(1);
                Assert.Equal((true, false), (IsShown, SOGDPRRequire.IsAccepted));
                game.Tap(point);
            }
            game.Tap("Good");
            game.Run(1);
            Assert.Equal((false, true), (IsShown, SOGDPRRequire.IsAccepted));
        }
        using var again = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        // Looks every half second for 45 seconds, so that even a window that closes again would be
        // noticed.
        for (var i = 0; i < 90; i++)
        {
            again.Run(0.5);
            Assert.False(IsShown);
        }
    }

    [Fact]
    public void Nobody_is_asked_before_the_server_wants_it_nor_counts_as_having_agreed()
    {
        using var folder = new TempFolder();
        using (var skipped = GameRun.Start(folder.Path, scene: SceneNames.Normal)) skipped.Run(3);
        using (var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true))
        {
            game.Run(25);
            Assert.False(IsShown);
            Assert.False(SOGDPRRequire.IsAccepted);
            // Written only now, so it counts for the next run, where the same player is asked
            // after all.
            Preferences.Shared.SetText(RemoteConfigKey.ab_cmp_or_gdpr, "gdpr");
        }
        using var asked = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        Until(asked, () => IsShown);
    }

    static void Until(GameRun game, Func<bool> holds)
    {
        // At most 60 steps of half a second, which is 30 seconds of game time.
        for (var i = 0; i < 60; i++)
        {
            game.Run(0.5);
            if (holds()) return;
        }
        Assert.Fail("It never comes.");
    }
}
