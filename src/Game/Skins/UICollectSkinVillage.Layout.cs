using Brindlemoor.Game;

partial class UICollectSkinVillage
{
    const float Cell = 174, NameHeight = 40, Gap = 16;

    static readonly Template<ItemCollectSkinVillage> Card = new("UI/Skins/Card", static () =>
    {
        var card = new ItemCollectSkinVillage();
        return new SceneObject("Outfit").Size(Cell, Cell + NameHeight).With(card, new Image { Color = Color.Clear }, new Button { Clicked = card.OnEquip, Feedback = Feedback.Scale }).With(
            Ui.Picture("SkinVillageAvatar/0", "Picture").Size(Cell, Cell).Keep(out card._iconSkin).At(Align.UpperCenter),
            Ui.Text("", 26, ink: true).Keep(out card._name).Set<Label>(static name => name.MinSize = 16).At(Align.LowerCenter).Size(Cell, NameHeight),
            Mark("Kit/Badge_Green", "Sign/Check").Keep(out card._inUse).At(Align.UpperRight, 4, 4), Mark("Kit/Badge_Blue", "Sign/Lock").Keep(out card._lock).At(Align.UpperRight, 4, 4),
            Kit.Badge().Keep(out card._new).At(Align.UpperLeft, -4, 4));
    });

    [Template("Views/UICollectSkinVillage")]
    static SceneObject Build()
    {
        var view = new UICollectSkinVillage();
        return Kit.WidePage(view, "Skins/Title", 1290,
            Ui.Term("Skins/Hint", 30, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.UpperCenter).Size(960, 70),
            Ui.Scroll(Ui.Column(18, Head("Skins/Men"), Grid(view, Gender.Male), Head("Skins/Women"), Grid(view, Gender.Female))).Fill(top: 80).Keep(out view._scroll)).Set<Button>(close => close.Clicked = view.Back);
    }

    static SceneObject Mark(string ground, string sign) => Ui.Picture(ground, "Mark").Size(48, 48).With(Ui.Picture(sign).Size(28, 28).At(Align.MiddleCenter, 0, 1));
    static SceneObject Head(string term) => Ui.Term(term, 38, ink: true).Size(900, 52).With(new LayoutElement { PreferredHeight = 52, PreferredWidth = 900 });

    static SceneObject Grid(UICollectSkinVillage view, Gender gender)
    {
        var grid = new GridLayout { Cell = new(Cell, Cell + NameHeight), Spacing = new(Gap, Gap), Align = Align.UpperCenter, CentresLastRow = true };
        return view._grids[gender] = new SceneObject(gender.ToString()).With(grid, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred }, new WhenWide(isWide => grid.Columns = isWide ? 6 : 5));
    }
}
