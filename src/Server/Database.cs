using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Brindlemoor.Server;

/// <summary>One row of an answer, as long as nothing else is asked in its words.</summary>
readonly struct Row(sqlite3_stmt statement)
{
    public string Text(int column) => raw.sqlite3_column_text(statement, column).utf8_to_string() ?? "";
    public int Int(int column) => (int)Long(column);
    public long Long(int column) => raw.sqlite3_column_int64(statement, column);
    public double Double(int column) => raw.sqlite3_column_double(statement, column);
    public bool Bool(int column) => Long(column) != 0;
    public byte[] Bytes(int column) => raw.sqlite3_column_blob(statement, column).ToArray();
    public DateTime Moment(int column) => new(Long(column), DateTimeKind.Utc);
}

/// <summary>
/// The server's tables. Values only ever come as parameters: $0, $1 ... in the order in which they are given. All games that
/// share a server wait for this one place, so it speaks to SQLite without the layers between, which take longer than a
/// small question itself.
/// </summary>
sealed class Database : IDisposable
{
    const int MostValues = 16;

    readonly SqliteConnection _connection;
    /// <summary>Prepared once; there are some dozens.</summary>
    readonly Dictionary<string, Statement> _statements = [];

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

    /// <summary>How many rows it changed.</summary>
    public int Run(string sql, params ReadOnlySpan<object?> values)
    {
        using var answer = Ask(sql, values);
        while (answer.Next()) { }
        return raw.sqlite3_changes(_connection.Handle);
    }

    public List<T> All<T>(string sql, Func<Row, T> make, params ReadOnlySpan<object?> values)
    {
        using var answer = Ask(sql, values);
        var rows = new List<T>();
        while (answer.Next()) rows.Add(make(answer.Row));
        return rows;
    }

    /// <summary>The first row; the default when there is none.</summary>
    public T? One<T>(string sql, Func<Row, T> make, params ReadOnlySpan<object?> values)
    {
        using var answer = Ask(sql, values);
        return answer.Next() ? make(answer.Row) : default;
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
        foreach (var statement in _statements.Values) statement.Words.Dispose();
        _connection.Dispose();
    }

    Answer Ask(string sql, ReadOnlySpan<object?> values)
    {
        if (!_statements.TryGetValue(sql, out var statement)) _statements[sql] = statement = Prepare(sql, values.Length);
        for (var i = 0; i < values.Length; i++)
            if (statement.Places[i] is > 0 and var place) Check(Bind(statement.Words, place, values[i]));
        return new Answer(this, statement.Words);
    }

    Statement Prepare(string sql, int given)
    {
        Check(raw.sqlite3_prepare_v3(_connection.Handle, sql, raw.SQLITE_PREPARE_PERSISTENT, out var words));
        var places = new int[MostValues];
        for (var i = 0; i < places.Length; i++) places[i] = raw.sqlite3_bind_parameter_index(words, "$" + i);
        // It would keep the value of the question before.
        if (Array.FindLastIndex(places, static place => place > 0) >= given) throw new ArgumentException($"Values are missing for: {sql}");
        return new Statement(words, places);
    }

    static int Bind(sqlite3_stmt words, int place, object? value) => value switch
    {
        null => raw.sqlite3_bind_null(words, place),
        string text => raw.sqlite3_bind_text(words, place, text),
        int number => raw.sqlite3_bind_int64(words, place, number),
        long number => raw.sqlite3_bind_int64(words, place, number),
        double number => raw.sqlite3_bind_double(words, place, number),
        bool flag => raw.sqlite3_bind_int(words, place, flag ? 1 : 0),
        DateTime moment => raw.sqlite3_bind_int64(words, place, moment.Ticks),
        byte[] bytes => raw.sqlite3_bind_blob(words, place, bytes),
        _ => throw new ArgumentException($"No column holds a {value.GetType().Name}."),
    };

    void Check(int code) => SqliteException.ThrowExceptionForRC(code, _connection.Handle);

    /// <param name="Places">Where SQLite keeps $0, $1 ...; 0 if it isn't asked for.</param>
    readonly record struct Statement(sqlite3_stmt Words, int[] Places);

    /// <summary>Ends with its use, so that the statement can be asked again and keeps nothing locked.</summary>
    readonly ref struct Answer(Database database, sqlite3_stmt words)
    {
        public Row Row => new(words);

        public bool Next()
        {
            var code = raw.sqlite3_step(words);
            database.Check(code);
            return code == raw.SQLITE_ROW;
        }

        public void Dispose() => raw.sqlite3_reset(words);
    }
}
