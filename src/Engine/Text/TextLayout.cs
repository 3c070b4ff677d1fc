/*
 * Sets a string into a box and answers where its characters stand. Set takes the shaped text,
 * settles the letter size, breaks lines, cuts or balances them and at last places glyphs and
 * pictures. The steps share the fields: SetSize must fill the character widths before BreakLines
 * can sum them, and PlaceLines needs the final lines. Caret, IndexAt and Cover read the lines and
 * spots of the latest Set, so they speak of that text and box. Lists and arrays are reused, and
 * the next differing Set overwrites them.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlemoor.Engine;

/// <summary>A glyph in its place: the point on the line where it begins, from the lower left corner of the rectangle, y up.</summary>
readonly record struct PlacedGlyph(FontFace Font, ushort Id, Vector2 At, float Size, TextLook Look, int Character);

/// <summary>A picture in the text, in its place.</summary>
readonly record struct PlacedPicture(Sprite Sprite, Rect To, TextLook Look, int Character);

/// <summary>
/// Sets a text into a rectangle: lines, order of both directions, sizes that shrink, three points at the end. Asking again
/// for the same costs nothing; asking for another reuses the memory.
/// </summary>
public sealed class TextLayout
{
    const char Points = '…';

    /// <summary>Y: the height of the line of writing.</summary>
    record struct Line(int Start, int End, float Width, float Size, bool IsCut = false, float Y = 0);
    /// <summary>
    /// Part of a run that lies in one line. Run is -1 for the three points.
    /// </summary>
    record struct Piece(int Run, int Start, int End, byte Level);
    /// <summary>The stretch of a line that a character covers, from its beginning to its end in reading direction.</summary>
    record struct Spot(float From, float To, int Line);

    readonly List<Line> _lines = [];
    readonly List<Piece> _pieces = [];
    readonly List<PlacedGlyph> _glyphs = [];
    readonly List<PlacedPicture> _pictures = [];
    /// <summary>
    /// Width of each character at the current size. The array may be longer than the text, and what
    /// lies behind the text's length is stale.
    /// </summary>
    float[] _widths = [];
    /// <summary>
    /// Where each character stands; Line is -1 for one that has no glyph in any line.
    /// </summary>
    Spot[] _spots = [];
    ShapedText _text = ShapedText.Of("", false);
    /// <summary>
    /// Null until the first Set, so that even an empty text is set once.
    /// </summary>
    string? _source;
    string _script = "";
    TextStyle _style;
    Vector2 _box;
    float _size;
    /// <summary>
    /// The latest BreakLines had to end a line inside a word.
    /// </summary>
    bool _isTorn;

    /// <summary>Counts up whenever the letters have moved.</summary>
    public int Version { get; private set; }
    /// <summary>Letter size after shrinking.</summary>
    public float Size => _size;
    /// <summary>Width of the longest line and height of all.</summary>
    public Vector2 Extent { get; private set; }
    public int LineCount => _lines.Count;
    /// <summary>The text as it is shown, without marks.</summary>
    public string ShownText => _text.Text;
    /// <summary>Something had to be left out.</summary>
    public bool IsCut { get; private set; }

    internal List<PlacedGlyph> Glyphs => _glyphs;
    internal List<PlacedPicture> Pictures => _pictures;

    /// <summary>Sets the text anew when anything differs from the last time.</summary>
    public void Set(string text, in TextStyle style, Vector2 box)
    {
        var script = Fonts.Script.Value;
        if (text == _source && box == _box && script == _script && style == _style) return;
        _text = ShapedText.Of(text, style.Marks);
        (_source, _style, _box, _script) = (text, style, box, script);
        Version++;
        // The search leaves behind the widths of whichever size it tried last, so the chosen size
        // is set again, and the lines are broken again below.
        SetSize(style.Overflow == TextOverflow.Shrink ? FindSize() : style.Size);
        BreakLines(_box.X);
        IsCut = false;
        // Shrinking stops at the least size even if that is still too large, so shrunk texts are
        // cut too.
        if (style.Overflow != TextOverflow.Show) CutLines();
        // So do titles that have to make do with their room.
        var isBalanced = style.Align == TextAlign.Center || style.Overflow == TextOverflow.Shrink && _lines.Count == 2;
        // There is something to even out where at least one line was ended by lack of room rather
        // than by a line feed. Cut or torn lines already fill the box.
        if (style.Wrap && isBalanced && !IsCut && !_isTorn && _lines.Exists(GoesOn)) Balance();
        PlaceLines();
    }

    /// <summary>The size that a text would take in lines of at most that width.</summary>
    public Vector2 Measure(string text, in TextStyle style, float width = float.PositiveInfinity)
    {
        // Show keeps the text from being shrunk or cut, so the extent is what it really needs.
        // This replaces what the layout held, which is why Label measures with a second one.
        Set(text, style with { Overflow = TextOverflow.Show, Wrap = style.Wrap && float.IsFinite(width) }, new Vector2(width, 0));
        return Extent;
    }

    float FindSize()
    {
        // The full size is tried first, as it may be a fraction that the whole sizes below would
        // miss.
        if (Fits(_style.Size)) return _style.Size;
        var (least, most) = ((int)MathF.Ceiling(_style.MinSize), (int)MathF.Ceiling(_style.Size) - 1);
        // Whole sizes only: each size has its own drawn letters.
        while (least < most)
        {
            // Rounded up, or a search between 30 and 31 would try 30 for ever. From 20 to 39 it
            // tries 30 first, and if that fits goes on with 30 to 39.
            var middle = (least + most + 1) / 2;
            if (Fits(middle)) least = middle;
            else most = middle - 1;
        }
        // If nothing fitted, this is the least size. The minimum also guards against a MinSize
        // above Size, or one rounded up past it.
        return Math.Min(least, _style.Size);
    }

    /// <summary>
    /// Tries a size and leaves its widths and lines in the fields. A torn word counts as not
    /// fitting.
    /// </summary>
    bool Fits(float size)
    {
        SetSize(size);
        BreakLines(_box.X);
        // A single line may be higher than the box, since smaller steps in breaking can't help it.
        // Half a unit too much is forgiven.
        if (_isTorn || Height(_lines.Count) > _box.Y + 0.5f && _lines.Count > 1) return false;
        foreach (var line in _lines)
            if (line.Width > _box.X + 0.5f) return false;
        return true;
    }

    /// <summary>
    /// Tells a line that wrapped from one that ended at a line feed or at the end of the text.
    /// </summary>
    bool GoesOn(Line line) => line.End < _text.Text.Length && _text.Text[line.End] != '\n';

    /// <summary>All lines are about as long: one short word below a long line looks forgotten.</summary>
    void Balance()
    {
        // The search ends once the bounds are this close: a box 200 wide takes six halvings, to
        // 3.125.
        const float near = 4;
        var count = _lines.Count;
        // The upper bound is a room known to keep the number of lines; the lower bound is one that
        // failed, or 0.
        var (least, most) = (0f, _box.X);
        while (most - least > near)
        {
            var middle = (least + most) / 2;
            BreakLines(middle);
            // A line can be wider than the room without being torn, where no character in it may
            // begin a line.
            if (_lines.Count > count || _isTorn || _lines.Exists(line => line.Width > middle + 0.01f)) least = middle;
            else most = middle;
        }
        // The last try may have been one that failed, so the lines are made again with the room
        // that works.
        BreakLines(most);
    }

    /// <summary>
    /// Fills each line as far as it goes, then returns to the last place where it may end. With
    /// characters 10 wide and a room of 50, "ab cdef" overflows at e, ends its first line before c
    /// and measures c, d and e again in the second.
    /// </summary>
    void BreakLines(float room)
    {
        _lines.Clear();
        _isTorn = false;
        var text = _text.Text;
        int start = 0, lastBreak = 0;
        var width = 0f;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                AddLine(start, i);
                (start, lastBreak, width) = (i + 1, i + 1, 0);
                continue;
            }
            if (i > start && _text.MayBreak(i)) lastBreak = i;
            // A space doesn't end a line but hangs over the edge. The first character of a line is
            // taken however wide it is, so each line moves on.
            if (_style.Wrap && i > start && text[i] != ' ' && width + _widths[i] > room + 0.01f)
            {
                // Without a break place the word is torn here if the character allows it. 0 means
                // that it doesn't: the line then grows past the room until a later character can
                // begin the next.
                var end = lastBreak > start ? lastBreak : LineBreaks.MayTear(text, i) ? i : 0;
                if (end > 0)
                {
                    AddLine(start, end);
                    // Must be read before the next statement moves both marks. That sets i one
                    // short of the new start, because the loop adds one.
                    _isTorn |= lastBreak <= start;
                    (start, lastBreak, width, i) = (end, end, 0, end - 1);
                    continue;
                }
            }
            width += _widths[i];
        }
        // Also runs for an empty text or after a final line feed, so there is at least one line,
        // which Height and PlaceLines rely on.
        AddLine(start, text.Length);
    }

    /// <summary>How wide each character is then.</summary>
    void SetSize(float textSize)
    {
        _size = textSize;
        if (_widths.Length < _text.Text.Length) _widths = new float[Math.Max(16, _text.Text.Length * 2)];
        // Widths are summed up below, so old ones must go first.
        Array.Clear(_widths, 0, _text.Text.Length);
        foreach (var run in CollectionsMarshal.AsSpan(_text.Runs))
        {
            var size = SizeOf(run.Look);
            // Glyphs that share a character add up. A joined glyph gives its whole width to its
            // first character and leaves the others at 0.
            for (var g = run.FirstGlyph; g < run.FirstGlyph + run.GlyphCount; g++)
                _widths[_text.Glyphs[g].Character] += Advance(g, size);
        }
    }

    float Advance(int glyph, float size) => _text.Glyphs[glyph].Advance * size;

    /// <summary>
    /// A size given by a mark shrinks along with the label: 20 in a label of 40 that shrank to 30
    /// becomes 15.
    /// </summary>
    float SizeOf(in TextLook look) => (look.Size > 0 ? look.Size * _size / _style.Size : _size) * look.Share;

    void AddLine(int start, int end)
    {
        // Spaces hang over the edge where a line goes on below; at the end of a paragraph the caret needs them.
        if (end < _text.Text.Length && _text.Text[end] != '\n')
            while (end > start && _text.Text[end - 1] == ' ') end--;
        var width = 0f;
        for (var i = start; i < end; i++) width += _widths[i];
        // The largest letters set the height of the line. Raised and lowered ones are passed over,
        // so that they don't push lines apart.
        var size = 0f;
        if (_text.Looks.Length > 1)
            foreach (var run in CollectionsMarshal.AsSpan(_text.Runs))
                if (run.Start < end && run.End > start && run.Look.Rise == 0) size = Math.Max(size, SizeOf(run.Look));
        _lines.Add(new Line(start, end, width, size > 0 ? size : _size));
    }

    /// <summary>
    /// How far letters reach above and below the line of writing, as shares of their size.
    /// </summary>
    static (float Up, float Down) Reach => Fonts.Main is { } font ? font.Reach : (1, 0.35f);

    /// <summary>From one line of writing to the next.</summary>
    float Step(in Line above, in Line below)
    {
        var (up, down) = Reach;
        // With a reach of 1 and 0.35, two lines of size 20 lie 7 + 20 = 27 apart; a spacing of 1.2
        // adds 1.35 * 0.2 * 20 = 5.4.
        return down * above.Size + up * below.Size + (up + down) * (_style.LineSpacing - 1) * below.Size;
    }

    /// <summary>
    /// Height of the first so many lines, of which there must be at least one.
    /// </summary>
    float Height(int lines)
    {
        var (up, down) = Reach;
        var height = up * _lines[0].Size + down * _lines[lines - 1].Size;
        for (var i = 1; i < lines; i++) height += Step(_lines[i - 1], _lines[i]);
        return height;
    }

    void CutLines()
    {
        var count = _lines.Count;
        while (count > 1 && Height(count) > _box.Y + 0.5f) count--;
        // Lines were dropped from below, though the first stays even if it is too high. The last
        // one kept gets points whatever room it has, because text is missing after it.
        IsCut = count < _lines.Count;
        if (IsCut)
        {
            _lines.RemoveRange(count, _lines.Count - count);
            _lines[^1] = Cut(_lines[^1]);
        }
        for (var i = 0; i < _lines.Count; i++)
        {
            // A line that already has its points must not get them twice. The others can be too
            // wide where the text doesn't wrap or a word can't be torn.
            if (_lines[i].IsCut || _lines[i].Width <= _box.X + 0.5f) continue;
            _lines[i] = Cut(_lines[i]);
            IsCut = true;
        }
    }

    Line Cut(Line line)
    {
        var points = PointsWidth;
        var end = line.End;
        var width = line.Width;
        // Takes characters off the end until the points fit, and goes on past spaces and places
        // where a mark would lose its letter. In a very narrow box the points alone remain.
        while (end > line.Start && (width + points > _box.X || _text.Text[end - 1] == ' ' || !LineBreaks.MayTear(_text.Text, end)))
            width -= _widths[--end];
        return line with { End = end, Width = width + points, IsCut = true };
    }

    ShapedText PointsText => ShapedText.Of(Points.ToString(), false);
    /// <summary>
    /// Measured at the label's size, whatever look the line ends with; 0 if no font has given a
    /// glyph.
    /// </summary>
    float PointsWidth => PointsText.Glyphs.Count > 0 ? PointsText.Glyphs[0].Advance * _size : 0;

    void PlaceLines()
    {
        _glyphs.Clear();
        _pictures.Clear();
        // The widths are at least as long as the text by now, so their length serves here as well.
        if (_spots.Length < _text.Text.Length) _spots = new Spot[_widths.Length];
        // Characters that get no glyph below keep -1: line feeds, hanging spaces, what was cut and
        // the later letters of a joined glyph.
        Array.Fill(_spots, new Spot(0, 0, -1), 0, _text.Text.Length);
        var height = Height(_lines.Count);
        var widest = 0f;
        // First the upper edge of all lines, measured from below, then down to the first line of
        // writing. One line of size 20 and height 27 in a box of 100 has its edge at 63.5 in the
        // middle, and is written at 43.5.
        var y = _style.Vertical switch
        {
            TextVertical.Top => _box.Y,
            TextVertical.Bottom => height,
            _ => (_box.Y + height) / 2,
        } - Reach.Up * _lines[0].Size;
        for (var i = 0; i < _lines.Count; i++)
        {
            if (i > 0) y -= Step(_lines[i - 1], _lines[i]);
            _lines[i] = _lines[i] with { Y = y };
            widest = Math.Max(widest, _lines[i].Width);
            PlaceLine(i);
        }
        Extent = new Vector2(widest, height);
    }

    /// <summary>
    /// Start and End follow the direction of the whole text. A line wider than the box gets a
    /// negative start when centred or set to the right.
    /// </summary>
    float LineStart(in Line line) => _style.Align switch
    {
        TextAlign.Center => (_box.X - line.Width) / 2,
        TextAlign.Right => _box.X - line.Width,
        TextAlign.Start when _text.RightToLeft => _box.X - line.Width,
        TextAlign.End when !_text.RightToLeft => _box.X - line.Width,
        _ => 0,
    };

    void PlaceLine(int index)
    {
        var line = _lines[index];
        // In a box without end, as when measuring, centring would give an infinite place.
        var x = float.IsFinite(_box.X) ? LineStart(line) : 0;
        OrderPieces(line);
        foreach (var piece in _pieces)
        {
            if (piece.Run < 0) PlacePoints(ref x, line);
            else PlacePiece(piece, ref x, index);
        }
    }

    /// <summary>Cuts the runs of a line to its ends and turns round what runs from right to left.</summary>
    void OrderPieces(in Line line)
    {
        _pieces.Clear();
        byte highest = 0, lowestOdd = byte.MaxValue;
        var runs = CollectionsMarshal.AsSpan(_text.Runs);
        for (var r = 0; r < runs.Length; r++)
        {
            if (runs[r].End <= line.Start || runs[r].Start >= line.End) continue;
            _pieces.Add(new Piece(r, Math.Max(line.Start, runs[r].Start), Math.Min(line.End, runs[r].End), runs[r].Level));
        }
        // The points have the level of the whole text, so the turning below brings them to the
        // left end where it runs from right to left.
        if (line.IsCut) _pieces.Add(new Piece(-1, 0, 0, (byte)(_text.RightToLeft ? 1 : 0)));
        foreach (var piece in _pieces)
        {
            highest = Math.Max(highest, piece.Level);
            if (piece.Level % 2 == 1) lowestOdd = Math.Min(lowestOdd, piece.Level);
        }
        // From the highest level down to the lowest odd one, each stretch of at least that level
        // is turned round. Levels 1, 2, 1 end up as third, second, first piece. Without an odd
        // level the loop doesn't run. Whole pieces are turned, as the glyphs in a run already
        // stand from left to right.
        for (var level = highest; level >= lowestOdd; level--)
            for (var i = 0; i < _pieces.Count; i++)
            {
                var end = i;
                while (end < _pieces.Count && _pieces[end].Level >= level) end++;
                if (end > i + 1) _pieces.Reverse(i, end - i);
                // The piece at end has a lower level, so the loop may step over it.
                i = Math.Max(i, end);
            }
    }

    void PlacePiece(in Piece piece, ref float x, int line)
    {
        var run = _text.Runs[piece.Run];
        var look = _style.Bold ? run.Look with { Bold = true } : run.Look;
        var size = SizeOf(look);
        var y = _lines[line].Y + look.Rise * _size;
        for (var g = run.FirstGlyph; g < run.FirstGlyph + run.GlyphCount; g++)
        {
            var glyph = _text.Glyphs[g];
            // A run that wraps keeps its glyphs from one shaping, and each line picks out its own.
            if (glyph.Character < piece.Start || glyph.Character >= piece.End) continue;
            var advance = Advance(g, size);
            // Noted even when nothing is drawn, so the caret finds a place at a picture that is
            // missing.
            AddSpot(glyph.Character, x, x + advance, line, piece.Level % 2 == 1);
            if (run.Sprite is { } sprite)
            {
                var height = ShapedText.PictureHeight * size;
                // The picture's middle lies 0.35 of the letter size above the line of writing: at
                // size 20 it is 23 high and reaches from -4.5 to 18.5.
                _pictures.Add(new PlacedPicture(sprite, new Rect(x, y + 0.35f * size - height / 2, advance, height), look, glyph.Character));
            }
            else if (run.Font is { } font)
                _glyphs.Add(new PlacedGlyph(font, glyph.Id, new Vector2(x + glyph.X * size, y + glyph.Y * size), size, look, glyph.Character));
            x += advance;
        }
    }

    void PlacePoints(ref float x, in Line line)
    {
        if (PointsText.Glyphs.Count == 0) return;
        // The points count as the last character that was kept, or as 0 if none was.
        var last = Math.Max(0, line.End - 1);
        _glyphs.Add(new PlacedGlyph(PointsText.Runs[0].Font!, PointsText.Glyphs[0].Id, new Vector2(x, line.Y), _size, TextLook.Plain, last));
        x += PointsWidth;
    }

    void AddSpot(int character, float left, float right, int line, bool rightToLeft)
    {
        ref var spot = ref _spots[character];
        // From is the edge where reading begins, which is the right one in text from right to
        // left. More glyphs of the same character widen the spot to both sides: 10 to 20 and 20 to
        // 24 become From 24, To 10.
        var (from, to) = rightToLeft ? (right, left) : (left, right);
        if (spot.Line < 0) spot = new Spot(from, to, line);
        else if (rightToLeft) spot = spot with { From = Math.Max(spot.From, from), To = Math.Min(spot.To, to) };
        else spot = spot with { From = Math.Min(spot.From, from), To = Math.Max(spot.To, to) };
    }

    /// <summary>Where a caret before that character stands: the middle of its height, and its height.</summary>
    public (Vector2 At, float Height) Caret(int index)
    {
        var (up, down) = Reach;
        var line = LineOf(index);
        var y = Middle(line);
        var height = (up + down) * _lines[line].Size;
        return (new Vector2(CaretX(index, line), y), height);
    }

    /// <summary>The place between two characters that lies nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        // Goes down while the point lies below the halfway height between two line middles; y
        // grows upwards.
        var line = 0;
        while (line + 1 < _lines.Count && point.Y < (Middle(line) + Middle(line + 1)) / 2) line++;
        var (best, least) = (_lines[line].Start, float.MaxValue);
        for (var i = _lines[line].Start; i <= _lines[line].End; i++)
        {
            // Skips places inside one character, such as between a letter and a mark that has no
            // glyph of its own. Closing marks can't begin a line either, but they have a spot and
            // stay reachable.
            if (i < _text.Text.Length && i > 0 && !LineBreaks.MayTear(_text.Text, i) && _spots[i].Line < 0) continue;
            var distance = MathF.Abs(CaretX(i, line) - point.X);
            // At equal distance the earlier place wins.
            if (distance < least) (best, least) = (i, distance);
        }
        return best;
    }

    /// <summary>Adds the rectangles that cover a stretch of characters.</summary>
    internal void Cover(int from, int to, List<Rect> into)
    {
        var (up, down) = Reach;
        // One box for each character with a spot, added to what the list already holds. The range
        // must lie within the text.
        for (var i = from; i < to; i++)
        {
            var spot = _spots[i];
            if (spot.Line < 0) continue;
            var height = (up + down) * _lines[spot.Line].Size;
            var left = Math.Min(spot.From, spot.To);
            into.Add(new Rect(left, Middle(spot.Line) - height / 2, Math.Max(spot.From, spot.To) - left, height));
        }
    }

    int LineOf(int index)
    {
        // Where a line wraps, the place between both lines belongs to the lower one, while the
        // spaces hanging over the edge belong to the upper.
        var line = 0;
        while (line + 1 < _lines.Count && index >= _lines[line + 1].Start) line++;
        return line;
    }

    /// <summary>The height of the middle of a line.</summary>
    float Middle(int line)
    {
        var (up, down) = Reach;
        return _lines[line].Y + (up - down) / 2 * _lines[line].Size;
    }

    float CaretX(int index, int line)
    {
        // The spot may lie in the next line when the place is the end of this one; then the
        // character before it decides.
        if (index < _text.Text.Length && _spots[index].Line == line) return _spots[index].From;
        // Between the letters of a joined glyph, or behind the last one.
        for (var i = index - 1; i >= _lines[line].Start; i--)
            if (_spots[i].Line == line)
            {
                var end = index;
                while (end < _lines[line].End && _spots[end].Line < 0) end++;
                // Shares a joined glyph evenly among its characters: for three from 0 to 30, the
                // caret before the second stands at 10. Behind the last character the share is 1,
                // the far edge.
                return float.Lerp(_spots[i].From, _spots[i].To, (float)(index - i) / (end - i));
            }
        // Nothing in the line stands before the caret, as in an empty line.
        return LineStart(_lines[line]);
    }
}
