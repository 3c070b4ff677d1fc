/*
 * Runs the roads of lessons against the mishaps that leave him in the game, and looks closer at a
 * few moments of single roads. The theory leaves its work to LessonTrap.Spring. The other tests
 * start a run through Begin, let a LedPlayer play until the save reaches a certain point, and then
 * check the game itself. Play's answer is asserted each time with the diary as message, so a road
 * that never gets there fails at that spot.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Nobody is trapped by a lesson, whatever he does in any of its steps.</summary>
[Collection("Game")]
public sealed class LessonTrapTests
{
    /// <summary>
    /// The false leaves out PowerCut and CalledAway, so each road is played with the six other
    /// values, None among them.
    /// </summary>
    [Theory]
    [MemberData(nameof(LessonTrap.Roads), false, MemberType = typeof(LessonTrap))]
    public void Whatever_he_does_comes_through(string road, Mishap mishap) => LessonTrap.Spring(road, mishap);

    /// <summary>Lessons freeze the village, burn its wood and hold the fights back, until they or others after them have ended.</summary>
    [Fact]
    public void Who_wants_to_hear_no_more_is_warm_again_and_hears_of_the_fights()
    {
        Skip("first night", Lesson.ColdEvening, static () => Assets.Get<SOTemperatureTutorial>().Share == 0);
        Skip("first fight", Lesson.ColdLetter, static () => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Campaign));
    }

    [Fact]
    public void On_the_first_cold_evening_the_great_fire_brings_the_degrees_that_it_promises()
    {
        using var folder = new TempFolder();
        using var run = Begin("first night", folder);
        var player = new LedPlayer(run);
        Assert.True(player.Play(1200, static () => DataManager.Save.Tutorial.CurTut == Lesson.HotterFire), string.Join("\n", player.Diary));
        var (warmth, furnace) = (Assets.Get<SOTemperature>(), (FurnaceConstruction)SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!);
        // Reckoned as the lesson begins, so that the warmth measured after it is held against a
        // number fixed beforehand.
        var promised = furnace.WarmthAt(FurnaceType.Boost) + Assets.Get<SOTemperatureTutorial>().Relief;
        Assert.True(player.Play(1200, static () => DataManager.Save.Tutorial.Has(Lesson.HotterFire)), string.Join("\n", player.Diary));
        run.Run(2);
        Assert.Equal(promised, warmth.GetStat(StatType.Temperature), 3);
    }

    /// <summary>A page that was opened for a lesson stays open as long as he likes.</summary>
    [Fact]
    public void Who_closes_the_clock_long_after_its_lesson_can_look_around()
    {
        using var folder = new TempFolder();
        using var run = Begin("second noon", folder);
        var player = new LedPlayer(run);
        Assert.True(player.Play(1200, static () => DataManager.Save.Tutorial.Has(Lesson.WhatIsLeft)), string.Join("\n", player.Diary));
        run.Run(3);
        // Without a page still open after three seconds, the back key below would prove nothing.
        Assert.True(GameScene.Instance!.CountPopup > 0);
        run.Press(Key.Back);
        run.Run(2);
        Assert.Equal((0, true, true), (GameScene.Instance.CountPopup, run.Find<DragCamera>()!.Enabled, run.Find<PinchCamera>()!.Enabled));
    }

    /// <summary>
    /// Plays up to the given lesson, skips there and expects isOver to turn from false to true. The
    /// check before the skip matters: a condition that held already would show nothing.
    /// </summary>
    static void Skip(string road, int lesson, Func<bool> isOver)
    {
        using var folder = new TempFolder();
        using var run = Begin(road, folder);
        var player = new LedPlayer(run);
        // Waits for more than the lesson's start: the black lock must be up and the overlay ready
        // to go on, so the skip has a real lock to clear.
        Assert.True(player.Play(1200, () => DataManager.Save.Tutorial.CurTut == lesson && Manager.UI is { LockType: LockType.Black, CanGoOn: true }), string.Join("\n", player.Diary));
        Assert.False(isOver());
        TutorialManager.Instance.Skip();
        run.Run(5);
        Assert.True(isOver());
        Assert.Empty(run.Errors);
    }

    /// <summary>
    /// The road gets the folder before the run starts from it. Callers declare the folder first and
    /// the run second, so the run is disposed before its folder.
    /// </summary>
    static GameRun Begin(string road, TempFolder folder)
    {
        LessonRoad.All.Single(one => one.Name == road).Begin(folder.Path);
        var run = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        run.Run(0.5);
        App.IsOnline = true;
        return run;
    }
}
