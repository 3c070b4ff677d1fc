namespace Brindlemoor.Game;

/// <summary>The pages of the village's rates.</summary>
public enum ResourceStatisticStatus { None = 0, OverviewStatistic = 1, ProductionChain = 2, ProductionExtra = 3 }

/// <summary>A page with its button.</summary>
public sealed class UIResourceStatisticTabViewData : TabViewData<UIResourceStatisticTabView, UIResourceStatisticDirection>;

/// <summary>Switches between the pages.</summary>
public sealed class UIResourceStatisticNavigation : TabNavigation<ResourceStatisticStatus, UIResourceStatisticTabView, UIResourceStatisticTabViewData, UIResourceStatisticDirection>;

/// <summary>A page; its parts live as long as it is open.</summary>
[CallbackBase]
public class UIResourceStatisticTabView : TabView<ResourceStatisticStatus>
{
    List<IEntity<UIResourceStatisticTabView>> _items = [];

    public override void Enter()
    {
        base.Enter();
        foreach (var item in _items) item.Enter();
    }

    public override void Exit()
    {
        foreach (var item in _items) item.Exit();
        base.Exit();
    }

    protected override void InitSuccess()
    {
        base.InitSuccess();
        _items = Object.GetAllInChildren<IEntity<UIResourceStatisticTabView>>(inactive: true);
        foreach (var item in _items) item.Init(this);
    }
}

/// <summary>The button of a page.</summary>
[CallbackBase]
public class UIResourceStatisticDirection : TabDirection<ResourceStatisticStatus>;

/// <summary>The button of the chain, to which whoever looks at his goods for the first time is led. There is no chain where wishes make the goods.</summary>
public sealed class UIResourceStatisticDirectionProductionChain : UIResourceStatisticDirection
{
    static TutorialManager Lessons => TutorialManager.Instance;

    public override void OnClick()
    {
        base.OnClick();
        Lessons.Next(Lesson.ProductionChain, 1);
    }

    public override void CheckEnable()
    {
        if (DataManager.Live.Local.Event == RemoteEventType.Wish) Object.Active = false;
        else Lessons.Init(Lesson.ProductionChain);
    }

    protected override void InitSuccess()
    {
        base.InitSuccess();
        Lessons.RegisterInit(Lesson.ProductionChain, () => TutorialManager.UI?.PointAt(Object));
    }
}
