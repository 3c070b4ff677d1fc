/*
 * Builds the window for one piece of gear and keeps its controls in the fields that Render fills.
 * The buttons call the view's own methods, and a tap on one of the hero's places goes through
 * Open, which shows the piece worn there or the list for it.
 */
using Brindlemoor.Game;

partial class UIHeroGearInfo
{
    const float Width = 860, Item = 220, Place = 150;

    [Template("Views/UIHeroGearInfo")]
    static SceneObject Build()
    {
        var view = new UIHeroGearInfo();
        var places = Ui.Row(30);
        // Render takes the index in this array for the slot itself, so the order must stay that of
        // the GearSlot values, counted from 0.
        view._slots = [.. Enum.GetValues<GearSlot>().Select(slot =>
        {
            places.With(UIGearItem.Build(out var item, Place).Named($"{slot}"));
            // The hero is read at the tap, not here: before Show there is no selection to take him
            // from.
            item.Clicked = () => Open(view.Hero, slot);
            return item;
        })];
        // From the top: the well spans 244 to 434, and the places start at 466.
        return Kit.Popup(view, "Gear/Title", 960, 960,
            UIGearItem.Build(out view._item, Item).At(Align.UpperLeft, 14),
            Line(out view._txtName, 56, 0), Line(out view._txtRarity, 36, -84), Line(out view._txtStats, 36, -144, 2),
            Ui.Picture("Kit/Well").At(Align.UpperCenter, 0, -Item - 24).Size(Width, 190)
                .With(Ui.Text("", 34, ink: true).Keep(out view._txtBonus).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(24, 10, 24, 10)),
            places.At(Align.UpperCenter, 0, -Item - 246),
            Ui.Row(20, Ui.Button("Purple", "Gear/Merge", view.Evolve, 270).Named("Evolve").Keep(out view._evolveButton),
                Ui.Button("Blue", "Gear/Swap", view.Swap, 270).Named("Swap").Keep(out view._swapButton),
                Ui.Button("Green", "Gear/PutOn", view.EquipGear, 380).Named("Equip").Keep(out view._equipButton),
                Ui.Button("Blue", "Gear/TakeOffOne", view.UnEquipGear, 270).Named("Unequip").Keep(out view._unequipButton)).At(Align.LowerCenter, 0, 6));
    }

    /// <summary>Beside the piece.</summary>
    static SceneObject Line(out Label line, int size, float y, int lines = 1) =>
        Ui.Text("", size, ink: true).Keep(out line).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 28)).At(Align.UpperLeft, Item + 44, y)
            .Size(Width - Item - 30, size * 1.3f * lines);
}
