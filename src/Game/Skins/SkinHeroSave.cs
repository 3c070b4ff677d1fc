/// <summary>Outfits of heroes.</summary>
public sealed class SkinHeroSave : BaseDataSave
{
    /// <summary>
    /// Keyed by hero id. Fix adds a record for heroes of the table that lack one, so the lookups
    /// below fail just for ids that have none.
    /// </summary>
    public Dictionary<int, SkinHeroItemSave> ListSkinHeros = [];

    /// <summary>
    /// Brings the save in line with the table: missing heroes get a record, outfits marked Owned
    /// are added, and a worn outfit that the table lacks gives way to 0. Records of heroes that the
    /// table doesn't know stay as they are.
    /// </summary>
    public override void Fix()
    {
        base.Fix();
        ListSkinHeros ??= [];
        foreach (var (heroId, skins) in DataManager.Base.SkinHero.SkinDictionary)
        {
            if (!ListSkinHeros.TryGetValue(heroId, out var hero))
            {
                ListSkinHeros[heroId] = hero = new SkinHeroItemSave(heroId);
                Dirty();
            }
            // UnLockSkin is true just for an outfit that wasn't there, so a save that has them
            // already isn't marked as changed.
            foreach (var skin in skins.Where(s => s.Owned))
                if (hero.UnLockSkin(skin.SkinId)) Dirty();
            // The order counts, since SetEquip(0) does the change itself and must run just when
            // the worn outfit is missing. With 7 worn and 0 to 3 in the table, the hero ends up in
            // 0.
            if (skins.Exists(skin => skin.SkinId == hero.CurrentSkinID) || !hero.SetEquip(0)) continue;
            Log.Warning($"[SkinHeroSave] Fix: Hero {heroId} wore an outfit that there isn't. He has his plain one on.");
            Dirty();
        }
    }

    public StatusSkin GetStatusSkin(int heroID, int skinID) => GetListSkinHero(heroID, out var hero) ? hero.GetStatusSkin(skinID) : StatusSkin.None;

    public bool UnlockSkin(int heroID, int skinID)
    {
        if (!GetListSkinHero(heroID, out var hero) || !hero.UnLockSkin(skinID)) return false;
        Dirty();
        return true;
    }

    public void OnSelectSkin(int heroID, int skinID)
    {
        // SetEquip stands last because it makes the change. An unknown hero, the outfit already
        // worn or one not owned ends here, without an event.
        if (!GetListSkinHero(heroID, out var hero) || hero.CurrentSkinID == skinID || !hero.SetEquip(skinID)) return;
        Dirty();
        this.PostEvent(EventID.ChangeSelectSkinHero, skinID);
    }

    public bool GetCurrentSkinHero(int heroID, out int skinID)
    {
        var isKnown = GetListSkinHero(heroID, out var hero);
        // A hero without a record gives -1 along with false, as 0 is a real outfit, the plain one.
        skinID = hero?.CurrentSkinID ?? -1;
        return isKnown;
    }

    /// <summary>The name of the hero's picture.</summary>
    public string GetCurrentIdIconSkin(int heroID) =>
        GetCurrentSkinHero(heroID, out var skin) && skin != 0 ? $"{heroID}_{skin}" : $"{heroID}";

    /// <summary>
    /// Doesn't ask the table whether the outfit exists; a hero without a record gives false.
    /// </summary>
    public bool CanUnlockSkin(int heroID, int skinID) => GetListSkinHero(heroID, out var hero) && hero.IsUnLockSkin(skinID);

    public void ShowSkin(int heroID, int skinID)
    {
        if (GetListSkinHero(heroID, out var hero) && hero.ShowSkin(skinID)) Dirty();
    }

    public bool GetListSkinHero(int heroID, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out SkinHeroItemSave? hero) => ListSkinHeros.TryGetValue(heroID, out hero);
}

/// <summary>Outfits of one hero.</summary>
public sealed class SkinHeroItemSave
{
    public int HeroID;
    public int CurrentSkinID;
    public List<int> ListSkinOwned = [];
    /// <summary>
    /// Can be null until ShowSkin fills it in, so readers must allow for that.
    /// </summary>
    public List<int> ListSkinShowed = [];

    public SkinHeroItemSave() { }

    public SkinHeroItemSave(int heroID)
    {
        HeroID = heroID;
        // Must come before SetEquip, which refuses an outfit that isn't owned.
        UnLockSkin(0);
        SetEquip(0);
    }

    public bool UnLockSkin(int idSkin)
    {
        if (ListSkinOwned.Contains(idSkin)) return false;
        ListSkinOwned.Add(idSkin);
        // Posted once the id is in the list, because SOSkinHeroBonus answers by reading the owned
        // outfits again.
        this.PostEvent(EventID.UnlockNewSkin);
        return true;
    }

    public bool SetEquip(int idSkin)
    {
        if (!ListSkinOwned.Contains(idSkin)) return false;
        CurrentSkinID = idSkin;
        return true;
    }

    /// <summary>It can still be unlocked.</summary>
    public bool IsUnLockSkin(int idSkin) => !ListSkinOwned.Contains(idSkin);

    public StatusSkin GetStatusSkin(int idSkin)
    {
        // Ownership is tested first. With 0 and 2 owned and 2 worn, 0 gives Equip, 2 gives
        // Equipped and 5 gives Lock.
        if (IsUnLockSkin(idSkin)) return StatusSkin.Lock;
        return idSkin == CurrentSkinID ? StatusSkin.Equipped : StatusSkin.Equip;
    }

    /// <summary>
    /// True the first time alone, so the caller marks the save as changed once per outfit.
    /// </summary>
    public bool ShowSkin(int idSkin)
    {
        ListSkinShowed ??= [];
        if (ListSkinShowed.Contains(idSkin)) return false;
        ListSkinShowed.Add(idSkin);
        return true;
    }
}

/// <summary>Whether an outfit is owned and worn.</summary>
public enum StatusSkin
{
    None = 0, Equip = 1, Equipped = 2, Lock = 3,
}
