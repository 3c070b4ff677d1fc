namespace Brindlemoor.Economy;

/// <summary>How strong the Court may be in each fight, for players who come through each land in its days. "Campaign" takes its levels from that.</summary>
static class Reach
{
    const int Tries = 3, Players = 5;
    /// <summary>One measurement moves a fight by so many levels at most: luck is in it too.</summary>
    const int Farthest = 12;
    /// <summary>Three knights fall in the end, but nobody looks on for two minutes.</summary>
    const double LongestFight = 75;

    /// <param name="asked">The lands that are measured, by the numbers that players read; without any, all of them.</param>
    public static int Print(List<Town> towns, Sheets sheets, IReadOnlyCollection<int> asked)
    {
        new Arbiter().Dispose();
        var found = new List<(int Step, int Levels, string Team)>();
        Parallel.For(0, Players, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Day(player.Won)) return false;
                if (asked.Count > 0 && !asked.Contains(player.Won / Campaign.Fights + 1)) return true;
                var team = game.Lineup(player.Owned);
                var levels = Levels(game, player.Won, team);
                lock (found) found.Add((player.Won, levels, string.Join(' ', team)));
                return true;
            }).Play(towns);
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
    public static double Day(int step)
    {
        var (land, fight) = (step / Campaign.Fights, step % Campaign.Fights);
        if (step < Campaign.Together) return Collection.Opening;
        var (begun, from) = land == 0 ? (1, Campaign.Together) : (Land.All.Take(land).Sum(static land => land.Days), 0);
        return Collection.Opening + begun + (Land.All[land].Days - (land == 0 ? begun : 0)) * (fight - from) / (Campaign.Fights - from);
    }

    /// <summary>The most with which two of three fights are won, and soon enough.</summary>
    static int Levels(Arbiter game, int step, Raised[] team)
    {
        bool Wins(int ahead) => Enumerable.Range(0, Tries).Count(seed => game.Fight(seed, step, team, ahead) is { Won: true, Seconds: < LongestFight }) > Tries / 2;
        var (won, lost) = (-Farthest, Farthest);
        while (lost - won > 1)
        {
            var middle = (won + lost) / 2;
            if (Wins(middle)) won = middle;
            else lost = middle;
        }
        return won;
    }
}
