/*
 * Relays what an advertisement adapter reports to whoever subscribed at this layer. Each class
 * pairs its events with protected methods that raise them, and PassOn hooks those methods to the
 * adapter below, so a report climbs one layer at a time. An overload of PassOn hooks only the
 * events of its own class and leaves the rest to its base. The decorators call it once, in their
 * constructors.
 */
namespace Brindlemoor.Platform;

/// <summary>Keeps who listens to advertisements. Each layer has its own, and passes on what the one below tells.</summary>
public abstract class AdListeners
{
    public event Action<AdError>? OnLoadFailed;
    public event Action<ImpressionData>? OnImpressionSuccess;

    protected void LoadFailed(AdError error) => OnLoadFailed?.Invoke(error);
    protected void ImpressionSuccess(ImpressionData impression) => OnImpressionSuccess?.Invoke(impression);

    /// <summary>
    /// Hooks the raising methods, not the present listeners, so whoever subscribes after this call
    /// is heard too. A second call with the same adapter would tell everything twice.
    /// </summary>
    protected void PassOn(IAdFormatAdapter adapter)
    {
        adapter.OnLoadFailed += LoadFailed;
        adapter.OnImpressionSuccess += ImpressionSuccess;
    }
}

/// <summary>The same for a strip at the edge.</summary>
public abstract class BannerListeners : AdListeners
{
    /// <summary>
    /// Carries a placement, unlike its namesake for full screens, so the two can't share one event
    /// in the base class.
    /// </summary>
    public event Action<AdPlacement>? OnLoadSucceeded;

    protected void LoadSucceeded(AdPlacement placement) => OnLoadSucceeded?.Invoke(placement);

    protected void PassOn(IBannerAdapter adapter)
    {
        // Without "base" the call would pick this same overload again and never end.
        base.PassOn(adapter);
        adapter.OnLoadSucceeded += LoadSucceeded;
    }
}

/// <summary>The same for what takes the whole screen.</summary>
public abstract class FullScreenListeners : AdListeners
{
    public event Action? OnLoadSucceeded;
    public event Action<AdError>? OnShowFailed;

    protected void LoadSucceeded() => OnLoadSucceeded?.Invoke();
    protected void ShowFailed(AdError error) => OnShowFailed?.Invoke(error);

    protected void PassOn(IFullScreenAdapter adapter)
    {
        base.PassOn(adapter);
        adapter.OnLoadSucceeded += LoadSucceeded;
        adapter.OnShowFailed += ShowFailed;
    }
}

/// <summary>The same for what comes without being asked for.</summary>
public abstract class UnaskedListeners : FullScreenListeners
{
    public event Action<AdPlacement>? OnShowSucceeded;
    public event Action<AdPlacement>? OnClicked;
    public event Action? OnClosed;

    protected void ShowSucceeded(AdPlacement placement) => OnShowSucceeded?.Invoke(placement);
    protected void Clicked(AdPlacement placement) => OnClicked?.Invoke(placement);
    protected void Closed() => OnClosed?.Invoke();

    protected void PassOn(IUnaskedAdapter adapter)
    {
        base.PassOn(adapter);
        adapter.OnShowSucceeded += ShowSucceeded;
        adapter.OnClicked += Clicked;
        // Hooked before a subclass adds its own handler, so listeners outside hear of the closing
        // before AutoRequestInterstitial loads the next one.
        adapter.OnClosed += Closed;
    }
}

/// <summary>The same for what earns something.</summary>
public abstract class RewardListeners : FullScreenListeners
{
    public event Action? OnVideoOpened;
    public event Action? OnVideoClicked;
    public event Action? OnVideoClosed;
    public event Action<AdPlacement>? OnRewarded;

    protected void VideoOpened() => OnVideoOpened?.Invoke();
    protected void VideoClicked() => OnVideoClicked?.Invoke();
    protected void VideoClosed() => OnVideoClosed?.Invoke();
    protected void Rewarded(AdPlacement placement) => OnRewarded?.Invoke(placement);

    protected void PassOn(IRewardVideoAdapter adapter)
    {
        base.PassOn(adapter);
        adapter.OnVideoOpened += VideoOpened;
        adapter.OnVideoClicked += VideoClicked;
        adapter.OnVideoClosed += VideoClosed;
        adapter.OnRewarded += Rewarded;
    }
}
