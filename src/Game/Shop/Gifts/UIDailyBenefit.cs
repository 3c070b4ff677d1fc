namespace Brindlemoor.Game;

/// <summary>The first shelf: all that costs nothing now, from the day's gems to the neighbours' baskets, taken with one tap.</summary>
public sealed class UIDailyBenefit : UIShopItem
{
    /// <summary>So many stand on the table; the list of what was taken has all.</summary>
    const int Most = 3;
    const float Wide = 740, Largest = 1.6f;
    /// <summary>From the table's middle to its keeper.</summary>
    const float Free = 250;
    const float Far = 0.8f;

    internal UIReward _reward = null!;
    internal UIButtonObtain _obtain = null!;
    internal SceneObject _paper = null!, _vip = null!;
    /// <summary>When the next gift comes, while there is none.</summary>
    internal Label _txtNext = null!;
    SceneObject _sign = null!;
    UITimeMachine _machines = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    bool _joins;
    /// <summary>What lies there, by name.</summary>
    string _shown = "";

    public override bool HasGift => ShopGifts.Ready().Any(static gift => !gift.IsChest);
    public override SceneObject? Pick => HasGift ? _paper : null;
    /// <summary>Somebody comes along with the gifts whom nobody has met yet.</summary>
    public override string? Reason => _joins ? Localisation.Get("Shop/Joins") : null;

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
        _txtNext.Text = Localisation.Get("Shop/AllTaken", ShopGifts.Next.Show()).KeepLastWordsTogether();
        ShopGift[] gifts = [.. ShopGifts.Ready()];
        var names = string.Join(' ', gifts.Select(static gift => gift.Name));
        if (names == _shown) return;
        _shown = names;
        // A chest stands on the next table, and is taken along with the others.
        var own = gifts.Where(static gift => !gift.IsChest).ToList();
        _obtain.Object.Active = own.Count > 0;
        _sign.Active = gifts.Length == 0;
        _machines.StandOn(own.Count == 0 ? _paper : null);
        List<LootData> holds = [.. own.SelectMany(static gift => gift.Holds).Merge().OrderByDescending(static loot => Newcomer(loot.Data)?.Entity.Rarity)
            .ThenByDescending(static loot => loot.Data is MaterialData { Type: MaterialType.Gem })];
        _joins = holds.Count > 0 && Newcomer(holds[0].Data) is not null;
        _reward.Set(holds.Take(Most));
        var size = Math.Min(Largest, Wide / (Math.Max(1, _reward.ListItems.Count) * LootIcons.WareWidth));
        _reward.Transform.LocalScale = new Vector3(size);
        _reward.Object.At(Align.LowerCenter, Math.Max(0, size * _reward.ListItems.Count * LootIcons.WareWidth / 2 - Free), ShopLayout.Top - 6 - size * LootIcons.WareFoot);
        foreach (var one in _reward.ListItems)
            if (one.Shown is { Value: 1 })
            {
                one.SetValue("");
                one.SetAmount("");
            }
        _obtain.Term = holds.Count == 1 && own.Count == gifts.Length ? "Package/Take" : "Shop/TakeAll";
        foreach (var hero in _reward.ListItems.OfType<UIHeroFragmentItem>()) hero.KeepSecretUntilMet();
        _obtain.Refresh();
    }

    /// <summary>The hero whom the first of these pieces would bring.</summary>
    static HeroSave? Newcomer(BaseLootData? loot) => loot is HeroFragmentData { IsRandom: false } pieces && DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(pieces.Hero) is { IsCollected: false, Entity.Craft: 0 } hero ? hero : null;

    public static SceneObject Build()
    {
        var shelf = new UIDailyBenefit();
        var things = LootRow.Build(out shelf._reward, spacing: 0, look: LootIcons.Wares);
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
