using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>No network: nothing is shown, and every reward is given at once.</summary>
public sealed class NullAdAdapter : IAdAdapter
{
    public IBannerAdapter Banner { get; private set; } = NullBannerAdapter.Instance;
    public IInterstitialAdapter Interstitial { get; private set; } = NullInterstitialAdapter.Instance;
    public IRewardVideoAdapter RewardVideo { get; private set; } = NullRewardVideoAdapter.Instance;
    public IAppOpenAdapter AppOpen { get; private set; } = NullAppOpenAdapter.Instance;

    public void Initialize(Action<InitializeCallback>? onComplete) => onComplete?.Invoke(new());
    public void SetPause(bool pause) { }
    public void SetBanner(IBannerAdapter bannerAdapter) => Banner = bannerAdapter;
    public void SetInterstitial(IInterstitialAdapter interstitialAdapter) => Interstitial = interstitialAdapter;
    public void SetRewardVideo(IRewardVideoAdapter rewardVideoAdapter) => RewardVideo = rewardVideoAdapter;
    public void SetAppOpen(IAppOpenAdapter appOpenAdapter) => AppOpen = appOpenAdapter;
}

#pragma warning disable CS0067 // Nothing happens here that they could tell of.

/// <summary>Closes before it has opened.</summary>
public sealed class NullAppOpenAdapter : IAppOpenAdapter
{
    static readonly RunStatic<NullAppOpenAdapter> Current = new(static () => new());

    NullAppOpenAdapter() { }

    public static NullAppOpenAdapter Instance => Current.Value;

    public event Action<AdError>? OnLoadFailed;
    public event Action? OnLoadSucceeded;
    public event Action<AdError>? OnShowFailed;
    public event Action<AdPlacement>? OnShowSucceeded;
    public event Action<AdPlacement>? OnClicked;
    public event Action? OnClosed;
    public event Action<ImpressionData>? OnImpressionSuccess;
    public event Action<AppState>? OnAppStateChanged;

    public bool IsReady { get; set; }
    public void Load() => OnLoadSucceeded?.Invoke();
    public void Show() => OnClosed?.Invoke();
}

/// <summary>Never seen.</summary>
public sealed class NullBannerAdapter : IBannerAdapter
{
    static readonly RunStatic<NullBannerAdapter> Current = new(static () => new());

    NullBannerAdapter() { }

    public static NullBannerAdapter Instance => Current.Value;

    public event Action<AdError>? OnLoadFailed;
    public event Action<AdPlacement>? OnLoadSucceeded;
    public event Action<ImpressionData>? OnImpressionSuccess;

    public void Load() { }
    public void Show() { }
    public void Hide() { }
    public void Destroy() { }
}

/// <summary>Closes before it has opened.</summary>
public sealed class NullInterstitialAdapter : IInterstitialAdapter
{
    static readonly RunStatic<NullInterstitialAdapter> Current = new(static () => new());

    NullInterstitialAdapter() { }

    public static NullInterstitialAdapter Instance => Current.Value;

    public event Action<AdError>? OnLoadFailed;
    public event Action? OnLoadSucceeded;
    public event Action<AdError>? OnShowFailed;
    public event Action<AdPlacement>? OnShowSucceeded;
    public event Action<AdPlacement>? OnClicked;
    public event Action? OnClosed;
    public event Action<ImpressionData>? OnImpressionSuccess;

    public bool IsReady { get; set; }
    public void Load() { }
    public void Show(AdPlacement adPlacement) => OnClosed?.Invoke();
}

/// <summary>Gives the reward for nothing.</summary>
public sealed class NullRewardVideoAdapter : IRewardVideoAdapter
{
    static readonly RunStatic<NullRewardVideoAdapter> Current = new(static () => new());

    NullRewardVideoAdapter() { }

    public static NullRewardVideoAdapter Instance => Current.Value;

    public event Action<AdError>? OnLoadFailed;
    public event Action? OnLoadSucceeded;
    public event Action<AdError>? OnShowFailed;
    public event Action? OnVideoOpened;
    public event Action? OnVideoClicked;
    public event Action? OnVideoClosed;
    public event Action<AdPlacement>? OnRewarded;
    public event Action<ImpressionData>? OnImpressionSuccess;

    public bool IsReady { get; set; }
    public void Load() { }
    public void Show(AdPlacement adPlacement) => OnRewarded?.Invoke(adPlacement);
}
