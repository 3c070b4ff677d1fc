/*
 * Runs the elixir view: while it is open, each tick has the production brought up to date in the
 * save and then redraws everything from there. Show starts the tick and Hide ends it. Claim
 * empties nothing itself but asks _claim and redraws. The button for adverts is a separate
 * component with its own tick; the two share no fields and meet only in the saved data.
 */
using Brindlemoor.Game;

/// <summary>The jar with what has dripped into it. It goes on dripping while one looks.</summary>
public sealed partial class UIIdleElixir : UIView
{
    /// <summary>Below and above them the picture has only glass.</summary>
    const float Bottom = 0.07f, Top = 0.65f;
    /// <summary>Of a full jar: so much is seen of the first drops.</summary>
    const float Puddle = 0.12f;

    SOIdleCacheProduct _cache = null!;
    SOIdleClaim _claim = null!;
    Variable<double> _idleSpeed = null!, _idleNextSpeed = null!;
    internal Label _product = null!, _txtMost = null!, _txtFull = null!, _txtAbout = null!;
    internal SceneObject _info = null!, _inside = null!, _surface = null!, _wait = null!;
    internal ProgressBar _bar = null!;
    internal Image _imageButton = null!, _imgFill = null!;
    internal Sprite? _spriteActiveButton, _spriteInActiveButton;
    readonly TickData _tick = new(Segment.Update, 1);

    static IdleElixirSave Save => DataManager.Save.IdleElixir;

    public override void Show(object? data)
    {
        base.Show(data);
        // The action must be in place before the tick is registered. The call of Drip below fills
        // the labels at once, without waiting for the first tick.
        _tick.Action = Drip;
        _tick.Register();
        Drip();
    }

    public override void Hide()
    {
        _tick.UnRegister();
        base.Hide();
    }

    /// <summary>What it is good for.</summary>
    public void Info() => GameScene.Instance?.View<UIHint>()?.Show(_info.Transform.Position,
        new HintContent("", Localisation.Get("Elixir/Desc")) { Width = 560, Spares = static hit => hit.GetInParent<Button>() == null });

    public void Claim()
    {
        // Refresh only swaps the button's sprite, so a tap can still come when there is nothing to
        // claim. Claim then returns false and a toast says so.
        if (!_claim.Claim()) GameScene.Instance?.View<UIToast>()?.ShowI2("Idle Elixir Is Not Available");
        Refresh();
    }

    void Drip()
    {
        // Comes first, because Refresh only reads what the save holds.
        _cache.CacheProduct();
        Refresh();
    }

    void Refresh()
    {
        var most = SOIdleCacheProduct.MaxTime;
        // The share is of time, not of amount, and stops at 1 once the time is over.
        var share = (float)Math.Min(1, Save.TotalTime / most);
        // Below one whole piece the jar looks empty. From there the time is spread between Puddle
        // and the top of the glass: a share of 0 gives 0.07 + 0.58 * 0.12 = 0.1396, a half gives
        // 0.3948 and a full jar 0.65.
        Rise(Save.CachedProduction >= 1 ? Bottom + (Top - Bottom) * (Puddle + (1 - Puddle) * share) : 0);
        (_bar.Value, _txtFull.Text, _wait.Active) = (share, (most - Save.TotalTime).Show(), share < 1);
        _txtAbout.Text = Localisation.Get("Elixir/Speeds", PerMinute(_idleSpeed.Value),
            DataManager.Base.BattleMap.NextLevel is null ? Localisation.Get("Coming soon") : PerMinute(_idleNextSpeed.Value));
        // Rounded down, so 0.9 reads as 0, in step with the jar that looks empty below 1.
        _product.Text = Math.Floor(Save.CachedProduction).ShowInt();
        // What is there plus what the remaining minutes add: 40 with 2 a minute and 30 minutes
        // left make 100. Rounding to three places turns 99.9999999 into 100 before it is shown. A
        // full jar or a speed of zero leaves the text empty.
        _txtMost.Text = Save.TotalTime >= most || _idleSpeed.Value <= 0
            ? "" : Localisation.Get("Elixir/Most", Math.Round(Save.CachedProduction + _idleSpeed.Value * (most - Save.TotalTime).TotalMinutes, 3).ShowInt());
        _imageButton.Sprite = _claim.IsClaim ? _spriteActiveButton : _spriteInActiveButton;
    }

    static string PerMinute(double speed) => speed.Show() + Localisation.Get("PerMinute");
}

/// <summary>More of it for a scene, a few times a day.</summary>
public sealed class UIIdleElixirClaimAds : MonoEntity
{
    SOIdleClaimAds _claim = null!;
    Event _evtChangeReward = null!;
    internal Image _imageButton = null!;
    internal Sprite? _spriteActiveButton, _spriteInActiveButton;
    internal SceneObject _objAds = null!, _gain = null!, _wait = null!;
    internal Label _textReward = null!, _textCounter = null!, _textLimit = null!;
    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);

    static AdsIdleElixirSave Save => DataManager.Save.AdsIdleElixir;
    static GameConfig Config => DataManager.Live.Config;

    public void ClaimAds()
    {
        // Nothing is given here; the reward waits for OnAdsReward. While closed, the tap only
        // tells when the next one comes.
        if (_claim.IsClaim) AdManager.RewardVideo.Show(AdLocation.R_AdsElixir.ToAdPlacement(), OnAdsReward);
        else UIToast.SayWhen(Save.TimeReceiveReward);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtChangeReward, Refresh);
        _tick.Action = Refresh;
        _tick.Register();
        Refresh();
        SOFirebaseTracking.TellOffer(AdLocation.R_AdsElixir.ToAdPlacement());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    void OnAdsReward(bool isEarned)
    {
        // A scene that earned nothing claims nothing, but the button is redrawn either way.
        if (isEarned) _claim.Claim();
        Refresh();
    }

    void Refresh()
    {
        // Three looks come of these two: open with a scene shows the advert sign, open without one
        // only the reward in other words, and closed the clock.
        var (isOpen, hasScene) = (_claim.IsClaim, DataManager.Save.Ad.IsShowReward);
        // Until the next one there is nothing to watch and nothing free: only what it will be, and when.
        (_objAds.Active, _wait.Active, _textLimit.Object.Active) = (isOpen && hasScene, !isOpen, isOpen);
        // While open, the row makes room for the limit beneath it.
        _gain.At(Align.MiddleCenter, 0, isOpen ? 15 : 4);
        _imageButton.Sprite = isOpen ? _spriteActiveButton : _spriteInActiveButton;
        // A reward under 1 keeps its fraction, as rounding down would show 0: 0.4 stays 0.4, while
        // 7.8 becomes 7.
        _textReward.Text = Localisation.Get(isOpen && !hasScene ? "Elixir/Extra" : "Elixir/More", (_claim.Reward < 1 ? _claim.Reward : Math.Floor(_claim.Reward)).Show());
        // More claims than the limit count as none left: 5 - 6 shows 0, not -1.
        if (isOpen) _textLimit.Text = Localisation.Get("Elixir/Left", Math.Max(0, Config.IdleElixir_AdLimit - Save.AdCount), Config.IdleElixir_AdCDTimeHours);
        else _textCounter.Text = Save.TimeReceiveReward.Show2();
    }
}
