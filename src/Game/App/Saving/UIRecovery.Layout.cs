partial class UIRecovery
{
    [Template("Views/UIRecovery")]
    static SceneObject Build()
    {
        var view = new UIRecovery { Mask = MaskType.Black };
        static SceneObject Words(float size, float least, out Label text) => Ui.Text("", size, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, least)).Keep(out text);
        return Kit.Popup(view, "Recovery/Title", 940, 980,
            Ui.Picture("Kit/Window", "Frame").Size(500, 320).At(Align.UpperCenter).With(Ui.Picture("MapVisual/0", "Village").Keep(out view._village).Fill(20, 20, 20, 20),
                Ui.Picture("Kit/Check_On").Size(96, 96).At(Align.LowerRight, 30, -24)),
            Words(38, 26, out view._text).At(Align.UpperCenter, 0, -340).Size(840, 110),
            Ui.Picture("Kit/Well").At(Align.LowerCenter, 0, 136).Size(840, 240).With(
                Words(40, 26, out view._kept).Fill(24, 148, 24, 20), Words(28, 14, out view._more).Set<Label>(static text => text.Color = Ui.Ink.WithAlpha(0.75f)).Fill(24, 16, 24, 88)),
            Ui.Button("Green", "Recovery/Play", view.HideAnimated, 320).At(Align.LowerCenter));
    }
}
