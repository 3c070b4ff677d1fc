using Brindlemoor.Game;

partial class UITeamBattle
{
    /// <summary>From the upper edge to the verdict's bar, to the line below it and to both teams.</summary>
    const float Balance = 74, Advice = 170, Teams = 222;
    const float Side = 470, Gap = 10, Wide = 968;

    [Template("Views/UITeamBattle")]
    static SceneObject Build()
    {
        var view = new UITeamBattle();
        return Kit.Popup(view, "Battle/Compare", Wide + 72, 1376,
            Ui.Text("", 54, ink: true).Keep(out view._txtVerdict).At(Align.UpperCenter, 0, 6).Size(760, 66),
            Ui.IconButton("Kit/Info", ShowFolks).Named("Folks").Size(62, 62).At(Align.UpperRight, -4),
            // Ours is green, theirs is red, as in the fight.
            Field("#E8705F", "Balance").Size(Wide, 84).At(Align.UpperCenter, 0, -Balance).With(Field("#5FB548", "Ours").Keep(out view._ours).Fill(),
                Power("Battle/Ours", out view._txtOurs).At(Align.MiddleLeft, 28, 2), Power("Battle/Theirs", out view._txtTheirs).At(Align.MiddleRight, -28, 2)),
            // The same mark is on the cards of those whom it means.
            Ui.Row(10, Ui.Still("Kit/Badge_Green", "Mark").Size(46, 46).Room(46, 46).With(Ui.Still("Sign/Sword").Fill(8, 10, 8, 7)), Ui.Text("", 32, ink: true).Keep(out view._txtAdvice)).At(Align.UpperCenter, 0, -Advice),
            Team("#BFE6AE", out view._contentInfoHeroBattle, out view._txtOursMore, out view._txtOurFollowers).At(Align.UpperLeft, 0, -Teams), Team("#F8C9BD", out view._contentInfoEnemyBattle, out view._txtTheirsMore, out view._txtTheirFollowers).At(Align.UpperRight, 0, -Teams),
            Ui.Term("Battle/CompareHow", 28, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).At(Align.LowerCenter, 0, -8).Size(900, 40));
    }

    static SceneObject Field(string color, string name) => Ui.Picture("Kit/Round", name).Set<Image>(ground => (ground.Color, ground.TakesTaps) = (Color.Hex(color), false));

    static SceneObject Power(string whose, out Label power) => Ui.Row(14, Ui.Term(whose, 36), Ui.Picture("Sign/Sword").Room(44), Ui.Text("", 50).Keep(out power));

    /// <summary>Who stands there, and below them what their followers and folks add to the number above.</summary>
    static SceneObject Team(string color, out SceneObject rows, out Label more, out Label followers)
    {
        rows = Ui.Column(Gap);
        var rest = Ui.Still("Kit/Well", "More").Size(Side, 84).Room(Side, 84).With(Ui.Text("", 32, ink: true).Keep(out followers).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 22)).Fill(24, 8, 166, 12), Ui.Text("", 40, ink: true).Set<Label>(static text => text.Align = TextAlign.Right).Keep(out more).Fill(300, 8, 24, 12));
        var ground = Field(color, "Ground").With(new LayoutElement { Ignored = true });
        var team = Ui.Column(Gap, ground, rows, rest);
        ground.Fill(-6, -6, -6, -6);
        return team;
    }
}
