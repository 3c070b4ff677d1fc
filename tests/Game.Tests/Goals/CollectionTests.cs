/*
 * Checks how a collection of heroes fills up, shows its newcomers and pays its reward in gems
 * once, and how the cups of events are won. Most tests follow one path: Win adds heroes,
 * CloseReveals lets their greetings pass, Open shows the page of the collection, and a run of the
 * village gives the page time for its moments. The reward is checked by keeping Gems before the
 * page opens and comparing afterwards, also after opening it again or restarting. Time matters,
 * because Open returns after a tenth of a second, before the first newcomer has appeared.
 */
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>Heroes and outfits that belong together.</summary>
[Collection("Game")]
public class CollectionTests
{
    const int Map = 3;

    static double Gems => DataManager.Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value;
    /// <summary>
    /// Looked up anew at each use, so after a restart it gives the entity and the save that are
    /// current then.
    /// </summary>
    static AchievementsHeroEntity Woodfolk => DataManager.Base.Achievements.Hero["FactionJungle"];

    /// <summary>
    /// Adds the heroes directly with a count of 1, without gathering pieces first. An entry whose
    /// data isn't HeroFragmentData fails at the cast.
    /// </summary>
    static void Win(IEnumerable<LootData> heroes)
    {
        foreach (var loot in heroes) SOCollectHero.Instance!.Collect(((HeroFragmentData)loot.Data!).Hero, 1);
    }

    static UIAchievementsInfo Open(Village village)
    {
        var view = GameScene.Instance!.ShowAgain<UIAchievementsInfo>(Woodfolk)!;
        village.Run.Run(0.1);
        return view;
    }

    static void CloseReveals(Village village)
    {
        // Greetings can follow one another, so it looks again after each of twenty seconds. Only
        // UINewHero and UILoot are hidden; a page or hero detail that lies open stays open, and
        // twenty seconds of game time pass for it. The copy of Views keeps the loop valid if
        // hiding changes that list.
        for (var i = 0; i < 20; i++)
        {
            village.Run.Run(1);
            foreach (var view in GameScene.Instance!.Views.ToArray())
                if (view is { IsShow: true } and (UINewHero or UILoot)) view.Hide();
        }
    }

    [Fact]
    public void Without_cups_the_button_opens_the_collections()
    {
        using var village = new Village(map: Map);
        // The search takes in inactive buttons too, so the test doesn't depend on the button being
        // visible at that moment.
        Scenes.FindAll<UIButtonAchievements>(inactive: true).Single().OnClick();
        village.Run.Run(0.5);
        Assert.NotEmpty(Scenes.FindAll<UIAchievementsItem>());
    }

    /// <summary>From the list a way leads to chests, and back.</summary>
    [Fact]
    public void Who_joins_while_the_list_lies_open_stands_in_it()
    {
        using var village = new Village(map: Map);
        var view = GameScene.Instance!.Show<UIAchievements>()!;
        view.Object.GetInChildren<UIAchievementsNavigation>(inactive: true)!.SetStatus(AchievementsStatus.Hero);
        village.Run.Run(0.5);
        var item = village.Run.Find<UIAchievementsCollect>()!.Items.First(static item => item.Entity == Woodfolk);
        // The item was fetched before the heroes join and is read with no run in between, so it
        // has to update its own text at once.
        Win(Woodfolk.Collect.Take(2));
        Assert.Equal($"2/{Woodfolk.Collect.Count}", item._txtProgress.Text);
    }

