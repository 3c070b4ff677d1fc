/*
 * Keeps a remote value as plain text and converts it anew at each read, so a reader always gets
 * some value and no exception. KindOf takes the type from a default in JSON, Of makes the text,
 * and Is tells whether a text fits a given type.
 */
using System.Globalization;
using System.Text.Json;

namespace Brindlemoor.Game;

/// <summary>What a remote value is by its default, and must stay.</summary>
public enum ValueType
{
    Int = 0, Float = 1, String = 2, Boolean = 3, Json = 4,
}

/// <summary>A remote value, which everybody reads as needed. What is no number is 0.</summary>
public readonly record struct ConfigValue(string Text)
{
    public string String => Text ?? "";
    /// <summary>
    /// "true" counts as 1, "abc" and "1,000" as 0, since thousands separators aren't allowed.
    /// </summary>
    public double Double => double.TryParse(Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : Boolean ? 1 : 0;
    public float Float => (float)Double;
    /// <summary>
    /// The fraction is cut, not rounded: "2.9" gives 2.
    /// </summary>
    public int Int => (int)Double;
    public long Long => (long)Double;
    public bool Boolean => string.Equals(Text, "true", StringComparison.OrdinalIgnoreCase) || Text == "1";

    /// <summary>
    /// A number beyond the int range, or written as 1.0, counts as Float; null counts as String.
    /// </summary>
    public static ValueType KindOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Number => value.TryGetInt32(out _) ? ValueType.Int : ValueType.Float,
        JsonValueKind.True or JsonValueKind.False => ValueType.Boolean,
        JsonValueKind.Object or JsonValueKind.Array => ValueType.Json,
        _ => ValueType.String,
    };

    /// <summary>
    /// A JSON true becomes "True" here, which is why Boolean ignores case.
    /// </summary>
    public static ConfigValue Of(JsonElement value) => new(value.ToString());

    /// <summary>
    /// Int accepts "2.5" too, because reading cuts it. "NaN" parses as a double and is refused only
    /// by the finite check.
    /// </summary>
    public bool Is(ValueType kind) => kind switch
    {
        ValueType.Int or ValueType.Float => double.TryParse(Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number),
        ValueType.Boolean => bool.TryParse(Text, out _) || Text is "0" or "1",
        ValueType.Json => IsJson,
        _ => true,
    };

    bool IsJson
    {
        get
        {
            try
            {
                using var document = JsonDocument.Parse(String);
                // A bare 5 is valid JSON but no Json value here; empty text fails to parse and
                // ends in the catch.
                return document.RootElement.ValueKind is JsonValueKind.Object or JsonValueKind.Array;
            }
            catch (JsonException)
            {
                return false;
            }
        }
    }
}
