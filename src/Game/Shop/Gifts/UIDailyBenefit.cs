namespace Brindlemoor.Game;

/// <summary>The first shelf: all that costs nothing now, from the day's gems to the neighbours' baskets, taken with one tap.</summary>
public sealed class UIDailyBenefit : UIShopItem
{
    const int Columns = 6, Most = 2 * Columns;
    const float Wide = 900, Sight = 330, Small = 0.86f;
    /// <summary>So few stand large in the picture itself, between those who have brought them; a cart of them would promise more.</summary>
    const int Few = 3;
    const float Large = 1.35f;

    internal UIReward _reward = null!;
    /// <summary>The cart on which they have come.</summary>
    internal SceneObject _cart = null!;
    SceneObject _load = null!, _goods = null!, _shine = null!;
    LayoutElement _room = null!;
    internal UIButtonObtain _obtain = null!;
    internal SceneObject _paper = null!, _vip = null!;
    /// <summary>When the next gift comes, while there is none.</summary>
    internal Label _txtNext = null!;
    /// <summary>Says that somebody comes along with the gifts whom nobody has met yet.</summary>
    internal SceneObject _joins = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    /// <summary>What lies there, by name.</summary>
    string _shown = "";

    public override bool HasGift => ShopGifts.Ready().Any();
    public override SceneObject? Pick => HasGift ? _paper : null;

    static DaySave Save => DataManager.Save.Day;
    internal static LootData Gems => new MaterialData { Type = MaterialType.Gem, Value = DataManager.Live.Config.DailyBenefit_Gem }.ToLootData();

    public override void Init()
    {
        base.Init();
        _obtain.Taken = Look;
        _obtain.Set(() => HasGift ? TimeSpan.Zero : ShopGifts.Next, TakeAll);
    }

    public override void Enter()
    {
        base.Enter();
        _shown = "?";
        _tick.Action = Look;
        _tick.Register();
        Look();
    }

    public override void Exit()
    {
        _tick.UnRegister();
        _reward.Clear();
        base.Exit();
    }

    /// <summary>The day's gems.</summary>
    internal static void Claim()
    {
        Save.ClaimBenefit();
        SOLootShow.Instance?.Loot([Gems], Location.DailyBenefit, "Reward");
        Assets.Get<Event>("evtDailyBenefitClaimed").Raise();
    }

    static bool TakeAll()
    {
        if (ShopGifts.TakeAll()) return true;
        GameScene.Instance?.View<UIToast>()?.ShowI2("Market/NotClaimDailyBenefit");
        return false;
    }

    /// <summary>Something can be taken elsewhere in the shop too, and a chest fills while one looks.</summary>
    void Look()
    {
        _vip.Active = Store.IsReady(Products.Vip);
        _txtNext.Text = Localisation.Get("Shop/AllTaken", ShopGifts.Next.Show());
        ShopGift[] gifts = [.. ShopGifts.Ready()];
        var names = string.Join(' ', gifts.Select(static gift => gift.Name));
        if (names == _shown) return;
        _shown = names;
        _cart.Active = _obtain.Object.Active = gifts.Length > 0;
        _txtNext.Object.Active = gifts.Length == 0;
        List<LootData> holds = [.. gifts.SelectMany(static gift => gift.Holds).Merge().OrderByDescending(static loot => Newcomer(loot)?.Entity.Rarity)
            .ThenByDescending(static loot => loot.Data is MaterialData { Type: MaterialType.Gem }).Take(Most)];
        _reward.Set(holds);
        var isFew = holds.Count <= Few;
        (_load.Active, _shine.Active, _room.Object.Active) = (!isFew, isFew, !isFew && holds.Count > 0);
        _goods.SetParent(isFew ? _shine : _room.Object, keepWorld: false);
        _goods.Transform.LocalScale = isFew ? new(Large, Large, 1) : new(Small, Small, 1);
        _obtain.Term = holds.Count == 1 ? "Package/Take" : "Shop/TakeAll";
        _room.PreferredHeight = (holds.Count + Columns - 1) / Columns * 146 * Small;
        foreach (var hero in _reward.ListItems.OfType<UIHeroFragmentItem>()) hero.KeepSecretUntilMet();
        _joins.Active = holds.Count > 0 && Newcomer(holds[0]) is not null;
        _obtain.Refresh();
    }

    /// <summary>The hero whom the first of these pieces would bring.</summary>
    static HeroSave? Newcomer(LootData loot) => loot.Data is HeroFragmentData { IsRandom: false } pieces && DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(pieces.Hero) is { IsCollected: false, Entity.Craft: 0 } hero ? hero : null;

    public static SceneObject Build()
    {
        var shelf = new UIDailyBenefit();
        var goods = LootRow.Grid(out shelf._reward, Columns, 0).Set<GridLayout>(static grid => (grid.Cell, grid.CentresLastRow) = (new(146, 146), true));
        shelf._goods = goods;
        var room = new SceneObject("Gifts").With(shelf._room = new LayoutElement { PreferredWidth = Wide }).With(goods.At(Align.MiddleCenter));
        var cart = Vignette.Build(Wide, Sight, Vignette.Villager("1.2", "Cheer", -1.5f, -330), Ui.Picture("Visit/Cart").Set<Image>(static cart => (cart.KeepsAspect, cart.TakesTaps) = (true, false)).Size(450, 290).At(Align.LowerCenter, 0, Vignette.Ground - 24).Keep(out shelf._load),
                Ui.Still("Kit/Shine").Set<Image>(static light => light.Color = Color.Hex("#FFE9A0")).Size(460, 460).At(Align.MiddleCenter).Keep(out shelf._shine), Vignette.Villager("0.3", "Cheer", 1.5f, 340))
            .Room(Wide, Sight).Keep(out shelf._cart);
        var paper = Ui.Picture("Shop/Niche", "Gifts").Size(960, 300).With(new ColumnLayout { Spacing = 16, Align = Align.UpperCenter, Padding = new(20, 34, 20, 30) }, new LayoutElement { PreferredWidth = 960 }).Keep(out shelf._paper).With(
            Ui.Term("Shop/Joins", 44, ink: true).Keep(out shelf._joins).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Better, 30)).Room(880, 56),
            // However many things it brings, the button lies below the cart.
            cart, Ui.Text("", 34, ink: true).Keep(out shelf._txtNext).Room(880, 60)
                .With(Ui.Picture("Sign/Check").Set<Image>(static sign => sign.Color = PanelParts.Better).Size(64, 64).At(Align.MiddleLeft, 10)),
            Kit.Obtain(out shelf._obtain, 560, "Green_Large"), room);
        return ShopLayout.Shelf(shelf, ShopStatus.DailyBenefit, "Shop/Today", paper, Vip().Keep(out shelf._vip));
    }

    /// <summary>It is explained where it lies.</summary>
    static SceneObject Vip() => ShopLayout.Paper(130, "VipIsFree").With(
        Ui.Picture("Shop/Vip").Size(96, 96).At(Align.MiddleLeft, 30),
        Ui.Term("Shop/VipReady", 36, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).At(Align.MiddleLeft, 150).Size(520, 90),
        Ui.Button("Blue_Small", "Shop/VipLook", static () => UIMarket.Open(MarketStatus.Privilege, ShopStatus.Vip), 240).At(Align.MiddleRight, -28));
}
