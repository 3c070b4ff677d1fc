/*
 * Composes the adventure scene from its controller with two entities and PlainGround, whose back
 * button leads to the player's village.
 */
namespace Brindlemoor.Game;

partial class AdventureGame
{
    [Scene(SceneNames.Adventure)]
    static IEnumerable<SceneObject> Build() =>
    [
        SceneList.Controller(new AdventureGame(), Entities()),
        .. PlainGround.Build(SceneNames.Adventure),
    ];

    static SOEntity[] Entities() =>
    [
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new GameScene()),
    ];
}
