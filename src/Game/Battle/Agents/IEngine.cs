namespace Brindlemoor.Game.Battle;

/// <summary>A part of a fighter: his health, his legs, his head. Each kind has an interface of its own, and an agent has one of each.</summary>
public interface IEngine
{
    /// <summary>Somebody locked it or holds it. What that means is up to the engine.</summary>
    bool Locked { get; }
    Agent Agent { get; }

    void Init(Agent agent);
    /// <summary>Once, before the agent's first step.</summary>
    void OnEnter();
    /// <summary>Every fixed step.</summary>
    void OnExecute();
    /// <summary>Each time the agent stops running.</summary>
    void OnExit();
    void SetLock(bool isLock);

    /// <summary>Keeps it locked until the same holder releases it, whoever else holds or unlocks it meanwhile.</summary>
    void Hold(object holder);
    void Release(object holder);
}

/// <summary>Base of all engines that are components of the agent's object or of those below it.</summary>
public abstract class BaseEngine : Component, IEngine
{
    readonly List<object> _holders = [];
    bool _isLocked;

    public bool Locked => _isLocked || _holders.Count > 0;
    public Agent Agent { get; private set; } = null!;

    public void Init(Agent agent)
    {
        Agent = agent;
        OnInit();
    }

    /// <summary>Other engines may not be ready yet: ask the agent's <see cref="Agent.GetEngine{T}"/> for them.</summary>
    protected virtual void OnInit() { }
    public virtual void OnEnter() { }
    public virtual void OnExecute() { }
    public virtual void OnExit() { }
    public virtual void SetLock(bool isLock) => _isLocked = isLock;

    public void Hold(object holder)
    {
        if (!_holders.Contains(holder)) _holders.Add(holder);
    }

    public void Release(object holder) => _holders.Remove(holder);
}

/// <summary>Stands in for an engine that an agent doesn't have, so that nobody needs to ask.</summary>
public abstract class NullEngine : IEngine
{
    public bool Locked { get; private set; }
    public Agent Agent { get; private set; } = null!;

    public void Init(Agent agent) => Agent = agent;
    public void OnEnter() { }
    public void OnExecute() { }
    public void OnExit() { }
    public virtual void SetLock(bool isLock) => Locked = isLock;
    public void Hold(object holder) { }
    public void Release(object holder) { }
}
