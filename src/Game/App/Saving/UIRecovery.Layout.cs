partial class UIRecovery
{
    [Template("Views/UIRecovery")]
    static SceneObject Build()
    {
        var view = new UIRecovery { Mask = MaskType.Black };
        return Kit.Popup(view, "Recovery/Title", 940, 900,
            Ui.Text("", 36, ink: true).Keep(out view._text).Set<Label>(text => (text.Wrap, text.MinSize, text.Vertical) = (true, 22, TextVertical.Top)).Fill(16, 330, 16, 0),
            Ui.Picture("Kit/Well").At(Align.LowerCenter, 0, 136).Size(840, 170).With(
                Ui.Text("", 26, ink: true).Keep(out view._file).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 14)).Fill(24, 12, 24, 12)),
            Ui.Button("Green", "Recovery/Play", view.HideAnimated, 320).At(Align.LowerCenter));
    }
}
