namespace Brindlemoor.Economy;

/// <summary>What would leave a player stuck, found without playing.</summary>
static class Check
{
    /// <summary>Those help over the first night.</summary>
    const int FirstGifts = 9;

    public static IEnumerable<string> Faults(Town town)
    {
        var sites = town.Plan.Sites;
        string Name(Site site) => $"map {town.Plan.Id}, {site.Type} {site.Id}";

        // Repeats all that can be reached until nothing new comes; whatever is left can't be reached at all.
        var (goods, tiers) = (new HashSet<string>(), sites.Where(s => s.Standing).ToDictionary(s => s.Id, _ => 0));
        for (var count = -1; count != goods.Count + tiers.Count + tiers.Values.Sum();)
        {
            count = goods.Count + tiers.Count + tiers.Values.Sum();
            goods.UnionWith(sites.Where(s => s.Makes != "" && tiers.ContainsKey(s.Id) && s.Recipe.All(r => goods.Contains(r.Good))).Select(s => s.Good));
            foreach (var b in town.Buildings)
            {
                bool Open(Step step) => step.Costs.All(c => goods.Contains(c.Good))
                    && (step.Needs == "" || Text.Amount(step.Needs) is var (id, tier) && tiers.GetValueOrDefault(int.Parse(id), -1) >= tier);
                if (!tiers.TryGetValue(b.Site.Id, out var now) ? Open(b.Build) : now < b.Tiers.Count && Open(b.Tiers[now])
                    && (b.Machines.Count == 0 || b.Machines[0].Take(b.Tiers[now].Level).All(l => l.Tier <= now && goods.Contains(l.Cost.Good))))
                    tiers[b.Site.Id] = tiers.TryGetValue(b.Site.Id, out now) ? now + 1 : 0;
            }
        }
        foreach (var b in town.Buildings.Where(b => tiers.GetValueOrDefault(b.Site.Id, -1) < b.Tiers.Count))
            yield return $"{Name(b.Site)} stops at tier {tiers.GetValueOrDefault(b.Site.Id, -1)}";

        // Workshops can use up all there is of a good that is left to one pair of hands. Its maker must then be paid in something else, or it never catches up.
        for (var chapter = 0; chapter <= town.Plan.Last; chapter++)
        {
            var village = Village.At(town, chapter + 0.99);
            var used = sites.Select(s => s.Good).Where(good => village.OfOne(good) < village.Wanted(good)).ToHashSet();
            foreach (var site in sites.Where(s => s.Works && s.Chapter <= chapter && used.Contains(s.Good) && used.Contains(town.Plan.Price(s, chapter))))
                yield return $"{Name(site)} costs {town.Plan.Price(site, chapter)} in chapter {chapter}, which workshops use up";
        }

        foreach (var pair in sites.Where(s => s.Hero >= 0).GroupBy(s => s.Hero).Where(g => g.Count() > 1))
            yield return $"map {town.Plan.Id}: hero {pair.Key} has two places";

        var end = Village.At(town, town.Plan.Last + 0.99);
        foreach (var good in goods.Where(g => g != "Food" && end.Left(g) < 0.2 * end.Made(g)))
            yield return $"map {town.Plan.Id}: in the end workshops leave {end.Left(good) / end.Made(good):P0} of all {good}";

        foreach (var goal in town.Missions.Select(m => m.Goal.Split(';')).Where(g => g[0] is "UpgradeMachine" or "UpgradeTier"))
            if (town.Buildings.First(b => b.Site.Id == int.Parse(goal[1])) is var b && int.Parse(goal[^1]) > (goal[0] == "UpgradeTier" ? b.Tiers.Count : b.Machines[0].Count))
                yield return $"{Name(b.Site)} can't meet the mission {string.Join(';', goal)}";

        foreach (var (mission, reward) in town.Missions.Skip(FirstGifts).SelectMany(mission => mission.Reward.Select(reward => (mission, reward.Split(';')))))
            if (reward is ["Material", var good, var gift] && Mission.Asked(town, mission.Goal, good) is > 0 and var asked && double.Parse(gift) > 0.6 * asked)
                yield return $"map {town.Plan.Id}: {mission.Goal} costs {asked:0} {good} and pays {gift}";

        // One chain may be a chapter ahead of the other, and two equal tasks side by side are one.
        var chapters = town.Missions.Select((mission, at) => (mission.Goal, mission.Pool, Chapter: town.Missions.Take(at)
            .Count(m => m.Goal.StartsWith($"UpgradeTier;{sites.First(s => s.Fire).Id};")))).ToList();
        foreach (var (goal, pool, chapter) in chapters)
            if (chapters.Exists(other => other.Goal == goal && other.Pool > pool && Math.Abs(other.Chapter - chapter) <= 1))
                yield return $"map {town.Plan.Id}: two chains ask for {goal} around chapter {chapter}";

        // Whoever hurries the furnace ahead of the village must still be able to feed it.
        foreach (var (fuel, tier) in town.Fuel.Select((f, i) => (f, i)).Skip(1))
            if (Village.At(town, tier - 0.5).Made(fuel.Good) * 60 is var made && made > 0 && made < 1.75 * fuel.Amount)
                yield return $"map {town.Plan.Id}: the furnace at tier {tier} burns {fuel} a minute of {made:0}";

        for (var tier = 0; tier <= town.Plan.Last + 1; tier++)
        {
            var village = Village.Crowded(town, tier);
            var (people, day) = (village.Villagers, village.Temperature(true));
            if (people > 25) yield return $"map {town.Plan.Id}, furnace tier {tier}: {people} villagers are too many for one counter";
            // Whoever builds what he is asked for must not freeze for it, and a hot fire helps in every storm.
            if (day < Play.Mild) yield return $"map {town.Plan.Id}, furnace tier {tier}: {people} villagers are cold by day, at {day} degrees";
            var storm = day + Play.Hot + Play.Night + Enumerable.Range(0, (int)Play.Storm).Min(static second => Play.Snow(second));
            if (town.Plan.Storms > 0 && people >= town.Plan.Storms && storm < Play.Bitter)
                yield return $"map {town.Plan.Id}, furnace tier {tier}: no fire helps against a storm by night, at {storm} degrees";
        }
    }
}
