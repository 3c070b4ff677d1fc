/*
 * Builds the scene objects of the statistic popup: the window itself and the two row templates
 * that fill it. Each template makes its row component, ties the tile's button to the row's
 * OnClick, and hands the child objects to the row's fields through Keep. Build leaves _primary and
 * _chain empty, and the other part of the class spawns rows from the templates into them.
 */
using Brindlemoor.Game;

partial class UIResourceStatistic
{
    const float Width = 1000, Height = 1290, PrimaryHeight = 210;

    static readonly Template PrimaryGoods = new("UI/Statistic/Primary", static () =>
    {
        var row = new UIPrimaryGoodsStatisticItem();
        return Tile("Primary", 300, PrimaryHeight).With(row).With(new Button { Clicked = row.OnClick }).With(
            Ui.Text("", 32, ink: true).Keep(out row._name).At(Align.UpperCenter, 0, -14),
            Icon(92).Keep(out row._goodsIcon).Keep(out row.posHint).At(Align.MiddleCenter, 0, 4),
            Ui.Row(10, Icon(40).Keep(out row._statusIcon), Ui.Text("", 30, ink: true).Keep(out row._statusText)).At(Align.LowerCenter, 0, 12));
    });

    static readonly Template Good = new("UI/Statistic/Good", static () =>
    {
        var row = new UIProductionChainItem();
        // The columns are placed by hand and must fit the tile's 920: the name spans 212 to 442,
        // then come 446 to 616, 616 to 776 and 780 to 910. Widening one means moving those after
        // it.
        return Tile("Good", 920, 108).With(row).With(new Button { Clicked = row.OnClick }).With(
            Ui.Row(6, Icon(56).Keep(out row._source), Ui.Picture("Kit/Next").Size(22, 26)).Keep(out row.objSource).At(Align.MiddleLeft, 16),
            Icon(84).Keep(out row.resource).Keep(out row.posHint).At(Align.MiddleLeft, 112),
            Cell(30, 212, 230).Keep(out row._name),
            Icon(48).Set<Image>(static sign => (sign.Sprite, sign.Color) = (Sprites.Find("Sign/Lock"), Ui.Ink)).Keep(out row.objLock).At(Align.MiddleRight, -40),
            Ui.Box("Content").Keep(out row.objContent).With(
                Cell(30, 446, 170).Keep(out row.txtIn), Cell(30, 616, 160).Keep(out row.txtOut), Cell(34, 780, 130).Keep(out row.txtInstock)));
    });

    [Template("Views/UIResourceStatistic")]
    static SceneObject Build()
    {
        var view = new UIResourceStatistic { Mask = MaskType.Black };
        // The last inset is 210 + 20 = 230, which ties the scrolled chain to the height of the
        // primary tiles, so a change to PrimaryHeight moves both.
        return Kit.Popup(view, "Statistic/Title", Width, Height,
            Ui.Row(14).Named("Primary").Keep(out view._primary).At(Align.UpperCenter),
            Ui.Scroll(Ui.Column(10).Named("Chain").Keep(out view._chain)).Fill(0, 0, 0, PrimaryHeight + 20));
    }

    /// <summary>
    /// The size is given twice: as the picture's own, and as the preferred size that a surrounding
    /// row or column reads.
    /// </summary>
    static SceneObject Tile(string name, float width, float height) =>
        Ui.Picture("Kit/Well", name).Size(width, height).With(new LayoutElement { PreferredWidth = width, PreferredHeight = height });

    static SceneObject Icon(float size) => Ui.Picture("Material/Wood", "Icon").Size(size, size).With(new LayoutElement { PreferredWidth = size, PreferredHeight = size });

    static SceneObject Cell(float size, float x, float width) =>
        Ui.Text("", size, ink: true).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Left, 20)).Size(width, 60).At(Align.MiddleLeft, x);
}
