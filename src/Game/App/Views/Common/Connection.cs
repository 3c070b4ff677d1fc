namespace Brindlemoor.Game;

/// <summary>Tells whether there is a network: at once, and then at each change.</summary>
public sealed class UIReconnectInternet : MonoEntity
{
    const float Seconds = 3;

    internal Action<bool>? _evtReconnect;
    readonly TickData _tick = new(Segment.Update, Seconds);
    bool? _isConnectInternet;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Check();
        _tick.Action = Check;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
        _isConnectInternet = null;
    }

    void Check()
    {
        if (_isConnectInternet == App.IsOnline) return;
        _isConnectInternet = App.IsOnline;
        _evtReconnect?.Invoke(App.IsOnline);
    }
}

/// <summary>Passes yes on as no and no as yes.</summary>
public sealed class RevertEventBoolean : MonoEntity
{
    internal Action<bool>? _evtRevert;

    public void Raise(bool value) => _evtRevert?.Invoke(!value);
}
