namespace Brindlemoor.Game;

/// <summary>Along the lower edge of a wide shop stands something of all that is sold farther down or on another page. A tap leads there.</summary>
sealed class ShopBoard : MonoEntity
{
    const float Board = 84, Thing = 196, Wide = 330, Apart = 50, Posts = 90;

    readonly List<(SceneObject Good, MarketStatus Page, ShopStatus Shelf)> _goods = [];
    UIMarketTabView _page = null!;
    SceneObject _row = null!;

    /// <summary>Some shelves come and go while one looks. All that are there have room.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        var shop = _page.GetInParent<UIMarketNavigation>()!;
        var count = 0;
        foreach (var (good, page, shelf) in _goods)
            if (good.Active = shop.Contains(page) && IsThere(shop.GetView<UIMarketTabView>(page)!, shelf)) count++;
        _row.Transform.LocalScale = new Vector3(Math.Min(1, (Object.Rect.Size.X - Posts) / (count * (Wide + Apart))));
    }

    /// <summary>The things are as large as there is room for.</summary>
    /// <param name="room">From the window's lower edge to what is sold above them.</param>
    internal void Fit(float room)
    {
        var thing = Math.Min(Thing, room - Board);
        foreach (var (good, _, _) in _goods) good.Children[0].Size(thing, thing);
    }

    /// <summary>A page that nobody has opened yet has all its shelves.</summary>
    static bool IsThere(UIMarketTabView page, ShopStatus shelf) => page.DicItem.Count == 0 || page.DicItem.TryGetValue(shelf, out var found) && found.Object.Active;

    /// <param name="first">What is in sight already.</param>
    internal static SceneObject Build(UIMarketTabView page, ShopStatus first)
    {
        var board = new ShopBoard { _page = page };
        (MarketStatus Page, ShopStatus Shelf, string Picture, string Term)[] goods =
        [
            (MarketStatus.Chest, ShopStatus.Chest, "Chest/Rare", "Shop/Chests"), (MarketStatus.Chest, ShopStatus.TimeMachine, "TimeMachine/1", "Shop/TimeMachines"),
            (MarketStatus.Chest, ShopStatus.Package, "Offer/Basket", "Shop/Neighbours"), (MarketStatus.Chest, ShopStatus.GemPack, "GemPack/3", "Market/GemPack"),
            (MarketStatus.GearBox, ShopStatus.GearBox, "Gear/5", "Market/GearBox"), (MarketStatus.GearBox, ShopStatus.GearCoins, "Material/GearCoin", "Gear/Merge"),
            (MarketStatus.Privilege, ShopStatus.Vip, "Shop/Vip", "Shop/Vip"), (MarketStatus.Privilege, ShopStatus.RemoveAd, "Shop/QuietWeek", "Ads/Quiet"),
        ];
        foreach (var (place, shelf, picture, term) in goods)
            if (shelf != first && (shelf != ShopStatus.GearCoins || page._status == place)) board._goods.Add((Good(picture, term, () => UIMarket.Open(place, shelf)), place, shelf));
        return Ui.Box("More", board).Stretch(Align.LowerCenter, Board + Thing).With(Ui.Still("Kit/Shelf", "Board").Stretch(Align.LowerCenter, Board), Ui.Row(Apart, [.. board._goods.Select(static good => good.Good)]).Keep(out board._row).At(Align.LowerCenter));
    }

    static SceneObject Good(string picture, string term, Action clicked) => new SceneObject("Good").Size(Wide, Board + Thing).Room().With(new Image { Color = Color.Clear }, new Button { Clicked = clicked, Feedback = Feedback.Scale }).With(
        Ui.Still(picture).Set<Image>(static image => image.KeepsAspect = true).Size(Thing, Thing).At(Align.LowerCenter, 0, Board - 10),
        Ui.Term(term, 38).Set<Label>(static text => text.MinSize = 26).At(Align.LowerCenter, 0, 14).Size(Wide - 12, 52));
}
