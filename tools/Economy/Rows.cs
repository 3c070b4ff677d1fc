using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>Turns the model of the villages along the road into rows.</summary>
static class Rows
{
    public static void Write(List<Town> towns, Sheets sheets)
    {
        foreach (var town in towns)
        {
            WriteMap(town, sheets);
            foreach (var building in town.Buildings) WriteBuilding(town.Plan, building, sheets);
            foreach (var fuel in Fires(town)) sheets.Add("FurnaceSupply", town.Plan.Id, fuel);
            WriteMissions(town, sheets);
        }
        WriteGoods(towns, sheets);
        foreach (var (kind, sign) in Tasks) sheets.Add("MissionType", kind, sign);
        foreach (var (money, price) in Money) sheets.Add("Material", 0, money, "", price);
    }

    /// <summary>
    /// A storm and a cold evening are to be thought about at every tier. So a plain fire takes three of ten logs that are made in the middle of its chapter, and
    /// a hot one twice that. But no fire takes many times what the one before did: it is only three degrees warmer. Prices count on <see cref="Town.Fuel"/>,
    /// which is about as much. In the first village a fifth more firewood than that is enough: at a third more, whoever takes his time saved for the next fire
    /// until the next morning.
    /// </summary>
    static IEnumerable<Cost> Fires(Town town)
    {
        var before = double.PositiveInfinity;
        foreach (var (tier, fuel) in town.Fuel.Index())
        {
            var made = 60 * Village.At(town, Math.Min(tier + 0.5, town.Plan.Last + 0.99)).Made(fuel.Good);
            before = Text.Nice(town.Plan.Id == 0 ? fuel.Amount * (fuel.Good == "Wood" ? 1 : 1.2) : Math.Min(1.75 * before, 0.3 * made));
            yield return new Cost(fuel.Good, fuel.Stage) { Amount = before };
        }
    }

    /// <summary>What a missing unit of each currency costs in gems.</summary>
    static readonly (MaterialType Money, double Gems)[] Money =
    [
        (MaterialType.Gem, 1), (MaterialType.YellowStar, 0.05), (MaterialType.RedStar, 5), (MaterialType.GearCoin, 0.1),
        (MaterialType.ArenaCoin, 0.2),
        (MaterialType.WeeklyPoint, 1), (MaterialType.SevenDay, 1), (MaterialType.MagicOrb, 1), (MaterialType.OrangeElixir, 0.2),
        (MaterialType.Cash, 0.01),
        (MaterialType.Dollar, 0.01), (MaterialType.Skill, 10), (MaterialType.Certificate, 15), (MaterialType.Crystal, 10), (MaterialType.Reset, 10),
        (MaterialType.Hammer, 1), (MaterialType.Exchange, 1),
    ];

    /// <summary>Every kind of task, with the sign that marks its picture.</summary>
    static readonly (string Kind, string Sign)[] Tasks =
    [
        ("UpgradeTier", "Upgrade"), ("Build", "Build"), ("Worker", "Worker"), ("UpgradeMachine", "Upgrade"), ("Loot", ""), ("Serve", ""), ("Sunrise", "Worker"), ("UpgradeHero", "Hero"),
        ("Consume", ""), ("SpeedIdle", "Speed"), ("Evolve", "Upgrade"), ("AssignWorker", "Worker"), ("MarketOpen", ""), ("LevelUpAnyHero", "Hero"), ("BuildOrUpgradeAnyConstruction", "Build"),
        ("CompleteWish", ""), ("UpgradeLevelSomeHero", "Hero"), ("Accumulate", ""), ("TotalUpgradeMachineConstruction", "Upgrade"), ("AutomateConstruction", "Speed"),
        ("UpgradeDoneAnyConstruction", "Upgrade"), ("WinBattle", ""), ("OpenChest", ""), ("StarUpAnyHero", ""), ("KillBossBossRaid", ""),
    ];

    /// <summary>The pieces in content/music, one for each village of the road.</summary>
    static readonly string[] Music = ["Kindle", "Haymoor", "Quarrel", "Warmwater"];

