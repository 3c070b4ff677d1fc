namespace Brindlemoor.Game;

/// <summary>How a run of the game begins, in a window as in a test.</summary>
static class Start
{
    public const string FirstScene = "Gallery";

    public static void Run()
    {
        Sprites.Preload();
        Rigs.Preload();
        Scenes.Load(FirstScene);
    }
}
