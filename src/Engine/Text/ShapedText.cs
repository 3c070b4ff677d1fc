/*
 * Turns a string into glyphs at letter size 1, so that one result serves any size and line width.
 * Of looks the text up in a shared table and builds it on a miss. The constructor first strips
 * marks and finds break places and direction, then shapes paragraph by paragraph, since a run must
 * not cross a line feed. Each paragraph is cut into runs wherever look, level or font changes, and
 * the runs and glyphs go into two lists that TextLayout reads by index.
 */
using HarfBuzzSharp;

namespace Brindlemoor.Engine;

/// <summary>A glyph at letter size 1; X and Y move it from the place of writing.</summary>
readonly record struct ShapedGlyph(ushort Id, int Character, float Advance, float X, float Y);

/// <summary>Characters that share font, look and direction. Glyphs stand from left to right, whatever the direction.</summary>
readonly record struct ShapedRun(int Start, int End, byte Level, TextLook Look, FontFace? Font, Sprite? Sprite, int FirstGlyph, int GlyphCount);

/// <summary>
/// A text turned into glyphs, before anybody says how large it is or how wide its lines are. Equal texts share one.
/// </summary>
sealed class ShapedText
{
    const int MostKept = 4096;
    /// <summary>Height of a picture in a text, as a share of the letter size.</summary>
    public const float PictureHeight = 1.15f;

    /// <summary>
    /// The script is part of the key because the constructor consults it for the direction of the
    /// text.
    /// </summary>
    static readonly RunStatic<Dictionary<(string Source, bool Marks, string Script), ShapedText>> Known = new(() => []);

    readonly List<ShapedRun> _runs = [];
    readonly List<ShapedGlyph> _glyphs = [];
    readonly bool[] _mayBreak;
    /// <summary>
    /// Direction level of each character: odd runs from right to left. Stays 0 where no paragraph
    /// needed levels.
    /// </summary>
    readonly byte[] _levels;

    ShapedText(string source, bool marks)
    {
        // From here on indices count in the cleaned text, and once marks are read, in Text. They
        // don't fit the source.
        source = source.Replace("\r", "").Replace('\t', ' ');
        (Text, Looks) = marks ? Markup.Read(source) : (source, Markup.Plain);
        _mayBreak = new bool[Text.Length];
        _levels = new byte[Text.Length];
        LineBreaks.Find(Text, _mayBreak);
        RightToLeft = Bidi.IsNeeded(Text) && Bidi.IsRightToLeft(Text, Fonts.Script.Value == "Arab");
        using var buffer = new HarfBuzzSharp.Buffer();
        for (var start = 0; start < Text.Length;)
        {
            // The line feed itself gets no run and no glyph, so its width stays 0 in the layout.
            var end = Text.IndexOf('\n', start);
            if (end < 0) end = Text.Length;
            ShapeParagraph(buffer, start, end);
            start = end + 1;
        }
    }

    /// <summary>The characters that are shown, without marks.</summary>
    public string Text { get; }
    public (int Start, TextLook Look)[] Looks { get; }
    public bool RightToLeft { get; }
    public List<ShapedRun> Runs => _runs;
    public List<ShapedGlyph> Glyphs => _glyphs;

    public bool MayBreak(int at) => _mayBreak[at];

    public static ShapedText Of(string source, bool marks)
    {
        var known = Known.Value;
        var key = (source, marks, Fonts.Script.Value);
        if (known.TryGetValue(key, out var shaped)) return shaped;
        // Counters bring new texts for ever; what is still shown is held by its label.
        if (known.Count >= MostKept) known.Clear();
        return known[key] = new ShapedText(source, marks);
    }

    void ShapeParagraph(HarfBuzzSharp.Buffer buffer, int start, int end)
    {
        // In a text from right to left, a paragraph of Latin letters alone needs levels too, or it
        // would keep level 0 and be ordered the wrong way.
        if (Bidi.IsNeeded(Text.AsSpan(start, end - start)) || RightToLeft)
            Bidi.Levels(Text.AsSpan(start, end - start), RightToLeft, _levels.AsSpan(start, end - start));
        // Looks begins with an entry at 0, so an index is found for any start.
        var look = Array.FindLastIndex(Looks, l => l.Start <= start);
        FontFace? font = null;
        for (var i = start; i < end;)
        {
            while (look + 1 < Looks.Length && Looks[look + 1].Start <= i) look++;
            var lookEnd = look + 1 < Looks.Length ? Math.Min(end, Looks[look + 1].Start) : end;
            font = FontAt(i, font);
            // A run holds at least one character, which keeps the loop moving even where no font
            // is found.
            var runEnd = i + 1;
            while (runEnd < lookEnd && _levels[runEnd] == _levels[i] && FontAt(runEnd, font) == font) runEnd++;
            // A picture sign that came in as plain text has no sprite name in its look and is
            // shaped like a letter.
            if (Text[i] == Markup.PictureMark && Looks[look].Look.Sprite is { } picture) AddPicture(i, Looks[look].Look, picture);
            else AddRun(buffer, i, runEnd, Looks[look].Look, font);
            i = runEnd;
        }
    }

    FontFace? FontAt(int at, FontFace? before)
    {
        // The second half of a pair keeps the font of the first, so that a run can't split the
        // pair.
        if (char.IsLowSurrogate(Text[at])) return before;
        var isPair = char.IsHighSurrogate(Text[at]) && at + 1 < Text.Length && char.IsLowSurrogate(Text[at + 1]);
        return Fonts.For(isPair ? char.ConvertToUtf32(Text[at], Text[at + 1]) : Text[at], before);
    }

    void AddPicture(int at, TextLook look, string name)
    {
        var sprite = Sprites.Find(name);
        // A picture of 200 by 100 is 2 * 1.15 = 2.3 letter sizes wide. An unknown name takes no
        // room but keeps its run and glyph.
        var width = sprite is null ? 0 : sprite.Size.X / sprite.Size.Y * PictureHeight;
        _runs.Add(new ShapedRun(at, at + 1, _levels[at], look, null, sprite, _glyphs.Count, 1));
        _glyphs.Add(new ShapedGlyph(0, at, width, 0, 0));
    }

    void AddRun(HarfBuzzSharp.Buffer buffer, int start, int end, TextLook look, FontFace? font)
    {
        var first = _glyphs.Count;
        // Without a font the run is still added, with no glyphs.
        if (font is not null)
        {
            buffer.ClearContents();
            // The whole text goes in with the stretch to shape, so letters at the edge of a run
            // see their neighbours, and clusters come back as indices into Text.
            buffer.AddUtf16(Text.AsSpan(), start, end - start);
            // Must be set before the guess, which fills in just what is still unset.
            buffer.Direction = (_levels[start] & 1) == 1 ? Direction.RightToLeft : Direction.LeftToRight;
            buffer.GuessSegmentProperties();
            font.Shape(buffer);
            var infos = buffer.GetGlyphInfoSpan();
            var places = buffer.GetGlyphPositionSpan();
            // Codepoint holds the glyph's number after shaping. Several glyphs may name the same
            // character, and a joined glyph names the first of its characters.
            for (var i = 0; i < infos.Length; i++)
                _glyphs.Add(new ShapedGlyph((ushort)infos[i].Codepoint, (int)infos[i].Cluster,
                    FontFace.ToShare(places[i].XAdvance), FontFace.ToShare(places[i].XOffset), FontFace.ToShare(places[i].YOffset)));
        }
        _runs.Add(new ShapedRun(start, end, _levels[start], look, font, null, first, _glyphs.Count - first));
    }
}
