namespace Brindlemoor.Game;

// The order matters. What others look up while they are prepared stands before them.
partial class MainGame
{
    [Scene(SceneNames.Normal)]
    static IEnumerable<SceneObject> Build() =>
    [
        SceneList.Controller(new MainGame(), Entities()),
        .. WeatherLayout.Build(),
        new("Camera") { Components = { new Camera { Background = Color.Hex("#DCEBFA") } } },
    ];

    static SOEntity[] Entities() =>
    [
        .. VillageLife.Calendar(),
        .. VillageLife.Heroes(),
        .. VillageLife.Loot(),
        .. VillageLife.Heat(),
        .. VillageLife.Needs(),
        SceneList.Of<SOLoadingTipsManager>(SceneList.Of<SOLoadingTips>()),
        SceneList.Root(() => new NormalScene()),
    ];
}
