using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>The name under which advertisers know a device, and whether its owner lets them follow him. An error is empty when all went well.</summary>
public sealed record AdIdRequestResult(string AdvertisingId, bool TrackingEnabled, string Error);

/// <summary>Asks somebody for the advertising identifier. A time-out of 0 or less waits as long as it takes.</summary>
public interface IAdIdRequest
{
    Task<AdIdRequestResult> Request(int timeoutMilliseconds);
}

/// <summary>Knows a name for this device, whatever the platform says.</summary>
public interface IAdvertisingIdentifier
{
    Task<AdIdRequestResult> RequestAdId(int timeoutMilliseconds);
}

/// <summary>A platform that gives its devices advertising identifiers. A desktop has none, so nobody is asked and nothing leaves the machine.</summary>
public interface IAdIdPlatform
{
    static readonly RunStatic<IAdIdPlatform?> Chosen = new();

    static IAdIdPlatform? Current { get => Chosen.Value; set => Chosen.Value = value; }

    /// <summary>Asks the platform's service and waits for it; called on a worker thread.</summary>
    (string Id, bool IsLimited) GetAdvertisingIdInfo();
    /// <summary>Answers later, on the game's thread: the identifier, whether tracking is allowed, and what went wrong.</summary>
    void RequestAdvertisingIdentifier(Action<string, bool, string> answer);
}

/// <summary>The device's own name stands in where the platform has no answer.</summary>
public sealed class AdvertisingIdentifier(IAdIdRequest request) : IAdvertisingIdentifier
{
    const string NoId = "00000000-0000-0000-0000-000000000000";

    readonly IAdIdRequest _adIdRequest = request;

    public AdvertisingIdentifier() : this(new AndroidAdIdRequest()) { }

    public async Task<AdIdRequestResult> RequestAdId(int timeoutMilliseconds)
    {
        var result = await _adIdRequest.Request(timeoutMilliseconds);
        if (result is not { Error: "", AdvertisingId: not ("" or DummyAdIdRequest.Id or NoId) }) result = new(App.DeviceId.ToLowerInvariant(), result.TrackingEnabled, "");
        return result;
    }
}

/// <summary>Asks the platform's service, which takes its time, on a worker thread.</summary>
public sealed class AndroidAdIdRequest : IAdIdRequest
{
    public Task<AdIdRequestResult> Request(int timeoutMilliseconds) =>
        IAdIdPlatform.Current is { } platform ? GetAdvertisingIdAsync(platform, timeoutMilliseconds) : new DummyAdIdRequest().Request(timeoutMilliseconds);

    /// <summary>The time-out only keeps a question from being asked: one that was asked is waited for.</summary>
    static async Task<AdIdRequestResult> GetAdvertisingIdAsync(IAdIdPlatform platform, int timeoutMilliseconds)
    {
        using var cancel = new CancellationTokenSource();
        if (timeoutMilliseconds > 0) cancel.CancelAfter(timeoutMilliseconds);
        try
        {
            var result = await Task.Run(() => GetAndroidAdvertisingId(platform), cancel.Token);
            return result with { AdvertisingId = result.AdvertisingId.ToLowerInvariant() };
        }
        catch (OperationCanceledException)
        {
            Log.Info($"[{nameof(AndroidAdIdRequest)}] Cancelled by timeout...");
            return new("", false, "Cancelled by timeout");
        }
    }

    static AdIdRequestResult GetAndroidAdvertisingId(IAdIdPlatform platform)
    {
        try
        {
            var (id, isLimited) = platform.GetAdvertisingIdInfo();
            return new(id, !isLimited, "");
        }
        catch (Exception error)
        {
            Log.Warning($"[{nameof(AndroidAdIdRequest)}] Failed to get android advertising ID: {error.Message}");
            return new("", false, error.Message is "" ? error.GetType().Name : error.Message);
        }
    }
}

/// <summary>Asks the platform without a thread of its own, and looks once a frame whether the answer has come.</summary>
public sealed class EngineAdIdRequest : IAdIdRequest
{
    public async Task<AdIdRequestResult> Request(int timeoutMilliseconds)
    {
        if (IAdIdPlatform.Current is not { } platform) return await new DummyAdIdRequest().Request(timeoutMilliseconds);
        AdIdRequestResult? answer = null;
        var end = timeoutMilliseconds > 0 ? Time.RealNow + timeoutMilliseconds / 1000.0 : double.PositiveInfinity;
        platform.RequestAdvertisingIdentifier((id, isTracking, error) => answer = new(id.ToLowerInvariant(), isTracking, error));
        await Waits.Until(() => answer is not null || Time.RealNow >= end);
        if (answer is not null) return answer;
        Log.Info($"[{nameof(EngineAdIdRequest)}] Cancelled by timeout...");
        return new("", false, "");
    }
}

/// <summary>For devices without such a service: the name that stands for none.</summary>
public sealed class DummyAdIdRequest : IAdIdRequest
{
    internal const string Id = "0000-0000-0000-0000";

    public Task<AdIdRequestResult> Request(int timeoutMilliseconds) => Task.FromResult(new AdIdRequestResult(Id, true, ""));
}
