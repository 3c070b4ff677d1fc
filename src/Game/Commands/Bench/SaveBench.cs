/*
 * Sets the time of writing and loading saves against that of deriving the keys alone, so that the
 * results are ratios and depend less on the machine's speed. The managers must be set up and the
 * save filled before anything is measured, as writing and loading both work on that shared save.
 * The timers come last and are counted in bytes, not in time.
 */
namespace Brindlemoor.Game;

/// <summary>Saves and timers: what they cost beyond the keys, which are slow on purpose.</summary>
static class SaveBench
{
    const int Writes = 1500, Loads = 100, Timers = 2000, Frames = 600;

    public static IEnumerable<Measured> Measure()
    {
        using var folder = new PassingFolder();
        using var loop = new GameLoop();
        App.DataFolder = folder.Path;
        new DataliveManager().Init();
        new DatasaveManager().Init();
        GrownSave.Fill(1);
        loop.Frame(GameHost.OffscreenFrame);
        yield return new Measured("saves: writing 2 KB to deriving its key", Write(), 1.5);
        yield return new Measured("saves: loading all sections to deriving their keys", Load(), 1.3);
        yield return new Measured($"timers: bytes allocated a frame by {Timers}", Tick(loop), 0);
    }

    static double Write()
    {
        var service = DataManager.Save.Service;
        // The section nearest to 2048 in serialized length: 1900 would win over 2300, being 148
        // away instead of 252.
        var section = GrownSave.Sections.MinBy(s => Math.Abs(service.Serializer.Serialize(s).Length - 2048))!;
        return Ratio(Writes, () => service.Encoder.Encode(service.Serializer.Serialize(section)), () => DeriveKey(0));
    }

    /// <summary>
    /// The baseline derives one key for each section, in parallel.
    /// </summary>
    static double Load() => Ratio(Loads, () => new DatasaveManager().Init(), () => Parallel.For(0, GrownSave.Sections.Count, DeriveKey));

    static void DeriveKey(int number) => SimpleEncoder.Key(SaveSettings.Instance.Password, new byte[32]);

    /// <summary>The best rounds count: in the others the runtime was warming up or the machine had other work.</summary>
    static double Ratio(int rounds, Action work, Action baseline)
    {
        var (worked, based) = (new double[rounds], new double[rounds]);
        // Both run in each round, yet the two minimums may come from different rounds.
        for (var i = 0; i < rounds; i++) (worked[i], based[i]) = (DrawingBench.Seconds(work), DrawingBench.Seconds(baseline));
        return worked.Min() / based.Min();
    }

    static double Tick(GameLoop loop)
    {
        var calls = 0;
        // Delays go round 0, 0.1, 0.2 and 0.3, so 500 timers share each.
        for (var i = 0; i < Timers; i++) new TickData(delay: i % 4 * 0.1f) { Action = () => calls++ }.Register();
        // These frames go uncounted, which keeps first-time allocations out of the result.
        for (var i = 0; i < Frames; i++) loop.Frame(GameHost.OffscreenFrame);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++) loop.Frame(GameHost.OffscreenFrame);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;
    }
}
