/*
 * Passes what an advertisement earned to two analytics services, each through a static handler of
 * the same shape. AdService hooks both to the impression event of each format it assembles, the
 * Firebase one first. Each handler translates the ad platform into the spelling of its own
 * receiver, so the two tables must not be merged.
 */
using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Tells the analytics what each advertisement earned.</summary>
public static class FirebaseMeasureAdRevenue
{
    public const string AdImpression = "ad_impression", AdPlatform = "ad_platform", AdSource = "ad_source", AdUnitName = "ad_unit_name",
        AdFormat = "ad_format", AdPlacement = "ad_placement", Currency = "currency", Value = "value";

    /// <summary>
    /// Without a registered service the call is skipped, and its arguments aren't even built.
    /// </summary>
    public static void LogAdRevenueEvent(ImpressionData impressionData) => Architecture.Instance.GetService<IFirebaseAnalyticService>()?.LogEvent(AdImpression,
        (AdPlatform, ToAdRevenueSource(impressionData.AdPlatform)), (AdSource, impressionData.AdNetwork), (AdUnitName, impressionData.AdUnit), (AdFormat, impressionData.AdFormat.ToString()),
        (AdPlacement, impressionData.AdPlacement), (Currency, impressionData.Currency), (Value, impressionData.Revenue));

    /// <summary>
    /// The enum is written with its namespace below because the constant AdPlatform of this class
    /// would hide it. A platform not listed gives an empty source, and the event is still sent.
    /// </summary>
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
        // Logged even when no service took the revenue.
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
