namespace Brindlemoor.Economy;

/// <summary>How many times as strong as the Court one must be in each fight of the campaign to win every second time. The line-up says by that how it will go.</summary>
static class Forecast
{
    const int Percent = 100;
    /// <summary>Whoever is so much weaker or stronger than the Court needs no fight to know it.</summary>
    const double Hopeless = 0.6, Safe = 2.4;
    /// <summary>A boss suits one team much better than another. So many can beat him when the line-up says that both sides are equal, or its good chances would come true for some alone.</summary>
    const double OfBoss = 0.75;

    /// <param name="asked">The lands and single fights that are measured, as players read them: "7" or "7-3". Without any, all of them.</param>
    public static int Print(IReadOnlyCollection<string> asked)
    {
        new Arbiter().Dispose();
        var needs = Measured.Read(Measured.Odds);
        Parallel.For(0, Land.All.Length, land =>
        {
            int[] steps = [.. Enumerable.Range(land * Campaign.Fights, Campaign.Fights)
                .Where(step => asked.Count == 0 || asked.Contains($"{land + 1}") || asked.Contains($"{land + 1}-{step % Campaign.Fights + 1}"))];
            if (steps.Length == 0) return;
            using var game = new Arbiter();
            foreach (var step in steps)
            {
                bool Wins(int seed, Raised[] team) => game.Odds(step, team) switch { < Hopeless => false, > Safe => true, _ => game.Fight(seed, step, team).Won };
                if (Threshold.Find(step, Roster.KnownIn(land), Wins, team => game.Odds(step, team), known => game.Lineups(step, known).First(), Campaign.IsBoss(step % Campaign.Fights) ? OfBoss : 0.5) is { } odds) needs[step] = (int)Math.Round(odds * Percent);
            }
        });
        Measured.Write(needs, Measured.Odds);
        foreach (var (land, fights) in needs.Chunk(Campaign.Fights).Index()) Console.WriteLine($"{Land.All[land].Name,-24} {string.Join(' ', fights)}");
        return 0;
    }

    public static double[] Read() => Array.ConvertAll(Measured.Read(Measured.Odds), static needs => (double)needs / Percent);
}
