namespace Brindlemoor.Game;

/// <summary>The first shelf: some gems every day, beside the time machines.</summary>
public sealed class UIDailyBenefit : UIShopItem
{
    const float Far = 0.86f;
    /// <summary>The button that takes all, and how much longer the speech is in which it lies.</summary>
    const float AllWide = 270, AllRoom = AllWide + 4;

    internal SceneObject _gift = null!, _gems = null!, _vip = null!, _all = null!;
    internal Label _txtName = null!, _txtNext = null!, _txtAll = null!;
    internal PriceTag _tag = null!;
    internal ShopKeeper _keeper = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    public override bool HasGift => Save.IsBenefit;
    public override SceneObject? Pick => HasGift ? _gift : null;

    static DaySave Save => DataManager.Save.Day;
    static MaterialData Gems => new() { Type = MaterialType.Gem, Value = DataManager.Live.Config.DailyBenefit_Gem };

    public override void Enter()
    {
        base.Enter();
        _txtName.Text = Localisation.Get("Shop/DailyGems", Gems.Value.Show());
        _tag.Set(Localisation.Get("Shop/Take"), isEnough: true, isFree: true);
        _tick.Action = Look;
        _tick.Register();
        Look();
    }

    public override void Exit()
    {
        _tick.UnRegister();
        base.Exit();
    }

    internal void OnClick()
    {
        Claim();
        Look();
    }

    internal static bool Claim()
    {
        if (!Save.IsBenefit)
        {
            GameScene.Instance?.View<UIToast>()?.ShowI2("Market/NotClaimDailyBenefit");
            return false;
        }
        Save.ClaimBenefit();
        SOLootShow.Instance?.Loot([Gems.ToLootData()], Location.DailyBenefit, "Reward");
        Assets.Get<Event>("evtDailyBenefitClaimed").Raise();
        return true;
    }

    void TakeAll()
    {
        FreeGifts.TakeAll();
        Look();
    }

    void Look()
    {
        var gifts = FreeGifts.Count;
        // What is seen here or on the table below has its own button.
        _all.Active = gifts > 1 || gifts == 1 && !HasGift && !ShopQuestions.HasCrate;
        // What is free is what she speaks of, and not what stands below.
        _keeper.MakeRoom(_all.Active ? AllRoom : 0);
        _txtAll.Text = gifts == 1 ? Localisation.Get("Shop/TakeIt") : Localisation.Get("Shop/TakeAll", gifts);
        // Where signs lead to all that is sold, one leads there, too.
        _vip.Active = Store.IsReady(Products.Vip) && !WidePage.IsWide;
        _txtNext.Text = HasGift ? Localisation.Get("Shop/Daily") : Localisation.Get("Shop/NextDaily", Save.Next.Show());
        _gems.Active = _tag.Object.Active = HasGift;
    }

    public static SceneObject Build()
    {
        var shelf = new UIDailyBenefit();
        SceneObject Told(out Label text) => Ui.Text("", 36, ink: true).Keep(out text).Set<Label>(static text => text.MinSize = 26).Size(164, 52);
        var gift = ShopLayout.Ware("Gift", 5, shelf.OnClick).With(
            // The light that calls lies on the cloth, and not on its keeper's face.
            new SceneObject("Gems").Keep(out shelf._gift).Size(192, 372).At(Align.LowerCenter).With(
                ShopLayout.Label(192, Told(out shelf._txtName), Told(out shelf._txtNext)).Keep(out SceneObject label),
                PriceTag.Build(out shelf._tag, 46, 150).Size(184, 104).At(Align.LowerCenter, 0, 98)));
        var keeper = ShopKeeper.Build(-388, -200, 480, size: 2.6f, hidden: 28, shown: Ui.Still("Material/Gem").Keep(out shelf._gems).Size(104, 104).At(Align.MiddleCenter, -10, 34));
        shelf._keeper = keeper.Get<ShopKeeper>()!;
        var table = new SceneObject("Table").Size(ShopLayout.Width, ShopLayout.Stall + ShopLayout.Unnamed).With(
            Wall(), keeper, ShopLayout.Cloth(far: Far), gift,
            UITimeMachine.Build(out var machines).At(Align.LowerCenter, 126),
            Ui.Button("Green_Small", Ui.Text("", 38).Keep(out shelf._txtAll).Set<Label>(static text => text.MinSize = 26).Fill(16, 12, 16, 6), shelf.TakeAll, AllWide)
                .Named("TakeAll").Keep(out shelf._all));
        // An upright window has the one table, and all of its width for it.
        table.With(new WhenWide(isWide =>
        {
            var (wide, x, aside) = isWide ? (192f, -404f, 0f) : (232f, -482f, 40f);
            gift.At(Align.LowerCenter, x);
            shelf._gift.Size(wide, shelf._gift.Rect.Size.Y);
            label.Size(wide, label.Rect.Size.Y);
            shelf._tag.Object.Size(wide - 8, shelf._tag.Object.Rect.Size.Y);
            keeper.Fill(-aside, 0, aside);
            shelf._all.Size(AllWide, 76).At(Align.UpperCenter, 40 + AllWide / 2 - 14 - aside, -19);
        }));
        return ShopLayout.Shelf(shelf, ShopStatus.DailyBenefit, Behind(table), Vip().Keep(out shelf._vip)).With(machines);
    }

    /// <summary>Where houses don't reach up to the goods, these stand before the boards of a booth, and lamplight lies on all of it.</summary>
    static SceneObject Wall() => Ui.Box("Booth").Set<SceneObject>(static booth => booth.With(Ui.Still("Shop/Wall").At(Align.LowerCenter, 0, ShopLayout.Top - 20)
            .With(Ui.Still("Effect/Glow", "Lamp").Set<Image>(static lamp => lamp.Color = Color.Hex("#FFE08AD0")).Size(620, 620).At(Align.LowerCenter, -404, -120)))
        .With(new WhenWide(isWide => booth.Children[0].Active = !isWide)));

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
