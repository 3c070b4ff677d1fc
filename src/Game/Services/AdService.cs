using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Advertisements: whoever shows them, wrapped in what brings the next one.</summary>
public interface IAdService : IService
{
    /// <summary>Once, when the network has started.</summary>
    event Action<InitializeCallback>? OnInitializeEvent;

    InitializeCallback? InitializeResult { get; }
    IAdAdapter Ad { get; }
    void SetPause(bool pause);
}

/// <summary>How the network knows this game. Without a unit a format shows nothing.</summary>
public sealed class AdServiceSettings : ServiceSettingsSingleton<AdServiceSettings>
{
    public string androidMaxApplovinAppKey { get; set; } = "";
    public string androidMaxApplovinBannerUnitId { get; set; } = "";
    public string androidMaxApplovinInterstitialUnitId { get; set; } = "";
    public string androidMaxApplovinRewardedVideoUnitId { get; set; } = "";
    public BannerSize bannerSize { get; set; } = BannerSize.Standard;
    public BannerPosition bannerPosition { get; set; } = BannerPosition.Bottom;
    /// <summary>Seconds until the first advertisement is brought, and the base of all later waits.</summary>
    public int baseRetryDelay { get; set; } = 1;
    public int maxRetryAttemptRequest { get; set; } = 3;
    public List<string> placements { get; set; } = [];
}

/// <summary>Puts the layers together when the game starts. Nobody waits for the network.</summary>
sealed class AdService : Service, IAdService
{
    public event Action<InitializeCallback>? OnInitializeEvent;

    public InitializeCallback? InitializeResult { get; private set; }
    public IAdAdapter Ad { get; private set; } = new NullAdAdapter();

    public override Task OnInitialize(IArchitecture architecture)
    {
        var settings = AdServiceSettings.Instance;
        var strategy = new ExponentialCooldown(settings.maxRetryAttemptRequest, settings.baseRetryDelay);
        if (IAdNetwork.Current is { } network) Assemble(network, settings, strategy);
        Ad.SetAppOpen(new AutoRequestAppOpen(strategy, NullAppOpenAdapter.Instance));
        Ad.Initialize(result =>
        {
            if (result.IsInitialized) strategy.Request();
            InitializeResult = result;
            OnInitializeEvent?.Invoke(result);
        });
        return Task.CompletedTask;
    }

    public void SetPause(bool pause) => Ad.SetPause(pause);

    void Assemble(IAdNetwork network, AdServiceSettings settings, IRequestStrategy strategy)
    {
        Ad = new MaxApplovinAdapter(network, settings.androidMaxApplovinAppKey);
        if (settings.androidMaxApplovinBannerUnitId is { Length: > 0 } banner)
            Ad.SetBanner(Reported(new AutoRequestBanner(strategy, new MaxApplovinBanner(network, banner, settings.bannerSize, settings.bannerPosition))));
        if (settings.androidMaxApplovinInterstitialUnitId is { Length: > 0 } interstitial)
            Ad.SetInterstitial(Reported(new AutoRequestInterstitial(strategy, new MaxApplovinInterstitial(network, interstitial))));
        if (settings.androidMaxApplovinRewardedVideoUnitId is { Length: > 0 } rewarded)
            Ad.SetRewardVideo(Reported(new AutoRequestRewardVideo(strategy, new MaxApplovinRewardVideo(network, rewarded))));
    }

    /// <summary>What each one earned is told to the analytics and to those who count where players come from.</summary>
    static T Reported<T>(T ads) where T : IAdFormatAdapter
    {
        ads.OnImpressionSuccess += FirebaseMeasureAdRevenue.LogAdRevenueEvent;
        ads.OnImpressionSuccess += AdjustMeasureAdRevenue.LogAdRevenueEvent;
        return ads;
    }
}
