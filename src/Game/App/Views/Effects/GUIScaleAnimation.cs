/*
 * Grows a target from a starting scale to full size, or shrinks it to nothing, and calls back at
 * the end. Both ways go through Scale and share one tween, so closing while it still opens goes on
 * from the size reached. Closing leaves the object active; switching it off is up to the caller.
 */
namespace Brindlemoor.Game;

/// <summary>Opens and closes something. Whoever asks hears when it is done.</summary>
public class GUIAnimation : MonoEntity
{
    public virtual void Open(Action? finish = null) { }
    public virtual void Close(Action? finish = null) { }
}

/// <summary>Opens by growing and closes by shrinking to nothing.</summary>
public sealed class GUIScaleAnimation : GUIAnimation
{
    internal Transform target = null!;
    internal bool dontNeedCloseAnimation;
    /// <summary>Opens each time it is enabled.</summary>
    internal bool isAutoPlay;
    internal float startScale = 0.7f, timeScaleUp = 0.5f, timeScaleDown = 0.5f;
    internal Ease scaleUpEase = Ease.OutBack, scaleDownEase = Ease.InBack;
    Tween? _scaleTween;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (isAutoPlay) Open();
    }

    public override void Open(Action? finish = null)
    {
        // With isAutoPlay, switching the object on can itself call Open without a callback. The
        // tween started below replaces that one and carries finish.
        Object.Active = true;
        target.LocalScale = new Vector3(startScale);
        Scale(1, timeScaleUp, scaleUpEase, finish);
    }

    public override void Close(Action? finish = null)
    {
        // Without a closing movement the callback comes at once and the scale stays as it is.
        if (dontNeedCloseAnimation) finish?.Invoke();
        else Scale(0, timeScaleDown, scaleDownEase, finish);
    }

    public void EndTargetScaleDown() => target.LocalScale = Vector3.Zero;

    void Scale(float to, float seconds, Ease ease, Action? finish)
    {
        _scaleTween?.Kill();
        _scaleTween = target.TweenScale(to, seconds).SetEase(ease);
        if (finish is not null) _scaleTween.OnComplete(finish);
    }
}
