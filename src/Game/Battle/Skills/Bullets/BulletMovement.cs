namespace Brindlemoor.Game.Battle;

/// <summary>Takes a bullet along.</summary>
public interface IBulletMovement
{
    /// <summary>Begins the flight from where the bullet is.</summary>
    void Move();
    void Reset();
}

/// <summary>Base of the flights. They only move and tell; the bullet's touches and what the layout wires to their events strike.</summary>
public abstract class BulletMovement : MonoEntity, IBulletMovement
{
    internal float _speed;
    /// <summary>Turns the bullet to where it flies.</summary>
    internal bool _lookAt = true;
    protected Bullet2D _bullet = null!;

    protected bool IsMoving { get; private set; }
    protected Vector3 Position { get => Transform.Position; set => Transform.Position = value; }

    public void Move()
    {
        // It may be over before it has begun: nobody to fly to.
        IsMoving = true;
        OnMove();
    }

    public virtual void Reset() => IsMoving = false;

    protected override void OnCreated() => _bullet = Get<Bullet2D>()!;

    protected override void OnFixedStep()
    {
        if (IsMoving) Step(Time.FixedDelta);
    }

    protected abstract void OnMove();
    protected abstract void Step(float seconds);

    /// <summary>Flies towards a place and lands on it exactly.</summary>
    protected void StepTo(Vector3 goal, float seconds)
    {
        var (way, length) = (goal - Position, _speed * seconds);
        Position = way.Length() <= length ? goal : Position + way.Unit() * length;
    }

    protected void Face(Vector3 direction)
    {
        if (_lookAt) Transform.LookAt2D(direction.Unit());
    }

    protected bool IsNear(Vector3 goal, float distance) => Vector3.Distance(Position, goal) < distance;

    /// <summary>So far from here towards the bullet's goal, wherever that itself is.</summary>
    protected Vector3 PlaceAhead(float range)
    {
        var way = _bullet.TargetPosition - Position;
        var distance = way.Length();
        return Position + way * (range / (distance == 0 ? 1 : distance));
    }
}
