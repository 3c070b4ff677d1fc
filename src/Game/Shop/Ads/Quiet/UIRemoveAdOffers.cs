namespace Brindlemoor.Game;

/// <summary>A week and a month without scenes: what the first of them brings on top, and how long running days last.</summary>
public sealed class UIRemoveAdOffers : MonoEntity
{
    SOAdRemoveFirstReward _bonus = null!;
    Event _evtAdRemoveFirstReward = null!;
    internal SceneObject _first = null!, _about = null!;
    internal UIReward _reward = null!;
    internal UITimeRemaining _time = null!;
    readonly List<(RemoveAdType Type, Label Days, UIButtonObtain Obtain)> _cards = [];

    static AdSave Save => DataManager.Save.Ad;

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var (type, days, obtain) in _cards)
        {
            var offer = DataManager.Base.RemoveAd.Dictionary[type];
            days.Text = $"+{offer.Day}{Localisation.Get("Market/days")}";
            obtain.Taken = () => GameScene.Instance?.Show<UIRemoveAdBuySuccess>(offer.Day);
            obtain.Set(offer.Product);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(_evtAdRemoveFirstReward, Refresh);
        Hear(EventID.GameChangeRemoveAd, Refresh);
        Refresh();
    }

    void Refresh()
    {
        _first.Active = !Save.IsFirstBuy && _bonus.LootRewards.Count > 0;
        _about.Active = !_first.Active;
        if (_first.Active) _reward.Set(_bonus.LootRewards.Clone());
        _time.Set(static () => Save.TimeRemainRemoveAd);
    }

    public static SceneObject Build()
    {
        const float width = 920, height = 840;
        var offers = new UIRemoveAdOffers();
        return new SceneObject("Offers").Size(width, height).With(offers, new LayoutElement { PreferredWidth = width, PreferredHeight = height }).With(
            Vignette.Build(width, 300, Vignette.Figure(new FigureGraphic("Show/Fiddler") { Animation = "Wave", Skeleton = { Scale = new(1.6f) } }, -320), Vignette.Figure(new FigureGraphic("Show/Goat") { Skeleton = { Scale = new(1.2f) } }, -130),
                Ui.Picture("Kit/Speech", "Says").Size(480, 200).With(Ui.Term("Ads/Quiet Desc", 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(26, 18, 26, 16)).At(Align.UpperRight, -22, -30)).At(Align.UpperCenter),
            Ui.Row(18, Ui.Term("Ads/Quiet First", 32, ink: true), LootRow.Build(out offers._reward, 0.7f)).Named("First").Keep(out offers._first).At(Align.UpperCenter, 0, -304),
            Ui.Box("About").Keep(out offers._about).At(Align.UpperCenter, 0, -306).Size(400, 90).With(UITimeRemaining.Build(out offers._time, size: 38).At(Align.MiddleCenter)),
            offers.Card(RemoveAdType.Week).At(Align.LowerLeft), offers.Card(RemoveAdType.Month).At(Align.LowerRight));
    }

    SceneObject Card(RemoveAdType type)
    {
        var card = Ui.Picture("Kit/Panel", type.ToString()).Size(452, 420).With(
            Ui.Picture("Shop/Quiet" + type).Set<Image>(static image => image.KeepsAspect = true).At(Align.UpperCenter, 0, -22).Size(190, 180),
            Ui.Text("", 44, ink: true).Keep(out Label days).At(Align.UpperCenter, 0, -216).Size(380, 56),
            Kit.Obtain(out var obtain, 360, isQuiet: true).At(Align.LowerCenter, 0, 30));
        _cards.Add((type, days, obtain));
        return card;
    }
}
