using System.Runtime.CompilerServices;

namespace Brindlemoor.Economy;

/// <summary>
/// What real fights have shown: the level at which players of the day just win each fight of the campaign, which "reach",
/// "campaign" and "climb" write.
/// </summary>
static class Measured
{
    const string Fights = "Measured.txt";

    public static int[] Read() => [.. File.ReadAllText(Path()).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    /// <summary>A line for each land.</summary>
    public static void Write(int[] numbers) => File.WriteAllLines(Path(), numbers.Chunk(Campaign.Fights).Select(static land => string.Join(' ', land)));

    static string Path([CallerFilePath] string here = "") => System.IO.Path.Combine(System.IO.Path.GetDirectoryName(here)!, Fights);
}
