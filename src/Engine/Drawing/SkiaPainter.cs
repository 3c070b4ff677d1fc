/*
 * Renders with Skia into a bitmap in memory, which can be written out as a PNG. Each shape arrives
 * through Add, which sets up tint and opacity and passes the shape on whole or as triangles; Piece
 * then works out how the texture lies on the pixels and draws it. Everything goes to the current
 * target and is scaled by its density. BeginLights swaps both for a smaller light map, and
 * EndLights swaps them back and multiplies that map onto the picture. Images and colour filters
 * are cached until the painter is disposed.
 */
using System.Numerics;
using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>Draws with the processor alone: pictures of the game where there is no screen and no graphics card.</summary>
public sealed class SkiaPainter : Painter, IDisposable
{
    /// <summary>Smaller copies of a whole sheet are kept in Skia's cache; if they don't fit they are made anew for each sprite.</summary>
    const long CacheBytes = 512 << 20;

    /// <summary>
    /// Runs for each pixel of a shape that is shaded. The window uniform turns a pixel into a place
    /// in units, and a light with alpha 0 means that no light is applied, so edges can be drawn
    /// without one.
    /// </summary>
    [OutlivesRuns("A program for the picture, which nothing changes.")]
    static readonly SKRuntimeEffect Night = SKRuntimeEffect.CreateShader($$"""
        uniform shader picture;
        uniform shader light;
        uniform shader fireward;
        uniform shader skyward;
        uniform vec4 window;
        uniform float alive;
        half3{{InNight}}
        {{OnEdges}}
        half4 main(float2 at)
        {
            half4 c = picture.eval(at);
            vec2 place = window.xy + at * window.zw;
            float body = paint(c);
            if (alive > 0) c = inked(c);
            else if (fire.w > 0) c = inAir(c, body, place);
            vec4 shine = light.eval(at);
            if (shine.a > 0) c.rgb *= lit(c, shine.rgb);
            return fire.w > 0 ? edged(c, body, place, fireward.eval(at).a, skyward.eval(at).a) : c;
        }
        """, out _);

    /// <summary>
    /// Key of the filter cache. Add sets the tint's alpha to 1 and puts the real one into the
    /// paint, so a sprite that fades needs one filter, not one for each step.
    /// </summary>
    readonly record struct Look(Color Color, float Grey, Color Flash, float FlashAmount);

    readonly SKCanvas _canvas;
    readonly Dictionary<Texture, (SKImage Image, int Version)> _images = [];
    readonly Dictionary<Look, SKColorFilter> _filters = [];
    /// <summary>
    /// Shared by all shapes: Add sets its colour and filter, Piece its shader, and DrawShine reads
    /// its opacity.
    /// </summary>
    readonly SKPaint _paint = new() { IsAntialias = false };
    /// <summary>
    /// Set only between BeginLights and EndLights.
    /// </summary>
    SKBitmap? _lightMap;
    /// <summary>
    /// Changes together with its density, as Device converts places for whichever canvas is drawn
    /// on now.
    /// </summary>
    SKCanvas _target;
    Vector2 _targetDensity;

    /// <summary>Prepares a picture in which the play area is so many pixels wide; without a window it is all that is seen.</summary>
    public SkiaPainter(int width = (int)Width, Rect? window = null)
    {
        Window = window ?? Area;
        // The limit holds for the whole process, so it is only raised and a larger one is left
        // alone.
        if (SKGraphics.GetResourceCacheTotalByteLimit() < CacheBytes) SKGraphics.SetResourceCacheTotalByteLimit(CacheBytes);
        // At half of Width, a window 1200 units wide becomes 600 pixels wide. The density is taken
        // from the rounded size, so the window fills the bitmap exactly.
        Picture = new SKBitmap(Texture.Format((int)MathF.Round(Window.Width * width / Width), (int)MathF.Round(Window.Height * width / Width)));
        Density = new Vector2(Picture.Width, Picture.Height) / Window.Size;
        _target = _canvas = new SKCanvas(Picture);
        _targetDensity = Density;
        _canvas.Clear(SKColors.Black);
    }

    public SKBitmap Picture { get; }

