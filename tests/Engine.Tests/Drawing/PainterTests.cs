/*
 * Draws with the software painter and reads single points back to check sprites, clips, slices,
 * tiles, effects and light. Two further tests draw through a window's graphics card, one comparing
 * it with the software picture and one checking colours point by point; both return early if no
 * window opens. Coordinates are those of the play area with y growing upwards, and the painter
 * keeps its transform, effect, clip and shade until they are set anew, so the order of calls
 * matters.
 */
using System.Numerics;
using SkiaSharp;

namespace Brindlemoor.Engine.Tests.Drawing;

[Collection("Game")]
public sealed class PainterTests
{
    /// <summary>
    /// The colours expected in the test tile: red top left, green top right, blue bottom left, and
    /// a rim of ink.
    /// </summary>
    static readonly Color Red = Color.Hex("#E8503F"), Green = Color.Hex("#5FB548"), Blue = Color.Hex("#3F8BE8"), Ink = Color.Hex("#2B2448");
    static readonly Rect Whole = new(0, 0, Painter.Width, Painter.Height);

    /// <summary>
    /// The picture is 540 pixels wide, half the play area, but At takes play area coordinates.
    /// </summary>
    readonly SkiaPainter _painter = new(540);
    readonly Sprite _tile = TestArt.Tile();

    [Fact]
    public void A_sprite_stands_upright_around_its_pivot_and_turns_counter_clockwise()
    {
        _painter.Transform = Matrix3x2.CreateTranslation(300, 500);
        _painter.Draw(_tile, Color.White);
        TestArt.Same(Red, _painter.At(290, 510));
        TestArt.Same(Green, _painter.At(310, 510));
        TestArt.Same(Blue, _painter.At(290, 490));

        // Rotation stands before translation, so the tile turns around its own pivot. A quarter
        // turn takes the red corner from (-10, 10) to (-10, -10), which is (590, 490).
        _painter.Transform = Matrix3x2.CreateRotation(MathF.PI / 2) * Matrix3x2.CreateTranslation(600, 500);
        _painter.Draw(_tile, Color.White);
        TestArt.Same(Red, _painter.At(590, 490));
        TestArt.Same(Green, _painter.At(590, 510));
    }

    [Fact]
    public void Nothing_leaves_a_clip_and_inner_ones_only_narrow_it()
    {
        _painter.BeginClip(new Rect(100, 100, 200, 200));
        _painter.BeginClip(new Rect(200, 0, 900, 900));
        // The overlap runs from 200 to 300 across and from 100 to 300 up. The transform set
        // afterwards turns what is drawn but not the clip, as the points 5 inside and 5 outside
        // its edges show.
        Assert.Equal(new Rect(200, 100, 100, 200), _painter.Clip);
        _painter.Transform = Matrix3x2.CreateRotation(0.7f) * Matrix3x2.CreateTranslation(250, 200);
        _painter.Fill(new Rect(-500, -500, 1000, 1000), Color.White);
        Assert.False(_painter.Sees(new Rect(2000, 0, 50, 50)));
        TestArt.Same(Color.White, _painter.At(205, 105));
        TestArt.Same(Color.White, _painter.At(295, 295));
        TestArt.Same(Color.Black, _painter.At(195, 200));
        TestArt.Same(Color.Black, _painter.At(305, 200));
        TestArt.Same(Color.Black, _painter.At(250, 305));
        _painter.EndClip();
        _painter.EndClip();
        Assert.Equal(Whole, _painter.Clip);
    }

    [Fact]
    public void A_sliced_picture_keeps_its_rim_and_shrinks_it_only_when_there_is_no_room()
    {
        // The rim keeps its thickness however far the picture is stretched: 4 in from the edge is
        // still ink, 12 in is already red.
        _painter.DrawSliced(_tile, new Rect(100, 100, 400, 200), Color.White);
        TestArt.Same(Ink, _painter.At(104, 200));
        TestArt.Same(Red, _painter.At(112, 280));
        TestArt.Same(Ink, _painter.At(300, 296));
        // Eight units cannot hold both rims at full width, so they shrink to fit and nothing
        // spills over to 112.
        _painter.DrawSliced(_tile, new Rect(100, 500, 8, 200), Color.White);
        TestArt.Same(Ink, _painter.At(104, 600));
        TestArt.Same(Color.Black, _painter.At(112, 600));
    }

