/*
 * Checks two gates of the game on a village of map 1 by changing the save directly and asking the
 * rule again. The first test takes two puzzle conditions through furnace tiers, a lesson and the
 * state of the event; the second ends a lesson and then moves its time back.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>What has to be true before the buttons of the puzzle and of the side tasks open.</summary>
[Collection("Game")]
public sealed class FeatureConditionTests
{
    [Fact]
    public void The_puzzle_opens_with_a_furnace_and_a_lesson_and_says_so_once()
    {
        using var village = new Village(map: 1);
        var lessons = DataManager.Save.Tutorial;
        lessons.Complete.Remove(Lesson.SwapHeroes);
        DataManager.Save.RemotePuzzleEvent.Data.Status = RemotePuzzleEventStatus.Go;
        var (rule, opened) = (new FeatureConditionPuzzle(), new FeatureConditionUnlockPuzzle());
        var told = new List<string>();
        Scenes.Active.Add(new SceneObject("Conditions").With(rule, opened));
        rule.Init(() => told.Add("rule"));
        opened.Init(() => told.Add("opened"));
        var furnace = SOConstruction.Instance!.GetOnly(ConstructionType.Furnace)!;

        furnace.UpgradeTier!.UpgradeSuccess();
        lessons.Know(Lesson.SwapHeroes);
        // One tier and the lesson are too little together, so neither callback may have run yet.
        Assert.False(rule.ConditionDone());
        Assert.Empty(told);

        furnace.UpgradeTier.UpgradeSuccess();
        furnace.UpgradeTier.UpgradeSuccess();
        Assert.True(rule.ConditionDone() && opened.ConditionDone());
        // Sorted, because the order of the two callbacks doesn't matter here. A list of just two
        // also shows that neither was called again.
        Assert.Equal(["opened", "rule"], told.Order());

        DataManager.Save.RemotePuzzleEvent.Data.Status = RemotePuzzleEventStatus.Finish;
        Assert.False(rule.ConditionDone());
        // The finished event shuts the rule although furnace and lesson still hold; the unlock
        // alone turns it true again.
        DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.Puzzle);
        Assert.True(rule.ConditionDone());
    }

    [Fact]
    public void Side_tasks_leave_time_to_try_the_elixir_first()
    {
        using var village = new Village(map: 1);
        var lessons = DataManager.Save.Tutorial;
        LessonRoad.Do(tasks: 13);
        lessons.Complete.Remove(Lesson.LampSweats);
        lessons.CurTut = Lesson.LampSweats;
        bool? isTime = null;
        // Asked inside the callback, at the moment the lesson ends. If the callback never ran,
        // isTime would stay null, and Assert.False fails on null.
        TutorialManager.Instance.RegisterComplete(Lesson.LampSweats, () => isTime = LessonOrder.IsTimeForSideTasks).Complete(Lesson.LampSweats);
        Assert.False(isTime);
        lessons.NewsAt -= TimeSpan.FromMinutes(3);
        Assert.True(LessonOrder.IsTimeForSideTasks);
    }
}
