using Brindlemoor.Game;

/// <summary>
/// The shop. What stands in it depends on the village, or on who opens it: the data name the body ("Arena", "Puzzle").
/// </summary>
public sealed partial class UIMarket : UIView, IMainWindow
{
    internal SceneObject _place = null!;
    /// <summary>What the player can pay, where no strip of counters tells it.</summary>
    internal SceneObject _gems = null!;
    readonly Dictionary<string, UIMarketNavigation> _bodies = [];
    UIMarketNavigation _navigation = null!;

    public UIMarketNavigation Navigation => _navigation;
    static string Usual => DataManager.Live.Local.Mode.ToString();

    /// <summary>Puts up the village's own shop, so that it only has to be filled.</summary>
    public void Prepare() => Find(Usual);

    public override void Show(object? data)
    {
        if (Find(data as string ?? Usual) is not { } body) return;
        if (IsShow) Leave();
        _navigation = body;
        body.Object.Active = true;
        base.Show(data);
        _gems.Active = UIMainFix.Current == null;
        body.Init();
        body.Enter();
        body.SetStatus(body.First);
    }

    public override void Hide()
    {
        if (IsShow) Leave();
        base.Hide();
    }

    /// <summary>Opens the shop at a shelf, also where it is open already; the call follows when the shelf is in sight.</summary>
    public static UIMarketTabView? Open(MarketStatus tab, ShopStatus shelf = ShopStatus.None, Action<UIShopItem>? onDone = null)
    {
        if (GameScene.Instance is not { } scene) return null;
        // Below another window nobody would see it.
        if ((scene.TopPopup as UIMarket ?? scene.ShowAgain<UIMarket>()) is not { IsShow: true } shop) return null;
        if (!shop.Navigation.Contains(tab)) shop.Show(null);
        if (!shop.Navigation.Contains(tab)) return null;
        shop.Navigation.SetStatus(tab);
        var page = shop.Navigation.GetView<UIMarketTabView>(tab)!;
        if (shelf != ShopStatus.None) page.SetStatus(shelf, () =>
        {
            if (page.DicItem.TryGetValue(shelf, out var found)) onDone?.Invoke(found);
        });
        return page;
    }

    /// <summary>Where gems are.</summary>
    public static void OpenGems() => Open(MarketStatus.Chest, ShopStatus.GemPack, static shelf =>
    {
        if (shelf is UIGemPacks packs) packs.HighLight();
    });

    void Leave()
    {
        _navigation.Exit();
        _navigation.Object.Active = false;
    }

    UIMarketNavigation? Find(string source)
    {
        if (_bodies.TryGetValue(source, out var known)) return known;
        return Templates.Find<UIMarketNavigation>("UI/MarketMain/" + source) is { } template ? _bodies[source] = template.Spawn(_place) : null;
    }
}
