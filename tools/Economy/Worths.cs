using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// What a hero is worth in real fights, as hundredths of what his numbers say. Random teams fight where it should be close; whoever is
/// with the winners more often than their strength explains is worth more. Against bosses that is told apart.
/// </summary>
static class Worths
{
    const int Percent = 100, Sweeps = 60, LevelsForStar = 10, HighestLevel = 89, Apart = 10, Least = 50, Most = 180;
    /// <summary>Few fights say little about somebody.</summary>
    const double Doubt = 4;

    sealed record Trial(int Step, double Odds, int[] Heroes, bool Won)
    {
        public bool IsBoss => Step % Campaign.Fights == Campaign.Fights - 1;
    }

    static readonly Lazy<int[]> Written = new(static () => Measured.Read(Measured.Heroes));

    public static int Of(int hero, bool isBoss) => Written.Value[2 * hero + (isBoss ? 1 : 0)];

    /// <param name="fights">More of them leave less to luck.</param>
    public static int Print(int fights)
    {
        new Arbiter().Dispose();
        const int games = 6;
        var trials = new List<Trial>();
        Parallel.For(0, games, seed =>
        {
            using var game = new Arbiter();
            var (random, needs) = (new Random(seed), Forecast.Read());
            for (var i = 0; i < fights / games; i++)
                if (Fight(game, random, needs) is { } trial) lock (trials) trials.Add(trial);
        });
        var numbers = Fit(trials);
        Measured.Write(numbers, Measured.Heroes);
        foreach (var hero in Roster.Fighters.OrderByDescending(hero => numbers[2 * hero.Id])) Console.WriteLine($"{hero.Name,-16} {numbers[2 * hero.Id],4} {numbers[2 * hero.Id + 1],4} against bosses");
        foreach (var role in Enum.GetValues<HeroBattleRole>())
            Console.WriteLine($"{role}: {string.Join(", ", trials.GroupBy(trial => trial.Heroes.Count(hero => Roster.Fighters[hero].Role == role)).OrderBy(static team => team.Key).Select(static team => $"{team.Key} in a team are worth {Share([.. team]):P0} ({team.Count()})"))}");
        return 0;
    }

    /// <summary>How many times as strong as they look such teams fight: where that is less for many of a role, "Odds" of the game has to take it off.</summary>
    static double Share(List<Trial> trials)
    {
        const double Steep = 9;
        var (low, high) = (0.5, 2.0);
        while (high - low > 0.001)
        {
            var middle = (low + high) / 2;
            if (trials.Sum(trial => 1 / (1 + Math.Pow(middle * trial.Odds, -Steep))) < trials.Count(static trial => trial.Won)) low = middle;
            else high = middle;
        }
        return low;
    }

    /// <summary>None if nobody can be so strong there.</summary>
    static Trial? Fight(Arbiter game, Random random, double[] needs)
    {
        var land = random.Next(Land.All.Length);
        var step = land * Campaign.Fights + (random.Next(3) == 0 ? Campaign.Fights - 1 : random.Next(land == 0 ? Campaign.Fights / 2 : 0, Campaign.Fights));
        Fighter[] all = [.. Roster.Fighters];
        random.Shuffle(all);
        int[] apart = [.. all.Take(Journey.Team).Select(_ => random.Next(-Apart, Apart + 1))];
        Raised[] At(int level) => Journey.Place(all.Take(Journey.Team).Zip(apart, (hero, more) => Math.Clamp(level + more, 0, HighestLevel)).Zip(all, (own, hero) => new Raised(hero.Id, own, own / LevelsForStar)));
        var (wish, low, high) = (0.85 + 0.35 * random.NextDouble(), 0, HighestLevel);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (game.Odds(step, At(middle)) / needs[step] < wish) low = middle + 1;
            else high = middle;
        }
        var team = At(low);
        var odds = game.Odds(step, team) / needs[step];
        return Math.Abs(odds - wish) > 0.15 ? null : new(step, odds, [.. team.Select(hero => hero.Id)], game.Fight(random.Next(), step, team).Won);
    }

    /// <summary>Finds what explains best who won: the odds, the fight itself, and who was there.</summary>
    static int[] Fit(List<Trial> trials)
    {
        var heroes = Roster.Fighters.Max(static hero => hero.Id) + 1;
        var steps = 2 + 2 * heroes;
        var rows = trials.ConvertAll(trial => (Trial: trial, Parts: (int[])[1, steps + trial.Step, .. trial.Heroes.Select(static hero => 2 + 2 * hero), .. trial.Heroes.Where(_ => trial.IsBoss).Select(static hero => 3 + 2 * hero)]));
        var found = new double[steps + Land.All.Length * Campaign.Fights];
        var sums = new double[rows.Count];
        int[][] all = [.. Enumerable.Range(0, found.Length).Select(part => Enumerable.Range(0, rows.Count).Where(row => part == 0 || rows[row].Parts.Contains(part)).ToArray())];
        for (var sweep = 0; sweep < Sweeps; sweep++)
            for (var part = 0; part < found.Length; part++)
            {
                var (pull, weight) = (part < 2 ? 0 : -Doubt * found[part], part < 2 ? 0.01 : Doubt);
                double Size(int row) => part == 0 ? Math.Log(rows[row].Trial.Odds) : 1;
                foreach (var row in all[part])
                {
                    var chance = 1 / (1 + Math.Exp(-sums[row]));
                    pull += Size(row) * ((rows[row].Trial.Won ? 1 : 0) - chance);
                    weight += Size(row) * Size(row) * chance * (1 - chance);
                }
                var step = pull / weight;
                found[part] += step;
                foreach (var row in all[part]) sums[row] += step * Size(row);
            }
        // One of five carries a fifth of what they do together.
        double Share(double more) => 1 + Journey.Team * (Math.Exp(more / found[0]) - 1);
        int Worth(int hero, bool isBoss) => (int)Math.Clamp(Math.Round(Of(hero, isBoss) * Share(found[2 + 2 * hero] + (isBoss ? found[3 + 2 * hero] : 0))), Least, Most);
        return [.. Enumerable.Range(0, heroes).SelectMany(hero => (int[])[Worth(hero, false), Worth(hero, true)])];
    }
}
