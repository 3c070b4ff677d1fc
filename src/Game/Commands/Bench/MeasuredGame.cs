using System.Diagnostics;

namespace Brindlemoor.Game;

/// <summary>
/// The whole game in a window that nobody sees, with a save of its own. Software drivers skip the pixels, which would hide
/// everything else.
/// </summary>
sealed class MeasuredGame : IDisposable
{
    readonly PassingFolder _folder = new();
    readonly GameWindow _window;

    public MeasuredGame(string scene)
    {
        DrawingBench.SkipPixels();
        Loop = new GameLoop();
        _window = new GameWindow("Bench", (720, 1280));
        Loop.Present += _window.Show;
        (App.DataFolder, App.IsOnline) = (_folder.Path, false);
        Start.Run(scene);
        Run(1);
    }

    public GameLoop Loop { get; }

    public void Run(double seconds) => GameHost.Run(Loop, seconds);

    /// <summary>So many frames in seconds, the first one with what is done in it.</summary>
    public double[] Frames(int count, Action? first = null) => [.. Enumerable.Range(0, count).Select(i => Frame(i == 0 ? first : null))];

    /// <summary>Takes no memory itself: who counts that of the game has nothing of this in it.</summary>
    public double Frame(Action? first = null)
    {
        var start = Stopwatch.GetTimestamp();
        first?.Invoke();
        Loop.Frame(GameHost.OffscreenFrame);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>
    /// The longest frame as a ratio to the median. Other programs disturb and code is compiled on its way: of each frame the
    /// best round counts.
    /// </summary>
    public static double Longest(IReadOnlyList<double[]> rounds)
    {
        double[] best = [.. Enumerable.Range(0, rounds.Min(round => round.Length)).Select(i => rounds.Min(round => round[i]))];
        return best.Max() / DrawingBench.Median(best);
    }

    public void Dispose()
    {
        _window.Dispose();
        Loop.Dispose();
        _folder.Dispose();
    }
}
