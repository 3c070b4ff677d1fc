namespace Brindlemoor.Game.Battle;

/// <summary>How the picture of a skill comes, stays and goes. Each skill is known by it from afar.</summary>
public enum SightWay
{
    /// <summary>Pops up where it strikes.</summary>
    Burst,
    /// <summary>Falls from the sky.</summary>
    Drop,
    /// <summary>Shoots out of the ground.</summary>
    Rise,
    /// <summary>Spreads from the fighter's hands.</summary>
    Fan,
    /// <summary>Stands upright and tips over, away from him.</summary>
    Fall,
    /// <summary>Shrinks towards him.</summary>
    Gather,
    /// <summary>Sinks down softly.</summary>
    Float,
    /// <summary>Flies with a missile, pointing where it flies.</summary>
    Fly,
    /// <summary>Goes with a missile, upright.</summary>
    Run,
    /// <summary>Flies with a missile, turning.</summary>
    Spin,
    /// <summary>Lies on the ground and fades.</summary>
    Lie,
}

/// <summary>Shows one picture in its way and gives itself back to the pool.</summary>
public sealed class Sight : MonoEntity
{
    /// <summary>The part of its time in which it comes, and the one in which it goes.</summary>
    const float Coming = 0.25f, Going = 0.15f;
    const float High = 3.5f, Low = 1.2f;

    internal SightWay _way;
    internal float _seconds;
    internal SpriteRenderer _picture = null!;
    float _age;

    protected override void OnEnabled()
    {
        _age = 0;
        Place(0);
    }

    protected override void OnFrame()
    {
        _age += Time.Delta;
        if (_age < _seconds) Place(_age / _seconds);
        else Pool.Shared.Despawn(Object);
    }

    void Place(float time)
    {
        var come = Math.Min(1, time / Coming);
        var (soft, hard) = (1 - (1 - come) * (1 - come), come * come);
        var place = _picture.Transform;
        (place.LocalPosition, place.LocalAngle, place.LocalScale) = _way switch
        {
            SightWay.Drop => (new(0, High * (1 - hard), 0), 0, Vector3.One),
            SightWay.Float => (new(0, Low * (1 - soft), 0), 0, Vector3.One),
            SightWay.Rise => (Vector3.Zero, 0f, new(0.6f + 0.4f * soft, soft, 1)),
            SightWay.Fan => (Vector3.Zero, 0, new Vector3(soft)),
            // The picture lies; upright it is turned back by a quarter. One sees at once which way it goes.
            SightWay.Fall => (Vector3.Zero, -65 * (1 - hard), Vector3.One),
            SightWay.Gather => (Vector3.Zero, 0, new Vector3(1.2f - time)),
            SightWay.Lie => (Vector3.Zero, 0, new Vector3(0.7f + 0.3f * soft)),
            _ => (Vector3.Zero, 0, new Vector3(0.4f + 0.6f * soft)),
        };
        // What strikes is solid to its end and shrinks away; only a trace fades.
        if (_way == SightWay.Lie) _picture.Color = Color.White.WithAlpha(0.6f * (1 - time));
        else place.LocalScale *= Math.Min(1, (1 - time) / Going);
    }
}

/// <summary>The picture of a missile: it glides at the screen's rate and points or turns as it flies.</summary>
public sealed class FlyingSight : MonoEntity
{
    const float TurnsASecond = 1.5f;

    internal SightWay _way;
    internal Bullet2D _bullet = null!;
    Vector3? _last;

    protected override void OnEnabled() => _last = null;

    protected override void OnLateFrame()
    {
        // From where one sees the owner to where one sees whom it flies at.
        var (body, start, end) = (Transform.Parent!.Position, _bullet.StartingPosition, _bullet.TargetPosition);
        var way = Vector3.Distance(start, end);
        var flown = way < 0.1f ? 1 : Math.Clamp(Vector3.Distance(start, body) / way, 0, 1);
        var (from, to) = (_bullet.Owner is { } owner && owner != null ? ElbowRoom.PlaceOf(owner) - owner.Transform.Position : default, ElbowRoom.PlaceOf(end) - end);
        var here = Transform.Position = body + Vector3.Lerp(from, to, flown);
        // At first it hasn't flown anywhere yet.
        var flight = _last is { } last ? here - last : _bullet.TargetPosition - here;
        _last = here;
        if (_way == SightWay.Spin) Transform.LocalAngle -= 360 * TurnsASecond * Time.Delta;
        else if (flight.X != 0 || flight.Y != 0) Turn(flight);
    }

    /// <summary>Pictures look to the left; what flies to the right is mirrored and never stands on its head.</summary>
    void Turn(Vector3 flight)
    {
        var size = Math.Abs(Transform.LocalScale.X);
        Transform.LocalScale = new(flight.X > 0 ? -size : size, size, 1);
        var slope = float.RadiansToDegrees(MathF.Atan2(flight.Y, Math.Abs(flight.X)));
        Transform.LocalAngle = (_way == SightWay.Run ? 0 : flight.X > 0 ? slope : -slope) - Transform.Parent!.Angle;
    }
}
