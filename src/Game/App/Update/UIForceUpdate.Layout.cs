partial class UIForceUpdate
{
    [Template("Views/UIForceUpdate")]
    static SceneObject Build()
    {
        // Made before the popup, because the button below takes this view's own OnClickUpdate as
        // its handler.
        var view = new UIForceUpdate { IsBack = false, Mask = MaskType.Black };
        // The button's handler hides the popup where DeviceManager.IsBlackList is true and asks to
        // quit everywhere else.
        var popup = Kit.Popup(view, "Force Update", 820, 480,
            Ui.Term("Des Force Update", 38, ink: true).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 24)).Fill(10, 130, 10, 0),
            Ui.Button("Green", "Close Game", view.OnClickUpdate, 320).At(Align.LowerCenter));
        (view._canvas.OverridesOrder, view._canvas.Order) = (true, AboveLoading);
        return popup;
    }

    /// <summary>Loading views have 2000.</summary>
    const int AboveLoading = 2001;
}
