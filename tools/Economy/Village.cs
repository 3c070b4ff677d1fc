namespace Brindlemoor.Economy;

/// <summary>The villagers' day: 1440 minutes of half a second.</summary>
static class Day
{
    public const double Length = 720;

    /// <summary>How much of their time villagers with a work place really work at this minute.</summary>
    public static double Working(int minute) => minute switch { < 360 => 0, < 720 => 0.97, < 780 => 0.1, < 900 => 0.85, < 1260 => 0.97, _ => 0 };

    public static readonly double Share = Enumerable.Range(0, 1440).Average(Working);

    /// <summary>A night shift yields half, and whoever worked must sleep the next night: the workshops take turns.</summary>
    public static double NightShift(int minute, int day, Site site) =>
        minute < 360 && !site.Lodge && (site.Id + day) % 2 > 0 ? 0.97 * 0.5 : 0;
}

/// <summary>A building in play.</summary>
sealed class Post(Building building)
{
    readonly Dictionary<string, double> _extras = [];

    public Building Is => building;
    public Site Site => building.Site;
    public readonly int[] Levels = new int[building.Machines.Count];
    public bool Built = building.Site.Standing;
    public int Tier, Workers, Slots = building.Site.Slots;
    public double Ready = double.NaN;

    public double Stat(string stat) => _extras.GetValueOrDefault(stat, 1);
    public Level? Next(int machine) => Levels[machine] < building.Machines[machine].Count ? building.Machines[machine][Levels[machine]] : null;
    public Step? Rising => Tier < building.Tiers.Count ? building.Tiers[Tier] : null;

    public void Raise(int machine)
    {
        var level = Next(machine)!;
        Levels[machine]++;
        foreach (var gain in level.Bonus.Prepend(level.Reward))
            Take(gain);
    }

    public void Rise()
    {
        if (building.Tiers[Tier++].Bonus is { } bonus)
            Take(bonus);
    }

    void Take(Gain gain)
    {
        if (gain.Stat == "Slot")
            Slots += (int)gain.Value;
        else if (gain.Percent)
            _extras[gain.Stat] = Stat(gain.Stat) + gain.Value / 100;
    }

    /// <summary>What all who are here bring home from one round.</summary>
    public double Catch => Workers * building.Base * Stat("Profit");

    /// <summary>Units of one second of work; a hunt takes half a day whatever the clock says.</summary>
    public double Output => Site.Lodge ? Catch * 2 / Day.Length / Day.Share : Catch / (Site.Seconds * Stat("TimeWork"));
}

/// <summary>All buildings of a map at one moment, with their workers.</summary>
sealed class Village
{
    public readonly Town Town;
    public readonly Post[] Posts;

    /// <summary>Whoever plays it sends nobody where he is needed: old workshops are full, each new one is left to one pair of hands.</summary>
    readonly bool _isCareless;

    public Village(Town town, bool isCareless = false)
    {
        (Town, _isCareless) = (town, isCareless);
        Posts = [.. town.Buildings.Select(b => new Post(b))];
        Assign();
    }

    public Post Fire => Posts.First(p => p.Site.Fire);
    public Post Kitchen => Posts.First(p => p.Site.Kitchen);
    public int Villagers => Posts.Where(p => p.Built && p.Site.Home).Sum(p => p.Slots);
    public double Heroes => 1 + Town.Plan.Heroes * (Fire.Tier + Town.Plan.Befriended);

    /// <summary>Second machines wait for no tier: from the second map on players have so many times the levels that their chapter brings.</summary>
    const double Ahead = 1.3;

    /// <summary>The village as the plan expects it: stage 2.5 is the middle of the third chapter.</summary>
    public static Village At(Town town, double stage)
    {
        var village = new Village(town);
        foreach (var post in village.Posts.Where(p => town.Plan.Arrival(p.Site) <= stage))
        {
            var age = stage - town.Plan.Arrival(post.Site);
            post.Built = true;
            while (post.Rising is { } step && (post.Site.Fire ? post.Tier + 1 : step.Level / post.Is.Steps(0)) <= (int)age)
                post.Rise();
            for (var machine = 0; machine < post.Levels.Length; machine++)
                while (post.Next(machine) != null && post.Levels[machine] < (int)(age * post.Is.Steps(machine) * (machine > 0 && town.Plan.Id > 0 ? Ahead : 1)))
                    post.Raise(machine);
        }
        village.Assign();
        return village;
    }

