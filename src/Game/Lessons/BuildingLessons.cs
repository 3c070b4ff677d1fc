/*
 * Ties buildings to the lessons of the shared TutorialManager. For picks the lessons by template
 * number, Init keeps the construction and listens to its taps, and Enter registers callbacks and
 * begins what may begin, at once or when the camera arrives. From there the callbacks carry it on:
 * a lesson's start lets heroes talk or leads to the building, a tap asks for its step 1, and its
 * end often starts another lesson. Callbacks are registered before Begin, as a lesson begun
 * earlier would have nothing to show.
 */
using game.tutorial;
using static Brindlemoor.Game.Lesson;

namespace Brindlemoor.Game;

/// <summary>What a building has to do with lessons: somebody talks about it, the player is led to it, and a tap on it is the answer.</summary>
public abstract class BuildingLessons : MonoEngine<BaseConstruction>
{
    /// <summary>What one hero says on one screen.</summary>
    protected readonly record struct Line(int Hero, string Key, Direction Side = Direction.Left, int Skin = -1);

    protected BaseConstruction Construction { get; private set; } = null!;
    protected static TutorialManager Lessons => TutorialManager.Instance;
    protected static GameConfig Config => DataManager.Live.Config;

    /// <summary>Those of a template, by its number.</summary>
    internal static BuildingLessons? For(int template) => template switch
    {
        2 => new SawmillLessons(),
        3 => new CottageLessons(),
        9 => new HayLessons(),
        100 => new TapLessons { _lesson = BuildBrambles },
        129 => new TapLessons { _lesson = BuildQuarry },
        _ => ArrivalLessons.Find(template),
    };

    /// <summary>The lessons whose first step is a tap on the building.</summary>
    protected abstract int[] Taps { get; }

    public override void Init(BaseConstruction data)
    {
        Construction = data;
        // A building without Press reports no taps, so nothing here moves its Taps lessons on.
        if (data.Press != null) data.Press!.Callback.Add(OnClick);
    }

    public abstract override void Enter();

    /// <summary>Lets heroes talk, one screen a step.</summary>
    protected static void RegisterTalk(int lesson, params ReadOnlySpan<Line> lines)
    {
        // The first line belongs to the start of the lesson and line i to step i: four lines fill
        // the start and steps 1 to 3.
        for (var i = 0; i < lines.Length; i++)
        {
            // Copied out because a local function can't capture a span; being declared inside the
            // loop, each callback keeps its own line.
            var line = lines[i];
            void Say() => Manager.UI?.ShowLock(LockType.Black).ShowDialog(line.Hero, line.Key, line.Side, line.Skin).ShowNextStep();
            if (i == 0) Lessons.RegisterInit(lesson, Say);
            else Lessons.RegisterNext(lesson, i, Say);
        }
    }

    /// <summary>Starts lessons in this order; of those that may begin, the first one does.</summary>
    protected static void Begin(params ReadOnlySpan<int> lessons)
    {
        foreach (var lesson in lessons) Lessons.Init(lesson);
    }

    void OnClick()
    {
        // Each tap offers step 1 to the whole list, with no check here of which lesson is running.
        foreach (var lesson in Taps) Lessons.Next(lesson, 1);
    }
}

/// <summary>Lessons that begin when the camera has arrived: who lives here talks about the village's first work, and then shows it.</summary>
public sealed class ArrivalLessons : BuildingLessons
{
    /// <summary>
    /// Talk speaks the Lines; its end starts Work, which focuses the building and takes a tap as
    /// its answer.
    /// </summary>
    sealed record Plan(int Talk, int Work, Line[] Lines)
    {
        /// <summary>Further lessons that lead to this building, and those that only want a tap on it.</summary>
        public int[] Also { get; init; } = [];
        /// <summary>
        /// OnArrive doesn't begin these, so they need a start from elsewhere.
        /// </summary>
        public int[] OnlyTap { get; init; } = [];
        /// <summary>What follows when one of the others is over.</summary>
        public (int After, int Next)[] Then { get; init; } = [];
    }

    const Direction Right = Direction.Right;

    /// <summary>By the number of the building's template.</summary>
    static readonly IReadOnlyDictionary<int, Plan> Plans = new Dictionary<int, Plan>
    {
        [35] = new(LunchForAHundred, FirstWheat, [new(2, "11001_0"), new(1, "11001_1", Right), new(2, "11001_2"), new(1, "11001_3", Right)]),
        [52] = new(ThousandBlades, FirstBones, [new(8, "21001_0"), new(20, "21001_1", Right), new(8, "21001_2"), new(20, "21001_3", Right)]),
        [2020] = new(LunchInAsh, FirstPotatoes, [new(15, "21002_0"), new(20, "21002_1", Right)]),
        [65] = new(IslandOnARope, FirstGems, [new(1, "31001_0"), new(13, "31001_1", Right), new(1, "31001_2"), new(13, "31001_3", Right)])
        {
            Also = [BackToTheGems], OnlyTap = [DigALittle], Then = [(BackToTheGems, GemLevels), (DigALittle, GemLevels)],
        },
        [4002] = new(WhyHats, FirstDriftwood, [new(2, "41001_0", Skin: 1), new(1, "41001_1", Right, 1), new(2, "41001_2", Skin: 1), new(1, "41001_3", Right, 1)]) { Also = [BackToTheYard] },
        [4020] = new(SeaPotatoes, PlantThem, [new(6, "41002_0", Skin: 1), new(1, "41002_1", Right, 1)]),
        [121] = new(JustAfterBedtime, FirstFlowers, [new(2, "61001_0", Skin: 3), new(2, "61001_1", Skin: 3)]),
    };

