using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>Keeps a group out of sight while people talk where it stands.</summary>
public sealed class AfterTheTalk : MonoEntity
{
    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Object.Get<CanvasGroup>()!.Alpha = Manager.UI is { IsTalking: true } ? 0 : 1;
    }
}
