using System.Numerics;
using Brindlemoor.Engine;
using Brindlemoor.Game;

namespace Brindlemoor.Harness;

/// <summary>
/// The real game without a window, with a clock of its own and a finger. One at a time in a process; dispose it to quit as a
/// player would, or <see cref="Kill"/> it.
/// </summary>
public sealed class GameRun : IDisposable
{
    /// <summary>Frames of a game that only has to get on.</summary>
    const double LongFrame = 0.05;
    /// <summary>Milliseconds in each frame.</summary>
    const int MostWaited = 300;

    readonly GameLoop _loop;
    readonly IDisposable _log;
    readonly TempFolder? _ownFolder;
    readonly List<string> _errors = [];

    GameRun(string? folder, DateTime utcNow, int seed, bool isOnline)
    {
        if (folder is null) folder = (_ownFolder = new TempFolder()).Path;
        _loop = new GameLoop();
        UtcNow = utcNow;
        App.DataFolder = folder;
        App.IsOnline = isOnline;
        App.DeviceId = new Guid(seed, 0, 0, new byte[8]).ToString();
        Clock.Source.Value = () => UtcNow;
        RandomSource.Seed(seed);
        Game.Battle.Chance.Seed(seed);
        _log = Log.Listen(line =>
        {
            if (line.Level >= LogLevel.Error) lock (_errors) _errors.Add(line.Text);
        });
    }

    /// <summary>The game's clock. It goes on with the frames and can be set.</summary>
    public DateTime UtcNow { get; set; }

    /// <summary>Told before each tap where it goes.</summary>
    public Action<Vector2>? Touching { get; set; }

    /// <summary>What the game has logged as an error.</summary>
    public IReadOnlyList<string> Errors
    {
        get
        {
            lock (_errors) return [.. _errors];
        }
    }

    /// <summary>
    /// Starts the game as its program does, on a folder with saves or on an empty one of its own. Another scene than the first
    /// saves the way there: <see cref="SceneNames.Normal"/> is the village. Nobody is taught anything unless a test asks for lessons.
    /// </summary>
    public static GameRun Start(string? folder = null, DateTime? utcNow = null, int seed = 1, string scene = SceneNames.Splash, bool withLessons = false, bool isOnline = false)
    {
        var run = Bare(folder, utcNow, seed, isOnline);
        Game.Start.Run(scene, withLessons);
        return run;
    }

    /// <summary>The same with nothing running yet: for parts that need no scene.</summary>
    public static GameRun Bare(string? folder = null, DateTime? utcNow = null, int seed = 1, bool isOnline = false) =>
        new(folder, utcNow ?? new DateTime(2030, 5, 8, 10, 0, 0, DateTimeKind.Utc), seed, isOnline);

    /// <summary>Lets time pass.</summary>
    public void Run(double seconds, double frame = GameHost.OffscreenFrame)
    {
        for (var left = seconds; left > frame / 2 && !_loop.QuitAsked; left -= frame) Frame(frame);
    }

    /// <summary>Lets time pass until something holds.</summary>
    public void RunUntil(Func<bool> holds, double atMost = 60)
    {
        for (var left = atMost; !holds(); left -= LongFrame)
        {
            if (left <= 0) throw new TimeoutException($"It didn't happen within {atMost} s.{string.Concat(Errors.Select(e => "\n" + e))}");
            Frame(LongFrame);
        }
    }

    public void Frame(double seconds = GameHost.OffscreenFrame)
    {
        // The server has threads of its own, and game time waits for its answers, though not for ever.
        for (var waited = 0; waited < MostWaited && WebRequestService.Open > 0; waited++) Thread.Sleep(1);
        UtcNow = UtcNow.AddSeconds(seconds);
        _loop.Frame(seconds);
    }

    public T? Find<T>() where T : class => Scenes.Find<T>();

    /// <summary>Taps what has this name or shows this text.</summary>
    public void Tap(string nameOrText) => Tap(PlaceOf(nameOrText));

    public void Tap(Vector2 at) => Hold(at, 0);

    /// <summary>Taps several things within one frame, as fast fingers do.</summary>
    public void TapTogether(params string[] namesOrTexts)
    {
        foreach (var at in Array.ConvertAll(namesOrTexts, PlaceOf))
        {
            Input.Push(InputEvent.Down(at));
            Input.Push(InputEvent.Up(at));
        }
        Frame();
    }

    public void Hold(string nameOrText, double seconds) => Hold(PlaceOf(nameOrText), seconds);

    /// <param name="goesOn">The finger leaves as soon as this is no longer so.</param>
    public void Hold(Vector2 at, double seconds, Func<bool>? goesOn = null)
    {
        Touching?.Invoke(at);
        Input.Push(InputEvent.Down(at));
        Frame();
        if (goesOn is null) Run(seconds);
        else for (var end = UtcNow.AddSeconds(seconds); UtcNow < end && goesOn();) Frame();
        Input.Push(InputEvent.Up(at));
        Frame();
    }

    /// <summary>Drags from one place of the screen to another within half a second.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        const int steps = 30;
        Input.Push(InputEvent.Down(from));
        Frame();
        for (var i = 1; i <= steps; i++)
        {
            Input.Push(InputEvent.Move(Vector2.Lerp(from, to, (float)i / steps)));
            Frame();
        }
        Input.Push(InputEvent.Up(to));
        Frame();
    }

    public void Drag(string from, string to) => Drag(PlaceOf(from), PlaceOf(to));

    public void Press(Key key)
    {
        Input.Push(InputEvent.Press(key));
        Frame();
    }

    public void Shot(string path) => Screen.Save(path);

    public void Pause(bool paused) => _loop.Pause(paused);

    /// <summary>As if the power went: nobody is told.</summary>
    public void Kill() => End(_loop.Abandon);

    public void Dispose() => End(_loop.Dispose);

    void End(Action end)
    {
        end();
        _log.Dispose();
        _ownFolder?.Dispose();
    }

    /// <summary>Where on the screen it is. What is covered can't be tapped, which a test should hear.</summary>
    static Vector2 PlaceOf(string nameOrText)
    {
        var named = Scenes.FindAll<Component>().Where(c => c.Name == nameOrText || c is Label label && label.Text == nameOrText).Select(c => c.Object).ToArray();
        foreach (var found in named.Reverse())
            if (PlaceOf(found) is { } place) return place;
        throw new InvalidOperationException(named.Length == 0 ? $"Nothing is called \"{nameOrText}\" or shows that." : $"\"{nameOrText}\" is covered or takes no taps.");
    }

    /// <summary>The same for one thing; none when it is covered.</summary>
    public static Vector2? PlaceOf(SceneObject found)
    {
        if (found.Transform is not RectTransform rect) return Camera.Main!.WorldToScreen(found.Transform.Position.XY());
        var middle = rect.Rect.Through(rect.Matrix).Center;
        if (found.GetInParent<Canvas>() is { Band: DrawBand.WorldLabels }) middle = Camera.Main!.WorldToScreen(middle);
        return Taps.At(middle) is { } hit && (IsWithin(hit, found) || IsWithin(found, hit)) ? middle : null;
    }

    static bool IsWithin(SceneObject? child, SceneObject parent)
    {
        while (child != null && child != parent) child = child.Parent;
        return child == parent;
    }
}
