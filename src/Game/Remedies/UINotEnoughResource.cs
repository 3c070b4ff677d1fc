/// <summary>Offers what is missing to a price for gems.</summary>
public sealed partial class UINotEnoughResource : UIView
{
    Event evtBuyWithGems = null!;
    internal UIButtonMaterial btnMaterial = null!;
    internal UIReward reward = null!;
    internal Label _txtWay = null!;
    /// <summary>Pieces are won, too.</summary>
    internal SceneObject _btnFind = null!;
    List<LootData> _require = [];

    /// <summary>The data are the list of what is missing.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        _require = data as List<LootData> ?? [];
        reward.Set(_require);
        _txtWay.Text = Way(Pieces);
        _btnFind.Active = Pieces is not null;
        btnMaterial.Object.At(Pieces is null ? Align.LowerCenter : Align.LowerRight, Pieces is null ? 0 : -10, 6);
        btnMaterial.Set(new MaterialData { Type = MaterialType.Gem, Value = _require.Sum(PriceOf) }, Spend);
    }

    HeroFragmentData? Pieces => _require.Select(static loot => loot.Data).OfType<HeroFragmentData>().FirstOrDefault();

    /// <summary>Leads to where they are won.</summary>
    internal void Find()
    {
        var pieces = Pieces;
        Hide();
        if (pieces is not null && !GetMore.Open(new DataGetMore(TypeGetMore.NotEnoughHeroFragment, pieces))) GameScene.Open("UIMarket");
    }

    /// <summary>Whoever lacks one piece for a star wonders why he is offered ten.</summary>
    static string Way(HeroFragmentData? pieces) => pieces is null ? Localisation.Get("Buy what is missing")
        : DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(pieces.Hero) is { IsCollected: true, Fragment: > 0 } hero ? Localisation.Get("Missing/Set", hero.Fragment.Show(), pieces.Value.Show())
        : Localisation.Get("Missing/Pieces");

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
