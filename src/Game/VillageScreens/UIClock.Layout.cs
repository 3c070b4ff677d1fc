partial class UIClock
{
    const float Dial = 600, Middle = 250, Icon = 84;

    static readonly Template Stage = new("UI/Clock/Stage", () =>
    {
        var stage = new TimeStage();
        var icon = Ui.Picture("StateIcon/Work").Keep(out stage.icon).Size(Icon, Icon).At(Align.MiddleCenter, 0, (Dial + Middle) / 4);
        stage.arm = Ui.Box("Arm").With(icon);
        return Ui.Box("Stage", stage).With(Disc(Dial).Keep(out stage.slice), stage.arm, Line("#FFFFFF", 6, Middle / 2, Dial / 2));
    });

    [Template("Views/UIClock")]
    static SceneObject Build()
    {
        var view = new UIClock();
        view.timeStages = Ui.Box("Stages");
        view.dayTimeStage = Sky("Sign/Sun", "#F5A623");
        view.nightTimeStage = Sky("Sign/Moon", "#7C86DE");
        view.clockHand = Ui.Box("Hand").With(Line("#D9483B", 16, Middle / 2 - 10, Middle / 2 + 40));
        return Kit.Popup(view, "UIClock/Title", 780, 980,
            Ui.Box("Dial").Size(Dial, Dial).At(Align.UpperCenter, 0, -26).With(
                Disc(Dial + 44).Keep(out view.timeStageHighlight).Set<Image>(image => image.Color = Ui.Ink), view.timeStages,
                view.clockHand, Disc(Middle).At(Align.MiddleCenter), view.dayTimeStage, view.nightTimeStage,
                Ui.Text("", 64, ink: true).Keep(out view.digitalClock).At(Align.MiddleCenter, 0, -32).Size(240, 80)),
            Ui.Picture("Kit/Well").Size(640, 96).At(Align.LowerCenter, 0, 8).With(
                Ui.Term("UIClock/Night", 36, ink: true).At(Align.MiddleLeft, 30), Ui.Text("", 40, ink: true).Keep(out view.txtNightTimeTempMod).At(Align.MiddleRight, -30)));
    }

    static SceneObject Sky(string sign, string color) => Ui.Picture(sign).Set<Image>(image => image.Color = Color.Hex(color)).Size(72, 72).At(Align.MiddleCenter, 0, 52);

    /// <summary>A round plate that can be a slice, clockwise from the top.</summary>
    static SceneObject Disc(float size) => Ui.Picture("Kit/Disc").Set<Image>(image => (image.Fill, image.FillFrom) = (Fill.Circle, Edge.Top)).Size(size, size).At(Align.MiddleCenter);

    static SceneObject Line(string color, float width, float from, float to) =>
        Ui.Picture("Kit/Round").Set<Image>(image => image.Color = Color.Hex(color)).Size(width, to - from).At(Align.MiddleCenter, 0, (from + to) / 2);
}
