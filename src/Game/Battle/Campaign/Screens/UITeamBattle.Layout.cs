using Brindlemoor.Game;

partial class UITeamBattle
{
    /// <summary>From the upper edge to the bar of both sides, to what their folks change and to everybody.</summary>
    const float Balance = 84, Folks = 196, Teams = 254;
    const float Gap = 12, Wide = 968, Help = 132;

    [Template("Views/UITeamBattle")]
    static SceneObject Build()
    {
        var view = new UITeamBattle { _heroes = new UIFighterShare[Rows], _enemies = new UIFighterShare[Rows] };
        return Kit.Popup(view, "Battle/Compare", Wide + 72, Teams + Rows * (UIFighterShare.Height + Gap) + Help + 160,
            Ui.Text("", 62, ink: true).Keep(out view._txtVerdict).Set<Label>(static text => text.MinSize = 40).At(Align.UpperCenter, 0, 8).Size(780, 80),
            Ui.IconButton("Kit/Info", ShowFolks).Named("Folks").Size(66, 66).At(Align.UpperRight, -4),
            // Ours is green, theirs is red, as in the fight.
            Field("#E8705F", "Balance").Size(Wide, 100).At(Align.UpperCenter, 0, -Balance).With(Field("#5FB548", "Ours").Keep(out view._ours).Fill(),
                Power("Battle/Ours", out view._txtOurs).At(Align.MiddleLeft, 28, 2), Power("Battle/Theirs", out view._txtTheirs).At(Align.MiddleRight, -28, 2)),
            Ui.Text("", 34, ink: true).Keep(out view._txtFolks).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -Folks).Size(Wide, 46),
            Team(true, view._heroes).At(Align.UpperLeft, 0, -Teams), Team(false, view._enemies).At(Align.UpperRight, 0, -Teams),
            Ui.Column(6, Ui.Term("Battle/IsBest", 42, ink: true), Ui.Term("Battle/CompareTap", 30, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft)).Keep(out view._nothing).At(Align.LowerCenter, 0, 22),
            Ui.Button("Green_Large", Ui.Box("Offer").Fill().With(
                Ui.Picture("BattleHeroAvatar/0", "Face").Size(94, 94).Set<Image>(static face => face.TakesTaps = false).Keep(out view._faceHelp).At(Align.MiddleLeft, 18, 6),
                Ui.Text("", 42).Set<Label>(static text => (text.MinSize, text.Wrap) = (28, true)).Keep(out view._txtHelp).Fill(124, 20, 84, 12),
                Ui.Still("Sign/Right").Size(50, 50).At(Align.MiddleRight, -22, 5)), view.OnHelp, Wide).Named("Help").Keep(out view._help).At(Align.LowerCenter));
    }

    static SceneObject Field(string color, string name) => Ui.Picture("Kit/Round", name).Set<Image>(ground => (ground.Color, ground.TakesTaps) = (Color.Hex(color), false));

    static SceneObject Power(string whose, out Label power) => Ui.Row(14, Ui.Term(whose, 38), Ui.Picture("Sign/Sword").Room(48), Ui.Text("", 58).Keep(out power));

    static SceneObject Team(bool isOurs, UIFighterShare[] rows) => Ui.Column(Gap, [.. Enumerable.Range(0, Rows).Select(place => UIFighterShare.Build(isOurs, out rows[place]))]);
}
