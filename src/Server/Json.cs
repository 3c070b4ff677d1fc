/*
 * Turns results into JSON replies and reads the JSON body of a question. Json writes members in
 * the order given, choosing the form by the runtime type of each value, and its replies have
 * status 200. Fields wraps one JSON object; its getters go through Find, which treats a missing
 * key and a null alike and throws a Refusal for a value of another kind. A body that can't be
 * parsed is no exception to the caller: Read gives null.
 */
using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brindlemoor.Server;

/// <summary>Writes replies. Numbers with a fraction keep their point, moments are ISO 8601.</summary>
static class Json
{
    /// <summary>
    /// The relaxed encoder leaves é, &lt; and &amp; as they are, so a reply has to be escaped
    /// before it is put into HTML.
    /// </summary>
    static readonly JsonWriterOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static Reply Object(params ReadOnlySpan<(string Key, object? Value)> members)
    {
        var buffer = new ArrayBufferWriter<byte>();
        // The writer holds bytes back until it is disposed, so the buffer is complete only after
        // this using ends.
        using (var json = new Utf8JsonWriter(buffer, Options)) Write(json, members);
        return new Reply(200, buffer.WrittenSpan.ToArray());
    }

    public static Reply List(IEnumerable<(string Key, object? Value)[]> items)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(buffer, Options))
        {
            json.WriteStartArray();
            foreach (var item in items) Write(json, item);
            json.WriteEndArray();
        }
        return new Reply(200, buffer.WrittenSpan.ToArray());
    }

    static void Write(Utf8JsonWriter json, ReadOnlySpan<(string Key, object? Value)> members)
    {
        json.WriteStartObject();
        foreach (var (key, value) in members)
        {
            json.WritePropertyName(key);
            switch (value)
            {
                case null: json.WriteNullValue(); break;
                case bool flag: json.WriteBooleanValue(flag); break;
                case int number: json.WriteNumberValue(number); break;
                case long number: json.WriteNumberValue(number); break;
                // JSON has no NaN or infinity and the writer throws on them, so they go out as 0.
                case double number: json.WriteNumberValue(double.IsFinite(number) ? number : 0); break;
                case DateTime moment: json.WriteStringValue(moment); break;
                // A type without a case above, such as decimal, goes out as quoted text, not as a
                // number.
                default: json.WriteStringValue(value.ToString()); break;
            }
        }
        json.WriteEndObject();
    }
}

/// <summary>
/// What a question says. What is missing has its default, as the game leaves that out; what is of another kind, or longer
/// than it may be, ends the question.
/// </summary>
sealed class Fields
{
    const int MostLetters = 256;

    readonly JsonElement _root;

    Fields(JsonElement root) => _root = root;

    /// <summary>None if it isn't an object.</summary>
    public static Fields? Read(byte[] body)
    {
        if (body.Length == 0) return null;
        try
        {
            using var document = JsonDocument.Parse(body);
            // Disposing the document gives its memory back; the clone stays readable without it.
            return Of(document.RootElement.Clone());
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static Fields? Of(JsonElement root) => root.ValueKind == JsonValueKind.Object ? new Fields(root) : null;

    public string Text(string key, int most = MostLetters)
    {
        if (Find(key, JsonValueKind.String) is not { } value) return "";
        string text;
        try
        {
            text = value.GetString()!;
        }
        catch (InvalidOperationException)
        {
            // Half a letter.
            throw new Refusal(Refusal.Unreadable);
        }
        // Length counts UTF-16 units, so an emoji made of two takes two of the limit. A text of
        // exactly the limit passes.
        return text.Length <= most && !text.Contains('\0') ? text : throw new Refusal(Refusal.Unreadable);
    }

    /// <summary>
    /// 1.5 and 3000000000 are numbers but no int, and are refused rather than rounded or cut.
    /// </summary>
    public int Int(string key) => Find(key, JsonValueKind.Number) is not { } value ? 0 : value.TryGetInt32(out var number) ? number : throw new Refusal(Refusal.Unreadable);

    public double Double(string key) =>
        Find(key, JsonValueKind.Number) is not { } value ? 0 : value.TryGetDouble(out var number) && double.IsFinite(number) ? number : throw new Refusal(Refusal.Unreadable);

    public bool Bool(string key) => Find(key, JsonValueKind.True, JsonValueKind.False) is { ValueKind: JsonValueKind.True };

    public IReadOnlyList<Fields> List(string key, int most)
    {
        if (Find(key, JsonValueKind.Array) is not { } list) return [];
        // The length is checked before any item is wrapped. One item that isn't an object refuses
        // the whole list.
        return list.GetArrayLength() <= most ? [.. list.EnumerateArray().Select(item => Of(item) ?? throw new Refusal(Refusal.Unreadable))] : throw new Refusal(Refusal.Unreadable);
    }

    JsonElement? Find(string key, params ReadOnlySpan<JsonValueKind> kinds)
    {
        if (!_root.TryGetProperty(key, out var value) || value.ValueKind == JsonValueKind.Null) return null;
        return kinds.Contains(value.ValueKind) ? value : throw new Refusal(Refusal.Unreadable);
    }
}
