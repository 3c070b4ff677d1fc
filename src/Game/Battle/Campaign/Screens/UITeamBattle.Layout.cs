/*
 * Builds the popup that compares both line-ups, and leaves its two empty columns in the view's
 * fields, where Show later spawns the rows.
 */
using Brindlemoor.Game;

partial class UITeamBattle
{
    const float Wide = 968, Gap = 10, Head = 64;

    [Template("Views/UITeamBattle")]
    static SceneObject Build()
    {
        var view = new UITeamBattle();
        return Kit.Popup(view, "Battle/Teams", Wide + 72, 1100,
            Whose("Battle/Ours").At(Align.UpperLeft), Whose("Battle/Theirs").At(Align.UpperRight),
            Ui.Column(Gap).Keep(out view._contentInfoHeroBattle).At(Align.UpperLeft, 0, -Head), Ui.Column(Gap).Keep(out view._contentInfoEnemyBattle).At(Align.UpperRight, 0, -Head));
    }

    /// <summary>
    /// With Head at 64 it is 56 high, which leaves 8 free above the column that starts at -Head.
    /// </summary>
    static SceneObject Whose(string term) => Ui.Term(term, 40, ink: true).Size(470, Head - 8);
}
