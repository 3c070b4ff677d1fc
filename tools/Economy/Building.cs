namespace Brindlemoor.Economy;

static class Text
{
    public static (string Good, double Amount) Amount(string text) =>
        text.Split(';') is [var good, var amount] ? (good, double.Parse(amount)) : (text, 0);

    /// <summary>Reads "Wood Stone@2": the last entry whose chapter has come.</summary>
    public static string At(string goods, int chapter) =>
        goods.Split(' ').Select(entry => entry.Split('@')).Last(e => e.Length == 1 || int.Parse(e[1]) <= chapter)[0];

    /// <summary>Two leading digits, so that prices are easy to read.</summary>
    public static double Nice(double value)
    {
        var unit = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(Math.Max(1, value))) - 1));
        return Math.Max(1, Math.Round(value / unit) * unit);
    }

    /// <summary>What somebody pays or counts in goods: above twenty the second digit is a five or a nought.</summary>
    public static double Round(double value) => Nice(value) is var nice && nice < 20 ? nice
        : Math.Pow(10, Math.Floor(Math.Log10(nice)) - 1) is var unit && nice / unit < 20 ? nice : Math.Round(value / unit / 5) * 5 * unit;

    public static int Seconds(double value) =>
        (int)(value < 120 ? Math.Max(5, Math.Round(value / 5) * 5) : value < 900 ? Math.Round(value / 30) * 30 : Math.Round(value / 300) * 300);
}

/// <summary>A part of a price, and when in the map it is met. What brings something new costs minutes of work; all else shares the rest by weight.</summary>
sealed class Cost(string good, double stage, double minutes = 0, double weight = 0)
{
    public string Good => good;
    public double Stage => stage;
    public double Minutes => minutes;
    public double Weight => weight;
    /// <summary>Minutes of all work that it costs, whatever else its chapter sells.</summary>
    public double Alone { get; init; }
    /// <summary>So many times what its minutes or its weight are worth; nothing else of its chapter gets cheaper for it.</summary>
    public double Times { get; init; } = 1;
    public double Amount;
    public override string ToString() => $"{good};{Amount:0}";
}

record Gain(string Stat, double Value, bool Percent = true)
{
    public override string ToString() => Percent ? $"{Stat};Percent;{Value:0.##}" : $"{Stat};{Value:0.##}";
}

record Level(int Tier, Cost Cost, Gain Reward, Gain[] Bonus);

/// <summary>A build or a tier: what it costs, how long it takes and what must stand before.</summary>
record Step(Cost[] Costs, int Seconds, string Needs, int Level, Gain? Bonus);

