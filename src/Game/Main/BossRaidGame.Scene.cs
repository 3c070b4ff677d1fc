/*
 * Composes the boss raid scene from a controller with its entities and the raid field. The
 * controller activates that field in OnInit, and BossRaidScene, the interface root, shows its two
 * views when it is entered.
 */
using Brindlemoor.Game.Battle;

namespace Brindlemoor.Game;

partial class BossRaidGame
{
    [Scene(SceneNames.BossRaid)]
    static IEnumerable<SceneObject> Build()
    {
        var field = RaidField.Build();
        // _objRaid and the listed object must be one instance, or OnInit would activate a field
        // that isn't in the scene.
        return [SceneList.Controller(new BossRaidGame { _objRaid = field }, Entities()), field];
    }

    static SOEntity[] Entities() =>
    [
        .. VillageLife.OfFights(),
        SceneList.Of<SOBossRaidSettingManager>(SceneList.Of<SOBossRaidSettingExit>(), SceneList.Of<SOBossRaidSettingNext>(), SceneList.Of<SOBossRaidSettingRetry>(),
            SceneList.Of<SOBossRaidSettingSpeedUp>(), SceneList.Of<SOBossRaidSettingStartBattle>(), SceneList.Of<SOBossRaidSettingWatchAds>()),
        SceneList.Of<SOBattleSettingExit>(),
        SceneList.Of<SOBattleClearTag>(),
        SceneList.Of<SOBattleQuickDeploy>(),
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new BossRaidScene()),
    ];
}
