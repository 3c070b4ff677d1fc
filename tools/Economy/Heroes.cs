using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>What heroes give the village, and what their levels and stars cost.</summary>
static class Heroes
{
    public const int Levels = 100;
    public const int Stars = 10;
    /// <summary>Every star takes a multiple of so much elixir.</summary>
    const int StarStep = 5;
    /// <summary>The ground of a hero's name; neighbours have different ones.</summary>
    static readonly string[] Plates = ["0.25;0.55;0.91", "0.97;0.57;0.18", "0.37;0.71;0.28", "0.56;0.36;0.88", "0.18;0.69;0.65", "0.91;0.31;0.25", "0.96;0.48;0.63", "0.77;0.49;0.26"];
    static readonly Rarity[] Rarities = [Rarity.Common, Rarity.Epic, Rarity.Legend];

    public static void Write(Sheets sheets)
    {
        foreach (var hero in Roster.Fighters)
        {
            var (skill, passive) = Gifts(hero.Job, hero.Rarity);
            Add(sheets, "None", hero.Id, Roster.LandOf(hero.Id) is { } first ? Math.Min(first + 1, Atlas.Maps.Length - 1) : hero.Map, hero.Rarity, hero.Job, skill,
                passive, 0, 0, FirstStar(hero.Id, hero.Rarity));
            AddStarBonus(sheets, hero.Id, [StatOf(skill), StatOf(passive)]);
        }

        // Whoever makes outfits count for more comes first: the gifts after that one are worked out with it.
        foreach (var hero in Roster.Gardeners.OrderBy(hero => hero.Skill != StatType.ProfitSkin))
        {
            Add(sheets, "None", hero.Id, hero.Map, Rarity.Legend, Job.Garden, FormattableString.Invariant($"{hero.Skill};{Garden.Start(hero.Skill)}"),
                FormattableString.Invariant($"{hero.Passive};{Garden.Start(hero.Passive)}"), Garden.PassiveLevel, Garden.Fragments);
            AddStarBonus(sheets, hero.Id, [hero.Skill, hero.Passive]);
        }

        WriteLevels(sheets);
        WriteStars(sheets);
    }

    public static void Add(Sheets sheets, string theme, int id, int map, Rarity rarity, Job job, string skill, string passive,
        int passiveLevel, int craft, int startStar = 0) =>
        sheets.Add("Hero", theme, id, map, rarity, job, skill, passive, passiveLevel, Plates[id % Plates.Length], startStar, craft);

    /// <summary>Who joins late comes with the stars that he needs to keep up, and who is rare has earned some already.</summary>
    public static int FirstStar(int hero, Rarity rarity) => Math.Max(Roster.LandOf(hero) ?? 0, rarity switch { Rarity.Common => 0, Rarity.Legend => 3, _ => 1 });

    /// <summary>What each trade is good at; 100 changes nothing. One feels how rare somebody is.</summary>
    static (string Skill, string Passive) Gifts(Job job, Rarity rarity)
    {
        var (more, less) = rarity switch { Rarity.Common => (105, 96), Rarity.Legend => (120, 90), _ => (110, 94) };
        return job switch
        {
            Job.Chef => ($"TimeWork;{less}", "OpenFoodMenu;0"),
            Job.Furnace => ($"ReduceCost;{less}", "TimeWork;98"),
            Job.Doctor => ($"TimeWork;{less}", "Temperature;102"),
            _ => ($"Profit;{more}", "TimeWork;99"),
        };
    }

    static StatType StatOf(string text) => Enum.Parse<StatType>(text.Split(';')[0]);

    static void WriteLevels(Sheets sheets)
    {
        foreach (var rarity in Rarities)
            for (var level = 0; level < Levels; level++)
                sheets.Add("HeroLevelUpConsumption", "None", rarity, level, $"YellowStar;{Price(rarity, level)}", TradeBonus(rarity, level), 0);

        foreach (var hero in Roster.Gardeners)
            for (var level = 0; level < Levels; level++)
            {
                var bonus = new List<string>();
                if (level > 0) bonus.Add(Garden.Bonus(hero.Skill, level));
                if (level >= Garden.PassiveLevel) bonus.Add(Garden.Bonus(hero.Passive, level - Garden.PassiveLevel + 1));
                sheets.Add("HeroLevelUpConsumption", "None", hero.Id, level, $"YellowStar;{Price(Rarity.Legend, level)}", bonus, 0);
            }
    }

