/// <summary>How far one hero is.</summary>
public sealed class HeroSave
{
    public int Id;
    public int Level;
    public int Star;
    /// <summary>-1: never seen.</summary>
    public double Fragment = -1;
    public bool IsUnlocked;
    public bool IsCollected;
    /// <summary>The player hasn't looked at the card yet.</summary>
    public bool IsNewCard;
    /// <summary>He belongs to the village, and the player has still to see him arrive.</summary>
    public bool IsAwaited;
    /// <summary>What brought him here.</summary>
    public Location CameFrom;

    HeroEntity? _entity;

    public HeroSave() { }
    public HeroSave(int id) => Id = id;

    /// <summary>The hero's row, in whichever village the hero lives.</summary>
    public HeroEntity Entity => _entity ??= DataManager.Base.Hero.Data.Values.Select(heroes => heroes.GetValueOrDefault(Id)).First(row => row is not null)!;
    public int MaxLevel => Entity.MaxLevel;
    public int MaxStar => Entity.MaxStar;
    public Rarity Rarity => Entity.Rarity;

    public bool IsReachedStarCapacity => Star >= MaxStar;
    /// <summary>Each star opens as many levels.</summary>
    public int LevelCapacityPerStar => (MaxLevel + 1) / (MaxStar + 1);
    public bool IsReachedLevelCapacity => Level >= LevelCapacity(0) - 1;
    public int LevelCapacity(int starOffset) => (starOffset + Star + 1) * LevelCapacityPerStar;

    /// <summary>Brings levels and stars that the tables don't have back to those that they have. True when there were any.</summary>
    public bool Fix()
    {
        var (level, star) = (Math.Clamp(Level, 0, MaxLevel), Math.Clamp(Star, 0, MaxStar));
        if ((level, star) == (Level, Star)) return false;
        Log.Warning($"[HeroSave] Fix: Hero {Id} had level {Level} and star {Star}, which there aren't.");
        (Level, Star) = (level, star);
        return true;
    }

    public bool IsEnough(double fragsReq) => fragsReq <= Fragment;
    public void SetEntity(HeroEntity entity) => _entity = entity;

    /// <summary>Heroes who aren't crafted are owned from their first fragment on.</summary>
    public void Collect(double fragCollected)
    {
        if (Fragment <= 0 && !IsCollected && Entity.Craft != 0) IsNewCard = true;
        Fragment += Math.Truncate(fragCollected);
        if (Entity.Craft == 0) IsCollected = true;
        ChangeFragment();
    }

    public void CraftHero()
    {
        IsCollected = true;
        Fragment -= Entity.Craft;
        Dirty();
    }

    public void Unlock()
    {
        IsUnlocked = true;
        Dirty();
    }

    public void SetNewCard(bool value)
    {
        IsNewCard = value;
        Dirty();
    }

    public void SetAwaited(bool value)
    {
        if (IsAwaited == value) return;
        IsAwaited = value;
        Dirty();
    }

    public void LevelUp()
    {
        Level++;
        Dirty();
        Goals.Done(RequireType.UpgradeHero);
        Goals.Done(RequireType.UpgradeLevelSomeHero);
        Goals.Done(RequireType.LevelUpAnyHero, DataManager.Live.Local.Mode);
    }

    public void LevelUp(double fragsReq, LootType type)
    {
        LevelUp();
        Spend(fragsReq, type, Location.UpgradeHero, $"{DataManager.Live.Local.Location}{Level}");
    }

    public void StarUp(double fragsReq)
    {
        var source = $"Star: {Star}, Level: {Level}";
        Star++;
        Goals.Done(RequireType.StarUpAnyHero);
        Spend(fragsReq, LootType.HeroFragment, Location.UpgradeStar, source);
    }

    void Spend(double fragments, LootType type, Location location, string source)
    {
        Fragment -= fragments;
        ResourceReport.OnSpend.Value?.Invoke(new ResourceEntry(type, fragments, Fragment, location, source, Localisation.Get($"Hero_Name/{Id}")));
        ChangeFragment();
    }

    void ChangeFragment()
    {
        Dirty();
        this.PostEvent(EventID.ChangeHeroFragment, Id);
    }

    // The record doesn't know in which village the hero lives.
    static void Dirty()
    {
        DataManager.Save.HeroNormal.Dirty();
        DataManager.Save.HeroUniverse.Dirty();
    }
}
