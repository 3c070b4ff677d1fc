namespace Brindlemoor.Economy;

/// <summary>
/// How far five heroes must be raised for each fight of the long lands: evenly farther, from the first of them to the last. By how far they are
/// raised the fights themselves can't be compared, as three cooks at level 110 are beaten more easily than five others at 90.
/// </summary>
static class Climb
{
    const int Teams = 12, Seed = 5;
    /// <summary>How far somebody is who comes to the first of them.</summary>
    const int Arrival = 47;
    /// <summary>Enough to find the strength between two of them.</summary>
    static readonly int[] Levels = [29, 39, 49, 59, 69, 79, 89, 99];

    /// <summary>The first fight of the long lands. Those before it follow players of their day.</summary>
    public static readonly int Begins = Array.FindIndex(Land.All, static land => land.IsLong) * Campaign.Fights;

    public static int Print()
    {
        using var game = new Arbiter();
        var random = new Random(Seed);
        Fighter[][] teams = [.. Enumerable.Range(0, Teams).Select(_ => Roster.Fighters.OrderBy(_ => random.Next()).Take(Journey.Team).ToArray())];
        var (measured, needs) = (Measured.Read(), Forecast.Read());
        for (var step = Begins; step < measured.Length; step++)
        {
            var found = LevelFor(game, step, needs[step], teams);
            measured[step] += (int)Math.Round(AskedAt(step) - found);
            Console.Write(step % Campaign.Fights == 0 ? $"\n{Land.All[step / Campaign.Fights].Name,-24} {found:0}" : $" {found:0}");
        }
        Console.WriteLine();
        Measured.Write(measured);
        return 0;
    }

    /// <summary>Each line of five asks for more than the one before.</summary>
    static double AskedAt(int step)
    {
        var (land, line) = (step / Campaign.Fights, step % Campaign.Fights / Campaign.Stretch + 1);
        var from = step < Begins + Campaign.Fights ? Arrival : Land.All[land - 1].Asks;
        return from + (double)(Land.All[land].Asks - from) * line * Campaign.Stretch / Campaign.Fights + Campaign.WaveAt(step);
    }

    /// <summary>The level at which these win every second time, in the middle.</summary>
    static double LevelFor(Arbiter game, int step, double needs, Fighter[][] teams)
    {
        double Ahead(int level) => teams.Average(team => Math.Log(game.Odds(step, team.Select(hero => new Raised(hero.Id, level, Math.Min(Heroes.Stars - 1, level / 10)))) / needs));
        var (below, last) = (Levels[0], Ahead(Levels[0]));
        foreach (var level in Levels.Skip(1))
        {
            var ahead = Ahead(level);
            if (ahead >= 0) return level - (level - below) * ahead / (ahead - last);
            (below, last) = (level, ahead);
        }
        return below;
    }
}
