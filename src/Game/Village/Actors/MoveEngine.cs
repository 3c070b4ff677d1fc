namespace Brindlemoor.Game;

/// <summary>Takes an actor's steps and lets him look where he goes.</summary>
public sealed class MoveEngine(Actor actor)
{
    /// <summary>What is hardly to the left or right turns nobody.</summary>
    const float DeadZone = 0.2f;
    /// <summary>So much higher than wide is a way that leads away from us.</summary>
    const float Steep = 0.9f;

    double _extra;

    /// <summary>Units a second, before anything that makes him faster.</summary>
    public float BaseSpeed { get; set; } = 1.5f;
    public Direction Direction { get; private set; }
    /// <summary>He looks away from us, up the picture.</summary>
    public bool IsAway { get; private set; }
    public double Speed => (_extra + BaseSpeed * actor.SpeedMove) * actor.Haste;

    internal void Enter() => _extra = 0;

    /// <summary>Who hurries takes it back himself.</summary>
    public void IncreaseSpeed(double extra) => _extra += extra;

    /// <summary>One frame's way towards a point, at most as far as the point.</summary>
    public void Move(Vector2 target)
    {
        LookAt(target);
        var way = actor.Round(target) - actor.Position;
        var (length, step) = (way.Length(), (float)Speed * Time.Delta);
        if (length > 0 && step > 0) actor.Place(step < length ? actor.Position + way * (step / length) : target);
    }

    public void LookAt(Vector2 target)
    {
        var way = target - actor.Position;
        if (MathF.Abs(way.X) >= DeadZone) Face(way.X > 0 ? Direction.Right : Direction.Left);
        IsAway = IsUp(way);
    }

    /// <summary>Whoever looks along this way turns his back on us.</summary>
    internal static bool IsUp(Vector2 way) => way.Y > Steep * MathF.Abs(way.X);

    /// <summary>He turns so far that one sees his face, whatever he looks at.</summary>
    public void ShowFace() => IsAway = false;

    /// <summary>Figures are drawn looking left.</summary>
    public void Face(Direction direction)
    {
        (Direction, IsAway) = (direction, false);
        actor.Rig.FlipX = direction == Direction.Right;
    }
}
