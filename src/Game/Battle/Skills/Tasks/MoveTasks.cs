namespace Brindlemoor.Game.Battle;

/// <summary>Walks within reach of whom the fighter fights, and onto his row where the blow needs it.</summary>
public sealed class MoveToTargetTask : SkillTask
{
    /// <summary>Whom his friends let come no nearer for so long strikes over their heads, if he is so near already.</summary>
    const float Patience = 0.3f, Stretch = 0.6f;
    /// <summary>Less than this is no headway.</summary>
    const float Headway = 0.1f;

    internal string _movingAnimation = "Move", _idleAnimation = "Idle";
    internal bool _loopAnimation = true;
    /// <summary>Walks after him as long as the step runs.</summary>
    internal bool _follow;
    /// <summary>Reach to both sides; a fighter with an attack range has his own.</summary>
    internal float _range;
    internal bool _completeIfInRange;
    internal bool _isRequireOffsetY;
    /// <summary>How far from the other's row he may stand.</summary>
    internal float _yRandomOffset = 0.5f;
    /// <summary>Changes a stat while he walks.</summary>
    internal ModifierData? _speedModifier;

    bool _reachTarget;
    float _offsetY, _nearest;
    StepTimer _patience;

    internal override bool CanEnd => !_follow;

    protected override void OnBegin()
    {
        base.OnBegin();
        (_reachTarget, _nearest, _patience) = (false, float.MaxValue, default);
        // He keeps to his side of the field.
        _offsetY = Chance.Range(0, _yRandomOffset) * (_agent.Transform.Position.Y >= 0 ? 1 : -1);
        if (_speedModifier is { } change) _agent.StatEngine.AddModifier(change.StatName, change.Modifier, this);
        if (_agent.StatEngine.HasStat(Stat.AttackRange)) _range = _agent.StatEngine.GetValue(Stat.AttackRange);
    }

    protected override void OnRun()
    {
        if (IsCompleted) return;
        if (_agent.MovementEngine.Locked) IsCompleted = true;
        else if (Target is { } target) Approach(target);
        else if (!_follow && _agent.AI) ForceInterruptTask = true;
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        Halt();
    }

    protected override void Interrupt()
    {
        if (_agent != null) Halt();
    }

    void Approach(Agent target)
    {
        if (_reachTarget) return;
        var (here, there) = (_agent.Transform.Position, target.Transform.Position);
        Face(there);
        if (!_follow && IsHeldUp(Vector3.Distance(here, there)))
        {
            _reachTarget = IsCompleted = true;
            return;
        }
        if (Math.Abs(there.X - here.X) > _range)
        {
            Walk(there);
            Face(there);
            return;
        }
        if (_completeIfInRange)
        {
            IsCompleted = true;
            return;
        }
        // The last hair isn't walked: who can't come nearer is there.
        var isOnRow = !_isRequireOffsetY || Math.Abs(here.Y - there.Y) < _yRandomOffset || !Walk(here with { Y = there.Y + _offsetY });
        Face(there);
        if (isOnRow && !_follow) _reachTarget = IsCompleted = true;
    }

    bool IsHeldUp(float distance)
    {
        if (distance <= _nearest - Headway) (_nearest, _patience) = (distance, default);
        return _patience.Passes(Patience) && distance <= _range + Stretch;
    }

    /// <summary>Each step turns him to where it leads, around friends too; he keeps an eye on his enemy all the same.</summary>
    void Face(Vector3 target)
    {
        if (_agent.AI) _agent.MovementEngine.LookAt(target);
    }

    bool Walk(Vector3 goal)
    {
        if (_movingAnimation.Length > 0) _agent.AnimationEngine.Play(_movingAnimation, _loopAnimation);
        return _agent.MovementEngine.MoveTo(goal);
    }

    void Halt()
    {
        _agent.MovementEngine.IsMoving = false;
        _agent.AnimationEngine.Play(_idleAnimation, true);
        if (_speedModifier is { } change) _agent.StatEngine.RemoveModifier(change.StatName, change.Modifier);
    }
}

/// <summary>Turns the fighter to whom he fights, once or all the time.</summary>
public sealed class FacingToTargetTask : SkillTask
{
    internal bool _once = true;

    internal override bool CanEnd => _once;

    protected override void OnBegin()
    {
        base.OnBegin();
        if (!_once) return;
        Turn();
        IsCompleted = true;
    }

    protected override void OnRun()
    {
        if (!_once) Turn();
    }

    void Turn()
    {
        if (Target is { } target) _agent.MovementEngine.LookAt(target.Transform.Position);
    }
}
