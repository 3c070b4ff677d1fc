partial class UILoadingNewUser
{
    /// <summary>Below there is room for what they say, as in the cinema: their feet and lanterns stay in sight.</summary>
    const float Edge = 84, LowerEdge = 150, Soft = 90;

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
            view._content.With(Ui.Box("Edge").FillWindow().With(Dark("Kit/White").Stretch(edge, high - Soft / 2), Dusk(edge, high - Soft / 2)));
        view._content.With(
            Ui.Term("Story/Film", 64).Set<Label>(static text => text.MinSize = 26).At(Align.UpperCenter, 0, -120).Size(1000, 90).With(new WholeWindow { Fills = false }, new LargeInWideWindow()),
            Ui.Bar("Orange", 620, small: true).Keep(out view._film).At(Align.UpperCenter, 0, -28).With(new WholeWindow { Fills = false }));
        view._content.With(new SceneObject("Words").At(Align.LowerCenter, 0, 24).Size(1000, 96).With(new WholeWindow { Fills = false }, new LargeInWideWindow())
            .With(Ui.Text("", 46).Set<Label>(static text => text.MinSize = 30).Keep(out view._txtWords).Fill()));
        view.Say("Story/Road");
        return built;
    }

    static SceneObject Dark(string picture) => Ui.Still(picture).Set<Image>(static dark => dark.Color = Color.Hex("#0E1238"));

    /// <summary>The land goes over into it softly.</summary>
    static SceneObject Dusk(Align edge, float from)
    {
        var isBelow = edge == Align.LowerCenter;
        var dusk = Dark("Kit/Shade").Stretch(edge, Soft, -4);
        (dusk.Rect.Pivot, dusk.Rect.AnchoredPosition, dusk.Transform.LocalScale) =
            (new(0.5f, 0.5f), new(0, (isBelow ? 1 : -1) * (from + Soft / 2)), new(1, isBelow ? -1 : 1, 1));
        return dusk;
    }

    internal static SceneObject Story() =>
        new SceneObject("Story") { Components = { new FigureGraphic("Intro") { IsRealTime = true, TakesTaps = false }, new Poster(), new WholeWindow { Fills = false } } }
            .At(Align.MiddleCenter);

    static SceneObject Sound(SoundData sound) => new(sound.NameClip) { Components = { new PlaySound { sound = sound } } };
}
