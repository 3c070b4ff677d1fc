/*
 * Builds the shelf of waiting baskets and two lay-outs for shop buttons: Ware, an upright card,
 * and Strip, a wide bar. Build hands Ware to the package buttons, keeps the finished buttons in
 * the shelf and lays their objects out in three columns. After Init the shelf listens to its
 * buttons and shows or hides itself as they do.
 */
namespace Brindlemoor.Game;

/// <summary>The shelf of baskets that wait for some days, each with its time. It is away while there are none.</summary>
public sealed class UIShopBaskets : UIShopItem
{
    static readonly Vector2 Card = new(304, 500);

    UIButtonItem[] _buttons = [];

    /// <summary>The neighbours' other baskets stand on the shelf before it.</summary>
    public static SceneObject Build()
    {
        // The last builder of the list is left out, so the order in UIButtonPackage.All decides
        // which basket is missing here.
        UIButtonItem[] baskets = [.. UIButtonPackage.All(Ware).SkipLast(1).Select(static build => build())];
        var shelf = new UIShopBaskets { _buttons = baskets };
        return ShopLayout.Shelf(shelf, ShopStatus.Baskets, "Shop/Offer", ShopLayout.Cards(3, Card, [.. baskets.Select(static button => button.Object)]).With(new UIDirectionItem { _items = baskets }));
    }

    /// <summary>The ways to days without scenes, along a shelf.</summary>
    internal static SceneObject[] Quiet() => [UIButtonAds.Build(Strip).Object, UIButtonRemoveAdsInter.Build(Strip).Object];

    /// <summary>Here they are goods among others and as large.</summary>
    static UIButtonItem Ware(UIButtonItem button, string picture, string term, string color)
    {
        button._size = Card;
        var card = Ui.Picture("Shop/Niche", "Card").Fill().With(new Button { Clicked = button.OnClick }).With(
            Thing(picture, 160).At(Align.UpperCenter, 0, -16), Ui.Term(term, 32, ink: true).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -168).Size(280, 44));
        // The new object isn't kept in a variable: callers reach it through button.Object once the
        // button is attached to it.
        new SceneObject(button.GetType().Name).Size(Card.X, Card.Y).With(button).With(card);
        // Build passes Ware to package buttons alone; another kind of button would fail at this
        // cast.
        var offer = (UIButtonPackage)button;
        // These two out arguments fill fields of the offer, so the button has its row of loot and
        // its label only after this step.
        card.With(LootRow.Build(out offer._gives, 0.92f, 8).At(Align.UpperCenter, 0, -224),
            Ui.Button("Green_Small", Ui.Text("", 30).Keep<Label>(out offer._txtOpen).Fill(16, 14, 16, 6), button.OnClick, 256).At(Align.LowerCenter, 0, 56));
        return button;
    }

    static UIButtonItem Strip(UIButtonItem button, string picture, string term, string color)
    {
        button._size = new(960, 130);
        new SceneObject(button.GetType().Name).Size(button._size.X, button._size.Y).With(button).With(Ui.Picture("Shop/Niche", "Strip").Fill().With(new Button { Clicked = button.OnClick }).With(
            Ui.Still("Kit/Button_" + color).Size(96, 96).With(Thing(picture, 70).At(Align.MiddleCenter, 0, 4)).At(Align.MiddleLeft, 24),
            Ui.Term(term, 36, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).At(Align.MiddleLeft, 150).Size(500, 60),
            Ui.Button("Yellow_Small", button is UIButtonAds ? "Shop/Choose" : "Shop/VipLook", button.OnClick, 256).At(Align.MiddleRight, -24)));
        return button;
    }

    /// <summary>
    /// The icon lies on top of a button and lets taps through to it. Its box is ten lower than
    /// wide: 160 gives 160 by 150.
    /// </summary>
    static SceneObject Thing(string picture, float size) => Ui.Picture(picture, "Icon").Set<Image>(static icon => (icon.KeepsAspect, icon.TakesTaps) = (true, false)).Size(size, size - 10);

    public override void Init()
    {
        base.Init();
        foreach (var button in _buttons) button.EventShow += Look;
    }

    /// <summary>
    /// The argument tells of one button only, so all are asked again. The shelf stays while at
    /// least one has an IsShow other than false: with false, true, false it is still there.
    /// </summary>
    void Look(bool isShown) => Object.Active = Array.Exists(_buttons, static button => button.IsShow != false);
}
