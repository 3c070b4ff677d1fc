/*
 * Gathers the arithmetic that other code builds on: operators for number types, constants,
 * trigonometry and random draws. Generic code asks OperatorMapper for the operator of its type and
 * reckons through IOperator, while NumberOperator supplies the working for the four built-in
 * kinds. Rand takes its chance from RandomSource and shapes it into signs, angles, points and
 * rotations with the help of MathUtils and MathConstants.
 */
using System.Numerics;

namespace Brindlemoor.Foundation;

/// <summary>Reckons with numbers of a kind that the caller doesn't know.</summary>
public interface IOperator<T>
{
    T MinValue { get; }
    T MaxValue { get; }
    T Add(T a, T b);
    T Subtract(T a, T b);
    T Multiply(T a, T b);
    /// <summary>Division by nothing leaves the number as it is.</summary>
    T Divide(T a, T b);
}

/// <summary>Whole numbers wrap around where they end.</summary>
public abstract class NumberOperator<T> : IOperator<T> where T : INumber<T>, IMinMaxValue<T>
{
    /// <summary>
    /// For float and double this is the most negative finite number, not the smallest one above
    /// zero.
    /// </summary>
    public T MinValue => T.MinValue;
    public T MaxValue => T.MaxValue;
    public T Add(T a, T b) => a + b;
    public T Subtract(T a, T b) => a - b;
    public T Multiply(T a, T b) => a * b;
    // The smallest whole number has no opposite; the processor refuses to look for it.
    public T Divide(T a, T b) => T.IsZero(b) ? a : b == -T.One ? -a : a / b;
}

public sealed class IntOperator : NumberOperator<int>;
public sealed class LongOperator : NumberOperator<long>;
public sealed class FloatOperator : NumberOperator<float>;
public sealed class DoubleOperator : NumberOperator<double>;

/// <summary>The operator of each kind of number. Who comes first stays.</summary>
public static class OperatorMapper
{
    /// <summary>
    /// The values are plain objects because each operator has its own type argument; the type used
    /// as the key tells GetOperator which cast fits.
    /// </summary>
    static readonly RunStatic<Dictionary<Type, object?>> Operators = new(() => new()
    {
        [typeof(int)] = new IntOperator(), [typeof(float)] = new FloatOperator(), [typeof(double)] = new DoubleOperator(), [typeof(long)] = new LongOperator(),
    });

    /// <summary>
    /// A type that already has an operator keeps it and the new one is dropped without an error,
    /// which includes the four kinds entered above.
    /// </summary>
    public static void AddOperator<T>(IOperator<T> @operator) => Operators.Value.TryAdd(typeof(T), @operator);

    /// <summary>
    /// An unknown type throws; null comes back only if null was added for that type.
    /// </summary>
    public static IOperator<T>? GetOperator<T>() => Operators.Value.TryGetValue(typeof(T), out var found)
        ? (IOperator<T>?)found : throw new NotSupportedException($"No operator found for type {typeof(T).FullName}");
}

public static class MathConstants
{
    public const float Pi = MathF.PI, PiHalf = MathF.PI / 2, Pi2 = MathF.Tau, Tau = MathF.Tau, E = MathF.E, GoldenRatio = 1.618034f;
    public const float Deg2Rad = MathF.PI / 180, Rad2Deg = 180 / MathF.PI;
    /// <summary>
    /// The f makes these divisions of floats; between whole numbers 1 / 3 would be 0.
    /// </summary>
    public const float OneThird = 1 / 3f, TwoThirds = 2 / 3f, OneSixth = 1 / 6f;
    public const float Epsilon = 1.4e-32f, Infinity = float.PositiveInfinity, NegativeInfinity = float.NegativeInfinity;
    /// <summary>
    /// NaN equals nothing, itself included, so == against this vector is false even for another NaN
    /// vector; test the components with float.IsNaN.
    /// </summary>
    public static readonly Vector2 NaNVector2 = new(float.NaN), InfinityVector2 = new(Infinity);
    public static readonly Vector3 NaNVector3 = new(float.NaN), InfinityVector3 = new(Infinity);
    public static readonly Vector4 NaNVector4 = new(float.NaN), InfinityVector4 = new(Infinity);
    /// <summary>
    /// Left at its default, so origin and direction are both zero, and the direction has no length
    /// to normalise.
    /// </summary>
    public static readonly (Vector3 Origin, Vector3 Direction) EmptyRay;
}

