/*
 * Turns parsed JSON into objects by recursion: Read picks a way by the wanted type, and List, Map
 * and Object call it again for what lies inside. Text that doesn't fit the type ends the whole
 * read with a FormatException. An unknown name travels up only to the nearest Take, which drops
 * that one item if the reader leaves things out. The reader remembers objects by id and whether
 * anything was dropped, so DatasaveManager takes a new one for each stored entry but a single one
 * for all sections of a cloud copy.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Brindlemoor.Game;

/// <summary>
/// Reads what <see cref="JsonObjectWriter"/> wrote. What a text doesn't mention, or calls nothing though there is always
/// something, keeps the value of the constructor.
/// </summary>
/// <param name="leavesOut">Leaves out what only another version of the game knows: an item of a list or a map, or a section's own value.</param>
sealed class JsonObjectReader(bool leavesOut = false)
{
    /// <summary>The text names a kind of thing that this game doesn't have.</summary>
    sealed class UnknownNameException(string message) : FormatException(message);

    /// <summary>
    /// Lives as long as the reader, so a "$ref" in one Read can lead to an object made in an
    /// earlier one. The order of reading therefore matters.
    /// </summary>
    Dictionary<string, object>? _byId;

    /// <summary>
    /// Stays true once set. Load then keeps a copy of the save and marks the section as changed.
    /// </summary>
    public bool HasLeftOut { get; private set; }

    public object? Read(JsonElement from, Type type)
    {
        if (from.ValueKind == JsonValueKind.Null) return type.IsValueType ? Activator.CreateInstance(type) : null;
        try
        {
            if (type == typeof(string)) return from.GetString();
            if (type == typeof(bool)) return from.GetBoolean();
            if (type == typeof(double)) return from.GetDouble();
            if (type == typeof(float)) return from.GetSingle();
            // A number such as 2.7 takes the way over double and becomes 2; 3000000000 overflows
            // in the checked cast and ends as a FormatException.
            if (type == typeof(int)) return from.TryGetInt32(out var whole) ? whole : checked((int)from.GetDouble());
            if (type == typeof(long)) return from.TryGetInt64(out var whole) ? whole : checked((long)from.GetDouble());
            if (type == typeof(DateTime)) return DateTime.Parse(from.GetString()!, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
            if (type.IsEnum) return Member(type, from.ValueKind == JsonValueKind.Number ? from.GetRawText() : from.GetString()!);
            if (typeof(IDictionary).IsAssignableFrom(type)) return Map(from, type);
            if (typeof(IList).IsAssignableFrom(type)) return List(from, type);
            return Object(from, type);
        }
        catch (Exception error) when (error is InvalidOperationException or OverflowException or ArgumentException)
        {
            // An UnknownNameException is a FormatException already and passes the filter
            // unwrapped; otherwise Take couldn't recognise it.
            throw new FormatException($"{Short(from)} is no {type.Name}", error);
        }
    }

    static object Member(Type type, string name) =>
        Enum.TryParse(type, name, out var member) ? member : throw new UnknownNameException($"\"{name}\" is no {type.Name}");

    IList List(JsonElement from, Type type)
    {
        // Places in an array count, so nothing is skipped here: an unknown name gives up the whole
        // array to the Take around it.
        if (type.GetElementType() is { } element)
        {
            var array = Array.CreateInstance(element, from.GetArrayLength());
            for (var i = 0; i < array.Length; i++) array.SetValue(Read(from[i], element), i);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        var item = type.GetGenericArguments()[0];
        foreach (var value in from.EnumerateArray())
            if (!IsHole(value, item)) Take(() => list.Add(Read(value, item)));
        return list;
    }

    IDictionary Map(JsonElement from, Type type)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        var types = type.GetGenericArguments();
        // Keys that are strings or enum members may come as property names; the other form is an
        // array of Key and Value pairs. If a key comes twice, the later value wins.
        if (from.ValueKind == JsonValueKind.Object)
            foreach (var entry in from.EnumerateObject().Where(entry => !IsHole(entry.Value, types[1])))
                Take(() => map[types[0] == typeof(string) ? entry.Name : Member(types[0], entry.Name)] = Read(entry.Value, types[1]));
        else
            foreach (var entry in from.EnumerateArray().Where(entry => !IsHole(entry.GetProperty("Value"), types[1])))
                Take(() => map[Read(entry.GetProperty("Key"), types[0])!] = Read(entry.GetProperty("Value"), types[1]));
        return map;
    }

    /// <summary>
    /// The item is read before it is added, so a failure leaves the list, map or field as it was.
    /// </summary>
    void Take(Action item)
    {
        try
        {
            item();
        }
        catch (UnknownNameException unknown) when (leavesOut)
        {
            Log.Warning($"[JsonObjectReader] {unknown.Message}: it was left out");
            HasLeftOut = true;
        }
    }

    object Object(JsonElement from, Type type)
    {
        if (from.TryGetProperty("$ref", out var other))
            return _byId?.GetValueOrDefault(other.GetString()!) ?? throw new FormatException($"{Short(from)} leads nowhere");
        if (from.TryGetProperty("$type", out var name) && StoredClass.Find(name.GetString()!) is { } named && named.IsAssignableTo(type)) type = named;
        if (type.IsAbstract) throw new UnknownNameException($"{Short(from)} doesn't say which {type.Name} it is");
        var made = Activator.CreateInstance(type, true)!;
        // Noted before its fields are read, so that something inside can refer back to it.
        if (from.TryGetProperty("$id", out var id)) (_byId ??= [])[id.GetString()!] = made;
        var stored = StoredClass.Of(type);
        foreach (var entry in from.EnumerateObject())
        {
            // A name without a field is passed over and doesn't count as left out.
            if (stored.Member(entry.Name) is not { } field) continue;
            // Only a section loses single fields. In any other object an unknown name goes further
            // up, so the object is dropped whole rather than kept half filled.
            if (entry.Value.ValueKind == JsonValueKind.Null && !field.FieldType.IsValueType && field.GetValue(made) is { } always && !MayBeNothing(field))
                Log.Warning($"[JsonObjectReader] {type.Name}.{entry.Name} was lost and is {always} again");
            else if (made is BaseDataSave) Take(() => field.SetValue(made, Read(entry.Value, field.FieldType)));
            else field.SetValue(made, Read(entry.Value, field.FieldType));
        }
        return made;
    }

    static bool MayBeNothing(FieldInfo field) => new NullabilityInfoContext().Create(field).WriteState == NullabilityState.Nullable;

    /// <summary>Lists and maps hold no nothing: whoever goes through them would stumble.</summary>
    static bool IsHole(JsonElement value, Type item)
    {
        if (value.ValueKind != JsonValueKind.Null || item.IsValueType) return false;
        Log.Warning($"[JsonObjectReader] a {item.Name} was lost");
        return true;
    }

    static string Short(JsonElement from)
    {
        var text = from.GetRawText();
        return text.Length <= 40 ? text : text[..40] + "...";
    }
}
