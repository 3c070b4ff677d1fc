partial class UISavingFails
{
    /// <summary>Above the loading views too.</summary>
    const int AboveAll = 2100;

    [Template("Views/UISavingFails")]
    static SceneObject Build()
    {
        var view = new UISavingFails { IsPopup = false, IsBack = false, Mask = MaskType.None };
        var warning = Kit.View(view, Ui.Picture("Kit/Panel_Dark").At(Align.LowerCenter, 0, 330).Size(1000, 190).With(
            Ui.Picture("Sign/Info").Size(84, 84).At(Align.MiddleLeft, 36),
            Ui.Term("Saving/Fails", 32).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 22, TextAlign.Start)).Fill(148, 84, 36, 20),
            Ui.Text(App.DataFolder, 26).Set<Label>(text => (text.Wrap, text.MinSize, text.Align) = (true, 14, TextAlign.Start)).Fill(148, 18, 36, 110)));
        (view._canvas.OverridesOrder, view._canvas.Order, view._canvas.TakesTaps) = (true, AboveAll, false);
        return warning;
    }
}
