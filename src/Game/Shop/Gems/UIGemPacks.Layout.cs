namespace Brindlemoor.Game;

partial class UIGemPacks
{
    public static SceneObject Build()
    {
        var shelf = new UIGemPacks { _bonus = new UIBonusGem() };
        shelf._items = [new UIGemPackOnlyAdsItem(), .. DataManager.Base.GemPack.Dictionary.Keys.Select(static _ => new UIGemPackPurchaseItem())];
        return ShopLayout.Shelf(shelf, ShopStatus.GemPack, "Market/GemPack", Banner(shelf._bonus), Strip(shelf._items[0]), ShopLayout.Note("Shop/PacksNote"), ShopLayout.Cards(3, new(304, 410), [.. shelf._items.Skip(1).Select(Card)]));
    }

    static SceneObject Banner(UIBonusGem bonus) => Ui.Picture("Kit/Ribbon_Yellow", "BonusWeekend").Size(860, 100).With(new LayoutElement { PreferredWidth = 860, PreferredHeight = 100 }).With(bonus).With(
        Ui.Text("", 40).Keep(out bonus._txtTitle).Set<Label>(text => text.MinSize = 22).Fill(90, 20, 330, 10),
        UITimeRemaining.Build(out bonus._time, ink: false).At(Align.MiddleRight, -90, 4));

    /// <summary>The scene's gems stand by themselves.</summary>
    static SceneObject Strip(UIGemPackItem item) => Ui.Picture("Kit/Panel", "GemsForScene").Size(960, 176).Set<Image>(image => item._ground = image).With(item, new LayoutElement { PreferredWidth = 960, PreferredHeight = 176 }).With(
        Ui.Picture("GemPack/Gem", "Icon").Keep(out item._icon).Set<Image>(image => image.KeepsAspect = true).At(Align.MiddleLeft, 24).Size(140, 130),
        Ui.Text("", 52).Keep(out item._txtTotal).At(Align.MiddleLeft, 172).Size(90, 66),
        Ui.Term("Shop/SceneText", 32, ink: true).With(new AdWords("Shop/SceneText", "Shop/SceneSkipped")).Set<Label>(text => (text.Wrap, text.MinSize) = (true, 22)).At(Align.MiddleLeft, 280, 22).Size(380, 90),
        Ui.Text("", 28, ink: true).Keep(out item._txtNote).At(Align.MiddleLeft, 280, -46).Size(380, 40),
        Kit.Obtain(out item._obtain, 256).At(Align.MiddleRight, -28));

    static SceneObject Card(UIGemPackItem item) =>
        Ui.Picture("Kit/Panel", "Gems").Size(304, 410).Set<Image>(image => item._ground = image).With(item).With(
            Ui.Picture("GemPack/Gem", "Icon").Keep(out item._icon).Set<Image>(image => image.KeepsAspect = true).At(Align.UpperCenter, 0, -22).Size(200, 180),
            Ui.Text("", 52).Keep(out item._txtTotal).At(Align.UpperCenter, 0, -186).Size(260, 66),
            Ui.Text("", 26, ink: true).Keep(out item._txtNote).Set<Label>(text => text.MinSize = 18).At(Align.UpperCenter, 0, -256).Size(276, 38),
            Kit.Obtain(out item._obtain, 256).At(Align.LowerCenter, 0, 18));
}
