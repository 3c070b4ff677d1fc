using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>
/// Holds the first village's clock until the player has had what belongs to the hour. Where nobody leads him meanwhile, the
/// screen says what the clock waits for. Once all sleep it waits only for a lesson that runs: nothing else tells him that it stands.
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
        new(RedFirst, RedFirst, 0, 23, 30), new(FirstOvertime, FirstOvertime, 1, 5, 30),
    ];

    /// <summary>From then on in the first night everybody sleeps, and the player has bought what there was: its second half takes half as long.</summary>
    const int Small = 2 * 60, Dawn = 5 * 60 + 30;

    /// <summary>Steps in which the day goes on faster, within two seconds: one sees the hands turn and the shadows move.</summary>
    const int Strides = 48;

    readonly List<Hold> _tutorials = [];
    readonly TickData _hurry = new(Segment.Update, 0.03f);
    SOTimeManager _clock = null!;
    Event evtTimeChange = null!;

    static TutorialManager Lessons => TutorialManager.Instance;
    static TimeModelSave Time => DataManager.Save.TimeModel;

    /// <summary>The lesson for which the clock stands; 0 while it goes.</summary>
    public int Waiting { get; private set; }

    /// <summary>What it brings isn't there yet.</summary>
    public bool IsHurrying => _hurry.IsRunning;

    public override void Enter()
    {
        base.Enter();
        _tutorials.Clear();
        Waiting = 0;
        if (!TutorialManager.AreTaught || DataManager.Save.Map.Id != 0) return;
        Lessons.RegisterComplete(HotMeals, () => HurryTo(12, FirstMeal)).RegisterComplete(FoodIsGone, () => HurryTo(14, BuildLodge));
        _tutorials.AddRange(Holds.Where(static hold => !Lessons.Save.Has(hold.Lesson)));
    }

    public override void Exit()
    {
        base.Exit();
        _hurry.UnRegister();
    }

    public void Tick()
    {
        Waiting = 0;
        foreach (var hold in _tutorials)
        {
            if (Lessons.Save.Has(hold.Until) || Time.Day < hold.Day || Time.Model!.TotalMinutes < hold.Total || hold.Day > 0 && !Lessons.IsAboutNights) continue;
            Time.SetTime(hold.Hour, hold.Minute);
            Waiting = hold.Until;
        }
        if (IsLongNight) Time.AddMinutes(1);
    }

    static bool IsLongNight => TutorialManager.AreTaught && DataManager.Save is { Map.Id: 0, Tutorial.CurTut: 0 } && Time is { Day: 1, Model.TotalMinutes: >= Small and < Dawn };

    /// <summary>The next lesson needs a later hour.</summary>
    void HurryTo(int hour, int lesson)
    {
        Manager.UI?.ShowLock(LockType.Transparent);
        _clock.IsLed = true;
        // What the next lesson says takes its place.
        Manager.UI?.ShowSuggest("Hurries", new TimeModel(hour * 60));
        var stride = Math.Max(1, (hour * 60 - Time.Model!.TotalMinutes + Strides - 1) / Strides);
        _hurry.Action = () =>
        {
            var left = hour * 60 - Time.Model!.TotalMinutes;
            if (left > 0)
            {
                Time.AddMinutes((int)Math.Min(left, stride));
                evtTimeChange.Raise();
            }
            if (left > stride) return;
            _hurry.UnRegister();
            _clock.IsLed = false;
            Manager.UI?.HideSuggest();
            Lessons.Init(lesson);
        };
        _hurry.Register();
    }
}
