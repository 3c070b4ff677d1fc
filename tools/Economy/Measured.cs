using System.Runtime.CompilerServices;

namespace Brindlemoor.Economy;

/// <summary>
/// The power that players of the day have before the last fight of each line of the campaign, which "reach" and "campaign" write.
/// </summary>
static class Measured
{
    const string Lines = "Measured.txt";

    public static int[] Read() => [.. File.ReadAllText(Path()).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    /// <summary>A line for each land.</summary>
    public static void Write(int[] numbers) => File.WriteAllLines(Path(), numbers.Chunk(Campaign.Fights / Campaign.Stretch).Select(static land => string.Join(' ', land)));

    static string Path([CallerFilePath] string here = "") => System.IO.Path.Combine(System.IO.Path.GetDirectoryName(here)!, Lines);
}
