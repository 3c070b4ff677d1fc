using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>
/// The game's one door to advertisements. Whoever offers something for one asks <see cref="RewardVideo"/> and hears whether it
/// is earned.
/// </summary>
public sealed class AdManager : MonoSingleton<AdManager>
{
    Event evtKillAll = null!;
    readonly AdReward _rewardVideo = new();
    readonly AdBanner _banner = new();
    readonly AdInterstitial _interstitial = new();

    public static IAdReward RewardVideo => Instance._rewardVideo;
    public static IAdBanner Banner => Instance._banner;
    public static IAdInterstitial Interstitial => Instance._interstitial;

    protected override void OnInit()
    {
        base.OnInit();
        _rewardVideo.Init();
        _banner.Init();
        _interstitial.Init();
        Hear(evtKillAll, Clear);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _rewardVideo.Exit();
        _banner.Exit();
        _interstitial.Exit();
    }

    /// <summary>Whoever waits for a reward belongs to the scene that ends.</summary>
    public void Clear()
    {
        _rewardVideo.Clear();
        _banner.Clear();
        _interstitial.Clear();
    }
}

/// <summary>Advertisements that earn something.</summary>
public interface IAdReward
{
    bool IsReady { get; }
    void Init();
    void Exit();
    void Clear();
    /// <summary>Calls once with the answer: true gives the reward. Without a connection, if one is needed, it never calls.</summary>
    void Show(AdPlacement placement, Action<bool>? callback);
}

/// <summary>A strip at the edge of the screen.</summary>
public interface IAdBanner
{
    void Init();
    void Exit();
    void Clear();
    void Show();
    void Hide();
}

/// <summary>Advertisements that come by themselves.</summary>
public interface IAdInterstitial
{
    void Init();
    void Exit();
    void Clear();
    void Show(AdPlacement placement);
}

/// <summary>Keeps whoever waits for the answer.</summary>
public abstract class BaseAdReward : IAdReward
{
    Action<bool>? _callback;

    public AdPlacement? Placement { get; private set; }

    public abstract bool IsReady { get; }
    public virtual void Init() { }
    public virtual void Exit() => Clear();
    public virtual void Clear() => _callback = null;
    public virtual void Show(AdPlacement placement, Action<bool>? callback) => (Placement, _callback) = (placement, callback);

    /// <summary>Forgets the call before it runs: the call may ask for the next one.</summary>
    public virtual void Invoke(bool isSuccess)
    {
        var held = _callback;
        _callback = null;
        held?.Invoke(isSuccess);
    }
}

/// <summary>Asks the network, and counts what was earned wherever somebody counts it.</summary>
public sealed class AdReward : BaseAdReward
{
    IAdService _service = null!;
    /// <summary>A second finger doesn't ask the network again: a refusal would take the reward that is on its way.</summary>
    bool _isShowing;

    public override bool IsReady => _service.Ad.RewardVideo.IsReady;

    public override void Init()
    {
        _service = Architecture.Instance.GetService<IAdService>()!;
        var ads = _service.Ad.RewardVideo;
        ads.OnRewarded += OnRewarded;
        ads.OnShowFailed += OnShowFailed;
        ads.OnLoadFailed += OnLoadFailed;
        ads.OnVideoClosed += OnClosed;
    }

    public override void Exit()
    {
        base.Exit();
        var ads = _service.Ad.RewardVideo;
        ads.OnRewarded -= OnRewarded;
        ads.OnShowFailed -= OnShowFailed;
        ads.OnLoadFailed -= OnLoadFailed;
        ads.OnVideoClosed -= OnClosed;
    }

    public override void Show(AdPlacement placement, Action<bool>? callback)
    {
        base.Show(placement, callback);
        if (!DataManager.Save.Ad.IsShowReward)
        {
            Invoke(true);
            Count(placement);
            return;
        }
        if (_isShowing) return;
        if (!App.IsOnline && IAdNetwork.Current is { NeedsConnection: true })
        {
            Tell("Function requires a network connection");
            return;
        }
        Log.Info($"Show Reward Ad: {placement.Location}");
        this.PostEvent(EventID.GameShowAd, placement);
        if (IsReady) this.PostEvent(EventID.GameShowAdReward, placement);
        _isShowing = true;
        _service.Ad.RewardVideo.Show(placement);
    }

    static void Tell(string key) => GameScene.Instance?.View<UIToast>()?.ShowI2(key);

    void OnRewarded(AdPlacement placement)
    {
        Log.Info($"OnRewardedHandler: {placement.Location}");
        _isShowing = false;
        Invoke(true);
        Count(placement);
    }

    void OnShowFailed(AdError error)
    {
        Log.Info($"OnShowFailedHandler: {error.Message}");
        _isShowing = false;
        Tell("Ads unavailable");
        Invoke(false);
    }

    /// <summary>The next one is asked for without us.</summary>
    void OnLoadFailed(AdError error) => Log.Info($"OnLoadFailedHandler: {error.Message}");

    /// <summary>Who leaves before the reward gets none.</summary>
    void OnClosed()
    {
        _isShowing = false;
        Invoke(false);
    }

    void Count(AdPlacement placement)
    {
        this.PostEvent(EventID.StackMission, new MissionStackEventData(MissionStackType.WatchAds, 1));
        DataManager.Save.Ad.Tracking(AdType.Reward);
        this.PostEvent(EventID.GameShowAdRewardSuccess, placement);
        Goals.Done(RequireType.Ads);
    }
}

/// <summary>Shows one unless the player got rid of them; counts each attempt.</summary>
public sealed class AdInterstitial : IAdInterstitial
{
    IAdService _service = null!;

    public void Init() => _service = Architecture.Instance.GetService<IAdService>()!;
    public void Exit() { }
    public void Clear() { }

    public void Show(AdPlacement placement)
    {
        DataManager.Save.Ad.Tracking(AdType.Inter);
        if (!DataManager.Save.Ad.IsShowInter) return;
        Log.Info($"Show Inter Ad: {placement.Location}");
        this.PostEvent(EventID.GameShowAd, placement);
        if (_service.Ad.Interstitial.IsReady) this.PostEvent(EventID.GameShowAdInter, placement);
        _service.Ad.Interstitial.Show(placement);
    }
}

/// <summary>The strip, as long as the player wants one.</summary>
public sealed class AdBanner : IAdBanner
{
    IAdService _service = null!;

    public void Init() => _service = Architecture.Instance.GetService<IAdService>()!;
    public void Exit() { }
    public void Clear() { }

    public void Show()
    {
        if (!DataManager.Save.Ad.IsShowBanner) return;
        _service.Ad.Banner.Show();
        DataManager.Save.Ad.Tracking(AdType.Banner);
    }

    public void Hide() => _service.Ad.Banner.Hide();
}
