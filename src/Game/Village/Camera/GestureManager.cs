/*
 * Switches taps on world objects on and off through one shared layer mask, and separately spawns a
 * pooled ring where a finger goes down, without consulting that mask.
 */
namespace Brindlemoor.Game;

/// <summary>Whether the player can tap things of the world.</summary>
public sealed class GestureManager : MonoSingleton<GestureManager>
{
    public void Enable(bool value) => Taps.Shared.WorldLayers = value ? Engine.Layers.All : 0;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The mask sits in Taps.Shared, not here, so a 0 left behind would keep world taps off
        // after this object is gone.
        Enable(true);
    }
}

/// <summary>Answers each touch with a small ring, wherever it is.</summary>
public sealed class TouchDetection : MonoEntity
{
    /// <summary>
    /// The particle's life of 0.35 ends before _existTime of 0.5, so the ring has faded before its
    /// object goes.
    /// </summary>
    static readonly Template Effect = new("Effect/Touch", () => new SceneObject("Touch")
    {
        Components =
        {
            new AutoDestroyObject { _isEnableDestroy = true, _isPooling = true, _existTime = 0.5f, _segment = Segment.RealtimeUpdate },
            new Particles { Glows = true, Emitter = new Emitter { Pictures = ["Effect/Ring"], Burst = 1, Life = 0.35f, Size = 26, Growth = 3,
                Colors = new((0, Color.White), (1, Color.Clear)), Most = 1 } },
        },
    });

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(Input.FingerDown, OnDown);
    }

    void OnDown(Finger finger)
    {
        if (Camera.Main is { } camera) Pool.Shared.Spawn(Effect, Object).Transform.Position = camera.ScreenToWorld(finger.Position).At(0);
    }
}