    Event _evtCompleteEnterCamera = null!;
    Plan _plan = null!;

    /// <summary>
    /// Null for a template without a plan, which For passes on to its caller.
    /// </summary>
    internal static ArrivalLessons? Find(int template) => Plans.TryGetValue(template, out var plan) ? new() { _plan = plan } : null;

    /// <summary>
    /// Template 65 gives FirstGems, BackToTheGems and DigALittle.
    /// </summary>
    protected override int[] Taps => [_plan.Work, .. _plan.Also, .. _plan.OnlyTap];

    public override void Enter()
    {
        RegisterTalk(_plan.Talk, _plan.Lines);
        Lessons.RegisterComplete(_plan.Talk, () => Lessons.Init(_plan.Work));
        foreach (var lesson in _plan.Also.Prepend(_plan.Work)) Lessons.RegisterInit(lesson, Construction.FocusTutorial);
        // One line by hero 13, its key made from the lesson's number: lesson 5 would say "5_0".
        foreach (var lesson in _plan.OnlyTap) RegisterTalk(lesson, new Line(13, $"{lesson}_0", Right));
        // For template 65, the end of either BackToTheGems or DigALittle starts GemLevels.
        foreach (var (after, next) in _plan.Then) Lessons.RegisterComplete(after, () => Lessons.Init(next));
        Hear(_evtCompleteEnterCamera, OnArrive);
    }

    void OnArrive()
    {
        // Stops listening first, so that a later arrival of the camera doesn't begin the lessons
        // again.
        StopHearing(_evtCompleteEnterCamera, OnArrive);
        // Work is tried too, not just left to the end of Talk, so it can begin where the talk has
        // already been had.
        Begin([_plan.Talk, _plan.Work, .. _plan.Also]);
    }
}

/// <summary>The first steps of all: the sawmill is built, somebody is sent there, and the player sees him at work.</summary>
public sealed class SawmillLessons : BuildingLessons
{
    const float LongEnough = 100;

    SOCameraFocusActor focusActor = null!;
    Event<int> evtBuildDoneConstruction = null!;
    readonly InvokeKey _wait = new();

    protected override int[] Taps => [BuildSawmill, FirstLevels, BackToSawmill];

    /// <summary>
    /// In order of play: WarmHands ends, BuildSawmill follows after a wait, its end starts
    /// SawmillRises, which goes on when OnBuilt hears of the finished building, and its end starts
    /// FirstLevels.
    /// </summary>
    public override void Enter()
    {
        Lessons.RegisterInit(SawmillRises, () =>
        {
            Construction.Focus();
            Manager.UI?.ShowLock(LockType.Transparent);
        });
        Lessons.RegisterComplete(SawmillRises, () => Lessons.Init(FirstLevels)).RegisterInit(FirstLevels, () => Ask("3_0"));
        Lessons.RegisterComplete(WarmHands, () =>
        {
            Manager.UI?.ShowLock(LockType.Transparent);
            // Kept in _wait so that Exit can cancel it; otherwise BuildSawmill could begin after
            // these lessons were left.
            _wait.Register(() => Lessons.Init(BuildSawmill), Config.Tutorial_WoodStartSeconds);
        });
        Lessons.RegisterInit(BuildSawmill, () => Ask("2_0")).RegisterComplete(BuildSawmill, () => Lessons.Init(SawmillRises));
        Lessons.RegisterInit(BackToSawmill, Construction.FocusTutorial);
        // The end of WatchSawyer releases the actor that WatchNewcomer focused.
        Lessons.RegisterInit(WatchSawyer, WatchNewcomer).RegisterComplete(WatchSawyer, () => focusActor.Release(false, false));
        Hear(evtBuildDoneConstruction, OnBuilt);
        Begin(SawmillRises, FirstLevels, BuildSawmill, BackToSawmill, WatchSawyer);
    }

    public override void Exit()
    {
        base.Exit();
        _wait.UnRegister();
    }

    void OnBuilt(int id)
    {
        // The event brings a building's id, and only this one's counts. SawmillRises isn't among
        // Taps, so a tap can't stand in for the building being done.
        if (id == Construction.Save.Id) Lessons.Next(SawmillRises, 1);
    }

