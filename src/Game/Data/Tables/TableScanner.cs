namespace Brindlemoor.Game;

/// <summary>
/// Walks once through a table's file without making a text of each cell, as most cells are numbers or repeat the one
/// above. Quotes work as for <see cref="Engine.CsvReader"/>.
/// </summary>
ref struct TableScanner(ReadOnlySpan<char> text)
{
    ReadOnlySpan<char> _rest = text;
    int _nextLine = 1;

    /// <summary>The line of the text on which the current row begins, counted from 1.</summary>
    public int Line { get; private set; }

    /// <summary>Whether the current row has a cell that hasn't been read yet.</summary>
    public bool HasCell { get; private set; }

    /// <summary>A quote of the current row never closes, and has swallowed the rest of the text.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>Goes to the next row that isn't blank, past the cells of the current one that nobody has read.</summary>
    public bool NextRow()
    {
        while (HasCell) NextCell();
        while (_rest is ['\n' or '\r', ..])
        {
            if (_rest[0] == '\n') _nextLine++;
            _rest = _rest[1..];
        }
        Line = _nextLine;
        return HasCell = !_rest.IsEmpty;
    }

    /// <summary>The next cell of the current row, empty when the row has no more.</summary>
    public ReadOnlySpan<char> NextCell()
    {
        if (!HasCell) return default;
        if (_rest is ['"', ..]) return QuotedCell();
        return UpToComma().TrimEnd('\r');
    }

    ReadOnlySpan<char> UpToComma()
    {
        var end = _rest.IndexOfAny(',', '\n');
        var cell = end < 0 ? _rest : _rest[..end];
        HasCell = end >= 0 && _rest[end] == ',';
        if (end >= 0 && !HasCell) _nextLine++;
        _rest = end < 0 ? default : _rest[(end + 1)..];
        return cell;
    }

    ReadOnlySpan<char> QuotedCell()
    {
        _rest = _rest[1..];
        var end = 0;
        var hasQuotes = false;
        while (end < _rest.Length)
        {
            if (_rest[end] != '"') end++;
            else if (end + 1 == _rest.Length || _rest[end + 1] != '"') break;
            else
            {
                hasQuotes = true;
                end += 2;
            }
        }
        IsBroken = end == _rest.Length;
        var cell = _rest[..end];
        _nextLine += cell.Count('\n');
        _rest = _rest[end..];
        UpToComma();
        return hasQuotes ? cell.ToString().Replace("\"\"", "\"") : cell;
    }
}
