namespace Brindlemoor.Game;

/// <summary>How a run of the game begins, in a window as in a test.</summary>
static class Start
{
    public const string FirstScene = "Gallery";

    public static void Run()
    {
        Rigs.Preload();
        Scenes.Load(FirstScene);
    }

    /// <summary>What the window looks like from outside.</summary>
    public static void Dress(GameWindow window)
    {
        window.Surround = Surroundings.Draw;
        if (Sprites.Find("Furnace/Boost") is { } icon) window.SetIcon(icon);
    }
}
