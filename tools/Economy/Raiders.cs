namespace Brindlemoor.Economy;

/// <summary>
/// Players who raid with the heroes of that day, at the slowest speed: each raid must be won by them, and lost by those who came too
/// soon. How strong any team has to be is noted, and the line-up tells it to the player.
/// </summary>
static class Raiders
{
    const int Tries = 5, Players = 3, Slow = 4;
    /// <summary>Levels that are missing to whoever comes too soon.</summary>
    const int TooSoon = 15;
    /// <summary>Fight seconds in a second.</summary>
    const double SlowestSpeed = 1.3;

    /// <param name="asked">The raids that are measured, by the numbers that players read; without any, all of them.</param>
    public static int Print(List<Town> towns, Sheets sheets, IReadOnlyCollection<int> asked)
    {
        new Arbiter().Dispose();
        var found = new List<(int Raid, int Strength, (bool Won, double Seconds)[] Now, bool[] Before)>();
        Parallel.For(0, Players, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Reach.Day(player.Won)) return false;
                foreach (var raid in Raids.At(player.Won).Where(raid => asked.Count == 0 || asked.Contains(raid + 1)))
                {
                    var team = game.Lineup(player.Owned);
                    (bool Won, double Seconds)[] Play(int missing) => [.. Enumerable.Range(0, Tries).Select(seed => game.Raid(seed, raid, Weaker(team, missing)))];
                    var (now, before) = (Play(0), Play(TooSoon));
                    lock (found) found.Add((raid, game.Strength(raid, team), now, [.. before.Select(static one => one.Won)]));
                }
                return true;
            }).Play(towns);
        });
        var (faults, strengths) = (0, Measured.Read(Measured.Raids));
        Parallel.ForEach(found.Select(static one => one.Raid).Distinct(), new ParallelOptions { MaxDegreeOfParallelism = Slow }, raid =>
        {
            using var game = new Arbiter();
            if (Threshold.Find(raid, Roster.Fighters, (seed, team) => game.Raid(seed, raid, team).Won, team => game.Strength(raid, team)) is { } needed) strengths[raid] = (int)needed;
        });
        foreach (var raid in found.GroupBy(static one => one.Raid).OrderBy(static raid => raid.Key))
        {
            var (now, before) = (raid.SelectMany(static one => one.Now).ToList(), raid.SelectMany(static one => one.Before).ToList());
            var isFair = now.Exists(static one => one.Won) && before.Contains(false);
            if (!isFair) faults++;
            Console.WriteLine($"Raid {raid.Key + 1,2}: won {now.Count(static one => one.Won),2} of {now.Count}, in {now.Where(static one => one.Won).Select(static one => one.Seconds / SlowestSpeed).DefaultIfEmpty().Average():0} s, with a strength of {raid.Average(static one => one.Strength):0}; {TooSoon} levels earlier {before.Count(static one => one)}; needs {strengths[raid.Key]}{(isFair ? "" : "   <- not both won and lost")}");
        }
        Measured.Write(strengths, Measured.Raids);
        return faults > 0 ? 1 : 0;
    }

    static IEnumerable<Raised> Weaker(Raised[] team, int levels) => team.Select(hero => hero with { Level = Math.Max(0, hero.Level - levels) });
}
