namespace Brindlemoor.Economy;

/// <summary>What goods are used for; news are buildings and tiers.</summary>
enum Use { Fire, Kitchen, Workshops, News, Levels }

/// <summary>A village being played: seconds pass, and a hand buys what an attentive person would.</summary>
sealed class Play
{
    const double Breath = 5; // seconds between two decisions of the hand
    const int Look = 20;
    const double Begun = 0.2; // of a price lies there when he begins to save for it
    const double Trifle = 0.02; // of what lies there is no loss to who saves it: a sawyer whose saw costs wood would never get a better one
    /// <summary>What a village makes without the player, as a share of what it makes with him: `Offline_Rate` in the game.</summary>
    const double Alone = 0.05;
    /// <summary>What is left of that in the first village, `Offline_ShareMap0`.</summary>
    const double Young = 0.6;
    /// <summary>Workshops then take no more than this share of the wood that is sawn, `Offline_WoodUsed`.</summary>
    const double WoodUsed = 0.25;
    /// <summary>Hours of an absence that count, `Offline_MaxHoursNormal`; and `Vip_MaxHoursOffline` for who takes all that is offered, which he can from the eighth day on.</summary>
    const double Counted = 8, CountedVip = 12;
    public const double Storm = 150; // seconds, once in six hours
    public const double Hot = 30; // degrees that a hot fire adds to a plain one
    public const double Night = -15;
    public const double Mild = -10, Bitter = -25; // from there on nobody works more slowly, and below this hardly anybody works
    /// <summary>When the village asks at night who works on, in its minutes.</summary>
    static readonly int[] Questions = [10, 100, 190];
    /// <summary>When the guide speaks on the first day of all, in minutes, and what is new in it.</summary>
    static readonly (int At, string New)[] Lessons = [(1140, ""), (1230, "the boosted fire"), (1260, ""), (1410, ""), (1443, ""), (1470, "night shifts"), (1800, "")];

    public readonly Village Village;
    public readonly Dictionary<string, double> Stock = [];
    public readonly List<(double At, string What)> Log = [];
    public readonly List<(double At, string What, bool Big)> News = [];
    public double Clock, Wall, LowestMeal = 1, LowestRest = 1;
    /// <summary>What the player buys time with; none for who doesn't.</summary>
    public Purse? Purse { get; init; }
    /// <summary>Levels for which the hand keeps a button pressed.</summary>
    public int Held { get; init; } = 5;
    /// <summary>Seconds of work for which the hand saves up for a building and buys nothing else.</summary>
    public double Patience { get; init; } = double.PositiveInfinity;
    /// <summary>Buys whatever comes first, and thinks of buildings only when nothing else can be had.</summary>
    public bool IsCareless { get; init; }
    /// <summary>Longest time in which nothing asked for a good that lay there, and which good it was.</summary>
    public (double Seconds, string Good, double Until) Useless { get; private set; }

    /// <summary>What went where of each good.</summary>
    public readonly Dictionary<(string Good, Use Use), double> Used = [];
    public double Made(string good) => _earned.GetValueOrDefault(good);

    readonly Dictionary<string, double> _earned = [], _useless = [];
    readonly Dictionary<int, double> _goalStart = [], _goalAt = [];
    const double AtOnce = 15; // seconds
    /// <summary>Tasks that were done when they appeared.</summary>
    public int Ready { get; private set; }
    /// <summary>What a player does on the side, and nobody reckons here.</summary>
    static bool IsAside(string kind) => kind is "UpgradeHero" or "LevelUpAnyHero" or "WinBattle" or "OpenChest" or "UpgradeLevelSomeHero" or "StarUpAnyHero" or "KillBossBossRaid";
    readonly List<int> _shown = [];
    readonly bool[] _claimed;
    readonly Random _random;
    double _next = 8, _stranger = 1200, _storm = double.NegativeInfinity, _fed = 1, _rest = 1, _served, _woken;
    int _lessons, _rota, _ahead;
    bool _burning;

    public Play(Village village, int seed, bool empty = false)
    {
        Village = village;
        _random = new(seed);
        _claimed = new bool[village.Town.Missions.Count];
        if (!empty)
            foreach (var (good, amount) in village.Town.Plan.Start.Split('|').Select(Text.Amount))
                Stock[good] = amount;
        FillMissions();
    }

