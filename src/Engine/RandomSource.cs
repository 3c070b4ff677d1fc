using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>One run of chance. The same seed gives the same draws.</summary>
public sealed class Dice
{
    readonly Random _random;

    public Dice() => _random = new Random();
    public Dice(int seed) => _random = new Random(seed);

    /// <summary>From 0 to 1, both ends included.</summary>
    public float Share() => _random.Next(0x1000001) / (float)0x1000000;

    /// <summary>From the first up to, not including, the second.</summary>
    public int Range(int from, int to) => to <= from ? from : _random.Next(from, to);

    /// <summary>Both ends included.</summary>
    public float Range(float from, float to) => from + (to - from) * Share();

    /// <summary>A point of the unit circle's area.</summary>
    public Vector2 InCircle()
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * Share());
        return new Vector2(cos, sin) * MathF.Sqrt(Share());
    }
}

/// <summary>Dice within everybody's reach; each class that comes from this one has its own. A test seeds them and then knows every draw.</summary>
public abstract class SharedDice<TSelf> where TSelf : SharedDice<TSelf>
{
    static readonly RunStatic<Dice> Current = new(() => new Dice());

    public static void Seed(int seed) => Current.Value = new Dice(seed);

    /// <inheritdoc cref="Dice.Share"/>
    public static float Share() => Current.Value.Share();
    /// <inheritdoc cref="Dice.Range(int, int)"/>
    public static int Range(int from, int to) => Current.Value.Range(from, to);
    /// <inheritdoc cref="Dice.Range(float, float)"/>
    public static float Range(float from, float to) => Current.Value.Range(from, to);
    /// <inheritdoc cref="Dice.InCircle"/>
    public static Vector2 InCircle() => Current.Value.InCircle();
}

/// <summary>The source of chance for all that has no dice of its own.</summary>
public abstract class RandomSource : SharedDice<RandomSource>;
