namespace Brindlemoor.Game;

/// <summary>Looks before and after every reward that is shown, to tell what has become new.</summary>
public abstract class SOLootNews : SOEntity
{
    Event<EventLootData> _evtBeforeLoot = null!, _evtAfterLoot = null!;

    public override void Enter()
    {
        base.Enter();
        Hear(_evtBeforeLoot, OnBefore);
        Hear(_evtAfterLoot, OnAfter);
    }

    protected abstract void OnBefore();
    protected abstract void OnAfter();

    /// <summary>Above what flies to its counter, and above the list.</summary>
    protected static void Present<V>(object news) where V : UIView => GameScene.Instance?.Show<V>(news)?.SetSorting(UILootEffect.Order + 1);
}

/// <summary>Tells of heroes who joined.</summary>
public sealed class SOLootNewHero : SOLootNews
{
    Event _evtNewHero = null!;
    readonly Dictionary<int, double> _cache = [];
    bool _isNew;

    /// <summary>Fragments of each hero before the reward; below 0 nobody had seen the hero.</summary>
    public IReadOnlyDictionary<int, double> Cache => _cache;

    static HeroesNormalSave Heroes => DataManager.Save.HeroNormal;

    /// <summary>Somebody has shown these fragments already.</summary>
    public void Confirm(int heroId, double amount)
    {
        var before = _cache.GetValueOrDefault(heroId);
        if (before < 0) _isNew = true;
        _cache[heroId] = before + amount;
    }

    protected override void OnBefore()
    {
        _isNew = false;
        _cache.Clear();
        foreach (var (id, hero) in Heroes.Dictionary) _cache[id] = hero.Fragment;
    }

    protected override void OnAfter()
    {
        if (GameScene.Instance is { } scene && scene.IsShow<UINewHero>()) return;
        List<int> heroes = [.. Heroes.Dictionary.Where(hero => hero.Value.IsCollected && _cache.GetValueOrDefault(hero.Key) < 0).Select(hero => hero.Key)];
        if (heroes.Count > 0)
        {
            _isNew = true;
            Present<UINewHero>(heroes);
        }
        if (_isNew) _evtNewHero.Raise();
    }
}

/// <summary>Tells of new outfits of heroes.</summary>
public sealed class SOLootNewSkinHero : SOLootNews
{
    readonly Dictionary<int, List<int>> _cache = [], _exchange = [];

    /// <summary>Outfits of each hero before the reward, and those that were shown since.</summary>
    public IReadOnlyDictionary<int, List<int>> Cache => _cache;
    /// <summary>Outfits of each hero before the reward: another one of these became gems.</summary>
    public IReadOnlyDictionary<int, List<int>> Exchange => _exchange;

    static SkinHeroSave Skins => DataManager.Save.SkinHero;

    public void Confirm(int heroId, int skinId)
    {
        if (!_cache.TryGetValue(heroId, out var skins)) _cache[heroId] = skins = [];
        if (!skins.Contains(skinId)) skins.Add(skinId);
    }

    protected override void OnBefore()
    {
        _cache.Clear();
        _exchange.Clear();
        foreach (var (id, hero) in Skins.ListSkinHeros) (_cache[id], _exchange[id]) = ([.. hero.ListSkinOwned], [.. hero.ListSkinOwned]);
    }

    protected override void OnAfter()
    {
        if (GameScene.Instance is not { } scene || scene.IsShow<UINewSkinHero>()) return;
        List<SkinHeroData> skins = [.. from hero in Skins.ListSkinHeros
                                       from skin in hero.Value.ListSkinOwned.Except(_cache.GetValueOrDefault(hero.Key) ?? [])
                                       select new SkinHeroData { HeroId = hero.Key, SkinId = skin }];
        if (skins.Count > 0) Present<UINewSkinHero>(skins);
    }
}

/// <summary>Tells of new outfits for villagers.</summary>
public sealed class SOLootNewSkinVillager : SOLootNews
{
    readonly List<int> _cache = [], _exchange = [];

    public IReadOnlyList<int> Cache => _cache;
    public IReadOnlyList<int> Exchange => _exchange;

    static IEnumerable<int> Skins => DataManager.Save.SkinVillager.ListSkin.Keys;

    public void Confirm(int skinId)
    {
        if (!_cache.Contains(skinId)) _cache.Add(skinId);
    }

    protected override void OnBefore()
    {
        _cache.Clear();
        _cache.AddRange(Skins);
        _exchange.Clear();
        _exchange.AddRange(_cache);
    }

    protected override void OnAfter()
    {
        if (GameScene.Instance is not { } scene || scene.IsShow<UINewSkinVillager>()) return;
        List<SkinVillagerData> skins = [.. Skins.Except(_cache).Select(skin => new SkinVillagerData { SkinId = skin })];
        if (skins.Count > 0) Present<UINewSkinVillager>(skins);
    }
}
