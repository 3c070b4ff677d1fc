using System.Globalization;
using System.Runtime.CompilerServices;

namespace Brindlemoor.Game;

/// <summary>Reads the fields of table texts: names of members by exact case, numbers with a point.</summary>
public static class Read
{
    /// <summary>The member of that name; a number stands for its value. Anything else is a mistake of the data.</summary>
    public static T Member<T>(string text) where T : struct, Enum =>
        TryMember<T>(text, out var member) ? member : throw new FormatException($"\"{text}\" is no {typeof(T).Name}");

    public static bool TryMember<T>(string text, out T member) where T : struct, Enum
    {
        if (Members<T>.ByName.TryGetValue(text, out var value))
        {
            member = Unsafe.BitCast<int, T>(value);
            return true;
        }
        // The library would read "A, B" as flags.
        if (!text.Contains(',')) return Enum.TryParse(text, false, out member);
        member = default;
        return false;
    }

    public static int Int(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"\"{text}\" is no whole number");

    public static double Double(ReadOnlySpan<char> text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"\"{text}\" is no number");

    public static float Float(ReadOnlySpan<char> text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"\"{text}\" is no number");

    /// <summary>
    /// The library goes through all names each time, and the tables ask for a hundred thousand. Values are kept as numbers: a
    /// dictionary of each kind of member would be compiled anew at every start of the game.
    /// </summary>
    static class Members<T> where T : struct, Enum
    {
        [OutlivesRuns("Names don't change.")]
        public static readonly Dictionary<string, int> ByName = Read.ByName(typeof(T));
    }

    static Dictionary<string, int> ByName(Type type)
    {
        var (names, values) = (Enum.GetNames(type), (int[])Enum.GetValuesAsUnderlyingType(type));
        var all = new Dictionary<string, int>(names.Length);
        for (var i = 0; i < names.Length; i++) all.Add(names[i], values[i]);
        return all;
    }
}
