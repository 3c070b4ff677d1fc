namespace Brindlemoor.Game;

/// <summary>The first shelf: some gems every day.</summary>
public sealed class UIDailyBenefit : UIShopItem
{
    const float Near = 1.6f, Far = 0.8f;

    internal UIReward _reward = null!;
    internal UIButtonObtain _obtain = null!;
    internal SceneObject _paper = null!, _vip = null!;
    /// <summary>When there are new ones.</summary>
    internal Label _txtNext = null!;
    SceneObject _sign = null!;
    UITimeMachine _machines = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    public override bool HasGift => Save.IsBenefit;
    public override SceneObject? Pick => HasGift ? _paper : null;

    static DaySave Save => DataManager.Save.Day;
    static LootData Gems => new MaterialData { Type = MaterialType.Gem, Value = DataManager.Live.Config.DailyBenefit_Gem }.ToLootData();

    public override void Init()
    {
        base.Init();
        _machines = Object.Parent!.GetInChildren<UITimeMachine>(inactive: true)!;
        _reward.Set([Gems]);
        _obtain.Taken = Look;
        _obtain.Set(static () => Save.IsBenefit ? TimeSpan.Zero : Save.Next, Claim);
    }

    public override void Enter()
    {
        base.Enter();
        _tick.Action = Look;
        _tick.Register();
        Look();
    }

    public override void Exit()
    {
        _tick.UnRegister();
        base.Exit();
    }

    internal static bool Claim()
    {
        if (!Save.IsBenefit)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Market/NotClaimDailyBenefit");
            return false;
        }
        Save.ClaimBenefit();
        SOLootShow.Instance?.Loot([Gems], Location.DailyBenefit, "Reward");
        Assets.Get<Event>("evtDailyBenefitClaimed").Raise();
        return true;
    }

    void Look()
    {
        _vip.Active = Store.IsReady(Products.Vip);
        _txtNext.Text = Localisation.Get("Shop/NextDaily", Save.Next.Show()).KeepLastWordsTogether();
        _reward.Object.Active = _obtain.Object.Active = HasGift;
        _sign.Active = !HasGift;
        _machines.StandOn(HasGift ? null : _paper);
    }

    public static SceneObject Build()
    {
        var shelf = new UIDailyBenefit();
        var things = LootRow.Build(out shelf._reward, Near, 0, look: LootIcons.Wares).At(Align.LowerCenter, 0, ShopLayout.Top - 6 - Near * LootIcons.WareFoot);
        var table = new SceneObject("Gifts").Size(ShopLayout.Width, ShopLayout.Stall + ShopLayout.Unnamed).Keep(out shelf._paper).With(
            ShopKeeper.Build(-384, -235, 500), ShopLayout.Cloth(far: Far), things,
            Ui.Still("Shop/Niche", "Next").Keep(out shelf._sign).Size(190, 158).At(Align.LowerCenter, -404, 214)
                .With(Ui.Text("", 36, ink: true).Keep(out shelf._txtNext).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 24)).Fill(14, 14, 14, 18)),
            Kit.Obtain(out shelf._obtain, 900, "Green_Large").At(Align.LowerCenter, 0, 76));
        return ShopLayout.Shelf(shelf, ShopStatus.DailyBenefit, Behind(table), Vip().Keep(out shelf._vip));
    }

    /// <summary>In an upright window the table stands behind those below it, so that more of the shop is seen at once.</summary>
    static SceneObject Behind(SceneObject table)
    {
        var place = new SceneObject("Behind").Room(ShopLayout.Width, table.Rect.Size.Y).With(table.At(Align.LowerCenter));
        return place.With(new WhenWide(isWide =>
        {
            var size = isWide ? 1 : Far;
            table.Transform.LocalScale = new(size, size, 1);
            place.Size(ShopLayout.Width, size * table.Rect.Size.Y).Set<LayoutElement>(room => room.PreferredHeight = place.Rect.Size.Y);
        }));
    }

    /// <summary>It is explained where it lies.</summary>
    static SceneObject Vip() => ShopLayout.Paper(130, "VipIsFree").With(
        Ui.Picture("Shop/Vip").Size(96, 96).At(Align.MiddleLeft, 30),
        Ui.Term("Shop/VipReady", 36, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).At(Align.MiddleLeft, 150).Size(520, 90),
        Ui.Button("Blue_Small", "Shop/VipLook", static () => UIMarket.Open(MarketStatus.Privilege, ShopStatus.Vip), 240).At(Align.MiddleRight, -28));
}
