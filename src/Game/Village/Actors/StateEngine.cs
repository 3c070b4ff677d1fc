namespace Brindlemoor.Game;

/// <summary>
/// What an actor is doing: at most one of his states, each with its task. It never changes by itself; whoever knows better
/// sets another one.
/// </summary>
public sealed class StateEngine(Actor actor)
{
    readonly Dictionary<StateType, BaseTask> _tasks = [];
    readonly Event<Actor> _evtChangeState = Assets.Get<Event<Actor>>("evtChangeState");
    bool _isLeaving;

    public BaseTask? Current { get; private set; }
    public StateType Type => Current?.Type ?? StateType.None;

    /// <summary>The first task of a state stays.</summary>
    public void Add(BaseTask task) => _tasks.TryAdd(task.Type, task);

    /// <summary>Begins a state, unless it is the present one or the actor knows no such one.</summary>
    public void Set(StateType type)
    {
        // A task that ends because another state begins can't choose a third one.
        if (_isLeaving || type == Type || !_tasks.TryGetValue(type, out var next)) return;
        Exit();
        Current = next;
        next.Init(actor);
        _evtChangeState.Raise(actor);
    }

    public void Execute() => Current?.Execute();

    /// <summary>Ends the present state without a next one.</summary>
    public void Exit()
    {
        if (Current is not { } current) return;
        _isLeaving = true;
        current.Exit();
        _isLeaving = false;
        Current = null;
    }
}
