namespace Brindlemoor.Economy;

/// <summary>What follows from a plan: the order of the news, their pace, and which good pays for what.</summary>
partial record Plan
{
    const int Early = 3; // buildings that a map opens within its first two minutes
    public const int Soon = 3; // seconds that the first of them takes; each later one takes one more

    const int Brisk = 45; // seconds that whatever is new takes to build in the first village: whoever plays there waits for it, and before a night nothing else is new
    const double Bench = 0.13; // of its time is what a new workshop of the first village costs: at half of that it was no choice
    const double Long = 0.25; // what is left of building times above three minutes in later ones: who comes back with an hour's goods wants to spend them now, not to watch builders
    const double Crown = 2.5; // minutes of all work that the last tier of a later village costs: while looks and levels are finished, wood has a great aim

    public int Last => Minutes.Length - 1;

    /// <summary>
    /// Output grows by this factor with every chapter: some twenty times in a whole map, so that numbers stay readable and the fire counts. Raw
    /// food grows with those who eat it.
    /// </summary>
    public double Growth(Site site) => Math.Pow(Id > 0 ? Feeds(site) ? 6 : 20 : Feeds(site) ? 3 : site.From == "" ? 16 : 14, 1.0 / Minutes.Length);

    /// <summary>
    /// Chapters for which heroes have learnt already: they come along, and who came to the third village made five times the wood that the prices of its first days were
    /// made for. The fourth one's first goods are slow enough.
    /// </summary>
    public double Befriended => Id == 2 ? 4 : 0;

    public bool Feeds(Site site) => site.Works && Sites.First(s => s.Kitchen).Recipe.First().Good == site.Good;

    /// <summary>The buildings that a chapter brings, one after the other; then the furnace closes it.</summary>
    public List<Site> News(int chapter) => [.. Sites.Where(s => s.Chapter == chapter && s is { Standing: false, Idle: false })];

    /// <summary>
    /// The news share the time of their chapter. The first is had soon, the others are saved for, and the last tier of all for longest. Three quarters of
    /// its part each takes to build, never less than 70 seconds. In the first village, where tasks and fire wait for one house, all are soon there.
    /// </summary>
    public (double Minutes, int Seconds) Pace(int chapter, int order)
    {
        var (news, early) = (News(chapter).Count, chapter == 0 ? Early : 0);
        if (order < early) return (Id == 0 ? 0.3 : 0.3 * (order + 1), Soon + order);
        var part = Minutes[chapter] / (news + 1 - early);
        var (saved, tier) = Id == 0 ? (0.4, 0.45) : (0.3, 0.3);
        // In the first village a home that is a chapter's only news is saved for, too, or the last one would cost ten times as much as it.
        var share = chapter == 0 ? 0.25 : order == news ? chapter == Last ? 0.6 : tier : order == 0 && !(Id == 0 && news == 1) ? Id == 0 ? Bench : 0.15 : saved;
        return (Id > 0 && chapter == Last && order == news ? Crown : part * share, Builders(Id == 0 ? Brisk : Math.Max(70, part * 45)));
    }

    /// <summary>
    /// So much more of its time what is new costs in wood and fuel. Players come back to the work of hours: it is to be thought about whether
    /// that warms or builds. In the first hours of all nobody has been away yet, but even there a workshop, a home and the fire are not to be had at once. In the middle of a village the sawyers are ahead of everybody else.
    /// </summary>
    public double Heap(int chapter) => (Id, chapter) switch
    {
        (1, 1) => 7, (1, 2) => 10, (2, 1) => 20, (2, 2 or 3) => 22, (> 2, 1) => 15, (> 2, 2 or 3) => 21, (> 2, > 4 and < 9) => 30, _ => Treat(chapter),
    };

    /// <summary>The same of finer houses. From the third village on whole nights count, and players found a hundred minutes' wood where the next fire cost eight; but tasks ask for finer houses, too, and those were dear enough.</summary>
    public double Treat(int chapter) => (Id, chapter) switch { (0, 0) => 1.4, (0, 1) => 1.6, (0, 2) => 1.5, (0, 3) => 1.4, (0, 4) => 1.7, (0, _) => 2.3, (_, 0) => 3,
        (_, 1) => 7, (_, 2) => 11, (_, 3) => 14, _ => 16 };

