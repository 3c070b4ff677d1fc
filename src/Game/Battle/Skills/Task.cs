namespace Brindlemoor.Game.Battle;

/// <summary>Hears that the skill around it was stopped before its end.</summary>
public interface IStopHandler
{
    void OnStop();
}

/// <summary>
/// A step of a fight's program. The tree of objects is the program: siblings follow one another, and whatever stands on one
/// object or below it runs together. The first task of a step ends it.
/// </summary>
public class Task : MonoEntity
{
    /// <summary>Keeps the relations that the layout has set.</summary>
    internal bool manuallySetUpRelation;
    internal bool ignore;
    internal bool isCompleted;
    /// <summary>Makes it a group, which is over when all of its others are.</summary>
    internal bool completeWhenAllChildrenStop;
    internal Task? nextTask;
    internal Task[] parallelTasks = [];

    public bool Ignore => ignore;
    public bool ManuallySetUpRelation => manuallySetUpRelation;
    public bool CompleteWhenAllChildrenStop => completeWhenAllChildrenStop;
    public bool IsCompleted { get => isCompleted; set => isCompleted = value; }
    public bool IsRunning { get; set; }
    /// <summary>Asks for the end of the whole tree.</summary>
    public bool ForceInterruptTask { get; set; }
    public Task? NextTask => nextTask;
    public Task[] ParallelTasks => parallelTasks;

    /// <summary>Whether a step that it leads comes to an end by itself.</summary>
    internal virtual bool CanEnd => completeWhenAllChildrenStop || GetType() != typeof(Task);

    /// <summary>The task's step begins. An ignored one is over at once.</summary>
    public virtual void Begin()
    {
        isCompleted = ignore;
        IsRunning = !ignore;
        if (!ignore) OnBegin();
    }

    /// <summary>Once in each fixed step, also when it is over and the others of its step aren't.</summary>
    public void Run()
    {
        if (completeWhenAllChildrenStop && !isCompleted) isCompleted = AreOthersCompleted();
        OnRun();
    }

    public void End()
    {
        if (ignore) return;
        isCompleted = true;
        IsRunning = false;
        OnEnd();
    }

    public void SetupTaskRelationship()
    {
        if (manuallySetUpRelation) return;
        parallelTasks = [.. Object.GetAllInChildren<Task>()];
        var (parent, next) = (Object.Parent, Object.SiblingIndex + 1);
        nextTask = parent != null && next < parent.Children.Count ? parent.Children[next].Get<Task>() : null;
    }

    internal void Forget() => isCompleted = IsRunning = ForceInterruptTask = false;

    protected virtual void OnBegin() { }
    protected virtual void OnRun() { }
    protected virtual void OnEnd() { }

    bool AreOthersCompleted()
    {
        foreach (var task in parallelTasks)
            if (!ReferenceEquals(task, this) && !task.isCompleted) return false;
        return true;
    }
}
