using Brindlemoor.Game;

partial class UIGetMoreBase
{
    const float Width = 940, Inner = 860, MaxHeight = 1230, PriceHeight = 130, GoodHeight = 216, Gap = 16;
    /// <summary>What the window takes for itself.</summary>
    const float Frame = 150;

    protected static SceneObject Build(UIGetMoreBase view)
    {
        view._price = new UIRequireList { Room = Inner };
        var popup = Kit.Popup(view, "Get More", Width, MaxHeight,
            Ui.Picture("Kit/Well_Deep", "Missing").Stretch(Align.UpperCenter, PriceHeight).Keep(out view._missing)
                .With(view._price.Build().At(Align.MiddleCenter), LootRow.Build(out view._reward).At(Align.MiddleCenter)),
            Good(view).Keep(out view._good).At(Align.UpperCenter),
            Ui.Scroll(SolutionList.Build(out view._ways)).Fill().Keep(out view._scroll));
        view._window = view._content.Find("Window")!;
        view._title = view._window.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
        return popup;
    }

    /// <summary>The one good that is missing, large, with how much of it is there.</summary>
    static SceneObject Good(UIGetMoreBase view)
    {
        const float picture = 180, left = picture + 56, width = Inner - left - 36;
        return Ui.Picture("Kit/Well_Deep", "Good").Size(Inner, GoodHeight).With(
            Kit.Shining("Material/Gem", picture).Set<SceneObject>(reward => view._picture = reward.Find("Gem")!.Get<Image>()!).At(Align.MiddleLeft, 28),
            Ui.Text("", 42, ink: true).Keep(out view._txtShort).Set<Label>(static text => (text.Align, text.MinSize) = (TextAlign.Start, 28)).At(Align.UpperLeft, left, -30).Size(width, 54),
            Ui.Bar("Green", width).Keep(out view._bar).At(Align.MiddleLeft, left, -8).With(Ui.Text("", 32).Keep(out view._txtHave).Fill(10, 4, 10, 2)),
            Ui.Text("", 32, ink: true).Keep(out view._txtComing).Set<Label>(static text => (text.Align, text.MinSize, text.Color) = (TextAlign.Start, 24, PanelParts.Soft)).At(Align.LowerLeft, left, 22).Size(width, 44));
    }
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
