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

    public Manager RegisterInit(int tut, Action action) => Register(_init, tut, tut, action);
    public Manager UnRegisterInit(int tut, Action action) => UnRegister(_init, tut, action);
    public Manager RegisterNext(int tut, int step, Action action) => Register(_next, tut, KeyOf(tut, step), action);
    public Manager UnRegisterNext(int tut, int step, Action action) => UnRegister(_next, KeyOf(tut, step), action);
    public Manager RegisterComplete(int tut, Action action) => Register(_complete, tut, tut, action);
    public Manager UnRegisterComplete(int tut, Action action) => UnRegister(_complete, tut, action);

    /// <summary>Whether a lesson may begin now: none runs, this one wasn't had, and the game's own condition holds.</summary>
    public bool ConditionInit(int tut) => _save.CurStep == 0 && !_active.Contains(tut) && !_save.Complete.Contains(tut) && CheckConditionInit(tut);

    /// <summary>The game's condition for the start of a lesson.</summary>
    public virtual bool CheckConditionInit(int tut) => false;

    /// <summary>Begins a lesson if it may begin.</summary>
    public Manager Init(int tut)
    {
        if (!ConditionInit(tut)) return this;
        _active.Add(tut);
        (_save.CurTut, _save.CurStep) = (tut, 1);
        Run(_init, tut);
        _save.Dirty();
        return this;
    }

    /// <summary>The player did what these steps ask; only the one that is current counts.</summary>
    public Manager Next(int tut, params ReadOnlySpan<int> steps)
    {
        foreach (var step in steps)
        {
            Check(tut, step, out var isCurrent);
            if (!isCurrent) continue;
            var result = Handler(tut, step);
            Run(_next, KeyOf(tut, step));
            if (result == false) _save.CurStep++;
        }
        return this;
    }

    /// <summary>The game's rule for a finished step: true when it ended the lesson, false to go on, none to stay.</summary>
    public virtual bool? Handler(int tut, int step) => false;

    public Manager Check(int tut, int step, out bool result)
    {
        result = !_save.Complete.Contains(tut) && _save.CurTut == tut && _save.CurStep == step;
        return this;
    }

    public Manager Check(int tut, int step, Action? trueAction)
    {
        Check(tut, step, out var isCurrent);
        if (isCurrent) trueAction?.Invoke();
        return this;
    }

    /// <summary>Ends the running lesson; any other is left alone.</summary>
    public Manager Complete(int tut)
    {
        if (_save.CurTut != tut || _save.Complete.Contains(tut)) return this;
        _save.Complete.Add(tut);
        _save.CurTut = _save.CurStep = 0;
        _save.Dirty();
        UI?.Clear();
        Run(_complete, tut);
        return this;
    }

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

    static int KeyOf(int tut, int step) => tut * 100 + step;

    Manager Register(Dictionary<int, Action?> calls, int tut, int key, Action action)
    {
        // What was had never comes again.
        if (!_save.Complete.Contains(tut)) calls[key] = calls.GetValueOrDefault(key) - action + action;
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
