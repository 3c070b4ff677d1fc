/*
 * Checks how images are filled, sliced, masked and faded by drawing them with SkiaPainter and
 * reading single pixels. Make builds a sprite that is red inside its border and green on it. Look
 * shows an image in the lower left corner and turns sixteen sample points into letters. The scene
 * counts heights from the bottom and the picture counts rows from the top, so height y is read
 * from row 1919 - y.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Interface;

[Collection("Game")]
public sealed class ImageTests : IDisposable
{
    readonly GameLoop _game = new();
    public void Dispose() => _game.Dispose();

    static readonly Sprite Plain = Make(8, 8, default);
    /// <summary>A red middle in a frame of green.</summary>
    static readonly Sprite Framed = Make(32, 32, new(8, 8, 8, 8));

    static Sprite Make(int width, int height, Vector4 border)
    {
        var texture = new Texture(width, height);
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < width * height; i++)
        {
            var (x, y) = (i % width, i / width);
            // X and Z take columns off the left and right, Y and W rows off the two ends. A 32
            // pixel side with borders of 8 is red from 8 to 23.
            var inside = x >= border.X && x < width - border.Z && y >= border.Y && y < height - border.W;
            // Four bytes make a pixel: 255 goes to red at offset 0 or green at offset 1, and to
            // alpha at offset 3, so all pixels are opaque.
            pixels[i * 4 + (inside ? 0 : 1)] = pixels[i * 4 + 3] = 255;
        }
        texture.Update(0, 0, width, height, pixels);
        return new Sprite { Name = "Test", Texture = texture, Uv = new(0, 0, 1, 1), Size = new(width, height), Pivot = new(0.5f), Border = border };
    }

    /// <summary>Which points of a 100 x 100 picture in the lower left corner are drawn: rows from the top, a dot where nothing is.</summary>
    static string Look(Image image, float turn = 0)
    {
        // With anchor and pivot at zero the square starts at the canvas's corner and turns about
        // its own lower left corner.
        var shown = new SceneObject { Rect = { Anchor = Vector2.Zero, Pivot = Vector2.Zero, Size = new(100, 100) }, Components = { image } };
        shown.Transform.LocalAngle = turn;
        var canvas = new SceneObject { Components = { new Canvas() }, Children = { shown } };
        Scenes.Active.Add(canvas);
        using var painter = new SkiaPainter();
        DrawList.Shared.Draw(painter, Matrix3x2.Identity, Painter.Area, static _ => { });
        // A test may call Look twice, and the first image must not be in the second picture.
        canvas.Destroy();
        var rows = from y in new[] { 90, 70, 30, 10 }
                   select string.Concat(from x in new[] { 10, 30, 70, 90 } select Letter(painter.Picture.GetPixel(x, 1919 - y)));
        return string.Join(' ', rows);
    }

    static char Letter(SkiaSharp.SKColor c) => c.Red > 200 ? 'R' : c.Green > 200 ? 'G' : '.';

    /// <summary>
    /// In the rows with 0.45, Quarter sweeps 0.45 x 90 = 40.5 degrees. Clockwise from the bottom it
    /// turns about the lower left corner, starting at the left side: the point (70, 90) lies at
    /// 37.9 degrees and is drawn, (70, 70) at 45 and is not. Anticlockwise from the top it turns
    /// about the upper right corner and meets the same points.
    /// </summary>
    [Theory]
    [InlineData(Fill.Line, Edge.Left, true, 0.5f, "RR.. RR.. RR.. RR..")]
    [InlineData(Fill.Line, Edge.Top, true, 0.25f, "RRRR .... .... ....")]
    [InlineData(Fill.Circle, Edge.Top, true, 0.25f, "..RR ..RR .... ....")]
    [InlineData(Fill.Circle, Edge.Top, false, 0.25f, "RR.. RR.. .... ....")]
    [InlineData(Fill.Circle, Edge.Top, true, 0.75f, "..RR ..RR RRRR RRRR")]
    [InlineData(Fill.Circle, Edge.Right, false, 0.5f, "RRRR RRRR .... ....")]
    [InlineData(Fill.Half, Edge.Bottom, true, 0.5f, "RR.. RR.. RR.. RR..")]
    [InlineData(Fill.Half, Edge.Left, false, 0.5f, ".... .... RRRR RRRR")]
    [InlineData(Fill.Quarter, Edge.Bottom, true, 1, "RRRR RRRR RRRR RRRR")]
    [InlineData(Fill.Quarter, Edge.Bottom, true, 0.45f, "RRR. RR.. R... ....")]
    [InlineData(Fill.Quarter, Edge.Top, false, 0.45f, "RRR. RR.. R... ....")]
    public void Fills(Fill fill, Edge from, bool clockwise, float amount, string look) =>
        Assert.Equal(look, Look(new Image { Sprite = Plain, Fill = fill, FillFrom = from, Clockwise = clockwise, FillAmount = amount }));

    /// <summary>
    /// The cut turns with the picture. At 40 degrees the point (30, 30) lies 42.3 along the
    /// picture's width and is drawn; (10, 70) lies at 52.7, past the cut at 50, and is not.
    /// </summary>
    [Fact]
    public void Half_of_a_turned_picture_is_cut_as_it_lies() =>
        Assert.Equal(".... .... RR.. R...", Look(new Image { Sprite = Plain, FillFrom = Edge.Left, FillAmount = 0.5f }, turn: 40));

    [Fact]
    public void A_nine_slice_keeps_its_borders()
    {
        // Uses the 32 pixel texture with another size and border. Both calls keep the border at a
        // quarter of the size, as 8 is of 32.
        Sprite Framed(float size, float border) => new() { Name = "Framed", Texture = ImageTests.Framed.Texture, Uv = new(0, 0, 1, 1), Size = new(size), Pivot = default, Border = new(border) };
        // A border of 20 covers the samples at 10 and 90 but not those at 30 and 70. One of 5 ends
        // before 10, so the second look meets only red.
        Assert.Equal("GGGG GRRG GRRG GGGG", Look(new Image { Sprite = Framed(80, 20) }));
        Assert.Equal("RRRR RRRR RRRR RRRR", Look(new Image { Sprite = Framed(20, 5) }));
    }

    [Fact]
    public void Nothing_shows_outside_a_mask_or_in_a_faded_group()
    {
        var image = new SceneObject { Rect = { Anchor = Vector2.Zero, Pivot = Vector2.Zero, Size = new(200, 200) }, Components = { new Image() } };
        var mask = new SceneObject { Rect = { Anchor = Vector2.Zero, Pivot = Vector2.Zero, Size = new(100, 100) }, Components = { new Mask() }, Children = { image } };
        var root = new SceneObject { Components = { new Canvas() }, Children = { mask } };
        Scenes.Active.Add(root);
        Assert.Equal((255, 0), Brightness());
        var group = mask.AddComponent<CanvasGroup>();
        group.Alpha = 0.5f;
        Assert.Equal((128, 0), Brightness());
        // The image leaves the group's fading but not the mask, so the outer point stays dark.
        image.AddComponent<CanvasGroup>().IgnoresParents = true;
        Assert.Equal((255, 0), Brightness());
        group.Enabled = false;
        mask.Get<Mask>()!.Enabled = false;
        Assert.Equal((255, 255), Brightness());

        static (int Inside, int Outside) Brightness()
        {
            using var painter = new SkiaPainter();
            DrawList.Shared.Draw(painter, Matrix3x2.Identity, Painter.Area, static _ => { });
            // Rows 1869 and 1769 are heights 50 and 150: the first point lies in the mask of 100,
            // the second only in the image of 200.
            return (painter.Picture.GetPixel(50, 1869).Red, painter.Picture.GetPixel(150, 1769).Red);
        }
    }
}
