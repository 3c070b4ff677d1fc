namespace Brindlemoor.Economy;

/// <summary>Players who raid with the heroes of that day, at the slowest speed: each raid must be won by them, and lost by those who came too soon.</summary>
static class Raiders
{
    const int Tries = 5;
    /// <summary>Levels that are missing to whoever comes too soon.</summary>
    const int TooSoon = 15;
    /// <summary>Fight seconds in a second.</summary>
    const double SlowestSpeed = 1.3;

    public static int Print(List<Town> towns, Sheets sheets, double days)
    {
        new Arbiter().Dispose();
        using var game = new Arbiter();
        var faults = 0;
        new Collection(sheets, 1, player =>
        {
            if (player.Now < Collection.Opening + days * (player.Won + 1) / Campaign.Fights) return false;
            if (Raids.At(player.Won) is not { } raid) return true;
            var teams = game.Lineups(player.Won, player.Owned).ToList();
            (bool Won, double Seconds)[] Play(int missing) => [.. teams.SelectMany(team => Enumerable.Range(0, Tries).Select(seed => game.Raid(seed, raid, team.Select(hero => hero with { Level = Math.Max(0, hero.Level - missing) }))))];
            var (now, before) = (Play(0), Play(TooSoon));
            var isFair = now.Any(one => one.Won) && before.Any(one => !one.Won);
            if (!isFair) faults++;
            Console.WriteLine($"Raid {raid + 1,2}: won {now.Count(one => one.Won),2} of {now.Length}, in {now.Where(one => one.Won).Select(one => one.Seconds / SlowestSpeed).DefaultIfEmpty().Average():0} s; {TooSoon} levels earlier {before.Count(one => one.Won)}{(isFair ? "" : "   <- not both won and lost")}");
            return true;
        }).Play(towns, (int)(days * Land.All.Length) + 4);
        return faults > 0 ? 1 : 0;
    }
}
