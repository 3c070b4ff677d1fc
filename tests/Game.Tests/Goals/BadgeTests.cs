/*
 * Checks when a badge calls the player and when it goes quiet again. A test sets up a Village,
 * changes the save or hands out loot, shows and hides views, and then asks either the Badge itself
 * through Question or the UIBadge in the scene through IsLit. Question is read straight after a
 * change, while badges in the scene often get a short run or a posted event first. Where looking
 * silences a badge only for the day, the clock starts at a fixed UTC time so that the steps fall
 * on known sides of midnight. The tests work on static state such as DataManager and GameScene, so
 * they share the collection "Game" and don't run beside its other classes.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public class BadgeTests
{
    /// <summary>
    /// Takes the first active badge of this kind; First throws when none is on screen, so a missing
    /// badge fails the test instead of counting as dark. Each call also compares what HasNoti
    /// answers now with the content that is shown, which catches a badge that wasn't redrawn after
    /// a change.
    /// </summary>
    static bool IsLit(Badge kind)
    {
        var badge = Scenes.FindAll<UIBadge>().First(badge => badge.Object.IsActive && badge.Kind == kind);
        Assert.Equal(badge.HasNoti(), badge.content!.Active);
        return badge.IsNoti;
    }

    [Fact]
    public void New_outfits_have_a_dot_until_the_player_has_looked_at_them()
    {
        using var village = new Village(map: 3);
        DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.Villager);
        // The outfits there from the start are marked as seen, so that the dot further down can
        // only come from the one that is looted next.
        DataManager.Save.SkinVillager.See();
        Assert.False(Badges.VillagerOutfits.Question(null));
        SOLootSaveFactory.Instance!.Loot([new LootData("SkinVillager;4;1")], Location.Reward, "", true);
        GameScene.Instance!.Show<UIWorkerManagement>();
        village.Run.Run(0.2);
        Assert.True(IsLit(Badges.VillagerOutfits));
        // Opening the outfits is the look that puts the dot out. Opening UIWorkerManagement before
        // it was not enough, as the assertion between them shows.
        GameScene.Instance.Show<UICollectSkinVillage>();
        village.Run.Run(0.2);
        GameScene.Instance.Hide<UICollectSkinVillage>();
        Assert.False(IsLit(Badges.VillagerOutfits));
    }

    [Fact]
    public void Whoever_could_work_calls_until_he_does()
    {
        using var village = new Village();
        SettledVillage.Settle(6, seconds => village.Run.Run(seconds));
        Assert.True(Badges.Villagers.Question(null));
        GameScene.Instance!.Show<UIWorkerManagement>();
        village.Run.Run(0.2);
        GameScene.Instance.Hide<UIWorkerManagement>();
        // Unlike with outfits, a look changes nothing here: the badge asks whether somebody could
        // still be given work, so only Staff ends it.
        Assert.True(Badges.Villagers.Question(null));
        SettledVillage.Staff();
        Assert.False(Badges.Villagers.Question(null));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_hero_who_was_seen_and_not_raised_is_no_news(bool isLeftOpen)
    {
        using var village = new Village(new DateTime(2030, 5, 6, 8, 0, 0, DateTimeKind.Utc), map: 2);
        // Garden heroes are left out because they have a rule of their own, tested below. The
        // first hero serves for the part before the next day, the second for what happens after
        // that day's look.
        var heroes = Assets.Get<SOHero>().Values.Where(static hero => hero.HeroEntity!.Job != Job.Garden).Take(2).ToArray();
        foreach (var hero in heroes) SOCollectHero.Instance!.Collect(hero.HeroData.HeroId, 1);
        void Pieces(Hero hero) => SOLootSaveFactory.Instance!.Loot([new LootData($"HeroFragment;{hero.HeroEntity!.Id};500"), new LootData("Material;RedStar;90000")], Location.Reward, "", true);
        // Puts the hero one below LevelCapacity(0), where the test takes his levels as used up, so
        // that a star is the only thing left that could be news.
        static void TakeAllLevels(Hero hero) => hero.HeroSave!.Level = hero.HeroSave.LevelCapacity(0) - 1;
        // A star brings nothing to whoever still has levels, unless it costs next to nothing.
        SOLootSaveFactory.Instance!.Loot([new LootData($"HeroFragment;{heroes[0].HeroEntity!.Id};500"),
            .. heroes[0].GetStarUpMatsReq().Select(static good => new LootData($"Material;{good.Type};{good.Value}"))], Location.Reward, "", true);
        // The star can be paid, but its price is as large as the materials just given, so it must
        // stay quiet while he has levels to gain. Pieces then adds 90000 RedStar, beside which the
        // same price is small, and the badge calls.
        Assert.False(Badges.Heroes.Question(null));
        Pieces(heroes[0]);
        Assert.True(Badges.Heroes.Question(null));
        TakeAllLevels(heroes[0]);
        // Still lit, now for the other reason: without levels left the star counts whatever it
        // costs.
        Assert.True(Badges.Heroes.Question(null));
        GameScene.Instance!.Show<UIHeroCollectionNormal>();
        village.Run.Run(0.2);
        GameScene.Instance.Hide<UIHeroCollectionNormal>();
        Assert.False(Badges.Heroes.Question(null));
        village.Run.Run(0.2);
        village.Restart(TimeSpan.FromHours(5));
        Assert.False(Badges.Heroes.Question(null));
        // 08:00 plus five hours is 13:00 of the same day, so the look still holds; nineteen more
        // make 08:00 of the next day and it has run out. Either the clock jumps while the game
        // runs on, or the game is closed over midnight; both have to give the same answer.
        if (isLeftOpen) village.Run.UtcNow += TimeSpan.FromHours(19);
        else village.Restart(TimeSpan.FromHours(19));
        Assert.True(Badges.Heroes.Question(null));
        GameScene.Instance!.Show<UIHeroCollectionNormal>();
        village.Run.Run(0.2);
        GameScene.Instance.Hide<UIHeroCollectionNormal>();
        // The game may have been restarted since the heroes were picked, so they are fetched again
        // by id and the rest doesn't work on objects from before.
        heroes = [.. heroes.Select(static hero => Assets.Get<SOHero>().Get(hero.HeroEntity!.Id)!)];
        // The next level can wait until tomorrow, a star can't.
        DataManager.Save.BattleLocation.Location[0].SetHero(heroes[1].HeroEntity!.Id);
        SOLootSaveFactory.Instance!.Loot([new LootData("Material;YellowStar;90000")], Location.Reward, "", true);
        // Makes sure that there is something to raise. Without this the quiet badge below could
        // simply mean that nothing is due, instead of that today's look still covers it.
        Assert.True(HeroQuestions.IsDue(heroes[1]));
        Assert.False(Badges.Heroes.Question(null));
        Pieces(heroes[1]);
        TakeAllLevels(heroes[1]);
        Assert.True(Badges.Heroes.Question(null));
    }

    /// <summary>He waits on the second page, where nobody may have looked.</summary>
    [Fact]
    public void A_friend_who_can_be_woken_calls_until_he_is_awake()
    {
        using var village = new Village(map: 1);
        Village.Light();
        DataManager.Save.UnlockFeature.UnlockData.Add(FeatureUnlockType.HeroGarden);
        var friend = Assets.Get<SOHero>().Values.First(static hero => hero.HeroEntity!.Job == Job.Garden);
        Assert.False(Badges.Heroes.Question(null));
        // Exactly as many pieces as his Craft asks for, so he can be woken from here on and
        // nothing is left over.
        SOLootSaveFactory.Instance!.Loot([new LootData($"HeroFragment;{friend.HeroEntity!.Id};{friend.HeroEntity.Craft}")], Location.Reward, "", true);
        GameScene.Instance!.Show<UIHeroCollectionNormal>(HeroCollectMainStatus.HeroSuperManager);
        village.Run.Run(0.2);
        // Among those who are still to be found his card has a star.
        Assert.True(Scenes.FindAll<UIHeroCollectMainNormal>().Find(static page => page.Object.IsActive)!.GetCardByHeroId(friend.HeroEntity.Id)!._star.Active);
        GameScene.Instance.Hide<UIHeroCollectionNormal>();
        // His page has been open and the badge still calls: for a friend who can be woken a look
        // is not enough, only CraftHero ends it.
        Assert.True(Badges.Heroes.Question(null));
        // Beside the village a line names him, and leads to him.
        village.Run.Run(4);
        var way = Assert.Single(Scenes.FindAll<Button>(), static button => button.Object is { Name: "GardenAct", IsActive: true });
        // Other news have just begun to slide in: it doesn't go from under the finger.
        DataManager.Save.Temperature.OpenSnowStorm(60);
        // Waits until the line is behind the notice, for at most three seconds, so that the press
        // falls into the moment when the two overlap.
        village.Run.RunUntil(() => Notice.IsBehind(way.GetInParent<Reminder>()!.Object), 3);
        village.Run.Hold("GardenAct", 0.4);
        // The tap has to do more than open the garden: his item must stand first among its
        // siblings.
        Assert.Equal(0, Scenes.FindAll<UIMysticGardenItem>().Single(item => item.Hero.HeroEntity!.Id == friend.HeroEntity.Id).Object.SiblingIndex);
        Assets.Get<SOSummonHeroNormal>().CraftHero(friend.HeroEntity.Id);
        Assert.False(Badges.Heroes.Question(null));
    }

    [Fact]
    public void Fights_call_nobody_when_all_are_won()
    {
        using var village = new Village(map: 1);
        Assert.True(Badges.Battles.Question(null));
        // One past the final map is the state after the last victory; the final map itself would
        // still be a fight to win.
        DataManager.Save.BattleMap.Map = DataManager.Base.BattleMap.FinalMap + 1;
        Assert.False(Badges.Battles.Question(null));
    }

    [Fact]
    public void The_shop_calls_until_the_gifts_of_the_day_are_taken()
    {
        using var village = new Village(new DateTime(2030, 5, 6, 8, 0, 0, DateTimeKind.Utc), map: 1);
        Assert.True(IsLit(Badges.ShopGifts));
        // The shop is opened and closed without taking anything. The dot must outlast that, since
        // it depends on the gifts and not on the look.
        Scenes.Find<UIButtonShop>()!.GetInChildren<Button>()!.Click();
        GameScene.Instance!.Hide<UIMarket>();
        Assert.True(IsLit(Badges.ShopGifts));
        ShopGifts.TakeAll();
        Assert.False(IsLit(Badges.ShopGifts));
        village.Run.Run(0.2);
        // From 08:00 this is 13:00 of the same day, so the gifts stay taken; the nineteen hours
        // after it lead to 08:00 of the next day, when there are new ones.
        village.Restart(TimeSpan.FromHours(5));
        Assert.False(IsLit(Badges.ShopGifts));
        village.Restart(TimeSpan.FromHours(19));
        Assert.True(IsLit(Badges.ShopGifts));
    }

    [Fact]
    public void The_shop_calls_for_gems_and_baskets_but_not_for_a_crate()
    {
        using var village = new Village(map: 1);
        var save = DataManager.Save;
        save.Tutorial.Complete.Add(Lesson.HeroesOpen);
        Assert.True(IsLit(Badges.ShopGifts));
        ShopGifts.TakeAll();
        Assert.False(Badges.ShopGifts.Question(null));
        // An opening time this far back makes the free crate available. The next line confirms it,
        // as otherwise the quiet badge would prove nothing about crates.
        save.Chest.LastFreeOpenTime = default;
        Assert.True(DataManager.Save.Chest.FreeAvailable);
        Assert.False(Badges.ShopGifts.Question(null));
        // The opened package gives the shop something to call for on the same day, although the
        // gifts from before are taken. TakeAll then clears this too, and a day later the shop
        // calls again.
        Assets.Get<SOPackageOpen>().Open(PackageType.Map4P1);
        Assert.True(Badges.ShopGifts.Question(null));
        ShopGifts.TakeAll();
        village.Restart(TimeSpan.FromDays(1));
        Assert.True(Badges.ShopGifts.Question(null));
    }

    [Fact]
    public void On_each_side_of_the_village_one_dot_shines_at_a_time()
    {
        using var village = new Village(new DateTime(2030, 5, 6, 8, 0, 0, DateTimeKind.Utc), map: 1);
        SettledVillage.Settle(6, seconds => village.Run.Run(seconds));
        Assert.True(IsLit(Badges.Battles) && IsLit(Badges.Villagers) && IsLit(Badges.ShopGifts));
        // Villagers is lit as well, yet doesn't shine while Battles does. Assert.Equal compares
        // the order too, so the badges must also come in this order from the scene.
        Assert.Equal([Badges.Battles, Badges.ShopGifts], Shining().Select(static dot => dot.Kind));
        // What is wrong has a sign of its own.
        var fainted = Assets.Get<SOWorker>().All[0];
        // The state is set directly, so the event has to be posted by hand for the badges to learn
        // of it, here and when he recovers.
        fainted.State.Set(StateType.Exhausted);
        this.PostEvent(EventID.ExhaustedStatusChange);
        Assert.Equal([Badges.Fainted, Badges.Battles, Badges.ShopGifts], Shining().Select(static dot => dot.Kind));
        fainted.State.Set(StateType.Idle);
        this.PostEvent(EventID.ExhaustedStatusChange);
        Assert.Equal([Badges.Battles, Badges.ShopGifts], Shining().Select(static dot => dot.Kind));
        // Opening the fights and closing them again quiets Battles, and the dot of the villagers,
        // lit all along, takes its turn.
        Scenes.Find<UIButtonBattleMode>()!.GetInChildren<Button>()!.Click();
        GameScene.Instance!.Hide<UIGameMode>();
        Assert.Equal([Badges.Villagers, Badges.ShopGifts], Shining().Select(static dot => dot.Kind));
    }

    /// <summary>
    /// Being lit isn't enough to shine: badges inside a UIDrawer are left out, and so are those
    /// whose image is disabled. IsLit looks at neither, which is why a badge can pass there and be
    /// missing here.
    /// </summary>
    static UIBadge[] Shining() =>
        [.. Scenes.FindAll<UIBadge>().Where(static badge => badge is { Object.IsActive: true, IsNoti: true } && badge.Object.GetInParent<UIDrawer>() is null && badge.content!.Get<Image>()!.Enabled)];

    [Fact]
    public void A_gift_that_ended_with_its_day_has_no_dot_any_more()
    {
        using var village = new Village(new DateTime(2030, 5, 6, 23, 59, 30, DateTimeKind.Utc), map: 1);
        var boost = Assets.Get<SOBoostDuration>();
        boost.AddDurationBoost();
        Assert.False(IsLit(Badges.Boost));
        DataManager.Save.Boost.EnableReward();
        // EnableReward changes only the save in this test's eyes; the raised event is what tells
        // the badge to ask again.
        Assets.Get<Event>("evtEnableRewardBoost").Raise();
        Assert.True(IsLit(Badges.Boost));
        // Forty seconds from 23:59:30 lead to 00:00:10. No event is raised this time, so the badge
        // has to notice the end of the day by itself.
        village.Run.Run(40);
        Assert.False(DataManager.Save.Boost.HasReward);
        Assert.False(IsLit(Badges.Boost));
    }

    [Fact]
    public void What_was_looked_at_calls_again_from_midnight_on()
    {
        using var village = new Village(new DateTime(2030, 5, 6, 23, 59, 30, DateTimeKind.Utc), map: 1);
        // The question is true at any time, so whatever silences this badge can only be the look
        // kept under LookedAt.
        var daily = new Badge(static _ => true) { LookedAt = Badge.Entries + "Daily" };
        var thing = new SceneObject("Thing").Badged(daily);
        GameScene.Instance!.PosPopup.With(thing);
        daily.Look();
        // Asked to update by hand, so the look shows without waiting. After midnight nobody calls
        // UpdateNoti here, and the running game has to light the badge again.
        thing.Get<UIBadge>()!.UpdateNoti();
        Assert.False(thing.Get<UIBadge>()!.IsNoti);
        village.Run.Run(40);
        Assert.True(thing.Get<UIBadge>()!.IsNoti);
    }
}
