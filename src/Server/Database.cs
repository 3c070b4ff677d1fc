using Microsoft.Data.Sqlite;

namespace Brindlemoor.Server;

/// <summary>One row of an answer.</summary>
readonly struct Row(SqliteDataReader reader)
{
    public string Text(int column) => reader.IsDBNull(column) ? "" : reader.GetString(column);
    public int Int(int column) => reader.IsDBNull(column) ? 0 : reader.GetInt32(column);
    public long Long(int column) => reader.IsDBNull(column) ? 0 : reader.GetInt64(column);
    public double Double(int column) => reader.IsDBNull(column) ? 0 : reader.GetDouble(column);
    public bool Bool(int column) => Int(column) != 0;
    public byte[] Bytes(int column) => reader.IsDBNull(column) ? [] : (byte[])reader.GetValue(column);
    public DateTime Moment(int column) => new(Long(column), DateTimeKind.Utc);
}

/// <summary>The server's tables. Values only ever come as parameters: $0, $1 ... in the order in which they are given.</summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection _connection;
    /// <summary>Prepared once; there are some dozens.</summary>
    readonly Dictionary<string, SqliteCommand> _commands = [];

    public Database(string file)
    {
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        try
        {
            _connection.Open();
            // Normal: what is written outlives this program at once, and a loss of power after the next sync.
            Script("pragma locking_mode = exclusive; pragma journal_mode = wal; pragma synchronous = normal; pragma foreign_keys = on;");
            Schema.Apply(this);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public int Run(string sql, params ReadOnlySpan<object?> values) => Prepare(sql, values).ExecuteNonQuery();

    public List<T> All<T>(string sql, Func<Row, T> make, params ReadOnlySpan<object?> values)
    {
        using var reader = Prepare(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(make(new Row(reader)));
        return rows;
    }

    /// <summary>The first row; the default when there is none.</summary>
    public T? One<T>(string sql, Func<Row, T> make, params ReadOnlySpan<object?> values)
    {
        using var reader = Prepare(sql, values).ExecuteReader();
        return reader.Read() ? make(new Row(reader)) : default;
    }

    public bool Any(string sql, params ReadOnlySpan<object?> values) => One(sql, static _ => true, values);

    /// <summary>Several commands without values.</summary>
    public void Script(string sql)
    {
        using var command = _connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    public void Dispose()
    {
        foreach (var command in _commands.Values) command.Dispose();
        _connection.Dispose();
    }

    SqliteCommand Prepare(string sql, ReadOnlySpan<object?> values)
    {
        if (!_commands.TryGetValue(sql, out var command))
        {
            command = _connection.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++) command.Parameters.Add(new SqliteParameter { ParameterName = "$" + i });
            // Otherwise whoever reads only the first row would have it parsed anew each time.
            command.Prepare();
            _commands[sql] = command;
        }
        for (var i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i] switch
        {
            null => DBNull.Value,
            DateTime moment => moment.Ticks,
            var value => value,
        };
        return command;
    }
}
