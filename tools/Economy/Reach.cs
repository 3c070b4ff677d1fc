/*
 * Sends five seeded players through the campaign in parallel and measures how strong their teams
 * are at each great fight. The callback given to Collection holds a player back until the Day of a
 * step, then lets that run's own Arbiter fight with a team picked from the heroes owned. The
 * results meet in one locked list. Print shows the middle one of each step beside the stored
 * measure, and writes the new measures back at the end.
 */
namespace Brindlemoor.Economy;

/// <summary>How much power players have when they come through each land in its days. The Court shows as much in the last fight of each line.</summary>
static class Reach
{
    const int Players = 5;

    public static int Print(List<Town> towns, Sheets sheets)
    {
        new Arbiter().Dispose();
        var found = new List<(int Step, double Power, string Team)>();
        Parallel.For(0, Players, seed =>
        {
            using var game = new Arbiter();
            new Collection(sheets, seed + 1, player =>
            {
                if (player.Now < Day(player.Won)) return false;
                if (!Campaign.IsGreat(player.Won)) return true;
                var team = game.Lineup(player.Owned);
                var power = game.Fight(0, player.Won, team).Ours;
                lock (found) found.Add((player.Won, power, string.Join(' ', team)));
                return true;
            }).Play(towns);
        });
        Console.WriteLine("The power of players of the day, and with whom:");
        var measured = Measured.Reached.Read();
        foreach (var step in found.GroupBy(static one => one.Step).OrderBy(static group => group.Key))
        {
            // Five results put the middle one at 5 / 2 = 2, the third weakest.
            var (middle, line) = (step.OrderBy(static one => one.Power).ElementAt(step.Count() / 2), step.Key / Campaign.Stretch);
            Console.WriteLine($"{Land.All[step.Key / Campaign.Fights].Name,-24} {step.Key % Campaign.Fights + 1,2} {measured[line],6} -> {middle.Power,6:0}   {middle.Team}");
            if (step.Key >= Campaign.Together) measured[line] = (int)middle.Power;
        }
        Measured.Reached.Write(measured);
        return 0;
    }

    /// <summary>When somebody stands before a fight. The first ones win themselves in a day.</summary>
    public static double Day(int step)
    {
        var (land, fight) = (step / Campaign.Fights, step % Campaign.Fights);
        if (step < Campaign.Together) return Collection.Opening;
        var (begun, from) = land == 0 ? (1, Campaign.Together) : (Land.All.Take(land).Sum(static land => land.Days), 0);
        // The first land has spent one day on its opening fights, so only Days - 1 are shared out
        // among the rest. In each land a step past the last fight would fall on the start of the
        // next.
        return Collection.Opening + begun + (Land.All[land].Days - (land == 0 ? begun : 0)) * (fight - from) / (Campaign.Fights - from);
    }
}
