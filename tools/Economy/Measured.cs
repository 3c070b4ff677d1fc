using System.Runtime.CompilerServices;

namespace Brindlemoor.Economy;

/// <summary>
/// What real fights have shown: the level at which players of the day just win each fight of the campaign, which "reach",
/// "campaign" and "climb" write, and how strong one has to be for each raid, which "raids" writes.
/// </summary>
static class Measured
{
    public const string Fights = "Measured.txt", Raids = "MeasuredRaids.txt";

    public static int[] Read(string file = Fights) => [.. File.ReadAllText(Path(file)).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    /// <summary>A line for each land.</summary>
    public static void Write(int[] numbers, string file = Fights) => File.WriteAllLines(Path(file), numbers.Chunk(Campaign.Fights).Select(static land => string.Join(' ', land)));

    static string Path(string file, [CallerFilePath] string here = "") => System.IO.Path.Combine(System.IO.Path.GetDirectoryName(here)!, file);
}
