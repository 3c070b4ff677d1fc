/*
 * Builds the scenes of the side villages. Each scene method hands its name to Build, which
 * compares it with the event in the local live data: on a match the controller gets the entities
 * of Village, then those of Interface, otherwise those of Interface alone, beside plain ground.
 * Village is listed in order of need, such as heroes before the buildings that ask them.
 */
namespace Brindlemoor.Game;

// As in the main village, with what only side villages have.
partial class UniverseGame
{
    /// <summary>
    /// The name must equal the event's ToString to the letter, else the scene stays plain ground.
    /// </summary>
    [Scene("Autumn")] static IEnumerable<SceneObject> Autumn() => Build("Autumn");
    [Scene("Forge")] static IEnumerable<SceneObject> Forge() => Build("Forge");
    [Scene("SkyIsland")] static IEnumerable<SceneObject> SkyIsland() => Build("SkyIsland");
    [Scene("Sea")] static IEnumerable<SceneObject> Sea() => Build("Sea");
    [Scene("Forest")] static IEnumerable<SceneObject> Forest() => Build("Forest");
    [Scene("Wish")] static IEnumerable<SceneObject> Wish() => Build("Wish");
    [Scene("Dragon")] static IEnumerable<SceneObject> Dragon() => Build("Dragon");

    /// <summary>Outside its event a side village is bare ground.</summary>
    static IEnumerable<SceneObject> Build(string scene) => DataManager.Live.Local.Event.ToString() == scene
        ? [SceneList.Controller(new UniverseGame(), [.. Village(scene), .. Interface()]), PlainGround.Interface(scene)]
        : [SceneList.Controller(new UniverseGame(), Interface()), .. PlainGround.Build(scene)];

    /// <summary>
    /// Dragon brings its own drag motion instead of Arrival, and so has neither its sound manager
    /// nor its zoom motion.
    /// </summary>
    static SOEntity[] Village(string scene) =>
    [
        .. VillageLife.Calendar(),
        .. VillageParts.Land(SceneList.Of<SOMapSpawnUniverse>()),
        .. VillageLife.HeroesUniverse(),
        .. VillageLife.Loot(),
        .. VillageLife.Online(),
        .. VillageLife.Offers(),
        .. VillageParts.Buildings(),
        .. VillageParts.Villagers(SceneList.Of<SOWorkerSpawnUniverse>()),
        .. VillageLife.Needs(),
        .. VillageParts.Clock(),
        Directions.Compose(), SceneList.Of<SOMissionStackFactory>(),
        .. scene == "Dragon" ? [SceneList.Of<SOCameraFirstGame>(SceneList.Of<SOCameraFirstGameDragMotionDragon>())] : VillageParts.Arrival(),
    ];

    static SOEntity[] Interface() =>
    [
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new UniverseScene(), UIMainGame.Build, UIMainFix.Build),
        .. VillageLife.Shop(),
        SceneList.Of<SOConstructionScreens>(),
        .. VillageParts.Lessons(),
    ];
}
