namespace Brindlemoor.Game;

/// <summary>An item that says how likely it is to be picked.</summary>
public interface IWeightable
{
    float Weight { get; }
}

/// <summary>The game's dice and its way of writing large amounts.</summary>
public static class MathExtension
{
    /// <summary>Amounts stop here, far below what a number can't hold.</summary>
    public const double MostAmount = 1e308;

    static readonly string[] Scores =
        ["", "k", "M", "B", "T", .. from a in "abcd" from b in "abcdefghijklmnopqrstuvwxyz" select $"{a}{b}"];

    static uint Step(uint x)
    {
        x ^= x << 13;
        x ^= x >> 17;
        return x ^ (x << 5);
    }

    /// <summary>A fresh draw of 32 bits, never 0.</summary>
    public static uint Random() => Step((uint)Math.Min(uint.MaxValue, (ulong)(RandomSource.Share() * 4294967296f + 1)));

    /// <summary>Both ends included.</summary>
    public static int Random(int from, int to) => from + (int)((ulong)Random() * (uint)(to - from + 1) >> 32);

    /// <summary>Without the upper end.</summary>
    public static float Random(float from, float to) => (to - from) * Unit() + from;

    /// <summary>Without the upper end.</summary>
    public static double Random(double from, double to)
    {
        var first = Random();
        var bits = 0x3ff0000000000000UL | ((ulong)first << 20 ^ Step(first));
        return (to - from) * (BitConverter.UInt64BitsToDouble(bits) - 1) + from;
    }

    public static int RandomTo(int from, int to) => Random(from, to);
    public static float RandomTo(float from, float to) => Random(from, to);
    public static double RandomTo(double from, double to) => Random(from, to);
    public static float Random(this Vector2 range) => Random(range.X, range.Y);

    public static bool RandomBool() => Random() < 0x80000000;

    /// <summary>Whether a chance of that share hits.</summary>
    public static bool RandomInRange(float chance) => chance >= Unit();
    public static bool RandomInRange(double chance) => chance >= Unit();
    public static bool RandomOutRange(float chance) => !RandomInRange(chance);
    public static bool RandomOutRange(double chance) => !RandomInRange(chance);

    public static IReadOnlyList<float> ToRateArray(IReadOnlyList<float> weights)
    {
        if (weights.Count < 2) return weights;
        var sums = new float[weights.Count];
        var sum = 0f;
        for (var i = 0; i < sums.Length; i++) sums[i] = sum += weights[i];
        return sums;
    }

    public static IReadOnlyList<int> ToRateArray(IReadOnlyList<int> weights)
    {
        if (weights.Count < 2) return weights;
        var sums = new int[weights.Count];
        var sum = 0;
        for (var i = 0; i < sums.Length; i++) sums[i] = sum += weights[i];
        return sums;
    }

    /// <summary>An index drawn from running sums; -1 when there are none.</summary>
    public static int RandomIndexRateArray(IReadOnlyList<float>? sums)
    {
        if (sums is null || sums.Count == 0) return -1;
        var draw = Random(0f, sums[^1]);
        for (var i = 0; i < sums.Count; i++)
            if (draw <= sums[i]) return i;
        return 0;
    }

    /// <summary>The same with whole weights. The draw begins at 1, so that the first entry has no more than its weight.</summary>
    public static int RandomIndexRateArray(IReadOnlyList<int>? sums)
    {
        if (sums is null || sums.Count == 0) return -1;
        if (sums[^1] <= 0) return 0;
        var draw = Random(1, sums[^1]);
        for (var i = 0; i < sums.Count; i++)
            if (draw <= sums[i]) return i;
        return 0;
    }

    public static int RandomIndexRate(IReadOnlyList<float> weights) => RandomIndexRateArray(ToRateArray(weights));
    public static int RandomIndexRate(IReadOnlyList<int> weights) => RandomIndexRateArray(ToRateArray(weights));

