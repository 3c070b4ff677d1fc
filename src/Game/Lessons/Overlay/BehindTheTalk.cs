namespace Brindlemoor.Game;

/// <summary>What lies at the lower edge isn't there while somebody stands before it and talks: the snow, or his words over a window, would cut it in half.</summary>
sealed class BehindTheTalk(CanvasGroup group, bool isInWindow = false) : MonoEntity
{
    protected override void OnFrame()
    {
        base.OnFrame();
        group.Alpha = game.tutorial.Manager.UI is { } lesson && (isInWindow ? lesson.IsTalking : lesson.IsOnBank) ? 0 : 1;
    }
}
