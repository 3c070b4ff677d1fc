/// <summary>Says that something takes a while, for as long as it is open.</summary>
public sealed partial class UIWaiting : UIView
{
    internal UIProgressWaiting _progress = null!;

    /// <summary>Keeps the player waiting until something has ended, however it does.</summary>
    public static async Task<T> While<T>(Task<T> work)
    {
        GameScene.Instance?.Show<UIWaiting>();
        try
        {
            return await work;
        }
        finally
        {
            GameScene.Instance?.Hide<UIWaiting>();
        }
    }

    /// <summary>A number of seconds ends the turning, not the waiting.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        if (data is float seconds and > 0) _progress.SetExist(seconds);
        _progress.Play();
    }
}

/// <summary>A wheel that turns, also while the game stands still.</summary>
public sealed class UIProgressWaiting : MonoEntity
{
    internal RectTransform _progress = null!;
    /// <summary>Degrees a second.</summary>
    internal float _speed = -300;
    readonly TickData _tick = new(Segment.RealtimeUpdate);
    readonly InvokeKey _kill = new();
    /// <summary>Seconds after which it stops; 0: never.</summary>
    float _exist;

    public UIProgressWaiting Play()
    {
        Stop();
        _tick.Action = Turn;
        _tick.Register();
        if (_exist > 0) _kill.Register(() => Stop(), _exist);
        return this;
    }

    public void Play(bool isPlay)
    {
        if (isPlay) Play();
        else Stop();
    }

    public UIProgressWaiting Stop()
    {
        _kill.UnRegister();
        _tick.UnRegister();
        return this;
    }

    public UIProgressWaiting SetExist(float value)
    {
        _exist = value;
        return this;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Stop();
    }

    void Turn() => _progress.LocalAngle += _speed * Time.RealDelta;
}
