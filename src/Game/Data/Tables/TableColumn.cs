namespace Brindlemoor.Game;

/// <summary>One column of a configuration table; it holds the values of all rows.</summary>
[OutlivesRuns("The game only reads tables.")]
public abstract class TableColumn(string name)
{
    public string Name { get; } = name;

    /// <summary>Forgets all values and makes room for so many.</summary>
    internal abstract void Clear(int rows);

    /// <summary>Adds the value of one more row. False when the text is no value of this column's kind.</summary>
    internal abstract bool Append(ReadOnlySpan<char> cell);
}

/// <summary>Reads a cell's text. An empty cell is the kind's zero, an empty text or an empty list.</summary>
public delegate bool CellParser<T>(ReadOnlySpan<char> cell, out T value);

/// <summary>A column whose cells are read as <typeparamref name="T"/>.</summary>
public sealed class TableColumn<T>(string name, CellParser<T> parse) : TableColumn(name)
{
    T[] _values = [];
    int _count;

    public T this[int row]
    {
        get => _values[row];
        set => _values[row] = value;
    }

    internal override void Clear(int rows)
    {
        if (_values.Length < rows) _values = new T[rows];
        _count = 0;
    }

    internal override bool Append(ReadOnlySpan<char> cell)
    {
        if (_count == _values.Length) Array.Resize(ref _values, _count * 2 + 1);
        return parse(cell, out _values[_count++]);
    }
}
