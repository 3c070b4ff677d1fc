/// <summary>Says that there is no network. The game goes on without; who wants it back can wait for it here.</summary>
public sealed partial class UICheckInternet : UIView
{
    readonly TickData _tick = new();
    UIWaiting? _waiting;

    protected override void Init()
    {
        base.Init();
        _tick.Action = Check;
    }

    /// <summary>Waits until the network is there.</summary>
    public void Reconnect()
    {
        _waiting = GameScene.Instance?.Show<UIWaiting>();
        if (_waiting != null) _waiting.SetSorting(Canvas.Order + 1);
        _tick.Register();
    }

    void Check()
    {
        if (!App.IsOnline) return;
        HideWaiting();
        Hide();
    }

    public override void Hide()
    {
        HideWaiting();
        base.Hide();
    }

    void HideWaiting()
    {
        _tick.UnRegister();
        var waiting = _waiting;
        _waiting = null;
        if (waiting == null) return;
        waiting.SetSorting(-1);
        waiting.Hide();
    }
}
