using Brindlemoor.Game;

partial class UITeamBattle
{
    /// <summary>From the upper edge to the bar of both strengths, and to both teams.</summary>
    const float Balance = 84, Teams = 186;
    const float Wide = 968, Gap = 10;

    [Template("Views/UITeamBattle")]
    static SceneObject Build()
    {
        var view = new UITeamBattle();
        var screen = Kit.Popup(view, "Battle/Number", Wide + 72, 1220,
            Ui.Text("", 54, ink: true).Keep(out view._txtVerdict).Set<Label>(static text => text.MinSize = 32).At(Align.UpperCenter, 0, 4).Size(760, 72),
            Ui.IconButton("Kit/Info", ShowFolks).Named("Folks").Size(66, 66).At(Align.UpperRight, -4),
            // Ours is green, theirs is red, as in the fight.
            Field("#E8705F", "Balance").Size(Wide, 84).At(Align.UpperCenter, 0, -Balance).With(Field("#5FB548", "Ours").Keep(out view._ours).Fill(),
                Power("Battle/Ours", out view._txtOurs).At(Align.MiddleLeft, 28, 2), Power("Battle/Theirs", out view._txtTheirs).At(Align.MiddleRight, -28, 2)),
            Ui.Column(Gap).Keep(out view._contentInfoHeroBattle).At(Align.UpperLeft, 0, -Teams), Ui.Column(Gap).Keep(out view._contentInfoEnemyBattle).At(Align.UpperRight, 0, -Teams));
        view._title = view._content.Find("Window")!.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
        return screen;
    }

    static SceneObject Field(string color, string name) => Ui.Picture("Kit/Round", name).Set<Image>(ground => (ground.Color, ground.TakesTaps) = (Color.Hex(color), false));

    static SceneObject Power(string whose, out Label power) => Ui.Row(14, Ui.Term(whose, 36), Ui.Picture("Sign/Sword").Room(44), Ui.Text("", 50).Keep(out power));
}
