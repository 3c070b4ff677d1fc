/// <summary>All that the cards in the list of heroes show by signs and colours: on one of them, and told beside it.</summary>
public sealed class UIHeroHelp : UIView
{
    const float Width = 1000, Line = 116, Gap = 10, Left = 384, Sign = 84, Face = 88, Pin = 54;
    /// <summary>How much larger than in the list the card is, beside the lines or above them.</summary>
    const float Beside = 1.8f, Above = 1.3f;
    /// <summary>Whose building waits there.</summary>
    const int Later = 2;

    /// <summary>Where on the card the lines with this number belong.</summary>
    static readonly (Align Corner, float X, float Y)[] Pins = [(Align.UpperLeft, -26, -14), (Align.UpperLeft, -26, -208), (Align.UpperRight, 24, -236), (Align.UpperLeft, -26, -348)];

    SOHero _soHero = null!;
    SceneObject _place = null!;
    UIHeroCard? _card;

    /// <summary>It is the player's strongest.</summary>
    public override void Show(object? data)
    {
        base.Show(data);
        if (_card == null) _card = UIHeroCard.Prefab.Spawn(_place);
        _card.Set(_soHero.CollectedHeroes.Select(_soHero.Get).OfType<Hero>().MaxBy(static hero => hero.HeroSave!.Level));
    }

    [Template("Views/UIHeroHelp")]
    static SceneObject Build()
    {
        var view = new UIHeroHelp();
        (int Pin, int Text, SceneObject Sign)[] lines =
        [
            (0, 5, Post(Localisation.Get("Hero/CardFor", Localisation.Get($"Name_Village/{Later}")))), (0, 6, Post(Localisation.Get("Hero/CardReserve"))),
            (1, 1, Ui.Row(6, Picture("Material/RedStar"), Picture("Sign/Puzzle").Set<Image>(static piece => piece.Color = Color.Hex("#F08A2C")))), (1, 2, Picture("HeroStar/Tier0")), (1, 3, Picture("HeroStar/Tier1")),
            (2, 4, Ui.Row(6, Hero("Common", 7), Hero("Epic", 0), Hero("Legend", 33))),
            (3, 0, Picture("Material/YellowStar")),
        ];
        var card = new SceneObject("Card").Size(UIHeroCard.Width, UIHeroCard.Height).With(new CanvasGroup { BlocksTaps = false }).With(
            Ui.Box("Place").Keep(out view._place)).With([.. Pins.Select(static (pin, number) => Number(number).At(pin.Corner, pin.X, pin.Y))]);
        var told = Ui.Column(Gap, [.. lines.Select(static line => Row(line.Sign, line.Text, line.Pin))]);
        var high = lines.Length * (Line + Gap) - Gap;
        const float around = 50;
        return Kit.Popup(view, "HeroCards/Title", Width + 72, 144 + high + UIHeroCard.Height * Above + around, card, told)
            .SizedWhenWide(Width + 72 + UIHeroCard.Width * Beside + 2 * around, 144 + high).With(new WhenWide(isWide =>
            {
                card.Transform.LocalScale = new(isWide ? Beside : Above);
                card.At(isWide ? Align.MiddleLeft : Align.UpperCenter, isWide ? around : 0);
                told.At(isWide ? Align.MiddleRight : Align.LowerCenter);
            }));
    }

    static SceneObject Row(SceneObject sign, int text, int pin) => Ui.Picture("Kit/Well", "Line").Size(Width, Line).Room().With(
        Number(pin).At(Align.MiddleLeft, 18),
        new SceneObject("Signs").Size(Left - Pin - 18, Line).At(Align.MiddleLeft, Pin + 18).With(sign.At(Align.MiddleCenter)),
        Ui.Text(Localisation.Get($"HeroCards/How_{text}", UIHeroStars.Milestone), 32, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 28, TextAlign.Start)).Fill(Left, 8, 24, 8));

    static SceneObject Number(int pin) => Ui.Still("Kit/Badge_Orange", "Pin").Size(Pin, Pin).With(Ui.Text($"{pin + 1}", 34).Fill(4, 5, 4, 3));

    static SceneObject Picture(string sign) => PanelParts.Icon(sign, Sign);

    static SceneObject Hero(string rarity, int hero) => Ui.Still($"Frame/{rarity}").Size(Face, Face).With(PanelParts.Icon($"HeroBust/{hero}", Face - 10).At(Align.LowerCenter, 0, 7));

    /// <summary>As it hangs on a card.</summary>
    static SceneObject Post(string text) => Ui.Still("Kit/Counter", "Post").Size(230, 54).With(Ui.Text(text, 32).Fill(16, 5, 16, 3));
}
