using System.Globalization;
using HarfBuzzSharp;
using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>One font file, read when its first letter is needed. Measures are shares of the letter size.</summary>
sealed class FontFace(int index, string path)
{
    const int Scale = 1 << 14;
    static readonly (float Up, float Down) Usual = (1, 0.35f);

    readonly Lazy<(Font Shapes, SKTypeface Outlines, (float Up, float Down) Reach)?> _loaded = new(() => Load(path));

    public int Index { get; } = index;
    public List<string> Scripts { get; } = [];
    /// <summary>Chinese, Japanese and Korean letters are too many to be drawn for each quarter of a pixel.</summary>
    public int PlacesInPixel => Scripts.Exists(s => s is "Jpan" or "Kore" or "Hans" or "Hant") ? 1 : 4;
    public SKTypeface Outlines => _loaded.Value!.Value.Outlines;

    /// <summary>Height above and depth below the line.</summary>
    public (float Up, float Down) Reach => _loaded.Value?.Reach ?? Usual;

    public bool Has(int character) => _loaded.Value is { } font && font.Shapes.TryGetNominalGlyph((uint)character, out _);

    /// <summary>Turns a run of characters into glyphs, which stand in the buffer from left to right.</summary>
    public void Shape(HarfBuzzSharp.Buffer buffer) => _loaded.Value!.Value.Shapes.Shape(buffer);

    public static float ToShare(int value) => (float)value / Scale;

    static (Font, SKTypeface, (float, float))? Load(string path)
    {
        if (!File.Exists(path) || SKTypeface.FromFile(path) is not { } outlines)
        {
            Log.Error($"[Fonts] {Path.GetFileName(path)} is missing or no font.");
            return null;
        }
        using var face = ReadFace(path);
        var font = new Font(face);
        font.SetFunctionsOpenType();
        font.SetScale(Scale, Scale);
        // Every line that is measured asks for it.
        return (font, outlines, font.TryGetHorizontalFontExtents(out var reach) ? (ToShare(reach.Ascender), -ToShare(reach.Descender)) : Usual);
    }

    /// <summary>HarfBuzz itself finds no file on Windows whose path has letters that the system's old code page lacks.</summary>
    static unsafe Face ReadFace(string path)
    {
        var bytes = File.ReadAllBytes(path);
        fixed (byte* start = bytes)
        {
            // Copied, as the runtime moves its own memory.
            using var file = new Blob((nint)start, bytes.Length, MemoryMode.Duplicate);
            return new Face(file, 0);
        }
    }
}

/// <summary>
/// The game's letters: which font draws which character. Chinese characters look different in each language, so the font
/// of the player's own script is asked first.
/// </summary>
static class Fonts
{
    [OutlivesRuns("Fonts are files that don't change.")]
    static readonly Lazy<FontFace[]> Faces = new(ReadList);
    static readonly RunStatic<Dictionary<(string Script, int Character), FontFace?>> Known = new(() => []);

    /// <summary>The script of the player's language, as ISO 15924 names it.</summary>
    public static RunStatic<string> Script { get; } = new(() => "Latn");

    /// <summary>The font that sets the height of lines, whatever is written in them.</summary>
    public static FontFace? Main => Faces.Value.Length > 0 ? Faces.Value[0] : null;
    public static FontFace At(int index) => Faces.Value[index];

    /// <summary>The font for a character; marks and spaces stay with what stands before them.</summary>
    public static FontFace? For(int character, FontFace? before)
    {
        // No font has it: to ask them all would read them all, for which the first picture in a text held the game up.
        if (character == Markup.PictureMark) return Main;
        if (before is not null && StaysWithNeighbour(character) && before.Has(character)) return before;
        var known = Known.Value;
        if (known.TryGetValue((Script.Value, character), out var face)) return face;
        return known[(Script.Value, character)] = Choose(character, ScriptOf(character), Script.Value);
    }

    public static bool CanDraw(int character) => For(character, null) is { } font && font.Has(character);

    static FontFace? Choose(int character, string script, string own)
    {
        return First(character, f => script == "Hani" && f.Scripts.Contains(own) && IsEastAsian(own))
            ?? First(character, f => f.Scripts.Exists(s => Covers(s, script)))
            ?? First(character, f => f.Scripts.Contains("Latn"))
            ?? First(character, f => f.Scripts.Contains(own))
            ?? First(character, _ => true)
            ?? Main;
    }

    static FontFace? First(int character, Func<FontFace, bool> isAsked)
    {
        foreach (var face in Faces.Value)
            if (isAsked(face) && face.Has(character)) return face;
        return null;
    }

    static bool StaysWithNeighbour(int character) => character == ' ' || character is '\u00A0' or '\u200B' or '\u200C' or '\u200D'
        || CharUnicodeInfo.GetUnicodeCategory(character) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.Format;

    static bool IsEastAsian(string script) => script is "Jpan" or "Kore" or "Hans" or "Hant";

    static bool Covers(string fontScript, string script) =>
        fontScript == script || script == "Hani" && IsEastAsian(fontScript) || script == "Kana" && fontScript == "Jpan" || script == "Hang" && fontScript == "Kore";

    static string ScriptOf(int c) => c switch
    {
        < 0x370 or >= 0x1E00 and <= 0x1EFF => "Latn",
        <= 0x3FF or >= 0x1F00 and <= 0x1FFF => "Grek",
        <= 0x52F => "Cyrl",
        >= 0x600 and <= 0x8FF or >= 0xFB50 and <= 0xFDFF or >= 0xFE70 and <= 0xFEFE => "Arab",
        >= 0xE00 and <= 0xE7F => "Thai",
        >= 0x1100 and <= 0x11FF or >= 0x3130 and <= 0x318F or >= 0xAC00 and <= 0xD7FF => "Hang",
        >= 0x3040 and <= 0x30FF => "Kana",
        >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0x20000 and <= 0x3FFFF => "Hani",
        _ => "",
    };

    static FontFace[] ReadList()
    {
        var folder = ContentFolder.Path("fonts");
        var list = Path.Combine(folder, "fonts.csv");
        var faces = new List<(string File, FontFace Face)>();
        if (!File.Exists(list))
        {
            Log.Error("[Fonts] fonts.csv is missing: nothing can be written.");
            return [];
        }
        var rows = new CsvReader(File.ReadAllText(list));
        rows.Read();
        while (rows.Read())
        {
            var file = rows[0];
            var face = faces.Find(f => f.File == file).Face;
            if (face is null) faces.Add((file, face = new FontFace(faces.Count, Path.Combine(folder, file))));
            face.Scripts.Add(rows[1]);
        }
        return [.. faces.Select(f => f.Face)];
    }
}
