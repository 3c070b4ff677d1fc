namespace Brindlemoor.Game;

/// <summary>
/// A piece of behaviour. It is begun for an actor, executed once a frame until it says that it is done, and ended, at the
/// latest when something else matters more. Then it can begin anew. Trees are put together from such pieces.
/// </summary>
public abstract class BaseTask
{
    bool _isDone;

    /// <summary>Tasks get shared events and lists as components do.</summary>
    protected BaseTask() => Assets.Fill(this);

    public Actor Actor { get; private set; } = null!;
    public bool IsInit { get; private set; }

    /// <summary>It has nothing more to do, but may leave things as they are until it is ended.</summary>
    public bool IsDone
    {
        get => _isDone;
        protected set => _isDone = value && IsInit;
    }

    /// <summary>The state that it serves; only roots do.</summary>
    public virtual StateType Type => StateType.None;

    public void Init(Actor actor)
    {
        if (IsInit)
        {
            Log.Warning($"[BaseTask] Init: Initiated: {GetType().Name}");
            return;
        }
        IsInit = true;
        Actor = actor;
        OnInit();
    }

    public void Execute()
    {
        if (IsInit && !_isDone) OnExecute();
    }

    public void Exit()
    {
        if (!IsInit) return;
        OnExit();
        _isDone = false;
        IsInit = false;
        OnExitSuccess();
    }

    protected virtual void OnInit() { }
    protected virtual void OnExecute() { }
    /// <summary>Puts back what it changed. It can still see whether it was done.</summary>
    protected virtual void OnExit() { }
    /// <summary>It is over, so that another state may begin from here.</summary>
    protected virtual void OnExitSuccess() { }
}

/// <summary>A task for one kind of actors.</summary>
public abstract class BaseTask<T> : BaseTask where T : Actor
{
    protected T Role => (T)Actor;
}

/// <summary>One after the other; in a loop over and over, with a frame in between.</summary>
public sealed class SequenceTask(params BaseTask[] tasks) : BaseTask
{
    const int NotBegun = -2;
    int _index = NotBegun;

    public bool IsLoop { get; init; }

    BaseTask? Current => _index >= 0 && _index < tasks.Length ? tasks[_index] : null;

    protected override void OnInit() => IsDone = tasks.Length == 0;

    protected override void OnExecute()
    {
        if (_index == NotBegun) Begin(0);
        if (Current is { IsDone: true } done)
        {
            done.Exit();
            // Its end may have ended all of this.
            if (_index == NotBegun) return;
            Begin(_index + 1);
        }
        if (Current is { } current) current.Execute();
        else if (IsLoop) _index = NotBegun;
        else IsDone = true;
    }

    protected override void OnExit()
    {
        var current = Current;
        _index = NotBegun;
        current?.Exit();
    }

    void Begin(int index)
    {
        _index = index;
        Current?.Init(Actor);
    }
}

/// <summary>Chooses one of two ways when it begins.</summary>
public sealed class BaseConditionTask(Func<Actor, bool> condition, BaseTask trueTask, BaseTask? falseTask = null) : BaseTask
{
    BaseTask? _task;

    protected override void OnInit()
    {
        _task = condition(Actor) ? trueTask : falseTask;
        if (_task is null) IsDone = true;
        else _task.Init(Actor);
    }

    protected override void OnExecute()
    {
        if (_task!.IsDone) IsDone = true;
        else _task.Execute();
    }

    protected override void OnExit() => _task?.Exit();
}

/// <summary>Goes on with a task until something holds, also when the task is done before. Without one it only waits.</summary>
public sealed class BaseExecuteConditionTask(Func<Actor, bool> condition, BaseTask? task = null) : BaseTask
{
    protected override void OnInit() => task?.Init(Actor);

    protected override void OnExecute()
    {
        if (condition(Actor)) IsDone = true;
        else task?.Execute();
    }

    protected override void OnExit() => task?.Exit();
}

/// <summary>
/// What an actor does in one state: the tree that suits him when the state begins. A mistake in a tree ends this tree and
/// nobody else's day.
/// </summary>
public class BaseActivityTask(StateType state, Func<Actor, BaseTask> resource) : BaseTask
{
    protected BaseTask? Task { get; private set; }

    public sealed override StateType Type => state;

    protected override void OnInit() => Guard("Init", () =>
    {
        Task = resource(Actor);
        Task.Init(Actor);
    });

    protected override void OnExecute()
    {
        if (Task is null or { IsDone: true }) IsDone = true;
        else Guard("Execute");
    }

    protected override void OnExit() => Guard("Exit", () => Task?.Exit());

    void Guard(string step, Action? call = null)
    {
        try
        {
            if (call is null) Task!.Execute();
            else call();
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[BaseActivityTask] {step}: {Actor.Name}, {state}");
            IsDone = true;
        }
    }
}
