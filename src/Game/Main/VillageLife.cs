namespace Brindlemoor.Game;

/// <summary>What scenes list for heroes, rewards, warmth and the people's needs. See the scenes for its order among everything else.</summary>
static class VillageLife
{
    /// <summary>Heroes first: outfits, garden and gear ask them, and buildings ask all of these.</summary>
    public static SOEntity[] Heroes() =>
    [
        SceneList.Of<SOHeroManager>(SceneList.Of<SOHeroSystemNormal>(), SceneList.Of<SORandomHero>(), SceneList.Of<SOUnlockHeroNormal>(), SceneList.Of<SOCollectHeroNormal>(),
            SceneList.Of<SOLevelUpHeroNormal>(), SceneList.Of<SOStarUpHero>(), SceneList.Of<SOSummonHeroNormal>(), SceneList.Of<SOHeroWorking>()),
        .. HeroStats(),
    ];

    /// <summary>The same in a side village.</summary>
    public static SOEntity[] HeroesUniverse() =>
    [
        SceneList.Of<SOHeroManager>(SceneList.Of<SOHeroSystemUniverse>(), SceneList.Of<SORandomHero>(), SceneList.Of<SOUnlockHeroUniverse>(), SceneList.Of<SOCollectHeroUniverse>(),
            SceneList.Of<SOLevelUpHeroUniverse>(), SceneList.Of<SOStarUpHero>(), SceneList.Of<SOHeroWorking>()),
        .. HeroStats(),
    ];

    /// <summary>What rewards need. The cache comes last: it grants what waits.</summary>
    public static SOEntity[] Loot() =>
    [
        SceneList.Of<SOLootManager>(SOLootSaveFactory.Compose(), SceneList.Of<SOLootShow>(), SceneList.Of<SOLootEffect2>(), SceneList.Of<SOLootEffect>(), SceneList.Of<SOLootNewHero>(),
            SceneList.Of<SOLootNewSkinHero>(), SceneList.Of<SOLootNewSkinVillager>(), SceneList.Of<SOLootPuzzleFragment>(), SceneList.Of<SOLootCache>()),
        SceneList.Of<SORandomConstructionProductUnlock>(),
    ];

    /// <summary>Offers that come and go. The openings first: the others read them.</summary>
    public static SOEntity[] Offers() => [OffersWith(SceneList.Of<SOPackageShow>())];

    static SOEntity OffersWith(params SOEntity[] others) =>
        SceneList.Of<SOPackageManager>([SceneList.Of<SOPackageOpen>(), SceneList.Of<SOPackageActive>(), SceneList.Of<SOPackageActiveInPool>(), SceneList.Of<SOPackageBuy>(), .. others]);

    /// <summary>What runs out by the calendar; and the welcome basket, which needs the interface.</summary>
    public static SOEntity[] Shop() =>
    [
        SceneList.Of<SOGemMonthManager>(SceneList.Of<SOGemMonthDuration>()), SceneList.Of<SOBonusGemManager>(SceneList.Of<SOBonusGemStatus>()),
        SceneList.Of<SOFirstPurchaseManager>(SceneList.Of<SOFirstPurchase>()), SceneList.Of<SOTimeMachineLessons>(),
    ];

    /// <summary>Only where there is a furnace, which comes first: the temperature begins anew with it.</summary>
    public static SOEntity[] Heat() =>
    [
        SceneList.Of<SOTemperatureManager>(SceneList.Of<SOTemperatureFurnace>(), SceneList.Of<SOTemperatureTime>(), SceneList.Of<SOTemperatureWorker>(),
            SceneList.Of<SOTemperatureProfit>(), SceneList.Of<SOTemperatureExhausted>(), SceneList.Of<SOTemperatureTutorial>(), SceneList.Of<SOTemperatureSnowStorm>()),
    ];

