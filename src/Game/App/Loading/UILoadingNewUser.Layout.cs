partial class UILoadingNewUser
{
    [Template("Views/UILoadingNewUser")]
    static SceneObject Build()
    {
        var view = new UILoadingNewUser();
        var built = Layout(view, "Loading/UILoadingFirst");
        // Only the story shows; what a bar needs stays hidden.
        view.objLoading.Active = false;
        view._content.Find("Sign")!.Active = false;
        view._content.With(
            new SceneObject("Story") { Components = { new FigureGraphic("Intro") { IsRealTime = true, TakesTaps = false }, new Poster(), new WholeWindow { Fills = false } } }.Keep(out view._skeleton).At(Align.MiddleCenter),
            new SceneObject("Fire") { Components = { new Image { Color = Color.Hex("#FFB05A0C"), TakesTaps = false } } }.FillWindow().Keep(out view._fx),
            Sound(new SoundData("Intro") { Loop = true }).Keep(out view._music),
            Sound(new SoundData("Surprised")).Keep(out view._soundSurprised),
            Sound(new SoundData("Footstep")).Keep(out view._soundFootstep),
            Sound(new SoundData("Breath")).Keep(out view._soundBreath));
        view._fx.Active = false;
        view._content.With(Ui.Picture("Kit/Panel_Dark", "Words").Set<Image>(static plate => plate.TakesTaps = false).At(Align.LowerCenter, 0, 40).Size(860, 112).With(new WholeWindow { Fills = false }, new LargeInWideWindow())
            .With(Ui.Text("", 42).Set<Label>(static text => text.MinSize = 30).Keep(out view._txtWords).Fill(30, 12, 30, 10)));
        view._txtWords.Object.Parent!.Active = false;
        return built;
    }

    static SceneObject Sound(SoundData sound) => new(sound.NameClip) { Components = { new PlaySound { sound = sound } } };
}
