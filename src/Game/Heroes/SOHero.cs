namespace Brindlemoor.Game;

/// <summary>All heroes of the running scene by their id, and which of them the player has met and won.</summary>
public sealed class SOHero : SODictionary<int, Hero>
{
    readonly List<int> _collected = [], _toBeCollected = [], _notUnlocked = [];

    public IReadOnlyList<int> CollectedHeroes => _collected;
    /// <summary>Met, but not won yet.</summary>
    public IReadOnlyList<int> ToBeCollectedHeroes => _toBeCollected;
    public IReadOnlyList<int> NotUnlockedHeroes => _notUnlocked;

    public override void Clear()
    {
        base.Clear();
        _collected.Clear();
        _toBeCollected.Clear();
        _notUnlocked.Clear();
    }

    public override void Add(int id, Hero hero)
    {
        base.Add(id, hero);
        var list = hero.HeroSave is { IsUnlocked: true } save ? save.IsCollected ? _collected : _toBeCollected : _notUnlocked;
        list.Add(id);
    }

    public void AddHeroCollected(int id)
    {
        if (!_toBeCollected.Remove(id)) _notUnlocked.Remove(id);
        if (!_collected.Contains(id)) _collected.Add(id);
    }

    public void AddHeroToBeCollected(int id)
    {
        _notUnlocked.Remove(id);
        if (!_toBeCollected.Contains(id)) _toBeCollected.Add(id);
    }

    /// <summary>The list in which a hero is.</summary>
    public IReadOnlyList<int> GetCollectHero(int id, out bool isCollected)
    {
        isCollected = _collected.Contains(id);
        if (isCollected) return _collected;
        return _toBeCollected.Contains(id) ? _toBeCollected : _notUnlocked;
    }
}

/// <summary>Makes the heroes of the village that the scene shows.</summary>
public abstract class SOHeroSystem : SOEntity
{
    static readonly RunStatic<SOHeroSystem?> Current = new();

    SOHero _data = null!;

    /// <summary>For those who know no scene.</summary>
    public static SOHeroSystem? Instance => Current.Value;

    public SOHero Data => _data;

    protected abstract OrderedDictionary<int, HeroEntity> GetHeroEntities();
    protected abstract Dictionary<int, HeroSave> GetHeroSaves();

    public override void Init()
    {
        base.Init();
        Current.Value = this;
        _data.Clear();
        var saves = GetHeroSaves();
        foreach (var (id, row) in GetHeroEntities()) _data.Add(id, new Hero(row, saves[id]));
    }
}

/// <summary>Heroes of the main village.</summary>
public sealed class SOHeroSystemNormal : SOHeroSystem
{
    protected override OrderedDictionary<int, HeroEntity> GetHeroEntities() => DataManager.Base.Hero.Data[RemoteEventType.None];
    protected override Dictionary<int, HeroSave> GetHeroSaves() => DataManager.Save.HeroNormal.Dictionary;
}

/// <summary>Heroes of the running event's side village.</summary>
public sealed class SOHeroSystemUniverse : SOHeroSystem
{
    protected override OrderedDictionary<int, HeroEntity> GetHeroEntities() => DataManager.Base.Hero.Data[DataManager.Live.Local.Event];
    protected override Dictionary<int, HeroSave> GetHeroSaves() => DataManager.Save.HeroUniverse.Dictionary;
}

/// <summary>Groups what heroes need in a scene.</summary>
public sealed class SOHeroManager : SOManager;