    static void WriteMap(Town town, Sheets sheets)
    {
        var plan = town.Plan;
        var strangers = town.Missions.FindIndex(static mission => mission.Pool == 1); // they come with the first levels
        sheets.Add("Map", plan.Id, plan.Cold, "Working|CantWork|Exhausted|Unassigned|Hungry|Rest", "RawFood|CookedFood|Fuel", "", strangers,
            plan.Start.Split('|').Select(good => "Material;" + good),
            plan.Id == 0 ? "" : "Material;Gem;30|TimeTicket;1" + (plan.Id == 1 ? "" : "|Chest;Common;1") + Outfits(plan.Id, 1), plan.Storms, "", "Normal", Music[plan.Id]);
    }

    static void WriteBuilding(Plan plan, Building building, Sheets sheets)
    {
        var (map, site) = (plan.Id, building.Site);
        // Raw meat is made in mouthfuls: as a surprise it would be one.
        var gifts = site is { Works: true, Lodge: false } ? 1 : 0;
        sheets.Add("Construction", map, site.Id, site.Type, "", Stats(site), site.Makes == "" ? "" : $"{site.Good};{building.Base:0.##}", site.Hero,
            SlotLevels(plan, site), gifts, site.Works ? 1 : 0);

        var build = building.Build;
        sheets.Add("BuildConstruction", map, site.Id, (int)Enum.Parse<ConstructionType>(site.Type), site.Slots, site.Slots + site.More,
            List(build.Costs), build.Needs, build.Seconds, Places.Find(map, site.Id));

        foreach (var tier in building.Tiers)
            sheets.Add("TierConstruction", map, site.Id, List(tier.Costs), "", tier.Needs, tier.Level, tier.Seconds,
                tier.Bonus == null ? "" : $"Stat;{tier.Bonus}");

        for (var machine = 0; machine < building.Machines.Count; machine++)
            foreach (var (number, level) in building.Machines[machine].Index())
                sheets.Add("MachineConstruction", map, site.Id, machine, level.Tier, $"Material;{level.Cost}", level.Reward,
                    level.Bonus.Select(gain => $"Stat;{gain}"), building.Run(machine, number), "");

        if (site.Type == "HuntingGround") sheets.Add("GroundHuntingConstruction", map, map * 2);
        if (site.Works) sheets.Add("RewardMaterialMap", map, site.Id, 1, 1, "HighestBuilding");
    }

    static string List(IEnumerable<Cost> costs) => string.Join('|', costs);

    static string Stats(Site site) => site.Type switch
    {
        "Generator" => "TimeWork;150|Physical;60",
        "Canteen" => $"TimeWork;{site.Seconds}|TimeEat;10|Hungry;45|Physical;20",
        "Hospital" => $"TimeWork;{site.Seconds}|Temperature;80",
        "Tower" => "SpeedMove;1.2",
        _ => site.Works ? $"TimeWork;{site.Seconds}" : "",
    };

    public const int FirstLesson = 4;

    /// <summary>
    /// The first hero opens the further places of his building with a level that he soon has: there players learn it. From the
    /// third village on, workshops open each further place to a better hero only.
    /// </summary>
    static IEnumerable<int> SlotLevels(Plan plan, Site site) =>
        plan.Id == 1 && site.Type == "GrassCutter" ? [0, .. Enumerable.Repeat(FirstLesson, site.Slots + site.More - 1)] : plan.Id > 1 && site.Hero >= 0 && site.Works
            && site.From != "" ? Enumerable.Range(0, site.Slots + site.More).Select(slot => slot * 3) : [];

    static void WriteMissions(Town town, Sheets sheets)
    {
        foreach (var mission in town.Missions)
            sheets.Add("Mission", town.Plan.Id, mission.Goal, mission.Reward, mission.Pool);
        for (var part = 1; part <= 5; part++)
            sheets.Add("MissionMilestone", town.Plan.Id, town.Missions.Count * part / 5, Prizes[town.Plan.Id][part - 1] + Outfits(town.Plan.Id, part));
    }

