namespace Brindlemoor.Game;

/// <summary>A number now and what it becomes.</summary>
public sealed class UIStatChangeStarUp : MonoEntity
{
    internal Image _imgIcon = null!;
    internal Label _txtTitle = null!, _txtCurrentValue = null!, _txtNextValue = null!;

    public void Set(string icon, string title, string current, string next) =>
        (_imgIcon.Sprite, _txtTitle.Text, _txtCurrentValue.Text, _txtNextValue.Text) = (Sprites.Find(icon), title, current, next);

    internal static SceneObject Build(out UIStatChangeStarUp change)
    {
        var made = change = new UIStatChangeStarUp();
        return Ui.Picture("Kit/Well", "Change").Size(840, 88).With(new LayoutElement { PreferredWidth = 840, PreferredHeight = 88 }, made).With(
            Ui.Picture("HeroStat/ATK", "Icon").Size(68, 68).Set<Image>(static icon => icon.KeepsAspect = true).Keep(out made._imgIcon).At(Align.MiddleLeft, 16),
            Ui.Text("", 34, ink: true).Keep(out made._txtTitle).At(Align.MiddleLeft, 104).Size(330, 60).Set<Label>(static text => text.MinSize = 20),
            Ui.Text("", 36, ink: true).Keep(out made._txtCurrentValue).At(Align.MiddleRight, -256).Size(150, 60).Set<Label>(static text => text.MinSize = 20),
            Ui.Picture("Kit/Next").Size(46, 46).At(Align.MiddleRight, -190),
            Ui.Text("", 40).Keep(out made._txtNextValue).At(Align.MiddleRight, -22).Size(156, 60).Set<Label>(static text => (text.Color, text.MinSize) = (Color.Hex("#A6DE62"), 20)));
    }
}
