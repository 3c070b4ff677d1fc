/*
 * Composes the main village's scene: the controller with its entities, the weather, and an object
 * that detects touches. The entity list joins groups from VillageLife and VillageParts with
 * entities named here, and some groups take this village's own variant as an argument, such as
 * SOMapSpawnNormal for the land. MainGame prepares the map and times the player's absence, while
 * NormalScene decides on entering whether he arrives or comes back from another scene.
 */
namespace Brindlemoor.Game;

// The order matters. What others look up while they are prepared stands before them.
partial class MainGame
{
    [Scene(SceneNames.Normal)]
    static IEnumerable<SceneObject> Build() =>
    [
        SceneList.Controller(new MainGame(), Entities()),
        .. WeatherLayout.Build(),
        new("Touches") { Components = { new TouchDetection() } },
    ];

    /// <summary>
    /// Spread groups are flattened into this one list, so moving a group moves all its entities
    /// relative to the rest. The root must stay a NormalScene: Rehearsal waits until
    /// GameScene.Instance is one before it prepares the slow windows.
    /// </summary>
    static SOEntity[] Entities() =>
    [
        .. VillageLife.Calendar(),
        .. VillageParts.Land(SceneList.Of<SOMapSpawnNormal>()),
        .. VillageLife.Heroes(),
        .. VillageLife.Loot(),
        SceneList.Of<SOBattleCooldownTicket>(), SceneList.Of<SOBossRaidConditionUnlock>(), SceneList.Of<SOPuzzleCondition>(),
        .. VillageLife.Online(),
        SceneList.Of<SOLessonsSkipped>(), SceneList.Of<SOHospitalStaff>(), SceneList.Of<SOArrivals>(),
        .. VillageLife.Offers(),
        .. VillageParts.Buildings(),
        SceneList.Of<SOVillageWork>(),
        .. VillageParts.Villagers(SceneList.Of<SOWorkerSpawnNormal>()),
        .. VillageLife.Heat(),
        .. VillageLife.Needs(),
        .. VillageParts.Clock(),
        SceneList.Of<SOStrangerRewardNormal>(), SceneList.Of<SOStrangerRespawnNormal>(), SceneList.Of<SOStrangerAutoLeave>(),
        .. AdParts.Compose(), SOIdleManager.Compose(),
        Directions.Compose(), SceneList.Of<SOMissionStackFactory>(),
        SceneList.Of<SOAchievementsManager>(SceneList.Of<SOAchievementsCollect>()),
        SceneList.Of<SODailyRewardRussiaCondition>(), SceneList.Of<SODailyRewardRussiaData>(), SceneList.Of<SOBalonManager>(SceneList.Of<SOBalonCondition>(), SceneList.Of<SOBalonSpawn>()),
        .. VillageParts.Arrival(SceneList.Of<SOCameraFirstGameTutorial>()),
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new NormalScene(), UIMainGame.Build, UIMainFix.Build),
        .. VillageLife.Shop(), SceneList.Of<SOGardenOfflineReward>(),
        SceneList.Of<SOConstructionScreens>(),
        SceneList.HiddenUntil(Lesson.WarmHands),
        .. VillageParts.Lessons(),
        SceneList.Of<SOFirstDayLessons>(), SceneList.Of<SOFirstNightLessons>(), SceneList.Of<SOHospitalLessons>(), SceneList.Of<SOShortageLessons>(),
        SceneList.Of<SOCameraTutorialZoomIn>(), SceneList.Of<SOCameraTutorialZoomOut>(),
        SceneList.Of<SOWorkerTutorial>(), SceneList.Of<SOHeroGardenTutorialFeatureUnlock>(), SceneList.Of<SOGardenLessons>(),
    ];
}
