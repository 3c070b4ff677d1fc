using Brindlemoor.Game;

/// <summary>Lets the picture of a new feature jump to its button, which appears when it lands.</summary>
public sealed class UIFeatureEffect : UIView
{
    const float Height = 0.5f, Seconds = 0.5f;

    Event<string> _evtNewFeature = null!;
    internal Image _dummy = null!;
    /// <summary>What was made transparent: the groups that it had, and those that it got for the time.</summary>
    readonly List<(CanvasGroup Group, float Alpha)> _invisible = [];
    const float Added = -1;

    [Template("Views/UIFeatureEffect")]
    static SceneObject Build()
    {
        var view = new UIFeatureEffect { Mask = MaskType.None };
        return Kit.View(view, Ui.Picture("FeatureUnlockIcon/TASK").Keep(out view._dummy)
            .Set<Image>(static picture => (picture.KeepsAspect, picture.TakesTaps) = (true, false)).Size(160, 160).At(Align.MiddleCenter, 0, 110));
    }

    /// <summary>The data are the feature's title and its button.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        Restore();
        if (data is not (string title, SceneObject target) || target == null)
        {
            Hide();
            return;
        }
        SetInvisible(target);
        if (game.tutorial.Manager.UI is { } overlay) SetInvisible(overlay.Object);
        _dummy.Sprite = UIFeature.PictureOf(title);
        _dummy.Rect.AnchoredPosition = new(0, 110);
        _dummy.Transform.TweenWorldJump(target.Transform.Position, Height, 1, Seconds).SetEase(Ease.InQuad).SetOwner(this).OnComplete(Hide);
        _evtNewFeature.Raise(title);
    }

    public override void Hide()
    {
        base.Hide();
        Tweens.Kill(_dummy.Object);
        Restore();
    }

    void SetInvisible(SceneObject o)
    {
        var group = o.Get<CanvasGroup>();
        var alpha = group == null ? Added : group!.Alpha;
        if (group == null) o.Components.Add(group = new CanvasGroup());
        _invisible.Add((group!, alpha));
        group!.Alpha = 0;
    }

    void Restore()
    {
        foreach (var (group, alpha) in _invisible)
        {
            if (group == null) continue;
            group.Alpha = alpha == Added ? 1 : alpha;
            if (alpha == Added) group.Destroy();
        }
        _invisible.Clear();
    }
}
