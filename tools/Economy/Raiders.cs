namespace Brindlemoor.Economy;

/// <summary>
/// Players who raid with the heroes of that day, at the slowest speed: each raid must be won by them, and lost by those who came too
/// soon. How strong one has to be is noted, and the line-up tells it to the player.
/// </summary>
static class Raiders
{
    const int Tries = 5, Players = 3;
    /// <summary>Levels that are missing to whoever comes too soon.</summary>
    const int TooSoon = 15;
    /// <summary>By so many levels less, or more, everybody loses or wins.</summary>
    const int Farthest = 40;
    /// <summary>Fight seconds in a second.</summary>
    const double SlowestSpeed = 1.3;

    public static int Print(List<Town> towns, Sheets sheets, double days)
    {
        new Arbiter().Dispose();
        var found = new List<(int Raid, int Strength, (bool Won, double Seconds)[] Now, bool[] Before)>();
        Parallel.For(0, Players, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Collection.Opening + days * (player.Won + 1) / Campaign.Fights) return false;
                if (Raids.At(player.Won) is not { } raid) return true;
                foreach (var team in game.Lineups(player.Won, player.Owned))
                {
                    (bool Won, double Seconds)[] Play(int missing) => [.. Enumerable.Range(0, Tries).Select(seed => game.Raid(seed, raid, Weaker(team, missing)))];
                    var strength = game.Strength(raid, Weaker(team, Missing(levels => Play(levels).Count(static one => one.Won) > Tries / 2)));
                    var (now, before) = (Play(0), Play(TooSoon));
                    lock (found) found.Add((raid, strength, now, [.. before.Select(static one => one.Won)]));
                }
                return true;
            }).Play(towns, (int)(days * Land.All.Length) + 4);
        });
        var faults = 0;
        var strengths = new int[found.Max(static one => one.Raid) + 1];
        foreach (var raid in found.GroupBy(static one => one.Raid).OrderBy(static raid => raid.Key))
        {
            var (now, before) = (raid.SelectMany(static one => one.Now).ToList(), raid.SelectMany(static one => one.Before).ToList());
            var isFair = now.Exists(static one => one.Won) && before.Contains(false);
            if (!isFair) faults++;
            int[] enough = [.. raid.Select(static one => one.Strength).Order()];
            strengths[raid.Key] = enough[enough.Length / 2];
            Console.WriteLine($"Raid {raid.Key + 1,2}: won {now.Count(static one => one.Won),2} of {now.Count}, in {now.Where(static one => one.Won).Select(static one => one.Seconds / SlowestSpeed).DefaultIfEmpty().Average():0} s; {TooSoon} levels earlier {before.Count(static one => one)}; even at a strength of {strengths[raid.Key]} ({enough[0]} to {enough[^1]}){(isFair ? "" : "   <- not both won and lost")}");
        }
        Measured.Write(strengths, Measured.Raids);
        return faults > 0 ? 1 : 0;
    }

    static IEnumerable<Raised> Weaker(Raised[] team, int levels) => team.Select(hero => hero with { Level = Math.Max(0, hero.Level - levels) });

    /// <summary>The most levels that may be missing while one still wins.</summary>
    static int Missing(Func<int, bool> wins)
    {
        var (won, lost) = (-Farthest, Farthest);
        while (lost - won > 1)
        {
            var middle = (won + lost) / 2;
            if (wins(middle)) won = middle;
            else lost = middle;
        }
        return won;
    }
}
