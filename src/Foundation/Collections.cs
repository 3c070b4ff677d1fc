/*
 * Extends arrays, lists and plain sequences with searching, editing, mixing and picking of
 * extremes. For arrays, Append, Remove, RemoveAt, Copy and Sub leave the input alone and hand back
 * a result to be stored, while Fill, Clear, Swap, Reverse and Shuffle work in place. The list
 * methods that edit do so in place as well. Max and Min of both kinds meet in Best, and random
 * picks and shuffles draw from Rand.
 */
namespace Brindlemoor.Foundation;

// Elements are compared by their own equality and order; of equal ones the first counts.

public static class ArrayExtensions
{
    public static T[] Append<T>(this T[] array, T item) => [.. array, item];
    public static T[] Append<T>(this T[] array, T[] items) => [.. array, .. items];
    public static bool Contains<T>(this T[] array, T element) => array.IndexOf(element) >= 0;
    public static int IndexOf<T>(this T[] array, T value) => Array.IndexOf(array, value);
    public static int IndexOf<T>(this T[] array, Predicate<T> condition) => Array.FindIndex(array, condition);
    /// <summary>
    /// A value that isn't found still yields a copy, so the caller may change the result without
    /// touching the input.
    /// </summary>
    public static T[] Remove<T>(this T[] array, T value) => array.IndexOf(value) is >= 0 and var index ? array.RemoveAt(index) : array.Copy();
    /// <summary>
    /// As uint a negative index becomes a huge number, so one comparison rejects both ends.
    /// </summary>
    public static T[] RemoveAt<T>(this T[] array, int index) =>
        (uint)index < (uint)array.Length ? [.. array[..index], .. array[(index + 1)..]] : throw new ArgumentOutOfRangeException(nameof(index));
    public static T[] Copy<T>(this T[] array) => [.. array];
    public static T[] Sub<T>(this T[] array, int offset, int length) => array.AsSpan(offset, length).ToArray();

    public static T[] Fill<T>(this T[] array, T value)
    {
        Array.Fill(array, value);
        return array;
    }

    /// <summary>
    /// The filler gets the index: three slots with i =&gt; i * 2 become 0, 2, 4. The same array is
    /// returned for chaining.
    /// </summary>
    public static T[] Fill<T>(this T[] array, Func<int, T> filler)
    {
        for (var i = 0; i < array.Length; i++) array[i] = filler(i);
        return array;
    }

    public static T? Random<T>(this T[] array) => array.Length == 0 ? default : array[Rand.Range(0, array.Length)];
    public static void Clear<T>(this T[] array) => Array.Clear(array);
    public static void Clear<T>(this T[] array, int index, int count) => Array.Clear(array, index, count);
    public static void Swap<T>(this T[] array, int i, int j) => (array[i], array[j]) = (array[j], array[i]);
    public static void Reverse<T>(this T[] array) => Array.Reverse(array);
    /// <summary>Up to, not including, the last index.</summary>
    public static void Reverse<T>(this T[] array, int from, int to) => Array.Reverse(array, from, Math.Max(0, to - from));

    /// <summary>Every element leaves its place.</summary>
    public static void Shuffle<T>(this T[] array) => array.Shuffle(0, array.Length);

    /// <summary>
    /// Each draw must fall before the slot being filled, which is what moves every element on.
    /// Three elements can thus end in two of their six orders. Fewer than two stay put.
    /// </summary>
    public static void Shuffle<T>(this T[] array, int index, int count)
    {
        for (var c = count; c >= 2; c--) array.Swap(index + c - 1, index + Rand.Range(0, c - 1));
    }

    public static int Sum(this int[] array)
    {
        var sum = 0;
        foreach (var value in array) sum += value;
        return sum;
    }

    public static float Sum(this float[] array)
    {
        var sum = 0f;
        foreach (var value in array) sum += value;
        return sum;
    }

    /// <summary>
    /// Null or empty gives default, which for int is 0 and looks like a real 0.
    /// </summary>
    public static T? Max<T>(this T[]? array) where T : IComparable<T> => ((IReadOnlyList<T>?)array).Best(1);
    public static T? Min<T>(this T[]? array) where T : IComparable<T> => ((IReadOnlyList<T>?)array).Best(-1);

    /// <summary>
    /// A sign of -1 turns the comparison round, so one loop finds both extremes. In 3, 7, 7 with
    /// sign 1 the first 7 wins, since an equal one isn't greater.
    /// </summary>
    internal static T? Best<T>(this IReadOnlyList<T>? items, int sign) where T : IComparable<T>
    {
        if (items is null || items.Count == 0) return default;
        var best = items[0];
        foreach (var item in items)
            if (item.CompareTo(best) * sign > 0) best = item;
        return best;
    }
}

public static class ListExtensions
{
    /// <summary>
    /// An empty list has no valid index, so this fails where the array version gives default.
    /// </summary>
    public static T Random<T>(this IList<T> list) => list[Rand.Range(0, list.Count)];
    public static void Swap<T>(this IList<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);

    /// <summary>Takes out one element for each entry.</summary>
    public static void RemoveRange<T>(this IList<T> list, IEnumerable<T> entries)
    {
        // The entries must not be the list itself, because it changes during the walk.
        foreach (var entry in entries) list.Remove(entry);
    }

    public static void Reverse<T>(this IList<T> list) => list.Reverse(0, list.Count);

    /// <summary>
    /// The element at "to" stays: 1 to 4 turns a b c d e into a d c b e. On a variable of type
    /// List&lt;T&gt;, the class's own Reverse(index, count) is chosen instead.
    /// </summary>
    public static void Reverse<T>(this IList<T> list, int from, int to)
    {
        for (var last = to - 1; from < last; from++, last--) list.Swap(from, last);
    }

    /// <summary>Mixes the inside of a list. The ends move only when a draw hits them, and two elements stay as they are.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var p = list.Count - 2; p >= 1; p--) list.Swap(p, Rand.Range(0, list.Count));
    }

    public static T? Max<T>(this List<T>? list) where T : IComparable<T> => list.Best(1);
    public static T? Min<T>(this List<T>? list) where T : IComparable<T> => list.Best(-1);
}

public static class EnumerableExtensions
{
    /// <summary>
    /// Walks to the end, so a lazy sequence does its work and an endless one never returns.
    /// </summary>
    public static int Count(this System.Collections.IEnumerable sequence)
    {
        var count = 0;
        foreach (var _ in sequence) count++;
        return count;
    }
}
