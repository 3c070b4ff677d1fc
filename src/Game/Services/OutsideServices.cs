namespace Brindlemoor.Game;

/// <summary>Advertisements.</summary>
public interface IAdService : IService;

/// <summary>Reminders while the game is closed.</summary>
public interface ILocalNotificationService : IService;

/// <summary>Where players come from.</summary>
public interface IAdjustAnalyticService : IService;

/// <summary>What players do.</summary>
public interface IFirebaseAnalyticService : IService;

/// <summary>Reviews in the store.</summary>
public interface IReviewService : IService;

/// <summary>What the analytics, settings and crash reports stand on.</summary>
public interface IFirebaseService : IService;

/// <summary>Accounts of a social network.</summary>
public interface IFacebookService : IService;

// A desktop has none of these by itself: they are ready at once and keep silent.
sealed class AdService : Service, IAdService;
sealed class ReviewService : Service, IReviewService;
sealed class FirebaseService : Service, IFirebaseService;
sealed class FacebookService : Service, IFacebookService;

sealed class LocalNotificationService : Service, ILocalNotificationService
{
    public override int Priority => 1;
}

sealed class AdjustAnalyticService : Service, IAdjustAnalyticService;

sealed class FirebaseAnalyticService : Service, IFirebaseAnalyticService
{
    public override int Priority => 1;
}