    Town Town => Village.Town;
    int Time => 420 + (int)Clock * 2 + _ahead;
    int Minute => Time % 1440;
    public static int HourAt(double clock) => (420 + (int)clock * 2) % 1440 / 60;
    int Today => Time / 1440;
    double Has(string good) => Stock.GetValueOrDefault(good);
    public bool Topped => Village.Posts.All(p => p.Built && p.Rising == null);
    public bool Finished => _claimed.All(c => c);

    double Temperature => Village.Temperature(_burning) + Snow(Wall - _storm);

    /// <summary>Degrees that a storm takes after so many seconds.</summary>
    public static double Snow(double second) => second switch { < 0 or > Storm => 0, < 40 or >= 110 => -20, _ => -32 };

    /// <summary>Warmth is comfort: the colder the village, the slower the work.</summary>
    double Warmth => WarmthAt(Temperature);
    public static double WarmthAt(double temperature) => temperature switch { < Bitter => 0.4, < Mild => 0.85, < 10 => 1, _ => 1.2 };

    /// <summary>Villagers who lie collapsed from hunger, from want of sleep or from the cold do not work.</summary>
    double Fit => (_fed < 0.1 || _rest < 0.1 ? 0.5 : 1) * (Temperature <= -30 ? 0.7 : 1);

    bool NightShifts => Town.Plan.Id > 0 || _lessons > 5;

    public void Second(bool awake = true)
    {
        Clock++;
        Wall++;
        FinishWorks();
        Burn();
        if (Town.Plan.Storms > 0 && Village.Villagers >= Town.Plan.Storms && Wall > _storm + Storm)
        {
            if (double.IsNegativeInfinity(_storm))
                Discover("the first snow storm");
            _storm = Math.Max(_storm + Storm + 6 * 3600, Wall + 30);
        }
        var working = Day.Working(Minute) * Fit;
        foreach (var post in Village.Posts.Where(p => p.Built && p.Site.Works && p.Workers > 0))
        {
            if (post.Site.Lodge)
            {
                if (Minute is 718 or 1258)
                    Gain(post.Site.Good, post.Output * Day.Share * Day.Length / 2 * Village.Heroes * Warmth * Fit);
                continue;
            }
            if (post.Site.Recipe.Any(r => Has(r.Good) < Village.Made(r.Good) * 60) && Has(post.Site.Good) > Village.Made(post.Site.Good) * 300)
                continue; // somebody takes the people out of a workshop that uses up what is short to make what is plenty
            var shift = NightShifts ? Day.NightShift(Minute, Today, post.Site) * Fit : 0;
            var units = post.Output * Math.Max(working, shift) * Village.Heroes * Warmth * (Purse is { Takes: true } && Town.Plan.Id > 0 ? 2 : 1); // a boost lasts as long as a visit
            units *= post.Site.Recipe.Select(r => Math.Min(1, Has(r.Good) / Math.Max(1e-9, units * r.Amount))).DefaultIfEmpty(1).Min();
            foreach (var (good, amount) in post.Site.Recipe)
                Take(good, units * amount, Use.Workshops);
            Gain(post.Site.Good, units);
        }
        Eat(working);
        if ((int)Clock % Look == 0)
            LookAround();
        if (awake && Clock >= _next)
            _next = Clock + (Act() ? Breath + _random.NextDouble() * 3 : 2);
    }

    /// <summary>Notes for how long already no price, workshop, kitchen or fire wants what is there.</summary>
    void LookAround()
    {
        var wanted = Offers.Select(cost => cost.Good)
            .Concat(Village.Posts.Where(p => p is { Built: true, Site.Works: true }).SelectMany(p => p.Site.Recipe.Select(r => r.Good)))
            .Append(Village.Kitchen.Site.Recipe.First().Good).Append(Town.Fuel[Village.Fire.Tier].Good).ToHashSet();
        foreach (var good in Village.Posts.Where(p => p is { Built: true, Site.Works: true }).Select(p => p.Site.Good).Distinct())
        {
            _useless[good] = wanted.Contains(good) || Has(good) < 1 ? 0 : _useless.GetValueOrDefault(good) + Look;
            if (_useless[good] > Useless.Seconds)
                Useless = (_useless[good], good, Clock);
        }
    }

