namespace Brindlemoor.Game;

/// <summary>What it costs to look around in the village.</summary>
static class VillageBench
{
    /// <summary>Code that has just begun to run isn't compiled in earnest yet: the best of several rounds counts.</summary>
    const int Frames = 600, Rounds = 8;

    public static IEnumerable<Measured> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("brindlemoor-").FullName;
        using (var loop = new GameLoop())
        {
            App.DataFolder = folder;
            Start.Run(SceneNames.Normal);
            GameHost.Run(loop, 2);
            yield return new Measured("village: bytes allocated in a dragged frame", Enumerable.Range(0, Rounds).Min(_ => DraggedFrame(loop)), 0);
        }
        Directory.Delete(folder, true);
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
