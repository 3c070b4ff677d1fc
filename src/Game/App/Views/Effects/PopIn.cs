namespace Brindlemoor.Game;

/// <summary>Springs up each time it appears.</summary>
public sealed class PopIn : MonoEntity
{
    const float Seconds = 0.35f;

    internal float From = 0.2f;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Transform.LocalScale = new Vector3(From, From, 1);
        Transform.TweenScale(Vector3.One, Seconds).SetEase(Ease.OutBack).SetRealTime();
    }
}

/// <summary>Turns slowly, as light behind a reward does.</summary>
public sealed class Turning : MonoEntity
{
    internal float DegreesPerSecond = 24;

    /// <summary>About its middle, wherever it is held.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        var rect = Object.Rect;
        var aside = new Vector2(0.5f) - rect.Pivot;
        rect.Pivot += aside;
        rect.AnchoredPosition += aside * rect.Size;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Transform.LocalAngle += DegreesPerSecond * Time.RealDelta;
    }
}

/// <summary>Short sounds, as loud as the player likes them.</summary>
public static class Sound
{
    public static void Play(string name)
    {
        if (AudioManager.Instance is { } audio) audio.PlayOneShoot(name);
    }
}
