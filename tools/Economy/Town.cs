namespace Brindlemoor.Economy;

/// <summary>A map with all its numbers.</summary>
sealed class Town
{
    public readonly Plan Plan;
    public readonly List<Building> Buildings;
    public readonly List<Cost> Fuel;
    public readonly List<Mission> Missions;

    public Town(Plan plan)
    {
        Plan = plan;
        Buildings = [.. plan.Sites.Select(site => new Building(plan, site))];
        Fuel = [.. Enumerable.Range(0, plan.Minutes.Length + 1).Select(tier => new Cost(Text.At(plan.Fuel, tier), Math.Min(tier + 0.05, plan.Last + 0.99)))];
        SetCrafts();
        SetFuel();
        SetPrices();
        Missions = Mission.For(this);
    }

    void SetFuel()
    {
        double[] most = [.. Fuel.Select((fuel, tier) => 60 * Early * Made(fuel, Math.Max(0, tier - 0.5)))];
        foreach (var (tier, fuel) in Fuel.Index()) fuel.Amount = (Plan.Id == 0 && tier < 4 ? Kindling : 1) * Math.Min(60 * Burnt * Made(fuel, fuel.Stage), most[tier]);
        // Neighbours meet halfway, so that together they burn as much.
        for (var turn = 0; turn < 200; turn++)
            foreach (var (tier, (before, next)) in Fuel.Zip(Fuel.Skip(1)).Index()
                .Where(pair => pair.Item.First.Good == pair.Item.Second.Good && pair.Item.Second.Amount > Evenly(pair.Index + 1) * pair.Item.First.Amount))
            {
                var part = Math.Sqrt(next.Amount / before.Amount / Evenly(tier + 1));
                (before.Amount, next.Amount) = (before.Amount * part, next.Amount / part);
            }
        foreach (var (tier, fuel) in Fuel.Index())
            fuel.Amount = Text.Nice(Math.Min(Math.Min(fuel.Amount, most[tier]), tier > 0 && Fuel[tier - 1].Good == fuel.Good ? Evenly(tier) * Fuel[tier - 1].Amount : double.PositiveInfinity));
    }

    /// <summary>At no stage does a workshop with all its places taken use more than a sixth of what others leave of a good, in the first village a quarter.</summary>
    void SetCrafts()
    {
        foreach (var shop in Buildings.Where(b => b.Site.Works && b.Site.From != ""))
        {
            double At(double stage)
            {
                shop.Base = 0;
                var village = Village.At(this, stage);
                var left = shop.Site.Recipe.Min(r => village.Left(r.Good) / r.Amount);
                shop.Base = 1;
                var post = village.Posts.First(p => p.Is == shop);
                post.Workers = post.Slots;
                return left / (Plan.Id == 0 ? 4 : 6) / (post.Output * Day.Share * village.Heroes);
            }
            shop.Base = Text.Nice(Enumerable.Range(shop.Site.Chapter, Plan.Last - shop.Site.Chapter + 1).Min(chapter => Math.Min(At(chapter + 0.3), At(chapter + 0.99))));
        }
    }

    /// <summary>The share of its good that the furnace takes, enough for a fire to be thought about; and of what there is to who hurries ahead.</summary>
    const double Burnt = 0.5, Early = 0.55;
    /// <summary>The first fires ask for less: who has just lit one wants to build.</summary>
    const double Kindling = 0.5;
    /// <summary>No tier burns more than so many times what the one before did, if it can be: whoever follows the tasks must not find his store empty.</summary>
    double Evenly(int tier) => Plan.Id == 0 ? 1.5 : tier < Known ? 2 : 1.6;
    /// <summary>The tier from which on a fire burns only a little more than the one before: three degrees more were no reason to burn twice as much.</summary>
    const int Known = 5;
    /// <summary>Nor does a house cost more than so many times the one before.</summary>
    const double Steepest = 2.5;

    double Made(Cost fuel, double stage) => Village.At(this, stage).Made(fuel.Good) is > 0 and var made ? made : double.PositiveInfinity;

    /// <summary>Missions, strangers, warmth and night shifts add this much to plain work.</summary>
    const double Extras = 1.35;

    /// <summary>Seconds for which one worker saves for a level, and for his part of something new, at most: wood is what new things wait for.</summary>
    const double Patience = 80, Part = 600;

    /// <summary>
    /// So many times as much a workshop's level costs in a later village from its second chapter on: at the same price for all, one night paid for those of five
    /// chapters, and more wood was sawn than prices were made for.
    /// </summary>
    public static double Scarce(Plan plan, Site site, double stage) => plan.Id == 0 || !site.Works ? 1 : 1 + 0.5 * Math.Max(0, stage - 1);

