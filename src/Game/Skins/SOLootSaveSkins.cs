/*
 * Books looted outfits and picture frames into the player's save. The shared Keep asks the
 * subclass's Unlock whether the outfit was new. A refused one goes through WorthOf and on to
 * _lootMaterial, while a new one is announced with Tell. Frames skip this path and go straight to
 * the settings save.
 */
namespace Brindlemoor.Game;

/// <summary>Outfits. One that the player has already is paid in gems.</summary>
public abstract class SOLootSaveSkin<T> : SOLootSaveStock<T> where T : BaseLootData, new()
{
    SOLootSaveMaterial _lootMaterial = null!;
    Event<EventLootData> _evtLoot = null!;

    protected override Event<EventLootData> EvtLoot => _evtLoot;

    protected abstract bool Unlock(T data);
    protected abstract MaterialData WorthOf(T data);

    protected override void Keep(T data, Location location, string source)
    {
        if (!Unlock(data))
        {
            _lootMaterial.Loot(WorthOf(data).ToLootData(), location, source);
            return;
        }
        Tell([data.ToLootData()], location, source);
        // The unlock uses up one copy, so a Value of 3 unlocks the outfit and pays gems for 2, and
        // a Value of 1 pays nothing more.
        if (data.Value > 1) _lootMaterial.Loot(SkinWorth.InGems(data.Value - 1).ToLootData(), location, source);
    }
}

/// <summary>Outfits of heroes.</summary>
public sealed class SOLootSaveSkinHero : SOLootSaveSkin<SkinHeroData>
{
    SOSkinHeroData _skinHeroData = null!;

    protected override bool Unlock(SkinHeroData data) => _skinHeroData.UnlockSkin(data.HeroId, data.SkinId);
    protected override MaterialData WorthOf(SkinHeroData data) => data.ToMaterialData();
}

/// <summary>Outfits for villagers.</summary>
public sealed class SOLootSaveSkinVillager : SOLootSaveSkin<SkinVillagerData>
{
    /// <summary>
    /// An id that the table lacks stops before the save is touched and counts as not unlocked, so
    /// Keep pays its worth.
    /// </summary>
    protected override bool Unlock(SkinVillagerData data) =>
        DataManager.Base.SkinVillager.GetDataSkin(data.SkinId, out var row) && DataManager.Save.SkinVillager.UnLockSkin(row);

    protected override MaterialData WorthOf(SkinVillagerData data) => data.ToMaterialData();
}

/// <summary>Frames around the player's picture.</summary>
public sealed class SOLootSaveFrameAvatar : SOLootSaveStock<FrameAvatarData>
{
    protected override void Keep(FrameAvatarData data, Location location, string source) => DataManager.Save.Setting.UnlockFrame(data.FrameIndex);
}
