/*
 * Composes the arena scene from its controller and PlainGround; Build sets no _objArenaManager, so
 * it hands OnInit no field to wake.
 */
namespace Brindlemoor.Game;

partial class ArenaGame
{
    [Scene(SceneNames.Arena)]
    static IEnumerable<SceneObject> Build() =>
    [
        SceneList.Controller(new ArenaGame(), Entities()),
        .. PlainGround.Build(SceneNames.Arena),
    ];

    static SOEntity[] Entities() =>
    [
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new GameScene()),
    ];
}
