namespace Brindlemoor.Game;

/// <summary>Warns in every scene while nothing can be saved, from the first failure until it works again.</summary>
public sealed class SaveWatch : MonoEntity
{
    const float Seconds = 0.25f;

    readonly TickData _tick = new(Segment.RealtimeUpdate, Seconds);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tick.Action = Look;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }

    static void Look()
    {
        if (GameScene.Instance is not { } scene || scene.IsShow<UISavingFails>() == Preferences.Shared.IsStuck) return;
        if (Preferences.Shared.IsStuck) scene.Show<UISavingFails>();
        else scene.Hide<UISavingFails>();
    }
}
