namespace Brindlemoor.Game;

partial class BossRaidGame
{
    [Scene(SceneNames.BossRaid)]
    static IEnumerable<SceneObject> Build() =>
    [
        SceneList.Controller(new BossRaidGame(), Entities()),
        .. PlainGround.Build(SceneNames.BossRaid),
    ];

    static SOEntity[] Entities() =>
    [
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new GameScene()),
    ];
}
