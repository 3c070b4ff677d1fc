namespace Brindlemoor.Platform;

/// <summary>Wraps advertisements that come with the start and tells what they tell. A subclass listens too, after those outside.</summary>
public abstract class AppOpenDecorator : UnaskedListeners, IAppOpenAdapter
{
    readonly IAppOpenAdapter _adapter;

    protected AppOpenDecorator(IAppOpenAdapter adapter)
    {
        PassOn(_adapter = adapter);
        adapter.OnAppStateChanged += state => OnAppStateChanged?.Invoke(state);
    }

    public event Action<AppState>? OnAppStateChanged;

    public bool IsReady => _adapter.IsReady;
    public void Load() => _adapter.Load();
    public void Show() => _adapter.Show();
}

/// <summary>Wraps a strip at the edge of the screen.</summary>
public abstract class BannerDecorator : BannerListeners, IBannerAdapter
{
    readonly IBannerAdapter _adapter;

    protected BannerDecorator(IBannerAdapter adapter) => PassOn(_adapter = adapter);

    public void Load() => _adapter.Load();
    public void Show() => _adapter.Show();
    public void Hide() => _adapter.Hide();
    public void Destroy() => _adapter.Destroy();
}

/// <summary>Wraps advertisements that come by themselves.</summary>
public abstract class InterstitialDecorator : UnaskedListeners, IInterstitialAdapter
{
    readonly IInterstitialAdapter _adapter;

    protected InterstitialDecorator(IInterstitialAdapter adapter) => PassOn(_adapter = adapter);

    public bool IsReady => _adapter.IsReady;
    public void Load() => _adapter.Load();
    public void Show(AdPlacement adPlacement) => _adapter.Show(adPlacement);
}

/// <summary>Wraps advertisements that earn something.</summary>
public abstract class RewardVideoDecorator : RewardListeners, IRewardVideoAdapter
{
    readonly IRewardVideoAdapter _adapter;

    protected RewardVideoDecorator(IRewardVideoAdapter adapter) => PassOn(_adapter = adapter);

    public bool IsReady => _adapter.IsReady;
    public void Load() => _adapter.Load();
    public void Show(AdPlacement adPlacement) => _adapter.Show(adPlacement);
}
