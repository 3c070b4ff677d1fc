/// <summary>Says that there is no network. The game goes on without; who wants it back can wait for it here.</summary>
public sealed partial class UICheckInternet : UIView
{
    /// <summary>Until the player may choose again.</summary>
    const float Patience = 5;

    readonly TickData _tick = new();
    readonly InvokeKey _giveUp = new();
    UIWaiting? _waiting;

    protected override void Init()
    {
        base.Init();
        _tick.Action = Check;
    }

    /// <summary>Waits for the network. When it comes later, the window closes as well.</summary>
    public void Reconnect()
    {
        _waiting = GameScene.Instance?.Show<UIWaiting>();
        if (_waiting != null) _waiting.SetSorting(Canvas.Order + 1);
        _tick.Register();
        _giveUp.Register(HideWaiting, Patience, Segment.RealtimeUpdate);
    }

    void Check()
    {
        if (App.IsOnline) Hide();
    }

    public override void Hide()
    {
        _tick.UnRegister();
        HideWaiting();
        base.Hide();
    }

    void HideWaiting()
    {
        _giveUp.UnRegister();
        var waiting = _waiting;
        _waiting = null;
        if (waiting == null) return;
        waiting.SetSorting(-1);
        waiting.Hide();
    }
}
