namespace Brindlemoor.Game.Battle;

/// <summary>Where a fighter's cone begins and where it points.</summary>
public sealed class ConeAim
{
    /// <summary>The tip; without one the fighter himself.</summary>
    internal Transform? _castOrigin;
    /// <summary>Without one it points ahead of him.</summary>
    internal Transform? _aimTarget;
    /// <summary>Points at whom the fighter fights, as long as there is somebody.</summary>
    internal bool _useTargetDirection, _lookAtTargetCenter;

    public void Cast(AttackConeCast2D cone, Agent agent, int mask)
    {
        var origin = (_castOrigin ?? agent.Transform).Position;
        cone.DealDamage(origin, (GoalOf(agent, origin) - origin).Unit(), mask);
    }

    Vector3 GoalOf(Agent agent, Vector3 origin)
    {
        var target = agent.TargetFinder.AgentTarget;
        if (_useTargetDirection && target != null) return _lookAtTargetCenter ? target.CenterPosition : target.Transform.Position;
        return _aimTarget?.Position ?? origin with { X = origin.X + agent.MovementEngine.Direction };
    }
}
