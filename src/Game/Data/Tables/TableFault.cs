namespace Brindlemoor.Game;

/// <summary>
/// What is wrong with one cell, row or file of the tables, or of another file of the game, which has its ending in its name.
/// <see cref="Line"/> counts as an editor does; 0 is the whole file.
/// </summary>
public readonly record struct TableFault(string Table, int Line, string Column, string Problem)
{
    public override string ToString() => $"{(Path.HasExtension(Table) ? Table : Table + ".csv")}{(Line == 0 ? "" : $", line {Line}")}{(Column == "" ? "" : $", {Column}")}: {Problem}";
}

/// <summary>The tables hold something that the game can't play with.</summary>
public sealed class TableException(IReadOnlyList<TableFault> faults, Exception? cause = null)
    : Exception(string.Join(Environment.NewLine, faults), cause)
{
    public IReadOnlyList<TableFault> Faults { get; } = faults;

    /// <summary>The one that an error goes back to, if any.</summary>
    public static TableException? Behind(Exception? error) => error as TableException ?? (error is null ? null : Behind(error.InnerException));
}
