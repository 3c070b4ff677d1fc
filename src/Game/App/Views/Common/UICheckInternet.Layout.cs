partial class UICheckInternet
{
    [Template("Views/UICheckInternet")]
    static SceneObject Build()
    {
        var view = new UICheckInternet { Mask = MaskType.Black };
        return Kit.Popup(view, "No Connection", 820, 500,
            Ui.Term("Des No Connection", 38, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).Fill(10, 130, 10, 0),
            Ui.Button("Blue", "Try Again", view.Reconnect, 300).At(Align.LowerLeft, 20),
            Ui.Button("Green", "Play Offline", view.HideAnimated, 300).At(Align.LowerRight, -20));
    }
}