    void Gain(string good, double amount)
    {
        Stock[good] = Has(good) + amount;
        _earned[good] = _earned.GetValueOrDefault(good) + amount;
    }

    void Take(string good, double amount, Use use)
    {
        Stock[good] = Has(good) - amount;
        Used[(good, use)] = Used.GetValueOrDefault((good, use)) + amount;
    }

    void Burn()
    {
        var fuel = Town.Fuel[Village.Fire.Tier];
        _burning = _burning && Has(fuel.Good) >= fuel.Amount / 60;
        if (_burning)
            Take(fuel.Good, fuel.Amount / 60, Use.Fire);
    }

    void Eat(double working)
    {
        var (kitchen, people) = (Village.Kitchen, (double)Village.Villagers);
        var (raw, amount) = kitchen.Site.Recipe.First();
        if (kitchen.Built)
        {
            var meals = Math.Min(Math.Min(people - Has("Food"), Has(raw) / amount), working * kitchen.Workers / (kitchen.Site.Seconds * kitchen.Stat("TimeWork")));
            if (meals > 0)
            {
                Stock["Food"] = Has("Food") + meals;
                Take(raw, meals * amount, Use.Kitchen);
            }
        }
        if (Minute == 360) _woken += people;
        if (Minute is 750 or 1290)
        {
            var eaten = Math.Min(people, Has("Food"));
            Stock["Food"] = Has("Food") - eaten;
            _served += eaten;
            _fed = Math.Min(1, _fed + 0.45 * eaten / people);
            _rest = Math.Min(1, _rest + 0.2 * eaten / people);
        }
        _fed = Math.Max(0, _fed - 2 * (working > 0 ? 0.0005 : 0.0003));
        _rest = Math.Clamp(_rest + 2 * (Minute < 300 ? NightShifts ? 0.001 : 0.002 : working > 0 ? -0.0005 : 0), 0, 1);
        if (kitchen.Built)
            (LowestMeal, LowestRest) = (Math.Min(LowestMeal, _fed), Math.Min(LowestRest, _rest));
    }

    void FinishWorks()
    {
        foreach (var post in Village.Posts.Where(p => p.Ready <= Wall))
        {
            post.Ready = double.NaN;
            if (!post.Built)
            {
                post.Built = true;
                Discover($"{post.Site.Type} {post.Site.Id}", big: true);
                if (Town.Plan.Id == 0 && post.Site.Lodge)
                    _ahead = Math.Max(0, 840 - Time); // on the first day the guide puts the clock to two in the afternoon
            }
            else
            {
                post.Rise();
                Discover($"{post.Site.Type} {post.Site.Id} at tier {post.Tier}", post.Site.Fire);
            }
            Village.Assign();
        }
        foreach (var ground in Village.Posts.Where(p => p.Site.Idle && !p.Built))
            ground.Built = Stands(ground.Is.Build.Needs);
    }

    bool Stands(string needs) => needs == "" || Text.Amount(needs) is var (id, tier)
        && Village.Posts.First(p => p.Site.Id == int.Parse(id)) is { Built: true } post && post.Tier >= tier;

    bool Act() => Purse?.Spend(this) == true || Learn() || Light() || Rota() || TryOut() || Claim() || Welcome() || (IsCareless ? Improve() || Found() : Found() || Improve());

    bool Learn()
    {
        if (Town.Plan.Id > 0 || _lessons >= Lessons.Length || Time < Lessons[_lessons].At)
            return false;
        if (Lessons[_lessons].New != "")
            Discover(Lessons[_lessons].New);
        return Done($"lesson {++_lessons} of the guide");
    }

    void Discover(string what, bool big = false) => News.Add((Clock, what, big));

    bool Done(string what)
    {
        Log.Add((Clock, what));
        return true;
    }

    /// <summary>Every new building is improved once as soon as it stands.</summary>
    bool TryOut() => Village.Posts.FirstOrDefault(p => p is { Built: true, Site.Standing: false, Levels: [0, ..] }) is { } post
        && Has(post.Next(0)!.Cost.Good) >= post.Next(0)!.Cost.Amount && Hold(post, 0, _ => Has(post.Next(0)!.Cost.Good) >= post.Next(0)!.Cost.Amount);

