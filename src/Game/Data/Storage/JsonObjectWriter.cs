/*
 * Turns an object and all it holds into one UTF-8 JSON text. Write clears the shared state and
 * hands the root to Value, which picks a form by runtime type and is called again for what lists,
 * maps and objects hold. Object notes where each instance begins; one met again becomes a "$ref",
 * and WithIds then puts the matching "$id" into the finished text. Buffer, writer and tables are
 * shared, so only one Write may run at a time.
 */
using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Brindlemoor.Game;

/// <summary>
/// Writes objects with everything they hold, one after another. The game writes all the time, so the room for it is kept and
/// numbers make no texts.
/// </summary>
sealed class JsonObjectWriter
{
    static readonly JsonWriterOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static ReadOnlySpan<byte> Mark => "\uFEFF"u8;

    readonly ArrayBufferWriter<byte> _buffer = new(4096);
    readonly Utf8JsonWriter _out;
    /// <summary>Where each object begins, to name it should it come again.</summary>
    readonly Dictionary<object, int> _starts = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// Ids by the place of the object they name. Sorted, because WithIds copies from front to back,
    /// while ids are given in the order in which repeats turn up.
    /// </summary>
    readonly SortedDictionary<int, string> _ids = [];

    public JsonObjectWriter() => _out = new Utf8JsonWriter(_buffer, Options);

    /// <summary>The text in UTF-8, after a byte-order mark. It stands until the next one is written.</summary>
    public ReadOnlySpan<byte> Write(object? value, Type written)
    {
        _buffer.ResetWrittenCount();
        _buffer.Write(Mark);
        // Also drops what a failed write left pending. The mark went straight to the buffer, so
        // the writer doesn't count it.
        _out.Reset();
        _starts.Clear();
        _ids.Clear();
        Value(value, written);
        _out.Flush();
        return _ids.Count == 0 ? _buffer.WrittenSpan : Encoding.UTF8.GetBytes(WithIds());
    }

    /// <summary>A number that can't be missed as one with a fraction: 1 is 1.0.</summary>
    void Number(double value, ReadOnlySpan<char> format)
    {
        Span<byte> text = stackalloc byte[32];
        Finite(value).TryFormat(text, out var length, format, CultureInfo.InvariantCulture);
        // 5 gives "5" and becomes "5.0"; 0.5 and 1E+20 stay as they are.
        if (!text[..length].ContainsAny((byte)'.', (byte)'E'))
        {
            ".0"u8.CopyTo(text[length..]);
            length += 2;
        }
        // The writer doesn't check this text, so it must be valid JSON already; Finite has kept
        // out NaN and infinity, which JSON can't express.
        _out.WriteRawValue(text[..length], true);
    }

    static double Finite(double value) => value switch
    {
        double.PositiveInfinity => MathExtension.MostAmount,
        double.NegativeInfinity => -MathExtension.MostAmount,
        double.NaN => 0,
        _ => value,
    };

    void Moment(DateTime time)
    {
        // The longest "O" form: 27 characters for date and time, 6 for the offset of a local time.
        Span<char> text = stackalloc char[33];
        time.TryFormat(text, out var length, "O", CultureInfo.InvariantCulture);
        _out.WriteStringValue(text[..length]);
    }

    void Value(object? value, Type written)
    {
        switch (value)
        {
            case null: _out.WriteNullValue(); break;
            case string text: _out.WriteStringValue(text); break;
            case bool flag: _out.WriteBooleanValue(flag); break;
            case Enum member: _out.WriteStringValue(member.ToString().Replace(", ", ",")); break;
            case int number: _out.WriteNumberValue(number); break;
            case long number: _out.WriteNumberValue(number); break;
            case double number: Number(number, "R"); break;
            // Widened to double, 0.1f is 0.10000000149011612; seven digits bring back 0.1.
            case float number: Number(number, "G7"); break;
            case DateTime time: Moment(time); break;
            // These three come before IDictionary, which fits them too but would box keys and
            // values.
            case Dictionary<StatType, double> stats: Stats(stats); break;
            case Dictionary<StatType, int> stats: Stats(stats); break;
            case Dictionary<int, int> counts: Counts(counts); break;
            case IDictionary map: Map(map); break;
            case IList list: List(list); break;
            default: Object(value, written); break;
        }
    }

