using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>The first shortage that a time machine could end brings one for nothing, and shows how to use it.</summary>
public sealed class SOTimeMachineLessons : SOEntity
{
    /// <summary>The popup fills itself first.</summary>
    const float Moment = 0.3f;
    /// <summary>The smallest machine.</summary>
    const int Gift = 0;

    Event<UIView> _evtShowView = null!;
    SOLootSaveFactory _soLootSaveFactory = null!;
    readonly InvokeKey _look = new();

    static TutorialManager Lessons => TutorialManager.Instance;

    public override void Enter()
    {
        base.Enter();
        if (!Lessons.Save.Has(Lesson.UseTimeMachine)) Hear(_evtShowView, OnShow);
    }

    public override void Exit()
    {
        base.Exit();
        _look.UnRegister();
    }

    void OnShow(UIView view)
    {
        if (view is UIGetMore && Lessons.ConditionInit(Lesson.SkipTheWait)) _look.Register(Look, Moment);
        if (view is UIInfoTimeMachine machine) Lessons.RegisterInit(Lesson.UseTimeMachine, () => Manager.UI?.PointAt(machine._use));
    }

    void Look()
    {
        if (GameScene.Instance is not { } scene || !scene.IsShow<UIGetMore>()) return;
        var ways = scene.View<UIGetMore>()!.Rows;
        // Nobody is led away from what only has to be taken out of the jar.
        if (!ways.Any(static way => way.Leads(ShopWays.MachineIcon)) || ways.Any(static way => way.Leads(Solutions.JarIcon))) return;
        // Nor is promised an end of waiting that doesn't come.
        var missing = scene.View<UIGetMore>()!.Missing;
        if (TimeMachineGains.Short(missing, TimeMachineGains.Of(DataManager.Base.TimeMachine.Dictionary[Gift], 1)) is not null) return;
        Lessons.RegisterComplete(Lesson.SkipTheWait, () => Give(missing));
        Lessons.Init(Lesson.SkipTheWait);
    }

    void Give(List<LootData> missing)
    {
        Lessons.Init(Lesson.FreeTimeMachine);
        _soLootSaveFactory.Loot([new TimeMachineData { Id = Gift, Value = 1 }.ToLootData()], Location.Free, "tutorial get more", true);
        Lessons.Next(Lesson.FreeTimeMachine, 1);
        GameScene.Instance!.GetEngine<HideViewEngine>()?.HideUntil<UIMarket>();
        UIMarket.Open(MarketStatus.Chest, ShopStatus.TimeMachine, shelf =>
        {
            ((UITimeMachine)shelf).Prefer(missing);
            var machine = ((UITimeMachine)shelf).Items[Gift];
            Lessons.RegisterInit(Lesson.PickTimeMachine, () => Manager.UI?.PointAt(machine.Object, button: machine._owned));
            Lessons.Init(Lesson.PickTimeMachine);
        });
    }
}