    /// <summary>Food first, then every workshop in turn.</summary>
    public void Assign()
    {
        foreach (var post in Posts)
            post.Workers = 0;
        var free = Villagers;
        if (Kitchen.Built && free-- > 0)
            Kitchen.Workers = 1;

        var meal = Kitchen.Site.Recipe.First();
        var farm = Posts.First(p => p.Site.Good == meal.Good);
        while (farm.Built && free > 0 && farm.Workers < farm.Slots && farm.Output * Day.Share < Villagers * 2 * meal.Amount / Day.Length)
            (farm.Workers, free) = (farm.Workers + 1, free - 1);

        while (free-- > 0 && Posts.Where(p => p.Built && p.Site.Works && p.Workers < p.Slots).MinBy(p => _isCareless ? Math.Min(p.Workers, 1) : (double)p.Workers / p.Slots) is { } post)
            post.Workers++;
    }

    /// <summary>Units a second, over a whole day.</summary>
    public double Made(string good) => Posts.Where(p => p.Built && p.Site.Works && p.Site.Good == good).Sum(p => p.Output) * Day.Share * Heroes;

    /// <summary>The same of a single worker; without end for what nobody has to make.</summary>
    public double OfOne(string good) => Posts.Where(p => p.Site.Works && p.Site.Good == good)
        .Select(p => { var workers = p.Workers; p.Workers = 1; var output = p.Output; p.Workers = workers; return output * Day.Share * Heroes; }).DefaultIfEmpty(double.PositiveInfinity).Max();

    /// <summary>What workshops take of it with all their places taken.</summary>
    public double Wanted(string good) => Posts.Where(p => p.Built && p.Site.Works)
        .Sum(p => p.Slots * OfOne(p.Site.Good) * p.Site.Recipe.Where(r => r.Good == good).Sum(r => r.Amount));

    /// <summary>What is left of it after workshops, meals and the furnace.</summary>
    public double Left(string good)
    {
        var used = Posts.Where(p => p.Built && p.Site.Works)
            .Sum(p => p.Output * Day.Share * Heroes * p.Site.Recipe.Where(r => r.Good == good).Sum(r => r.Amount));
        if (Kitchen.Site.Recipe.First() is var meal && meal.Good == good)
            used += Villagers * 2 * meal.Amount / Day.Length;
        if (Town.Fuel[Fire.Tier] is var fuel && fuel.Good == good)
            used += fuel.Amount / 60;
        return Math.Max(0, Made(good) - used);
    }

    /// <summary>As cold as it can get by day at a furnace tier: every home that it allows stands, and nobody could find one bed more.</summary>
    public static Village Crowded(Town town, int tier)
    {
        var village = new Village(town);
        while (village.Fire.Tier < tier) village.Fire.Rise();
        bool Allows(Step step) => step.Needs == "" || Text.Amount(step.Needs) is var (id, needed) && (int.Parse(id) != village.Fire.Site.Id || needed <= tier);
        foreach (var home in village.Posts.Where(p => p.Site.Home && Allows(p.Is.Build)))
        {
            home.Built = true;
            while (home.Rising is { } step && Allows(step)) home.Rise();
            for (var machine = 0; machine < home.Levels.Length; machine++)
                while (home.Next(machine)?.Tier <= home.Tier) home.Raise(machine);
        }
        return village;
    }

    /// <summary>Degrees by day: the land, the fire and its tier, less one and a half for every newcomer.</summary>
    public double Temperature(bool burning)
    {
        var founders = Posts.Where(p => p.Site is { Home: true, Standing: true }).Sum(p => p.Site.Slots);
        return -40 + Town.Plan.Cold + (burning ? 45 + 3 * Fire.Tier : 0) - 1.5 * (Villagers - founders);
    }
}
