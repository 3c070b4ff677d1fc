using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// Fights each land with equally strong teams. The five for whom a land is made must get farther there than the strongest of another
/// folk, or nobody would ever change his team.
/// </summary>
static class Answers
{
    const int Farthest = 64, Halvings = 7, Slow = 4;
    /// <summary>One fight of each five is left out: it is only the first with a new face.</summary>
    const int Sample = 5;

    public static int Print(Sheets sheets)
    {
        new Arbiter().Dispose();
        var written = Campaign.Written(sheets);
        var lines = new (string Text, bool IsRight)[Land.All.Length];
        Parallel.For(0, lines.Length, new ParallelOptions { MaxDegreeOfParallelism = Slow }, land =>
        {
            using var game = new Arbiter();
            double Reach(Func<int, Raised[]> team) => Enumerable.Range(land * Campaign.Fights, Campaign.Fights).Where(static step => step % Sample != 0)
                .Average(step => Levels(game, step, team(written[step])));
            Fighter[] right = [.. Roster.Fighters.Where(hero => Land.All[land].Right.Contains(hero.Name))];
            var farthest = right.Length == 0 ? (double?)null : Reach(level => Place(right, land, level));
            var others = Enum.GetValues<HeroBattleFaction>().Where(folk => folk != HeroBattleFaction.None && !Array.Exists(right, hero => hero.Folk == folk))
                .Select(folk => (Folk: folk, Levels: Reach(level => Best(folk, land, level)))).ToList();
            lines[land] = ($"{Land.All[land].Name,-24} {farthest,3:0}   {string.Join("  ", others.Select(static folk => $"{folk.Folk} {folk.Levels:0}"))}",
                farthest is null || others.All(folk => folk.Levels < farthest));
        });
        Console.WriteLine("Levels by which the Court could be ahead of the right five, and of the best of each other folk:");
        foreach (var (text, isRight) in lines) Console.WriteLine(isRight ? text : $"{text}   <- others do better");
        return lines.All(static line => line.IsRight) ? 0 : 1;
    }

    static Raised[] Best(HeroBattleFaction folk, int land, int level) =>
        Place(Roster.KnownIn(land).Where(hero => hero.Folk == folk), land, level);

    static Raised[] Place(IEnumerable<Fighter> team, int land, int level) =>
        Journey.Place(team.Select(hero => new Raised(hero.Id, level, land)).OrderByDescending(Journey.Power).Take(Journey.Team));

    static int Levels(Arbiter game, int step, Raised[] team)
    {
        var (won, lost) = (0, Farthest);
        for (var seed = 0; seed < Halvings; seed++)
        {
            var middle = (won + lost) / 2;
            if (game.Fight(seed, step, team, middle).Won) won = middle;
            else lost = middle;
        }
        return won;
    }
}