    /// <summary>An index drawn by the items' own weights; items without weight are never drawn.</summary>
    public static int RandomWeighted<T>(IReadOnlyList<T> items) where T : IWeightable
    {
        var draw = RandomSource.Share() * items.Sum(static i => i.Weight);
        var sum = 0f;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i].Weight <= 0) continue;
            sum += items[i].Weight;
            if (draw <= sum) return i;
        }
        return 0;
    }

    public static int RandomIndex<T>(this IReadOnlyCollection<T> items) => items.Count == 0 ? 0 : Random(0, items.Count - 1);

    /// <summary>One of the items, or the type's default when there is none.</summary>
    public static T? Random<T>(this IEnumerable<T>? items)
    {
        if (items is null) return default;
        var list = items as IReadOnlyList<T> ?? [.. items];
        return list.Count == 0 ? default : list[list.RandomIndex()];
    }

    public static void Shuffle<T>(this IList<T>? list)
    {
        for (var i = 0; i < (list?.Count ?? 0) - 1; i++) list!.Swap(i, Random(i, list!.Count - 1));
    }

    public static void Swap<T>(this IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);

    public static float ToFloat(this double value) => (float)Math.Min(value, float.MaxValue);
    /// <summary>The nearest whole number, halves to the even one.</summary>
    public static int ToInt(this double value) => (int)Math.Clamp(Math.Round(value), int.MinValue, int.MaxValue);
    public static double ToDouble(this double value) => Math.Min(value, MostAmount);

    /// <summary>A whole number below 10000, else as <see cref="Show(double)"/>.</summary>
    public static string ShowInt(this double value) => value < 10000 ? ((int)value).ToString() : Show(value);

    /// <summary>An amount as players read it: 3.14, 150, 12.3k, 1.2M, 15aa.</summary>
    public static string Show(this double value)
    {
        if (!double.IsFinite(value)) return double.IsNaN(value) ? "0" : value > 0 ? "∞" : "-∞";
        var sign = value < 0 ? "-" : "";
        value = Math.Abs(value);
        if (value < 10) return sign + Math.Round(value, 2, MidpointRounding.AwayFromZero).ToString("0.##");
        if (value < 100) return sign + Math.Round(value, 1, MidpointRounding.AwayFromZero).ToString("0.#");
        if (value < 10000) return sign + (int)value;
        var n = 0;
        while (value >= 1000 && n < Scores.Length - 1)
        {
            value = Math.Floor(value / 100) / 10;
            n++;
        }
        var whole = value > (Scores[n].Length == 1 ? 100 : 10);
        return sign + (whole ? Math.Floor(value).ToString("0") : value.ToString("F1")) + Scores[n];
    }

    /// <summary>The same for what comes in pieces: from 10 on nobody wants to read of a half.</summary>
    public static string ShowCount(this double value) => Math.Abs(value) is >= 10 and < 100 ? Math.Truncate(value).ToString("0") : Show(value);

    /// <summary>A part of a whole, both exact enough that nobody takes the one for the other: 1.24M of 1.27M.</summary>
    public static (string Part, string Whole) ShowOf(this double part, double whole)
    {
        // Of seven whole things nobody has five and a bit.
        var (shown, all) = ((whole >= 10 || whole == Math.Floor(whole) ? Math.Floor(part) : part).ShowCount(), whole.ShowCount());
        if (part >= whole || shown != all || !double.IsFinite(whole)) return (shown, all);
        // What is missing is less than a piece.
        if (whole < 10000) return (shown, Math.Ceiling(whole).ToString("0"));
        var n = Math.Min((int)(Math.Log10(whole) / 3), Scores.Length - 1);
        string Exact(double value, int digits) => $"{Math.Floor(value / Math.Pow(1000, n) * digits) / digits:0.###}{Scores[n]}";
        // As short as can be: they stand in narrow places.
        for (var digits = 10; shown == all && digits <= 1000; digits *= 10) (shown, all) = (Exact(part, digits), Exact(whole, digits));
        return (shown, all);
    }

    public static string Show(this int value) => Show((double)value);
    public static string Show(this float value) => Show((double)value);

    static float Unit() => BitConverter.UInt32BitsToSingle(0x3f800000 | Random() >> 9) - 1;
}
