namespace Brindlemoor.Economy;

/// <summary>
/// The tasks of the first village, one by one: neither those side by side nor one after another ask for the same kind of deed. Newcomers loved its first quarter of an hour,
/// and then had to raise one bed after another to the tenth level.
/// </summary>
partial record Mission
{
    /// <summary>Seconds of the woodshed's work, to begin the first storm with.</summary>
    const double Storm = 60;
    /// <summary>Seconds of the henkeeper's work: better nests are made for hens.</summary>
    const double Brood = 30;
    /// <summary>The same for the nests themselves: nobody found out by himself what hens are for. Soup was served before anybody had read that it was asked for.</summary>
    const double Nests = 120;
    /// <summary>Levels of the fletcher's bench: the last fire mustn't wait for a better one.</summary>
    const int Feathers = 5;
    /// <summary>Seconds of the sawmill's work, for the first evening.</summary>
    const double Evening = 200;
    /// <summary>Minutes of a hot fire: soon over, as its thanks pay for the next home.</summary>
    const double Heat = 1.5;

    static IEnumerable<(int Pool, string Goal)> First(Town town, int now, List<Building> open, string fire)
    {
        var homes = open.FindAll(static b => b.Site.Home);
        Building Of(string good) => open.First(b => b.Site.Good == good);
        string Build(Building b) => $"Build;{b.Site.Id}";
        // Whoever has nobody else to spare must not wait for the next newcomer.
        string Begin(Building b) => $"AssignWorker;{b.Site.Id};1";

        string[][] chains = now switch
        {
            // It begins with what is done, to show what that means. What the wood of the first night is for is the player's choice.
            0 => [[Build(Of("Wood")), Build(homes[^1]), fire], [Learn(homes[0], 0, now), Learn(Of("Wood"), 0, now), $"UpgradeTier;{homes[0].Site.Id};1"],
                [Room(0), Gather(town, now, "Wood", 300), Use(town, now, "Wood", Evening)]],
            1 => [[Build(Of("Firewood"))], [Finer()], [Build(homes[^1]), Gather(town, now, "Firewood", Storm)]],
            // Nobody finds out by himself what his first stones are for.
            2 => [[Begin(Of("Stone")), fire], [Learn(Of("Firewood"), 0, now)], [Room(0.9)]],
            3 => [[Build(Of("Arrow"))], [Burn()], [Build(homes[^1])]],
            4 => [[Begin(Of("Chicken")), Gather(town, now, "Chicken", Brood), fire], [Finer()], [$"UpgradeDoneAnyConstruction;{Raised}"]],
            5 => [[Look(), Staff(Of("Chicken")), $"UpgradeMachine;{Of("Arrow").Site.Id};0;{Feathers}"], [Use(town, now, "Chicken", Nests)], [Room(0.9)]],
            _ => [[fire], [], [Build(homes[^1])]],
        };
        return chains.SelectMany(static (chain, pool) => chain.Select(goal => (pool, goal)));

        string Room(double share) => $"Worker;{Village.At(town, now + share).Villagers}";
        // The finer home that is soonest paid: nobody has to wait for a dream.
        string Look() => Looks(now, homes).MinBy(static look => look.Price).Goal;
        // The workshop that gains most.
        string Finer() => Looks(now, open.Where(static b => b.Site.Works)).MaxBy(static look => look.Gain).Goal;
        string Burn() => $"Consume;Material;{town.Fuel[now].Good};{Text.Round(town.Fuel[now].Amount * Hot * Heat):0}";
    }
}
