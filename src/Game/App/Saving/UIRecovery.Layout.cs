partial class UIRecovery
{
    [Template("Views/UIRecovery")]
    static SceneObject Build()
    {
        var view = new UIRecovery { Mask = MaskType.Black };
        static SceneObject Words(float size, float least, out Label text) => Ui.Text("", size, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, least)).Keep(out text);
        return Kit.Popup(view, "Recovery/Title", 940, 1070,
            // Those who live there are glad to be seen again.
            Vignette.Outside("Work", 868, 420, Ui.Still("MapVisual/Place0", "Village").Keep(out view._village).Size(520, 390).At(Align.LowerCenter, 0, -20),
                Vignette.Villager("0.2", "Cheer", -1.6f, -330), Vignette.Villager("1.1", "Wave", 1.6f, 330))
                .With(Ui.Still("Kit/Done", "Saved").Size(108, 108).At(Align.UpperLeft, -16, 16)).At(Align.UpperCenter),
            Words(38, 26, out view._text).At(Align.UpperCenter, 0, -430).Size(840, 104),
            Ui.Picture("Kit/Well").At(Align.LowerCenter, 0, 136).Size(840, 240).With(
                Words(40, 26, out view._kept).Fill(24, 148, 24, 20), Words(28, 14, out view._more).Set<Label>(static text => text.Color = Ui.Ink.WithAlpha(0.75f)).Fill(24, 16, 24, 88)),
            Ui.Button("Green", "Recovery/Play", view.HideAnimated, 320).At(Align.LowerCenter));
    }
}
