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

    /// <summary>One that was still due when the game ended comes at once.</summary>
    public override void Enter()
    {
        base.Enter();
        Hear(EventID.GamePurchaseSuccess, OnTaken);
        if (Save is { IsClaim: true, IsSuccess: false }) Give();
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

    void Give()
    {
        if (Save.IsSuccess) return;
        // A lesson would lie over it and wait for a button below.
        if (DataManager.Save.Tutorial.CurTut != 0)
        {
            _later.Register(Give, Flight, Segment.RealtimeUpdate);
            return;
        }
        Save.SetSuccess(true);
        var granted = _soLootSaveFactory.Loot(Rewards, Location.Purchase, "FirstPurchase", true);
        var hours = DataManager.Live.Config.FirstPurchase_RemoveAds_Hour;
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
    internal UIButtonObtain _obtain = null!;

    static FirstPurchaseSave Save => DataManager.Save.FirstPurchase;

    public override void Enter()
    {
        base.Enter();
        Object.Active = !Save.IsSuccess;
        if (Save.IsSuccess) return;
        var config = DataManager.Live.Config;
        _reward.Set(SOFirstPurchase.Rewards);
        // It comes with the first thing that is taken: here with a pack of gems.
        if (DataManager.Base.GemPack.Dictionary.Values.OrderBy(static pack => Store.Wait(pack.ProductId)).FirstOrDefault() is { } pack) _obtain.Set(pack.ProductId);
        _txtWorth.Text = string.Format(Localisation.Get("Rewards worth: 500 gems"), config.FirstPurchase_ConsumeValue);
        _txtNoAds.Text = config.FirstPurchase_RemoveAds_Hour > 0 ? Localisation.Get("Remove Ads n Hour", config.FirstPurchase_RemoveAds_Hour) : "";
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
        return ShopLayout.Shelf(shelf, ShopStatus.FirstPurchase, "First Purchase Bonus", Ui.Picture("Kit/Panel").Size(960, 370).With(new LayoutElement { PreferredWidth = 960, PreferredHeight = 370 }).With(
            Ui.Picture("Offer/FirstPurchase").Set<Image>(image => image.KeepsAspect = true).At(Align.MiddleLeft, 30).Size(250, 250),
            Ui.Term("Shop/Basket", 34, ink: true).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 26, TextAlign.Start)).At(Align.UpperLeft, 300, -16).Size(630, 60),
            Ui.Picture("Kit/Well").Size(640, 150).With(LootRow.Build(out shelf._reward, 0.78f, 10, look: LootIcons.Named).At(Align.MiddleCenter)).At(Align.UpperLeft, 290, -80),
            Kit.Obtain(out shelf._obtain, 300).At(Align.LowerRight, -36, 24),
            Quiet().Keep(out shelf._txtNoAds).At(Align.LowerLeft, 300, 70).Size(300, 42),
            Quiet().Keep(out shelf._txtWorth).At(Align.LowerLeft, 300, 28).Size(300, 42)));
    }

    static SceneObject Quiet() => Ui.Text("", 28, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft);
}
