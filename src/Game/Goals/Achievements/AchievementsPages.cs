namespace Brindlemoor.Game;

/// <summary>The pages of what was achieved.</summary>
public enum AchievementsStatus { None = 0, Event = 1, Hero = 2, Skin = 3 }

/// <summary>Switches between the pages, and says so: what a page shows has been seen.</summary>
public sealed class UIAchievementsNavigation : TabNavigation<AchievementsStatus, UIAchievementsTabView, UIAchievementsTabViewData, UIAchievementsDirection>
{
    Event<AchievementsStatus> _evtAchievementsChangeStatus = null!;

    protected override void ChangeStatus()
    {
        base.ChangeStatus();
        _evtAchievementsChangeStatus.Raise(Status);
    }
}

/// <summary>A page with its button.</summary>
public sealed class UIAchievementsTabViewData : TabViewData<UIAchievementsTabView, UIAchievementsDirection>;

/// <summary>The button of a page.</summary>
public sealed class UIAchievementsDirection : TabDirection<AchievementsStatus>;

/// <summary>A page; its parts are made when it is first opened.</summary>
public class UIAchievementsTabView : TabView<AchievementsStatus>;

/// <summary>The collections of heroes, or those of outfits.</summary>
public sealed class UIAchievementsCollect : UIAchievementsTabView
{
    Event<AchievementsEntity> _evtAchievementsCollect = null!, _evtActiveAchievementsEntity = null!, _evtAchievementsClaim = null!;
    internal SceneObject _container = null!;
    readonly List<UIAchievementsItem> _items = [];

    public IReadOnlyList<UIAchievementsItem> Items => _items;

    public override void Enter()
    {
        base.Enter();
        foreach (var item in _items) item.Show();
        Hear(_evtAchievementsCollect, Renew);
        Hear(_evtActiveAchievementsEntity, Renew);
        Hear(_evtAchievementsClaim, Renew);
    }

    protected override void InitSuccess()
    {
        base.InitSuccess();
        foreach (var collection in DataManager.Base.Achievements.Shown(Status == AchievementsStatus.Hero))
        {
            var item = UIAchievementsItem.Prefab.Spawn(_container).Get<UIAchievementsItem>()!;
            item.Init(collection);
            _items.Add(item);
        }
    }

    void Renew(AchievementsEntity collection) => _items.Find(item => item.Entity == collection)?.Show();
}

/// <summary>The best results in side villages, a row for each that has ended.</summary>
public sealed class UIAchievementsEvent : UIAchievementsTabView
{
    internal SceneObject _container = null!;
    readonly Dictionary<RemoteEventType, UIAchievementsEventItem> _items = [];

    public override void Enter()
    {
        base.Enter();
        foreach (var (theme, result) in DataManager.Save.AchievementsEvent.Items)
        {
            if (!result.IsKnown) continue;
            if (!_items.TryGetValue(theme, out var item)) _items[theme] = item = UIAchievementsEventItem.Prefab.Spawn(_container).Get<UIAchievementsEventItem>()!;
            item.Show(result);
            result.CheckConfirmRank();
        }
    }
}
