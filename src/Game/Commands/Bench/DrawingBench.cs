/*
 * Times whole frames of a crowded scene against a replay of the same quads, then counts draws,
 * allocated bytes and the cost of idle interface components. Crowd builds the scene, Recorder
 * takes one picture of it through Screen.Draw, and the window shows the loop's frames and the
 * replay in turn. SkipPixels has to run before a window exists. Other benches borrow Seconds,
 * Median and SkipPixels from here, so a change to these moves their numbers too.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brindlemoor.Game;

/// <summary>
/// A crowded screen of ordinary objects against the bare quads of the same picture. Software drivers are told to skip the
/// pixels: there they would hide everything else.
/// </summary>
static partial class DrawingBench
{
    const int Rounds = 150, SteadyFrames = 600;
    /// <summary>Without pixels its helpers have nothing to do, but each frame would wake them all and wait.</summary>
    static readonly (string Name, string Value)[] PixelsSkipped = [("LP_NO_RAST", "true"), ("LP_NUM_THREADS", "0")];

    public static IEnumerable<Measured> Measure()
    {
        SkipPixels();
        using var loop = new GameLoop();
        using var window = new GameWindow("Bench", (720, 1280));
        loop.Present += window.Show;
        Scenes.Load("Bench");
        GameHost.Run(loop, 1);

        var quads = new Recorder();
        Screen.Draw(quads);
        var (scene, bare) = (new double[Rounds], new double[Rounds]);
        // Both kinds take turns, so that a slow spell of the machine falls on both and hardly
        // moves their ratio.
        for (var i = 0; i < Rounds; i++)
        {
            scene[i] = Seconds(() => loop.Frame(GameHost.OffscreenFrame));
            bare[i] = Seconds(() => window.Show(quads.Replay));
        }
        yield return new Measured("drawing: objects to bare quads", Median(scene) / Median(bare), 1.5);

        // The replay was shown last. A frame of the scene goes first, so that Draws speaks of the
        // objects and not of the bare quads.
        loop.Frame(GameHost.OffscreenFrame);
        yield return new Measured("drawing: draws a frame", window.Painter.Draws, 40);

        // Counts this thread only; what other threads allocate meanwhile doesn't show.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < SteadyFrames; i++) loop.Frame(GameHost.OffscreenFrame);
        yield return new Measured("drawing: bytes allocated a frame", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)SteadyFrames, 0);

        // Without the window a frame costs only the loop's own work, while the share below is
        // still taken of a full frame with drawing.
        loop.Present -= window.Show;
        var idle = InterfaceBench.IdleFrame(loop);
        yield return new Measured("interface: 10,000 idle components, % of a frame", 100 * idle / Median(scene), 2);
        yield return new Measured("interface: layouts after a changed text", InterfaceBench.LayoutsOfOneChange(loop), InterfaceBench.Depth);
    }

    /// <summary>Before the first window.</summary>
    internal static void SkipPixels()
    {
        if (!OperatingSystem.IsLinux()) return;
        // The runtime keeps a copy of the environment; drivers read the system's own.
        foreach (var (name, value) in PixelsSkipped)
        {
            // The 1 replaces a value that is already set. Both copies are needed: native code
            // reads the first, while processes started from here inherit the second.
            SetEnvironment(name, value, 1);
            Environment.SetEnvironmentVariable(name, value);
        }
    }

    /// <summary>Another process draws what a player would see, whatever was skipped in this one.</summary>
    internal static void DrawPixels(ProcessStartInfo start)
    {
        // A start's environment begins as a copy of this process's, so the names are removed from
        // that copy alone.
        foreach (var (name, _) in PixelsSkipped) start.Environment.Remove(name);
    }

    /// <summary>
    /// Scenes.Load in Measure asks for this scene by the name in the attribute.
    /// </summary>
    [Scene("Bench")]
    static IEnumerable<SceneObject> Crowd() =>
    [
        new("Camera") { Components = { new Camera() } },
        .. Enumerable.Range(0, 3000).Select(Spinning),
        new("Screen")
        {
            Components = { new Canvas() },
            Children = { Enumerable.Range(0, 340).Select(Panel), Enumerable.Range(0, 440).Select(Words), ClippedList() },
        },
    ];

    /// <summary>
    /// Fills 60 rows of 50: x runs from -6.4 to 6.34 and y from -11 to 11.42. The division i / 50
    /// is of whole numbers and gives the row.
    /// </summary>
    static SceneObject Spinning(int i) => new("Sprite")
    {
        Transform = { LocalPosition = new Vector3(i % 50 * 0.26f - 6.4f, i / 50 * 0.38f - 11, 0), LocalScale = new Vector3(0.3f, 0.3f, 1) },
        Components = { new SpriteRenderer { Sprite = Sprites.Find("Construction/Canteen/Lv1") }, new Turning() },
    };

    static SceneObject Panel(int i) => Ui.Picture("Kit/Panel").At(Align.LowerLeft, i % 20 * 54, i / 20 * 100).Size(50, 90);
    static SceneObject Words(int i) => Ui.Text($"Level {i}", 22).At(Align.LowerLeft, i % 11 * 98, i / 11 * 46).Size(96, 40);

    /// <summary>
    /// The rows start 300 above the box's upper edge and reach 840 below it, but the box is only
    /// 400 high, so the mask has rows to cut at both ends.
    /// </summary>
    static SceneObject ClippedList() =>
        Ui.Box("List", new Mask()).At(Align.MiddleCenter).Size(500, 400).With([.. Enumerable.Range(0, 20).Select(i => Ui.Picture("Kit/Well").At(Align.UpperLeft, 0, -i * 60 + 300).Size(500, 56))]);

    internal static double Seconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>
    /// Of an even count it takes the upper of the two middle values: of 150 the 76th smallest. An
    /// empty array throws.
    /// </summary>
    internal static double Median(double[] values) => values.Order().ElementAt(values.Length / 2);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int overwrite);

    sealed class Turning : Component
    {
        /// <summary>
        /// Turns by 90 degrees a second, so the sprites' transforms keep changing and no frame
        /// finds the crowd at rest.
        /// </summary>
        protected override void OnFrame() => Transform.LocalAngle += 90 * Time.Delta;
    }

    /// <summary>Keeps what a picture consists of, to draw it again without the objects behind it.</summary>
    sealed class Recorder : Painter
    {
        readonly List<(Texture Texture, Vector2[] At, Vector4 Uv, Color Color)> _quads = [];

        public void Replay(Painter painter)
        {
            foreach (var (texture, at, uv, color) in _quads) painter.Quad(texture, at[0], at[1], at[2], at[3], uv, color);
        }

        /// <summary>
        /// A corner holds its place in X and Y and its texture coordinates in Z and W. The span
        /// can't outlive the call, so the values are copied out. With three corners the third is
        /// used twice, which makes a quad with one side of no length. Corners 0 and 2 alone give
        /// the texture's rectangle; the shine isn't kept.
        /// </summary>
        protected override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine)
        {
            var last = corners[Math.Min(3, corners.Length - 1)];
            _quads.Add((texture, [Place(corners[0]), Place(corners[1]), Place(corners[2]), Place(last)], new Vector4(corners[0].Z, corners[2].W, corners[2].Z, corners[0].W), color));
        }

        public override void BeginLights(Color ambient) { }
        public override void EndLights() { }

        static Vector2 Place(Vector4 corner) => new(corner.X, corner.Y);
    }
}
