/*
 * Lays out the gem shelf: the bonus banner first, then a strip for each item, then whatever
 * UIShopBaskets.Quiet adds. Build makes the items before their strips, because Strip puts the
 * pictures, labels and button it creates into the item's own fields, which Init and Enter fill
 * later.
 */
namespace Brindlemoor.Game;

partial class UIGemPacks
{
    public static SceneObject Build()
    {
        var shelf = new UIGemPacks { _bonus = new UIBonusGem() };
        // The scene item comes first and a pack follows for each row of GemPack, so three rows
        // make four items. UIGemPacks.Init relies on this order.
        shelf._items = [new UIGemPackOnlyAdsItem(), .. DataManager.Base.GemPack.Dictionary.Keys.Select(static _ => new UIGemPackPurchaseItem())];
        var purses = ShopLayout.Cards(1, new(960, 150), [.. shelf._items.Select(Strip)]);
        // Side by side all of them are seen at once.
        purses.With(new WhenWide(isWide => purses.Get<GridLayout>()!.Columns = isWide ? 2 : 1));
        return ShopLayout.Shelf(shelf, ShopStatus.GemPack, "Market/GemPack", [Banner(shelf._bonus), purses, .. UIShopBaskets.Quiet()]);
    }

    static SceneObject Banner(UIBonusGem bonus) => Ui.Picture("Kit/Ribbon_Yellow", "BonusWeekend").Size(860, 100).Room().With(bonus).With(
        Ui.Text("", 40).Keep(out bonus._txtTitle).Set<Label>(text => text.MinSize = 22).Fill(90, 20, 330, 10),
        UITimeRemaining.Build(out bonus._time, ink: false).At(Align.MiddleRight, -90, 4));

    /// <summary>
    /// The height 22 of the upper line is repeated in UIGemPackItem.Note, which moves that line
    /// between 22 and 0; change both together.
    /// </summary>
    static SceneObject Strip(UIGemPackItem item) => ShopLayout.Paper(150, item is UIGemPackOnlyAdsItem ? "GemsForScene" : "Gems").Set<Image>(image => item._ground = image).With(item).With(
        Ui.Picture("GemPack/Gem", "Icon").Keep(out item._icon).Set<Image>(image => image.KeepsAspect = true).At(Align.MiddleLeft, 24).Size(120, 110),
        Ui.Text("", 52).Keep(out item._txtTotal).At(Align.MiddleLeft, 150).Size(90, 66),
        (item is UIGemPackOnlyAdsItem ? Ui.Term("Shop/SceneText", 32, ink: true)
            .With(new AdWords("Shop/SceneText", "Shop/SceneSkipped")) : Ui.Text("", 32, ink: true)).Keep(out item._txtAbout)
            .Set<Label>(text => (text.MinSize, text.Align) = (22, TextAlign.Start)).At(Align.MiddleLeft, 256, 22).Size(390, 46),
        Ui.Text("", 28, ink: true).Keep(out item._txtNote).Set<Label>(static text => (text.Color, text.Align) = (PanelParts.Soft, TextAlign.Start)).At(Align.MiddleLeft, 256, -24).Size(390, 40),
        Kit.Obtain(out item._obtain, 256, isQuiet: true).At(Align.MiddleRight, -28));
}
