using System.Numerics;
using System.Runtime.InteropServices;

namespace Brindlemoor.Engine;

/// <summary>
/// Draws a text that has been laid out. It keeps the quads and finds them anew only when letters, rim or size on the screen
/// change. A text at rest lies on whole pixels; one that moves glides.
/// </summary>
sealed class TextPicture
{
    enum Part : byte { Drop, Rim, Letter, Picture }
    readonly record struct Quad(Texture Texture, Rect To, Vector4 Uv, Part Part, Color? Own);
    /// <summary>What the quads depend on, beside the place on the screen.</summary>
    readonly record struct Source(TextLayout Layout, int Version, int Generation, Vector2 Origin, float Rim, float Drop, int Characters);
    /// <summary>Pixels a unit, across and up, and whether letters may lie on whole pixels of this placement.</summary>
    readonly record struct Grid(Vector2 Density, bool Snaps, Vector2 Offset);

    readonly List<Quad> _quads = [];
    Source _source;
    Matrix3x2 _last, _built;
    float _density;

    /// <summary>Draws the first characters of a layout whose rectangle has its lower left corner at the origin.</summary>
    public void Draw(Painter painter, TextLayout layout, Vector2 origin, in TextPaint paint, int characters = int.MaxValue)
    {
        GlyphPages.Shared.BeginFrame();
        var source = new Source(layout, layout.Version, GlyphPages.Shared.Generation, origin, paint.Outline, paint.Drop, characters);
        var place = painter.Transform * Matrix3x2.CreateScale(painter.Density);
        var stretch = MathF.Sqrt(MathF.Abs(place.GetDeterminant()));
        var rests = place == _last || MathF.Abs(stretch / painter.Scale - 1) < 0.01f && _density == 0;
        _last = place;
        if (source != _source || (rests ? place != _built : stretch > _density * 1.4f))
        {
            _source = source;
            _built = rests ? place : default;
            // What grows or shrinks is drawn in its natural size, or every step of the way would need letters of its own.
            _density = rests ? stretch : Math.Max(stretch, painter.Scale);
            var snaps = rests && IsUpright(place);
            Build(layout, origin, paint, characters, new Grid(snaps ? new Vector2(place.M11, place.M22) : new Vector2(_density), snaps, place.Translation));
        }
        foreach (ref readonly var quad in CollectionsMarshal.AsSpan(_quads)) painter.Quad(quad.Texture, quad.To, quad.Uv, ColorOf(quad, paint));
    }

    static bool IsUpright(Matrix3x2 place) => place is { M12: 0, M21: 0, M11: > 0 } && MathF.Abs(place.M22 / place.M11 - 1) < 0.01f;

    static Color ColorOf(in Quad quad, in TextPaint paint) => quad.Part switch
    {
        Part.Drop or Part.Rim => paint.OutlineColor with { A = paint.OutlineColor.A * paint.Color.A },
        Part.Letter when quad.Own is null => paint.Color,
        _ => (quad.Own ?? Color.White) with { A = (quad.Own?.A ?? 1) * paint.Color.A },
    };

    void Build(TextLayout layout, Vector2 origin, in TextPaint paint, int characters, Grid grid)
    {
        _quads.Clear();
        if (grid.Density.X <= 0) return;
        if (paint.Drop > 0) AddLetters(layout, origin - new Vector2(0, paint.Drop), paint.Outline, Part.Drop, characters, grid);
        // All rims first, or they would cut into the letters before them.
        if (paint.Outline > 0) AddLetters(layout, origin, paint.Outline, Part.Rim, characters, grid);
        AddLetters(layout, origin, 0, Part.Letter, characters, grid);
        foreach (var picture in layout.Pictures)
            if (picture.Character < characters)
                _quads.Add(new Quad(picture.Sprite.Texture, picture.To with { X = picture.To.X + origin.X, Y = picture.To.Y + origin.Y }, picture.Sprite.Uv, Part.Picture, picture.Look.Color));
    }

    void AddLetters(TextLayout layout, Vector2 origin, float rim, Part part, int characters, Grid grid)
    {
        var pages = GlyphPages.Shared;
        foreach (ref readonly var letter in CollectionsMarshal.AsSpan(layout.Glyphs))
        {
            if (letter.Character >= characters) continue;
            var pixels = letter.Size * grid.Density.X;
            if (pixels < 1) continue;
            var density = grid.Density * Math.Min(1, GlyphPages.LargestPixels / pixels);
            var at = (letter.At + origin) * density;
            var shift = 0f;
            if (grid.Snaps && density == grid.Density)
            {
                var places = letter.Font.PlacesInPixel;
                var onScreen = at + grid.Offset;
                var x = MathF.Round(onScreen.X * places) / places;
                shift = x - MathF.Floor(x);
                at = new Vector2(MathF.Floor(x), MathF.Round(onScreen.Y)) - grid.Offset;
            }
            var bold = letter.Look.Bold ? letter.Size * density.X * 0.015f : 0;
            var glyph = pages.Get(letter.Font, letter.Id, letter.Size * density.X, rim * density.X + bold, shift, letter.Look.Italic);
            if (glyph.Page is null) continue;
            var (from, size) = ((at + glyph.Pixels.Min) / density, glyph.Pixels.Size / density);
            _quads.Add(new Quad(glyph.Page, new Rect(from.X, from.Y, size.X, size.Y), glyph.Uv, part, letter.Look.Color));
        }
    }
}
