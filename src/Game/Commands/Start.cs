using System.Reflection;
using System.Runtime;
using System.Runtime.CompilerServices;

namespace Brindlemoor.Game;

/// <summary>How a run of the game begins, in a window as in a test.</summary>
static class Start
{
    public const string FirstScene = SceneNames.Splash;

    /// <summary>Plays in a window.</summary>
    public static int Play()
    {
        Prepare();
        return GameHost.Play(App.Name, Open, Dress);
    }

    static void Open()
    {
        ShowTitle();
        Run();
        GetReady();
    }

    /// <summary>What is done while the player looks at something else, so that nothing holds him up later.</summary>
    public static void GetReady()
    {
        CompileAhead();
        Rehearsal.Begin();
    }

    /// <summary>
    /// Lets the runtime compile the game on another thread while the player looks at the loading view. Else each window would
    /// hold the village up when it opens for the first time.
    /// </summary>
    static void CompileAhead() => new Thread(static () =>
    {
        const BindingFlags own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        Type[] types = [.. typeof(Start).Assembly.GetTypes(), .. typeof(Component).Assembly.GetTypes()];
        foreach (var type in types.Where(static type => !type.ContainsGenericParameters))
            foreach (var method in type.GetMethods(own))
                if (!method.IsAbstract && !method.ContainsGenericParameters) Compile(method);
    }) { IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    static void Compile(MethodInfo method)
    {
        try
        {
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            // What another system lacks is only missed by those who call it.
        }
    }

    /// <summary>What can begin before there is a window.</summary>
    public static void Prepare()
    {
        RememberCode();
        // What the title needs is read on other threads while the window opens, and the tables while it is drawn.
        Sprites.Preload();
        Templates.Preload();
    }

    /// <summary>The title comes before everything that it is there to cover.</summary>
    public static void ShowTitle()
    {
        TableDatabase.Preload();
        Scenes.Load("Title");
        GameLoop.Current.Frame(0);
    }

    /// <summary>The runtime notes what it compiles during a start, and the next time does that ahead on another thread.</summary>
    static void RememberCode()
    {
        try
        {
            Directory.CreateDirectory(App.DataFolder);
            ProfileOptimization.SetProfileRoot(App.DataFolder);
            ProfileOptimization.StartProfile("start.profile");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The player hears of it when his saves are opened.
        }
    }

    /// <summary>What the first loading view shows, as long as there is no such view yet.</summary>
    [Scene("Title")]
    static IEnumerable<SceneObject> Title() => [new("Camera") { Components = { new Camera() } }, Ui.Box("Interface", new Canvas()).With(UILoading.Cover(nameof(UILoading2025)))];

    public static void Run() => Run(FirstScene, withLessons: true);

    /// <summary>Begins in any scene, as if the player had come that far.</summary>
    public static async void Run(string scene, bool withLessons = false)
    {
        TutorialManager.AreTaught = withLessons;
        Screen.Surroundings = Surroundings.Draw;
        Rigs.Preload();
        Platform.IAdNetwork.Current = new VillageAds();
        try
        {
            await Game.Start();
            APIManager.Start();
        }
        catch (Exception error)
        {
            // Whatever it is, the village never comes, and players shouldn't wait for it.
            Log.Exception(error, "[Start] the game can't be played");
            if (error is IOException and not (FileNotFoundException or DirectoryNotFoundException)) FatalScreen.ShowLocked(error.Message);
            else FatalScreen.Show(TableException.Behind(error) is { } tables ? [.. tables.Faults.Select(fault => fault.ToString())] : [error.GetBaseException().Message]);
            return;
        }
        if (scene != FirstScene)
        {
            ResourceManager.Instance.InitAssetBundle();
            // He was told on the way that there is no network.
            UILoading.IsOfflineKnown.Value = !App.IsOnline;
        }
        Scenes.Load(scene);
    }

    /// <summary>What the window looks like from outside.</summary>
    public static void Dress(GameWindow window)
    {
        if (Sprites.Find("Furnace/Boost") is { } icon) window.SetIcon(icon);
    }
}
