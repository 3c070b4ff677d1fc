namespace Brindlemoor.Economy;

partial record Mission(int Pool, string Goal, string[] Reward)
{
    const int FirstHero = 2;
    /// <summary>
    /// Seconds of work that a task brings: a thank-you that never pays for what comes next. In later villages players know what an absence is worth.
    /// At the very start it helps over the first night. It is named in goods, as what a village makes in a minute changes with each night.
    /// </summary>
    const int FirstGift = 60, LateGift = 65, Start = 80;
    /// <summary>
    /// In later villages it is wood: so many seconds of the sawyers' work for each minute of the chapter, and as many times more as what is new costs there. That is a third
    /// of a new home, so that whoever plays has more than who only comes back.
    /// </summary>
    const int Gift = 2;
    /// <summary>Nor less than so many seconds of it: newcomers to the third village laughed at 59 logs.</summary>
    const int LeastGift = 150;
    /// <summary>Of the wood that a finer home took.</summary>
    const double ThankYou = 0.2;
    /// <summary>Of what a task asked for comes back at most.</summary>
    public const double Thanks = 0.5;
    /// <summary>Minutes from the last work of an evening to the first of the morning, and how much more a hot fire burns.</summary>
    const double Night = 4.5, Hot = 2;
    /// <summary>Only a new tier of the furnace brings gems, and each a few more than the one before.</summary>
    const int Gems = 10, MoreGems = 2;
    /// <summary>The chapter of the first village from which on there is time between two fires.</summary>
    const int Long = 4;
    /// <summary>What a visit brings anyway, of heroes' levels, of fights won and of chests.</summary>
    const int HeroLevels = 3, Fights = 2, Chests = 2, Raised = 2;
    /// <summary>Of everybody. One may be on the table when the task comes.</summary>
    const int Meals = 2;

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
                // Whoever has a new home wants to go on building, and whoever raises workshops wants the next fire. At night everybody wants wood. Nobody wished for one good through a whole chapter, or to get back what he was to use.
                var good = town.Plan.Id > 0 || pool == 2 && (now > 1 || goal.StartsWith("Build")) || pool == 0 && now >= Long - 1 || pool == 1 && now is 1 or Long - 1 ? "Wood" : now is Long or Long + 1 && pool == 1
                    ? town.Fuel[now].Good : village.Posts.Where(p => p.Built && p.Site.Works && !p.Site.Lodge).MaxBy(p => p.Site.Chapter)?.Site.Good ?? "Wood";
                if (town.Plan.Id == 0 && goal.StartsWith($"Consume;Material;{good};")) good = town.Fuel[now].Good;
                var seconds = town.Plan.Id > 0 ? Math.Max(LeastGift, Gift * town.Plan.Minutes[now] * town.Plan.Heap(now))
                    : now == 0 ? Start : now > Long ? LateGift : FirstGift;
                var goods = $"Material;{good};{Text.Nice(village.Left(good) * seconds + (goal.StartsWith("Build") ? Kindling(town, now, good) : 0)):0}";
                // The next home is so dear by then that less would be no thanks.
                if (town.Plan.Id == 0 && now > 0 && goal.StartsWith("Worker") && town.Buildings.Find(b => b.Site.Home && b.Site.Chapter == now + 1) is { } next)
                    goods = $"Material;Wood;{Text.Nice(next.Build.Costs[0].Amount / 2):0}";
                var isFire = goal.StartsWith($"UpgradeTier;{fire};");
                // Neither is a trifle for the finest home, which takes all that a night has brought.
                if ((town.Plan.Id > 0 || now >= Long) && !isFire && goal.Split(';') is ["UpgradeTier", var id, var tier])
                    goods = $"Material;Wood;{Text.Nice(Math.Max(village.Left("Wood") * Math.Max(seconds, LateGift), ThankYou * town.Buildings.First(b => b.Site.Id == int.Parse(id)).Tiers[int.Parse(tier) - 1].Costs[0].Amount)):0}";
                // Whoever is paid back all that he spends has decided nothing.
                if (goods.Split(';') is [_, var given, var sum] && Asked(town, goal, given) is > 0 and var asked && now > 0)
                    goods = $"Material;{given};{Text.Nice(Math.Min(double.Parse(sum), Thanks * asked)):0}";
                // In later villages work brings elixir and a new fire a chest: few gifts that are felt, in place of many that are not.
                List<string> reward = !isFire && (town.Plan.Id == 0 || !IsWork(pool, goal)) ? [goods] : [];
                // In the first village only every other fire is asked for, and brings more.
                if (isFire) reward.Add($"Material;Gem;{Gems + (town.Plan.Id == 0 ? 3 : 1) * MoreGems * now}");
                // The very first one opens a workshop on an evening when the fire has eaten all wood.
                if (isFire && town.Plan.Id == 0 && now == 0) reward.Add(goods);
                missions.Add(new(pool, goal, [.. reward, .. ForHeroes(town.Plan, now, pool, goal)]));
            }

            var open = town.Buildings.Where(b => b.Site.Chapter <= now && b.Machines.Count > 0).ToList();
            if (town.Plan.Id == 0)
            {
                // The first new workshop hands over the first of what it makes: on that evening nobody could buy a thing with more wood.
                foreach (var (pool, goal) in First(town, now, open, $"UpgradeTier;{fire};{now + 1}"))
                    Add(pool, goal.StartsWith("Build") && !(now == 1 && pool == 0) ? 0.26 : goal.StartsWith("UpgradeTier") && pool == 0 ? 0.9 : 0.5, goal);
                continue;
            }
            // A workshop and a home wait side by side: the list shows both, and the player begins with which he likes.
            // Nobody is asked for a house that he leaves at once.
            foreach (var b in open.Where(b => b.Site.Chapter == now && !b.Site.Standing).OrderBy(b => now > 0 && b.Site.Home))
                Add(now > 0 && b.Site.Home ? 2 : 0, 0.26, b.Site.Home && IsFarewell(town, now) ? Learn(open.Last(home => home.Site.Home && home.Site.Chapter < now), 0, now) : $"Build;{b.Site.Id}");
            // It is learnt at once, before anybody thinks of the fire.
            if (now > 0 && open.Find(b => b.Site.Chapter == now && b.Site.Works) is { } fresh) Add(0, 0.5, Gather(town, now, fresh.Site.Good));
            Add(0, 0.9, $"UpgradeTier;{fire};{now + 1}");
            foreach (var goal in Deeds(town, now, open)) Add(1, 0.5, goal);
            foreach (var goal in Life(town, now, open)) Add(2, 0.5, goal);
        }

        if (town.Plan == Atlas.Maps[^1]) missions.AddRange(BeyondTheLamp());
        if (town.Plan.Id == 1) // the first mission here brings the first hero
            missions[0] = missions[0] with { Reward = [$"Chest;Common;1#HeroFragment;{FirstHero};10_Material;YellowStar;50_Material;Gem;10", .. missions[0].Reward] };
        return missions;
    }

    /// <summary>What of a good a task makes somebody spend, as far as a price says it.</summary>
    public static double Asked(Town town, string goal, string good)
    {
        if (goal.Split(';') is not [var kind, var id, .. var rest] || kind is not ("Build" or "UpgradeTier" or "UpgradeMachine")) return 0;
        var building = town.Buildings.First(b => b.Site.Id == int.Parse(id));
        var costs = kind switch
        {
            "Build" => building.Build.Costs,
            "UpgradeTier" => building.Tiers[int.Parse(rest[0]) - 1].Costs,
            _ => building.Machines[int.Parse(rest[0])].Take(int.Parse(rest[1])).TakeLast(building.Steps(int.Parse(rest[0]))).Select(static level => level.Cost),
        };
        return costs.Where(cost => cost.Good == good).Sum(static cost => cost.Amount);
    }

    /// <summary>When the next fire burns what nobody made before, the workshop for it brings that fire's price and a night's fuel: it may open an hour before everybody sleeps.</summary>
    static double Kindling(Town town, int now, string good) => now < town.Plan.Last && town.Fuel[now + 1] is var next && next.Good == good && town.Fuel[now].Good != good
        ? town.Buildings.First(b => b.Site.Fire).Tiers[now].Costs.Where(cost => cost.Good == good).Sum(static cost => cost.Amount) + Night * Hot * next.Amount : 0;

    /// <summary>Where the road ends for a while, the lamp burns and the Court is still about: fights, the raid and heroes take the place of houses, in each chain.</summary>
    static IEnumerable<Mission> BeyondTheLamp()
    {
        string[][] chains =
        [
            ["KillBossBossRaid;1", "KillBossBossRaid;2", "KillBossBossRaid;3", "KillBossBossRaid;5"],
            ["UpgradeLevelSomeHero;5;29", "StarUpAnyHero;3", "UpgradeLevelSomeHero;5;39", "StarUpAnyHero;5", "UpgradeLevelSomeHero;5;49"],
            ["WinBattle;5", "WinBattle;10", "WinBattle;15", "WinBattle;20"],
        ];
        foreach (var (pool, chain) in chains.Index())
            foreach (var (step, goal) in chain.Index())
                yield return new(pool, goal,
                    [$"Material;Gem;{40 + 20 * step}", pool == 1 ? $"Material;YellowStar;{3000 + 1000 * step}" : $"Material;RedStar;{20 + 10 * step}",
                        pool == 0 ? "GearBox;Rare;1" : "Chest;Rare;1"]);
    }

    /// <summary>
    /// From the second village on one chain asks for deeds, which count from the day on which it asks: whatever else it wanted would be done
    /// before it got there.
    /// </summary>
    static IEnumerable<string> Deeds(Town town, int now, List<Building> open)
    {
        if (now == 0)
        {
            foreach (var goal in Settling(open)) yield return goal;
            yield break;
        }
        // What is to be gathered lies there after an absence: whoever came back claimed five tasks and had decided nothing. What is to be used asks for what.
        // A chapter without a new workshop would let the next one ask for the same again.
        yield return Use(town, now, Newest(town, open.Where(b => b.Site.Chapter < now && (now < 2 || b.Site.Good != Newest(town, open.Where(older => older.Site.Chapter < now - 1))))));
        // Who is held up by a fight must not wait with his tasks, and the road, for days: only the first fights of all are asked for, while they are new.
        if (town.Plan.Id == 1 && now == 1) yield return $"WinBattle;{Fights}";
        // Free chests take hours to come, and soup is served at its hour. This chain ends last: in its second half they would keep somebody from the road who has done all else.
        var waits = now <= town.Plan.Last / 2;
        yield return waits && now % 2 == 1 ? $"OpenChest;None;{Chests}" : $"LevelUpAnyHero;{HeroLevels}";
        // Three are as many as a chapter's visits bring: with more, the road would wait for them alone. Where the last chain asks for finer houses of any kind, this one doesn't.
        yield return (waits ? now % 3 : 0) switch
        {
            0 => Burn(town, now),
            1 when !AsksForAnyHouse(town, now + 1) => $"UpgradeDoneAnyConstruction;{Raised}",
            _ => $"Serve;{Meals * Settled(town, now)}",
        };
    }

    /// <summary>Haymoor still teaches. Further on the old houses stand, and a village begins with what it alone has.</summary>
    static IEnumerable<string> Settling(List<Building> open)
    {
        if (open.Find(b => b.Site is { Kitchen: true, Standing: true }) is { } kitchen) yield return Staff(kitchen);
        foreach (var own in open.Where(b => b.Site is { Works: true, Lodge: false, Standing: false })) yield return Learn(own, 0, 0);
    }

    /// <summary>Some minutes' work, for a hot fire or a new home: what it is used for is the player's choice.</summary>
    static string Burn(Town town, int now) => Use(town, now, town.Fuel[now].Good);
    static string Use(Town town, int now, string good, double seconds = 300) => $"Consume;Material;{good};{Text.Round(Village.At(town, now + 0.5).Made(good) * seconds):0}";

    /// <summary>
    /// From the second village on the last chain asks for one of the finer houses, the one that is soonest paid: the dearest was worth half an hour's work among tasks of
    /// minutes. With more of them the chain fell behind, and found each new home built already.
    /// </summary>
    static IEnumerable<string> Life(Town town, int now, List<Building> open)
    {
        if (now > 0)
        {
            // What was built here stays behind, but all sit down together once more.
            if (IsFarewell(town, now)) yield return $"Serve;{Settled(town, now)}";
            else if (!AsksForAnyHouse(town, now) && Looks(now, open).ToArray() is { Length: > 0 } looks) yield return looks.MinBy(static look => look.Price).Goal;
            // Where the new home stood already, "any two houses" came right after "any two houses".
            else if (now % 2 == 1 || !AsksForAnyHouse(town, now)) yield return Learn(open.Where(static b => b.Site.Home).MaxBy(static b => b.Site.Chapter)!, 0, now);
            else yield return $"UpgradeDoneAnyConstruction;{Raised}";
            yield break;
        }
        // The first hero's next levels open places at his workshop.
        yield return town.Plan.Id == 1 ? $"UpgradeHero;{FirstHero};{Rows.FirstLesson - 1}" : $"LevelUpAnyHero;{HeroLevels}";
        yield return Gather(town, now, open);
    }

    /// <summary>Those who surely live there then. With one more guest than people the last bowl kept everybody waiting for half a day.</summary>
    static int Settled(Town town, int now) => town.Plan.Sites.Where(site => site.Home && (site.Standing || site.Chapter < now)).Sum(site => site.Slots);

    /// <summary>The last chapter of a village from which the road goes on.</summary>
    static bool IsFarewell(Town town, int now) => now == town.Plan.Last && town.Plan != Atlas.Maps[^1];

    static bool AsksForAnyHouse(Town town, int now) => now > town.Plan.Last / 2;

    static string Staff(Building b) => $"AssignWorker;{b.Site.Id};{b.Site.Slots}";

    /// <summary>All levels of a machine until the end of a chapter, of the last one half.</summary>
    static string Learn(Building b, int machine, int now)
    {
        var chapters = now - b.Site.Chapter + 1;
        return $"UpgradeMachine;{b.Site.Id};{machine};{chapters * b.Steps(machine)}";
    }

    static string Gather(Town town, int now, List<Building> open) => Gather(town, now, Newest(town, open));

    static string Newest(Town town, IEnumerable<Building> open) => open.Where(b => b.Site.Works)
        .MaxBy(b => (b.Site.Chapter, town.Plan.Id > 1 && b.Site is { Standing: false, Lodge: false }))!.Site.Good;

    static string Gather(Town town, int now, string good, double seconds = 120) => $"Loot;Material;{good};{Text.Round(Village.At(town, now + 0.8).Made(good) * seconds):0}";

    static IEnumerable<(string Goal, double Price, double Gain)> Looks(int now, IEnumerable<Building> open) => open
        .SelectMany(b => b.Tiers.SkipLast(b.IsGreat ? 1 : 0)
            .Select((tier, i) => (b.Site, Tier: i + 1, Age: tier.Level / b.Steps(0), Price: tier.Costs[0].Amount, Gain: tier.Bonus!.Value)))
        .Where(look => look.Age == now - look.Site.Chapter)
        .Select(look => ($"UpgradeTier;{look.Site.Id};{look.Tier}", look.Price, look.Gain));

    /// <summary>Deeds and what is learnt at a workshop; the others are houses and the fire.</summary>
    static bool IsWork(int pool, string goal) => pool == 1 || pool == 0 && goal.StartsWith("Loot");

    /// <summary>
    /// From the second village on, each furnace tier brings a chest and what a star takes, and each task about work or heroes as much elixir as a fight of that day. The last tier brings a gold one.
    /// </summary>
    static IEnumerable<string> ForHeroes(Plan plan, int chapter, int pool, string goal)
    {
        if (plan.Id == 0) yield break;
        var since = Atlas.Maps.Where(map => map.Id > 0 && map.Id < plan.Id).Sum(map => map.Minutes.Length) + chapter;
        if (IsWork(pool, goal) || goal.StartsWith("LevelUp")) yield return $"Material;YellowStar;{Campaign.Elixir(Campaign.FightAt(since))}";
        if (goal != $"UpgradeTier;{plan.Sites.First(site => site.Fire).Id};{chapter + 1}") yield break;
        yield return $"Material;RedStar;{Heroes.ForStars(5 + since / 2)}";
        yield return chapter == plan.Last ? "Chest;Rare;1" : "Chest;Common;1";
    }
}
