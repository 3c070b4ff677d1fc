namespace Brindlemoor.Platform;

/// <summary>Wraps advertisements that come with the start and tells what they tell; a subclass adds to it.</summary>
public class AppOpenDecorator : IAppOpenAdapter
{
    protected AppOpenDecorator(IAppOpenAdapter adapter)
    {
        Adapter = adapter;
        adapter.OnLoadFailed += error => LoadFailedHandler(error);
        adapter.OnShowFailed += error => ShowFailedHandler(error);
        adapter.OnShowSucceeded += placement => ShowSucceededHandler(placement);
        adapter.OnClicked += placement => OnClicked?.Invoke(placement);
        adapter.OnImpressionSuccess += impression => ImpressionSuccessHandler(impression);
        adapter.OnLoadSucceeded += () => LoadSucceededHandler();
        adapter.OnClosed += () => ClosedHandler();
        adapter.OnAppStateChanged += state => AppStateChangedHandler(state);
    }

    public event Action<AdError>? OnLoadFailed;
    public event Action? OnLoadSucceeded;
    public event Action<AdError>? OnShowFailed;
    public event Action<AdPlacement>? OnShowSucceeded;
    public event Action<AdPlacement>? OnClicked;
    public event Action? OnClosed;
    public event Action<ImpressionData>? OnImpressionSuccess;
    public event Action<AppState>? OnAppStateChanged;

    protected IAppOpenAdapter Adapter { get; }
    public bool IsReady => Adapter.IsReady;

    public void Load() => Adapter.Load();
    public void Show() => Adapter.Show();

    protected virtual void ClosedHandler() => OnClosed?.Invoke();
    protected virtual void LoadSucceededHandler() => OnLoadSucceeded?.Invoke();
    protected virtual void ImpressionSuccessHandler(ImpressionData impressionData) => OnImpressionSuccess?.Invoke(impressionData);
    protected virtual void ShowSucceededHandler(AdPlacement placement) => OnShowSucceeded?.Invoke(placement);
    protected virtual void ShowFailedHandler(AdError error) => OnShowFailed?.Invoke(error);
    protected virtual void LoadFailedHandler(AdError error) => OnLoadFailed?.Invoke(error);
    protected virtual void AppStateChangedHandler(AppState state) => OnAppStateChanged?.Invoke(state);
}

/// <summary>Wraps a strip at the edge of the screen.</summary>
public abstract class BannerDecorator : IBannerAdapter
{
    protected BannerDecorator(IBannerAdapter adapter)
    {
        Adapter = adapter;
        adapter.OnLoadFailed += error => LoadFailedHandler(error);
        adapter.OnLoadSucceeded += placement => LoadSucceededHandler(placement);
        adapter.OnImpressionSuccess += impression => ImpressionSuccessHandler(impression);
    }

    public event Action<AdError>? OnLoadFailed;
    public event Action<AdPlacement>? OnLoadSucceeded;
    public event Action<ImpressionData>? OnImpressionSuccess;

    protected IBannerAdapter Adapter { get; }

    public virtual void Load() => Adapter.Load();
    public virtual void Show() => Adapter.Show();
    public virtual void Hide() => Adapter.Hide();
    public void Destroy() => Adapter.Destroy();

    protected virtual void ImpressionSuccessHandler(ImpressionData impressionData) => OnImpressionSuccess?.Invoke(impressionData);
    protected virtual void LoadSucceededHandler(AdPlacement placement) => OnLoadSucceeded?.Invoke(placement);
    protected virtual void LoadFailedHandler(AdError error) => OnLoadFailed?.Invoke(error);
}

/// <summary>Wraps advertisements that come by themselves.</summary>
public abstract class InterstitialDecorator : IInterstitialAdapter
{
    protected InterstitialDecorator(IInterstitialAdapter adapter)
    {
        Adapter = adapter;
        adapter.OnLoadFailed += error => LoadFailedHandler(error);
        adapter.OnShowFailed += error => ShowFailedHandler(error);
        adapter.OnShowSucceeded += placement => ShowSucceededHandler(placement);
        adapter.OnClicked += placement => ClickHandler(placement);
        adapter.OnImpressionSuccess += impression => ImpressionSuccessHandler(impression);
        adapter.OnLoadSucceeded += () => LoadSucceededHandler();
        adapter.OnClosed += () => ClosedHandler();
    }

