using Brindlemoor.Game;

partial class UIGetMoreBase
{
    const float Width = 940, Inner = 860, MaxHeight = 1230, Scene = 440, Gap = 16;
    /// <summary>What the window takes for itself.</summary>
    const float Frame = 150;
    /// <summary>What somebody says of it, beside him.</summary>
    const float Says = 560, SaysHigh = 196, Thing = 176;

    protected static SceneObject Build(UIGetMoreBase view)
    {
        view._price = new UIRequireList { Room = Says - 48 };
        view._asker = new FigureGraphic("Worker/0") { Animation = "Wave", Skeleton = { Scale = new(-2.3f, 2.3f) } };
        var popup = Kit.Popup(view, "Get More", Width, MaxHeight,
            Vignette.Build(Inner, Scene,
                Kit.Shining("Material/Gem", Thing).Set<SceneObject>(reward => view._picture = reward.Find("Gem")!.Get<Image>()!).Keep(out view._thing).At(Align.LowerRight, -200, Vignette.Ground - 14),
                Vignette.Figure(view._asker, -290),
                Ui.Picture("Kit/Speech", "Says").Size(Says, SaysHigh).With(
                    Good(view).Keep(out view._good).Fill(),
                    Ui.Box("Missing").Keep(out view._missing).With(view._price.Build().At(Align.MiddleCenter, 0, 4), LootRow.Build(out view._reward).At(Align.MiddleCenter, 0, 4)),
                    Ui.Picture("Kit/Speech_Tail").At(Align.LowerLeft, 40, -22)).At(Align.UpperRight, -14, -14)).Keep(out view._scene).At(Align.UpperCenter),
            Ui.Scroll(SolutionList.Build(out view._ways)).Fill().Keep(out view._scroll));
        view._window = view._content.Find("Window")!;
        view._title = view._window.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
        return popup;
    }

    /// <summary>How much of the one good that is missing is there.</summary>
    static SceneObject Good(UIGetMoreBase view) => Ui.Box("Good").With(
        Ui.Text("", 42, ink: true).Keep(out view._txtShort).Set<Label>(static text => text.MinSize = 28).At(Align.UpperCenter, 0, -16).Size(Says - 48, 54),
        Ui.Bar("Green", Says - 60).Keep(out view._bar).At(Align.UpperCenter, 0, -76).With(Ui.Text("", 34).Keep(out view._txtHave).Fill(10, 4, 10, 2)),
        Ui.Text("", 32, ink: true).Keep(out view._txtComing).Set<Label>(static text => text.MinSize = 24).At(Align.UpperCenter, 0, -130).Size(Says - 48, 44));
}

partial class UIGetMore
{
    [Template("Views/UIGetMore")]
    static SceneObject Build() => Build(new UIGetMore());
}

partial class UIGetMoreGem
{
    [Template("Views/UIGetMoreGem")]
    static SceneObject Build() => Build(new UIGetMoreGem());
}
