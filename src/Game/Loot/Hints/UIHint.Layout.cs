partial class UIHint
{
    const int Order = 900;

    [Template("Views/UIHint")]
    static SceneObject Build()
    {
        // Because the view is no popup, OnPopup ignores it, and its own appearance does not end a
        // hint.
        var view = new UIHint { IsPopup = false, IsBack = false, Mask = MaskType.None, _template = Box };
        var hint = Kit.View(view);
        (view._canvas.OverridesOrder, view._canvas.Order) = (true, Order);
        view._content.Active = true;
        return hint;
    }

    static readonly Template<UIHintItem> Box = new("UI/Hint", () =>
    {
        // Created before the tree, because the calls to Keep below fill its fields and the button
        // is bound to its Direction method.
        var item = new UIHintItem();
        var head = Ui.Row(14,
            Ui.Picture("Sign/Info", "Icon").Set<Image>(icon => icon.KeepsAspect = true).Room(72).Keep(out item._icon),
            Ui.Text("", 38).Set<Label>(title => item._titleLook = (title.Color, title.Outline, title.Drop)).Keep(out item._title), Ui.Text("", 38).Set<Label>(value => value.Color = Color.Hex("#FFE98A")).Keep(out item._value));
        // Kept twice, as label and as layout element: UIHintItem.Set changes the width of this
        // text for each hint, while the other plain texts keep their limit of 520.
        var text = Plain("#D5DCF5").Keep(out item._description).Keep(out item._width);
        var box = Ui.Picture("Kit/Tooltip", "Box").Keep(out item._box).Keep(out item._ground)
            .With(item._lines = new ColumnLayout { Spacing = 14, Align = Align.UpperCenter }, new SizeFitter { Width = Fit.Preferred, Height = Fit.Preferred })
            .With(head.Keep(out item._head), text, LootRow.Grid(out item._reward, UIHintItem.Columns),
                Ui.Text("", 30).Keep(out item._specialTitle), LootRow.Grid(out item._rewardSpecial, UIHintItem.Columns),
                Plain("#A6DE62").Keep(out item._next), Plain("#FFE98A").Keep(out item._need),
                Ui.Button("Green_Small", "Go", item.Direction, 200).Keep(out item._go));
        // The root has no size, so its position is exactly the point that is explained. Both
        // pointers are built here, and Place shows one of them.
        return new SceneObject("Hint").Size(0, 0).With(item, new WholeWindow { Fills = false }).With(box,
            Ui.Picture("Kit/Tooltip_Arrow", "Pointer").Keep(out item._pointer).At(Align.LowerCenter, 0, 2),
            Upside(Ui.Picture("Kit/Tooltip_Arrow", "PointerBelow").Keep(out item._pointerBelow).At(Align.LowerCenter, 0, -2)));
    });

    static SceneObject Plain(string color) =>
        Ui.Text("", 30).Set<Label>(label => (label.Wrap, label.Outline, label.Drop, label.Color) = (true, 0, 0, Color.Hex(color))).With(new LayoutElement { MaxWidth = 520 });

    static SceneObject Upside(SceneObject pointer)
    {
        // A negative height scale mirrors the arrow, so one picture serves both directions.
        pointer.Transform.LocalScale = new Vector3(1, -1, 1);
        return pointer;
    }
}
