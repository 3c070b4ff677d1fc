partial class UIRecovery
{
    const float Width = 940, Brief = 190, WithFile = 264;

    [Template("Views/UIRecovery")]
    static SceneObject Build()
    {
        var view = new UIRecovery { Mask = MaskType.Black };
        static SceneObject Words(float size, float least, out Label text) => Ui.Text("", size, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, least)).Keep(out text);
        return Kit.Popup(view, "Recovery/Title", Width, 0,
            // Those who live there have put it right again, and nobody cheers about a loss.
            Vignette.Outside("Work", 868, 420,
                Ui.Picture("Construction/Furnace/Lv1", "Furnace").Keep(out view._furnace).Set<Image>(static fire => fire.KeepsAspect = true)
                    .Size(330, 330).At(Align.LowerCenter, 0, 26),
                Vignette.Villager("4", "Hammer", -1.6f, -330), Vignette.Villager("1.1", "Look", 1.6f, 330)).At(Align.UpperCenter),
            Words(38, 26, out view._text).At(Align.UpperCenter, 0, -430).Size(840, 104),
            Ui.Picture("Kit/Well").Keep(out view._loss).At(Align.LowerCenter, 0, 118).With(
                Words(36, 26, out view._kept).At(Align.UpperCenter, 0, -14).Size(800, 86),
                Words(30, 14, out view._more).Set<Label>(static text => text.Color = Ui.Ink.WithAlpha(0.75f)).Fill(24, 16, 24, 100)),
            Ui.Button("Green", "Recovery/Play", view.HideAnimated, 320).At(Align.LowerCenter));
    }

    /// <summary>As high as what there is to say.</summary>
    void Fit(bool hasFile)
    {
        const float others = 812;
        var height = hasFile ? WithFile : Brief;
        _loss.Size(840, height);
        _content.Find("Window")!.Rect.Size = new(Width, others + height);
    }
}