    /// <summary>So many times as much of other goods fires and houses take from the middle of a later village on: a fire asked for a hundredth of the beehives that lay there.</summary>
    public double Aside(int chapter) => Id > 0 && chapter > 2 ? 4 : 1;

    /// <summary>From the second village on one ticket ends any work.</summary>
    public int Builders(double seconds) => Text.Seconds(Id == 0 || seconds <= 120 ? seconds : Math.Min(Purse.TicketMinutes * 60, 120 + (seconds - 120) * Long));

    /// <summary>When a building stands: 2.5 is the middle of the third chapter.</summary>
    public double Arrival(Site site) => News(site.Chapter) is var news && news.IndexOf(site) is var order && order >= (site.Chapter == 0 ? Early : 0)
        ? site.Chapter + (order + 0.8) / (news.Count + 1) : site.Chapter;

    /// <summary>Goods that lie in store for sure, as they are known for long and no workshop uses them up. They pay for all that is new.</summary>
    public List<string> Steady(int chapter) => [.. Sites.Where(s => s.Works && !s.Lodge && s.Chapter < Math.Max(1, chapter - 1))
        .Select(s => s.Good).Where(good => good == "Wood" || chapter > 0 && !Used(chapter).Contains(good))];

    /// <summary>Those that no later workshop will use up either.</summary>
    public List<string> Lasting(int chapter) => Id == 0 ? Steady(chapter) : [.. Steady(chapter).Where(good => good == "Wood" || !Used(Last).Contains(good))];

    /// <summary>
    /// What diggers and herdsmen have brought in for long: from the second village on it piles up, as workshops take but little of it. So every finer
    /// house is built of it.
    /// </summary>
    public List<string> Raw(int chapter) => Id == 0
        ? [] : [.. Sites.Where(s => s is { Works: true, Lodge: false, From: "" } && s.Chapter < Math.Max(1, chapter - 1) && s.Good != "Wood" && !Feeds(s))
            .Select(s => s.Good)];

    /// <summary>
    /// What the newest workshop makes for another that isn't open yet. Until then the next fire and what opens with it ask for that, or it would lie about.
    /// </summary>
    public string? Waiting(int chapter) => Id == 0
        ? null : Sites.Where(s => s is { Works: true, From: not "" } && s.Chapter <= chapter && !Used(chapter).Contains(s.Good) && Used(Last).Contains(s.Good))
        .MaxBy(s => s.Chapter)?.Good;

    HashSet<string> Used(int chapter) => [.. Sites.Where(s => s.Works && s.Chapter <= chapter).SelectMany(s => s.Recipe).Select(r => r.Good)];

    Dictionary<(int Site, int Chapter, int Machine), string>? _prices;

    /// <summary>The good that a building's machine costs in a chapter: the one that least is sold for.</summary>
    public string Price(Site site, int chapter, int machine = 0) => (_prices ??= Share())[(site.Id, Math.Min(chapter, Last), machine)];

    /// <summary>
    /// In the nights of the first village wood lies about while all else sleeps: homes make better beds of it, and who sleeps well can work on in the next. In later
    /// ones the first beds are of wood, too.
    /// </summary>
    bool IsWooden(Site site, int chapter) => site.Home && (Id == 0 || chapter == 0) || site.Type == "Hospital";

    /// <summary>
    /// What a building's first machine may cost: what one builds with, or what is handled there. Nobody could see why a bed should cost arrows, or a saw hay.
    /// In the first village a fletcher who could pay in arrows would soon use up all wood.
    /// </summary>
    public bool Suits(Site site, string good, bool isUsed) => good switch
    {
        "Wood" or "Plank" or "Clay" or "Rope" => true,
        "StoneAxe" or "Chisel" or "WoodenBarrel" or "PineGlue" => !site.Home,
        "Stone" => Id > 0 || site.Good != good || !isUsed,
        "Arrow" or "Bow" => site.Lodge,
        "Firewood" or "ClayPot" or "Herb" or "Grape" => site.Kitchen || Id > 0 && Handles(site, good),
        "Chicken" => site.Kitchen || site.Good == good,
        "Grass" or "Hide" or "Leather" or "Wool" or "Cloth" => site.Home || Handles(site, good),
        _ => Id > 0 && Handles(site, good),
    };

