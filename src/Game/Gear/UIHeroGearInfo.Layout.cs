using Brindlemoor.Game;

partial class UIHeroGearInfo
{
    [Template("Views/UIHeroGearInfo")]
    static SceneObject Build()
    {
        var view = new UIHeroGearInfo { _before = new Label[Shown.Length], _after = new Label[Shown.Length] };
        var stats = Ui.Column(12);
        for (var i = 0; i < Shown.Length; i++)
            stats.With(Ui.Row(18, Ui.Picture($"HeroStat/{Shown[i]}").Size(64, 64), Ui.Term($"Name_Stat/{Shown[i]}", 34, ink: true), Ui.Text("", 40, ink: true).Keep(out view._before[i]),
                Ui.Picture("Kit/Next").Size(30, 36), Ui.Text("", 44, ink: true).Keep(out view._after[i])));
        return Kit.Popup(view, "Gear/Title", 960, 900,
            UIGearItem.Build(out view._item, 230).At(Align.UpperLeft, 10, -10),
            Ui.Text("", 50, ink: true).Keep(out view._txtName).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Left, 30)).At(Align.UpperLeft, 270, -30).Size(600, 66),
            Ui.Text("", 38, ink: true).Keep(out view._txtRarity).Set<Label>(static name => name.Align = TextAlign.Left).At(Align.UpperLeft, 270, -104).Size(600, 52),
            stats.At(Align.UpperCenter, 0, -264),
            Ui.Picture("Kit/Well").At(Align.UpperCenter, 0, -436).Size(860, 190).With(Ui.Text("", 32, ink: true).Keep(out view._txtBonus).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(24, 12, 24, 12)),
            Ui.Row(24, Ui.Button("Purple", "Gear/Merge", view.Evolve, 300).Named("Evolve"), Ui.Button("Green", "Gear/PutOn", view.EquipGear, 380).Named("Equip").Keep(out view._putOn),
                Ui.Button("Blue", "Gear/TakeOffOne", view.UnEquipGear, 380).Named("Unequip").Keep(out view._takeOff)).At(Align.LowerCenter, 0, 6));
    }
}
