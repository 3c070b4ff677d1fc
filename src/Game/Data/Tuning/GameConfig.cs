namespace Brindlemoor.Game;

/// <summary>The rules of the boost for watched advertisements: minutes at most, minutes for each claim, claims a day.</summary>
public sealed record BoostData(int MaxDuration = 60, int RewardDuration = 12, int MaxClaim = 10);

/// <summary>The game's tuning: numbers that designers turn and nobody else changes while it runs.</summary>
public sealed partial class GameConfig : Asset
{
    // Time
    public float Time_SecondsGameMinutesInGame = 0.5f;
    public double Time_MinutesToGem = 1;

    // Temperature
    public float Temperature = -40;
    public float Temperature_Tier = 10;
    public float Temperature_Rate = 2.5f;
    public float Temperature_Ice = -20;
    public float Temperature_LoopSnowSeconds = 180;
    public float Temperature_Night = -6;
    public float Temperature_Worker = -1;
    public Vector2 Temperature_Clamp = new(-55, 60.5f);
    public float Temperature_Exhausted_Milestone = -30;
    public float Temperature_SecondsReset = 20;
    public float Temperature_OutRangeSeconds = 15;
    public float Temperature_OutRangeRate = 0.15f;
    public int Temperature_SnowStorm_TimeDurationSeconds = 150;
    public float Temperature_SnowStorm_TimePreviewSeconds = 30;
    public double Temperature_SnowStorm_CDTimeHours = 4;

    // Offline gains
    public float Offline_Rate = 0.5f;
    public float Offline_RateOt = 0.75f;
    /// <summary>So much of it counts in the first village: there the next fire costs two minutes' work, and a newcomer came home to thirty times that.</summary>
    public float Offline_ShareMap0 = 0.6f;
    /// <summary>Workshops leave the player the rest of the wood that is sawn meanwhile: in the first village they took more than half.</summary>
    public float Offline_WoodUsed = 0.25f;
    public float Offline_RateEvent = 0.75f;
    public int Offline_MinMinutesShow = 2;
    public int Offline_UndergroundCommunity = 10;
    public int Offline_MaxHoursNormal = 2;
    public float Offline_AdsHours = 0.5f;
    public int Offline_MaxLimit = 3;
    public int Offline_GemClaimMul = 3;
    public float Offline_RateGem = 0.001f;
    public float Offline_AdsNormalClaimMul = 2;
    public float Offline_AdsUniverseClaimMul = 2;

    // Idle elixir and time machine
    public int IdleElixir_MaxMinutesNormal = 120;
    public int IdleElixir_MinMinutesNotiNormal = 10;
    public int IdleElixir_AdRewardMinutes = 30;
    public int IdleElixir_AdCDTimeHours = 2;
    public int IdleElixir_AdLimit = 5;
    public float TimeMachine_Rate = 0.75f;

    // Camera
    public Vector2 Camera_ZoomClamp = new(8, 40);
    public float Camera_Duration = 0.2f;
    public float Camera_ZoomFocusActor = 8;
    public float Camera_CDTimeFocus = 15;
    public float Camera_ZoomFocusConstruction = 8;
    public float Camera_ZoomReleaseConstruction = 20;
    public float Camera_ZoomMilestone = 14;
    public float Camera_FocusSpeed = 10;

    // Villager activity
    public float Activity_Eat_TimeOrder = 3;
    public float Activity_Eat_MulSpeedUpWhenHungry = 0.3f;
    public float Activity_Free_RatePhysicalRecover = 0.2f;
    public float Activity_Exhausted_Physical_Recover = 0.05f;
    public float Activity_Exhausted_Physical_RecoverMin = 0.03f;
    public float Activity_Physical_TimeToast = 10;
    public float Activity_Exhausted_Hungry_SecondsDontSleep = 10;

    // Constructions, furnace, workers and heroes
    public float Construction_ReviewBuild = 0.75f;
    public int Construction_MaxProgress = 2;
    public Vector2 Construction_OTRatioOrangeElixir = new(0.75f, 0.5f);
    public float Construction_ShakeCdtimeSeconds = 3;
    public float Furnace_WarningMinutes = 10;
    public float Furnace_WarningUpgradeMinutes = 3;
    public float Furnace_SizeNormalLight = 1;
    public float Furnace_SizeBoostLight = 2.5f;
    public int Worker_SpawnSeconds = 5;
    public int Worker_DelaySeconds = 10;
    public int Worker_MaxDelaySeconds = 60;
    public int Worker_NextDayInGameReset = 3;
    public int Hero_MilestoneStar = 5;
    /// <summary>So much of the usual elixir a level takes that the whole team has already.</summary>
    public double Hero_TaughtShare = 0.25;

