namespace Brindlemoor.Game;

/// <summary>The way into the shop, from the second village on.</summary>
public sealed class UIButtonShop : UIButtonItem
{
    public override void OnClick() => UIMarket.Open(MarketStatus.Chest);

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(ShopQuestions.IsOpen);
    }

    public static UIButtonItem Build()
    {
        var button = Kit.Side(new UIButtonShop(), "Sign/Market", "Shop/Button", "Yellow");
        button.Object.Badged(Badges.ShopGifts);
        return button;
    }
}