    /// <summary>After so many levels a second machine costs twice as much of that: nobody has to wait for it, and it is there to use up what is left over.</summary>
    const double Thrift = 6;

    /// <summary>
    /// Each spare level costs so many times the one before: small steps, so that there is always one to be had. What is dug and herded has more uses, and what no
    /// workshop takes has no other. In the first village the steps are larger, or its own arrows would make a fletcher so quick that he used up all wood.
    /// </summary>
    const double Dearer = 1.015, DearerLast = 1.05, DearerRaw = 1.07, DearerWood = 1.25, DearerOwn = 1.15;

    /// <summary>What is left of the price of a finer house in the last chapter: the road calls, and for three hours there was nothing else to do in Quarrel.</summary>
    const double Farewell = 0.8;

    /// <summary>
    /// So many times what other finer houses cost is the greatest home of a chapter, half of that the next, and more of what workshops make: who wants it soon sends people there.
    /// </summary>
    const double Great = 4, GreatCraft = 12;

    /// <summary>Of a chapter's wood is what beds take there, once there is more to wish for: while they took most of it, nobody got to the next fire.</summary>
    static double Bedding(int chapter) => chapter < 5 ? 0.3 : 0.6;
    /// <summary>Minutes of the last chapter that count for them: its beds can be bought a chapter ahead.</summary>
    const double Evening = 20;

    /// <summary>In the first village no level costs more than so many times the one before.</summary>
    const double Steep = 1.4;

    void SetPrices()
    {
        var costs = Buildings.SelectMany(b => b.Costs).ToList();
        foreach (var group in costs.GroupBy(c => (c.Good, Chapter: (int)c.Stage)))
        {
            var opened = Plan.Sites.Where(s => s.Good == group.Key.Good).Min(Plan.Arrival);
            // Comes twice a day, so it must not be what is waited for. Who has been away finds the meat of many hunts.
            var hunted = Plan.Sites.Any(s => s.Lodge && s.Good == group.Key.Good) ? Plan.Id == 0 ? 0.6 : 1 : 1;
            var minutes = Plan.Minutes[group.Key.Chapter] * hunted * Math.Min(1, group.Key.Chapter + 1 - opened);
            var rest = Plan.Id == 0 && group.Key is { Good: "Wood", Chapter: > 2 } ? Bedding(group.Key.Chapter) * Math.Min(Evening, minutes) : Math.Max(0.4 * minutes, minutes - group.Sum(c => c.Minutes));
            var weight = Math.Max(25, group.Sum(c => c.Weight)); // a good that little is sold for must not become a wall
            var gift = group.Key.Chapter > 0 ? 0 : Plan.Start.Split('|').Select(Text.Amount).FirstOrDefault(a => a.Good == group.Key.Good).Amount;
            foreach (var cost in group)
                cost.Amount = Text.Round(cost.Times * (Village.At(this, Math.Max(cost.Stage, opened + 0.1))
                    .Left(cost.Good) * (cost.Minutes + rest * cost.Weight / weight) * 60 * Extras + gift * cost.Weight / weight));
        }

        foreach (var cost in costs.Where(cost => cost.Alone > 0)) cost.Amount = Text.Round(Village.At(this, cost.Stage).Made(cost.Good) * 60 * cost.Alone);

        // Whoever leaves a workshop to one pair of hands still sees the next level come.
        var made = Plan.Sites.Where(site => site is { Works: true, Good: not "Wood" }).Select(site => site.Good).ToHashSet();
        foreach (var cost in Buildings.Where(_ => Plan.Id > 0).SelectMany(b => b.Tiers.Append(b.Build)).SelectMany(step => step.Costs)
            .Where(cost => made.Contains(cost.Good) && !Plan.Raw((int)cost.Stage).Contains(cost.Good)))
            cost.Amount = Text.Round(Math.Min(cost.Amount, Village.At(this, cost.Stage).OfOne(cost.Good) * Part));
        double Most(Site site, Cost cost) => Village.At(this, cost.Stage).OfOne(cost.Good) * Patience * Scarce(Plan, site, cost.Stage);
        foreach (var machine in Buildings.Where(_ => Plan.Id > 0)
            .SelectMany(b => b.Machines.Select((levels, i) => (b.Site, Levels: levels, IsSecond: i > 0, Size: b.Size(i)))))
            foreach (var (cost, level) in machine.Levels.Select((level, i) => (level.Cost, i)).Where(step => made.Contains(step.Cost.Good)))
                cost.Amount = Text.Round(Math.Min(cost.Amount, Most(machine.Site, cost) * machine.Size * (machine.IsSecond ? 1 + level / Thrift : 1)));

        foreach (var (before, level) in Buildings.SelectMany(b => b.Machines).SelectMany(levels => levels.Zip(levels.Skip(1))).Select(pair => (pair.First.Cost, pair.Second.Cost)))
            if (before.Good == level.Good && level.Weight > 0) level.Amount = Math.Max(level.Amount, before.Amount);
        if (Plan.Id == 0)
            foreach (var (levels, steps) in Buildings.SelectMany(b => b.Machines.Select((levels, i) => (levels, b.Steps(i))))) Slope([.. levels.Select(level => level.Cost)], steps);
        foreach (var building in Buildings)
            foreach (var machine in building.Machines.Index().Where(machine => machine.Item.Exists(level => level.Cost.Weight == 0))) SetSpares(building, machine.Index);
        SetSteps();
    }

