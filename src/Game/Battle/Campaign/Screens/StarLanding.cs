namespace Brindlemoor.Game;

/// <summary>Falls into its place from in front of the screen, after a while and with a sound.</summary>
public sealed class StarLanding : MonoEntity
{
    const float Seconds = 0.28f, From = 2.6f;

    internal float _after;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Transform.LocalScale = Vector3.Zero;
        Tweens.Sequence(this)
            .InsertCall(_after, () => Transform.LocalScale = new Vector3(From, From, 1))
            .Insert(_after, Transform.TweenScale(Vector3.One, Seconds).SetEase(Ease.InCubic))
            .InsertCall(_after + Seconds, static () => Sound.Play("Star"))
            .SetRealTime();
    }
}
