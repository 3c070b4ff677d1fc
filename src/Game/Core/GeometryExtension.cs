namespace Brindlemoor.Game;

/// <summary>Distances and directions on the ground; depth doesn't count.</summary>
public static class GeometryExtension
{
    public static float SqrMagnitudeTo(this Vector2 from, Vector2 to) => Vector2.DistanceSquared(from, to);
    public static float SqrMagnitudeTo(this Vector3 from, Vector3 to) => from.XY().SqrMagnitudeTo(to.XY());
    public static float SqrMagnitudeTo(this Vector3 distance) => distance.XY().LengthSquared();

    /// <summary>Degrees from straight up, positive to the right.</summary>
    public static float AngleTo(this Vector2 vector) => float.RadiansToDegrees(MathF.Atan2(vector.X, vector.Y));
    public static float AngleTo(this Vector2 from, Vector2 to) => (to - from).AngleTo();
    public static float AngleTo(this Vector3 from, Vector3 to) => from.XY().AngleTo(to.XY());

    /// <summary>The vector with its longer side made 1. Very short ones are enlarged tenfold instead.</summary>
    public static Vector3 MaxNormalized(this Vector3 vector)
    {
        var (x, y) = (MathF.Abs(vector.X), MathF.Abs(vector.Y));
        var longer = Math.Max(x, y);
        var scale = longer <= 0.1f ? 10 : 1 / longer;
        return new Vector3(Sign(vector.X) * (x >= y ? 1 : x * scale), Sign(vector.Y) * (x >= y ? y * scale : 1), 0);
    }

    /// <summary>
    /// A place at this distance, inside the area. Where there is none the distance shrinks; in the end a place outside has to do.
    /// </summary>
    public static Vector3 GetRandomPosition(Vector3 start, float radius, Collider? area = null)
    {
        const float shrink = 0.5f;
        var place = start.XY();
        for (var first = MathExtension.Random(0, 360); radius > 0; first++, radius -= shrink)
            for (var angle = first; angle <= first + 360; angle++)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
                place = start.XY() + radius * new Vector2(cos, sin);
                if (area == null || area.Contains(place)) return new Vector3(place, 0);
            }
        return new Vector3(place, 0);
    }

    static float Sign(float value) => value > 0 ? 1 : -1;
}