/// <summary>The steps of one building, from its first stone to its last machine level.</summary>
sealed class Building
{
    const int Ten = 10; // levels a chapter
    const int Brisk = 4; // those of a second machine in the first village
    const int Few = 3; // from the second village on, where nothing is made
    const int Looks = 3; // that a building has
    const int Scaffold = 45, Taller = 5; // seconds for a new look from the second village on, and how many more with each chapter: there are many and only two builders, and to skip one is thought about
    const int Spare = 30; // levels that a second machine has there besides those
    const int Fewest = 100; // small levels that a second machine has later: there is always one more for what lies about
    const int Sawn = 8; // of them are one step where wood is sawn: sawyers take meat, which comes in heaps, and half a per cent was felt to be nothing
    const int Keen = 8; // of those make it much quicker
    const int Baths = 60; // levels of a hospital
    const double Bath = 2; // minutes of all sawyers' work that heat one better
    const double Stride = 1.1; // from the second village on, each of the first does so many times the work
    const double Ease = 1.2; // there homes are so much better to sleep in with each chapter, and cooks and doctors quicker
    /// <summary>Minutes of all sawyers' work at the village's end that a building's second look takes there, and the last one of a home, which brings more.</summary>
    const double Second = 0.9, Third = 1.3;
    /// <summary>The same of a home that is finished in its last chapter, and how many times that where it is offered earlier: a night's wood is for that.</summary>
    const double Dream = 8, Grandest = 2.3;
    const double Finale = 0.5; // of its time the last fire of the first village takes: it asked for twenty times what the one before did
    const double Welcome = 3; // so many times as much takes the first fire of the second and third village: after a night there was fifty times its price
    const double Beside = 0.25; // of its time is what a fire of the first village costs in other goods than wood: whoever read of 3,000 stones stopped for the day
    const double Lantern = 0.6; // of that in the last one, or wood lies about in the night before it while everybody waits for stone
    const double Crumb = 1.005; // the same of each level that goes on where others' goods are used up: at a fiftieth a plank yard took all wood that was sawn
    const double Bit = 1.02; // the same of each level in the first village, and of each level of a second machine there
    const int Ahead = 2; // chapters before its own that a great home is offered: one sees early what to save for
    const double Cosy = 20; // per cent by which one sleeps better in a home's last look there; the one before brings five
    const double Snug = 20, Splendid = 100; // the same in a finer home of a later village, and in a great one
    const double Wish = 0.15; // of a chapter's minutes is what a finer workshop costs from the second village on: with a quarter of that, everything on offer could be paid at once in the morning
    const double Grand = 0.4; // the same of a home, and with each village so much more: no work depends on it, so it is what an absence is good for
    const double Stony = 0.5; // minutes of diggers' work in it, beside each of the sawyers'
    const double Fine = 0.5, Finest = 0.8; // of a chapter's growth comes with a workshop's finer house, in the first village and where it is dear
    const int Polished = 3; // every so many houses take what workshops make instead
    const double Saving = 0.4; // of a chapter goes by until the price of a run is there
    const double Handy = 0.3; // of its share of the wood is what a level costs in the second village: at all of it, fire and new houses left none for saws, and for minutes there was nothing to do
    /// <summary>
    /// Of its share is what a better saw costs in the first village, a workshop that uses up logs, and a bed. Whoever raised the woodshed before the sawmill
    /// had each log eaten as it was sawn, and for half an hour none for a better saw.
    /// </summary>
    const double Sharp = 0.5, Hungry = 1.6, Soft = 0.8;
    const double Leap = 0.3; // of what a chapter's levels bring there comes with the last of them

    readonly Plan _plan;
    readonly double _growth;
    readonly List<int> _rises = []; // the chapters, counted from its first, that change its look

    public readonly Site Site;
    public readonly Step Build;
    public readonly List<Step> Tiers = [];
    public readonly List<List<Level>> Machines = [];
    public double Base;

    public Building(Plan plan, Site site)
    {
        (_plan, Site) = (plan, site);
        _growth = plan.Growth(site);
        Base = Text.Amount(site.Makes).Amount;
        if (Base > 1 && !site.Lodge)
            Base = Text.Nice(Base * Math.Pow(_growth, site.Chapter));

        Build = Founding(plan);
        if (site.Idle)
            return;

        var chapters = plan.Last - site.Chapter + 1;
        if (site.Fire)
        {
            Tiers.AddRange(Enumerable.Range(0, chapters).Select(tier => Blaze(plan, tier)));
            return;
        }
        _rises = [.. Enumerable.Range(0, Looks - 1).Select(look => 1 + (int)((look + Scatter) * (chapters - 1) / (Looks - 1))).Where(age => age < chapters).Distinct()];
        Tiers.AddRange(_rises.Select(age => Rise(plan, age)));

        Machines.Add(Tool(plan, chapters));
        // Whatever else is short, there is always a warmer bath to be had for wood.
        if (IsBath) Machines[0].AddRange(Enumerable.Range(1, Baths - Machines[0].Count).Select(step => new Level(0, Leftover(plan), Finer(Math.Pow(Ease, -chapters), step), [])));
        if (site.Works && !site.Lodge)
            Machines.Add(Pace(plan, chapters));
    }

    /// <summary>
    /// Levels a chapter. From the second village on, a run of small ones leads up to a leap, with one press on the button, and second machines
    /// have few large ones.
    /// </summary>
    public int Steps(int machine) => _plan.Id == 0 ? machine > 0 ? Brisk : Ten : machine > 0 ? 1 : Site.Works ? Ten : Few;

