namespace Brindlemoor.Game;

partial class UICanteenConstruction
{
    internal static void Dress(SceneObject canteen)
    {
        var ui = new UICanteenConstruction();
        var stores = UIConstruction.Label(Count(out ui.supply));
        var line = Ui.Row(8, stores, Ui.IconButton("MealServedStatus/0", ui.OpenMenu).Named("Menu").Keep(out ui._menu).Size(64, 64)).Keep(out ui.content);
        canteen.With(ui);
        canteen.Get<UIConstruction>()!.Hang("Stores", line);
    }

    static SceneObject Count(out UIMaterial count)
    {
        count = new UIMaterial();
        return Ui.Row(4, Ui.Picture("Material/Food").Keep(out count.imgValue).Size(40, 40), Ui.Text("", 25).Keep(out count.txtValue)).With(count);
    }
}
