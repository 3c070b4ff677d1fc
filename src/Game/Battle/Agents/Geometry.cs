namespace Brindlemoor.Game.Battle;

/// <summary>Turns things of a fight in the picture.</summary>
public static class TransformExtension
{
    /// <summary>Lets the right side point that way.</summary>
    public static void LookAt2D(this Transform transform, Vector3 forward, float angleOffset = 0) =>
        transform.LocalEuler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(forward.Y, forward.X)) + angleOffset);
}

/// <summary>Places on the field.</summary>
public static class Vector3Extension
{
    /// <summary>Whether two places are one; the tolerance is that of the squared distance.</summary>
    public static bool Compare(this Vector3 v1, Vector3 v2, double epsilon) => Vector3.DistanceSquared(v1, v2) <= epsilon;

    public static bool InsideCircle(this Vector3 v, Vector3 center, float radius) => Vector3.DistanceSquared(v, center) <= radius * radius;

    /// <summary>The direction alone, of length 1; zero where there is none.</summary>
    public static Vector3 Unit(this Vector3 v) => v.Length() is var length and > 1e-5f ? v / length : Vector3.Zero;

    public static Vector3 RandomInBound2D(this Vector3 v, Bound2D bound) => bound.RandomPointInBound2D().At(v.Z);
}

public static class MathUtils
{
    /// <summary>The vector turned by so many degrees about an axis.</summary>
    public static Vector3 AddNoiseDirectionVector(Vector3 v, Vector3 axis, float angle) =>
        Vector3.Transform(v, Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(angle)));
}

/// <summary>A part of the field between two corners.</summary>
public readonly record struct Bound2D(float XLow, float XHigh, float YLow, float YHigh)
{
    public Vector2 Center => new((XLow + XHigh) / 2, (YLow + YHigh) / 2);
    public bool Contains(Vector2 position) => position.X >= XLow && position.X <= XHigh && position.Y >= YLow && position.Y <= YHigh;
    public Vector2 RandomPointInBound2D() => new(Chance.Range(XLow, XHigh), Chance.Range(YLow, YHigh));
}
