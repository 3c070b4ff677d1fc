/*
 * Measures what living villagers cost, once for a crowd of 300 against its drawing alone and once
 * for 25 people over a whole game day. Open starts a fresh game for each, Run plays it frame by
 * frame, and Best takes the crowd's figures. App and DataManager are static state that both games
 * use, so the first loop is disposed before the second opens.
 */
using System.Diagnostics;

namespace Brindlemoor.Game;

/// <summary>What villagers cost who live, against villagers who only stand there to be drawn.</summary>
static class VillagersBench
{
    const int Crowd = 300, Village = 25, WarmUp = 1500, Frames = 600, Rounds = 8;
    /// <summary>From one morning to the next, in seconds of the game.</summary>
    const double Day = 24 * 60 * 0.5, LongFrame = 0.05;

    public static IEnumerable<Measured> Measure()
    {
        using var folder = new PassingFolder();
        using (var loop = Open(Path.Combine(folder.Path, "crowd"), Crowd))
        {
            Run(loop, WarmUp, GameHost.OffscreenFrame);
            foreach (var figure in Best(loop)) yield return figure;
        }
        using (var loop = Open(Path.Combine(folder.Path, "village"), Village))
        {
            // A day of 720 seconds in frames of 0.05 makes 14400 frames. This first day goes
            // untimed, so the second one runs on code that is already warm.
            Run(loop, (int)(Day / LongFrame), LongFrame);
            var watch = Stopwatch.StartNew();
            Run(loop, (int)(Day / LongFrame), LongFrame);
            yield return new Measured($"villagers: % of its time that a day of {Village} takes", watch.Elapsed.TotalSeconds / Day * 100, 1);
        }
    }

    static GameLoop Open(string folder, int villagers)
    {
        var loop = new GameLoop();
        (App.DataFolder, App.IsOnline) = (folder, false);
        Start.Run(SceneNames.Normal);
        GameHost.Run(loop, 1);
        SettledVillage.Settle(villagers, seconds => Run(loop, (int)(seconds / LongFrame), LongFrame));
        SettledVillage.Staff();
        DataManager.Save.TimeModel.SetTime(7, 0);
        return loop;
    }

    static void Run(GameLoop loop, int frames, double seconds)
    {
        for (var i = 0; i < frames; i++) loop.Frame(seconds);
    }

    /// <summary>The usual frame: now and then a minute passes in the village, which costs more.</summary>
    static IEnumerable<Measured> Best(GameLoop loop)
    {
        var painter = new BlindPainter();
        var rounds = Enumerable.Range(0, Rounds).Select(_ =>
        {
            var (ratios, bytes) = (new double[Frames], new double[Frames]);
            for (var i = 0; i < Frames; i++)
            {
                var (before, began) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
                loop.Frame(GameHost.OffscreenFrame);
                var drawing = Stopwatch.GetTimestamp();
                Screen.Draw(painter);
                // Both spans end now: the upper covers life and drawing, the lower drawing alone.
                // 3 ms of life and 4 of drawing give 7 / 4 = 1.75; living for nothing would give
                // 1.
                ratios[i] = Stopwatch.GetElapsedTime(began) / Stopwatch.GetElapsedTime(drawing);
                bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            }
            return (Ratio: DrawingBench.Median(ratios), Bytes: DrawingBench.Median(bytes));
        }).ToArray();
        // ToArray has already played the rounds; without it, Max and Min would each play them
        // anew. The worst round counts for time, the leanest for bytes.
        yield return new Measured($"villagers: {Crowd} alive against their picture alone", rounds.Max(round => round.Ratio), 2);
        yield return new Measured($"villagers: bytes that {Crowd} allocate in a frame", rounds.Min(round => round.Bytes), 0);
    }
}
