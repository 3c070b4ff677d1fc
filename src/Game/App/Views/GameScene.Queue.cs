namespace Brindlemoor.Game;

// Popups, camera motions and lessons that want the player's whole attention wait here. One runs at a time, the highest
// priority first, and only while no popup is open.
partial class GameScene
{
    /// <summary>Between two popups the player gets a breath.</summary>
    const float Breath = 0.05f;
    /// <summary>Nobody answers sooner to what opened by itself: such a tap was meant for what lies behind it.</summary>
    const double Unread = 0.4;
    /// <summary>News wait for a hand that is on its way to something, and for what it does there.</summary>
    const double Still = 0.6;
    /// <summary>Offers keep whoever is busy from nothing: they come when he has only looked for so long.</summary>
    const double Quiet = 6;
    /// <summary>One offer never follows the other.</summary>
    const double Apart = 300;

    readonly List<PriorityAction> _actions = [];
    readonly Dictionary<string, PriorityAction> _actionViews = [];
    readonly InvokeKey _invokeKey = new(), _invokeRun = new();
    PriorityAction? _current;
    bool _waitsForPopups;
    double _restsUntil, _closedAt = double.NegativeInfinity, _offeredAt = double.NegativeInfinity;

    /// <summary>How many wait, the running one included.</summary>
    public int CountStart => _actions.Count;

    /// <summary>
    /// Puts an action in the queue. It ends at once with isDoneContinue, else when somebody calls its Done; callBack follows
    /// right after the action in either case.
    /// </summary>
    public PriorityAction AddAction(Action action, Priority priority = Priority.Default, bool isDoneContinue = false, Action? callBack = null)
    {
        var added = new PriorityAction(priority, action);
        if (isDoneContinue) added.Action += added.Done;
        if (callBack is not null) added.Action += callBack;
        var place = _actions.FindIndex(other => other.Priority < priority);
        _actions.Insert(place < 0 ? _actions.Count : place, added);
        RunAction();
        return added;
    }

    /// <summary>Queues the opening of a view. The queue goes on when the view is hidden, or else when somebody calls Done.</summary>
    public PriorityAction AddViewAction<V>(Priority priority = Priority.Default, bool isHideDone = true, string? key = null, object? data = null) where V : UIView
    {
        PriorityAction action = null!;
        action = AddAction(() =>
        {
            if (isHideDone) action._hides = typeof(V);
            if (Show<V>(data) == null) Done(action);
        }, priority);
        return _actionViews[string.IsNullOrEmpty(key) ? typeof(V).FullName! : key] = action;
    }

    /// <summary>The latest queued opening of that view.</summary>
    public PriorityAction? GetActionView<V>() where V : UIView => _actionViews.GetValueOrDefault(typeof(V).FullName!);

    /// <summary>Whether it is still to run or runs.</summary>
    public bool IsWaiting(PriorityAction? action) => action is not null && _actions.Contains(action);

    /// <summary>Starts the next action, unless one is running or about to.</summary>
    public void RunAction()
    {
        if (_actions.Count == 0) OnActionViewComplete();
        else if (_current is null && !_invokeKey.IsRunning) _invokeRun.Register(Pick, 1);
    }

    /// <summary>Ends the running action; for any other it does nothing.</summary>
    public void Done(PriorityAction? action)
    {
        if (action is null || action != _current) return;
        _actions.Remove(action);
        _current = null;
        if (action.Priority == Priority.Camera) Greet();
        else RunAction();
    }

    /// <summary>Until he had arrived nothing could be tapped: what waits for him opens before anything else can be, and his first tap is meant for it.</summary>
    void Greet()
    {
        _current = _actions.Find(IsTimely);
        if (_current is null)
        {
            RunAction();
            return;
        }
        Invoke();
        Taps.Shared.Ignore(0);
    }

    /// <summary>Drops an action, also the running one. The next starts with the next call that moves the queue.</summary>
    public void RemoveAction(PriorityAction? action)
    {
        if (action is null) return;
        _actions.Remove(action);
        if (action != _current) return;
        _invokeRun.UnRegister();
        _current = null;
    }

    /// <summary>He has something open that is no popup, and chooses.</summary>
    internal bool IsChoosing
    {
        get;
        set
        {
            field = value;
            if (!value) GoOn();
        }
    }

    /// <summary>There is something to be seen in the village: nothing opens before it meanwhile.</summary>
    public void Rest(float seconds) => _restsUntil = Math.Max(_restsUntil, Time.Now + seconds);

    /// <summary>Whoever led the player lets him go.</summary>
    public void GoOn()
    {
        if (_waitsForPopups) WaitABreath();
    }

    bool IsLed
    {
        get
        {
            foreach (var view in _views.Values)
                if (view != null && view is IOverlay { IsLeading: true }) return true;
            return false;
        }
    }

    /// <summary>Nothing waits any more.</summary>
    protected virtual void OnActionViewComplete() { }

    void Pick()
    {
        if (_actions.Count == 0)
        {
            OnActionViewComplete();
            return;
        }
        _current = _actions.Find(IsTimely);
        // Only offers wait. Whatever else comes meanwhile has itself picked.
        if (_current is null) _invokeRun.Register(Pick, UntilQuiet is > 0 and var wait ? (float)wait : 1, Segment.RealtimeUpdate);
        else WaitABreath();
    }

    /// <summary>Seconds until the next offer may come, if he does nothing more.</summary>
    double UntilQuiet => Math.Max(Math.Max(Taps.Shared.TouchedAt, _closedAt) + Quiet, _offeredAt + Apart) - Time.RealNow;

    /// <summary>Nothing happens that he has to see.</summary>
    protected virtual bool IsCalm => true;

    bool IsTimely(PriorityAction action) => action.Priority != Priority.Package || UntilQuiet <= 0 && IsCalm;

    void WaitABreath()
    {
        _waitsForPopups = false;
        _invokeKey.Register(Invoke, Math.Max(Breath, (float)(_restsUntil - Time.Now)));
    }

    void Invoke()
    {
        _waitsForPopups = CountPopup > 0 || IsChoosing || IsLed && _current is { Priority: < Priority.AfterCamera };
        if (_waitsForPopups) return;
        if (Time.Now < _restsUntil)
        {
            WaitABreath();
            return;
        }
        if (_current is { Priority: >= Priority.Default and < Priority.AfterCamera } && Math.Max(Input.MovedAt, Taps.Shared.TouchedAt) + Still - Time.RealNow is > 0 and var busy)
        {
            _invokeKey.Register(Invoke, (float)busy, Segment.RealtimeUpdate);
            return;
        }
        // The one that was to run was removed meanwhile, and others may have come.
        if (_current is { } action && IsTimely(action))
        {
            Run(action);
            return;
        }
        _current = null;
        RunAction();
    }

    /// <summary>One that fails must not keep the others waiting for ever.</summary>
    void Run(PriorityAction action)
    {
        var before = TopPopup;
        try
        {
            action.Action();
            if (TopPopup is not { } opened || opened == before) return;
            Taps.Shared.Ignore(Unread);
            if (action.Priority == Priority.Package) _offeredAt = Time.RealNow;
        }
        catch (Exception error)
        {
            Log.Exception(error, "[GameScene] a queued action");
            Done(action);
        }
    }

    void ContinueQueue(UIView hidden)
    {
        _closedAt = Time.RealNow;
        if (_current is { _hides: { } type } action && type.IsInstanceOfType(hidden)) Done(action);
        GoOn();
    }

    void StopQueue()
    {
        _invokeKey.UnRegister();
        _invokeRun.UnRegister();
        _waitsForPopups = false;
    }
}
