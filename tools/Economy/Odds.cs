namespace Brindlemoor.Economy;

/// <summary>
/// How a fight ends at which odds: players of the day fight each battle against a Court that is as much stronger or weaker as it takes. The word before
/// a fight goes by it.
/// </summary>
static class Odds
{
    const int Players = 4, Tries = 2;
    static readonly double[] Steps = [0.85, 0.9, 0.95, 1, 1.05, 1.1, 1.15, 1.2, 1.35, 1.5, 2];

    public static int Print(List<Town> towns, Sheets sheets)
    {
        new Arbiter().Dispose();
        var fights = new List<Verdict>();
        Parallel.For(0, Players, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Reach.Day(player.Won)) return false;
                // Each fight is fought by one of them.
                if (player.Won % Players != seed) return true;
                List<Verdict> fought = [.. Fight(game, player.Won, game.Lineup(player.Owned))];
                lock (fights) fights.AddRange(fought);
                return true;
            }).Play(towns);
        });
        foreach (var (step, odds) in Steps.Index())
        {
            List<Verdict> here = [.. fights.Where(fight => fight.Ours / fight.Theirs is var ratio && ratio >= odds && (step == Steps.Length - 1 || ratio < Steps[step + 1]))];
            if (here.Count > 0)
                Console.WriteLine($"{odds,4:0.00} times the power and more: {here.Count,5} fights, {Share(here, static fight => fight.Won),4:0%} won, {Share(here,
                    static fight => fight.Won && fight.Fallen <= 1),4:0%} with one fallen at most, {Share(here, static fight => fight.Won
                        && fight.Fallen == 0),4:0%} with none");
        }
        return 0;
    }

    static IEnumerable<Verdict> Fight(Arbiter game, int step, Raised[] team)
    {
        var now = game.Fight(0, step, team);
        foreach (var odds in Steps)
            for (var seed = 0; seed < Tries; seed++)
                yield return game.Fight(seed, step, team, (int)Math.Round(Math.Log(now.Ours / now.Theirs / odds) / Math.Log(Battles.Growth)));
    }

    static double Share(List<Verdict> fights, Predicate<Verdict> wanted) => (double)fights.FindAll(wanted).Count / fights.Count;
}