    /// <summary>So many of the small levels that go on and on are one here.</summary>
    public int Worth(int machine, int level) => _plan.Id > 0 && machine > 0 && level >= Usual && Site.Good == "Wood" ? Sawn : 1;

    /// <summary>Levels that one press takes: those that only use up what lies about come some at a time, too.</summary>
    public int Run(int machine, int level) => _plan.Id > 0 && machine > 0 && level >= Usual && Worth(machine, level) == 1 ? Brisk : Steps(machine);

    /// <summary>Levels of a second machine, from the second village on, that make work much quicker.</summary>
    int Usual => Math.Max(Keen, _plan.Last - Site.Chapter + 1);

    /// <summary>A quicker workshop would use up others' goods, and more wood would be sawn than prices are made for.</summary>
    bool IsCrafted => Site.From != "" || Site.Good == "Wood";

    /// <summary>How many levels of the first village one is worth.</summary>
    public double Size(int machine) => Ten / (double)Steps(machine);

    /// <summary>What is new in a chapter comes in a row, each thing after the one before, and the furnace closes it.</summary>
    Step Founding(Plan plan)
    {
        var news = plan.News(Site.Chapter);
        var order = news.IndexOf(Site);
        var needs = Site switch
        {
            { Standing: true } => "",
            { Idle: true } => $"{plan.Sites.First(s => s.Lodge).Id};0",
            _ when order > (Site.Chapter > 0 ? 1 : 0) => $"{news[order - 1].Id};0",
            _ when Site.Chapter > 0 => $"{plan.Sites.First(s => s.Fire).Id};{Site.Chapter}",
            _ => "",
        };
        if (Site.Standing || Site.Idle)
            return new([], Site.Standing ? 0 : 1, needs, 0, null);
        if (needs == "" && !plan.Sites.Any(s => s is { Standing: true, Works: true })) // free, as nothing could ever pay for it
            return new([], Plan.Soon, needs, 0, null);

        var (wait, timer) = plan.Pace(Site.Chapter, order);
        var (stage, good, heap) = (Site.Chapter + (order + 0.5) / (news.Count + 1), Steady(plan, Site.Chapter), plan.Heap(Site.Chapter));
        Cost wood = new("Wood", stage, wait * heap);
        List<Cost> costs = good == "Wood" ? [wood] : heap > 1 ? [wood, new(good, stage, wait) { Times = plan.Aside(Site.Chapter) }] : [new(good, stage, wait)];
        if (Waiting(plan, news) is { } waiting && waiting != good) costs.Add(new(waiting, stage, wait) { Times = plan.Aside(Site.Chapter) });
        return new([.. costs], timer, needs, 0, null);
    }

    /// <summary>What lies about until somebody uses it is asked for by whoever will, or else by the next workshop.</summary>
    string? Waiting(Plan plan, List<Site> news) => plan.Waiting(Site.Chapter - 1) is { } good
        && (news.Find(site => site.Recipe.Any(part => part.Good == good)) ?? news.Find(site => !site.Home) ?? news[0]) == Site ? good : null;

    /// <summary>In the first village homes are built of wood alone: whoever makes no firewood at night can still build one.</summary>
    string Steady(Plan plan, int chapter) => plan.Id == 0 && Site.Home ? "Wood" : plan.Steady(chapter) is var goods ? goods[Site.Id % goods.Count] : "";

