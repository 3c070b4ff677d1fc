/*
 * Builds the popup's tree around a view that is created first, so that its fields can be filled on
 * the way. The clear button behind the cards calls Close, and the arrows page through the carousel
 * that Build later fills.
 */
using Brindlemoor.Game;

partial class UIPackage
{
    [Template("Views/UIPackage")]
    static SceneObject Layout()
    {
        var view = new UIPackage { Mask = MaskType.Black };
        return Kit.View(view, WidePage.Build(static _ => { },
            // The card folds up before it goes.
            Ui.Box("Beside", new Image { Color = Color.Clear }, new Button { Clicked = view.Close, IsBehind = true }),
            new SceneObject("Cards").Size(1080, 1400).With(view._carousel = new Carousel(), new Mask()).At(Align.MiddleCenter, 0, -24),
            Ui.Box("Arrows").Keep(out view._arrows).With(
                Ui.IconButton("Kit/Arrow_Left", () => view._carousel.Previous()).At(Align.MiddleLeft, 8),
                Ui.IconButton("Kit/Arrow_Right", () => view._carousel.Next()).At(Align.MiddleRight, -8)).At(Align.MiddleCenter).Size(1080, 200)));
    }
}
