/*
 * Runs the gem shelf: a strip that gives gems for a scene, strips that sell packs, and a banner
 * for bonus weekends. UIGemPacks hands the items their rows in Init, then passes Enter and Exit on
 * to them and to the banner, and they hear events only between those two calls. UIGemPackItem
 * holds what the strips share, while its subclasses supply icon, total and note. Counts and times
 * stay in the save, so the handlers just draw again from there.
 */
namespace Brindlemoor.Game;

/// <summary>The shelf of gems: a few for a scene, and packs that ripen.</summary>
public sealed partial class UIGemPacks : UIShopItem
{
    internal UIGemPackItem[] _items = [];
    internal UIBonusGem _bonus = null!;

    public override void Init()
    {
        base.Init();
        var rows = DataManager.Base.GemPack.Dictionary.Values.ToArray();
        // Item 0 is the scene item and gets null; item i gets rows[i - 1], so item 1 takes the
        // first row. There must be no fewer rows than when Build counted the keys, or the index
        // runs past the end.
        for (var i = 0; i < _items.Length; i++) _items[i].Init(i > 0 ? rows[i - 1] : null);
    }

    public override void Enter()
    {
        base.Enter();
        foreach (var item in _items) item.Enter();
        _bonus.Enter();
    }

    public override void Exit()
    {
        foreach (var item in _items) item.Exit();
        _bonus.Exit();
        base.Exit();
    }

    /// <summary>Draws the eye to the packs, in side villages, where much else lies beside them.</summary>
    public void HighLight()
    {
        if (DataManager.Live.Local.Mode != GameMode.Universe) return;
        foreach (var item in _items) item.Highlight();
    }
}

/// <summary>A card of the shelf.</summary>
[CallbackBase]
public abstract class UIGemPackItem : MonoEntity
{
    internal Label _txtTotal = null!, _txtNote = null!, _txtAbout = null!;
    internal Image _icon = null!, _ground = null!;
    internal UIButtonObtain _obtain = null!;

    /// <summary>Below the line about it, which has the middle for itself where there is none.</summary>
    protected void Note(string note)
    {
        _txtNote.Text = note;
        _txtAbout.Object.Rect.AnchoredPosition = _txtAbout.Object.Rect.AnchoredPosition with { Y = note.Length > 0 ? 22 : 0 };
    }

    public virtual void Init(GemPackEntity? row) => _icon.Sprite = GetIcon();
    public virtual void Enter() => _txtTotal.Text = GetTotalValue();
    public virtual void Exit() { }
    protected abstract Sprite? GetIcon();
    protected abstract string GetTotalValue();

    /// <summary>
    /// Shine climbs from 0 to 1 in 0.8 seconds and is set to -1 on the last step, so it does not
    /// rest at 1.
    /// </summary>
    public void Highlight() => Tweens.Value(0f, 1f, 0.8f, share => _ground.Shine = share < 1 ? share : -1).SetOwner(this);
}

/// <summary>A pack of gems.</summary>
public sealed class UIGemPackPurchaseItem : UIGemPackItem
{
    GemPackEntity _row = null!;

    public override void Init(GemPackEntity? row)
    {
        // Must be stored before base.Init, whose call to GetIcon reads the row's Id. UIGemPacks
        // gives null to item 0 only, so a pack has a row here.
        _row = row!;
        base.Init(row);
        // Two days or more get the text that names the number; anything else gets the plain one.
        _txtAbout.Text = Store.DaysBetween(_row.ProductId) is > 1 and var days ? Localisation.Get("Shop/GemPurseLater", days) : Localisation.Get("Shop/GemPurse");
        _obtain.Set(_row.ProductId);
    }

    public override void Enter()
    {
        base.Enter();
        ShowExtra();
        Hear(EventID.FirstPurchaseGem, ShowExtra);
        Hear(EventID.PurchaseBonusGem, ShowExtra);
    }

    public override void Exit()
    {
        StopHearing(EventID.FirstPurchaseGem, ShowExtra);
        StopHearing(EventID.PurchaseBonusGem, ShowExtra);
        base.Exit();
    }

    protected override Sprite? GetIcon() => Sprites.Find("GemPack", _row.Id.ToString());
    protected override string GetTotalValue() => _row.Reward.Value.ToString("n0");

    /// <summary>What comes on top, on those that are full: with the others it would be gone before they are.</summary>
    void ShowExtra()
    {
        var isFirst = DataManager.Save.Shop.IsFirstPurchaseGem;
        // A pack that is not ready counts as 0, which empties the note and centres the line above
        // it; a ready one with 50 on top shows +50.
        var extra = Store.IsReady(_row.ProductId) ? _row.OnTop(isFirst) : 0;
        Note(extra > 0 ? $"+{extra:n0} {Localisation.Get(isFirst ? "Shop/FirstPurse" : "extra")}" : "");
    }
}

