namespace Brindlemoor.Game;

/// <summary>Raises heroes by a level.</summary>
public abstract class SOLevelUpHero : SOEntity
{
    /// <summary>Why not, where there is nothing to tell the player: he sees the price in red.</summary>
    internal const string TooDear = "none";

    protected SOHero _data = null!;
    Event<int> _evtLevelUpHero = null!;

    /// <summary>What keeps the hero from the next level; empty when nothing does.</summary>
    public abstract string CanLevelUp(int heroId);

    public abstract void LevelUp(int heroId);

    /// <summary>Writes what a row of levels has changed.</summary>
    public abstract void SaveLevelUp();

    protected static string Source(int level) => $"{DataManager.Live.Local.Location}{level}";

    protected void Announce(Hero hero)
    {
        hero.HeroData.CurrentLevel = hero.HeroSave!.Level;
        hero.HeroData.UpdateStat();
        _evtLevelUpHero.Raise(hero.HeroData.HeroId);
    }
}

/// <summary>Levels in the main village are paid with elixir, and each star opens some more.</summary>
public sealed class SOLevelUpHeroNormal : SOLevelUpHero
{
    public override string CanLevelUp(int heroId)
    {
        var hero = _data.Get(heroId)!;
        var save = hero.HeroSave!;
        if (save.IsReachedLevelCapacity) return Localisation.Get(save.IsReachedStarCapacity ? "MaxUpgradeNotifi" : "StarUpRequired");
        return hero.GetLevelUpMatsReq().IsEnough() ? "" : TooDear;
    }

    public override void LevelUp(int heroId)
    {
        var hero = _data.Get(heroId)!;
        var price = hero.GetLevelUpMatsReq();
        if (hero.HeroSave!.IsReachedLevelCapacity || !price.IsEnough()) return;
        var save = DataManager.Save;
        hero.HeroSave.LevelUp();
        save.MaterialInventory.Subtract(Location.UpgradeHero, Source(hero.HeroSave.Level), price);
        this.PostEvent(EventID.StackMission, new MissionStackEventData(MissionStackType.UpgradeLevelHero, 1));
        save.Arena.DirtyFormation();
        Announce(hero);
    }

    public override void SaveLevelUp()
    {
        DataManager.Save.HeroNormal.Save();
        DataManager.Save.MaterialInventory.Save();
    }
}

/// <summary>Levels in a side village are paid with its goods.</summary>
public sealed class SOLevelUpHeroUniverse : SOLevelUpHero
{
    public override string CanLevelUp(int heroId)
    {
        var hero = _data.Get(heroId)!;
        if (!hero.GetLevelUpMatsReq().IsEnough()) return TooDear;
        return hero.HeroSave!.IsReachedLevelCapacity ? Localisation.Get("MaxUpgradeNotifi") : "";
    }

    public override void LevelUp(int heroId)
    {
        var hero = _data.Get(heroId)!;
        var price = hero.GetLevelUpMatsReq();
        if (hero.HeroSave!.IsReachedLevelCapacity || !price.IsEnough()) return;
        DataManager.Save.MaterialProduct.Subtract(Location.UpgradeHero, Source(hero.HeroSave.Level), price);
        hero.HeroSave.LevelUp();
        Announce(hero);
    }

    public override void SaveLevelUp()
    {
        DataManager.Save.HeroUniverse.Save();
        DataManager.Save.MaterialProduct.Save();
    }
}
