namespace Brindlemoor.Economy;

/// <summary>
/// How far five heroes must be raised for each fight of the long lands: evenly farther, from the first of them to the last. By the level of the Court
/// the fights themselves can't be compared, as three cooks at level 110 are beaten more easily than five others at 90: so the same players' teams fight them all.
/// </summary>
static class Climb
{
    const int Teams = 5, Known = 9, Seed = 5;
    /// <summary>How far somebody is who comes to the first of them, by how much each land begins below the last one's boss, and how far those are who fight here, with what they wear.</summary>
    const int Arrival = 38, Breath = 2, Level = 59, Gear = 130;
    /// <summary>By so much a fight may be too easy or too hard at first.</summary>
    const int Farthest = 20;

    /// <summary>The first fight of the long lands. Those before it follow players of their day.</summary>
    public static readonly int Begins = Array.FindIndex(Land.All, static land => land.IsLong) * Campaign.Fights;

    public static int Print(Sheets sheets)
    {
        new Arbiter().Dispose();
        var (measured, written) = (Measured.Read(), Campaign.Written(sheets));
        Parallel.For(Begins / Campaign.Fights, Land.All.Length, land =>
        {
            using var game = new Arbiter();
            for (var step = land * Campaign.Fights; step < (land + 1) * Campaign.Fights; step++)
            {
                var random = new Random(Seed);
                var found = Enumerable.Range(0, Teams).Select(_ => Roster.KnownIn(land).OrderBy(_ => random.Next()).Take(Known).Select(static hero => new Raised(hero.Id, Level, Level / 10, Gear)).ToArray())
                    .Select(known => Levels(game, random, step, game.Lineup(known))).Order().ElementAt(Teams / 2);
                measured[step] = written[step] + found + (int)Math.Round(AskedAt(step)) - Level;
            }
        });
        foreach (var (land, fights) in measured.Chunk(Campaign.Fights).Index().Skip(Begins / Campaign.Fights)) Console.WriteLine($"{Land.All[land].Name,-24} {string.Join(' ', fights)}");
        Measured.Write(measured);
        return 0;
    }

    /// <summary>By how much stronger a Court they just win. Luck is in it, and goes out with the others.</summary>
    static int Levels(Arbiter game, Random random, int step, Raised[] team)
    {
        var (won, lost) = (-Farthest, Farthest);
        while (lost - won > 1)
        {
            var middle = (won + lost) / 2;
            if (game.Fight(random.Next(), step, team, middle).Won) won = middle;
            else lost = middle;
        }
        return won;
    }

    /// <summary>Each line of five asks for more than the one before.</summary>
    static double AskedAt(int step)
    {
        var (land, line) = (step / Campaign.Fights, step % Campaign.Fights / Campaign.Stretch + 1);
        var from = step < Begins + Campaign.Fights ? Arrival : Land.All[land - 1].Asks - Breath;
        return from + (double)(Land.All[land].Asks - from) * line * Campaign.Stretch / Campaign.Fights;
    }
}
