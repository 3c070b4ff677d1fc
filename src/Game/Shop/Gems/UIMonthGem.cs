/*
 * Sells the gem card and, while one runs, pays its daily gems from the same button. The save
 * decides which: Refresh reads it and ties the button either to the product or to TryClaim. A
 * change to the card or a new day leads back to Refresh, while a claim redraws the button alone.
 * FreeGifts calls Claim directly, past the check in TryClaim. SOGemMonthDuration hands the card's
 * end to its base class, together with the event ChangeGemMonth.
 */
namespace Brindlemoor.Game;

/// <summary>The card that pays gems at once, and some each day of a month.</summary>
public sealed partial class UIMonthGem : UIShopItem
{
    Event _evtNextDay = null!, evtClaimDailyMonthGem = null!;
    internal UIReward _once = null!, _daily = null!;
    internal Label _txtTotal = null!, _txtDuration = null!;
    internal UIButtonObtain _obtain = null!;
    internal UITimeRemaining _time = null!;

    static GemMonthSave Save => DataManager.Save.GemMonth;
    static GameConfig Config => DataManager.Live.Config;
    internal static LootData Once => Gems(Config.MonthGem_OneTime);
    internal static LootData Daily => Gems(Config.MonthGem_EveryTime);

    public override void Init()
    {
        base.Init();
        _once.Set([Once]);
        _daily.Set([Daily]);
        // What a whole card pays: 300 at once and 20 on each of 30 days make 300 + 20 * 30 = 900.
        _txtTotal.Text = string.Format(Localisation.Get("Shop/MonthTotal"), (Config.MonthGem_OneTime + Config.MonthGem_EveryTime * Config.MonthGem_DurationDay).ToString("n0"));
    }

    public override void Enter()
    {
        base.Enter();
        Refresh();
        Hear(EventID.ChangeGemMonth, Refresh);
        Hear(_evtNextDay, Refresh);
        // A claim changes only IsDaily, which the button's wait function reads for itself, so a
        // refresh is enough and the button need not be set anew.
        Hear(evtClaimDailyMonthGem, _obtain.Refresh);
        Hear<string>(EventID.GamePurchaseSuccess, OnTaken);
    }

    public override void Exit()
    {
        StopHearing(EventID.ChangeGemMonth, Refresh);
        StopHearing(_evtNextDay, Refresh);
        StopHearing(evtClaimDailyMonthGem, _obtain.Refresh);
        StopHearing(EventID.GamePurchaseSuccess, OnTaken);
        base.Exit();
    }

    /// <summary>While a card runs, its button gives the day's gems.</summary>
    void Refresh()
    {
        _obtain.Term = Save.IsEnable ? "Shop/TakeToday" : "Shop/Take";
        // The wait is zero while today's gems are there, and the time to the next day once they
        // are taken. IsEnable is asked again inside because the card can run out after the button
        // was set; the wait is then zero too.
        if (Save.IsEnable) _obtain.Set(() => !Save.IsEnable || Save.IsDaily ? TimeSpan.Zero : DataManager.Save.Day.Next, TryClaim);
        else _obtain.Set(Products.GemMonth);
        _time.Set(() => Save.TimeRemain, Refresh);
        // Comes after _time.Set because it reads whether the time left is showing: the foot shows
        // either that or the card's full length.
        _txtDuration.Object.Active = !_time.Object.Active;
        _txtDuration.Text = ShopLayout.Days(Config.MonthGem_DurationDay, Store.IsReady(Products.GemMonth));
    }

    static bool TryClaim()
    {
        // Both are needed: IsDaily can be true on a card that has ended, since NextDay sets it
        // without looking at the time.
        if (Save is { IsEnable: true, IsDaily: true })
        {
            Claim();
            return true;
        }
        GameScene.Instance?.View<UIToast>()?.ShowI2("Market/NotClaimMonthGem");
        return false;
    }

    /// <summary>Today's gems.</summary>
    internal static void Claim()
    {
        // Booked before the event, so that the button finds IsDaily false when it refreshes.
        // Neither card nor day is checked here; the caller does that first.
        Save.ClaimDaily();
        SOLootShow.Instance?.Loot([Daily], Location.Purchase, Products.GemMonth);
        Assets.Get<Event>("evtClaimDailyMonthGem").Raise();
    }

    static void OnTaken(string productId)
    {
        // The event carries a product id, and purchases other than the card are passed over.
        if (productId == Products.GemMonth) GameScene.Instance?.Show<UIBuyGemMonthSuccess>();
    }

    static LootData Gems(double value) => new MaterialData { Type = MaterialType.Gem, Value = value }.ToLootData();

    public static SceneObject Build()
    {
        var shelf = new UIMonthGem();
        return ShopLayout.BoothOf(shelf, ShopStatus.MonthGem, "Shop/Month", 2,
            [ShopLayout.Seller(new FigureGraphic("Show/Villager") { Skin = "0", Animation = "Wave" }, -190), ShopLayout.Says(Ui.Text("", 38, ink: true).Keep(out shelf._txtTotal), 60)],
            Ui.Still("Shop/MonthGem").Set<Image>(static picture => picture.KeepsAspect = true).Size(240, 240).At(Align.LowerCenter, 150, ShopLayout.Top - 20),
            Part("Shop/MonthNow", LootRow.Build(out shelf._once, 1.2f)).At(Align.LowerCenter, -172, 124),
            Part("Shop/MonthDaily", LootRow.Build(out shelf._daily, 1.2f)).At(Align.LowerCenter, 172, 124),
            ShopLayout.Foot(Ui.Text("", 40, ink: true).Keep(out shelf._txtDuration), UITimeRemaining.BuildSign(out shelf._time, "Shop/Left", 262), Kit.Obtain(out shelf._obtain, 346, isQuiet: true)));
    }

    static SceneObject Part(string term, SceneObject reward) => Ui.Still("Kit/Well", "Part").Size(330, 270).With(
        Ui.Term(term, 36, ink: true).Set<Label>(text => text.MinSize = 26).At(Align.UpperCenter, 0, -14).Size(300, 50), reward.At(Align.LowerCenter, 0, 30));
}

/// <summary>Groups it, as scenes list managers.</summary>
public sealed class SOGemMonthManager : SOManager;

/// <summary>Tells the gem card's end.</summary>
public sealed class SOGemMonthDuration() : SOEnd(EventID.ChangeGemMonth)
{
    /// <summary>
    /// Read from the save at each call, so a card lengthened by SetLastTime gives its new end.
    /// </summary>
    protected override DateTime Last => DataManager.Save.GemMonth.LastTime;
}
