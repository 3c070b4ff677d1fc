/*
 * Puts together the sign above a building and fills the fields of UIConstruction with its parts.
 * The level label and the progress bar share the centre of one canvas, so the component has to
 * show one at a time.
 */
namespace Brindlemoor.Game;

partial class UIConstruction
{
    /// <summary>The sign grows when the camera goes far away.</summary>
    internal static UIConstruction Build()
    {
        var ui = new UIConstruction();
        var group = new CanvasGroup { BlocksTaps = false };
        var level = Ui.Picture("Kit/Label", "Level").With(new RowLayout { Padding = new Edges(44, 4, 18, 4), Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred })
            .With(Ui.Text("", 25).Keep(out ui.txtName), Ui.Picture("Kit/Level").With(new LayoutElement { Ignored = true }).With(Ui.Text("", 26).Keep(out ui.txtLevel).Fill()).At(Align.MiddleLeft, -6));
        var progress = Ui.Bar("Green", 190).Keep(out ui._bar).With(Ui.Text("", 24).Keep(out ui.txtTime).Fill(0, 2));
        ui.posLevel = level.At(Align.MiddleCenter);
        ui.posProgress = progress.At(Align.MiddleCenter);
        var sign = new SceneObject("Sign") { Rect = { Size = new Vector2(300, 60) } }.With(new Canvas { InWorld = true, TakesTaps = false }, group).With(level, progress);
        // The zoom component holds the same CanvasGroup that sits on the canvas, so what it does
        // to the group reaches the label and the bar together.
        ui._sign = new SceneObject("Above") { Components = { new UIConstructionToggleByZoomState { _canvas = group } }, Children = { sign } };
        return ui;
    }
}