    [Fact]
    public void Who_is_new_has_his_moment_and_the_last_one_pays_once_before_the_player_s_eyes()
    {
        using var village = new Village(map: Map);
        var folk = Woodfolk.Collect;
        Win(folk.Take(3));
        CloseReveals(village);
        // Nobody is called to a list in which nothing can be had yet.
        Assert.Equal((false, false), (Badges.HeroCollections.Question(null), Badges.Achievements.Question(null)));
        var view = Open(village);
        // He is owned already, but his moment hasn't come a tenth of a second after opening. Four
        // seconds later exactly the three who were won are shown as here.
        Assert.False(view.Items[0].IsHere);
        village.Run.Run(4);
        Assert.Equal((3, folk.Count), (view.Items.Count(static item => item.IsHere), view.Items.Count));
        Assert.False(Woodfolk.Save!.HasNews);

        // The rest of the folk completes the collection, which turns the badge on: now there is a
        // reward to fetch.
        Win(folk.Skip(3));
        CloseReveals(village);
        Assert.True(Badges.Achievements.Question(null));
        var gems = Gems;
        view = Open(village);
        village.Run.Run(20);
        Assert.Equal(gems + Woodfolk.Reward.Value, Gems);
        Assert.True(view.Items.All(static item => item.IsHere));
        CloseReveals(village);
        // The page of a finished collection is opened once more and must leave the gems as they
        // are.
        Open(village);
        village.Run.Run(5);
        Assert.Equal(gems + Woodfolk.Reward.Value, Gems);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void Whoever_turns_the_page_before_a_moment_came_goes_on_undisturbed()
    {
        using var village = new Village(map: Map);
        Win(Woodfolk.Collect.Take(1));
        CloseReveals(village);
        var view = Open(village);
        // Next and Previous follow each other without a frame between, while the first reveal is
        // still to come. A reveal that carried on with the page left behind would show up in
        // Errors.
        view.Next();
        view.Previous();
        village.Run.Run(3);
        Assert.Empty(village.Run.Errors);
    }

    /// <summary>From his own page a way leads to chests.</summary>
    [Fact]
    public void Who_joins_while_his_page_lies_open_is_there_when_that_closes()
    {
        using var village = new Village(map: Map);
        var view = Open(village);
        view.Items[0].OnClick();
        village.Run.Run(0.5);
        Win(Woodfolk.Collect);
        CloseReveals(village);
        // More than twenty seconds have passed, yet nobody has appeared, because the hero's detail
        // covers the page. The moments have to wait for the player and start when it is hidden.
        Assert.DoesNotContain(view.Items, static item => item.IsHere);
        var gems = Gems;
        GameScene.Instance!.Hide<UIHeroDetailNormal>();
        village.Run.Run(20);
        Assert.All(view.Items, static item => Assert.True(item.IsHere));
        Assert.Equal(gems + Woodfolk.Reward.Value, Gems);
        Assert.Empty(village.Run.Errors);
    }

    [Fact]
    public void A_power_cut_before_the_reward_lands_pays_it_once()
    {
        using var village = new Village(map: Map);
        Win(Woodfolk.Collect);
        CloseReveals(village);
        var gems = Gems;
        Open(village);
        // The first restart comes a tenth of a second after opening, before the reward was shown,
        // and the gems must be there afterwards. The second round does the same with a reward
        // already paid, where any further payment would break the sum.
        for (var i = 0; i < 2; i++)
        {
            village.Restart();
            Assert.Equal(gems + Woodfolk.Reward.Value, Gems);
            Open(village);
            village.Run.Run(2);
            Assert.Equal(gems + Woodfolk.Reward.Value, Gems);
        }
    }

    /// <summary>Another version of the game asks for others: who is owned counts at once, who is no longer asked for holds nobody up.</summary>
    [Fact]
    public void A_collection_whose_rows_changed_keeps_what_was_earned()
    {
        using var village = new Village(map: Map);
        Win(Woodfolk.Collect.Take(2));
        CloseReveals(village);
        var items = Woodfolk.Save!.Item;
        var known = AchievementsEntity.KeyOf(Woodfolk.Collect[0]);
        // The save is made to look like one with other rows: a hero who is owned loses his entry,
        // and one nobody asks for gets in. After the restart the count must match the collection
        // again, and the missing entry must be back and unlocked.
        items.Remove(known);
        items["999"] = new AchievementsSkinItemSave { Id = "999" };
        Woodfolk.Save.Dirty();
        village.Run.Frame();
        village.Restart();
        Assert.Equal(Woodfolk.Collect.Count, Woodfolk.Save!.Item.Count);
        Assert.False(Woodfolk.Save.Item[known].IsLock);
    }

    [Fact]
    public void Cups_are_won_by_the_best_place_and_shine_once()
    {
        using var village = new Village(map: Map);
        var results = DataManager.Save.AchievementsEvent;
        results.EndEvent(RemoteEventType.Autumn, 1200, 9);
        // The later result has the worse place, 40 after 9. Nine must stay, which gives three of
        // the five cups and the ConfirmRank checked below.
        results.EndEvent(RemoteEventType.Autumn, 300, 40);
        Assert.True(Badges.Cups.Question(null));
        GameScene.Instance!.Show<UIAchievements>();
        village.Run.Run(0.2);
        var row = Scenes.FindAll<UIAchievementsEventItem>().Single(static row => row.Object.IsActive);
        Assert.Equal([true, true, true, false, false], row.Cups.Select(static cup => cup.IsWon));
        Assert.False(Badges.Cups.Question(null));
        Assert.Equal(9, results.Items[RemoteEventType.Autumn].ConfirmRank);
        Assert.Empty(village.Run.Errors);
    }
}
