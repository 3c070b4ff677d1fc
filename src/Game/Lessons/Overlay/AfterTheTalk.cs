using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>
/// Keeps the ways out of a result out of sight while people talk where they stand, and until the hand rests: whoever still taps skills in the
/// moment of victory, or has just tapped its gifts away, doesn't leave by them.
/// </summary>
public sealed class AfterTheTalk : MonoEntity
{
    const double Rest = 1.2;
    /// <summary>Whoever taps for so long wants to go on.</summary>
    const double Longest = 6;
    double _shownAt, _opensAt;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Wait();
        Hear(Input.FingerDown, OnTouch);
        Render();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (IsCovered) Wait();
        Render();
    }

    static bool IsCovered => GameScene.Instance?.GetEngine<FinalViewEngine>()?.Final is not (null or IGround);

    void Wait()
    {
        _shownAt = Time.RealNow;
        _opensAt = _shownAt + Rest;
    }

    /// <summary>Once they can be seen they stay.</summary>
    void OnTouch(Finger finger)
    {
        if (Time.RealNow < _opensAt) _opensAt = Math.Min(_shownAt + Longest, Time.RealNow + Rest);
    }

    void Render()
    {
        var group = Object.Get<CanvasGroup>()!;
        group.BlocksTaps = Time.RealNow >= _opensAt;
        group.Alpha = group.BlocksTaps && Manager.UI is not { IsTalking: true } ? 1 : 0;
    }
}
