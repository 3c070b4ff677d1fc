namespace Brindlemoor.Game.Battle;

/// <summary>The field that agents keep to. What the camera shows has no say in it: a camera moves with the frames, a fight doesn't.</summary>
public sealed class MovementBound2D
{
    internal Collider? _collider2D;

    public void SetCollider2D(Collider? collider) => _collider2D = collider;

    /// <summary>Without a field everywhere is inside.</summary>
    public bool IsWithin(Vector3 position) => _collider2D == null || _collider2D.Contains(position.XY());

    /// <summary>Whether a step from outside brings one no further away.</summary>
    public bool LeadsBack(Vector3 from, Vector3 to) => !IsWithin(from) && Distance(to) <= Distance(from);

    float Distance(Vector3 position)
    {
        var area = _collider2D!.Bounds;
        return Vector2.DistanceSquared(Vector2.Clamp(position.XY(), area.Min, area.Max), position.XY());
    }
}
