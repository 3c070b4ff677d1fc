namespace Brindlemoor.Game;

/// <summary>A page of the shop with its shelves.</summary>
public sealed class UIMarketTabView : TabView<MarketStatus>
{
    internal UIScrollViewMotion _scroll = null!;
    readonly List<UIShopItem> _items = [];
    readonly Dictionary<ShopStatus, UIShopItem> _dicItem = [];
    readonly List<UIShopItem> _filled = [];
    CancellationTokenSource? _filling;
    internal ShopPick _pick = null!;
    internal ShelfLayout _shelves = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    /// <summary>All its shelves are filled and have their places.</summary>
    internal bool IsLaid { get; private set; }
    /// <summary>The shelves that there are in this village.</summary>
    public IReadOnlyDictionary<ShopStatus, UIShopItem> DicItem => _dicItem;

    public override void Enter()
    {
        base.Enter();
        _scroll.MoveToIndex(0);
        Fill();
        _tick.Action = Point;
        _tick.Register();
        Point();
    }

    public override void Exit()
    {
        _tick.UnRegister();
        IsLaid = false;
        _filling?.Cancel();
        foreach (var item in _filled) item.Exit();
        _filled.Clear();
        // It may still have been on its way to a shelf.
        _scroll.ScrollRect.Enabled = true;
        base.Exit();
    }

    protected override void OnDestroyed()
    {
        _tick.UnRegister();
        _filling?.Cancel();
        base.OnDestroyed();
    }

    /// <summary>Shelves keep their columns as long as one looks at them. Behind another window they even out again.</summary>
    internal void BeginVisit() => _shelves.KeepsColumns = false;

    /// <summary>One thing of all stands out. What is free goes before what the player can pay; nothing calls while one can only wait.</summary>
    void Point()
    {
        if (IsLaid) _shelves.KeepsColumns = GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final is null or UIMarket;
        var shelves = _items.Where(static item => item.IsValid && item.Pick != null);
        var shelf = shelves.FirstOrDefault(static item => item.HasGift) ?? shelves.FirstOrDefault();
        GetInChildren<ShopKeeper>(inactive: true)?.Greet(_items.Where(static item => item.IsValid));
        _pick.Mark(shelf?.Pick, shelf?.HasGift == true ? null : "Market/MostPieces");
    }

    /// <summary>From the top, and not all at once, which would be felt.</summary>
    async void Fill()
    {
        var cancel = (_filling = new()).Token;
        foreach (var (i, item) in _items.Where(static item => item.IsValid).Index())
        {
            item.Enter();
            _filled.Add(item);
            // After the first two the window takes its frames to be laid out and lettered.
            if (i > 0) await Waits.Frames(i == 1 ? 3 : 1, cancel);
        }
        await Waits.Frames(3, cancel);
        _shelves.KeepsColumns = IsLaid = true;
    }

    /// <summary>Glides to a shelf. One that isn't there leads to the top.</summary>
    public async void SetStatus(ShopStatus status, Action? onDone = null)
    {
        var leaves = _filling?.Token ?? default;
        _scroll.ScrollRect.Enabled = false;
        // Shelves that have just been filled take their size first.
        await Waits.Until(() => _filled.Count == _dicItem.Count, leaves);
        await Waits.Frames(3, leaves);
        if (this == null) return;
        // Some stand on one shelf.
        var shelves = _items.Select(static item => item.Object).Where(static shelf => shelf.Active).Distinct().ToList();
        var index = _dicItem.TryGetValue(status, out var item) ? shelves.IndexOf(item.Object) : -1;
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

/// <summary>The sign of a page, which hangs below the awning. On its own page it leads back to the top, where the gifts are.</summary>
public class UIMarketDirection : TabDirection<MarketStatus>
{
    public override void OnClick()
    {
        if (IsActive) GetInParent<UIMarketNavigation>()!.GetView<UIMarketTabView>(Status)!.SetStatus(ShopStatus.None);
        else base.OnClick();
    }
}

/// <summary>The sign of the gear, which may not be for sale yet.</summary>
public sealed class UIMarketDirectionGear : UIMarketDirection
{
    public override void OnClick()
    {
        if (DataManager.Live.Config.Lock_Gear) UIToast.Say("Function not ready");
        else base.OnClick();
    }
}

/// <summary>The pages of a shop.</summary>
public sealed class UIMarketNavigation : TabNavigation<MarketStatus, UIMarketTabView, UIMarketTabViewData, UIMarketDirection>
{
    /// <summary>Where whoever just opens the shop begins.</summary>
    public MarketStatus First => _dictionary.Keys.First();

    /// <summary>How often the shop has been opened.</summary>
    internal int Visit { get; private set; }

    public override void Enter()
    {
        base.Enter();
        Visit++;
        foreach (var tab in _dictionary.Values) tab.View.BeginVisit();
    }
}

/// <summary>A page with its sign.</summary>
public sealed class UIMarketTabViewData : TabViewData<UIMarketTabView, UIMarketDirection>;