    /// <summary>Nobody could see why the next home should cost five times as much wood: homes, workshops, fires and finer houses each become dearer in steps.</summary>
    void SetSteps()
    {
        var later = Buildings.Where(b => b.Site is { Chapter: > 0, Standing: false }).ToLookup(b => b.Site.Home, b => b.Build);
        var looks = Buildings.Where(b => !b.Site.Fire).SelectMany(b => b.Tiers);
        // What lights the first lamp of all is saved for by everybody, and in the first village equal houses cost the same.
        foreach (var row in Plan.Id == 0 ? [later[true], later[false]] : new[] { later[true], later[false], Buildings.First(b => b.Site.Fire).Tiers.Skip(1), looks })
        {
            var before = 0.0;
            foreach (var costs in row.SelectMany(step => step.Costs).Where(cost => cost.Good == "Wood").GroupBy(cost => cost.Stage).OrderBy(costs => costs.Key))
            {
                foreach (var cost in costs) cost.Amount = before == 0 ? cost.Amount : Text.Round(Math.Clamp(cost.Amount, before, Steepest * before));
                before = costs.First().Amount;
            }
        }
        foreach (var cost in looks.SelectMany(tier => tier.Costs).Where(cost => Plan.Id > 0 && cost.Stage >= Plan.Last))
            cost.Amount = Text.Round(cost.Amount * Farewell);
        foreach (var chapter in Buildings.Where(b => b.IsGreat).Select(b => b.Tiers[^1].Costs).GroupBy(costs => (int)costs[0].Stage))
            foreach (var (others, costs) in chapter.Reverse().Index())
                foreach (var cost in costs.Where(cost => !Plan.Sites.Any(site => site.Good == cost.Good && Plan.Feeds(site))))
                    cost.Amount = Text.Round(cost.Amount * (cost.Good == "Wood" || Plan.Raw(chapter.Key).Contains(cost.Good) ? Great : GreatCraft) / (1 + others));
    }

    /// <summary>The first of the levels that go on asks for what one worker makes while he saves for it, or a little more than the one before.</summary>
    void SetSpares(Building building, int machine)
    {
        List<Cost> levels = [.. building.Machines[machine].Select(level => level.Cost)];
        var first = levels.FindIndex(level => level.Weight == 0);
        var (good, before) = (levels[first].Good, levels[first - 1]);
        var dearer = good == "Wood" ? Plan.Id == 0 ? Steep : DearerWood : Plan.Id == 0 ? DearerOwn : building.Site.From == ""
            ? DearerRaw : Plan.Sites.Any(site => site.Recipe.Any(part => part.Good == good)) ? Dearer : DearerLast;
        var price = before.Good == good ? before.Amount * dearer : Village.At(this, levels[first].Stage).OfOne(good) * Patience * building.Size(machine);
        foreach (var (number, level) in levels.Index().Skip(first))
        {
            var sum = 0.0;
            for (var small = building.Worth(machine, number); small > 0; small--, price *= dearer) sum += price;
            level.Amount = Text.Round(sum);
        }
    }

    /// <summary>
    /// In the first village nobody knows yet that a new tier brings new prices: there they climb with each level, from the middle of one run to that of the next.
    /// </summary>
    static void Slope(List<Cost> levels, int steps)
    {
        double[] runs = [.. levels.Select(level => level.Amount)];
        for (var i = 1; i < levels.Count; i++)
        {
            var (level, before, way) = (levels[i], levels[i - 1], i % steps - (steps - 1) / 2.0);
            if (level.Weight == 0) return;
            var next = i + Math.Sign(way) * steps;
            if (next >= 0 && next < levels.Count && levels[next] is { Weight: > 0 } other && other.Good == level.Good)
                level.Amount = Text.Round(runs[i] * Math.Pow(runs[next] / runs[i], Math.Abs(way) / steps));
            if (level.Good == before.Good) level.Amount = Math.Min(level.Amount, Math.Max(before.Amount + 1, Text.Round(before.Amount * Steep)));
        }
    }
}
