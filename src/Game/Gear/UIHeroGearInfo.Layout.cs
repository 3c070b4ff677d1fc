using Brindlemoor.Game;

partial class UIHeroGearInfo
{
    [Template("Views/UIHeroGearInfo")]
    static SceneObject Build()
    {
        var view = new UIHeroGearInfo { _brings = new Label[GearText.Stats.Count], _rows = new SceneObject[GearText.Stats.Count] };
        var stats = Ui.Row(30);
        foreach (var (i, stat) in GearText.Stats.Index())
            stats.With(view._rows[i] = Ui.Row(12, Ui.Picture($"HeroStat/{stat}").Size(56, 56), Ui.Text("", 34, ink: true).Keep(out view._brings[i])).Named($"{stat}"));
        return Kit.Popup(view, "Gear/Title", 960, 860,
            UIGearItem.Build(out view._item, 230).At(Align.UpperLeft, 10, -10),
            Ui.Text("", 50, ink: true).Keep(out view._txtName).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Left, 30)).At(Align.UpperLeft, 270, -10).Size(600, 66),
            Ui.Text("", 38, ink: true).Keep(out view._txtRarity).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Left, 28)).At(Align.UpperLeft, 270, -84).Size(600, 52),
            stats.At(Align.UpperLeft, 270, -166),
            Ui.Picture("Kit/Well").At(Align.UpperCenter, 0, -266).Size(860, 190).With(Ui.Text("", 32, ink: true).Keep(out view._txtBonus).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(24, 12, 24, 12)),
            Ui.Text("", 38, ink: true).Keep(out view._txtOutcome).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 28)).At(Align.UpperCenter, 0, -470).Size(860, 110),
            Ui.Row(24, Ui.Button("Purple", "Gear/Merge", view.Evolve, 300).Named("Evolve"), Ui.Button("Green", "Gear/PutOn", view.EquipGear, 380).Named("Equip").Keep(out view._putOn),
                Ui.Button("Blue", "Gear/TakeOffOne", view.UnEquipGear, 380).Named("Unequip").Keep(out view._takeOff)).At(Align.LowerCenter, 0, 6));
    }
}
