using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Brings pictures and music to where the game finds them.</summary>
public abstract class SOLoadingAssetDeliveryBase : SOEntity
{
    public bool IsLoadAssetDone { get; protected set; } = true;
    public float Progress { get; protected set; } = 1;

    public override void Init()
    {
        base.Init();
        LoadAssetBundleAsync();
    }

    protected abstract void LoadAssetBundleAsync();
}

/// <summary>They came with the game.</summary>
public sealed class SOLoadingAssetDeliveryDefault : SOLoadingAssetDeliveryBase
{
    protected override void LoadAssetBundleAsync()
    {
        ResourceManager.Instance.InitAssetBundle();
        IsLoadAssetDone = true;
        Progress = 1;
    }
}

/// <summary>They come from the store in a pack of their own. Over a mobile connection the player is asked first.</summary>
public sealed class SOLoadingAssetDeliveryOnDemand : SOLoadingAssetDeliveryBase
{
    const double SecondsBetweenLooks = 0.2;
    CancellationTokenSource? _invokeReward;

    static IAssetPacks Store => AssetPackSettings.Store;

    public override void Exit()
    {
        _invokeReward?.Cancel();
        base.Exit();
    }

    protected override async void LoadAssetBundleAsync()
    {
        _invokeReward = new CancellationTokenSource();
        (IsLoadAssetDone, Progress) = (false, 0);
        try
        {
            await Deliver(AssetPackSettings.Instance.Pack, _invokeReward.Token);
        }
        catch (OperationCanceledException)
        {
            // The scene ended before the pack was there. The next one asks again.
        }
    }

    async Task Deliver(string pack, CancellationToken cancel)
    {
        await Waits.Until(static () => DataManager.IsInitialized, cancel);
        var local = DataManager.Live.Local;
        if (!local.IsLoadAssetBundleComplete && Store.Request(pack) is { } request)
        {
            await Follow(request, pack, cancel);
            local.SetLoadAssetBundleComplete(true);
        }
        (IsLoadAssetDone, Progress) = (true, 1);
        ResourceManager.Instance.InitAssetBundle();
    }

    /// <summary>Ends with the pack, or with an error: the game then goes on with what it has.</summary>
    async Task Follow(IAssetPackRequest request, string pack, CancellationToken cancel)
    {
        while (request is { IsDone: false, Error: null } && !(request.DownloadProgress >= 1 && Store.IsDownloaded(pack)))
        {
            if (request.IsWaitingForWifi) await AskForCellularData(request, cancel);
            Progress = request.DownloadProgress;
            await Waits.RealSeconds(SecondsBetweenLooks, cancel);
        }
        if (request.Error is { } error) Log.Error($"Bundle error: {error}");
    }

    static async Task AskForCellularData(IAssetPackRequest request, CancellationToken cancel)
    {
        if (await Store.AskForCellularData().WaitAsync(cancel)) await Waits.Until(() => !request.IsWaitingForWifi, cancel);
        else Log.Info("User declined to use cellular data.");
    }
}

/// <summary>Holds the one way of delivery that this build uses.</summary>
public sealed class SOLoadingAssetDeliveryManager : SOManager
{
    SOLoadingAssetDeliveryBase? _soLoadingAssetDelivery;

    public bool IsLoadAssetBundle => _soLoadingAssetDelivery?.IsLoadAssetDone ?? true;
    public float ValueProgress => _soLoadingAssetDelivery?.Progress ?? 1;

    public override void Init()
    {
        base.Init();
        _soLoadingAssetDelivery = GetType<SOLoadingAssetDeliveryBase>();
    }
}
