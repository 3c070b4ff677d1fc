using Brindlemoor.Game.Battle;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class FirstBattleLessonTests
{
    static TutorialSave Lessons => DataManager.Save.Tutorial;

    [Fact]
    public void A_newcomer_is_led_into_his_first_fight_and_carries_a_hero_before_the_second()
    {
        using var folder = new TempFolder();
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal)) ComeToHaymoor();
        using var game = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        App.IsOnline = true;
        game.Run(1);
        var player = new LedPlayer(game);
        Assert.True(player.Play(240, () => Lessons.Has(Lesson.BailiffsHat)), string.Join('\n', player.Diary));
        Assert.Equal((0, 1), (DataManager.Save.BattleMap.Map, DataManager.Save.BattleMap.Level));

        Assert.True(player.Play(60, () => SwapLesson.IsDragging), string.Join('\n', player.Diary));
        game.RunUntil(() => LocationManager.Instance!.IsReady);
        game.Run(0.5);
        Assert.True(LocationManager.Instance!.Players.Count(static place => !place.IsEmpty) > 1, "who won alone is left alone");
        var (first, goal) = (LocationManager.Instance!.Players[0], LocationManager.Instance.Players[2]);
        var hero = first.LocationItemSave.HeroId;
        game.Drag(OnScreen(first), OnScreen(goal));
        Assert.Equal(hero, goal.LocationItemSave.HeroId);
        Assert.True(player.Play(60, () => Lessons.Has(Lesson.SwapHeroes)), string.Join('\n', player.Diary));
        Assert.Empty(player.GivenUp);
        Assert.Empty(game.Errors);
    }

    static System.Numerics.Vector2 OnScreen(BaseLocation place) => Camera.Main!.WorldToScreen(place.HumanSpawnPoint.Position.XY() + new System.Numerics.Vector2(0, 0.6f));

    /// <summary>He has had every lesson up to the button for fights.</summary>
    static void ComeToHaymoor()
    {
        var save = DataManager.Save;
        save.MapNormal.ChangeMap(1);
        save.MapNormal.OnCheckin();
        save.MapNormal.ReceiveRewardStartMap();
        save.ConstructionNormal.ChangeMap(0, 1);
        int[] ahead = [Lesson.FirstBattle, Lesson.BailiffsHat, Lesson.BattleEndNext, Lesson.SwapHeroes, Lesson.AutoSkill, Lesson.BattleSpeed, Lesson.FolkTogether, Lesson.LampSweats, Lesson.ElixirTalk];
        save.Tutorial.Complete.Clear();
        save.Tutorial.Know([.. LessonOrder.Rules.Keys.Except(ahead)]);
        save.Save();
    }
}
