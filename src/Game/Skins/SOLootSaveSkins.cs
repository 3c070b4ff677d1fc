namespace Brindlemoor.Game;

/// <summary>Outfits. One that the player has already is paid in gems.</summary>
public abstract class SOLootSaveSkin<T> : SOLootSaveBase<T> where T : BaseLootData
{
    SOLootSaveMaterial _lootMaterial = null!;
    Event<EventLootData> _evtLoot = null!;

    protected override Event<EventLootData> EvtLoot => _evtLoot;

    protected abstract bool Unlock(T data);
    protected abstract MaterialData WorthOf(T data);

    protected override List<LootData>? LootSuccess(T data, Location location, string source)
    {
        if (!Unlock(data))
        {
            _lootMaterial.Loot(WorthOf(data).ToLootData(), location, source);
            return null;
        }
        Tell([data.ToLootData()], location, source);
        if (data.Value > 1) _lootMaterial.Loot(SkinWorth.InGems(data.Value - 1).ToLootData(), location, source);
        return null;
    }
}

/// <summary>Outfits of heroes.</summary>
public sealed class SOLootSaveSkinHero : SOLootSaveSkin<SkinHeroData>
{
    SOSkinHeroData _skinHeroData = null!;

    public override LootType Type => LootType.SkinHero;
    protected override bool Unlock(SkinHeroData data) => _skinHeroData.UnlockSkin(data.HeroId, data.SkinId);
    protected override MaterialData WorthOf(SkinHeroData data) => data.ToMaterialData();
}

/// <summary>Outfits for villagers.</summary>
public sealed class SOLootSaveSkinVillager : SOLootSaveSkin<SkinVillagerData>
{
    public override LootType Type => LootType.SkinVillager;

    protected override bool Unlock(SkinVillagerData data) =>
        DataManager.Base.SkinVillager.GetDataSkin(data.SkinId, out var row) && DataManager.Save.SkinVillager.UnLockSkin(row);

    protected override MaterialData WorthOf(SkinVillagerData data) => data.ToMaterialData();
}

/// <summary>Frames around the player's picture.</summary>
public sealed class SOLootSaveFrameAvatar : SOLootSaveBase<FrameAvatarData>
{
    public override LootType Type => LootType.FrameAvatar;

    protected override List<LootData>? LootSuccess(FrameAvatarData data, Location location, string source)
    {
        DataManager.Save.Setting.UnlockFrame(data.FrameIndex);
        return null;
    }
}