    // Strangers
    public double Stranger_RewardFurnaceSupplyMilestone = 0;
    public float Stranger_CDTimeSecondsMap0 = 15;
    public bool Stranger_CheckAutomate = true;
    public int Stranger_RewardGem = 10;

    // Tutorials
    public Vector3 Tutorial_TemperaturePosition = new(-1.2f, 0.6f, 0);
    public float Tutorial_TemperatureZoom = 10;
    public float Tutorial_TemperatureSeconds = 1.2f;
    public float Tutorial_TemperatureStartSeconds = 0.3f;
    public float Tutorial_TemperatureEndSeconds = 1.5f;
    public float Tutorial_TemperatureDelayEmoji = 0.3f;
    public float Tutorial_WoodStartSeconds = 0.2f;
    public double Tutorial_Wood = 800;
    public double Tutorial_Wood2 = 800;
    public float Tutorial_WoodMulSpeedUp = 2.5f;
    public int Tutorial_UpgradeMachineLevel = 5;
    public float Tutorial_WoodCutterWork = 1.5f;
    public float Tutorial_WoodCutterSeconds = 3.5f;
    public float Tutorial_HungrySeconds = 0.7f;
    public float Tutorial_CanteenSeconds = 1.2f;
    public Vector3 Tutorial_EatPosition = new(-3.75f, -5.5f, 0);
    public float Tutorial_EatZoom = 20;
    public float Tutorial_EatDuration = 0.6f;
    public float Tutorial_EatMulSpeedUp = 3.5f;
    public float Tutorial_WorkerAssigned = 1;
    public double Tutorial_Food = 4;
    public float Tutorial_FoodWork = 0.6f;
    public float Tutorial_EndEatSeconds = 0.5f;
    public Vector3 Tutorial_MissionPosition = new(0, 0, 0);
    public float Tutorial_MissionStart = 0.2f;
    public float Tutorial_MissionSeconds = 0.3f;
    public float Tutorial_ScheduleZoom = 16;
    public float Tutorial_ScheduleSeconds = 0.5f;
    public int Tutorial_LevelHeroInUpgradeTut = 4;
    public float Tutorial_BuyerMulSpeedUp = 1.25f;
    public float Tutorial_BuyerWork = 1.5f;
    public float Tutorial_EndBuyerSeconds = 1.7f;
    public float Tutorial_GemstoneSeconds = 2;
    public int Tutorial_UpgradeGemstone = 5;
    public float Tutorial_BaseDuringZoom = 20;
    public float Tutorial_BaseDuringDuration = 1;
    public int Tutorial_BaseDuringRequireUpgradeTier = 4;
    public float Tutorial_GeneratorConstructionDelayDialog = 0.4f;
    public float Tutorial_ZoomInAutoComplete = 2;
    public float Tutorial_ZoomOutAutoComplete = 2;
    public float Tutorial_SmallDelay = 30;
    public float Tutorial_ShowCash = 1.25f;
    public float Tutorial_HospitalFocusActor = 2;
    public float Tutorial_HospitalSpeedFocusNurse = 35;
    public float Tutorial_DelayActiveFurnace = 0.5f;
    public int Tutorial_HeroIndexMission = 0;
    public int Tutorial_HeroIdHero = 2;
    public List<int> Tutorial_HeroGarden = [100, 101, 102, 103];
    public float Tutorial_HighLightHeroGardenSeconds = 2;
    public float Tutorial_EndBuyerSkyIslandSeconds = 1.7f;
    public float Tutorial_SpeedBuyerSkyIsland = 7.5f;

    // Ads, shop counters, VIP and interstitials
    public int NumberAdsChestPerReset = 1;
    public int NumberAdsGemPerReset = 2;
    public int AdsGemPackCooldown = 300;
    public int NumberAdsChestAutomatePerReset = 1;
    public int BazaarShop_FreeMagicOrbInterval = 600;
    public int BazaarShop_AdsMagicOrbInterval = 600;
    public int Vip_MaxHoursOffline = 8;
    public int Vip_MaxMinutesIdleElixir = 480;
    public int Vip_MaxProgressConstruction = 2;
    public int Vip_DurationDay = 30;
    public int Vip_Value = 400;
    public (int X, int Y) AdInter_AutoShowSeconds = (600, 150);
    public (int X, int Y) AdInter_AutoShowSecondsEvent = (600, 150);
    public int AdInter_BonusValue = 20;
    public string AdInter_Reward = "Material;Gem;100";

