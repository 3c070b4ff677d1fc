/*
 * Drops a panel to a low point, lifts it past its place and lets it settle, each time its object
 * is enabled or Enable is called. Both steps share one tween field, so a new start kills whichever
 * of them is running.
 */
namespace Brindlemoor.Game;

/// <summary>Lets a panel spring up a little each time it appears.</summary>
public sealed class GUIEnableAnimation : MonoEntity
{
    internal RectTransform _rectContent = null!;
    internal float _timeAnchorUp = 0.1f, _timeAnchorDown = 0.15f;
    /// <summary>It rises to X, from Y.</summary>
    internal Vector2 _animEnable = new(15, -15);
    internal Ease _scaleDownEase = Ease.Linear;
    /// <summary>Called whenever it begins.</summary>
    internal Action? _initCallBack;
    Tween? _scaleTween;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Enable();
    }

    public void Enable()
    {
        _scaleTween?.Kill();
        _initCallBack?.Invoke();
        _rectContent.Object.Active = true;
        _rectContent.AnchoredPosition = _rectContent.AnchoredPosition with { Y = _animEnable.Y };
        _scaleTween = Move(_animEnable.X, _timeAnchorUp).OnComplete(Settle);
    }

    /// <summary>
    /// The end clears X as well as Y, so this suits only content whose place is at zero on both
    /// axes.
    /// </summary>
    void Settle() => _scaleTween = Move(0, _timeAnchorDown).OnComplete(() => _rectContent.AnchoredPosition = Vector2.Zero);

    Tween Move(float to, float seconds) => _rectContent.TweenAnchoredY(to, seconds).SetEase(_scaleDownEase);
}
