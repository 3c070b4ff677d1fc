using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>The first shortage that a time machine could end brings one for nothing, and shows how to use it.</summary>
public sealed class SOTimeMachineLessons : SOEntity
{
    /// <summary>The smallest machine.</summary>
    const int Smallest = 0;

    Event<UIView> _evtShowView = null!;

    static TutorialManager Lessons => TutorialManager.Instance;

    public override void Enter()
    {
        base.Enter();
        if (!Lessons.Save.Has(Lesson.UseTimeMachine)) Hear(_evtShowView, OnShow);
    }

    static void OnShow(UIView view)
    {
        if (view is UIInfoTimeMachine machine) Lessons.RegisterInit(Lesson.UseTimeMachine, () => Manager.UI?.PointAt(machine._use));
    }

    /// <summary>The best of all ways, once. Nobody is promised an end of waiting that doesn't come.</summary>
    internal static Solution? Gift(List<LootData> missing) =>
        Scenes.Active.Name == SceneNames.Normal && Lessons.ConditionInit(Lesson.SkipTheWait) && ShopWays.TimeMachine(missing).FirstOrDefault() is { } way
            && TimeMachineGains.Short(missing, TimeMachineGains.Of(DataManager.Base.TimeMachine.Dictionary[Smallest], 1)) is null
            ? way with { Go = () => Give(missing), Gain = Localisation.Get("Shop/FirstSkip") } : null;

    static void Give(List<LootData> missing)
    {
        Lessons.Init(Lesson.SkipTheWait).Next(Lesson.SkipTheWait, 1);
        Lessons.Init(Lesson.FreeTimeMachine);
        SOLootSaveFactory.Instance!.Loot([new TimeMachineData { Id = Smallest, Value = 1 }.ToLootData()], Location.Free, "tutorial get more", true);
        Lessons.Next(Lesson.FreeTimeMachine, 1);
        GameScene.Instance!.GetEngine<HideViewEngine>()?.HideUntil<UIMarket>();
        UIMarket.Open(MarketStatus.Chest, ShopStatus.TimeMachine, shelf =>
        {
            ((UITimeMachine)shelf).Prefer(missing);
            var machine = ((UITimeMachine)shelf).Items[Smallest];
            Lessons.RegisterInit(Lesson.PickTimeMachine, () => Manager.UI?.PointAt(machine.Object, button: machine._owned));
            Lessons.Init(Lesson.PickTimeMachine);
        });
    }
}
