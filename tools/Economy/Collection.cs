using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// The first two months of a player with three short visits a day: whom he meets, which stars he can give, and how far his best
/// five rise. He opens every chest, fights a land a week, and buys chests for most of his gems.
/// </summary>
sealed class Collection
{
    public const int Visits = 3;
    const int Months = 60, DaysForLand = 7, Team = 5, IdleMinutes = 480;
    /// <summary>What a chest of the shop costs in gems, and the share of his gems that he has for them.</summary>
    const double RareChest = 100, ForChests = 0.75;
    /// <summary>The part of his elixir that fighters get; the other goes to who leads a workshop.</summary>
    const double ForFighters = 0.75;
    /// <summary>Until he has done all side quests.</summary>
    const double DaysOfQuests = 12;
    /// <summary>So long may nothing happen to his heroes.</summary>
    const double LongestWait = 2;
    /// <summary>Of so many players, this share may find nobody among their best five raised by the same two lands.</summary>
    const int Players = 400;
    const double MostStuck = 0.4;
    /// <summary>Within so many days the garden keeps its first promise.</summary>
    const double FirstFriend = 21;
    /// <summary>Days for each village, as "play" measures them.</summary>
    static readonly double[] Stay = [0.8, 3.7, 4.7, 7];
    /// <summary>The campaign begins soon after the second village.</summary>
    public static readonly double Opening = Stay[0] + 0.1;

    record Hero(int Id, Rarity Rarity)
    {
        public bool Known, Owned;
        public int Fragments = -1, Star, Level;
    }

    readonly Sheets _sheets;
    readonly Random _random;
    readonly Hero[] _heroes = [.. Roster.Fighters.Select(hero => new Hero(hero.Id, hero.Rarity))];
    readonly Dictionary<Rarity, (double New, int Patience)> _odds;
    readonly Dictionary<Rarity, int> _unlucky = [];
    readonly Dictionary<(Rarity, int), (int Elixir, int Fragments)> _stars;
    /// <summary>Fragments of friends of the garden, and the days on which there were enough for one.</summary>
    readonly Dictionary<int, int> _friends = [];
    readonly List<double> _awake = [];
    /// <summary>The fifth highest level after each land. Who has just come with more stars doesn't count before he is raised.</summary>
    readonly List<int> _levels = [];
    readonly List<double> _news = [];
    readonly Wardrobe _wardrobe = new();
    double _now, _elixir, _yellow, _gems;
    /// <summary>How many fights of the campaign he has won.</summary>
    int _won;
    /// <summary>Whether he wins the next one on a visit; without it he wins a land a week.</summary>
    readonly Func<Collection, bool>? _tries;

    public Collection(Sheets sheets, int seed, Func<Collection, bool>? tries = null)
    {
        (_sheets, _random, _tries) = (sheets, new Random(seed), tries);
        _odds = Of("RarityHero", "Rarity").Select(Enum.Parse<Rarity>).Zip(Of("RarityHero", "NewHeroChance").Select(double.Parse), Of("RarityHero", "GuaranteedNewHero").Select(int.Parse))
            .ToDictionary(row => row.First, row => (row.Second, row.Third));
        _stars = Of("HeroStarUpConsumption", "Event").Zip(Of("HeroStarUpConsumption", "Rarity"), Of("HeroStarUpConsumption", "Star"))
            .Zip(Of("HeroStarUpConsumption", "MaterialRequirement").Zip(Of("HeroStarUpConsumption", "FragmentRequirement")))
            .Where(row => row.First.First == "None")
            .ToDictionary(row => (Enum.Parse<Rarity>(row.First.Second), int.Parse(row.First.Third)), row => ((int)Text.Amount(row.Second.First).Amount, int.Parse(row.Second.Second)));
    }

    public static IEnumerable<string> Faults(List<Town> towns, Sheets sheets)
    {
        var players = Enumerable.Range(1, Players).Select(seed => new Collection(sheets, seed))
            .Select(player => (Wait: player.Play(towns), Levels: player._levels, Awake: player._awake)).OrderBy(player => player.Wait).ToList();
        var (wait, _, awake) = players[players.Count / 2];
        var levels = Land.All.Select((_, land) => players.Select(player => player.Levels[land]).Order().ElementAt(players.Count / 2));
        // One player's luck says nothing: he may stand still where all others rise.
        var stuck = Enumerable.Range(0, Land.All.Length - 2).Max(land => players.Count(player => player.Levels[land + 2] <= player.Levels[land])) / (double)players.Count;
        Console.WriteLine($"Heroes: {wait:0.0} days between two events at most, the weakest of the best five after each land at level {string.Join(", ", levels)}; {stuck:0%} stand still for two lands somewhere");
        Console.WriteLine($"Garden: friends can be called after {string.Join(", ", awake.Select(day => $"{day:0}"))} days");
        if (awake is not [<= FirstFriend, ..] || awake.Count < Roster.Gardeners.Length)
            yield return $"{awake.Count} friends of the garden can be called within {Months} days, the first after {awake.FirstOrDefault():0}";
        if (wait > LongestWait) yield return $"half of all players wait {wait:0.0} days and more for a new hero or star";
        if (stuck > MostStuck) yield return $"two lands raise nobody among the best five of {stuck:0%} of all players";
    }

