namespace Brindlemoor.Economy;

/// <summary>
/// Whether the powers that a line-up shows tell who will win. Each fight is fought by players of the day against a Court that is as much stronger or
/// weaker as it takes: at even powers it must be open. Where it isn't, the Court practises its skills more, or less, with the next writing.
/// </summary>
static class Powers
{
    const int Players = 9, Tries = 2;
    /// <summary>Fights until the powers at which it is open are found, and those that tell them.</summary>
    const int Search = 4, Fights = 12;
    /// <summary>Levels that the Court gains with a defeat and loses with a victory, after the first fight and in the end.</summary>
    const double Farthest = 20, Nearest = 1.5;
    /// <summary>So far may equal powers be from an even fight. A level of all skills is worth two hundredths; small steps keep luck out.</summary>
    const double Doubt = 0.05, Skill = 0.03;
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
                var measured = Measure(game, seed, player.Won, game.Lineup(player.Owned));
                lock (found) found.Add(measured);
                return true;
            }).Play(towns);
        });
        var (before, practised) = (0.0, Measured.Practised.Read());
        foreach (var fight in found.GroupBy(static one => one.Step).OrderBy(static fight => fight.Key))
        {
            List<double> even = [.. fight.Select(static one => one.Even).Order()];
            var (power, skill, middle) = (fight.First().Theirs, practised[fight.Key], even[even.Count / 2]);
            if (Math.Abs(middle - 1) > Doubt) practised[fight.Key] = Math.Clamp(skill - (int)(Math.Log(middle) / Skill), 0, Battles.SkillLevels - 1);
            Console.WriteLine($"{fight.Key / Campaign.Fights + 1}-{fight.Key % Campaign.Fights + 1,-2} {power,8:0} ({power / before,4:0.00})   even at {middle:0.00} ({even[0]:0.00} to {even[^1]:0.00})   won {fight.Sum(static one => one.Won),2} of {Players * Tries} with {Ahead} times the power, {fight.Sum(static one => one.Lost),2} with {Behind}{(practised[fight.Key] == skill ? "" : $"   skills {skill} -> {practised[fight.Key]}")}");
            before = power;
        }
        Measured.Practised.Write(practised);
        return 0;
    }

    static Found Measure(Arbiter game, int player, int step, Raised[] team)
    {
        var (now, ahead, even) = (game.Fight(0, step, team), 0.0, 0.0);
        for (var fight = 0; fight < Search + Fights; fight++)
        {
            var next = game.Fight(player * (Search + Fights) + fight, step, team, (int)Math.Round(ahead));
            if (fight >= Search) even += Math.Log(next.Ours / next.Theirs) / Fights;
            ahead += Math.Max(Nearest, Farthest / (1 << fight)) * (next.Won ? 1 : -1);
        }
        int Wins(double odds)
        {
            var ahead = (int)Math.Round(Math.Log(now.Ours / now.Theirs / odds) / Math.Log(Battles.Growth));
            return Enumerable.Range(0, Tries).Count(seed => game.Fight(seed, step, team, ahead).Won);
        }
        return new(step, now.Theirs, Math.Exp(even), Wins(Ahead), Wins(Behind));
    }
}
