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