    public double Now => _now;
    public int Won => _won;
    /// <summary>Elixir that lies there, for stars and for levels.</summary>
    public (double Stars, double Levels) Idle => (_elixir, _yellow);
    public IEnumerable<Raised> Owned => _heroes.Where(hero => hero.Owned).Select(hero => new Raised(hero.Id, hero.Level, hero.Star, _wardrobe.Worn));

    public double Play(List<Town> towns, int days = Months)
    {
        foreach (var (day, happens) in Days(towns, days).OrderBy(event_ => event_.Day).TakeWhile(event_ => event_.Day < days))
        {
            _now = day;
            happens();
            Spend();
            if (_now >= Opening + DaysForLand * (_levels.Count + 1)) _levels.Add(Sorted.Select(hero => hero.Level).OrderDescending().Take(Team).Last());
        }
        // With the campaign's last fight all that is known here has come: the days after it are no wait.
        _news.Add(Math.Min(days, Opening + DaysForLand * Land.All.Length));
        return _news.Zip(_news.Skip(1), (before, after) => after - before).Max();
    }

    void Spend()
    {
        for (; _gems >= RareChest; _gems -= RareChest) Open("Rare");
        GiveStars();
        GiveLevels();
    }

    IEnumerable<(double Day, Action Happens)> Days(List<Town> towns, int until)
    {
        var start = 0.0;
        foreach (var town in towns)
        {
            var (begin, days, missions) = (start, Stay[town.Plan.Id], town.Missions);
            for (var i = 0; i < missions.Count; i++)
                if (missions[i].Reward is var reward) yield return (begin + days * i / missions.Count, () => Take(reward));
            foreach (var site in town.Plan.Sites.Where(site => site.Hero >= 0))
                yield return (begin + days * town.Plan.Arrival(site) / town.Plan.Minutes.Length, () => _heroes[site.Hero].Known = true);
            start += days;
        }
        var quests = Of("SideQuestMission", "Reward").ToList();
        for (var i = 0; i < quests.Count; i++)
            if (quests[i] is var reward) yield return (Opening + DaysOfQuests * i / quests.Count, () => Take(reward.Split('|')));
        var fights = Of("BattleMap", "Reward").ToList();
        void Win() => Take(fights[_won++].Split('|'));
        if (_tries == null)
            for (var i = 0; i < fights.Count; i++) yield return (Opening + DaysForLand * (i + 1) / 20.0, Win);
        // Elixir gathers by itself, so many minutes until each visit.
        var idle = Of("BattleMap", "Idle").Select(double.Parse).ToList();
        for (var visit = 0; visit < until * Visits; visit++)
            yield return (Opening + visit / (double)Visits, () =>
            {
                // The shop gives two boxes a day for a scene; he takes one.
                if (visit % Visits == 0) _wardrobe.Open("Common", _random);
                _yellow += idle[Math.Min(_won, idle.Count - 1)] * IdleMinutes;
                for (Spend(); _tries != null && _won < fights.Count && _tries(this); Spend()) Win();
            });
    }

    void Take(IEnumerable<string> rewards)
    {
        foreach (var reward in rewards)
        {
            // A chest can name what it holds.
            if (reward.IndexOf('#') is var own and >= 0) Take(reward[(own + 1)..].Split('_'));
            else if (reward.Split(';') is ["Chest", var type, var count])
                for (var i = 0; i < int.Parse(count); i++) Open(type);
            else if (reward.Split(';') is ["GearBox", var box, _]) _wardrobe.Open(box, _random);
            else if (reward.Split(';') is ["Material", "RedStar", var amount]) _elixir += double.Parse(amount);
            else if (reward.Split(';') is ["Material", "Gem", var gems]) _gems += double.Parse(gems) * ForChests;
            else if (reward.Split(';') is ["Material", "YellowStar", var drops]) _yellow += double.Parse(drops);
            else if (reward.Split(';') is ["HeroFragment", var whose, var fragments, .. var heaps])
            {
                var heap = heaps is [var size] ? int.Parse(size) : 1;
                if (!int.TryParse(whose, out var id))
                    for (var i = 0; i < int.Parse(fragments); i += heap) Draw(Enum.Parse<Rarity>(whose), heap);
                else if (id < _heroes.Length) Win(_heroes[id], int.Parse(fragments));
                else if ((_friends[id] = _friends.GetValueOrDefault(id) + int.Parse(fragments)) is var had && had >= Garden.Fragments
                    && had - int.Parse(fragments) < Garden.Fragments) _awake.Add(_now);
            }
        }
    }

