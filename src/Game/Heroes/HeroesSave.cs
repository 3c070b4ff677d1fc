/// <summary>How far each hero is.</summary>
public abstract class HeroesSave : BaseDataSave
{
    public Dictionary<int, HeroSave> Dictionary = [];
    /// <summary>Heroes whom no table knows. Their fragments stay theirs, should they come back.</summary>
    public Dictionary<int, HeroSave> Unknown = [];

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
        Unknown ??= [];
        Sort(Dictionary, Unknown, hero => !IsKnown(hero), "[HeroesSave] Fix: Nobody knows hero {0}: he is set aside.");
        Sort(Unknown, Dictionary, IsKnown, "[HeroesSave] Fix: Hero {0} is back.");
        foreach (var hero in Dictionary.Values)
            if (hero.Fix()) Dirty();
        FillEmptySaveSlot();
    }

    public override void Clear()
    {
        base.Clear();
        Dictionary.Clear();
    }

    public bool TryGetHeroSave(int heroId, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out HeroSave? save) => Dictionary.TryGetValue(heroId, out save);
    public int GetNumberHeroAtLevel(int level) => Dictionary.Values.Count(h => h.Level >= level);
    public int GetNumberHeroCollection() => Dictionary.Values.Count(h => h.IsUnlocked && h.IsCollected);

    public void CheckHero() => FillEmptySaveSlot();

    /// <summary>Whose heroes are kept here.</summary>
    protected abstract RemoteEventType Theme { get; }

    /// <summary>A record for every hero of the table.</summary>
    void FillEmptySaveSlot()
    {
        foreach (var row in DataManager.Base.Hero.Data.GetValueOrDefault(Theme)?.Values ?? Enumerable.Empty<HeroEntity>())
            if (Dictionary.TryAdd(row.Id, Create(row))) Dirty();
    }

    protected virtual HeroSave Create(HeroEntity row) => new(row.Id);

    void Sort(Dictionary<int, HeroSave> from, Dictionary<int, HeroSave> to, Predicate<int> moves, string message)
    {
        foreach (var (id, hero) in from.Where(entry => moves(entry.Key)).ToArray())
        {
            from.Remove(id);
            to.TryAdd(id, hero);
            Dirty();
            Log.Warning(string.Format(message, id));
        }
    }

    static bool IsKnown(int id) => DataManager.Base.Hero.Data.Values.Any(heroes => heroes.ContainsKey(id));
}

/// <summary>Heroes of the main village.</summary>
public sealed class HeroesNormalSave : HeroesSave, IChangeMap
{
    const int FirstHero = 2;

    /// <summary>Draws since the last hero of each rarity.</summary>
    public Dictionary<Rarity, int> HeroFragmentGuaranteeCounter = [];

    /// <summary>Whoever joined without having been presented.</summary>
    public IEnumerable<int> Unseen => Dictionary.Values.Where(static hero => hero is { IsAwaited: true, IsCollected: true }).Select(static hero => hero.Id);

    public override void Fix()
    {
        base.Fix();
        HeroFragmentGuaranteeCounter ??= [];
        foreach (var rarity in DataManager.Base.RarityHero.Dictionary.Keys)
            if (HeroFragmentGuaranteeCounter.TryAdd(rarity, 0)) Dirty();
        // Heroes were owned from their first fragment on before they could be crafted.
        FixVersion(2, () =>
        {
            foreach (var hero in Dictionary.Values.Where(h => h.Fragment >= 0 && h.Id <= 99)) hero.IsCollected = true;
        });
    }

    protected override RemoteEventType Theme => RemoteEventType.None;

    /// <summary>Heroes of the garden are there from the start.</summary>
    protected override HeroSave Create(HeroEntity row) => row.Job == Job.Garden ? new HeroSave(row.Id) { IsUnlocked = true, Fragment = 0 } : base.Create(row);

    public void SetHeroGuaranteeCounter(Rarity rarity, int value)
    {
        HeroFragmentGuaranteeCounter[rarity] = value;
        Dirty();
    }

    public void CraftHero(int id)
    {
        Dictionary[id].CraftHero();
        Dirty();
    }

    /// <summary>Whoever left the first map without the first hero gets her now.</summary>
    public void ChangeMap(int from, int to)
    {
        if (!DataManager.Save.Tutorial.Has(Lesson.WimsPlace)) return;
        var hero = Dictionary[FirstHero];
        if (!hero.IsCollected) hero.Collect(1);
        if (!hero.IsUnlocked) hero.Unlock();
    }
}

/// <summary>Heroes of the side village.</summary>
public sealed class HeroesUniverseSave : HeroesSave, IUniverse, IFixUniverse
{
    public override void Fix()
    {
        base.Fix();
        FixVersion(1, () =>
        {
            foreach (var hero in Dictionary.Values.Where(h => h.Fragment >= 0)) hero.IsCollected = true;
        });
    }

    protected override RemoteEventType Theme => DataManager.Live.Local.Event;

    public void UniverseClear() => Clear();
}
