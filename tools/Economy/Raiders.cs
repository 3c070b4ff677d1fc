namespace Brindlemoor.Economy;

/// <summary>
/// Players who raid with the heroes of that day, at the slowest speed: each raid must be won by them, and lost by those who came too
/// soon.
/// </summary>
static class Raiders
{
    const int Tries = 5, Players = 3;
    /// <summary>Levels that are missing to whoever comes too soon.</summary>
    const int TooSoon = 15;
    const int Halvings = 7, Farthest = 40;
    /// <summary>Fight seconds in a second.</summary>
    const double SlowestSpeed = 1.3;

    /// <param name="asked">The raids that are measured, by the numbers that players read; without any, all of them.</param>
    public static int Print(List<Town> towns, Sheets sheets, IReadOnlyCollection<int> asked)
    {
        new Arbiter().Dispose();
        var found = new List<(int Raid, Verdict[] Now, bool[] Before, int Even)>();
        Parallel.For(0, Players, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Reach.Day(player.Won)) return false;
                foreach (var raid in Raids.At(player.Won).Where(raid => asked.Count == 0 || asked.Contains(raid + 1)))
                {
                    var team = game.Lineup(player.Owned);
                    Verdict[] Play(int missing) => [.. Enumerable.Range(0, Tries).Select(seed => game.Raid(seed, raid, Weaker(team, missing)))];
                    var (now, before) = (Play(0), Play(TooSoon));
                    var even = Even(ahead => game.Raid(0, raid, team, ahead).Won);
                    lock (found) found.Add((raid, now, [.. before.Select(static one => one.Won)], even));
                }
                return true;
            }).Play(towns);
        });
        var faults = 0;
        foreach (var raid in found.GroupBy(static one => one.Raid).OrderBy(static raid => raid.Key))
        {
            var (now, before) = (raid.SelectMany(static one => one.Now).ToList(), raid.SelectMany(static one => one.Before).ToList());
            var isFair = now.Exists(static one => one.Won) && before.Contains(false);
            if (!isFair) faults++;
            Console.WriteLine($"Raid {raid.Key + 1,2}: won {now.Count(static one => one.Won),2} of {now.Count}, in {now.Where(static one => one.Won)
                .Select(static one => one.Seconds / SlowestSpeed).DefaultIfEmpty()
                .Average():0} s; {TooSoon} levels earlier {before.Count(static one => one)}; even at level {string.Join(", ",
                    raid.Select(one => Raids.All[raid.Key].Level + one.Even).Order())}{(isFair ? "" : "   <- not both won and lost")}");
        }
        return faults > 0 ? 1 : 0;
    }

    /// <summary>By how many levels the Court could be stronger before they lose.</summary>
    static int Even(Predicate<int> wins)
    {
        var (won, lost) = (-Farthest, Farthest);
        for (var step = 0; step < Halvings; step++)
        {
            var middle = (won + lost) / 2;
            if (wins(middle)) won = middle;
            else lost = middle;
        }
        return won;
    }

    static IEnumerable<Raised> Weaker(Raised[] team, int levels) => team.Select(hero => hero with { Level = Math.Max(0, hero.Level - levels) });
}
