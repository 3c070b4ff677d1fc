/*
 * Turns requests into UTF-8 JSON and fills answers from JSON, both by reflection. Write runs
 * through Object and Value, which call each other for nested records; Fill, ReadItem and ReadList
 * parse the text and let Member.Set convert each value. Both directions share MembersOf, whose
 * result is cached in Known for each type. Text that is no JSON, has the wrong shape or holds an
 * unfit value ends in a FormatException.
 */
using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Brindlemoor.Game;

/// <summary>Marks what an answer must have.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NeededAttribute : Attribute;

/// <summary>
/// JSON as the game server speaks it: names as they are declared, nothing that has its default, whole fractions with a point,
/// letters of all scripts as they are.
/// </summary>
static class WebJson
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
    /// <summary>The library would also replace every emoji.</summary>
    [OutlivesRuns("Letters don't change.")]
    static readonly SearchValues<char> Escaped = SearchValues.Create([.. Enumerable.Range(0, 32).Select(code => (char)code), '"', '\\']);

    [OutlivesRuns("Classes don't change.")]
    static readonly ConcurrentDictionary<Type, Member[]> Known = new();

    public static byte[] Write(object record)
    {
        var text = new StringBuilder();
        Object(text, record);
        return Encoding.UTF8.GetBytes(text.ToString());
    }

    /// <summary>Reads keys by exactly the names of the properties. What is missing keeps its value, unless it is needed.</summary>
    public static void Fill(object target, string text)
    {
        // Keys that no member asks for are ignored. Members are set one after another, so a
        // failure leaves the earlier ones changed.
        using var document = Parse(text, JsonValueKind.Object);
        foreach (var member in MembersOf(target.GetType()))
            if (document.RootElement.TryGetProperty(member.Name, out var value)) member.Set(target, value);
            else if (member.IsNeeded) throw new FormatException($"{member.Name} is missing");
    }

    public static T ReadItem<T>(string text) where T : new()
    {
        using var document = Parse(text, JsonValueKind.Object);
        // The object travels as object so that a struct is filled inside its box; the cast then
        // takes out the filled one.
        return (T)Item(document.RootElement, new T());
    }

    public static List<T> ReadList<T>(string text) where T : new()
    {
        using var document = Parse(text, JsonValueKind.Array);
        // The spread reads all items at once, before the document that they point into is
        // disposed.
        return [.. document.RootElement.EnumerateArray().Select(item => (T)Item(item, new T()))];
    }

    static object Item(JsonElement from, object made)
    {
        // Unlike Fill, this goes by the keys of the text, ignores case and doesn't ask for what is
        // needed. Of a repeated key the last value stays.
        if (from.ValueKind != JsonValueKind.Object) throw new FormatException($"{from.ValueKind} is no {made.GetType().Name}");
        var members = MembersOf(made.GetType());
        foreach (var entry in from.EnumerateObject())
            if (Array.Find(members, member => member.Name.Equals(entry.Name, StringComparison.OrdinalIgnoreCase)) is { } member) member.Set(made, entry.Value);
        return made;
    }

    static JsonDocument Parse(string text, JsonValueKind kind)
    {
        JsonDocument document;
        try
        {
            document = JsonDocument.Parse(text);
        }
        catch (JsonException error)
        {
            throw new FormatException("The answer is no JSON.", error);
        }
        // From here the caller owns the document and must dispose it; one of the wrong kind is
        // disposed here.
        if (document.RootElement.ValueKind == kind) return document;
        document.Dispose();
        throw new FormatException($"The answer is no {kind}.");
    }

    static void Object(StringBuilder text, object record)
    {
        text.Append('{');
        var isFirst = true;
        foreach (var member in MembersOf(record.GetType()))
        {
            // Null, zero, false and an enum's zero are left out, but empty texts and empty lists
            // are not: Level 0, Name "" and Score 2.0 give {"Name":"","Score":2.0}.
            if (member.Get(record) is not { } value || value is double and 0 or int and 0 or long and 0 or false || value is Enum && Convert.ToInt32(value) == 0) continue;
            if (!isFirst) text.Append(',');
            isFirst = false;
            Text(text, member.Name);
            text.Append(':');
            Value(text, value);
        }
        text.Append('}');
    }

    static void Value(StringBuilder text, object value)
    {
        switch (value)
        {
            // Must stand before IEnumerable, since a string is also a sequence of characters.
            case string words: Text(text, words); break;
            case true: text.Append("true"); break;
            case Enum member: text.Append(Convert.ToInt32(member)); break;
            case int or long: text.Append(CultureInfo.InvariantCulture, $"{value}"); break;
            // JSON has no NaN or infinity, so these go out as 0.0.
            case double number: Number(text, double.IsFinite(number) ? number : 0); break;
            // F drops trailing zeros, and the point with them; K adds Z for UTC, the offset for
            // local time and nothing for an unspecified kind.
            case DateTime moment: Text(text, moment.ToString("yyyy'-'MM'-'dd'T'HH':'mm':'ss.FFFFFFFK", CultureInfo.InvariantCulture)); break;
            case IEnumerable list:
                text.Append('[');
                var isFirst = true;
                foreach (var item in list)
                {
                    if (!isFirst) text.Append(',');
                    isFirst = false;
                    // Items go straight to Object, so a list may hold only records, no texts,
                    // numbers or nulls.
                    Object(text, item!);
                }
                text.Append(']');
                break;
            default: Object(text, value); break;
        }
    }

    static void Number(StringBuilder text, double number)
    {
        var digits = number.ToString("R", CultureInfo.InvariantCulture);
        text.Append(digits);
        // 2 becomes 2.0, while 0.5 and 1E+20 already show that they are fractions and stay.
        if (!digits.AsSpan().ContainsAny('.', 'E')) text.Append(".0");
    }

    static void Text(StringBuilder text, ReadOnlySpan<char> words)
    {
        text.Append('"');
        for (int next; (next = words.IndexOfAny(Escaped)) >= 0; words = words[(next + 1)..])
        {
            text.Append(words[..next]);
            if (words[next] < ' ') text.Append(CultureInfo.InvariantCulture, $"\\u{(int)words[next]:x4}");
            else text.Append('\\').Append(words[next]);
        }
        text.Append(words).Append('"');
    }

    /// <summary>What a class and those between it and the transport declare, in that order.</summary>
    static Member[] MembersOf(Type type) => Known.GetOrAdd(type, static type => [.. Chain(type).SelectMany(part =>
        part.GetProperties(Own).Where(property => property.GetIndexParameters().Length == 0 && property.CanRead).Select(property => new Member(property, property.PropertyType))
            .Concat(part.GetFields(Own).Select(field => new Member(field, field.FieldType))).OrderBy(member => member.Order))]);

    /// <summary>
    /// Base classes come first: for C : B : WebRequest&lt;T&gt; it gives B, C. Stopping at the
    /// transport classes keeps Url, ApiKey and the like out of the JSON, and Body too, whose getter
    /// calls Write and would never end.
    /// </summary>
    static IEnumerable<Type> Chain(Type type)
    {
        if (type == typeof(object) || type == typeof(WebResponse) || type == typeof(KeyResponse) || type.IsGenericType && type.GetGenericTypeDefinition() == typeof(WebRequest<>)) return [];
        return Chain(type.BaseType!).Append(type);
    }

    sealed class Member(MemberInfo info, Type type)
    {
        public string Name => info.Name;
        /// <summary>
        /// The low 24 bits of a token are the row in its metadata table; the high byte tells fields
        /// from properties and would otherwise separate them. On equal rows the property comes
        /// first, as the sort is stable.
        /// </summary>
        public int Order => info.MetadataToken & 0xFFFFFF;
        public bool IsNeeded { get; } = info.IsDefined(typeof(NeededAttribute));

        public object? Get(object from) => info is PropertyInfo property ? property.GetValue(from) : ((FieldInfo)info).GetValue(from);

        public void Set(object target, JsonElement value)
        {
            // Private and init setters count as writable; a property without a setter is passed
            // over and its value not even read.
            if (info is FieldInfo field) field.SetValue(target, Read(value));
            else if (info is PropertyInfo { CanWrite: true } property) property.SetValue(target, Read(value));
        }

        object? Read(JsonElement value)
        {
            try
            {
                // Nothing is an empty text: no reader of it has to ask twice.
                if (type == typeof(string)) return value.ToString();
                // A number may come as a text.
                var number = value.ValueKind == JsonValueKind.String ? value.GetString()! : value.GetRawText();
                if (type == typeof(double))
                    return double.Parse(number, NumberStyles.Float, CultureInfo.InvariantCulture) is var read && double.IsFinite(read)
                        ? read : throw new FormatException("no number");
                // Going through double lets "3.0" pass as 3 and cuts 3.9 to 3; checked refuses
                // 3000000000 instead of wrapping it.
                if (type == typeof(int)) return checked((int)double.Parse(number, NumberStyles.Float, CultureInfo.InvariantCulture));
                if (type == typeof(bool)) return value.GetBoolean();
                if (type == typeof(DateTime)) return DateTime.Parse(value.GetString()!, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
                // Enums, longs, lists and nested records can be written but not read, so an
                // answer's class must do without them.
                throw new FormatException($"{type.Name} never comes");
            }
            catch (Exception error) when (error is InvalidOperationException or OverflowException or FormatException or ArgumentException)
            {
                // Gives the different failures one type and names the member: "x" for an int Level
                // says "Level is no Int32".
                throw new FormatException($"{Name} is no {type.Name}", error);
            }
        }
    }
}
