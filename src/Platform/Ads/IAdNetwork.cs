using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>Who brings and shows advertisements: the village's own players, or a real network in their place. All its calls come on the game's thread.</summary>
public interface IAdNetwork
{
    static readonly RunStatic<IAdNetwork?> Chosen = new();

    /// <summary>The one in use. Without any, every advertisement is over before it begins.</summary>
    static IAdNetwork? Current { get => Chosen.Value; set => Chosen.Value = value; }

    /// <summary>It has started.</summary>
    event Action<NetworkConfiguration>? Initialized;

    /// <summary>Where the player is, as far as it knows.</summary>
    string CountryCode { get; }
    /// <summary>Without a connection it has nothing to show.</summary>
    bool NeedsConnection { get; }

    void SetKey(string key) { }
    void SetUserId(string userId) { }
    void SetVerboseLogging(bool enabled) { }
    void SetTestDeviceIds(IReadOnlyList<string> ids) { }
    void Initialize();
    INetworkFormat Of(AdFormat format);
}

/// <summary>All advertisements of one format. Each unit is known to the network by its own identifier.</summary>
public interface INetworkFormat
{
    event Action<NetworkAd>? Loaded;
    event Action<string, NetworkError>? LoadFailed;
    event Action<NetworkAd>? Displayed;
    event Action<NetworkAd, NetworkError>? DisplayFailed;
    event Action<NetworkAd>? Clicked;
    event Action<NetworkAd>? Hidden;
    event Action<NetworkAd>? RevenuePaid;
    event Action<NetworkAd>? Rewarded;

    bool IsReady(string unitId);
    void Load(string unitId);
    /// <summary>Brings a strip for the top or the bottom of the screen.</summary>
    void CreateBanner(string unitId, BannerPosition position, string placement) { }
    void Show(string unitId, string? placement = null);
    void Hide(string unitId) { }
    void Destroy(string unitId) { }
    void SetBackgroundColor(string unitId, Color color) { }
}

/// <summary>What the network knows about itself and the player once it has started.</summary>
public sealed record NetworkConfiguration(bool IsSuccessfullyInitialized, string CountryCode, bool IsTestModeEnabled, ConsentFlowUserGeography Geography, AppTrackingStatus TrackingStatus);

/// <summary>An advertisement, as the network tells of it.</summary>
public sealed record NetworkAd(string UnitId, string NetworkName, string Placement, double Revenue = 0);

/// <summary>What went wrong, by the network's own number.</summary>
public sealed record NetworkError(int Code, string LoadFailure = "");
