/*
 * Keeps the agent's current target and its position, while interchangeable queries do the
 * choosing. OnInit gathers the queries by their concrete type; OnExecute updates the active one at
 * every call but takes over its answer only when the scan timer passes. Between scans the stored
 * target can therefore lag behind the query.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Looks five times a second whom to fight.</summary>
public sealed class TargetFinder : BaseEngine, ITargetFinder
{
    internal float _scanTargetInterval = 0.2f;
    /// <summary>Kind of the query to begin with.</summary>
    internal Type? _startQuery;

    readonly Dictionary<Type, ITargetQuery> _queryLookup = [];
    StepTimer _scanTimer;

    public ITargetQuery? CurrentQuery { get; private set; }
    public Agent? AgentTarget { get; private set; }
    public Vector3 PositionTarget { get; private set; }

    protected override void OnInit()
    {
        foreach (var query in GetAllInChildren<ITargetQuery>())
        {
            query.OnInit(this);
            _queryLookup[query.GetType()] = query;
        }
        _startQuery ??= typeof(NullTargetQuery);
        _queryLookup.TryAdd(typeof(NullTargetQuery), new NullTargetQuery());
        // The start kind must be among the gathered queries or be the null query; otherwise this
        // lookup throws.
        CurrentQuery = _queryLookup[_startQuery];
    }

    public override void OnExecute()
    {
        CurrentQuery?.OnUpdate();
        if (_scanTimer.Passes(_scanTargetInterval)) UpdateTarget();
    }

    public void UpdateTarget()
    {
        // The agent comes first: NearestTargetQuery chooses its target in this call, and the
        // position below is read from that choice.
        AgentTarget = CurrentQuery?.GetAgentTarget();
        PositionTarget = CurrentQuery?.GetPositionTarget() ?? default;
    }

    public void SetAgentTarget(Agent? agent) => AgentTarget = CurrentQuery?.SetAgentTarget(agent);
    public void ForceUpdateTarget() => CurrentQuery?.ForceUpdateTarget();

    public void Clear()
    {
        (AgentTarget, PositionTarget) = (null, default);
        // The query must forget its target too, or a nearest query still in cooldown would hand
        // the old one back at the next scan.
        ForceUpdateTarget();
    }

    public bool ChangeQuery(Type queryType)
    {
        if (CurrentQuery?.GetType() == queryType)
        {
            Log.Warning($"[TargetFinder] Trying to change to Query of type: {queryType.Name} but it's already the active Query.");
            return false;
        }
        if (!_queryLookup.TryGetValue(queryType, out var query))
        {
            Log.Warning($"[TargetFinder] Can't find QueryQuery of type: {queryType.Name}");
            return false;
        }
        // Reached only once the new query is found, so a refused change leaves the active one
        // untouched. The stored target stays until the next scan.
        CurrentQuery?.OnExit();
        CurrentQuery = query;
        query.OnEnter();
        return true;
    }
}
