namespace Brindlemoor.Game.Battle;

/// <summary>Steps all running task trees of a fighter or a bullet.</summary>
public interface ITaskRunner : IEngine
{
    void Subscribe(TaskExecutor executor);
    void Unsubscribe(TaskExecutor executor);
    /// <summary>Stops them all.</summary>
    void Clear();
}

/// <summary>The runner of somebody who runs no trees.</summary>
public sealed class NullTaskRunner : NullEngine, ITaskRunner
{
    public void Subscribe(TaskExecutor executor) { }
    public void Unsubscribe(TaskExecutor executor) { }
    public void Clear() { }
}
