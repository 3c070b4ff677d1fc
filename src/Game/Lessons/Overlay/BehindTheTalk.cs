namespace Brindlemoor.Game;

/// <summary>What lies at the lower edge isn't there while somebody stands in the snow before it and talks: the snow would cut it in half.</summary>
sealed class BehindTheTalk(CanvasGroup group) : MonoEntity
{
    protected override void OnFrame()
    {
        base.OnFrame();
        group.Alpha = game.tutorial.Manager.UI is { IsOnBank: true } ? 0 : 1;
    }
}
