/// <summary>All that the cards in the list of heroes show by signs and colours.</summary>
public sealed class UIHeroHelp : UIView
{
    const float Width = 930, Line = 128, Gap = 12, Sign = 92;

    static readonly IReadOnlyList<string[]> Signs =
        [["Material/YellowStar"], ["Material/RedStar", "Sign/Puzzle"], ["HeroStar/Tier0"], ["HeroStar/Tier1"], ["Frame/Common", "Frame/Epic", "Frame/Legend"], ["FeatureUnlockIcon/HEROES"]];

    [Template("Views/UIHeroHelp")]
    static SceneObject Build() => Kit.Popup(new UIHeroHelp(), "HeroCards/Title", Width + 72, 144 + Signs.Count * (Line + Gap), Ui.Column(Gap, [.. Signs.Select(Row)]).At(Align.UpperCenter));

    static SceneObject Row(string[] signs, int number)
    {
        const float left = 220;
        var size = signs.Length > 2 ? Sign * 0.64f : Sign;
        return Ui.Picture("Kit/Well", "Line").Size(Width, Line).Room().With(
            new SceneObject("Signs").Size(left, Line).At(Align.MiddleLeft).With(Ui.Row(6, [.. signs.Select(sign => Picture(sign, size))]).At(Align.MiddleCenter)),
            Ui.Text(Localisation.Get($"HeroCards/How_{number}", UIHeroStars.Milestone), 34, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize, text.Align) = (true, 28, TextAlign.Start)).Fill(left, 10, 24, 10));
    }

    static SceneObject Picture(string sign, float size) => PanelParts.Icon(sign, size).Set<Image>(image => image.Color = sign.StartsWith("Sign/", StringComparison.Ordinal) ? Color.Hex("#F08A2C") : Color.White);
}