    /// <summary>The next tier of the furnace closes a chapter; it takes fuel and the newest goods that are steady. In the first village more wood lies about than what it is chopped into.</summary>
    static Step Blaze(Plan plan, int tier)
    {
        var newest = plan.Steady(tier).AsEnumerable().Reverse();
        if (plan.Waiting(tier) is { } waiting) newest = newest.Prepend(waiting);
        var fuel = Text.At(plan.Fuel, tier + 1);
        var goods = (plan.Id > 0 ? newest.Prepend(fuel) : tier == plan.Last ? ["Wood", fuel, "Stone"] : [fuel, "Wood"]).Distinct().Take(3);
        var news = plan.News(tier);
        var (wait, timer) = plan.Pace(tier, news.Count);
        var last = tier > 0 && news.FindLast(site => !site.Home) is { } workshop ? workshop : news.LastOrDefault(); // who wants no more people yet can do without the newest home
        var heap = plan.Heap(tier) * (plan.Id == 0 && tier == plan.Last ? Finale : plan.Id is 1 or 2 && tier == 0 ? Welcome : 1);
        var beside = plan.Id == 0 ? Beside * (tier == plan.Last ? Lantern : 1) : 1;
        return new(
            [.. goods.Select((good, i) => new Cost(good, tier + 0.8, wait * ((plan.Id == 0 ? good == "Wood" : i == 0) ? heap : beside))
                { Times = i == 0 ? 1 : plan.Aside(tier) })],
            timer, last != null ? $"{last.Id};0" : "", 0, null);
    }

    /// <summary>A building shows its next look when a chapter comes: most with the furnace, from the second village on some workshops after a new building.</summary>
    Step Rise(Plan plan, int age)
    {
        var chapter = Site.Chapter + age;
        // Who makes the fuel is not paid in it, or a greedy fire would stop the village.
        var isFuel = plan.Id > 0 && Site.Good == "Wood";
        var isGreat = IsGreat && age == _rises[^1];
        var isFinest = Site.Home && age == _rises[^1] && _rises.Count > 1;
        var isDream = plan.Id == 0 && isFinest && chapter == plan.Last;
        // One sees early what to save up for: great homes, the first village's last looks, and the first finer houses of later ones, where little else is on offer.
        var lead = isGreat || plan.Id == 0 && isFinest ? Math.Min(Ahead, age - _rises[0] - 1) : plan.Id > 0 && !isFuel && chapter is > 1 and < 5 && age > 1 ? 1 : 0;
        var known = lead > 0 ? chapter - 1 : chapter;
        // Whoever raises it late must not find that a newer workshop takes each rope as it is made.
        var goods = plan.Lasting(known);
        var (good, meal) = (isFuel ? plan.Price(Site, chapter) : goods[Site.Id % goods.Count], plan.Sites.First(s => s.Kitchen).Recipe.First().Good); // a raising is a feast
        var bonus = Site.Works ? new Gain("Profit", Gained(age, plan.Id > 0 ? Finest : Fine)) : new(Aim.Stat,
            isGreat || isDream ? Splendid : Site.Home && plan.Id > 0 ? Snug : isFinest ? Cosy : Aim.Sign * 5);
        var news = plan.News(chapter);
        // Nobody could see why a cottage should wait for a beekeeper.
        var after = isFuel || plan.Id == 0 || Site.Home ? 0 : Site.Id % (news.Count + 1);
        List<Cost> costs = [new(good, chapter + 0.1, weight: plan.Id == 0 ? 1 : 3)]; // levels need them there
        if (good != meal) costs.Add(new(meal, chapter + 0.1, weight: 1));
        // There everybody has wood by night, too, and sees that equal houses cost the same.
        if (plan.Id == 0)
            costs = [isFinest ? new("Wood", plan.Last + 0.1, isDream ? Dream * (lead > 0 ? Grandest : 1) : Third) : new("Wood", chapter + 0.1, Second)];
        // A finer house is what hours of wood and stone are good for.
        if (plan.Id > 0 && !isFuel)
        {
            var (minutes, raw) = (plan.Minutes[chapter] * (Site.Home ? Grand : Wish) * plan.Treat(chapter), plan.Raw(known).Where(raw => raw != Site.Good)
                .ToList()); // who is short of clay must be able to get a better pit
            if (raw.Count > 0 && (good == "Wood" || Site.Id % Polished > 0)) costs = [new(raw[(Site.Id + chapter) % raw.Count], chapter + 0.1, minutes * Stony), new(meal, chapter + 0.1, weight: 1)];
            costs = [new("Wood", chapter + 0.1, minutes), .. costs.Where(cost => cost.Good != "Wood")];
            if (isGreat && goods.Where(made => made != "Wood" && !plan.Raw(known).Contains(made)).ToList() is { Count: > 0 } crafts)
                costs = [.. costs.Where(cost => cost.Good != meal && !crafts.Contains(cost.Good)), new(crafts[Site.Id % crafts.Count], chapter + 0.1, minutes)];
        }
        return new([.. costs], plan.Id > 0 ? Scaffold + Taller * chapter : plan.Builders(Math.Max(30, plan.Minutes[chapter] * 20 / (news.Count + 1))),
            after == 0 ? $"{plan.Sites.First(s => s.Fire).Id};{chapter - lead}" : $"{news[after - 1].Id};0", (age - lead) * Steps(0), bonus);
    }

