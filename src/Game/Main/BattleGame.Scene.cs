namespace Brindlemoor.Game;

partial class BattleGame
{
    [Scene(SceneNames.Battle)]
    static IEnumerable<SceneObject> Build() =>
    [
        SceneList.Controller(new BattleGame(), Entities()),
        .. PlainGround.Build(SceneNames.Battle),
    ];

    static SOEntity[] Entities() =>
    [
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new BattleScene()),
    ];
}
