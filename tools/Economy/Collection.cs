using Brindlemoor.Game;

namespace Brindlemoor.Economy;

/// <summary>
/// The first two months of a player with three short visits a day: whom he meets, and which stars he can give. He opens every
/// chest, fights a land a week and buys nothing.
/// </summary>
sealed class Collection
{
    const int Months = 60, DaysForLand = 7;
    /// <summary>So long may nothing happen to his heroes.</summary>
    const double LongestWait = 2;
    /// <summary>Days for each village, as "play" measures them.</summary>
    static readonly double[] Stay = [2.3, 4.3, 7, 14];

    record Hero(int Id, Rarity Rarity)
    {
        public bool Known, Owned;
        public int Fragments = -1, Star;
    }

    readonly Sheets _sheets;
    readonly Random _random;
    readonly Hero[] _heroes = [.. Roster.Fighters.Select(hero => new Hero(hero.Id, hero.Rarity))];
    readonly Dictionary<Rarity, (double New, int Patience)> _odds;
    readonly Dictionary<Rarity, int> _unlucky = [];
    readonly Dictionary<(Rarity, int), (int Elixir, int Fragments)> _stars;
    readonly List<double> _news = [];
    double _now, _elixir;

    Collection(Sheets sheets, int seed)
    {
        (_sheets, _random) = (sheets, new Random(seed));
        _odds = Of("RarityHero", "Rarity").Select(Enum.Parse<Rarity>).Zip(Of("RarityHero", "NewHeroChance").Select(double.Parse), Of("RarityHero", "GuaranteedNewHero").Select(int.Parse))
            .ToDictionary(row => row.First, row => (row.Second, row.Third));
        _stars = Of("HeroStarUpConsumption", "Event").Zip(Of("HeroStarUpConsumption", "Rarity"), Of("HeroStarUpConsumption", "Star"))
            .Zip(Of("HeroStarUpConsumption", "MaterialRequirement").Zip(Of("HeroStarUpConsumption", "FragmentRequirement")))
            .Where(row => row.First.First == "None")
            .ToDictionary(row => (Enum.Parse<Rarity>(row.First.Second), int.Parse(row.First.Third)), row => ((int)Text.Amount(row.Second.First).Amount, int.Parse(row.Second.Second)));
    }

    /// <summary>The longest waits of some players, sorted, from the day on which the first hero comes.</summary>
    public static List<double> Waits(List<Town> towns, Sheets sheets) => [.. Enumerable.Range(1, 40).Select(seed => new Collection(sheets, seed).Play(towns)).Order()];

    public static IEnumerable<string> Faults(List<Town> towns, Sheets sheets)
    {
        var waits = Waits(towns, sheets);
        if (waits[waits.Count / 2] > LongestWait) yield return $"half of all players wait {waits[waits.Count / 2]:0.0} days and more for a new hero or star";
    }

    double Play(List<Town> towns)
    {
        foreach (var (day, happens) in Days(towns).OrderBy(event_ => event_.Day).TakeWhile(event_ => event_.Day < Months))
        {
            _now = day;
            happens();
            GiveStars();
        }
        _news.Add(Months);
        return _news.Zip(_news.Skip(1), (before, after) => after - before).Max();
    }

    IEnumerable<(double Day, Action Happens)> Days(List<Town> towns)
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
        var fights = Of("BattleMap", "Reward").ToList();
        for (var i = 0; i < fights.Count; i++)
            if (fights[i].Split('|') is var reward) yield return (Stay[0] + 1 + DaysForLand * (i + 1) / 20.0, () => Take(reward));
    }

    void Take(IEnumerable<string> rewards)
    {
        foreach (var reward in rewards)
        {
            // A chest can name what it holds.
            if (reward.IndexOf('#') is var own and >= 0) Take(reward[(own + 1)..].Split('_'));
            else if (reward.Split(';') is ["Chest", var type, var count])
                for (var i = 0; i < int.Parse(count); i++) Open(type);
            else if (reward.Split(';') is ["Material", "RedStar", var amount]) _elixir += double.Parse(amount);
            else if (reward.Split(';') is ["HeroFragment", var whose, var fragments])
            {
                if (int.TryParse(whose, out var id)) Win(_heroes[id], int.Parse(fragments));
                else
                    for (var i = 0; i < int.Parse(fragments); i++) Draw(Enum.Parse<Rarity>(whose));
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
    void Draw(Rarity rarity)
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
        Win(drawn, 1);
    }

    void Win(Hero hero, int fragments)
    {
        if (!hero.Owned) _news.Add(_now);
        hero.Known = hero.Owned = true;
        hero.Fragments += fragments;
    }

    void GiveStars()
    {
        foreach (var hero in _heroes.Where(hero => hero.Owned))
            while (_stars.TryGetValue((hero.Rarity, hero.Star), out var price) && hero.Star < Heroes.Stars - 1 && hero.Fragments >= price.Fragments && _elixir >= price.Elixir)
            {
                _elixir -= price.Elixir;
                hero.Fragments -= price.Fragments;
                hero.Star++;
                _news.Add(_now);
            }
    }

    IEnumerable<string> Of(string table, string column) => _sheets.Column(table, column);
}
