using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>A way through space, from its start at 0 to its end at 1.</summary>
interface IPath
{
    Vector3 At(float share);
}

/// <summary>Moves something along a way that is laid when it sets out.</summary>
sealed class PathTween(Transform target, float seconds, Func<Vector3, IPath> lay, bool world = false) : Tween(target, seconds)
{
    IPath _path = null!;

    private protected override void Begin() => _path = lay(world ? target.Position : target.LocalPosition);

    private protected override void Show(int pass, float seconds, bool back)
    {
        var place = _path.At(Eased(seconds));
        if (world) target.Position = place;
        else target.LocalPosition = place;
    }
}

sealed class JumpPath(Vector3 from, Vector3 to, float height, int count) : IPath
{
    public Vector3 At(float share)
    {
        if (share == 1) return to;
        var arc = share * count % 1;
        return Vector3.Lerp(from, to, share) + new Vector3(0, height * 4 * arc * (1 - arc), 0);
    }
}

/// <summary>Leads through points; equal shares are equal distances.</summary>
sealed class PointPath : IPath
{
    const int StepsBetween = 12;
    readonly List<Vector2> _points = [];
    readonly List<float> _lengths = [0];
    readonly float _z;

    public PointPath(Vector3 from, IReadOnlyList<Vector2> points, bool smooth)
    {
        _z = from.Z;
        var corners = new List<Vector2>(points.Count + 1) { from.XY() };
        corners.AddRange(points);
        if (smooth) Smooth(corners);
        else _points.AddRange(corners);
        for (var i = 1; i < _points.Count; i++) _lengths.Add(_lengths[^1] + Vector2.Distance(_points[i - 1], _points[i]));
    }

    public Vector3 At(float share)
    {
        if (share >= 1 || _lengths[^1] == 0) return _points[^1].At(_z);
        var way = Math.Max(0, share) * _lengths[^1];
        var next = _lengths.BinarySearch(way);
        if (next < 0) next = ~next;
        if (next == 0) return _points[0].At(_z);
        return Vector2.Lerp(_points[next - 1], _points[next], (way - _lengths[next - 1]) / (_lengths[next] - _lengths[next - 1])).At(_z);
    }

    void Smooth(List<Vector2> corners)
    {
        _points.Add(corners[0]);
        for (var i = 1; i < corners.Count; i++)
        {
            var (before, a, b, after) = (corners[Math.Max(0, i - 2)], corners[i - 1], corners[i], corners[Math.Min(corners.Count - 1, i + 1)]);
            for (var step = 1; step < StepsBetween; step++) _points.Add(Between(before, a, b, after, step / (float)StepsBetween));
            _points.Add(b);
        }
    }

    /// <summary>The curve that runs from a to b in the directions of their neighbours.</summary>
    static Vector2 Between(Vector2 before, Vector2 a, Vector2 b, Vector2 after, float t) =>
        0.5f * (2 * a + (b - before) * t + (2 * before - 5 * a + 4 * b - after) * t * t + (3 * a - before - 3 * b + after) * t * t * t);
}

sealed class ShakePath(Vector3 center, Vector2 strength, int count) : IPath
{
    readonly int _seed = Random.Shared.Next();

    public Vector3 At(float share)
    {
        if (share is <= 0 or >= 1) return center;
        var step = (int)(share * count);
        var between = share * count - step;
        return center + (Vector2.Lerp(Shove(step), Shove(step + 1), between) * strength * (1 - share)).At(0);
    }

    /// <summary>Where the given shove leads: out of the circle's other half each time, so that it trembles and doesn't drift.</summary>
    Vector2 Shove(int step)
    {
        if (step == 0 || step >= count) return Vector2.Zero;
        var (sin, cos) = MathF.SinCos(MathF.PI * step + (HashCode.Combine(_seed, step) & 1023) / 1023f * MathF.PI);
        return new Vector2(cos, sin);
    }
}