    /// <summary>
    /// From the second village on a home's last look is what one saves for over some visits, while all else is paid as it comes. Neither a task nor a fire waits for it.
    /// </summary>
    public bool IsGreat => _plan.Id > 0 && Site.Home && _rises.Count == Looks - 1;

    /// <summary>The chapter, counted from its first, in which a great home has room for one more; in a village's last one nobody would live there for long.</summary>
    int? Wing => IsGreat && !Site.Standing && Site.More == 1 && Site.Chapter + _rises[^1] < _plan.Last ? _rises[^1] : null;

    bool IsBath => Site.Type == "Hospital";

    /// <summary>What the machine of a building without product improves, and whether more or less of it is better.</summary>
    (string Stat, int Sign) Aim => Site.Home ? ("Physical", 1) : Site.Type == "Tower" ? ("SpeedMove", 1) : ("TimeWork", -1);

    /// <summary>From 0 to 1, far apart for neighbours, so that buildings seldom come to the same point together.</summary>
    double Scatter => Site.Id * 0.618 % 1;

    double Gained(int chapter, double share) => Math.Round(100 * share * (_growth - 1) * Math.Pow(_growth, chapter));

    /// <summary>
    /// The chapters with whose last level a further place opens. The first one of a building that stands already is there for the first lesson. In the first village
    /// each workshop has one soon: people came and found nothing to do. So has the first home that is built there: who made its beds better for a task looked for the new one.
    /// </summary>
    IEnumerable<int> Places(int chapters) => Wing is { } wing ? [wing] : Enumerable.Range(0, Site.More)
        .Select(place => place == 0 && (Site.Standing || _plan.Id == 0 && (!Site.Home || Site.Chapter == 0)) ? 0 : (int)((place + Scatter) * chapters / Site.More));

    /// <summary>The main machine: its last level of a chapter comes with a leap and often a new place.</summary>
    List<Level> Tool(Plan plan, int chapters) => [.. Enumerable.Range(0, chapters * Steps(0)).Select(level =>
    {
        var (chapter, step) = (level / Steps(0), level % Steps(0));
        var (reward, leap) = plan.Id > 0 ? Run(chapter) : Site.Works ? (new Gain("Profit", Gained(chapter, 0.07)), new Gain("Profit", Gained(chapter, 0.2)))
            : (Comfort(Bit, level), null);
        var bonus = new List<Gain>();
        if (step == Steps(0) - 1)
        {
            if (Places(chapters).Contains(chapter))
                bonus.Add(new("Slot", 1, Percent: false));
            if (Site.Kitchen)
                bonus.Add(new("SlotTable", 1, Percent: false));
            if (leap != null)
                bonus.Add(leap);
        }
        return new Level(Tier(level), Price(plan, level, 1), reward, [.. bonus]);
    })];

    /// <summary>From the second village on: what each small level of a chapter brings, and the leap at their end.</summary>
    (Gain Small, Gain? Leap) Run(int chapter)
    {
        var all = Site.Works ? new("Profit", Gained(chapter, 1)) : Comfort(Ease, chapter);
        return (all with { Value = Math.Round(all.Value * (1 - Leap) / Steps(0), 2) }, all with { Value = Math.Round(all.Value * Leap, 2) });
    }

    Gain Comfort(double stride, int step) => Aim.Sign > 0 ? new(Aim.Stat, Math.Round(100 * (stride - 1), 2)) : Quicker(step, stride);

