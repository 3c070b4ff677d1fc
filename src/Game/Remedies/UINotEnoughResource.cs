/// <summary>Says where a hero's pieces and elixir are won, and offers all that is missing for gems.</summary>
public sealed partial class UINotEnoughResource : UIView
{
    Event evtBuyWithGems = null!;
    internal UIButtonMaterial btnMaterial = null!;
    internal UIReward reward = null!, _goods = null!;
    /// <summary>Below a price that is too high: how many gems there are.</summary>
    internal Label _txtGems = null!;
    internal Label _txtWay = null!, _txtPieces = null!;
    internal Image _frame = null!, _face = null!;
    internal ProgressBar _bar = null!;
    internal LackSpeech _says = null!;
    internal SolutionList _ways = null!;
    internal SceneObject _hero = null!, _scene = null!, _buy = null!, _pay = null!, _window = null!;
    List<LootData> _require = [];

    /// <summary>The data are the list of what is missing.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        // Anything but such a list counts as empty, which makes the price 0.
        _require = data as List<LootData> ?? [];
        btnMaterial.Set(new MaterialData { Type = MaterialType.Gem, Value = _require.Sum(PriceOf) }, Spend);
        // The first pieces found decide the whole look: a hero with his bar, or else somebody who
        // speaks of the goods.
        var pieces = _require.Select(static loot => loot.Data).OfType<HeroFragmentData>().FirstOrDefault();
        (_hero.Active, _scene.Active) = (pieces is not null, pieces is null);
        if (pieces is not null) ShowHero(pieces);
        reward.Set(pieces is null ? [] : _require);
        var single = _require is [{ Data: MaterialData good }] ? good : null;
        // A single good is told in words by the speech below, so the row of goods stays empty for
        // it.
        _goods.Set(pieces is null && single is null ? _require : []);
        _says.Need(single);
        _buy.Get<LocalisedLabel>()!.Key = pieces is null ? "Missing/AtOnce" : "Missing/WholeStar";
        _buy.At(Align.MiddleRight, -286).Size(pieces is null ? Inner - 320 : 300, 50).Set<Label>(text => text.Align = pieces is null ? TextAlign.Start : TextAlign.Center);
        ShowGems();
        Hear<MaterialType>(EventID.MaterialChange, _ => ShowGems());
        var lack = pieces is not null ? new DataGetMore(TypeGetMore.NotEnoughHeroFragment, pieces) : new DataGetMore(TypeGetMore.NotEnoughElixir, _require);
        // The inner way is still the unchanged one, so Leave runs its own action and doesn't call
        // itself. As the new Go is never null, each row gets a button and only the first is
        // painted as best.
        _ways.Set(Solutions.For(lack).Select(way => way with { Go = () => Leave(way) }));
        // What is missing stands first, then where it comes from.
        var above = (pieces is null ? LackSpeech.High : HeroHeight) + Gap;
        _ways.Object.At(Align.UpperCenter, 0, -above);
        // The rows must be set by now. For a hero with two ways it is 150 + 150 + 200 + 2 * 136 =
        // 772.
        _window.Rect.Size = new(Width, Frame + BuyHeight + above + _ways.Size);
    }

    public override void Hide()
    {
        _ways.Clear();
        base.Hide();
    }

    void ShowHero(HeroFragmentData pieces)
    {
        // Parts of a piece don't count, and a hero without an entry has 0: 7.6 of 10 shows as 7/10
        // with the bar at 0.7.
        var has = Math.Floor(DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(pieces.Hero)?.Fragment ?? 0);
        (_frame.Sprite, _face.Sprite) = (Sprites.Find($"Frame/{pieces.Rarity}"), Sprites.Find($"Hero/{pieces.Hero}"));
        _txtWay.Text = Localisation.Get("Missing/Star", StarLack.Of(pieces.Hero)?.Tell() ?? (pieces.Value - has).Show());
        (_txtPieces.Text, _bar.Value) = ($"{has.Show()}/{pieces.Value.Show()}", (float)(has / pieces.Value));
    }

    void Leave(Solution way)
    {
        // The popup closes first, so that whatever the way opens doesn't meet it; the rows are
        // back in the pool by then, but the way is still held here.
        Hide();
        way.Go?.Invoke();
    }

    /// <summary>
    /// Needs the price that Show has set on the button. When the gems fall short, the price moves
    /// up by 16 to make room for the count below it.
    /// </summary>
    void ShowGems()
    {
        var isEnough = btnMaterial.Data!.IsEnough();
        _txtGems.Text = isEnough ? "" : Localisation.Get("Sites/Tickets", btnMaterial.Data.Save.Value.Show());
        _pay.At(Align.MiddleRight, -18, isEnough ? 0 : 16);
    }

    static double PriceOf(LootData loot) => loot.Data switch
    {
        MaterialData material => DataManager.Base.Material.Get(material.Type).BuyWithGems * material.Value,
        HeroFragmentData fragment => DataManager.Base.RarityHero.Dictionary[fragment.Rarity].BuyWithGems * fragment.Value,
        _ => 0,
    };

    void Spend()
    {
        // Without the factory nothing is handed out, so no gems are taken either and the popup
        // stays open.
        if (SOLootSaveFactory.Instance is not { } factory) return;
        var received = factory.Loot(_require, Location.NotEnoughResource, "Reward", isDirty: true);
        GameScene.Instance?.Show<UILoot>(received);
        btnMaterial.Consume(Location.NotEnoughResource, "Consume");
        Hide();
        evtBuyWithGems.Raise();
    }
}
