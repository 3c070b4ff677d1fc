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
        SceneList.Of<SOLoadingAssetDeliveryManager>(SceneList.Of<SOLoadingAssetDeliveryDefault>()),
        SceneList.Of<SOSceneManager>(SceneList.Of<SOSceneLoading>()),
    ];
}
