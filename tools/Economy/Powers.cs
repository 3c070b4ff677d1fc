namespace Brindlemoor.Economy;

/// <summary>
/// Whether the powers that a line-up shows tell who will win. Each fight is fought by players of the day against a Court that is as much stronger or
/// weaker as it takes: at even powers it must be open.
/// </summary>
static class Powers
{
    const int Players = 5, Halvings = 7, Farthest = 40, Tries = 2;
    /// <summary>With so much more power one should win, and without it lose.</summary>
    const double Ahead = 1.2, Behind = 0.8;

    record Found(int Step, double Theirs, double Even, int Won, int Lost);

    /// <param name="asked">The lands that are fought, by the numbers that players read; without any, all of them.</param>
    public static int Print(List<Town> towns, Sheets sheets, IReadOnlyCollection<int> asked)
    {
        new Arbiter().Dispose();
        var found = new List<Found>();
        Parallel.For(0, Players, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Reach.Day(player.Won)) return false;
                if (asked.Count > 0 && !asked.Contains(player.Won / Campaign.Fights + 1)) return true;
                var measured = Measure(game, player.Won, game.Lineup(player.Owned));
                lock (found) found.Add(measured);
                return true;
            }).Play(towns);
        });
        var before = 0.0;
        foreach (var fight in found.GroupBy(static one => one.Step).OrderBy(static fight => fight.Key))
        {
            List<double> even = [.. fight.Select(static one => one.Even).Order()];
            var power = fight.First().Theirs;
            Console.WriteLine($"{fight.Key / Campaign.Fights + 1}-{fight.Key % Campaign.Fights + 1,-2} {power,8:0} ({power / before,4:0.00})   even at {even[even.Count / 2]:0.00} ({even[0]:0.00} to {even[^1]:0.00})   won {fight.Sum(static one => one.Won),2} of {Players * Tries} with {Ahead} times the power, {fight.Sum(static one => one.Lost),2} with {Behind}");
            before = power;
        }
        return 0;
    }

    static Found Measure(Arbiter game, int step, Raised[] team)
    {
        var (won, lost) = (-Farthest, Farthest);
        for (var seed = 0; seed < Halvings; seed++)
        {
            var middle = (won + lost) / 2;
            if (game.Fight(seed, step, team, middle).Won) won = middle;
            else lost = middle;
        }
        var (now, even) = (game.Fight(0, step, team), game.Fight(0, step, team, (won + lost) / 2));
        int Wins(double odds)
        {
            var ahead = (int)Math.Round(Math.Log(now.Ours / now.Theirs / odds) / Math.Log(Battles.Growth));
            return Enumerable.Range(0, Tries).Count(seed => game.Fight(seed, step, team, ahead).Won);
        }
        return new(step, now.Theirs, even.Ours / even.Theirs, Wins(Ahead), Wins(Behind));
    }
}
