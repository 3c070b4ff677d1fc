/*
 * Turns an object graph into JSON text by walking it recursively: Value picks the form by runtime
 * type and hands collections and objects to List, Map and Object, which call it again for what
 * they hold. An object met a second time becomes a "$ref", and the "$id" it points to is put into
 * the finished bytes at the end, since only then is it known which objects need one. Buffer,
 * positions and ids are never reset, so an instance serves for a single Write.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brindlemoor.Game;

/// <summary>Writes one object with everything it holds.</summary>
sealed class JsonObjectWriter
{
    static readonly JsonWriterOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly ArrayBufferWriter<byte> _buffer = new(4096);
    readonly Utf8JsonWriter _out;
    /// <summary>Where each object begins, to name it should it come again.</summary>
    readonly Dictionary<object, int> _starts = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// Ids by the byte position of their object. WithIds copies the text from front to back and so
    /// needs them sorted by position, not by number.
    /// </summary>
    readonly SortedDictionary<int, string> _ids = [];

    public JsonObjectWriter() => _out = new Utf8JsonWriter(_buffer, Options);

    public string Write(object? value, Type written)
    {
        Value(value, written);
        _out.Flush();
        // The flush above must come first, as the span holds only what the writer has committed to
        // the buffer.
        return _ids.Count == 0 ? Encoding.UTF8.GetString(_buffer.WrittenSpan) : WithIds();
    }

    /// <summary>A number that can't be missed as one with a fraction: 1 is 1.0.</summary>
    public static string Number(double value) => WithPoint(value switch
    {
        double.PositiveInfinity => BaseLootData.Most,
        double.NegativeInfinity => -BaseLootData.Most,
        double.NaN => 0,
        _ => value,
    }, "R");

    static string WithPoint(double value, string format)
    {
        var text = value.ToString(format, CultureInfo.InvariantCulture);
        // An exponent marks a fraction type as well, so 1E+20 stays as it is, while 1 becomes 1.0.
        return text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0";
    }

    void Value(object? value, Type written)
    {
        switch (value)
        {
            case null: _out.WriteNullValue(); break;
            // Order matters in this switch: a string is also an IEnumerable, and so is a map, so
            // both must be caught before the list case.
            case string text: _out.WriteStringValue(text); break;
            case bool flag: _out.WriteBooleanValue(flag); break;
            case Enum member: _out.WriteStringValue(member.ToString().Replace(", ", ",")); break;
            case int number: _out.WriteNumberValue(number); break;
            case long number: _out.WriteNumberValue(number); break;
            case double number: _out.WriteRawValue(Number(number), true); break;
            // Seven digits keep a float short: 0.1f widened to double would otherwise come out as
            // 0.10000000149011612. Raw writing is needed because WriteNumberValue would drop the
            // ".0".
            case float number when float.IsFinite(number): _out.WriteRawValue(WithPoint(number, "G7"), true); break;
            case float number: _out.WriteRawValue(Number(number), true); break;
            case DateTime time: _out.WriteStringValue(time.ToString("O", CultureInfo.InvariantCulture)); break;
            case IDictionary map: Map(map); break;
            case IEnumerable list: List(list, ItemType(list.GetType())); break;
            default: Object(value, written); break;
        }
    }

    void List(IEnumerable list, Type item)
    {
        _out.WriteStartArray();
        foreach (var value in list) Value(value, item);
        _out.WriteEndArray();
    }

    void Map(IDictionary map)
    {
        var types = map.GetType().GetGenericArguments();
        // Only names can be JSON property names here. Other keys give an array of pairs: 5 to 2
        // becomes [{"Key":5,"Value":2}].
        var isNamed = types[0] == typeof(string) || types[0].IsEnum;
        if (isNamed) _out.WriteStartObject();
        else _out.WriteStartArray();
        foreach (DictionaryEntry entry in map)
        {
            if (isNamed) _out.WritePropertyName(entry.Key.ToString()!);
            else
            {
                _out.WriteStartObject();
                _out.WritePropertyName("Key");
                Value(entry.Key, types[0]);
                _out.WritePropertyName("Value");
            }
            Value(entry.Value, types[1]);
            if (!isNamed) _out.WriteEndObject();
        }
        if (isNamed) _out.WriteEndObject();
        else _out.WriteEndArray();
    }

    void Object(object value, Type written)
    {
        var type = value.GetType();
        _out.WriteStartObject();
        // Entered before its members are walked, so a cycle ends in a "$ref" instead of running
        // on. Structs are left out, as each boxing makes a new reference.
        if (!type.IsValueType && !_starts.TryAdd(value, Here))
        {
            var start = _starts[value];
            if (!_ids.TryGetValue(start, out var id)) _ids[start] = id = (_ids.Count + 1).ToString(CultureInfo.InvariantCulture);
            _out.WriteString("$ref", id);
        }
        else
        {
            // The class is named only where the declared type doesn't tell it, as for a derived
            // object in a list of its base.
            if (type != written) _out.WriteString("$type", StoredClass.NameOf(type));
            foreach (var (name, field) in StoredClass.Of(type).Members)
            {
                _out.WritePropertyName(name);
                Value(field.GetValue(value), field.FieldType);
            }
        }
        _out.WriteEndObject();
    }

    /// <summary>
    /// Bytes written so far, flushed or not. Object asks right after the opening brace, so the
    /// position is where the first member would begin.
    /// </summary>
    int Here => (int)_out.BytesCommitted + _out.BytesPending;

    /// <summary>The text with names put into the objects that others refer to.</summary>
    string WithIds()
    {
        var bytes = _buffer.WrittenSpan;
        var text = new StringBuilder();
        var from = 0;
        foreach (var (start, id) in _ids)
        {
            text.Append(Encoding.UTF8.GetString(bytes[from..start])).Append($"\"$id\":\"{id}\"");
            // An object without members needs no comma: {} becomes {"$id":"1"}.
            if (bytes[start] != '}') text.Append(',');
            from = start;
        }
        return text.Append(Encoding.UTF8.GetString(bytes[from..])).ToString();
    }

    /// <summary>
    /// For a list that is neither an array nor generic the item type is object, so the objects in
    /// it carry their "$type".
    /// </summary>
    static Type ItemType(Type list) => list.GetElementType() ?? (list.IsGenericType ? list.GetGenericArguments()[0] : typeof(object));
}
