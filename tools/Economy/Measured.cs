using System.Runtime.CompilerServices;

namespace Brindlemoor.Economy;

/// <summary>Numbers that fights have told, a line for each land. Who measures them writes them, and the tables follow.</summary>
sealed class Measured(string file)
{
    /// <summary>The power that players of the day have before the last fight of each line of the campaign: "reach" and "campaign" write it.</summary>
    public static readonly Measured Reached = new("Measured.txt");
    /// <summary>How well the Court knows its skills in each fight: "powers" writes it.</summary>
    public static readonly Measured Practised = new("Practised.txt");
    /// <summary>What a team has to weigh for an even fight, in hundredths of the power that the Court shows: "odds" writes it.</summary>
    public static readonly Measured Even = new("Even.txt");

    public int[] Read() => [.. File.ReadAllText(Path()).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    public void Write(int[] numbers) => File.WriteAllLines(Path(), numbers.Chunk(numbers.Length / Land.All.Length).Select(static land => string.Join(' ', land)));

    string Path([CallerFilePath] string here = "") => System.IO.Path.Combine(System.IO.Path.GetDirectoryName(here)!, file);
}
