using Brindlemoor.Game;

namespace game.tutorial;

/// <summary>
/// Leads the player through scripted lessons, one at a time and step by step. Features register what is drawn at a lesson's
/// start, at each of its steps and at its end.
/// </summary>
public abstract class Manager : MonoSingleton<TutorialManager>
{
    static readonly RunStatic<UITutorial?> Overlay = new();

    Event evtKillAll = null!;
    Event<int> evtStartTutorial = null!, evtCompleteTutorial = null!;
    protected TutorialSave _save = null!;
    readonly Dictionary<int, Action?> _init = [], _next = [], _complete = [];
    readonly List<int> _active = [];

    /// <summary>The overlay of the running scene; none without a scene root.</summary>
    public static UITutorial? UI
    {
        get
        {
            if (Overlay.Value != null) return Overlay.Value;
            return GameScene.Instance is { } scene ? Overlay.Value = scene.View<UITutorial>() : null;
        }
    }

    public TutorialSave Save => _save;

    public Manager RegisterInit(int lesson, Action action) => Register(_init, lesson, lesson, action);
    public Manager UnRegisterInit(int lesson, Action action) => UnRegister(_init, lesson, action);
    public Manager RegisterNext(int lesson, int step, Action action) => Register(_next, lesson, KeyOf(lesson, step), action);
    public Manager UnRegisterNext(int lesson, int step, Action action) => UnRegister(_next, KeyOf(lesson, step), action);
    public Manager RegisterComplete(int lesson, Action action) => Register(_complete, lesson, lesson, action);
    public Manager UnRegisterComplete(int lesson, Action action) => UnRegister(_complete, lesson, action);

    /// <summary>Whether a lesson may begin now: none runs, this one wasn't had, and the game's own condition holds.</summary>
    public bool ConditionInit(int lesson) => _save.CurStep == 0 && !_active.Contains(lesson) && !_save.Has(lesson) && CheckConditionInit(lesson);

    /// <summary>The game's condition for the start of a lesson.</summary>
    public virtual bool CheckConditionInit(int lesson) => false;

    /// <summary>Begins a lesson if it may begin.</summary>
    public Manager Init(int lesson)
    {
        if (!ConditionInit(lesson)) return this;
        _active.Add(lesson);
        (_save.CurTut, _save.CurStep) = (lesson, 1);
        evtStartTutorial.Raise(lesson);
        Run(_init, lesson);
        if (_save.IsAt(lesson, 1)) OnStep(lesson, 1);
        _save.Dirty();
        return this;
    }

    /// <summary>The player did what these steps ask; only the one that is current counts.</summary>
    public Manager Next(int lesson, params ReadOnlySpan<int> steps)
    {
        foreach (var step in steps)
        {
            Check(lesson, step, out var isCurrent);
            if (!isCurrent) continue;
            var result = Handler(lesson, step);
            Run(_next, KeyOf(lesson, step));
            // What was to be drawn may have ended the lesson.
            if (result != false || !_save.IsAt(lesson, step)) continue;
            _save.CurStep++;
            OnStep(lesson, _save.CurStep);
        }
        return this;
    }

    /// <summary>The game's rule for a finished step: true when it ended the lesson, false to go on, none to stay.</summary>
    public virtual bool? Handler(int lesson, int step) => false;

    /// <summary>A step begins, and what features show for it stands.</summary>
    protected virtual void OnStep(int lesson, int step) { }

    /// <summary>Another lesson that counts as had with this one; 0 when none does.</summary>
    protected virtual int TogetherWith(int lesson) => 0;

    /// <summary>A lesson is over, and features have heard of it.</summary>
    protected virtual void OnComplete(int lesson) { }

    public Manager Check(int lesson, int step, out bool result)
    {
        result = !_save.Has(lesson) && _save.CurTut == lesson && _save.CurStep == step;
        return this;
    }

    public Manager Check(int lesson, int step, Action? trueAction)
    {
        Check(lesson, step, out var isCurrent);
        if (isCurrent) trueAction?.Invoke();
        return this;
    }

    /// <summary>Ends the running lesson; any other is left alone.</summary>
    public Manager Complete(int lesson)
    {
        if (_save.CurTut != lesson || _save.Has(lesson)) return this;
        _save.Know(lesson, TogetherWith(lesson));
        _save.CurTut = _save.CurStep = 0;
        // Before anything that waits for the end of this one asks whether it is too early.
        if (LessonOrder.News.Contains(lesson)) _save.NewsAt = DateTimeManager.NowUtc;
        UI?.Clear();
        End(lesson);
        OnComplete(lesson);
        return this;
    }

    /// <summary>Tells that a lesson counts as had, and does what features registered for its end.</summary>
    protected void End(int lesson)
    {
        Tell(lesson);
        Run(_complete, lesson);
    }

    protected void Tell(int lesson) => evtCompleteTutorial.Raise(lesson);

    public Manager RemoveActive(int value)
    {
        _active.Remove(value);
        return this;
    }

    /// <summary>Forgets all that features registered; the next scene's features do so anew.</summary>
    public void Clear()
    {
        _init.Clear();
        _next.Clear();
        _complete.Clear();
        _active.Clear();
    }

    protected override void OnInit()
    {
        base.OnInit();
        InitData();
        Hear(evtKillAll, Clear);
    }

    protected virtual void InitData() => _save = DataManager.Save.Tutorial;

    static int KeyOf(int lesson, int step) => lesson * 100 + step;

    Manager Register(Dictionary<int, Action?> calls, int lesson, int key, Action action)
    {
        // What was had never comes again.
        if (!_save.Has(lesson)) calls[key] = calls.GetValueOrDefault(key) - action + action;
        return this;
    }

    Manager UnRegister(Dictionary<int, Action?> calls, int key, Action action)
    {
        if (calls.TryGetValue(key, out var held)) calls[key] = held - action;
        return this;
    }

    static void Run(Dictionary<int, Action?> calls, int key)
    {
        if (!calls.TryGetValue(key, out var held)) return;
        held?.Invoke();
        calls.Remove(key);
    }
}
