/*
 * Checks that content under a Curtain waits for its pictures but takes taps meanwhile, and that it
 * shows at once when it opens again. The loader of _picture blocks until _disk is set, so each
 * test decides when reading can end. IsSeenIn runs frames, draws each with Window, which records
 * textures instead of painting, and tells whether _picture was among them. One test compares real
 * pixels in a window instead.
 */
using System.Numerics;
using SkiaSharp;

namespace Brindlemoor.Engine.Tests.Interface;

[Collection("Game")]
public sealed class CurtainTests : Screen
{
    /// <summary>Shows one frame after the other, as a window does.</summary>
    sealed class Window : Painter
    {
        public HashSet<Texture> Shown { get; } = [];
        /// <summary>
        /// A list and not a set, so that a picture brought twice would be noticed.
        /// </summary>
        public List<Texture> Brought { get; } = [];
        protected internal override bool IsPatient => true;
        protected internal override bool Bring(Texture picture)
        {
            Brought.Add(picture);
            return true;
        }
        public override void BeginLights(Color ambient) { }
        public override void EndLights() { }
        protected internal override void Add(Texture texture, ReadOnlySpan<Vector4> corners, Color color, Vector3 shine) => Shown.Add(texture);
    }

    /// <summary>
    /// Starts unset. Each test sets it sooner or later, as a loader that has begun would otherwise
    /// wait for ever.
    /// </summary>
    readonly ManualResetEventSlim _disk = new();
    readonly Texture _picture;
    readonly SceneObject _content;
    readonly Window _window = new();
    int _clicks;

    public CurtainTests()
    {
        _picture = new Texture(64, 64, () =>
        {
            _disk.Wait();
            return new SKBitmap(64, 64);
        });
        var sprite = new Sprite { Name = "Slow", Texture = _picture, Uv = new Vector4(0, 0, 1, 1), Size = new Vector2(64), Pivot = default };
        _content = Box(0, 0, 500, 500, new Curtain(), new Image { Sprite = sprite }, new Button { Clicked = () => _clicks++ });
        Root.Children.Add(_content);
    }

    /// <summary>What the next frames show.</summary>
    bool IsSeenIn(int frames)
    {
        // Cleared before the first frame and not between them, so one frame that draws the picture
        // is enough.
        _window.Shown.Clear();
        for (var i = 0; i < frames; i++)
        {
            Frames();
            Engine.Screen.Draw(_window);
        }
        return _window.Shown.Contains(_picture);
    }

    [Fact]
    public void What_is_new_shows_when_its_pictures_have_come_and_takes_taps_before()
    {
        Assert.False(IsSeenIn(5));
        // The loader is still blocked here, so the tap has to reach a button that isn't visible
        // yet.
        Tap(100, 100);
        Assert.Equal(1, _clicks);
        _disk.Set();
        // The result isn't checked: if five seconds are not enough, the assertion below fails.
        SpinWait.SpinUntil(() => _picture.IsRead, 5000);
        Assert.True(IsSeenIn(2));
        Assert.Equal([_picture], _window.Brought);
    }

    [Fact]
    public void What_was_there_before_shows_at_once()
    {
        _disk.Set();
        // What these frames show doesn't matter. They come before the wait and after it to get the
        // content open once.
        IsSeenIn(2);
        SpinWait.SpinUntil(() => _picture.IsRead, 5000);
        IsSeenIn(5);
        // Window only notes what is brought and gives it no place, so the test does that itself
        // before the content closes.
        _picture.Place = new CardPages().Find(_picture);
        _content.Active = false;
        Assert.False(IsSeenIn(1));
        _content.Active = true;
        Assert.True(IsSeenIn(1));
    }

    [Fact]
    public void What_opens_again_looks_as_before()
    {
        _disk.Set();
        // One image is greyed and the next half transparent, so an effect or a blend that is lost
        // on opening again changes the pixels.
        _content.Children.Add(Box(50, 300, 200, 100, new Image { Color = new Color(0.2f, 0.9f, 0.4f), Effect = Effect.Greyed }));
        _content.Children.Add(Box(300, 300, 200, 100, new Image { Color = new Color(0.9f, 0.3f, 0.2f, 0.5f) }));
        using var window = Drawing.TestWindow.Open();
        // Where no window can be opened, the test ends without comparing.
        if (window is null) return;
        // Draws that many frames and returns the pixels read after the last one.
        byte[] Seen(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Frames();
                window.Painter.Begin(540, 960, new Rect(0, 0, 540, 960));
                Engine.Screen.Draw(window.Painter);
                window.Painter.End();
            }
            using var picture = window.Painter.Read(540, 960);
            return picture.GetPixelSpan().ToArray();
        }
        var empty = Seen(1);
        // The first opening gets twenty frames, the second below only one, so a fade on opening
        // again would show as a difference.
        var open = Seen(20);
        Assert.NotEqual(empty, open);
        _content.Active = false;
        Assert.Equal(empty, Seen(1));
        _content.Active = true;
        Assert.Equal(open, Seen(1));
    }

    /// <summary>What they left on the graphics card would stay there to the end of the game.</summary>
    [Fact]
    public void Windows_that_open_again_bring_no_new_pictures()
    {
        _disk.Set();
        SceneObject[] windows = [.. Enumerable.Range(0, 3).Select(i => Box(100 * i, 600, 90, 90, new Curtain(), new Image { Color = new Color(0.2f, 0.9f, 0.4f) }))];
        foreach (var window in windows) Root.Children.Add(window);
        IsSeenIn(20);
        // A copy, because IsSeenIn clears the set before it draws.
        var known = _window.Shown.ToHashSet();
        foreach (var window in windows) window.Active = false;
        IsSeenIn(1);
        foreach (var window in windows) window.Active = true;
        IsSeenIn(1);
        // The first argument is the larger set: a texture that is shown now but wasn't known
        // before fails the test.
        Assert.Subset(known, _window.Shown);
    }

    [Fact]
    public void A_picture_that_never_comes_hides_nothing_for_long()
    {
        // The loader is still blocked. Five frames hide the picture in the first test, while here
        // it has to turn up within twenty.
        Assert.True(IsSeenIn(20));
        // Lets a waiting loader finish.
        _disk.Set();
    }

    [Fact]
    public void A_single_picture_of_the_game_is_whole()
    {
        _disk.Set();
        using var painter = new SkiaPainter(108);
        // No frame runs first and nothing waits for the reading, so this one drawing has to fetch
        // the picture itself.
        Engine.Screen.Draw(painter);
        Assert.True(_picture.IsFetched);
    }
}
