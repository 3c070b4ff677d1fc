using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>
/// Finds a moment, from a given time on, in which the player has looked at the village for five seconds: no popup is open and no
/// lesson holds him.
/// </summary>
sealed class QuietMoment(Action found)
{
    const int Seconds = 5;

    readonly TickData _tick = new(Segment.RealtimeUpdate, 1);
    Calendar.Appointment? _from;
    int _quiet;

    public static bool IsBusy => GameScene.Instance is null or { CountPopup: > 0 } || Manager.UI is { LockType: not LockType.None };

    public void Begin(DateTime from)
    {
        End();
        _from = Calendar.AtMoment(from, Watch);
    }

    public void End()
    {
        _from?.Cancel();
        _tick.UnRegister();
    }

    void Watch()
    {
        // The first look comes at once, and a second has to pass before it counts.
        _quiet = -1;
        _tick.Action = Look;
        _tick.Register();
    }

    void Look()
    {
        _quiet = IsBusy ? 0 : _quiet + 1;
        if (_quiet < Seconds) return;
        _tick.UnRegister();
        found();
    }
}
