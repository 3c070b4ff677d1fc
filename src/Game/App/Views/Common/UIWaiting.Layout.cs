partial class UIWaiting
{
    [Template("Views/UIWaiting")]
    static SceneObject Build()
    {
        var view = new UIWaiting { Mask = MaskType.Black, IsBack = false };
        // Only seven tenths of the circle are filled: a closed ring would look still however it
        // turned.
        var wheel = Ui.Picture("Kit/Ring_Fill").Size(130, 130).Set<Image>(ring => (ring.Fill, ring.FillFrom, ring.FillAmount) = (Fill.Circle, Edge.Top, 0.7f));
        // Only the arc turns; the ring behind it carries the component and stands still.
        view._progress = new UIProgressWaiting { _progress = wheel.Rect };
        return Kit.View(view, Ui.Picture("Kit/Ring", "Wheel").Size(130, 130).With(view._progress).With(wheel.At(Align.MiddleCenter)).At(Align.MiddleCenter));
    }
}
