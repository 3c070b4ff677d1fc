namespace Brindlemoor.Game;

/// <summary>
/// What lies at the lower edge isn't there while somebody stands before it and talks: the snow, or his words over a window, would cut it in half.
/// Nor while a lesson leads elsewhere, or shows something before anybody speaks: a tap on it would do nothing.
/// </summary>
sealed class BehindTheTalk(CanvasGroup group, bool isInWindow = false) : MonoEntity
{
    public bool IsAway => group.Alpha == 0;

    protected override void OnFrame()
    {
        base.OnFrame();
        group.Alpha = game.tutorial.Manager.UI is { } lesson && (isInWindow ? lesson.IsTalking : lesson.IsOnBank || LeadsAway(lesson)) ? 0 : 1;
    }

    bool LeadsAway(game.tutorial.UITutorial lesson) => lesson.LockType != LockType.None && (lesson.Target is not { } target || target.GetInParent<BehindTheTalk>() != this);
}