/// <summary>Says that it is a bonus weekend, and how long.</summary>
public sealed class UIBonusGem : MonoEntity
{
    Event<BonusGemStatus> _evtBonusGemStatus = null!;
    internal Label _txtTitle = null!;
    internal UITimeRemaining _time = null!;

    static BonusGemSave Save => DataManager.Save.BonusGem;

    public void Enter()
    {
        // The bonus is shown as a percentage of the whole: 0.5 gives (1 + 0.5) * 100 = 150.
        _txtTitle.Text = string.Format(Localisation.Get("BonusGemTittle"), Math.Round((1 + DataManager.Live.Config.BonusGem_BonusValue) * 100));
        Look();
        Hear(EventID.PurchaseBonusGem, Look);
        Hear(_evtBonusGemStatus, Look);
    }

    public void Exit()
    {
        StopHearing(EventID.PurchaseBonusGem, Look);
        StopHearing(_evtBonusGemStatus, Look);
    }

    void Look()
    {
        // Both events lead here, so the banner comes or goes while the shelf is in view. The time
        // is set only when there is a bonus to count down.
        Object.Active = Save.HaveBonus;
        if (Save.HaveBonus) _time.Set(() => Save.Time);
    }
}

/// <summary>Gems for a scene, a few times a day.</summary>
public sealed class UIGemPackOnlyAdsItem : UIGemPackItem
{
    /// <summary>
    /// The amount before the garden's share: with a stat of 1.25, Reward makes 12.5 of it and
    /// rounds down to 12.
    /// </summary>
    const double Gems = 10;

    Event _evtNextDay = null!, _evtAdsDailyGemClaimed = null!;
    Event<StatData> _evtChangeStatGarden = null!;

    static ShopSave Save => DataManager.Save.Shop;
    /// <summary>Friends in the garden can make more of it.</summary>
    internal static MaterialData Reward => new() { Type = MaterialType.Gem, Value = Math.Floor(Gems * Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitAds)) };
    /// <summary>
    /// The order of the cases matters: gems that are available need no wait, a pause between two
    /// scenes lasts TimeAdsGem, and otherwise the wait runs to the next day.
    /// </summary>
    internal static TimeSpan Next => Save.IsAdsGemAvailable ? TimeSpan.Zero : Save.IsWaitForAdsGem ? Save.TimeAdsGem : DataManager.Save.Day.Next;

    public override void Init(GemPackEntity? row)
    {
        base.Init(row);
        _obtain.HasScene = static () => DataManager.Save.Ad.IsShowReward;
        _obtain.Set(static () => Next, Watch);
        SOFirebaseTracking.TellOffer(AdLocation.R_Gem);
    }

    public override void Enter()
    {
        base.Enter();
        Refresh();
        Hear(_evtNextDay, Refresh);
        Hear(_evtAdsDailyGemClaimed, Refresh);
        Hear(EventID.GameChangeRemoveAd, Refresh);
        // base.Enter only writes the total again, the one text here that depends on the garden. It
        // does not run this class's own Enter, so nothing is subscribed twice.
        Hear(_evtChangeStatGarden, base.Enter);
    }

    public override void Exit()
    {
        StopHearing(_evtNextDay, Refresh);
        StopHearing(_evtAdsDailyGemClaimed, Refresh);
        StopHearing(EventID.GameChangeRemoveAd, Refresh);
        StopHearing(_evtChangeStatGarden, base.Enter);
        base.Exit();
    }

    protected override Sprite? GetIcon() => Sprites.Find("Material/Gem");
    protected override string GetTotalValue() => Reward.Value.Show();

    void Refresh()
    {
        Note(Save.NumberAdsGemRemaining > 0 ? string.Format(Localisation.Get("Daily Limit"), Save.NumberAdsGemRemaining) : "");
        _obtain.Term = DataManager.Save.Ad.IsShowReward ? "Shop/Watch" : "Shop/Take";
        _obtain.Refresh();
    }

    /// <summary>The gems come when the scene has been watched.</summary>
    bool Watch()
    {
        if (Save.IsAdsGemAvailable) AdManager.RewardVideo.Show(AdLocation.R_Gem, OnWatched);
        // False even when a scene starts, because nothing has been given yet; OnWatched does that
        // later and refreshes the button itself.
        return false;
    }

    void OnWatched(bool isEarned)
    {
        // Availability is asked a second time because the save can change between the tap and the
        // end of the scene; then nothing is given.
        if (!isEarned || !Save.IsAdsGemAvailable) return;
        Give(_icon.Transform.Position);
        Refresh();
    }

    /// <param name="from">Where they fly from.</param>
    internal static void Give(params Vector3[] from)
    {
        // Nothing is checked here, so the caller must know that the gems are earned. The claim is
        // booked first, so that those who hear the event read the new count. Called without
        // positions, as FreeGifts does, from is an empty array.
        Save.OnClaimAdsGem();
        SOLootShow.Instance?.Loot([Reward.ToLootData()], Location.Gem, "Ads", from);
        Assets.Get<Event>("evtAdsDailyGemClaimed").Raise();
    }
}