    /// <summary>The hand says which workshops go on through the night, one after the other.</summary>
    bool Rota()
    {
        var asked = Today * Questions.Length + Questions.Count(minute => minute <= Minute);
        if (!NightShifts || Minute > 240 || _rota >= asked)
            return false;
        _rota = asked;
        return Done("choose the night shift");
    }

    bool Light()
    {
        var fuel = Town.Fuel[Village.Fire.Tier];
        if (_burning || Has(fuel.Good) < fuel.Amount)
            return false;
        _burning = true;
        return Done("light the furnace");
    }

    /// <summary>A stranger comes by every half hour with three minutes' worth of some good.</summary>
    bool Welcome()
    {
        if (Clock < _stranger)
            return false;
        _stranger = Clock + 1800;
        var posts = Village.Posts.Where(p => p.Built && p.Site.Works).ToList();
        var good = posts[_random.Next(posts.Count)].Site.Good;
        Gain(good, Village.Made(good) * 200);
        return Done($"a stranger brings {good}");
    }

    /// <summary>
    /// Starts the building or tier that can be paid, the furnace before all others. From the second village on finer houses are dear: whoever has some of
    /// what the next fire or building costs leaves it for that.
    /// </summary>
    bool Found()
    {
        if (Village.Posts.Count(p => p.Ready > Wall) >= 2)
            return false;
        var kept = new Dictionary<string, double>();
        foreach (var (post, step) in Works())
        {
            var isLook = post.Built && !post.Site.Fire;
            if (step.Costs.Any(c => Has(c.Good) - Pantry(c.Good) - (isLook ? kept.GetValueOrDefault(c.Good) : 0) < c.Amount))
            {
                if (Town.Plan.Id > 0 && !IsCareless && !isLook && step.Costs.All(c => Has(c.Good) >= c.Amount * Begun))
                    foreach (var cost in step.Costs) kept[cost.Good] = kept.GetValueOrDefault(cost.Good) + cost.Amount;
                continue;
            }
            foreach (var cost in step.Costs)
                Take(cost.Good, cost.Amount, Use.News);
            post.Ready = Wall + step.Seconds;
            return Done(post.Built ? $"{post.Site.Type} {post.Site.Id} to tier {post.Tier + 1}" : $"build {post.Site.Type} {post.Site.Id}");
        }
        return false;
    }

    /// <summary>What a careful hand leaves for a day of meals.</summary>
    double Pantry(string good) => Village.Kitchen.Site.Recipe.Where(r => r.Good == good).Sum(r => r.Amount) * Village.Villagers * 2;

    /// <summary>All that could be bought if there were enough.</summary>
    public IEnumerable<Cost> Offers => Works().SelectMany(w => w.Step.Costs)
        .Concat(Village.Posts.Where(p => p.Built).SelectMany(p => Enumerable.Range(0, p.Levels.Length).Select(p.Next).Where(level => level?.Tier <= p.Tier).Select(level => level!.Cost)));

    /// <summary>Ten minutes of a player who from the second village on also fights, looks after heroes and opens chests.</summary>
    public void Visit()
    {
        // From the second village on, the free crate holds twenty minutes of some good.
        if (Town.Plan.Id > 0 && Village.Posts.Where(post => post is { Built: true, Site.Works: true }).ToList() is var makers && makers[_random.Next(makers.Count)] is var lucky)
            Gain(lucky.Site.Good, lucky.Output * Village.Heroes * 1200);
        for (var second = 0; second < 600; second++) Second(awake: Town.Plan.Id == 0 || second % 300 < 120);
    }

    /// <summary>What each machine costs until the end of its run of levels.</summary>
    public IEnumerable<Cost[]> Runs() => from post in Village.Posts
        where post.Built
        from machine in Enumerable.Range(0, post.Levels.Length)
        where post.Next(machine)?.Tier <= post.Tier
        let cost = post.Next(machine)!.Cost
        select new Cost[] { new(cost.Good, cost.Stage) { Amount = cost.Amount * (post.Is.Run(machine, post.Levels[machine]) is var run ? run - post.Levels[machine] % run : 1) } };

