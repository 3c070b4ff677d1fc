namespace Brindlemoor.Game;

/// <summary>Lets a message pop up, rise slowly and fade.</summary>
sealed class ToastMotion : MonoEntity
{
    const float Pop = 0.18f, From = 540, Way = 130, Higher = 150, FadeSeconds = 0.4f;

    internal float _seconds;
    /// <summary>Ribbons praise a building, whose sign stands where other messages begin.</summary>
    internal bool _isHigh;
    CanvasGroup _group = null!;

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
        Transform.LocalScale = new Vector3(0.6f);
        Transform.TweenScale(1, Pop).SetEase(Ease.OutBack).SetRealTime();
        // Above what a dialog says.
        var from = From + (_isHigh ? Higher - (Scenes.Find<TopLines>() is { } lines ? lines.Height : 0) : 0);
        Object.Rect.AnchoredPosition = new(0, from);
        Object.Rect.TweenAnchoredY(from + (_isHigh ? Way / 4 : Way), _seconds).SetEase(Ease.OutCubic).SetRealTime();
        _group.TweenAlpha(0, FadeSeconds).SetDelay(_seconds - FadeSeconds).SetRealTime();
    }
}

/// <summary>Lines under the counters that no ribbon may cover.</summary>
public sealed class TopLines : MonoEntity
{
    public float Height => Object.Rect.Size.Y;
}
