/*
 * Makes small pictures for the drawing tests and reads back what was drawn. Tile builds a sprite
 * in memory, while WriteSheet writes the two files that Sprites loads from its folder: a deflated
 * page of pixels and the JSON list that describes it. At and Same then compare a pixel of a
 * SkiaPainter with the expected colour, leaving alpha out.
 */
using System.IO.Compression;
using System.Numerics;
using System.Text.Json;

namespace Brindlemoor.Engine.Tests.Drawing;

/// <summary>Small pictures made on the spot, so that these tests need no studio.</summary>
static class TestArt
{
    /// <summary>A tile of four colours with a dark rim of 8 units and a soft transparent edge.</summary>
    public static Sprite Tile(int side = 64)
    {
        // Two pixels stay free on each side and Uv leaves them out: for a side of 64 it runs from
        // 2 / 68 to 66 / 68.
        var texture = new Texture(side + 4, side + 4);
        var pixels = new byte[side * side * 4];
        for (var y = 0; y < side; y++)
            for (var x = 0; x < side; x++)
            {
                var rim = x < 8 || y < 8 || x >= side - 8 || y >= side - 8;
                var color = rim ? Color.Hex("#2B2448") : (x < side / 2, y < side / 2) switch
                {
                    (true, true) => Color.Hex("#E8503F"),
                    (false, true) => Color.Hex("#5FB548"),
                    (true, false) => Color.Hex("#3F8BE8"),
                    _ => Color.Hex("#FFC93C80"),
                };
                BitConverter.TryWriteBytes(pixels.AsSpan((y * side + x) * 4), color.Premultiplied());
            }
        texture.Update(2, 2, side, side, pixels);
        var (from, to) = (2f / (side + 4), (side + 2f) / (side + 4));
        return new Sprite
        {
            Name = "Tile", Texture = texture, Uv = new Vector4(from, from, to, to), Size = new Vector2(side), Pivot = new Vector2(0.5f), Border = new Vector4(8),
        };
    }

    /// <summary>A red picture of 50 x 50 pixels, drawn at double size.</summary>
    public static void WriteSheet(string folder, string file = "pictures.bin")
    {
        var side = SpriteSheet.WithMargins(50);
        var pixels = new byte[side * side * 4];
        // Pixel i goes to row i / 50 and column i % 50, both moved by the margin, so i = 51 lands
        // one right of and one below the first.
        for (var i = 0; i < 50 * 50; i++)
            new byte[] { 255, 0, 0, 255 }.CopyTo(pixels, ((i / 50 + SpriteSheet.Margin) * side + i % 50 + SpriteSheet.Margin) * 4);
        var packed = new MemoryStream();
        // Disposing the deflater writes out its last bytes, so this must end before packed is
        // read; leaveOpen keeps the stream usable for its Length.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true)) deflate.Write(pixels);
        // The pixels go to pictures.bin whatever file says; that name is just what the sheet
        // refers to.
        File.WriteAllBytes(Path.Combine(folder, "pictures.bin"), packed.ToArray());
        var sprite = new SheetSprite("Material/Wood", 0, (int)packed.Length, 50, 50, 10, 40)
        {
            Scale = 2, Border = new SheetBorder(2, 4, 6, 8), Points = new() { ["Smoke"] = new SheetPoint(5, -30) },
        };
        File.WriteAllText(Path.Combine(folder, "sheets.json"), JsonSerializer.Serialize(new SpriteSheet(file, [sprite]), ArtFiles.Default.SpriteSheet));
    }

    /// <summary>The colour of the picture at a point of the play area.</summary>
    public static Color At(this SkiaPainter painter, float x, float y)
    {
        // Rows count from above and y from below, hence the subtraction: at a scale of 0.25, y =
        // 960 is row 240.
        var pixel = painter.Picture.GetPixel((int)(x * painter.Scale), (int)((Painter.Height - y) * painter.Scale));
        return new Color(pixel.Red / 255f, pixel.Green / 255f, pixel.Blue / 255f, pixel.Alpha / 255f);
    }

    /// <summary>Whether two colours look the same.</summary>
    public static void Same(Color expected, Color actual, float off = 0.02f) =>
        Assert.True(MathF.Abs(expected.R - actual.R) <= off && MathF.Abs(expected.G - actual.G) <= off && MathF.Abs(expected.B - actual.B) <= off, $"{expected} was expected, {actual} is there.");
}
