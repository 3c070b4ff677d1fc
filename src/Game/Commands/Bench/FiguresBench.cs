/*
 * Compares the frame time of 300 animated villagers with that of as many single sprites as the
 * villagers drew quads. Run does both in a loop of its own: it adds a camera and the crowd, warms
 * up, and then measures allocation, time and quads one after another. The villagers have to go
 * first, because their quad count sets the size of the second crowd.
 */
namespace Brindlemoor.Game;

/// <summary>A crowd of villagers at work against as many lone sprites as they consist of.</summary>
static class FiguresBench
{
    // The first rounds only warm up the runtime, which makes better code of what runs often.
    const int Crowd = 300, WarmUp = 1500, Rounds = 200;
    static readonly string[] Work = ["Walk", "Chop", "Idle", "Carry", "Hammer", "Eat"];

    public static IEnumerable<Measured> Measure()
    {
        var figures = Run(Enumerable.Range(0, Crowd).Select(Villager));
        var sprites = Run(Enumerable.Range(0, figures.Quads).Select(Lone));
        yield return new Measured($"figures: {Crowd} against their {figures.Quads} sprites", figures.Seconds / sprites.Seconds, 1);
        yield return new Measured("figures: bytes allocated a frame", figures.Bytes, 0);
    }

    static (double Seconds, int Quads, double Bytes) Run(IEnumerable<SceneObject> crowd)
    {
        using var loop = new GameLoop();
        var painter = new BlindPainter();
        loop.Present += () => Screen.Draw(painter);
        Scenes.Active.Add(new SceneObject("Camera") { Components = { new Camera { Size = 20 } } });
        foreach (var one in crowd) Scenes.Active.Add(one);
        for (var i = 0; i < WarmUp; i++) loop.Frame(GameHost.OffscreenFrame);

        var frames = new double[Rounds];
        // Bytes are counted in a round of their own, as the timing below creates delegates that
        // would be counted too.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Rounds; i++) loop.Frame(GameHost.OffscreenFrame);
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Rounds;
        for (var i = 0; i < Rounds; i++) frames[i] = DrawingBench.Seconds(() => loop.Frame(GameHost.OffscreenFrame));
        // The painter counts on from frame to frame, so it is set to zero for the one frame that
        // gives the number.
        painter.Quads = 0;
        loop.Frame(GameHost.OffscreenFrame);
        // What the machine does beside it only ever adds.
        return (frames.Min(), painter.Quads, bytes);
    }

    /// <summary>
    /// Spreads any number of columns over a width of 12. With 20 columns, i = 45 is column 5 of row
    /// 2, at x = 5 * 0.6 - 6 = -3 and y = 2 * 0.6 - 11 = -9.8.
    /// </summary>
    static Vector3 Place(int i, int columns) => new(i % columns * 12f / columns - 6, i / columns * 12f / columns - 11, 0);

    /// <summary>
    /// Body, skin and animation repeat together after 24 villagers, since 2 and 6 both divide 24.
    /// </summary>
    static SceneObject Villager(int i) => new("Villager")
    {
        Transform = { LocalPosition = Place(i, 20) },
        Components = { new Figure($"Worker/{i % 2}") { Skin = $"{i % 24}", Animation = Work[i % Work.Length] } },
    };

    static SceneObject Lone(int i) => new("Sprite")
    {
        Transform = { LocalPosition = Place(i, 60) },
        Components = { new SpriteRenderer { Sprite = Sprites.Find("Material/Wood") } },
    };
}
