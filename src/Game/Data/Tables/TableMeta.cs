namespace Brindlemoor.Game;

/// <summary>One table of the configuration: its columns and its rows in the order of the file, which has a meaning.</summary>
[OutlivesRuns("The game only reads tables.")]
public sealed class TableMeta(string name, string header, Func<TableRow> makeRow, params TableColumn[] columns)
{
    readonly List<TableRow> _rows = [];
    readonly List<int> _lines = [];

    public string Name { get; } = name;
    public IReadOnlyList<TableColumn> Columns => columns;
    public IReadOnlyList<TableRow> Rows => _rows;

    /// <summary>The column read last. When a reader fails on a row, this is where it looked.</summary>
    internal TableColumn? LastRead { get; set; }

    /// <summary>Fills the table anew from its file's text and tells everything that is wrong with it.</summary>
    internal List<TableFault> Read(ReadOnlySpan<char> text)
    {
        var firstLine = text[..Math.Max(0, text.IndexOf('\n'))].TrimEnd('\r');
        if (!firstLine.SequenceEqual(header)) return [new(Name, 1, "", $"the columns must be {header}")];

        var lines = text.Count('\n');
        _rows.Clear();
        _rows.EnsureCapacity(lines);
        _lines.Clear();
        _lines.EnsureCapacity(lines);
        foreach (var column in columns) column.Clear(lines);
        var faults = new List<TableFault>();
        var cells = new TableScanner(text);
        cells.NextRow();
        while (cells.NextRow())
        {
            TableColumn? cut = null;
            foreach (var column in columns)
            {
                if (!cells.HasCell) cut ??= column;
                var cell = cells.NextCell();
                if (cells.IsBroken) return [.. faults, new(Name, cells.Line, column.Name, "the quote never closes")];
                if (!column.Append(cell)) faults.Add(new(Name, cells.Line, column.Name, $"\"{cell}\" can't be read"));
            }
            // A row without its end mostly comes from a file without its end.
            if (cut is not null) faults.Add(new(Name, cells.Line, cut.Name, "the row ends before it"));
            if (cells.HasCell) faults.Add(new(Name, cells.Line, "", $"there are more cells than the {columns.Length} columns"));
            _lines.Add(cells.Line);
            AddRow(new Guid(_rows.Count, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0));
        }
        return faults;
    }

    /// <summary>Adds a row whose cells are all empty.</summary>
    internal TableRow NewRow(Guid id)
    {
        foreach (var column in columns) column.Append("");
        return AddRow(id);
    }

    TableRow AddRow(Guid id)
    {
        var row = makeRow();
        row.RowIndex = _rows.Count;
        row.RowId = id;
        _rows.Add(row);
        return row;
    }

    /// <summary>The column of that name, which must hold values of that type.</summary>
    public TableColumn<T> Column<T>(string column) => Array.Find(columns, c => c.Name == column) switch
    {
        TableColumn<T> found => found,
        null => throw new ArgumentException($"Table {Name} has no column \"{column}\"."),
        _ => throw new ArgumentException($"Column {column} of table {Name} holds no {typeof(T).Name}."),
    };

    internal TableFault FaultAt(TableRow row, string problem) =>
        new(Name, row.RowIndex < _lines.Count ? _lines[row.RowIndex] : 0, LastRead?.Name ?? "", problem);
}
