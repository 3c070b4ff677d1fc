using SkiaSharp;
using Svg.Skia;

namespace Brindlemoor.Art;

/// <summary>A picture ready for the atlas: its pixels without empty borders, and the pivot inside them.</summary>
public sealed record Cut(string Name, SKBitmap Pixels, SKPoint Pivot)
{
    public Dictionary<string, P> Points { get; init; } = [];
}

public static class Sheet
{
    const int Room = 900;
    /// <summary>Where a picture's (0, 0) lies on its canvas: shadows fall to the right.</summary>
    const int Across = 420, Down = 580;
    /// <summary>Alpha up to which a pixel counts as empty.</summary>
    const uint Faint = 8;

    public static SKBitmap Draw(string svg, int w, int h, float scale = 1)
    {
        using var s = new SKSvg();
        var picture = s.FromSvg(svg) ?? throw new InvalidOperationException("The picture's text is not valid SVG.");
        var bmp = new SKBitmap(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var c = new SKCanvas(bmp);
        c.Clear(SKColors.Transparent);
        c.Scale(scale);
        c.DrawPicture(picture);
        return bmp;
    }

    public static void Over(SKCanvas canvas, Pic pic, float scale, SKBlendMode mode = SKBlendMode.SrcOver)
    {
        using var layer = Draw(pic.Svg(), (int)(pic.W * scale), (int)(pic.H * scale), scale);
        using var image = SKImage.FromBitmap(layer);
        using var paint = new SKPaint { BlendMode = mode };
        canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint);
    }

    /// <summary>The text of a part on a canvas that has room on all sides.</summary>
    public static string OnCanvas(Pic pic) => new Pic(Room, Room).Add(pic, Across, Down).Svg();

    /// <summary>Tells whether anything but shadow is drawn at a place.</summary>
    public static Func<P, bool> Solid(Pic pic)
    {
        const float scale = 0.25f;
        const byte shadow = 200;
        var drawn = Draw(OnCanvas(pic), (int)(Room * scale), (int)(Room * scale), scale);
        return at => drawn.GetPixel((int)((at.X + Across) * scale), (int)((at.Y + Down) * scale)).Alpha > shadow;
    }

