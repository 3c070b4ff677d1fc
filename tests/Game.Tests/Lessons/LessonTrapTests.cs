using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Nobody is trapped by a lesson, whatever he does in any of its steps.</summary>
[Collection("Game")]
public sealed class LessonTrapTests
{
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
    public void Who_skips_the_advice_to_save_fuel_keeps_his_fire() =>
        Skip("first night", Lesson.SaveWood, static () => DataManager.Save.Furnace.State == FurnaceType.Boost, isOpen: false);

    [Fact]
    public void Who_has_turned_the_fire_down_is_not_told_to()
    {
        using var folder = new TempFolder();
        LessonRoad.All.Single(static one => one.Name == "first night").Begin(folder.Path);
        using var run = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        run.Run(0.5);
        App.IsOnline = true;
        var had = DataManager.Save.Tutorial;
        var player = new LedPlayer(run);
        Assert.True(player.Play(1200, () => had.Has(Lesson.FirstOvertime) && had.CurTut == 0), string.Join("\n", player.Diary));
        DataManager.Save.Furnace.TurnDown();
        Assert.True(player.Play(600, () => had.CurTut == Lesson.WarmMorning || DataManager.Save.TimeModel.Model is { Hour: 7 }), string.Join("\n", player.Diary));
        Assert.True(had.Has(Lesson.SaveWood));
        Assert.Equal(FurnaceType.Normal, DataManager.Save.Furnace.State);
    }

    static void Skip(string road, int lesson, Func<bool> isOver, bool isOpen = true)
    {
        using var folder = new TempFolder();
        LessonRoad.All.Single(one => one.Name == road).Begin(folder.Path);
        using var run = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        run.Run(0.5);
        App.IsOnline = true;
        var player = new LedPlayer(run);
        Assert.True(player.Play(1200, () => DataManager.Save.Tutorial.CurTut == lesson && Manager.UI is { LockType: LockType.Black, CanGoOn: true }), string.Join("\n", player.Diary));
        Assert.Equal(isOpen, !isOver());
        TutorialManager.Instance.Skip();
        run.Run(5);
        Assert.True(isOver());
        Assert.Empty(run.Errors);
    }
}
