using System.Diagnostics;
using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>How long the player waits for his village, and whether changes of scene leave something behind.</summary>
static class BootBench
{
    const int Starts = 5, FirstChanges = 10, Changes = 100;

    /// <summary>The program itself, in another process, as only a new one starts like a player's.</summary>
    public const string EmptyProbe = "start-empty", TitleProbe = "start-title", GameProbe = "start-game", OnlineProbe = "start-online", OfflineProbe = "start-offline";
    const string PictureMark = "picture ";
    static readonly RunStatic<string[]> Shown = new(() => []);
    static readonly RunStatic<bool> IsUnseen = new();

    public static IEnumerable<Measured> Measure()
    {
        var (empty, title, game, same) = (new Started[Starts], new Started[Starts], new Started[Starts], new Started[Starts]);
        for (var i = 0; i < Starts; i++)
        {
            empty[i] = Probe(EmptyProbe);
            title[i] = Probe(TitleProbe);
            game[i] = Probe(GameProbe);
            same[i] = Probe(EmptyProbe, game[i].Pictures);
        }
        yield return new Measured("boot: title to an empty window", Ratio(title, empty, start => start.Seconds), 3);
        yield return new Measured("boot: start to that of an empty window", Ratio(game, same, start => start.Seconds), 3);
        yield return new Measured("boot: memory in the village to an empty window", Ratio(game, empty, start => start.Bytes), 3);
        yield return new Measured("boot: % of memory after 100 changes of scene", MemoryAfterChanges(), 102);
    }

    static double Ratio(Started[] starts, Started[] baseline, Func<Started, double> figure) =>
        DrawingBench.Median([.. starts.Select(figure)]) / DrawingBench.Median([.. baseline.Select(figure)]);

    /// <summary>
    /// Starts as far as the name says. Prints the pictures that were needed, which the empty window can show, and last the
    /// seconds since the process began and the memory that it takes.
    /// </summary>
    public static int RunProbe(string name, string[] pictures)
    {
        using var folder = new PassingFolder();
        (App.DataFolder, App.IsOnline) = (folder.Path, name == OnlineProbe);
        if (name == TitleProbe) Start.Prepare();
        using var loop = new GameLoop();
        using var window = new GameWindow("Bench", (720, 1280));
        loop.Present += () =>
        {
            if (!IsUnseen.Value) window.Show();
        };
        if (name == OpeningsBench.Probe) OpeningsBench.Print(loop);
        else Print(name, pictures, loop, window);
        return 0;
    }

    static void Print(string name, string[] pictures, GameLoop loop, GameWindow window)
    {
        switch (name)
        {
            case TitleProbe:
                Start.Dress(window);
                Start.ShowTitle();
                break;
            case GameProbe or OnlineProbe or OfflineProbe:
                Prepare(loop);
                break;
            default:
                Shown.Value = pictures;
                Scenes.Load("Bench.Empty");
                loop.Frame(GameHost.OffscreenFrame);
                break;
        }
        var seconds = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        foreach (var picture in Sprites.Fetched) Console.WriteLine(PictureMark + picture);
        if (name == GameProbe) LetIn(loop);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{seconds};{Environment.WorkingSet}"));
    }

    /// <summary>From the first scene until the village is ready behind the loading view.</summary>
    internal static void Prepare(GameLoop loop)
    {
        Start.Run();
        do loop.Frame(GameHost.OffscreenFrame);
        while (!MonoScene.Instance.IsLoadSceneDone);
    }

    /// <summary>When the bar is full.</summary>
    internal static void LetIn(GameLoop loop)
    {
        Pass(loop, 2);
        MonoScene.Instance.Active(-1);
        Pass(loop, 2);
        GameHost.Run(loop, 1);
        if (Scenes.Active.Name != SceneNames.Normal) throw new InvalidOperationException($"The village didn't come, but {Scenes.Active.Name}.");
    }

    /// <summary>Time that nobody looks at, which saves drawing it.</summary>
    internal static void Pass(GameLoop loop, double seconds)
    {
        IsUnseen.Value = true;
        GameHost.Run(loop, seconds);
        IsUnseen.Value = false;
    }

    [Scene("Bench.Empty")]
    static IEnumerable<SceneObject> Empty() => [Ui.Box("Screen", new Canvas()).With([.. Shown.Value.Select(picture => Ui.Picture(picture))])];

    /// <summary>How long a new process takes to what the name says.</summary>
    internal static double SecondsOf(string name) => Probe(name).Seconds;

    static Started Probe(string name, params string[] pictures)
    {
        var lines = Lines(name, pictures);
        var figures = lines[^1].Split(';').Select(figure => double.Parse(figure, CultureInfo.InvariantCulture)).ToArray();
        return new Started(figures[0], figures[1], [.. lines.Where(line => line.StartsWith(PictureMark, StringComparison.Ordinal)).Select(line => line[PictureMark.Length..])]);
    }

    /// <summary>What the program says that was started like that.</summary>
    internal static string[] Lines(string name, params string[] pictures)
    {
        var (code, lines) = Ask(name, pictures);
        return code == 0 ? lines : throw new InvalidOperationException($"\"{name}\" didn't start.");
    }

    /// <summary>What the program says that was started like that, and how it ended.</summary>
    internal static (int Code, string[] Lines) Ask(string name, params string[] pictures)
    {
        var program = Environment.ProcessPath!;
        // "dotnet" runs the game's file, which has to be named.
        string[] file = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0]] : [];
        var start = new ProcessStartInfo(program, [.. file, "bench", name, .. pictures]) { RedirectStandardOutput = true };
        DrawingBench.DrawPixels(start);
        using var process = Process.Start(start)!;
        var lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        process.WaitForExit();
        return (process.ExitCode, lines);
    }

    static double MemoryAfterChanges()
    {
        using var loop = new GameLoop();
        using var folder = new PassingFolder();
        (App.DataFolder, App.IsOnline) = (folder.Path, false);
        Start.Run(SceneNames.Normal);
        // Until the village has all that it gets ready once.
        GameHost.Run(loop, 10);
        long first = 0;
        for (var i = 1; i <= Changes; i++)
        {
            GameManager.Instance.KillAll();
            MonoScene.Instance.Load(i % 2 == 0 ? SceneNames.Normal : SceneNames.Battle);
            GameHost.Run(loop, 0.3);
            if (i == FirstChanges) first = GC.GetTotalMemory(true);
        }
        var last = GC.GetTotalMemory(true);
        return 100.0 * last / first;
    }

    readonly record struct Started(double Seconds, double Bytes, string[] Pictures);
}
