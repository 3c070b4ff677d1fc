namespace Brindlemoor.Game;

/// <summary>The shelf of baskets that wait for some days, each with its time. It is away while there are none.</summary>
public sealed class UIShopBaskets : UIShopItem
{
    static readonly Vector2 Card = new(304, 404);

    UIButtonItem[] _buttons = [];

    /// <summary>The first village has no shop yet: there they lie beside the village.</summary>
    public static bool IsOpen => Features.IsBuilt(Feature.Shop) && DataManager.Save.Map.Id > 0;

    public static SceneObject Build()
    {
        var shelf = new UIShopBaskets { _buttons = [.. UIButtonPackage.All(Ware).Select(static build => build()), UIButtonAds.Build(Ware), UIButtonRemoveAdsInter.Build(Ware)] };
        return ShopLayout.Shelf(shelf, ShopStatus.Baskets, "Shop/Offer", ShopLayout.Cards(3, Card, [.. shelf._buttons.Select(static button => button.Object)]).With(new UIDirectionItem { _items = shelf._buttons }));
    }

    /// <summary>Here they are goods among others and as large.</summary>
    static UIButtonItem Ware(UIButtonItem button, string picture, string term, string color)
    {
        button._size = Card;
        // Signs are white and need a ground.
        var ground = picture.StartsWith("Sign/", StringComparison.Ordinal) ? "Kit/Button_Blue" : null;
        new SceneObject(button.GetType().Name).Size(Card.X, Card.Y).With(button).With(Ui.Picture("Kit/Panel", "Card").Fill().With(new Button { Clicked = button.OnClick }).With(
            ground is null ? Thing(picture, 190).At(Align.UpperCenter, 0, -22) : Ui.Picture(ground).Set<Image>(static image => image.TakesTaps = false).Size(160, 160).With(Thing(picture, 110).At(Align.MiddleCenter, 0, 6)).At(Align.UpperCenter, 0, -32),
            Ui.Term(term, 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).At(Align.LowerCenter, 0, 118).Size(280, 76),
            Ui.Button("Green_Small", "Shop/Open", button.OnClick, 256).At(Align.LowerCenter, 0, 38)));
        return button;
    }

    static SceneObject Thing(string picture, float size) => Ui.Picture(picture, "Icon").Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).Size(size, size - 10);

    public override void Init()
    {
        base.Init();
        foreach (var button in _buttons) button.EventShow += Look;
    }

    void Look(bool isShown) => Object.Active = Array.Exists(_buttons, static button => button.IsShow != false);
}