    void Open(string type)
    {
        var row = Of("ChestConfig", "Type").ToList().IndexOf(type);
        Take(Of("ChestConfig", "GuaranteedRewards").ElementAt(row).Split('|'));
        foreach (var possible in Of("ChestConfig", "PossibleRewards").ElementAt(row).Split('|'))
            if (possible.IndexOf(';') is var cut && _random.NextDouble() < double.Parse(possible[..cut])) Take([possible[(cut + 1)..]]);
    }

    /// <summary>Known faces and new ones by the odds of their rarity; long bad luck brings a new one.</summary>
    void Draw(Rarity rarity, int heap)
    {
        if (rarity == Rarity.Legend) return;
        var known = _heroes.Where(hero => hero.Known && hero.Rarity == rarity).ToList();
        var (strangers, friends) = (known.FindAll(hero => !hero.Owned), known.FindAll(hero => hero.Owned));
        var isNew = _random.NextDouble() <= _odds[rarity].New || _unlucky.GetValueOrDefault(rarity) >= _odds[rarity].Patience;
        var pool = isNew ? strangers : friends;
        if (pool.Count == 0) pool = known;
        if (pool.Count == 0) pool = [.. _heroes.Where(hero => hero.Known)];
        if (pool.Count == 0) return;
        var drawn = pool[_random.Next(pool.Count)];
        _unlucky[rarity] = !drawn.Owned ? 0 : strangers.Count > 0 ? _unlucky.GetValueOrDefault(rarity) + 1 : _unlucky.GetValueOrDefault(rarity);
        Win(drawn, heap);
    }

    void Win(Hero hero, int fragments)
    {
        if (!hero.Owned) _news.Add(_now);
        if (!hero.Known) hero.Star = Heroes.FirstStar(hero.Id, hero.Rarity);
        hero.Known = hero.Owned = true;
        hero.Fragments += fragments;
    }

    void GiveStars()
    {
        foreach (var hero in Sorted)
            while (_stars.TryGetValue((hero.Rarity, hero.Star), out var price) && hero.Star < Heroes.Stars - 1 && hero.Fragments >= price.Fragments && _elixir >= price.Elixir)
            {
                _elixir -= price.Elixir;
                hero.Fragments -= price.Fragments;
                hero.Star++;
                _news.Add(_now);
            }
    }

    /// <summary>Whom he has, the best first.</summary>
    Hero[] Sorted => [.. _heroes.Where(hero => hero.Owned).OrderByDescending(hero => hero.Star).ThenByDescending(hero => hero.Level).ThenByDescending(hero => hero.Rarity)];
    IEnumerable<Hero> Best => Sorted.Take(Team);

    /// <summary>
    /// Who makes the five strongest for his elixir is raised, as a defeat names him: somebody new at once as far as it goes, or he would sit beside
    /// those who have come long ago.
    /// </summary>
    void GiveLevels()
    {
        while (Raises().DefaultIfEmpty().MaxBy(static raise => raise.Gain / raise.Price) is { Hero: { } hero } best)
        {
            _yellow -= best.Price;
            hero.Level = best.Level;
        }
    }

    /// <summary>All that he can pay.</summary>
    IEnumerable<(Hero Hero, int Level, double Price, double Gain)> Raises()
    {
        static double Power(Hero hero, int level) => Journey.Power(new(hero.Id, level, hero.Star));
        Hero[] five = [.. _heroes.Where(static hero => hero.Owned).OrderByDescending(static hero => Power(hero, hero.Level)).Take(Team)];
        var weakest = five.Length < Team ? 0 : Power(five[^1], five[^1].Level);
        foreach (var hero in _heroes.Where(static hero => hero.Owned))
        {
            var (price, before) = (0.0, five.Contains(hero) ? Power(hero, hero.Level) : weakest);
            for (var level = hero.Level + 1; level < (hero.Star + 1) * Heroes.Levels / Heroes.Stars; level++)
            {
                if ((price += Heroes.Price(hero.Rarity, level - 1) / ForFighters) > _yellow) break;
                if (Power(hero, level) > before) yield return (hero, level, price, Power(hero, level) - before);
            }
        }
    }

    IEnumerable<string> Of(string table, string column) => _sheets.Column(table, column);
}
