namespace Brindlemoor.Economy;

/// <summary>How strong the Court may be in each fight, for players who come through a land in so many days. "Campaign" takes its levels from that.</summary>
static class Reach
{
    const int Tries = 3, Slow = 4;
    /// <summary>One measurement moves a fight by so many levels at most: luck is in it too.</summary>
    const int Farthest = 12;

    public static int Print(List<Town> towns, Sheets sheets, int players, double days)
    {
        new Arbiter().Dispose();
        var found = new List<(int Step, int Levels, string Team)>();
        Parallel.For(0, players, new ParallelOptions { MaxDegreeOfParallelism = Slow }, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Day(player.Won, days)) return false;
                var (levels, with) = (-Farthest, "");
                foreach (var team in game.Lineups(player.Won, player.Owned))
                    if (Levels(game, player.Won, team, levels) is var more && more > levels) (levels, with) = (more, string.Join(' ', team));
                lock (found) found.Add((player.Won, levels, with));
                return true;
            }).Play(towns, (int)(days * Land.All.Length) + Slow);
        });
        Console.WriteLine("Levels by which the Court could be stronger, and with whom:");
        var (measured, written) = (Measured.Read(), Campaign.Written(sheets));
        foreach (var step in found.GroupBy(one => one.Step).OrderBy(group => group.Key))
        {
            var middle = step.OrderBy(one => one.Levels).ElementAt(step.Count() / 2);
            Console.WriteLine($"{Land.All[step.Key / Campaign.Fights].Name,-24} {step.Key % Campaign.Fights + 1,2} {middle.Levels,4}   {middle.Team}");
            if (step.Key >= Campaign.Together) measured[step.Key] = written[step.Key] + middle.Levels;
        }
        Measured.Write(measured);
        return 0;
    }

    /// <summary>When somebody stands before a fight. The first ones win themselves in a day.</summary>
    public static double Day(int step, double days) => Collection.Opening
        + (step < Campaign.Together ? 0 : step < Campaign.Fights ? 1 + (days - 1) * (step - Campaign.Together) / (Campaign.Fights - Campaign.Together) : days * step / Campaign.Fights);

    /// <summary>The most with which two of three fights are won, if it is more than others have reached.</summary>
    static int Levels(Arbiter game, int step, Raised[] team, int others)
    {
        bool Wins(int ahead) => Enumerable.Range(0, Tries).Count(seed => game.Fight(seed, step, team, ahead).Won) > Tries / 2;
        if (!Wins(others + 1)) return others;
        var (won, lost) = (others + 1, Farthest);
        while (lost - won > 1)
        {
            var middle = (won + lost) / 2;
            if (Wins(middle)) won = middle;
            else lost = middle;
        }
        return won;
    }
}
