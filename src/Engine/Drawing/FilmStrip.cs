using SkiaSharp;

namespace Brindlemoor.Engine;

/// <summary>Several moments of a scene on one sheet, in rows: how something moves, seen at a glance. Each shows the middle of the screen, whose play area may be narrower.</summary>
public sealed class FilmStrip(int columns, int rows, int width, int height, int? box = null) : IDisposable
{
    const int Gap = 4;

    readonly SKBitmap _sheet = new(Texture.Format(columns * (width + Gap), rows * (height + Gap)));

    public void Take(int column, int row)
    {
        using var painter = new SkiaPainter(box ?? width, Screen.Window);
        Screen.Draw(painter);
        using var canvas = new SKCanvas(_sheet);
        using var picture = SKImage.FromBitmap(painter.Picture);
        var (left, top) = (column * (width + Gap), row * (height + Gap));
        canvas.ClipRect(SKRect.Create(left, top, width, height));
        canvas.DrawImage(picture, left, top - (painter.Picture.Height - height) / 2, new SKSamplingOptions(SKFilterMode.Nearest));
    }

    public void Save(string path)
    {
        using var file = File.Create(path);
        if (!_sheet.Encode(file, SKEncodedImageFormat.Png, 100)) throw new IOException($"{path} can't be written.");
    }

    public void Dispose() => _sheet.Dispose();
}
