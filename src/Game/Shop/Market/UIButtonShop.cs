/*
 * Builds a side button that opens the shop at its chest page, and keeps one announcement from
 * construction until the button is destroyed.
 */
namespace Brindlemoor.Game;

/// <summary>The way into the shop, from the second village on.</summary>
public sealed class UIButtonShop : UIButtonItem
{
    readonly Announcement _announcement;

    public UIButtonShop() => _announcement = new(this, "SHOP");

    public override void OnClick()
    {
        _announcement.Find();
        UIMarket.Open(MarketStatus.Chest);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Show(ShopQuestions.IsOpen);
        // The announcement is queued from the lesson's completion callback, so starting the button
        // doesn't itself queue it.
        TutorialManager.Instance.RegisterComplete(Lesson.ShopOpens, () => _announcement.Queue());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _announcement.End();
    }

    public static UIButtonItem Build()
    {
        var button = Kit.Side(new UIButtonShop(), "Sign/Market", "Shop/Button", "Yellow");
        button.Object.Badged(Badges.ShopGifts);
        return button;
    }
}
