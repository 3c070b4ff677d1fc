partial class UILootEffect
{
    /// <summary>
    /// Shared by this view and the canvas of each flying item, which hangs under its counter and so
    /// needs an order of its own.
    /// </summary>
    internal const int Order = 950;
    /// <summary>So many stand side by side between the buttons at both edges.</summary>
    const int Columns = 4;
    const float Cell = 184, Gap = 8;

    [Template("Views/UILootEffect")]
    static SceneObject Build()
    {
        var view = new UILootEffect { IsPopup = false, IsBack = false, Mask = MaskType.None, _objTmp = new Template("UI/LootPlace", () => new SceneObject("Place").Size(Cell, Cell)) };
        var effect = Kit.View(view,
            Ui.Box("Mask", new Image { Color = Color.Clear }).FillWindow().Keep(out view._objMask),
            Row("Items").Keep(out view._container).At(Align.MiddleCenter),
            Row("Earlier").Keep(out view._containerCache).At(Align.MiddleCenter));
        (view._canvas.OverridesOrder, view._canvas.Order) = (true, Order);
        // Off until a flight asks for it; Start turns it on and off again after MaskSeconds.
        view._objMask.Active = false;
        // Rewards fly in from anywhere in the village.
        return effect.With(new WholeWindow { Fills = false });
    }

    /// <summary>
    /// The last column needs no gap behind it: 4 * (184 + 8) - 8 = 760 wide.
    /// </summary>
    static SceneObject Row(string name) => new SceneObject(name).Size(Columns * (Cell + Gap) - Gap, 600)
        .With(new GridLayout { Cell = new(Cell, Cell), Spacing = new(Gap, 3 * Gap), Columns = Columns, Align = Align.MiddleCenter });
}
