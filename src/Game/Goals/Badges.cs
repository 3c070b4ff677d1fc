namespace Brindlemoor.Game;

/// <summary>
/// All red dots of the game: what each asks, and what can change the answer. Behind one that shines there is something to take,
/// to buy or to look at, and it goes out once that is done.
/// </summary>
/// <remarks>
/// A new one is a row here and a word where it hangs: <c>button.Badged(Badges.Missions)</c>. Questions are asked in the middle
/// of play, many times a second: they allocate nothing and change nothing.
/// </remarks>
public static class Badges
{
    static readonly Badge.Ear[] ofCollections =
        [Badge.On<AchievementsEntity>("evtAchievementsCollect"), Badge.On<AchievementsEntity>("evtActiveAchievementsEntity"),
            Badge.On<AchievementsEntity>("evtAchievementsClaim"), Badge.On("evtAchievementsUnlock")];
    static readonly Badge.Ear[] ofShop =
        [Badge.On("evtDailyBenefitClaimed"), Badge.On("evtClaimDailyMonthGem"), Badge.On(EventID.ChangeGemMonth), Badge.On(EventID.GameChangeVip),
            Badge.On<PackageType>("evtAddActivePackage"), Badge.On<PackageType>("evtRemoveActivePackage"), Badge.On(EventID.GamePurchaseSuccess), Badge.On("evtNextDay")];

    static DatasaveManager Save => DataManager.Save;

    // Tasks
    public static readonly Badge Missions = new(static _ => Save.Mission.HasReward, Badge.On(EventID.MissionComplete), Badge.On<int>("evtMissionReceived"));
    public static readonly Badge SideQuests = new(static _ => Save.SideQuest.HasReward,
        Badge.On(EventID.SideQuestMissionComplete), Badge.On<int>("evtSideQuestMissionReceived"), Badge.On(EventID.UnlockNewFeature));

    // Collections: one that is whole pays. Whoever is new in one has had his feast.
    public static readonly Badge HeroCollections = new(static _ => CollectionQuestions.HasReward("Faction"), ofCollections);
    public static readonly Badge OutfitCollections = new(static _ => CollectionQuestions.HasReward("Hero") || CollectionQuestions.HasReward("Village"), ofCollections);
    public static readonly Badge Cups = new(static _ => CollectionQuestions.HasCup(), Badge.On<AchievementsStatus>("evtAchievementsChangeStatus"));
    public static readonly Badge Achievements = new(static _ => CollectionQuestions.HasReward() || CollectionQuestions.HasCup(),
        [.. ofCollections, Badge.On<AchievementsStatus>("evtAchievementsChangeStatus")]);

    // People
    public static readonly Badge Heroes = new(static _ => HeroQuestions.HasNews,
        Badge.On<int>("evtCollectHero"), Badge.On<int>("evtLevelUpHero"), Badge.On<int>("evtStarUpHero"), Badge.On(EventID.ChangeHeroFragment),
        Badge.On("evtShowNewHeroCard"), Badge.On(EventID.UnlockNewFeature),
        Badge.On<UIView>("evtHideView"), Badge.On<MaterialType>(EventID.MaterialChange, static good => good is MaterialType.YellowStar or MaterialType.RedStar));
    /// <summary>Better gear lies in the bag than this hero wears into fights. Whoever stays at home could always wear what is left.</summary>
    public static readonly Badge Gear = new(static hero => hero is Hero one && HeroQuestions.Fights(one, orNobody: true) && UIHeroGear.IsOpenFor(one)
        && SOWardrobe.HasBetter(one),
        Badge.On<int>("evtChangeEquipGearHero"), Badge.On<int>("evtStarUpHero"));
    /// <summary>A friend of the garden can be woken or raised. It may be asked about one of them.</summary>
    public static readonly Badge Friends = new(static friend => friend is Hero one ? HeroQuestions.AnyFriend(one) : HeroQuestions.IsAnyFriend(),
        Badge.On<int>("evtCollectHero"), Badge.On<int>("evtLevelUpHero"), Badge.On<int>("evtStarUpHero"), Badge.On(EventID.ChangeHeroFragment),
        Badge.On("evtShowNewHeroCard"), Badge.On(EventID.UnlockNewFeature),
        Badge.On<MaterialType>(EventID.MaterialChange, static good => good is MaterialType.YellowStar or MaterialType.RedStar));
    public static readonly Badge FriendsPage = Friends with { LookedAt = Badge.Entries + "Friends", Insists = static () => HeroQuestions.IsAnyoneToWake };
    /// <summary>Somebody without work could have some.</summary>
    public static readonly Badge Villagers = new(static _ => Assets.Get<SOWorker>().IsAnybodyFree && SOConstruction.Instance!.FreePlaces > 0,
        Badge.On(EventID.WorkerInvite), Badge.On(EventID.WorkerUnInvite), Badge.On(EventID.WorkerSpawn), Badge.On(EventID.WorkerDead),
        Badge.On(EventID.ConstructionNewWorkPosition), Badge.Every(5));
    /// <summary>Somebody has fainted, and each minute counts.</summary>
    public static readonly Badge Fainted = new(static _ => Assets.Get<SOWorker>().HasAnybodyFainted,
        Badge.On(EventID.ExhaustedStatusChange), Badge.On(EventID.WorkerDead), Badge.Every(5)) { Sign = "!" };
    public static readonly Badge VillagerOutfits = new(static _ => Save.SkinVillager.HasNew, Badge.On<UIView>("evtHideView"), Badge.On("evtChangeWorkerSkin"));

