/*
 * Checks on real files in a temporary folder that Cache.Mirror brings a target in line with its
 * source and spares what it needn't touch.
 */
namespace Brindlemoor.Art.Tests;

public sealed class CacheTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("cache").FullName;
    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void Mirroring_replaces_what_changed_drops_old_sheets_and_leaves_the_rest_untouched()
    {
        string from = Path.Combine(_folder, "from"), to = Path.Combine(_folder, "to");
        Directory.CreateDirectory(from);
        Directory.CreateDirectory(to);
        // Null means that the file is missing on that side. Both sheet-2.png and notes.txt are
        // only in the target, yet only the sheet may go.
        foreach (var (name, old, now) in new[] { ("sheet-0.png", "a", "a"), ("sheet-1.png", "b", "c"), ("sheet-2.png", "d", null), ("notes.txt", "mine", null), ("rigs.json", null, "new") })
        {
            if (old != null) File.WriteAllText(Path.Combine(to, name), old);
            if (now != null) File.WriteAllText(Path.Combine(from, name), now);
        }
        var before = new DateTime(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        // An old time betrays a needless copy: writing even the same content would move it to the
        // present.
        File.SetLastWriteTimeUtc(Path.Combine(to, "sheet-0.png"), before);

        Cache.Mirror(from, to);

        Assert.Equal(["notes.txt", "rigs.json", "sheet-0.png", "sheet-1.png"], Directory.GetFiles(to).Select(Path.GetFileName).Order(StringComparer.Ordinal));
        Assert.Equal("c", File.ReadAllText(Path.Combine(to, "sheet-1.png")));
        Assert.Equal(before, File.GetLastWriteTimeUtc(Path.Combine(to, "sheet-0.png")));
    }
}
