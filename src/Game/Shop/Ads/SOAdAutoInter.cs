/*
 * Shows interstitials without a request from the player, on two schedules divided by game mode.
 * SOAdAutoInter waits in the main village. SOAdAutoInterTier3 waits in Universe mode and, whatever
 * the mode, also serves requests after a chest, after minimizing, or left over in GameLocal. Both
 * let QuietMoment find the time from a date in AdSave, and start it anew when an advertisement was
 * shown, rewarded or failed. SOAdInterAutoOcean calls Exit on both when it takes over, so Exit has
 * to bear being called more than once.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>
/// Advertisements that come by themselves in the main village. The server has to ask for them; any other advertisement makes them
/// wait anew.
/// </summary>
public sealed class SOAdAutoInter : SOEntity
{
    readonly QuietMoment _moment;
    IAdAdapter? _ads;

    public SOAdAutoInter() => _moment = new(Show);

    static AdSave Save => DataManager.Save.Ad;

    public override void Enter()
    {
        base.Enter();
        // Universe mode belongs to SOAdAutoInterTier3. Returning here leaves _ads null, which
        // later tells Exit and ResetCooldown that nothing runs.
        if (!RemoteConfigManager.IsInterstitialAd || DataManager.Live.Local.Mode == GameMode.Universe) return;
        Save.SetLastTimeAutoInterAd(false);
        Auto();
        DataManager.Live.Local.SetFirstAutoInterstitialAds(false);
        _ads = Architecture.Instance.GetService<IAdService>()!.Ad;
        _ads.RewardVideo.OnRewarded += OnShown;
        _ads.Interstitial.OnShowSucceeded += OnShown;
        _ads.Interstitial.OnShowFailed += OnFailed;
    }

    public override void Exit()
    {
        base.Exit();
        _moment.End();
        if (_ads is null) return;
        _ads.RewardVideo.OnRewarded -= OnShown;
        _ads.Interstitial.OnShowSucceeded -= OnShown;
        _ads.Interstitial.OnShowFailed -= OnFailed;
        _ads = null;
    }

    /// <summary>One that was seen in a side village counts here too.</summary>
    public void ResetCooldown()
    {
        Save.ResetCooldown();
        Save.Save();
        // SOAdAutoInterTier3 calls this from Universe mode, where Enter turned back. The cooldown
        // is saved all the same, but no wait may start for a village that isn't on screen.
        if (_ads is not null) Auto();
    }

    void Auto() => _moment.Begin(Save.LastTimeAutoInterAd);
    void OnShown(AdPlacement placement) => WaitAnew();
    /// <summary>
    /// A failure begins the wait anew as well. QuietMoment stops its tick once it has found a
    /// moment, so without this nothing would follow until the next Enter.
    /// </summary>
    void OnFailed(AdError error) => WaitAnew();

    void WaitAnew()
    {
        Save.SetLastTimeAutoInterAd(true);
        Auto();
    }

    static void Show()
    {
        // First, as the wait for the next one begins within the call.
        DataManager.Live.Local.SetFirstAutoInterstitialAds(true);
        AdManager.Interstitial.Show(AdLocation.I_Auto);
    }
}

/// <summary>The same in the side villages, and those that follow a rare chest or the player's return.</summary>
public sealed class SOAdAutoInterTier3 : SOEntity
{
    const double ChestMinutes = 2;
    const float AfterLesson = 5;

    Event<UIView> _evtHideView = null!;
    Event<EventLootData> _evtBeforeLoot = null!;
    SOAdAutoInter _adAutoInter = null!;
    readonly QuietMoment _moment;
    readonly InvokeKey _ads = new();
    IAdAdapter? _service;
    /// <summary>
    /// Starts as the default date, so the first chest passes the test of two minutes. It is kept in
    /// memory and not saved.
    /// </summary>
    DateTime _lastTimeShowOpenChest;
    AdPlacement _locationAds = AdLocation.I_Minimize_App;
    bool _isWaitingShowAds, _isChestOpen;

    public SOAdAutoInterTier3() => _moment = new(ShowInVillage);

    static AdSave Save => DataManager.Save.Ad;
    static GameLocal Local => DataManager.Live.Local;

    public override void Init()
    {
        base.Init();
        Local.SetFirstAutoInterstitialAdsEvent(false);
    }

    public override void Enter()
    {
        base.Enter();
        _isWaitingShowAds = _isChestOpen = false;
        if (!RemoteConfigManager.IsInterstitialAd) return;
        Hear(EventID.MinimizeApp, ShowInterMinimizeApp);
        Hear(_evtBeforeLoot, OnBeforeLoot);
        Hear(_evtHideView, OnHideView);
        // The timed part is for side villages alone; the requests heard above work in both modes.
        // _service therefore stays null elsewhere, and Exit takes that as nothing to unsubscribe.
        if (Local.Mode == GameMode.Universe)
        {
            Save.SetLastTimeAutoInterAdEvent(false);
            _moment.Begin(Save.LastTimeAutoInterAdEvent);
            _service = Architecture.Instance.GetService<IAdService>()!.Ad;
            _service.RewardVideo.OnRewarded += OnShown;
            _service.Interstitial.OnShowSucceeded += OnShown;
            _service.Interstitial.OnShowFailed += OnFailed;
        }
        // A request left in GameLocal before this scene was entered. It is handed over and then
        // cleared, or the next Enter would show it again.
        if (!Local.IsShowInterAds) return;
        CheckShowInter(new(Local.InterAdsPlacement));
        Local.SetShowInterAds(false, AdLocation.I_Minimize_App.Location);
    }

    public override void Exit()
    {
        base.Exit();
        _moment.End();
        _ads.UnRegister();
        if (_service is null) return;
        _service.RewardVideo.OnRewarded -= OnShown;
        _service.Interstitial.OnShowSucceeded -= OnShown;
        _service.Interstitial.OnShowFailed -= OnFailed;
        _service = null;
    }

    /// <summary>The player enters a side village.</summary>
    public void JoinEvent()
    {
        if (RemoteConfigManager.IsInterstitialAd) Local.TimeAdEvent = DateTimeManager.NowUtc;
    }

    /// <summary>He leaves it: the time there counts towards the next one.</summary>
    public void BackEvent()
    {
        // Without the test for default, leaving with no JoinEvent before it would add the whole
        // span since year one. JoinEvent at 10:00 and BackEvent at 10:07 add seven minutes;
        // clearing the start afterwards keeps a second call from adding them twice.
        if (RemoteConfigManager.IsInterstitialAd && Local.TimeAdEvent != default) Local.LifeTimeAdsEvent += DateTimeManager.NowUtc - Local.TimeAdEvent;
        Local.TimeAdEvent = default;
    }

    public void ShowInterMinimizeApp() => CheckShowInter(AdLocation.I_Minimize_App);

    /// <summary>One at a time waits until no popup is open and no lesson runs.</summary>
    void CheckShowInter(AdPlacement placement)
    {
        // The first request wins: while it waits, later ones are dropped and its placement stays.
        if (_isWaitingShowAds) return;
        (_isWaitingShowAds, _locationAds) = (true, placement);
        TryShow();
    }

    void TryShow()
    {
        // Gives up quietly while something is in the way, as the request stays set and OnHideView
        // tries again when a view closes. A running _ads means that the delay after a lesson isn't
        // over.
        if (!_isWaitingShowAds || _ads.IsRunning || GameScene.Instance is null or { CountPopup: > 0 }) return;
        var lessons = TutorialManager.Instance;
        if (lessons.Save.CurTut != 0)
        {
            // The lesson's end leads to TryShow five seconds later. That checks everything again,
            // since a popup or another lesson may have come up meanwhile.
            lessons.RegisterComplete(lessons.Save.CurTut, WaitAfterLesson);
            return;
        }
        _isWaitingShowAds = false;
        AdManager.Interstitial.Show(_locationAds);
    }

    void WaitAfterLesson() => _ads.Register(TryShow, AfterLesson);

    void OnBeforeLoot(EventLootData loot)
    {
        if (loot.Result.Any(static item => item.Data is ChestData { Type: ChestType.Rare or ChestType.Epic })) _isChestOpen = true;
    }

    void OnHideView(UIView view)
    {
        if (_isChestOpen && view is UILoot)
        {
            _isChestOpen = false;
            // A chest within two minutes of the last one makes no request of its own, but falls
            // through to TryShow, so that an older request can still go ahead.
            if ((DateTimeManager.NowUtc - _lastTimeShowOpenChest).TotalMinutes >= ChestMinutes)
            {
                _lastTimeShowOpenChest = DateTimeManager.NowUtc;
                CheckShowInter(AdLocation.I_Chest);
                return;
            }
        }
        TryShow();
    }

    void OnShown(AdPlacement placement) => WaitAnew();
    void OnFailed(AdError error) => WaitAnew();

    void WaitAnew()
    {
        Save.SetLastTimeAutoInterAdEvent(true);
        _moment.Begin(Save.LastTimeAutoInterAdEvent);
        _adAutoInter.ResetCooldown();
        // Whatever was just seen also settles a request that still waits, and its delay is
        // stopped, so two don't follow each other closely.
        _isWaitingShowAds = false;
        _ads.UnRegister();
    }

    static void ShowInVillage()
    {
        Local.LifeTimeAdsEvent = default;
        Local.SetFirstAutoInterstitialAdsEvent(true);
        AdManager.Interstitial.Show(AdLocation.I_Auto_Event);
    }
}
