/// <summary>A hero beside what he gains at once, what it takes and the button for it.</summary>
public abstract class UIHeroGains : UIView
{
    /// <summary>
    /// ShowPrice walks the plates and not the goods, so a price can show at most this many
    /// materials beside the fragments.
    /// </summary>
    const int Costs = 2;
    const float High = 1530;

    internal UIHero _figure = null!;
    internal UIHeroStars _stars = null!, _starsNext = null!;
    internal Label _txtName = null!, _txtLack = null!, _txtButton = null!, _txtStars = null!;
    internal List<UIRequireMaterial> _materials = [];
    internal UIRequireHeroFragment _fragments = null!;
    internal Image _button = null!;
    internal SceneObject _list = null!, _toStars = null!;
    /// <summary>
    /// Null until Present has run. ShowStars, and ShowPrice where it asks for fragments, read it,
    /// so Present comes first.
    /// </summary>
    private protected Hero _hero = null!;
    private protected List<StarGain> _gains = [];
    readonly List<UIStatChangeStarUp> _changes = [];

    private protected HeroSave Save => _hero.HeroSave!;

    private protected void Present(Hero hero)
    {
        // Kept before Stand is called, because Stand does nothing without a hero.
        _hero = hero;
        var id = hero.HeroData.HeroId;
        _figure.LoadDressed(id);
        _txtName.Text = Localisation.Get($"Hero_Name/{id}");
        Stand();
    }

    /// <param name="more">Without any there is nothing to point at.</param>
    private protected void ShowStars(int more)
    {
        // With 4 stars and one more to come the second row shows 5; with none to come the arrow
        // and that row are hidden.
        _stars.Set(Save.Star);
        _toStars.Active = _starsNext.Object.Active = more > 0;
        if (more > 0) _starsNext.Set(Save.Star + more);
    }

    /// <summary>
    /// Keeps the gains for the derived view and writes them on the lines made in Build. The list
    /// then moves down by half the height that goes unused: were all lines to take 400 and these
    /// 240, it would move by (400 - 240) / 2 = 80.
    /// </summary>
    private protected void Tell(List<StarGain> gains)
    {
        UIStatChangeStarUp.Set(_changes, _gains = gains);
        // Fewer lines leave as much room above them as below.
        _list.Rect.AnchoredPosition = new(0, -(_changes.Count * UIStatChangeStarUp.Step - gains.Count * UIStatChangeStarUp.StepOf(gains.Count)) / 2);
    }

    /// <summary>As on his page, within the picture's frame.</summary>
    void Stand()
    {
        // Build sets up the wide-window callback before Present has given a hero, so a call that
        // comes early has to pass without effect.
        if (_hero is not null) _figure.Fit(RevealSet.Feat, WidePage.IsWide ? 5 : 3.6f, WidePage.IsWide ? 580 : 360, WidePage.IsWide ? 640 : 700);
    }

    private protected void ShowPrice((List<MaterialData> Goods, double Pieces) price)
    {
        // With one material the first plate is set and the second hidden; the test against the
        // count also keeps the index within the goods.
        foreach (var (i, plate) in _materials.Index())
        {
            plate.Object.Active = i < price.Goods.Count;
            if (i < price.Goods.Count) plate.Set(price.Goods[i]);
        }
        _fragments.Object.Active = price.Pieces > 0;
        if (price.Pieces > 0) _fragments.Set(new HeroFragmentData { Hero = _hero.HeroData.HeroId, Rarity = _hero.HeroEntity!.Rarity, Value = price.Pieces });
    }

    /// <summary>
    /// Fills the view's fields through out parameters and Keep while it lays out the parts, so the
    /// other methods have their targets once it returns.
    /// </summary>
    protected static SceneObject Build(UIHeroGains view, string title, string button, Action clicked)
    {
        var price = Ui.Row(14);
        for (var i = 0; i < Costs; i++)
        {
            price.With(PriceParts.Require(out UIRequireMaterial cost, 250));
            view._materials.Add(cost);
        }
        price.With(PriceParts.Require(out view._fragments, 250));
        // It turns round its own middle, behind the hero.
        var who = new SceneObject("Who").With(Vignette.Framed(840, 800, Vignette.Square(840, 800)).Fill(), new SceneObject("Light").Size(10, 10).With(
                Ui.Picture("Kit/Shine").Size(640, 640).Set<Image>(static light => (light.TakesTaps, light.Color) = (false, Color.White.WithAlpha(0.7f)))
                    .With(new Turning { DegreesPerSecond = 8 }).At(Align.MiddleCenter)).At(Align.LowerCenter, 0, 300),
            UIHero.Build(out view._figure, 2.7f).At(Align.LowerCenter, 0, 190),
            Ui.Text("", 54).Keep(out view._txtName).At(Align.LowerCenter, 0, 96).Size(640, 72),
            Ui.Row(24, UIHeroStars.Build(out view._stars, 54), Ui.Picture("Kit/Next").Size(54, 54).Keep(out view._toStars), UIHeroStars.Build(out view._starsNext, 54)).At(Align.LowerCenter, 0, 30));
        var what = new SceneObject("What").Size(840, 790).With(UIStatChangeStarUp.Column(view._changes).Keep(out view._list).At(Align.UpperCenter),
            Ui.Text("", 32, ink: true).Keep(out view._txtStars).At(Align.UpperCenter, 0, -394).Size(840, 44).Set<Label>(static text => text.MinSize = 26),
            price.At(Align.LowerCenter, 0, 190),
            Ui.Text("", 34, ink: true).Keep(out view._txtLack).At(Align.LowerCenter, 0, 284).Size(800, 50).Set<Label>(static text => text.MinSize = 28),
            Ui.Button("Green_Large", Ui.Text("", 46).Keep(out view._txtButton).Fill(16, 14, 16, 6), clicked, 460).Named(button).Keep(out view._button).At(Align.LowerCenter, 0, 24));
        // Comes before the callback below, which looks up the window in the view's content.
        var popup = Kit.Popup(view, title, 960, High, who, what);
        // In a wide window he stands beside what he gains.
        who.With(new WhenWide(isWide =>
        {
            // Narrow, the halves stand one above the other: 590 and 790 high, 1380 of 1530. Wide,
            // they stand side by side: 700 and 840, 1540 of 1630.
            view._content.Find("Window")!.Size(isWide ? 1630 : 960, isWide ? 950 : High);
            who.At(isWide ? Align.MiddleLeft : Align.UpperCenter).Size(isWide ? 700 : 840, isWide ? 800 : 590);
            what.At(isWide ? Align.MiddleRight : Align.LowerCenter);
            // The figure's fit hangs on WidePage.IsWide, so he is fitted again when the window
            // changes its shape.
            view.Stand();
        }));
        return popup;
    }
}
