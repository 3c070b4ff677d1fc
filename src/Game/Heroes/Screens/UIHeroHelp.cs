/// <summary>All that the cards in the list of heroes show by signs and colours.</summary>
public sealed class UIHeroHelp : UIView
{
    const float Width = 1000, Line = 116, Gap = 10, Left = 304, Sign = 84, Face = 88;
    /// <summary>Whose building waits there.</summary>
    const int Later = 2;

    [Template("Views/UIHeroHelp")]
    static SceneObject Build()
    {
        SceneObject[] signs =
        [
            Picture("Material/YellowStar"), Ui.Row(6, Picture("Material/RedStar"), Picture("Sign/Puzzle").Set<Image>(static piece => piece.Color = Color.Hex("#F08A2C"))), Picture("HeroStar/Tier0"), Picture("HeroStar/Tier1"),
            Ui.Row(6, Hero("Common", 7), Hero("Epic", 0), Hero("Legend", 33)),
            Post(Localisation.Get("Hero/CardFor", Localisation.Get($"Name_Village/{Later}"))), Post(Localisation.Get("Hero/CardReserve")),
        ];
        return Kit.Popup(new UIHeroHelp(), "HeroCards/Title", Width + 72, 144 + signs.Length * (Line + Gap), Ui.Column(Gap, [.. signs.Select(Row)]).At(Align.UpperCenter));
    }

    static SceneObject Row(SceneObject sign, int number) => Ui.Picture("Kit/Well", "Line").Size(Width, Line).Room().With(
        new SceneObject("Signs").Size(Left, Line).At(Align.MiddleLeft).With(sign.At(Align.MiddleCenter)),
        Ui.Text(Localisation.Get($"HeroCards/How_{number}", UIHeroStars.Milestone), 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 28, TextAlign.Start)).Fill(Left, 8, 24, 8));

    static SceneObject Picture(string sign) => PanelParts.Icon(sign, Sign);

    static SceneObject Hero(string rarity, int hero) => Ui.Still($"Frame/{rarity}").Size(Face, Face).With(PanelParts.Icon($"HeroBust/{hero}", Face - 10).At(Align.LowerCenter, 0, 7));

    /// <summary>As it hangs on a card.</summary>
    static SceneObject Post(string text) => Ui.Still("Kit/Counter", "Post").Size(230, 54).With(Ui.Text(text, 32).Fill(16, 5, 16, 3));
}
