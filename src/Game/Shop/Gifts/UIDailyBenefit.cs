namespace Brindlemoor.Game;

/// <summary>The first shelf: all that costs nothing now, from the day's gems to the neighbours' baskets, taken with one tap.</summary>
public sealed class UIDailyBenefit : UIShopItem
{
    const int Columns = 5, Best = 3, Most = Best + Columns;
    const float Large = 1.5f;

    internal UIReward _reward = null!;
    /// <summary>The finest gifts have room for themselves.</summary>
    internal SceneObject[] _best = [];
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
        _obtain.Term = "Shop/TakeAll";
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
        _best[0].Parent!.Active = _obtain.Object.Active = gifts.Length > 0;
        _txtNext.Object.Active = gifts.Length == 0;
        List<LootData> holds = [.. gifts.SelectMany(static gift => gift.Holds).Merge().OrderByDescending(static loot => Newcomer(loot)?.Entity.Rarity)
            .ThenByDescending(static loot => loot.Data is MaterialData { Type: MaterialType.Gem }).Take(Most)];
        _reward.Set(holds);
        for (var i = 0; i < Best; i++) _best[i].Active = i < holds.Count;
        _reward.Object.Active = holds.Count > Best;
        foreach (var hero in _reward.ListItems.OfType<UIHeroFragmentItem>()) hero.KeepSecretUntilMet();
        _joins.Active = holds.Count > 0 && Newcomer(holds[0]) is not null;
        _obtain.Refresh();
    }

    /// <summary>The hero whom the first of these pieces would bring.</summary>
    static HeroSave? Newcomer(LootData loot) => loot.Data is HeroFragmentData { IsRandom: false } pieces && DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(pieces.Hero) is { IsCollected: false, Entity.Craft: 0 } hero ? hero : null;

    public static SceneObject Build()
    {
        var shelf = new UIDailyBenefit();
        var goods = LootRow.Grid(out shelf._reward, Columns, 6).Set<UIReward>(static gifts => gifts.lstLootItem = LootIcons.Named).Set<GridLayout>(static grid => (grid.Cell, grid.CentresLastRow) = (new(176, 204), true));
        SceneObject Place() => new SceneObject("Best").With(new LayoutElement { PreferredWidth = 176 * Large, PreferredHeight = 184 * Large }).With(new SceneObject("Gift").Size(10, 10).At(Align.MiddleCenter).Set<SceneObject>(static gift => gift.Transform.LocalScale = new Vector3(Large)));
        shelf._best = [Place(), Place(), Place()];
        shelf._reward._positions = [.. shelf._best.Select(static place => place.Children[0])];
        var paper = Ui.Picture("Shop/Niche", "Gifts").Size(960, 300).With(new ColumnLayout { Spacing = 16, Align = Align.UpperCenter, Padding = new(20, 34, 20, 30) }, new LayoutElement { PreferredWidth = 960 }).Keep(out shelf._paper).With(
            Ui.Term("Shop/Joins", 44, ink: true).Keep(out shelf._joins).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Better, 30)).With(new LayoutElement { PreferredWidth = 880, PreferredHeight = 56 }),
            Ui.Row(10, shelf._best), goods, Ui.Text("", 34, ink: true).Keep(out shelf._txtNext).With(new LayoutElement { PreferredWidth = 880, PreferredHeight = 60 })
                .With(Ui.Picture("Sign/Check").Set<Image>(static sign => sign.Color = PanelParts.Better).Size(64, 64).At(Align.MiddleLeft, 10)),
            Kit.Obtain(out shelf._obtain, 880, "Green_Large"));
        return ShopLayout.Shelf(shelf, ShopStatus.DailyBenefit, "Shop/Today", paper, Vip().Keep(out shelf._vip));
    }

    /// <summary>It is explained where it lies.</summary>
    static SceneObject Vip() => ShopLayout.Paper(130, "VipIsFree").With(
        Ui.Picture("Shop/Vip").Size(96, 96).At(Align.MiddleLeft, 30),
        Ui.Term("Shop/VipReady", 36, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).At(Align.MiddleLeft, 150).Size(520, 90),
        Ui.Button("Blue_Small", "Shop/VipLook", static () => UIMarket.Open(MarketStatus.Privilege, ShopStatus.Vip), 240).At(Align.MiddleRight, -28));
}