/// <summary>Angles in radians.</summary>
public static class MathUtils
{
    /// <summary>
    /// The result has length 1: an angle of 0 points along X, a quarter turn along Y.
    /// </summary>
    public static Vector2 AngToDir(float radian) => new(Cos(radian), Sin(radian));
    public static float Sin(float rad) => MathF.Sin(rad);
    public static float Cos(float rad) => MathF.Cos(rad);
    public static float Tan(float rad) => MathF.Tan(rad);
    /// <summary>
    /// Takes a sine from -1 to 1 and answers the angle; anything outside that range gives NaN. Acos
    /// does the same with a cosine.
    /// </summary>
    public static float Asin(float rad) => MathF.Asin(rad);
    public static float Acos(float rad) => MathF.Acos(rad);
    public static float Atan(float rad) => MathF.Atan(rad);
    public static float Atan2(float y, float x) => MathF.Atan2(y, x);
    public static float Csc(float x) => 1 / Sin(x);
    public static float Sec(float x) => 1 / Cos(x);
    public static float Cot(float x) => 1 / Tan(x);
    public static float Ver(float x) => 1 - Cos(x);
    public static float Cvs(float x) => 1 - Sin(x);
    /// <summary>
    /// Length of the straight line between two points on a unit circle that lie this angle apart:
    /// half a turn gives 2, the diameter.
    /// </summary>
    public static float Crd(float x) => 2 * Sin(x / 2);
}

/// <summary>Draws from the engine's own chance.</summary>
public static class Rand
{
    public static float Value => RandomSource.Share();
    /// <summary>
    /// Never 0: a draw of exactly 0.5 counts as -1.
    /// </summary>
    public static int Sign => Value > 0.5f ? 1 : -1;
    public static int Direction1D => Sign;
    public static float Angle => Value * MathConstants.Tau;
    public static Vector2 OnUnitCircle => MathUtils.AngToDir(Angle);
    public static Vector2 Direction2D => OnUnitCircle;
    public static Vector2 InUnitCircle => RandomSource.InCircle();
    public static Vector2 InUnitSquare => new(Value, Value);
    public static Vector3 InUnitCube => new(Value, Value, Value);
    public static Vector3 Direction3D => OnUnitSphere;
    /// <summary>
    /// Volume grows with the cube of the radius, so the cube root spreads the points evenly: a draw
    /// of 0.125 gives radius 0.5, and that inner ball holds an eighth of the volume.
    /// </summary>
    public static Vector3 InUnitSphere => OnUnitSphere * MathF.Cbrt(Value);

    /// <summary>Slices of equal height have equal parts of a sphere's surface.</summary>
    public static Vector3 OnUnitSphere
    {
        get
        {
            // The f picks the float overload; whole numbers would draw only -1 or 0. A height of
            // 0.6 leaves a circle of radius 0.8 and so a vector of length 1.
            var height = Range(-1f, 1f);
            return new Vector3(OnUnitCircle * MathF.Sqrt(1 - height * height), height);
        }
    }

    public static Quaternion Rotation
    {
        get
        {
            // The share divides the unit length between two independent circle points, so the
            // quaternion needs no normalising: 0.36 gives the pairs lengths 0.8 and 0.6, whose
            // squares add up to 1.
            var (share, one, other) = (Value, OnUnitCircle, OnUnitCircle);
            return new Quaternion(new Vector3(one * MathF.Sqrt(1 - share), other.X * MathF.Sqrt(share)), other.Y * MathF.Sqrt(share));
        }
    }

    /// <summary>The end isn't drawn.</summary>
    public static int Range(int min, int max) => RandomSource.Range(min, max);
    public static float Range(float min, float max) => RandomSource.Range(min, max);
}
