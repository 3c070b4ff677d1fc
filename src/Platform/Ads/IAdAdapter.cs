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

/// <summary>What every format has.</summary>
public interface IAdFormatAdapter
{
    event Action<AdError>? OnLoadFailed;
    event Action<ImpressionData>? OnImpressionSuccess;

    void Load();
}

/// <summary>A strip at the edge of the screen.</summary>
public interface IBannerAdapter : IAdFormatAdapter
{
    event Action<AdPlacement>? OnLoadSucceeded;

    void Show();
    void Hide();
    void Destroy();
}

/// <summary>What takes the whole screen, one at a time.</summary>
public interface IFullScreenAdapter : IAdFormatAdapter
{
    event Action? OnLoadSucceeded;
    event Action<AdError>? OnShowFailed;

    bool IsReady { get; }
}

/// <summary>What comes without being asked for.</summary>
public interface IUnaskedAdapter : IFullScreenAdapter
{
    event Action<AdPlacement>? OnShowSucceeded;
    event Action<AdPlacement>? OnClicked;
    event Action? OnClosed;
}

/// <summary>Advertisements that come when the player opens the game.</summary>
public interface IAppOpenAdapter : IUnaskedAdapter
{
    event Action<AppState>? OnAppStateChanged;

    void Show();
}

/// <summary>Advertisements that come by themselves.</summary>
public interface IInterstitialAdapter : IUnaskedAdapter
{
    void Show(AdPlacement adPlacement);
}

/// <summary>Advertisements that the player asks for, as they earn him something.</summary>
public interface IRewardVideoAdapter : IFullScreenAdapter
{
    event Action? OnVideoOpened;
    event Action? OnVideoClicked;
    event Action? OnVideoClosed;
    /// <summary>The reward of this place is earned.</summary>
    event Action<AdPlacement>? OnRewarded;

    void Show(AdPlacement adPlacement);
}
