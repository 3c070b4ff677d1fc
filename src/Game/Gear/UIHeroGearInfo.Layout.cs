using Brindlemoor.Game;

partial class UIHeroGearInfo
{
    [Template("Views/UIHeroGearInfo")]
    static SceneObject Build()
    {
        var view = new UIHeroGearInfo { _with = new Label[Shown.Length], _brings = new Label[Shown.Length], _rows = new SceneObject[Shown.Length] };
        var stats = Ui.Column(12);
        for (var i = 0; i < Shown.Length; i++)
            stats.With(view._rows[i] = new SceneObject($"{Shown[i]}").Size(600, 66).With(new LayoutElement { PreferredWidth = 600, PreferredHeight = 66 }).With(
                Ui.Picture($"HeroStat/{Shown[i]}").Size(64, 64).At(Align.MiddleLeft), Left(Ui.Term($"Name_Stat/{Shown[i]}", 36, ink: true)).At(Align.MiddleLeft, 84).Size(200, 50),
                Left(Ui.Text("", 42, ink: true).Keep(out view._with[i])).At(Align.MiddleLeft, 290).Size(160, 56), Left(Ui.Text("", 42, ink: true).Keep(out view._brings[i])).At(Align.MiddleLeft, 450).Size(150, 56)));
        return Kit.Popup(view, "Gear/Title", 960, 900,
            UIGearItem.Build(out view._item, 230).At(Align.UpperLeft, 10, -10),
            Ui.Text("", 50, ink: true).Keep(out view._txtName).Set<Label>(static name => (name.Align, name.MinSize) = (TextAlign.Left, 30)).At(Align.UpperLeft, 270, -30).Size(600, 66),
            Ui.Text("", 38, ink: true).Keep(out view._txtRarity).Set<Label>(static name => name.Align = TextAlign.Left).At(Align.UpperLeft, 270, -104).Size(600, 52),
            stats.At(Align.UpperCenter, 0, -264),
            Ui.Picture("Kit/Well").At(Align.UpperCenter, 0, -436).Size(860, 190).With(Ui.Text("", 32, ink: true).Keep(out view._txtBonus).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 26)).Fill(24, 12, 24, 12)),
            Ui.Row(24, Ui.Button("Purple", "Gear/Merge", view.Evolve, 300).Named("Evolve"), Ui.Button("Green", "Gear/PutOn", view.EquipGear, 380).Named("Equip").Keep(out view._putOn),
                Ui.Button("Blue", "Gear/TakeOffOne", view.UnEquipGear, 380).Named("Unequip").Keep(out view._takeOff)).At(Align.LowerCenter, 0, 6));
    }

    static SceneObject Left(SceneObject text) => text.Set<Label>(static label => (label.Align, label.MinSize) = (TextAlign.Left, 24));
}
