/*
 * Walks an agent in steps of Time.FixedDelta: MoveTo and MoveDirection reckon where one step ends,
 * Head notes the way and turns him, and Step writes the new place if the edge of the field allows
 * it. Head has to come before Step, because the check of the edge looks along CurrentDirection.
 * AvoidanceMovement keeps this path and only bends it, through Steering and Stride. IsMoving is
 * set here but not cleared.
 */
namespace Brindlemoor.Game.Battle;

/// <summary>Walks straight, whoever stands in the way.</summary>
public class Movement : BaseEngine, IMovement
{
    /// <summary>
    /// Compared with squared lengths, so a target within 0.01 units counts as reached.
    /// </summary>
    const float Near = 0.0001f;

    internal float _speed;
    internal bool _lockFacingDirection, _bound;
    internal Vector3 _initDirection = Vector3.UnitX;
    internal MovementBound2D _movementBound = new();

    public float Speed { get => _speed; set => _speed = value; }
    public float Direction { get; private set; } = 1;
    public bool IsMoving { get; set; }
    public virtual bool IsAvoidObstacle => false;
    public bool UsingBound { get => _bound; set => _bound = value; }
    public bool ReachBound { get; set; }
    public Vector3 CurrentDirection { get; private set; }
    public MovementBound2D MovementBound => _movementBound;

    public event Action<float>? OnChangeDirection;

    /// <summary>
    /// With the facing locked this does nothing: Direction stays 1 and CurrentDirection stays zero
    /// until the first move.
    /// </summary>
    protected override void OnInit() => SyncRotation(_initDirection);

    public void Teleport(Vector3 pos) => Agent.Transform.Position = pos;

    public void SyncRotation(Vector3 dir)
    {
        if (_lockFacingDirection) return;
        CurrentDirection = dir;
        // A way straight up or down has X = 0 and so faces left.
        Face(dir.X > 0 ? 1 : -1);
        OnChangeDirection?.Invoke(Direction);
    }

    public void FlipFacingDirection()
    {
        if (!_lockFacingDirection) Face(-Direction);
    }

    public void LookAt(Vector3 position) => SyncRotation(position - Agent.Transform.Position);

    public bool MoveTo(Vector3 position) => MoveTo(position, _speed);
    public bool MoveDirection(Vector3 direction) => MoveDirection(direction, _speed);

    public bool MoveTo(Vector3 position, float speed)
    {
        var from = Agent.Transform.Position;
        if (Locked || Vector3.DistanceSquared(from, position) <= Near) return false;
        // Steering shifts the goal before the step is cut to length, so it bends the way but adds
        // no speed.
        var way = Flat(position) + Steering() - from;
        var (length, step) = (way.Length(), speed * Time.FixedDelta);
        // At speed 3 and a step of 0.02 s he covers 0.06: a goal 0.05 away is hit exactly, one 0.6
        // away is approached by a tenth.
        var to = length <= step ? from + way : from + way * (step / length);
        Head(to - from);
        Step(from, to);
        // Also true when the edge held him back; ReachBound tells that.
        return true;
    }

    public bool MoveDirection(Vector3 direction, float speed)
    {
        if (Locked || direction.LengthSquared() <= Near) return false;
        Head(Flat(direction));
        var from = Agent.Transform.Position;
        Step(from, from + Stride(Flat(direction)) * (speed * Time.FixedDelta));
        return true;
    }

    public Tween MoveTween(Vector3 position, float duration, Action? onComplete, Ease easeType, bool isMoveSpeed, bool syncGraphicDirection)
    {
        IsMoving = true;
        var from = Agent.Transform.Position;
        // Set even if he isn't to turn, since the check of the edge in OnUpdate needs it.
        CurrentDirection = (Flat(position) - from).Unit();
        if (syncGraphicDirection) SyncRotation(CurrentDirection);
        var tween = Agent.Transform.TweenPosition(Flat(position), duration).SetFixed().SetEase(easeType);
        if (isMoveSpeed) tween.SetBySpeed();
        tween.OnUpdate(_ =>
        {
            if (!IsAllowed(from, Agent.Transform.Position)) Agent.Transform.Position = from;
        });
        return onComplete is null ? tween : tween.OnComplete(onComplete);
    }

    /// <summary>What leads him aside of the way he was told.</summary>
    protected virtual Vector3 Steering() => default;
    /// <summary>The way of a second at speed 1. A longer direction goes further.</summary>
    protected virtual Vector3 Stride(Vector3 direction) => direction;

    static Vector3 Flat(Vector3 vector) => vector with { Z = 0 };

    void Head(Vector3 way)
    {
        IsMoving = true;
        // SyncRotation leaves early when the facing is locked, so the way is noted here first.
        CurrentDirection = way.Unit();
        SyncRotation(CurrentDirection);
    }

    void Step(Vector3 from, Vector3 to)
    {
        if (IsAllowed(from, to)) Agent.Transform.Position = to;
    }

    /// <summary>Looks his own width ahead, so that all of him stays on the field. Whoever is outside may come back.</summary>
    bool IsAllowed(Vector3 from, Vector3 to)
    {
        if (!_bound) return true;
        ReachBound = !_movementBound.IsWithin(from + CurrentDirection * Agent.Width) && !_movementBound.LeadsBack(from, to);
        return !ReachBound;
    }

    void Face(float direction)
    {
        Direction = direction;
        // Turned about the upright axis, he is mirrored.
        Agent.Transform.LocalEuler = new Vector3(0, direction > 0 ? 0 : 180, 0);
    }
}

/// <summary>Walks around his friends, as they do around him.</summary>
public sealed class AvoidanceMovement : Movement
{
    internal bool _isAvoidObstacle;
    internal float _avoidObjectsScanDistance = 1, _avoidObjectMultiplier = 25, _avoidObjectDirectionSpeed = 25;

    public override bool IsAvoidObstacle => _isAvoidObstacle;

    /// <summary>
    /// The length of the given direction doesn't count here: Head has already made CurrentDirection
    /// from it.
    /// </summary>
    protected override Vector3 Stride(Vector3 direction) => CurrentDirection + Steering();

    /// <summary>
    /// Only the direction of the summed pushes counts, so a crowd pushes no harder than one friend.
    /// Heading right with a friend close on the right, the sum is (-26, 0); at a step of 0.02 s the
    /// result is (-0.5, 0), which halves a stride of MoveDirection.
    /// </summary>
    protected override Vector3 Steering()
    {
        var away = Vector3.Zero;
        if (_isAvoidObstacle)
            foreach (var friend in Agent.Identifier.Team?.Allies ?? [])
                if (IsNear(friend, out var apart)) away += apart.Unit() * _avoidObjectMultiplier - CurrentDirection;
        return away.Unit() * (_avoidObjectDirectionSpeed * Time.FixedDelta);
    }

    bool IsNear(Agent friend, out Vector3 apart)
    {
        apart = default;
        if (friend == null || ReferenceEquals(friend, Agent) || !friend.MovementEngine.IsAvoidObstacle) return false;
        // Points from the friend to him, so adding it leads away.
        apart = Agent.Transform.Position - friend.Transform.Position;
        return apart.LengthSquared() <= _avoidObjectsScanDistance * _avoidObjectsScanDistance;
    }
}
