/*
 * Adds rounding, limiting, comparing and text forms to vectors, and turns quaternions into degrees
 * and back. The vector methods apply the float helpers such as Clamp and NearlyEquals to each
 * component and return new values. ToEuler and FromEuler belong together: both must keep the same
 * axis order, or a rotation won't survive the way there and back.
 */
using System.Numerics;

namespace Brindlemoor.Foundation;

// Each works side by side on all components. Texts are the components with commas between them.

public static class Vector2Extensions
{
    public static Vector2 Abs(this Vector2 self) => Vector2.Abs(self);
    public static Vector2 Ceil(this Vector2 value) => new(MathF.Ceiling(value.X), MathF.Ceiling(value.Y));
    public static Vector2 Floor(this Vector2 self) => new(MathF.Floor(self.X), MathF.Floor(self.Y));
    public static Vector2 Clamp(this Vector2 self, Vector2 min, Vector2 max) => new(self.X.Clamp(min.X, max.X), self.Y.Clamp(min.Y, max.Y));
    public static Vector2 Clamp01(this Vector2 self) => self.Clamp(Vector2.Zero, Vector2.One);
    /// <summary>
    /// For example, (2.5, 3.5) becomes (2, 4).
    /// </summary>
    public static Vector2 Rounded(this Vector2 self) => new(MathF.Round(self.X), MathF.Round(self.Y));
    /// <summary>
    /// The sign follows self, so -30 by 360 stays -30, and a modulus of 0 gives NaN.
    /// </summary>
    public static Vector2 Remainder(this Vector2 self, Vector2 modulus) => new(self.X % modulus.X, self.Y % modulus.Y);
    /// <summary>
    /// Each component has the tolerance to itself, so the distance between the points may exceed
    /// epsilon. The comparison is strict: with an epsilon of 0 even identical vectors differ.
    /// </summary>
    public static bool NearlyEquals(this Vector2 a, Vector2 b, float epsilon = MathConstants.Epsilon) => a.X.NearlyEquals(b.X, epsilon) && a.Y.NearlyEquals(b.Y, epsilon);
    /// <summary>
    /// Called through the class name, because as an extension it would lose to the struct's own
    /// ToString().
    /// </summary>
    public static string ToString(Vector2 self) => $"{self.X},{self.Y}";
}

public static class Vector3Extensions
{
    public static Vector3 Abs(this Vector3 self) => Vector3.Abs(self);
    public static Vector3 Ceil(this Vector3 value) => new(MathF.Ceiling(value.X), MathF.Ceiling(value.Y), MathF.Ceiling(value.Z));
    public static Vector3 Floor(this Vector3 self) => new(MathF.Floor(self.X), MathF.Floor(self.Y), MathF.Floor(self.Z));
    public static Vector3 Clamp(this Vector3 self, Vector3 min, Vector3 max) => new(self.X.Clamp(min.X, max.X), self.Y.Clamp(min.Y, max.Y), self.Z.Clamp(min.Z, max.Z));
    public static Vector3 Clamp01(this Vector3 self) => self.Clamp(Vector3.Zero, Vector3.One);
    public static Vector3 Rounded(this Vector3 self) => new(MathF.Round(self.X), MathF.Round(self.Y), MathF.Round(self.Z));
    public static Vector3 Remainder(this Vector3 self, Vector3 modulus) => new(self.X % modulus.X, self.Y % modulus.Y, self.Z % modulus.Z);
    public static bool NearlyEquals(this Vector3 a, Vector3 b, float epsilon = MathConstants.Epsilon) =>
        a.X.NearlyEquals(b.X, epsilon) && a.Y.NearlyEquals(b.Y, epsilon) && a.Z.NearlyEquals(b.Z, epsilon);
    public static string ToString(Vector3 self) => $"{self.X},{self.Y},{self.Z}";
    /// <summary>
    /// The vector passed in is a copy, so the sum has to be taken from the result.
    /// </summary>
    public static Vector3 AddX(this Vector3 self, float value) => self + new Vector3(value, 0, 0);
    public static Vector3 AddY(this Vector3 self, float value) => self + new Vector3(0, value, 0);
    public static Vector3 AddZ(this Vector3 self, float value) => self + new Vector3(0, 0, value);
}

