/*
 * Carries what the advertisement layers tell each other: where one was asked for, what failed,
 * what was seen and how a network started. The classes only hold what they are given, check
 * nothing and can't be reassigned once built. An AdError may bring an ImpressionData along, and
 * the enums give both their codes and kinds.
 */
namespace Brindlemoor.Platform;

/// <summary>The place in the game that asks for an advertisement.</summary>
public sealed class AdPlacement(string location)
{
    /// <summary>
    /// Two placements with one location are still unequal, as the class compares by reference;
    /// compare this text instead.
    /// </summary>
    public string Location { get; } = location;
}

/// <summary>An advertisement that couldn't be brought or shown.</summary>
public sealed class AdError(AdPlacement? placement, AdErrorCode errorCode, ImpressionData? impressionData, string? message)
{
    public AdPlacement? Placement { get; } = placement;
    public AdErrorCode ErrorCode { get; } = errorCode;
    public ImpressionData? ImpressionData { get; } = impressionData;
    public string? Message { get; } = message;
}

/// <summary>One advertisement that was seen, or the unit that couldn't be brought.</summary>
public sealed class ImpressionData(AdPlatform adPlatform, string? adNetwork, string? adUnit, AdFormat adFormat, string? adPlacement, string? currency, double revenue, string? countryCode)
{
    public AdPlatform AdPlatform { get; } = adPlatform;
    public string? AdNetwork { get; } = adNetwork;
    public string? AdUnit { get; } = adUnit;
    public AdFormat AdFormat { get; } = adFormat;
    /// <summary>
    /// A plain text here, whereas AdError keeps an AdPlacement object.
    /// </summary>
    public string? AdPlacement { get; } = adPlacement;
    public string? Currency { get; } = currency;
    public double Revenue { get; } = revenue;
    public string? CountryCode { get; } = countryCode;

    /// <summary>
    /// Null parts leave their spaces standing: without network and unit, three spaces part Max from
    /// Banner. Revenue follows the current culture, so 0.5 may read 0,5.
    /// </summary>
    public override string ToString() => $"Impression Data: {AdPlatform} {AdNetwork} {AdUnit} {AdFormat} {AdPlacement} {Revenue} {Currency} {CountryCode}";
}

/// <summary>What a network says once it has started.</summary>
public sealed class InitializeCallback
{
    /// <summary>
    /// What an initializer leaves out keeps its default: false, null, Unavailable or Unknown.
    /// </summary>
    public bool IsInitialized { get; init; }
    public string? CountryCode { get; init; }
    public AppTrackingStatus TrackingStatus { get; init; }
    public bool IsTestModeEnabled { get; init; }
    public ConsentFlowUserGeography UserGeography { get; init; }
}

public enum AppState { Background = 0, Foreground = 1 }

public enum AdFormat { Unidentified = 0, Banner = 1, Interstitial = 2, RewardedVideo = 3, AppOpen = 4 }

public enum AdPlatform { Unidentified = 0, IronSource = 1, Max = 2, Admob = 3 }

public enum AppTrackingStatus { Unavailable = 0, NotDetermined = 1, Restricted = 2, Denied = 3, Authorized = 4 }

public enum BannerPosition { Top = 0, Bottom = 1 }

public enum BannerSize { Standard = 0, Medium = 1, Large = 2, Smart = 3 }

/// <summary>Whose rules of consent apply.</summary>
public enum ConsentFlowUserGeography { Unknown = 0, Gdpr = 1, Other = 2 }

/// <summary>
/// Zero is no member, so an unset code is not Unspecified, which is -1.
/// </summary>
public enum AdErrorCode
{
    Unspecified = -1,
    NoFill = 204,
    AdLoadFailed = -5001,
    AdDisplayFailed = -4205,
    NetworkError = -1000,
    NetworkTimeout = -1001,
    NoNetwork = -1009,
    FullscreenAdAlreadyShowing = -23,
    FullscreenAdNotReady = -24,
    FullscreenAdAlreadyLoading = -26,
    FullscreenAdLoadWhileShowing = -27,
    DontKeepActivitiesEnabled = -5602,
    InvalidAdUnitId = -5603,
}
