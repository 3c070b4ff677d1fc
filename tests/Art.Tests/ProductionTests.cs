/*
 * Builds small sets of drawings and figures with Production.Write in a temporary folder and judges
 * what lands there. The Write helper runs the build and reads sheets.json back; one test also
 * unpacks pixels from the sheet's picture file. Faulty input must end in a FaultsException whose
 * Faults carry the texts. The constructor points BRINDLEMOOR_CACHE into the same folder before a
 * build starts, so no test meets pictures remembered by another.
 */
using System.IO.Compression;
using System.Text.Json;
using Brindlemoor.Engine;

namespace Brindlemoor.Art.Tests;

/// <summary>What the studio declares comes out whole, or the build names what is wrong.</summary>
public sealed class ProductionTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("art").FullName;

    public ProductionTests() => Environment.SetEnvironmentVariable("BRINDLEMOOR_CACHE", Path.Combine(_folder, "cache"));

    public void Dispose() => Directory.Delete(_folder, true);

    static Drawing Square(string name, double size = 20, string color = "#FF0000") => new(name, () => new Pic().Fill(G.Rect(-size / 2, -size, size, size), color));

    /// <summary>
    /// The smallest figure that wears something. The sprite's name is not checked here, so a test
    /// can pass one that does not exist.
    /// </summary>
    static RigData Figure(string name, string sprite, params RigAnimation[] movements) =>
        new(name, [new("Root", null, 0, 0)], [new("Body", "Root", "Body")], [new("0", [new("Body", "Body", sprite)])], [.. movements]);

    SpriteSheet Write(IEnumerable<Family> families, params RigData[] rigs)
    {
        Production.Write(_folder, families, rigs, []);
        return JsonSerializer.Deserialize(File.ReadAllText(Path.Combine(_folder, "sheets.json")), ArtFiles.Default.SpriteSheet)!;
    }

    [Fact]
    public void A_sprite_lies_where_the_sheet_says_with_its_pivot_points_and_scale()
    {
        var house = new Drawing("Town/House",
            () => { var p = new Pic().Fill(G.Rect(-10, -40, 20, 40), "#00FF00"); p.Points["Door"] = new(5, -10); return p; }) { Scale = 0.5f, Border = (4, 6, 8, 10) };
        var sheet = Write([new("Town", [Square("Town/Red"), house, Square("Town/Blue", 30, "#0000FF")])]);
        var found = sheet.Sprites.Single(s => s.Name == "Town/House");
        // Scale 0.5 halves what was declared: 20 by 40 becomes 10 by 20, the point (5, -10)
        // becomes (2.5, -5) and the border 4, 6, 8, 10 becomes 2, 3, 4, 5.
        Assert.Equal((10, 20, 5f, 20f), (found.Width, found.Height, found.PivotX, found.PivotY));
        Assert.Equal((2.5f, -5f), (found.Points!["Door"].X, found.Points["Door"].Y));
        Assert.Equal(new SheetBorder(2, 3, 4, 5), found.Border);
        using var file = File.OpenRead(Path.Combine(_folder, sheet.File));
        file.Position = found.At;
        var pixels = new byte[SpriteSheet.WithMargins(10) * SpriteSheet.WithMargins(20) * 4];
        new DeflateStream(file, CompressionMode.Decompress).ReadExactly(pixels);
        // Unpacked pixels run row by row, four bytes each, with margins around the picture. Row
        // Margin + 10 and column Margin + 5 meet the middle of the 10 by 20 house.
        int middle = ((SpriteSheet.Margin + 10) * SpriteSheet.WithMargins(10) + SpriteSheet.Margin + 5) * 4;
        Assert.Equal([0, 255, 0, 255], pixels[middle..(middle + 4)]);
    }

    [Fact]
    public void A_house_ends_where_only_its_shadow_goes_on()
    {
        var house = new Drawing("Town/House", () => new Pic().Shadow(-10, -10, 20, 20, 80).Fill(G.Rect(-10, -40, 20, 40), "#00FF00")) { Scale = 0.5f };
        var found = Write([new("Town", [house, Square("Town/Sign")])]).Sprites;
        // The house ends 10 from its origin, 5 after scaling, while the shadow stretches the
        // picture beyond 30. A drawing without a shadow gets no points at all.
        Assert.Equal(5, found.Single(s => s.Name == "Town/House").Points!["End"].X, 1f);
        Assert.True(found.Single(s => s.Name == "Town/House").Width > 30);
        Assert.Null(found.Single(s => s.Name == "Town/Sign").Points);
    }

    [Fact]
    public void What_shines_by_night_leaves_its_shadow_dark()
    {
        var tower = new Pic().Fill(G.Rect(-10, -40, 20, 40), "#00FF00");
        var lit = new Drawing("Town/Tower", () => Buildings.Uncovered(new Pic().Cast(tower).Add(tower, 0, 0))) { Shining = true, Glow = 0 };
        Assert.Equal(20, Write([new("Town", [lit])]).Sprites.Single().Width);
    }

    public static TheoryData<string, Drawing[], RigData[]> Faults => new()
    {
        { "Town/Void: nothing was drawn", [new("Town/Void", () => new Pic())], [] },
        { "Town/Giant: larger than", [Square("Town/Giant", 2000)], [] },
        { "Town/Twin: drawn 2 times", [Square("Town/Twin"), Square("Town/Twin")], [] },
        { "Town/Broken: no brush", [new("Town/Broken", () => throw new InvalidOperationException("no brush"))], [] },
        { "Worker/0: wears the missing picture Folk/Hat", [Square("Folk/Head")], [Figure("Worker/0", "Folk/Hat")] },
        { "Worker/0: has no movement BoCui", [Square("Folk/Head")], [Figure("Worker/0", "Folk/Head", new RigAnimation("Idle", 1, []))] },
        { "Worker/0: movement BoCui lacks the event attackMax", [Square("Folk/Head")], [Figure("Worker/0", "Folk/Head", new RigAnimation("BoCui", 1, []) { Events = [new(0.5f, "attack")] })] },
    };

    /// <summary>
    /// The rows hold delegates, which cannot be serialised, so they are listed when the test runs
    /// and not at discovery.
    /// </summary>
    [Theory]
    [MemberData(nameof(Faults), DisableDiscoveryEnumeration = true)]
    public void A_fault_stops_the_build_with_its_name(string fault, Drawing[] drawings, RigData[] rigs)
    {
        var error = Assert.Throws<FaultsException>(() => Write([new("Town", drawings)], rigs));
        Assert.Contains(error.Faults, f => f.StartsWith(fault, StringComparison.Ordinal));
    }

    [Fact]
    public void All_faults_are_named_at_once() =>
        Assert.Equal(2, Assert.Throws<FaultsException>(() => Write([new("Town", [new("Town/A", () => new Pic()), new("Town/B", () => new Pic())])])).Faults.Count);

    [Fact]
    public void A_changed_picture_is_drawn_anew_and_a_damaged_memory_of_it_too()
    {
        Write([new("Town", [Square("Town/Flag")])]);
        // Overwriting the kept files makes them unreadable, and the next build must draw the flag
        // again instead of failing. The third build keeps the name but changes the size, so a
        // picture remembered by name alone would still be 20 wide.
        foreach (string kept in Directory.GetFiles(Path.Combine(_folder, "cache", "art", "pictures"))) File.WriteAllText(kept, "torn");
        Assert.Equal(20, Write([new("Town", [Square("Town/Flag")])]).Sprites[0].Width);
        Assert.Equal(24, Write([new("Town", [Square("Town/Flag", 24)])]).Sprites[0].Width);
    }
}
