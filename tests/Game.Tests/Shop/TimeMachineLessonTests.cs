/*
 * Plays the gift of the first time machine from a shortage of wood to the spent machine. A settled
 * village is saved with four lessons taken out of the completed ones, and a second run then opens
 * the same folder at the same hour with lessons switched on. LackWood opens the request for wood,
 * and the test steps time between taps, checking the saved lesson and the saved count of machines.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>The first time machine is a gift, and a hand shows the way to it.</summary>
[Collection("Game")]
public sealed class TimeMachineLessonTests
{
    [Fact]
    public void A_shortage_brings_a_time_machine_and_three_taps_use_it()
    {
        using var village = new Village(map: 1);
        SettledVillage.Settle(8, seconds => village.Run.Run(seconds, 0.05));
        var lessons = DataManager.Save.Tutorial;
        int[] untaught = [Lesson.SkipTheWait, Lesson.FreeTimeMachine, Lesson.PickTimeMachine, Lesson.UseTimeMachine];
        lessons.Complete.RemoveAll(untaught.Contains);
        // Has to come before the run is disposed, because the second run knows this village only
        // from its folder.
        DataManager.Save.Save();
        var now = village.Run.UtcNow;
        village.Run.Dispose();

        using var run = GameRun.Start(village.Folder, now, scene: SceneNames.Normal, withLessons: true);
        run.Run(3);
        foreach (var view in GameScene.Instance!.Views.Where(static view => view is { IsPopup: true, IsShow: true }).ToArray()) view.Hide();
        LackWood();
        run.Run(1);
        Assert.True(run.Find<UIDialogTutorial>()!.IsShown);
        TutorialManager.Instance.Next(Lesson.SkipTheWait, 1);
        run.Run(0.3);
        Assert.Equal(0, DataManager.Save.TimeMachine.Dictionary[0].Value);
        run.RunUntil(static () => DataManager.Save.Tutorial.CurTut == Lesson.PickTimeMachine, 5);
        var machine = Scenes.FindAll<UITimeMachineItem>()[0];
        Assert.Equal(machine._owned, run.Find<UIHandTutorial>()!.Pointed);
        machine.OnClick();
        run.Run(1);
        Assert.Equal(Lesson.UseTimeMachine, DataManager.Save.Tutorial.CurTut);
        Assert.EndsWith("enough!", run.Find<UIInfoTimeMachine>()!._txtThen.Text);
        run.Tap("Use");
        Assert.Equal((0, 0), (DataManager.Save.TimeMachine.Dictionary[0].Value, DataManager.Save.Tutorial.CurTut));
        run.Run(1);
        // It was enough.
        Assert.False(GameScene.Instance!.IsShow<UIGetMore>());
    }

    /// <summary>As much as there is with half of what the smallest machine brings: the fire burns some meanwhile.</summary>
    internal static void LackWood()
    {
        var wood = new MaterialData { Type = MaterialType.Wood };
        // With 100 wood in store and 140 after the machine, the demand is (100 + 140) / 2 = 120:
        // out of reach now, and 20 to spare once the machine is used.
        wood.Value = (wood.Save.Value + TimeMachineGains.Then(wood, TimeMachineGains.Of(DataManager.Base.TimeMachine.Dictionary[0], 1))) / 2;
        GetMore.Open(new DataGetMore(TypeGetMore.NotBuildConstruction, new[] { wood.ToLootData() }));
    }
}
