namespace Brindlemoor.Economy;

/// <summary>
/// The tasks of the first village, one by one: neither those side by side nor one after another ask for the same kind of deed. Newcomers loved its first quarter of an hour,
/// and then had to raise one bed after another to the tenth level.
/// </summary>
partial record Mission
{
    /// <summary>Seconds of all sawyers' work: that is soon spent, and on what is the player's choice.</summary>
    const double Handful = 60;
    /// <summary>Seconds of the woodshed's work, to begin the first storm with.</summary>
    const double Storm = 60;
    /// <summary>Minutes of a hot fire: as long as a storm.</summary>
    const double Heat = 2.5;

    static IEnumerable<(int Pool, string Goal)> First(Town town, int now, List<Building> open, string fire)
    {
        var homes = open.FindAll(static b => b.Site.Home);
        Building Of(string good) => open.First(b => b.Site.Good == good);
        string Build(Building b) => $"Build;{b.Site.Id}";
        string Spend() => $"Consume;Material;Wood;{Text.Round(Village.At(town, now + 0.5).Made("Wood") * (now > Long ? 3 : 1) * Handful):0}";
        string Room() => $"Worker;{Village.At(town, now + 0.5).Villagers}";
        var (meal, anyHouses) = ($"Serve;{Settled(town, now)}", $"UpgradeDoneAnyConstruction;{Raised}");

        string[][] chains = now switch
        {
            // It begins with what is done, to show what that means. The beds of the new home are what the wood of the first night is for.
            0 => [[Build(Of("Wood")), Build(homes[^1]), fire], [Learn(homes[0], 0, now), Learn(Of("Wood"), 0, now), Learn(open.First(static b => b.Site.Kitchen), 0, now), Learn(homes[^1], 0, now)],
                [$"Worker;{Village.At(town, now).Villagers}", Gather(town, now, "Wood", 300), $"UpgradeTier;{homes[0].Site.Id};1"]],
            // Nobody finds out by himself what his first firewood, stones and arrows are for.
            1 => [[Build(Of("Firewood")), fire], [Learn(Of("Wood"), 0, now)], [Build(homes[^1])]],
            2 => [[fire], [Build(Of("Stone")), Staff(Of("Stone")), Learn(Of("Firewood"), 0, now)], [Build(homes[^1]), Stock()]],
            3 => [[Build(Of("Arrow")), fire], [Open(Of("Wood")), meal], [Build(homes[^1])]],
            4 => [[Build(Of("Chicken")), fire], [anyHouses, Staff(Of("Chicken")), Finer()], [Build(homes[^1]), Learn(homes[^1], 0, now), Burn()]],
            5 => [[fire, Wish()], [Open(Of("Chicken")), Finer(), Hunt()], [Build(homes[^1]), Room(), Spend()]],
            _ => [[Wish()], [meal, anyHouses, Burn(), Finer(), $"Sunrise;{Village.At(town, now).Villagers}"], [Build(homes[^1]), Look(), Spend(), Room()]],
        };
        return chains.SelectMany(static (chain, pool) => chain.Select(goal => (pool, goal)));

        // Finer homes, from one that is soon paid to one that is saved for. That would hold up the next home in the chain of homes.
        string Look() => HomeLooks(now, open).First();
        string Wish() => HomeLooks(now, open).Last();
        // The workshop that gains most.
        string Finer() => Looks(now, open.Where(static b => b.Site.Works)).MaxBy(static look => look.Gain).Goal;
        // The last level so far with which one more can work there: that is seen.
        string Open(Building b) => $"UpgradeMachine;{b.Site.Id};0;{b.Machines[0].FindLastIndex((now - b.Site.Chapter + 1) * b.Steps(0) - 1, static level => level.Bonus.Any(static gain => gain.Stat == "Slot")) + 1}";
        // The first storm comes with the next neighbours, and only a hot fire helps against it.
        string Stock() => Gather(town, now, "Firewood", Storm);
        // Meat for one meal.
        string Hunt() => $"Loot;Material;Meat;{Settled(town, now)}";
        string Burn() => $"Consume;Material;{town.Fuel[now].Good};{Text.Round(town.Fuel[now].Amount * Hot * Heat):0}";
    }

    static IEnumerable<string> HomeLooks(int now, List<Building> open) => Looks(now, open.Where(static b => b.Site.Home)).OrderBy(static look => look.Price).Select(static look => look.Goal);
}
