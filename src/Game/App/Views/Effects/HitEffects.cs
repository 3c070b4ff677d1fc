/*
 * Three separate effects for things in the world: a flash, a short shake and a fade to half. Each
 * remembers the look or angle its object has at creation and goes back to that, so a change made
 * elsewhere later is overwritten.
 */
namespace Brindlemoor.Game;

/// <summary>Lights a picture of the world up for an instant, as when something hits it.</summary>
public sealed class FlashSprite : MonoEntity
{
    const float Seconds = 0.05f;

    internal Color flash = Color.White;
    SpriteRenderer sr = null!;
    Effect mat;
    readonly InvokeKey handle = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        sr = Get<SpriteRenderer>()!;
        mat = sr.Effect;
    }

    public void Flash()
    {
        // A changed copy is shown, while mat keeps the plain look for the way back.
        sr.Effect = mat with { Flash = flash, FlashAmount = 1 };
        handle.Register(() => sr.Effect = mat, Seconds);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Otherwise the timer could still reach for the picture after it has gone.
        handle.UnRegister();
    }
}

/// <summary>Tilts something a little and lets it snap back.</summary>
public sealed class VibrateObject : MonoEntity
{
    const int Steps = 10;
    const float Tilt = 0.5f, StepSeconds = 0.005f;

    float rotation;
    TaskHandle handle;

    protected override void OnCreated()
    {
        base.OnCreated();
        rotation = Transform.LocalAngle;
    }

    public void Vibrate()
    {
        handle.Stop();
        // A run that was cut short leaves its tilt behind, and Run only adds to the present angle.
        Transform.LocalAngle = rotation;
        handle = Scheduler.Shared.Start(Run());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        handle.Stop();
    }

    IEnumerator<Wait> Run()
    {
        // Ten steps of 0.5 add up to 5 degrees in about 0.05 seconds, more when frames are longer
        // than a step.
        for (var i = 0; i < Steps; i++)
        {
            Transform.LocalAngle += Tilt;
            yield return Wait.For(StepSeconds);
        }
        Transform.LocalAngle = rotation;
    }
}

/// <summary>Makes pictures of the world half transparent, and solid again.</summary>
public sealed class BlurSprites : MonoEntity
{
    internal SpriteRenderer[] srs = [];
    readonly Dictionary<SpriteRenderer, Color> colors = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        // The pictures must be in srs before creation, and none twice, as Add throws on a key it
        // already has.
        foreach (var sprite in srs) colors.Add(sprite, sprite.Color);
    }

    public void OnBlur() => Fade(0.5f);
    public void OffBlur() => Fade(1);

    void Fade(float share)
    {
        // Reckoned from the remembered colour, so repeated calls don't add up: an alpha of 0.8
        // becomes 0.4 however often it is blurred, and 0.8 again after.
        foreach (var (sprite, color) in colors) sprite.Color = color.WithAlpha(color.A * share);
    }
}