public static class Vector4Extensions
{
    public static Vector4 Abs(this Vector4 self) => Vector4.Abs(self);
    public static Vector4 Ceil(this Vector4 value) => new(MathF.Ceiling(value.X), MathF.Ceiling(value.Y), MathF.Ceiling(value.Z), MathF.Ceiling(value.W));
    public static Vector4 Floor(this Vector4 self) => new(MathF.Floor(self.X), MathF.Floor(self.Y), MathF.Floor(self.Z), MathF.Floor(self.W));
    public static Vector4 Clamp(this Vector4 self, Vector4 min, Vector4 max) =>
        new(self.X.Clamp(min.X, max.X), self.Y.Clamp(min.Y, max.Y), self.Z.Clamp(min.Z, max.Z), self.W.Clamp(min.W, max.W));
    public static Vector4 Clamp01(this Vector4 self) => self.Clamp(Vector4.Zero, Vector4.One);
    public static Vector4 Rounded(this Vector4 self) => new(MathF.Round(self.X), MathF.Round(self.Y), MathF.Round(self.Z), MathF.Round(self.W));
    public static Vector4 Remainder(this Vector4 self, Vector4 modulus) => new(self.X % modulus.X, self.Y % modulus.Y, self.Z % modulus.Z, self.W % modulus.W);
    public static bool NearlyEquals(this Vector4 a, Vector4 b, float epsilon = MathConstants.Epsilon) =>
        a.X.NearlyEquals(b.X, epsilon) && a.Y.NearlyEquals(b.Y, epsilon) && a.Z.NearlyEquals(b.Z, epsilon) && a.W.NearlyEquals(b.W, epsilon);
    public static string ToString(Vector4 self) => $"{self.X},{self.Y},{self.Z},{self.W}";
}

public static class QuaternionExtensions
{
    /// <summary>
    /// A pure rotation has length 1.
    /// </summary>
    public static float Magnitude(this Quaternion self) => self.Length();
    /// <summary>A rotation and its opposite turn alike.</summary>
    public static bool NearlyEquals(this Quaternion a, Quaternion b, float epsilon = MathConstants.Epsilon) => 1 - MathF.Abs(Quaternion.Dot(a, b)) < epsilon;
    public static string ToString(Quaternion self) => $"{self.X},{self.Y},{self.Z},{self.W}";

    /// <summary>Degrees about the axes, 0 to 360: z turns first, then x, then y.</summary>
    public static Vector3 ToEuler(this Quaternion self)
    {
        // The formulas below hold for unit length only. A quaternion of all zeros has no direction
        // and turns into NaN here.
        var q = Quaternion.Normalize(self);
        // The sine of the angle about x.
        var tilt = 2 * (q.W * q.X - q.Y * q.Z);
        // With x near 90 or -90 degrees, the turns about y and z share one axis and can't be told
        // apart, so z is set to 0 and y takes it all. This also keeps a sine that rounding pushed
        // past 1 away from Asin, which would give NaN. For x 90 and y 30, Atan2 finds 15 degrees,
        // doubled to 30.
        var turned = MathF.Abs(tilt) > 0.99999f
            ? new Vector3(MathF.CopySign(MathConstants.PiHalf, tilt), 2 * MathF.Atan2(q.Y, q.W), 0)
            : new Vector3(MathF.Asin(tilt), MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)), MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)));
        // Adding a full turn first is needed because Remainder keeps the sign: -30 becomes 330,
        // while 30 becomes 390 and then 30 again.
        return (turned * MathConstants.Rad2Deg + new Vector3(360)).Remainder(new Vector3(360));
    }

    /// <summary>
    /// CreateFromYawPitchRoll wants the angle about y first, then x, then z, hence the changed
    /// order of components.
    /// </summary>
    public static Quaternion FromEuler(Vector3 degrees)
    {
        var radians = degrees * MathConstants.Deg2Rad;
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }
}
