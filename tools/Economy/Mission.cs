namespace Brindlemoor.Economy;

record Mission(int Pool, string Goal, string[] Reward)
{
    const int FirstHero = 2;

    /// <summary>Three chains that follow the chapters: what to build, what to improve, how the people live. Homes belong to the last.</summary>
    public static List<Mission> For(Town town)
    {
        var missions = new List<Mission>();
        var fire = town.Buildings.First(b => b.Site.Fire).Site.Id;
        for (var now = 0; now <= town.Plan.Last; now++)
        {
            void Add(int pool, double share, string goal)
            {
                var village = Village.At(town, now + share);
                var good = village.Posts.Where(p => p.Built && p.Site.Works && !p.Site.Lodge).MaxBy(p => p.Site.Chapter)?.Site.Good ?? "Wood";
                var goods = $"Material;{good};{Text.Nice(village.Left(good) * 65):0}";
                missions.Add(new(pool, goal, [.. pool == 0 || goal.StartsWith("Build") ? [goods, $"Material;Gem;{5 + 5 * now}"] : missions.Count % 4 == 3 ? (string[])[goods, "TimeTicket;1"] : [goods], .. ForHeroes(town.Plan, now, goal)]));
            }

            var open = town.Buildings.Where(b => b.Site.Chapter <= now && b.Machines.Count > 0).ToList();
            // A workshop and a home wait side by side: the list shows both, and the player begins with which he likes.
            foreach (var b in open.Where(b => b.Site.Chapter == now && !b.Site.Standing).OrderBy(b => now > 0 && b.Site.Home))
                Add(now > 0 && b.Site.Home ? 2 : 0, 0.2, $"Build;{b.Site.Id}");
            if (now < town.Plan.Last)
                Add(0, 0.9, $"UpgradeTier;{fire};{now + 1}");

            // One home a chapter stands for all: they are raised alike. What is new comes last: it stands by then.
            var homes = open.Where(b => b.Site.Home).ToList();
            var home = homes.Count > 0 ? homes[now % homes.Count] : null;
            foreach (var b in open.Where(b => b == home || !b.Site.Home && (now < (town.Plan.Id == 0 ? 2 : 1) || (b.Site.Id + now) % 3 == 0)).OrderBy(b => b != home).ThenBy(b => b.Site.Chapter))
            {
                if (b.Site.Chapter == now && !b.Site.Standing && (b.Site.Works || b.Site.Kitchen))
                    Add(1, 0.3, $"AssignWorker;{b.Site.Id};{b.Site.Slots}");
                var level = (now - b.Site.Chapter) * 10 + (now == town.Plan.Last ? 5 : 10);
                // In the first village nobody has heroes to look after yet: there a long task comes in two halves.
                if (town.Plan.Id == 0 && now > 1 && level > 10) Add(1, 0.4, $"UpgradeMachine;{b.Site.Id};0;{level - 5}");
                Add(1, 0.5, $"UpgradeMachine;{b.Site.Id};0;{level}");
            }

            Add(2, 0.3, $"Worker;{Village.At(town, now + 0.5).Villagers}");
            // The first hero's next levels open places at his workshop.
            if (town.Plan.Id == 1 && now == 0) Add(2, 0.4, $"UpgradeHero;{FirstHero};{Rows.FirstLesson - 1}");
            // People eat twice a day, whatever the player does: seldom, and one meal each.
            if (now % 2 == 0) Add(2, 0.5, $"Serve;{Village.At(town, now).Villagers * (now == 0 ? 2 : 1)}");
            // Some minutes' work, for a hot fire or a new home: what it is used for is the player's choice.
            if (now % 2 == 1) Add(2, 0.5, $"Consume;Material;{town.Fuel[now].Good};{Text.Nice(Village.At(town, now + 0.5).Made(town.Fuel[now].Good) * 300):0}");
            if (town.Plan.Id == 0 && now == 1) Add(2, 0.4, $"Sunrise;{Village.At(town, 1).Villagers}");
            foreach (var (b, tier) in open.SelectMany(b => b.Tiers.Select((t, i) => (b, i + 1, Age: t.Level / 10))).Where(x => x.Age == now - x.b.Site.Chapter).Take(3).Select(x => (x.b, x.Item2)))
                Add(2, 0.6, $"UpgradeTier;{b.Site.Id};{tier}");
            foreach (var good in open.Where(b => b.Site.Works).OrderByDescending(b => b.Site.Chapter).Select(b => b.Site.Good).Take(1))
                Add(2, 0.8, $"Loot;Material;{good};{Text.Nice(Village.At(town, now + 0.8).Made(good) * 120):0}");
        }

        if (town.Plan.Id == 1) // the first mission here brings the first hero
            missions[0] = missions[0] with { Reward = [$"Chest;Common;1#HeroFragment;{FirstHero};10_Material;YellowStar;50_Material;Gem;10", .. missions[0].Reward] };
        return missions;
    }

    /// <summary>
    /// From the second village on, each furnace tier brings a chest and what a star takes, and each machine elixir for levels.
    /// </summary>
    static IEnumerable<string> ForHeroes(Plan plan, int chapter, string goal)
    {
        if (plan.Id == 0) yield break;
        var since = Atlas.Maps.Where(map => map.Id > 0 && map.Id < plan.Id).Sum(map => map.Minutes.Length) + chapter;
        if (goal.StartsWith("UpgradeMachine")) yield return $"Material;YellowStar;{Text.Nice(14 * Math.Pow(1.07, since))}";
        if (goal != $"UpgradeTier;{plan.Sites.First(site => site.Fire).Id};{chapter + 1}") yield break;
        yield return $"Material;RedStar;{5 + since / 2}";
        yield return "Chest;Common;1";
    }
}
