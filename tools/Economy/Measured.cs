using System.Runtime.CompilerServices;

namespace Brindlemoor.Economy;

/// <summary>The level at which players of the day just win each fight of the campaign, as real fights have shown. "reach" and "campaign" write them.</summary>
static class Measured
{
    public static int[] Read() => [.. File.ReadAllText(Path()).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    /// <summary>A line for each land.</summary>
    public static void Write(int[] levels) => File.WriteAllLines(Path(), levels.Chunk(Campaign.Fights).Select(static land => string.Join(' ', land)));

    static string Path([CallerFilePath] string file = "") => System.IO.Path.ChangeExtension(file, ".txt");
}
