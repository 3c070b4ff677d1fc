using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>A pack of pictures and music on its way from the store.</summary>
public interface IAssetPackRequest
{
    /// <summary>It goes on over a Wi-Fi, or once the player allows his mobile connection.</summary>
    bool IsWaitingForWifi { get; }
    /// <summary>From 0 to 1.</summary>
    float DownloadProgress { get; }
    bool IsDone { get; }
    /// <summary>Why it won't come; none while all is well.</summary>
    string? Error { get; }
}

/// <summary>The store as it delivers large packs after the game itself.</summary>
public interface IAssetPacks
{
    /// <summary>Asks for a pack; none when the store knows nothing of it.</summary>
    IAssetPackRequest? Request(string pack);
    bool IsDownloaded(string pack);
    /// <summary>Asks the player whether his mobile connection may be used; false also when he can't be asked.</summary>
    Task<bool> AskForCellularData();
}

/// <summary>How this build comes to its pictures and music.</summary>
public sealed class AssetPackSettings : ServiceSettingsSingleton<AssetPackSettings>
{
    static readonly RunStatic<IAssetPacks> Current = new(static () => new InstalledAssetPacks());

    /// <summary>They come from the store later, and not with the game.</summary>
    public bool IsOnDemand { get; set; }
    public string Pack { get; set; } = "CustomFastFollow";

    public static IAssetPacks Store { get => Current.Value; set => Current.Value = value; }
}

/// <summary>A desktop has no store that delivers anything later: whatever is asked for is there.</summary>
sealed class InstalledAssetPacks : IAssetPacks
{
    sealed class Here : IAssetPackRequest
    {
        public bool IsWaitingForWifi => false;
        public float DownloadProgress => 1;
        public bool IsDone => true;
        public string? Error => null;
    }

    public IAssetPackRequest Request(string pack) => new Here();
    public bool IsDownloaded(string pack) => true;
    public Task<bool> AskForCellularData() => Task.FromResult(true);
}
