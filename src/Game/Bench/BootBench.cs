/*
 * Compares how long new processes need to start, and how much memory stays in use while scenes
 * alternate. Measure starts this same program again through Probe; RunProbe is the child's side,
 * which runs a loop with its own window and data folder and prints a number for Probe to read
 * back. MemoryAfterChanges plays inside the measuring process instead.
 */
using System.Diagnostics;
using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>How long the player waits for his village, and whether changes of scene leave something behind.</summary>
static class BootBench
{
    const int Starts = 5, FirstChanges = 10, Changes = 100;

    /// <summary>The program itself, in another process, as only a new one starts like a player's.</summary>
    public const string EmptyProbe = "start-empty", GameProbe = "start-game";

    public static IEnumerable<Measured> Measure()
    {
        var (empty, game) = (new double[Starts], new double[Starts]);
        // Both kinds take turns, so that a slow spell of the machine weighs on both medians.
        for (var i = 0; i < Starts; i++) (empty[i], game[i]) = (Probe(EmptyProbe), Probe(GameProbe));
        yield return new Measured("boot: start to that of an empty window", DrawingBench.Median(game) / DrawingBench.Median(empty), 3);
        yield return new Measured("boot: % of memory after 100 changes of scene", MemoryAfterChanges(), 102);
    }

    /// <summary>Starts as far as the name says and prints the seconds since the process began.</summary>
    public static int RunProbe(string name)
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
            Scenes.Load("Bench.Empty");
            loop.Frame(GameHost.OffscreenFrame);
        }
        // Has to stay the last line, as Probe reads only that one and skips whatever was logged
        // before. Both sides use the invariant culture, or a decimal comma could spoil the number.
        Console.WriteLine((DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds.ToString(CultureInfo.InvariantCulture));
        folder.Delete(true);
        return 0;
    }

    /// <summary>One picture of each sheet, so that all are there.</summary>
    [Scene("Bench.Empty")]
    static IEnumerable<SceneObject> Empty() =>
        [Ui.Box("Screen", new Canvas()).With([.. Sprites.Names.Select(Sprites.Find).DistinctBy(sprite => sprite!.Texture).Select(sprite => Ui.Picture(sprite!.Name))])];

    static double Probe(string name)
    {
        var program = Environment.ProcessPath!;
        // "dotnet" runs the game's file, which has to be named.
        string[] arguments = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [Environment.GetCommandLineArgs()[0], "bench", name] : ["bench", name];
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        // Read to the end before waiting: a child that fills the pipe would wait for its reader,
        // while this waits for its exit.
        var lines = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        process.WaitForExit();
        return process.ExitCode == 0 ? double.Parse(lines[^1], CultureInfo.InvariantCulture) : throw new InvalidOperationException($"\"{name}\" didn't start.");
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
            // Odd rounds go to the battle and even ones to the village, so the readings after 10
            // and after 100 changes are both taken in the village.
            MonoScene.Instance.Load(i % 2 == 0 ? SceneNames.Normal : SceneNames.Battle);
            GameHost.Run(loop, 0.3);
            // The baseline comes only now, so that what the first changes load once isn't taken
            // for growth. From 50 MB here to 51 MB at the end gives 102.
            if (i == FirstChanges) first = GC.GetTotalMemory(true);
        }
        var last = GC.GetTotalMemory(true);
        folder.Delete(true);
        return 100.0 * last / first;
    }
}
