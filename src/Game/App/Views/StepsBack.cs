/*
 * Whenever the scene reports another view shown or hidden, Look checks all its views afresh and
 * fades this window out or in.
 */
namespace Brindlemoor.Game;

/// <summary>Hides a window while another lies over it, so that none looks out behind another.</summary>
sealed class StepsBack : MonoEntity
{
    const float Seconds = 0.12f;

    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    internal UIView _view = null!;
    /// <summary>It is so large that popups lie within it: only another page hides it.</summary>
    internal bool _isPage;
    CanvasGroup _group = null!;
    bool _isBack;
    Tween? _fade;

    protected override void OnCreated()
    {
        base.OnCreated();
        _group = Object.AddComponent<CanvasGroup>();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_view == null) _view = Object.GetInParent<UIView>()!;
        // Look returns early when _isBack already fits, so the flag and the alpha must start over
        // together, with no old fade running.
        _fade?.Kill();
        (_isBack, _group.Alpha) = (false, 1);
        Hear(_evtShowView, Look);
        Hear(_evtHideView, Look);
    }

    void Look(UIView changed)
    {
        if (changed == _view || GameScene.Instance is not { } scene) return;
        var isBack = false;
        // Only views whose window has a StepsBack count. A popup over a page gives false, a page
        // over a popup true.
        foreach (var view in scene.Views)
            if (view != null && view != _view && view.IsShow && IsAbove(view) && view.Content.Find("Window")?.Get<StepsBack>() is { } other && (other._isPage || !_isPage)) isBack = true;
        if (isBack == _isBack) return;
        _isBack = isBack;
        _fade?.Kill();
        _fade = _group.TweenAlpha(isBack ? 0 : 1, Seconds).SetRealTime();
    }

    /// <summary>
    /// The sibling index decides only between equal orders: (0, 5) lies above (0, 3) but below (1,
    /// 0).
    /// </summary>
    bool IsAbove(UIView other) => (OrderOf(other), other.Object.SiblingIndex).CompareTo((OrderOf(_view), _view.Object.SiblingIndex)) > 0;
    static int OrderOf(UIView view) => view.Canvas.OverridesOrder ? view.Canvas.Order : 0;
}
