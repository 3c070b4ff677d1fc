partial class UIMailReward
{
    const float RowWidth = 980, RowHeight = 170;
    static readonly Color Done = Color.Hex("#5FB548"), Faint = Color.White with { A = 0.5f };

    static readonly Template Row = new("UI/Mail/Row", static () =>
    {
        var row = new UIMailRewardItem();
        return Ui.Picture("Kit/Well", "Mail").Keep(out row._ground).Size(RowWidth, RowHeight).With(row, new Button { Clicked = row.OnClick }).With(
            Ui.Picture("Sign/Mail").Keep(out row._icon).Size(72, 72).At(Align.MiddleLeft, 28),
            Ui.Text("", 36, ink: true).Set<Label>(static text => text.MinSize = 22).Keep(out row._txtTitle).At(Align.UpperLeft, 128, -22).Size(520, 56),
            Ui.Text("", 28, ink: true).Keep(out row._txtDate).At(Align.LowerLeft, 128, 22).Size(240, 44),
            Ui.Picture("Kit/Badge_Blue").Size(84, 44).With(Ui.Text("", 24).Keep(out row._txtTag).Fill(4, 4, 4, 2)).At(Align.LowerLeft, 380, 22).Keep(out row._objTag),
            LootRow.Build(out row._uiReward, 0.8f, 8).At(Align.MiddleRight, -28),
            Ui.Picture("Sign/Check").Set<Image>(static sign => sign.Color = Done).Size(72, 72).At(Align.MiddleRight, -44).Keep(out row._objReceived));
    });

    [Template("Views/UIMailReward")]
    static SceneObject Build()
    {
        var view = new UIMailReward();
        return Kit.Page(view, "Mail/Title",
            Ui.List(Row, 14).Keep(out view._scrollView).Fill(0, 130, 0, 0),
            Ui.Box("Empty").With(Ui.Picture("Sign/Mail").Set<Image>(static sign => sign.Color = Ui.Ink with { A = 0.4f }).Size(160, 160).At(Align.MiddleCenter, 0, 90),
                Ui.Term("Mail/Empty", 38, ink: true).At(Align.MiddleCenter, 0, -40).Size(800, 60)).Keep(out view._objEmpty),
            Ui.Button("Red", "Mail/DeleteAll", view.DeleteAll, 360).Keep(out view._deleteAll).At(Align.LowerLeft, 60, 8),
            Ui.Button("Green", "Mail/ClaimAll", view.ClaimAll, 360).Keep(out view._claimAll).At(Align.LowerRight, -60, 8));
    }
}
