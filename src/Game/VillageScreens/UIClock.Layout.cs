partial class UIClock
{
    internal const float Dial = 536, Planet = 226;
    const float Rim = 700, Numbers = (Rim + Dial) / 4 - 4;
    /// <summary>How large the dial is in a wide window, and in an upright one, where the counters stay in sight above it.</summary>
    const float Near = 1.05f, Far = 0.98f;
    /// <summary>The sun goes round outside the rim, where it hides no hour.</summary>
    const float Sun = 72, Orbit = (Rim + Sun) / 2 - 8, Sky = 2 * Orbit + Sun;
    const float Hour = (Rim - Dial) / 2 - 11;
    const int HoursApart = 3;
    /// <summary>Of the pictures beside the dial.</summary>
    const float Column = 748, View = 482, Card = 340, Gap = 16;
    /// <summary>The same below it, in an upright window.</summary>
    const float Broad = 928, LowView = 416, LowCard = 290;
    static readonly Color Ink = Color.Hex("#2B2448"), Paper = Color.Hex("#EAF3FF"), Gold = Color.Hex("#FFC93C");

    /// <summary>A part of the sky with a sign of what all do under it.</summary>
    static readonly Template Stage = new("UI/Clock/Stage", () =>
    {
        var stage = new TimeStage();
        return Ui.Box("Stage", stage).With(new SceneObject("Slice").Size(Dial, Dial).With(stage.slice = new SceneSlice { Radius = Dial / 2, TakesTaps = false }).At(Align.MiddleCenter),
            new SceneObject("From").Size(0, 0).Keep(out stage.from).At(Align.MiddleCenter).With(Line(Ink, 8, Planet / 2, Dial / 2)));
    });

    [Template("Views/UIClock")]
    static SceneObject Build()
    {
        var view = new UIClock();
        view.timeStages = Ui.Box("Stages");
        // The sun goes round the rim, with the night below; what is going on now shines there.
        var dial = Ui.Box("Dial").Size(Sky, Sky).With(
            Plate(Rim, Ink), Plate(Rim - 10, Paper),
            Disc(Rim - 10).Keep(out view.timeStageHighlight).Set<Image>(static image => image.Color = Gold), Plate(Dial + 12, Ink), Plate(Dial, Paper), view.timeStages, Ui.Still("Dial/Rim").Size(Dial + 12, Dial + 12).At(Align.MiddleCenter), Present(view),
            Plate(Planet + 12, Ink), Plate(Planet, Color.Hex("#B5D2F0")), Plate(Planet - 26, Color.White), Ui.Text("", 68, ink: true).Keep(out view.digitalClock).At(Align.MiddleCenter).Size(190, 90),
            new SceneObject("Hand").Size(0, 0).Keep(out view._hand).At(Align.MiddleCenter).With(
                Plate(Sun, Ink).At(Align.MiddleCenter, 0, Orbit)
                    .With(Plate(Sun - 12, Color.White).Keep(out view._sun), Ui.Still("Sign/Sun").Size(48, 48).Keep(out view._sunSign).At(Align.MiddleCenter))));
        for (var hour = 0; hour < 24; hour += HoursApart)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(UIClock.AngleOf(hour * 60)));
            // Where a part of the day ends, no colours change behind the figure.
            dial.With(Plate(Hour, Paper).At(Align.MiddleCenter, -sin * Numbers, cos * Numbers).With(Ui.Text($"{hour}", 42, ink: true).Size(84, 60).At(Align.MiddleCenter)));
        }
        var (now, next, tonight) = (Now(view), Next(view), Tonight(view));
        var beside = new SceneObject("Beside").With(now.At(Align.UpperCenter), next.At(Align.LowerLeft), tonight.At(Align.LowerRight));
        // The dial stands in the snow before the sky of the hour.
        var land = Scene(Column, View, 1.8f, out view._dialSky, Wood("Firs2a", 300, -350), Wood("Firs1b", 260, 350), Ui.Still("Kit/Bank").Stretch(Align.LowerCenter, 150));
        var popup = Kit.Popup(view, "UIClock/Title", 72 + Broad, 144 + Far * Sky + LowView + LowCard + 2 * Gap, land, dial, beside)
            .SizedWhenWide(72 + Near * Sky + 2 * Gap + Column, 144 + View + Gap + Card).With(new WhenWide(isWide =>
            {
                var (width, view, card) = isWide ? (Column, View, Card) : (Broad, LowView, LowCard);
                land.At(isWide ? Align.MiddleLeft : Align.UpperCenter).Size(isWide ? Near * Sky + Gap : Broad, isWide ? View + Gap + Card : Far * Sky);
                dial.At(isWide ? Align.MiddleLeft : Align.UpperCenter, isWide ? Gap / 2 : 0);
                dial.Transform.LocalScale = new Vector3(isWide ? Near : Far);
                now.Size(width, view);
                next.Size((width - Gap) / 2, card);
                tonight.Size((width - Gap) / 2, card);
                beside.Size(width, view + Gap + card).At(isWide ? Align.MiddleRight : Align.LowerCenter);
            }));
        view._title = view._content.Find("Window")!.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
        return popup;
    }

    static SceneObject Wood(string name, float size, float x) => Ui.Still($"Land/{name}").Set<Image>(static wood => wood.KeepsAspect = true).Size(size, size).At(Align.LowerCenter, x, 60);

    /// <summary>The rim's gold goes on around the part of the day that it is now.</summary>
    static SceneObject Present(UIClock view)
    {
        const float band = 14;
        static SceneObject Edge() => Line(Gold, band, Planet / 2, Dial / 2 + 6);
        return new SceneObject("Present").Size(0, 0).Keep(out view._present).At(Align.MiddleCenter).With(
            Disc(Planet + 12 + 2 * band).Keep(out view._heart).Set<Image>(static image => image.Color = Gold),
            Edge(), new SceneObject("End").Size(0, 0).Keep(out view._end).At(Align.MiddleCenter).With(Edge()));
    }

    /// <summary>The square at this hour, and who is there.</summary>
    static SceneObject Now(UIClock view)
    {
        // They sit before a furnace more than twice as high, beside which the words stand.
        const float aside = 226, wide = 440;
        SceneObject Person(int i, float x, int side) => view._people[i].Build(1.3f, side).At(Align.LowerCenter, x, Vignette.Ground);
        var scene = Scene(Column, View, 1.4f, out view._nowSky, Kit.Glow("#FFC45AC0", 620, 460).At(Align.LowerCenter, aside, -60),
            PanelParts.Icon("Construction/Furnace/Lv2", 374).Keep(out view._fire).At(Align.LowerCenter, aside, 16), Person(0, -300, -1), Person(1, -172, -1), Person(2, -44, -1)).With(
            InCorner(Ui.Text("", 72).Keep(out view._now), -14).Size(wide, 84), InCorner(Ui.Text("", 42).Keep(out view._until), -92).Size(wide, 54),
            Ui.Button("Blue_Small", Ui.Term("OT", 28).Fill(10, 8, 10, 8), Solutions.ToOvertime, 176).Named("Overtime")
                .Keep(out view._overtime).At(Align.UpperLeft, 26, -154));
        // Neither a tower nor the moon stands behind the words or the star.
        view._nowSky.Object.At(Align.LowerCenter, 70, -10);
        return scene;
    }

    static SceneObject Next(UIClock view) =>
        Scene((Column - Gap) / 2, Card, 0.9f, out view._nextSky,
            Ui.Still("Act/Woodpile").Keep(out view._nextThing).Set<SceneObject>(static pile => pile.Transform.LocalScale = new(0.72f)).At(Align.LowerCenter, 144, 44),
            view._nextWho.Build(1.16f).At(Align.LowerCenter, 56, 20)).With(
            Heading(Ui.Text("", 54).Keep(out view._next)), Below(Ui.Text("", 34).Keep(out view._nextFrom)));

    /// <summary>In the free corner above those who stand there.</summary>
    static SceneObject Heading(SceneObject text) => InCorner(text, -14).Size(330, 64);
    static SceneObject Below(SceneObject text) => InCorner(text, -74).Size(180, 46);
    static SceneObject InCorner(SceneObject text, float y) => text.Set<Label>(static text => text.Align = TextAlign.Start).At(Align.UpperLeft, 26, y);

    static SceneObject Tonight(UIClock view)
    {
        var night = Scene((Column - Gap) / 2, Card, 0.9f, out var sky,
            Ui.Still("Act/Snowman").Set<SceneObject>(static man => man.Transform.LocalScale = new(0.76f)).At(Align.LowerCenter, 124, 10),
            Vignette.Villager("8", "Stamp", 1.16f, 0).At(Align.LowerCenter, 0, 20)).With(
            Heading(Ui.Term("UIClock/Night", 54)), Below(Ui.Text("", 40).Keep(out view.txtNightTimeTempMod))).Keep(out view._night);
        // The moon would shine through the words.
        sky.Object.At(Align.LowerCenter, 130, -10);
        return night;
    }

    /// <summary>A framed sky over the snow.</summary>
    static SceneObject Scene(float width, float height, float near, out Image sky, params ReadOnlySpan<SceneObject> who) =>
        Vignette.Framed(width, height, [Ui.Still("Kit/Sky_Sleep", "Sky").Size(800 * near, 480 * near).At(Align.LowerCenter, 0, -10).Keep(out sky), .. who]);

    static SceneObject Plate(float size, Color color) => Disc(size).Set<Image>(image => image.Color = color);

    /// <summary>A round plate that can be a slice, clockwise from the top.</summary>
    static SceneObject Disc(float size) => Ui.Picture("Kit/Disc").Set<Image>(image => (image.Fill, image.FillFrom) = (Fill.Circle, Edge.Top)).Size(size, size).At(Align.MiddleCenter);

    static SceneObject Line(Color color, float width, float from, float to) =>
        Ui.Picture("Kit/Round").Set<Image>(image => image.Color = color).Size(width, to - from).At(Align.MiddleCenter, 0, (from + to) / 2);
}
