namespace Brindlemoor.Platform;

/// <summary>All advertisements of one network, a slot for each format. Whoever takes a slot may have been wrapped by others.</summary>
public interface IAdAdapter
{
    IBannerAdapter Banner { get; }
    IInterstitialAdapter Interstitial { get; }
    IRewardVideoAdapter RewardVideo { get; }
    IAppOpenAdapter AppOpen { get; }

    void Initialize(Action<InitializeCallback>? onComplete);
    void SetPause(bool pause);
    void SetBanner(IBannerAdapter bannerAdapter);
    void SetInterstitial(IInterstitialAdapter interstitialAdapter);
    void SetRewardVideo(IRewardVideoAdapter rewardVideoAdapter);
    void SetAppOpen(IAppOpenAdapter appOpenAdapter);
}

/// <summary>Advertisements that come when the player opens the game.</summary>
public interface IAppOpenAdapter
{
    event Action<AdError>? OnLoadFailed;
    event Action? OnLoadSucceeded;
    event Action<AdError>? OnShowFailed;
    event Action<AdPlacement>? OnShowSucceeded;
    event Action<AdPlacement>? OnClicked;
    event Action? OnClosed;
    event Action<ImpressionData>? OnImpressionSuccess;
    event Action<AppState>? OnAppStateChanged;

    bool IsReady { get; }
    void Load();
    void Show();
}

/// <summary>A strip at the edge of the screen.</summary>
public interface IBannerAdapter
{
    event Action<AdError>? OnLoadFailed;
    event Action<AdPlacement>? OnLoadSucceeded;
    event Action<ImpressionData>? OnImpressionSuccess;

    void Load();
    void Show();
    void Hide();
    void Destroy();
}

/// <summary>Advertisements that come by themselves.</summary>
public interface IInterstitialAdapter
{
    event Action<AdError>? OnLoadFailed;
    event Action? OnLoadSucceeded;
    event Action<AdError>? OnShowFailed;
    event Action<AdPlacement>? OnShowSucceeded;
    event Action<AdPlacement>? OnClicked;
    event Action? OnClosed;
    event Action<ImpressionData>? OnImpressionSuccess;

    bool IsReady { get; }
    void Load();
    void Show(AdPlacement adPlacement);
}

/// <summary>Advertisements that the player asks for, as they earn him something.</summary>
public interface IRewardVideoAdapter
{
    event Action<AdError>? OnLoadFailed;
    event Action? OnLoadSucceeded;
    event Action<AdError>? OnShowFailed;
    event Action? OnVideoOpened;
    event Action? OnVideoClicked;
    event Action? OnVideoClosed;
    /// <summary>The reward of this place is earned.</summary>
    event Action<AdPlacement>? OnRewarded;
    event Action<ImpressionData>? OnImpressionSuccess;

    bool IsReady { get; }
    void Load();
    void Show(AdPlacement adPlacement);
}
