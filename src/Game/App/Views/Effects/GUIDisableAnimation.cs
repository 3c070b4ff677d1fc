namespace Brindlemoor.Game;

/// <summary>The closing movement of a view: a little up, then down and away.</summary>
public sealed class GUIDisableAnimation : MonoEntity
{
    /// <summary>What moves.</summary>
    internal RectTransform? _rectContent;
    /// <summary>Fades with it, if it is to fade. Without a group there is no movement either.</summary>
    internal CanvasGroup? _canvasGroup;
    internal Ease _disableEase = Ease.Linear;
    /// <summary>Runs while the game stands still.</summary>
    internal bool _isTimeScale = true;
    internal bool isDoBlurAnimation;
    internal float timeDoAnimationBlur = 0.3f;
    Tween? _rise, _drop, _fade;

    public void AddCanvasGroup()
    {
        if (isDoBlurAnimation && _canvasGroup == null) _canvasGroup = Object.AddComponent<CanvasGroup>();
    }

    /// <summary>Done when the content has gone; whoever waits then hides the view.</summary>
    public async Task Disable()
    {
        if (_rectContent is not { } content || _canvasGroup == null) return;
        content.Object.Active = true;
        var from = content.AnchoredPosition.Y;
        var (way, time) = (Constant.AnchorPositionDisableAnimation, Constant.TimeDisableAnimation);
        _rise = Move(content, from + way.X, 0, time.X).OnComplete(Fade);
        var drop = _drop = Move(content, from + way.Y, time.X, time.Y).OnComplete(() => content.AnchoredPosition = Vector2.Zero);
        await _rise;
        await drop;
    }

    /// <summary>It was closed before the movement had ended: when it opens again, all is in its place.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        _rise?.Kill();
        _drop?.Kill(complete: true);
        _fade?.Kill(complete: true);
    }

    Tween Move(RectTransform content, float to, float seconds, float delay) =>
        content.TweenAnchoredY(to, seconds).SetDelay(delay).SetEase(_disableEase).SetRealTime(_isTimeScale).SetOwner(this);

    void Fade()
    {
        if (!isDoBlurAnimation || _canvasGroup is not { } group) return;
        group.Alpha = 1;
        _fade = group.TweenAlpha(0, timeDoAnimationBlur).SetEase(Ease.Linear).SetRealTime(_isTimeScale).OnComplete(() => group.Alpha = 1);
    }
}
