partial class UINotEnoughResource
{
    [Template("Views/UINotEnoughResource")]
    static SceneObject Build()
    {
        var view = new UINotEnoughResource { btnMaterial = new UIButtonMaterial() };
        var buy = Kit.Price(view.btnMaterial, 420);
        buy.Find("Amount")!.With(Ui.Term("Missing/Buy", 40).Named("Buy"));
        buy.Find("Buy")!.SiblingIndex = 0;
        return Kit.Popup(view, "Not Enough Materials", 900, 620,
            Ui.Text("", 36, ink: true).Keep(out view._txtWay).Set<Label>(static text => text.MinSize = 24).At(Align.UpperCenter, 0, -6).Size(800, 50),
            Ui.Picture("Kit/Well").Fill(0, 150, 0, 70).With(LootRow.Build(out view.reward).At(Align.MiddleCenter)),
            Ui.Button("Blue", "Missing/Find", view.Find, 380).Keep(out view._btnFind).At(Align.LowerLeft, 10, 6), buy.At(Align.LowerCenter, 0, 6));
    }
}
