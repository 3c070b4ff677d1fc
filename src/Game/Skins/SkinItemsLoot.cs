/*
 * Shows looted outfits and, for those listed in the loot object's Exchange, the material they turn
 * into. Set fills the item through its base class, then gives LootExchange that material, or null
 * for an outfit that stays one. Disabling the item stops the exchange.
 */
namespace Brindlemoor.Game;

/// <summary>An outfit that the player had already turns into gems.</summary>
public sealed class UISkinHeroItemLoot : UISkinHeroItem
{
    internal SceneObject _itemObj = null!;
    internal UILootItem _uiMaterialItemLoot = null!;
    internal ParticleGraphic? _fxChange;
    SOLootNewSkinHero _lootNewSkinHero = null!;
    readonly LootExchange _exchange = new();

    public override void Set(SkinHeroData data)
    {
        base.Set(data);
        // Outfit ids are looked up under their hero, so both must match; a hero without an entry
        // means no exchange.
        var isKnown = _lootNewSkinHero.Exchange.TryGetValue(data.HeroId, out var skins) && skins.Contains(data.SkinId);
        _exchange.Show(_itemObj, _uiMaterialItemLoot, isKnown ? data.ToMaterialData().ToLootData() : null, _fxChange);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _exchange.Stop();
    }
}

/// <summary>The same for villagers.</summary>
public sealed class UISkinVillagerItemLoot : UISkinVillagerItem
{
    internal SceneObject _itemObj = null!;
    internal UILootItem _uiMaterialItemLoot = null!;
    internal ParticleGraphic? _fxChange;
    SOLootNewSkinVillager _lootNewSkinVillager = null!;
    readonly LootExchange _exchange = new();

    public override void Set(SkinVillagerData data)
    {
        base.Set(data);
        // Villagers' outfits are known by their id alone, so one lookup is enough.
        var isKnown = _lootNewSkinVillager.Exchange.Contains(data.SkinId);
        _exchange.Show(_itemObj, _uiMaterialItemLoot, isKnown ? data.ToMaterialData().ToLootData() : null, _fxChange);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _exchange.Stop();
    }
}
