/// <summary>Outfits for villagers. One that has a record is owned.</summary>
public sealed class SkinVillagerSave : BaseDataSave
{
    /// <summary>
    /// Fix and EquipDefault look these ids up in ListSkin directly, so both need a record there.
    /// IsDefault names the same two and must change along with them.
    /// </summary>
    static readonly (Gender Gender, int Skin)[] Plain = [(Gender.Male, 0), (Gender.Female, 1)];

    public Dictionary<int, SkinVillagerItemSave> ListSkin = [];

    public bool HaveSkin(int idSkin) => ListSkin.ContainsKey(idSkin);
    public bool CanUnlockSkin(int skinID) => !HaveSkin(skinID);
    public SkinVillagerItemSave? GetDataSkin(int idSkin) => ListSkin.GetValueOrDefault(idSkin);
    /// <summary>One that the player hasn't looked at yet.</summary>
    public bool HasNew
    {
        get
        {
            foreach (var skin in ListSkin.Values)
                if (skin.IsNew) return true;
            return false;
        }
    }

    /// <summary>The player has looked at all that he has.</summary>
    public void See()
    {
        // Dirty sits inside the loop, so a save with nothing new isn't marked as changed.
        foreach (var skin in ListSkin.Values.Where(static skin => skin.IsNew))
        {
            skin.IsNew = false;
            Dirty();
        }
    }

    /// <summary>More than the two that everybody has.</summary>
    public bool HasSkin => ListSkin.Count > 2;

    public override void Fix()
    {
        base.Fix();
        ListSkin ??= [];
        // Outfits that are there already keep their state. Of those added, 0 and 1 start worn and
        // seen, while another, say 5, starts unworn and new.
        foreach (var row in DataManager.Base.SkinVillager.SkinDictionary.Values.Where(row => row.Owned))
            if (ListSkin.TryAdd(row.SkinId, new SkinVillagerItemSave(row.SkinId, IsDefault(row.SkinId), !IsDefault(row.SkinId)))) Dirty();
        // What the table no longer knows is kept, but nobody can wear it.
        foreach (var (gender, plain) in Plain)
        {
            // An outfit that the table lacks has Gender.None and doesn't count as dress. If the
            // men's one worn outfit is gone from the table, they get 0.
            if (IsDressed(gender)) continue;
            ListSkin[plain].Equip = true;
            Dirty();
        }
    }

    public bool UnLockSkin(SkinVillagerEntity? row)
    {
        // Outfits owned from the start are refused because Fix hands them out. A false result also
        // makes the loot code pay the outfit's worth instead.
        if (row is null || row.Owned || !ListSkin.TryAdd(row.SkinId, new SkinVillagerItemSave(row.SkinId, false, true))) return false;
        Dirty();
        return true;
    }

    /// <summary>Nobody goes without clothes.</summary>
    public void CheckEquipSkin()
    {
        // The event goes out just for a gender that had nothing on.
        foreach (var (gender, plain) in Plain) EquipDefault(gender, plain);
        Dirty();
    }

    /// <summary>Others wear something else.</summary>
    public bool CanUnEquipSkin(int skinID)
    {
        // With 0 and 4 worn by men, either can be taken off, but then the other must stay.
        // SOWorkerSkin counts on this: it deals clothes out by the remainder of a division by the
        // number of chosen outfits, which fails at zero.
        var gender = DataManager.Base.SkinVillager.GetGender(skinID);
        return ListSkin.Values.Any(s => s.Equip && s.SkinID != skinID && DataManager.Base.SkinVillager.GetGender(s.SkinID) == gender);
    }

    bool IsDressed(Gender gender) => ListSkin.Values.Any(s => s.Equip && DataManager.Base.SkinVillager.GetGender(s.SkinID) == gender);

    void EquipDefault(Gender gender, int skin)
    {
        if (IsDressed(gender)) return;
        ListSkin[skin].SetEquip(true);
        this.PostEvent(EventID.ResetDefaultSkinVillager, skin);
    }

    static bool IsDefault(int skin) => skin is 0 or 1;
}

/// <summary>One outfit for villagers.</summary>
public sealed class SkinVillagerItemSave
{
    public int SkinID;
    public bool Equip;
    /// <summary>
    /// Cleared by See, or when the player puts the outfit on or takes it off.
    /// </summary>
    public bool IsNew;

    public SkinVillagerItemSave() { }
    public SkinVillagerItemSave(int skinID, bool equip, bool isNew) => (SkinID, Equip, IsNew) = (skinID, equip, isNew);

    /// <summary>
    /// Switches between worn and not worn without asking whether another outfit remains;
    /// SOWorkerSkin.EquipSkin checks CanUnEquipSkin first.
    /// </summary>
    public void SetEquip()
    {
        IsNew = false;
        SetEquip(!Equip);
    }

    /// <summary>
    /// Leaves IsNew alone, unlike the switch above.
    /// </summary>
    public void SetEquip(bool equip)
    {
        Equip = equip;
        // The record holds no link to its owner, so it marks the player's save through
        // DataManager.
        DataManager.Save.SkinVillager.Dirty();
    }
}
