namespace Brindlemoor.Game;

/// <summary>How a run of the game begins, in a window as in a test.</summary>
static class Start
{
    public const string FirstScene = SceneNames.Splash;

    public static void Run() => Run(FirstScene);

    /// <summary>Begins in any scene, as if the player had come that far.</summary>
    public static async void Run(string scene)
    {
        Rigs.Preload();
        try
        {
            await Game.Start();
        }
        catch (Exception error)
        {
            // Whatever it is, the village never comes, and players shouldn't wait for it.
            Log.Exception(error, "[Start] the game can't be played");
            FatalScreen.Show(TableException.Behind(error) is { } tables ? [.. tables.Faults.Select(fault => fault.ToString())] : [error.GetBaseException().Message]);
            return;
        }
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
