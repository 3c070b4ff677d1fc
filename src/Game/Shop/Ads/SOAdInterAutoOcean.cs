using Brindlemoor.Platform;
using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>
/// Advertisements that come by themselves as the server's own rules have it: after a warning that counts down. Without such rules,
/// or with rules that switch them off, none come.
/// </summary>
public sealed class SOAdInterAutoOcean : SOEntity
{
    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    Event _evtAdRemoveInterFirstActive = null!;
    SOAdAutoInterTier3 _adAutoInterTier3 = null!;
    SOAdAutoInter _adAutoInter = null!;
    readonly InvokeKey _invokeShowWarning = new();
    readonly TickData _tickShowInter = new(Segment.RealtimeUpdate, 1);
    IAdAdapter? _ads;
    bool _isCountTime;
    /// <summary>One was announced: it comes, whatever the player looks at meanwhile.</summary>
    bool _isDue;

    /// <summary>Seconds that the warning has counted.</summary>
    public int Time { get; private set; }
    /// <summary>The server's rules; none before it has sent any.</summary>
    public static Interstitial? Rules => RemoteConfigManager.Advertising.block_configs is [var first, ..] ? first.json_config.interstitial : null;
    public static bool IsOn => Rules is { enabled: not 0 };

    static AdSave Save => DataManager.Save.Ad;
    /// <summary>Nobody is torn from a lesson, or from a scene that he has asked for.</summary>
    static bool IsBusy => Manager.UI is { LockType: not LockType.None } || TutorialManager.Instance.Save.CurTut != 0 || Scenes.Find<AdScreen>() != null;

    public override void Enter()
    {
        base.Enter();
        DataManager.Live.Local.SetFirstAutoInterstitialAds(false);
        _tickShowInter.Action = Count;
        Hear(EventID.ChangeRemoteAdvertising, TakeOver);
        Hear(EventID.RemoveAdInterstitial, Clear);
        Hear(_evtShowView, OnShowView);
        Hear(_evtHideView, OnHideView);
        TakeOver();
    }

    public override void Exit()
    {
        base.Exit();
        Clear();
    }

    void TakeOver()
    {
        Clear();
        if (!IsOn || !Save.IsShowInter) return;
        _adAutoInterTier3.Exit();
        _adAutoInter.Exit();
        _ads = Architecture.Instance.GetService<IAdService>()!.Ad;
        _ads.RewardVideo.OnRewarded += OnShown;
        _ads.Interstitial.OnShowSucceeded += OnShown;
        _ads.Interstitial.OnShowFailed += OnFailed;
        Auto();
    }

    void OnShown(AdPlacement placement) => Auto();
    void OnFailed(AdError error) => Auto();

    void Auto()
    {
        if (Rules is not { } rules || _ads is null) return;
        StopCounting();
        _isDue = false;
        var wait = DataManager.Live.Local.IsFirstAutoInterstitialAds ? rules.interstitial_cooldown : rules.minimum_session_duration;
        // Rules without times would ask again and again within one call.
        _invokeShowWarning.Register(Warn, Math.Max(1f, wait - rules.interstitial_timer), Segment.RealtimeUpdate);
    }

    void Warn()
    {
        if (IsBusy || GameScene.Instance?.IsShow<UINewCity>() == true)
        {
            Auto();
            return;
        }
        if (!Save.IsFirstShowInter)
        {
            Save.SetFirstShowInter();
            Save.Save();
            _evtAdRemoveInterFirstActive.Raise();
        }
        _isDue = true;
        // Whoever looks at the way out isn't disturbed; closing it goes on.
        if (GameScene.Instance?.IsShow<UIRemoveAdsInter>() == true) return;
        StopCounting();
        GameScene.Instance?.Show<UIWarningAdsInter>();
        _tickShowInter.Register();
    }

    void Count()
    {
        if (IsBusy)
        {
            HideWarning();
            Auto();
        }
        else if (Time >= Rules!.interstitial_timer) ShowInter();
        else if (_isCountTime) Time++;
        else _isCountTime = true;
    }

    void OnShowView(UIView view)
    {
        if (_isDue && view is UIRemoveAdsInter) StopCounting();
    }

    void OnHideView(UIView view)
    {
        if (_isDue && view is UIRemoveAdsInter) ShowInter();
    }

    void ShowInter()
    {
        StopCounting();
        HideWarning();
        if (IsBusy)
        {
            Auto();
            return;
        }
        _isDue = false;
        if (!Save.IsShowInter) return;
        // First, as the wait for the next one begins within the call.
        DataManager.Live.Local.SetFirstAutoInterstitialAds(true);
        AdManager.Interstitial.Show(DataManager.Live.Local.Mode == GameMode.Normal ? AdLocation.I_Auto : AdLocation.I_Auto_Event);
    }

    void StopCounting()
    {
        (Time, _isCountTime) = (0, false);
        _tickShowInter.UnRegister();
        _invokeShowWarning.UnRegister();
    }

    static void HideWarning()
    {
        if (GameScene.Instance?.IsShow<UIWarningAdsInter>() == true) GameScene.Instance.Hide<UIWarningAdsInter>();
    }

    void Clear()
    {
        StopCounting();
        _isDue = false;
        if (_ads is null) return;
        _ads.RewardVideo.OnRewarded -= OnShown;
        _ads.Interstitial.OnShowSucceeded -= OnShown;
        _ads.Interstitial.OnShowFailed -= OnFailed;
        _ads = null;
    }
}