    /// <summary>How the villagers are, summed up for the player.</summary>
    public static SOEntity[] Needs()
    {
        var satisfaction = SceneList.Of<SOSatisfactionWorkerManager>(SceneList.Of<SOSatisfactionWorkerFoods>(), SceneList.Of<SOSatisfactionWorkerPhysics>(),
            SceneList.Of<SOSatisfactionWorkerTemperature>());
        var sick = SceneList.Of<SOAttributesWorkerSick>();
        var dot = SceneList.Of<SONotifyWorker>();
        dot._entitiesNotify = [satisfaction, sick];
        return
        [
            SceneList.Of<SOAttributesWorkerManager>(sick, SceneList.Of<SOAttributesWorkerCooldown>(), satisfaction), dot,
            SceneList.Of<SOActorPickWorkerManager>(SceneList.Of<SOActorPickWorkerConditionExhausted>(), SceneList.Of<SOActorPickWorkerConditionCantWork>(),
                SceneList.Of<SOActorPickWorkerConditionHungry>(), SceneList.Of<SOActorPickWorkerConditionEnergy>()),
        ];
    }

    /// <summary>Days and weeks of the real calendar, and the end of VIP days.</summary>
    public static SOEntity[] Calendar() =>
        [SceneList.Of<SORealTimeManager>(SceneList.Of<SORealTimeNextDay>(), SceneList.Of<SORealTimeNextWeek>(), SceneList.Of<SORealTimeNextWeeklyBattlePass>()),
            SceneList.Of<SOVipManager>(SceneList.Of<SOVip>())];

    /// <summary>What all fights take along, while the village works on. Their own parts come after it.</summary>
    public static SOEntity[] OfFights() =>
    [
        SceneList.Of<SOFirebaseTracking>(),
        .. Calendar(),
        .. Heroes(),
        SceneList.Of<SOGearBattleStat>(), SceneList.Of<SOBattlePlayerStat>(), SceneList.Of<SOBattleBonusStat>(),
        .. Loot(),
        .. AdParts.Quiet(),
        // They lie in the shop, but no window tells of them.
        OffersWith(),
        SceneList.Of<SOVillageWorksOn>(),
        SceneList.Of<SOBattleCooldownTicket>(),
    ];

    static SOEntity[] HeroStats() =>
    [
        SceneList.Of<SOHeroStatManager>(SceneList.Of<SOHeroStatData>()),
        SceneList.Of<SOSkinHeroManager>(SceneList.Of<SOSkinHeroData>(), SceneList.Of<SOSkinHeroBonus>()),
        SceneList.Of<SOGardenManager>(SceneList.Of<SOGardenHeroCollect>(), SceneList.Of<SOGardenStat>()),
    ];

    /// <summary>What the game server has for the player, and what it hears of him. After the rewards, which mail brings.</summary>
    public static SOEntity[] Online() =>
    [
        SceneList.Of<SOAPIUser>(SceneList.Of<SOAPIUserLogin>(), SceneList.Of<SOAPIUserUpdateInfo>(), SceneList.Of<SOAPIUserUpdateGranting>(), SceneList.Of<SOAPIUserResourceHistory>()),
        SceneList.Of<SOGDPRRequire>(), SceneList.Of<SOFirebaseTracking>(), SceneList.Of<SONotificationManager>(), SceneList.Of<SOReview>(),
        SceneList.Of<SOAPIGiftCode>(SceneList.Of<SOAPIGiftCodeUse>()),
        SceneList.Of<SOCloudManager>(SceneList.Of<SOCloudAutoSave>()),
        SceneList.Of<SOMailRewardManager>(SceneList.Of<SOMailReward>(), SceneList.Of<SOMailRewardRead>(), SceneList.Of<SOMailRewardClaim>(), SceneList.Of<SOMailRewardClaimAll>(),
            SceneList.Of<SOMailRewardDeleteAll>(), SceneList.Of<SOMailRewardFindNew>(), SceneList.Of<SOMailRewardUpdateVersion>()),
    ];
}