    // Statistics, buyers and slot machines
    public double Statistic_OTProductModifier = 0.75;
    public double Statistic_NormalProductModifier = 0.5;
    public float Buyer_OrderSeconds = 5;
    public float Buyer_RespawnSeconds = 5;
    public float Buyer_ForestDelaySpawn = 5;
    public float SlotMachine_DelaySkip = 1.5f;
    public float SlotMachine_DelaySkipExtra = 2;
    public float SlotMachine_ForgeSpinDelay = 2;
    public int SlotMachine_ForgePrelap = 2;
    public int SlotMachine_ForgeExtraPrelap = 1;
    public float SlotMachine_ForgePreLapUpdateInterval = 0.025f;
    public float SlotMachine_ForgeFinalLapUpdateInterval = 0.025f;

    // Leaderboards, event preview and seasonal packages
    public int LeaderBoard_EnableClickHours = 1;
    public int LeaderBoard_MaxAvatar = 19;
    public int LeaderBoard_Limit = 50;
    public int LeaderBoard_Count = 150;
    public int Event_PreviewHours = 24;
    public double ChristmasPackage_SaleOff = 0.55;
    public double ValentinePackage_SaleOff = 0.5;

    // Cloud save and account
    public int Cloud_CDTimeSaveSeconds = 900;
    public int Cloud_CDTimeLoadSeconds = 900;
    public Vector2 Cloud_AutoSaveSeconds = new(300, 900);
    public int Cloud_CancelSaveFailTime = 10;
    public int Cloud_SaveConsumeGem = 90;
    public int Cloud_SaveMapId = 2;
    public int Cloud_DeleteDay = 7;

    // Gem card, costs and small rewards
    public double MonthGem_EveryTime = 20;
    public double MonthGem_OneTime = 300;
    public int MonthGem_DurationDay = 30;
    public int PiggyBank_MaxProgress = 50;
    public int TimeTicket_Minute = 3;
    public double FirstTimeEnterFacebookGem = 20;
    public double FirstTimeEnterDiscordGem = 20;
    public int BaseDuring_ResetReward = 3;
    public int GameUpdateGem = 50;

    // Battles
    public int Max_Slot_Battle = 5;
    public int Upgrade_Number_Troop = 1;
    public (int X, int Y) Battle_RequireSpeedUp = (0, 1);
    public (int X, int Y) Battle_RequireOpenAutoBattle = (0, 5);
    public List<int> Battle_SpeedUp = [2, 4];
    public float Battle_SpeedUpDurationTooltip = 5;
    public int Battle_MaxSlotTroop = 12;
    public float Battle_TimeAutoNext = 4;
    public int Battle_CDTicketSeconds = 300;
    public float BattleSpeedGeneral = 1.3f;

    // First purchase and battle pass
    public int FirstPurchase_RemoveAds_Hour = 0;
    public int FirstPurchase_ConsumeValue = 100;
    public int BattlePass_MaxExpLevel = 1000;
    public float TimeDoFillMotion = 0.25f;
    public float TimeDoFillMotionProgress = 1;
    public double BattlePass_BuyLevelCost = 100;
    public float BattlePass_ShakeTime = 3;
    public int BattlePass_ComingHours = 10;

    // Pick-one offer and universe bonuses
    public double PickOne_TimeDurationHours = 2;
    public double PickOne_MaxTier = 1;
    public double PickOne_ConditionUnlock = 2;
    public float TaskUniverse_TimeDurationMins = 30;
    public float TaskUniverse_Bonus = 0.2f;
    public float SlotMachineUniverse_Bonus = -0.4f;

    // Adventure
    public int ExchangePointThreshold = 50;
    public int Adventure_Slot_Pick = 50;
    public float AdventureSpeed = 1.5f;
    public int AdventureMoreBuff = 5;
    public int AdventureSkipStage = 10;
    public int MoreBuffDailyCount = 5;
    public int SkipMoveWave = 3;

    // Arena
    public int Arena_MaxEnergy = 5;
    public int Arena_TimeRequestBattleReport = 600;
    public int Arena_MaxTimeFindTarget = 30;
    public int Arena_MaxTimeBuyEnergy = 10;
    public int Arena_CostBuyEnergy = 80;
    public int Arena_TimeoutReconnect = 15;
    public int Arena_FreeTimeRefresh = 2;
    public List<int> Arena_CostRefresh = [10, 15, 20, 30];

    // City race
    public int CityRace_MaxBot = 49;
    public int CityRace_ScoreActiveLeaderBoard = 5;
    public float CityRace_TimeUpgradeScore = 60;
    public int MissionStack_MultiplierTimeTicket = 49;

    // Bonus gems and daily rewards
    public float BonusGem_BonusValue = 0.3f;
    public DayOfWeek BonusGem_Start = DayOfWeek.Friday;
    public DayOfWeek BonusGem_End = DayOfWeek.Sunday;
    public string BonusGem_StartDate = "2025-06-13";
    public int BonusGem_Week = 3;
    public int DailyReward_Duration = 672;
    public string DailyReward_DefaultTime = "2024-08-11T23:59:00";

