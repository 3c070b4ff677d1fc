namespace Brindlemoor.Game.Battle;

/// <summary>Is told in each fixed step.</summary>
public interface IObserver
{
    void Notify();
}

/// <summary>Walks through the tree of tasks on its object and below it, one step after another.</summary>
public sealed class TaskExecutor : MonoEntity, IObserver
{
    internal bool _autoStart, _destroyAfterComplete, _deactiveAfterComplete;
    Task? _startingTask, _currentTask;
    Task[]? _tasks;
    ITaskRunner? _taskRunner;

    /// <summary>The tree stopped, whether it had come to its end or not.</summary>
    public event Action? OnComplete;

    public bool IsRunning { get; private set; }
    public bool DestroyAfterComplete { get => _destroyAfterComplete; set => _destroyAfterComplete = value; }
    public bool DeactiveAfterComplete { get => _deactiveAfterComplete; set => _deactiveAfterComplete = value; }
    public Task? CurrentTask => _currentTask;
    /// <summary>Who steps it. Without one it begins and stands still.</summary>
    public ITaskRunner? TaskRunner { set => _taskRunner = value; }

    /// <summary>Read when somebody first asks: a fighter hands out his engines before his skills are created.</summary>
    public Task[] Tasks
    {
        get
        {
            if (_tasks is not null) return _tasks;
            _tasks = [.. Object.GetAllInChildren<Task>()];
            foreach (var task in _tasks) task.SetupTaskRelationship();
            _startingTask = _tasks.FirstOrDefault();
            return _tasks;
        }
    }

    public void RunTask()
    {
        if (IsRunning || Tasks.Length == 0) return;
        foreach (var task in Tasks) task.Forget();
        IsRunning = true;
        _currentTask = _startingTask!;
        foreach (var task in _currentTask.ParallelTasks) task.Begin();
        // A first step may end all at once: a blow that kills, a bullet that reaches its goal.
        if (IsRunning) _taskRunner?.Subscribe(this);
    }

    public void Notify()
    {
        if (!IsRunning) return;
        var current = _currentTask!;
        if (current.IsCompleted)
        {
            GoOn(current);
            return;
        }
        foreach (var task in current.ParallelTasks)
        {
            if (!task.Ignore) task.Run();
            if (task.ForceInterruptTask) StopTask();
        }
    }

    public void StopTask()
    {
        if (!IsRunning) return;
        IsRunning = false;
        _currentTask = null;
        foreach (var task in Tasks)
        {
            if (task.IsRunning) task.End();
            task.Forget();
        }
        // Off the list first: whoever hears of the end may start the tree again.
        _taskRunner?.Unsubscribe(this);
        OnComplete?.Invoke();
        if (IsRunning) return;
        if (_deactiveAfterComplete) Object.Active = false;
        if (_destroyAfterComplete) Object.Destroy();
    }

    protected override void OnEnabled()
    {
        if (_autoStart) RunTask();
    }

    protected override void OnDisabled() => StopTask();

    void GoOn(Task ended)
    {
        foreach (var task in ended.ParallelTasks) task.End();
        if (!IsRunning) return;
        var next = ended.NextTask;
        while (next != null && next.Ignore) next = next.NextTask;
        if (next == null)
        {
            StopTask();
            return;
        }
        _currentTask = next;
        foreach (var task in next.ParallelTasks)
            if (!task.Ignore) task.Begin();
    }
}
