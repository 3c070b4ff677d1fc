namespace Brindlemoor.Economy;

/// <summary>
/// What a team has to weigh to win every second time. Players of the day fight each battle against a Court that is as much stronger or weaker as it takes.
/// The word before a fight goes by it.
/// </summary>
static class Odds
{
    const int Players = 8, Tries = 2;
    /// <summary>How steeply chances rise with weight: with a twentieth more one wins three times as often as one loses.</summary>
    const double Steepness = 21;
    /// <summary>A fight that is won, or lost, by everybody tells no more than that it isn't even here.</summary>
    const double Farthest = 0.25;
    static readonly double[] Steps = [0.8, 0.85, 0.9, 0.95, 1, 1.05, 1.1, 1.15, 1.2, 1.3];

    public static int Print(List<Town> towns, Sheets sheets)
    {
        new Arbiter().Dispose();
        var fights = new List<(int Step, Verdict Verdict)>();
        Parallel.For(0, Players, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Reach.Day(player.Won)) return false;
                List<Verdict> fought = [.. Fight(game, seed, player.Won, game.Lineup(player.Owned))];
                lock (fights) fights.AddRange(fought.Select(verdict => (player.Won, verdict)));
                return true;
            }).Play(towns);
        });
        var even = Measured.Even.Read();
        foreach (var fight in fights.GroupBy(static one => one.Step)) even[fight.Key] = (int)Math.Round(100 * Math.Exp(FindEven([.. fight.Select(static one => one.Verdict)])));
        Measured.Even.Write(even);
        foreach (var odds in fights.GroupBy(one => Math.Round(20 * one.Verdict.Weight / one.Verdict.Theirs / even[one.Step] * 100) / 20).OrderBy(static odds => odds.Key))
            Console.WriteLine($"{odds.Key,4:0.00} times the weight of an even fight: {odds.Count(),5} fights, {Share(odds, static fight => fight.Won),4:0%} won, {Share(odds,
                static fight => fight.Won && fight.Fallen <= 1),4:0%} with one fallen at most");
        return 0;
    }

    static IEnumerable<Verdict> Fight(Arbiter game, int player, int step, Raised[] team)
    {
        var now = game.Fight(0, step, team);
        foreach (var odds in Steps)
            for (var seed = 0; seed < Tries; seed++)
                yield return game.Fight(player * Tries + seed, step, team, (int)Math.Round(Math.Log(now.Ours / now.Theirs / odds) / Math.Log(Battles.Growth)));
    }

    /// <summary>Where as many victories were to be expected as there were.</summary>
    static double FindEven(List<Verdict> fights)
    {
        var (low, high, won) = (-Farthest, Farthest, fights.Count(static fight => fight.Won));
        while (high - low > 0.001)
        {
            var middle = (low + high) / 2;
            if (fights.Sum(fight => 1 / (1 + Math.Exp(Steepness * (middle - Math.Log(fight.Weight / fight.Theirs))))) > won) low = middle;
            else high = middle;
        }
        return low;
    }

    static double Share(IEnumerable<(int, Verdict Verdict)> fights, Predicate<Verdict> wanted) => fights.Average(fight => wanted(fight.Verdict) ? 1.0 : 0);
}
