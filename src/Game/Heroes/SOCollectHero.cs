namespace Brindlemoor.Game;

/// <summary>
/// Gives the player fragments of heroes of the main village. He can be in a side village meanwhile, whose heroes have the
/// same ids, so this works on the saved records and not on the heroes of the scene.
/// </summary>
public abstract class SOCollectHero : SOEntity
{
    static readonly RunStatic<SOCollectHero?> Current = new();

    SORandomHero _random = null!;

    /// <summary>For those who know no scene.</summary>
    public static SOCollectHero? Instance => Current.Value;

    public override void Init()
    {
        base.Init();
        Current.Value = this;
    }

    public void Collect(int heroId, int frag)
    {
        var save = DataManager.Save.HeroNormal.Dictionary[heroId];
        if (!save.IsUnlocked) HandleCollectNotUnlockedHero(heroId);
        ReCheckGuaranteeCounter(heroId);
        var wasCollected = save.IsCollected;
        save.Collect(frag);
        if (save.IsCollected && !wasCollected) OnHeroCollected(heroId);
        OnHeroFragmentCollected(heroId, frag);
    }

    public void Collect(int heroId, int frag, Location location, string source)
    {
        Collect(heroId, frag);
        Report(LootType.HeroFragment, DataManager.Save.HeroNormal.Dictionary[heroId], frag, location, source);
        var rarity = DataManager.Save.HeroNormal.Dictionary[heroId].Rarity;
        if (DataManager.Base.RarityHero.Dictionary.TryGetValue(rarity, out var worth)) DataManager.Save.Cloud.Trigger(worth.BuyWithGems);
    }

    public abstract void HandleCollectNotUnlockedHero(int heroId);

    /// <summary>A hero who comes without having been drawn as new ends the wait for a new one too.</summary>
    public void ReCheckGuaranteeCounter(int heroId)
    {
        var save = DataManager.Save.HeroNormal.Dictionary[heroId];
        if (!save.IsCollected && !_random.IsCached(heroId)) DataManager.Save.HeroNormal.SetHeroGuaranteeCounter(save.Rarity, 0);
    }

    protected virtual void OnHeroCollected(int heroId)
    {
        DataManager.Save.Setting.UnlockHeroAvatar(heroId);
        Goals.Done(RequireType.NewHero);
    }

    protected virtual void OnHeroFragmentCollected(int heroId, int frag) { }

    protected static void Report(LootType type, HeroSave hero, int frag, Location location, string source) =>
        ResourceReport.OnEarn.Value?.Invoke(new ResourceEntry(type, frag, hero.Fragment, location, source, Localisation.Get($"Hero_Name/{hero.Id}"), $"{hero.Id}"));
}

/// <summary>The same while the player is in the main village, which hears of it.</summary>
public sealed class SOCollectHeroNormal : SOCollectHero
{
    SOHero _data = null!;
    SOUnlockHeroNormal _unlockHeroNormal = null!;
    Event<int> _evtCollectHero = null!;
    Event<Vector2> _evtCollectHeroFragment = null!;

    public override void HandleCollectNotUnlockedHero(int heroId) => _unlockHeroNormal.Unlock(heroId);

    protected override void OnHeroCollected(int heroId)
    {
        _data.AddHeroCollected(heroId);
        base.OnHeroCollected(heroId);
        _evtCollectHero.Raise(heroId);
    }

    protected override void OnHeroFragmentCollected(int heroId, int frag) => _evtCollectHeroFragment.Raise(new Vector2(heroId, frag));
}

/// <summary>The same while the player is in a side village; it also gives fragments of the heroes there.</summary>
public sealed class SOCollectHeroUniverse : SOCollectHero
{
    SOHero _data = null!;
    SOUnlockHeroUniverse _unlockHeroUniverse = null!;

    public override void HandleCollectNotUnlockedHero(int heroId)
    {
        var save = DataManager.Save.HeroNormal.Dictionary[heroId];
        save.Unlock();
        save.Star = save.Entity.StartStar;
    }

    public void CollectUniverse(int heroId, int frag, Location location, string source)
    {
        CollectAutoHero(heroId, frag);
        Report(LootType.AutoHeroFragment, _data.Get(heroId)!.HeroSave!, frag, location, source);
    }

    /// <summary>What comes with a hero whom the player hasn't met brings him, and no more.</summary>
    public void CollectAutoHero(int heroId, int frag)
    {
        var save = _data.Get(heroId)!.HeroSave!;
        if (!save.IsUnlocked)
        {
            HandleCollectNotUnlockedAutoHero(heroId);
            return;
        }
        if (frag <= 0) return;
        save.Collect(frag);
        if (save.IsCollected) _data.AddHeroCollected(heroId);
    }

    public void HandleCollectNotUnlockedAutoHero(int heroId) => _unlockHeroUniverse.Unlock(heroId);
}
