namespace Brindlemoor.Game;

/// <summary>What a scene costs while it plays. How it opens stands among the windows.</summary>
static class AdsBench
{
    const int Seconds = 10;

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        App.DataFolder = folder.Path;
        DataManager.Init();
        foreach (var scene in AdScenes.All) Play(loop, scene);
        yield return new Measured("ads: bytes in a frame of the worst scene", AdScenes.All.Max(scene => Play(loop, scene)), 0);
    }

    /// <summary>The usual frame: now and then somebody begins to say something.</summary>
    static double Play(GameLoop loop, AdScene scene)
    {
        Scenes.Load(AdStrips.Stage);
        GameHost.Run(loop, 0.1);
        AdScreen.Play(scene, "Material/Gem", static () => { }, static () => { });
        return DrawingBench.Median([.. Enumerable.Range(0, Seconds * 60).Select(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            loop.Frame(GameHost.OffscreenFrame);
            return (double)(GC.GetAllocatedBytesForCurrentThread() - before);
        })]);
    }
}