    // Who the player is, and who writes to him
    public static readonly Badge Profile = new(static _ => Save.Setting.HasNewAvatar || Save.Setting.HasNewFrame,
        Badge.On(EventID.GetNewAvatar), Badge.On(EventID.GetNewFrame), Badge.On("evtEnterSettingAvatar"), Badge.On("evtEnterSettingFrame")) { IsSmall = true };
    /// <summary>Each new hero brings a picture; one look a day is enough.</summary>
    public static readonly Badge Pictures = Profile with { LookedAt = Badge.Entries + "Pictures" };
    public static readonly Badge Mail = new(static _ => Save.MailReward.IsWaiting && Save.Tutorial.Has(Lesson.MoreBeds), Badge.On("evtMailRewardRefresh"),
        Badge.On<int>("evtCompleteTutorial")) { Stays = true };
    // Advertisements
    public static readonly Badge Boost = new(static _ => Save.Boost.HasReward, Badge.On("evtEnableRewardBoost"), Badge.On("evtReceiveRewardBoost"), Badge.On("evtNextDay"));

    // The shop: what is there for the taking
    public static readonly Badge ShopGifts = new(static _ => ShopQuestions.HasGift, ofShop);
    public static readonly Badge ShopWares = new(static _ => ShopQuestions.HasFreeWares,
        [.. ofShop, Badge.On(EventID.ChestOpened), Badge.On(EventID.GameChangeRemoveAd), Badge.On("evtAdsDailyGemClaimed"), Badge.Every(10)]);
    public static readonly Badge ShopGear = new(static _ => ShopQuestions.HasGearBox, Badge.On<GearBoxRarity>("evtOpenGearBox"), Badge.On("evtNextDay"), Badge.On(EventID.GameChangeRemoveAd));
    public static readonly Badge ShopExtras = new(static _ => ShopQuestions.HasFreeExtras, ofShop);
    // The same farther down in it
    public static readonly Badge ShopBaskets = new(static _ => ShopQuestions.HasOffer, ofShop);
    public static readonly Badge ShopGems = new(static _ => ShopQuestions.HasGems, ShopWares.Changes);
    public static readonly Badge ShopVip = new(static _ => Store.IsReady(Products.Vip), ofShop);

    /// <summary>
    /// An offer opened without a window and nobody has looked at it, or a basket was closed with its gift still in it. It is asked about the offers
    /// that a button shows.
    /// </summary>
    public static readonly Badge WaitingOffers = new(static show => ShopQuestions.HasWaitingOffer((UIPackageData)show!),
        Badge.On<PackageType>("evtAddActivePackage"), Badge.On<PackageType>("evtRemoveActivePackage"), Badge.On<UIView>("evtHideView")) { Stays = true };

    // Elixir: it is worth a way to the jar, or the gift that else costs a scene comes without one
    public static readonly Badge Elixir = new(static _ => Save.IdleElixir.TotalTime >= SOIdleCacheProduct.Worthwhile || !Save.Ad.IsShowReward && Save.AdsIdleElixir.TimeReceiveReward < TimeSpan.Zero,
        Badge.On("evtIdleCacheProduct"), Badge.On("evtIdleClaim"), Badge.On("evtIdleClaimAds"), Badge.On(EventID.GameChangeRemoveAd), Badge.Every(10));
    /// <summary>From now on elixir is lost. Who has seen that there is some is called until he takes it.</summary>
    public static readonly Badge FullJar = new(static _ => SOIdleCacheProduct.IsFull, Badge.On("evtIdleCacheProduct"), Badge.On("evtIdleClaim"),
        Badge.On(EventID.GameChangeVip), Badge.Every(10)) { Stays = true };

    // Fights: there are some left to win, and a ticket for them
    public static readonly Badge BattleTicket = new(static _ => Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Campaign)
        && !DataManager.Base.BattleMap.IsComingSoon && Save.BattleCollect.Ticket[BattleType.Campaign].Value >= 1,
        Badge.On<BattleType>(EventID.IncreaseBattleTicket, static type => type == BattleType.Campaign), Badge.On<BattleType>(EventID.SubtractBattleTicket, static type => type == BattleType.Campaign),
        Badge.On(EventID.UnlockNewFeature));
    public static readonly Badge Battles = BattleTicket with { LookedAt = Badge.Entries + "Battles" };

    /// <summary>Hangs a dot on a button.</summary>
    /// <param name="about">What a question about one thing is about, if that is known already.</param>
    public static SceneObject Badged(this SceneObject owner, Badge kind, object? about = null)
    {
        var dot = kind.Sign is { } sign ? Kit.Badge(sign) : Kit.Badge();
        return owner.With(new UIBadge(kind) { content = dot, _about = about }).With(dot);
    }
}
