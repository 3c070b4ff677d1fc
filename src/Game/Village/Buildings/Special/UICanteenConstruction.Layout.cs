/*
 * Builds the canteen's sign of food left and hangs it on the building's UIConstruction, filling
 * the fields that Enter and Show use.
 */
namespace Brindlemoor.Game;

partial class UICanteenConstruction
{
    const float Letters = 36;

    internal static void Dress(SceneObject canteen)
    {
        var ui = new UICanteenConstruction();
        canteen.With(ui);
        canteen.Get<UIConstruction>()!.Hang("Stores", UIConstruction.Label(Count(out ui.supply)).Keep(out ui.content));
    }

    static SceneObject Count(out UIMaterial count)
    {
        // The setter below goes through this local, since a lambda can't capture an out parameter.
        var made = count = new UIMaterial();
        return Ui.Row(8, Ui.Picture("Material/Food").Keep(out count.imgValue).Size(40, 40), Ui.Text("", Letters).Keep(out count.txtValue),
            Ui.Text("", Letters).Set<Label>(name => made.txtName = name), Ui.Term("Food/Left", Letters)).With(count);
    }
}
