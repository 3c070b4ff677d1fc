/*
 * Builds the window that both popups about a shortage share: what is missing above, and a scrolled
 * column of ways and shop panels below. The parts are put into the view's fields, which Renew
 * fills later. The two templates differ in the view and its panels; the one for gems has none.
 */
using Brindlemoor.Game;

partial class UIGetMoreBase
{
    internal const float Inner = 860;
    const float Width = 940, MaxHeight = 1360, Gap = 16;
    /// <summary>What the window takes for itself.</summary>
    const float Frame = 150;

    protected static SceneObject Build(UIGetMoreBase view, params ShopPanel[] panels)
    {
        (view._price, view._panels) = (new UIRequireList { Room = LackSpeech.Room }, panels);
        var popup = Kit.Popup(view, "Get More", Width, MaxHeight,
            LackSpeech.Build(out view._says, Inner, "0", view._price.Build(), PriceParts.Require(out view._pieces), LootRow.Build(out view._reward, 0.9f)).Keep(out view._scene).At(Align.UpperCenter),
            Ui.Scroll(Ui.Column(12, [SolutionList.Build(out view._ways), .. panels.Select(static panel => panel.Object)])).Fill(top: LackSpeech.High + Gap).Keep(out view._scroll));
        // Both are looked up by name, so Renew can resize the window and change its title only
        // while these names stay.
        view._window = view._content.Find("Window")!;
        view._title = view._window.Find("Head")!.Find("Title")!.Get<LocalisedLabel>()!;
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
