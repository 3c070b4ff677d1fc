namespace Brindlemoor.Game;

/// <summary>What is wrong with one cell, row or file of the tables. <see cref="Line"/> counts as an editor does.</summary>
public readonly record struct TableFault(string Table, int Line, string Column, string Problem)
{
    public override string ToString() => $"{Table}.csv, line {Line}{(Column == "" ? "" : $", {Column}")}: {Problem}";
}

/// <summary>The tables hold something that the game can't play with.</summary>
public sealed class TableException(IReadOnlyList<TableFault> faults, Exception? cause = null)
    : Exception(string.Join(Environment.NewLine, faults), cause)
{
    public IReadOnlyList<TableFault> Faults { get; } = faults;
}
