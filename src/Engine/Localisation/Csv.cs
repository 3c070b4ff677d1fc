using System.Text;

namespace Brindlemoor.Engine;

/// <summary>
/// Reads tables of text: cells between commas, quoted where they hold commas, quotes or line breaks. A quote that never
/// closes costs its own row only.
/// </summary>
public sealed class CsvReader(string text)
{
    readonly List<string> _cells = [];
    readonly StringBuilder _cell = new();
    int _at = text.StartsWith('\uFEFF') ? 1 : 0, _line = 1;

    /// <summary>The line on which the current row begins, counted from 1.</summary>
    public int Line { get; private set; }
    public IReadOnlyList<string> Cells => _cells;
    /// <summary>The current row has a quote that never closes; its cells hold the rest of its first line.</summary>
    public bool IsBroken { get; private set; }

    public string this[int column] => column < _cells.Count ? _cells[column] : "";

    /// <summary>Goes to the next row that isn't blank.</summary>
    public bool Read()
    {
        do
        {
            if (_at >= text.Length) return false;
            ReadRow();
        }
        while (_cells is [""]);
        return true;
    }

    void ReadRow()
    {
        var start = _at;
        Line = _line;
        IsBroken = !ReadCells(quotes: true);
        if (!IsBroken) return;
        (_at, _line) = (start, Line);
        ReadCells(quotes: false);
    }

    bool ReadCells(bool quotes)
    {
        _cells.Clear();
        while (true)
        {
            _cell.Clear();
            if (quotes && _at < text.Length && text[_at] == '"')
            {
                if (!ReadQuoted()) return false;
            }
            while (_at < text.Length && text[_at] is not (',' or '\n')) _cell.Append(text[_at++]);
            var ends = _at >= text.Length || text[_at] == '\n';
            if (ends && _cell.Length > 0 && _cell[^1] == '\r') _cell.Length--;
            _cells.Add(_cell.ToString());
            _at++;
            if (!ends) continue;
            _line++;
            return true;
        }
    }

    bool ReadQuoted()
    {
        for (_at++; _at < text.Length; _at++)
        {
            if (text[_at] == '\n') _line++;
            if (text[_at] != '"') _cell.Append(text[_at]);
            else if (_at + 1 < text.Length && text[_at + 1] == '"') _cell.Append(text[_at++]);
            else
            {
                _at++;
                // Letters behind it show that this quote opened a later cell, and the one before it never closed.
                return _at >= text.Length || text[_at] is ',' or '\n' or '\r';
            }
        }
        return false;
    }
}