    void Ask(string key)
    {
        Manager.UI?.ShowSuggest(key);
        Construction.FocusTutorial();
    }

    void WatchNewcomer()
    {
        Manager.UI?.ShowSuggest("5_0").ShowLock(LockType.Transparent);
        // The last of the actors is taken for the newcomer. With none there, suggestion and lock
        // still appear but nobody is focused.
        if (Construction.Actors.LastOrDefault() is { } newcomer) focusActor.Focus(newcomer.Object, LongEnough, false, false);
    }
}

/// <summary>The hay meadow of the second village.</summary>
public sealed class HayLessons : BuildingLessons
{
    protected override int[] Taps => [WimsPlace, SecondPlace];

    public override void Enter()
    {
        RegisterTalk(WimWakes, new(2, "4100_0"), new(2, "4100_1"), new(1, "4100_2", Direction.Right), new(2, "4100_3"));
        Lessons.RegisterComplete(WimWakes, () => Lessons.Init(WimsPlace)).RegisterInit(WimsPlace, Construction.FocusTutorial).RegisterInit(SecondPlace, Construction.FocusTutorial);
        // Registered only while FirstHeroCard is still to be had. Its end hands WimWakes to the
        // scene as an action with tutorial priority instead of starting it directly.
        if (!Lessons.Save.Has(FirstHeroCard)) Lessons.RegisterComplete(FirstHeroCard, () => GameScene.Instance?.AddActionTutorial(WimWakes, Priority.Tutorial));
        Begin(WimWakes, WimsPlace);
        // The end of WimsPlace doesn't start SecondPlace; that takes an Enter at which WimsPlace
        // has been had.
        if (Lessons.Save.Has(WimsPlace)) Begin(SecondPlace);
    }
}

/// <summary>Buildings of side villages where a lesson only waits for a tap.</summary>
public sealed class TapLessons : BuildingLessons
{
    internal int _lesson;

    protected override int[] Taps => [_lesson];
    /// <summary>
    /// Nothing to register or begin: the tap handler from Init is enough.
    /// </summary>
    public override void Enter() { }
}

/// <summary>Somebody is hungry, and the player is shown who.</summary>
public sealed class CottageLessons : BuildingLessons
{
    /// <summary>
    /// Numbers of the heroes who speak: Counter has the first line, Cook the two after it.
    /// </summary>
    const int Counter = 8, Cook = 7;

    readonly InvokeKey _talk = new();

    protected override int[] Taps => [ToTheCottage];

    /// <summary>
    /// Worked out afresh at each use, since workers may become free or busy between Enter,
    /// ShowHungry and GoOn.
    /// </summary>
    bool IsSomebodyFree => Construction.Actors.OfType<WorkerActor>().Any(static worker => worker.Save.Free);

    public override void Enter()
    {
        Lessons.RegisterInit(ToTheCottage, Construction.FocusTutorial);
        // The end of WatchSawyer starts HungryEyes without asking whether somebody is free, so
        // ShowHungry has to ask itself.
        Lessons.RegisterComplete(WatchSawyer, () => Lessons.Init(HungryEyes)).RegisterInit(HungryEyes, ShowHungry).RegisterComplete(HungryEyes, GoOn);
        Begin(ToTheCottage);
        if (IsSomebodyFree) Begin(HungryEyes);
    }

    public override void Exit()
    {
        base.Exit();
        _talk.UnRegister();
    }

    void ShowHungry()
    {
        if (IsSomebodyFree)
        {
            Manager.UI?.ShowLock(LockType.Transparent);
            Construction.Focus();
            // The first line comes after a delay, by a timer that Exit cancels; steps 1 and 2 are
            // registered below for what follows it.
            _talk.Register(() => Manager.UI?.ShowLock(LockType.Black).ShowDialog(Counter, "6_0").ShowNextStep(), Config.Tutorial_HungrySeconds);
            Lessons.RegisterNext(HungryEyes, 1, () => Say("6_1")).RegisterNext(HungryEyes, 2, () => Say("6_2"));
        }
        var hungry = DataManager.Base.Stat.Entities[StatType.Hungry].Emoji;
        // Outside the condition: each worker of the cottage, free or not, gets this hunger value,
        // even when nobody talks about it.
        foreach (var worker in Construction.Actors.OfType<WorkerActor>()) worker.Save.SetStat(StatType.Hungry, hungry);

        static void Say(string key) => Manager.UI?.ShowDialog(Cook, key, Direction.Right).ShowNextStep();
    }

    void GoOn()
    {
        if (!IsSomebodyFree) return;
        Manager.UI?.ShowLock(LockType.Transparent);
        // BuildCanteen is begun from the callback of ReleaseFocus and not beside it, so the two
        // don't compete for the camera.
        Construction.ReleaseFocus(() => Lessons.Init(BuildCanteen));
    }
}
