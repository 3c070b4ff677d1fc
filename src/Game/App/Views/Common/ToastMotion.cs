namespace Brindlemoor.Game;

/// <summary>Lets a message pop up, rise slowly and fade.</summary>
sealed class ToastMotion : MonoEntity
{
    const float Pop = 0.18f, From = 540, Way = 130, Higher = 150, FadeSeconds = 0.4f;
    const float FromLeft = 330, AsideHeight = 720;

    /// <summary>Between a window's title and the counters; where these are close together, on the dimmed counters.</summary>
    static float OnHead => WidePage.IsWide ? 880 : 828;

    internal float _seconds;
    /// <summary>Ribbons praise a building, whose sign stands where other messages begin.</summary>
    internal bool _isHigh;
    CanvasGroup _group = null!;
    bool _isAside;
    Event<UIView> _evtShowView = null!;
    Tween? _rise;
    TopLines? _above;
    float _lines;

    /// <summary>Ribbons hang below the lines that the village tells.</summary>
    float Lowered => _above != null && _above!.Object.IsActive ? _above.Height : 0;

    /// <summary>In a wide window it stands beside the village's buttons, where nothing is to be read.</summary>
    public void StandAside()
    {
        if (!WidePage.IsWide) return;
        _isAside = true;
        _rise?.Kill();
        Object.Rect.AnchoredPosition = new(FromLeft * WidePage.WordScale - Screen.Window.Width / 2, AsideHeight);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _group = Object.AddComponent<CanvasGroup>();
        _group.BlocksTaps = false;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _group.Alpha = 1;
        Transform.LocalScale = new Vector3(0.6f * WidePage.WordScale);
        Transform.TweenScale(WidePage.WordScale, Pop).SetEase(Ease.OutBack).SetRealTime();
        _above = _isHigh ? Scenes.Find<TopLines>(inactive: true) : null;
        // Above what a dialog says.
        (_lines, _isAside) = (Lowered, false);
        Object.Rect.AnchoredPosition = new(0, From + (_isHigh ? Higher : 0) - _lines);
        Rise(GameScene.Instance is { CountPopup: > 0 } ? OnHead : End, _seconds);
        _group.TweenAlpha(0, FadeSeconds).SetDelay(_seconds - FadeSeconds).SetRealTime();
        Hear(_evtShowView, OnShowView);
    }

    float End => From + (_isHigh ? Higher + Way / 4 : Way) - _lines;

    protected override void OnFrame()
    {
        if (_isAside || _lines == Lowered || GameScene.Instance is { CountPopup: > 0 }) return;
        _lines = Lowered;
        Rise(End, Pop);
    }

    /// <summary>In a window it lies at the head, not on what is to be read below it.</summary>
    void OnShowView(UIView view)
    {
        if (view.IsPopup && !_isAside) Rise(OnHead, Pop);
    }

    void Rise(float to, float seconds)
    {
        _rise?.Kill();
        _rise = Object.Rect.TweenAnchoredY(to, seconds).SetEase(Ease.OutCubic).SetRealTime();
    }
}

/// <summary>Lines under the counters that no ribbon may cover.</summary>
public sealed class TopLines : MonoEntity
{
    public float Height => Object.Rect.Size.Y;
}
