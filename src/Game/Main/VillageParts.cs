namespace Brindlemoor.Game;

/// <summary>What every village has, on the road as on the side. See the scenes for its order among everything else.</summary>
static class VillageParts
{
    /// <summary>Lights come before the map, which brings them along.</summary>
    public static SOEntity[] Land(SOMapSpawn map) =>
    [
        SceneList.Of<SOLightManager>(SceneList.Of<SOLightGlobal>(), SceneList.Of<SOLightFree>(), SceneList.Of<SOLightSpot>()),
        SceneList.Of<SOMapManager>(map),
        SceneList.Of<SOVisibleManager>(),
        SceneList.Of<SOCameraManager>(SceneList.Of<SOCameraSpawn>(), SceneList.Of<SOCameraMove>(), SceneList.Of<SOCameraZoom>(), SceneList.Of<SOCameraState>(),
            SceneList.Of<SOCameraZoomUIConstruction>(), SceneList.Of<SOSignsClearOfBars>(), SceneList.Of<SOCameraFingerDrag>(), SceneList.Of<SOCameraFingerZoom>(), SceneList.Of<SOCameraClamp>(),
            SceneList.Of<SOCameraDoMove>(), SceneList.Of<SOCameraDoZoom>(), SceneList.Of<SOCameraFocusActor>(), SceneList.Of<SOCameraFocusConstruction>()),
    ];

    /// <summary>After heroes and garden, which buildings ask; before everybody who asks for buildings.</summary>
    public static SOEntity[] Buildings() =>
    [
        SceneList.Of<SOConstructionManager>(SceneList.Of<SOConstructionUnLock>(), SceneList.Of<SOConstructionProductUnLock>(), SceneList.Of<SOConstructionBuild>(),
            SceneList.Of<SOConstructionUpgrade>(), SceneList.Of<SOConstructionProgress>(), SceneList.Of<SOConstructionShakeBubble>(), SceneList.Of<SOConstructionShowLevel>()),
        SceneList.Of<SOConstructionSpawn>(),
        SceneList.Of<SOConstructionWarningFurnace>(),
        SceneList.Of<SOConstructionTrackingProduction>(), SceneList.Of<SOConstructionTrackingConsumption>(), SceneList.Of<SOMaterialConstructionProduct>(),
    ];

    /// <summary>After their houses and places to work.</summary>
    public static SOEntity[] Villagers(SOWorkerSpawn spawn) => [SceneList.Of<SOWorkerManager>(SceneList.Of<SOWorkerSkin>(), spawn, SceneList.Of<SOWorkerExhausted>())];

    public static SOEntity[] Clock() =>
    [
        SceneList.Of<SOTimeModel>(),
        SceneList.Of<SOTimeManager>(SceneList.Of<SOTimeTutorial>(), SceneList.Of<SOTimeState>(), SceneList.Of<SOTimeTracking>()),
    ];

    /// <summary>After the buildings, to which they lead, and the interface, on which they are drawn.</summary>
    public static SOEntity[] Lessons() => [SceneList.Of<SOBuildingLessons>(), SceneList.Of<SOLessons>()];

    /// <summary>The way of the camera into the village; after the buildings, which it shows. Until it is there the village is quiet.</summary>
    public static SOEntity[] Arrival(params ReadOnlySpan<SOEntity> further) =>
        [SceneList.Of<SOSoundManager>(SceneList.Of<SOSoundFirstGame>(), SceneList.Of<SOSoundVillage>()),
            SceneList.Of<SOCameraFirstGame>([SceneList.Of<SOCameraFirstGameDragMotion>(), .. further, SceneList.Of<SOCameraFirstGameZoomMotion>()])];
}
