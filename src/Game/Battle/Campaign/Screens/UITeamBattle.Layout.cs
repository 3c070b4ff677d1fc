using Brindlemoor.Game;

partial class UITeamBattle
{
    [Template("Views/UITeamBattle")]
    static SceneObject Build()
    {
        var view = new UITeamBattle();
        return Kit.Popup(view, "Battle/Compare", 1040, 1560,
            Ui.Text("", 40, ink: true).Keep(out view._txtAdvice).Set<Label>(static text => text.MinSize = 28).At(Align.UpperCenter, 0, 4).Size(940, 60),
            Field("#BFE6AE").At(Align.UpperLeft, -4, -64), Field("#F8C9BD").At(Align.UpperRight, 4, -64),
            Side("Battle/Ours", out view._contentInfoHeroBattle, out view._txtOurs).At(Align.UpperLeft, 0, -70), Side("Battle/Theirs", out view._contentInfoEnemyBattle, out view._txtTheirs).At(Align.UpperRight, 0, -70),
            Ui.Text("", 30, ink: true).Keep(out view._txtMore).Set<Label>(static text => text.MinSize = 24).At(Align.LowerCenter, 0, 258).Size(900, 44),
            Ui.Term("Battle/CompareHow", 30, ink: true).At(Align.LowerCenter, 0, 214).Size(900, 44),
            UIFactionBuff.Circle().At(Align.LowerCenter, 0, -4));
    }

    /// <summary>Ours is green, theirs is red, as in the fight.</summary>
    static SceneObject Field(string color) => Ui.Picture("Kit/Round").Size(478, 1008).Set<Image>(ground => (ground.Color, ground.TakesTaps) = (Color.Hex(color), false));

    static SceneObject Side(string title, out SceneObject rows, out Label power)
    {
        var head = new SceneObject("Head").Size(470, 56).Room().With(
            Ui.Row(12, Ui.Term(title, 38, ink: true), Ui.Picture("Sign/Sword").Set<Image>(static sign => sign.Color = Ui.Ink).Room(44), Ui.Text("", 44, ink: true).Keep(out power)).At(Align.MiddleCenter));
        rows = Ui.Column(26);
        return Ui.Column(8, head, rows);
    }
}
