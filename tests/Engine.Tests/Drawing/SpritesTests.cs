/*
 * Follows pictures from the sheet files on disk through Sprites and the pages of the graphics card
 * to the pixels that are seen. The constructor points Sprites.Folder at a fresh temporary folder
 * and collects log lines, so a test writes its files first and then asks for a sprite by name.
 * Failures are judged by those lines as well as by what was drawn. The tests that need a real
 * window end early where none can be opened.
 */
using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Brindlemoor.Engine.Tests.Drawing;

/// <summary>
/// xUnit runs the classes of one collection one after another, which matters because Sprites.Folder
/// and the log are static and shared.
/// </summary>
[Collection("Game")]
public sealed class SpritesTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<LogLine> _lines = [];
    readonly IDisposable _listening;

    public SpritesTests()
    {
        // List is not made for several threads, so the lock keeps it whole if lines are logged
        // from more than one.
        _listening = Log.Listen(line => { lock (_lines) _lines.Add(line); });
        Sprites.Folder = _folder;
    }

    public void Dispose()
    {
        // Listening ends before the loop does, so that nothing logged while the game closes
        // reaches the list.
        _listening.Dispose();
        _loop.Dispose();
        Directory.Delete(_folder, true);
    }

    void WriteSheet(string file = "pictures.bin") => TestArt.WriteSheet(_folder, file);

    [Fact]
    public void A_picture_comes_in_units_with_its_pivot_from_below()
    {
        WriteSheet();
        var wood = Sprites.Find("Material", "Wood")!;
        // The sheet holds 50 pixels at Scale 2, hence 25 units, and border and points are halved
        // too. Its pivot (10, 40) counts from above: 10 / 50 = 0.2 across and (50 - 40) / 50 = 0.2
        // from below. For the same reason the point (5, -30) becomes (2.5, 15).
        Assert.Equal(new Vector2(25), wood.Size);
        Assert.Equal((0.2f, 0.2f), (wood.Pivot.X, MathF.Round(wood.Pivot.Y, 4)));
        Assert.Equal(new Vector4(1, 2, 3, 4), wood.Border);
        Assert.Equal(new Vector2(2.5f, 15), wood.Points["Smoke"]);
        using var painter = new SkiaPainter(1080);
        painter.Transform = Matrix3x2.CreateTranslation(100, 100);
        painter.Draw(wood, Color.White);
        TestArt.Same(new Color(1, 0, 0), painter.At(110, 110));
        Assert.Empty(_lines);
    }

    [Fact]
    public void Pictures_share_a_page_of_the_card_without_touching_and_leave_it_when_nobody_draws_them()
    {
        var chance = new Random(3);
        // The sides run from 8 to 232 in steps of 8, and the fixed seed gives the same sizes in
        // every run.
        var pictures = Enumerable.Range(0, 300).Select(_ => new Texture(chance.Next(1, 30) * 8, chance.Next(1, 30) * 8, () => new SKBitmap(8, 8))).ToArray();
        var pages = new CardPages();
        var places = pictures.Select(pages.Find).ToArray();
        SKRectI Area(int i)
        {
            // At is a fraction of the page, so it is multiplied by the size of the page to get
            // pixels.
            var (x, y) = ((int)(places[i].At.X * places[i].Page.Texture.Width), (int)(places[i].At.Y * places[i].Page.Texture.Height));
            return SKRectI.Create(x, y, pictures[i].Width, pictures[i].Height);
        }
        for (var i = 0; i < places.Length; i++)
        {
            Assert.True(new SKRectI(0, 0, places[i].Page.Texture.Width, places[i].Page.Texture.Height).Contains(Area(i)));
            for (var j = 0; j < i; j++) Assert.False(places[i].Page == places[j].Page && Area(i).IntersectsWith(Area(j)), $"{i} lies over {j}.");
        }
        Assert.InRange(places.Select(place => place.Page).Distinct().Count(), 2, 9);
        // Asking for the first picture in each frame keeps its place, while the last one goes
        // unasked for 2000 frames and must then get a new place.
        for (var i = 0; i < 2000; i++)
        {
            pages.BeginFrame();
            Assert.Same(places[0], pages.Find(pictures[0]));
        }
        Assert.NotSame(places[^1], pages.Find(pictures[^1]));
    }

    [Fact]
    public void Nothing_comes_to_lie_on_the_parts_of_a_large_picture()
    {
        var pages = new CardPages();
        static Texture Picture(int width, int height) => new(width, height, () => new SKBitmap(8, 8));
        var taken = new HashSet<CardPage>();
        // The parts of a large picture hang together through Next. Add returns false for a page
        // already in the set, so this also demands a page of its own for each part.
        for (var part = pages.Find(Picture(2000, 1200)); part is not null; part = part.Next) Assert.True(taken.Add(part.Page));
        Assert.DoesNotContain(pages.Find(Picture(64, 64)).Page, taken);
    }

    [Fact]
    public void A_second_window_shows_the_pictures_of_the_first()
    {
        WriteSheet();
        for (var i = 0; i < 2; i++)
        {
            // The window is disposed at the end of each pass, so the second one has to show a
            // sprite that was already drawn in a window now gone.
            using var window = TestWindow.Open();
            if (window is null) return;
            window.Painter.Begin(540, 960, new Rect(0, 0, 540, 960));
            window.Painter.DrawSliced(Sprites.Find("Material/Wood")!, new Rect(0, 0, 1080, 1920), Color.White);
            using var seen = window.Painter.Read(540, 960);
            Assert.Equal(SKColors.Red, seen.GetPixel(270, 480));
        }
    }

    [Fact]
    public unsafe void A_large_picture_is_fetched_in_parts_and_seen_whole()
    {
        const int width = 1600, height = 1200;
        // Red tells the column and green the row, so a part put in the wrong place shows up as a
        // wrong colour.
        SKColor Expected(int x, int y) => new((byte)(x * 255 / width), (byte)(y * 255 / height), 90);
        static uint Pack(SKColor color) => (uint)(color.Red | color.Green << 8 | color.Blue << 16 | 0xFF << 24);
        var picture = new Texture(width, height, () =>
        {
            var pixels = new SKBitmap(Texture.Format(width, height));
            for (var y = 0; y < height; y++)
                for (var x = 0; x < width; x++) ((uint*)pixels.GetPixels())[y * width + x] = Pack(Expected(x, y));
            return pixels;
        });
        using var window = TestWindow.Open();
        if (window is null) return;
        // Bring is called until it returns true, and more than one call must be needed: the
        // picture may not arrive in a single step.
        var steps = 1;
        while (!window.Painter.Bring(picture)) steps++;
        Assert.InRange(steps, 2, 9);
        window.Painter.Begin(540, 960, new Rect(0, 0, 540, 960));
        // Twice as large as the play area, so that its edges are cut as well.
        window.Painter.Quad(picture, new Rect(-540, -960, 2160, 3840), new Vector4(0, 0, 1, 1), Color.White);
        using var seen = window.Painter.Read(540, 960);
        for (var y = 0; y < 960; y++)
            for (var x = 0; x < 540; x++)
            {
                // The picture is twice the size of the window, 1080 x 1920 pixels, and begins 270
                // to the left and 480 above. Pixel (0, 0) therefore shows column 270 * 1600 / 1080
                // = 400 and row 480 * 1200 / 1920 = 300.
                var (shown, right) = (seen.GetPixel(x, y), Expected((x + 270) * width / 1080, (y + 480) * height / 1920));
                Assert.True(Math.Abs(shown.Red - right.Red) < 4 && Math.Abs(shown.Green - right.Green) < 4 && shown.Blue == 90, $"{shown} at {x}, {y}, not {right}.");
            }
    }

    [Fact]
    public void A_missing_picture_is_none_and_said_once()
    {
        WriteSheet();
        Assert.Null(Sprites.Find("Material/Gold"));
        Assert.Null(Sprites.Find("Material/Gold"));
        Assert.Contains("Material/Gold", Assert.Single(_lines).Text);
    }

    [Theory]
    [InlineData("pictures.bin")]
    [InlineData("sheets.json")]
    public void What_is_no_picture_is_reported_and_drawn_as_nothing(string file)
    {
        // In the second case the sheet names sheets.json as its picture file, which exists but
        // holds text. The list itself stays readable in both cases, so Find gives a sprite and the
        // trouble comes to light in drawing.
        WriteSheet(file);
        File.WriteAllText(Path.Combine(_folder, "pictures.bin"), "torn");
        using var painter = new SkiaPainter(1080);
        painter.Draw(Sprites.Find("Material/Wood")!, Color.White);
        Assert.Contains("Material/Wood", Assert.Single(_lines).Text);
        // With its pivot at the origin the picture would reach from -5 to 20 units, so this point
        // would be red had anything been drawn.
        TestArt.Same(Color.Black, painter.At(5, 5));
    }

    [Fact]
    public void A_broken_list_leaves_a_game_without_pictures()
    {
        File.WriteAllText(Path.Combine(_folder, "sheets.json"), "{\"Pages\": [");
        Assert.Null(Sprites.Find("Material/Wood"));
        Assert.Contains("sheets.json", _lines[0].Text);
    }
}
