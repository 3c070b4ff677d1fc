namespace Brindlemoor.Economy;

/// <summary>
/// The tasks of the first village, one by one: neither those side by side nor one after another ask for the same kind of deed. Newcomers loved its first quarter of an hour,
/// and then had to raise one bed after another to the tenth level.
/// </summary>
partial record Mission
{
    /// <summary>Seconds of all sawyers' work: that is soon spent, and on what is the player's choice.</summary>
    const double Handful = 60;
    /// <summary>So many beds more than the plan expects are made by then.</summary>
    const int Early = 2;
    /// <summary>Minutes of a hot fire.</summary>
    const double Heat = 4;

    static IEnumerable<(int Pool, string Goal)> First(Town town, int now, List<Building> open, string fire)
    {
        var homes = open.FindAll(static b => b.Site.Home);
        Building Of(string good) => open.First(b => b.Site.Good == good);
        string Build(Building b) => $"Build;{b.Site.Id}";
        string Spend() => $"Consume;Material;Wood;{Text.Round(Village.At(town, now + 0.5).Made("Wood") * (now > Long ? 3 : 1) * Handful):0}";
        string Room() => $"Worker;{Math.Min(town.Plan.Sites.Where(static site => site.Home).Sum(static site => site.Slots + site.More), Village.At(town, now + 1).Villagers + Early)}";
        var (meal, anyHouses) = ($"Serve;{Settled(town, now)}", $"UpgradeDoneAnyConstruction;{Raised}");

        string[][] chains = now switch
        {
            // It begins with what is done, to show what that means. The beds of the new home are what the wood of the first night is for.
            0 => [[Build(Of("Wood")), Build(homes[^1]), fire], [Learn(homes[0], 0, now), Learn(Of("Wood"), 0, now), Learn(open.First(static b => b.Site.Kitchen), 0, now), Learn(homes[^1], 0, now)],
                [$"Worker;{Village.At(town, now).Villagers}", Gather(town, now, "Wood", 300), $"UpgradeTier;{homes[0].Site.Id};1"]],
            // Nobody finds out by himself what his first firewood, stones and arrows are for.
            1 => [[Build(Of("Firewood")), fire], [Learn(Of("Wood"), 0, now)], [Build(homes[^1])]],
            2 => [[fire], [Build(Of("Stone")), Staff(Of("Stone")), Learn(Of("Firewood"), 0, now), meal], [Build(homes[^1])]],
            3 => [[Build(Of("Arrow")), fire], [anyHouses, Learn(Of("Wood"), 0, now)], [Room()]],
            4 => [[Build(Of("Chicken")), fire], [Staff(Of("Chicken")), Finer()], [Build(homes[^1]), Learn(homes[^1], 0, now), Burn(), Look()]],
            5 => [[fire, Wish()], [Learn(Of("Chicken"), 0, now - 1), anyHouses, Finer()], [Build(homes[^1]), Room(), Spend()]],
            _ => [[Wish()], [meal, anyHouses, Burn(), Finer(), $"Sunrise;{Village.At(town, now).Villagers}"], [Build(homes[^1]), Look(), Spend(), Room()]],
        };
        return chains.SelectMany(static (chain, pool) => chain.Select(goal => (pool, goal)));

        // Finer homes, from one that is soon paid to one that is saved for. That would hold up the next home in the chain of homes.
        string Look() => HomeLooks(now, open).First();
        string Wish() => HomeLooks(now, open).Last();
        // The workshop that gains most.
        string Finer() => Looks(now, open.Where(static b => b.Site.Works)).MaxBy(static look => look.Gain).Goal;
        string Burn() => $"Consume;Material;{town.Fuel[now].Good};{Text.Round(town.Fuel[now].Amount * Hot * Heat):0}";
    }

    static IEnumerable<string> HomeLooks(int now, List<Building> open) => Looks(now, open.Where(static b => b.Site.Home)).OrderBy(static look => look.Price).Select(static look => look.Goal);
}
