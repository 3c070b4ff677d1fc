namespace Brindlemoor.Game;

/// <summary>The card that pays gems at once, and some each day of a month.</summary>
public sealed partial class UIMonthGem : UIShopItem
{
    const float Open = 430;

    Event _evtNextDay = null!, evtClaimDailyMonthGem = null!;
    internal UIReward _once = null!, _daily = null!;
    internal Label _txtTotal = null!, _txtDuration = null!;
    string _days = "";
    internal SceneObject _paper = null!, _picture = null!, _now = null!, _day = null!;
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
        _txtTotal.Text = string.Format(Localisation.Get("Shop/MonthTotal"), (Config.MonthGem_OneTime + Config.MonthGem_EveryTime * Config.MonthGem_DurationDay).ToString("n0"));
        _days = $"+{Config.MonthGem_DurationDay}{Localisation.Get("Market/days")}";
    }

    public override void Enter()
    {
        base.Enter();
        Refresh();
        Hear(EventID.ChangeGemMonth, Refresh);
        Hear(_evtNextDay, Refresh);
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
        if (Save.IsEnable) _obtain.Set(() => !Save.IsEnable || Save.IsDaily ? TimeSpan.Zero : DataManager.Save.Day.Next, TryClaim);
        else _obtain.Set(Products.GemMonth);
        _time.Set(() => Save.TimeRemain, Refresh);
        var isFolded = Save.IsEnable ? !Save.IsDaily : !Store.IsReady(Products.GemMonth);
        ShopLayout.Fold(_paper, _picture, _txtDuration, _time, isFolded, Open, _txtTotal.Object, _now, _day);
        // A line says the most with the sum.
        _txtDuration.Text = isFolded ? _txtTotal.Text : _days;
        _txtDuration.Object.Size(isFolded ? 400 : 200, 50);
    }

    static bool TryClaim()
    {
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
        Save.ClaimDaily();
        SOLootShow.Instance?.Loot([Daily], Location.Purchase, Products.GemMonth);
        Assets.Get<Event>("evtClaimDailyMonthGem").Raise();
    }

    static void OnTaken(string productId)
    {
        if (productId == Products.GemMonth) GameScene.Instance?.Show<UIBuyGemMonthSuccess>();
    }

    static LootData Gems(double value) => new MaterialData { Type = MaterialType.Gem, Value = value }.ToLootData();

    public static SceneObject Build()
    {
        var shelf = new UIMonthGem();
        return ShopLayout.Shelf(shelf, ShopStatus.MonthGem, "Shop/Month", ShopLayout.Paper(Open).Keep(out shelf._paper).With(
            Ui.Picture("Shop/MonthGem").Set<Image>(image => image.KeepsAspect = true).Keep(out shelf._picture),
            Ui.Text("", 34, ink: true).Keep(out shelf._txtTotal).Set<Label>(text => text.MinSize = 22).At(Align.UpperLeft, 280, -30).Size(640, 50),
            Part("Shop/MonthNow", LootRow.Build(out shelf._once)).Keep(out shelf._now).At(Align.UpperLeft, 280, -92),
            Part("Shop/MonthDaily", LootRow.Build(out shelf._daily)).Keep(out shelf._day).At(Align.UpperLeft, 500, -92),
            Ui.Text("", 40, ink: true).Keep(out shelf._txtDuration).Size(200, 50),
            UITimeRemaining.Build(out shelf._time).At(Align.LowerLeft, 170, 54),
            Kit.Obtain(out shelf._obtain, 380, isQuiet: true).At(Align.LowerRight, -40, 30)));
    }

    static SceneObject Part(string term, SceneObject reward) => new SceneObject("Part").Size(200, 200).With(
        Ui.Term(term, 30, ink: true).Set<Label>(text => text.MinSize = 18).At(Align.UpperCenter).Size(200, 40), reward.At(Align.LowerCenter, 0, 14));
}

/// <summary>Groups it, as scenes list managers.</summary>
public sealed class SOGemMonthManager : SOManager;

/// <summary>Tells the gem card's end.</summary>
public sealed class SOGemMonthDuration() : SOEnd(EventID.ChangeGemMonth)
{
    protected override DateTime Last => DataManager.Save.GemMonth.LastTime;
}
