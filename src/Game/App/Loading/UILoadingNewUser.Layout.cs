partial class UILoadingNewUser
{
    /// <summary>Below there is room for what they say, as in the cinema: their feet and lanterns stay in sight.</summary>
    const float Edge = 84, LowerEdge = 150;

    [Template("Views/UILoadingNewUser")]
    static SceneObject Build()
    {
        var view = new UILoadingNewUser();
        var built = Layout(view, "Loading/UILoadingFirst");
        // Only the story shows; what a bar needs stays hidden.
        view.objLoading.Active = false;
        view._content.Find("Sign")!.Active = false;
        view._content.With(
            Story().Keep(out view._skeleton),
            new SceneObject("Fire") { Components = { new Image { Color = Color.Hex("#FFB05A0C"), TakesTaps = false } } }.FillWindow().Keep(out view._fx),
            Sound(new SoundData("Intro") { Loop = true }).Keep(out view._music),
            Sound(new SoundData("Surprised")).Keep(out view._soundSurprised),
            Sound(new SoundData("Footstep")).Keep(out view._soundFootstep),
            Sound(new SoundData("Breath")).Keep(out view._soundBreath));
        view._fx.Active = false;
        // Like a film: nobody looks for something to tap, and one sees how long it is.
        foreach (var (edge, high) in new[] { (Align.UpperCenter, Edge), (Align.LowerCenter, LowerEdge) })
            view._content.With(Ui.Box("Edge").FillWindow()
                .With(Ui.Picture("Kit/White").Set<Image>(static dark => (dark.Color, dark.TakesTaps) = (Color.Hex("#0E1238"), false)).Stretch(edge, high)));
        view._content.With(
            Ui.Term("Story/Film", 64).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -120).Size(1000, 90).With(new WholeWindow { Fills = false }, new LargeInWideWindow()),
            Ui.Bar("Orange", 620, small: true).Keep(out view._film).At(Align.UpperCenter, 0, -28).With(new WholeWindow { Fills = false }));
        view._content.With(new SceneObject("Words").At(Align.LowerCenter, 0, 24).Size(1000, 96).With(new WholeWindow { Fills = false }, new LargeInWideWindow())
            .With(Ui.Text("", 46).Set<Label>(static text => text.MinSize = 30).Keep(out view._txtWords).Fill()));
        view.Say("Story/Road");
        return built;
    }

    internal static SceneObject Story() =>
        new SceneObject("Story") { Components = { new FigureGraphic("Intro") { IsRealTime = true, TakesTaps = false }, new Poster(), new WholeWindow { Fills = false } } }
            .At(Align.MiddleCenter);

    static SceneObject Sound(SoundData sound) => new(sound.NameClip) { Components = { new PlaySound { sound = sound } } };
}
