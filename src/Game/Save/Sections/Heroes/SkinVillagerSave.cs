/// <summary>Outfits for villagers. One that has a record is owned.</summary>
public sealed partial class SkinVillagerSave : BaseDataSave
{
    public Dictionary<int, SkinVillagerItemSave> ListSkin = [];

    public bool HaveSkin(int idSkin) => ListSkin.ContainsKey(idSkin);
    public bool CanUnlockSkin(int skinID) => !HaveSkin(skinID);
    /// <summary>
    /// Null for an outfit that isn't owned.
    /// </summary>
    public SkinVillagerItemSave? GetDataSkin(int idSkin) => ListSkin.GetValueOrDefault(idSkin);
    /// <summary>More than the two that everybody has.</summary>
    public bool HasSkin => ListSkin.Count > 2;

    public override void Fix()
    {
        base.Fix();
        // Loaded data may leave the dictionary null, and HaveSkin would then throw.
        ListSkin ??= [];
    }
}

/// <summary>One outfit for villagers.</summary>
public sealed class SkinVillagerItemSave
{
    public int SkinID;
    public bool Equip;
    public bool IsNew;

    public SkinVillagerItemSave() { }
    public SkinVillagerItemSave(int skinID, bool equip, bool isNew) => (SkinID, Equip, IsNew) = (skinID, equip, isNew);

    public void SetEquip()
    {
        // Cleared before the other overload runs, so that its one Dirty call covers both changes.
        IsNew = false;
        SetEquip(!Equip);
    }

    /// <summary>
    /// Changes this record alone; taking off another outfit needs a call on that one.
    /// </summary>
    public void SetEquip(bool equip)
    {
        Equip = equip;
        DataManager.Save.SkinVillager.Dirty();
    }
}
