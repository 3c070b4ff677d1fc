/// <summary>Questions that players ask, each with a picture and its answer.</summary>
public sealed class UIHelp : UIView
{
    const float Width = 950, Height = 262, Picture = 190;

    static readonly IReadOnlyList<string> Pictures = ["Construction/Furnace/Lv1", "CommonIcon/Sick", "CommonIcon/Goods", "MapVisual/Lamp_Lit", "Construction/Generator/Lv2", "Chest/Wood", "Offer/FirstPurchase"];

    [Template("Views/UIHelp")]
    static SceneObject Build()
    {
        var grid = new GridLayout { Cell = new(Width, Height), Spacing = new(16, 16), Align = Align.UpperCenter, CentresLastRow = true };
        var entries = new SceneObject("Entries").With(grid, new SizeFitter { Height = Fit.Preferred }, new WhenWide(isWide => grid.Columns = isWide ? 2 : 1)).With([.. Pictures.Select(Entry)]);
        return Kit.WidePage(new UIHelp(), "Setting/Help", 1990, Ui.Scroll(entries).Fill());
    }

    static SceneObject Entry(string picture, int number) => Ui.Picture("Kit/Well", "Entry").With(
        Ui.Picture("Frame/Common").Size(Picture, Picture).At(Align.MiddleLeft, 24).With(PanelParts.Icon(picture, 152).At(Align.MiddleCenter, 0, 4)),
        Words($"Help/Question_{number}", 38).Fill(Picture + 48, Height - 76, 20, 24),
        Words($"Help/Answer_{number}", 31).Set<Label>(static text => text.Wrap = true).Fill(Picture + 48, 14, 20, 80));

    static SceneObject Words(string term, float size) => Ui.Term(term, size, ink: true).Set<Label>(static text => (text.Align, text.Vertical, text.MinSize) = (TextAlign.Start, TextVertical.Top, 26));
}
