/*
 * Gives a status to agents of the wanted layers while they touch the owner's collider. OnEnter
 * subscribes to the collider's events and OnExit takes the same handlers off again. In between,
 * _statusDict holds the status of each collider in touch, so that OnLeft can let it expire and
 * OnExit can stop what remains.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Stands, and whoever touches him has a status for as long as he does.</summary>
public sealed class StatusIdleState : State
{
    internal Template? _statusTemplate;
    /// <summary>Whom it concerns; by default his enemies.</summary>
    internal int? _targetMask;
    internal string _idleAnimation = "";

    readonly Dictionary<Collider, StatusBase> _statusDict = [];

    protected internal override void OnEnter()
    {
        if (Agent.Collider2D != null)
        {
            Agent.Collider2D.Entered += OnTouched;
            // Stayed repeats the attempt: a touch for which AddStatus gave null wasn't recorded,
            // so it is tried again.
            Agent.Collider2D.Stayed += OnTouched;
            Agent.Collider2D.Exited += OnLeft;
        }
        Play(_idleAnimation);
    }

    protected internal override void OnExit()
    {
        if (Agent.Collider2D != null)
        {
            Agent.Collider2D.Entered -= OnTouched;
            Agent.Collider2D.Stayed -= OnTouched;
            Agent.Collider2D.Exited -= OnLeft;
        }
        foreach (var status in _statusDict.Values)
            if (status != null) status.Stop();
        _statusDict.Clear();
    }

    void OnTouched(Collider other)
    {
        // Without a mask or a team this is 0, which matches no layer; layer 5 needs bit 32.
        var mask = _targetMask ?? Agent.Identifier.Team?.EnemyLayerMask ?? 0;
        if ((1 << other.Object.Layer & mask) == 0 || _statusDict.ContainsKey(other) || other.Get<Agent>() is not { } touched) return;
        if (touched.StatusEngine.AddStatus(Agent, _statusTemplate) is not { } status) return;
        status.Expirable = false;
        _statusDict[other] = status;
    }

    void OnLeft(Collider other)
    {
        if (_statusDict.Remove(other, out var status) && status != null) status.Expirable = true;
    }
}
