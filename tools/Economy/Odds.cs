using System.Runtime.CompilerServices;

namespace Brindlemoor.Economy;

/// <summary>
/// What a team has to weigh to win every second time. Teams that players had in their first two weeks fight each battle against a Court that is as much
/// stronger or weaker as it takes. The word before a fight goes by it.
/// </summary>
static class Odds
{
    const int Games = 8, Teams = 6, Tries = 3;
    /// <summary>How steeply chances rise with weight: with a twentieth more one wins three times as often as one loses.</summary>
    const double Steepness = 21;
    /// <summary>A fight that everybody wins, or nobody, isn't even anywhere near.</summary>
    const double Farthest = 0.25;
    static readonly double[] Steps = [0.8, 0.85, 0.9, 0.95, 1, 1.05, 1.1, 1.15, 1.2, 1.3];

    public static int Print()
    {
        new Arbiter().Dispose();
        Raised[][] teams = [.. File.ReadLines(TeamsFile()).Select(static team => Array.ConvertAll(team.Split(' '), Raised.Parse))];
        var fights = new List<(int Step, Verdict Verdict)>();
        Parallel.For(0, Games, part =>
        {
            using var game = new Arbiter();
            for (var step = part; step < Land.All.Length * Campaign.Fights; step += Games)
            {
                List<(int, Verdict)> fought = [.. teams.Select(team => (Team: team, Now: game.Fight(0, step, team))).OrderBy(static one => Math.Abs(Math.Log(one.Now.Ours / one.Now.Theirs)))
                    .Take(Teams).SelectMany(one => Fight(game, step, one.Team, one.Now)).Select(verdict => (step, verdict))];
                lock (fights) fights.AddRange(fought);
            }
        });
        var even = Measured.Even.Read();
        foreach (var fight in fights.GroupBy(static one => one.Step)) even[fight.Key] = (int)Math.Round(100 * Math.Exp(FindEven([.. fight.Select(static one => one.Verdict)])));
        Measured.Even.Write(even);
        foreach (var odds in fights.GroupBy(one => Math.Round(20 * one.Verdict.Weight / one.Verdict.Theirs / even[one.Step] * 100) / 20).OrderBy(static odds => odds.Key))
            Console.WriteLine($"{odds.Key,4:0.00} times the weight of an even fight: {odds.Count(),5} fights, {odds.Average(static fight => fight.Verdict.Won ? 1.0 : 0),4:0%} won");
        return 0;
    }

    static IEnumerable<Verdict> Fight(Arbiter game, int step, Raised[] team, Verdict now) => Steps.SelectMany(odds => Enumerable.Range(0, Tries)
        .Select(seed => game.Fight(seed, step, team, (int)Math.Round(Math.Log(now.Ours / now.Theirs / odds) / Math.Log(Battles.Growth)))));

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

    static string TeamsFile([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "Teams.txt");
}
