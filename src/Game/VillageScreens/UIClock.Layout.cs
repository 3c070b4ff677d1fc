partial class UIClock
{
    const float Rim = 664, Dial = 548, Middle = 250, Icon = 92, Numbers = 302, Sun = 84;
    static readonly Color Ink = Color.Hex("#2B2448");

    static readonly Template Stage = new("UI/Clock/Stage", () =>
    {
        var stage = new TimeStage();
        var icon = Ui.Picture("StateIcon/Work").Keep(out stage.icon).Size(Icon, Icon).At(Align.MiddleCenter, 0, (Dial + Middle) / 4);
        stage.arm = Ui.Box("Arm").With(stage.stars = Ui.Box("Stars").With(Star(-52, 236, 30), Star(50, 244, 22), Star(-92, 178, 18), Star(88, 180, 26)), icon);
        return Ui.Box("Stage", stage).With(Disc(Dial).Keep(out stage.slice), stage.arm, Line(Ink, 6, Middle / 2, Dial / 2),
            Ui.Text("", 34).Keep(out stage.hour).Size(70, 46).At(Align.MiddleCenter, 0, Numbers));
    });

    static readonly Template<TimeLine> PlanLine = new("UI/Clock/Line", static () =>
    {
        var line = new TimeLine();
        return Ui.Picture("Kit/Hour_Work", "Line").Keep(out line._ground).With(line).With(
            Ui.Still("Kit/Glow", "Now").Fill(-17, -17, -17, -17).Keep(out line._now),
            Sign(StateType.Work).Keep(out line._disc).Set<SceneObject>(sign => line._icon = sign.Children[0].Get<Image>()!),
            Ui.Text("", 42).Set<Label>(static text => text.Align = TextAlign.Start).Keep(out line._name).At(Align.MiddleLeft, 112, 2).Size(190, 52),
            new SceneObject("Who").Size(10, 10).With(line._who = new FigureGraphic("Worker/0") { TakesTaps = false, IsRealTime = true, Skeleton = { Scale = new(0.8f) } }).At(Align.LowerCenter, 2, 12),
            Ui.Text("", 40).Keep(out line._hours).At(Align.MiddleRight, -24, 2).Size(270, 52));
    });

    [Template("Views/UIClock")]
    static SceneObject Build()
    {
        var view = new UIClock();
        view.timeStages = Ui.Box("Stages");
        view.dayTimeStage = Sky("Sign/Sun", "#F7912F");
        view.nightTimeStage = Sky("Sign/Moon", "#6339AE");
        // The sun goes round on the rim, and the moon after it.
        view.clockHand = Ui.Box("Hand").With(new SceneObject("Sky").Size(Sun, Sun).At(Align.MiddleCenter, 0, Numbers).Keep(out view._sky).With(view.dayTimeStage, view.nightTimeStage));
        // A wide window has room to tell the same in words.
        view._plan = new SceneObject("Plan").With(new GridLayout { Cell = new(680, 100), Spacing = new(8, 8), Columns = 1, Align = Align.UpperCenter }).At(Align.UpperRight, 0, -10).Size(680, 540);
        return Kit.Popup(view, "UIClock/Title", 820, 990, view._plan,
            // A wooden clock: what is going on now shines on its rim.
            Ui.Box("Dial").Size(Rim, Rim).Keep(out SceneObject dial).With(
                Plate(Rim, Ink), Plate(Rim - 10, Color.Hex("#C47C43")), Disc(Rim - 10).Keep(out view.timeStageHighlight).Set<Image>(static image => image.Color = Color.Hex("#FFC93C")),
                Plate(Dial + 12, Ink), view.timeStages, Ui.Picture("Kit/Dome").Size(Dial, Dial).At(Align.MiddleCenter), Plate(Middle + 12, Ink), Disc(Middle).At(Align.MiddleCenter), view.clockHand,
                Ui.Text("", 32, ink: true).Set<Label>(static text => text.MinSize = 24).Keep(out view._now).At(Align.MiddleCenter, 0, 56).Size(200, 44), Ui.Text("", 68, ink: true).Keep(out view.digitalClock).At(Align.MiddleCenter, 0, 0).Size(226, 80),
                Ui.Text("", 28, ink: true).Set<Label>(static text => text.Color = PanelParts.Soft).Keep(out view._until).At(Align.MiddleCenter, 0, -54).Size(200, 40)),
            Ui.Picture("Kit/Hour_Sleep").Size(680, 112).Keep(out SceneObject tonight).With(
                Sign(StateType.Sleep),
                Ui.Term("UIClock/Night", 38).Set<Label>(static text => text.Align = TextAlign.Start).At(Align.UpperLeft, 112, -12).Size(300, 46), Ui.Text("", 54).Keep(out view._tonight).Set<Label>(static text => text.Align = TextAlign.End).At(Align.UpperRight, -30, -6).Size(260, 60),
                Ui.Row(8, Ui.Text("", 29).Keep(out view.txtNightTimeTempMod), Ui.Term("UIClock/Than", 29)).At(Align.LowerLeft, 112, 14)))
            .SizedWhenWide(1480, 830).With(new WhenWide(isWide =>
            {
                view._plan.Active = isWide;
                dial.At(isWide ? Align.UpperLeft : Align.UpperCenter, isWide ? 16 : 0, -10);
                tonight.At(isWide ? Align.LowerRight : Align.LowerCenter, 0, 4);
            }));
    }

    /// <summary>What is done, on a plate in the colour of its part of the day.</summary>
    static SceneObject Sign(StateType state) => Plate(76, TimeStage.ColorOf(state)).At(Align.MiddleLeft, 16, 2).With(PanelParts.Icon($"StateIcon/{state}", 58).At(Align.MiddleCenter));

    static SceneObject Star(float x, float y, float size) => Ui.Picture("Sign/Star").Set<Image>(static star => star.Color = Color.Hex("#FFF6C2")).Size(size, size).At(Align.MiddleCenter, x, y);

    static SceneObject Sky(string sign, string color) => Ui.Box(sign).With(Plate(Sun, Ink), Plate(Sun - 10, Color.Hex(color)), Ui.Picture(sign).Size(56, 56).At(Align.MiddleCenter));

    static SceneObject Plate(float size, Color color) => Disc(size).Set<Image>(image => image.Color = color);

    /// <summary>A round plate that can be a slice, clockwise from the top.</summary>
    static SceneObject Disc(float size) => Ui.Picture("Kit/Disc").Set<Image>(image => (image.Fill, image.FillFrom) = (Fill.Circle, Edge.Top)).Size(size, size).At(Align.MiddleCenter);

    static SceneObject Line(Color color, float width, float from, float to) =>
        Ui.Picture("Kit/Round").Set<Image>(image => image.Color = color).Size(width, to - from).At(Align.MiddleCenter, 0, (from + to) / 2);
}
