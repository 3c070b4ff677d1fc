namespace Brindlemoor.Game;

/// <summary>What it costs to look around in the village.</summary>
static class VillageBench
{
    /// <summary>Code that has just begun to run isn't compiled in earnest yet: the best of several rounds counts.</summary>
    const int Frames = 600, Rounds = 8, Comparisons = 25;

    /// <summary>The shape of the play area, and the widest common screen.</summary>
    static readonly (int Width, int Height) Column = (810, 1440), Widest = (3440, 1440);

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        App.DataFolder = folder.Path;
        Start.Run(SceneNames.Normal);
        GameHost.Run(loop, 2);
        yield return new Measured("village: bytes allocated in a dragged frame", Enumerable.Range(0, Rounds).Min(_ => DraggedFrame(loop)), 0);
        yield return new Measured("village: bytes allocated while snow draws back", ThawingFrame(loop), 0);
        SettledVillage.Settle(30, seconds => GameHost.Run(loop, seconds));
        yield return new Measured("village: 3440 x 1440 to the column", WideToNarrow(loop), 1.6);
        DataManager.Save.TimeModel.SetTime(21, 0);
        GameHost.Run(loop, 2);
        yield return new Measured("village: the same after dark", WideToNarrow(loop), 1.6);
    }

    /// <summary>
    /// What the middle one of the frames asks for in which the bare ground grows. The clock and people also ask for a little now
    /// and then; what the ground needed, it would need in each frame.
    /// </summary>
    static long ThawingFrame(GameLoop loop)
    {
        const float small = 4.4f, large = 8;
        var thaw = Scenes.Find<Thaw>()!;
        thaw.Warm(small);
        GameHost.Run(loop, 8);
        thaw.Warm(large);
        var frames = new long[(int)(3 / GameHost.OffscreenFrame)];
        foreach (ref var bytes in frames.AsSpan())
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            loop.Frame(GameHost.OffscreenFrame);
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(frames);
        return frames[frames.Length / 2];
    }

    /// <summary>
    /// A frame of a wide window against one that shows the play area alone, with the same village. Software drivers skip the pixels.
    /// People go their ways meanwhile and other programs disturb: each round compares what it has just seen, and the middle one counts.
    /// </summary>
    static double WideToNarrow(GameLoop loop)
    {
        using var window = new GameWindow("Bench", Column);
        loop.Present += window.Show;
        var ratios = new double[Comparisons];
        foreach (ref var ratio in ratios.AsSpan())
        {
            var narrow = Frame(Column);
            ratio = Frame(Widest) / narrow;
        }
        loop.Present -= window.Show;
        return DrawingBench.Median(ratios);

        double Frame((int Width, int Height) size)
        {
            window.Resize(size.Width, size.Height);
            GameHost.Run(loop, 0.2);
            return Enumerable.Range(0, 2 * Frames / Comparisons).Min(_ => DrawingBench.Seconds(() => loop.Frame(GameHost.OffscreenFrame)));
        }
    }

    /// <summary>The usual frame: now and then a minute passes in the village, which is written down.</summary>
    static double DraggedFrame(GameLoop loop)
    {
        var painter = new BlindPainter();
        var bytes = new double[Frames];
        var way = new Vector2(540, 960);
        Input.Push(InputEvent.Down(way));
        for (var i = 0; i < Frames; i++)
        {
            way += new Vector2(MathF.Sin(i * 0.1f), MathF.Cos(i * 0.07f)) * 9;
            Input.Push(InputEvent.Move(way));
            var before = GC.GetAllocatedBytesForCurrentThread();
            loop.Frame(GameHost.OffscreenFrame);
            Screen.Draw(painter);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Input.Push(InputEvent.Up(way));
        Thread.Sleep(100);
        return DrawingBench.Median(bytes);
    }
}
