using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Brindlemoor.Engine;

/// <summary>This machine can't show the game; the message tells its player why in one line.</summary>
public sealed class NoScreenException(string message) : Exception(message);

/// <summary>The game's window: shows what is drawn and turns what the player does in it into <see cref="Input"/>.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _context;
    readonly List<(SDL_TouchID Device, SDL_FingerID Finger)?> _touches = [];
    readonly GCHandle _self;
    readonly bool _isUnseen;
    readonly SDL_Cursor* _hand;
    PlayArea _area;
    bool _mouseIsDown, _isHand;
    double _looksAgain;

    /// <summary>Opens the window; with a size it is one that nobody sees, for measuring and comparing.</summary>
    public GameWindow(string title, (int Width, int Height)? unseen = null)
    {
        _isUnseen = unseen is not null;
        if (_isUnseen) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // The village goes on by itself for hours, and nobody's screen should stay lit or unlocked for that.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        SDL_SetAppMetadata(title, App.Version, App.Identifier);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoScreenException($"{title} needs a screen, and there is none here ({SDL_GetError()}).");
        try
        {
            _window = Open(title, unseen is { } size ? new(size.Width, size.Height) : StartShape());
            _context = SDL_GL_CreateContext(_window);
            if (_context is null) throw new NoScreenException($"{title} needs a graphics driver with OpenGL 3.3, and this one has none ({SDL_GetError()}).");
            var gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
            CheckVersion(title, gl);
            Painter = new GlPainter(gl);
            Painter.Prove();
        }
        catch (InvalidOperationException error)
        {
            Close();
            throw new NoScreenException($"{title} needs a graphics driver with OpenGL 3.3, and this one can't draw it ({error.Message.Split('\n')[0].Trim()}).");
        }
        catch
        {
            Close();
            throw;
        }
        _hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
        KeepPace();
        Measure();
        Shape = ReadShape();
        _self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&WhileResized, GCHandle.ToIntPtr(_self));
        Clipboard.System.Value = new SystemClipboard();
        FullScreen.System.Value = new WholeScreen(this);
        Browser.System.Value = static page => SDL_OpenURL(page);
    }

    public GlPainter Painter { get; }
    public bool IsMinimised { get; private set; }
    public bool WantsToClose { get; private set; }
    /// <summary>As the player last saw it: a minimised window no longer knows that it was maximised.</summary>
    internal WindowShape Shape { get; private set; }
    /// <summary>Seconds that a frame lasts at least, also where the driver doesn't wait for the screen.</summary>
    public double ShortestFrame { get; private set; }

    /// <summary>The window gained or lost the keyboard.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>Draws the game as it is now and shows it.</summary>
    public void Show()
    {
        if (!Screen.IsHeld) Show(Screen.Draw);
    }

    /// <summary>Shows whatever is drawn.</summary>
    public void Show(Action<Painter> draw)
    {
        Painter.Begin(_area.Width, _area.Height, _area.Box);
        draw(Painter);
        Painter.End();
        SDL_GL_SwapWindow(_window);
        // Software drivers put off what nobody sees, and a later frame would pay for it.
        if (_isUnseen) Painter.Wait();
    }

    /// <summary>Gives a window that nobody sees another size.</summary>
    public void Resize(int width, int height)
    {
        SDL_SetWindowSize(_window, width, height);
        SDL_SyncWindow(_window);
        Measure();
    }

    /// <summary>Shows a picture of the game wherever the system lists its windows.</summary>
    public void SetIcon(Sprite sprite)
    {
        const int side = 128;
        using var icon = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(icon))
        using (var sheet = SKImage.FromPixels(sprite.Texture.Pixels.PeekPixels()))
        {
            canvas.Clear(SKColors.Transparent);
            var (uv, size) = (sprite.Uv, sprite.Size * (side / MathF.Max(sprite.Size.X, sprite.Size.Y)));
            var from = new SKRect(uv.X * sheet.Width, uv.Y * sheet.Height, uv.Z * sheet.Width, uv.W * sheet.Height);
            canvas.DrawImage(sheet, from, SKRect.Create((side - size.X) / 2, (side - size.Y) / 2, size.X, size.Y), new SKSamplingOptions(SKCubicResampler.Mitchell));
        }
        // The system wants colours that aren't multiplied with their opacity.
        using var straight = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        icon.PeekPixels().ReadPixels(straight.Info, straight.GetPixels(), straight.RowBytes);
        var surface = SDL_CreateSurfaceFrom(side, side, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, straight.GetPixels(), straight.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Takes in what has happened since the last call. Waits that many milliseconds for something to happen.</summary>
    public void Collect(int wait = 0)
    {
        SDL_Event e;
        if (wait > 0 && SDL_WaitEventTimeout(&e, wait)) Handle(e);
        while (SDL_PollEvent(&e)) Handle(e);
        if (!IsMinimised) Shape = ReadShape();
        FollowTextArea();
        FollowMouse();
    }

    static SDL_Window* Open(string title, WindowShape shape)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        const SDL_WindowFlags always = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var start = (shape.IsMaximised ? SDL_WindowFlags.SDL_WINDOW_MAXIMIZED : 0) | (shape.IsFullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0);
        var window = SDL_CreateWindow(title, shape.Width, shape.Height, always | start);
        if (window is null) throw new NoScreenException($"{title} can't open its window: is a graphics driver with OpenGL 3.3 installed? ({SDL_GetError()})");
        SDL_SetWindowMinimumSize(window, WindowShape.LeastWidth, WindowShape.LeastHeight);
        return window;
    }

    static WindowShape StartShape()
    {
        SDL_Rect free;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free) && free.h >= WindowShape.LeastHeight ? WindowShape.Opening(free.w, free.h) : new(1280, 720);
    }

    WindowShape ReadShape()
    {
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        return new(width, height, Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED), Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
    }

    bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(_window) & flag) != 0;

    static void CheckVersion(string title, GL gl)
    {
        var (major, minor) = (gl.GetInteger(GetPName.MajorVersion), gl.GetInteger(GetPName.MinorVersion));
        if (major * 10 + minor < 33) throw new NoScreenException($"{title} needs a graphics driver with OpenGL 3.3; this one has {major}.{minor}.");
    }

    void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: WantsToClose = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Measure(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED or SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED: KeepPace(); break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording: Audio.Shared.OpenDevice(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: IsMinimised = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN: IsMinimised = false; break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: FocusChanged?.Invoke(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: FocusChanged?.Invoke(false); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == 1: PressMouse(e.button.x, e.button.y); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == 1 && _mouseIsDown:
                _mouseIsDown = false;
                Input.Push(InputEvent.Up(FromMouse(e.button.x, e.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: Input.Push(InputEvent.Move(FromMouse(e.motion.x, e.motion.y))); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var notches = e.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -e.wheel.y : e.wheel.y;
                Input.Push(InputEvent.Wheel(FromMouse(e.wheel.mouse_x, e.wheel.mouse_y), notches));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(e.Type, e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_F11:
                if (!e.key.repeat) FullScreen.IsOn = !FullScreen.IsOn;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN: Press(e.key); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Input.Push(InputEvent.Type(e.text.GetText() ?? "")); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING: Input.Push(InputEvent.Compose(e.edit.GetText() ?? "")); break;
        }
    }

    void PressMouse(float x, float y)
    {
        _mouseIsDown = true;
        Input.Push(InputEvent.Down(FromMouse(x, y)));
    }

    void Touch(SDL_EventType type, in SDL_TouchFingerEvent touch)
    {
        // A pen is told as the mouse too.
        if (touch.touchID == SDL_PEN_TOUCHID) return;
        // Touches are told as shares of the window.
        var at = _area.ToUnits(touch.x * _area.Width, touch.y * _area.Height);
        var key = (touch.touchID, touch.fingerID);
        var slot = _touches.IndexOf(key);
        if (type == SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            if (slot < 0) slot = _touches.IndexOf(null);
            if (slot < 0)
            {
                slot = _touches.Count;
                _touches.Add(null);
            }
            _touches[slot] = key;
            Input.Push(InputEvent.Down(at, slot + 1));
            return;
        }
        if (slot < 0) return;
        if (type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
        {
            Input.Push(InputEvent.Move(at, slot + 1));
            return;
        }
        _touches[slot] = null;
        Input.Push(InputEvent.Up(at, slot + 1) with { IsTakenBack = type == SDL_EventType.SDL_EVENT_FINGER_CANCELED });
    }

    static void Press(in SDL_KeyboardEvent e)
    {
        var key = e.key switch
        {
            SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Back,
            SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
            SDL_Keycode.SDLK_TAB => Key.Tab,
            SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
            SDL_Keycode.SDLK_DELETE => Key.Delete,
            SDL_Keycode.SDLK_LEFT => Key.Left,
            SDL_Keycode.SDLK_RIGHT => Key.Right,
            SDL_Keycode.SDLK_UP => Key.Up,
            SDL_Keycode.SDLK_DOWN => Key.Down,
            SDL_Keycode.SDLK_HOME => Key.Home,
            SDL_Keycode.SDLK_END => Key.End,
            _ when (e.mod & (OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL)) == 0 => Key.None,
            SDL_Keycode.SDLK_A => Key.SelectAll,
            SDL_Keycode.SDLK_C => Key.Copy,
            SDL_Keycode.SDLK_X => Key.Cut,
            SDL_Keycode.SDLK_V => Key.Paste,
            _ => Key.None,
        };
        // A held Escape must not close one view after another, nor a held Enter answer them.
        if (key == Key.None || key is Key.Back or Key.Enter && e.repeat) return;
        Input.Push(InputEvent.Press(key, (e.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0));
    }

    /// <summary>The system sends text, and shows its input method beside the field, only while a field is edited.</summary>
    void FollowTextArea()
    {
        if (Input.TextArea is not { } area)
        {
            if (SDL_TextInputActive(_window)) SDL_StopTextInput(_window);
            return;
        }
        if (!SDL_TextInputActive(_window)) SDL_StartTextInput(_window);
        var density = SDL_GetWindowPixelDensity(_window);
        var (from, to) = (_area.ToPixels(new Vector2(area.X, area.Top)) / density, _area.ToPixels(new Vector2(area.Right, area.Y)) / density);
        var place = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = (int)(to.X - from.X), h = (int)(to.Y - from.Y) };
        SDL_SetTextInputArea(_window, &place, 0);
    }

    /// <summary>The mouse is a hand wherever a click has an answer, also when that comes to lie under a resting one.</summary>
    void FollowMouse()
    {
        const double pause = 0.05;
        if (_mouseIsDown || Time.RealNow < _looksAgain) return;
        _looksAgain = Time.RealNow + pause;
        var isHand = Taps.Shared.Answers(Input.Pointer);
        if (isHand == _isHand) return;
        _isHand = isHand;
        // A system without a hand keeps its arrow.
        SDL_SetCursor(isHand && _hand is not null ? _hand : SDL_GetDefaultCursor());
    }

    /// <summary>Some systems keep the game waiting while a window's edge is dragged; the picture follows all the same.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool WhileResized(nint self, SDL_Event* e)
    {
        if (e->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || e->window.data1 == 0 || GCHandle.FromIntPtr(self).Target is not GameWindow window) return true;
        try
        {
            window.Measure();
            window.Show();
        }
        catch (Exception error)
        {
            // Nothing may fall through the system's own code.
            Log.Exception(error, "[GameWindow] drawing while resized");
        }
        return true;
    }

    void KeepPace()
    {
        var screen = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
        (var beats, ShortestFrame) = PaceOf(screen is null ? 0 : screen->refresh_rate);
        SDL_GL_SetSwapInterval(beats);
    }

    /// <summary>
    /// How many beats of a screen with so many a second a frame takes, and the shortest one. A limit between two beats would be
    /// seen as a stumble, so a fast screen sets the pace itself, and a very fast one shows each frame several times.
    /// </summary>
    internal static (int Beats, double Shortest) PaceOf(float refreshRate)
    {
        const float usual = 120, most = 170;
        var beats = Math.Max(1, (int)MathF.Ceiling(refreshRate / most));
        return (beats, 1 / (double)MathF.Max(usual, refreshRate / beats));
    }

    void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        _area = new PlayArea(Math.Max(1, width), Math.Max(1, height));
        Screen.Window = _area.Window;
    }

    /// <summary>The mouse is told in points, of which a dense screen has fewer than pixels.</summary>
    Vector2 FromMouse(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(_window);
        return _area.ToUnits(x * density, y * density);
    }

    void Close()
    {
        if (_hand is not null) SDL_DestroyCursor(_hand);
        if (_context is not null) SDL_GL_DestroyContext(_context);
        if (_window is not null) SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
    }

    public void Dispose()
    {
        if (!_isUnseen) Shape.Remember();
        SDL_RemoveEventWatch(&WhileResized, GCHandle.ToIntPtr(_self));
        _self.Free();
        Painter.Dispose();
        Close();
    }

    sealed class WholeScreen(GameWindow window) : FullScreen.ISystem
    {
        public bool IsOn
        {
            get => window.Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
            set => SDL_SetWindowFullscreen(window._window, value);
        }
    }

    sealed class SystemClipboard : Clipboard.ISystem
    {
        public string Text
        {
            get => SDL_GetClipboardText() ?? "";
            set => SDL_SetClipboardText(value);
        }
    }
}
