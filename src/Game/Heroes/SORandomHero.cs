namespace Brindlemoor.Game;

/// <summary>
/// Draws heroes of the main village for fragments of "anyone of that rarity". Whoever draws known faces for too long meets a
/// new one.
/// </summary>
public sealed class SORandomHero : SOEntity
{
    /// <summary>Who steps in when nobody else can: he is in the village from the first map on.</summary>
    const int Always = 8;

    static readonly RunStatic<SORandomHero?> Current = new();

    SOHero _data = null!;
    [Authored] SOHero _heroes = null!;

    /// <summary>For those who know no scene.</summary>
    public static SORandomHero? Instance => Current.Value;

    /// <summary>Drawn as new in this scene; they count until they are won.</summary>
    public List<Hero> CacheHero { get; } = [];
    [Authored] SOGetHero _getter = null!;

    public bool IsCached(int heroId) => CacheHero.Exists(hero => hero.HeroData.HeroId == heroId);

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        _heroes = DataManager.Live.Local.Mode == GameMode.Normal ? _data : MainVillage();
        _getter = new SOGetHero(_heroes);
        ClearHeroCache();
    }

    public override void Exit()
    {
        ClearHeroCache();
        base.Exit();
    }

    public void ClearHeroCache() => CacheHero.Clear();

    public bool CheckGuaranteeNewHero(Rarity rarity) =>
        DataManager.Save.HeroNormal.HeroFragmentGuaranteeCounter[rarity] >= DataManager.Base.RarityHero.Dictionary[rarity].GuaranteedNewHero;

    /// <summary>Draws one whom the player has, or a new one. Long bad luck turns the first into the second.</summary>
    public Hero GetRandomHero(Rarity rarity, bool isIncludeLocked, bool isOwned)
    {
        CacheHero.RemoveAll(hero => hero.HeroSave!.IsCollected);
        isOwned = isOwned && !CheckGuaranteeNewHero(rarity);
        var pool = _getter.GetHeroes(rarity, isIncludeLocked, isOwned);
        if (isOwned) pool.AddRange(CacheHero.Where(hero => hero.HeroEntity!.Rarity == rarity && !pool.Contains(hero)).ToArray());
        else pool.RemoveAll(CacheHero.Contains);
        var drawn = pool.Random() ?? GetRandomHero(rarity, isIncludeLocked) ?? _heroes.Get(Always)!;
        Count(drawn);
        return drawn;
    }

    public Hero? GetRandomHero(Rarity rarity, bool isIncludeLocked) =>
        _getter.GetHeroes(rarity, isIncludeLocked).Random()
        ?? _getter.GetHeroes(isIncludeLocked).FindAll(hero => hero.HeroEntity!.Rarity <= rarity).Random()
        ?? GetRandomHero(isIncludeLocked);

    /// <summary>Friends of the garden are known from the start, but come by odds of their own.</summary>
    public Hero? GetRandomHero(bool isIncludeLocked) => _getter.GetHeroes(isIncludeLocked).FindAll(hero => hero.HeroEntity!.Job != Job.Garden).Random();

    public Hero? GetRandomCollectedHero(Rarity rarity) =>
        _getter.GetCollectedHeroes(rarity).Random()
        ?? _getter.GetCollectedHeroes().FindAll(hero => hero.HeroEntity!.Rarity <= rarity).Random()
        ?? GetRandomCollectedHero();

    public Hero? GetRandomCollectedHero() => _getter.GetCollectedHeroes().Random();

    /// <summary>A new hero ends the wait. Everybody else prolongs it, as long as there are new ones to wait for.</summary>
    void Count(Hero drawn)
    {
        var rarity = drawn.HeroEntity!.Rarity;
        var save = DataManager.Save.HeroNormal;
        if (!drawn.HeroSave!.IsCollected && !CacheHero.Contains(drawn))
        {
            CacheHero.Add(drawn);
            save.SetHeroGuaranteeCounter(rarity, 0);
        }
        else if (_getter.GetHeroes(rarity, isIncludeLocked: false, isOwned: false).Exists(hero => !CacheHero.Contains(hero)))
            save.SetHeroGuaranteeCounter(rarity, save.HeroFragmentGuaranteeCounter[rarity] + 1);
    }

    /// <summary>The side village has other heroes in the scene's registry.</summary>
    static SOHero MainVillage()
    {
        var heroes = new SOHero();
        foreach (var (id, row) in DataManager.Base.Hero.Data[RemoteEventType.None])
            heroes.Add(id, new Hero(row, DataManager.Save.HeroNormal.Dictionary[id]));
        return heroes;
    }
}

/// <summary>Questions about groups of heroes. Every answer is a new list in the order of the heroes' table.</summary>
public sealed class SOGetHero : Asset
{
    readonly SOHero _data = null!;

    public SOGetHero() { }
    internal SOGetHero(SOHero data) => _data = data;

    public List<Hero> GetHeroes(IEnumerable<int> ids) => [.. ids.Select(id => _data.Get(id)!)];

    /// <summary>Those who work in buildings.</summary>
    public List<Hero> GetHeroesNormal(IEnumerable<int> ids) => GetHeroes(ids).FindAll(hero => hero.HeroEntity!.Job is not (Job.Garden or Job.Fighting));
    public List<Hero> GetHeroesByJob(IEnumerable<int> ids, Job job) => GetHeroes(ids).FindAll(hero => hero.HeroEntity!.Job == job);

    public List<Hero> GetCollectedHeroes() => _data.Values.FindAll(hero => hero.HeroSave!.IsCollected);
    public List<Hero> GetCollectedHeroes(Rarity rarity) => GetCollectedHeroes().FindAll(hero => hero.HeroEntity!.Rarity == rarity);

    public List<Hero> GetHeroes(bool isIncludeLocked) => _data.Values.FindAll(hero => isIncludeLocked || hero.HeroSave!.IsUnlocked);
    public List<Hero> GetHeroes(Rarity rarity, bool isIncludeLocked) => GetHeroes(isIncludeLocked).FindAll(hero => hero.HeroEntity!.Rarity == rarity);
    public List<Hero> GetHeroes(Rarity rarity, bool isIncludeLocked, bool isOwned) =>
        GetHeroes(rarity, isIncludeLocked).FindAll(hero => hero.HeroSave!.IsCollected == isOwned);
}
