using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Tells the analytics what each advertisement earned.</summary>
public static class FirebaseMeasureAdRevenue
{
    public const string AdImpression = "ad_impression", AdPlatform = "ad_platform", AdSource = "ad_source", AdUnitName = "ad_unit_name",
        AdFormat = "ad_format", AdPlacement = "ad_placement", Currency = "currency", Value = "value";

    public static void LogAdRevenueEvent(ImpressionData impressionData) => Architecture.Instance.GetService<IFirebaseAnalyticService>()?.LogEvent(AdImpression,
        (AdPlatform, ToAdRevenueSource(impressionData.AdPlatform)), (AdSource, impressionData.AdNetwork), (AdUnitName, impressionData.AdUnit), (AdFormat, impressionData.AdFormat.ToString()),
        (AdPlacement, impressionData.AdPlacement), (Currency, impressionData.Currency), (Value, impressionData.Revenue));

    public static string ToAdRevenueSource(AdPlatform adPlatform) => adPlatform switch
    {
        Platform.AdPlatform.IronSource => "ironSource",
        Platform.AdPlatform.Max => "AppLovin",
        Platform.AdPlatform.Admob => "AdMob",
        _ => "",
    };
}

/// <summary>Tells those who count where players come from what each advertisement earned.</summary>
public static class AdjustMeasureAdRevenue
{
    public static void LogAdRevenueEvent(ImpressionData impressionData)
    {
        Architecture.Instance.GetService<IAdjustAnalyticService>()?.TrackAdRevenue(new(ToAdRevenueSource(impressionData.AdPlatform), impressionData.Revenue, impressionData.Currency,
            impressionData.AdNetwork, impressionData.AdUnit, impressionData.AdPlacement));
        Log.Info($"[AdjustMeasureAdRevenue]: {impressionData}");
    }

    public static string ToAdRevenueSource(AdPlatform adPlatform) => adPlatform switch
    {
        AdPlatform.IronSource => "ironsource_sdk",
        AdPlatform.Max => "applovin_max_sdk",
        AdPlatform.Admob => "admob_sdk",
        _ => "",
    };
}

/// <summary>Reports to the analytics.</summary>
public sealed class FirebaseAdRevenueBanner(IBannerAdapter adapter) : BannerDecorator(adapter)
{
    protected override void ImpressionSuccessHandler(ImpressionData impressionData)
    {
        base.ImpressionSuccessHandler(impressionData);
        FirebaseMeasureAdRevenue.LogAdRevenueEvent(impressionData);
    }
}

/// <inheritdoc cref="FirebaseAdRevenueBanner"/>
public sealed class FirebaseAdRevenueInterstitial(IInterstitialAdapter adapter) : InterstitialDecorator(adapter)
{
    protected override void ImpressionSuccessHandler(ImpressionData impressionData)
    {
        base.ImpressionSuccessHandler(impressionData);
        FirebaseMeasureAdRevenue.LogAdRevenueEvent(impressionData);
    }
}

/// <inheritdoc cref="FirebaseAdRevenueBanner"/>
public sealed class FirebaseAdRevenueRewardVideo(IRewardVideoAdapter adapter) : RewardVideoDecorator(adapter)
{
    protected override void ImpressionSuccessHandler(ImpressionData impressionData)
    {
        base.ImpressionSuccessHandler(impressionData);
        FirebaseMeasureAdRevenue.LogAdRevenueEvent(impressionData);
    }
}

/// <summary>Reports to those who count where players come from.</summary>
public sealed class AdjustAdRevenueBanner(IBannerAdapter adapter) : BannerDecorator(adapter)
{
    protected override void ImpressionSuccessHandler(ImpressionData impressionData)
    {
        base.ImpressionSuccessHandler(impressionData);
        AdjustMeasureAdRevenue.LogAdRevenueEvent(impressionData);
    }
}

/// <inheritdoc cref="AdjustAdRevenueBanner"/>
public sealed class AdjustAdRevenueInterstitial(IInterstitialAdapter adapter) : InterstitialDecorator(adapter)
{
    protected override void ImpressionSuccessHandler(ImpressionData impressionData)
    {
        base.ImpressionSuccessHandler(impressionData);
        AdjustMeasureAdRevenue.LogAdRevenueEvent(impressionData);
    }
}

/// <inheritdoc cref="AdjustAdRevenueBanner"/>
public sealed class AdjustAdRevenueRewardVideo(IRewardVideoAdapter adapter) : RewardVideoDecorator(adapter)
{
    protected override void ImpressionSuccessHandler(ImpressionData impressionData)
    {
        base.ImpressionSuccessHandler(impressionData);
        AdjustMeasureAdRevenue.LogAdRevenueEvent(impressionData);
    }
}