    [Fact]
    public void Tiles_repeat_in_their_size_and_are_cut_at_the_edge()
    {
        // 160 is two and a half tiles of 64, so the third starts at 128 and is cut at 160.
        _painter.DrawTiled(_tile, new Rect(0, 0, 160, 64), Color.White);
        TestArt.Same(Blue, _painter.At(20, 20));
        TestArt.Same(Blue, _painter.At(64 + 20, 20));
        TestArt.Same(Blue, _painter.At(128 + 20, 20));
        TestArt.Same(Color.Black, _painter.At(164, 20));
        // The shift counts in tiles: half of one moves x 20 to 52 within the tile, from the red
        // corner into the green one.
        _painter.DrawTiled(_tile, new Rect(0, 200, 64, 64), Color.White, new Vector2(0.5f, 0));
        TestArt.Same(Green, _painter.At(20, 244));
    }

    [Fact]
    public void Effects_grey_flash_and_shine_without_touching_the_transparent()
    {
        void Draw(float x, Effect effect)
        {
            _painter.Transform = Matrix3x2.CreateTranslation(x, 500);
            _painter.Effect = effect;
            _painter.Draw(_tile, Color.White);
        }
        Draw(100, Effect.Greyed);
        var grey = _painter.At(90, 510);
        // Compared with its own red channel, so the test asks for a grey without fixing how bright
        // it is.
        TestArt.Same(new Color(grey.R, grey.R, grey.R), grey);
        Draw(300, Effect.None with { FlashAmount = 1 });
        TestArt.Same(Color.White, _painter.At(290, 510));
        TestArt.Same(Color.Black, _painter.At(335, 510));
        Draw(500, Effect.None with { Shine = 0.5f });
        // The shine is a band: at 0.5 it lies over the middle, while a point 22 to the left keeps
        // its plain red.
        Assert.True(_painter.At(500, 510).B > Red.B + 0.3f);
        TestArt.Same(Red, _painter.At(478, 512));
    }

    [Fact]
    public void Light_darkens_the_picture_so_far_and_spares_what_comes_after()
    {
        _painter.Fill(Whole, Color.White);
        _painter.BeginLights(new Color(0.5f, 0.25f, 1));
        // Between BeginLights and EndLights, drawing adds light instead of colour. EndLights
        // multiplies the picture by it, so white under the base light alone becomes (0.5, 0.25,
        // 1), and the left half, fully lit, stays white.
        _painter.Fill(new Rect(0, 0, 540, 1920), Color.White);
        _painter.EndLights();
        _painter.Fill(new Rect(900, 0, 100, 100), Color.White);
        TestArt.Same(new Color(0.5f, 0.25f, 1), _painter.At(800, 500));
        TestArt.Same(Color.White, _painter.At(200, 500));
        TestArt.Same(Color.White, _painter.At(950, 50));
    }

    [Fact]
    public void The_graphics_card_draws_the_same_picture()
    {
        using var window = TestWindow.Open();
        if (window is null) return;
        window.Painter.Begin(540, 960, new Rect(0, 0, 540, 960));
        Mixture(window.Painter);
        Mixture(_painter);
        using var card = window.Painter.Read(540, 960);
        // The two renderers round and smooth edges a little differently, so the mean may differ by
        // up to 0.6 steps of 255.
        Assert.InRange(Difference(card, _painter.Picture), 0, 0.6);
    }

