using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// A shape as points joined by edges, grown by a radius: a circle is one point, a capsule two, a box four. So one test
/// serves all shapes.
/// </summary>
public readonly ref struct Outline(ReadOnlySpan<Vector2> points, float radius)
{
    public readonly ReadOnlySpan<Vector2> Points = points;
    public readonly float Radius = radius;

    public Rect Bounds
    {
        get
        {
            Vector2 min = Points[0], max = min;
            foreach (var point in Points)
            {
                min = Vector2.Min(min, point);
                max = Vector2.Max(max, point);
            }
            return Rect.Between(min - new Vector2(Radius), max + new Vector2(Radius));
        }
    }

    /// <summary>One point has one edge, to itself; two have one, more have one each.</summary>
    int Edges => Points.Length <= 2 ? 1 : Points.Length;

    (Vector2 From, Vector2 To) Edge(int index) => (Points[index], Points[index + 1 < Points.Length ? index + 1 : 0]);

    public bool Contains(Vector2 point) => IsInside(point) || DistanceSquared(point) <= Radius * Radius;

    public bool Touches(in Outline other)
    {
        if (IsInside(other.Points[0]) || other.IsInside(Points[0])) return true;
        var reach = Radius + other.Radius;
        for (var i = 0; i < Edges; i++)
            for (var j = 0; j < other.Edges; j++)
                if (DistanceSquared(Edge(i), other.Edge(j)) <= reach * reach) return true;
        return false;
    }

    /// <summary>How far a circle can travel until it touches, 0 when it does from the start; none when it never does.</summary>
    public float? Travel(Vector2 from, Vector2 direction, float length, float radius)
    {
        var reach = Radius + radius;
        if (IsInside(from) || DistanceSquared(from) <= reach * reach) return 0;
        float? nearest = null;
        for (var i = 0; i < Edges; i++)
        {
            var (a, b) = Edge(i);
            Take(ref nearest, ToCircle(from - a, direction, reach));
            if (a == b) continue;
            Take(ref nearest, ToCircle(from - b, direction, reach));
            var side = Vector2.Normalize(b - a);
            var aside = new Vector2(-side.Y, side.X) * reach;
            Take(ref nearest, ToEdge(from, direction, a + aside, b + aside));
            Take(ref nearest, ToEdge(from, direction, a - aside, b - aside));
        }
        return nearest <= length ? nearest : null;
    }

    /// <summary>The point of the shape's surface that is nearest to a point outside.</summary>
    public Vector2 Surface(Vector2 point)
    {
        var nearest = Points[0];
        for (var i = 0; i < Edges; i++)
        {
            var at = Nearest(Edge(i), point);
            if (Vector2.DistanceSquared(at, point) < Vector2.DistanceSquared(nearest, point)) nearest = at;
        }
        var away = point - nearest;
        var distance = away.Length();
        return distance <= Radius ? point : nearest + away * (Radius / distance);
    }

    /// <summary>Counts the edges to the right of the point: an odd number is inside.</summary>
    bool IsInside(Vector2 point)
    {
        if (Points.Length < 3) return false;
        var inside = false;
        for (var i = 0; i < Points.Length; i++)
        {
            var (a, b) = Edge(i);
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)) inside = !inside;
        }
        return inside;
    }

    float DistanceSquared(Vector2 point)
    {
        var least = float.PositiveInfinity;
        for (var i = 0; i < Edges; i++) least = MathF.Min(least, Vector2.DistanceSquared(Nearest(Edge(i), point), point));
        return least;
    }

    static float DistanceSquared((Vector2 From, Vector2 To) a, (Vector2 From, Vector2 To) b)
    {
        if (Cross(a, b)) return 0;
        var one = MathF.Min(Vector2.DistanceSquared(Nearest(a, b.From), b.From), Vector2.DistanceSquared(Nearest(a, b.To), b.To));
        var two = MathF.Min(Vector2.DistanceSquared(Nearest(b, a.From), a.From), Vector2.DistanceSquared(Nearest(b, a.To), a.To));
        return MathF.Min(one, two);
    }

    static bool Cross((Vector2 From, Vector2 To) a, (Vector2 From, Vector2 To) b) =>
        Side(a, b.From) * Side(a, b.To) < 0 && Side(b, a.From) * Side(b, a.To) < 0;

    static float Side((Vector2 From, Vector2 To) edge, Vector2 point) => Cross(edge.To - edge.From, point - edge.From);

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    static Vector2 Nearest((Vector2 From, Vector2 To) edge, Vector2 point)
    {
        var way = edge.To - edge.From;
        var length = way.LengthSquared();
        return length == 0 ? edge.From : edge.From + way * Math.Clamp(Vector2.Dot(point - edge.From, way) / length, 0, 1);
    }

    static void Take(ref float? nearest, float distance)
    {
        if (distance >= 0 && !(nearest <= distance)) nearest = distance;
    }

    /// <summary>Distance along a ray to a circle about the origin; negative when it misses.</summary>
    static float ToCircle(Vector2 from, Vector2 direction, float radius)
    {
        var along = Vector2.Dot(from, direction);
        var inner = along * along - from.LengthSquared() + radius * radius;
        return inner < 0 ? -1 : -along - MathF.Sqrt(inner);
    }

    static float ToEdge(Vector2 from, Vector2 direction, Vector2 a, Vector2 b)
    {
        var steep = Cross(direction, b - a);
        if (steep == 0) return -1;
        var share = Cross(a - from, direction) / steep;
        return share is < 0 or > 1 ? -1 : Cross(a - from, b - a) / steep;
    }
}