    public static double Price(Rarity rarity, int level) =>
        Text.Nice((rarity == Rarity.Common ? 10 : rarity == Rarity.Epic ? 14 : 20) * Math.Pow(1.075, level));

    /// <summary>The whole bonus at a level, for every trade: each hero takes what fits.</summary>
    static IEnumerable<string> TradeBonus(Rarity rarity, int level)
    {
        if (level > 0)
        {
            yield return FormattableString.Invariant($"Profit;Percent;{(rarity == Rarity.Common ? 0.7 : rarity == Rarity.Legend ? 1.4 : 1) * level:0.##}");
            yield return FormattableString.Invariant($"TimeWork;Percent;{-0.25 * level:0.##}");
            yield return FormattableString.Invariant($"ReduceCost;Percent;{-0.25 * level:0.##}");
            yield return FormattableString.Invariant($"Temperature;Percent;{0.3 * level:0.##}");
        }
        // The cook's second and third meal, as the menus of the canteen ask for them.
        yield return $"OpenFoodMenu;{(level >= 9 ? 2 : level >= 4 ? 1 : 0)}";
    }

    static void WriteStars(Sheets sheets)
    {
        foreach (var rarity in Rarities)
            for (var star = 0; star < Stars; star++)
                sheets.Add("HeroStarUpConsumption", "None", rarity, star, $"RedStar;{StarElixir(rarity, star)}", Fragments(rarity, star));
    }

    public static int StarElixir(Rarity rarity, int star) => StarStep * (star + 1) * (1 + (int)rarity / 2);

    /// <summary>As much of it as stars are paid with: nobody has 19 where each star takes 20.</summary>
    public static int ForStars(double elixir) => Math.Max(1, (int)Math.Round(elixir / StarStep)) * StarStep;

    /// <summary>What the next star takes. Most comes from the campaign, which gives as much as two stars take; the less that is, the more chests count.</summary>
    public static int Fragments(Rarity rarity, int star)
    {
        int[] fragments = [10, 15, 20, 35, 60, 100, 150, 220, 320, 450];
        return rarity == Rarity.Legend ? fragments[star] / 2 : fragments[star];
    }

    /// <summary>Each star is worth four parts in a hundred, in whatever direction helps.</summary>
    static void AddStarBonus(Sheets sheets, int id, StatType[] stats)
    {
        for (var star = 0; star < Stars; star++)
            sheets.Add("HeroStarUpBonus", "None", id, star == 0 ? "" : stats.Where(stat => stat != StatType.OpenFoodMenu)
                .Select(stat => $"{stat};Percent;{(Garden.Falls(stat) ? -1 : 4) * star}"));
    }
}

/// <summary>The gifts of the Hidden Garden. Some are better the lower they are.</summary>
static class Garden
{
    public const int PassiveLevel = 10;
    /// <summary>So many call a friend.</summary>
    public const int Fragments = 30;

    public static bool Falls(StatType stat) =>
        stat is StatType.TimeWork or StatType.ReduceCost or StatType.TimeSleep or StatType.CostUpgradeMachine or StatType.TimeUpgradeTier
        or StatType.PhysicalReduce or StatType.ReduceCostUpgradeMachineFarm or StatType.ReduceCostUpgradeMachineHunter or StatType.ReduceCostUpgradeMachineMiner
        or StatType.ReduceCostFood || IsWait(stat);

    /// <summary>These count the seconds until the next box.</summary>
    static bool IsWait(StatType stat) => stat is StatType.OfflinePuzzleBox or StatType.OfflineSkinBox;

    /// <summary>With these points more, strangers bring gems twice as often.</summary>
    const double Gems = 5.91;

    public static double Start(StatType stat) => IsWait(stat) ? 86400 : stat == StatType.RatioStrangeGem ? Gems : Falls(stat) ? 95 : 110;

    public static string Bonus(StatType stat, int level) => stat == StatType.RatioStrangeGem
        ? FormattableString.Invariant($"{stat};{0.1 * level:0.##}")
        : FormattableString.Invariant($"{stat};Percent;{(IsWait(stat) ? -0.5 : Falls(stat) ? -0.4 : 1) * level:0.##}");
}
