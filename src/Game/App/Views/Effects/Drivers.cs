namespace Brindlemoor.Game;

/// <summary>Stays where something else is, ten times a second.</summary>
public sealed class AutoFollowTarget : MonoEntity
{
    readonly TickData tick = new(Segment.SlowUpdate);

    public void Follow(SceneObject target)
    {
        tick.Action = () =>
        {
            if (target == null || !target.Active) UnFollow();
            if (target != null) Transform.Position = target.Transform.Position;
        };
        tick.Register();
    }

    public void UnFollow() => tick.UnRegister();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        UnFollow();
    }
}

/// <summary>Does something to its object in every frame while it is there.</summary>
public abstract class FrameDriver : MonoEntity
{
    internal bool enable = true;
    readonly TickData tick = new();

    protected abstract void Drive();

    protected void Begin()
    {
        tick.Action = Drive;
        tick.Register();
    }

    public void Stop() => tick.UnRegister();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (enable) Begin();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Stop();
    }
}

/// <summary>Turns like a wheel.</summary>
public sealed class AutoRotateObject : FrameDriver
{
    const float DegreesASecond = -200;

    internal float speed = 10;
    float _origin;

    public void Set(float value) => speed = value;
    public void AutoRotate() => Begin();

    protected override void Drive() => Transform.TurnOn(speed * Time.Delta * DegreesASecond);

    protected override void OnCreated()
    {
        base.OnCreated();
        _origin = Transform.LocalAngle;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Transform.LocalAngle = _origin;
    }
}

/// <summary>Keeps its object at the place of its parent, whoever pushes it.</summary>
public sealed class LockPositionObject : FrameDriver
{
    public void LockPosition() => Begin();
    protected override void Drive() => Transform.LocalPosition = Vector3.Zero;
}

/// <summary>Flies straight on in the direction in which it looks.</summary>
public sealed class MoveForwardObject : FrameDriver
{
    internal float speed = 10, angle;

    public void Set(float value) => speed = value;

    public void Set(float direction, float value)
    {
        (angle, speed) = (direction, value);
        Transform.Angle = angle;
    }

    public void Move() => Begin();

    protected override void Drive()
    {
        var (sin, cos) = MathF.SinCos(Transform.Angle * (MathF.PI / 180));
        Transform.Position += new Vector3(cos, sin, 0) * (speed * Time.Delta);
    }
}

/// <summary>Carries its object from one place to another at an even pace.</summary>
public sealed class TweenMoveObject : MonoEntity
{
    public Action? OnComplete { get; set; }

    public void Set(Vector3 from, Vector3 to, float speed, bool direction)
    {
        Transform.Position = from;
        var way = (to - from).XY();
        if (direction) Transform.Angle = MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
        Transform.TweenPosition(to, way.Length() / speed).SetEase(Ease.Linear).OnComplete(() => OnComplete?.Invoke());
    }
}
