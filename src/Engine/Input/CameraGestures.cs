using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// Moves the camera that it stands beside with a dragging finger; let go, the picture glides on a little. Fingers that began on
/// the interface don't count. Disabled, it leaves the camera alone.
/// </summary>
public sealed class DragCamera : Component
{
    /// <summary>A finger that trembles less than this is tapping.</summary>
    const float Slack = 12;

    Finger? _finger;
    Vector2 _velocity;
    bool _dragging;

    /// <summary>How quickly the gliding ends: the share of the speed that remains after a second.</summary>
    public float Glide { get; set; } = 0.004f;

    /// <summary>Whether the player holds the picture now.</summary>
    public bool IsDragging => _dragging;

    /// <summary>Puts the camera somewhere at once and ends any gliding.</summary>
    public void Place(Vector3 point)
    {
        Transform.Position = point;
        _velocity = Vector2.Zero;
    }

    protected internal override void OnDisabled() => (_finger, _dragging, _velocity) = (null, false, Vector2.Zero);

    protected internal override void OnFrame()
    {
        var (finger, count) = FindFinger();
        if (!ReferenceEquals(finger, _finger)) (_finger, _dragging) = (finger, _dragging && finger is not null);
        if (finger is null) Coast();
        else Drag(finger, count);
    }

    void Drag(Finger finger, int count)
    {
        if (finger.WentDown) _velocity = Vector2.Zero;
        _dragging |= count > 1 || Vector2.DistanceSquared(finger.Position, finger.StartPosition) > Slack * Slack;
        if (!_dragging) return;
        // Several fingers carry the picture by their middle.
        var by = Vector2.Zero;
        for (var i = 0; i < Input.Fingers.Count; i++)
            if (!Input.Fingers[i].StartedOverInterface) by += Input.Fingers[i].Delta / count;
        Move(by);
        if (Time.RealDelta > 0) _velocity = Vector2.Lerp(_velocity, by / Time.RealDelta, 0.4f);
    }

    void Coast()
    {
        if (_velocity.LengthSquared() < 25)
        {
            _velocity = Vector2.Zero;
            return;
        }
        Move(_velocity * Time.SmoothDelta);
        _velocity *= MathF.Pow(Glide, Time.SmoothDelta);
    }

    /// <summary>Shifts the picture by units of the screen.</summary>
    void Move(Vector2 by)
    {
        if (by == Vector2.Zero || Get<Camera>() is not { } camera) return;
        Transform.Position -= (by * (2 * camera.Size / Painter.Height)).At(0);
    }

    static (Finger? First, int Count) FindFinger()
    {
        var (first, count) = ((Finger?)null, 0);
        for (var i = 0; i < Input.Fingers.Count; i++)
        {
            if (Input.Fingers[i].StartedOverInterface) continue;
            first ??= Input.Fingers[i];
            count++;
        }
        return (first, count);
    }
}

/// <summary>
/// Brings the camera that it stands beside closer or farther with two fingers or the wheel, softly and towards the place that
/// they point at. Disabled, it leaves the camera alone.
/// </summary>
public sealed class PinchCamera : Component
{
    const float Softness = 14;

    Vector2 _center = new(Painter.Width / 2, Painter.Height / 2);

    /// <summary>Where the size of the view is going, and where it is.</summary>
    public float Target { get; private set; }
    public float Current { get; private set; }

    /// <summary>Smallest and largest size that the player can reach.</summary>
    public float Least { get; set; } = 0.01f;
    public float Most { get; set; } = float.MaxValue;

    /// <summary>The player has come closer or gone farther away himself.</summary>
    public bool HasTurned { get; private set; }

    /// <summary>Sets the size at once: from here the next gesture goes on.</summary>
    public void Place(float size)
    {
        Target = Current = size;
        if (Get<Camera>() is { } camera) camera.Size = size;
    }

    protected internal override void OnFrame()
    {
        if (Get<Camera>() is not { } camera) return;
        // Whatever else has changed the size is where the gesture begins.
        if (Target == Current) Target = Current = camera.Size;
        if (Input.Pinch != 1)
        {
            Target = Math.Clamp(Target / Input.Pinch, Least, Most);
            _center = Input.PinchCenter;
            HasTurned = true;
        }
        if (Target == Current) return;
        var next = Current + (Target - Current) * (1 - MathF.Exp(-Softness * Time.RealDelta));
        if (MathF.Abs(Target - next) < 0.001f) next = Target;
        var fixedPoint = camera.ScreenToWorld(_center);
        camera.Size = Current = next;
        Transform.Position += (fixedPoint - camera.ScreenToWorld(_center)).At(0);
    }
}

/// <summary>Keeps its object's place in the world between two bounds on one axis, whatever moves it.</summary>
public sealed class AxisLimit : Component
{
    public bool IsVertical { get; set; }
    public float Least { get; set; } = float.MinValue;
    public float Most { get; set; } = float.MaxValue;

    protected internal override void OnLateFrame()
    {
        var at = Transform.Position;
        var kept = IsVertical ? at with { Y = Keep(at.Y) } : at with { X = Keep(at.X) };
        if (kept != at) Transform.Position = kept;
    }

    float Keep(float value) => MathF.Max(Least, MathF.Min(Most, value));
}
