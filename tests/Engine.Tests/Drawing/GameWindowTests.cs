/*
 * Pushes SDL events into the system queue and checks what a real window makes of them: fingers,
 * keys, clicks, its own state and shape, and sound. Frame queues the events and runs the loop,
 * whose Input step calls Collect on the window, so results can be read as soon as Frame returns.
 * The window is null where none can be opened, and tests that need it then return early. Pacing is
 * plain arithmetic and is tested without a window.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Brindlemoor.Engine.Tests.Drawing;

/// <summary>What the system tells the window, pushed as the system would. Machines without a graphics driver pass them by.</summary>
[Collection("Game")]
public sealed unsafe class GameWindowTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly GameWindow? _window;

    public GameWindowTests()
    {
        // Twice as wide as the play area, which lies in the middle half.
        _window = TestWindow.Open(1080);
        // Collecting inside the loop's own input step lets events reach Input in the same frame
        // that a test pushes them.
        _loop.Input += () => _window?.Collect();
    }

    public void Dispose()
    {
        // The window goes first, while the loop that it was connected to still exists.
        _window?.Dispose();
        _loop.Dispose();
    }

    void Frame(params SDL_Event[] events)
    {
        foreach (var e in events)
        {
            // The address of a foreach variable cannot be taken, hence the copy. SDL copies the
            // event into its queue, so the pointer need not outlive the call.
            var copy = e;
            SDL_PushEvent(&copy);
        }
        _loop.Frame(1 / 60.0);
    }

    static SDL_Event Mouse(SDL_EventType type, float x, float y)
    {
        var e = new SDL_Event { type = (uint)type };
        // SDL_Event is a union, so the fields to fill depend on the type: motion and button events
        // keep x and y in different members.
        if (type == SDL_EventType.SDL_EVENT_MOUSE_MOTION) (e.motion.x, e.motion.y) = (x, y);
        else (e.button.x, e.button.y, e.button.button) = (x, y, 1);
        return e;
    }

    /// <summary>
    /// SDL gives touch positions as fractions of the window, unlike the mouse's window coordinates,
    /// so (0.5, 0.5) is the middle.
    /// </summary>
    static SDL_Event Touch(SDL_EventType type, float x, float y, ulong finger) =>
        new() { tfinger = new SDL_TouchFingerEvent { type = type, x = x, y = y, fingerID = (SDL_FingerID)finger, touchID = (SDL_TouchID)7 } };

    static SDL_Event Press(SDL_Keycode key, SDL_Keymod mod = 0, bool repeat = false) =>
        new() { key = new SDL_KeyboardEvent { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = key, mod = mod, repeat = repeat, down = true } };

    [Fact]
    public void The_mouse_is_a_finger_that_also_touches_beside_the_play_area()
    {
        if (_window is null) return;
        Frame(Mouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 100, 480));
        // The window is 1080 by 960 and the play area 1080 by 1920, so one window unit is two of
        // the game's. The play area starts at x 270 and its y grows upwards: (100 - 270) * 2 is
        // -340 and (960 - 480) * 2 is 960. Places beside the area are not clamped.
        Assert.Equal(new Vector2(-340, 960), Assert.Single(Input.Fingers).Position);
        Frame(Mouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 100, 480));
        Frame(Mouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 540, 240));
        Assert.Equal(new Vector2(540, 1440), Assert.Single(Input.Fingers).Position);
        Frame(Mouse(SDL_EventType.SDL_EVENT_MOUSE_MOTION, 0, 960));
        Assert.Equal(new Vector2(-540, 0), Input.Fingers[0].Position);
        Frame(Mouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, 0, 960));
        Assert.True(Input.Fingers[0].WentUp);
    }

    [Fact]
    public void Touches_keep_their_numbers_and_free_them_again()
    {
        if (_window is null) return;
        Frame(Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.5f, 0.5f, 901), Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.6f, 0.5f, 902));
        Assert.Equal([1, 2], Input.Fingers.Select(f => f.Id));
        Assert.Equal(new Vector2(540, 960), Input.Fingers[0].Position);
        Frame(Touch(SDL_EventType.SDL_EVENT_FINGER_CANCELED, 0.5f, 0.5f, 901));
        Frame(Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.4f, 0.5f, 903));
        // The cancelled touch gives its number 1 back, and the next finger takes it, whatever
        // number the system uses. The list keeps the order of arrival, so 2 now stands first.
        Assert.Equal([2, 1], Input.Fingers.Select(f => f.Id));
    }

    [Fact]
    public void A_touch_that_the_system_takes_back_clicks_nothing()
    {
        if (_window is null) return;
        var clicks = 0;
        var canvas = new SceneObject("Canvas") { Components = { new Canvas() } };
        canvas.Children.Add(new SceneObject("Button") { Rect = { Size = new(400) }, Components = { new Image(), new Button { Clicked = () => clicks++ } } });
        Scenes.Active.Add(canvas);
        Frame();
        foreach (var end in new[] { SDL_EventType.SDL_EVENT_FINGER_CANCELED, SDL_EventType.SDL_EVENT_FINGER_UP })
        {
            // Checked at the start of both rounds, so the second check covers the cancelled touch.
            // The click that follows the ordinary end proves that the touch does hit the button.
            Assert.Equal(0, clicks);
            Frame(Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.5f, 0.5f, 901));
            Frame(Touch(end, 0.5f, 0.5f, 901));
        }
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_pen_taps_once()
    {
        if (_window is null) return;
        var touch = Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 0.5f, 0.5f, 1);
        // Marks the touch as one that SDL made from a pen, which is what lets the window tell it
        // from a real finger.
        touch.tfinger.touchID = SDL_PEN_TOUCHID;
        // The system tells each of its taps both ways.
        Frame(Mouse(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, 540, 240), touch);
        Assert.Single(Input.Fingers);
    }

    [Fact]
    public void Keys_mean_what_they_do_and_a_held_one_answers_once()
    {
        if (_window is null) return;
        var heard = new List<Key>();
        Input.KeyPressed.AddListener(heard.Add);
        // Escape counts once and its repeat is dropped, as is the repeat of Return, while Left
        // does answer to repeats. V alone means nothing; with the platform's command key, Cmd on
        // macOS and Ctrl elsewhere, it becomes Paste.
        Frame(Press(SDL_Keycode.SDLK_ESCAPE), Press(SDL_Keycode.SDLK_ESCAPE, repeat: true), Press(SDL_Keycode.SDLK_RETURN, repeat: true), Press(SDL_Keycode.SDLK_LEFT, repeat: true),
            Press(SDL_Keycode.SDLK_V), Press(SDL_Keycode.SDLK_V, OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_LGUI : SDL_Keymod.SDL_KMOD_LCTRL));
        Assert.Equal([Key.Back, Key.Left, Key.Paste], heard);
    }

    [Fact]
    public void Only_a_minimised_window_rests()
    {
        if (_window is null) return;
        static SDL_Event Window(SDL_EventType type) => new() { type = (uint)type };
        var focus = new List<bool>();
        _window.FocusChanged += focus.Add;
        Frame(Window(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST));
        Assert.False(_window.IsMinimised);
        Frame(Window(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED));
        Assert.True(_window.IsMinimised);
        Frame(Window(SDL_EventType.SDL_EVENT_WINDOW_RESTORED), Window(SDL_EventType.SDL_EVENT_QUIT));
        Assert.True(_window is { IsMinimised: false, WantsToClose: true });
        Assert.Contains(false, focus);
    }

    [Fact]
    public void A_window_that_is_closed_while_minimised_opens_as_it_was_last_seen()
    {
        if (_window is null) return;
        static SDL_Event Window(SDL_EventType type) => new() { type = (uint)type };
        _window.Resize(900, 800);
        Frame();
        Frame(Window(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED));
        // A size that arrives while the window is minimised must not replace the remembered shape.
        // Once restored, the window reports its real size again.
        _window.Resize(600, 500);
        Frame(Window(SDL_EventType.SDL_EVENT_QUIT));
        Assert.Equal(new WindowShape(900, 800), _window.Shape);
        Frame(Window(SDL_EventType.SDL_EVENT_WINDOW_RESTORED));
        Assert.Equal(new WindowShape(600, 500), _window.Shape);
    }

    /// <summary>Some systems hold the game up for as long as its window's edge is dragged.</summary>
    [Fact]
    public void A_window_that_is_dragged_larger_for_long_takes_no_more_room_for_its_letters()
    {
        if (_window is null) return;
        var canvas = new SceneObject("Canvas") { Components = { new Canvas() } };
        canvas.Children.Add(new SceneObject("Label") { Components = { new Label { Text = "ABCDEFGHIJKLMNOPQRSTUVWXYZ", Size = 200 } } });
        Scenes.Active.Add(canvas);
        Frame();
        // A hundred heights, and a new scale for the letters at each. No frame of the loop runs in
        // between, so the limit on pages has to hold while Show alone is drawing.
        for (var height = 900; height < 1200; height += 3)
        {
            _window.Resize(1080, height);
            // A text at rest gets letters of its very size.
            _window.Show();
            _window.Show();
        }
        Assert.InRange(GlyphPages.Shared.Count, 1, GlyphPages.MostPages + 1);
    }

    [Theory]
    [InlineData(0, 1, 120)]
    [InlineData(60, 1, 120)]
    [InlineData(144, 1, 144)]
    [InlineData(165, 1, 165)]
    [InlineData(240, 2, 120)]
    [InlineData(360, 3, 120)]
    public void Every_frame_takes_whole_beats_of_the_screen(float refreshRate, int beats, double most)
    {
        // At 240 a frame takes two beats and at 360 three, which gives 120 frames a second; 144
        // and 165 keep one beat and their full rate. An unknown rate of 0 is treated like 60.
        var pace = GameWindow.PaceOf(refreshRate);
        Assert.Equal(beats, pace.Beats);
        Assert.Equal(1 / most, pace.Shortest, 1e-6);
    }

    [Fact]
    public void The_game_keeps_no_screen_awake()
    {
        // SDL turns the screen saver off by default, so it is enabled here only if the game asked
        // for that.
        if (_window is not null) Assert.True(SDL_ScreenSaverEnabled());
    }

    [Fact]
    public void A_loudspeaker_that_comes_later_is_heard()
    {
        if (_window is null) return;
        try
        {
            // No driver has this name, so opening must fail quietly. The dummy driver needs no
            // hardware, and the event alone, without another call to OpenDevice, must bring the
            // sound back. The hint holds for the whole process, so it is reset even when an
            // assertion fails.
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "none of them"u8);
            Audio.Shared.OpenDevice();
            Assert.False(Audio.Shared.IsHeard);
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
            Frame(new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED });
            Assert.True(Audio.Shared.IsHeard);
        }
        finally
        {
            SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        }
    }
}
