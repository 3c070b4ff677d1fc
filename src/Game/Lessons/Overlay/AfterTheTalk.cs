using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>
/// Keeps the ways out of a result out of sight while people talk where they stand, and at first: whoever still taps a skill in the
/// moment of victory doesn't leave by them.
/// </summary>
public sealed class AfterTheTalk : MonoEntity
{
    const double Pause = 0.8;
    double _shownAt;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _shownAt = Time.RealNow + Pause;
        Render();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Render();
    }

    void Render()
    {
        var group = Object.Get<CanvasGroup>()!;
        group.BlocksTaps = Time.RealNow >= _shownAt;
        group.Alpha = group.BlocksTaps && Manager.UI is not { IsTalking: true } ? 1 : 0;
    }
}
