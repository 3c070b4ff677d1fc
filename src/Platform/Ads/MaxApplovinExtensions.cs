/*
 * Builds the game's AdError and ImpressionData from the network's records. OfLoad and OfShow both
 * end in ToErrorCode, which looks the number up in Messages. They differ in the impression: a
 * failed show has an ad to describe, while a failed load has none, so OfLoad fills in the
 * LoadFailure text as the network name, a revenue of 0 and an empty country.
 */
using System.Collections.Frozen;

namespace Brindlemoor.Platform;

/// <summary>Puts into the game's words what the network says.</summary>
public static class MaxApplovinExtensions
{
    /// <summary>
    /// Only a label: the revenue is passed on as the network gave it, without conversion.
    /// </summary>
    const string Dollars = "USD";

    /// <summary>
    /// Also decides which numbers keep their identity, as ToErrorCode casts only those found here.
    /// A new entry needs a matching member in AdErrorCode, since the cast doesn't check for one. A
    /// number entered twice raises no error; the later text wins.
    /// </summary>
    static readonly FrozenDictionary<int, string> Messages = new Dictionary<int, string>
    {
        [204] = "This error code indicates that MAX returned no eligible ads from any mediated networks for this app/device.",
        [-5001] = "This error code indicates that MAX returned eligible ads from mediated networks, but all ads failed to load.",
        [-4205] = "This error code represents an error that was encountered when showing an ad.",
        [-1009] = "This error code indicates that the ad request failed because the device is not connected to the internet.",
        [-1001] = "This error code indicates that the ad request timed out due to a slow internet connection.",
        [-1000] = "This error code indicates that the ad request failed due to a generic network error.",
        [-5603] = "This error code indicates that the SDK failed to load an ad because the publisher provided an invalid ad unit identifier.",
        [-5602] = "This error code indicates that the SDK failed to display an ad because the user has the \"Don't Keep Activities\" developer setting enabled.",
        [-27] = "This error code indicates you are attempting to load a fullscreen ad while another fullscreen ad is still showing.",
        [-26] = "This error code indicates you are attempting to load a fullscreen ad while another fullscreen ad is already loading.",
        [-24] = "This error code indicates you are attempting to show a fullscreen ad before the one has been loaded.",
        [-23] = "This error code indicates that you attempted to show a fullscreen ad while another fullscreen ad is still showing.",
        [-1] = "This error code represents an error that could not be categorized into one of the other defined errors.",
    }.ToFrozenDictionary();

    /// <summary>
    /// 204 becomes (AdErrorCode)204 with its text from the table. A number that isn't there, such
    /// as 0, becomes Unspecified with "Unknown reason.", and the number itself is lost.
    /// </summary>
    public static AdError ToErrorCode(this int errorCode, AdPlacement? placement, ImpressionData impressionData) =>
        Messages.TryGetValue(errorCode, out var message)
            ? new(placement, (AdErrorCode)errorCode, impressionData, message)
            : new(placement, AdErrorCode.Unspecified, impressionData, "Unknown reason.");

    /// <summary>
    /// The country is read from IAdNetwork.Current at the moment of the call, and is null when no
    /// network is chosen.
    /// </summary>
    public static ImpressionData ToImpressionData(this NetworkAd adInfo, AdFormat adFormat) =>
        new(AdPlatform.Max, adInfo.NetworkName, adInfo.UnitId, adFormat, adInfo.Placement, Dollars, adInfo.Revenue, IAdNetwork.Current?.CountryCode);

    /// <summary>It could not be brought.</summary>
    internal static AdError OfLoad(this NetworkError error, string unitId, AdFormat adFormat, AdPlacement placement) =>
        error.Code.ToErrorCode(placement, new(AdPlatform.Max, error.LoadFailure, unitId, adFormat, placement.Location, Dollars, 0, ""));

    /// <summary>It was there and could not be shown.</summary>
    internal static AdError OfShow(this NetworkError error, NetworkAd ad, AdFormat adFormat, AdPlacement placement) => error.Code.ToErrorCode(placement, ad.ToImpressionData(adFormat));
}
