/*
 * Builds the achievements screen as one wide page with three tabs: results of side villages,
 * heroes and outfits. Each tab page is created with its status first, because Tab reads that
 * status for the button and the key. The containers and the events tab are handed to the view and
 * its pages here, and the rest of the view works on them later.
 */
using Brindlemoor.Game;

partial class UIAchievements
{
    [Template("Views/UIAchievements")]
    static SceneObject Build()
    {
        var view = new UIAchievements { _navigation = new UIAchievementsNavigation() };
        var events = new UIAchievementsEvent { _status = AchievementsStatus.Event };
        var (heroes, outfits) = (new UIAchievementsCollect { _status = AchievementsStatus.Hero }, new UIAchievementsCollect { _status = AchievementsStatus.Skin });
        var screen = Kit.WidePage(view, "Menu/ACHIEVEMENTS", 1990, Kit.Tabs(view._navigation,
            Tab(events, out var ofEvents, Ui.Scroll(Ui.Column(16).Keep(out events._container))),
            Tab(heroes, out var ofHeroes, Ui.Scroll(UIAchievementsItem.Folks().Keep(out heroes._container))),
            Tab(outfits, out var ofOutfits, Ui.Scroll(Ui.Column(16).Keep(out outfits._container)))));
        // The hills lie behind the pages.
        var hills = Ui.Still("Kit/Land").Stretch(Align.LowerCenter, 340, 6);
        // With appends the hills as the last child, so they are moved to index 0 to be drawn
        // behind.
        view._navigation.Object.Children[0].With(hills);
        hills.SiblingIndex = 0;
        // The view keeps this tab because Show hides it while no result is known.
        view._ofEvents = ofEvents.Object.Badged(Badges.Cups);
        ofHeroes.Object.Badged(Badges.HeroCollections);
        ofOutfits.Object.Badged(Badges.OutfitCollections);
        return screen;
    }

    /// <summary>
    /// The status also makes the key, so Event gives "Achievements/Event".
    /// </summary>
    static (TabView, TabDirection, string, SceneObject) Tab(UIAchievementsTabView page, out UIAchievementsDirection button, SceneObject content) =>
        (page, button = new UIAchievementsDirection { _status = page.Status }, $"Achievements/{page.Status}", content.Fill(16, 30, 16, 20));
}
