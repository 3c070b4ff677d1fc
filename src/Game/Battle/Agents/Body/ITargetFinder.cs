namespace Brindlemoor.Game.Battle;

/// <summary>Keeps whom an agent fights. How it is found is the query's business.</summary>
public interface ITargetFinder : IEngine
{
    ITargetQuery? CurrentQuery { get; }
    Agent? AgentTarget { get; }
    /// <summary>Where the target is; zero without one.</summary>
    Vector3 PositionTarget { get; }

    void SetAgentTarget(Agent? agent);
    void UpdateTarget();
    void ForceUpdateTarget();
    void Clear();
    bool ChangeQuery(Type queryType);
    bool ChangeQuery<T>() where T : ITargetQuery => ChangeQuery(typeof(T));
}

/// <summary>A way to choose an enemy.</summary>
public interface ITargetQuery
{
    void OnInit(ITargetFinder targetFinder);
    void OnEnter();
    void OnUpdate();
    void OnExit();
    Vector3 GetPositionTarget();
    Transform? GetTransformTarget();
    Agent? SetAgentTarget(Agent? agent);
    Agent? GetAgentTarget();
    /// <summary>Forgets whom it holds, so that the next question searches anew.</summary>
    void ForceUpdateTarget();
}

public sealed class NullTargetFinder : NullEngine, ITargetFinder
{
    public ITargetQuery? CurrentQuery => null;
    public Agent? AgentTarget => null;
    public Vector3 PositionTarget => default;

    public void SetAgentTarget(Agent? agent) { }
    public void UpdateTarget() { }
    public void ForceUpdateTarget() { }
    public void Clear() { }
    public bool ChangeQuery(Type queryType) => false;
}
