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