    [Fact]
    public void The_graphics_card_takes_each_colour_from_the_right_one_of_many_pictures()
    {
        const int pictures = 20, side = 8;
        using var window = TestWindow.Open();
        if (window is null) return;
        window.Painter.Begin(540, 960, new Rect(0, 0, 540, 960));
        // Neighbours differ clearly in blue, so a colour taken from the picture before or after
        // would be noticed.
        Color[] colors = [.. Enumerable.Range(0, pictures).Select(static i => new Color(i / 20f, 1 - i / 20f, i % 2))];
        foreach (var (i, color) in colors.Index())
        {
            var texture = new Texture(side, side);
            var pixels = new byte[side * side * 4];
            for (var at = 0; at < pixels.Length; at += 4) BitConverter.TryWriteBytes(pixels.AsSpan(at), color.Premultiplied());
            texture.Update(0, 0, side, side, pixels);
            window.Painter.Quad(texture, new Rect(20 * i, 100, 20, 20), new Vector4(0, 0, 1, 1), Color.White);
        }
        using var card = window.Painter.Read(540, 960);
        // The bitmap has half the scale and counts rows from the top: the middle of a quad at (20
        // * i + 10, 110) is pixel (10 * i + 5, 960 - 55).
        foreach (var (i, color) in colors.Index())
            if (card.GetPixel(10 * i + 5, 960 - 55) is var seen) TestArt.Same(color, new Color(seen.Red / 255f, seen.Green / 255f, seen.Blue / 255f));
    }

    /// <summary>Everything that a painter can do, in one picture.</summary>
    void Mixture(Painter painter)
    {
        painter.Fill(Whole, Color.Hex("#C4DAF1"));
        for (var i = 0; i < 60; i++)
        {
            // Ten columns and six rows of tiles, scaled from 0.5 to 2.9 and turned a bit further
            // each time. Effects change with i % 5 and tints with i % 3, so they meet in many
            // combinations.
            painter.Transform = Matrix3x2.CreateScale(0.5f + i % 7 * 0.4f) * Matrix3x2.CreateRotation(i * 0.3f) * Matrix3x2.CreateTranslation(80 + i % 10 * 100, 200 + i / 10 * 130);
            painter.Effect = (i % 5) switch { 1 => Effect.Greyed, 2 => Effect.None with { FlashAmount = 0.5f, Flash = Color.Hex("#FF0000") },
                3 => Effect.None with { Shine = 0.4f }, _ => Effect.None };
            painter.Draw(_tile, i % 3 == 0 ? new Color(1, 0.8f, 0.6f, 0.7f) : Color.White);
        }
        (painter.Transform, painter.Effect) = (Matrix3x2.Identity, Effect.None);
        painter.BeginLights(new Color(0.5f, 0.5f, 0.9f));
        painter.Quad(Glow.Shared.Texture, new Rect(200, 300, 600, 600), Glow.Uv(0.3f), Color.White);
        painter.EndLights();
        painter.Around = new(new(540, 960, 1 / 400f, 1 / 400f), new(600, 900, 1 / 900f, 12), new(1, 0.6f, 0.3f, 0.9f), new(0.5f, 0.7f, 1, 0.5f), new(0.5f, 0.6f, 0.9f, 0.5f));
        painter.Shade = new Shade(Color.Hex("#FFC27A"), Color.Hex("#4259BC"), 200, 700) { HasEdges = true };
        painter.DrawSliced(_tile, new Rect(100, 1100, 800, 300), Color.White);
        painter.DrawSliced(_tile, new Rect(100, 800, 800, 250), new Color(0.5f, 0.5f, 0.7f, 0.6f));
        // Shade is put back here, as the effect and transform were above, so that the tiles and
        // the triangle are drawn plainly.
        painter.Shade = Shade.None;
        painter.BeginClip(new Rect(150, 1450, 500, 200));
        painter.DrawTiled(_tile, new Rect(0, 1400, 1080, 400), Color.White, new Vector2(0.3f));
        painter.EndClip();
        painter.Shape(_tile.Texture, [new(800, 1500), new(1000, 1500), new(900, 1700)], [new(0.1f, 0.9f), new(0.9f, 0.9f), new(0.5f, 0.1f)], Color.White);
    }

    /// <summary>Mean difference of all colours, in steps of 255.</summary>
    static double Difference(SKBitmap a, SKBitmap b)
    {
        // Compares byte by byte, so both bitmaps need the same size and channel order. Bytes are
        // subtracted as int, which keeps negative differences intact for Abs.
        var p = a.GetPixelSpan();
        var q = b.GetPixelSpan();
        long sum = 0;
        for (var i = 0; i < p.Length; i++) sum += Math.Abs(p[i] - q[i]);
        return sum / (double)p.Length;
    }
}
