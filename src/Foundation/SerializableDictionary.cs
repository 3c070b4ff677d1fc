namespace Brindlemoor.Foundation;

/// <summary>A dictionary for stores that know only lists: its entries travel as keys and values side by side.</summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    TKey[]? _keys;
    TValue[]? _values;

    public SerializableDictionary() { }
    public SerializableDictionary(IDictionary<TKey, TValue> dict) : base(dict) { }

    public void CopyFrom(IEnumerable<KeyValuePair<TKey, TValue>> dict)
    {
        Clear();
        foreach (var (key, value) in dict) this[key] = value;
    }

    public void OnBeforeSerialize() => (_keys, _values) = ([.. Keys], [.. Values]);

    /// <summary>Lists that don't fit together are no dictionary; what was there stays.</summary>
    public void OnAfterDeserialize()
    {
        if (_keys is null || _values?.Length != _keys.Length) return;
        CopyFrom(_keys.Zip(_values, KeyValuePair.Create));
        (_keys, _values) = (null, null);
    }
}
