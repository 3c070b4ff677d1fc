/*
 * Turns the text of one cell into a value. The methods have the shape of CellParser, so a column
 * can call one for each row, and TableMeta.Read makes a fault of each false. Vectors and lists cut
 * the cell up and give the pieces to the simple parsers, whose rules hold there too.
 */
using System.Globalization;
using System.Numerics;

namespace Brindlemoor.Game;

/// <summary>
/// How the cells of the tables are written: numbers with a point, vectors with ';' between their parts, lists with '|'
/// between their entries.
/// </summary>
static class Cells
{
    public static bool Text(ReadOnlySpan<char> cell, out string value)
    {
        value = SharedTexts.Get(cell);
        return true;
    }

    /// <summary>The name of a row. Hardly another one has it, so sharing it would only drive out texts that come again.</summary>
    public static bool Name(ReadOnlySpan<char> cell, out string value)
    {
        value = cell.ToString();
        return true;
    }

    /// <summary>
    /// A sign is allowed, but no spaces or points; a number too large for an int is refused.
    /// </summary>
    public static bool Int(ReadOnlySpan<char> cell, out int value)
    {
        value = 0;
        return cell.IsEmpty || int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);
    }

    public static bool Float(ReadOnlySpan<char> cell, out float value)
    {
        value = 0;
        // A number too large, such as 1e99, may parse as infinity, so only finite values pass.
        return cell.IsEmpty || float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);
    }

    public static bool Double(ReadOnlySpan<char> cell, out double value)
    {
        value = 0;
        return cell.IsEmpty || double.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && double.IsFinite(value);
    }

    public static bool Bool(ReadOnlySpan<char> cell, out bool value)
    {
        // Only these lower-case spellings count: "True" or "1" is refused.
        value = cell is "true";
        return value || cell is "" or "false";
    }

    public static bool Vec2(ReadOnlySpan<char> cell, out Vector2 value)
    {
        var read = Parts(cell, 2, out var parts);
        value = parts.AsVector2();
        return read;
    }

    public static bool Vec3(ReadOnlySpan<char> cell, out Vector3 value)
    {
        var read = Parts(cell, 3, out var parts);
        value = parts.AsVector3();
        return read;
    }

    /// <summary>
    /// Needs exactly count parts, unless the whole cell is empty. For 3, "1;;2" gives (1, 0, 2), as
    /// an empty part is 0, while "1;2" fails at the end and "1;2;3;4" at its fourth part.
    /// </summary>
    static bool Parts(ReadOnlySpan<char> cell, int count, out Vector4 value)
    {
        value = default;
        if (cell.IsEmpty) return true;
        var index = 0;
        foreach (var part in cell.Split(';'))
        {
            if (index == count || !Float(cell[part], out var number)) return false;
            value[index++] = number;
        }
        return index == count;
    }

    public static bool Texts(ReadOnlySpan<char> cell, out string[] value) => List(cell, Text, out value);
    public static bool Ints(ReadOnlySpan<char> cell, out int[] value) => List(cell, Int, out value);
    public static bool Floats(ReadOnlySpan<char> cell, out float[] value) => List(cell, Float, out value);

    static bool List<T>(ReadOnlySpan<char> cell, CellParser<T> parse, out T[] value)
    {
        // One entry more than there are bars: "4||6" read as Ints gives 4, 0, 6.
        value = cell.IsEmpty ? [] : new T[cell.Count('|') + 1];
        // Splitting an empty cell still yields one empty entry; the check against the length keeps
        // it out of the empty array.
        var index = 0;
        foreach (var entry in cell.Split('|'))
            if (index < value.Length && !parse(cell[entry], out value[index++])) return false;
        return true;
    }
}
