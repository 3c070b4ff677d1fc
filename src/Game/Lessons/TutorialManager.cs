using game.tutorial;

namespace Brindlemoor.Game;

/// <summary>This game's lessons: when each may begin, and what ends it.</summary>
public sealed class TutorialManager : Manager
{
    static readonly RunStatic<bool> Taught = new();

    /// <summary>Whether lessons are given in this run. Pictures, measurements and most tests go without.</summary>
    public static bool AreTaught
    {
        get => Taught;
        set => Taught.Value = value;
    }

    public override bool CheckConditionInit(int lesson) => AreTaught && LessonOrder.Allows(lesson);

    public override bool? Handler(int lesson, int step)
    {
        if (!LessonEnds.Finish(lesson, step, UI)) return false;
        if (LessonEnds.WayBackTo(lesson) is > 0 and var wayBack && !_save.Has(wayBack)) _save.Complete.Add(wayBack);
        Complete(lesson);
        return true;
    }
}
