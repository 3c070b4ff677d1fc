/*
 * Pairs each service interface with the class that stands for it and hands the pairs to the
 * architecture. The order of the lines is the order of the Create calls, so moving a line changes
 * when its service is made.
 */
namespace Brindlemoor.Game;

/// <summary>The services of the game, in the order in which they are made.</summary>
static class Services
{
    public static void Register(Architecture architecture)
    {
        architecture.Create<IWebRequestService, WebRequestService>();
        architecture.Create<IRemoteConfigService, RemoteConfigService>();
        architecture.Create<IAdService, AdService>();
        architecture.Create<IDeviceService, DeviceService>();
        architecture.Create<ILocalNotificationService, LocalNotificationService>();
        architecture.Create<IAdjustAnalyticService, AdjustAnalyticService>();
        architecture.Create<IFirebaseAnalyticService, FirebaseAnalyticService>();
        architecture.Create<IDateTimeService, DateTimeService>();
        architecture.Create<IReviewService, ReviewService>();
        architecture.Create<ILocalizationService, LocalizationService>();
        architecture.Create<IFirebaseService, FirebaseService>();
        // PoolManager asks for this interface and counts on getting an answer, so it has to stay
        // registered.
        architecture.Create<IPoolService, PoolService>();
        architecture.Create<IFacebookService, FacebookService>();
    }
}
