namespace Brindlemoor.Economy;

/// <summary>
/// How much stronger each fight could be for players who come through a land in so many days: what the lines of the lands are
/// drawn by. What a line can't know, as who fights well beside whom, is noted for each fight and counts with the next writing.
/// </summary>
static class Reach
{
    const int Farthest = 100, Tries = 3, Slow = 4;
    /// <summary>One measurement moves a fight by so many levels at most: luck is in it too.</summary>
    const int Step = 8;

    public static int Print(List<Town> towns, Sheets sheets, int players, double days)
    {
        new Arbiter().Dispose();
        var found = new List<(int Step, int Levels, string Team)>();
        Parallel.For(0, players, new ParallelOptions { MaxDegreeOfParallelism = Slow }, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Collection.Opening + days * (player.Won + 1) / Campaign.Fights) return false;
                var team = Journey.Teams([.. player.Owned]).First().Team;
                var levels = Levels(game, player.Won, team);
                lock (found) found.Add((player.Won, levels, string.Join(' ', team)));
                return true;
            }).Play(towns, (int)(days * Land.All.Length) + Slow);
        });
        Console.WriteLine("Levels by which the Court could be stronger, and with whom:");
        var measured = Measured.Read();
        foreach (var step in found.GroupBy(one => one.Step).OrderBy(group => group.Key))
        {
            var middle = step.OrderBy(one => one.Levels).ElementAt(step.Count() / 2);
            Console.WriteLine($"{Land.All[step.Key / Campaign.Fights].Name,-24} {step.Key % Campaign.Fights + 1,2} {middle.Levels,4}   {middle.Team}");
            if (step.Key >= Campaign.Together) measured[step.Key] += Math.Clamp(middle.Levels, -Step, Step);
        }
        Measured.Write(measured);
        return 0;
    }

    /// <summary>The most with which two of three fights are won.</summary>
    static int Levels(Arbiter game, int step, Raised[] team)
    {
        var (won, lost) = (-Farthest, Farthest);
        while (lost - won > 1)
        {
            var middle = (won + lost) / 2;
            if (Enumerable.Range(0, Tries).Count(seed => game.Fight(seed, step, team, middle).Won) > Tries / 2) won = middle;
            else lost = middle;
        }
        return won;
    }
}
