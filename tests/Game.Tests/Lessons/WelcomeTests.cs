/*
 * Checks when lessons and news get their turn in a village. Each test first puts the save into a
 * certain state, then loads the normal scene and lets the game run until something shows. The save
 * outlasts the scene, so it can be changed while a village stands and takes effect with the next
 * load. The tests then read the windows on show and Tutorial.CurTut, which is 0 as long as no
 * lesson runs.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class WelcomeTests
{
    /// <summary>Its veil would lie over the clouds, and the hand point at a button below them.</summary>
    [Fact]
    public void A_lesson_that_is_due_waits_until_the_new_village_has_welcomed_the_player()
    {
        using var folder = new TempFolder();
        using (GameRun.Start(folder.Path, scene: SceneNames.Normal))
        {
            // This first run only prepares the folder. It has to be saved and disposed before the
            // second run starts from the same path.
            var save = DataManager.Save;
            save.Tutorial.Complete.AddRange([Lesson.HeroesOpen, Lesson.ColdLetter, Lesson.BattleButton, Lesson.FirstBattle, Lesson.BailiffsHat]);
            save.UnlockFeature.Unlock(FeatureUnlockType.BossRaid);
            (save.BattleMap.Map, save.BattleMap.Level) = (2, 0);
            save.MapNormal.ChangeMap(2);
            save.ConstructionNormal.ChangeMap(0, 2);
            save.Save();
        }
        using var run = GameRun.Start(folder.Path, scene: SceneNames.Normal, withLessons: true);
        run.Run(4);
        // The lesson is due by now. Without this check the test would also pass if the lessons
        // were simply not far enough.
        Assert.True(LessonOrder.Allows(Lesson.RaidOpens));
        run.Tap("Enter the village");
        Assert.False(DataManager.Save.MapNormal.StartReward);
    }

    [Fact]
    public void Heroes_are_announced_and_their_enemy_writes_when_the_village_can_do_without_the_player()
    {
        using var village = new Village(map: 1);
        // The letter is taken out of the lessons had, and Heroes and Campaign out of what is
        // unlocked, so that both can happen again after the reload.
        DataManager.Save.Tutorial.Complete.Remove(Lesson.ColdLetter);
        DataManager.Save.UnlockFeature.UnlockData.RemoveAll(static feature => feature is FeatureUnlockType.Heroes or FeatureUnlockType.Campaign);
        TutorialManager.AreTaught = true;
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Normal);
        village.Run.Run(0.5);
        // The listener has to be there before the news comes, as RunUntil looks only at what was
        // heard.
        var told = new List<string>();
        Assets.Get<Event<string>>("evtNewFeature").AddListener(told.Add);
        village.Run.RunUntil(() => told.Contains("HEROES"));
        village.Run.Run(2);
        village.Run.Press(Key.Back);
        village.Run.Run(20, 0.05);
        // The heroes' button has come, but the battle button has not and no lesson runs: the
        // enemy's letter still waits for the hospital and the tasks below.
        Assert.Equal((true, false, 0), (village.Run.Find<UIButtonHeroNormal>()!.IsShow, village.Run.Find<UIButtonBattleMode>()!.IsShow, DataManager.Save.Tutorial.CurTut));
        SOConstruction.Instance!.GetOnly(ConstructionType.Hospital)!.Build!.BuildSuccess();
        LessonRoad.Do(tasks: 8);
        village.Run.RunUntil(static () => DataManager.Save.Tutorial.CurTut == Lesson.ColdLetter, 20);
        // They are told by their window, and again by the picture that flies out of it.
        Assert.Equal(["HEROES", "HEROES"], told);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Clothes_are_announced_once_and_whoever_waits_behind_them_has_his_turn()
    {
        using var village = new Village(map: 3);
        village.Run.RunUntil(static () => GameScene.Instance!.Views.OfType<UIFeature>().Any(static news => news is { IsShow: true, CurrentFeature: "VILLAGER" }));
        var isNext = false;
        // This action is queued while the news is on show, so isNext tells whether the queue has
        // moved past the window.
        GameScene.Instance!.AddAction(() => isNext = true, isDoneContinue: true);
        village.Run.Run(2);
        Assert.False(isNext);
        village.Run.Press(Key.Back);
        // Back does not free the queue at once. The effect flies first, and the waiting action
        // gets its turn within the next 5.
        Assert.True(GameScene.Instance.IsShow<UIFeatureEffect>());
        village.Run.RunUntil(() => isNext, 5);
        Assert.Contains(FeatureUnlockType.Villager, DataManager.Save.UnlockFeature.UnlockData);
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>The hand would point at what lies below the window, and nothing could be tapped.</summary>
    [Fact]
    public void Who_comes_back_from_a_fight_closes_the_choice_of_fights_before_he_is_taught()
    {
        using var village = new Village(map: 1);
        // Where nobody is taught, all lessons count as had.
        DataManager.Save.Tutorial.Complete.RemoveAll(static lesson => lesson == Lesson.LampSweats);
        LessonRoad.Do(tasks: 11);
        TutorialManager.AreTaught = true;
        // The scene name is set before the reload, so that the village opens as after a fight,
        // with UIGameMode on show.
        DataManager.Live.Local.SetSceneName("GameMode");
        GameManager.Instance.KillAll();
        MonoScene.Instance.Load(SceneNames.Normal);
        village.Run.Run(4);
        // Both halves count: the window is open, and the lesson that is due has not begun behind
        // it. Only after Back may CurTut change.
        Assert.Equal((true, 0), (GameScene.Instance!.IsShow<UIGameMode>(), DataManager.Save.Tutorial.CurTut));
        village.Run.Press(Key.Back);
        village.Run.RunUntil(static () => DataManager.Save.Tutorial.CurTut == Lesson.LampSweats);
    }
}
