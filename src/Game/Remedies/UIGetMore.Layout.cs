using Brindlemoor.Game;

partial class UIGetMoreBase
{
    internal const float Inner = 860;
    const float Width = 940, MaxHeight = 1360, Scene = 360, Gap = 16;
    /// <summary>What the window takes for itself.</summary>
    const float Frame = 150;
    /// <summary>What somebody says of it, beside him.</summary>
    const float Says = 580, SaysHigh = 196;
    /// <summary>How much nearer a single good stands.</summary>
    const float Near = 1.3f;

    protected static SceneObject Build(UIGetMoreBase view, params ShopPanel[] panels)
    {
        (view._price, view._panels) = (new UIRequireList { Room = Says - 48 }, panels);
        var asker = new FigureGraphic("Worker/0") { Animation = "Wave", Skeleton = { Scale = new(-2.1f, 2.1f) } };
        var popup = Kit.Popup(view, "Get More", Width, MaxHeight,
            Vignette.Build(Inner, Scene,
                Vignette.Figure(asker, -300),
                Ui.Picture("Kit/Speech", "Says").Size(Says, SaysHigh).With(
                    view._price.Build().At(Align.MiddleCenter, 0, 4), Ui.Text("", 42, ink: true).Keep(out view._txtSoon).Set<Label>(static text => text.MinSize = 28).At(Align.UpperCenter, 0, -18).Size(Says - 48, 56),
                    PriceParts.Require(out view._pieces).At(Align.MiddleCenter, 0, 4), LootRow.Build(out view._reward).At(Align.MiddleCenter, 0, 4),
                    Ui.Term("Missing/AllBusy", 42, ink: true).Keep(out view._busy).Set<Label>(static text => (text.Wrap, text.MinSize) = (true, 28)).Fill(24, 10, 24, 10),
                    Ui.Picture("Kit/Speech_Tail").At(Align.LowerLeft, 40, -22)).At(Align.UpperRight, -14, -14)).Keep(out view._scene).At(Align.UpperCenter),
            Ui.Scroll(Ui.Column(12, [SolutionList.Build(out view._ways), .. panels.Select(static panel => panel.Object)])).Fill(top: Scene + Gap).Keep(out view._scroll));
        view._window = view._content.Find("Window")!;
        return popup;
    }
}

partial class UIGetMore
{
    [Template("Views/UIGetMore")]
    static SceneObject Build() => Build(new UIGetMore(), SolutionTimeMachine.Build(), SolutionChestShop.Build());
}

partial class UIGetMoreGem
{
    [Template("Views/UIGetMoreGem")]
    static SceneObject Build() => Build(new UIGetMoreGem());
}
