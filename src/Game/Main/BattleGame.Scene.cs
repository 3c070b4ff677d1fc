/*
 * Composes the scene of the road battles: a controller with its entities, and the battlefield
 * beside it. The controller keeps a reference to the field and activates it in OnInit.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

partial class BattleGame
{
    [Scene(SceneNames.Battle)]
    static IEnumerable<SceneObject> Build()
    {
        var field = BattleField.Build();
        // The same field goes to the controller and into the scene's list; a second
        // BattleField.Build() would leave OnInit activating an object outside the scene.
        return [SceneList.Controller(new BattleGame { _objBattle = field }, Entities()), field];
    }

    static SOEntity[] Entities() =>
    [
        .. VillageLife.OfFights(),
        SceneList.Of<SOBattleManager>(
            SceneList.Of<SOBattleSettingManager>(SceneList.Of<SOBattleSettingStart>(), SceneList.Of<SOBattleSettingNext>(), SceneList.Of<SOBattleSettingRetry>(),
                SceneList.Of<SOBattleSettingPause>(), SceneList.Of<SOBattleSettingExit>(), SceneList.Of<SOBattleSettingSpeedUp>(), SceneList.Of<SOBattleSettingAuto>()),
            SceneList.Of<SOBattleClearManager>(SceneList.Of<SOBattleClearTag>())),
        SceneList.Of<SOBattleQuickDeploy>(),
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new BattleScene(), UIMainBattleFix.Build, UIMainPreBattle.Build),
    ];
}