    public void Save(string path)
    {
        using var file = File.Create(path);
        if (!Picture.Encode(file, SKEncodedImageFormat.Png, 100)) throw new IOException($"{path} can't be written.");
    }

    /// <summary>
    /// Starts the map with the ambient light, so that where no light is added the picture is still
    /// multiplied by that.
    /// </summary>
    public override void BeginLights(Color ambient)
    {
        _lightMap = new SKBitmap(Texture.Format((int)(Picture.Width * LightScale), (int)(Picture.Height * LightScale)));
        _target = new SKCanvas(_lightMap);
        _targetDensity = Density * LightScale;
        _target.Clear(new SKColorF(ambient.R, ambient.G, ambient.B));
    }

    /// <summary>
    /// Needs a BeginLights before it.
    /// </summary>
    public override void EndLights()
    {
        _target.Dispose();
        (_target, _targetDensity) = (_canvas, Density);
        using (var image = SKImage.FromBitmap(_lightMap!))
        using (var multiply = new SKPaint { BlendMode = SKBlendMode.Multiply })
        {
            // Device counts y downwards, so the lower left corner of the clip gives the larger y
            // and the upper right one the top. This needs the full density, which is restored
            // above.
            var (low, high) = (Device(new Vector4(Clip.Min, 0, 0)), Device(new Vector4(Clip.Max, 0, 0)));
            _canvas.Save();
            _canvas.ClipRect(new SKRect(low.X, high.Y, high.X, low.Y));
            // Stretches the small map over the whole picture; white leaves a pixel as it is, and
            // half grey halves it.
            _canvas.DrawImage(image, SKRect.Create(Picture.Width, Picture.Height), new SKSamplingOptions(SKFilterMode.Linear), multiply);
            _canvas.Restore();
        }
        _lightMap!.Dispose();
        _lightMap = null;
    }

