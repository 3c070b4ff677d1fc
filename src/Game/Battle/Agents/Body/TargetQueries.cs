namespace Brindlemoor.Game.Battle;

/// <summary>What the ways to choose an enemy have in common: whose enemies, and who was chosen last.</summary>
public abstract class TargetQuery : MonoEntity, ITargetQuery
{
    protected Agent? Target { get; set; }
    protected Agent Agent { get; private set; } = null!;
    protected Team? Team => Agent.Identifier.Team;

    public void OnInit(ITargetFinder targetFinder) => Agent = targetFinder.Agent;
    public void OnEnter() { }
    public virtual void OnUpdate() { }
    public void OnExit() { }

    public Vector3 GetPositionTarget() => Target == null ? default : Target.Transform.Position;
    public Transform? GetTransformTarget() => Target == null ? null : Target.Transform;
    public Agent? SetAgentTarget(Agent? agent) => Target = agent;
    public abstract Agent? GetAgentTarget();
    public virtual void ForceUpdateTarget() => Target = null;
}

/// <summary>The nearest enemy who lives, of equally near ones the first who came.</summary>
public sealed class NearestTargetQuery : TargetQuery
{
    /// <summary>Only enemies with one of these tags.</summary>
    internal List<string>? _tagFilter;
    /// <summary>How long he keeps to one before he looks around again.</summary>
    internal float _scanInterval = 0.2f;

    StepTimer _timer;
    bool _isCooldown;

    public override void OnUpdate()
    {
        if (_isCooldown && _timer.Passes(_scanInterval)) _isCooldown = false;
    }

    public override Agent? GetAgentTarget()
    {
        if (_isCooldown && Target != null && Target.Object.IsActive) return Target;
        _isCooldown = true;
        if (Team is { } team) Target = team.Enemies.FindNearest(Agent.Transform.Position, _tagFilter);
        return Target;
    }

    public override void ForceUpdateTarget()
    {
        base.ForceUpdateTarget();
        (_timer, _isCooldown) = (default, false);
    }
}

/// <summary>Any enemy, another one at each look.</summary>
public sealed class RandomTargetQuery : TargetQuery
{
    public override Agent? GetAgentTarget() =>
        Target = Team is { Enemies: { Count: > 0 } enemies } ? enemies[Chance.Range(0, enemies.Count)] : null;
}

/// <summary>Nobody.</summary>
sealed class NullTargetQuery : ITargetQuery
{
    public void OnInit(ITargetFinder targetFinder) { }
    public void OnEnter() { }
    public void OnUpdate() { }
    public void OnExit() { }
    public Vector3 GetPositionTarget() => default;
    public Transform? GetTransformTarget() => null;
    public Agent? SetAgentTarget(Agent? agent) => agent;
    public Agent? GetAgentTarget() => null;
    public void ForceUpdateTarget() { }
}
