/*
 * Plays each chosen scene twice, in a 360 by 640 window and in a 640 by 360 one, and saves each
 * run as one strip of eighteen pictures. Run sets up a passing data folder and a single game loop
 * for all scenes; Draw sets the window, loads the stage afresh, starts the scene and steps the
 * loop between pictures.
 */
namespace Brindlemoor.Game;

/// <summary>Draws the scenes that the village plays, a picture a second, upright and wide.</summary>
static class AdStrips
{
    public const string Stage = "Advertisements";
    const int Columns = 6, Rows = 3;

    public static int Run(string[] args)
    {
        if (args.Length == 0)
        {
            Console.Error.WriteLine("ads needs a folder for the pictures; after it may stand the names of scenes.");
            return 2;
        }
        Directory.CreateDirectory(args[0]);
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        App.DataFolder = folder.Path;
        DataManager.Init();
        foreach (var scene in AdScenes.All.Where(scene => args.Length == 1 || args.Contains(scene.Ware)))
        {
            Draw(loop, scene, Path.Combine(args[0], scene.Ware + ".png"), 360, 640);
            Draw(loop, scene, Path.Combine(args[0], scene.Ware + "-wide.png"), 640, 360);
        }
        return 0;
    }

    /// <summary>
    /// Only a camera, so that nothing but the scene itself is in the picture.
    /// </summary>
    [Scene(Stage)]
    static IEnumerable<SceneObject> Empty() => [new("Camera") { Components = { new Camera() } }];

    static void Draw(GameLoop loop, AdScene scene, string file, int width, int height)
    {
        Screen.Window = new PlayArea(width, height).Window;
        Scenes.Load(Stage);
        GameHost.Run(loop, 0.1);
        using var strip = new FilmStrip(Columns, Rows, width, height, (int)(height * Painter.Width / Painter.Height));
        AdScreen.Play(scene, "Material/Gem", static () => { }, static () => { });
        for (var i = 0; i < Rows * Columns; i++)
        {
            // What happens at a full second is seen just after it.
            GameHost.Run(loop, i == 0 ? 0.3 : 1);
            // Rows fill from the left: picture 7 goes to column 1 of row 1, 7.3 seconds after the
            // start.
            strip.Take(i % Columns, i / Columns);
        }
        strip.Save(file);
    }
}