    /// <summary>
    /// Each is another thing than the one before and more than the last of its kind. From the second village on a chapter's end is more than a day's gift:
    /// a friend's next star and chests, or wood for what comes next, and gems. While chests were all, sixteen heroes got two pieces each, and nobody rose. Where logs lie in heaps a great box of gear takes their place. Goods would stay behind at the end, and builders of the first village are too quick for tickets until its last fire.
    /// </summary>
    static readonly string[][] Prizes =
    [
        ["Material;Gem;25", "MaterialMinute;Wood;2", "Material;Gem;30", "TimeTicket;2", "Material;Gem;80"],
        ["Chest;Rare;1|TimeTicket;1", "MaterialMinute;Wood;10|Material;Gem;25", $"{Roster.NextStar((Roster.Wim, 2))}|Chest;Rare;1",
            "MaterialMinute;Wood;15|Material;Gem;35", $"{Roster.NextStar((Roster.Wim, 4))}|Chest;Rare;2|Material;Gem;50"],
        ["Chest;Rare;2|TimeTicket;2", "MaterialMinute;Wood;15|Material;Gem;30", $"{Roster.NextStar((Roster.Hob, 5))}|Chest;Rare;2",
            "MaterialMinute;Wood;20|Material;Gem;50", $"{Roster.NextStar((Roster.Morwa, 6))}|{Roster.NextStar((Roster.Tam, 6))}|Material;Gem;90"],
        ["Chest;Rare;3|TimeTicket;3", "GearBox;Epic;1|Material;Gem;40", $"{Roster.NextStar((Roster.NanPurl, 7))}|Chest;Rare;3",
            "GearBox;Epic;2|Material;Gem;60", $"{Roster.NextStar((Roster.Kettil, 7))}|Material;Gem;100"],
    ];

    /// <summary>In the fourth village people begin to dress up: the first outfit is there when they hear of it. A box's number is that of its village.</summary>
    static string Outfits(int map, int part) => map == 3 ? $"|SkinBox;Gacha;{map};{(part + 1) / 2};1_SkinVillager" : "";

    /// <summary>What a missing unit costs in gems: two gems buy a minute of the village's work.</summary>
    static void WriteGoods(List<Town> towns, Sheets sheets)
    {
        var makers = towns.SelectMany(town => town.Plan.Sites.Where(site => site.Makes != "").Select(site => (Town: town, Site: site)));
        foreach (var good in makers.GroupBy(maker => maker.Site.Good))
            foreach (var (town, site) in good)
                sheets.Add("Material", site == good.First().Site ? 0 : town.Plan.Id, good.Key, site.From,
                    site.Kitchen ? "0.1" : GemPrice(town, site));
    }

    static string GemPrice(Town town, Site site)
    {
        var middle = Math.Max((site.Chapter + town.Plan.Last + 1) / 2.0, Math.Min(town.Plan.Arrival(site) + 0.5, town.Plan.Last + 0.95));
        return (2 / 60.0 / Math.Max(0.01, Village.At(town, middle).Made(site.Good))).ToString("0.##########");
    }
}

/// <summary>Places around the middle of a map, each as far from its neighbours as the next.</summary>
static class Honeycomb
{
    /// <summary>Steps to the east, and aside from there.</summary>
    static readonly (int Q, int R)[] Steps =
    [
        .. from q in Enumerable.Range(-3, 7)
           from r in Enumerable.Range(-3, 7)
           orderby Ring(q, r), q, r
           select (q, r),
    ];

    static int Ring(int q, int r) => Math.Max(Math.Abs(q), Math.Max(Math.Abs(r), Math.Abs(q + r)));

    /// <summary>Rows, each shifted by half a house against the next.</summary>
    public static string Place(int index) => Text(Row(Steps[index]));

    static (double X, double Y) Row((int Q, int R) at) => (7.5 * (at.Q + at.R / 2.0), 5.5 * at.R);

    internal static string Text((double X, double Y) at) => $"{at.X:0.##};{at.Y:0.##}";
}
