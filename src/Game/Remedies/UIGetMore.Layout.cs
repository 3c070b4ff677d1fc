using Brindlemoor.Game;

partial class UIGetMoreBase
{
    const float Width = 940, MaxHeight = 1230, PriceHeight = 130, Gap = 16;
    /// <summary>What the window takes for itself.</summary>
    const float Frame = 150;

    protected static SceneObject Build(UIGetMoreBase view)
    {
        view._price = new UIRequireList();
        var popup = Kit.Popup(view, "Get More", Width, MaxHeight,
            Ui.Picture("Kit/Well_Deep", "Missing").Stretch(Align.UpperCenter, PriceHeight).Keep(out view._missing)
                .With(Ui.Row(14).With(view._price).At(Align.MiddleLeft, 22), LootRow.Build(out view._reward).At(Align.MiddleCenter),
                    Ui.Text("", 30, ink: true).Keep(out view._txtComing).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.MiddleRight, -20).Size(400, 96)),
            Ui.Scroll(SolutionList.Build(out view._ways)).Fill().Keep(out view._scroll));
        view._window = view._content.Find("Window")!;
        return popup;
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
