namespace Brindlemoor.Game;

/// <summary>Fades a text out and in again, as long as it is there.</summary>
sealed class Breathing : MonoEntity
{
    const float Seconds = 0.9f;

    /// <summary>So much of it is always seen.</summary>
    public float Least { get; init; } = 0.6f;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        var group = Get<CanvasGroup>()!;
        group.Alpha = 1;
        group.TweenAlpha(Least, Seconds).SetEase(Ease.InOutSine).SetLoops(-1, yoyo: true).SetRealTime();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Tweens.Kill(Object);
    }
}

/// <summary>A ring that widens and fades, again and again, around what is to be tapped.</summary>
sealed class ClickRing : MonoEntity
{
    const float Seconds = 1.1f, From = 0.5f, To = 1.7f;
    Tween? _tween;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        var image = Get<Image>()!;
        _tween = Tweens.Value(0f, 1f, Seconds, share =>
        {
            image.Rect.Size = new Vector2(120 * (From + (To - From) * share));
            image.Color = image.Color.WithAlpha(1 - share);
        }).SetEase(Ease.OutQuad).SetLoops(-1).SetRealTime().SetOwner(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tween?.Kill();
    }
}
