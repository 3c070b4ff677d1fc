/*
 * Builds the canteen's display in the world: Dress makes the component, fills its fields while
 * laying out two counts and a menu button, then hangs them from the building's sign.
 */
namespace Brindlemoor.Game;

partial class UICanteenConstruction
{
    /// <summary>They hang below the sign with the canteen's name.</summary>
    static readonly Vector2 Below = new(0, -0.55f);

    /// <summary>
    /// The canteen must already carry a UIConstruction whose sign exists, since the stores become
    /// that sign's child.
    /// </summary>
    internal static void Dress(SceneObject canteen)
    {
        var ui = new UICanteenConstruction();
        // Only the counts let taps through; the menu button stands outside this group.
        var stores = Ui.Picture("Kit/Label").With(new RowLayout { Padding = new Edges(14, 2, 16, 2), Spacing = 14, Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred }, new CanvasGroup { BlocksTaps = false })
            .With(Count(out ui.supply), Count(out ui.food));
        var line = Ui.Row(8, stores, Ui.IconButton("MealServedStatus/0", ui.OpenMenu).Named("Menu").Keep(out ui._menu).Size(64, 64)).Keep(out ui.content);
        // Shared by the sign and the zoom toggle, so one group covers counts and button alike.
        var group = new CanvasGroup();
        canteen.With(ui);
        canteen.Get<UIConstruction>()!._sign.Children.Add(new SceneObject("Stores") { Transform = { LocalPosition = Below.At(0) }, Components = { new UIToggleByZoomState { _canvas = group } }, Children =
        {
            new SceneObject("Sign") { Rect = { Size = new Vector2(360, 64) } }.With(new Canvas { InWorld = true }, group).With(line.At(Align.MiddleCenter)),
        } });
    }

    static SceneObject Count(out UIMaterial count)
    {
        count = new UIMaterial();
        return Ui.Row(4, Ui.Picture("Material/Food").Keep(out count.imgValue).Size(40, 40), Ui.Text("", 25).Keep(out count.txtValue)).With(count);
    }
}
