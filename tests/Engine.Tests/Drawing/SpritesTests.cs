using System.Numerics;
using System.Text.Json;
using SkiaSharp;

namespace Brindlemoor.Engine.Tests.Drawing;

[Collection("Game")]
public sealed class SpritesTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<LogLine> _lines = [];
    readonly IDisposable _listening;

    public SpritesTests()
    {
        _listening = Log.Listen(line => { lock (_lines) _lines.Add(line); });
        Sprites.Folder = _folder;
    }

    public void Dispose()
    {
        _listening.Dispose();
        _loop.Dispose();
        Directory.Delete(_folder, true);
    }

    /// <summary>One page of 100 x 50 pixels, red on the left; the sprite is its left half, drawn at double size.</summary>
    void WriteSheet(string page = "page.png")
    {
        using (var pixels = new SKBitmap(100, 50))
        {
            pixels.Erase(SKColors.Blue);
            pixels.Erase(SKColors.Red, new SKRectI(0, 0, 50, 50));
            using var file = File.Create(Path.Combine(_folder, "page.png"));
            pixels.Encode(file, SKEncodedImageFormat.Png, 100);
        }
        var sprite = new SheetSprite("Material/Wood", 0, 0, 0, 50, 50, 10, 40)
        {
            Scale = 2, Border = new SheetBorder(2, 4, 6, 8), Points = new() { ["Smoke"] = new SheetPoint(5, -30) },
        };
        File.WriteAllText(Path.Combine(_folder, "sheets.json"),
            JsonSerializer.Serialize(new SpriteSheet([new SheetPage(page, 100, 50)], [sprite]), ArtFiles.Default.SpriteSheet));
    }

    [Fact]
    public void A_picture_comes_in_units_with_its_pivot_from_below()
    {
        WriteSheet();
        var wood = Sprites.Find("Material", "Wood")!;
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
    public void A_sheet_that_the_card_has_is_not_read_again()
    {
        var reads = 0;
        using var sheet = new Texture(1, 1, () =>
        {
            Interlocked.Increment(ref reads);
            return new SKBitmap(Texture.Format(1, 1));
        });
        sheet.FetchAhead();
        _ = sheet.Pixels;
        sheet.Taken();
        sheet.FetchAhead();
        Assert.False(SpinWait.SpinUntil(() => Volatile.Read(ref reads) > 1, 200));
        Assert.True(sheet.IsFetched);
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
    [InlineData("gone.png")]
    [InlineData("sheets.json")]
    public void A_page_that_is_no_picture_is_reported_and_drawn_as_nothing(string page)
    {
        WriteSheet(page);
        using var painter = new SkiaPainter(1080);
        painter.Draw(Sprites.Find("Material/Wood")!, Color.White);
        Assert.Contains(page, Assert.Single(_lines).Text);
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