    void List(IList list)
    {
        var item = StoredClass.ItemsOf(list.GetType())[0];
        _out.WriteStartArray();
        for (var i = 0; i < list.Count; i++) Value(list[i], item);
        _out.WriteEndArray();
    }

    void Map(IDictionary map)
    {
        var types = StoredClass.ItemsOf(map.GetType());
        // JSON names are texts, so other keys make a list of pairs: 5 with "a" gives
        // [{"Key":5,"Value":"a"}]. Counts writes the same form.
        var isNamed = types[0] == typeof(string) || types[0].IsEnum;
        if (isNamed) _out.WriteStartObject();
        else _out.WriteStartArray();
        for (var entry = map.GetEnumerator(); entry.MoveNext();)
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

    /// <summary>The same without garbage: each villager has two of these, and people are written all the time.</summary>
    void Stats<T>(Dictionary<StatType, T> stats)
    {
        _out.WriteStartObject();
        foreach (var (stat, value) in stats)
        {
            _out.WritePropertyName(Enum.GetName(stat)!);
            if (value is double number) Number(number, "R");
            else if (value is int count) _out.WriteNumberValue(count);
        }
        _out.WriteEndObject();
    }

    /// <summary>Each building has the levels of its machines in such a one.</summary>
    void Counts(Dictionary<int, int> counts)
    {
        _out.WriteStartArray();
        foreach (var (key, count) in counts)
        {
            _out.WriteStartObject();
            _out.WriteNumber("Key", key);
            _out.WriteNumber("Value", count);
            _out.WriteEndObject();
        }
        _out.WriteEndArray();
    }

    void Object(object value, Type written)
    {
        var type = value.GetType();
        _out.WriteStartObject();
        // Noted before the members are written, so an object that leads back to itself ends in a
        // "$ref". Value types have no identity and are written out each time, as are lists and
        // maps.
        if (!type.IsValueType && !_starts.TryAdd(value, Here))
        {
            var start = _starts[value];
            if (!_ids.TryGetValue(start, out var id)) _ids[start] = id = (_ids.Count + 1).ToString(CultureInfo.InvariantCulture);
            _out.WriteString("$ref", id);
        }
        else
        {
            // Only an object of another class than the declared one needs its name.
            if (type != written) _out.WriteString("$type", StoredClass.NameOf(type));
            foreach (var member in StoredClass.Of(type).Members)
            {
                _out.WritePropertyName(member.Name);
                Member(value, member);
            }
        }
        _out.WriteEndObject();
    }

    void Member(object owner, StoredField member)
    {
        // Reader is null until a plain field's 200th read, and stays null for other types; Value
        // then writes the field. Both ways must give the same text, so keep the formats here and
        // there alike.
        switch (member.Reader)
        {
            case Func<object, int> number: _out.WriteNumberValue(number(owner)); break;
            case Func<object, bool> flag: _out.WriteBooleanValue(flag(owner)); break;
            case Func<object, double> number: Number(number(owner), "R"); break;
            case Func<object, float> number: Number(number(owner), "G7"); break;
            case Func<object, DateTime> time: Moment(time(owner)); break;
            default: Value(member.Field.GetValue(owner), member.Field.FieldType); break;
        }
    }

    /// <summary>
    /// Taken right after '{', as an offset into the buffer: for a list that begins with an object,
    /// 3 bytes of mark and 2 of "[{" make 5.
    /// </summary>
    int Here => Mark.Length + (int)_out.BytesCommitted + _out.BytesPending;

    /// <summary>The text with names put into the objects that others refer to.</summary>
    string WithIds()
    {
        var bytes = _buffer.WrittenSpan;
        var text = new StringBuilder();
        var from = 0;
        // An object with A = 1 listed twice: [{"A":1},{"$ref":"1"}] becomes
        // [{"$id":"1","A":1},{"$ref":"1"}]. Each cut falls behind a '{', so no character is split.
        foreach (var (start, id) in _ids)
        {
            text.Append(Encoding.UTF8.GetString(bytes[from..start])).Append($"\"$id\":\"{id}\"");
            // An object without members closes at once, and a comma there would break the JSON.
            if (bytes[start] != '}') text.Append(',');
            from = start;
        }
        return text.Append(Encoding.UTF8.GetString(bytes[from..])).ToString();
    }
}
