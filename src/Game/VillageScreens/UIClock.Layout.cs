partial class UIClock
{
    const float Rim = 664, Dial = 556, Middle = 240, Icon = 88, Numbers = 304;
    static readonly Color Ink = Color.Hex("#2B2448");

    static readonly Template Stage = new("UI/Clock/Stage", () =>
    {
        var stage = new TimeStage();
        var icon = Ui.Picture("StateIcon/Work").Keep(out stage.icon).Size(Icon, Icon).At(Align.MiddleCenter, 0, (Dial + Middle) / 4);
        stage.arm = Ui.Box("Arm").With(icon);
        return Ui.Box("Stage", stage).With(Disc(Dial).Keep(out stage.slice), stage.arm, Line(Ink, 6, Middle / 2, Dial / 2),
            Ui.Text("", 34).Keep(out stage.hour).Size(70, 46).At(Align.MiddleCenter, 0, Numbers));
    });

    [Template("Views/UIClock")]
    static SceneObject Build()
    {
        var view = new UIClock();
        view.timeStages = Ui.Box("Stages");
        view.dayTimeStage = Sky("Sign/Sun", "#F7912F");
        view.nightTimeStage = Sky("Sign/Moon", "#6339AE");
        view.clockHand = Ui.Box("Hand").With(Line(Ink, 28, Middle / 2 - 10, Numbers - 20), Line(Color.Hex("#E8503F"), 16, Middle / 2 - 10, Numbers - 26));
        return Kit.Popup(view, "UIClock/Title", 820, 1010,
            // A wooden clock: what is going on now shines on its rim.
            Ui.Box("Dial").Size(Rim, Rim).At(Align.UpperCenter, 0, -10).With(
                Plate(Rim, Ink), Plate(Rim - 10, Color.Hex("#C47C43")), Disc(Rim - 10).Keep(out view.timeStageHighlight).Set<Image>(static image => image.Color = Color.Hex("#FFC93C")),
                Plate(Dial + 12, Ink), view.timeStages, view.clockHand, Plate(Middle + 12, Ink), Disc(Middle).At(Align.MiddleCenter), view.dayTimeStage, view.nightTimeStage,
                Ui.Text("", 64, ink: true).Keep(out view.digitalClock).At(Align.MiddleCenter, 0, -32).Size(220, 80)),
            Ui.Picture("Kit/Well").Size(680, 100).At(Align.LowerCenter, 0, 8).With(
                Ui.Picture("Sign/Moon").Set<Image>(static moon => moon.Color = Color.Hex("#6339AE")).Size(58, 58).At(Align.MiddleLeft, 24, 2),
                Ui.Term("UIClock/Night", 36, ink: true).Size(340, 50).At(Align.MiddleLeft, 100, 2), Ui.Text("", 42, ink: true).Keep(out view.txtNightTimeTempMod).At(Align.MiddleRight, -30, 2)));
    }

    static SceneObject Sky(string sign, string color) => Ui.Picture(sign).Set<Image>(image => image.Color = Color.Hex(color)).Size(76, 76).At(Align.MiddleCenter, 0, 52);

    static SceneObject Plate(float size, Color color) => Disc(size).Set<Image>(image => image.Color = color);

    /// <summary>A round plate that can be a slice, clockwise from the top.</summary>
    static SceneObject Disc(float size) => Ui.Picture("Kit/Disc").Set<Image>(image => (image.Fill, image.FillFrom) = (Fill.Circle, Edge.Top)).Size(size, size).At(Align.MiddleCenter);

    static SceneObject Line(Color color, float width, float from, float to) =>
        Ui.Picture("Kit/Round").Set<Image>(image => image.Color = color).Size(width, to - from).At(Align.MiddleCenter, 0, (from + to) / 2);
}
