namespace Brindlemoor.Game;

/// <summary>Reminders while the game is closed.</summary>
public interface ILocalNotificationService : IService;

/// <summary>Where players come from.</summary>
public interface IAdjustAnalyticService : IService
{
    void TrackAdRevenue(AdRevenue revenue);
}

/// <summary>What an advertisement earned.</summary>
public sealed record AdRevenue(string Source, double Revenue, string? Currency, string? AdNetwork, string? AdUnit, string? AdPlacement);

/// <summary>What players do.</summary>
public interface IFirebaseAnalyticService : IService
{
    void LogEvent(string name, params ReadOnlySpan<(string Name, object? Value)> parameters);
}

/// <summary>Reviews in the store.</summary>
public interface IReviewService : IService;

/// <summary>What the analytics, settings and crash reports stand on.</summary>
public interface IFirebaseService : IService;

/// <summary>Accounts of a social network.</summary>
public interface IFacebookService : IService;

// A desktop has none of these by itself: they are ready at once and keep silent.
sealed class ReviewService : Service, IReviewService;
sealed class FirebaseService : Service, IFirebaseService;
sealed class FacebookService : Service, IFacebookService;

sealed class LocalNotificationService : Service, ILocalNotificationService
{
    public override int Priority => 1;
}

sealed class AdjustAnalyticService : Service, IAdjustAnalyticService
{
    public void TrackAdRevenue(AdRevenue revenue) { }
}

sealed class FirebaseAnalyticService : Service, IFirebaseAnalyticService
{
    public override int Priority => 1;
    public void LogEvent(string name, params ReadOnlySpan<(string Name, object? Value)> parameters) { }
}
