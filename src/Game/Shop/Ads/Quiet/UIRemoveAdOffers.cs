/*
 * Shows the two offers, one note above them and, in the window, a scene on top. Rows builds the
 * tree and fills the fields, and Offer adds a card to _cards; OnStarted later goes through these
 * cards to set days, price and purchase. Refresh chooses the note and the height of the cards
 * whenever the part is enabled or one of its two events comes.
 */
namespace Brindlemoor.Game;

/// <summary>A week and a month without scenes: what the first of them brings on top, and how long running days last.</summary>
public sealed class UIRemoveAdOffers : MonoEntity
{
    /// <summary>With all that it can show.</summary>
    internal const float High = Scene + Note + 2 * Card + 3 * Gap;
    const float Width = 960, Scene = 250, Note = 94, Card = 135, Gap = 14;

    SOAdRemoveFirstReward _bonus = null!;
    Event _evtAdRemoveFirstReward = null!;
    internal SceneObject _first = null!, _about = null!;
    internal UIReward _reward = null!;
    internal UITimeRemaining _time = null!;
    /// <summary>
    /// Filled while the tree is built and read from OnStarted on, so an offer has to be added
    /// before the part starts.
    /// </summary>
    readonly List<(RemoveAdType Type, Label Days, UIButtonObtain Obtain)> _cards = [];

    static AdSave Save => DataManager.Save.Ad;

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var (type, days, obtain) in _cards)
        {
            var offer = DataManager.Base.RemoveAd.Dictionary[type];
            days.Text = Localisation.Get("Ads/Quiet Days", offer.Day);
            IReadOnlyList<LootData> gifts = [];
            // Runs after the purchase and reads the gifts that the action below has put there. The
            // variable belongs to one round of the loop, so week and month don't mix.
            obtain.Taken = () => GameScene.Instance?.Show<UIRemoveAdBuySuccess>(new QuietDays(type, (int)offer.Day, gifts));
            obtain.Set(() => Store.Wait(offer.Product), () =>
            {
                // Noted before the store is asked, while IsFirstBuy still tells how things stood
                // at the tap. False means that the bonus is still open, as in Refresh.
                gifts = Save.IsFirstBuy ? [] : _bonus.LootRewards.Clone();
                return Store.Take(offer.Product);
            });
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
        // Reads what the line above has just set, so at most one note shows and the bonus goes
        // before the time left.
        _about.Active = !_first.Active && Save.TimeRemainRemoveAd > TimeSpan.Zero;
        // Without a note the offers have its room.
        var high = Card + (_first.Active || _about.Active ? 0 : (Note + Gap) / 2);
        // The room of the note and its gap is shared by two: 135 + (94 + 14) / 2 = 189 each, and 2
        // * 189 = 378 is just what two cards of 135, the note and a gap take. The parent of the
        // button is its card.
        foreach (var (_, _, obtain) in _cards) obtain.Object.Parent!.Rect.Size = obtain.Object.Parent!.Rect.Size with { Y = high };
        if (_first.Active) _reward.Set(_bonus.LootRewards.Clone());
        // Hands over a way to ask and not a value, so the sign can read the time left anew.
        _time.Set(static () => Save.TimeRemainRemoveAd);
    }

    public static SceneObject Build() => new UIRemoveAdOffers().Rows(Width,
        Vignette.Build(Width, Scene, Vignette.Figure(new FigureGraphic("Show/Fiddler") { Animation = "Wave", Skeleton = { Scale = new(1.4f) } }, -350),
            Vignette.Figure(new FigureGraphic("Show/Goat") { Skeleton = { Scale = new(1.1f) } }, -180),
            Ui.Picture("Kit/Speech", "Says").Size(490, 200)
                .With(Ui.Term("Ads/Quiet Desc", 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(24, 14, 24, 18))
                .At(Align.MiddleRight, -22)));

    /// <summary>The same before a table, where somebody else tells what it is.</summary>
    internal static SceneObject BuildAt(float width) => new UIRemoveAdOffers().Rows(width);

    /// <summary>
    /// Without a scene the span is empty and the column begins with the notes. Both notes are
    /// built, and Refresh switches them.
    /// </summary>
    SceneObject Rows(float width, params ReadOnlySpan<SceneObject> scene) =>
        new SceneObject("Offers").Size(width, High).With(this, new ColumnLayout { Spacing = Gap, Align = Align.UpperCenter }, new SizeFitter { Height = Fit.Preferred }).With(scene).With(
            Line(width, Note, Ui.Picture("Shop/Niche").Fill(), Ui.Row(18, Ui.Term("Ads/Quiet First", 34, ink: true), LootRow.Build(out _reward, 0.62f))
                .At(Align.MiddleCenter)).Named("First").Keep(out _first),
            Line(width, Note, UITimeRemaining.BuildSign(out _time, "Ads/Quiet Left", width - 40, 38).At(Align.MiddleCenter)).Named("About").Keep(out _about),
            Offer(RemoveAdType.Week, width), Offer(RemoveAdType.Month, width));

    /// <summary>
    /// The name of the type is part of the path, Week giving Shop/QuietWeek, so a new type needs a
    /// picture of that name.
    /// </summary>
    internal static string PictureOf(RemoveAdType type) => "Shop/Quiet" + type;

    static SceneObject Line(float width, float height, params ReadOnlySpan<SceneObject> items) => new SceneObject("Line").Size(width, height).With(items);

    SceneObject Offer(RemoveAdType type, float width)
    {
        const float picture = 96, button = 346;
        // At a width of 960 the text begins at 96 + 32 = 128 and is 960 - 96 - 346 - 56 = 462
        // wide. It ends at 590, 8 before the button at 598.
        var card = Ui.Picture("Shop/Niche", type.ToString()).Size(width, Card).With(
            Ui.Picture(PictureOf(type)).Set<Image>(static image => image.KeepsAspect = true).At(Align.MiddleLeft, 20).Size(picture, picture),
            Ui.Text("", 38, ink: true).Keep(out Label days).Set<Label>(static text => (text.Align, text.MinSize, text.Wrap) = (TextAlign.Start, 24, true))
                .At(Align.MiddleLeft, picture + 32).Size(width - picture - button - 56, Card - 20),
            Kit.Obtain(out var obtain, button, isQuiet: true).At(Align.MiddleRight, -16));
        _cards.Add((type, days, obtain));
        return card;
    }
}
