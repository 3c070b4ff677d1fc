namespace Brindlemoor.Game;

/// <summary>One row of a table. It holds no values, only its place in the columns.</summary>
public abstract class TableRow
{
    /// <summary>The row's place in its table, counted from 0.</summary>
    public int RowIndex { get; internal set; }

    public Guid RowId { get; internal set; }
}

/// <summary>What the generator adds to each table's class.</summary>
public interface ITableRow
{
    static abstract TableMeta Schema { get; }
    string name { get; }
}

/// <summary>The operations that every table's class offers, as in <c>DB_Map.ForEachEntity(row => ...)</c>.</summary>
public abstract class TableRow<T> : TableRow where T : TableRow<T>, ITableRow
{
    public static TableMeta MetaDefault => TableDatabase.Loaded(T.Schema);
    public static TableEvents Events => TableDatabase.Events;
    public static int CountEntities => MetaDefault.Rows.Count;

    /// <summary>
    /// Calls the action for each row in stored order; rows added meanwhile are left out. A failure of the action names
    /// the row and the column that it read last.
    /// </summary>
    public static void ForEachEntity(Action<T> action, Predicate<T>? filter = null, Comparison<T>? sort = null)
    {
        if (sort != null)
        {
            foreach (var row in FindEntities(filter, sort: sort)) Visit(row, action);
            return;
        }
        var rows = MetaDefault.Rows;
        var count = rows.Count;
        for (var i = 0; i < count; i++)
        {
            var row = (T)rows[i];
            if (filter == null || filter(row)) Visit(row, action);
        }
    }

    static void Visit(T row, Action<T> action)
    {
        try
        {
            action(row);
        }
        catch (Exception error) when (error is not TableException)
        {
            TableDatabase.Report([T.Schema.FaultAt(row, error.Message)], error);
        }
    }

    public static T? FindEntity(Predicate<T>? filter = null)
    {
        foreach (var row in MetaDefault.Rows)
            if (filter == null || filter((T)row)) return (T)row;
        return null;
    }

    /// <summary>The rows that pass the filter, in a new list or in the given one, which is emptied first.</summary>
    public static List<T> FindEntities(Predicate<T>? filter = null, List<T>? result = null, Comparison<T>? sort = null)
    {
        result ??= [];
        result.Clear();
        foreach (var row in MetaDefault.Rows)
            if (filter == null || filter((T)row)) result.Add((T)row);
        if (sort != null) result.Sort(sort);
        return result;
    }

    public static T? GetEntity(Guid id) => FindEntity(row => row.RowId == id);

    public static T GetEntity(int index) => index >= 0 && index < CountEntities
        ? (T)MetaDefault.Rows[index]
        : throw new ArgumentOutOfRangeException(nameof(index), index, $"Table {T.Schema.Name} has {CountEntities} rows.");

    /// <summary>The first row of that name; a row without a name is never found.</summary>
    public static T? GetEntity(string rowName) => rowName == "" ? null : FindEntity(row => row.name == rowName);

    public static T NewEntity() => NewEntity(Guid.NewGuid());
    public static T NewEntity(Guid id) => NewEntity(id, null);
    public static T NewEntity(Action<T> callback) => NewEntity(Guid.NewGuid(), callback);

    static T NewEntity(Guid id, Action<T>? callback)
    {
        var row = (T)MetaDefault.NewRow(id);
        callback?.Invoke(row);
        Events.Announce(row);
        return row;
    }

    /// <summary>The row's cell in the column of that name. The properties do the same, checked by the compiler.</summary>
    public TValue Get<TValue>(string column) => Get(T.Schema.Column<TValue>(column));

    protected TValue Get<TValue>(TableColumn<TValue> column)
    {
        T.Schema.LastRead = column;
        return column[RowIndex];
    }
}
