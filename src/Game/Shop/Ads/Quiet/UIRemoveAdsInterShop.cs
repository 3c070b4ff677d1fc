namespace Brindlemoor.Game;

/// <summary>The way out of scenes that come by themselves. It is there from the first of them until it was taken, and only where the server lets them come.</summary>
static class InterOffer
{
    public static bool IsOpen => SOAdInterAutoOcean.IsOn && DataManager.Save.Ad is { IsShowInter: true, IsFirstShowInter: true };
}

/// <summary>Leads there from the main screen.</summary>
public sealed class UIButtonRemoveAdsInter : UIButtonItem
{
    Event _evtAdRemoveInterFirstActive = null!;

    public static UIButtonItem Build(ButtonFace face) => face(new UIButtonRemoveAdsInter(), "Sign/Ad", "AdsInter/Title");

    public override void OnClick() => GameScene.Instance?.Show<UIRemoveAdsInter>();

    protected override void OnStarted()
    {
        base.OnStarted();
        Look();
        Lasting.Hear(_evtAdRemoveInterFirstActive, Look);
        Lasting.Hear(EventID.RemoveAdInterstitial, Look);
    }

    void Look() => Show(InterOffer.IsOpen);
}

/// <summary>The same on a shelf.</summary>
public sealed class UIRemoveAdsInterShop : UIShopItem
{
    SOAdRemoveInterReward _bonus = null!;
    Event _evtAdRemoveInterFirstActive = null!;
    internal UIReward _reward = null!;
    internal UIButtonObtain _obtain = null!;

    public override void Enter()
    {
        base.Enter();
        _reward.Set(_bonus.LootRewards.Clone());
        _obtain.Set(Products.RemoveAdInter);
        Lasting.Hear(_evtAdRemoveInterFirstActive, Look);
        Lasting.Hear(EventID.RemoveAdInterstitial, Look);
        Look();
    }

    public override void Exit()
    {
        Lasting.End(_evtAdRemoveInterFirstActive, (Action)Look);
        Lasting.End(EventID.RemoveAdInterstitial, (Action)Look);
        base.Exit();
    }

    void Look() => Object.Active = InterOffer.IsOpen;

    public static SceneObject Build()
    {
        var shelf = new UIRemoveAdsInterShop();
        return ShopLayout.Shelf(shelf, ShopStatus.RemoveAdInter, "AdsInter/Title",
            ShopLayout.Strip("Shop/QuietMonth", "AdsInter/Desc", LootRow.Build(out shelf._reward, 0.9f), Kit.Obtain(out shelf._obtain)));
    }
}
