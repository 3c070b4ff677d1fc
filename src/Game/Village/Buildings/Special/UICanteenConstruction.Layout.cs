namespace Brindlemoor.Game;

partial class UICanteenConstruction
{
    const float Letters = 36;

    internal static void Dress(SceneObject canteen)
    {
        var ui = new UICanteenConstruction();
        var stores = UIConstruction.Label(Count(out ui.supply)).Keep(out ui._stores);
        var line = Ui.Row(8, stores, Menu(ui).Keep(out ui._menu)).Keep(out ui.content);
        canteen.With(ui);
        canteen.Get<UIConstruction>()!.Hang("Stores", line);
    }

    static SceneObject Menu(UICanteenConstruction ui) => Ui.Picture("Kit/Badge_Blue", "Menu")
        .With(new RowLayout { Padding = new Edges(18, 4, 20, 4), Align = Align.MiddleCenter }, new SizeFitter { Width = Fit.Preferred }, new Button { Clicked = ui.OpenMenu }, new CoversSigns { InWorld = true, OnlyStopsGains = true }).With(Ui.Term("Canteen/Menu", 42));

    static SceneObject Count(out UIMaterial count)
    {
        var made = count = new UIMaterial();
        return Ui.Row(8, Ui.Picture("Material/Food").Keep(out count.imgValue).Size(40, 40), Ui.Text("", Letters).Keep(out count.txtValue), Ui.Text("", Letters).Set<Label>(name => made.txtName = name), Ui.Term("Food/Left", Letters)).With(count);
    }
}
