using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>The first thing that can't be paid shows where to get what is missing.</summary>
public sealed class SOShortageLessons : SOEntity
{
    const float Moment = 0.1f;

    Event<int> _evtNotEnoughMaterialBuild = null!, _evtNotEnoughMaterialItem = null!, _evtNotEnoughMaterialTier = null!;
    readonly InvokeKey _look = new();

    static TutorialManager Lessons => TutorialManager.Instance;

    public override void Enter()
    {
        base.Enter();
        if (DataManager.Save.Map.Id < 1 || DataManager.Live.Local.Mode == GameMode.Universe || Lessons.Save.Has(Lesson.GetMore)) return;
        foreach (var lack in new[] { _evtNotEnoughMaterialBuild, _evtNotEnoughMaterialItem, _evtNotEnoughMaterialTier }) Hear(lack, OnLack);
    }

    public override void Exit()
    {
        base.Exit();
        _look.UnRegister();
    }

    /// <summary>Prices say it again and again; the button beside them appears a little later.</summary>
    void OnLack(int building)
    {
        if (!_look.IsRunning && Lessons.ConditionInit(Lesson.GetMore)) _look.Register(Look, Moment);
    }

    void Look()
    {
        if (!Lessons.ConditionInit(Lesson.GetMore) || Scenes.FindAll<UIButtonGetMore>().Find(IsInReach) is not { } way) return;
        Lessons.RegisterInit(Lesson.GetMore, () =>
        {
            Manager.UI?.ShowSuggest("32_0");
            Manager.UI?.PointAt(way.Object);
        });
        Lessons.Init(Lesson.GetMore);
    }

    /// <summary>Its window may be closing.</summary>
    static bool IsInReach(UIButtonGetMore button) => button.Object.IsActive && button.GetInParent<UIView>() is { IsShow: true, IsClosing: false };
}
