using Brindlemoor.Game;

partial class UIHeroGearEvolve
{
    [Template("Views/UIHeroGearEvolve")]
    static SceneObject Build()
    {
        var view = new UIHeroGearEvolve();
        var price = Ui.Row(10, Ui.Term("Gear/Merge", 38), Ui.Picture("Material/GearCoin").Size(54, 54), Ui.Text("", 38).Keep(out view._txtPrice));
        return Kit.Page(view, "Gear/Merge",
            Ui.Picture("Kit/Well_Deep", "Chosen").Stretch(Align.UpperCenter, 560).With(
                Ui.Term("Gear/MergeHint", 38, ink: true).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 28)).Keep(out view._hint).At(Align.MiddleCenter).Size(820, 200),
                Ui.Box("Content").Keep(out view._chosenContent).With(
                    Ui.Row(40, UIGearItem.Build(out view._main, 220), Ui.Column(8, Ui.Picture("Kit/Next").Size(64, 76), Ui.Text("", 36, ink: true).Keep(out view._txtPieces)), UIGearItem.Build(out view._result, 220)).At(Align.UpperCenter, 0, -24),
                    Ui.Text("", 34, ink: true).Keep(out view._txtStats).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -262).Size(900, 50),
                    Ui.Row(20, Ui.Button("Blue_Small", Ui.Picture("Sign/Minus").Size(44, 44).At(Align.MiddleCenter, 0, 4), view.SubtractEvolve, 110).Named("Less"), Ui.Text("", 52, ink: true).Keep(out view._txtNumber).With(new LayoutElement { PreferredWidth = 110, PreferredHeight = 70 }),
                        Ui.Button("Blue_Small", Ui.Picture("Sign/Plus").Size(44, 44).At(Align.MiddleCenter, 0, 4), view.AddEvolve, 110).Named("More")).At(Align.UpperCenter, 0, -326),
                    Ui.Button("Green", price.At(Align.MiddleCenter, 0, 5), view.Evolve, 380).Named("Merge").Keep(out view._btnEvolve).At(Align.LowerCenter, 0, 22))),
            UIGearGrid.Build(out view._grid).Fill(4, 0, 4, 584)).With(new ViewCounters { _types = [FixType.GearCoin] });
    }
}
