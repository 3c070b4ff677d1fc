/*
 * Gives bytes, floats, ints and comparable values short helpers for bits, rounding, limits, layer
 * masks and readable text. The methods keep no state and return their results. Vectors and colours
 * build on the float helpers, so a change to Clamp, Frac or NearlyEquals reaches them too.
 */
using System.Globalization;

namespace Brindlemoor.Foundation;

// Small words for numbers. Halves are rounded to the even neighbour everywhere.

/// <summary>Single bits of a byte; positions above 7 lie outside it.</summary>
public static class ByteExtensions
{
    /// <summary>
    /// The shift binds tighter than the &amp;, so the mask is built first. Shift counts wrap at 32,
    /// so pos should stay within 0 to 7.
    /// </summary>
    public static bool IsBitSet(this byte self, int pos) => (self & 1 << pos) != 0;
    public static byte SetBit(this byte self, int pos) => (byte)(self | 1 << pos);
    public static byte UnsetBit(this byte self, int pos) => (byte)(self & ~(1 << pos));
    public static byte ToggleBit(this byte self, int pos) => (byte)(self ^ 1 << pos);
    public static string ToBinaryString(this byte b) => b.ToString("B8");
}

public static class FloatExtensions
{
    /// <summary>
    /// Zero counts as positive, unlike in Math.Sign.
    /// </summary>
    public static int Sign(this float self) => self < 0 ? -1 : 1;
    public static float Ceil(this float self) => MathF.Ceiling(self);
    public static float Round(this float self) => MathF.Round(self);
    /// <summary>
    /// Goes down for negatives too: -1.5 gives -2, where a bare cast would give -1.
    /// </summary>
    public static int ToIntFloor(this float self) => (int)MathF.Floor(self);
    public static int ToIntCeil(this float value) => (int)MathF.Ceiling(value);
    public static int ToIntRound(this float self) => (int)Math.Round((double)self);
    /// <summary>
    /// Stays non-negative below zero: -0.25 gives 0.75. The hue calculations rely on this to wrap
    /// around.
    /// </summary>
    public static float Frac(this float self) => self - MathF.Floor(self);
    /// <summary>
    /// If either number is NaN the comparison fails and b is returned; the same goes for Min.
    /// </summary>
    public static float Max(this float a, float b) => a > b ? a : b;
    public static float Min(this float a, float b) => a < b ? a : b;
    public static float Abs(this float self) => MathF.Abs(self);
    /// <summary>
    /// 7.3 in steps of 0.5 is 14.6 steps, rounded to 15, so 7.5. A step of 0 or less changes
    /// nothing, which also avoids dividing by zero.
    /// </summary>
    public static float Snap(this float self, float snap) => snap > 0 ? MathF.Round(self / snap) * snap : self;
    /// <summary>
    /// NaN passes through, as both comparisons fail.
    /// </summary>
    public static float Clamp(this float value, float min, float max) => value < min ? min : value > max ? max : value;
    public static float Clamp01(this float value) => value.Clamp(0, 1);
    public static bool NearlyEquals(this float a, float b, float epsilon = MathConstants.Epsilon) => MathF.Abs(a - b) < epsilon;
    public static string ToInvariantCulture(this float value) => value.ToString(CultureInfo.InvariantCulture);
}

public static class IntExtensions
{
    /// <summary>The unit is chosen in steps of a thousand, its amount counted in steps of 1024.</summary>
    public const int ByteConversion = 1000;
    public static readonly IReadOnlyList<string> SizeSuffixes = ["bytes", "KB", "MB", "GB", "TB", "PB", "EB", "ZB", "YB"];

    public static int Sign(this int self) => self < 0 ? -1 : 1;
    public static int Max(this int a, int b) => Math.Max(a, b);
    public static int Min(this int a, int b) => Math.Min(a, b);
    public static int Abs(this int self) => self < 0 ? -self : self;
    public static int Snap(this int self, int snap) => snap < 1 ? self : snap * (int)MathF.Round((float)self / snap);
    public static int Clamp(this int self, int min, int max) => self < min ? min : self > max ? max : self;

    /// <summary>Wraps around where it grows too large.</summary>
    public static int Pow(this int self, int exp)
    {
        var power = 1;
        // Squares self for each bit of exp and multiplies in the set ones: 3 to the 5th takes 3,
        // skips 9, takes 81 and gives 243. An exponent of 0 or less gives 1.
        for (; exp > 0; exp >>= 1, self *= self)
            if (exp.IsOdd()) power *= self;
        return power;
    }

    public static bool IsEven(this int self) => (self & 1) == 0;
    public static bool IsOdd(this int self) => (self & 1) != 0;

    public static int NextPowerOfTwo(this int self)
    {
        // Subtracting 1 lets a power of two return itself. The shifts then fill all lower bits: 20
        // becomes 19, then 31, and the result is 32.
        var v = self.Abs() - 1;
        for (var shift = 1; shift <= 16; shift *= 2) v |= v >> shift;
        return v + 1;
    }

    /// <summary>The mask with this one layer.</summary>
    public static int GetMask(this int self) => 1 << self;
    /// <summary>
    /// Layers 0 and 3 give 1 | 8, which is 9; no layers give 0.
    /// </summary>
    public static int GetMask(this int[] self) => self.Aggregate(0, (mask, layer) => mask | layer.GetMask());
    public static bool IsInLayerMask(this int self, int layermask) => (layermask & self.GetMask()) != 0;
    /// <summary>
    /// Compares layer numbers directly; no mask is involved.
    /// </summary>
    public static bool IsInLayerMask(this int self, string layerName) => self == Engine.Layers.Find(layerName);

    public static string BytesToHumanReadable(this int self)
    {
        // int.MinValue can't be negated within an int, so the nearest value stands in.
        if (self < 0) return "-" + (self == int.MinValue ? int.MaxValue : -self).BytesToHumanReadable();
        if (self == 0) return "0 bytes";
        // 1500 lands in step 1 and is divided by 1024, about 1.46 KB. Zero was handled before, as
        // it has no logarithm.
        var size = (int)(Math.Log(self) / Math.Log(ByteConversion));
        return $"{((float)self / (1L << 10 * size)).ToInvariantCulture()} {SizeSuffixes[size]}";
    }

    /// <summary>
    /// Hours don't roll over into days: 90061 gives 25:01:01.
    /// </summary>
    public static string SecondsToHumanReadable(this int self) => $"{self / 3600:00}:{self / 60 % 60:00}:{self % 60:00}";
    /// <summary>
    /// The minus sign isn't counted. Going to double before Abs keeps int.MinValue in range.
    /// </summary>
    public static int NumDigits(this int self) => self == 0 ? 1 : (int)Math.Floor(Math.Log10(Math.Abs((double)self)) + 1);
}

public static class ComparableExtensions
{
    public static bool IsBetween<T>(this T self, T min, T max, bool includeMin = true, bool includeMax = true) where T : IComparable<T>
    {
        // With the value equal to max, b is 0 and includeMax decides.
        var (a, b) = (self.CompareTo(min), self.CompareTo(max));
        return (includeMin ? a >= 0 : a > 0) && (includeMax ? b <= 0 : b < 0);
    }

    public static bool IsBetweenExclusive<T>(this T self, T min, T max) where T : IComparable<T> => self.IsBetween(min, max, false, false);
}
