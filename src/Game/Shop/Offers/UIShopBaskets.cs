namespace Brindlemoor.Game;

/// <summary>The shelf of baskets that wait for some days, each with its time. It is away while there are none.</summary>
public sealed class UIShopBaskets : UIShopItem
{
    UIButtonItem[] _buttons = [];

    /// <summary>The first village has no shop yet: there they lie beside the village.</summary>
    public static bool IsOpen => Features.IsBuilt(Feature.Shop) && DataManager.Save.Map.Id > 0;

    public static SceneObject Build()
    {
        var shelf = new UIShopBaskets { _buttons = [.. UIButtonPackage.All.Select(static build => build()), UIButtonAds.Build(), UIButtonRemoveAdsInter.Build()] };
        return ShopLayout.Shelf(shelf, ShopStatus.Baskets, "Shop/Offer", new SceneObject("Baskets")
            .With(new RowLayout { Spacing = 40 }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new UIDirectionItem { _items = shelf._buttons }).With([.. shelf._buttons.Select(static button => button.Object)]));
    }

    public override void Init()
    {
        base.Init();
        foreach (var button in _buttons) button.EventShow += Look;
    }

    void Look(bool isShown) => Object.Active = Array.Exists(_buttons, static button => button.IsShow != false);
}
