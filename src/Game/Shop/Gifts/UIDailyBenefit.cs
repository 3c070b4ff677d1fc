namespace Brindlemoor.Game;

/// <summary>The first shelf: all that costs nothing now, from the day's gems to the neighbours' baskets, taken with one tap.</summary>
public sealed class UIDailyBenefit : UIShopItem
{
    /// <summary>So many stand on the table; the list of what was taken has all.</summary>
    const int Most = 8, Row = 4;
    const float Cell = 165, Wide = 670, Largest = 2.2f, Foot = 42;

    internal UIReward _reward = null!;
    internal UIButtonObtain _obtain = null!;
    internal SceneObject _paper = null!, _vip = null!;
    /// <summary>When the next gift comes, while there is none.</summary>
    internal Label _txtNext = null!;
    /// <summary>Says that somebody comes along with the gifts whom nobody has met yet.</summary>
    internal SceneObject _joins = null!, _today = null!;
    SceneObject _sign = null!;
    UITimeMachine _machines = null!;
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
        _machines = Object.Parent!.GetInChildren<UITimeMachine>(inactive: true)!;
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
        _txtNext.Text = UINewHero.Together(Localisation.Get("Shop/AllTaken", ShopGifts.Next.Show()));
        ShopGift[] gifts = [.. ShopGifts.Ready()];
        var names = string.Join(' ', gifts.Select(static gift => gift.Name));
        if (names == _shown) return;
        _shown = names;
        _obtain.Object.Active = gifts.Length > 0;
        _sign.Active = gifts.Length == 0;
        _machines.StandOn(gifts.Length == 0 ? _paper : null);
        List<LootData> holds = [.. gifts.SelectMany(static gift => gift.Holds).Merge().OrderByDescending(static loot => Newcomer(loot)?.Entity.Rarity)
            .ThenByDescending(static loot => loot.Data is MaterialData { Type: MaterialType.Gem }).Take(Most)];
        _reward.Set(holds);
        var columns = Math.Max(1, holds.Count > Row ? (holds.Count + 1) / 2 : holds.Count);
        _reward.Object.Get<GridLayout>()!.Columns = columns;
        var size = Math.Min(Largest, Wide / (columns * Cell));
        _reward.Transform.LocalScale = new Vector3(size);
        _reward.Object.At(Align.LowerCenter, 160, ShopLayout.Top - 20 - size * Foot);
        foreach (var one in _reward.ListItems)
            if (one.Shown is { Value: 1 })
            {
                one.SetValue("");
                one.SetAmount("");
            }
        _obtain.Term = holds.Count == 1 ? "Package/Take" : "Shop/TakeAll";
        foreach (var hero in _reward.ListItems.OfType<UIHeroFragmentItem>()) hero.KeepSecretUntilMet();
        _joins.Active = holds.Count > 0 && Newcomer(holds[0]) is not null;
        _today.Active = holds.Count > 0 && !_joins.Active;
        _obtain.Refresh();
    }

    /// <summary>The hero whom the first of these pieces would bring.</summary>
    static HeroSave? Newcomer(LootData loot) => loot.Data is HeroFragmentData { IsRandom: false } pieces && DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(pieces.Hero) is { IsCollected: false, Entity.Craft: 0 } hero ? hero : null;

    public static SceneObject Build()
    {
        var shelf = new UIDailyBenefit();
        var things = LootRow.Grid(out shelf._reward, Row, 0).Set<GridLayout>(static grid => (grid.Cell, grid.CentresLastRow) = (new(Cell, Cell), true));
        shelf._reward.lstLootItem = LootIcons.Wares;
        var table = new SceneObject("Gifts").Size(ShopLayout.Width, ShopLayout.Stall + ShopLayout.Unnamed).Room().Keep(out shelf._paper).With(
            ShopKeeper.Build(-384, 150, 600), ShopLayout.Cloth(), things,
            Ui.Term("Shop/Today", 46).Keep(out shelf._today).Set<Label>(static text => text.MinSize = 30).At(Align.LowerCenter, 0, 276).Size(880, 60),
            Ui.Term("Shop/Joins", 46).Keep(out shelf._joins).Set<Label>(static text => text.MinSize = 30).At(Align.LowerCenter, 0, 276).Size(880, 60),
            Ui.Still("Shop/Board", "Next").Keep(out shelf._sign).Size(190, 176).At(Align.LowerCenter, -404, 170)
                .With(Ui.Text("", 28).Keep(out shelf._txtNext).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)).Fill(14, 14, 14, 14)),
            Kit.Obtain(out shelf._obtain, 560, "Green_Large").At(Align.LowerCenter, 0, 130));
        return ShopLayout.Shelf(shelf, ShopStatus.DailyBenefit, table, Vip().Keep(out shelf._vip));
    }

    /// <summary>It is explained where it lies.</summary>
    static SceneObject Vip() => ShopLayout.Paper(130, "VipIsFree").With(
        Ui.Picture("Shop/Vip").Size(96, 96).At(Align.MiddleLeft, 30),
        Ui.Term("Shop/VipReady", 36, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 26)).At(Align.MiddleLeft, 150).Size(520, 90),
        Ui.Button("Blue_Small", "Shop/VipLook", static () => UIMarket.Open(MarketStatus.Privilege, ShopStatus.Vip), 240).At(Align.MiddleRight, -28));
}
