namespace Brindlemoor.Game.Battle;

/// <summary>The trees that run for one fighter or one bullet, in the order in which they began.</summary>
public sealed class TaskRunner : BaseEngine, ITaskRunner
{
    readonly List<TaskExecutor> _taskExecutors = [];
    readonly HashSet<TaskExecutor> _taskIds = [];
    /// <summary>Whose turn comes next; it moves when somebody before it leaves.</summary>
    int _next;

    protected override void OnInit() => OnExit();

    public override void OnExecute()
    {
        for (_next = 0; _next < _taskExecutors.Count;) _taskExecutors[_next++].Notify();
    }

    public override void OnExit()
    {
        _taskExecutors.Clear();
        _taskIds.Clear();
    }

    public void Subscribe(TaskExecutor executor)
    {
        if (_taskIds.Add(executor)) _taskExecutors.Add(executor);
    }

    public void Unsubscribe(TaskExecutor executor)
    {
        if (!_taskIds.Remove(executor)) return;
        var at = _taskExecutors.IndexOf(executor);
        _taskExecutors.RemoveAt(at);
        if (at < _next) _next--;
    }

    public void Clear()
    {
        foreach (var executor in _taskExecutors.ToArray()) executor.StopTask();
        OnExit();
    }
}
