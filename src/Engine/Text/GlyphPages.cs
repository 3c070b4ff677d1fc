using System.Numerics;
using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>
/// A drawn letter: its part of a page, and the rectangle that it covers, in pixels from the place of writing, y up. An empty
/// one has no page.
/// </summary>
readonly record struct Glyph(Texture? Page, Vector4 Uv, Rect Pixels);

/// <summary>
/// Letters drawn once for each size and rim, white, side by side on pages that all texts share. When the pages are full they
/// are filled anew between two frames; then <see cref="Generation"/> tells who holds letters to ask again.
/// </summary>
sealed class GlyphPages
{
    const int PageSize = 1024;
    /// <summary>What a single picture needs beyond that, it gets.</summary>
    public const int MostPages = 8;
    /// <summary>Larger letters are drawn this large and stretched.</summary>
    public const float LargestPixels = 240;

    readonly record struct Key(FontFace Font, ushort Id, ushort Size, ushort Rim, byte Place, bool Slanted);

    static readonly RunStatic<GlyphPages> Instance = new(() => new GlyphPages());
    readonly Dictionary<Key, Glyph> _glyphs = [];
    readonly List<Texture> _pages = [];
    int _page, _x, _y, _row;
    long _frame = -1;

    public static GlyphPages Shared => Instance.Value;
    public int Generation { get; private set; }
    public int Count => _pages.Count;

    /// <summary>
    /// Another picture begins within the same frame. While a window's edge is dragged the game stands still, yet each size of the
    /// window brings new sizes of letters.
    /// </summary>
    public void BeginPicture() => _frame = -1;

    /// <summary>To be called before letters are drawn: only before the first ones of a frame may the pages change.</summary>
    public void BeginFrame()
    {
        if (_frame == Time.Frame) return;
        _frame = Time.Frame;
        if (_page < MostPages) return;
        Generation++;
        _glyphs.Clear();
        (_page, _x, _y, _row) = (0, 0, 0, 0);
    }

    /// <summary>A letter of that height in pixels, its rim so many pixels wide, shifted right by a part of a pixel (0 to 1).</summary>
    public Glyph Get(FontFace font, ushort id, float pixels, float rim, float shift, bool slanted)
    {
        var place = (int)(shift * font.PlacesInPixel) % font.PlacesInPixel;
        var key = new Key(font, id, (ushort)MathF.Round(pixels * 4), (ushort)MathF.Round(rim * 4), (byte)place, slanted);
        if (_glyphs.TryGetValue(key, out var known)) return known;
        return _glyphs[key] = Make(key, (float)place / font.PlacesInPixel);
    }

    Glyph Make(Key key, float shift)
    {
        using var font = new SKFont(key.Font.Outlines, key.Size / 4f) { Hinting = SKFontHinting.None, Subpixel = true, SkewX = key.Slanted ? -0.2f : 0 };
        using var outline = font.GetGlyphPath(key.Id);
        if (outline is null || outline.IsEmpty) return default;
        var rim = key.Rim / 4f;
        var bounds = outline.Bounds;
        // A pixel of air on each side, so that neighbours don't shine through when the letter is moved or stretched.
        var left = (int)MathF.Floor(bounds.Left + shift - rim) - 1;
        var top = (int)MathF.Floor(bounds.Top - rim) - 1;
        var width = (int)MathF.Ceiling(bounds.Right + shift + rim) + 1 - left;
        var height = (int)MathF.Ceiling(bounds.Bottom + rim) + 1 - top;

        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(picture);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (rim > 0) (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, rim * 2, SKStrokeJoin.Round);
        canvas.Translate(shift - left, -top);
        canvas.DrawPath(outline, paint);
        canvas.Flush();

        var (x, y) = FindRoom(width, height);
        _pages[_page].Update(x, y, width, height, picture.GetPixelSpan());
        var uv = new Vector4(x, y, x + width, y + height) / PageSize;
        return new Glyph(_pages[_page], uv, new Rect(left, -top - height, width, height));
    }

    /// <summary>Rows from the top, each as high as its highest letter.</summary>
    (int X, int Y) FindRoom(int width, int height)
    {
        if (_x + width > PageSize) (_x, _y, _row) = (0, _y + _row, 0);
        if (_y + height > PageSize) (_page, _x, _y, _row) = (_page + 1, 0, 0, 0);
        if (_page == _pages.Count) _pages.Add(new Texture(PageSize, PageSize));
        // What lay between the letters before would shine through beside the new ones.
        else if (_x + _y == 0) _pages[_page].Clear();
        var place = (_x, _y);
        _x += width;
        _row = Math.Max(_row, height);
        return place;
    }
}