    // Moon priestess and loading tips
    public int MoonPriestess_RefreshWishCost = 2;
    public float LoadingTips_FirstReload = 3;

    // Seven-day contest
    public int SevenDay_SevenDayTime = 10;
    public int SevenDay_Count = 50;
    public int SevenDay_ScoreActiveLeaderBoard = 5;
    public float SevenDay_UpdateScoreSeconds = 60;
    public int SevenDay_MinScore = 20;
    public int SevenDay_RoundScore = 10;

    // Achievements, mining and boss raid
    public List<int> Achievements_Cup = [50, 30, 10, 5, 1];
    public float Mining_SlideDuration = 0.4f;
    public int BossRaid_MaxAdsPlay = 2;
    public float BossRaid_TimeBattle = 90;

    // Weekly contest
    public int Weekly_Count = 50;
    public int Weekly_ScoreActiveLeaderBoard = 5;
    public float Weekly_UpdateScoreSeconds = 60;
    public int Weekly_MinScore = 20;
    public int Weekly_RoundScore = 10;

    // Feature locks
    public bool Lock_Gear = true;
    public bool Lock_BossRaid = true;
    public bool Lock_Mining = true;

    // Automation, daily benefit and overtime
    public float Automate_MinEffectSeconds = 0.5f;
    public int AutomateAdsElixir_GemSpend = 8;
    public int AutomateAdsElixir_CooldownSeconds = 420;
    public int DailyBenefit_Gem = 15;
    public float Ot_ProfitWorker = 0.5f;

    // Ad boost
    public int Boost_MapId = 1;
    public float Boost_XValue = 2;
    public int Boost_Claim2Reward = 3;
    public int Boost_MaxDuration = 240;
    public float Boost_SizeMatWorkDone = 1.25f;
    public float Boost_AnimScale = 1.3f;
    public float Boost_IncreaseSpeed = 0.5f;

    /// <summary>One set of rules for each value of the remote switch.</summary>
    public List<BoostData> Boost_Config = [new(), new(120, 20, 8)];

    /// <summary>What this game sets differently from the values beside the fields.</summary>
    public GameConfig()
    {
        // At this size the village is drawn as large as it was made; farther away the buildings' signs are hidden.
        Camera_ZoomReleaseConstruction = 12;
        // The first meal is to be seen in a wide window too.
        Tutorial_EatZoom = 12;
        // A newcomer is led for a minute and a half at most: the first pot is soon full.
        Tutorial_FoodWork = 0.3f;
        // The model in "tools/Economy" counts on these.
        (Temperature_Tier, Temperature_Worker) = (1.2f, -0.6f);
        Activity_Exhausted_Hungry_SecondsDontSleep = 360;
        Activity_Exhausted_Physical_Recover = 0.2f;
        Stranger_RewardFurnaceSupplyMilestone = 10;
        // Three came within five minutes, and then nobody for the rest of the hour: now there is a gift and a play every now and then.
        Stranger_CDTimeSecondsMap0 = 240;
        // A whole night's sleep counts, and on VIP days half as much again, at a low rate: whoever comes back finds some twenty minutes of everybody's work. With more, nothing in the village would have a price.
        (Offline_Rate, Offline_RateOt, Offline_MaxHoursNormal, Vip_MaxHoursOffline, Vip_Value) = (0.05f, 0.075f, 8, 12, 200);
        // Three times a night costs half of what a time machine would ask.
        Offline_RateGem = 0.002f;
        // People rest for as long as they work: an hour of a time machine is an hour of the village.
        TimeMachine_Rate = (float)Statistic_NormalProductModifier;
        // A scene brings what drips until the next one: about a level. On VIP days nothing is lost to whoever comes once a day, or the campaign would take him months.
        (IdleElixir_MaxMinutesNormal, Vip_MaxMinutesIdleElixir, IdleElixir_AdRewardMinutes) = (240, 1440, 120);
        // Four of the village's hours to prepare in.
        Temperature_SnowStorm_TimePreviewSeconds = 120;
        // Who comes three times a day has one visit without: then the fire by day is the question.
        Temperature_SnowStorm_CDTimeHours = 6;
        // A sixth hero would have no place to stand.
        Adventure_Slot_Pick = 5;
        ValentinePackage_SaleOff = ChristmasPackage_SaleOff;
        // To skip a minute of building costs what a minute of the whole village does, and a ticket does one building: both are thought about.
        (Time_MinutesToGem, TimeTicket_Minute) = (0.2, 5);
        NumberAdsGemPerReset = 1;
        Lock_Gear = !Features.IsBuilt(Feature.Gear);
        Lock_BossRaid = !Features.IsBuilt(Feature.BossRaid);
        Lock_Mining = !Features.IsBuilt(Feature.Mining);
    }
}