    public IEnumerable<(Post Post, Step Step)> Works() => Village.Posts
        .Where(p => double.IsNaN(p.Ready) && !p.Site.Idle)
        .Select(p => (Post: p, Step: p.Built ? p.Rising : p.Is.Build))
        .Where(w => w.Step != null && Stands(w.Step.Needs) && (w.Post.Levels.Length == 0 || w.Post.Levels[0] >= w.Step.Level))
        .OrderBy(w => w.Post.Site.Fire ? 0 : w.Post.Built ? 2 : 1)!;

    /// <summary>Holds the button of the machine that is cheapest for what the village makes, but keeps what a building nearly has.</summary>
    bool Improve()
    {
        var kept = IsCareless ? [] : Works()
            .SelectMany(w => w.Step.Costs.Where(c => Has(c.Good) >= c.Amount * (w.Post.Built && !w.Post.Site.Fire ? 0.7 : 0.1)
                && c.Amount - Has(c.Good) <= Village.Made(c.Good) * Patience))
            .GroupBy(c => c.Good).ToDictionary(g => g.Key, g => g.Max(c => c.Amount));
        var fuel = Town.Fuel[Village.Fire.Tier];
        kept[fuel.Good] = kept.GetValueOrDefault(fuel.Good) + fuel.Amount * 5;
        var (raw, _) = Village.Kitchen.Site.Recipe.First();
        kept[raw] = kept.GetValueOrDefault(raw) + Pantry(raw);
        bool Affordable(Post post, int machine) => post.Next(machine) is { } level && level.Tier <= post.Tier
            && (Has(level.Cost.Good) - kept.GetValueOrDefault(level.Cost.Good) >= level.Cost.Amount || Town.Plan.Id > 0 && level.Cost.Amount <= Trifle * Has(level.Cost.Good));

        var best = Village.Posts.Where(p => p.Built).SelectMany(p => Enumerable.Range(0, p.Levels.Length).Select(m => (Post: p, Machine: m)))
            .Where(x => Affordable(x.Post, x.Machine))
            .Select(x => (x.Post, x.Machine, Cost: x.Post.Next(x.Machine)!.Cost))
            .OrderBy(x => IsCareless ? 0 : x.Cost.Amount / (Village.Made(x.Cost.Good) + 1e-9)).FirstOrDefault();
        return best.Post != null && Hold(best.Post, best.Machine, machine => Affordable(best.Post, machine));
    }

    /// <summary>Keeps the button pressed for some levels.</summary>
    bool Hold(Post post, int machine, Func<int, bool> affordable)
    {
        var slots = post.Slots;
        // Later levels come in runs, and a leap at their end lets go of the button.
        for (var held = 0; held < (Town.Plan.Id > 0 ? Math.Max(Held, 10) : Held) && post.Next(machine) is { } level && affordable(machine); held++)
        {
            Take(level.Cost.Good, level.Cost.Amount, Use.Levels);
            post.Raise(machine);
        }
        if (post.Slots > slots)
        {
            Village.Assign();
            Discover(post.Site.Home ? $"a bed in {post.Site.Type} {post.Site.Id}" : $"a place at {post.Site.Type} {post.Site.Id}");
        }
        return Done($"{post.Site.Type} {post.Site.Id} machine {machine} to level {post.Levels[machine]}");
    }

    bool Claim()
    {
        var done = _shown.FindIndex(IsDone);
        if (done < 0 || Town.Plan.Id == 0 && !Village.Posts.First(p => p.Site.Lodge).Built) // the guide shows missions after the lodge
            return false;
        _claimed[_shown[done]] = true;
        if (Clock - _goalAt[_shown[done]] < AtOnce && !IsAside(Town.Missions[_shown[done]].Goal.Split(';')[0])) Ready++;
        foreach (var reward in Town.Missions[_shown[done]].Reward.Select(r => r.Split(';')).Where(r => r[0] is "Material" or "MaterialMinute"))
            Gain(reward[1], double.Parse(reward[2]) * (reward[0] == "Material" ? 1 : 60 * Village.Made(reward[1])));
        Purse?.Claim(Town, Town.Missions[_shown[done]], _claimed.Count(c => c));
        var goal = Town.Missions[_shown[done]].Goal;
        _shown.RemoveAt(done);
        FillMissions();
        return Done($"claim {goal}");
    }

