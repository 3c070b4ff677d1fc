using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>A reminder.</summary>
public sealed record LocalNotificationData(int Id, string Title, string Text, DateTime FireTime, TimeSpan Repeat, string CustomData);

/// <summary>Reminders while the game is closed.</summary>
public interface ILocalNotificationService : IService
{
    /// <summary>A closed desktop game can't remind anybody, so it never asks.</summary>
    bool IsPermissionGranted { get; }
    /// <summary>In the place of an earlier one with the same id.</summary>
    void SendNotification(LocalNotificationData notification);
    void ClearAll();
}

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
    void SetUserId(string id);
    /// <summary>An empty value changes nothing.</summary>
    void SetUserProperty(string name, string value);
    /// <summary>What is null is left out.</summary>
    void LogEvent(string name, params ReadOnlySpan<(string Name, object? Value)> parameters);
}

/// <summary>Reviews in the store.</summary>
public interface IReviewService : IService
{
    void RequestReview();
}

/// <summary>What the analytics, settings and crash reports stand on.</summary>
public interface IFirebaseService : IService;

/// <summary>Accounts of a social network.</summary>
public interface IFacebookService : IService;

// A desktop has none of these by itself: they are ready at once and keep silent.
sealed class FirebaseService : Service, IFirebaseService;
sealed class FacebookService : Service, IFacebookService;

sealed class ReviewService : Service, IReviewService
{
    public void RequestReview() => Outside.Tell("Review", "Request");
}

sealed class LocalNotificationService : Service, ILocalNotificationService
{
    public override int Priority => 1;
    public bool IsPermissionGranted => false;

    public void SendNotification(LocalNotificationData notification) => Outside.Tell("Notification", notification.Title,
        ("Id", notification.Id), ("Text", notification.Text), ("FireTime", notification.FireTime), ("Repeat", notification.Repeat), ("Data", notification.CustomData));

    public void ClearAll() => Outside.Tell("Notification", "ClearAll");
}

sealed class AdjustAnalyticService : Service, IAdjustAnalyticService
{
    public void TrackAdRevenue(AdRevenue revenue) => Outside.Tell("Attribution", "AdRevenue", ("Source", revenue.Source), ("Revenue", revenue.Revenue), ("Placement", revenue.AdPlacement));
}

sealed class FirebaseAnalyticService : Service, IFirebaseAnalyticService
{
    public override int Priority => 1;

    public override Task OnInitialize(IArchitecture architecture)
    {
        SetUserId(App.DeviceId);
        return Task.CompletedTask;
    }

    public void SetUserId(string id) => Outside.Tell("Analytics", "UserId", ("Id", id));

    public void SetUserProperty(string name, string value)
    {
        if (name.Length > 0 && value.Length > 0) Outside.Tell("Property", name, ("Value", value));
    }

    public void LogEvent(string name, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        if (!Outside.IsHeard) return;
        List<(string, object?)> known = [];
        foreach (var parameter in parameters)
            if (parameter.Value is not null) known.Add(parameter);
        Outside.Tell("Event", name, [.. known]);
    }
}
