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
        Complete(lesson);
        return true;
    }

    /// <summary>Ends a lesson that can't go on: what it wanted to show isn't there.</summary>
    public void GiveUp(int lesson, string why)
    {
        Log.Warning($"[TutorialManager] lesson {lesson} ends at step {_save.CurStep}: {why}");
        Complete(lesson);
    }

    /// <summary>
    /// Ends the running lesson, as the player wishes. On his first day the next one follows, as the village needs it; later he finds
    /// out by himself what else it would have led to.
    /// </summary>
    public void Skip()
    {
        var lesson = _save.CurTut;
        if (IsAboutNights) GameScene.Instance?.View<UIToast>()?.ShowI2("Lessons/AllSleep");
        int[] forgone = CanSkipAll ? [.. LessonRoads.After(lesson)] : [];
        _save.Know(forgone);
        Complete(lesson);
        // Others wait for their end: for the warmth that comes back, or for the fights that follow.
        foreach (var later in forgone) End(later);
    }

    /// <summary>Nobody has to work at night, and the player may say so.</summary>
    public bool IsAboutNights => _save.CurTut is var lesson && (lesson == Lesson.NightShift || lesson == Lesson.FirstOvertime);

    /// <summary>He has the switch or a free place before him, or only looks at something: whoever does something else has declined.</summary>
    public bool IsOffering => _save.IsAt(Lesson.FirstOvertime, 2) || _save.IsAt(Lesson.SecondPlace, 3) || LessonRoads.Shown.Contains(_save.CurTut);

    /// <summary>
    /// A tap elsewhere does what it was meant for. On the way to Wim's page his building's sheet closes, and that declines nothing; nor do the
    /// villagers or the jar run away.
    /// </summary>
    public bool MayDecline => IsOffering || _save.IsAt(Lesson.ThePeople, 1) || _save.IsAt(Lesson.WimsPlace, 3) || _save.IsAt(Lesson.LampSweats, 1);

    /// <summary>The player has found out by himself. What he has open for it stays open.</summary>
    public void FindOut(int[] lessons)
    {
        _save.Know(lessons);
        foreach (var lesson in lessons) Tell(lesson);
    }

    /// <summary>Who has seen how things go may find his own way.</summary>
    public bool CanSkipAll => _save.Has(Lesson.MoreBeds);

    /// <summary>What a lesson asks for can be paid, whatever was spent before.</summary>
    public static void TopUp(params ReadOnlySpan<MaterialData> price)
    {
        foreach (var good in price)
            if (!good.IsEnough()) DataManager.Save.MaterialProduct.Increase(new MaterialData { Type = good.Type, Value = good.Value - good.Save.Value });
    }

    /// <summary>Says the first line of a talk that waited for something to see.</summary>
    public void Speak(int lesson, params ReadOnlySpan<object?> names)
    {
        if (_save.IsAt(lesson, 1)) LessonTalks.Say(lesson, 1, names);
    }

    protected override int TogetherWith(int lesson) => LessonEnds.WayBackTo(lesson);

    protected override void OnStep(int lesson, int step)
    {
        if (LessonRoads.Silent.Contains(lesson)) Next(lesson, step);
        else if (step > 1 || !LessonTalks.Waiting.Contains(lesson)) LessonTalks.Say(lesson, step);
    }

    protected override void OnComplete(int lesson)
    {
        if (!LessonRoads.Next.TryGetValue(lesson, out var next)) return;
        if (LessonRoads.IsFoundOut(next)) FindOut([next]);
        else Init(next);
    }
}
