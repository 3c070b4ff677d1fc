partial class UINotEnoughResource
{
    /// <summary>
    /// Inner comes to 868 and HeroHeight to 186. Show adds Frame, BuyHeight and Gap up again for
    /// the window's height, so a change here moves both the layout and that sum.
    /// </summary>
    const float Width = 940, Inner = Width - 72, Face = 150, HeroHeight = Face + 36, BuyHeight = 150, Gap = 14, Frame = 150;

    [Template("Views/UINotEnoughResource")]
    static SceneObject Build()
    {
        // The button has to exist before the tree is built, because Kit.Price takes it from the
        // view below.
        var view = new UINotEnoughResource { btnMaterial = new UIButtonMaterial() };
        // The bar is 868 - 150 - 66 = 652 wide, as wide as the text above it, which leaves room
        // for the face.
        var bar = Ui.Bar("Green", Inner - Face - 66).Keep(out view._bar);
        var popup = Kit.Popup(view, "Get More", Width, 620,
            Ui.Picture("Kit/Well_Deep", "Hero").Size(Inner, HeroHeight).Keep(out view._hero).At(Align.UpperCenter).With(
                Ui.Picture("Frame/Common").Size(Face, Face).Keep(out view._frame).At(Align.MiddleLeft, 18).With(Ui.Picture("Hero/0").Keep(out view._face).Fill(8, 8, 8, 8)),
                Ui.Text("", 42, ink: true).Keep(out view._txtWay).Set<Label>(static text => (text.MinSize, text.Align) = (26, TextAlign.Start))
                    .At(Align.UpperLeft, Face + 42, -30).Size(Inner - Face - 66, 56),
                bar.At(Align.LowerLeft, Face + 42, 34).With(Ui.Text("", 32).Keep(out view._txtPieces).Fill(10, 4, 10, 2))),
            // Of goods somebody from the village tells.
            LackSpeech.Build(out view._says, Inner, "1.1", LootRow.Build(out view._goods, 0.9f)).Keep(out view._scene).At(Align.UpperCenter),
            SolutionList.Build(out view._ways).At(Align.UpperCenter, 0, -HeroHeight - Gap),
            Ui.Picture("Kit/Well", "Trader").Size(Inner, BuyHeight).At(Align.LowerCenter).With(
                LootRow.Build(out view.reward, 0.9f).At(Align.MiddleLeft, 20),
                Ui.Term("Missing/AtOnce", 34, ink: true).Set<Label>(static text => (text.Color, text.MinSize) = (PanelParts.Soft, 24)).Keep(out view._buy),
                Kit.Price(view.btnMaterial, 250, "Blue").Keep(out view._pay),
                Ui.Text("", 28, ink: true).Set<Label>(static text => text.Color = Constant.NotEnough).Keep(out view._txtGems).At(Align.LowerRight, -18, 12).Size(250, 36)
                    .Set<Label>(static text => text.Align = TextAlign.Center)));
        // Show sizes this window anew for its rows, so the 620 above holds only until then. Hero
        // and scene share the same place at the top, and Show switches on one of them.
        view._window = view._content.Find("Window")!;
        return popup;
    }
}
