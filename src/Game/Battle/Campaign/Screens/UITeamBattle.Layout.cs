using Brindlemoor.Game;

partial class UITeamBattle
{
    [Template("Views/UITeamBattle")]
    static SceneObject Build()
    {
        var view = new UITeamBattle();
        return Kit.Popup(view, "Battle/Compare", 1040, 1216,
            Side("Battle/Ours", out view._contentInfoHeroBattle).At(Align.UpperLeft), Side("Battle/Theirs", out view._contentInfoEnemyBattle).At(Align.UpperRight),
            Ui.Term("Battle/CompareHow", 30, ink: true).At(Align.LowerCenter, 0, -4).Size(900, 44));
    }

    static SceneObject Side(string title, out SceneObject rows)
    {
        var term = Ui.Term(title, 36, ink: true).With(new LayoutElement { PreferredWidth = 470, PreferredHeight = 50 });
        rows = Ui.Column(12);
        return Ui.Column(8, term, rows);
    }
}