    public event Action<AdError>? OnLoadFailed;
    public event Action? OnLoadSucceeded;
    public event Action<AdError>? OnShowFailed;
    public event Action<AdPlacement>? OnShowSucceeded;
    public event Action<AdPlacement>? OnClicked;
    public event Action? OnClosed;
    public event Action<ImpressionData>? OnImpressionSuccess;

    protected IInterstitialAdapter Adapter { get; }
    public bool IsReady => Adapter.IsReady;

    protected virtual void ClickHandler(AdPlacement placement) => OnClicked?.Invoke(placement);
    protected virtual void ClosedHandler() => OnClosed?.Invoke();
    protected virtual void LoadSucceededHandler() => OnLoadSucceeded?.Invoke();
    protected virtual void ImpressionSuccessHandler(ImpressionData impressionData) => OnImpressionSuccess?.Invoke(impressionData);
    protected virtual void ShowSucceededHandler(AdPlacement placement) => OnShowSucceeded?.Invoke(placement);
    protected virtual void ShowFailedHandler(AdError error) => OnShowFailed?.Invoke(error);
    protected virtual void LoadFailedHandler(AdError error) => OnLoadFailed?.Invoke(error);

    public virtual void Load() => Adapter.Load();
    public virtual void Show(AdPlacement adPlacement) => Adapter.Show(adPlacement);
}

/// <summary>Wraps advertisements that earn something.</summary>
public abstract class RewardVideoDecorator : IRewardVideoAdapter
{
    protected RewardVideoDecorator(IRewardVideoAdapter adapter)
    {
        Adapter = adapter;
        adapter.OnShowFailed += error => ShowFailedHandler(error);
        adapter.OnVideoOpened += () => VideoOpenedHandler();
        adapter.OnVideoClosed += () => VideoClosedHandler();
        adapter.OnRewarded += placement => RewardHandler(placement);
        adapter.OnLoadFailed += error => LoadFailedHandler(error);
        adapter.OnLoadSucceeded += () => LoadSucceededHandler();
        adapter.OnVideoClicked += () => VideoClickHandler();
        adapter.OnImpressionSuccess += impression => ImpressionSuccessHandler(impression);
    }

    public event Action<AdError>? OnLoadFailed;
    public event Action? OnLoadSucceeded;
    public event Action<AdError>? OnShowFailed;
    public event Action? OnVideoOpened;
    public event Action? OnVideoClicked;
    public event Action? OnVideoClosed;
    public event Action<AdPlacement>? OnRewarded;
    public event Action<ImpressionData>? OnImpressionSuccess;

    protected IRewardVideoAdapter Adapter { get; }
    public bool IsReady => Adapter.IsReady;

    protected virtual void LoadSucceededHandler() => OnLoadSucceeded?.Invoke();
    protected virtual void ImpressionSuccessHandler(ImpressionData impressionData) => OnImpressionSuccess?.Invoke(impressionData);
    protected virtual void VideoClickHandler() => OnVideoClicked?.Invoke();
    protected virtual void LoadFailedHandler(AdError error) => OnLoadFailed?.Invoke(error);
    protected virtual void RewardHandler(AdPlacement placement) => OnRewarded?.Invoke(placement);
    protected virtual void VideoClosedHandler() => OnVideoClosed?.Invoke();
    protected virtual void VideoOpenedHandler() => OnVideoOpened?.Invoke();
    protected virtual void ShowFailedHandler(AdError error) => OnShowFailed?.Invoke(error);

    public virtual void Load() => Adapter.Load();
    public virtual void Show(AdPlacement adPlacement) => Adapter.Show(adPlacement);
}
