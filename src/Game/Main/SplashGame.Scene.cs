using Brindlemoor.Platform;

namespace Brindlemoor.Game;

partial class SplashGame
{
    [Scene(SceneNames.Splash)]
    static IEnumerable<SceneObject> Build() =>
    [
        SceneList.Controller(new SplashGame(), Entities()),
        new("Camera") { Components = { new Camera() } },
    ];

    static SOEntity[] Entities() =>
    [
        // The loading view stands on the root.
        SceneList.Root(() => new GameScene()),
        // Without it no scene is ever let in.
        SceneList.Of<SOLoadingAssetDeliveryManager>(AssetPackSettings.Instance.IsOnDemand ? SceneList.Of<SOLoadingAssetDeliveryOnDemand>() : SceneList.Of<SOLoadingAssetDeliveryDefault>()),
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Of<SOForceUpdateManager>(SceneList.Of<SOForceUpdateRequire>()),
        // The hints are about the scene that is asked for first.
        SceneList.Of<SOSceneManager>(SceneList.Of<SOSceneLoading>(), SceneList.Of<SOSceneLoadingFirst>(), SceneList.Of<SOSceneLoadingDelete>()),
    ];
}