    /// <summary>
    /// A corner holds its place in X and Y and its texture coordinates in Z and W. One flat mapping
    /// is fixed by three corners, so other shapes are split into a fan: five corners give 0-1-2,
    /// 0-2-3 and 0-3-4.
    /// </summary>
    protected internal override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine)
    {
        var effect = Effect;
        var look = new Look(color with { A = 1 }, effect.Grey, effect.Flash, effect.FlashAmount);
        _paint.ColorF = new SKColorF(1, 1, 1, color.A);
        _paint.ColorFilter = look is { Color: { R: >= 1, G: >= 1, B: >= 1 }, Grey: <= 0, FlashAmount: <= 0 } ? null : Filter(look);
        if (IsParallelogram(corners)) Piece(texture, corners, corners[0], corners[1], corners[3], shine);
        else
            for (var i = 2; i < corners.Length; i++)
                Piece(texture, [corners[0], corners[i - 1], corners[i]], corners[0], corners[i - 1], corners[i], shine);
    }

    /// <summary>Whether three corners already tell all about the fourth, in the picture and in the texture.</summary>
    static bool IsParallelogram(ReadOnlySpan<Vector4> c)
    {
        if (c.Length != 4) return false;
        // In a parallelogram opposite corners have equal sums: (0,0), (10,0), (10,5), (0,5) give
        // (10,5) twice.
        var off = Vector4.Abs(c[0] + c[2] - c[1] - c[3]);
        return off is { X: < 0.01f, Y: < 0.01f, Z: < 1e-5f, W: < 1e-5f };
    }

    /// <summary>
    /// Finds the mapping from texture to target by way of o and the two edges to a and b, then
    /// fills the shape with the texture as a shader.
    /// </summary>
    void Piece(Texture texture, ReadOnlySpan<Vector4> corners, Vector4 o, Vector4 a, Vector4 b, Vector3 shine)
    {
        var image = Image(texture);
        var size = new Vector2(image.Width, image.Height);
        var (u, v) = (new Vector2(a.Z - o.Z, a.W - o.W) * size, new Vector2(b.Z - o.Z, b.W - o.W) * size);
        GiveDirection(ref u, ref v);
        var (at, toA, toB) = (Device(o), Device(a), Device(b));
        var from = new Matrix3x2(u.X, u.Y, v.X, v.Y, o.Z * size.X, o.W * size.Y);
        var to = new Matrix3x2(toA.X - at.X, toA.Y - at.Y, toB.X - at.X, toB.Y - at.Y, at.X, at.Y);
        // A shape without area on the target draws nothing.
        if (!Matrix3x2.Invert(from, out var back) || MathF.Abs(to.GetDeterminant()) < 1e-6f) return;

        var sampling = new SKSamplingOptions(SKFilterMode.Linear, texture.IsShrunk ? SKMipmapMode.Linear : SKMipmapMode.None);
        // Vectors are rows here, so the left matrix works first: texture pixel to share of the
        // edges, then to target pixel.
        var m = back * to;
        using var plain = Moved(Vector2.Zero);
        var isPlain = Shade is { IsNone: true, HasEdges: false };
        using var light = isPlain ? null : Shade.IsNone ? SKShader.CreateColor(SKColors.Transparent) : Lit();
        var width = Shade.IsAlive ? ThinEdge : 1;
        // Where a picture is looked at in places of the program's own choice, Skia has no smaller copies of it.
        using var fireward = Shade.HasEdges ? Moved(Around.ToFire(new Vector2(a.X + b.X, a.Y + b.Y) / 2, width)) : null;
        using var skyward = Shade.HasEdges ? Moved(Around.ToSky(width)) : null;
        // Each child of the program gets a shader; without edges the plain picture fills the
        // places that are then not used.
        using var lit = light is null ? null : Night.ToShader(Known(), new SKRuntimeEffectChildren(Night) { ["picture"] = plain, ["light"] = light,
            ["fireward"] = fireward ?? plain, ["skyward"] = skyward ?? plain });
        var shader = lit ?? plain;
        using var path = Path(corners);
        _paint.Shader = shader;
        _target.DrawPath(path, _paint);
        if (shine != NoShine) DrawShine(path, shader, shine);
        // The shader is disposed on return, while the paint lives on.
        _paint.Shader = null;

        // Shifts the picture against the way, so a pixel reads what lies that way from it: 2 units
        // to the right at density 3 moves it 6 pixels left. The sign of y differs because pixels
        // count downwards. SKMatrix takes its values row by row for column vectors, hence the
        // swapped order.
        SKShader Moved(Vector2 way) => image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling,
            new SKMatrix(m.M11, m.M21, m.M31 - way.X * _targetDensity.X, m.M12, m.M22, m.M32 + way.Y * _targetDensity.Y, 0, 0, 1));
    }

    /// <summary>What the program for the picture asks for, besides the light.</summary>
    SKRuntimeEffectUniforms Known()
    {
        static float[] Four(Vector4 of) => [of.X, of.Y, of.Z, of.W];
        var (around, density) = (Shade.HasEdges ? Around : default, _targetDensity);
        return new(Night)
        {
            ["alive"] = Shade.IsAlive ? 1f : 0f,
            ["window"] = new[] { Window.X, Window.Top, 1 / density.X, -1 / density.Y },
            ["land"] = Four(around.Land), ["fire"] = Four(around.Fire), ["flame"] = Four(around.Flame), ["sky"] = Four(around.Sky), ["air"] = Four(around.Air),
        };
    }

    /// <summary>The light on what is drawn now, from its left to its right.</summary>
    SKShader Lit()
    {
        // Colours are opaque, which tells the program that there is light. Only x matters, and
        // beyond both ends the end colours go on.
        static SKColor Of(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B);
        var (left, right) = (Device(new Vector4(Shade.From, 0, 0, 0)), Device(new Vector4(Shade.To, 0, 0, 0)));
        return SKShader.CreateLinearGradient(new SKPoint(left.X, 0), new SKPoint(right.X, 0), [Of(Shade.Left), Of(Shade.Right)], SKShaderTileMode.Clamp);
    }

    /// <summary>Where a shape shows but a line or a point of the texture, that still needs two directions: tiny ones.</summary>
    static void GiveDirection(ref Vector2 u, ref Vector2 v)
    {
        // Without this the matrix in Piece could not be inverted. The shorter edge is replaced by
        // one of this length at right angles to the longer: u = (0,0) with v = (0,8) makes u
        // (-0.01,0).
        const float hair = 0.01f;
        if (MathF.Abs(u.X * v.Y - u.Y * v.X) > hair * hair) return;
        if (u.LengthSquared() + v.LengthSquared() < hair * hair) (u, v) = (new Vector2(hair, 0), new Vector2(0, hair));
        else if (u.LengthSquared() < v.LengthSquared()) u = new Vector2(-v.Y, v.X) * (hair / v.Length());
        else v = new Vector2(u.Y, -u.X) * (hair / u.Length());
    }

    /// <summary>
    /// The caller owns the path and disposes it.
    /// </summary>
    SKPath Path(ReadOnlySpan<Vector4> corners)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < corners.Length; i++)
        {
            var at = Device(corners[i]);
            if (i == 0) path.MoveTo(at.X, at.Y);
            else path.LineTo(at.X, at.Y);
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>Adds the band of light where the picture is.</summary>
    void DrawShine(SKPath path, SKShader picture, Vector3 shine)
    {
        var across = new Vector2(shine.X, shine.Y);
        // Along this step the product with across grows by 1 for each unit of t, so the band's
        // middle lies where that product plus shine.Z is 0. With across (0.5,0) and Z -2 the step
        // is (2,0) and the middle is at x = 4.
        var step = across / across.LengthSquared();
        var (start, end) = (Device(new Vector4(step * (-ShineWidth - shine.Z), 0, 0)), Device(new Vector4(step * (ShineWidth - shine.Z), 0, 0)));
        static SKColor Glow(float share) => SKColors.White.WithAlpha((byte)(share * ShineStrength * 255));
        using var band = SKShader.CreateLinearGradient(new SKPoint(start.X, start.Y), new SKPoint(end.X, end.Y),
            [Glow(0), Glow(0.156f), Glow(0.5f), Glow(0.844f), Glow(1), Glow(0.844f), Glow(0.5f), Glow(0.156f), Glow(0)], SKShaderTileMode.Clamp);
        // Keeps the band only as far as the picture is opaque. It is then added to what is drawn,
        // at the shape's opacity but without its tint or grey.
        using var inside = SKShader.CreateCompose(picture, band, SKBlendMode.SrcIn);
        using var paint = new SKPaint { Shader = inside, BlendMode = SKBlendMode.Plus, ColorF = _paint.ColorF };
        _target.DrawPath(path, paint);
    }

    Vector2 Device(Vector4 corner) => new Vector2(corner.X - Window.X, Window.Top - corner.Y) * _targetDensity;

    /// <summary>
    /// The cache owns the image, so callers must not dispose it.
    /// </summary>
    SKImage Image(Texture texture)
    {
        if (_images.TryGetValue(texture, out var known))
        {
            if (known.Version == texture.Version) return known.Image;
            known.Image.Dispose();
        }
        // The image looks at the texture's own pixels; a new version needs a new one, as Skia keeps what it has seen.
        var image = SKImage.FromPixels(texture.Pixels.PeekPixels());
        _images[texture] = (image, texture.Version);
        return image;
    }

    /// <summary>Tint, then grey, then flash, as one matrix on colours that are not multiplied.</summary>
    SKColorFilter Filter(Look look)
    {
        if (_filters.TryGetValue(look, out var known)) return known;
        var (tint, grey, flash, amount) = (new Vector3(look.Color.R, look.Color.G, look.Color.B), look.Grey, new Vector3(look.Flash.R, look.Flash.G, look.Flash.B), look.FlashAmount);
        var m = new float[20];
        // Four rows of five: red, green, blue, alpha and a constant. With tint 0.5, no grey and a
        // white flash of 0.25, white becomes 0.75 * 0.5 + 0.25 = 0.625. The last row only passes
        // alpha through.
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
                m[row * 5 + column] = (1 - amount) * tint[column] * ((row == column ? 1 - grey : 0) + grey * Grey[column]);
            m[row * 5 + 4] = amount * flash[row];
        }
        m[18] = 1;
        return _filters[look] = SKColorFilter.CreateColorMatrix(m);
    }

    /// <summary>
    /// The picture goes too, so save or read it before.
    /// </summary>
    public void Dispose()
    {
        foreach (var (image, _) in _images.Values) image.Dispose();
        foreach (var filter in _filters.Values) filter.Dispose();
        _paint.Dispose();
        _canvas.Dispose();
        Picture.Dispose();
    }
}
