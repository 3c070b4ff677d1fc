/*
 * Passes the game's calls on to an IAdNetwork and turns the network's events into those the game
 * listens to. MaxApplovinAdapter only starts the network and holds one slot for each format; the
 * adapters that fill the slots are constructed by the caller and put in with the Set methods. Each
 * of them takes its INetworkFormat from the network in its constructor, subscribes there and hands
 * what it hears to the methods of its listener base class. Errors and revenue go through
 * MaxApplovinExtensions on the way. The place named in most events comes from _placement and not
 * from the network.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>Stands between the game and whoever brings its advertisements. Nobody else talks to the network.</summary>
public sealed class MaxApplovinAdapter : IAdAdapter
{
    readonly IAdNetwork _network;

    public MaxApplovinAdapter(IAdNetwork network, string sdkKey)
    {
        _network = network;
        // The key is handed over on construction, so the network has it before Initialize starts
        // it.
        network.SetKey(sdkKey);
    }

    /// <summary>
    /// A slot holds its Null adapter until the Set method is called, so a caller needs no check for
    /// null. Filling a slot doesn't carry listeners over: whoever subscribed to the former adapter
    /// still hears only that one.
    /// </summary>
    public IBannerAdapter Banner { get; private set; } = NullBannerAdapter.Instance;
    public IInterstitialAdapter Interstitial { get; private set; } = NullInterstitialAdapter.Instance;
    public IRewardVideoAdapter RewardVideo { get; private set; } = NullRewardVideoAdapter.Instance;
    public IAppOpenAdapter AppOpen { get; private set; } = NullAppOpenAdapter.Instance;

    public void Initialize(Action<InitializeCallback>? onComplete)
    {
        // Subscribed before the start, so that a network which raises Initialized from within its
        // own Initialize is heard as well. The listener stays, and onComplete runs again whenever
        // the event comes again.
        _network.Initialized += configuration => onComplete?.Invoke(new InitializeCallback
        {
            IsInitialized = configuration.IsSuccessfullyInitialized,
            CountryCode = configuration.CountryCode,
            TrackingStatus = configuration.TrackingStatus,
            IsTestModeEnabled = configuration.IsTestModeEnabled,
            UserGeography = configuration.Geography,
        });
        _network.Initialize();
    }

    public void SetPause(bool pause) { }
    public void SetBanner(IBannerAdapter bannerAdapter) => Banner = bannerAdapter;
    public void SetInterstitial(IInterstitialAdapter interstitialAdapter) => Interstitial = interstitialAdapter;
    public void SetRewardVideo(IRewardVideoAdapter rewardVideoAdapter) => RewardVideo = rewardVideoAdapter;
    public void SetAppOpen(IAppOpenAdapter appOpenAdapter) => AppOpen = appOpenAdapter;

    public void SetUserId(string userId) => _network.SetUserId(userId);
    public void SetVerboseLogging(bool enabled) => _network.SetVerboseLogging(enabled);
    public void SetTestDeviceIds(IReadOnlyList<string> ids) => _network.SetTestDeviceIds(ids);
}

/// <summary>Advertisements that nobody asked for. They are named after their format until a place has a name of its own.</summary>
public abstract class MaxApplovinUnasked : UnaskedListeners
{
    private protected readonly INetworkFormat _ads;
    /// <summary>
    /// The handlers read this field when an event arrives, not when they subscribe. After a Show
    /// with another place, a failed load therefore names the place shown last.
    /// </summary>
    private protected AdPlacement _placement;

    private protected MaxApplovinUnasked(IAdNetwork network, string unitId, AdFormat format)
    {
        (UnitId, _ads, _placement) = (unitId, network.Of(format), new AdPlacement($"{format}"));
        // _ads has to be set before this line, as all the handlers hang on it. Nothing here takes
        // them off again, so the format keeps this object alive as long as it lives itself.
        _ads.Loaded += _ => LoadSucceeded();
        _ads.LoadFailed += (unit, error) => LoadFailed(error.OfLoad(unit, format, _placement));
        _ads.Displayed += _ => ShowSucceeded(_placement);
        _ads.DisplayFailed += (ad, error) => ShowFailed(error.OfShow(ad, format, _placement));
        _ads.Clicked += _ => Clicked(_placement);
        _ads.Hidden += _ => Closed();
        // Here the place is the one that the network put into the ad, and _placement plays no
        // part.
        _ads.RevenuePaid += ad => ImpressionSuccess(ad.ToImpressionData(format));
    }

    public string UnitId { get; }
    public bool IsReady => _ads.IsReady(UnitId);
    public void Load() => _ads.Load(UnitId);
}

/// <summary>Advertisements that come with the start of the game.</summary>
public sealed class MaxApplovinAppOpen(IAdNetwork network, string unitId) : MaxApplovinUnasked(network, unitId, AdFormat.AppOpen), IAppOpenAdapter
{
    /// <summary>The network never tells of it.</summary>
    public event Action<AppState>? OnAppStateChanged { add { } remove { } }

    /// <summary>
    /// Without a place the network gets null, and the events keep the place named after the format.
    /// </summary>
    public void Show() => _ads.Show(UnitId);
}

/// <summary>A strip at the edge of the screen, on white.</summary>
public sealed class MaxApplovinBanner : BannerListeners, IBannerAdapter
{
    readonly INetworkFormat _ads;
    readonly AdPlacement _placement = new("Banner");

    public MaxApplovinBanner(IAdNetwork network, string unitId, BannerSize bannerSize, BannerPosition bannerPosition)
    {
        (UnitId, AdSize, AdPosition, _ads) = (unitId, bannerSize, bannerPosition, network.Of(AdFormat.Banner));
        // A strip listens to three events only, since IBannerAdapter has none for being displayed,
        // clicked or hidden.
        _ads.Loaded += _ => LoadSucceeded(_placement);
        _ads.LoadFailed += (unit, error) => LoadFailed(error.OfLoad(unit, AdFormat.Banner, _placement));
        _ads.RevenuePaid += ad => ImpressionSuccess(ad.ToImpressionData(AdFormat.Banner));
    }

    public string UnitId { get; }
    public BannerSize AdSize { get; }
    public BannerPosition AdPosition { get; }

    public void Load()
    {
        // Loading a strip means creating it, with its position and place, instead of calling Load
        // of the format. The colour comes second because it is meant for the strip that this call
        // brings.
        _ads.CreateBanner(UnitId, AdPosition, _placement.Location);
        SetBackgroundColor(Color.White);
    }

    public void Show() => _ads.Show(UnitId, _placement.Location);
    public void Hide() => _ads.Hide(UnitId);
    public void Destroy() => _ads.Destroy(UnitId);
    public void SetBackgroundColor(Color color) => _ads.SetBackgroundColor(UnitId, color);
}

/// <summary>Advertisements that come by themselves.</summary>
public sealed class MaxApplovinInterstitial(IAdNetwork network, string unitId) : MaxApplovinUnasked(network, unitId, AdFormat.Interstitial), IInterstitialAdapter
{
    public void Show(AdPlacement adPlacement)
    {
        // Set before the call, because the network may raise Displayed or DisplayFailed while Show
        // is still running, and those would otherwise name the previous place.
        _placement = adPlacement;
        _ads.Show(UnitId, adPlacement.Location);
    }
}

/// <summary>Advertisements that earn something.</summary>
public sealed class MaxApplovinRewardVideo : RewardListeners, IRewardVideoAdapter
{
    readonly INetworkFormat _ads;
    /// <summary>
    /// This name serves until the first Show, for example when the very first load fails.
    /// </summary>
    AdPlacement _placement = new("RewardedVideo");

    public MaxApplovinRewardVideo(IAdNetwork network, string unitId)
    {
        (UnitId, _ads) = (unitId, network.Of(AdFormat.RewardedVideo));
        _ads.Loaded += _ => LoadSucceeded();
        _ads.LoadFailed += (unit, error) => LoadFailed(error.OfLoad(unit, AdFormat.RewardedVideo, _placement));
        _ads.Displayed += _ => VideoOpened();
        _ads.DisplayFailed += (ad, error) => ShowFailed(error.OfShow(ad, AdFormat.RewardedVideo, _placement));
        _ads.Clicked += _ => VideoClicked();
        _ads.Hidden += _ => VideoClosed();
        _ads.RevenuePaid += ad => ImpressionSuccess(ad.ToImpressionData(AdFormat.RewardedVideo));
        // Only this event earns the reward. Hidden merely reports the closing, so a video that
        // closes without Rewarded gives nothing.
        _ads.Rewarded += _ => Rewarded(_placement);
    }

    public string UnitId { get; }
    public bool IsReady => _ads.IsReady(UnitId);
    public void Load() => _ads.Load(UnitId);

    public void Show(AdPlacement adPlacement)
    {
        // Has to come before the call: Rewarded reports this field, and an old value would credit
        // the reward to the place shown before.
        _placement = adPlacement;
        _ads.Show(UnitId, adPlacement.Location);
    }
}
