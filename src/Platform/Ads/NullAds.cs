/*
 * Fills the slots when no real network does, so that the game can call its advertisements without
 * asking whether there are any. Each Show of a full-screen format raises, before it returns, the
 * one event that lets the game go on: Closed, or Rewarded for a video. The private constructors
 * leave Instance as the only way to an adapter, and MaxApplovinAdapter starts with the same ones
 * in its slots.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>No network: nothing is shown, and every reward is given at once.</summary>
public sealed class NullAdAdapter : IAdAdapter
{
    public IBannerAdapter Banner { get; private set; } = NullBannerAdapter.Instance;
    public IInterstitialAdapter Interstitial { get; private set; } = NullInterstitialAdapter.Instance;
    public IRewardVideoAdapter RewardVideo { get; private set; } = NullRewardVideoAdapter.Instance;
    public IAppOpenAdapter AppOpen { get; private set; } = NullAppOpenAdapter.Instance;

    /// <summary>
    /// Calls back before it returns, with a callback in which nothing is filled in. Whatever
    /// onComplete relies on must therefore be ready before this call.
    /// </summary>
    public void Initialize(Action<InitializeCallback>? onComplete) => onComplete?.Invoke(new());
    public void SetPause(bool pause) { }
    public void SetBanner(IBannerAdapter bannerAdapter) => Banner = bannerAdapter;
    public void SetInterstitial(IInterstitialAdapter interstitialAdapter) => Interstitial = interstitialAdapter;
    public void SetRewardVideo(IRewardVideoAdapter rewardVideoAdapter) => RewardVideo = rewardVideoAdapter;
    public void SetAppOpen(IAppOpenAdapter appOpenAdapter) => AppOpen = appOpenAdapter;
}

/// <summary>Closes before it has opened.</summary>
public sealed class NullAppOpenAdapter : UnaskedListeners, IAppOpenAdapter
{
    static readonly RunStatic<NullAppOpenAdapter> Current = new(static () => new());

    NullAppOpenAdapter() { }

    public static NullAppOpenAdapter Instance => Current.Value;

    /// <summary>Nothing happens here that it could tell of.</summary>
    public event Action<AppState>? OnAppStateChanged { add { } remove { } }

    /// <summary>
    /// False until somebody sets it. Neither Load nor Show reads or changes it.
    /// </summary>
    public bool IsReady { get; set; }
    /// <summary>
    /// Reports success at once, unlike Load of the other Null adapters, which raises nothing.
    /// </summary>
    public void Load() => LoadSucceeded();
    /// <summary>
    /// No OnShowSucceeded comes before the closing, so a listener can't count on the two as a pair.
    /// </summary>
    public void Show() => Closed();
}

/// <summary>Never seen.</summary>
public sealed class NullBannerAdapter : BannerListeners, IBannerAdapter
{
    static readonly RunStatic<NullBannerAdapter> Current = new(static () => new());

    NullBannerAdapter() { }

    public static NullBannerAdapter Instance => Current.Value;

    /// <summary>
    /// Raises neither success nor failure, so nobody should wait for an answer.
    /// </summary>
    public void Load() { }
    public void Show() { }
    public void Hide() { }
    public void Destroy() { }
}

/// <summary>Closes before it has opened.</summary>
public sealed class NullInterstitialAdapter : UnaskedListeners, IInterstitialAdapter
{
    static readonly RunStatic<NullInterstitialAdapter> Current = new(static () => new());

    NullInterstitialAdapter() { }

    public static NullInterstitialAdapter Instance => Current.Value;

    public bool IsReady { get; set; }
    public void Load() { }
    /// <summary>
    /// The place is dropped, as OnClosed carries none.
    /// </summary>
    public void Show(AdPlacement adPlacement) => Closed();
}

/// <summary>Gives the reward for nothing.</summary>
public sealed class NullRewardVideoAdapter : RewardListeners, IRewardVideoAdapter
{
    static readonly RunStatic<NullRewardVideoAdapter> Current = new(static () => new());

    NullRewardVideoAdapter() { }

    public static NullRewardVideoAdapter Instance => Current.Value;

    public bool IsReady { get; set; }
    public void Load() { }
    /// <summary>
    /// The place goes straight back to the listeners, so the reward belongs to the place that
    /// asked. Neither OnVideoOpened nor OnVideoClosed is raised, and what must happen after a video
    /// has to hang on OnRewarded too.
    /// </summary>
    public void Show(AdPlacement adPlacement) => Rewarded(adPlacement);
}
