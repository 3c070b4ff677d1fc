namespace Brindlemoor.Game;

/// <summary>Lets the player meet a hero.</summary>
public abstract class SOUnlockHero : SOEntity
{
    protected SOHero _data = null!;
    Event<int> _evtUnlockHero = null!;

    /// <summary>A hero who is known already stays as he is.</summary>
    public void Unlock(int heroId)
    {
        if (_data.Get(heroId) is not { HeroSave: { IsUnlocked: false } save } hero) return;
        save.Unlock();
        save.Star = hero.HeroEntity!.StartStar;
        hero.HeroData.UpdateStat();
        OnUnlock(hero);
    }

    protected virtual void OnUnlock(Hero hero)
    {
        var id = hero.HeroEntity!.Id;
        if (hero.HeroSave!.IsCollected) _data.AddHeroCollected(id);
        else _data.AddHeroToBeCollected(id);
        _evtUnlockHero.Raise(id);
    }
}

/// <summary>The same in the main village.</summary>
public sealed class SOUnlockHeroNormal : SOUnlockHero
{
    protected override void OnUnlock(Hero hero)
    {
        DataManager.Save.HeroNormal.Save();
        base.OnUnlock(hero);
    }
}

/// <summary>The same in a side village, where the first meeting brings a fragment.</summary>
public sealed class SOUnlockHeroUniverse : SOUnlockHero
{
    protected override void OnUnlock(Hero hero)
    {
        hero.HeroSave!.Collect(1);
        DataManager.Save.HeroUniverse.Save();
        base.OnUnlock(hero);
    }
}