    /// <summary>The levels of the next chapter can be bought before the tier, so that waiting for it is not idle. Later, where it is dear, those of two, and in homes of four.</summary>
    int Tier(int level) => IsBath ? 0 : level >= (Wing + 1) * Steps(0) - 1 ? _rises.Count : _rises.Count(age => level >= (age + (_plan.Id > 0 ? Site.Home ? 4 : 2 : 1)) * Steps(0));

    /// <summary>
    /// The second machine shortens the work cycle. It waits for no tier, and after its last chapter it goes on, each step dearer
    /// than the one before: so nothing lies about for which there is no use.
    /// </summary>
    List<Level> Pace(Plan plan, int chapters)
    {
        var usual = chapters * Steps(1);
        var all = plan.Id == 0 ? usual + Spare : Usual + (Fewest - Usual) / Worth(1, Usual);
        return [.. Enumerable.Range(0, all).Select(level => new Level(0, level < usual ? Price(plan, level, 0.7, machine: 1) : Leftover(plan),
            plan.Id == 0 ? Quicker(level, Bit) : level < Usual ? Quicker(level) : Finer(Math.Pow(Stride, -Usual), level - Usual, Math.Pow(IsCrafted ? Crumb : Bit, Worth(1, level))), []))];
    }

    /// <summary>Those that go on bring little: a workshop that got ever quicker would use up what others make.</summary>
    static Gain Finer(double left, int step, double bit = Bit) => new("TimeWork", -Math.Round(100 * left * Math.Pow(bit, -step) * (1 - 1 / bit), 2));

    static Gain Quicker(int level, double stride = Stride) => new("TimeWork", -Math.Round(100 * (Math.Pow(stride, -level) - Math.Pow(stride, -level - 1)), 2));

    /// <summary>
    /// A run of levels has one price, so that one press buys it. Levels can be bought a chapter ahead, so a new good is asked for only when it has been
    /// known for as long. In the first village workshops ask for it at once: there the way is short.
    /// </summary>
    Cost Price(Plan plan, int level, double weight, int machine = 0)
    {
        var run = level / Steps(machine);
        var known = plan.Id == 0 && Site.Works && !Site.Lodge ? run : Math.Max(0, run - 1);
        var good = plan.Price(Site, Site.Chapter + known, machine);
        // All that is new waits for wood: nobody should wait for a better saw.
        if (Site.Good == "Wood" && good != "Wood") weight *= plan.Id switch { 0 => 0.7, 1 => 0.35, _ => 0.5 };
        if (plan.Id == 0)
            weight *= Site.Good == "Wood" ? good == "Wood" ? Sharp : 1 : Site.Recipe.Any(static part => part.Good == "Wood") ? Hungry : Site.Home ? Soft : 1;
        var stage = Math.Min(plan.Arrival(Site) + run + Saving, plan.Last + 0.95);
        return new(good, stage, weight: weight * Size(machine) * (0.7 + 0.7 * Scatter))
        {
            Alone = IsBath ? Bath : 0,
            Times = good != "Wood" ? Town.Scarce(plan, Site, stage) : plan.Id == 1 ? Handy : 1,
        };
    }

    /// <summary>
    /// Nothing waits for a level that only uses up what lies about: so it takes what the workshop makes, also where others want that. Sawyers eat well, as
    /// hunters bring more than anybody needs. In the first village sawyers and diggers need what the other makes.
    /// </summary>
    Cost Leftover(Plan plan) => new(Site.Good switch
    {
        "Wood" when plan.Id == 0 => "Stone",
        "Stone" when plan.Id == 0 => "Wood",
        "Wood" => plan.Raw(plan.Last).First(raw => plan.Suits(Site, raw, isUsed: true)),
        "" => "Wood",
        var good => good,
    }, plan.Last + 0.95);

    public IEnumerable<Cost> Costs =>
        Build.Costs.Concat(Tiers.SelectMany(t => t.Costs)).Concat(Machines.SelectMany(m => m.Select(l => l.Cost)));
}
