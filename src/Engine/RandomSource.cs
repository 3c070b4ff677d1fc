using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>The one source of chance. A test seeds it and then knows every draw.</summary>
public static class RandomSource
{
    static readonly RunStatic<Random> Current = new(() => new Random());

    public static void Seed(int seed) => Current.Value = new Random(seed);

    /// <summary>From 0 to 1, both ends included.</summary>
    public static float Share() => Current.Value.Next(0x1000001) / (float)0x1000000;

    /// <summary>From the first up to, not including, the second.</summary>
    public static int Range(int from, int to) => to <= from ? from : Current.Value.Next(from, to);

    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Share();

    /// <summary>A point of the unit circle's area.</summary>
    public static Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * Share());
        return new Vector2(cos, sin) * MathF.Sqrt(Share());
    }
}
