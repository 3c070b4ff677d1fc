namespace Brindlemoor.Game;

// As in the main village, with what only side villages have.
partial class UniverseGame
{
    [Scene("Autumn")] static IEnumerable<SceneObject> Autumn() => Build("Autumn");
    [Scene("Forge")] static IEnumerable<SceneObject> Forge() => Build("Forge");
    [Scene("SkyIsland")] static IEnumerable<SceneObject> SkyIsland() => Build("SkyIsland");
    [Scene("Sea")] static IEnumerable<SceneObject> Sea() => Build("Sea");
    [Scene("Forest")] static IEnumerable<SceneObject> Forest() => Build("Forest");
    [Scene("Wish")] static IEnumerable<SceneObject> Wish() => Build("Wish");
    [Scene("Dragon")] static IEnumerable<SceneObject> Dragon() => Build("Dragon");

    static IEnumerable<SceneObject> Build(string scene) =>
    [
        SceneList.Controller(new UniverseGame(), Entities()),
        .. PlainGround.Build(scene),
    ];

    static SOEntity[] Entities() =>
    [
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new UniverseScene()),
    ];
}