    void FillMissions()
    {
        foreach (var pool in Town.Missions.Select(m => m.Pool).Distinct())
            if (_shown.All(i => Town.Missions[i].Pool != pool) && Town.Missions.FindIndex(m => m.Pool == pool && !_claimed[Town.Missions.IndexOf(m)]) is var next and >= 0)
            {
                _shown.Add(next);
                _goalAt[next] = Clock;
                _goalStart[next] = Count(Town.Missions[next].Goal.Split(';'));
            }
    }

    double Count(string[] goal) => goal[0] switch { "Serve" => _served, "Sunrise" => _woken, "Loot" => _earned.GetValueOrDefault(goal[2]),
        "Consume" => _earned.GetValueOrDefault(goal[2]) - Has(goal[2]), "UpgradeDoneAnyConstruction" => Village.Posts.Sum(p => p.Tier), _ => 0 };

    bool IsDone(int mission)
    {
        var goal = Town.Missions[mission].Goal.Split(';');
        Post Of(string id) => Village.Posts.First(p => p.Site.Id == int.Parse(id));
        return goal[0] switch
        {
            "Build" => Of(goal[1]).Built,
            "UpgradeTier" => Of(goal[1]).Tier >= int.Parse(goal[2]),
            "UpgradeMachine" => Of(goal[1]).Levels[int.Parse(goal[2])] >= int.Parse(goal[3]),
            "UpgradeDoneAnyConstruction" when Village.Posts.All(p => p.Rising == null) => true, // nobody is asked for more than there is
            "AssignWorker" => Of(goal[1]).Built, // who leaves it to one sends the others for a moment
            "Worker" => Village.Villagers >= int.Parse(goal[1]),
            _ when IsAside(goal[0]) => true,
            _ => Count(goal) - _goalStart[mission] >= double.Parse(goal[^1]),
        };
    }

    /// <summary>A scene doubles what an absence brought.</summary>
    public bool IsDoubled { get; init; }

    public int Claimed => _claimed.Count(c => c);

    /// <summary>Builders who would take longest.</summary>
    public Post? Waiting => Village.Posts.Where(p => p.Ready > Wall).MaxBy(p => p.Ready);

    /// <summary>What a time machine brings: half of all work, as people rest for as long, without night, meals or raw goods.</summary>
    public void Skip(double minutes)
    {
        foreach (var post in Village.Posts.Where(p => p.Built && p.Site.Works))
            Gain(post.Site.Good, post.Output * minutes * 60 * 0.5 * Village.Heroes);
        Done($"a time machine of {minutes} minutes");
    }

    /// <summary>The game is closed: for some hours the village works on by itself, while timers run on. Hunters bring half as much as others.</summary>
    public void Away(double seconds)
    {
        var counted = Math.Min(seconds, 3600 * (IsDoubled && Town.Plan.Id > 1 ? CountedVip : Counted)) * Village.Heroes * Warmth * (IsDoubled || Purse is { Takes: true } ? 2 : 1);
        var posts = Village.Posts.Where(p => p.Built && p.Site.Works).ToList();
        var wanted = posts.Sum(p => Units(p) * p.Site.Recipe.Where(r => r.Good == "Wood").Sum(r => r.Amount));
        var spared = wanted > 0 ? Math.Min(1, WoodUsed * posts.Where(p => p.Site.Good == "Wood").Sum(Units) / wanted) : 1;
        foreach (var post in posts)
        {
            var recipe = post.Site.Recipe.Select(r => (r.Good, Amount: r.Amount * (r.Good == "Wood" ? spared : 1))).Where(r => r.Amount > 0).ToList();
            var units = Units(post);
            units *= recipe.Select(r => Math.Min(1, Has(r.Good) / (units * r.Amount))).DefaultIfEmpty(1).Min();
            foreach (var (good, amount) in recipe)
                Take(good, units * amount, Use.Workshops);
            Gain(post.Site.Good, units);
        }
        Wall += seconds;

        double Units(Post post) => counted * Alone * (Town.Plan.Id == 0 ? Young : 1) * (post.Site.Lodge ? 0.5 * post.Catch / post.Site.Seconds : post.Output);
    }
}
