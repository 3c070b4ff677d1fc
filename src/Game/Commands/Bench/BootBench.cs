using System.Diagnostics;
using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>How long the player waits for his village, and whether changes of scene leave something behind.</summary>
static class BootBench
{
    const int Starts = 5, FirstChanges = 10, Changes = 100;

    /// <summary>The program itself, in another process, as only a new one starts like a player's.</summary>
    public const string EmptyProbe = "start-empty", GameProbe = "start-game";
    const string PictureMark = "picture ";
    static readonly RunStatic<string[]> Shown = new(() => []);

    public static IEnumerable<Measured> Measure()
    {
        var (empty, game) = (new double[Starts], new double[Starts]);
        for (var i = 0; i < Starts; i++)
        {
            (game[i], var pictures) = Probe(GameProbe);
            (empty[i], _) = Probe(EmptyProbe, pictures);
        }
        yield return new Measured("boot: start to that of an empty window", DrawingBench.Median(game) / DrawingBench.Median(empty), 3);
        yield return new Measured("boot: % of memory after 100 changes of scene", MemoryAfterChanges(), 102);
    }

    /// <summary>
    /// Starts as far as the name says. Prints a picture of each sheet that was needed, which the empty window then shows, and
    /// last the seconds since the process began.
    /// </summary>
    public static int RunProbe(string name, string[] pictures)
    {
        using var loop = new GameLoop();
        using var window = new GameWindow("Bench", (720, 1280));
        loop.Present += window.Show;
        var folder = Directory.CreateTempSubdirectory("brindlemoor-");
        (App.DataFolder, App.IsOnline) = (folder.FullName, false);
        if (name == GameProbe)
        {
            Start.Run();
            do loop.Frame(GameHost.OffscreenFrame);
            while (!MonoScene.Instance.IsLoadSceneDone);
        }
        else
        {
            Shown.Value = pictures;
            Scenes.Load("Bench.Empty");
            loop.Frame(GameHost.OffscreenFrame);
        }
        var seconds = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        foreach (var picture in Sprites.Fetched) Console.WriteLine(PictureMark + picture);
        Console.WriteLine(seconds.ToString(CultureInfo.InvariantCulture));
        folder.Delete(true);
        return 0;
    }

    [Scene("Bench.Empty")]
    static IEnumerable<SceneObject> Empty() => [Ui.Box("Screen", new Canvas()).With([.. Shown.Value.Select(picture => Ui.Picture(picture))])];

    static (double Seconds, string[] Pictures) Probe(string name, params string[] pictures)
    {
        var program = Environment.ProcessPath!;
        // "dotnet" runs the game's file, which has to be named.
        string[] file = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0]] : [];
        using var process = Process.Start(new ProcessStartInfo(program, [.. file, "bench", name, .. pictures]) { RedirectStandardOutput = true })!;
        var lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"\"{name}\" didn't start.");
        return (double.Parse(lines[^1], CultureInfo.InvariantCulture), [.. lines.Where(line => line.StartsWith(PictureMark, StringComparison.Ordinal)).Select(line => line[PictureMark.Length..])]);
    }

    static double MemoryAfterChanges()
    {
        using var loop = new GameLoop();
        var folder = Directory.CreateTempSubdirectory("brindlemoor-");
        (App.DataFolder, App.IsOnline) = (folder.FullName, false);
        Start.Run(SceneNames.Normal);
        GameHost.Run(loop, 1);
        long first = 0;
        for (var i = 1; i <= Changes; i++)
        {
            GameManager.Instance.KillAll();
            MonoScene.Instance.Load(i % 2 == 0 ? SceneNames.Normal : SceneNames.Battle);
            GameHost.Run(loop, 0.3);
            if (i == FirstChanges) first = GC.GetTotalMemory(true);
        }
        var last = GC.GetTotalMemory(true);
        folder.Delete(true);
        return 100.0 * last / first;
    }
}
