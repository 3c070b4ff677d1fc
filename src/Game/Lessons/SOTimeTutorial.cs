using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>
/// Holds the first village's clock until the player has had what belongs to the hour. Where nobody leads him meanwhile, the
/// screen says what the clock waits for.
/// </summary>
public sealed class SOTimeTutorial : SOEntity, ITick
{
    /// <summary>The clock stays at a time until a lesson was had, from a day on. One that was had before the scene began holds nothing.</summary>
    readonly record struct Hold(int Lesson, int Until, int Day, int Hour, int Minute)
    {
        public int Total => Hour * 60 + Minute;
    }

    static readonly Hold[] Holds =
    [
        new(HotMeals, HotMeals, 0, 11, 30), new(BuildLodge, BuildLodge, 0, 14, 30), new(MoreBeds, MoreBeds, 0, 19, 0), new(ColdEvening, HotterFire, 0, 20, 30),
        new(FirstOvertime, FirstOvertime, 1, 1, 0), new(RedFirst, RedFirst, 1, 23, 30), new(Midnight, Midnight, 2, 0, 3), new(WhatIsLeft, WhatIsLeft, 2, 0, 30),
    ];

    readonly List<Hold> _tutorials = [];

    static TutorialManager Lessons => TutorialManager.Instance;
    static TimeModelSave Time => DataManager.Save.TimeModel;

    /// <summary>The lesson for which the clock stands; 0 while it goes.</summary>
    public int Waiting { get; private set; }

    public override void Enter()
    {
        base.Enter();
        _tutorials.Clear();
        Waiting = 0;
        if (!TutorialManager.AreTaught || DataManager.Save.Map.Id != 0) return;
        Lessons.RegisterComplete(HotMeals, () => SkipTo(12, FirstMeal)).RegisterComplete(FoodIsGone, () => SkipTo(14, BuildLodge));
        _tutorials.AddRange(Holds.Where(static hold => !Lessons.Save.Has(hold.Lesson)));
    }

    public void Tick()
    {
        Waiting = 0;
        foreach (var hold in _tutorials)
        {
            if (Lessons.Save.Has(hold.Until) || Time.Day < hold.Day || Time.Model!.TotalMinutes < hold.Total) continue;
            Time.SetTime(hold.Hour, hold.Minute);
            Waiting = hold.Until;
        }
    }

    static void SkipTo(int hour, int lesson)
    {
        if (Time.Model!.Hour < hour) Time.SetTime(hour, 0);
        Lessons.Init(lesson);
    }
}
