using System.Buffers;
using System.Text;
using System.Text.Json;

namespace Brindlemoor.Game;

/// <summary>
/// Objects as JSON in the one form that stored entries and cloud copies share. Texts begin with a byte-order mark; reading
/// does without. One thread writes at a time; any number may read.
/// </summary>
public sealed class JsonSerializer : ISerializer
{
    const char Mark = '\uFEFF';

    readonly JsonObjectWriter _writer = new();

    public string Serialize<T>(T obj) => Encoding.UTF8.GetString(_writer.Write(obj, typeof(T)));

    public Func<string> Capture<T>(T obj)
    {
        var written = _writer.Write(obj, typeof(T));
        var (length, text) = (written.Length, ArrayPool<byte>.Shared.Rent(written.Length));
        written.CopyTo(text);
        return () =>
        {
            var made = Encoding.UTF8.GetString(text, 0, length);
            ArrayPool<byte>.Shared.Return(text);
            text = [];
            return made;
        };
    }

    /// <exception cref="JsonException">The text is no JSON.</exception>
    /// <exception cref="FormatException">The text doesn't fit the class.</exception>
    public T? Deserialize<T>(string data) => (T?)Deserialize(data, typeof(T));

    public object? Deserialize(string data, Type type)
    {
        using var document = Parse(data);
        return new JsonObjectReader().Read(document.RootElement, type);
    }

    public static JsonDocument Parse(string data) => JsonDocument.Parse(data.AsMemory(data.StartsWith(Mark) ? 1 : 0));
}
