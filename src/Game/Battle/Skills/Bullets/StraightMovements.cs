namespace Brindlemoor.Game.Battle;

/// <summary>Flies on through the place at which it was aimed.</summary>
public sealed class MoveStraightDirection : BulletMovement
{
    internal Vector3 _direction;

    protected override void OnMove()
    {
        _direction = (_bullet.TargetPosition - Position).Unit();
        Face(_direction);
    }

    protected override void Step(float seconds) => Position += _direction * (_speed * seconds);
}

/// <summary>Flies to the place at which it was aimed and stays there, telling so in every step.</summary>
public sealed class MoveStraightToPosition : BulletMovement
{
    internal float _reachTargetMinDistance;
    internal Action? _onReachTarget;
    Vector3 _targetPosition;

    protected override void OnMove()
    {
        _targetPosition = _bullet.TargetPosition;
        Face(_targetPosition - Position);
    }

    protected override void Step(float seconds)
    {
        if (IsNear(_targetPosition, _reachTargetMinDistance)) _onReachTarget?.Invoke();
        else StepTo(_targetPosition, seconds);
    }
}

/// <summary>Flies on through whom its owner fights. Its speed is a stat, so that something can slow it.</summary>
public sealed class MoveStraightToTarget : BulletMovement
{
    Stat _speedStat = null!;
    Vector3 _direction;

    public Stat SpeedStat => _speedStat;

    protected override void OnCreated()
    {
        base.OnCreated();
        _speedStat = new Stat(_speed);
    }

    public override void Reset()
    {
        base.Reset();
        _speedStat.ClearModifiers();
        _speedStat.ClearAllListeners();
    }

    protected override void OnMove()
    {
        var target = _bullet.Owner is { } owner ? owner.TargetFinder.AgentTarget : null;
        var aim = target != null ? target.CenterPosition : _bullet.TargetPosition;
        _direction = (aim - Position).Unit() with { Z = 0 };
        Face(_direction);
    }

    protected override void Step(float seconds) => Position += _direction * (_speedStat.Value * seconds);
}

/// <summary>Flies so far ahead and comes back to where it began.</summary>
public sealed class MoveBomerangToRange : BulletMovement
{
    /// <summary>Nearer than this is there.</summary>
    const float Turning = 0.2f;

    internal float _range = 5;
    internal float _reachTargetMinDistance;
    internal Action? _onReachTarget, _onReturnDone;
    Vector3 _targetPosition;
    bool _returning;

    public override void Reset()
    {
        base.Reset();
        _returning = false;
    }

    protected override void OnMove() => FlyTo(PlaceAhead(_range));

    protected override void Step(float seconds)
    {
        if (IsNear(_targetPosition, _reachTargetMinDistance))
        {
            _onReachTarget?.Invoke();
            return;
        }
        StepTo(_targetPosition, seconds);
        if (!IsNear(_targetPosition, Turning)) return;
        if (_returning)
        {
            Reset();
            _onReturnDone?.Invoke();
            return;
        }
        _returning = true;
        FlyTo(_bullet.StartingPosition);
    }

    void FlyTo(Vector3 goal)
    {
        _targetPosition = goal;
        Face(goal - Position);
    }
}
