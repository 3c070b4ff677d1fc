namespace Brindlemoor.Game;

/// <summary>A page of the shop with its shelves.</summary>
public sealed class UIMarketTabView : TabView<MarketStatus>
{
    internal UIScrollViewMotion _scroll = null!;
    readonly List<UIShopItem> _items = [];
    readonly Dictionary<ShopStatus, UIShopItem> _dicItem = [];

    /// <summary>The shelves that there are in this village.</summary>
    public IReadOnlyDictionary<ShopStatus, UIShopItem> DicItem => _dicItem;

    public override void Enter()
    {
        base.Enter();
        foreach (var item in _dicItem.Values) item.Enter();
        _scroll.MoveToIndex(0);
    }

    public override void Exit()
    {
        foreach (var item in _dicItem.Values) item.Exit();
        base.Exit();
    }

    /// <summary>Glides to a shelf. One that isn't there leads to the top.</summary>
    public async void SetStatus(ShopStatus status, Action? onDone = null)
    {
        _scroll.ScrollRect.Enabled = false;
        // Shelves that have just been filled take their size first.
        await Waits.Frames(3);
        if (this == null || !Object.IsActive) return;
        var index = _items.Where(item => item.Object.Active).Select(item => item.Status).ToList().IndexOf(status);
        _scroll.SnapToIndex(index, () =>
        {
            _scroll.ScrollRect.Enabled = true;
            onDone?.Invoke();
        });
    }

    protected override void InitSuccess()
    {
        base.InitSuccess();
        _items.AddRange(GetAllInChildren<UIShopItem>(inactive: true));
        foreach (var item in _items)
        {
            item.Init();
            item.Object.Active = item.IsValid;
            if (item.IsValid) _dicItem.Add(item.Status, item);
        }
    }
}

/// <summary>The sign of a page, which hangs below the awning.</summary>
public class UIMarketDirection : TabDirection<MarketStatus>;

/// <summary>The pages of a shop.</summary>
public sealed class UIMarketNavigation : TabNavigation<MarketStatus, UIMarketTabView, UIMarketTabViewData, UIMarketDirection>
{
    /// <summary>Where whoever just opens the shop begins.</summary>
    public MarketStatus First => _dictionary.Keys.First();
}

/// <summary>A page with its sign.</summary>
public sealed class UIMarketTabViewData : TabViewData<UIMarketTabView, UIMarketDirection>;
