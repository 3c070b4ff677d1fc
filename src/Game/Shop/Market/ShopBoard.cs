namespace Brindlemoor.Game;

/// <summary>Along the lower edge of a wide shop signs lead to what is sold farther down or on another page.</summary>
sealed class ShopBoard : MonoEntity
{
    const float Board = 64, Sign = 190, Wide = 540, Apart = 40, Posts = 90, Largest = 1.2f;

    readonly List<(SceneObject Good, MarketStatus Page, ShopStatus Shelf)> _goods = [];
    UIMarketTabView _page = null!;
    SceneObject _row = null!;
    float _room = 1;
    /// <summary>The visit for which its signs have been chosen.</summary>
    int _visit;

    /// <summary>All that there are have room. Shelves come and go while one looks, and signs stay where a finger may be on its way to them.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        var shop = _page.GetInParent<UIMarketNavigation>()!;
        if (_visit != shop.Visit) Choose(shop);
        _row.Transform.LocalScale = new Vector3(Math.Min(_room, (Object.Rect.Size.X - Posts) / (_goods.Count(static good => good.Good.Active) * (Wide + Apart))));
        if (_page.IsLaid) _visit = shop.Visit;
    }

    void Choose(UIMarketNavigation shop)
    {
        foreach (var (good, page, shelf) in _goods) good.Active = shop.Contains(page) && IsThere(shop.GetView<UIMarketTabView>(page)!, shelf);
    }

    /// <summary>The signs are as large as there is room for.</summary>
    /// <param name="room">From the window's lower edge to what is sold above them.</param>
    internal void Fit(float room) => _room = Math.Min(Largest, (room - Board) / Sign);

    /// <summary>A page that nobody has opened yet has all its shelves.</summary>
    static bool IsThere(UIMarketTabView page, ShopStatus shelf) => shelf == ShopStatus.GearCoins ? UIShopGearCoins.CanMerge
        : (shelf != ShopStatus.RemoveAd || DataManager.Save.Ad.HasSeenScene) && (page.DicItem.Count == 0 || page.DicItem.TryGetValue(shelf, out var found) && found.Object.Active);

    internal static SceneObject Build(UIMarketTabView page)
    {
        var board = new ShopBoard { _page = page };
        (MarketStatus Page, ShopStatus Shelf, string Picture, string Term, Badge? Gift)[] goods =
        [
            (MarketStatus.Chest, ShopStatus.GemPack, "GemPack/3", "Market/GemPack", Badges.ShopGems),
            (MarketStatus.Privilege, ShopStatus.Vip, "Shop/Vip", "Shop/Vip", Badges.ShopVip),
            (MarketStatus.Privilege, ShopStatus.RemoveAd, "Shop/QuietWeek", "Ads/Quiet", null),
            // What isn't there on each visit stands behind.
            (MarketStatus.Chest, ShopStatus.Package, "Offer/Basket", "Shop/Neighbours", Badges.ShopBaskets), (MarketStatus.GearBox, ShopStatus.GearCoins, "Material/GearCoin", "Gear/Merge", null),
        ];
        foreach (var (place, shelf, picture, term, gift) in goods)
        {
            // What another page begins with is behind its own sign above.
            if (shelf == ShopStatus.GearCoins && page._status != place) continue;
            var good = Good(picture, term, shelf == ShopStatus.GearCoins ? UIShopGearCoins.Merge : () => UIMarket.Open(place, shelf));
            board._goods.Add((gift is null ? good : good.Badged(gift), place, shelf));
        }
        return Ui.Box("More", board).Stretch(Align.LowerCenter, Board + Sign)
            .With(Ui.Still("Kit/Shelf", "Board").Stretch(Align.LowerCenter, Board),
                Ui.Row(Apart, [.. board._goods.Select(static good => good.Good)]).Keep(out board._row).At(Align.LowerCenter, 0, Board - 24));
    }

    static SceneObject Good(string picture, string term, Action clicked) => Ui.Picture("Shop/Niche", "Good").Size(Wide, Sign).Room()
        .With(new Button { Clicked = clicked, Feedback = Feedback.Scale }).With(
        Ui.Still(picture).Set<Image>(static image => image.KeepsAspect = true).Size(176, 176).At(Align.MiddleLeft, 36, 14),
        Ui.Term(term, 46, ink: true).Set<Label>(static text => (text.MinSize, text.Wrap) = (30, true)).Fill(222, 18, 92, 10),
        Ui.Still("Sign/Right").Set<Image>(static sign => sign.Color = PanelParts.Soft).Size(48, 48).At(Align.MiddleRight, -40, 4));
}
