using System.Diagnostics;
using System.Runtime.InteropServices;
using SDL;

namespace Brindlemoor.Engine;

/// <summary>Runs the game: in a window with the time of the world, or without a screen as fast as the machine can.</summary>
public static class GameHost
{
    /// <summary>Length of a frame without a screen.</summary>
    public const double OffscreenFrame = 1 / 60.0;

    /// <summary>Between two frames there is never so much time while the machine is awake.</summary>
    static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(1);

    /// <summary>
    /// Plays in a window until it is closed or the game wants to end. Dress gives the window its icon and its surroundings.
    /// Answers the exit code of the program.
    /// </summary>
    public static int Play(string title, Action start, Action<GameWindow>? dress = null)
    {
        try
        {
            using var loop = new GameLoop();
            // Two games at once would undo each other's changes: the second one must not even begin.
            Preferences.OpenShared();
            using var window = new GameWindow(title);
            using var end = EndsWith(PosixSignal.SIGTERM, loop);
            using var interruption = EndsWith(PosixSignal.SIGINT, loop);
            using var hangUp = EndsWith(PosixSignal.SIGHUP, loop);
            dress?.Invoke(window);
            window.FocusChanged += loop.Focus;
            loop.Input += () => window.Collect();
            loop.Present += window.Show;
            start();
            // Some machines take their time, and the first scene is there by now.
            Audio.Shared.OpenDevice();
            Run(loop, window);
            return 0;
        }
        catch (Exception error) when (error is NoScreenException or IOException)
        {
            Console.Error.WriteLine(error.Message);
            TellPlayer(title, error.Message);
            return 1;
        }
        catch (Exception error)
        {
            Log.Exception(error, "[GameHost] the game ended");
            TellPlayer(title, $"{title} had to end: {error.GetBaseException().Message}");
            return 1;
        }
    }

    /// <summary>Lets so many seconds of the game pass.</summary>
    public static void Run(GameLoop loop, double seconds, double frame = OffscreenFrame)
    {
        for (var left = seconds; left > frame / 2 && !loop.QuitAsked; left -= frame) loop.Frame(frame);
    }

    /// <summary>Whoever logs out, or stops the game from its console, quits like everybody else. Asked twice, it ends at once.</summary>
    static PosixSignalRegistration EndsWith(PosixSignal signal, GameLoop loop) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = !loop.QuitAsked;
        loop.AskToQuit();
    });

    /// <summary>Without it the game would vanish without a word on Windows, where it has no console.</summary>
    static unsafe void TellPlayer(string title, string message)
    {
        if (OperatingSystem.IsWindows()) SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);
    }

    static void Run(GameLoop loop, GameWindow window)
    {
        var clock = Stopwatch.StartNew();
        var last = 0.0;
        var seen = DateTime.UtcNow;
        while (!window.WantsToClose && !loop.QuitAsked)
        {
            var rest = window.ShortestFrame - (clock.Elapsed.TotalSeconds - last);
            // A millisecond less: the screen's own beat may be a hair shorter.
            if (rest > 0.001) SDL3.SDL_DelayPrecise((ulong)((rest - 0.001) * 1e9));
            // No system tells that the machine has slept; for the player it is the same as a minimised window.
            if (window.IsMinimised || DateTime.UtcNow - seen > LongestPause) Rest(loop, window);
            seen = DateTime.UtcNow;
            var now = clock.Elapsed.TotalSeconds;
            loop.Frame(now - last);
            last = now;
        }
    }

    /// <summary>While the window is minimised the game stands still and costs nothing.</summary>
    static void Rest(GameLoop loop, GameWindow window)
    {
        loop.Pause(true);
        while (window is { IsMinimised: true, WantsToClose: false } && !loop.QuitAsked) window.Collect(wait: 250);
        loop.Pause(false);
    }
}
