// How a view is written: this half of the class builds it, with the words of Ui and Kit. It is registered under "Views/" and
// the view's full name, so that GameScene finds it; Keep hands the parts to the fields of the other half.
partial class UIConfirm
{
    const float Width = 788, Scene = 560, Aside = 240, Floor = 50;

    [Template("Views/UIConfirm")]
    static SceneObject Build()
    {
        var view = new UIConfirm { spRed = Sprites.Find("Kit/Button_Red"), spGreen = Sprites.Find("Kit/Button_Green") };
        // Somebody asks it, and somebody waits for the answer.
        return Kit.Popup(view, "", Width + 72, 144 + Scene + 112,
            Vignette.Build(Width, Scene, Vignette.Villager("0.3", "Wave", -1.9f, -Aside), Vignette.Villager("1.1", "Look", 1.9f, Aside), Ui.Still("Land/Bonfire").Set<Image>(static fire => fire.KeepsAspect = true).Size(170, 170).At(Align.LowerCenter, 0, Floor - 20),
                Ui.Picture("Kit/Round", "About").Set<Image>(static ground => (ground.TakesTaps, ground.Color) = (false, Color.Hex("#EAF3FF"))).Keep(out view._about).Size(230, 230).At(Align.LowerCenter, 0, Floor)
                    .With(Ui.Picture("Sign/Info").Set<Image>(static thing => (thing.KeepsAspect, thing.TakesTaps) = (true, false)).Keep(out view._thing).Fill(16, 16, 16, 16)),
                Kit.Speech(Width - 60, 190, Ui.Text("", 40, ink: true).Keep(out view.txtDescription)).At(Align.UpperCenter, 0, -28)).At(Align.UpperCenter),
            Ui.Button("Green", "No", view.HideAnimated, 340).Named("No").Keep(out view.imgBtnNo).At(Align.LowerLeft, 20),
            Ui.Button("Red", "Yes", view.OnClickYes, 340).Named("Yes").Keep(out view.imgBtnYes).At(Align.LowerRight, -20))
            .Keep(out view.txtTittle);
    }
}
