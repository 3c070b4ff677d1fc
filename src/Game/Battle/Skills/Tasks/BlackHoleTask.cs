namespace Brindlemoor.Game.Battle;

/// <summary>Can be told whom it may touch.</summary>
public interface ITargetMask
{
    int TargetMask { get; set; }
}

/// <summary>
/// Draws everybody in reach to a point and keeps them from casting. With somebody in reach it never ends by itself: what stands
/// first in its step does that.
/// </summary>
public sealed class BlackHoleTask : Task, ITargetMask
{
    internal int _targetMask;
    internal Transform? _pullPoint;
    internal float _pullSpeed = 1, _radius;
    internal int _targetNumber = 10;

    readonly List<Agent> _pullAgents = [];
    Collider[] _targets = [];

    internal override bool CanEnd => false;
    public int TargetMask { get => _targetMask; set => _targetMask = value; }

    protected override void OnBegin()
    {
        if (_targets.Length != _targetNumber) _targets = new Collider[_targetNumber];
        var count = Physics.FindInCircle(Transform.Position.XY(), _radius, _targets, _targetMask);
        for (var i = 0; i < count; i++)
        {
            if (_targets[i].Get<Agent>() is not { } agent) continue;
            agent.SkillCaster.Hold(this);
            _pullAgents.Add(agent);
        }
        if (count == 0) IsCompleted = true;
    }

    protected override void OnRun()
    {
        if (!IsRunning) return;
        var point = (_pullPoint ?? Transform).Position;
        foreach (var agent in _pullAgents)
            if (agent.CanBeHit()) agent.MovementEngine.MoveDirection(point - agent.Transform.Position, _pullSpeed);
    }

    protected override void OnEnd()
    {
        foreach (var agent in _pullAgents) agent.SkillCaster.Release(this);
        _pullAgents.Clear();
    }
}

/// <summary>Ends its step at once when nobody is in reach; otherwise the other tasks of the step do.</summary>
public sealed class ChainLightningTask : SkillTask
{
    internal int _targetMask;
    internal float _radius;
    internal int _targetNumber = 10;

    Collider[] _targets = [];

    public int TargetMask { get => _targetMask; set => _targetMask = value; }

    protected override void OnBegin()
    {
        base.OnBegin();
        if (_targets.Length != _targetNumber) _targets = new Collider[_targetNumber];
        IsCompleted = Physics.FindInCircle(Transform.Position.XY(), _radius, _targets, _targetMask) == 0;
    }
}