    /// <summary>Draws such a canvas, cuts the empty border away and keeps where (0, 0) went.</summary>
    public static Cut Trim(string name, string canvas, float scale, float? glow = null, float soft = 0)
    {
        int n = (int)(Room * scale);
        using var bmp = glow is { } far ? Soften(Shine(Draw(canvas, n, n, scale), far * scale), soft) : Draw(canvas, n, n, scale);
        var box = Drawn(bmp);
        if (box.IsEmpty) throw new InvalidOperationException("nothing was drawn");
        if (box.Left == 0 || box.Top == 0 || box.Right == n || box.Bottom == n) throw new InvalidOperationException($"larger than {Room} pixels");
        // a copy, so that the large canvas isn't kept for a small picture
        var cut = new SKBitmap(new SKImageInfo(box.Width, box.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var part = new SKBitmap();
        bmp.ExtractSubset(part, box);
        part.CopyTo(cut);
        if (glow > 0) GoOut(cut);
        return new(name, cut, new(Across * scale - box.Left, Down * scale - box.Top));
    }

    /// <summary>A glow that is cut off while it is still faint would end in straight edges before a dark sky.</summary>
    static void GoOut(SKBitmap glow)
    {
        foreach (ref var pixel in System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(glow.GetPixelSpan()))
        {
            uint was = pixel >> 24, now = was <= Faint ? 0 : (was - Faint) * 255 / (255 - Faint);
            pixel = now == 0 ? 0 : now << 24 | (pixel >> 16 & 0xFF) * now / was << 16 | (pixel >> 8 & 0xFF) * now / was << 8 | (pixel & 0xFF) * now / was;
        }
    }

    /// <summary>Keeps the whole area of a picture, empty borders too: for pieces that are laid side by side.</summary>
    public static Cut Whole(string name, string text, double width, double height, float scale, float? glow = null, float soft = 0)
    {
        int w = (int)Math.Round(width * scale), h = (int)Math.Round(height * scale);
        if (w < 1 || h < 1) throw new InvalidOperationException("a whole picture needs a width and a height");
        var bmp = Soften(glow is { } far ? Shine(Draw(text, w, h, scale), far * scale) : Draw(text, w, h, scale), soft);
        if (Drawn(bmp).IsEmpty) throw new InvalidOperationException("nothing was drawn");
        return new(name, bmp, new(w / 2f, h / 2f));
    }

    /// <summary>Black becomes clear, and what shines gets a glow around it.</summary>
    static SKBitmap Shine(SKBitmap drawn, float glow)
    {
        foreach (ref var pixel in System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(drawn.GetPixelSpan()))
            pixel = pixel & 0xFFFFFF | Math.Max(pixel & 0xFF, Math.Max(pixel >> 8 & 0xFF, pixel >> 16 & 0xFF)) << 24;
        if (glow == 0) return drawn;
        using (drawn)
        {
            var shining = new SKBitmap(drawn.Info);
            using var canvas = new SKCanvas(shining);
            canvas.Clear(SKColors.Transparent);
            using var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(glow, glow) };
            using var bloom = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(glow * 2.4f, glow * 2.4f), ColorF = new(1, 1, 1, 0.8f) };
            canvas.DrawBitmap(drawn, 0, 0, SKSamplingOptions.Default, bloom);
            canvas.DrawBitmap(drawn, 0, 0, SKSamplingOptions.Default, blur);
            canvas.DrawBitmap(drawn, 0, 0, SKSamplingOptions.Default);
            return shining;
        }
    }

