using System.Numerics;

namespace Brindlemoor.Engine.Tests.Drawing;

/// <summary>Small pictures made on the spot, so that these tests need no studio.</summary>
static class TestArt
{
    /// <summary>A tile of four colours with a dark rim of 8 units and a soft transparent edge.</summary>
    public static Sprite Tile(int side = 64)
    {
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

    /// <summary>The colour of the picture at a point of the play area.</summary>
    public static Color At(this SkiaPainter painter, float x, float y)
    {
        var pixel = painter.Picture.GetPixel((int)(x * painter.Scale), (int)((Painter.Height - y) * painter.Scale));
        return new Color(pixel.Red / 255f, pixel.Green / 255f, pixel.Blue / 255f, pixel.Alpha / 255f);
    }

    /// <summary>Whether two colours look the same.</summary>
    public static void Same(Color expected, Color actual, float off = 0.02f) =>
        Assert.True(MathF.Abs(expected.R - actual.R) <= off && MathF.Abs(expected.G - actual.G) <= off && MathF.Abs(expected.B - actual.B) <= off, $"{expected} was expected, {actual} is there.");
}
