namespace Brindlemoor.Game;

/// <summary>Lessons that wait for their turn among the popups.</summary>
public static class LessonQueue
{
    /// <summary>
    /// Queues a lesson that is due, also while another one runs: whether it may begin is asked when its turn comes. The queue
    /// goes on when that lesson is over, or else the given later one.
    /// </summary>
    public static PriorityAction? AddActionTutorial(this GameScene scene, int lesson, Priority priority, int tutorialDone = -1)
    {
        var lessons = TutorialManager.Instance;
        if (lessons.Save.Has(lesson) || !lessons.CheckConditionInit(lesson)) return null;
        var last = tutorialDone == -1 ? lesson : tutorialDone;
        PriorityAction action = null!;
        return action = scene.AddAction(() =>
        {
            lessons.Init(lesson);
            // Nobody waits for a lesson that doesn't begin, or for an end that was before.
            if (lessons.Save.CurTut == lesson && last > 0 && !lessons.Save.Has(last)) lessons.RegisterComplete(last, action.Done);
            else action.Done();
        }, priority);
    }
}