    static bool Handles(Site site, string good) => site.Good == good || site.Recipe.Any(part => part.Good == good);

    Dictionary<(int, int, int), string> Share()
    {
        var prices = new Dictionary<(int, int, int), string>();
        string? rested = null, beds = null;
        for (var chapter = 0; chapter <= Last; chapter++)
        {
            var open = Sites.Where(s => s.Chapter <= chapter && s is { Idle: false, Fire: false }).ToList();
            var makers = open.Where(s => s.Works).ToList();
            var (used, sold) = (Used(chapter), makers.Select(s => s.Good).Distinct().ToDictionary(good => good, _ => 0));

            // Who lets the fire eat up its fuel must still be able to make more.
            var fuel = Text.At(Fuel, chapter);
            var feeds = makers.Where(s => s.Good == fuel).SelectMany(s => s.Recipe.Select(r => r.Good)).Append(fuel).ToHashSet();

            // Meat is for the pot, and comes but twice a day: nobody sleeps on it. Whose good workshops use up must not cost such a good itself, unless it is
            // dug and herded, which needs nothing. From the second village on wood is for the fire and for what is new, but for the first levels.
            List<Site> Choice(Site site) => [.. makers.Where(s => !s.Lodge && (s.Chapter < Math.Max(1, chapter) || site.Chapter < chapter || Id == 0 && s == site)
                && Suits(site, s.Good, used.Contains(s.Good)) && (Id == 0 || (chapter == 0 || s.Good != fuel) && !(used.Contains(site.Good) && s.From != "" && used.Contains(s.Good))))];

            // Later villages ask for another good with each chapter: whoever could go on with one alone would use up what new buildings want of it.
            bool IsSpent(Site site, Site maker) => Id > 0 && (maker == site || (site.Home ? rested : prices.GetValueOrDefault((site.Id, chapter - 1, 0))) == maker.Good);

            // Who has no log left there can still pay for a better saw, as soon as stones are dug.
            bool IsOwnWood(Site site, Site maker) => Id == 0 && site.Good == "Wood" && maker == site;

            (rested, beds) = (beds, null);
            foreach (var site in open.OrderBy(s => Choice(s).Count))
            {
                var good = IsWooden(site, chapter) ? "Wood" : Id > 0 && site.Home && beds != null
                    ? beds : Choice(site)
                        .MinBy(s => (IsOwnWood(site, s), s.Good == fuel && feeds.Contains(site.Good), IsSpent(site, s), used.Contains(site.Good) && s.Chapter == chapter,
                            sold[s.Good], -s.Chapter))!.Good;
                // From the second village on all homes make their beds of the same: nobody could see why they shouldn't.
                if (site.Home) beds = good;
                sold[good] += site.Works ? 2 : 1;
                prices[(site.Id, chapter, 0)] = good;
                // What a workshop makes is wanted by its own second machine, until other workshops want it: they would take it all, and it could never make more.
                // Then it is paid in what was dug and herded from the first: its levels wait for no tier, and nobody could pay with troughs before he knows any.
                var raw = Raw(chapter).Where(raw => Suits(site, raw, isUsed: false) && site.Recipe.All(part => part.Good != raw)).ToList();
                if (site.Works)
                    prices[(site.Id, chapter, 1)] = Id == 0 ? site.Good is "Wood" or "Stone" ? good : site.Good
                        : site.Lodge || site.Good == fuel ? good : site.From == "" || !used.Contains(site.Good) ? site.Good : raw.Count > 0
                            ? raw[site.Id % raw.Count] : good;
            }
        }
        return prices;
    }
}
