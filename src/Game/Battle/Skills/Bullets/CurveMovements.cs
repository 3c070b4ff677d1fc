namespace Brindlemoor.Game.Battle;

/// <summary>To which side of its way a curve bends.</summary>
public enum DirectionCurve
{
    None = 0, Right = -1, Left = 1,
}

/// <summary>Flies along a curve, in one second at speed 1, and can take the same way back.</summary>
public abstract class CurveMovement : BulletMovement
{
    internal bool _isReturn;
    internal Action? _onReturnDone;
    internal Vector3 _posFirst, _posMidCurve, _posEnd;
    float _time;
    bool _returning;

    public override void Reset()
    {
        base.Reset();
        (_time, _returning) = (0, false);
    }

    protected override void OnMove()
    {
        (_time, _returning, _posFirst) = (0, false, Position);
        Bend();
    }

    /// <summary>Sets the end and the point that pulls the curve.</summary>
    protected abstract void Bend();

    protected override void Step(float seconds)
    {
        var left = 1 - _time;
        var place = left * left * _posFirst + 2 * left * _time * _posMidCurve + _time * _time * _posEnd;
        if (place != Position) Face(place - Position);
        Position = place;
        _time += _returning ? -seconds * _speed : seconds * _speed;
        if (!_returning && _time >= 1 && _isReturn) _returning = true;
        else if (_returning ? _time <= 0 : _time >= 1)
        {
            Reset();
            _onReturnDone?.Invoke();
        }
    }
}

/// <summary>Flies in a high arc to the place at which it was aimed.</summary>
public sealed class MoveCurveToPosition : CurveMovement
{
    const float Height = 5;

    protected override void Bend()
    {
        _posEnd = _bullet.TargetPosition;
        _posMidCurve = (_posFirst + _posEnd) / 2 + new Vector3(0, Height, 0);
    }
}

/// <summary>Flies so far ahead, bent to a side.</summary>
public sealed class MoveBomerangeCurveToRange : CurveMovement
{
    internal DirectionCurve _directionCurve;
    internal float _rangeCurve;
    internal float _range = 6;

    protected override void Bend()
    {
        _posEnd = PlaceAhead(_range);
        var way = (_posEnd - _posFirst).Unit();
        var aside = new Vector3(-way.Y, way.X, 0) * (_rangeCurve * (int)_directionCurve);
        _posMidCurve = ((_posFirst + _posEnd) / 2 + aside) with { Z = 0 };
    }
}

/// <summary>Flies in an arc to where its target stands when it begins. The arc is drawn above the way on the ground.</summary>
public sealed class MoveCurveToTarget : BulletMovement
{
    /// <summary>As a share of the way.</summary>
    internal float _arcHeight = 0.5f;
    internal Action? _onReachTarget;
    Vector3 _targetPosition, _currentPosition;
    float _distance, _totalDistance;

    public MoveCurveToTarget() => _speed = 1;

    protected override void OnMove()
    {
        _currentPosition = Position;
        _targetPosition = _bullet.TargetTransform?.Position ?? _bullet.TargetPosition;
        (_distance, _totalDistance) = (0, Vector3.Distance(_currentPosition, _targetPosition));
    }

    protected override void Step(float seconds)
    {
        _distance = Math.Min(_distance + _speed * seconds, _totalDistance);
        var share = _totalDistance > 0 ? _distance / _totalDistance : 1;
        var ground = Vector3.Lerp(_currentPosition, _targetPosition, share);
        var drawn = share < 1 ? ground with { Y = ground.Y + _arcHeight * _totalDistance * MathF.Sin(share * MathF.PI) } : _targetPosition;
        if (drawn != Position) Face(drawn - Position);
        Position = drawn;
        if (share < 1) return;
        Reset();
        _onReachTarget?.Invoke();
    }
}
