/// <summary>Offers what is missing to a price for gems.</summary>
public sealed partial class UINotEnoughResource : UIView
{
    Event evtBuyWithGems = null!;
    internal UIButtonMaterial btnMaterial = null!;
    internal UIReward reward = null!;
    internal Label _txtWay = null!;
    List<LootData> _require = [];

    /// <summary>The data are the list of what is missing.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        _require = data as List<LootData> ?? [];
        reward.Set(_require);
        _txtWay.Text = Localisation.Get(_require.Exists(static loot => loot.Data is HeroFragmentData) ? "Missing/Pieces" : "Buy what is missing");
        btnMaterial.Set(new MaterialData { Type = MaterialType.Gem, Value = _require.Sum(PriceOf) }, Spend);
    }

    static double PriceOf(LootData loot) => loot.Data switch
    {
        MaterialData material => DataManager.Base.Material.Get(material.Type).BuyWithGems * material.Value,
        HeroFragmentData fragment => DataManager.Base.RarityHero.Dictionary[fragment.Rarity].BuyWithGems * fragment.Value,
        _ => 0,
    };

    void Spend()
    {
        if (SOLootSaveFactory.Instance is not { } factory) return;
        var received = factory.Loot(_require, Location.NotEnoughResource, "Reward", isDirty: true);
        GameScene.Instance?.Show<UILoot>(received);
        btnMaterial.Consume(Location.NotEnoughResource, "Consume");
        Hide();
        evtBuyWithGems.Raise();
    }
}
