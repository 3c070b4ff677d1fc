namespace Brindlemoor.Game;

/// <summary>The friends who live in the garden.</summary>
public sealed class SOGardenHeroCollect : SOEntity
{
    readonly OrderedDictionary<int, Hero> _heroes = [];
    SOHero _soHero = null!;

    /// <summary>All of them, also those whom the player hasn't won.</summary>
    public IReadOnlyDictionary<int, Hero> Heroes => _heroes;

    public override void Init()
    {
        base.Init();
        _heroes.Clear();
        foreach (var row in DataManager.Base.Hero.Data[RemoteEventType.None].Values)
            if (row.Job == Job.Garden && _soHero.Get(row.Id) is { } hero) _heroes.Add(row.Id, hero);
    }

    /// <summary>Who takes care of a stat.</summary>
    public Hero? GetHero(StatType stat) =>
        _heroes.Values.FirstOrDefault(hero => hero.HeroEntity!.Skill.Type == stat || hero.HeroEntity.PassiveSkill.Type == stat);
}

/// <summary>What the friends in the garden do for the whole village. Half the game asks, so the answers are kept.</summary>
public sealed class SOGardenStat : SOEntity
{
    readonly Dictionary<StatType, double> _stats = [];
    SOGardenHeroCollect _soGardenHeroCollect = null!;
    Event<int> _evtLevelUpHero = null!, _evtCollectHero = null!, _evtStarUpHero = null!;
    Event<StatData> _evtChangeStatGarden = null!;

    public override void Init()
    {
        base.Init();
        _stats.Clear();
        CalculatorBonus();
        Hear(_evtLevelUpHero, OnChangeHero);
        Hear(_evtCollectHero, OnChangeHero);
        Hear(_evtStarUpHero, OnChangeHero);
    }

    /// <summary>A factor, 1 while nobody helps. For the few stats that begin with nothing it is an amount.</summary>
    public double GetStatValue(StatType type) => _stats.TryGetValue(type, out var value) ? value : Constant.GetDefault(type) / 100;

    /// <summary>The share of a day's work that people do at night.</summary>
    public double NightProfit => GetStatValue(StatType.ProfitOt) * DataManager.Live.Config.Ot_ProfitWorker;

    /// <summary>Counts anew and tells of each stat that has changed.</summary>
    public void CalculatorBonus()
    {
        foreach (var type in CoveredStats())
        {
            var stat = GetHeroBonus(type);
            if (_stats.TryGetValue(type, out var known) && known == stat.Value) continue;
            _stats[type] = stat.Value;
            _evtChangeStatGarden.Raise(stat);
        }
    }

    public StatData GetHeroBonus(StatType type)
    {
        var start = Constant.GetDefault(type) / 100;
        return new StatData(type, start + _soGardenHeroCollect.Heroes.Values.Where(hero => !IsStillClosed(hero, type)).Sum(hero => hero.GetStatHero(type) / 100 - start));
    }

    /// <summary>Another friend may give the same already.</summary>
    static bool IsStillClosed(Hero hero, StatType type) => hero.HeroEntity!.PassiveSkill.Type == type && !HasSecondGift(hero);

    static bool HasSecondGift(Hero hero) => hero.HeroSave!.Level >= hero.HeroEntity!.RequirePassive;

    List<StatType> CoveredStats()
    {
        var covered = new List<StatType>();
        foreach (var hero in _soGardenHeroCollect.Heroes.Values)
        {
            var row = hero.HeroEntity!;
            if (!covered.Contains(row.Skill.Type)) covered.Add(row.Skill.Type);
            if (HasSecondGift(hero) && !covered.Contains(row.PassiveSkill.Type)) covered.Add(row.PassiveSkill.Type);
        }
        return covered;
    }

    void OnChangeHero(int heroId)
    {
        if (_soGardenHeroCollect.Heroes.ContainsKey(heroId)) CalculatorBonus();
    }
}

/// <summary>Groups what is about the garden.</summary>
public sealed class SOGardenManager : SOManager;
