namespace Brindlemoor.Game;

/// <summary>How a run of the game begins, in a window as in a test.</summary>
static class Start
{
    public const string FirstScene = SceneNames.Splash;

    public static void Run() => Run(FirstScene);

    /// <summary>Begins in any scene, as if the player had come that far.</summary>
    public static void Run(string scene)
    {
        Rigs.Preload();
        Game.Start();
        if (scene != FirstScene) ResourceManager.Instance.InitAssetBundle();
        Scenes.Load(scene);
    }

    /// <summary>What the window looks like from outside.</summary>
    public static void Dress(GameWindow window)
    {
        window.Surround = Surroundings.Draw;
        if (Sprites.Find("Furnace/Boost") is { } icon) window.SetIcon(icon);
    }
}
