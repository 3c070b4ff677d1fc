namespace Brindlemoor.Game;

/// <summary>Gives the welcome basket for the first thing that the player takes, when nothing else is being celebrated.</summary>
public sealed class SOFirstPurchase : SOEntity
{
    const float Flight = 2;

    Event evtFirstPurchaseClaimed = null!;
    Event<UIView> evtHideView = null!;
    SOLootSaveFactory _soLootSaveFactory = null!;
    readonly InvokeKey _later = new();

    static FirstPurchaseSave Save => DataManager.Save.FirstPurchase;
    internal static List<LootData> Rewards => DataManager.Base.Package.Dictionary[PackageType.FirstPurchase].Reward;
    /// <summary>Hours without advertisements.</summary>
    internal static int QuietHours => DataManager.Live.Config.FirstPurchase_RemoveAds_Hour;

    /// <summary>One that is still due comes as soon as the player has read what happened meanwhile. In the first village there is enough that is new: there it waits for the next one.</summary>
    public override void Enter()
    {
        base.Enter();
        if (!ShopQuestions.IsOpen) return;
        Hear(EventID.GamePurchaseSuccess, OnTaken);
        if (Save is { IsClaim: true, IsSuccess: false }) _later.Register(Greet, Flight, Segment.RealtimeUpdate);
    }

    public override void Exit()
    {
        _later.UnRegister();
        base.Exit();
    }

    void OnTaken()
    {
        if (Save.IsSuccess) return;
        if (SOLootShow.Instance is { RequireUI: > 0 } || GameScene.Instance?.IsShow<UILoot>() == true) Hear(evtHideView, OnHidden);
        else _later.Register(Give, Flight, Segment.RealtimeUpdate);
    }

    void OnHidden(UIView view)
    {
        if (view is not UILoot) return;
        StopHearing(evtHideView, OnHidden);
        Give();
    }

    void Greet()
    {
        if (GameScene.Instance is { CountPopup: > 0 }) _later.Register(Greet, Flight, Segment.RealtimeUpdate);
        else Give();
    }

    /// <summary>Only the shop may lie right below it, wherever one came from: whatever else is open was opened to be read or to be celebrated. And who returns reads first what happened meanwhile.</summary>
    static bool IsBusy => DataManager.Save.Tutorial.CurTut != 0 || DataManager.Save.Offline.IsReward || GameScene.Instance?.TopPopup is not (null or UIMarket);

    void Give()
    {
        if (Save.IsSuccess) return;
        // A lesson would lie over it and wait for a button below.
        if (IsBusy)
        {
            _later.Register(Give, Flight, Segment.RealtimeUpdate);
            return;
        }
        Save.SetSuccess(true);
        var granted = _soLootSaveFactory.Loot(Rewards, Location.Purchase, "FirstPurchase", true);
        var hours = QuietHours;
        if (hours > 0) DataManager.Save.Ad.SetLastTimeRemainRemoveAdHour(hours);
        evtFirstPurchaseClaimed.Raise();
        GameScene.Instance?.Show<UIRewardFullScreen>()?.Set("First Purchase Bonus", "Congrats on you first purchase. Here are your rewards", granted, hours, null);
    }
}

/// <summary>Groups it, as scenes list managers.</summary>
public sealed class SOFirstPurchaseManager : SOManager;

/// <summary>The shelf that tells of the welcome basket, until it was given.</summary>
public sealed class UIFirstPurchase : UIShopItem
{
    Event evtFirstPurchaseClaimed = null!;
    internal UIReward _reward = null!;
    internal Label _txtWorth = null!, _txtNoAds = null!;

    static FirstPurchaseSave Save => DataManager.Save.FirstPurchase;

    public override void Enter()
    {
        base.Enter();
        Object.Active = !Save.IsSuccess;
        if (Save.IsSuccess) return;
        _reward.Set(SOFirstPurchase.Rewards);
        _txtWorth.Text = string.Format(Localisation.Get("Rewards worth: 500 gems"), DataManager.Live.Config.FirstPurchase_ConsumeValue);
        _txtNoAds.Text = SOFirstPurchase.QuietHours is > 0 and var hours ? Localisation.Get("Remove Ads n Hour", hours) : "";
        Hear(evtFirstPurchaseClaimed, Leave);
    }

    public override void Exit()
    {
        StopHearing(evtFirstPurchaseClaimed, Leave);
        _reward.Clear();
        base.Exit();
    }

    void Leave() => Object.Active = false;

    public static SceneObject Build()
    {
        var shelf = new UIFirstPurchase();
        return ShopLayout.Shelf(shelf, ShopStatus.FirstPurchase, "First Purchase Bonus", ShopLayout.Paper(230).With(
            Ui.Picture("Offer/FirstPurchase").Set<Image>(image => image.KeepsAspect = true).At(Align.MiddleLeft, 26).Size(170, 170),
            Ui.Term("Shop/Basket", 34, ink: true).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).At(Align.UpperLeft, 216, -26).Size(270, 92),
            Quiet().Keep(out shelf._txtNoAds).At(Align.LowerLeft, 216, 64).Size(310, 40),
            Quiet().Keep(out shelf._txtWorth).At(Align.LowerLeft, 216, 24).Size(270, 40),
            LootRow.Build(out shelf._reward, 0.8f, 4, look: LootIcons.Named).At(Align.MiddleRight, -20)));
    }

    static SceneObject Quiet() => Ui.Text("", 28, ink: true).Set<Label>(static text => (text.Color, text.Align, text.MinSize) = (PanelParts.Soft, TextAlign.Start, 22));
}
