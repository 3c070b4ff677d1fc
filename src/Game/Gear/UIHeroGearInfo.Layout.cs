using Brindlemoor.Game;

partial class UIHeroGearInfo
{
    [Template("Views/UIHeroGearInfo")]
    static SceneObject Build()
    {
        var view = new UIHeroGearInfo();
        return Kit.Popup(view, "Gear/Title", 960, 920,
            Ui.Row(24, Ui.Still("Hero/0", "Who").Size(220, 220).Room().Keep(out view._who), UIGearItem.Build(out view._now, 170), Ui.Still("Kit/Next").Size(64, 76).Room().Keep(out view._next), UIGearItem.Build(out view._item, 220)).At(Align.UpperCenter),
            Line(out view._txtName, 52, -232), Line(out view._txtRarity, 38, -300), Line(out view._txtOutcome, 72, -356),
            Ui.Picture("Kit/Well").At(Align.UpperCenter, 0, -468).Size(860, 160).With(Ui.Text("", 34, ink: true).Keep(out view._txtBonus).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(24, 10, 24, 10)),
            Ui.Row(24, Ui.Button("Purple", "Gear/Merge", view.Evolve, 300).Named("Evolve").Keep(out view._merge), Ui.Button("Green", "Gear/PutOn", view.EquipGear, 380).Named("Equip").Keep(out view._putOn),
                Ui.Button("Blue", "Gear/TakeOffOne", view.UnEquipGear, 380).Named("Unequip").Keep(out view._takeOff)).At(Align.LowerCenter, 0, 6));
    }

    static SceneObject Line(out Label line, int size, float y) => Ui.Text("", size, ink: true).Keep(out line).Set<Label>(static text => text.MinSize = 30).At(Align.UpperCenter, 0, y).Size(860, size * 1.3f);
}
