// How a view is written: this half of the class builds it, with the words of Ui and Kit. It is registered under "Views/" and
// the view's full name, so that GameScene finds it; Keep hands the parts to the fields of the other half.
partial class UIConfirm
{
    const float Scene = 260, Aside = 230;

    [Template("Views/UIConfirm")]
    static SceneObject Build()
    {
        var view = new UIConfirm { spRed = Sprites.Find("Kit/Button_Red"), spGreen = Sprites.Find("Kit/Button_Green") };
        // Somebody asks it, and somebody waits for the answer.
        return Kit.Popup(view, "", 820, 520 + Scene,
            Vignette.Build(744, Scene, Vignette.Villager("0.3", "Wave", -1.3f, -Aside), Vignette.Villager("1.1", "Idle", 1.3f, Aside),
                Ui.Picture("Kit/Round", "About").Set<Image>(static ground => (ground.Color, ground.TakesTaps) = (Color.Hex("#EAF3FF"), false)).Keep(out view._about).Size(190, 190).At(Align.MiddleCenter, 0, 6)
                    .With(Ui.Picture("Sign/Info").Set<Image>(static thing => (thing.KeepsAspect, thing.TakesTaps) = (true, false)).Keep(out view._thing).Fill(16, 16, 16, 16))).At(Align.UpperCenter),
            Ui.Text("", 38, ink: true).Keep(out view.txtDescription).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 26)).Fill(10, 130, 10, Scene + 8),
            Ui.Button("Green", "No", view.HideAnimated, 300).Named("No").Keep(out view.imgBtnNo).At(Align.LowerLeft, 20),
            Ui.Button("Red", "Yes", view.OnClickYes, 300).Named("Yes").Keep(out view.imgBtnYes).At(Align.LowerRight, -20))
            .Keep(out view.txtTittle);
    }
}