    static SKBitmap Soften(SKBitmap sharp, float by)
    {
        if (by <= 0) return sharp;
        using (sharp)
        {
            var soft = new SKBitmap(sharp.Info);
            using var canvas = new SKCanvas(soft);
            using var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(by, by, SKShaderTileMode.Clamp), BlendMode = SKBlendMode.Src };
            canvas.DrawBitmap(sharp, 0, 0, SKSamplingOptions.Default, blur);
            return soft;
        }
    }

    /// <summary>The smallest rectangle that holds everything visible.</summary>
    static SKRectI Drawn(SKBitmap b)
    {
        var px = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(b.GetPixelSpan());
        int w = b.Width, h = b.Height, l = w, t = h, r = 0, u = 0;
        for (int y = 0; y < h; y++)
        {
            var row = px.Slice(y * w, w);
            int first = 0, last = w - 1;
            while (first < w && row[first] >> 24 <= Faint) first++;
            if (first == w) continue;
            while (row[last] >> 24 <= Faint) last--;
            l = Math.Min(l, first); r = Math.Max(r, last + 1); t = Math.Min(t, y); u = y + 1;
        }
        return r == 0 ? SKRectI.Empty : new SKRectI(l, t, r, u);
    }

    /// <summary>Behind the last column that hides something of what lies below the picture.</summary>
    public static int End(SKBitmap b)
    {
        const uint solid = 200;
        var px = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(b.GetPixelSpan());
        int end = 0;
        for (int i = 0; i < px.Length; i++)
            if (px[i] >> 24 > solid) end = Math.Max(end, i % b.Width + 1);
        return end;
    }

    public static void Png(SKBitmap b, string path)
    {
        using var f = File.Create(path);
        using var map = b.PeekPixels();
        // a middle way: half a second for a full page, a tenth larger than the best
        map.Encode(f, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4));
    }

    /// <summary>Copies pixels as they are, without blending.</summary>
    public static void CopyInto(SKBitmap page, SKBitmap part, int x, int y)
    {
        var to = page.GetPixelSpan();
        var from = part.GetPixelSpan();
        for (int row = 0; row < part.Height; row++)
            from.Slice(row * part.RowBytes, part.Width * 4).CopyTo(to.Slice((y + row) * page.RowBytes + x * 4));
    }

    /// <summary>
    /// A contact sheet. Each cell: the picture as large as fits, and below it as small as the game shows it, on snow, on a
    /// panel, on the dark bar and as a bare silhouette.
    /// </summary>
    public static void Contact(string path, IReadOnlyList<Cut> cuts, int cols, int cell = 200, int small = 44)
    {
        int ch = cell + small + 34, rows = (cuts.Count + cols - 1) / cols;
        using var bmp = new SKBitmap(cols * cell, rows * ch);
        using var c = new SKCanvas(bmp);
        c.Clear(SKColor.Parse("#C4DAF1"));
        using var ink = new SKPaint { Color = SKColor.Parse(Pal.Ink), IsAntialias = true };
        using var font = new SKFont(Ui.Face, 15);
        using var shape = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColor.Parse(Pal.Ink), SKBlendMode.SrcIn) };
        var soft = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        void Put(SKBitmap b, SKRect box, SKPaint? p)
        {
            float k = Math.Min(box.Width / b.Width, box.Height / b.Height), w = b.Width * k, h = b.Height * k;
            using var image = SKImage.FromBitmap(b);
            c.DrawImage(image, SKRect.Create(box.MidX - w / 2, box.MidY - h / 2, w, h), soft, p);
        }
        string[] grounds = ["#C4DAF1", "#EAF3FF", "#343A6B", "#FFFFFF"];
        for (int i = 0; i < cuts.Count; i++)
        {
            float x = i % cols * cell, y = i / cols * ch;
            // without the atlas, and never into the next column
            string label = cuts[i].Name[(cuts[i].Name.IndexOf('/') + 1)..];
            font.Size = Math.Min(15, 15 * (cell - 14) / Math.Max(1, font.MeasureText(label) / font.Size * 15));
            c.DrawText(label, x + 8, y + 17, SKTextAlign.Left, font, ink);
            Put(cuts[i].Pixels, SKRect.Create(x + 10, y + 24, cell - 20, cell - 24), null);
            for (int g = 0; g < 4; g++)
            {
                var box = SKRect.Create(x + 6 + g * (cell - 12) / 4f, y + cell + 4, (cell - 12) / 4f - 2, small + 8);
                using var ground = new SKPaint { Color = SKColor.Parse(grounds[g]) };
                c.DrawRect(box, ground);
                box.Inflate(-3, -3);
                Put(cuts[i].Pixels, box, g == 3 ? shape : null);
            }
        }
        Png(bmp, path);
    }

    /// <summary>How far apart two pictures are when they are small: 0 the same, 100 white against black.</summary>
    public static double Apart(Cut a, Cut b)
    {
        var (p, q) = (Thumb(a), Thumb(b));
        return p.Zip(q, (x, y) => Math.Abs(x - y)).Average() / 2.55;
    }

    static readonly Dictionary<Cut, byte[]> Thumbs = [];
    static byte[] Thumb(Cut a)
    {
        if (Thumbs.TryGetValue(a, out var t)) return t;
        const int n = 20;
        using var bmp = new SKBitmap(new SKImageInfo(n, n, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var c = new SKCanvas(bmp);
        c.Clear(SKColor.Parse("#C4DAF1"));
        float k = Math.Min((float)n / a.Pixels.Width, (float)n / a.Pixels.Height);
        using var image = SKImage.FromBitmap(a.Pixels);
        c.DrawImage(image, SKRect.Create((n - a.Pixels.Width * k) / 2, (n - a.Pixels.Height * k) / 2, a.Pixels.Width * k, a.Pixels.Height * k),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return Thumbs[a] = bmp.GetPixelSpan().ToArray();
    }
}
