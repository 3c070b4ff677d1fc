using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Nobody is trapped by a lesson, whatever he does or whatever befalls him in any of its steps.</summary>
[Collection("Game")]
public sealed class LessonTrapTests
{
    public static IEnumerable<object[]> Roads => LessonRoad.All.SelectMany(static road => Enum.GetValues<Mishap>().Select(mishap => new object[] { road.Name, mishap }));

    [Theory]
    [MemberData(nameof(Roads))]
    public void Who_is_taught_comes_through(string road, Mishap mishap)
    {
        using var trap = new LessonTrap(LessonRoad.All.Single(one => one.Name == road), mishap);
        Assert.Equal("", trap.Try());
    }

    /// <summary>Lessons freeze the village, burn its wood and hold the fights back, until they or others after them have ended.</summary>
    [Fact]
    public void Who_wants_to_hear_no_more_is_warm_again_and_hears_of_the_fights()
    {
        Skip("first night", Lesson.ColdEvening, static () => Assets.Get<SOTemperatureTutorial>().Share == 0);
        Skip("first fight", Lesson.ColdLetter, static () => DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Campaign));
    }

    /// <summary>Gusta stokes the fire for her lesson. Who doesn't want to hear it has his own fire afterwards.</summary>
    [Theory]
    [InlineData(FurnaceType.Normal)]
    [InlineData(FurnaceType.Boost)]
    public void Who_skips_the_advice_to_save_fuel_keeps_his_fire(FurnaceType own)
    {
        var isSet = false;
        Skip("first night", Lesson.SaveWood, () => DataManager.Save.Furnace.State == own, before: () =>
        {
            if (isSet || !DataManager.Save.Tutorial.Has(Lesson.FirstOvertime)) return;
            isSet = true;
            DataManager.Save.Furnace.SetState(own);
        }, isOpen: own == FurnaceType.Normal);
    }

    static void Skip(string road, int lesson, Func<bool> isOver, Action? before = null, bool isOpen = true)
    {
        using var folder = new TempFolder();
        LessonRoad.All.Single(one => one.Name == road).Begin(folder.Path);
        using var run = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        run.Run(0.5);
        App.IsOnline = true;
        var player = new LedPlayer(run) { Before = before };
        Assert.True(player.Play(1200, () => DataManager.Save.Tutorial.CurTut == lesson && Manager.UI is { LockType: LockType.Black, CanGoOn: true }), string.Join("\n", player.Diary));
        Assert.Equal(isOpen, !isOver());
        TutorialManager.Instance.Skip();
        run.Run(5);
        Assert.True(isOver());
        Assert.Empty(run.Errors);
    }
}
