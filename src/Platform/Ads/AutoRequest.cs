using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>Says when the next advertisement should be brought.</summary>
public interface IRequestStrategy
{
    /// <summary>Now is the time.</summary>
    event Action? OnRequest;

    /// <summary>Asks for another moment, some time later.</summary>
    void Request();
    void MarkSuccess();
    /// <summary>Ends it for good.</summary>
    void Cancel();
}

/// <summary>One wait at a time; whoever asks meanwhile shares it.</summary>
public abstract class Cooldown : IRequestStrategy
{
    /// <summary>Longer ones wouldn't fit into the milliseconds of others.</summary>
    const int Longest = int.MaxValue / 1000;

    readonly CancellationTokenSource _cancelSource = new();
    bool _cooldown;

    public event Action? OnRequest;

    public async void Request()
    {
        if (_cooldown) return;
        _cooldown = true;
        var (asked, end) = (Time.Frame, Time.Now + Math.Clamp(NextSeconds(), 0, Longest));
        try
        {
            // Never within the call that asks, however short the wait.
            await Waits.Until(() => Time.Frame > asked && Time.Now >= end, _cancelSource.Token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        _cooldown = false;
        OnRequest?.Invoke();
    }

    public virtual void MarkSuccess() { }
    public void Cancel() => _cancelSource.Cancel();

    /// <summary>How long the wait that begins now lasts.</summary>
    protected abstract double NextSeconds();
}

/// <summary>Waits longer after each failure, up to a limit.</summary>
public sealed class ExponentialCooldown(int maxRetryAttempt, int baseValue) : Cooldown
{
    int _maxRetryAttempt = maxRetryAttempt, _baseValue = baseValue, _retryAttempt;

    public void SetBaseValue(int baseValue) => _baseValue = baseValue;
    public void SetMaxRetryAttempt(int maxRetryAttempt) => _maxRetryAttempt = maxRetryAttempt;
    public override void MarkSuccess() => _retryAttempt = 0;

    protected override double NextSeconds()
    {
        var seconds = Math.Pow(_baseValue, Math.Min(_maxRetryAttempt, ++_retryAttempt));
        return double.IsFinite(seconds) ? Math.Truncate(seconds) : 0;
    }
}

/// <summary>Waits always as long.</summary>
public sealed class FixedCooldown(float interval) : Cooldown
{
    float _interval = interval;

    public void SetInterval(float interval) => _interval = interval;
    protected override double NextSeconds() => _interval;
}

/// <summary>Brings the next advertisement without being asked.</summary>
public sealed class AutoRequestAppOpen : AppOpenDecorator
{
    public AutoRequestAppOpen(IRequestStrategy requestStrategy, IAppOpenAdapter adapter) : base(adapter)
    {
        requestStrategy.Serve(adapter);
        adapter.OnClosed += adapter.Load;
    }
}

/// <inheritdoc cref="AutoRequestAppOpen"/>
public sealed class AutoRequestBanner : BannerDecorator
{
    public AutoRequestBanner(IRequestStrategy requestStrategy, IBannerAdapter adapter) : base(adapter)
    {
        requestStrategy.Serve((IAdFormatAdapter)adapter);
        adapter.OnLoadSucceeded += _ => requestStrategy.MarkSuccess();
    }
}

/// <inheritdoc cref="AutoRequestAppOpen"/>
public sealed class AutoRequestInterstitial : InterstitialDecorator
{
    public AutoRequestInterstitial(IRequestStrategy requestStrategy, IInterstitialAdapter adapter) : base(adapter)
    {
        requestStrategy.Serve(adapter);
        adapter.OnClosed += adapter.Load;
    }
}

/// <inheritdoc cref="AutoRequestAppOpen"/>
public sealed class AutoRequestRewardVideo : RewardVideoDecorator
{
    public AutoRequestRewardVideo(IRequestStrategy requestStrategy, IRewardVideoAdapter adapter) : base(adapter)
    {
        requestStrategy.Serve(adapter);
        adapter.OnVideoClosed += adapter.Load;
    }
}

static class RequestStrategies
{
    /// <summary>Loads when it is time, and asks for another time when that fails.</summary>
    public static void Serve(this IRequestStrategy strategy, IAdFormatAdapter ads)
    {
        strategy.OnRequest += ads.Load;
        ads.OnLoadFailed += _ => strategy.Request();
    }

    /// <summary>One that could not be shown is lost; the next is brought at once.</summary>
    public static void Serve(this IRequestStrategy strategy, IFullScreenAdapter ads)
    {
        strategy.Serve((IAdFormatAdapter)ads);
        ads.OnLoadSucceeded += strategy.MarkSuccess;
        ads.OnShowFailed += _ => ads.Load();
    }
}
