namespace Brindlemoor.Game.Battle;

public delegate void HitSuccessDelegate(Agent target, Vector3 hitPoint, bool critical, bool lastHit);
public delegate void HitFailedDelegate(Agent target);

/// <summary>Finds whoever is inside a shape and strikes each once. The mask that it is given says who is an enemy.</summary>
public abstract class HitQuery
{
    protected Agent? Attacker { get; private set; }
    protected Damage? DamageDealer { get; private set; }

    public HitSuccessDelegate? OnSuccess;
    /// <summary>He couldn't be hurt at all. Who dodges or blocks was struck.</summary>
    public HitFailedDelegate? OnFailed;

    public void SetAttacker(Agent? agent) => Attacker = agent;
    public void SetDamageDealer(Damage? damage) => DamageDealer = damage;

    protected void Strike(Agent target, Vector3 hitPoint)
    {
        if (DamageDealer is null) return;
        var hit = DamageDealer.DealDamage(Attacker, target);
        if (hit.Success) OnSuccess?.Invoke(target, hitPoint, hit.Critical, hit.LastHit);
        else OnFailed?.Invoke(target);
    }
}

/// <summary>A shape whose colliders come in no order of distance. What is struck is struck at its own place.</summary>
public abstract class AttackOverlap : HitQuery
{
    protected readonly Collider[] Hits;

    protected AttackOverlap(Agent agent, Damage damageDealer, int maxTargetNumber)
    {
        Hits = new Collider[maxTargetNumber];
        SetAttacker(agent);
        SetDamageDealer(damageDealer);
    }

    protected void StrikeAll(int count)
    {
        foreach (var hit in Hits.AsSpan(0, count))
            if (hit.Get<Agent>() is { } target) Strike(target, target.Transform.Position);
        Array.Clear(Hits);
    }
}

/// <summary>A box between two opposite corners, whichever they are.</summary>
public sealed class AttackOverlapArea(Agent agent, Damage damageDealer, int maxTargetNumber) : AttackOverlap(agent, damageDealer, maxTargetNumber)
{
    public void DealDamage(Vector3 p1, Vector3 p2, int mask) => StrikeAll(Physics.FindInBox(p1.XY(), p2.XY(), Hits, mask));
}

public sealed class AttackOverlapCircle(Agent agent, Damage damageDealer, int maxTargetNumber) : AttackOverlap(agent, damageDealer, maxTargetNumber)
{
    public void DealDamage(Vector3 center, float radius, int mask) => StrikeAll(Physics.FindInCircle(center.XY(), radius, Hits, mask));

    /// <summary>Strikes him whom it is meant for if he is inside, otherwise who is nearest.</summary>
    public void DealDamageToOne(Vector3 center, float radius, int mask, Agent? meant)
    {
        Agent? struck = null;
        var least = float.MaxValue;
        foreach (var hit in Hits.AsSpan(0, Physics.FindInCircle(center.XY(), radius, Hits, mask)))
        {
            if (hit.Get<Agent>() is not { } target || !target.CanBeHit()) continue;
            var distance = target == meant ? -1 : Vector3.DistanceSquared(target.Transform.Position, center);
            if (distance < least) (struck, least) = (target, distance);
        }
        Array.Clear(Hits);
        if (struck != null) Strike(struck, struck.Transform.Position);
    }
}

/// <summary>A way along which the nearest come first, each where he was met.</summary>
public abstract class AttackCast : HitQuery
{
    readonly Hit[] _hits;

    protected AttackCast(Agent agent, Damage damageDealer, int maxTargetNumber)
    {
        _hits = new Hit[maxTargetNumber];
        SetAttacker(agent);
        SetDamageDealer(damageDealer);
    }

    protected void StrikeAlong(Vector3 start, Vector3 direction, float radius, float range, int mask)
    {
        var count = Physics.FindAlong(start.XY(), direction.XY(), range, radius, _hits, mask);
        foreach (var hit in _hits.AsSpan(0, count))
            if (hit.Collider.Get<Agent>() is { } target) Strike(target, hit.Point.At(0));
        Array.Clear(_hits);
    }
}

public sealed class AttackRaycast2D(Agent agent, Damage damageDealer, int maxTargetNumber) : AttackCast(agent, damageDealer, maxTargetNumber)
{
    public void DealDamage(Vector3 start, Vector3 direction, float range, int mask) => StrikeAlong(start, direction, 0, range, mask);
}

/// <summary>The way of a circle.</summary>
public sealed class AttackCircleCast2D(Agent agent, Damage damageDealer, int maxTargetNumber) : AttackCast(agent, damageDealer, maxTargetNumber)
{
    public void DealDamage(Vector3 start, Vector3 direction, float radius, float range, int mask) => StrikeAlong(start, direction, radius, range, mask);
}

/// <summary>A fan of rays. However many of them cross somebody, a sweep strikes him once.</summary>
public sealed class AttackConeCast2D : HitQuery
{
    /// <summary>Degrees: the whole breadth, and a turn towards the side that the attacker faces.</summary>
    internal float _angle, _angleOffset;
    internal float _distance;
    /// <summary>There is one ray more than that.</summary>
    internal int _rayNumber = 5;
    /// <summary>Asked before each ray: the last one may strike a few more.</summary>
    internal int _maxTargetNumber = 10;

    readonly List<Agent> _targets = [];
    Hit[] _hits = [];

    public void SetAngle(float angle) => _angle = angle;
    public void SetDistance(float distance) => _distance = distance;
    public void SetRayNumber(int number) => _rayNumber = number;
    public void SetTargetNumber(int number) => _maxTargetNumber = number;

    public void DealDamage(Vector3 origin, Vector3 direction, int layerMask)
    {
        _targets.Clear();
        if (_hits.Length != _maxTargetNumber) _hits = new Hit[_maxTargetNumber];
        var facing = Attacker == null ? 1 : Attacker.MovementEngine.Direction;
        var start = GetAngleFromVectorFloat(direction) + (_angleOffset * facing + _angle) * 0.5f;
        for (var i = 0; i <= _rayNumber; i++)
        {
            var ray = GetVectorFromAngle(start - (_rayNumber == 0 ? 0 : i * _angle / _rayNumber));
            var count = Physics.FindAlong(origin.XY(), ray.XY(), _distance, _hits, layerMask);
            if (count > 0 && _targets.Count >= _maxTargetNumber) return;
            foreach (var hit in _hits.AsSpan(0, count))
            {
                if (hit.Collider.Get<Agent>() is not { } target || _targets.Contains(target)) continue;
                _targets.Add(target);
                Strike(target, hit.Point.At(0));
            }
        }
    }

    public static Vector3 GetVectorFromAngle(float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector3(cos, sin, 0);
    }

    /// <summary>From 0 to 360 degrees; 0 without a direction.</summary>
    public static float GetAngleFromVectorFloat(Vector3 dir)
    {
        dir = dir.Unit();
        var angle = float.RadiansToDegrees(MathF.Atan2(dir.Y, dir.X));
        return angle < 0 ? angle + 360 : angle;
    }
}
