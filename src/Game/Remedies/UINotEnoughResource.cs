/// <summary>Says where a hero's pieces and elixir are won, and offers all that is missing for gems.</summary>
public sealed partial class UINotEnoughResource : UIView
{
    Event evtBuyWithGems = null!;
    internal UIButtonMaterial btnMaterial = null!;
    internal UIReward reward = null!;
    internal Label _txtWay = null!, _txtPieces = null!;
    internal Image _frame = null!, _face = null!;
    internal ProgressBar _bar = null!;
    internal SolutionList _ways = null!;
    internal SceneObject _hero = null!, _trader = null!, _window = null!;
    List<LootData> _require = [];

    /// <summary>The data are the list of what is missing.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        _require = data as List<LootData> ?? [];
        reward.Set(_require);
        btnMaterial.Set(new MaterialData { Type = MaterialType.Gem, Value = _require.Sum(PriceOf) }, Spend);
        var pieces = _require.Select(static loot => loot.Data).OfType<HeroFragmentData>().FirstOrDefault();
        _hero.Active = pieces is not null;
        if (pieces is not null) ShowHero(pieces);
        var lack = pieces is not null ? new DataGetMore(TypeGetMore.NotEnoughHeroFragment, pieces) : new DataGetMore(TypeGetMore.NotEnoughElixir, _require);
        _ways.Set(Solutions.For(lack).Select(way => way with { Go = () => Leave(way) }));
        // What is missing stands first: a hero, or the goods with what they cost.
        var above = pieces is null ? BuyHeight + Gap : HeroHeight + Gap;
        _trader.At(pieces is null ? Align.UpperCenter : Align.LowerCenter);
        _ways.Object.At(Align.UpperCenter, 0, -above);
        _window.Rect.Size = new(Width, Frame + (pieces is null ? 0 : BuyHeight) + above + _ways.Size);
    }

    public override void Hide()
    {
        _ways.Clear();
        base.Hide();
    }

    void ShowHero(HeroFragmentData pieces)
    {
        var has = Math.Floor(DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(pieces.Hero)?.Fragment ?? 0);
        (_frame.Sprite, _face.Sprite) = (Sprites.Find($"Frame/{pieces.Rarity}"), Sprites.Find($"Hero/{pieces.Hero}"));
        _txtWay.Text = Localisation.Get("Missing/Star", StarLack.Of(pieces.Hero)?.Tell() ?? (pieces.Value - has).Show());
        (_txtPieces.Text, _bar.Value) = ($"{has.Show()}/{pieces.Value.Show()}", (float)(has / pieces.Value));
    }

    void Leave(Solution way)
    {
        Hide();
        way.Go?.Invoke();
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
