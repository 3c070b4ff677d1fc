namespace Brindlemoor.Game.Battle;

/// <summary>Walks an agent over the field, keeps it inside, and turns it left or right. Each call is one step's worth of way.</summary>
public interface IMovement : IEngine
{
    /// <summary>Units a second of the moves that name no speed.</summary>
    float Speed { get; set; }
    /// <summary>1 facing right, -1 facing left.</summary>
    float Direction { get; }
    /// <summary>Set by every move that is accepted; whoever stops the agent clears it.</summary>
    bool IsMoving { get; set; }
    /// <summary>Steers around allies, and they around it.</summary>
    bool IsAvoidObstacle { get; }
    bool UsingBound { get; set; }
    /// <summary>The last move was stopped at the edge of the field.</summary>
    bool ReachBound { get; set; }
    Vector3 CurrentDirection { get; }
    MovementBound2D? MovementBound { get; }

    /// <summary>Told the facing each time it is set.</summary>
    event Action<float>? OnChangeDirection;

    void Teleport(Vector3 pos);
    void SyncRotation(Vector3 dir);
    void FlipFacingDirection();
    void LookAt(Vector3 position);
    /// <summary>Glides to a place, locked or not. The duration is a speed where <paramref name="isMoveSpeed"/> says so.</summary>
    Tween? MoveTween(Vector3 position, float duration, Action? onComplete = null, Ease easeType = Ease.Linear, bool isMoveSpeed = false, bool syncGraphicDirection = true);

    /// <summary>False when it is locked or there already.</summary>
    bool MoveTo(Vector3 position);
    bool MoveTo(Vector3 position, float speed);
    bool MoveDirection(Vector3 direction);
    bool MoveDirection(Vector3 direction, float speed);
}

public sealed class NullMovement : NullEngine, IMovement
{
    public float Speed { get; set; }
    public float Direction => 0;
    public bool IsMoving { get; set; }
    public bool IsAvoidObstacle => false;
    public bool UsingBound { get; set; }
    public bool ReachBound { get; set; }
    public Vector3 CurrentDirection => default;
    public MovementBound2D? MovementBound => null;

    public event Action<float>? OnChangeDirection { add { } remove { } }

    public void Teleport(Vector3 pos) { }
    public void SyncRotation(Vector3 dir) { }
    public void FlipFacingDirection() { }
    public void LookAt(Vector3 position) { }
    public Tween? MoveTween(Vector3 position, float duration, Action? onComplete, Ease easeType, bool isMoveSpeed, bool syncGraphicDirection) => null;
    public bool MoveTo(Vector3 position) => false;
    public bool MoveTo(Vector3 position, float speed) => false;
    public bool MoveDirection(Vector3 direction) => false;
    public bool MoveDirection(Vector3 direction, float speed) => false;
}
