/*
 * Counts the bytes that frames allocate once every pack has been opened, first without the window
 * that shows them all and then with it. The measuring is lazy: folder and loop live until the
 * caller has enumerated to the end, and the second number builds on the state the first one left.
 */
namespace Brindlemoor.Game;

/// <summary>What it costs a village that all neighbours come at once.</summary>
static class OffersBench
{
    const int Frames = 600;

    public static IEnumerable<Measured> Measure()
    {
        DrawingBench.SkipPixels();
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        (App.DataFolder, App.IsOnline) = (folder.Path, false);
        Start.Run(SceneNames.Normal);
        GameHost.Run(loop, 1);
        var offers = Assets.Get<SOPackageOpen>();
        foreach (var type in offers.Packs.Keys) offers.Open(type);
        GameHost.Run(loop, 5);
        yield return new Measured("offers: bytes in a frame, all open", Bytes(loop), 0);
        GameScene.Instance!.Show<UIPackage>(new UIPackageData(PackageType.All));
        GameHost.Run(loop, 5);
        yield return new Measured("offers: bytes in a frame, all on screen", Bytes(loop), 0);
    }

    /// <summary>The usual frame: once a second a clock is written anew.</summary>
    static double Bytes(GameLoop loop) => DrawingBench.Median([.. Enumerable.Range(0, Frames).Select(_ =>
    {
        // Counts this thread only; the median then ignores what fewer than half of the frames
        // allocate.
        var before = GC.GetAllocatedBytesForCurrentThread();
        loop.Frame(GameHost.OffscreenFrame);
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before);
    })]);
}
