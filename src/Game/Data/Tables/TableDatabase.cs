using System.Buffers;
using System.Text;
using Brindlemoor.Engine;

namespace Brindlemoor.Game;

/// <summary>Hears of changes to the tables. The game only reads them, tools may add rows.</summary>
[OutlivesRuns("Tools listen, no game does.")]
public sealed class TableEvents
{
    public event Action<TableRow>? RowAdded;

    internal void Announce(TableRow row) => RowAdded?.Invoke(row);
}

/// <summary>
/// All tables that configure the game, read from the files beside the program at the first look into any of them.
/// </summary>
public static partial class TableDatabase
{
    static readonly Lazy<bool> Reading = new(ReadFiles);

    public static TableEvents Events { get; } = new();

    public static string Folder { get; } = ContentFolder.Path("tables");

    /// <summary>While set, faults are gathered here and the walk through the rows goes on, so that one check finds all.</summary>
    public static RunStatic<List<TableFault>?> Gathered { get; } = new();

    /// <summary>Begins to read the files on another thread. A fault in them is thrown at the first look into a table.</summary>
    public static void Preload() => Task.Run(() => Reading.Value);

    internal static TableMeta Loaded(TableMeta table)
    {
        _ = Reading.Value;
        return table;
    }

    internal static void Report(List<TableFault> faults, Exception? cause = null)
    {
        if (faults.Count == 0) return;
        if (Gathered.Value is not { } gathered) throw new TableException(faults, cause);
        gathered.AddRange(faults);
    }

    /// <summary>Reads all files, also those that were read before: who balances the game sees new values at once.</summary>
    internal static bool ReadFiles()
    {
        var faults = new List<TableFault>[Tables.Length];
        Parallel.For(0, Tables.Length, i => faults[i] = ReadFile(Tables[i]));
        Report(faults.SelectMany(found => found).ToList());
        return true;
    }

    static List<TableFault> ReadFile(TableMeta table)
    {
        // The text is needed only until its cells are read.
        byte[]? bytes = null;
        char[]? text = null;
        try
        {
            using var file = File.OpenHandle(Path.Combine(Folder, table.Name + ".csv"));
            bytes = ArrayPool<byte>.Shared.Rent((int)RandomAccess.GetLength(file));
            text = ArrayPool<char>.Shared.Rent(bytes.Length);
            var length = 0;
            while (RandomAccess.Read(file, bytes.AsSpan(length), length) is var read and > 0) length += read;
            return table.Read(text.AsSpan(0, Encoding.UTF8.GetChars(bytes.AsSpan(0, length), text)));
        }
        catch (IOException error)
        {
            return [new(table.Name, 0, "", error.Message)];
        }
        finally
        {
            if (bytes is not null) ArrayPool<byte>.Shared.Return(bytes);
            if (text is not null) ArrayPool<char>.Shared.Return(text);
        }
    }
}
